using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vantaro.Desktop;

/// <summary>
/// Opens the menu or the lessons and plays a few points in a game of its own, unseen and on another core, while the game starts.
/// The runtime compiles each method when it first runs: this way that happens here, and not in one of the player's frames.
/// </summary>
public sealed class Rehearsal : IDisposable
{
    private const int MatchFrames = 1500;

    private const BindingFlags Declared = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.Instance | BindingFlags.Static;

    private volatile bool isCalledOff;

    public Rehearsal(bool isFirstStart) => Completion = Task.Factory.StartNew(() => Run(isFirstStart), TaskCreationOptions.LongRunning);

    public Task Completion { get; }

    /// <summary>A crash in here is kept quiet: the real game will meet it too, and report it.</summary>
    public void Dispose()
    {
        isCalledOff = true;
        Task.WaitAny(Completion);
    }

    /// <summary>In the order in which the player needs them. On one thread: more of them hold up the first picture.</summary>
    private void Run(bool isFirstStart)
    {
        using var game = new ScratchGame();
        Action<Game>[] acts = isFirstStart
            ? [BuildHall, TakeLessons, OpenMenu, PlayMatch, _ => CompileScreens()]
            : [OpenMenu, BuildHall, PlayMatch, _ => CompileScreens()];
        foreach (var act in acts.TakeWhile(_ => !isCalledOff))
            act(game);
    }

    private static void OpenMenu(Game game)
    {
        MenuBench.MakeRegular(game);
        game.OpenScene(new MenuScene());
        game.Frame(ScratchGame.FrameSeconds);
    }

    private static void BuildHall(Game game)
    {
        game.OpenScene(new GameScene());
        game.Scene.Add(new Hall()).Umpire.IsEnabled = false;
        game.Frame(ScratchGame.FrameSeconds);
        new RenderQueue(GraphicsQuality.Lowest).AddChildrenOf(game.Scene);
    }

    private void TakeLessons(Game game) => Play(game, MatchParams.CreateTutorialParams(game), new ScriptedPupil(new ScriptedPlayer()));

    private void PlayMatch(Game game) => Play(game, MatchParams.CreateAgainst(game, 0), new ScriptedPlayer());

    private void Play(Game game, MatchParams setUp, Component script)
    {
        game.OpenScene(new MatchScene(setUp));
        game.Scene.Add(script);
        for (var frame = 0; frame < MatchFrames && !isCalledOff; frame++)
            game.Frame(ScratchGame.FrameSeconds);
    }

    /// <summary>There are too many screens to visit each, so their methods are compiled without being run.</summary>
    private void CompileScreens()
    {
        var methods = typeof(Game).Assembly.GetTypes()
            .Where(type => type.IsAssignableTo(typeof(UiComponent)) || type.IsAssignableTo(typeof(Widget)))
            .SelectMany(type => type.GetMembers(Declared).OfType<MethodBase>())
            .Where(method => !method.IsAbstract && !method.ContainsGenericParameters);
        foreach (var method in methods.TakeWhile(_ => !isCalledOff))
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
