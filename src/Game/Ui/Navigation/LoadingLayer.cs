namespace Vantaro;

/// <summary>Covers everything while scenes change. It fades in real time.</summary>
public sealed class LoadingLayer() : UiComponent(UiDepth.Loading)
{
    private readonly Label text = new("", TextStyles.Display(52).Outlined(Color.Hex(0x120C48), 3.5f, 4), Align.Start);
    private Action? onDone;
    private float from;
    private float to;
    private float time;
    private bool deactivateWhenDone;

    public float Duration { get; set; } = 0.25f;

    /// <summary>The scene is on its way out, and takes no more input.</summary>
    public bool IsCovering => IsEnabled && to > from;

    /// <summary>A fade that is still running is dropped, and its action with it.</summary>
    public void FadeFromTo(float from, float to, Action? onDone = null, bool deactivateWhenDone = true)
    {
        App.Clock.TimeScale.Reset();
        this.from = from;
        this.to = to;
        this.onDone = onDone;
        this.deactivateWhenDone = deactivateWhenDone;
        time = 0;
        IsEnabled = true;
        Root.Alpha = from;
        Root.IsModal = IsCovering;
    }

    protected override Widget Build() => new Widget { new LoadingPicture(), text.At(552, 608, 300, 64) };

    protected override void OnCreate() => Add(new LoadingText(text, "Loading") { DotLoadSeconds = LoadingPicture.HopSeconds });

    protected override void Update()
    {
        // The last picture stays on the screen for as long as the next scene takes, so the full cover gets a frame of its own.
        var awaitsFullCover = IsCovering && Root.Alpha != to;
        time += FirstFrames.Step(App.Clock);
        Root.Alpha = time < Duration ? float.Lerp(from, to, time / Duration) : to;
        if (time < Duration || awaitsFullCover)
            return;

        IsEnabled = !deactivateWhenDone;
        var action = onDone;
        onDone = null;
        action?.Invoke();
    }
}
