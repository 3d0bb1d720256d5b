namespace Vantaro;

/// <summary>Shows on a button whether what it switches is on.</summary>
public sealed class ButtonViewUpdate(Button button, string onSpriteName, string offSpriteName)
{
    public void UpdateButtonView(bool isOn) => button.Icon = isOn ? onSpriteName : offSpriteName;

    public void UpdateButtonView(string baseAttrName, bool isOn)
    {
        UpdateButtonView(isOn);
        button.Text = $"{baseAttrName} : {(isOn ? "On" : "Off")}";
    }
}
