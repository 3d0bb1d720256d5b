namespace Vantaro;

/// <summary>A racket without a hand. It leans towards the ball, bounces it before a serve, and casts a spot straight down.</summary>
public sealed class BareRacket(IRacketHolder player) : GameComponent, IVisual
{
    /// <summary>As high as a ball rises after its bounce.</summary>
    public const float PlayingHeight = Table.TabletopY + 0.2f;

    public const float RestingHeight = Table.TabletopY + 0.125f;

    private const float MostTiltDegrees = 70;
    private const float TiltRate = 20;
    private const float ServeBounceHeight = 0.3f;

    /// <summary>The blade is drawn this wide for each metre of <see cref="Width"/>: larger than life, as its reach is.</summary>
    private const float ScalePerWidth = 3;

    private const float StrokeSeconds = 0.22f;
    private const float StrokePitchDegrees = 50;

    private readonly ShadowSpot shadow = new();
    private Quaternion tilt = Quaternion.Identity;
    private Particles fire = null!;
    private Vector3 lunge;
    private float strokeLeft;
    private float bounceTime;

    /// <summary>Where it is for the rules. During a stroke it is drawn nearer to the ball.</summary>
    public Vector3 Position { get; set; }

    /// <summary>The racket's <c>PaddleWidth</c>. A rival's has none, and is drawn wide enough to be read from afar.</summary>
    public float Width { get; set; } = 0.5f;

    public bool IsOnFire { get; set; }

    /// <summary>After a hand has put it under the pointer for the camera of this frame.</summary>
    protected override int Order => FrameOrder.Overlays + 1;

    private RacketFigure Figure => field ??= new(Game);

    /// <inheritdoc cref="RacketFigure.Dress"/>
    public void Dress(Outfit outfit, Color? rubber = null) => Figure.Dress(outfit, rubber);

    /// <summary>The ball begins to bounce on the end line, in front of the racket.</summary>
    public void TakeServeBall()
    {
        bounceTime = 0;
        player.MatchBall.TakeBall();
        player.Ui.BallFollower.IsOnFire = false;
        PlaceServeBall(Position.X, Table.TabletopY);
    }

    /// <summary>Once in every frame of the serve.</summary>
    public void BounceServeBall(float x)
    {
        var upwards = MathF.Sqrt(-2 * SceneGravity.Y * ServeBounceHeight);
        var period = -2 * upwards / SceneGravity.Y;
        bounceTime += Game.Clock.Delta;
        if (bounceTime >= period)
            Game.Audio.PlayAt(Game.Config.Get<PhysicsBallConfig>().BallHitTableSound, player.MatchBall.Position, volume: 0.3f);
        bounceTime %= period;
        PlaceServeBall(x, Table.TabletopY + bounceTime * (upwards + SceneGravity.Y * bounceTime / 2));
    }

    /// <summary>A serve is struck no lower than the racket is.</summary>
    public void LiftServeBall()
    {
        var ball = player.MatchBall;
        ball.Position = ball.Position with { Y = MathF.Max(ball.Position.Y, Position.Y) };
    }

    /// <summary>The ball has left at this speed. A racket that is still behind it is drawn reaching for it.</summary>
    public void ShowStroke(float ballSpeed)
    {
        var contact = player.MatchBall.Position;
        var settings = Game.Config.Get<RacketSettings>();
        var hardness = settings.HitSoundSpeeds.InverseLerp(ballSpeed);
        Game.Audio.PlayAt(settings.HitSounds.AtClamped((int)(hardness * settings.HitSounds.Length)), contact, volume: 1);
        lunge = (contact.Z - Position.Z) * player.TableSide < 0 ? contact - Position : Vector3.Zero;
        strokeLeft = StrokeSeconds;
    }

    public void Submit(RenderQueue queue)
    {
        Figure.Submit(queue, Matrix4x4.CreateScale(Width * ScalePerWidth) * Transform.Matrix);
        // It stays at the table's height beyond the edge too: on the floor it would be out of the picture, and tell nothing.
        shadow.Submit(queue, Transform.Position.OnGround(Table.TabletopY), radius: 0.4f * Width, Color.Hex(0x060A30, 0.55f));
    }

    protected override void OnCreate() => fire = Add(new Particles(Game.Config.Get<BallLookConfig>().Fire with { Spread = new(0.07f) }));

    protected override void LateUpdate()
    {
        var aside = Math.Clamp(4 * (player.MatchBall.Position.X - Position.X) / Table.HalfWidth, -1, 1);
        var leaning = QuaternionEx.AngleAxis(-MostTiltDegrees * aside, Vector3Ex.Forward);
        tilt = Quaternion.Lerp(tilt, leaning, MathEx.Clamp01(TiltRate * Game.Clock.Delta));

        var stroke = strokeLeft / StrokeSeconds;
        strokeLeft = MathF.Max(0, strokeLeft - Game.Clock.Delta);
        var pitch = -player.TableSide * StrokePitchDegrees * float.SinPi(stroke * stroke);
        Transform.Position = Position + lunge * MathEx.Hermite(stroke);
        Transform.Rotation = QuaternionEx.AngleAxis(pitch, Vector3Ex.Right) * tilt;
        fire.PerSecond = IsOnFire ? Game.Config.Get<BallLookConfig>().FirePerSecond / 2 : 0;
    }

    private void PlaceServeBall(float x, float y)
        => player.MatchBall.Position = new(Math.Clamp(x, -Table.HalfWidth, Table.HalfWidth), y, Table.HalfLength * player.TableSide);
}
