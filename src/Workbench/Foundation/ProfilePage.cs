/*
 * Lays out three sections of profile lines and keeps them up to date by polling the services. Line
 * registers a closure in refreshers as it creates a row, and Update runs that list when the next
 * refresh is due. Rows therefore start with empty text and get their values from Update, not from
 * Build. Report shows the outcome of an action and brings the next refresh forward, so changed
 * figures soon follow it.
 */
namespace Vantaro.Workbench;

/// <summary>The profile as the services tell it, read anew a few times a second.</summary>
public sealed class ProfilePage : UiComponent
{
    private const float RefreshSeconds = 0.25f;

    /// <summary>
    /// Filled by Line as the rows are created; the closures copy service values into labels and
    /// bars.
    /// </summary>
    private readonly List<Action> refreshers = [];
    private readonly Label report = new("Move the mouse for the buttons.", TextStyles.Body(24), Align.Start);
    private double nextRefresh;

    public void Report(string text)
    {
        report.Text = text;
        // Zero lies in the past, so the next Update refreshes without waiting out the quarter
        // second.
        nextRefresh = 0;
    }

    protected override Widget Build() => new()
    {
        WidgetsBench.Backdrop(),
        new Label("PROFILE", TextStyles.Title, Align.Start).At(24, 20, 600, 58),
        Section("Wallet", Wallet()).At(24, 96, 328, 540),
        Section("Player", Player()).At(368, 96, 328, 540),
        Section("Career", Career()).At(712, 96, 328, 540),
        report.At(28, 652, 1008, 44),
    };

    protected override void Update()
    {
        if (Game.Clock.RealTime < nextRefresh)
            return;
        // Counted from now and not from the time that was due, so a long frame is followed by one
        // refresh, not by several to catch up.
        nextRefresh = Game.Clock.RealTime + RefreshSeconds;
        refreshers.ForEach(refresh => refresh());
    }

    /// <summary>
    /// Values are passed as functions so that a refresh reads them anew. A method group such as
    /// GetCurrentEnergyPercent is bound to the service object found when the row is made, whereas a
    /// lambda goes through Game again at each call.
    /// </summary>
    private Widget[] Wallet() =>
    [
        Line("coin", "Coins", () => Balance(CurrencyType.Coins)),
        Line("cash", "QVDollars", () => Balance(CurrencyType.QVDollars)),
        Line("token", "Tokens", () => Balance(CurrencyType.Diamonds)),
        Line("energy", "Energy", () => $"{(int)Game.Energy.GetCurrentEnergyValue()}", Game.Energy.GetCurrentEnergyPercent),
        Line("money-3", "Daily prize", () => TimeLeft(Game.Wallet.TimeTillDailyCoinsActive, "due")),
        Line("tokens", "Free tokens", () => TimeLeft(Game.Wallet.TimeTillNextCoinsActive, "due")),
        Line("mood-4", "Mood", () => $"{Game.Mood.GetMood():0.00}", Game.Mood.GetMood),
    ];

    private Widget[] Player() =>
    [
        Level("hit", "Attack", () => Game.Stats.GetSkillValue(SkillType.进攻)),
        Level("shield", "Defence", () => Game.Stats.GetSkillValue(SkillType.防守)),
        Line("paddle3", "Racket", () => Game.Store.UsedRacket.Name, () => Game.Stats.GetSkillValue(SkillType.球拍)),
        Line("shoe3", "Shoes", () => Game.Store.UsedShoe.Name, () => Game.Stats.GetSkillValue(SkillType.速度)),
        Level("dumbbell", "Strength", () => Game.Stats.GetAttributeValue(AttributeType.Strength)),
        Level("speed", "Speed", () => Game.Stats.GetAttributeValue(AttributeType.Speed)),
        Line("clock", "Training", () => TimeLeft(Game.Training.TimeTillTrainingFinished, "none")),
    ];

    private Widget[] Career() =>
    [
        Line("steps", "Level", PlayerLevel, Game.PlayerSettings.LevelProgress),
        Line("star_gold", "Stars", () => $"{Game.Career.TotalNumberOfStars()}"),
        Line("flag", "Next stage", () => Game.Career.CurrentStage.Name, LadderProgress),
        Line("podium", "Rating", () => Game.PlayerSettings.GetDisplayEloRating()),
        Line("calendar", "Month", () => Game.CareerStats.ActiveInterval.IntervalName),
        Line("cup-gold", "Ireland Open", () => RoundsWon(NamedEventId.IrelandOpen)),
        Line("cup-gold", "Germany Open", () => RoundsWon(NamedEventId.GermanyOpen)),
    ];

    private string Balance(CurrencyType type) => QVFormat.FormatPrice(Game.Wallet.CurrencyCount(type));

    private string PlayerLevel() => $"{LevelSystem.DisplayLevel(Game.PlayerSettings.Level())} {Game.PlayerSettings.LevelName()}";

    /// <summary>
    /// The cast avoids an integer division, in which 3 stages of 12 would give 0 instead of 0.25.
    /// </summary>
    private float LadderProgress() => (float)Game.Career.MaxStageReached / Game.Career.Ladder.Stages.Length;

    /// <summary>
    /// An event without an active record counts as 0 rounds won.
    /// </summary>
    private string RoundsWon(NamedEventId id) => $"{Game.CareerStats.GetActiveEvent(id)?.StageIndex ?? 0} won";

    /// <summary>
    /// A wait of zero or less counts as over and gives the caller's word: "due" for the gifts,
    /// "none" for training.
    /// </summary>
    private static string TimeLeft(TimeSpan wait, string whenOver) => wait > TimeSpan.Zero ? QVFormat.FormatTimeSpan(wait) : whenOver;

    private static Panel Section(string title, Widget[] lines) => new()
    {
        new Label(title, TextStyles.Display(30), Align.Start).At(20, 14, 288, 40),
        new Column(10, Align.Start).With(lines).At(20, 66, 288, 460),
    };

    /// <summary>
    /// The text shows the whole value and the bar its fraction: 3.25 fills a quarter of the bar,
    /// and exactly 4 leaves it empty.
    /// </summary>
    private Row Level(string icon, string name, Func<float> value) => Line(icon, name, () => $"{value():0.00}", () => value() % 1);

    private Row Line(string icon, string name, Func<string> value, Func<float>? fill = null)
    {
        var label = new Label("", TextStyles.Display(23), Align.End).Growing();
        var bar = new Bar { IsVisible = fill is not null }.Sized(0, 12);
        // Label and bar are captured here, so the row needs no field or lookup later. A row
        // without fill sets its hidden bar to 0.
        refreshers.Add(() => (label.Text, bar.Fill) = (value(), fill?.Invoke() ?? 0));

        var texts = new Row { new Label(name, TextStyles.Body(20), Align.Start), label }.Sized(0, 28);
        return new Row(12) { new Sprite(icon).Sized(40), new Column(4) { texts, bar }.Growing() }.Sized(0, 56);
    }
}
