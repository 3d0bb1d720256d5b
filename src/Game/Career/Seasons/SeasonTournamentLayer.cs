/*
 * Shows the next round of one event and starts its match. Callers enter through ShowWithEvent,
 * which stores the event and pushes the screen; OnEnable then runs Init, which asks
 * SeasonMatch.NextRound for the stage and tier and fills in the labels, prize, costs and both
 * players. OnStartMatch hands the tier kept in ActiveTier to SeasonMatch.SetUp, so the match pays
 * the prize that was shown. Once isStarting is set, further starts, the back action and the
 * refreshing of the play button are all blocked.
 */
namespace Vantaro;

/// <summary>The next round of an event: the player beside the opponent, and the way into their match.</summary>
public sealed class SeasonTournamentLayer() : MenuScreen("Event")
{
    private const float MeetSeconds = 0.2f;

    private readonly Sprite headerSprite = new();
    private readonly Label titleLabel = new("", TextStyles.Title, Align.Start);
    private readonly Label subheaderLabel = new("", TextStyles.Display(34));
    private readonly StarRow stars = new(34);
    private readonly Prize prize = new("coin", 34);
    private readonly EventCompetitor own = new(isOwn: true);
    private readonly EventCompetitor opponent = new(isOwn: false);
    private readonly Widget round = new();
    /// <summary>
    /// This field, trade and play are made in Build, so Build has to run before Init or Update
    /// touches them.
    /// </summary>
    private EnergyCost cost = null!;
    private EnergyTrade trade = null!;
    private Button play = null!;
    private SeasonEvent activeEvent = null!;

    /// <summary>The match is paid for and loading. From then on the screen is deaf.</summary>
    private bool isStarting;

    /// <summary>None for an event that is no tournament.</summary>
    public StageTier? ActiveTier { get; private set; }

    private SeasonDefinitions Calendar => Game.Config.Get<SeasonDefinitions>();

    public void ShowWithEvent(SeasonEvent seasonEvent)
    {
        // Stored before the push, because enabling the screen runs Init, which reads it.
        activeEvent = seasonEvent;
        Navigation.Push(this);
    }

    public bool CanPlay() => Game.Energy.HasEnoughEnergy(Calendar.MatchEnergyCost);

    /// <summary>Ratings count from 0: one star more is lit.</summary>
    public void SetStarsCount(int starsCount) => stars.Count = starsCount + 1;

    public void OnStartMatch()
    {
        // A second press while the match loads would spend the energy twice. Without a tier there
        // is no opponent to play.
        if (isStarting || ActiveTier is not { } tier)
            return;
        if (!CanPlay())
        {
            Game.Dialog.ShowYesNo("Not Enough Energy", "Sorry, you don't have enough energy.", "Buy energy", "Cancel", OnEnergyAnswer);
            return;
        }
        // Set before the energy is spent. If the energy was enough for just one match, the next
        // Update would otherwise turn the button to "Unavailable" while the match loads.
        isStarting = true;
        round.TakesInput = false;
        Game.Energy.SpendEnergy(Calendar.MatchEnergyCost);
        // Only shows the spending; the line above has already taken the energy.
        Game.Menu?.Header.Energy.AnimateSpendEnergyAlreadySpent(play, Calendar.MatchEnergyCost);
        Game.ScreenNavigation.LoadMatch(SeasonMatch.SetUp(Game, activeEvent, tier));
    }

    protected override Widget Build()
    {
        play = new Button("Play", OnStartMatch, ButtonKind.Orange, "play") { TextSize = 44, IsDefault = true, IsGuarded = true };
        cost = new EnergyCost(Game);
        // The coins are read through a lambda because ActiveTier is still empty during Build and
        // changes with each event.
        trade = Add(new EnergyTrade(Game, Calendar.TradeEnergyCost, () => ActiveTier!.CoinsForWin));
        var versus = new Box(Boxes.RedFill.Lined(Color.White, 4)) { new Label("VS", TextStyles.Outlined(40)) };
        // Everything that needs a tournament hangs under this one widget, so Init can hide it all
        // at once while the header with the title stays.
        round.With(
            new Panel().At(440, 96, 400, 84).With(subheaderLabel.At(16, 6, 368, 40), stars.At(16, 44, 368, 34)),
            Add(own).Card.At(48, 204, EventCompetitor.Width, EventCompetitor.Height),
            Add(opponent).Card.At(692, 204, EventCompetitor.Width, EventCompetitor.Height),
            versus.Around(640, 390, 84, 84),
            new Panel().At(48, 614, 240, 64).With(new Row(14) { new Label("Prize", TextStyles.Body(26)), prize }),
            play.At(440, 606, 400, 84),
            new Row(0, Align.End) { cost }.At(640, 586, 214, 40),
            trade.View.At(992, 614, 240, 64),
            Game.ConfigBase.Debug ? TestButtons() : new Widget());
        var header = new ScreenHeader().With(headerSprite.At(96, 30, 54, 36, Hang.TopLeft), titleLabel.At(162, 20, 480, 58, Hang.TopLeft));
        return new Widget { new Veil(0.55f), Veil.FromTop(), header, round };
    }

    protected override void OnEnable() => Init();

    protected override void Update()
    {
        base.Update();
        // Checked on each update so that a change in energy shows without opening the screen
        // again.
        if (!isStarting)
            RefreshPlayButton();
    }

    protected override void OnBack()
    {
        if (!isStarting)
            base.OnBack();
    }

    protected internal override void PlayEntrance(Arrival arrival)
    {
        round.SlideIn(Vector2.Zero, MeetSeconds);
        // The cards start 160 to the left and right of their places and move in together.
        own.Card.Offset = new Vector2(-160, 0);
        opponent.Card.Offset = new Vector2(160, 0);
        own.Card.MoveTo(Vector2.Zero, MeetSeconds, Ease.Overshoot);
        opponent.Card.MoveTo(Vector2.Zero, MeetSeconds, Ease.Overshoot);
    }

    private void Init()
    {
        titleLabel.Text = activeEvent.EventName;
        var tournament = Game.Config.Get<EventsDB>().GetTournament(activeEvent.EventDefinitionId);
        round.IsVisible = tournament is not null;
        headerSprite.IsVisible = tournament is not null;
        // Cleared before the early return, so that an event without a tournament can't start a
        // match with the tier of the event shown before.
        ActiveTier = null;
        if (tournament is null)
            return;

        var (stage, tier) = SeasonMatch.NextRound(Game, activeEvent, tournament);
        ActiveTier = tier;
        GameConstants.SetFlag(headerSprite, activeEvent.Country);
        subheaderLabel.Text = stage.StageName;
        SetStarsCount(tournament.StarCount);
        prize.Amount = tier.CoinsForWin;
        cost.Show(Calendar.MatchEnergyCost);
        trade.Show(tier.CoinsForWin);
        // SeasonMatch.SetUp also takes the first eligible opponent. Change both together, or the
        // player will face someone other than the rival shown here.
        ShowPlayers(Game.Config.Get<PlayerDB>().GetPlayer(tier.EligibleOpponents[0]));
        RefreshPlayButton();
    }

    private void ShowPlayers(TournamentPlayer rival)
    {
        var profile = Game.PlayerSettings;
        var skills = rival.GetSkills(Game.Store.Catalogue);
        // Each side passes its own skills first and the other side's second, so the two calls
        // mirror each other.
        own.Skills.Init(profile.GetName(), profile.Model.Flag, Game.Stats, skills);
        own.Dress(Game.Outfits.Player);
        opponent.Skills.Init(rival.PlayerName, (int)rival.Flag, skills, Game.Stats);
        opponent.Dress(Game.Outfits.Opponent(rival));
    }

    /// <summary>Without energy it still answers, with the way to get some.</summary>
    private void RefreshPlayButton()
    {
        var canPlay = CanPlay();
        play.Text = canPlay ? "Play" : "Unavailable";
        play.Icon = canPlay ? "play" : "";
        play.Kind = canPlay ? ButtonKind.Orange : ButtonKind.Grey;
    }

    private void OnEnergyAnswer(bool buys)
    {
        Game.Dialog.Close();
        if (buys)
            Navigation.Open(new ItemShopRequest(ItemType.Food));
    }

    private Row TestButtons() => new Row(12, Align.Start)
    {
        new Button("Win", () => EndRound(isWin: true), ButtonKind.Navy).Sized(100, 52),
        new Button("Lose", () => EndRound(isWin: false), ButtonKind.Red).Sized(100, 52),
    }.At(48, 112, 240, 56);

    /// <summary>
    /// Enters a result without a match: no energy is spent, no coins are paid and TimesPlayed stays
    /// the same. A win moves the event on by one round and a loss finishes it.
    /// </summary>
    private void EndRound(bool isWin)
    {
        Game.CareerStats.AdvanceActiveEvent(activeEvent, EventScore.NotRanked, isWin);
        Close();
    }
}
