namespace Vantaro;

/// <summary>Adds to the player's score of this week.</summary>
/// <param name="sR">The rating that is shown beside the name.</param>
public sealed class UpdateRequest(Game game, int sR, string name, string country) : ProtoRequestPid<StatusMessage>(game), INonceRequest
{
    public int Score { get; init; }

    /// <summary>Any text means that the player's portrait may be shown.</summary>
    public string ImageUrl { get; init; } = "";

    public string Nonce { get; set; } = "";

    protected override string Path => Constants.UpdateUrlPath;

    protected override UrlBuilder AddParams(UrlBuilder url) => base.AddParams(url)
        .AddParams("sR", sR).AddParams("c", country).AddParams("nonce", Nonce).AddParams("lv", Constants.LeadVersion)
        .AddUnlessEmpty("n", name).AddUnlessNegative("s", Score).AddUnlessEmpty("image", ImageUrl);
}

/// <summary>The running competition. In the memory cache it lasts until that ends, and goes on counting down.</summary>
public sealed class ActiveCompetitionRequest(Game game) : ProtoRequest<CompetitionMessage>(game)
{
    /// <summary>Local time.</summary>
    public DateTime EndTime { get; private set; }

    public TimeSpan TimeSpanTillEndOfCompetition => EndTime - Game.Clock.Now;

    protected override string Path => Constants.GetActiveCompetitionUrlPath;

    protected override bool ParseResponse(byte[] bytes)
    {
        if (!base.ParseResponse(bytes))
            return false;
        EndTime = QVServerRequestsBackend.GetDateTimeCompEnd(Game.Clock, Response!.CompEndTimestamp);
        return true;
    }

    protected override void CacheResults(string key, byte[] bytes) => Game.RequestCache.Put(key, this, TimeSpanTillEndOfCompetition);

    protected override bool TryGetFromMemoryCache(string key)
    {
        if (Game.RequestCache.Get<ActiveCompetitionRequest>(key) is not { Response: { } competition } cached)
            return false;
        EndTime = cached.EndTime;
        Answer(competition);
        return true;
    }
}

/// <summary>The world places of some players, of whom the body names only the ids.</summary>
public sealed class GetPlayerPositionsRequest(Game game) : ProtoRequestPid<PlayerPositions>(game)
{
    private string data = "";

    protected override string Path => Constants.GetPlayerPositionList;

    protected override string Body => data;

    public void AddData(PlayerPositions players) => data = ProtoIO.SerializeToByte64(players);

    public PlayerPositions GetRequestData() => ProtoIO.LoadFromBase64String<PlayerPositions>(data, out var players) ? players : new();

    protected override UrlBuilder AddParams(UrlBuilder url) => base.AddParams(url).AddParams("res", "protobuf");
}
