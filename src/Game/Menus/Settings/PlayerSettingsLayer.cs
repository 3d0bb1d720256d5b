/*
 * Edits the saved name and flag in one form. The form's callback, the header's back button and
 * OnBack all lead to Finish, which checks, saves and closes in that order. The prompt stands in
 * the input as ordinary text, so the code compares with it before taking the input for a name. The
 * demand for a name holds for the first showing and is dropped when the screen is disabled;
 * ShowFirstTime brings it back for the next one.
 */
namespace Vantaro;

/// <summary>The second menu's one screen for name, country and notifications.</summary>
public sealed class PlayerSettingsLayer : MenuScreen
{
    public const string UsualTitle = "PLAYER";

    private const string Prompt = "Enter your name";
    private const string NoName = "You";

    private readonly ScreenHeader header = new(UsualTitle);
    private readonly NameAndCountryForm form;
    private bool mustSelectNameAndFlag = true;

    public PlayerSettingsLayer() : base("Name") => form = new NameAndCountryForm(Prompt, Finish);

    /// <summary>Told after the screen has saved and closed.</summary>
    public Action? OnDone { get; set; }

    /// <summary>
    /// An untouched prompt counts as no name, or "Enter your name" would end up on the shirt and
    /// pass the check in Finish.
    /// </summary>
    private string TypedName => form.Input.Text == Prompt ? "" : PlayerName.Clean(form.Input.Text);

    /// <summary>The next showing can't be left without a name.</summary>
    public void ShowFirstTime() => mustSelectNameAndFlag = true;

    public void SetTitle(string text) => header.Title = text;

    protected override Widget Build() => new Widget
    {
        Veil.FromRight(),
        Veil.FromTop(),
        header,
        form,
        new NotificationButton(Game).At(984, 20, 248, 76, Hang.TopRight),
    };

    protected override void OnCreate()
    {
        Add(new BannerHider());
        header.Back.OnPress = Finish;
        header.Back.Sound = "back";
        form.Input.OnChange = _ => Stage?.ShowNameOnShirt(TypedName);
    }

    protected override void OnEnable()
    {
        var profile = Game.PlayerSettings.Model;
        // A saved "You" is treated like no name at all, so the player sees the prompt again.
        form.Show(profile.Name is null or NoName ? Prompt : profile.Name, profile.Flag);
    }

    protected override void OnDisable() => mustSelectNameAndFlag = false;

    protected override void OnBack() => Finish();

    private void Finish()
    {
        // Tests the cleaned text, so input that cleaning empties is refused as well. Once the
        // demand is dropped, an empty name passes.
        if (TypedName.Length == 0 && mustSelectNameAndFlag)
        {
            Game.UIDialog.ShowOk("Please Enter a Name", "What do we call you?", "Ok");
            return;
        }
        Game.AchievementReports.ReportSetupFinished();
        Game.PlayerSettings.PickFlag((int)form.Wheel.Country.Flag);
        Game.PlayerSettings.SetName(form.Input.Text == Prompt ? null : form.Input.Text);
        Close();
        // Comes last, so the callback finds the new name and flag already set.
        OnDone?.Invoke();
    }

    private sealed class NotificationButton(Game game) : NotificationsToggleManager(game)
    {
        protected override void ShowText(bool isOn) => Text = isOn ? "Notifications:\n On" : "Notifications:\n Off";
    }
}
