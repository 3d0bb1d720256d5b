/*
 * Tries out dialogs and navigation over a hall. Build makes a stack with TopLayerEscape at its
 * base and pushes screen 1 on it; from there each screen can push the next, so that a dialog can
 * be opened at any depth. The bench's own buttons call the game's dialogs directly, whatever
 * screen is on top.
 */
namespace Vantaro.Workbench;

/// <summary>A stack of screens with all dialogs over it, the exit guard below it, and a scene change.</summary>
public sealed class DialogsBench : Bench
{
    public override void Build(Game game)
    {
        game.Scene.Add(new Hall()).ShowArena("Menu");
        game.Scene.Add(new NavigationManager(new TopLayerEscape())).Push(new NumberedScreen(1));

        Button("OK", () => game.Dialog.ShowOk("No Connection", "The server can't be reached. Please try again later.", "Ok"));
        Button("Yes or no", () => game.Dialog.ShowYesNo("Confirm Buy", "Buy Attack for 1800 Coins?", "Buy", "Later"));
        // Twenty times 18 characters make a text of 360, far longer than the other dialogs have.
        Button("Long", () => game.Dialog.ShowOk("Rules", string.Concat(Enumerable.Repeat("First to 11 wins. ", 20)), "Ok", null, true));
        Button("Rate", () => game.UIDialog.ShowRate());
        Button("Coach", () => game.TrainerDialog.ShowOk("Welcome to Vantaro",
            "Swipe when the ball is near, and you will soon win your first cup!", "Ok"));
        // The fade runs from 1 to 1, so the cover is there at once, and it stays because it isn't
        // deactivated at the end.
        Button("Cover", () => game.Navigation.Loading!.FadeFromTo(1, 1, deactivateWhenDone: false));
        Button("Change scene", () => game.ScreenNavigation.LoadScene(() => new BenchScene(new DialogsBench())));
    }

    private sealed class NumberedScreen(int number) : UILayer
    {
        /// <summary>
        /// Kept after the first press, so that NEXT on screen 1 pushes the same screen 2 again
        /// after that was closed.
        /// </summary>
        private NumberedScreen? next;

        protected override Widget Build() => new Widget
        {
            Veil.FromLeft(),
            new ScreenHeader($"SCREEN {number}"),
            new Button("NEXT", () => Navigation.Push(next ??= new NumberedScreen(number + 1)), ButtonKind.Orange, "play")
                .At(24, 216, 400, 112, Hang.Left),
            new Button("ASK", () => Game.Dialog.ShowYesNo("Question", "Go on?", "Yes", "No"), ButtonKind.Teal, "help")
                .At(24, 354, 400, 84, Hang.Left),
            new NavigationButton("CLOSE").At(24, 462, 192, 76, Hang.Left),
        };
    }
}
