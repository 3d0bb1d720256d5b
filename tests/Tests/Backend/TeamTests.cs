/*
 * Plays the team screens against a real server: invitations, gifts, the inbox, the list of team
 * mates and the picker that sends to them. TapThrough walks through buttons and dialogs by their
 * texts, while Befriend adds other accounts at the server without a second game. The checks
 * compare coins, dollars, mood and letters before and after, since a gift must be neither paid nor
 * taken twice. Several tests stop the server, lose the login or inject network faults on the way,
 * and the last one does so under random input.
 */
namespace Vantaro.Tests;

public sealed class TeamTests : IDisposable
{
    private const string Unavailable = "Server currently unavailable";

    private readonly TestServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void Two_games_that_have_met_become_friends_and_a_gift_is_paid_and_taken_once()
    {
        using var ada = TestGame.WithAccount(server, "ada", seed: 1);
        using var bob = TestGame.WithAccount(server, "bob", seed: 2);
        // The server is told that the two have met before either of them invites the other by
        // name.
        server.Met(ada.Backend.CachedPlayerId, bob.Backend.CachedPlayerId);
        ada.TapThrough("Friends", "INVITE", "bob", "SEND", "Invitation sent", "Ok");
        // The friendship needs an invitation from both sides, so bob sends one back. His screen
        // then counts 2 members, himself included, while TeamCount counts the 1 friend.
        foreach (var key in (string[])["Friends", "INVITE", "ada", "SEND", "Ok"])
            bob.PressByKeys(key);
        Assert.True(bob.Shows("Team Members: 2"));
        Assert.Equal(1, bob.Achievements.TeamCount);

        var (coins, mood) = (bob.PlayerSettings.Model.Coins, bob.Mood.GetMood());
        bob.TapThrough("Gift QVDollar", "Check all", "SEND");
        bob.TapThrough("Gift energy", "ada", "SEND");
        // The second gift to the same friend is refused. The coins show one charge of 120 and the
        // mood one rise of 0.1, so the refused gift neither cost nor earned anything.
        Assert.True(bob.Shows("Nothing was sent"), "One gift a day.");
        Assert.Equal(coins - 120, bob.PlayerSettings.Model.Coins);
        Assert.Equal(mood + 0.1f, bob.Mood.GetMood(), 0.001f);

        var dollars = ada.PlayerSettings.Model.QvDollars;
        ada.TapThrough("back", "Inbox", "1 QVDollar for you", "Accept", "back", "Inbox");
        Assert.False(ada.Shows("1 QVDollar for you"));
        // The accepted gift has already left the inbox, so accepting all that remains must not add
        // a second dollar.
        ada.TapThrough("ACCEPT ALL");
        Assert.Equal(dollars + 1, ada.PlayerSettings.Model.QvDollars);
    }

    [Fact]
    public void The_team_offers_a_login_is_ranked_by_stars_in_range_and_empties_at_a_logout()
    {
        using var game = TestGame.On(server).StartToMenu();
        game.TapThrough("Friends");
        Assert.True(game.Shows("My Team (Requires Vantaro)"));
        game.AssertTextsFit();
        game.TapThrough("LOG IN", "Login");
        game.SignIn("ada lovelace", TestGame.Password, isNew: true);
        Run.For(0.5f, game);
        Assert.Equal(["ada lovelace"], Names(game));
        // The list shows the whole account name, the profile just its first word.
        Assert.Equal("ada", game.FriendProfiles.PlayerName);
        game.AssertTextsFit();

        // Friends' files come from other players, so their values have to be limited. Eight stages
        // with absurd stars count 3 each, which makes 24, and the stage -7 becomes 8. Bob's two
        // bytes can't be parsed as a message and count as no progress.
        var absurd = new CareerScoreDAO { MaxStageReached = -7 };
        absurd.StageScores.AddRange(game.Career.Ladder.Stages.Take(8).Select(stage => new CareerScoreDAO.StageScore
        {
            Name = stage.StageId,
            Stars = int.MaxValue,
        }));
        game.Befriend(server, "bob").Save(0, "a", (SavedFiles.CareerScore, [0xFF, 0xFF]));
        game.Befriend(server, "cyd").Save(0, "b", (SavedFiles.CareerScore, ProtoSerializer.Serialize(absurd)));
        game.TapThrough("back", "Friends");
        // Sorted by stars: cyd has 24, while the player and bob have none. The profiles in the
        // next check stay in the order in which the friends were added.
        Assert.Equal(["cyd", "ada lovelace", "bob"], Names(game));
        Assert.Equal([(0, 0), (24, 8)], game.FriendProfiles.FriendsProfiles.Select(each => (each.StarsCollected, each.MaxStageReached)));

        // Taking the server away ends the login. The names go with it, and the player's name comes
        // from the local profile again.
        game.Server.Name(null);
        Run.Frames(2, game);
        Assert.Empty(Names(game));
        Assert.Equal((0, "Maximilian"), (game.Achievements.TeamCount, game.FriendProfiles.PlayerName));
    }

    [Fact]
    public void The_players_own_face_stands_in_the_own_row_alone_and_follows_a_change_of_looks()
    {
        using var game = new TestGame();
        new MyTeamBench().Open(game);
        Run.For(1, game);
        var list = game.ShownWidgets.OfType<ScrollView>().Single();
        var owners = new HashSet<string>();

        // The own row lies near the end, so further up other members get it.
        for (var position = list.MaxPosition; position > 0; position -= 150)
        {
            list.ScrollTo(position, atOnce: true);
            Run.Frames(1, game);
            owners.UnionWith(Names(game, tag => tag.Tree().OfType<PlayerPicture>().Single().Texture is ViewTexture));
        }
        Assert.Equal(["Maximilian"], owners);

        // The look is changed in the model alone, so the screen has to pick it up when it is
        // opened again.
        game.PlayerSettings.Model.GenderSelect = (int)Gender.Female;
        game.TapThrough("back", "Friends");
        Assert.Equal(Gender.Female, game.Top!.Find<CharacterPortrait>()!.Character.Model.Outfit.Gender);
    }

    [Fact]
    public void Without_the_server_the_team_comes_from_its_file_and_the_picker_charges_nothing()
    {
        using var first = TestGame.WithAccount(server, "ada");
        first.Befriend(server, "bob");
        first.TapThrough("Friends", "Gift coins", "bob");
        var coins = first.PlayerSettings.Model.Coins;
        // The server stops when the friend is already chosen, so the failure falls on the sending
        // itself and the coins must stay as they were.
        server.Stop();
        first.TapThrough("SEND", "Ok", "INVITE");
        Assert.True(first.Shows(Unavailable));
        Assert.Equal(coins, first.PlayerSettings.Model.Coins);

        // The server is still stopped, so both names can come from nowhere but the saved file.
        using var game = first.StartAgain().StartToMenu();
        game.TapThrough("Continue", "Friends");

        Assert.Equal(["ada", "bob"], Names(game));
    }

    [Fact]
    public void The_picker_wants_a_choice_and_the_price_before_it_sends()
    {
        using var game = TestGame.WithAccount(server, "ada");
        var bob = game.Befriend(server, "bob");
        var letters = bob.Inbox().Count;
        // One coin less than the price of 60.
        game.PlayerSettings.Model.Coins = 59;

        // Unchecking all must leave an empty choice, not the last one.
        game.TapThrough("Friends", "Hang out", "Check all", "Uncheck all");
        game.AssertTextsFit();
        game.TapThrough("SEND");
        Assert.True(game.Shows("You have to select friends first"));
        game.TapThrough("Ok", "bob", "SEND");
        Assert.True(game.Shows("Not Enough Coins"));
        Assert.Equal(letters, bob.Inbox().Count);

        game.PlayerSettings.Model.Coins = 60;
        game.TapThrough("ok");
        game.Tap("SEND");
        // The scene is replaced right after the tap. The sending still has to be finished and
        // paid, although the picker that began it is gone.
        game.OpenScene(new MenuScene());
        Run.For(1, game);
        Assert.Equal(("cinema", 0), (bob.Inbox()[^1].Type, game.PlayerSettings.Model.Coins));
    }

    /// <summary>
    /// The account is deleted in both cases, but the game learns of it only from an answer of the
    /// server. In the first it is refused and logged out. In the second no call gets through, which
    /// says nothing about the login, so it has to stay.
    /// </summary>
    [Theory]
    [InlineData(true, "Vantaro request not available", false)]
    [InlineData(false, "No Internet Connection", true)]
    public void Only_a_lapsed_login_logs_out(bool hasNetwork, string dialog, bool staysLoggedIn)
    {
        using var game = TestGame.WithAccount(server, "ada");
        game.TapThrough("Friends");
        server.Sql(sql => sql.Run("delete from accounts"));
        game.Http.Fault = hasNetwork ? NetworkFault.None : NetworkFault.Fail;
        if (!hasNetwork)
            game.SupportMenu = new Offline(game);

        game.TapThrough("INVITE");
        Assert.True(game.Shows(dialog));
        game.TapThrough("Ok");

        Assert.IsType<MyTeamLayer>(game.Top);
        Assert.Equal((staysLoggedIn, staysLoggedIn), (game.Server.IsLoggedIn, game.Shows("Team Members: 1")));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Any_input_while_the_server_comes_and_goes_pays_no_gift_twice_and_loses_none(int seed)
    {
        using var game = TestGame.WithAccount(server, "ada", seed);
        foreach (var name in (string[])["bob", "cyd", "dee"])
            Assert.True(game.Befriend(server, name).Send(game.Backend.CachedPlayerId, "qvdollar"));
        // Counted by a request of its own before any input, as the number of letters that carry
        // something. Letters without an attachment don't count as gifts.
        var gifts = game.Finish(new QVServerPlayerMessages(game)).Response!.Messages.Count(message => message.Attachments.Count > 0);
        var executed = 0;
        game.ServerMessages.OnMessageExecuted += () => executed++;
        // Both are seeded, so a failing run can be repeated with the same input and faults.
        var (monkey, random) = (new Monkey(game, seed), new Random(seed));

        for (var deed = 0; deed < 300; deed++)
        {
            // Sends the input back to the team or the inbox whenever it has found its way out to
            // the menu.
            if (game.Top is MainMenuLayer)
                game.Navigation.Push(random.Next(2) == 0 ? game.Menu!.MyTeamLayer : game.Navigation.Layer<MessageDisplayController>());
            // Three deeds in four run without a fault. The others draw from all the values, None
            // among them; the cast needs the enum to be numbered from 0 without gaps.
            game.Http.Fault = random.Next(4) > 0 ? NetworkFault.None : (NetworkFault)random.Next(Enum.GetValues<NetworkFault>().Length);
            // A dismissed letter would be a gift given up on purpose, and the final count couldn't
            // tell it from a lost one.
            game.ShownWidgets.OfType<Button>().FirstOrDefault(button => button.Text == "Dismiss")?.IsEnabled = false;
            monkey.Act();
        }
        // The faults end and whatever is under way gets 20 seconds to finish. Then the inbox is
        // loaded afresh and what still waits is accepted, where Assert.True demands success.
        game.Http.Fault = NetworkFault.None;
        Run.For(20, game);
        game.Inbox.BeginLoading();
        Run.For(1, game);
        if (game.Inbox.Waiting.Count > 0)
            game.Inbox.Settle([.. game.Inbox.Waiting], accepts: true, Assert.True);
        Run.For(1, game);

        // Fewer would mean a lost gift, more a gift paid twice.
        Assert.Equal(gifts, executed);
    }

    /// <summary>
    /// Sorted by the position on the screen, so that the order a player sees is tested and not the
    /// order of the widgets. The name is the second label of a row.
    /// </summary>
    private static IEnumerable<string> Names(TestGame game, Func<TeamMateTag, bool>? filter = null) => game.ShownWidgets
        .OfType<TeamMateTag>().Where(filter ?? (_ => true)).OrderBy(tag => tag.ScreenRect.Y)
        .Select(tag => tag.Children.OfType<Label>().ElementAt(1).Text);

    /// <summary>
    /// Reports a missing network, which together with the failing calls leads to the dialog about
    /// the connection instead of the one about the login.
    /// </summary>
    private sealed class Offline(Game game) : QVSupportMenu(game)
    {
        public override bool IsNetworkConnected() => false;
    }
}
