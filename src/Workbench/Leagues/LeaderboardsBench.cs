/*
 * Puts the leaderboard screens into one state per button, with SampleLeague and its made-up server
 * as the source. Each button goes through Reset, which sets the league and the server and brings
 * the menu back to its first page before anything else is opened. The screens then ask the server
 * anew and show what it answers.
 */
namespace Vantaro.Workbench;

/// <summary>Both leaderboard screens and the week's prizes, with a full league and in every state.</summary>
public sealed class LeaderboardsBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        var league = new SampleLeague(game);
        var server = league.Serve();
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        Open();

        Button("Full league", () => Open());
        Button("On the podium", () => Open(ownIndex: 0));
        Button("Unranked", () => Open(ownIndex: -1));
        Button("Empty", () => Open(isEmpty: true));
        Button("Loading", () => Open(state: ServerState.Silent));
        Button("Failed", () => Open(state: ServerState.Down));
        Button("By prize ranges", () => Open(provider: DataProvider.Segmented));
        Button("Test data", () => Open(provider: DataProvider.Test));
        Button("Segmented screen", () =>
        {
            Reset();
            menu.Push(menu.Layer<NewLeaderboardLayer>());
        });
        Button("Main menu", () => Reset());
        Button("The week ends", () => EndWeek(ownIndex: 41));
        Button("Only a place", () => EndWeek(ownIndex: 300));
        Button("Test winnings", () =>
        {
            Reset();
            game.WinningsCaller.Test = true;
        });

        // The defaults are the normal state, place 42 in a full league on a working server, so a
        // button names just what differs and nothing of these three settings is carried over from
        // the button before.
        void Reset(int ownIndex = 41, bool isEmpty = false, ServerState state = ServerState.Up)
        {
            league.OwnIndex = ownIndex;
            league.IsEmpty = isEmpty;
            server.State = state;
            // Leaves the first page in place, so screens don't stack up from one press to the
            // next.
            while (menu.HistorySize > 1)
                menu.Pop();
            game.WinningsCaller.Activate();
        }

        void Open(int ownIndex = 41, bool isEmpty = false, ServerState state = ServerState.Up, DataProvider provider = default)
        {
            Reset(ownIndex, isEmpty, state);
            menu.Layer<LeaderboardsLayer>().DataProvider = provider;
            LeaderboardsLayer.Open(game);
        }

        // Index 41 wins a prize on both boards: it is within the world's top 50, and 41 / 24 = 1
        // is second in the country. Index 300 wins none, as 300 / 24 = 12 is past the country's
        // third place.
        void EndWeek(int ownIndex)
        {
            Reset(ownIndex);
            league.HasEnded = true;
            // Drops the winnings already fetched, which would otherwise hide that the week has
            // ended.
            game.Prizes.ClearCachedWinningsWinnings();
        }
    }
}
