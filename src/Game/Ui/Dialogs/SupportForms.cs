namespace Vantaro;

/// <summary>Opens the forms for feedback and bug reports, and says so when that fails.</summary>
public static class SupportForms
{
    public static bool OpenFeedback(Game game) => Open(game, game.SupportMenu.SubmitFeedback);

    public static bool OpenBugReport(Game game) => Open(game, game.SupportMenu.SubmitBugReport);

    private static bool Open(Game game, Func<string, string, string?, bool> submit)
    {
        var isOpened = submit(game.PlayerSettings.GetName(), game.ConfigBase.AppName, game.Backend.CachedPlayerId);
        if (!isOpened)
            game.Dialog.ShowOk("Sorry", "The form couldn't be opened in your browser.", "Ok");
        return isOpened;
    }
}
