namespace Vantaro;

/// <summary>Turns a set-up into a running match of the first generation, in the same hall and under the same display.</summary>
public sealed class GameStartScript : GameComponent
{
    public MatchConfig Config => Game.Config.Get<MatchConfig>();

    public Hall Hall { get; } = new();
    public MatchUI Ui { get; } = new();
    public MatchController? Match { get; private set; }

    /// <summary>Ends the match before, if there was one.</summary>
    public MatchController StartMatch(MatchParams matchParams)
    {
        Ui.Unbind();
        Match?.Destroy();
        Game.Clock.TimeScale.BaseSpeed = Config.TimeScale;
        var isOnline = matchParams.MatchType == MatchType.MultiPlayer;
        Match = Add(isOnline ? new MultiplayerMatchController(this, matchParams) : new MatchController(this, matchParams));
        Hall.ShowArena(Config.ArenaOf(matchParams));
        Hall.Umpire.IsEnabled = true;
        Hall.Umpire.Watched = Match.Ball.Transform;
        Match.Init();
        return Match;
    }

    protected override void OnCreate()
    {
        Add(Hall);
        Add(Ui);
    }
}
