namespace Vantaro;

/// <summary>All countries on a wheel of five rows. The middle one is white and chosen.</summary>
public sealed class CountryWheel : Control
{
    private const float RowHeight = 62;
    private const float WheelHeight = 312;

    private readonly ScrollView view;
    private readonly List<CountrySelectButton> buttons;

    public CountryWheel()
    {
        buttons = [.. GameConstants.Countries.Select((country, row) => new CountrySelectButton(country, () => TurnTo(row)))];
        var rows = new Column(0).With(buttons.Select(button => button.Sized(0, RowHeight))).Padded(0, (WheelHeight - RowHeight) / 2);
        view = new ScrollView(rows) { SnapStep = RowHeight, FadeLength = 24 };
        Add(view);
    }

    /// <summary>The one on which the wheel will come to rest.</summary>
    public GameConstants.Country Country => buttons[ChosenRow].Country;

    /// <summary>Told when Enter or the right arrow is pressed: up and down belong to the wheel.</summary>
    public Action? OnNext { get; set; }

    /// <summary>Told when the left arrow is pressed.</summary>
    public Action? OnPrevious { get; set; }

    protected override (Rect Rect, float Radius) Outline => (Area, 22);

    protected override float StateScale => 1;

    private int ChosenRow => Math.Clamp((int)MathF.Round(view.Destination / RowHeight), 0, buttons.Count - 1);

    /// <summary>The wheel must be on the screen.</summary>
    public void Show(int flag)
        => view.ScrollTo(GameConstants.Countries.IndexOf(GameConstants.CountryForFlag(flag)) * RowHeight, atOnce: true);

    protected override bool OnKey(Key key)
    {
        switch (key)
        {
            case Key.Up when ChosenRow > 0:
                TurnTo(ChosenRow - 1);
                return true;
            case Key.Down when ChosenRow < buttons.Count - 1:
                TurnTo(ChosenRow + 1);
                return true;
            case Key.Enter or Key.Space or Key.Right:
                OnNext?.Invoke();
                return true;
            case Key.Left:
                OnPrevious?.Invoke();
                return true;
            default:
                return false;
        }
    }

    protected override void ArrangeChildren()
    {
        for (var row = 0; row < buttons.Count; row++)
            buttons[row].ShowAtDistance(Math.Abs(row - view.Position / RowHeight));
        base.ArrangeChildren();
    }

    protected override void Draw(Canvas canvas)
    {
        canvas.Box(Area, Boxes.Glass.Rounded(22));
        var plate = Rect.Around(Area.Center, new Vector2(Area.Width - 24, RowHeight + 4));
        canvas.Box(plate, Boxes.White.Rounded(18));
        canvas.Sprite("check", Rect.Around(new Vector2(plate.Right - 38, plate.Center.Y), new Vector2(36)), ButtonKind.Green.Bottom);
    }

    private void TurnTo(int row)
    {
        PlaySound("wheel tick");
        view.ScrollTo(row * RowHeight);
    }
}
