namespace Vantaro;

/// <summary>Gives the ball's trail the colour and the kind of each shot, and takes it away between the points.</summary>
public sealed class PositionFollower : GameComponent
{
    private BallLookBase? look;

    public int ActiveIndex { get; private set; }

    public bool IsOnFire
    {
        get => look is { IsOnFire: true };
        set => look?.IsOnFire = value;
    }

    /// <summary>The ball's look decides in its own turn whether the ball flies; this comes after it.</summary>
    protected override int Order => FrameOrder.Marks + 1;

    public void Init(BallLookBase ballLook) => (look, ActiveIndex) = (ballLook, 0);

    /// <param name="activeIndex">0 is the usual trail, 1 that of a loop.</param>
    public void SetColor(Color color, int activeIndex = 0)
    {
        ActiveIndex = activeIndex;
        look?.SetTrailColor(color);
    }

    protected override void LateUpdate()
    {
        if (look is null)
            return;

        var usual = Game.Config.Get<BallLookConfig>();
        var scale = Game.Config.Get<MatchDisplayConfig>().Trails[ActiveIndex];
        look.Trail.Width = usual.TrailWidth * scale.Width;
        // The trail ages by the world's clock, so slow motion and pause keep its length by themselves. The ball's own clock doesn't.
        if (Game.GameTime.GameTimescale > 0)
            look.Trail.Seconds = usual.TrailSeconds * scale.Length / Game.GameTime.GameTimescale;
        look.Trail.IsEmitting &= look.IsBallInGame;
    }
}
