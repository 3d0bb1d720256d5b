/*
 * Shows one duelist as a rendered figure on a coloured plate. Show dresses the character and
 * ShowBallMachine puts a machine in its place; both end in Present, which swaps name, sprite,
 * figure and colours and slides the card in. The side, fixed at construction, decides gesture,
 * turn, name plate and slide direction, so the two cards mirror each other.
 */
namespace Vantaro;

/// <summary>One of the two players of the stage dialog: a living figure on a plate of 216 x 208, over flag and name.</summary>
public sealed class DuelistCard : GameComponent
{
    private const float TurnDegrees = 18;
    private const float Height = 208;

    private readonly bool isOwn;
    private readonly CharacterPortrait portrait;
    private readonly PlayerPlate plate;
    private readonly Label name = new("", TextStyles.Display(25).Outlined(Palette.Ink, 1.8f, 1)) { ObeysMarks = false };
    private readonly Sprite flag = new();
    private BallMachinePortrait? machine;

    public DuelistCard(Game game, bool isOwn)
    {
        this.isOwn = isOwn;
        var gesture = isOwn ? Gesture.RacketUp : Gesture.HandsOnHips;
        portrait = Add(new CharacterPortrait(game, Outfit.Nothing, PortraitFraming.HalfLength, 300, 300, gesture) { IsLive = true });
        portrait.Character.Transform.Rotation = QuaternionEx.AngleAxis(isOwn ? -TurnDegrees : TurnDegrees, Vector3.UnitY);
        plate = new PlayerPlate(portrait.Texture, PlayerPlate.Own);
        var namePlate = new Box(isOwn ? Boxes.Yours : Boxes.Violet.Rounded(20).Lined(Color.White.Faded(0.75f), 3))
        {
            flag.At(14, 11, 36, 24),
            name.At(56, 0, 160, 46),
        };
        // The name plate starts at 200, covering the plate's last 8 units, and juts out 6 on
        // either side: 216 + 12 = 228.
        Card = new Widget { plate.At(0, 0, 216, Height), namePlate.At(-6, Height - 8, 228, 46) };
    }

    /// <summary>For the dialog to place.</summary>
    public Widget Card { get; }

    public void Show(string playerName, int playerFlag, Outfit outfit)
    {
        portrait.Dress(outfit);
        // Does nothing until a machine has been made.
        machine?.IsEnabled = false;
        var colors = isOwn ? PlayerPlate.Own : PlayerPlate.ColorsFor(outfit);
        Present(playerName, GameConstants.CountryForFlag(playerFlag).SpriteName, portrait.Texture, colors);
    }

    public void ShowBallMachine()
    {
        // Made on first need and then kept, since many stages have no machine; Show only disables
        // it.
        machine ??= Add(new BallMachinePortrait(Game));
        machine.IsEnabled = true;
        Present("Ball Machine", "target", machine.Texture, Boxes.Plate(0x9BEDE6, 0x2FB8C0, PlayerPlate.Own.Radius));
    }

    protected override void LateUpdate() => portrait.FitTo(new Vector2(Height + plate.Overhang));

    private void Present(string shownName, string sprite, Texture figure, BoxStyle colors)
    {
        name.Text = shownName;
        flag.SpriteName = sprite;
        plate.Figure = figure;
        // Square lower corners, because the name plate lies across that edge.
        plate.Style = colors with { BottomRadius = 0 };
        Card.SlideIn(new Vector2(isOwn ? -60 : 60, 0), delay: 0.05f);
    }
}
