/*
 * Shows a chosen opponent's outfit on two characters, one in menu detail from the front and one in
 * match detail from behind. The bench only adds the controller, which does the rest: Build makes a
 * button for each look, OnCreate sets up the characters, and SelectLook dresses both and marks the
 * button. The dictionary from button to look links the two halves.
 */
namespace Vantaro.Workbench;

public sealed class OutfitPickerBench : Bench
{
    public override void Build(Game game) => game.Scene.Add(new AiCustomisationController());
}

/// <summary>A button for every opponent's outfit; the chosen one is shown as in the menu, and from behind as in a match.</summary>
public sealed class AiCustomisationController : UiComponent
{
    private readonly Dictionary<Button, AIPlayerLook> buttons = [];
    private readonly List<StandingCharacter> models = [];

    protected override Widget Build()
    {
        foreach (var look in Game.Config.Get<AILooksDB>().Looks)
            buttons.Add(new Button(look.LookName, () => SelectLook(look)).Sized(0, 54), look);
        return new Widget { new ScrollView(new Grid(3, 14).With(buttons.Keys)).At(24, 40, 420, 640, Hang.Left) };
    }

    protected override void OnCreate()
    {
        Add(new Studio());
        Scene.Camera.Place(new(0.7f, 1.4f, 5), new(0.7f, 0.92f, 0), 24);
        AddModel(BodyDetail.Menu, x: 0.55f, turnDegrees: 0);
        AddModel(BodyDetail.Match, x: -0.55f, turnDegrees: 160);
        // Relies on Build having filled the buttons by now. With an empty catalogue nothing is
        // selected and both characters keep Outfit.Nothing.
        if (buttons.Values.FirstOrDefault() is { } first)
            SelectLook(first);
    }

    /// <summary>
    /// The character starts with no outfit, since SelectLook dresses everything in the models list.
    /// One that isn't added to that list would stay undressed.
    /// </summary>
    private void AddModel(BodyDetail detail, float x, float turnDegrees)
    {
        var character = Add(new StandingCharacter(Game, Outfit.Nothing, Gesture.RacketUp, detail));
        character.Transform.LocalPosition = new(x, 0, 0);
        character.Transform.LocalRotation = QuaternionEx.AngleAxis(turnDegrees, Vector3.UnitY);
        models.Add(character);
    }

    private void SelectLook(AIPlayerLook activeLook)
    {
        foreach (var character in models)
            character.Model.Dress(Game.Outfits.Opponent(activeLook.LookName));
        // All buttons are set again, which also clears the previous mark. Looks are compared by
        // reference, so two entries with equal content aren't both marked.
        foreach (var (button, look) in buttons)
            button.Kind = ReferenceEquals(look, activeLook) ? ButtonKind.Teal : ButtonKind.Navy;
    }
}
