namespace Vantaro;

/// <summary>What stands in the place of a list that is loading, empty or has failed: one large quiet icon and a text.</summary>
public sealed class ListNotice : Widget
{
    private readonly LoadingRing ring = new LoadingRing().Sized(88);
    private readonly Sprite icon = new Sprite().Sized(120);
    private readonly Label text = new Label("", TextStyles.Outlined(36)) { Wraps = true }.Sized(640, 0);
    private readonly Button again;

    public ListNotice()
    {
        again = new Button("", () => { }, ButtonKind.Blue) { IsDefault = true }.Sized(240, 64);
        var plate = new Box(Boxes.Glass.Rounded(56)) { new Widget { Color = Palette.Quiet }.With(ring, icon) }.Sized(176);
        Add(new Column(24) { plate, text, again });
        Hide();
    }

    public void ShowLoading(string message = "Loading...") => Show("", message);

    public void ShowFailure(string message, Action? retry = null) => Show("cloud-off", message, retry, "Try again");

    public void Hide() => IsVisible = false;

    /// <param name="retry">With it there is a button that runs it.</param>
    public void Show(string iconName, string message, Action? retry = null, string retryText = "")
    {
        IsVisible = true;
        icon.SpriteName = iconName;
        ring.IsVisible = iconName.Length == 0;
        text.Text = message;
        again.Text = retryText;
        again.OnPress = retry;
        again.IsVisible = retry is not null;
    }
}
