/*
 * Writes and reads the score record as a GameScoreSync message. The wire goes by kind, with both
 * players' points, then totals, then games, while the record goes by player, so Deserialize
 * collects pairs first and then builds each player's score. Player tags travel as they stand in
 * the record; nothing here turns them into the receiver's view.
 */
namespace Vantaro;

/// <summary>The score record as a message. The rules make it, and know nothing of the network.</summary>
public static class ScoreSyncWire
{
    extension(MGameScoreSync sync)
    {
        public static MGameScoreSync Deserialize(QVNetwork network)
        {
            // Tuple elements are evaluated from left to right, so player 1's number is read first,
            // as Send wrote it.
            var points = (P1: network.GetCount(), P2: network.GetCount());
            var totals = (P1: network.GetCount(), P2: network.GetCount());
            var games = (P1: network.GetCount(), P2: network.GetCount());
            // Named arguments are also evaluated as written here, so reordering them would change
            // what is read.
            return new(
                new TableTennisScore(points.P1, totals.P1, games.P1),
                new TableTennisScore(points.P2, totals.P2, games.P2),
                IsSetWon: network.GetBool(),
                PlayerTagThatWonPoint: network.GetTagOrNobody(),
                ServingPlayerTag: network.GetIntIn(0, 1),
                IsTimeOut: network.GetBool(),
                IsDisconnect: network.GetBool());
        }

        public void Send(QVNetwork network)
        {
            network.BeginWrite(QVNetworkMessageType.GameScoreSync);
            network.AddInt(sync.Player1.Points);
            network.AddInt(sync.Player2.Points);
            network.AddInt(sync.Player1.TotalPoints);
            network.AddInt(sync.Player2.TotalPoints);
            network.AddInt(sync.Player1.Games);
            network.AddInt(sync.Player2.Games);
            network.AddBool(sync.IsSetWon);
            network.AddInt(sync.PlayerTagThatWonPoint);
            network.AddInt(sync.ServingPlayerTag);
            network.AddBool(sync.IsTimeOut);
            network.AddBool(sync.IsDisconnect);
            network.EndWriteAndSend();
        }
    }
}
