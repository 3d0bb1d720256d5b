/*
 * Turns pointer and wheel events into presses, drags, scrolls and hovering. Press claims one
 * pointer and may remember both a control and the list around it. Drag feeds the control until the
 * movement makes the list scroll, which ends the press without a click. Release, reached by up,
 * cancel, a new press or Advance, clears both.
 */
namespace Vantaro.Engine;

/// <summary>Follows the one pointer that works the widgets. A press that moves far enough in a list becomes a scroll.</summary>
internal sealed class PointerRouter(UserInterface ui)
{
    private const float DragDistance = 10;

    private int? held;
    private Vector2 start;
    private Vector2 last;
    private Control? pressed;
    private Control? hovered;
    private ScrollView? scroll;

    /// <returns>Whether the widgets have taken the event.</returns>
    public bool Take(in InputEvent input)
    {
        var point = input.Position / ui.PixelsPerUnit;
        if (input.Kind == InputKind.Wheel)
            return Turn(point, input.Scroll);
        if (input.Kind == InputKind.PointerDown)
            return Press(input, point);

        if (input.Pointer != held)
        {
            // Only pointer 0 hovers, and only while no press is being followed.
            if (held is null && input is { Kind: InputKind.PointerMove, Pointer: 0 })
                Hover(point);
            return false;
        }
        // An up drags first too, so that IsPressed is up to date when the click is decided below.
        if (input.Kind != InputKind.PointerCancel)
            Drag(point);
        if (input.EndsPress)
            Release(isClick: input.Kind == InputKind.PointerUp && pressed is { IsPressed: true });
        return true;
    }

    /// <summary>Lets go of what has left the screen or was switched off under the pointer.</summary>
    public void Advance()
    {
        if (held is not null && (ui.IsInputBlocked || pressed is { CanAct: false } || scroll is { IsShown: false }))
            Release(isClick: false);
        if (hovered is { CanAct: false })
            SetHovered(null);
    }

    private bool Press(in InputEvent input, Vector2 point)
    {
        ui.Focus.HideRing();
        if (ui.IsInputBlocked)
            return true;
        if (ui.WidgetAt(point) is not { } hit)
            return false;
        // A second pointer over a widget is swallowed but doesn't replace the first.
        if (held is not null && held != input.Pointer)
            return true;

        // If the same pointer goes down again without an up, its old press ends here without a
        // click.
        Release(isClick: false);
        held = input.Pointer;
        start = point;
        last = point;
        scroll = hit is Control { KeepsDrags: true } ? null : hit as ScrollView ?? hit.FindParent<ScrollView>();
        // A touch that stops a flying list is not meant for the row that happens to pass under it.
        var stopsFlight = scroll?.Grab() ?? false;
        if (hit is Control { IsEnabled: true } control && !stopsFlight && !ui.IsHasty(input, control))
        {
            pressed = control;
            control.Focus();
            control.IsPressed = true;
            control.OnPointerDown(control.ToLocal(point));
        }
        return true;
    }

    private void Drag(Vector2 point)
    {
        // Movement across the list's axes doesn't count, and exactly 10 units along them is still
        // a press. Once the list is dragged the threshold no longer applies.
        if (scroll is not null && (scroll.IsDragged || ((point - start) * scroll.Axes).Length() > DragDistance))
        {
            LetGo(isClick: false);
            // At the first step last is still the press point, so the list also catches up on the
            // distance that the threshold held back.
            scroll.DragBy(scroll.ToLocal(point) - scroll.ToLocal(last));
            last = point;
        }
        else if (pressed is not null)
        {
            // Sliding off the control clears IsPressed and sliding back sets it again, so letting
            // go outside is no click.
            pressed.IsPressed = pressed.KeepsDrags || ui.WidgetAt(point) == pressed;
            pressed.OnPointerMove(pressed.ToLocal(point));
        }
    }

    private void Release(bool isClick)
    {
        scroll?.Release();
        (held, scroll) = (null, null);
        LetGo(isClick);
    }

    private void LetGo(bool isClick)
    {
        if (pressed is not { } control)
            return;
        // Cleared before the control is told, so a nested call finds no press to end twice.
        pressed = null;
        control.IsPressed = false;
        control.OnPointerUp(isClick && control.CanAct);
    }

    private void Hover(Vector2 point)
    {
        // A move event at an unchanged point leaves the focus ring alone.
        if (point != last)
            ui.Focus.HideRing();
        last = point;
        SetHovered(ui.WidgetAt(point) as Control);
    }

    private void SetHovered(Control? control)
    {
        hovered?.IsHovered = false;
        hovered = control;
        hovered?.IsHovered = true;
    }

    private bool Turn(Vector2 point, Vector2 notches)
    {
        var hit = ui.WidgetAt(point);
        // While input is blocked nothing scrolls, yet the event still counts as taken over a
        // widget.
        if (!ui.IsInputBlocked)
            (hit as ScrollView ?? hit?.FindParent<ScrollView>())?.TurnWheel(notches.X - notches.Y);
        return hit is not null;
    }
}
