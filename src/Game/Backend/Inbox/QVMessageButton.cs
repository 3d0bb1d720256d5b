/*
 * Lays out one message for the inbox list, which reuses its rows. Init therefore has to set
 * everything that depends on the message and undo what an earlier use left behind. While the
 * message is being marked, the ring takes the arrow's place.
 */
using static Vantaro.Records.ServerMessages;

namespace Vantaro;

/// <summary>A row of the inbox, 760 x 88: picture, title and sender, and a turning ring while the server works on it.</summary>
public sealed class QVMessageButton : Card
{
    private readonly FriendFace face;
    private readonly Label title = new("", TextStyles.Display(27), Align.Start);
    private readonly Label sender = new("", TextStyles.Body(21).Colored(Palette.Quiet), Align.Start);
    private readonly Sprite arrow = new("next") { Color = Palette.Quiet };
    private readonly LoadingRing loadingDisplay = new LoadingRing().Named("message busy");

    public QVMessageButton(Game game, Action<QVServerMessage> onClickMessage)
    {
        // Message is read at the press and not captured here, so a reused row reports the message
        // it shows now.
        OnPress = () => onClickMessage(Message);
        face = new FriendFace(game, 66);
        this.With(
            face.At(12, 11, 66, 66),
            title.At(96, 12, 580, 38),
            sender.At(96, 48, 580, 28),
            arrow.Around(718, 44, 32, 32),
            loadingDisplay.Around(716, 44, 46, 46));
    }

    public QVServerMessage Message { get; private set; } = null!;

    public static string SenderOf(QVServerMessage message) => ForeignText.Name(message.Sender?.Name);

    public void Init(QVServerMessage message, bool isBusy)
    {
        Message = message;
        title.Text = ForeignText.Text(message.Title);
        sender.Text = $"- {SenderOf(message)}";
        face.Show(SenderOf(message), message.ImageUrl);
        loadingDisplay.IsVisible = isBusy;
        arrow.IsVisible = !isBusy;
        // A settled row was shrunk to 0.6 and faded to 0. Its tweens stop first, or they could
        // overwrite the values set below.
        StopTweens();
        Scale = 1;
        Alpha = 1;
        Offset = Vector2.Zero;
    }
}
