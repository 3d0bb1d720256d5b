namespace Vantaro;

/// <summary>The ring that turns where something is still missing.</summary>
public sealed class LoadingRing : Sprite
{
    public LoadingRing() : base("loading") => Add(new Spinner(degreesPerSecond: 360));
}
