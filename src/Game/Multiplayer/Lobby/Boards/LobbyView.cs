/*
 * Arranges two boards that it is given, together with title, stakes, "VS", pot and status. Two
 * numbers hold the state of the layout: aside for the move to the edges, raised for the room made
 * for the pot. Tweens change them, and ArrangeChildren turns them into offsets, scale and alpha,
 * so the methods that start a move don't place anything themselves. PlayOpening must come first,
 * since it sets the room that ShowQuestions and PlayPot read. It also resets both numbers, so the
 * same view can open again.
 */
namespace Vantaro;

/// <summary>
/// The ranked lobby's two layouts, and the moves between them. In place, the boards face each other over a shade.
/// Aside, they stand at the window's edges with title and status at the top, and the table is free for the warm-up.
/// </summary>
public sealed class LobbyView : Widget
{
    private const float MoveSeconds = 0.5f;
    private const float ShadeAlpha = 0.8f;
    private const float BoardInset = 208;
    private const float EdgeGap = 10;
    private const float TopPadding = 40;
    private const float VersusY = 330;
    private const float StatusY = 656;

    private static readonly BoxStyle Found = Boxes.Yours.Rounded(30);

    private readonly Widget own;
    private readonly Widget rival;
    private readonly LobbyShade shade = new();
    private readonly Label title = new("", TextStyles.Title);
    private readonly Label fee = new("", TextStyles.Display(27));
    private readonly Label win = new("", TextStyles.Display(27).Colored(Color.Hex(0xFFE27A)));
    private readonly Box stake = new(Boxes.Pill);
    private readonly Box banner = new(Boxes.Glass.Rounded(26));
    private readonly Label vsLabel = new();
    private readonly Box statusPlate = new(Boxes.Pill);
    private readonly Label text = new("", TextStyles.Display(28));
    private readonly Widget status;
    private readonly TokenPot pot = new();
    /// <summary>
    /// Null until PlayOpening. ArrangeChildren can run before that, so it tests for null there.
    /// </summary>
    private RoomInfo room = null!;

    /// <summary>0 in place, 1 aside.</summary>
    private float aside;

    /// <summary>From 0 to 1 while "VS" makes room for the pot.</summary>
    private float raised;

    public LobbyView(Widget own, Widget rival)
    {
        this.own = own;
        this.rival = rival;
        stake.Add(new Row(8) { Icon("token"), fee, Icon("next").Sized(40, 20), Icon("cup-gold"), Icon("token"), win });
        status = new Widget { statusPlate, text };
        // Places are counted on a canvas of 1280 by 720. The rival's left edge is 1280 - 208 - 280
        // = 792, which leaves the same 208 on the right as the own board has on the left.
        this.With(
            shade,
            title.At(290, 20, 700, 58, Hang.Top),
            stake.At(470, 88, 340, 48, Hang.Top),
            own.At(BoardInset, 176, PlayerBoard.Width, PlayerBoard.Height),
            rival.At(1280 - BoardInset - PlayerBoard.Width, 176, PlayerBoard.Width, PlayerBoard.Height),
            banner.At(370, 16, 540, 92, Hang.Top),
            vsLabel.Around(640, VersusY, 500, 160),
            pot.At(488, 356, TokenPot.Width, TokenPot.Height),
            status.Around(640, StatusY, 540, 60));

        static Sprite Icon(string name) => new Sprite(name).Sized(36);
    }

    /// <summary>
    /// True during both moves as well: on the way back it stays true until the tween has reached 0.
    /// </summary>
    public bool IsAside => aside > 0;

    public void ShowStatus(string line, bool isFound = false)
    {
        text.Text = line;
        statusPlate.Style = isFound ? Found : Boxes.Pill;
    }

    /// <summary>Puts everything in place at once, and lets it come in.</summary>
    public void PlayOpening(RoomInfo shown)
    {
        room = shown;
        title.Text = $"{room.RoomName} Match";
        fee.Text = QVFormat.FormatPrice(room.Fee);
        win.Text = RoomInfo.FormatStake(room.Prize);
        // Stopped before the reset, or a move still running would go on writing its old values
        // into aside or raised.
        StopTweens();
        aside = 0;
        raised = 0;
        pot.IsVisible = false;
        shade.HasRival = false;
        ShowVersus();

        // The boards arrive at 0.6 and 0.8 seconds, "VS" drops in at 0.8 and is done by 1.15, and
        // the stakes follow at 1.2. A change to one delay shifts it against the rest.
        own.SlideIn(new Vector2(-420, 0), 0.5f, delay: 0.1f);
        rival.SlideIn(new Vector2(420, 0), 0.5f, delay: 0.3f);
        vsLabel.SlideIn(Vector2.Zero, 0.1f, delay: 0.8f);
        vsLabel.Pop(from: 3, 0.35f).After(0.8f);
        title.SlideIn(new Vector2(0, -40));
        stake.SlideIn(new Vector2(0, -24), 0.3f, delay: 1.2f);
        Ui?.App.Audio.Play("slide");
    }

    public void ShowQuestions()
    {
        vsLabel.Text = $"Warm Up for {room.RoomName} Match";
        vsLabel.Style = TextStyles.Outlined(36);
        title.IsVisible = false;
        MoveBoards(to: 1);
    }

    public void HideQuestions()
    {
        ShowVersus();
        MoveBoards(to: 0);
    }

    /// <summary>The rival's side takes its colour, and the stakes, if there are any, go into the pot.</summary>
    public void PlayPot(float seconds)
    {
        shade.HasRival = true;
        // A free match has no pot to make room for, so raised stays 0 and "VS" only pops where it
        // is.
        if (room.Fee <= 0)
        {
            vsLabel.Pop(from: 1.4f, 0.4f);
            return;
        }
        Animate(nameof(raised), MoveSeconds, share => raised = share, Ease.Out);
        // Both times scale with seconds: 2 gives 0.5 and 1.2. The rise of "VS" keeps its own half
        // second.
        pot.Fill(room, delay: 0.25f * seconds, 0.6f * seconds);
    }

    protected override void ArrangeChildren()
    {
        // Half of what the window has beyond 1280 by 720, on each side. At a width of 1600 that is
        // 160, so the boards move 208 - 10 + 160 = 358 and stop 10 from the window's edge.
        var extra = (Bounds.Size - new Vector2(1280, 720)) / 2;
        var way = BoardInset - EdgeGap + extra.X;
        own.Offset = new Vector2(-way, TopPadding) * aside;
        rival.Offset = new Vector2(way, TopPadding) * aside;
        // In place, "VS" rises by up to 80 for the pot. Aside, its centre goes to 46 below the
        // window's top, whatever raised is.
        vsLabel.Offset = new Vector2(0, float.Lerp(-80 * raised, 46 - VersusY - extra.Y, aside));
        status.Offset = new Vector2(0, (84 - StatusY - extra.Y) * aside);
        status.Scale = float.Lerp(1, 0.82f, aside);
        statusPlate.Alpha = 1 - aside;
        // Needs a room with a fee, and goes once either move is complete. Its alpha follows the
        // move that is further on.
        stake.IsVisible = room is { Fee: > 0 } && aside < 1 && raised < 1;
        stake.Alpha = 1 - Math.Max(aside, raised);
        shade.Alpha = ShadeAlpha * (1 - aside);
        banner.Alpha = aside;
        base.ArrangeChildren();
    }

    private void ShowVersus()
    {
        vsLabel.Text = "VS";
        vsLabel.Style = TextStyles.Display(132).Outlined(Palette.Ink, 7, 7);
        title.IsVisible = true;
    }

    private void MoveBoards(float to)
    {
        // Taken from the present value, so a move turned round halfway doesn't jump: from 0.6 it
        // runs back to 0. It has to be a copy, as the tween overwrites aside while it runs.
        var from = aside;
        Animate(nameof(aside), MoveSeconds, share => aside = float.Lerp(from, to, share));
    }
}
