/*
 * Runs a dialog of two questions on a single panel. OnEnable records the showing and asks the
 * first; OnEnjoying saves the answer and puts the second, which ends in OnRate or OnSuggest. The
 * panel's buttons call whatever onAnswer holds, so Ask changes their effect by replacing that
 * handler.
 */
namespace Vantaro;

/// <summary>Asks whether the game is enjoyed, and then for a rating or for a suggestion. The close button means "later".</summary>
public sealed class RateLayerContoller : UILayer
{
    private readonly QuestionPanel panel;
    private Action<bool>? onAnswer;

    public RateLayerContoller()
    {
        panel = new QuestionPanel(() => onAnswer?.Invoke(true), () => onAnswer?.Invoke(false));
        panel.Close.OnPress = Close;
    }

    protected override Widget Build() => new Widget { new Veil(), panel };

    protected override void OnEnable()
    {
        // The showing counts at once, so closing the dialog without an answer also restarts the
        // wait for the next one.
        Game.RateSettings.OnRateDialogShown();
        Ask("Are you enjoying Vantaro?", "Yes", "No", OnEnjoying);
    }

    protected override void OnBack() => Close();

    private void Ask(string message, string yes, string no, Action<bool> onComplete)
    {
        onAnswer = onComplete;
        panel.Ask(Game.ConfigBase.AppNameForDisplay, message, yes, no, hasClose: true);
        panel.Fit();
    }

    private void OnEnjoying(bool enjoying)
    {
        Game.RateSettings.OnUserEnjoying(enjoying);
        if (enjoying)
            Ask("Support this game by rating it on the store?", "Support Us!", "Later", OnRate);
        else
            Ask("Sorry to hear that:( Do you want to comment how we can improve it?", "Improve it!", "No", OnSuggest);
    }

    private void OnRate(bool rates)
    {
        Close();
        if (!rates)
            return;
        Game.SupportMenu.ShowRateApp(Game.ConfigBase.RateProvider);
        MarkAsRated();
    }

    private void OnSuggest(bool suggests)
    {
        Close();
        // OpenFeedback returns false when the form didn't open, and the player then isn't marked
        // as having rated.
        if (suggests && SupportForms.OpenFeedback(Game))
            MarkAsRated();
    }

    /// <summary>
    /// The answer is kept in two places: in the player settings, and in the rate record, where
    /// RateConfig.IsDue reads it and stops further prompts.
    /// </summary>
    private void MarkAsRated()
    {
        Game.PlayerSettings.Model.PlayerRatedApp = true;
        Game.PlayerSettings.Save();
        Game.RateSettings.OnUserRated();
    }
}
