/*
 * Moves the player up and down the sample league and lets the position display show the change
 * from the old place to the new one. The buttons lead to MoveTo, apart from the one that makes the
 * display forget its place.
 */
namespace Vantaro.Workbench;

/// <summary>The label of a player's place, as lobby and results show it, and the second menu's competition button.</summary>
public sealed class LeaguePlaceBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        game.Wallet.CollectDailyCoins();
        var league = new SampleLeague(game);
        league.Serve();
        game.Scene.Add(new MainNavigationManager());
        var display = new LeaderboardPositionDisplay(game, textSize: 32);
        game.Scene.Add(new WidgetView(new Widget { new Panel { display }.Around(640, 130, 360, 72) }, UiDepth.Modal));

        // From 136 the steps are 99, 62, 25 and then 0. An unranked player enters at 300.
        Button("Climb", () => MoveTo(Math.Max(0, league.OwnIndex < 0 ? 300 : league.OwnIndex - 37)));
        Button("Fall", () => MoveTo(league.OwnIndex + 60));
        Button("Unranked", () => MoveTo(-1));
        Button("Loading", display.Forget);
        MoveTo(136);

        void MoveTo(int index)
        {
            // Has to be read before OwnIndex changes, or old and new place would be the same. The
            // first call therefore shows a fall from the league's default 41 to 136.
            var before = league.OwnPosition();
            league.OwnIndex = index;
            game.LeaderboardPositions.ClearPlayerCache();
            display.FetchPlayerInfo(MadeUpServer.PlayerId, new(HasOldPosition: true, before));
        }
    }
}
