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
        again = new Button("Try again", () => { }, ButtonKind.Blue).Sized(240, 64);
        var plate = new Box(Boxes.Glass.Rounded(56)) { new Widget { Color = Palette.Quiet }.With(ring, icon) }.Sized(176);
        Add(new Column(24) { plate, text, again });
        Hide();
    }

    public void ShowLoading(string message = "Loading...") => Show("", message, null);

    public void Show(string iconName, string message) => Show(iconName, message, null);

    /// <param name="retry">With it there is a button that runs it.</param>
    public void ShowFailure(string message, Action? retry = null) => Show("cloud-off", message, retry);

    public void Hide() => IsVisible = false;

    private void Show(string iconName, string message, Action? retry)
    {
        IsVisible = true;
        icon.SpriteName = iconName;
        ring.IsVisible = iconName.Length == 0;
        text.Text = message;
        again.OnPress = retry;
        again.IsVisible = retry is not null;
    }
}
