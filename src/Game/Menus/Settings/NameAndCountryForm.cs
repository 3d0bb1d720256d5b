/*
 * Lays out the name field, the country wheel and the DONE button, and links their keyboard focus
 * in both directions between field and wheel. Show fills the form, and the choices are read back
 * through Input and Wheel. The nested NameInput imitates a selected placeholder, which the first
 * typed text replaces as a whole.
 */
namespace Vantaro;

/// <summary>A name field, the wheel of countries and DONE, one under the other. Enter leads from each to the next.</summary>
public sealed class NameAndCountryForm : Widget
{
    private readonly NameInput input;

    public NameAndCountryForm(string placeholder, Action onDone)
    {
        var done = new Button("DONE", onDone, ButtonKind.Orange, "check");
        input = new NameInput(placeholder) { Name = "name", IsDefault = true, MaxLength = PlayerName.MaxLength };
        // The button and the field must exist before the wheel, whose callbacks bind to their
        // Focus methods right here. The field's link to the wheel can only follow afterwards.
        Wheel = new CountryWheel { Name = "countries", OnNext = done.Focus, OnPrevious = Input.Focus };
        Input.OnSubmit = Wheel.Focus;
        this.At(680, 108, 552, 584, Hang.Right).With(
            new Label("Your name", TextStyles.Outlined(22), Align.Start).At(4, 0, 544, 30),
            Input.At(0, 34, 552, 80),
            new Label("Your country", TextStyles.Outlined(22), Align.Start).At(4, 125, 544, 30),
            Wheel.At(0, 164, 552, 312),
            done.At(0, 500, 552, 84));
    }

    public TextInput Input => input;
    public CountryWheel Wheel { get; }

    public void Show(string name, int flag)
    {
        input.Show(name);
        Wheel.Show(flag);
    }

    /// <summary>The placeholder is shown selected, as in any text field: typing or deleting replaces all of it.</summary>
    private sealed class NameInput(string placeholder) : TextInput
    {
        private static readonly BoxStyle Selection = new(Color.Hex(0xBBD4FF), 8);

        /// <summary>
        /// Tells the untouched placeholder from the same text typed by the player, which must not
        /// be replaced.
        /// </summary>
        private bool isEdited;

        private bool IsSelected => !isEdited && Text == placeholder;

        /// <summary>
        /// Resetting isEdited makes a placeholder count as selected again; any other name is never
        /// selected, since IsSelected compares the text.
        /// </summary>
        public void Show(string name) => (Text, isEdited) = (name, false);

        protected override bool OnText(string text)
        {
            // The placeholder has to go before the base class adds the text: with "Player" as
            // placeholder, typing A gives A and not PlayerA.
            Edit();
            return base.OnText(text);
        }

        protected override bool OnKey(Key key)
        {
            if (key is Key.Backspace or Key.Delete)
                Edit();
            // Moving the cursor ends the selection but keeps the text, so the placeholder can be
            // edited like any other name.
            isEdited |= key is Key.Left or Key.Right or Key.Home or Key.End;
            return base.OnKey(key);
        }

        protected override void Draw(Canvas canvas)
        {
            base.Draw(canvas);
            if (IsSelected && HasFocus)
                canvas.Box(new Rect(Label.Bounds.X - 6, 14, Label.Layout.Size.X + 12, Area.Height - 28), Selection);
        }

        private void Edit()
        {
            if (IsSelected)
            {
                Text = "";
                OnChange?.Invoke(Text);
            }
            isEdited = true;
        }
    }
}
