/*
 * Offers a catalogue of looks as buttons and dresses several models with what is pressed. Choices
 * are kept by set type, and the pickers are rebuilt from them when the gender changes or the
 * catalogue's file is written. Building a picker applies its chosen look, so a rebuild also
 * dresses the models again. The bench supplies two characters, and copies the camera from a
 * rotation controller each frame.
 */
using static Vantaro.CustomisationConfig;

namespace Vantaro.Workbench;

/// <summary>
/// Every look of the catalogue as a button, tried on one model for each use of the shaders. It follows the catalogue's file
/// while that is edited, and writes nothing to the profile.
/// </summary>
public sealed class CustomisationImportPreview(IReadOnlyList<CustomisationImportPreview.PersonaModelConfig> modelConfigs) : UiComponent
{
    private const string CatalogueFile = $"config/{nameof(CustomisationConfig)}.json";

    private readonly Column table = new Column(6).Padded(12, 8);
    /// <summary>
    /// Outlives the pickers, and may hold looks of a catalogue since replaced, so they are matched
    /// by name and not by reference.
    /// </summary>
    private readonly Dictionary<LookSetType, Look> activeLooks = [];
    /// <summary>
    /// Null until OnEnable, so SelectGender can't be called before that.
    /// </summary>
    private CustomisationConfig catalogue = null!;
    private DateTime fileTime;

    public Gender Gender { get; private set; }

    /// <summary>Chosen looks stay where the other gender has their like.</summary>
    public void SelectGender(Gender gender)
    {
        // Set before the rebuild, which reads it both to pick the looks and to dress the models.
        Gender = gender;
        CreateLookSetPickers();
    }

    public void ApplySelectedLook(Look look)
    {
        activeLooks[look.Type] = look;
        foreach (var (model, useType) in modelConfigs)
        {
            look.ApplyLook(model);
            // The gender is put into the outfit here because no picker offers it as a look.
            model.Dress(model.Outfit with { Gender = Gender }, useType);
        }
    }

    protected override Widget Build()
        => new() { new Panel { new ScrollView(table) }.Padded(0, 8).At(12, 12, 480, 696, Hang.Left | Hang.Tall) };

    protected override void OnEnable()
    {
        catalogue = Game.Config.Get<CustomisationConfig>();
        fileTime = File.GetLastWriteTimeUtc(Game.Content.PathOf(CatalogueFile));
        CreateLookSetPickers();
    }

    protected override void Update()
    {
        if (Game.Input.WasPressed(Key.P))
            Game.Clock.TimeScale.IsPaused ^= true;
        // A missing file gives a date in 1601 instead of an exception, so its removal counts as a
        // change too.
        var written = File.GetLastWriteTimeUtc(Game.Content.PathOf(CatalogueFile));
        if (written == fileTime)
            return;

        // Stored before the reading, so a broken file is tried once for each write and not in
        // every frame.
        fileTime = written;
        try
        {
            // Assigned only when the reading succeeds; after an exception the former catalogue and
            // its buttons stay.
            catalogue = Game.Content.ReadJson<CustomisationConfig>(CatalogueFile);
            CreateLookSetPickers();
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            // Somebody is editing the file; the looks stay until it is whole again.
            Game.Log.Warning(error.Message);
        }
    }

    private void CreateLookSetPickers()
    {
        var persona = new Persona(Game, Gender);
        table.Clear();
        foreach (var set in catalogue.LookSets.Where(set => set.Type != LookSetType.Gender))
        {
            // Null when nothing was chosen or the set has no look of that name for this gender.
            // The default is then applied and becomes the remembered choice.
            var kept = activeLooks.TryGetValue(set.Type, out var look) ? set.GetLookByName(look.LookName, Gender) : null;
            table.Add(new LookSetPicker(set, persona, kept ?? set.GetDefaultLookForPersona(persona), ApplySelectedLook));
        }
    }

    public readonly record struct PersonaModelConfig(PersonaModel Model, ShaderUseType ShaderUseType);
}

/// <summary>The looks of one set that a persona may wear, of which one is chosen.</summary>
public sealed class LookSetPicker : Column
{
    /// <summary>
    /// Construction has an effect: a chosen look is applied at once, through the same path as a
    /// press. With null nothing is applied and no button turns green.
    /// </summary>
    public LookSetPicker(LookSet set, Persona persona, Look? chosen, Action<Look> apply) : base(4)
    {
        var buttons = set.GetLooksApplicableForPersona(persona).ConvertAll(look => new LookButton(look).Sized(0, 38));
        foreach (var button in buttons)
            button.OnPress = () => LookSelected(button.MyLook);
        this.With(new Label(set.LookSetName, TextStyles.Display(24), Align.Start), new Grid(2, 8).Padded(0, 4).With(buttons));
        if (chosen is not null)
            LookSelected(chosen);

        void LookSelected(Look look)
        {
            apply(look);
            // Compares references, so the chosen look must be the set's own object, as one from an
            // earlier reading would leave all buttons navy.
            buttons.ForEach(button => button.Kind = ReferenceEquals(button.MyLook, look) ? ButtonKind.Green : ButtonKind.Navy);
        }
    }
}

public sealed class LookButton(Look look) : Button(look.LookName, kind: ButtonKind.Navy)
{
    public Look MyLook => look;
}

/// <summary>At the left the look as the menu has it, at the right as a match does. Drag to circle them; P stops the time.</summary>
public sealed class LooksBench : Bench
{
    public override void Build(Game game)
    {
        var scene = game.Scene;
        scene.Add(new Studio());
        // The camera looks from positive Z, so positive X is at the left of the picture.
        StandingCharacter[] characters = [Stand(game, 0.42f, BodyDetail.Menu), Stand(game, -0.42f, BodyDetail.Match)];
        var preview = scene.Add(new CustomisationImportPreview(
            [new(characters[0].Model, ShaderUseType.MenuConfigPlayer), new(characters[1].Model, ShaderUseType.MatchHumanPlayer)]));
        var rotation = scene.Add(new CharacterRotationController(scene.Transform));
        // The controller moves its own DisplayCamera; without this copy the scene's camera would
        // stay still.
        scene.Add(new EachFrame(() => (scene.Camera.Position, scene.Camera.Rotation)
            = (rotation.DisplayCamera.Position, rotation.DisplayCamera.Rotation)));
        scene.Camera.FieldOfViewDegrees = 18;
        Frame(isClose: false);

        Switch("Woman", false, isOn => preview.SelectGender(isOn ? Gender.Female : Gender.Male));
        Switch("Close up", false, Frame);
        Choice("Gesture", Gesture.Calm, gesture => Array.ForEach(characters, character => character.Motion.Act(gesture)));

        void Frame(bool isClose)
        {
            // The pair stands around X 0, so aiming at positive X shows it right of the middle,
            // beside the panel.
            var target = isClose ? new Vector3(0.22f, 1.4f, 0) : new(0.4f, 0.92f, 0);
            // The offset grows with the distance, which keeps the angle: from afar the camera is
            // 7.2 away and 0.58 above the target, close up 4.6 and 0.37.
            rotation.CameraLeader.Position = target + new Vector3(0, 0.08f, 1) * (isClose ? 4.6f : 7.2f);
            rotation.CameraLeader.LookAt(target);
            rotation.SetRotationEnabled(null, isEnabled: false);
            rotation.SetRotationEnabled(null, isEnabled: true);
        }
    }

    private static StandingCharacter Stand(Game game, float x, BodyDetail detail)
    {
        var character = game.Scene.Add(new StandingCharacter(game, game.Outfits.Player, Gesture.Calm, detail));
        character.Transform.LocalPosition = new(x, 0, 0);
        return character;
    }
}
