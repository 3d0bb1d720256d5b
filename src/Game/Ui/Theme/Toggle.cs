namespace Vantaro;

/// <summary>A button that switches something: green while it is on.</summary>
public class Toggle(string text, bool isOn = false, Action<bool>? onChange = null) : Button(text, kind: ButtonKind.Navy)
{
    /// <summary>Setting it tells nobody.</summary>
    public bool IsOn { get; set; } = isOn;

    public Action<bool>? OnChange { get; set; } = onChange;

    protected override ButtonKind ShownKind => IsOn && IsEnabled ? ButtonKind.Green : base.ShownKind;

    protected override void OnPressed()
    {
        IsOn = !IsOn;
        OnChange?.Invoke(IsOn);
        base.OnPressed();
    }
}
