/*
 * Lists the drills of one skill and starts the one that the player picks. Show chooses the run,
 * and OnEnable refreshes texts and cards from it. A press on a card goes through OnClick to Start,
 * to the offer to continue, or to a message. Both ways of starting meet in PayAndPlay, which pays
 * and then hands over to a new ChallengeMatch.
 */
namespace Vantaro;

/// <summary>One skill challenge: its drills as a row of cards, and the checks and payments before each.</summary>
public sealed class PlayerSkillTrainLayer() : MenuScreen("Tournament")
{
    private const float ScrollMargin = 10;

    private readonly ScreenHeader header = new();
    private readonly Label subtitle = new("", TextStyles.Outlined(27));
    private readonly Label subtitleGloss = new("", TextStyles.Gloss);
    private readonly Row table = new Row(40).Padded(88, 0);
    private readonly List<PlayerSkillTrainButton> buttons = [];
    private ScrollView scroll = null!;
    /// <summary>
    /// Null until Show, which sets it before pushing the layer because OnEnable reads it.
    /// </summary>
    private SkillRun run = null!;

    /// <summary>A drill is paid for. Until it is open the cards are deaf.</summary>
    private bool isStarting;

    public void Show(SkillItem item)
    {
        run = Game.Challenges.RunOf(item);
        Navigation.Push(this);
    }

    protected override Widget Build()
    {
        scroll = new ScrollView(table, ScrollAxis.Horizontal);
        return new Widget
        {
            new Veil(0.55f),
            Veil.FromTop(),
            header,
            subtitle.At(75, 88, 1130, 34),
            subtitleGloss.At(75, 120, 1130, 26),
            scroll.At(0, 146, 1280, 558),
        };
    }

    protected override void OnEnable()
    {
        isStarting = false;
        // Comes before the cards and the focus are set, as both follow the run's count of wins.
        run.RestartIfOver();
        header.Title = $"解锁 {run.Item.Name}";
        subtitle.Text = Promise();
        subtitleGloss.Text = run.LoopParams is { } loop
            ? $"Pass all {run.Item.Substages.Length} in a row: {(int)loop.ChanceToUse}% of your topspins become strong loops"
            : "";

        var substages = run.Item.Substages;
        // Cards are only added, never removed. After a skill with five drills, one with three
        // reuses the first three and hides the others.
        while (buttons.Count < substages.Length)
            table.Add(buttons.Added(new PlayerSkillTrainButton(OnClick).Named(QVFormat.IndexName(buttons.Count))));
        foreach (var (index, button) in buttons.Index())
        {
            button.IsVisible = index < substages.Length;
            if (button.IsVisible)
                button.Init(run, substages[index]);
        }
        // The number of wins is also the index of the next drill: after two wins it is the third
        // card, at index 2.
        var next = buttons[run.Progress.Stage.WonGames];
        next.Start.Focus();
        UITools.AlignToLeftOnScroll(next, scroll, ScrollMargin, atOnce: true);
    }

    /// <summary>
    /// A skill without loop parameters shows its own description. Rank 0 promises a new ability and
    /// higher ranks an improved one. The cast cuts the chance to a whole percent.
    /// </summary>
    private string Promise() => (run.LoopParams, run.Item.SkillGroupIndex) switch
    {
        (null, _) => run.Item.Description,
        ({ } loop, 0) => $"完成该挑战来获得{(int)loop.ChanceToUse}%的机会， 使得每个上好的上旋球有几率变为强大而迅捷的[FFFF00]上旋旋转球[-]!",
        ({ } loop, _) => $"提高你的[FFFF00]上旋击球[-]， 故你可有 {(int)loop.ChanceToUse}% 的机会在实战使用, 并且它十分强大!",
    };

    private void OnClick(PlayerSkillTrainButton card)
    {
        var index = card.Substage.Index;
        if (isStarting || !IsEntered)
            return;
        // The drill reached by the best run is asked about only after active and passed, so the
        // offer concerns drills that still lie ahead in this run.
        if (run.Progress.IsActive(index))
            Start(card);
        else if (run.Progress.IsPassed(index))
            Game.Dialog.ShowOk("阶段通关", "你已通过该阶段", "Ok");
        else if (run.Progress.IsMaxWon(index))
            OfferToContinue(card);
        else
            Game.Dialog.ShowOk("未解锁", "完成前置关卡以解锁", "Ok");
    }

    private void Start(PlayerSkillTrainButton card)
    {
        var rules = card.Substage.GameParams;
        // Energy is checked before coins, so a player short of both sees only the energy dialog.
        if (!Game.Energy.HasEnoughEnergy(rules.EnergyRequired))
            Game.EnergyDialog.Show();
        else if (CanAfford(rules.CoinsRequired))
            PayAndPlay(card, new Payment(rules.EnergyRequired, rules.CoinsRequired));
    }

    private void OfferToContinue(PlayerSkillTrainButton card)
    {
        var substage = card.Substage;
        var price = run.CoinsForContinue(substage.Index);
        Game.Dialog.ShowPrice("从此处继续?", $"为了从你最佳成绩处开始 ({substage.Name}) 需支付 {price}(金币)?", "好", "不了", price, accepts =>
        {
            // Closed before the check, because CanAfford may open a message in the same dialog
            // service.
            Game.Dialog.Close();
            if (!accepts || !CanAfford(price))
                return;
            run.ContinueFromSubstage(substage.Index);
            // The price of continuing replaces the drill's own costs, so no energy is taken.
            PayAndPlay(card, new Payment(Energy: 0, price));
            Game.Analytics.MoneySpentOnSkillContinue(run.Item.NameId, substage.Name);
        });
    }

    /// <summary>
    /// Not a mere test: on false it has already told the player, so callers just stop.
    /// </summary>
    private bool CanAfford(int coins)
    {
        if (Game.Wallet.CanBuyItemWithPrice(coins))
            return true;
        Game.Dialog.ShowNotEnoughCoins(coins, CurrencyType.Coins);
        return false;
    }

    private void PayAndPlay(PlayerSkillTrainButton card, Payment payment)
    {
        // Blocks further presses during the payment, so that one drill isn't paid for twice.
        // OnEnable clears it.
        isStarting = true;
        payment.Pay(Game, card.Start, new ChallengeMatch(Game, run, card.Substage).ShowMatch);
    }
}
