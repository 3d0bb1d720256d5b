/*
 * Shows the career's current match and counts down to it. Init picks the stage and match and fills
 * in the title and flags, while ShowTime, run from Init and again on each Update, refreshes only
 * the remaining time. A change in the career therefore shows up only after another Init.
 */
namespace Vantaro;

/// <summary>A plate of 276 x 64 that tells the career's next match: its title, both flags and when it starts.</summary>
public sealed class NextMatchDisplay : Box
{
    private readonly Game game;
    private readonly Label title = new("", TextStyles.Display(22));
    private readonly Label timeRemaining = new("", TextStyles.Body(19));
    private readonly Sprite ownFlag = new();
    private readonly Sprite opponentFlag = new();
    private readonly MatchCountdown countdown = new("Starts in: ", "Starts Now!");
    private StageDefinition stage = null!;
    private GameParameters match = null!;

    public NextMatchDisplay(Game game) : base(Boxes.Glass)
    {
        this.game = game;
        Size = new Vector2(276, 64);
        this.With(
            ownFlag.At(14, 19, 39, 26),
            opponentFlag.At(223, 19, 39, 26),
            title.At(56, 7, 164, 28),
            timeRemaining.At(56, 33, 164, 24));
        Init();
    }

    /// <summary>Reads the career again.</summary>
    public void Init()
    {
        stage = game.Career.CurrentStage;
        var subStage = game.Career.GetActiveSubstage(stage);
        // Without an active substage the stage's own parameters count, and the title falls back to
        // a fixed text.
        match = subStage?.GameParams ?? stage.GameParams;
        title.Text = subStage?.Name ?? "Match Showdown";
        GameConstants.SetFlag(ownFlag, game.PlayerSettings.Model.Flag);
        GameConstants.SetFlag(opponentFlag, match.GetOpponent(game).Flag);
        ShowTime();
    }

    protected override void Update(float seconds) => ShowTime();

    private void ShowTime()
    {
        var wait = game.Career.GetTimeTillNextMatch(stage, match);
        timeRemaining.Text = countdown.TextFor(wait);
        // The same boundary as in MatchCountdown.TextFor, so colour and words change together: a
        // wait of exactly zero already counts as ready.
        timeRemaining.Style = timeRemaining.Style.Colored(wait > TimeSpan.Zero ? Palette.Yellow : Palette.Energy);
    }
}
