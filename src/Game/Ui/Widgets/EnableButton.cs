namespace Vantaro;

/// <summary>A button that gives way to another widget.</summary>
public sealed class EnableButton(string text, Widget layer2) : Button(text)
{
    public void EnableLayer2() => (IsVisible, layer2.IsVisible) = (false, true);

    protected override void OnPressed()
    {
        EnableLayer2();
        base.OnPressed();
    }
}
