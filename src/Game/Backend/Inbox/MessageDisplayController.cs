/*
 * Shows the waiting messages of PlayerInbox and lets the player accept or dismiss them, one by one
 * through a dialog or up to fifty at once. Each change of the inbox leads to UpdateUI, which
 * redraws the list, the button, the notice and the character's pose. An agreed answer first
 * shrinks the settled rows and flies the gift to the header's counters, and only then does CloseUp
 * redraw. Granting is the inbox's work; this screen only animates it.
 */
using static Vantaro.Records.ServerMessages;

namespace Vantaro;

/// <summary>The inbox screen.</summary>
public sealed class MessageDisplayController() : MenuScreen("Inbox")
{
    private const float ShrinkSeconds = 0.16f;

    /// <summary>The server lists no more at once, and refuses to mark more.</summary>
    private const int MostInOneCall = 50;

    private readonly ListNotice notice = new();
    private RecyclingList<QVServerMessage, QVMessageButton> list = null!;
    private Button acceptAll = null!;
    private HeldPresent? present;

    /// <summary>While there are any, the list stays as it is.</summary>
    private int shrinkings;

    public override Staging? Staging => StagingNamed("Inbox") with { Gesture = Pose };

    private PlayerInbox Inbox => Game.Inbox;

    /// <summary>
    /// Messages win over loading, so a reload behind a filled list does not change the pose.
    /// </summary>
    private Gesture Pose => Inbox.Waiting.Count > 0 ? Gesture.HoldPresent : Inbox.IsLoading ? Gesture.Calm : Gesture.Shrug;

    public void AcceptAllGifts() => Settle(Inbox.Waiting, accepts: true);

    protected override Widget Build()
    {
        list = new(() => new QVMessageButton(Game, OnClickMessage), (row, message) => row.Init(message, Inbox.IsBusy(message)))
        {
            RowHeight = 88,
            Padding = new Edges(12, 12),
        };
        acceptAll = new Button("ACCEPT ALL", AcceptAllGifts, ButtonKind.Orange, "check");
        if (Stage is { } stage)
            present = Add(new HeldPresent(stage) { IsEnabled = false });
        return new Widget
        {
            Veil.FromLeft(900),
            Veil.FromTop(),
            new ScreenHeader("INBOX"),
            list.At(12, 96, 784, 496, Hang.Left | Hang.Tall),
            notice.At(24, 108, 760, 580, Hang.Left),
            acceptAll.At(24, 604, 760, 84, Hang.BottomLeft),
        };
    }

    protected override void OnEnable()
    {
        // A count left above 0 would keep UpdateUI from drawing anything.
        shrinkings = 0;
        // The inbox outlives this screen, so OnDisable has to take the handler off again.
        Inbox.Changed += UpdateUI;
        Inbox.BeginLoading();
        UpdateUI();
        // Comes after UpdateUI, which gives the list its items.
        list.Centre(0);
    }

    protected override void OnDisable()
    {
        Inbox.Changed -= UpdateUI;
        FriendFace.StopDownloadsIn(list);
    }

    private void UpdateUI()
    {
        // Nothing is lost by returning here: Retire lowers the count and then calls CloseUp, which
        // draws the inbox as it is by then.
        if (shrinkings > 0)
            return;
        var hasMessages = Inbox.Waiting.Count > 0;
        list.Show(Inbox.Waiting);
        acceptAll.IsVisible = hasMessages;
        present?.IsEnabled = hasMessages;
        Stage?.Character.Motion.Act(Pose);

        if (hasMessages)
            notice.Hide();
        else if (Inbox.IsLoading)
            notice.ShowLoading();
        else if (Inbox.HasFailed)
            notice.ShowFailure("Server currently unavailable", Inbox.BeginLoading);
        else
            notice.Show("mail", "No messages", CheckAgain, "Check again");
    }

    /// <summary>The list is cached for minutes, and a friend may just have said that a gift is on its way.</summary>
    private void CheckAgain()
    {
        Game.RequestCache.Clear();
        Inbox.BeginLoading();
    }

    private void OnClickMessage(QVServerMessage message)
    {
        // The row may show a message that is already being marked. Settle checks once more,
        // because things can change while the dialog is open.
        if (!Inbox.CanAccept(message))
            return;
        var text = $"{ForeignText.Text(message.Message)}\n\n - {QVMessageButton.SenderOf(message)}";
        Game.Dialog.ShowChoice("Message", text, "Accept", "Dismiss", accepts =>
        {
            Game.Dialog.Close();
            Settle([message], accepts);
        });
    }

    private void Settle(IEnumerable<QVServerMessage> chosen, bool accepts)
    {
        // Of 60 acceptable messages the first 50 go now, and the other 10 wait for another press.
        QVServerMessage[] messages = [.. chosen.Where(Inbox.CanAccept).Take(MostInOneCall)];
        if (messages.Length == 0)
            return;
        Inbox.Settle(messages, accepts, isAgreed =>
        {
            // The answer may come after the screen was closed. The inbox has granted the gifts by
            // then, so only the animation is skipped.
            if (!IsActive)
                return;
            if (isAgreed)
                StartTask(Retire(messages, accepts ? Gift.Of(messages) : default));
            else
                Navigation.WhenFree(Game.Dialog.ShowServerUnavailable);
        });
    }

    private IEnumerator<Wait> Retire(QVServerMessage[] messages, Gift gift)
    {
        // Compared by id. A single row is the starting point of the flight; with several, or none,
        // it starts from the whole list.
        var leaving = list.Rows.Where(row => messages.Any(message => message.RequestId == row.Message.RequestId)).ToList();
        FlyToCounters(gift, leaving.Count == 1 ? leaving[0] : list);
        foreach (var row in leaving)
        {
            row.ScaleTo(0.6f, ShrinkSeconds);
            row.FadeTo(0, ShrinkSeconds);
        }
        // A count and not a flag, since two answers can overlap: the first to finish lowers it
        // from 2 to 1 and the redraw still waits for the second.
        shrinkings++;
        yield return Wait.RealSeconds(ShrinkSeconds);
        shrinkings--;
        CloseUp();
    }

    /// <summary>The rows that stay glide from their old places to their new ones.</summary>
    private void CloseUp()
    {
        // Copied before UpdateUI changes the list, so that both orders can be compared.
        List<QVServerMessage> before = [.. list.Items];
        UpdateUI();
        List<QVServerMessage> now = [.. list.Items];
        foreach (var row in list.Rows)
        {
            // A row that moves from index 3 to 1 starts two row steps from its new place, 176 plus
            // two gaps, and glides to zero. A row that is new has index -1 before, which the
            // maximum turns into no offset.
            row.Offset = new Vector2(0, Math.Max(0, before.IndexOf(row.Message) - now.IndexOf(row.Message)) * (list.RowHeight + list.Gap));
            row.MoveTo(Vector2.Zero, ShrinkSeconds);
        }
    }

    private void FlyToCounters(Gift gift, Widget from)
    {
        if (Game.Menu?.Header is not { } header)
            return;
        // The gift is already credited, so the old value is reckoned backwards: with 30 now and a
        // gift of 5, the counter runs from 25 to 30.
        var energy = Game.Energy.GetCurrentEnergyValue();
        if (gift.Energy > 0)
            header.Energy.AnimateChangeEnergy(from, energy - gift.Energy, energy);
        if (gift.Coins > 0)
            header.Coins.AnimateGetMoney(from, gift.Coins);
        if (gift.QVDollars > 0)
            header.QVDollars.AnimateGetMoney(from, gift.QVDollars);
    }
}

public sealed partial class TableTennisDialog
{
    public void ShowServerUnavailable()
        => ShowOk("Server currently unavailable", "Server currently unavailable!\n Please try again later", "Ok");
}
