namespace Vantaro;

/// <summary>
/// Fetches what an ended week has won, keeps it until it is collected, and pays it. The order survives a closed game at any step:
/// the result is saved, then acknowledged, and only then offered to the screens.
/// </summary>
public sealed class QVPrizesBackend(Game game) : ISteppedService
{
    /// <summary>The games ask again at different moments after the end, so that the server isn't hit by all at once.</summary>
    private const int SpreadSeconds = 120;

    private DateTime? cachedCompEnd;
    private int cachedSR = -1;
    private string cachedCountry = "";
    private bool notificationSent;
    private bool isCalling;

    /// <summary>Rises whenever a reply that is on its way has lost its meaning.</summary>
    private int generation;

    private int? paidCompetition;
    private (ServerAddress? Server, string PlayerId)? askedAs;

    /// <summary>Once for each result in a run, to those who listen at that moment.</summary>
    public event Action<LeaderboardsAdapter>? OnCompFinished;

    /// <summary>A prize call has ended, in whatever way.</summary>
    public event Action? OnRefreshed;

    public WinningsDAO WinningsModel => Saved.Value;

    private SavedRecord<WinningsDAO> Saved
        => field ??= new(game, SavedFiles.Winnings) { CreateStart = () => new(), OnReloaded = StartOver };

    private bool HasStandings => WinningsModel.WinningsLead is not null || WinningsModel.CombWinningsLead is not null;

    private (ServerAddress?, string) Identity => (game.Server.Address, game.Backend.CachedPlayerId);

    /// <summary>Takes the next step towards a prize, unless one is under way.</summary>
    /// <param name="sR">The player's rating.</param>
    public void CheckPrizes(int sR, string country)
    {
        NoticeOtherPlayer();
        askedAs = Identity;
        cachedSR = sR;
        cachedCountry = country;
        if (isCalling)
            return;
        if (HasStandings && !WinningsModel.AckReceived)
            SendAckPrize();
        else if (!HasStandings && !HasActiveCompTimestamp())
            RefreshWinnings();
    }

    public LeaderboardsAdapter? GetPrizesIfCompFinished()
        => WinningsModel.AckReceived && !HasActiveCompTimestamp() ? Adapt(WinningsModel) : null;

    public void ApplyWinnings(LeaderboardsAdapter winnings, WalletManager walletManager)
    {
        foreach (var prize in winnings.Leaderboards.Select(board => board.Winnings))
        {
            Credit(CurrencyType.Coins, prize.Coins);
            Credit(CurrencyType.QVDollars, prize.Cash);
            Credit(CurrencyType.Diamonds, prize.Tokens);
        }
        paidCompetition = winnings.CompetitionIndex;
        ClearCachedWinningsWinnings();

        void Credit(CurrencyType currency, int amount)
        {
            if (amount > 0)
                walletManager.AddCurrency(currency, amount);
        }
    }

    public void ClearCachedWinningsWinnings()
    {
        Saved.Replace(new());
        StartOver();
    }

    public TimeSpan TimeToCompEnd() => HasActiveCompTimestamp() ? cachedCompEnd!.Value - game.Clock.Now : TimeSpan.Zero;

    public bool HasActiveCompTimestamp() => cachedCompEnd >= game.Clock.Now;

    public bool HasKnownActiveCompExpired() => cachedCompEnd < game.Clock.Now;

    public void Step()
    {
        NoticeOtherPlayer();

        // The server offers a week once, so its result must not go into a saved game that is dropped a moment later.
        if (HasKnownActiveCompExpired() && !game.SnapshotSyncManager.IsVersionUndecided)
        {
            cachedCompEnd = null;
            CheckPrizes(cachedSR, cachedCountry);
        }
        else if (WinningsModel.AckReceived && HasStandings && !notificationSent)
        {
            notificationSent = true;
            OnCompFinished?.Invoke(Adapt(WinningsModel)!);
        }
    }

    private static LeaderboardsAdapter? Adapt(WinningsDAO record) => record switch
    {
        { WinningsLead: { } lead } => new(lead),
        { CombWinningsLead: { } leads } => new(leads),
        _ => null,
    };

    /// <summary>What is known of the weeks holds for one player on one server.</summary>
    private void NoticeOtherPlayer()
    {
        if (askedAs is null || askedAs == Identity)
            return;
        askedAs = null;
        paidCompetition = null;
        StartOver();
    }

    private void StartOver()
    {
        generation++;
        isCalling = false;
        notificationSent = false;
        cachedCompEnd = null;
    }

    private void RefreshWinnings()
    {
        var dataProvider = game.ServerConstants.PrizeLeaderboardType;
        if (dataProvider == DataProvider.NonSegmented)
        {
            game.Backend.GetPrizes(
                new(game, cachedSR, cachedCountry), Expect<GetPrizesRequest>(call => SaveWinnings(new() { WinningsLead = call.Response })));
        }
        else if (dataProvider == DataProvider.Segmented)
        {
            game.Backend.GetCombinationPrizes(
                new(game, cachedSR, cachedCountry),
                Expect<GetPrizesRequestCombinationLead>(call => SaveWinnings(new() { CombWinningsLead = call.Response })));
        }
    }

    /// <summary>Keeps other calls waiting for this one, and drops its reply if that has lost its meaning meanwhile.</summary>
    private Action<T> Expect<T>(Action<T> take)
    {
        var askedIn = generation;
        isCalling = true;
        return call =>
        {
            NoticeOtherPlayer();
            if (askedIn != generation)
                return;
            isCalling = false;
            take(call);
        };
    }

    private void SaveWinnings(WinningsDAO reply)
    {
        // A reply of no bytes reads as an ended week without boards, and acknowledging that could swallow a real one.
        if (Adapt(reply) is { Leaderboards.Count: > 0 } standings)
            Take(reply, standings);
        OnRefreshed?.Invoke();
    }

    private void Take(WinningsDAO reply, LeaderboardsAdapter standings)
    {
        if (standings.CompEndTimestamp > 0)
        {
            game.Debug.Log("exit still active");
            var end = QVServerRequestsBackend.GetDateTimeCompEnd(game.Clock, standings.CompEndTimestamp);
            cachedCompEnd = end.AddSeconds(game.Random.Next(SpreadSeconds));
        }
        else if (standings.CompetitionIndex == paidCompetition)
        {
            // A result that came with the cloud save was offered to another install, so the first acknowledgement didn't count.
            SendAckPrize();
        }
        else if (Saved.Replace(reply))
        {
            SendAckPrize();
        }
    }

    private void SendAckPrize() => game.Backend.AckPrizes(new(game), Expect<AckPrizesRequest>(AckReceived));

    private void AckReceived(AckPrizesRequest request)
    {
        if (request.Response is not { Success: true } || !HasStandings)
            return;
        WinningsModel.AckReceived = true;
        Saved.Save();
    }
}
