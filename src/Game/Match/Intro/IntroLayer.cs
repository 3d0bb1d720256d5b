namespace Vantaro;

/// <summary>Before a match: who plays, for how long, and who is better at what, while the two warm up behind it.</summary>
public sealed partial class IntroLayer : UiComponent
{
    private const float SlideSeconds = 0.4f;

    private readonly Label rules = new("", TextStyles.Display(30).Colored(Palette.Yellow));
    private readonly Label rulesGloss = new("", TextStyles.Gloss);
    private readonly Box rulesPlate = new(Boxes.Glass.Rounded(34));
    private readonly NameAndFlag player1 = new(Align.Start);
    private readonly NameAndFlag player2 = new(Align.End);
    private readonly SkillTable skills = new();
    private readonly ContinueButton touchToContinue;
    private Params? shown;
    private TableTennisMatchControllerIntro? introMatch;

    public IntroLayer()
    {
        IsEnabled = false;
        touchToContinue = new ContinueButton("Tap to start", OnTouchToContinue);
    }

    /// <summary>Online: the player is ready, which the other side is to be told.</summary>
    public event Action? OnPlayer1Entered;

    /// <summary>The note that these two have met for the leagues today. It is hidden until somebody who knows shows it.</summary>
    public Widget AlreadyPlayed { get; } = new Pill("", "Met today: no league points", height: 36).Hidden();

    /// <summary>The skills have filled, and a touch would count.</summary>
    public bool IsAwaitingTouch => IsEnabled && touchToContinue.IsVisible;

    private IntroConfig Config => Game.Config.Get<IntroConfig>();

    public void Show(Params intro)
    {
        shown = intro;
        if (intro.Opponent is null)
        {
            OnShowComplete();
            return;
        }

        IsEnabled = true;
        Fill(intro, new SkillComparison(Game.Stats, intro.Opponent, intro.SkillScale));
        introMatch = TableTennisMatchControllerIntro.Create(intro.Match, Config.IntroFraming);
        introMatch.StartRally(serverTag: 1);
        StartTask(Present(intro.IsOnline));
    }

    public void OnTouchToContinue()
    {
        if (!IsAwaitingTouch)
            return;
        if (!shown!.IsOnline)
        {
            OnShowComplete();
            return;
        }

        (player1.HasEntered, touchToContinue.IsVisible) = (true, false);
        OnPlayer1Entered?.Invoke();
        if (player2.HasEntered)
            OnShowComplete();
    }

    /// <summary>Ignored while the skills are still filling: the other side says it again every second.</summary>
    public void OnPlayer2Entered()
    {
        if (!IsEnabled || !(touchToContinue.IsVisible || player1.HasEntered))
            return;
        player2.HasEntered = true;
        if (player1.HasEntered)
            OnShowComplete();
    }

    /// <summary>Ends it at once, if it is still showing.</summary>
    public void Skip()
    {
        if (IsEnabled)
            OnShowComplete();
    }

    protected override Widget Build()
    {
        var navy = Palette.Night.Faded(0.97f);
        return new Widget
        {
            new Veil(new BoxStyle(Palette.Night.Faded(0), navy)).At(0, 330, 1280, 130, Hang.Wide),
            new Veil(new BoxStyle(navy)).At(0, 460, 1280, 1000, Hang.Wide),
            rulesPlate.With(new Column(0) { rules, rulesGloss }).At(480, 20, 320, 68, Hang.Top),
            new Row { AlreadyPlayed }.At(480, 96, 320, 36, Hang.Top),
            player1.At(24, 400, NameAndFlag.Width, NameAndFlag.Height),
            player2.At(1256 - NameAndFlag.Width, 400, NameAndFlag.Width, NameAndFlag.Height),
            skills.At(322, 428, 636, 176),
            touchToContinue,
        };
    }

    protected override void Update()
    {
        if (IsAwaitingTouch && Game.Input.WasBackPressed)
            touchToContinue.PointOut();
        // At its end, or the same touch would toss the first serve.
        foreach (ref readonly var input in Game.Input.Events)
        {
            if (input.Kind == InputKind.PointerUp)
                OnTouchToContinue();
        }
    }

    private void Fill(Params intro, SkillComparison comparison)
    {
        (rules.Text, rulesGloss.Text) = (intro.RulesDescription, intro.RulesGloss);
        rulesPlate.IsVisible = rules.Text.Length > 0;
        player1.Show(intro.SetUp.Player1Name, intro.SetUp.Player1Flag);
        player2.Show(intro.SetUp.Player2Name, intro.SetUp.Player2Flag);
        player1.HasEntered = false;
        player2.HasEntered = false;
        touchToContinue.IsVisible = false;
        skills.Show(comparison, canFill: false);

        rulesPlate.SlideIn(new Vector2(0, -40), SlideSeconds);
        player1.SlideIn(new Vector2(-120, 0), SlideSeconds);
        player2.SlideIn(new Vector2(120, 0), SlideSeconds);
    }

    private IEnumerator<Wait> Present(bool isOnline)
    {
        yield return Wait.Seconds(Config.SecondsBeforeFirstRow);
        foreach (var row in skills.Rows)
        {
            row.StartFilling();
            yield return Wait.Seconds(Config.SecondsPerRow);
        }

        touchToContinue.Appear();
        if (!isOnline)
            yield break;
        yield return Wait.Seconds(Config.MaxMultiplayerIntroSeconds);
        OnShowComplete();
    }

    private void OnShowComplete()
    {
        introMatch?.End();
        (introMatch, IsEnabled) = (null, false);
        shown!.OnComplete?.Invoke();
    }
}
