/*
 * Adds a dot to the label each time DotLoadSeconds pass on the app's clock, and begins without
 * dots whenever it is enabled.
 */
namespace Vantaro;

/// <summary>Lets dots grow behind a label's text.</summary>
public sealed class LoadingText(Label label, string loadingText) : GameComponent
{
    private float currentTimer;
    private int dotCount;

    public float DotLoadSeconds { get; init; } = 1;
    public int MaxDots { get; init; } = 3;

    protected override void OnEnable() => Show(0);

    protected override void Update()
    {
        currentTimer += App.Clock.Delta;
        // With MaxDots at 3 the count runs 0, 1, 2, 3, then (3 + 1) % 4 gives 0 again.
        if (currentTimer >= DotLoadSeconds)
            Show((dotCount + 1) % (MaxDots + 1));
    }

    private void Show(int dots)
    {
        (currentTimer, dotCount) = (0, dots);
        label.Text = loadingText + new string('.', dots);
    }
}
