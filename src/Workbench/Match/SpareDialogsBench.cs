/*
 * Opens the win, score and plain dialogs with made-up values, one button for each case. The
 * dialogs are created once and used again, so the buttons go through Alone, which puts the win
 * dialogs away before it shows the next one. ShowWin fills the career and league variants from the
 * number of stars.
 */
namespace Vantaro.Workbench;

/// <summary>The dialogs for a match that no screen opens yet. Sharing is offered once a server is named.</summary>
public sealed class SpareDialogsBench : Bench
{
    public override void Build(Game game)
    {
        game.Scene.Add(new Hall());
        game.Scene.Add(new NavigationManager(hasLoadingLayer: false));
        var win = game.Scene.Add(new UIWinDialog());
        var score = game.Scene.Add(new ScoreDialog());
        var plain = game.Scene.Add(new WinDialogUI());
        var board = new UIPlayerScoreBoard(isLeft: true, game.Config.Get<MatchDisplayConfig>());
        board.SetNameAndFlag("Milo", 3);

        ShowWin(UIWinDialog.Variant.Career, 3, 0);
        Button("Three stars", () => ShowWin(UIWinDialog.Variant.Career, 3, 0));
        Button("League win", () => ShowWin(UIWinDialog.Variant.League, 2, 12));
        Button("No star", () => ShowWin(UIWinDialog.Variant.Career, 0, 0));
        Button("Score card", () => Alone(() => score.Show(board, "11 : 7", "takes the set", 2, null)));
        Button("Message", () => Alone(() => score.ShowMsg("DEUCE", "Two clear points win", 2, null)));
        Button("Plain window", () => Alone(() => plain.ShowWinDialog("You win!", 1200, 35, 0.5f, 2, plain.HideWinDialog)));

        void Alone(Action show)
        {
            win.IsEnabled = false;
            plain.HideWinDialog();
            show();
        }

        void ShowWin(UIWinDialog.Variant variant, int stars, int countryPoints) => Alone(() =>
        {
            win.Show(variant, stars > 0 ? "YOU WIN!" : "YOU LOSE", "Ayo", 7);
            win.StartTask(win.ShowStars(stars));
            // Each star adds 60: three stars count from 120 to 300, and none leaves it at 120.
            win.AnimateScore(120, 120 + 60 * stars, duration: 1, delay: 0.6f);
            win.ShowCountryScore(countryPoints);
            // Both branches are needed, because the dialog still has the share button of an
            // earlier win.
            if (stars > 0)
                win.ShowShareButton("I won!", "Against Ayo", $"With {stars} stars");
            else
                win.HideShareButton();
        });
    }
}
