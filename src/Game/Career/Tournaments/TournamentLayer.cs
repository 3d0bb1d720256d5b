/*
 * Show binds the screen to a run, builds its cards and pushes it; Refresh then brings flag, title,
 * cards and trophy in line with the saved progress. A press on a card goes to OnStagePressed,
 * which offers a shortcut, explains why the match is closed, or starts it. An accepted offer
 * passes through Buy, which checks the price again, and on to Start.
 */
namespace Vantaro;

/// <summary>A tournament's matches as a row of cards that leads to its trophy. It takes no energy: waits and coins are the brake.</summary>
public sealed class TournamentLayer() : MenuScreen("Tournament")
{
    private const float ScrollMargin = 10;
    private const float SlideDistance = 160;

    private readonly Sprite flag = new();
    private readonly Label title = new("", TextStyles.Title with { Size = 35 }, Align.Start);
    private readonly Row table = new Row(24).Padded(24, 0);
    private readonly List<TournamentStageButton> stageButtons = [];
    private ScrollView scrollView = null!;
    private TrophyStand trophy = null!;
    private Component? opponents;
    private TournamentRun? run;

    /// <summary>A match is paid for or loading. From then on the screen is deaf.</summary>
    private bool isStarting;

    public void Show(StageDefinition stage)
    {
        run = new TournamentRun(Game, stage);
        CreateCards(run);
        // Restarts a run that is over, so that Current is a valid index into the cards below.
        Refresh();
        Navigation.Push(this);
        UITools.AlignToLeftOnScroll(stageButtons[run.Current], scrollView, ScrollMargin, atOnce: true);
    }

    public void Refresh()
    {
        // OnEnable comes here too, and there may be no run before the first Show.
        if (run is null)
            return;
        run.RestartIfOver();
        GameConstants.SetFlag(flag, run.Stage.Flag);
        title.Text = $"{run.Stage.Title} - {run.Stage.SubStages[run.Current].Name}";
        stageButtons.ForEach(button => button.Refresh());
        trophy.Show(run.Stage);
    }

    protected override Widget Build()
    {
        trophy = Add(new TrophyStand(Game));
        scrollView = new ScrollView(table, ScrollAxis.Horizontal);
        return new Widget
        {
            new Veil(0.55f),
            Veil.FromTop(),
            scrollView.At(0, 84, 1280, 636),
            new ScreenHeader().With(flag.At(94, 30, 54, 36, Hang.TopLeft), title.At(160, 20, 500, 58, Hang.TopLeft)),
        };
    }

    protected override void OnEnable() => Refresh();

    protected override void LateUpdate() => stageButtons.ForEach(static button => button.FitPortrait());

    protected override void OnBack()
    {
        if (!isStarting)
            base.OnBack();
    }

    protected internal override void PlayEntrance(Arrival arrival)
    {
        // The trophy is a child of the table as well, so it slides in last; the fourth child, for
        // example, starts after 0.15 seconds.
        for (var index = 0; index < table.Children.Count; index++)
            table.Children[index].SlideIn(new Vector2(SlideDistance, 0), 0.25f, 0.05f * index);
        if (run is not null)
            stageButtons[run.Current].Pop(0.88f, 0.3f).After(0.3f);
    }

    private void CreateCards(TournamentRun shown)
    {
        // The portraits hang on a component of their own, so destroying it removes the former
        // opponents together.
        opponents?.Destroy();
        opponents = Add(new Component());
        stageButtons.Clear();
        // Each pass of foreach has its own index for the press handler to capture. The variable of
        // a for loop would be shared, and every card would report the count of matches.
        foreach (var index in Enumerable.Range(0, shown.Stage.SubStages.Length))
        {
            var button = new TournamentStageButton(Game, shown, index, () => OnStagePressed(shown, index));
            opponents.Add(button.Portrait);
            stageButtons.Add(button);
        }
        table.Clear();
        table.With(stageButtons).With(trophy.Widget);
    }

    private void OnStagePressed(TournamentRun shown, int index)
    {
        if (isStarting || !IsEntered)
            return;
        // Shortcuts are asked for first, because they cut across the cases below. With Current 1
        // and Furthest 3, match 3 offers to resume, 2 is locked, 0 is done, and 1 offers to skip a
        // running wait or simply starts.
        if (shown.ShortcutTo(index) is { } shortcut)
            Offer(shown, shortcut);
        else if (index < shown.Current)
            Game.Dialog.ShowOk("已完成", "你已经参加了比赛的这一部分。", "Ok");
        else if (index > shown.Current)
            Game.Dialog.ShowOk("未解锁", "未解锁! 通过赢得以前的比赛解锁", "Ok");
        else
            Start(shown);
    }

    private void Offer(TournamentRun shown, TournamentShortcut shortcut)
    {
        var name = shown.Stage.SubStages[shortcut.Index].Name;
        if (shortcut.IsResume)
        {
            Game.Dialog.ShowPrice("从此处开始？?", $"从你最好的地方继续 ({name}) ，支付 {shortcut.Price}(金币)?", "是", "否", shortcut.Price, OnAnswer);
            return;
        }
        var wait = QVFormat.FormatTimeSpanHuman(shown.Wait, "h", "m", "s", useAnd: false);
        var question = $"{QVFormat.FirstLetterToUpper(name)} 将于 {wait}开始. 或者你需要支付 {shortcut.Price}(金币)立即开始吗?";
        Game.Dialog.ShowPrice("还未开始", question, "立即开始", "不了", shortcut.Price, OnAnswer);

        void OnAnswer(bool accepts)
        {
            // Closed before Buy, which may open the dialog about missing coins; closing afterwards
            // would take that one away.
            Game.Dialog.Close();
            if (accepts)
                Buy(shown, shortcut);
        }
    }

    private void Buy(TournamentRun shown, TournamentShortcut offered)
    {
        // The wait may have shrunk or run out while the question stood.
        if (shown.ShortcutTo(offered.Index) is not { } due)
        {
            Start(shown);
            return;
        }
        // The player never pays more than the question said: offered at 30 and now due at 20 costs
        // 20, while a due price of 40 still costs 30.
        var shortcut = due.Price < offered.Price ? due : offered;
        if (!shown.TryBuy(shortcut))
        {
            Game.Dialog.ShowNotEnoughCoins(shortcut.Price, CurrencyType.Coins);
            return;
        }

        // Raised before the coins fly, since a press during the animation could otherwise start or
        // buy again. TryBuy has moved the run to the bought match, so Refresh turns its card into
        // the next one, and the coins fly to that card's button.
        isStarting = true;
        Refresh();
        if (Game.Menu?.Header.Coins is { } coins)
            coins.AnimateSpendMoney(stageButtons[shortcut.Index].Action, shortcut.Price, () => Start(shown));
        else
            Start(shown);
    }

    private void Start(TournamentRun shown)
    {
        isStarting = true;
        Game.Stages.Play(shown.Stage);
    }
}
