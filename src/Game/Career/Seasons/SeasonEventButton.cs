/*
 * Draws one calendar event as a pressable card and decides what a press does from where the
 * event's interval lies in the calendar. The constructor only wires the children and the press
 * handler, so Init must run before the card is used: the event and its interval are null until
 * then. Init can run again to turn the same card into another event. A press offers to skip ahead
 * for a later interval, tells the outcome of a finished event, and otherwise opens
 * SeasonTournamentLayer.
 */
namespace Vantaro;

/// <summary>One event of the calendar: flag, name and rating. The one to play next is orange.</summary>
public sealed class SeasonEventButton : Card
{
    private const float Width = 386;

    private readonly Game game;
    private readonly CareerSeasonLayer seasonLayer;
    private readonly Sprite headerSprite = new();
    private readonly Label titleLabel = new("", TextStyles.Display(26), Align.Start);
    private readonly Label subtitleLabel = new("", TextStyles.Body(19), Align.Start);
    private readonly StarRow stars = new(28) { Justify = Align.Start, Pivot = new Vector2(0, 0.5f) };
    private SeasonEvent seasonEvent = null!;
    private SeasonInterval seasonInterval = null!;

    public SeasonEventButton(Game game, CareerSeasonLayer seasonLayer)
    {
        this.game = game;
        this.seasonLayer = seasonLayer;
        OnPress = OnClick;
        this.With(headerSprite, titleLabel, subtitleLabel, stars);
    }

    /// <summary>
    /// The interval is checked first because active entries are found by NamedEventId alone.
    /// Without it, an event of the same name in another month would borrow the result of the
    /// running one.
    /// </summary>
    private bool IsEventFinished => game.CareerStats.IsCurrentInterval(seasonInterval)
        && game.CareerStats.GetActiveEvent(seasonEvent.NamedEventId) is { IsFinished: true };

    public void Init(SeasonEvent shown, SeasonInterval interval, bool isLarge, bool isNext)
    {
        seasonEvent = shown;
        seasonInterval = interval;
        Name = $"{interval.IntervalName} {shown.EventName}";
        Alpha = IsEventFinished ? SeasonIntervalDisplay.FinishedAlpha : 1;
        IsDefault = isNext;
        // Only intervals behind the active one are disabled. Later ones stay enabled because
        // pressing them is what offers the skip.
        IsEnabled = !game.CareerStats.IsBeforeCurrentInterval(interval);
        titleLabel.Text = shown.EventName;

        var tournament = game.Config.Get<EventsDB>().GetTournament(shown.EventDefinitionId);
        subtitleLabel.Text = tournament is null ? "" : "Tournament Rating:";
        headerSprite.SpriteName = tournament is null ? "" : GameConstants.CountryForFlag(shown.Country).SpriteName;
        stars.IsVisible = tournament is not null;
        SetStarsCount(tournament?.StarCount ?? 0);

        if (isLarge)
            PlaceLarge(isNext ? ButtonKind.Orange : ButtonKind.Navy);
        else
            PlaceSmall();
        if (isNext)
            Focus();
    }

    /// <summary>Ratings count from 0: one star more is lit.</summary>
    public void SetStarsCount(int starsCount) => stars.Count = starsCount + 1;

    public void OnClick()
    {
        if (game.CareerStats.IsAfterCurrentInterval(seasonInterval))
            OfferToSkip();
        else if (IsEventFinished)
            TellOutcome();
        else
            game.Navigation.Layer<SeasonTournamentLayer>().ShowWithEvent(seasonEvent);
    }

    private void TellOutcome()
    {
        var name = seasonEvent.EventName;
        game.Dialog.ShowOk(name, $"{name} has finished,{Outcome()}! You can play it again in the next season.", "Ok");
    }

    private string Outcome()
    {
        // The entry can't be null here: OnClick comes this way only after IsEventFinished has
        // found one.
        var reached = game.CareerStats.GetActiveEvent(seasonEvent.NamedEventId)!.StageIndex;
        // Winning the last round leaves StageIndex equal to the number of stages. With 3 stages
        // the index is then 3, ElementAtOrDefault gives null and the text says won; a loss at
        // index 1 names the second stage.
        var stage = seasonEvent.GetEvent(game.Config.Get<EventsDB>())?.TournamentStages.ElementAtOrDefault(reached);
        return stage is null ? " you won " : $" you reached {stage.StageName}";
    }

    private void OfferToSkip()
    {
        // The local keeps the interval that the question was about, even if Init gives this card
        // another one before the answer comes.
        var interval = seasonInterval;
        var question = $"You still have some events in the current month. Do you want to skip over to {interval.IntervalName}";
        game.Dialog.ShowYesNo(interval.IntervalName, question, "Yes", "No", skips =>
        {
            game.Dialog.Close();
            if (skips)
                seasonLayer.SkipTo(interval);
        });
    }

    private void PlaceLarge(ButtonKind kind)
    {
        Style = new BoxStyle(kind.Top, kind.Bottom, 24) { Lip = kind.Lip, LipDepth = 7 }.Lined(Color.White.Faded(0.25f), 3);
        Size = new Vector2(Width, 140);
        titleLabel.Style = TextStyles.Display(32).Outlined(kind.Lip);
        subtitleLabel.Style = TextStyles.Body(21).Colored(Color.White);
        stars.Scale = 1.55f;
        headerSprite.At(18, 20, 102, 68);
        titleLabel.At(136, 14, 236, 40);
        subtitleLabel.At(136, 54, 236, 26);
        stars.At(134, 92, 90, 28);
    }

    /// <summary>
    /// Sets again everything that PlaceLarge sets, since a reused card can change from large to
    /// small. A property added to one of the two belongs in the other as well.
    /// </summary>
    private void PlaceSmall()
    {
        Style = Boxes.Plate(0x2F3C96, 0x263280).Lined(Color.White.Faded(0.14f), 2);
        Size = new Vector2(Width, 92);
        titleLabel.Style = TextStyles.Display(26);
        subtitleLabel.Style = TextStyles.Body(19);
        stars.Scale = 1;
        headerSprite.At(18, 21, 75, 50);
        titleLabel.At(108, 13, 264, 32);
        subtitleLabel.At(108, 50, 176, 26);
        stars.At(286, 48, 90, 28);
    }
}
