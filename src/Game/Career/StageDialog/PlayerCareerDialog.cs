namespace Vantaro;

/// <summary>Presents a stage, and lets its match start once the wait is over and the energy is there.</summary>
public sealed class PlayerCareerDialog : UILayer
{
    private StagePanel panel = null!;
    private StageDefinition stage = null!;

    /// <summary>Null from the moment the match is started, which makes the button deaf.</summary>
    private Action? onComplete;

    private TimeSpan TimeTillNextMatch => Game.Career.GetTimeTillNextMatch(stage, stage.GameParams);

    /// <param name="play">Starts the match, which has been paid for by then.</param>
    public void Show(StageDefinition shown, Action play)
    {
        (stage, onComplete) = (shown, play);
        Navigation.PushModal(this);
        panel.Show(stage);
    }

    public void OnPlay()
    {
        if (onComplete is null || !IsEntered)
            return;
        if (stage.Type == StageType.Tutorial)
            StartMatch(energy: 0);
        else if (TimeTillNextMatch > TimeSpan.Zero)
            OfferToStartNow();
        else if (!Game.Energy.HasEnoughEnergy(stage.GameParams.EnergyRequired))
            TellMissingEnergy();
        else if (IsOpponentTooDifficult())
            WarnOfOpponent();
        else
            StartMatch(stage.GameParams.EnergyRequired);
    }

    public void OnCancel() => Close();

    /// <summary>Whether the opponent's skills are, on average, further ahead of the player's than the stage thinks fair.</summary>
    public bool IsOpponentTooDifficult()
    {
        var own = Game.Stats;
        var opponent = stage.GameParams.GetOpponent(Game).GetSkills(Game.Store.Catalogue);
        return !own.DisplaySkills.IsEmpty
            && own.DisplaySkills.Average(skill => opponent.GetSkillValue(skill) - own.GetSkillValue(skill)) > stage.MinAvgDifference;
    }

    protected override Widget Build()
    {
        panel = new StagePanel(Game, Add(new DuelistCard(Game, isOwn: true)), Add(new DuelistCard(Game, isOwn: false)), OnPlay, OnCancel);
        return new Widget { new Veil(), panel.At(150, 92, 980, 604) };
    }

    private void StartMatch(int energy)
    {
        var play = onComplete;
        onComplete = null;
        if (energy > 0)
            Game.Energy.SpendEnergy(energy);
        play?.Invoke();
    }

    private void WarnOfOpponent()
    {
        const string text = "This opponent has more skill than you, maybe you should train before facing this opponent";
        Root.IsVisible = false;
        Game.Dialog.ShowYesNo("Opponent really Difficult!", text, "Play", "Train", plays =>
        {
            Root.IsVisible = true;
            Game.Dialog.Close();
            if (plays)
                StartMatch(stage.GameParams.EnergyRequired);
            else
                GoToTraining();
        });
    }

    /// <summary>The profile takes the place of the screen below.</summary>
    private void GoToTraining()
    {
        Close();
        Navigation.Pop();
        Game.Menu?.PushProfile();
    }

    private void OfferToStartNow()
    {
        var wait = TimeTillNextMatch;
        var price = EnergyControlConfig.CoinsForTime(wait);
        var text = $"{QVFormat.FormatTimeSpan(wait)} till match starts. Start now for {price} (Coin)";
        Game.Dialog.ShowYesNo("Match Not Started!", text, "Yes", "No", isAccepted =>
        {
            Game.Dialog.Close();
            // The wait may have run out while the question stood.
            if (isAccepted && TimeTillNextMatch > TimeSpan.Zero)
                BuyOffWait(price);
        });
    }

    private void BuyOffWait(int price)
    {
        if (!Game.Wallet.CanBuyItemWithPrice(price))
        {
            Game.Dialog.ShowNotEnoughCoins(price, CurrencyType.Coins);
            return;
        }
        Game.Stages.SkipWait(stage);
        Game.Wallet.BuyItemCoins(price);
        Game.Analytics.MoneySpentOnTime(stage.Name);
        App.Audio.Play("purchase");
    }

    private void TellMissingEnergy()
    {
        var required = stage.GameParams.EnergyRequired;
        var missing = (int)MathF.Ceiling(required - Game.Energy.GetCurrentEnergyValue());
        var text = $"Not Enough Energy. You need {required} energy to play. {missing} more energy required.";
        Close();
        Game.Dialog.ShowOk("Not Enough Energy", text, "Ok");
    }
}
