using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Vantaro.Desktop;

/// <summary>A window with an OpenGL 3.3 context. An offscreen one is never seen, and on Linux needs no display.</summary>
public sealed unsafe class Window : IDisposable
{
    private const float CommonFrameRate = 60;
    private const int CoreProfile = 1;
    private const float LargestShareOfDisplay = 0.9f;
    private const float SmallestScale = 0.5f;

    private readonly SDL_Window* handle;
    private readonly SDL_GLContextState* context;
    private readonly bool waitsForDisplay;
    private ulong lastPresented;

    /// <param name="size">None for one that suits the display.</param>
    public Window(Screen? size, bool isOffscreen)
    {
        IsOffscreen = isOffscreen;
        StartVideo(isOffscreen);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, CoreProfile);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        var (width, height) = size ?? (isOffscreen ? Screen.Design : SizeForDisplay());
        handle = SDL_CreateWindow("Vantaro", width, height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | (isOffscreen ? SDL_WindowFlags.SDL_WINDOW_HIDDEN : SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY));
        context = handle == null ? null : SDL_GL_CreateContext(handle);
        if (context == null)
            throw new StartException($"Vantaro needs OpenGL 3.3, but could not get it: {SDL_GetError()}") { NeedsMessageBox = !isOffscreen };

        SDL_SetWindowMinimumSize(handle, 64, 64);
        if (!isOffscreen)
            WindowIcon.Set(handle);
        waitsForDisplay = !isOffscreen && SDL_GL_SetSwapInterval(1);
        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
    }

    public GL Gl { get; }

    public bool IsOffscreen { get; }

    public Screen Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(handle, &width, &height);
            return new(Math.Max(1, width), Math.Max(1, height));
        }
    }

    /// <summary>The mouse is told in window units, which on a dense display are larger than pixels.</summary>
    public float PixelsPerUnit => SDL_GetWindowPixelDensity(handle);

    public bool IsFullScreen
    {
        get => (SDL_GetWindowFlags(handle) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set => SDL_SetWindowFullscreen(handle, value);
    }

    public bool TakesText
    {
        get => SDL_TextInputActive(handle);
        set
        {
            if (value != TakesText)
                _ = value ? SDL_StartTextInput(handle) : SDL_StopTextInput(handle);
        }
    }

    /// <summary>Shows what was drawn, and waits for the next frame's turn where the display doesn't.</summary>
    public void Present(bool isVisible)
    {
        if (isVisible)
            SDL_GL_SwapWindow(handle);
        var shortestFrame = (ulong)(1e9f / (isVisible && waitsForDisplay ? HighestFrameRate() : CommonFrameRate));
        var passed = SDL_GetTicksNS() - lastPresented;
        if (passed < shortestFrame)
            SDL_DelayPrecise(shortestFrame - passed);
        lastPresented = SDL_GetTicksNS();
    }

    public static void OpenInBrowser(Uri address) => SDL_OpenURL(address.AbsoluteUri);

    public static void CopyToClipboard(string text) => SDL_SetClipboardText(text);

    /// <summary>A message box without a window of the game. Where there is no display, nothing happens.</summary>
    public static void ShowNotice(string message)
        => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, "Vantaro", message, null);

    public void ShowError(string message)
    {
        Console.Error.WriteLine(message);
        if (!IsOffscreen)
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Vantaro", message, handle);
    }

    public void Dispose()
    {
        // Under X11, one that is destroyed in full screen, or hidden on the way there or back, can end the game with an error.
        SDL_SyncWindow(handle);
        SDL_HideWindow(handle);
        Gl.Dispose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(handle);
        SDL_Quit();
    }

    /// <summary>In window units. Where the system itself makes these larger than pixels, the display's scale is 1.</summary>
    private static Screen SizeForDisplay()
    {
        var display = SDL_GetPrimaryDisplay();
        var scale = Math.Max(1, SDL_GetDisplayContentScale(display));
        SDL_Rect room;
        // Of several displays, a window manager may name another one's room: nothing or a strip is left of it here.
        if (SDL_GetDisplayUsableBounds(display, &room) && new Screen(room.w, room.h).Scale is > SmallestScale and var largest)
            scale = Math.Min(scale, LargestShareOfDisplay * largest);
        return new((int)MathF.Round(Screen.Design.Width * scale), (int)MathF.Round(Screen.Design.Height * scale));
    }

    /// <summary>A driver may ignore the display's pace and not tell. The margin keeps a display that sets it from being held up.</summary>
    private float HighestFrameRate()
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(handle));
        // Virtual displays may name no rate, or 1 Hz.
        return 1.2f * Math.Max(CommonFrameRate, mode == null ? 0 : mode->refresh_rate);
    }

    private static void StartVideo(bool isOffscreen)
    {
        // Left to itself, SDL falls back to drawing offscreen on Linux: the game would run and nobody would see it.
        // That driver needs EGL, which other systems lack; there a hidden window takes its place.
        if (OperatingSystem.IsLinux())
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, isOffscreen ? "offscreen" : "x11,wayland");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        if (SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            return;
        throw new StartException(isOffscreen
            ? $"Vantaro could not start drawing: {SDL_GetError()}"
            : $"Vantaro needs a display to open its window, and there is none. Without one, try: {ProgramNames.Game} --screenshot picture.png");
    }
}
