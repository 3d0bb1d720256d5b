/*
 * Shows a bench's controls in a drawer that a handle button opens and closes. Build runs over
 * bench.Controls once, so the controls must be there before the panel is added. The root starts
 * hidden; Update watches the input events and makes it visible for good at the first sign of a
 * mouse or a finger.
 */
namespace Vantaro.Workbench;

/// <summary>A bench's buttons, switches and sliders, in a drawer at the right edge. Only a mouse or a finger brings it into view.</summary>
public sealed class BenchPanel(Bench bench) : UiComponent(UiDepth.Tools)
{
    private const float RowHeight = 40;
    private const float Gap = 10;

    private readonly Panel drawer = new(16);
    private bool isPressed;

    protected override Widget Build()
    {
        var list = new Column(Gap).Padded(12, 12).With(bench.Controls.Select(MakeRow));
        // Neither the controls nor the handle may take the focus, so focus navigation stays in the
        // game under test.
        foreach (var control in list.Tree().OfType<Control>())
            control.IsFocusable = false;

        // Five controls give 5 * 50 + 18 = 268. From eleven on, the sum (568) passes the limit of
        // 560, and the list scrolls instead.
        var height = Math.Min(bench.Controls.Count * (RowHeight + Gap) + 18, 560);
        drawer.At(1048, 132, 224, height, Hang.TopRight).Add(new ScrollView(list) { FadeLength = 24 });
        var handle = Button.WithIcon("more", () => drawer.IsVisible = !drawer.IsVisible, ButtonKind.Navy)
            .At(1228, 90, 44, 32, Hang.TopRight);
        handle.IsFocusable = false;
        Root.IsVisible = false;
        return new Widget { drawer, handle };
    }

    protected override void Update()
    {
        foreach (var input in App.Input.Events)
        {
            // Must come before the hover test, which relies on the state after this event: a move
            // with the pointer held down is a drag and doesn't count as hovering.
            if (input.Kind is InputKind.PointerDown or InputKind.PointerUp)
                isPressed = input.Kind == InputKind.PointerDown;
            var isHover = input.Kind == InputKind.PointerMove && !isPressed;
            // Any event of a pointer above 0 is enough, but pointer 0 has to hover. With |=
            // nothing here hides the panel again.
            Root.IsVisible |= isHover || (input.IsPointer && input.Pointer > 0);
        }
    }

    private static Widget MakeRow(BenchControl control) => control switch
    {
        BenchSlider slider => MakeSlider(slider),
        BenchSwitch toggle => new Toggle(toggle.Text, toggle.IsOn, toggle.Change).Sized(0, RowHeight),
        _ => new Button(control.Text, ((BenchButton)control).Press, ButtonKind.Blue).Sized(0, RowHeight),
    };

    private static Column MakeSlider(BenchSlider slider)
    {
        var label = new Label(slider.Describe(slider.Value), TextStyles.Body(18), Align.Start);
        // The slider works in shares from 0 to 1, and Change turns a share back into the bench's
        // range. Max must differ from Min, since their difference is the divisor.
        var share = (slider.Value - slider.Min) / (slider.Max - slider.Min);
        return new Column(0) { label, new Slider(share, Change).Sized(0, 22) };

        void Change(float newShare)
        {
            var value = float.Lerp(slider.Min, slider.Max, newShare);
            label.Text = slider.Describe(value);
            slider.Change(value);
        }
    }
}
