namespace Vantaro;

/// <summary>
/// The arena with all in it but players and ball. It lights the scene or view that it stands in, and starts in the first arena's look.
/// </summary>
public sealed class Hall : GameComponent
{
    private readonly Material walls = new("building") { Order = 3, CastsShadow = false };
    private readonly HallLight light = new();
    private readonly ScoreScreens screens;
    private Particles? confetti;

    public Hall()
    {
        var court = Add(new Court());
        var stands = Add(new Stands(walls));
        Add(new Roof(walls));
        Add(light);
        TableModel = Add(new TableModel());
        Crowd = Add(new Crowd());
        screens = Add(new ScoreScreens(walls));
        Umpire = Add(new Umpire(screens.Picture));
        Customizer = Add(new ArenaCustomizer(
        [
            new("floor", court.Floor),
            new("barrier", court.Boards),
            new("wall", walls),
            new("banner", stands.Ribbons),
            new("table", TableModel.Top),
            new("lines", TableModel.Top),
            new("net", TableModel.Net),
            new("crowd", Crowd.Material),
            new("light", light),
            new("ambient", light),
        ]));
    }

    public TableModel TableModel { get; }
    public Crowd Crowd { get; }
    public Umpire Umpire { get; }
    public ArenaCustomizer Customizer { get; }

    /// <summary>One of <see cref="LightingPresets"/>; that of the match at first. The arena's look gives it its colours.</summary>
    public Lighting Preset
    {
        get => light.Preset;
        set => light.Preset = value;
    }

    /// <summary>Shown over the table and on the umpire's desk.</summary>
    public HallScore? Score
    {
        get => screens.Score;
        set => screens.Score = value;
    }

    /// <summary>Takes the look of an arena; for an unknown name, that of the first one.</summary>
    public void ShowArena(string? name)
    {
        if (Game.Config.Get<ArenaCustomizations>().GetArenaForNameOrDefault(name) is { } arena)
            Customizer.ApplyCustomization(arena);
    }

    /// <summary>Confetti over the court, and the whole crowd on its feet.</summary>
    /// <param name="winner">The confetti falls on the other half, so that it is seen behind the winner and crosses no face.</param>
    public void Celebrate(Vector3 winner)
    {
        var style = Game.Config.Get<HallConfig>().Confetti;
        confetti ??= Add(new Particles(style));
        confetti.Burst(Transform.ToWorld(new(0, 4.6f, -MathF.CopySign(style.Spread.Z, winner.Z))), style.Capacity);
        Crowd.Cheer(1, style.Seconds);
    }

    protected override void OnCreate() => ShowArena(null);
}
