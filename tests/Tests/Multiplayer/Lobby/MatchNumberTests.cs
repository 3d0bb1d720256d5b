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
        Run.Until(() => ada.Shows("MATCH CREATED") && ada.Shows("100 000 001"), games.All);
        string? copied = null;
        ada.SupportMenu.Clipboard = text => copied = text;
        ada.Tap("Copy");
        Assert.Equal("100000001", copied);

        bo.PressByKeys("JOIN MATCH");
        Submit(bo, "100000009");
        Run.Until(() => bo.Shows("Can't connect to the match"), games.All);
        bo.Press(Key.Enter);
        bo.Press(Key.Backspace);
        Submit(bo, " 1 ");
        games.RunIntoMatch(ada, bo);

        var (here, there) = (MatchOf(ada)!.MultiplayerParams, MatchOf(bo)!.MultiplayerParams);
        Assert.Equal((MultiplayerRoomType.Training, false, "Bo"), (here.RoomType, here.UseRoomParams, here.OpponentName));
        Assert.Equal((1, here.SupportRoomNameGUID), (here.ActiveTag + there.ActiveTag, there.SupportRoomNameGUID));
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

        Assert.True(bo.Shows(fault) && bo.Shows("Enter Match Number") && !bo.Network.IsReady);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_an_id_or_a_relay_a_dialog_leads_back_to_the_choice(bool hasId)
    {
        var ada = Open(games.Add("Ada"));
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
