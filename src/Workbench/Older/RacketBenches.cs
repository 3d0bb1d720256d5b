/*
 * Runs racket matches with a ScriptedHand at the pointer and buttons to take its place. The base
 * class's Build stores the game, adds the script and the shared buttons, and then calls SetUp,
 * where a derived bench adds its starter, its own buttons and a first match. The shared buttons
 * reach the racket through the scene, not through the starter, so they work for both generations
 * of match.
 */
namespace Vantaro.Workbench;

/// <summary>A match of a bare racket that a scripted hand plays, until somebody takes over. It shows the measure of each swipe.</summary>
public abstract class RacketPlayBench : Bench
{
    protected Game Game { get; private set; } = null!;

    /// <summary>
    /// Looked up at each use, since a button may start another match. It is null while the scene
    /// has no racket, and the buttons that use it then do nothing.
    /// </summary>
    private RacketHand? Hand => Game.Scene.Find<RacketHand>();

    public sealed override void Build(Game game)
    {
        Game = game;
        var script = game.Scene.Add(new ScriptedHand());
        Button("Take over / give back", () => script.IsEnabled = !script.IsEnabled);
        Button("Autopilot", () =>
        {
            // The script goes off at every press, while the autopilot flips: a second press leaves
            // both off and the racket to the person.
            script.IsEnabled = false;
            Hand?.AutoPilot ^= true;
        });
        Button("Show the swipes", () => game.Scene.Add(new SwipeReadout()));
        Button("Load the fire shot", () => Hand?.MarkerHits += 1);
        SetUp();
    }

    protected abstract void SetUp();

    private sealed class SwipeReadout : UiComponent
    {
        private readonly Label text = new("", TextStyles.Outlined(22), Align.Start);
        private Vector3 shown;

        protected override Widget Build() => text.At(24, 96, 600, 28, Hang.TopLeft);

        protected override void Update()
        {
            // The text is rewritten only when the swipe changes. As the remembered value starts at
            // zero, nothing appears before the first swipe that isn't zero.
            if (Scene.Find<RacketHand>() is not { LastSwipe: var swipe } || swipe == shown)
                return;
            shown = swipe;
            // The second number is the swipe's length in table lengths: a vector as long as
            // Table.Length reads 1.00.
            text.Text = $"Speed: {swipe:0.0} m: {swipe.Length() / Table.Length:0.00}";
        }
    }
}

/// <summary>A first-generation match against an opponent of the older ladder.</summary>
public sealed class OlderMatchBench : RacketPlayBench
{
    protected override void SetUp()
    {
        var starter = Game.Scene.Add(new GameStartScript());
        // Takes the group's last opponent, so a group must have at least one. The bench itself
        // opens with the first opponent of the first group.
        foreach (var group in Game.OlderLadder.Groups)
            Button(group.GroupName, () => Play(group.Opponents[^1]));
        Button("Show the area", () => starter.Match!.Human.AreaMarker!.ShowOnRandomPos());
        Button("Next camera", () => starter.Ui.CameraButton.OnClick());
        Play(Game.OlderLadder.Groups[0].Opponents[0]);

        void Play(CareerSettings.CareerOpponent opponent) => starter.StartMatch(Game.OlderLadder.ToMatchParameters(opponent));
    }
}

/// <summary>The second-generation match with a bare racket on either side, or on both.</summary>
public sealed class RacketModeBench : RacketPlayBench
{
    /// <summary>
    /// The near side becomes player 1 and the far side player 2.
    /// </summary>
    public static MatchParams SetUp(Game game, PlayerType near, PlayerType far)
    {
        var match = MatchParams.CreateAgainst(game, 3);
        (match.P1Type, match.P2Type) = (near, far);
        match.AiDefinition = game.Config.Get<AiPlayerDefinitions>().GetDefinition(1);
        return match;
    }

    protected override void SetUp()
    {
        var starter = Game.Scene.Add(new TableTennisGameStartScript());
        // Runs beside the ScriptedHand of the base class. The button for taking over switches that
        // hand alone and leaves this script as it is.
        Game.Scene.Add(new ScriptedPlayer());
        Button("Two rackets", () => starter.StartMatch(SetUp(Game, PlayerType.Racket, PlayerType.Racket)));
        Button("Racket against character", () => starter.StartMatch(SetUp(Game, PlayerType.Racket, PlayerType.Avatar)));
        Button("Character against racket", () => starter.StartMatch(SetUp(Game, PlayerType.Avatar, PlayerType.Racket)));
        starter.StartMatch(SetUp(Game, PlayerType.Racket, PlayerType.Racket));
    }
}
