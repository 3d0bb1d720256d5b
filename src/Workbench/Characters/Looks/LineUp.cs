/*
 * Keeps a row of standing characters and a camera that fits them. Show replaces the characters,
 * while Turn and ToggleCloseUp only change a setting; all three end in Arrange, which works out
 * places, rotations and camera anew from the current state. The turn and the close-up therefore
 * outlast a change of outfits.
 */
namespace Vantaro.Workbench;

/// <summary>Characters side by side, with a camera that takes them all in.</summary>
public sealed class LineUp : GameComponent
{
    private const float FieldOfViewDegrees = 16;

    private readonly List<StandingCharacter> characters = [];
    private float turnDegrees;
    private bool isClose;

    public void Show(IEnumerable<Outfit> outfits, Gesture gesture = Gesture.Calm, BodyDetail detail = BodyDetail.Menu)
    {
        characters.ForEach(character => character.Destroy());
        characters.Clear();
        // The seed is read before the new character joins the list, so they get 0, 1, 2 and so on,
        // and the same row gets the same seeds again.
        foreach (var outfit in outfits)
            characters.Add(Add(new StandingCharacter(Game, outfit, gesture, detail, seed: characters.Count)));
        Arrange();
    }

    public void Turn(float degrees)
    {
        turnDegrees += degrees;
        Arrange();
    }

    public void ToggleCloseUp()
    {
        isClose = !isClose;
        Arrange();
    }

    protected override void OnCreate() => Add(new Studio());

    private void Arrange()
    {
        var spacing = isClose ? 0.62f : 0.9f;
        for (var i = 0; i < characters.Count; i++)
        {
            characters[i].Transform.LocalPosition = new Vector3(((characters.Count - 1) / 2f - i) * spacing, 0, 0);
            characters[i].Transform.LocalRotation = QuaternionEx.AngleAxis(turnDegrees, Vector3.UnitY);
        }
        // Wide rows set the height through the screen's aspect; short ones fall back to a minimum
        // that holds a whole figure, or head and chest in close-up.
        var height = Math.Max(characters.Count * spacing / Screen.Design.Aspect, isClose ? 0.9f : 2.1f);
        // In close-up the upper edge of the view is kept at about 1.9: a height of 0.9 puts the
        // target at 1.45.
        var target = new Vector3(0, isClose ? 1.9f - height / 2 : 0.92f, 0);
        // Half the height over the tangent of half the angle: 2.1 high at 16 degrees gives 1.05 /
        // 0.1405, about 7.5 away.
        var distance = height / 2 / MathF.Tan(float.DegreesToRadians(FieldOfViewDegrees / 2));
        Scene.Camera.Place(target + new Vector3(0, 0.08f, 1) * distance, target, FieldOfViewDegrees);
    }
}
