namespace Vantaro;

/// <summary>
/// Two good players in an endless rally, with a hall and a camera of their own. It needs no match, and runs in a scene or in a view.
/// </summary>
public sealed class ShowcaseRally : GameComponent
{
    protected override void OnCreate()
    {
        var starter = Add(new TableTennisGameStartScript());
        var showcase = Add(new TableTennisMatchControllerIntro(starter, MatchParams.CreateDefault(Game)));
        var config = Game.Config.Get<IntroConfig>();
        showcase.Init();
        AddPlayer(showcase, config.ShowcaseLeftPlayer, tableSide: -1);
        AddPlayer(showcase, config.ShowcaseRightPlayer, tableSide: 1);
        Add(new TTCameraController(Game.Config.Get<CameraBehavioursDB>())).ChangeGameplayInterval(GameplayIntervalType.IntroCamera);
        showcase.StartRally(serverTag: 0);
    }

    private void AddPlayer(TableTennisMatchControllerIntro showcase, int placeInRoster, int tableSide)
    {
        var player = Game.Config.Get<PlayerDB>().GetPlayer(placeInRoster);
        showcase.AddIntroPlayer(Add(new PlayerCharacter(new AiPlayerLookInitialiser(player))), player, tableSide);
    }
}
