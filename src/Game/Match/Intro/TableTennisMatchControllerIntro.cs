namespace Vantaro;

/// <summary>A computer player who moves another player's character for a showcase.</summary>
public sealed class TableTennisIntroPlayer(PlayerCharacter character, TournamentPlayer? opponent)
    : TableTennisAIPlayer(character, opponent);

/// <summary>
/// An endless rally that is only there to be looked at, from the side. It has its own ball and rules, so no match hears of it.
/// </summary>
public sealed class TableTennisMatchControllerIntro : TableTennisMatchController
{
    private TableTennisMatchController? lender;
    private Lighting? lightBefore;

    public TableTennisMatchControllerIntro(TableTennisGameStartScript starter, MatchParams matchParams)
        : base(starter, matchParams, new ShowcaseRules())
        => Add(GameType);

    /// <summary>Borrows the characters and the camera of a match that isn't being played, until <see cref="End()"/>.</summary>
    public static TableTennisMatchControllerIntro Create(TableTennisMatchController match, CameraFraming framing)
    {
        var showcase = match.Starter.CreateWorldObject(new TableTennisMatchControllerIntro(match.Starter, match.Params) { lender = match });
        showcase.Init();
        match.Ball.IsEnabled = false;
        foreach (var player in match.Players.OfType<TableTennisAvatarPlayer>())
        {
            player.Reset();
            showcase.AddIntroPlayer(player.Character, (player as TableTennisAIPlayer)?.Opponent, (int)player.TableSide);
        }
        match.CameraController.Framing = framing;
        match.CameraController.ChangeGameplayInterval(GameplayIntervalType.IntroCamera);
        return showcase;
    }

    public override void Init()
    {
        GameType.Init(this);
        SetCurrentBall(Ball);
        lightBefore = Starter.Hall?.Preset;
        Starter.Hall?.Preset = Game.Config.Get<LightingPresets>().Showcase;
    }

    /// <param name="opponent">Whose way of playing it takes; the weakest without one.</param>
    public void AddIntroPlayer(PlayerCharacter character, TournamentPlayer? opponent, int tableSide)
        => AddPlayer(new TableTennisIntroPlayer(character, opponent), tableSide, canAlwaysHit: true).Body.Snap();

    public void StartRally(int serverTag) => GameType.StartMatch(serverTag);

    /// <summary>Gives back what was borrowed: the characters stand at their ends, with nothing planned.</summary>
    public void End()
    {
        Destroy();
        if (lender is null)
            return;
        lender.CameraController.Framing = default;
        lender.Ball.IsEnabled = true;
        lender.SetCurrentBall(lender.Ball);
        foreach (var player in lender.Players.OfType<TableTennisAvatarPlayer>())
        {
            player.Reset();
            player.PlayerPosition = player.ServeCentralPosition;
            player.Body.Snap();
        }
    }

    protected override void OnDestroy()
    {
        if (lightBefore is not null)
            Starter.Hall?.Preset = lightBefore;
    }
}
