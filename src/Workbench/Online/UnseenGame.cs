namespace Vantaro.Workbench;

/// <summary>Runs a frame for each of the seen game's, in whatever scene that is, and ends with it.</summary>
public sealed class UnseenGame(Game seen, ScratchGame unseen) : ISteppedService, IDisposable
{
    public ScratchGame Game => unseen;

    public void Step() => unseen.Frame(seen.Clock.RealDelta);

    public void Dispose() => unseen.Dispose();
}
