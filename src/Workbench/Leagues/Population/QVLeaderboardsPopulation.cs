namespace Vantaro.Workbench;

/// <summary>Reports a score for each of a range of made-up players. Only <c>./serve --test-players</c> takes them.</summary>
public sealed class QVLeaderboardsPopulation : GameComponent
{
    /// <summary>Sent as the players' rating.</summary>
    public int Level { get; set; } = 1200;

    public int StartPid { get; set; } = 1;

    /// <summary>Included.</summary>
    public int EndPid { get; set; } = 100;

    public string NameBase { get; set; } = "Player";
    public int StartScore { get; set; } = 100;

    /// <summary>With a name that is none of our countries the players stand on the world's board alone.</summary>
    public string UpdateCountry { get; set; } = "czech";

    /// <summary>-1 while it isn't running.</summary>
    public int CurrentPid { get; private set; } = -1;

    /// <summary>How many updates of the last run the server has not taken.</summary>
    public int Failures { get; private set; }

    public void UpdateLeaderboards(Action? onComplete) => StartTask(Populate(onComplete));

    private IEnumerator<Wait> Populate(Action? onComplete)
    {
        Failures = 0;
        var last = Math.Max(StartPid, EndPid);
        for (CurrentPid = StartPid; CurrentPid <= last; CurrentPid++)
            yield return Wait.For(Report(CurrentPid));
        CurrentPid = -1;
        onComplete?.Invoke();
    }

    private IEnumerator<Wait> Report(int pid)
    {
        var update = new UpdateRequest(Game, Level, $"{NameBase}{pid}", UpdateCountry.ToLowerInvariant()) { Score = StartScore };
        update.SetPid($"{pid}");
        Game.Debug.Log($"pid: {pid}, name: {NameBase}, level: {Level}, score: {StartScore}");

        var nonce = new NonceRequest(Game);
        yield return Wait.For(nonce.RequestCotask());
        if (nonce.Response is not null)
        {
            update.Nonce = nonce.Response;
            Game.Debug.Log($"Nonce: {update.Nonce}");
            yield return Wait.For(update.RequestCotask());
        }
        Game.Debug.Log($"Update success {update.Status}");
        if (update.Response is not { Success: true })
            Failures++;
    }
}
