/*
 * Shows the prizes of an ended week in a pop-up and reports back once it has left the navigation.
 * Init has to run before the layer is pushed: it stores the callback and the prizes and fills the
 * table that Build puts into the dialog. OnEnable then picks a praise and plays the bursts, and
 * OnDisable hands control back through the callback.
 */
using static Vantaro.LeaderboardsAdapter;

namespace Vantaro;

/// <summary>What an ended week has won: a row for each leaderboard, and a burst of each currency.</summary>
public sealed class PrizesPopUpLayer : UILayer
{
    private const float Width = 680;
    private const float HeightForSingleEntry = 420;
    private const float HeightForMultipleEntries = 512;
    private const string Preamble = "Congrats!";

    private static readonly ImmutableArray<string> Praises =
        ["Jolly good show!", "Well done!", "Good job!", "Spiffing, old chap!", "Nice one!"];

    private readonly DialogFrame dialogWidget = new("The week is over");
    private readonly Label subHeader = new("", TextStyles.Display(34).Colored(Palette.Yellow));
    private readonly Column prizesTable = new();
    private readonly PaperRain paper = new();
    /// <summary>
    /// This and prizesView are set in Build, and OnEnable reads both, so Build has to come first.
    /// </summary>
    private ImmutableArray<WinningsParticle> particles;
    private ScrollView prizesView = null!;
    private IReadOnlyList<ClientPrize> won = [];
    private Action? onCompleteDelegate;

    /// <param name="onComplete">Runs once, when it closes.</param>
    public void Init(IReadOnlyList<(string Competition, ClientPrize Prize)> prizes, Action? onComplete)
    {
        onCompleteDelegate = onComplete;
        won = [.. prizes.Select(entry => entry.Prize)];
        // One prize, or none, gets the 420 high dialog; from two on it is 512.
        dialogWidget.Sized(Width, prizes.Count < 2 ? HeightForSingleEntry : HeightForMultipleEntries);
        // Without this, the rows of an earlier Init would stay above the new ones.
        prizesTable.Clear();
        foreach (var (competition, prize) in prizes)
        {
            var entry = new WinningsEntry().Sized(0, 108);
            entry.Init(prize, competition, Game.SettingsUI.GetColorForPrize(prize.Index));
            prizesTable.Add(entry);
        }
    }

    protected override Widget Build()
    {
        particles = [Burst("coin", prize => prize.Coins), Burst("cash", prize => prize.Cash), Burst("token", prize => prize.Tokens)];
        prizesView = new ScrollView(prizesTable).Padded(8, 8);
        dialogWidget.Add(new Column(10)
        {
            subHeader.Sized(0, 44),
            prizesView.Growing(),
            new Button("Ok", Close, ButtonKind.Orange).Sized(300, 80),
        });
        return new Widget { new Veil(), paper }.With(particles.Select(burst => burst.Particle)).With(dialogWidget);
    }

    protected override void OnEnable()
    {
        subHeader.Text = $"{Preamble} {QVFormat.RandomFrom(Praises, Game.Random)}";
        prizesView.ScrollTo(0, atOnce: true);
        paper.IsVisible = false;
        // One row with some of a currency is enough for its burst: prizes of 500 coins and of 20
        // cash play coin and cash, but not token.
        foreach (var burst in particles.Where(burst => won.Any(prize => burst.AmountOf(prize) > 0)))
        {
            burst.Particle.Play();
            paper.Start();
        }
        // The paper was hidden above and starts only with a burst, so its visibility tells whether
        // anything was won.
        Game.Audio.Play(paper.IsVisible ? "achievement" : "slide");
    }

    protected override void OnDisable()
    {
        // A screen that is pushed over it only hides it.
        if (Navigation.ContainsLayer(this))
            return;
        var onComplete = onCompleteDelegate;
        // Cleared before the call, so that a callback which leads back here can't run twice, and a
        // later close without a new Init reports nothing.
        onCompleteDelegate = null;
        onComplete?.Invoke();
    }

    private WinningsParticle Burst(string icon, Func<ClientPrize, int> amountOf)
    {
        // The with expression makes a copy, so the shared sparkle settings in the config stay as
        // they are.
        var settings = Game.Config.Get<ParticlesConfig>().Sparkles with
        {
            Sprites = [icon],
            SpriteSize = 64,
            MaxParticles = 40,
            Power = new(700, 1100),
            LifeTime = new(1.2f, 1.7f),
        };
        return new(new Particle2D(settings, autoStart: false) { UsesRealTime = true }.Named($"{icon} burst").Sized(1), amountOf);
    }

    private sealed record WinningsParticle(Particle2D Particle, Func<ClientPrize, int> AmountOf);
}
