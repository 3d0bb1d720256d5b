/*
 * Runs the looks screen around a Wardrobe, which holds what is tried on, and ActiveType, the kind
 * of look being browsed. Each handler changes one of the two and then redraws through
 * UpdateCustomisationView. PlayEntrance must come before OnEnable, because it decides whether the
 * wardrobe survives or starts again from the profile. A reload of the player's model replaces the
 * wardrobe too.
 */
namespace Vantaro;

/// <summary>The looks screen: the player dresses the menu's character. On the first visit it is where the character is made.</summary>
public sealed partial class CustomisationSelectLayer() : MenuScreen("Looks")
{
    private const float WelcomeVeil = 0.3f;

    /// <summary>
    /// Set by PlayEntrance and used up by the next OnEnable, so it holds for one entrance only.
    /// </summary>
    private bool keepsWardrobe;
    private bool shownIntroDialog;

    public Wardrobe Wardrobe { get; private set; } = null!;

    public LookSetType ActiveType { get; private set; } = LookSetType.Skin;

    public bool IsInTutorial => !Game.PlayerSettings.Model.ShownMainMenuTutorial;

    /// <summary>
    /// The lookup throws for a type without a view, so the configuration needs one for Skin, the
    /// starting type.
    /// </summary>
    public override Staging? Staging
        => StagingNamed("Looks") with { View = Views[ActiveType], Header = IsInTutorial ? HeaderType.None : HeaderType.CoinsCashEnergy };

    private ImmutableDictionary<LookSetType, CustomisationView> Views => Game.Config.Get<CharacterDisplayConfig>().LookViews;

    public void OnSelectNewTab(LookSetType newType)
    {
        if (newType == ActiveType)
            return;
        // Staging reads ActiveType, so the new type must be in place before the restaging.
        ActiveType = newType;
        Restage();
        UpdateCustomisationView();
    }

    /// <summary>
    /// Takes -1 or 1. The list wraps: one step back from the first of five looks lands on the
    /// fifth. If no listed look is worn, the wardrobe stays as it is.
    /// </summary>
    public void SelectLook(int displace)
    {
        Wardrobe.Step(ActiveType, displace);
        UpdateCustomisationView();

        // The character swings back by itself. From close by a whole swing would hide what has changed.
        var degrees = ActiveType == LookSetType.Eyes ? 12 : ActiveType is LookSetType.Shirt or LookSetType.Pants ? 150 : 50;
        // The sign of displace gives the direction: the next shirt turns the character by 150
        // degrees, the previous one by -150.
        Stage?.Character.Transform.LocalRotation = QuaternionEx.AngleAxis(displace * degrees, Vector3.UnitY);
    }

    public void OnGenderSelect(Gender newGender)
    {
        Wardrobe.SelectGender(newGender);
        UpdateCustomisationView();
    }

    protected override void OnCreate() => Game.PlayerSettings.ModelReloaded += InitialiseLooks;

    protected override void OnDestroy() => Game.PlayerSettings.ModelReloaded -= InitialiseLooks;

    /// <summary>What is being tried on lasts through a visit to the name screen or the food shop.</summary>
    protected internal override void PlayEntrance(Arrival arrival)
    {
        keepsWardrobe = arrival == Arrival.Returned;
        base.PlayEntrance(arrival);
    }

    protected override void OnEnable()
    {
        if (!keepsWardrobe)
            Wardrobe = new Wardrobe(Game);
        keepsWardrobe = false;
        UpdateCustomisationView();
    }

    protected override void OnDisable() => Stage?.Dress();

    protected override void OnEnter()
    {
        if (!IsInTutorial || shownIntroDialog)
            return;
        shownIntroDialog = true;
        var (title, text) = (TextOf("Customization.Welcome.Title"), TextOf("Customization.Welcome.Text"));
        Game.TrainerDialog.ShowOk(title, text, TextOf("Customization.Welcome.OkButton"), bgAlpha: WelcomeVeil);
        Game.Analytics.DemoEnter();
    }

    protected override void OnBack() => OnNavigateAway();

    /// <summary>
    /// Looks tried on but not saved are dropped here, since a new wardrobe starts from the profile.
    /// An inactive screen needs no redraw now, because OnEnable does one.
    /// </summary>
    private void InitialiseLooks()
    {
        Wardrobe = new Wardrobe(Game);
        if (IsActive)
            UpdateCustomisationView();
    }

    private string TextOf(string key) => Game.SettingsUI.GetString(key) ?? "";
}
