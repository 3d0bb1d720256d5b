/*
 * Presents the result of a classic match and reports when the player is done with it.
 * ShowMatchSummary fills the header and the rows, starts a showcase rally behind the panel and
 * hands the rows to AnimateIn, which reveals them in turn and the continue button last. The
 * button, a touch elsewhere and the back action all lead to OnDoneClick, which hides the panel and
 * calls the stored callback. The showcase is not tied to the panel: it ends through EndShowcase or
 * when the next summary replaces it.
 */
namespace Vantaro;

/// <summary>The statistics after a match, on a panel between the two players, who go on rallying.</summary>
public sealed class StatsDisplay : UiComponent
{
    private const float PanelWidth = 660;
    private const float BandHeight = 92;
    private const float RowGap = 12;
    private const float Darkness = 0.5f;
    private const float DarkenSeconds = 0.25f;
    private const float SlideSeconds = 0.75f;
    private const float SecondsBetweenRows = 0.1f;
    private const float SecondsBeforeContinue = 1;

    private readonly Veil darken = new();
    private readonly Box matchSummary = new(Boxes.Dialog);
    private readonly Label player1 = HeaderLabel(34, Align.Start);
    private readonly Label score = HeaderLabel(52, Align.Center);
    private readonly Label player2 = HeaderLabel(34, Align.End);
    /// <summary>
    /// Six rows of 64 with five gaps of 12 need 444 of the 468 that Build gives the table. A
    /// seventh would need 520 and be clipped.
    /// </summary>
    private readonly Column table = new(RowGap) { Clips = true };
    private readonly ContinueButton touchToContinue;
    private TableTennisMatchControllerIntro? showcase;
    private Action? onComplete;

    public StatsDisplay()
    {
        IsEnabled = false;
        touchToContinue = new ContinueButton("Tap to continue", OnDoneClick);
    }

    public void ShowMatchSummary(TableTennisClassic classic, Action? onComplete)
    {
        var match = classic.Match;
        this.onComplete = onComplete;
        player1.Text = QVFormat.ScoreNameFormat(match.Params.Player1Name);
        score.Text = classic.ScoreString;
        player2.Text = QVFormat.ScoreNameFormat(match.Params.Player2Name);
        // The array matters: the same buttons go into the table and to AnimateIn. A lazy query
        // would build new ones each time it was read, and those in the table would stay
        // transparent.
        StatsButton[] rows = [.. classic.GameStats.Stats.Where(stat => stat.ShouldDisplay).Select(stat => new StatsButton(stat))];
        table.Clear();
        table.With(rows);

        // The touch that closes this screen must not swing a racket.
        classic.IsMatchReady = match.Ui.IsShown = false;
        // Ends the rally of an earlier summary, whose reference the next line overwrites.
        EndShowcase();
        showcase = TableTennisMatchControllerIntro.Create(match, Game.Config.Get<IntroConfig>().StatisticsFraming);
        showcase.StartRally(serverTag: 0);

        IsEnabled = true;
        // Stops an entry animation still running from an earlier call, which would otherwise bring
        // the continue button in too early.
        StopTasks();
        StartTask(AnimateIn(rows));
    }

    public void OnDoneClick()
    {
        // Ignores touches and the back action until the continue button is there, so a tap left
        // over from the match cannot skip the summary. A second call after closing does nothing,
        // so the callback runs once per summary.
        if (!IsEnabled || !touchToContinue.IsVisible)
            return;
        // Hidden before the callback runs, so that a callback which shows a new summary does not
        // have it switched off again.
        IsEnabled = false;
        onComplete?.Invoke();
    }

    /// <summary>For a screen that needs the characters afterwards. Otherwise they play on until the scene is left.</summary>
    public void EndShowcase()
    {
        showcase?.End();
        showcase = null;
    }

    protected override Widget Build() => new()
    {
        darken,
        new Pressable(OnDoneClick) { IsFocusable = false, Sound = null },
        matchSummary.At(310, 28, PanelWidth, 568).With(
            new Box(Boxes.Band).At(0, 0, PanelWidth, BandHeight + 1),
            new Box(new BoxStyle(Color.White)).At(1, BandHeight, PanelWidth - 2, 5),
            player1.At(28, 2, 196, BandHeight),
            score.At(232, 2, 196, BandHeight),
            player2.At(436, 2, 196, BandHeight),
            table.At(3, BandHeight + 5, PanelWidth - 6, 468),
            new Box(BoxStyle.Ring(Color.Hex(0xE4EAFF), 3, Boxes.Dialog.Radius))),
        touchToContinue,
    };

    protected override void Update()
    {
        if (Game.Navigation.ShouldGoBack)
            OnDoneClick();
    }

    private static Label HeaderLabel(float size, Align align)
        => new("", TextStyles.Display(size).Outlined(Color.Hex(0x123A8C), 2.6f, 2), align) { ObeysMarks = false };

    private IEnumerator<Wait> AnimateIn(StatsButton[] rows)
    {
        // Also locks OnDoneClick until the end of this sequence, as that method checks the
        // button's visibility.
        touchToContinue.IsVisible = false;
        darken.Alpha = 0;
        darken.FadeTo(Darkness, DarkenSeconds);
        matchSummary.SlideIn(new Vector2(0, 480), SlideSeconds);
        Game.Audio.Play("slide");
        yield return Wait.RealSeconds(SlideSeconds);

        foreach (var row in rows)
        {
            row.AnimateIn();
            yield return Wait.Seconds(SecondsBetweenRows);
        }
        // The rows' own waits are taken off, so the button comes one second after the panel has
        // arrived: with six rows, 0.6 has passed and 0.4 remains.
        yield return Wait.Seconds(SecondsBeforeContinue - rows.Length * SecondsBetweenRows);
        touchToContinue.Appear();
    }
}
