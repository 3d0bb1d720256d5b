namespace Vantaro;

/// <summary>A name field, the wheel of countries and DONE, one under the other. Enter leads from each to the next.</summary>
public sealed class NameAndCountryForm : Widget
{
    /// <param name="placeholder">While the field holds this, the first letter typed replaces it.</param>
    public NameAndCountryForm(string placeholder, Action onDone)
    {
        var done = new Button("DONE", onDone, ButtonKind.Orange, "check");
        Input = new NameInput(placeholder) { Name = "name", IsDefault = true, MaxLength = PlayerName.MaxLength };
        Wheel = new CountryWheel { Name = "countries", OnNext = done.Focus, OnPrevious = Input.Focus };
        Input.OnSubmit = Wheel.Focus;
        this.At(680, 108, 552, 584, Hang.Right).With(
            new Label("Your name", TextStyles.Outlined(22), Align.Start).At(4, 0, 544, 30),
            Input.At(0, 34, 552, 80),
            new Label("Your country", TextStyles.Outlined(22), Align.Start).At(4, 125, 544, 30),
            Wheel.At(0, 164, 552, 312),
            done.At(0, 500, 552, 84));
    }

    public TextInput Input { get; }
    public CountryWheel Wheel { get; }

    public void Show(string name, int flag)
    {
        Input.Text = name;
        Wheel.Show(flag);
    }

    private sealed class NameInput(string placeholder) : TextInput
    {
        private string? lastTyped;

        protected override bool OnText(string text)
        {
            // Somebody who types the placeholder itself may go on after it.
            if (Text == placeholder && lastTyped != placeholder)
                Text = "";
            base.OnText(text);
            lastTyped = Text;
            return true;
        }
    }
}
