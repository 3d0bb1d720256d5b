/*
 * Stores messages as short rows and composes them for the game when they are read. Deliver runs
 * inside a transaction that its caller has opened, as Friends does. GetMessages lists the unread
 * rows, and MarkAsRead closes them by writing the key hash of the install that asked. Since a row
 * holds only a kind, a change to the config also changes the words and gifts of messages that are
 * still waiting.
 */
using static Vantaro.Records.ServerMessages;
using static Vantaro.Records.ServerMessages.QVServerMessage;

namespace Vantaro.Server;

/// <summary>Messages to players. A row holds only its kind; words and gifts come from the config.</summary>
public sealed class Inbox(Database database, ServerConfig config)
{
    public const long NoSender = 0;
    public const string Welcome = "welcome";
    public const string Invitation = "invite";
    public const string Friendship = "friends";

    /// <summary>
    /// Limits both the list and the ids in one marking, so that a full list can be marked by a
    /// single request.
    /// </summary>
    private const int MaxMessages = 50;

    public Endpoint[] Endpoints =>
    [
        new(ServerPaths.GetMessages, Needs.Player, GetMessages),
        new(ServerPaths.MarkAsRead, Needs.Player, MarkAsRead),
    ];

    /// <summary>The receiver must be locked. Ids rise, and don't repeat among players: a game remembers which it has paid out.</summary>
    public static void Deliver(Sql sql, long receiver, long sender, string kind, long now)
    {
        // The lock on the receiver keeps two deliveries from reading the same highest id.
        var last = sql.One<long?>("select max(id) from messages where receiver = @receiver", new { receiver }) ?? 0;
        // The larger number wins: after id 500, a draw of 420 gives 501 and a draw of 900 gives
        // 900.
        sql.Run(
            "insert into messages (receiver, id, sender, kind, sent_at) values (@receiver, @id, @sender, @kind, @now)",
            new { receiver, id = Math.Max(last + 1, Nonces.Draw(now)), sender, kind, now });
    }

    private Task<Reply> GetMessages(Call call) => database.Read(sql =>
    {
        // The oldest come first, so a 51st message shows up only once earlier ones are marked. The
        // left join keeps messages whose sender has no account.
        var rows = sql.All<(long Id, long Sender, string? Name, string Kind)>($"""
            select id, sender, name, kind from messages left join accounts on player = sender
            where receiver = @Player and read_by is null order by id limit {MaxMessages}
            """, new { call.Player });
        return Reply.Record(new ServerMessages { Messages = [.. rows.Select(row => Compose(row.Id, row.Sender, row.Name, row.Kind))] });
    });

    /// <summary>All or none. It succeeds again for the install that marked them, so that a lost reply loses no gift.</summary>
    private Task<Reply> MarkAsRead(Call call)
    {
        const string Open = "receiver = @Player and id = @id and (read_by is null or read_by = @KeyHash)";
        var messages = call.Numbers("requestIds", MaxMessages).Select(id => new { call.Player, id, call.KeyHash }).ToList();
        // The lock makes two installs of one player take turns, so that only the first can mark a
        // message.
        return database.Write([call.Player], sql =>
        {
            // All are checked before any is changed. One id that is unknown, or marked by another
            // install, leaves the whole batch as it was.
            var areOpen = messages.All(message => sql.One<long>($"select count(*) from messages where {Open}", message) == 1);
            if (areOpen)
                sql.Run($"update messages set read_by = @KeyHash where {Open}", messages);
            return Reply.Outcome(areOpen);
        });
    }

    /// <summary>
    /// A kind that is in both the notes and the gifts takes its words and amounts from the notes.
    /// </summary>
    private QVServerMessage Compose(long id, long sender, string? senderName, string kind)
    {
        // The operator may have taken a kind out of the config since.
        var letter = config.Notes.GetValueOrDefault(kind) ?? config.Gifts.GetValueOrDefault(kind) ?? new("Greetings", "Greetings!");
        return new()
        {
            RequestId = $"{id}",
            Type = kind,
            Title = letter.Title,
            Message = letter.Text,
            Sender = sender == NoSender ? new() { Name = "Vantaro" } : new() { Name = senderName, FBId = $"{sender}" },
            ImageUrl = sender == NoSender ? "" : Portraits.AddressOf(sender),
            Attachments = [.. AttachmentsOf(letter)],
        };
    }

    private static IEnumerable<Attachment> AttachmentsOf(Letter letter)
    {
        // True when at least one amount isn't zero. All three are then sent, because the arguments
        // are known by position: 20 coins alone become 0, 20, 0.
        if (letter is not { Energy: 0, Coins: 0, QvDollars: 0 })
        {
            yield return new()
            {
                FunctionKey = "AcceptGift",
                Args = [new() { IntArg = letter.Energy }, new() { IntArg = letter.Coins }, new() { IntArg = letter.QvDollars }],
            };
        }
        // Tested apart from the amounts above, so one letter can carry both attachments, or none.
        if (letter is not { Popularity: 0, Mood: 0 })
        {
            yield return new()
            {
                FunctionKey = "AcceptSocial",
                Args = [new() { FloatArg = letter.Popularity }, new() { FloatArg = letter.Mood }],
            };
        }
    }
}
