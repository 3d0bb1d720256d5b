namespace Vantaro;

/// <summary>Each press hides those of its widgets that are shown, and shows the others.</summary>
public sealed class ShowHideButton(string text, params ImmutableArray<Widget> widgets) : Button(text)
{
    protected override void OnPressed()
    {
        foreach (var widget in widgets)
            widget.IsVisible = !widget.IsVisible;
        base.OnPressed();
    }
}
