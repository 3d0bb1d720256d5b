namespace Vantaro;

/// <summary>The ring that turns in steps where something is still missing.</summary>
public sealed class LoadingRing : Sprite
{
    private const int Steps = 8;

    public LoadingRing() : base("loading")
        => Animate(nameof(Rotation), 1, share => Rotation = MathF.Floor(share * Steps) * MathF.Tau / Steps).Loop();
}
