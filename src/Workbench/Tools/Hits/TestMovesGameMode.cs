/*
 * Feeds one human player ball after ball in a match. Init creates the player, and StartMatch
 * begins an endless task that shoots, waits and shoots again. The task reads the properties anew
 * in each round, so the bench's sliders act from the next ball without a restart.
 */
namespace Vantaro.Workbench;

/// <summary>Rules without a score: one ball after another comes from above the far end line, to try moves and returns.</summary>
public sealed class TestMovesGameMode : TableTennisGameTypeBase
{
    private const float HumanDelay = 1;

    private static readonly Vector3 BallPosition = new(0, Table.TabletopY + 0.2f, Table.HalfLength);

    /// <summary>
    /// Set in Init, which therefore has to run before StartMatch, as the shooting task uses it.
    /// </summary>
    private TableTennisAvatarPlayer humanPlayer = null!;

    /// <summary>The aim, in half widths and half lengths of the table.</summary>
    public float X { get; set; }

    public float Z { get; set; } = 1;

    /// <summary>Draws <see cref="X"/> for each ball. Without it, ball and player are put back before each.</summary>
    public bool Random { get; set; } = true;

    public float PlayerX { get; set; }
    public float HeightAboveNet { get; set; } = 0.2f;
    public float Strength { get; set; } = 0.5f;
    public float Spin { get; set; }
    public float Delay { get; set; } = 2;
    public bool BreakOnSwipe { get; set; }

    public override void Init(TableTennisMatchController match)
    {
        base.Init(match);
        IsMatchReady = true;
        match.Ui.SinglePlayerUI.IsVisible = false;
        humanPlayer = match.GetAvatar(match.CreateHumanPlayer(tableSide: -1, canAlwaysHit: true).TeamTag);
    }

    public override void StartMatch(int activePlayer) => StartTask(ShootForEver());

    /// <summary>
    /// Writes the flag both ways: with BreakOnSwipe off, a swipe also sets a stopped clock going.
    /// </summary>
    public override void OnSwipe(TableTennisPlayerBase player) => Game.Clock.TimeScale.IsPaused = BreakOnSwipe;

    private IEnumerator<Wait> ShootForEver()
    {
        while (true)
        {
            // This wait is added to Delay, so at the defaults a round lasts 3 s with a fixed aim
            // and 2 s with a random one.
            if (!Random)
            {
                Match.Ball.ParentToObject(Transform);
                Match.Ball.Position = BallPosition;
                humanPlayer.Character.PutAt(new(PlayerX * Table.HalfWidth, 0, -1.2f * Table.HalfLength), Quaternion.Identity);
                yield return Wait.Seconds(HumanDelay);
            }
            Shoot(Random ? Match.Random.Range(-1, 1) : X);
            yield return Wait.Seconds(Delay);
        }
    }

    private void Shoot(float aside)
    {
        // Z is negated because the player's half lies at negative Z: aside 0.5 and Z 1 aim halfway
        // to the side line, on the player's end line.
        var (ball, aim) = (Match.Ball, new Vector3(aside * Table.HalfWidth, 0, -Z * Table.HalfLength));
        ball.Launch(new TrialShot(BallPosition, aim, HeightAboveNet, Spin, Strength).Plan(Game.ShotSearch).Simulation);
        (ball.PlayerThatHitBall, ball.IsBallInGame) = (null, true);
        // Comes last, so that the player is handed a ball that already has its new flight and is
        // marked as in the game.
        humanPlayer.ReceiveBall(ball);
    }
}

public sealed class TestMovesBench : PlayBench
{
    protected override void SetUp()
    {
        var mode = new TestMovesGameMode();
        Starter.TestMatch = true;
        // The factory returns this one instance, so the controls below write to the very mode that
        // is played. It has to be listed before Start.
        Starter.GameTypes.Add(new(MatchType.SinglePlayer, () => mode) { IsTestMatch = true });
        Start(opponent: 0);

        Switch("Random aim", mode.Random, isOn => mode.Random = isOn);
        Slider("Aim aside", -1, 1, mode.X, x => mode.X = x);
        Slider("Aim depth", 0.2f, 1, mode.Z, z => mode.Z = z);
        Slider("Player aside", -1.5f, 1.5f, mode.PlayerX, x => mode.PlayerX = x);
        Slider("Above the net", 0.1f, 2, mode.HeightAboveNet, height => mode.HeightAboveNet = height);
        Slider("Strength", 0, 1, mode.Strength, share => mode.Strength = share);
        Slider("Spin", -30, 50, mode.Spin, spin => mode.Spin = spin);
        Slider("Seconds between", 1, 4, mode.Delay, seconds => mode.Delay = seconds);
        Switch("Stop at a swipe", mode.BreakOnSwipe, isOn => mode.BreakOnSwipe = isOn);
        Button("Go on", () => Game.Clock.TimeScale.IsPaused = false);
    }
}
