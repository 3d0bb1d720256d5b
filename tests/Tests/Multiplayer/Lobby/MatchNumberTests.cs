/*
 * Tests matches between friends, who meet by a match number and not by a search. Ada creates a
 * match, Bo types its number, and both must end in the same match. The helpers carry the steps:
 * Open pushes the multiplayer screen, Submit types a number and confirms it, and Play ends a match
 * as soon as somebody serves. Both games run together through games.All, since each needs the
 * other's answers over the relay.
 */
using static Vantaro.Tests.LobbyGames;

namespace Vantaro.Tests;

public sealed class MatchNumberTests : IDisposable
{
    private readonly LobbyGames games = new();

    public void Dispose() => games.Dispose();

    [Fact]
    public void Friends_meet_with_the_right_number_after_a_wrong_one()
    {
        var (ada, bo) = (Open(games.Add("Ada")), Open(games.Add("Bo")));
        ada.PressByKeys("CREATE MATCH");
        // Shown in groups of three for reading, but copied below without the blanks.
        Run.Until(() => ada.Shows("MATCH CREATED") && ada.Shows("100 000 001"), games.All);
        string? copied = null;
        ada.SupportMenu.Clipboard = text => copied = text;
        ada.Tap("Copy");
        Assert.Equal("100000001", copied);

        bo.PressByKeys("JOIN MATCH");
        // No match has this number, so joining must fail with a dialog and leave the field as it
        // was.
        Submit(bo, "100000009");
        Run.Until(() => bo.Shows("Can't connect to the match"), games.All);
        bo.Press(Key.Enter);
        // Takes the wrong 9 off the end and leaves 10000000. The 1 typed next completes 100000001,
        // and the blanks around it mustn't count.
        bo.Press(Key.Backspace);
        Submit(bo, " 1 ");
        games.RunIntoMatch(ada, bo);

        var (here, there) = (MatchOf(ada)!.MultiplayerParams, MatchOf(bo)!.MultiplayerParams);
        Assert.Equal((MultiplayerRoomType.Training, false, "Bo"), (here.RoomType, here.UseRoomParams, here.OpponentName));
        // A sum of 1 shows that the two sides hold different tags, 0 and 1; the room's name must
        // be the same on both.
        Assert.Equal((1, here.SupportRoomNameGUID), (here.ActiveTag + there.ActiveTag, there.SupportRoomNameGUID));
    }

    [Fact]
    public void Friends_play_a_rematch_for_nothing_and_meet_again_under_the_same_number()
    {
        var (ada, bo) = (games.Add("Ada"), games.Add("Bo"));
        Meet();
        var firstServer = Play(winner: ada, loser: bo);

        ada.Tap("Rematch");
        // Gives Ada's offer time to cross the lagging relay before Bo has a button to accept it.
        Run.For(0.5f, games.All);
        bo.Tap("Accept Rematch");
        Run.For(2, games.All);
        // The serve passes to the other player in the rematch.
        Assert.NotSame(firstServer, Play(winner: bo, loser: ada));
        // Each has won and lost once, and the 100 diamonds from the start are untouched: a match
        // between friends takes no stake and pays no prize.
        Assert.All([ada.PlayerSettings.Model, bo.PlayerSettings.Model],
            profile => Assert.Equal((100, 1, 1), (profile.Diamonds, profile.MultiplayerWins, profile.MultiplayerLoses)));

        ada.Tap("Touch to continue");
        bo.Tap("Touch to continue");
        Run.For(2, games.All);
        Meet();
        Play(winner: ada, loser: bo);
        Assert.Equal(2, ada.PlayerSettings.Model.MultiplayerWins);

        void Meet()
        {
            Open(ada).PressByKeys("CREATE MATCH");
            Run.Until(() => ada.Shows("MATCH CREATED"), games.All);
            Open(bo).PressByKeys("JOIN MATCH");
            // The same number must do for both meetings, although Ada creates a new match for the
            // second.
            Submit(bo, "100000001");
            games.RunIntoMatch(ada, bo);
        }
    }

    [Theory]
    [InlineData("", "Match Number should not be empty! Please enter a Match Number.")]
    [InlineData("12x4", "Match Number should contain only numbers!")]
    public void What_is_no_number_is_not_sent(string typed, string fault)
    {
        var bo = Open(games.Add("Bo"));
        bo.PressByKeys("JOIN MATCH");

        Submit(bo, typed);
        Run.For(1, bo);

        // The dialog for the number stays open, and the network hasn't even been started.
        Assert.True(bo.Shows(fault) && bo.Shows("Enter Match Number") && !bo.Network.IsReady);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_an_id_or_a_relay_a_dialog_leads_back_to_the_choice(bool hasId)
    {
        var ada = Open(games.Add("Ada"));
        // One flag picks the fault. With an id the relay's line is offline; without one the line
        // works, but the server that would give the id is down.
        games.Relay.Lines[0].Offline = hasId;
        if (!hasId)
        {
            ((MadeUpServer)ada.HttpHandler!).State = ServerState.Down;
            ada.Server.Name(ServerAddress.Parse("localhost:2"));
        }

        ada.PressByKeys("CREATE MATCH");
        Run.Until(() => ada.Shows("No server connection"), ada);
        ada.PressByKeys("Ok");

        Assert.True(ada.Top is MultiplayerLayer && ada.Shows("CREATE MATCH"));
    }

    /// <summary>Waits for the first serve and ends the match there.</summary>
    /// <returns>Who had the serve.</returns>
    private TestGame Play(TestGame winner, TestGame loser)
    {
        var won = winner.Scene.Find<TableTennisMultiplayerMatchController>()!;
        var lost = loser.Scene.Find<TableTennisMultiplayerMatchController>()!;
        Run.Until(() => won.ServingPlayer is not null && lost.ServingPlayer is not null, games.All);
        // Asked before the match is ended, while one of the two still stands in his serve.
        var server = won.Human.IsInServe ? winner : loser;

        // Each game keeps its own score with itself first, so the same result is entered mirrored:
        // 11 to 0 here, 0 to 11 there.
        TestGame.EndMatch(won, 11, 0);
        TestGame.EndMatch(lost, 0, 11);
        // The buttons after a match, such as "Rematch", are tapped next by the callers, so both
        // end screens must have come to rest.
        Run.Until(() => won.Ui.GameDone.AnimFinished && lost.Ui.GameDone.AnimFinished, games.All);
        return server;
    }

    private static TestGame Open(TestGame game)
    {
        game.Navigation.Push(game.Navigation.Layer<MultiplayerLayer>());
        Run.For(0.5f, game);
        return game;
    }

    private static void Submit(TestGame game, string number)
    {
        game.Type(number);
        game.Press(Key.Enter);
    }
}
