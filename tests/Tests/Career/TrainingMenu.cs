namespace Vantaro.Tests;

/// <summary>A regular player on the profile screen, with short drills and an exact hand to play them.</summary>
public abstract class TrainingMenu : IDisposable
{
    private const int Balls = 3;

    protected TrainingMenu()
    {
        ShortenDrills(Game);
        MenuBench.MakeRegular(Game);
        Game.StartToMenu();
        Game.Scene.Add(Script);
        Tap("TRAINING");
    }

    protected TestGame Game { get; } = new();
    protected ScriptedPlayer Script { get; } = new() { TimingSpread = 0, AimSpreadDegrees = 0, AimX = 0 };
    protected int Coins => Game.Wallet.CurrencyCount(CurrencyType.Coins);
    protected int Energy => (int)Game.Energy.GetCurrentEnergyValue();

    /// <summary>Every drill gets three easy balls, the whole half as its target, and a star for each hit.</summary>
    public static void ShortenDrills(Game game)
    {
        game.Config.Change<TrainingConfig>(catalogue => catalogue with
        {
            TrainingGameDefinitions = [.. catalogue.TrainingGameDefinitions.Select(ShortDrill)],
        });
        game.Config.Change<PlayerSkills>(tree => tree with { Skills = [.. tree.Skills.Select(ShortChain)] });

        static TrainingGameDefinition ShortDrill(TrainingGameDefinition drill)
            => drill with { GameParameters = Short(drill.GameParameters) };

        static SkillItem ShortChain(SkillItem item)
            => item with { Substages = [.. item.Substages.Select(substage => substage with { GameParams = Short(substage.GameParams) })] };
    }

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Waits for each in turn, reads the screen, and taps it.</summary>
    protected void Tap(params string[] textsOrNames)
    {
        foreach (var textOrName in textsOrNames)
        {
            See(textOrName);
            Game.Tap(textOrName);
        }
    }

    protected void See(string textOrName)
    {
        for (var waited = 0; waited < 100 && (!Game.Shows(textOrName) || Game.Ui.IsInputBlocked); waited++)
            Run.For(0.25f, Game);
        Run.For(0.6f, Game);
        Game.Find(textOrName);
        Game.AssertTextsFit();
    }

    /// <summary>Two taps in one frame, and one more in each of the next.</summary>
    protected void Hammer(string textOrName)
    {
        See(textOrName);
        var point = Game.Find(textOrName).ScreenRect.Center * Game.Ui.PixelsPerUnit;
        Game.Input.PostTap(point);
        for (var tap = 0; tap < 3; tap++)
        {
            Game.Input.PostTap(point);
            Run.Frames(1, Game);
        }
    }

    private static GameParameters Short(GameParameters rules) => rules with
    {
        PointDifferenceOneStars = 1,
        PointDifferenceTwoStars = 2,
        PointDifferenceTreeStars = Balls,
        HitTargetsDefinition = rules.HitTargetsDefinition! with { BallsAvailable = Balls, Targets = [new() { Width = new(2, 2) }] },
    };
}
