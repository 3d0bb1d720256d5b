namespace Vantaro.Tests;

/// <summary>A player who goes through the career by taps and swipes alone, and must be able to read every screen on the way.</summary>
public sealed class CareerWalker : IDisposable
{
    private const float NewcomersSpread = 0.1f;
    private const float LongestMatchSeconds = 1800;

    /// <summary>Each start of the game. The first one owns the saved files.</summary>
    private readonly List<TestGame> starts = [new TestGame().StartToMenu()];

    private int matches;

    public TestGame Game => starts[^1];
    public int Coins => Game.Wallet.CurrencyCount(CurrencyType.Coins);
    public int Energy => (int)Game.Energy.GetCurrentEnergyValue();

    public void Dispose()
    {
        foreach (var game in Enumerable.Reverse(starts))
            game.Dispose();
    }

    /// <summary>Waits for something to come and to stand still, and reads the screen.</summary>
    public void See(string textOrName, float seconds = 0.7f)
    {
        for (var waited = 0; waited < 100 && !Game.Shows(textOrName); waited++)
            Run.For(0.2f, Game);
        Run.For(seconds, Game);
        Game.Find(textOrName);
        Game.AssertTextsFit();
    }

    public void Tap(params string[] textsOrNames)
    {
        foreach (var textOrName in textsOrNames)
        {
            See(textOrName);
            Game.Tap(textOrName);
        }
    }

    /// <summary>The game dies without a chance to save, and is started again up to the map.</summary>
    public void Crash()
    {
        starts.Add(Game.StartAgain().StartToMenu());
        Game.Tap("CAREER");
        Run.For(0.5f, Game);
    }

    /// <summary>Plays the match that is loading up to its statistics or the coach's word, or a drill up to its result.</summary>
    /// <param name="tries">Without trying, no ball is returned.</param>
    public void PlayMatch(bool tries = true)
    {
        Run.Until(() => Game.Scene is MatchScene, Game);
        if (Game.Scene.Find<IntroLayer>() is not null)
            Tap("Tap to start");
        var script = Game.Scene.Add(new ScriptedPlayer(++matches) { TimingSpread = NewcomersSpread, Returns = tries });
        Game.Scene.Add(new TargetAim(script));
        Run.Until(() => Game.Scene.Find<StatsDisplay>() is not null || Game.Top is not null, Game, LongestMatchSeconds);
        script.Destroy();
    }

    /// <summary>From the statistics over result and new level back to the map.</summary>
    public void ReturnToMap()
    {
        if (Game.Top is not CareerWinDialog)
            Tap("Tap to continue");
        See("继续", seconds: 4);
        Game.Tap("继续");
        if (Game.Top is LevelUpDisplayControl)
            Tap("Touch to continue");
        Run.Until(() => Game.Menu is not null, Game, limit: 3);
        if (Game.Top is MainMenuLayer)
            Tap("CAREER");
    }

    /// <summary>From the map into the stage's next match, after waiting for whatever is missing.</summary>
    public void Enter(StageDefinition stage)
    {
        if (stage.HasSubStages || Energy < stage.GameParams.EnergyRequired)
            Game.Clock.ShiftCalendar(TimeSpan.FromMinutes(5));
        Tap(stage.StageId, stage.HasSubStages ? "现在开始!" : "play");
        if (Game.Shows("Opponent really Difficult!"))
            Tap("Play");
    }

    public void PlayUntil(StageDefinition stage, Func<bool> isDone)
    {
        for (var attempt = 0; !isDone(); attempt++)
        {
            Assert.True(attempt < 40, $"{stage.Name} is too hard.");
            Enter(stage);
            PlayMatch();
            ReturnToMap();
        }
    }

    public void Pass(StageDefinition stage) => PlayUntil(stage, () => Game.Career.StarsOf(stage) > 0);
}
