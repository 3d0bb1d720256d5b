namespace Vantaro;

/// <summary>Name and country. The name appears on the character's shirt while it is typed. Back saves as DONE does.</summary>
public sealed class NameAndCountrySelectController : MenuScreen
{
    public const string Placeholder = "Rookie";

    private readonly ScreenHeader header = new("WHO ARE YOU?");
    private readonly NameAndCountryForm form;

    public NameAndCountrySelectController() : base("Name") => form = new NameAndCountryForm(Placeholder, OnDone);

    /// <summary>False makes it a panel over the screen below, which keeps its camera.</summary>
    public bool FullScreen { get; init; } = true;

    public override Staging? Staging => FullScreen ? base.Staging : null;

    protected override Widget Build() => FullScreen
        ? new Widget { Veil.FromRight(), Veil.FromTop(), header, form }
        : new Widget { new Veil(), form };

    protected override void OnCreate() => form.Input.OnChange = ShowOnShirt;

    protected override void OnEnable()
    {
        var profile = Game.PlayerSettings.Model;
        if (!profile.ShownMainMenuTutorial)
        {
            profile.ShownMainMenuTutorial = true;
            Game.PlayerSettings.Save();
        }
        // Without a name there is nothing to go back to: the way on is DONE.
        header.Back.IsVisible = profile.Name is not null;
        form.Show(profile.Name ?? Placeholder, profile.Flag);
        ShowOnShirt(form.Input.Text);
    }

    protected override void OnBack() => OnDone();

    private void ShowOnShirt(string name) => Stage?.ShowNameOnShirt(PlayerName.Clean(name));

    private void OnDone()
    {
        Game.AchievementReports.ReportSetupFinished();
        Game.PlayerSettings.PickFlag((int)form.Wheel.Country.Flag);
        Game.PlayerSettings.SetName(form.Input.Text);
        Close();
    }
}
