using SDL;
using static SDL.SDL3;

namespace Velmo.Engine;

/// <summary>The game's one window with its OpenGL 3.3 context, which is current on the thread that made it.</summary>
public sealed unsafe partial class Window : IDisposable
{
    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly delegate* unmanaged<void> finishOffscreen;
    private (bool IsFullScreen, bool HasVerticalSync, bool StaysAwake) applied;

    /// <param name="width">In points, which are pixels on most displays.</param>
    /// <param name="offscreen">Draws without a display; everything else is as in a real window.</param>
    public Window(string title, int width, int height, bool offscreen = false)
    {
        if (offscreen) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        // Each device speaks for itself: no mouse made of fingers, no fingers made of the mouse.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_MOUSE_EVENTS, "0"u8);
        // Text that is still being composed stands in its field: see TextEntry.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        InputStamps.Prepare();
        Demand(SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO));

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);

        const SDL_WindowFlags flags =
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        window = SDL_CreateWindow(title, width, height, flags);
        Demand(window is not null);
        context = SDL_GL_CreateContext(window);
        Demand(context is not null);
        if (offscreen) finishOffscreen = (delegate* unmanaged<void>)FindFunction("glFinish");
        InputStamps.Begin();
        SDL_SetWindowMinimumSize(window, 320, 180);
        SDL_FlushEvents(SDL_EventType.SDL_EVENT_FIRST, SDL_EventType.SDL_EVENT_LAST); // Those of a window before this one.
        applied = (false, SDL_GL_SetSwapInterval(1), !SDL_ScreenSaverEnabled());
    }

    /// <summary>The user wants to leave.</summary>
    public bool IsClosing { get; private set; }

    /// <summary>Seconds on the clock by which the window's events are stamped.</summary>
    public static double Now => SDL_GetTicksNS() / 1e9;

    private double RefreshRate
    {
        get
        {
            SDL_DisplayMode* mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return mode is not null && mode->refresh_rate > 0 ? mode->refresh_rate : 60;
        }
    }

    /// <summary>A display of high density has several pixels for each point in which windows are measured.</summary>
    public void SetSizeInPixels(int width, int height)
    {
        float density = SDL_GetWindowPixelDensity(window);
        // Without a display, a window's picture keeps the size with which it was made.
        if (density is <= 0 or 1) return;
        SDL_SetWindowSize(window, (int)MathF.Round(width / density), (int)MathF.Round(height / density));
        SDL_SyncWindow(window);
    }

    /// <summary>A window larger than its display becomes smaller, with room for its frame.</summary>
    public void ShrinkToDisplay()
    {
        const float part = 0.94f;
        int width, height;
        SDL_Rect room;
        if (!SDL_GetWindowSize(window, &width, &height) || !SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &room)) return;
        float scale = MathF.Min((float)room.w / width, (float)room.h / height);
        if (scale >= 1) return;
        SDL_SetWindowSize(window, (int)(width * scale * part), (int)(height * scale * part));
        SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
        SDL_SyncWindow(window);
    }

    /// <summary>Where a function of the drawing context lies, by name; 0 when there is none.</summary>
    public nint FindFunction(string name) => SDL_GL_GetProcAddress(name);

    public void Show()
    {
        SDL_GL_SwapWindow(window);
        // Without a display nothing is swapped, and what was drawn would pile up in the driver.
        if (finishOffscreen is not null) finishOffscreen();
    }

    /// <summary>Lets this thread draw, or leaves that to another one.</summary>
    internal void SetDrawing(bool isHere) => Demand(SDL_GL_MakeCurrent(window, isHere ? context : null));

    public void Dispose()
    {
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private static void Demand(bool worked)
    {
        if (!worked) throw new InvalidOperationException($"There is no window: {SDL_GetError()}");
    }

    /// <summary>Carries out what the game wants of its display since the last frame.</summary>
    private void Apply(Display display)
    {
        var wanted = (display.IsFullScreen, display.HasVerticalSync, display.StaysAwake);
        if (wanted == applied) return;
        if (wanted.IsFullScreen != applied.IsFullScreen) SDL_SetWindowFullscreen(window, wanted.IsFullScreen);
        if (wanted.HasVerticalSync != applied.HasVerticalSync) SDL_GL_SetSwapInterval(wanted.HasVerticalSync ? 1 : 0);
        if (wanted.StaysAwake) SDL_DisableScreenSaver();
        else SDL_EnableScreenSaver();
        applied = wanted;
    }
}
