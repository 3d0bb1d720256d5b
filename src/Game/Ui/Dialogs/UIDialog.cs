namespace Vantaro;

/// <summary>The dialog of the prompts that come from outside the game's own screens: rating, signing in.</summary>
public sealed class UIDialog : QuestionDialog
{
    public static readonly ImmutableArray<string> RateTexts =
    [
        "If you like this game, please Rate It! More ratings means more New Features!",
        "By rating this game you are helping us to keep adding new stuff to make it better!",
        "Like this Game? Give your support by Rating!",
        "We hope you enjoy this game! Please support us by Rating!",
    ];

    public void ShowYesNo(string header, string text, string yes, string no, Action<bool>? onComplete = null)
        => Ask(header, text, yes, no, onComplete);

    public void ShowOk(string header, string text, string ok, Action<bool>? onComplete = null) => Ask(header, text, ok, null, onComplete);

    /// <summary>The sign-in button answers true.</summary>
    public void ShowSignIn(string header, string text, string no, Action<bool>? onComplete = null)
        => Ask(header, text, "Sign in", no, onComplete);

    /// <summary>Closes itself before the callback runs.</summary>
    public void ShowRate(Action<bool>? onComplete = null)
        => ShowYesNo("Your Support Counts!", RateTexts[Game.Random.Next(RateTexts.Length)], "Rate", "Later", answer =>
        {
            OnRateDone(answer);
            onComplete?.Invoke(answer);
        });

    /// <summary>The callback stays, so one that leaves the dialog open hears the next answer too.</summary>
    public override void OnCancel() => Answer(false, keepsCallback: true);

    private void OnRateDone(bool success)
    {
        if (success)
            Game.SupportMenu.ShowRateApp(Game.ConfigBase.RateProvider);
        Close();
    }
}
