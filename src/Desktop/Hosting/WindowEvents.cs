/*
 * Drains SDL's event queue on each call of PostTo and sends an event one of two ways. InputOf
 * turns it into an InputEvent for the app's input; an event for which it gives null goes to
 * HandleWindowEvent, which may quit, suspend, drop focus or switch full screen. Once the queue is
 * empty, the app learns the window's size, and its wishes about text and the screen saver are
 * carried out. Between calls the fingers list remembers who is touching: Touch fills it, and
 * losing focus empties it.
 */
using SDL;
using static SDL.SDL3;
using static SDL.SDL_EventType;
using static SDL.SDL_Scancode;

namespace Vantaro.Desktop;

/// <summary>Turns the window's events into a game's input, in their order and each with its time.</summary>
public sealed unsafe class WindowEvents(Window window)
{
    /// <summary>The fingers that are down. A finger's pointer number is its place here plus one.</summary>
    private readonly List<SDL_FingerID?> fingers = [];

    public void PostTo(App app)
    {
        SDL_Event next;
        while (SDL_PollEvent(&next))
        {
            // The second argument is the event's age in seconds: a timestamp 8,000,000 ns ago
            // gives 0.008. Converting to double before subtracting keeps unsigned ticks from
            // wrapping round, and Max turns a timestamp ahead of the clock into 0.
            if (InputOf(next) is { } input)
                app.Input.Post(input, Math.Max(0, ((double)SDL_GetTicksNS() - next.common.timestamp) / 1e9));
            else
                HandleWindowEvent(next, app);
        }
        app.Screen = window.Size;
        // IsPaste reads this property inside the loop above, so what is set here first counts for
        // the events of a later call.
        window.TakesText = app.Input.WantsText;
        // Equal values mean a mismatch: awake wanted with the saver on, or not wanted with it off.
        // Otherwise SDL is left alone.
        if (app.KeepsScreenAwake == SDL_ScreenSaverEnabled())
            _ = app.KeepsScreenAwake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
    }

    private void HandleWindowEvent(SDL_Event next, App app)
    {
        switch (next.Type)
        {
            case SDL_EVENT_QUIT:
                app.RequestQuit();
                break;
            case SDL_EVENT_WINDOW_MINIMIZED or SDL_EVENT_WILL_ENTER_BACKGROUND:
                app.SetSuspended(true);
                break;
            case SDL_EVENT_WINDOW_RESTORED or SDL_EVENT_WINDOW_MAXIMIZED or SDL_EVENT_DID_ENTER_FOREGROUND:
                app.SetSuspended(false);
                break;
            case SDL_EVENT_WINDOW_FOCUS_LOST:
                app.LoseFocus();
                // A finger that is still held has no place from here on, so Touch drops its moves
                // and its release until it is put down anew.
                fingers.Clear();
                break;
            // F11 arrives here only because KeyOf has no entry for it; a key that gets one there
            // is consumed as input instead.
            case SDL_EVENT_KEY_DOWN when next.key.scancode == SDL_SCANCODE_F11 && !next.key.repeat:
                window.IsFullScreen = !window.IsFullScreen;
                break;
        }
    }

    /// <summary>
    /// The order of the arms matters: a paste must be tested before the plain key press, or Ctrl+V
    /// would arrive as the key V and not as the clipboard's text.
    /// </summary>
    private InputEvent? InputOf(SDL_Event next) => next.Type switch
    {
        SDL_EVENT_MOUSE_BUTTON_DOWN when next.button.Button == SDLButton.SDL_BUTTON_LEFT
            => InputEvent.Down(Pixels(next.button.x, next.button.y)),
        SDL_EVENT_MOUSE_BUTTON_UP when next.button.Button == SDLButton.SDL_BUTTON_LEFT
            => InputEvent.Up(Pixels(next.button.x, next.button.y)),
        SDL_EVENT_MOUSE_MOTION => InputEvent.Move(Pixels(next.motion.x, next.motion.y)),
        SDL_EVENT_MOUSE_WHEEL => InputEvent.Wheel(Pixels(next.wheel.mouse_x, next.wheel.mouse_y), new(next.wheel.x, next.wheel.y)),
        SDL_EVENT_FINGER_DOWN => Touch(InputKind.PointerDown, next.tfinger),
        SDL_EVENT_FINGER_MOTION => Touch(InputKind.PointerMove, next.tfinger),
        SDL_EVENT_FINGER_UP => Touch(InputKind.PointerUp, next.tfinger),
        SDL_EVENT_FINGER_CANCELED => Touch(InputKind.PointerCancel, next.tfinger),
        SDL_EVENT_KEY_DOWN when IsPaste(next.key) => InputEvent.Typed(SDL_GetClipboardText() ?? ""),
        SDL_EVENT_KEY_DOWN => KeyEvent(next.key.repeat ? InputKind.KeyRepeat : InputKind.KeyDown, next.key.scancode),
        SDL_EVENT_KEY_UP => KeyEvent(InputKind.KeyUp, next.key.scancode),
        SDL_EVENT_TEXT_INPUT => InputEvent.Typed(next.text.GetText() ?? ""),
        _ => null,
    };

    private bool IsPaste(SDL_KeyboardEvent press) => window.TakesText && press.key switch
    {
        SDL_Keycode.SDLK_V => (press.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0,
        SDL_Keycode.SDLK_INSERT => (press.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0,
        _ => false,
    };

    /// <summary>
    /// Mouse positions come in window units: at 2 pixels per unit, (100, 50) becomes (200, 100).
    /// </summary>
    private Vector2 Pixels(float x, float y) => new Vector2(x, y) * window.PixelsPerUnit;

    private InputEvent? Touch(InputKind kind, SDL_TouchFingerEvent finger)
    {
        if (kind == InputKind.PointerDown && !fingers.Contains(finger.fingerID))
        {
            // The lowest free place is reused, and places are never removed singly, so held
            // fingers keep their numbers. With A and B down, lifting A leaves [null, B]; a new
            // finger C becomes pointer 1 while B stays 2.
            if (!fingers.Contains(null))
                fingers.Add(null);
            fingers[fingers.IndexOf(null)] = finger.fingerID;
        }

        var place = fingers.IndexOf(finger.fingerID);
        if (place < 0)
            return null;
        // SDL gives finger positions as fractions of the window, so they are scaled by its size
        // and not by Pixels: 0.5 across a width of 1920 is 960.
        var touch = new InputEvent(kind) { Pointer = place + 1, Position = new Vector2(finger.x, finger.y) * window.Size.Size };
        // The place is freed only now, after the ending touch has taken its number from it.
        if (touch.EndsPress)
            fingers[place] = null;
        return touch;
    }

    private static InputEvent? KeyEvent(InputKind kind, SDL_Scancode code)
        => KeyOf(code) is var key and not Key.None ? new InputEvent(kind) { Key = key } : null;

    /// <summary>
    /// Scancodes name places on the keyboard, whatever its layout. The letters rely on Key running
    /// from A to Z without gaps, as SDL's codes do: C is Key.A + 2.
    /// </summary>
    private static Key KeyOf(SDL_Scancode code) => code switch
    {
        >= SDL_SCANCODE_A and <= SDL_SCANCODE_Z => Key.A + (code - SDL_SCANCODE_A),
        SDL_SCANCODE_ESCAPE or SDL_SCANCODE_AC_BACK => Key.Escape,
        SDL_SCANCODE_RETURN or SDL_SCANCODE_KP_ENTER => Key.Enter,
        SDL_SCANCODE_SPACE => Key.Space,
        SDL_SCANCODE_TAB => Key.Tab,
        SDL_SCANCODE_BACKSPACE => Key.Backspace,
        SDL_SCANCODE_DELETE => Key.Delete,
        SDL_SCANCODE_HOME => Key.Home,
        SDL_SCANCODE_END => Key.End,
        SDL_SCANCODE_PAGEUP => Key.PageUp,
        SDL_SCANCODE_PAGEDOWN => Key.PageDown,
        SDL_SCANCODE_LEFT => Key.Left,
        SDL_SCANCODE_RIGHT => Key.Right,
        SDL_SCANCODE_UP => Key.Up,
        SDL_SCANCODE_DOWN => Key.Down,
        SDL_SCANCODE_LSHIFT or SDL_SCANCODE_RSHIFT => Key.Shift,
        _ => Key.None,
    };
}
