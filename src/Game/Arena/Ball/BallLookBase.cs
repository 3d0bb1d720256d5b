namespace Vantaro;

/// <summary>A ball of either generation as it is seen: the ball, its shadow, its trail, the star of a contact, and fire.</summary>
public abstract class BallLookBase : GameComponent
{
    /// <summary>A hit at this speed has a star of the usual size.</summary>
    private const float UsualSpeed = 9;

    private const int SparksOfAUsualHit = 7;

    private readonly BallModel model = new() { ShinesThrough = true };
    private readonly ContactStar star = new();
    private Particles sparks = null!;
    private Particles fire = null!;

    protected BallLookBase()
    {
        Add(model);
        Add(star);
        Add(Trail);
    }

    public abstract bool IsBallInGame { get; }

    /// <summary>Drawn while the ball flies. Its <c>Seconds</c> and <c>Width</c> may be set for a shot.</summary>
    public Trail Trail { get; } = new();

    public bool IsOnFire { get; set; }

    protected override int Order => FrameOrder.Marks;

    private BallLookConfig Config => field ??= Game.Config.Get<BallLookConfig>();

    /// <summary>The trail keeps its own alpha.</summary>
    public void SetTrailColor(Color color) => Trail.TailColor = color.WithAlpha(Config.TrailColor.A);

    public void ResetTrail()
    {
        Trail.Seconds = Config.TrailSeconds;
        Trail.Width = Config.TrailWidth;
        Trail.HeadColor = Color.White.WithAlpha(Config.TrailColor.A);
        Trail.TailColor = Config.TrailColor;
    }

    /// <summary>A racket has met the ball there and sent it off at that speed.</summary>
    public virtual void ShowContact(Vector3 position, float speed)
    {
        var scale = Math.Clamp(speed / UsualSpeed, 0.7f, 1.5f);
        star.Flash(position, scale);
        sparks.Burst(position, (int)(SparksOfAUsualHit * scale * scale), scale);
    }

    protected override void OnCreate()
    {
        sparks = Add(new Particles(Config.Sparks));
        fire = Add(new Particles(Config.Fire));
        ResetTrail();
    }

    protected void Show(Component ball, Vector3 position, bool isFlying)
    {
        Transform.Position = position;
        Transform.Rotation = ball.Transform.Rotation;
        model.IsEnabled = ball.IsActive;
        Trail.IsEmitting = ball.IsActive && isFlying;
        fire.PerSecond = IsOnFire && Trail.IsEmitting ? Config.FirePerSecond : 0;
    }
}
