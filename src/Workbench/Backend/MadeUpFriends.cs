/*
 * Answers a workbench game's friend and message requests from memory. The constructor registers
 * the answers, and each is made anew from Stages or the message list when a request comes, so a
 * bench changes those and lets the game load again. A friend is no more than an index into Stages:
 * id, name, portrait and stars are all worked out from it and stay the same between replies.
 * Messages use their running number in the same way.
 */
using static Vantaro.Records.ServerMessages;

namespace Vantaro.Workbench;

/// <summary>Made-up friends and their messages, as the replies of a <see cref="MadeUpServer"/>. The player is logged in.</summary>
public sealed class MadeUpFriends
{
    private static readonly ImmutableArray<string> FirstNames =
        ["Oskar", "Aiko", "Mateo", "Noor", "Tomáš", "Łukasz", "Kofi", "Zola", "Chloe", "Milo", "Ayo", "Ingrid", "Ravi"];

    private static readonly ImmutableArray<string> LastNames =
        ["Lindqvist", "Takahashi", "Fernández", "van der Berg", "Dvořák", "Mensah", "Li"];

    private readonly Game game;
    private readonly List<QVServerMessage> messages = [];
    /// <summary>
    /// Doesn't fall when messages are marked as read, so a request id isn't used twice.
    /// </summary>
    private int messagesSent;

    /// <param name="stages">The stage that each friend has reached.</param>
    public MadeUpFriends(Game game, IEnumerable<int> stages)
    {
        this.game = game;
        Stages = [.. stages];
        SkipAnnouncements(game);
        Server = MadeUpServer.Serve(game);
        game.PlayerSettings.Model.HasLoggedIntoFacebook = true;
        Server.Answer(ServerPaths.FriendProfiles, _ => Profiles());
        Server.Answer(ServerPaths.InvitableFriends, _ => ToChooseFrom());
        Server.Answer(ServerPaths.PlayingFriends, _ => ToChooseFrom());
        Server.Answer(ServerPaths.SocialRequest, _ => new StatusMessage { Success = true });
        Server.Answer(ServerPaths.GetMessages, _ => new ServerMessages { Messages = [.. messages] });
        // Marking removes the messages for good. It succeeds when at least one was there, so
        // marking the same ids again fails.
        Server.Answer(ServerPaths.MarkAsRead, call => new StatusMessage
        {
            Success = messages.RemoveAll(message => call["requestIds"].Split(", ").Contains(message.RequestId)) > 0,
        });
    }

    public MadeUpServer Server { get; }
    public List<int> Stages { get; set; }

    /// <summary>
    /// Scatters friends over stages 0 to 28: the first four get 4, 15, 26 and 8. As 11 and 29 share
    /// no factor, the first 29 friends are all on different stages.
    /// </summary>
    public static IEnumerable<int> Spread(int count) => Enumerable.Range(0, count).Select(friend => (friend * 11 + 4) % 29);

    /// <summary>
    /// The amounts go by position, in the order that the server's inbox uses: energy, coins,
    /// QVDollars.
    /// </summary>
    public static QVServerMessage.Attachment Gift(params int[] amounts) => new()
    {
        FunctionKey = "AcceptGift",
        Args = [.. amounts.Select(amount => new QVServerMessage.Attachment.Params { IntArg = amount })],
    };

    public static QVServerMessage.Attachment Outing(float popularity, float mood)
        => new() { FunctionKey = "AcceptSocial", Args = [new() { FloatArg = popularity }, new() { FloatArg = mood }] };

    public void SendGifts(int count)
    {
        for (var sent = 0; sent < count; sent++)
        {
            // The running number picks the kind, so the cycle goes on between calls: after seven
            // gifts the next has number 7, and 7 % 4 = 3 gives a QVDollar.
            var (title, attachment) = (messagesSent % 4) switch
            {
                0 => ("Energy for your next match", Gift(10, 0, 0)),
                1 => ("20 coins for you", Gift(0, 20, 0)),
                2 => ("Let's go to the cinema", Outing(0.5f, 0.15f)),
                _ => ("A QVDollar for you", Gift(0, 0, 1)),
            };
            Send(title, attachment);
        }
    }

    public QVServerMessage Send(string title, params QVServerMessage.Attachment[] attachments)
    {
        // The number before the increase serves as id, name and portrait, so each message seems to
        // come from someone else.
        var sender = messagesSent++;
        return messages.Added(new()
        {
            RequestId = IdOf(sender),
            Title = title,
            Message = $"{title}!",
            Sender = new() { Name = NameOf(sender) },
            ImageUrl = Portraits.AddressOf(sender),
            Attachments = [.. attachments],
        });
    }

    /// <summary>Their gold pop-up would lie over every picture.</summary>
    private static void SkipAnnouncements(Game game)
    {
        // Reports each friends achievement as already shown up to its last stage.
        foreach (var achievement in game.Achievements.Achievements.OfType<FacebookFriendsAchievement>())
            achievement.OnShowAchievementStageCompleted(achievement.Stages.Length);
    }

    private static string IdOf(int friend) => $"{200_000_000 + friend}";

    /// <summary>
    /// The lists have 13 and 7 names, which share no factor, so a full name repeats only after 91
    /// friends. Friend 13 gets the first name at 0 and the last name at 6.
    /// </summary>
    private static string NameOf(int friend) => $"{FirstNames[friend % FirstNames.Length]} {LastNames[friend % LastNames.Length]}";

    private static FriendsProfiles.Picture PictureOf(int friend) => new() { Data = new() { Url = Portraits.AddressOf(friend) } };

    private InvitableFriends ToChooseFrom() => new()
    {
        Data = [.. Stages.Select((_, friend) => new InvitableFriends.InvitableFriend
        {
            Id = IdOf(friend),
            Name = NameOf(friend),
            Picture = new() { Data = new() { Url = Portraits.AddressOf(friend) } },
        })],
    };

    /// <summary>
    /// The player's own name is read at each request, so a change of name shows in the next reply.
    /// </summary>
    private FriendsProfiles Profiles() => new()
    {
        MyId = MadeUpServer.PlayerId,
        MyName = game.PlayerSettings.GetName(),
        MyPicture = PictureOf(15),
        Profiles = [.. Stages.Select((stage, friend) => new FriendsProfiles.FriendProfileData
        {
            Id = IdOf(friend),
            Name = NameOf(friend),
            Picture = PictureOf(friend),
            Files = [new() { Key = SavedFiles.CareerScore, Data = Base64Records.Write(CareerAt(stage, friend)) }],
        })],
    };

    private CareerScoreDAO CareerAt(int reached, int friend)
    {
        var career = new CareerScoreDAO { MaxStageReached = reached };
        // Only the stages below the reached one get a score. The stars run through 1, 2, 3 from
        // stage to stage, shifted by the friend: friend 0 has 1 star on stage 0, friend 1 has 2.
        foreach (var stage in game.Career.Ladder.Stages.Take(reached))
            career.StageScores.Add(new() { Name = stage.StageId, Stars = 1 + (stage.Index + friend) % 3 });
        return career;
    }
}
