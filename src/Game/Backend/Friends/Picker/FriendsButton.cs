/*
 * Shows one friend at a time and is filled again by Init whenever its list reuses it or the choice
 * changes. A press changes nothing here: it reports the friend to onToggle, whose owner keeps the
 * choice and calls Init again with the new state.
 */
using static Vantaro.Records.InvitableFriends;

namespace Vantaro;

/// <summary>A card of the friend picker, 392 x 88. A chosen one is white and has a green tick.</summary>
public sealed class FriendsButton : Card
{
    private static readonly BoxStyle Plain = Boxes.Plate(0x35439E, 0x2A3688).Lined(Color.White.Faded(0.14f), 2);

    private readonly FriendFace face;
    private readonly Label name = new("", TextStyles.Display(25), Align.Start);
    private readonly Box tick = new(Boxes.Yours.Rounded(12) with { LineWidth = 0 }) { new Sprite("check").Sized(28) };
    private InvitableFriend friend = null!;

    public FriendsButton(Game game, Action<InvitableFriend> onToggle)
    {
        // Reads the field at the moment of the press, so a reused card reports the friend it shows
        // now. Init must have run before, as the field starts as null.
        OnPress = () => onToggle(friend);
        face = new FriendFace(game, 66);
        this.With(
            face.At(12, 11, 66, 66),
            name.At(94, 24, 230, 40),
            new Box(Boxes.Well.Rounded(12).Lined(Palette.Quiet.Faded(0.5f), 3)).At(334, 24, 40, 40),
            tick.At(334, 24, 40, 40));
    }

    public void Init(InvitableFriend shown, bool isChosen)
    {
        friend = shown;
        name.Text = ForeignText.Name(shown.Name);
        name.Style = isChosen ? TextStyles.Dark(25) : TextStyles.Display(25);
        face.Show(name.Text, shown.Picture?.Data?.Url);
        tick.IsVisible = isChosen;
        Style = isChosen ? Boxes.White : Plain;
    }
}
