/*
 * Puts the menu's character view into a hall and offers a button for each of its views, both the
 * general ones and those configured for single looks. Further controls try what is attached to the
 * view: the profile's looks, the turning panel, gestures and the change of gender. They all work
 * on the same view and character, so their effects add up.
 */
namespace Vantaro.Workbench;

/// <summary>The menu's character in all its views. Drag to circle it.</summary>
public sealed class MenuCharacterBench : Bench
{
    public override void Build(Game game)
    {
        var view = game.Scene.Add(new CharacterDisplayView(game));
        var config = game.Config.Get<CharacterDisplayConfig>();
        var hall = view.Environment.Add(new Hall { Preset = game.Config.Get<LightingPresets>().Menu });
        hall.ShowArena("Menu");
        // The studio is moved to where the configuration puts the character, so that the two stand
        // in the same place.
        view.UiBackground.Add(new Studio()).Transform.LocalPosition = config.CharacterPosition;
        view.ShowView(ViewType.IntroView, rotationEnabled: true);

        foreach (var type in Enum.GetValues<ViewType>())
            Button($"{type}", () => view.ShowView(type, rotationEnabled: true));
        foreach (var (type, lookView) in config.LookViews.OrderBy(entry => entry.Key))
            Button($"{type}", () => view.ShowView(lookView, rotationEnabled: true));
        Button("In the hall", () => view.ShowAll(1));
        Button("Alone, left half", () => view.ShowCharacter(0.5f));

        var name = new Label("", TextStyles.Title);
        game.Scene.Add(new WidgetView(new Widget { name.At(24, 640, 400, 56, Hang.BottomLeft) }));
        // Disabled at first, so that the character keeps its initial looks until the switch below
        // hands it over to the profile.
        var display = game.Scene.Add(new PlayerDisplay(name, view.Character.Model) { IsEnabled = false });
        Switch("The profile's looks", false, isOn => display.IsEnabled = isOn);

        var board = new MeshBuilder().Paint(Palette.Blue).Box(new(0, 1, -1.2f), new(1.6f, 2, 0.04f));
        var panel = view.CarbonPanelRotator.Add(new MeshRenderer(board.Build, new Material("plain")) { IsEnabled = false });
        Switch("The turning panel", false, isOn =>
        {
            // The panel is hidden until the switch is first used. After that it stays enabled, and
            // only ShowCarbonPanel decides between on and off.
            panel.IsEnabled = true;
            view.ShowCarbonPanel(isOn);
        });

        var gestures = Enum.GetValues<Gesture>();
        // The cast cuts off the fraction, so 2.9 still picks gesture 2 and the last one is reached
        // only at the slider's very end. The start value uses the enum's number as an index, which
        // needs values that count up from 0.
        Slider("Gesture", 0, gestures.Length - 1, (int)Gesture.RacketUp, index => view.Character.Motion.Act(gestures[(int)index]));

        var persona = Persona.FromProfile(game);
        var genderSwitch = new GenderSwitch(game);
        Button("Other gender", () =>
        {
            // The result is kept as the new persona, so the next press switches back from it
            // instead of starting from the profile again.
            persona = genderSwitch.Switch(persona, persona.Gender == Gender.Male ? Gender.Female : Gender.Male);
            view.Character.Model.ApplyLooksForPersona(persona);
        });
    }
}
