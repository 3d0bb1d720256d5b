namespace Vantaro;

/// <summary>Opens the forms for feedback and bug reports, and says so when that fails.</summary>
public static class SupportForms
{
    public static bool OpenFeedback(Game game)
        => TellIfFailed(game, game.SupportMenu.SubmitFeedback(game.PlayerSettings.GetName(), game.ConfigBase.AppName, pid: null));

    public static bool OpenBugReport(Game game)
        => TellIfFailed(game, game.SupportMenu.SubmitBugReport(game.PlayerSettings.GetName(), game.ConfigBase.AppName, pid: null));

    private static bool TellIfFailed(Game game, bool isOpened)
    {
        if (!isOpened)
            game.Dialog.ShowOk("Sorry", "The form couldn't be opened in your browser.", "Ok");
        return isOpened;
    }
}
