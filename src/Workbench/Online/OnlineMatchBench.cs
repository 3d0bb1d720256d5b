/*
 * Plays a full online match in one process: the game on screen meets a hidden rival game over a
 * StagedRelay whose delay and loss the sliders change. Build gives each game a line, lets them
 * meet, opens a match in both from mirrored set-ups, and adds a script to each. The buttons then
 * act on the own script, the own line or the rival. Subclasses change the set-up, the start or the
 * script through the three virtual methods.
 */
namespace Vantaro.Workbench;

/// <summary>An online match against a second, unseen game, over a line that can be made slow or be broken.</summary>
public class OnlineMatchBench : Bench
{
    private const int Tokens = 500;

    private readonly StagedRelay relay = new(seed: 1) { Lag = 0.12f, Jitter = 0.03f };
    private Component script = null!;
    private Game game = null!;
    private ScratchGame rival = null!;
    private bool rivalReturns = true;

    private OnlineSession? RivalsSession => rival.Scene.Find<OnlineSession>();

    public override void Build(Game game)
    {
        this.game = game;
        game.SupportMenu = new StagedPlatform(game);
        game.Network = game.Stepped.Add(new QVNetworkTessel(game, relay.NewLine()));
        // The own line is taken just before this, so it is Lines[0], which "Own line breaks"
        // relies on; the rival's comes second.
        rival = game.Stepped.Add(new UnseenGame(game, new ScratchGame(seed: 2, connect: relay.Connect))).Game;
        Introduce(game, "Milo", flag: 3, Gender.Male);
        Introduce(rival, "Anastasia", flag: 7, Gender.Female);
        // Must precede both SetUp calls, which read the OpponentId of each network. The names,
        // flags and tokens are read there too, so Introduce comes earlier still.
        StagedMatch.Meet(relay, game, rival);

        Start(game, Adapt(StagedMatch.SetUp(game, rival, servesFirst: false)));
        script = game.Scene.Add(CreateScript(seed: 1));
        var rivalsSetUp = Adapt(StagedMatch.SetUp(rival, game, servesFirst: true));
        rival.OpenScene(rivalsSetUp.CreateScene(rivalsSetUp));
        StagedMatch.KeepPlaying(rival, () => CreateScript(seed: 2));
        // KeepPlaying adds a new script with each scene the rival loads, so the wish is written
        // again in each frame rather than once. CreateScript decides which of the two kinds is
        // found; the other lookup does nothing.
        game.Scene.Add(new EachFrame(() => rival.Scene.Find<ScriptedPlayer>()?.Returns = rivalReturns));
        game.Scene.Add(new EachFrame(() => rival.Scene.Find<ScriptedHand>()?.Returns = rivalReturns));
        AddControls();
    }

    /// <summary>
    /// Applied to both games' set-ups, so an override changes the match for both sides alike.
    /// </summary>
    protected virtual MatchParams Adapt(MatchParams setUp) => setUp;

    protected virtual void Start(Game game, MatchParams setUp) => game.Scene.Add(new TableTennisGameStartScript()).StartMatch(setUp);

    protected virtual Component CreateScript(int seed) => new ScriptedPlayer(seed) { UsesKeys = true };

    private static void Introduce(Game game, string name, int flag, Gender gender)
    {
        var profile = game.PlayerSettings.Model;
        profile.Name = name;
        profile.Flag = flag;
        profile.GenderSelect = (int)gender;
        game.Wallet.AddCurrency(game.Config.Get<MultiplayerRooms>().MultiplayerCurrencyType, Tokens);
    }

    private void AddControls()
    {
        Button("Take over / give back", () => script.IsEnabled = !script.IsEnabled);
        Slider("Lag", 0, 0.5f, relay.Lag, lag => relay.Lag = lag);
        Slider("Jitter", 0, 0.1f, relay.Jitter, jitter => relay.Jitter = jitter);
        Slider("Loss", 0, 0.1f, relay.Loss, loss => relay.Loss = loss);
        Button("Rival stands still", () => rivalReturns = !rivalReturns);
        Button("Rival chats", () => RivalsSession?.SendPresetMessage("So close!"));
        Button("Rival minimises", () => rival.SetSuspended(!rival.IsSuspended));
        Button("Own line breaks", relay.Lines[0].Break);
        Button("Match point", SetMatchPoint);
        Button("Rival asks again", () => RivalsSession?.OnRematch());
    }

    /// <summary>
    /// Each game keeps its own score, so both must be set or they would disagree.
    /// </summary>
    private void SetMatchPoint()
    {
        StagedMatch.ScoreOf(game)?[0] = new(10, 10, 0);
        StagedMatch.ScoreOf(rival)?[1] = new(10, 10, 0);
    }

    private sealed class StagedPlatform(Game game) : QVSupportMenu(game)
    {
        public override bool IsNetworkConnected() => true;
    }
}
