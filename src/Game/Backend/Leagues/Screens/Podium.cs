/*
 * Renders up to three winners on a stepped mesh into a texture, and lays prize pills over that
 * picture. A place from 0 to 2 is the common index into Steps, winners and prizes, and into the
 * settings' prize colours, so these must keep the same order. ShowWinners and ShowPrizes don't
 * depend on each other and can be called again for another board; the figures are made when first
 * needed and then reused.
 */
using static Vantaro.LeaderboardsAdapter;

namespace Vantaro;

/// <summary>The first three of a leaderboard on their steps, with their prizes below them.</summary>
public sealed class Podium : GameComponent
{
    public const float Width = 480;
    public const float Height = 580;

    private const float StepWidth = 0.74f;

    /// <summary>Between the middles of two steps, as the camera shows them.</summary>
    private const float StepUnits = 142;

    private static readonly ImmutableArray<Step> Steps =
        [new(0, 0.74f, Gesture.Triumph), new(-1, 0.52f, Gesture.RacketUp), new(1, 0.38f, Gesture.HandsOnHips)];

    private readonly OffscreenView view;
    private readonly Pill[] prizes;
    private readonly StandingCharacter?[] winners = new StandingCharacter?[Steps.Length];

    public Podium(Game game)
    {
        view = Add(new OffscreenView((int)Width, (int)Height) { IsLive = true });
        view.Camera.Place(new(0, 1.9f, 8.5f), new(0, 1.42f, 0), 20.6f);
        view.Lighting = game.Config.Get<LightingPresets>().Studio with
        {
            Background = Color.Clear,
            ShadowCenter = new(0, 1.3f, 0),
            ShadowRadius = 2,
        };
        view.Add(new MeshRenderer(() => game.Scenery.Get("podium", () => BuildSteps(game.SettingsUI)), new Material("plain")));

        prizes = [.. Steps.Select((_, index) => new Pill("cash", "", 44)
        {
            Style = Boxes.Pill.Lined(game.SettingsUI.GetColorForPrize(index).ColorFront, 3),
        })];
        // The pills' centres lie at 240 + Side × 142: second place at 98, first at 240, third at
        // 382.
        Widget = new Widget { new Picture(view.Texture) }
            .With(Steps.Select((step, index) => new Row { prizes[index] }.Around(Width / 2 + step.Side * StepUnits, 534, StepUnits, 44)));
    }

    public Widget Widget { get; }

    /// <summary>From the first place down; none for a step that is empty.</summary>
    public IEnumerable<Outfit?> Outfits => winners.Select(winner => winner is { IsEnabled: true } ? winner.Model.Outfit : null);

    /// <param name="board">None leaves the steps empty.</param>
    public void ShowWinners(SingleLeaderboardAdapter? board)
    {
        var taken = new HashSet<long>();
        for (var place = 0; place < Steps.Length; place++)
        {
            // A missing board or place gives null, and the step's figure is then disabled rather
            // than removed, ready for a later board.
            var ranking = board?.Rankings.FirstOrDefault(ranking => ranking.LeaderboardIndex == place);
            if (ranking is null)
                winners[place]?.IsEnabled = false;
            else
                Stand(place, board!.IsPlayer(ranking) ? Game.Outfits.Player : LookOf(ranking.PlayerId, taken));
        }
    }

    /// <summary>In cash, or in coins when the first prize has any. It takes three prizes to show some.</summary>
    public void ShowPrizes(IReadOnlyList<ClientPrize> all)
    {
        foreach (var (index, pill) in prizes.Index())
        {
            pill.IsVisible = all.Count >= prizes.Length;
            if (!pill.IsVisible)
                continue;
            // Decides the currency for all three pills, so that their amounts can be compared.
            // Reading the first prize relies on the count check above, which hides the pills for a
            // shorter list.
            var isCash = all[0].Coins < 1;
            pill.Icon.SpriteName = isCash ? "money 7" : "money 4";
            pill.Label.Text = QVFormat.FormatWinnings(isCash ? all[index].Cash : all[index].Coins);
        }
    }

    protected override void Update()
    {
        // The texture follows the screen's scale: at 1.5 it is 720 by 870 pixels.
        var pixels = Vector2.Round(new Vector2(Width, Height) * Game.Screen.Scale);
        view.Texture.Resize((int)pixels.X, (int)pixels.Y);
    }

    private static Mesh BuildSteps(SettingsUI settings)
    {
        const float plate = 0.04f;
        var mesh = new MeshBuilder();
        foreach (var (index, step) in Steps.Index())
        {
            var colors = settings.GetColorForPrize(index);
            // Column and plate add up to the step's height, so that Top is the surface the figures
            // stand on: 0.74 is a column of 0.70 under a plate of 0.04.
            var height = step.Height - plate;
            mesh.Paint(Color.Lerp(colors.ColorBck, colors.ColorFront, 0.55f).WithBrightness(0.8f))
                .Box(step.Top with { Y = height / 2 }, new(StepWidth - 0.03f, height, 0.6f));
            mesh.Paint(colors.ColorFront, shine: 0.3f).Box(step.Top with { Y = height + plate / 2 }, new(StepWidth, plate, 0.66f));
        }
        return mesh.Build();
    }

    /// <summary>A leaderboard tells no looks, so a player stands there as on his picture. No two are alike.</summary>
    private Outfit LookOf(string playerId, HashSet<long> taken)
    {
        // With 10 portraits, id 23 gives 3; an id that is not a positive number gives 0. If 3 is
        // taken, the loop tries 4, and it wraps past the last one. It ends only at a free
        // portrait, so there must be at least as many as steps.
        var picture = long.TryParse(playerId, out var id) && id > 0 ? id % Portraits.Count : 0;
        while (!taken.Add(picture))
            picture = (picture + 1) % Portraits.Count;
        return Game.Outfits.OfPicture((int)picture);
    }

    private void Stand(int place, Outfit outfit)
    {
        var step = Steps[place];
        var winner = winners[place] ??= view.Add(new StandingCharacter(Game, outfit, step.Gesture, BodyDetail.Match, seed: place));
        // A reused figure still wears the outfit of the winner it showed before.
        winner.Model.Dress(outfit);
        winner.Transform.LocalPosition = step.Top;
        winner.Transform.LocalRotation = QuaternionEx.AngleAxis(12 * step.Side, Vector3.UnitY);
        winner.IsEnabled = true;
    }

    /// <param name="Side">-1 is left in the picture.</param>
    private readonly record struct Step(int Side, float Height, Gesture Gesture)
    {
        public Vector3 Top => new(-Side * StepWidth, Height, 0);
    }
}
