/*
 * Enabling the component starts a task that never ends by itself. It rests at the lowest intensity
 * for a random while, then ramps up and back down once and starts over. SetIntensity writes the
 * same number to both groups, as alpha for one and as brightness for the other.
 */
namespace Vantaro;

/// <summary>Lets things of the world flash at random moments, by tinting their materials.</summary>
/// <param name="transparent">These fade.</param>
/// <param name="cutout">These get darker.</param>
public sealed class Flashes(ImmutableArray<Material> transparent, ImmutableArray<Material> cutout) : Component
{
    private const string Tint = "tint0";

    public float TimeTillFlash { get; init; } = 1;
    public float RandomTimeTillFlash { get; init; } = 2;
    public float FlashDuration { get; init; } = 0.2f;
    public float MinAlpha { get; init; }
    public float MaxAlpha { get; init; } = 1;

    protected override void OnEnable() => StartTask(KeepFlashing());

    private IEnumerator<Wait> KeepFlashing()
    {
        while (true)
        {
            SetIntensity(MinAlpha);
            // The wait runs from TimeTillFlash up to just under the sum of both: 1 to 3 seconds by
            // default.
            yield return Wait.Seconds(TimeTillFlash + App.Random.NextSingle() * RandomTimeTillFlash);
            // The steps follow real time, so the length doesn't depend on the frame rate. With
            // 0.05 s frames and a duration of 0.2, share is 0, 0.25, 0.5 and 0.75, which gives 0,
            // 0.5, 1 and 0.5 of the way to MaxAlpha. The outer loop then sets the minimum again.
            for (var share = 0f; share < 1; share += App.Clock.RealDelta / FlashDuration)
            {
                SetIntensity(float.Lerp(MinAlpha, MaxAlpha, 1 - Math.Abs(1 - 2 * share)));
                yield return Wait.NextFrame;
            }
        }
    }

    private void SetIntensity(float intensity)
    {
        foreach (var material in transparent)
            material.Set(Tint, Color.White.WithAlpha(intensity));
        foreach (var material in cutout)
            material.Set(Tint, Color.White.WithBrightness(intensity));
    }
}
