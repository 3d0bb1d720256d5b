/*
 * Shows the results screen with made-up results instead of a played match. Win and Loss supply the
 * values, and the buttons vary them with copies. Each result goes through Show, which puts up a
 * new stage with both players and then runs the animation that was passed in. The one screen is
 * kept throughout, so Show also has to clear the rematch state.
 */
namespace Vantaro.Workbench;

/// <summary>The results as an online match leaves them: stars, prize, mission, level and the states of the rematch.</summary>
public sealed class ResultsBench : Bench
{
    private const int Opponent = 1;

    private MultiplayerGameDone screen = null!;
    private ResultsStage? stage;

    private static MultiplayerGameDone.GameParams Loss => new()
    {
        Name1 = "MILO",
        Name2 = "ANASTASIA",
        Flag1 = 3,
        Flag2 = 7,
        Elo1 = "1543",
        Elo2 = "1587",
        Level1 = "12",
        Level2 = "14",
        Score = "9 : 11",
        WinnerIndex = 1,
        PrevLevel = 11.8f,
        CurrentLevel = 11.8f,
        PrevLevelName = "Champion",
    };

    /// <summary>
    /// Takes names, flags and the previous level from Loss. The level rises from 11.8 to 12.3 and
    /// so passes a whole number, which goes with the new level name.
    /// </summary>
    private static MultiplayerGameDone.GameParams Win => Loss with
    {
        Score = "13 : 11",
        WinnerIndex = 0,
        Winnings = 25_000,
        MissionName = "Win 5 matches",
        PrevMissionProgress = 0.8f,
        CurMissionProgress = 1,
        CurrentLevel = 12.3f,
        NewLevelName = "Grand Champion",
    };

    public override void Build(Game game)
    {
        game.Scene.Add(new Hall()).Umpire.IsEnabled = false;
        // The callback reads the field only when a rematch is asked for, and by then it is
        // assigned.
        screen = game.Scene.Add(new MultiplayerGameDone(onRematch: () => screen.RematchSent()));
        screen.RematchCost = "Entry fee: 15 000 tokens";
        Show(game, Win, screen.ShowAnim);
        Button("Win", () => Show(game, Win, screen.ShowAnim));
        Button("Loss", () => Show(game, Loss, screen.ShowAnim));
        Button("Draw", () => Show(game, Loss with { WinnerIndex = MultiplayerGameDone.GameParams.NoWinner }, screen.ShowDrawAnim));
        Button("Long names", () => Show(game, Win with { Name1 = "WOLFGANG-AMADEUS VON BERG", Winnings = 999_900 }, screen.ShowAnim));
        Button("Rival asks", () => screen.UpdateButtons(RematchStatus.Accepted));
        Button("Rival declines", () => screen.UpdateButtons(RematchStatus.Declined));
    }

    private void Show(Game game, MultiplayerGameDone.GameParams results, Action<MultiplayerGameDone.GameParams> show)
    {
        var rival = game.Outfits.Opponent(game.Config.Get<PlayerDB>().GetPlayer(Opponent));
        // There is no stage on the first call; later the old one must go, or two would stand in
        // the same place.
        stage?.Destroy();
        stage = game.Scene.Add(new ResultsStage([game.Outfits.Player, rival], results.WinnerIndex));
        // Otherwise an earlier answer of the rival would still show on the new result.
        screen.UpdateButtons(RematchStatus.Unknown);
        show(results);
    }
}
