/*
 * Opens the leaderboards and shows the remaining time on its button. Enabling it requests the
 * active competition, from the cache if possible, and Update rewrites the text every half second
 * from the last successful request.
 */
namespace Vantaro;

/// <summary>The second menu's way to the leaderboards, with the time that the competition still runs.</summary>
public sealed class CompetitionButton : GameComponent
{
    private const float UpdateDelay = 0.5f;

    private readonly CountdownText timeLeft = new("League:\n");
    private ActiveCompetitionRequest? cachedRequest;
    private float timeTillUpdate;

    public CompetitionButton()
        => Button = new Button("Competition", OnClick, ButtonKind.Blue, "podium") { TextSize = 36 }.Named("competition");

    public Button Button { get; }

    public void OnClick() => LeaderboardsLayer.Open(Game);

    protected override void OnEnable()
        => Game.Backend.GetActiveCompetition(new ActiveCompetitionRequest(Game) { Cache = CacheStategy.GetFromCache }, request =>
        {
            if (!request.IsSuccess)
                return;
            cachedRequest = request;
            // Makes the next Update write the time at once instead of waiting out the delay.
            timeTillUpdate = 0;
        });

    protected override void Update()
    {
        timeTillUpdate -= Game.Clock.Delta;
        if (timeTillUpdate > 0)
            return;
        timeTillUpdate = UpdateDelay;
        // Without a request or an end time, or once the time is below zero, the pattern fails and
        // the plain word stands.
        Button.Text = cachedRequest?.TimeSpanTillEndOfCompetition is { Ticks: >= 0 } left ? timeLeft.For(left) : "League";
    }
}
