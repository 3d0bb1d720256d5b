namespace Vantaro;

public enum NavigationType
{
    PushLayer,
    PopLayer,
}

/// <summary>A button that opens another screen, or closes the top one when it is given none.</summary>
public sealed class NavigationButton(string text, Component? pushLayer = null, ButtonKind? kind = null, string icon = "")
    : Button(text, kind: kind, icon: icon)
{
    public NavigationType NavigationType => pushLayer is null ? NavigationType.PopLayer : NavigationType.PushLayer;

    public bool PopBeforePush { get; init; }

    protected override void OnPressed()
    {
        var navigation = ((Game)Ui!.App).Navigation;
        if (NavigationType == NavigationType.PopLayer || PopBeforePush)
            navigation.Pop();
        navigation.Push(pushLayer);
        base.OnPressed();
    }
}
