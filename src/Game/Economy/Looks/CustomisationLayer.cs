namespace Vantaro;

/// <summary>A plainer panel for looks, without prices: rows of buttons dress a model at once; only saving keeps that.</summary>
/// <param name="tabs">For each row of buttons, the types of look that it offers.</param>
public sealed class CustomisationLayer(PersonaModel displayModel, params LookSetType[][] tabs) : UiComponent
{
    private readonly TextInput name = new();
    private List<CustomisationTabController> rows = null!;
    private GenderCustomisationButton male = null!;
    private GenderCustomisationButton female = null!;
    private Wardrobe wardrobe = null!;

    public void OnGenderSelect(Gender newGender)
    {
        wardrobe.SelectGender(newGender);
        UpdateCustomisationView();
    }

    /// <summary>A priced look that isn't owned is saved too, but nobody who reads the profile puts it on.</summary>
    public void SaveSelection()
    {
        Game.PlayerSettings.SetName(name.Text);
        wardrobe.Persona.SavePreferences();
    }

    protected override Widget Build()
    {
        rows = [new SkinCustomisationController(SelectLook), .. tabs.Select(types => new CustomisationTabController(types, SelectLook))];
        male = new GenderCustomisationButton(Gender.Male, OnGenderSelect);
        female = new GenderCustomisationButton(Gender.Female, OnGenderSelect);
        var top = new Row(12) { name.Sized(0, 72).Growing(), male.Sized(100, 72), female.Sized(100, 72) };
        var save = new Button("SAVE", SaveSelection, ButtonKind.Orange).Sized(300, 76);
        return new Widget { new Panel { new Column(6) { top }.With(rows).With(save) }.Padded(20, 16).At(560, 24, 696, 672, Hang.Right) };
    }

    protected override void OnEnable()
    {
        name.Text = Game.PlayerSettings.Model.Name ?? "";
        wardrobe = new Wardrobe(Game);
        UpdateCustomisationView();
    }

    private void SelectLook(Look look)
    {
        wardrobe.Persona.ChangeLook(look);
        look.ApplyLook(displayModel);
        rows.ForEach(row => row.UpdateButtonHighlights(wardrobe.Persona));
    }

    private void UpdateCustomisationView()
    {
        displayModel.ApplyLooksForPersona(wardrobe.Persona);
        rows.ForEach(row => row.InitialiseButtonsForPage(wardrobe));
        male.DisplayEnabledStatusUpdate(wardrobe.Persona);
        female.DisplayEnabledStatusUpdate(wardrobe.Persona);
    }
}

/// <summary>Makes the model that a <see cref="CustomisationLayer"/> dresses.</summary>
public sealed class CustomizationPlayerLoader : GameComponent
{
    public CustomizationPlayerLoader(Game game) => Model = Add(new StandingCharacter(game, game.Outfits.Player, Gesture.RacketUp)).Model;

    public PersonaModel Model { get; }
}
