namespace Vantaro;

/// <summary>Forces full collections, to hunt for leaks. It costs frames, so no scene of the game holds one.</summary>
public sealed class GarbageCollect : GameComponent
{
    public bool CollectOnAwake { get; init; } = true;
    public bool CollectContinuously { get; init; } = true;

    public int FramesTillCollect
    {
        get;
        init => field = Math.Max(1, value);
    } = 30;

    protected override void OnCreate()
    {
        if (CollectOnAwake)
            GC.Collect();
    }

    protected override void Update()
    {
        if (CollectContinuously && Game.Clock.FrameCount % FramesTillCollect == 0)
            GC.Collect();
    }
}
