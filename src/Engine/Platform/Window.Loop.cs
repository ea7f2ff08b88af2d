using SDL;
using static SDL.SDL3;

namespace Velmo.Engine;

public sealed unsafe partial class Window
{
    private const double SteadyFrame = 1 / 60.0;

    /// <summary>No system tells that it slept, but the wall clock has gone on meanwhile. A shorter gap may be a hitch.</summary>
    private static readonly TimeSpan ShortestSleep = TimeSpan.FromSeconds(10);

    public Func<DateTime> WallClock { get; set; } = static () => DateTime.UtcNow;

    /// <summary>Of a run of so many frames; several while the scene is still being prepared.</summary>
    public bool IsLastFrame { get; private set; }

    /// <summary>Plays until the window is closed.</summary>
    /// <param name="frames">Or until so many frames have passed. Then each of them stands for 1/60 s, so that every run shows the same.</param>
    public void Run(GameLoop game, int? frames = null)
    {
        var pacer = new FramePacer(() => Now, static seconds => SDL_DelayPrecise((ulong)(seconds * 1e9)));
        using var device = new GraphicsDevice(FindFunction);
        using var end = new EndFromOutside();
        game.Graphics.Device = device;
        game.Present = Show;
        Measure(game.Display);

        // The first frame takes its time. A black window would look like a fault.
        device.SetTarget(null, game.Display.Width, game.Display.Height);
        device.Clear(Color.White);
        Show();
        DateTime lastFrame = WallClock();
        for (int frame = 0; !IsClosing && frame != frames;)
        {
            // First wait, then look: what the hand does meanwhile belongs into this frame.
            double passed = pacer.NextFrame(FrameRate(game.Display));
            ApplyTextEntry(game.Devices.TextEntry, game.Display); // Whatever was typed since a field opened is text already.
            TakeEvents(game);
            if (game.IsPaused && !IsClosing)
            {
                SDL_WaitEvent(null);
                pacer.Restart();
                lastFrame = WallClock();
                continue;
            }

            DateTime now = WallClock();
            if (now - lastFrame > ShortestSleep)
            {
                game.Pause();
                game.Resume();
                pacer.Restart();
                passed = SteadyFrame;
            }

            lastFrame = now;

            Apply(game.Display);
            IsLastFrame = frame + 1 == frames;
            game.Graphics.IsResting = finishOffscreen is not null && game.IsPreparing;
            game.Step(frames is null ? passed : SteadyFrame);
            if (!game.IsPreparing) frame++;
        }

        if (IsClosing) LetFinish(game);
        game.Graphics.Device = null;
    }

    /// <summary>Nobody sees it any more: the game hears that it ends, and for a moment other threads bring to an end what they do for it.</summary>
    private void LetFinish(GameLoop game)
    {
        const double patience = 2;
        const int quietFrames = 5; // One call may follow another.
        SDL_HideWindow(window);
        game.Resume();
        game.Graphics.IsResting = true;
        game.Display.Close();
        double end = Now + patience;
        for (int quiet = 0; quiet < quietFrames && Now < end; quiet = OtherThreads.AreBusy ? 0 : quiet + 1)
        {
            game.Step(0);
            if (OtherThreads.AreBusy) SDL_Delay(1);
        }
    }

    /// <summary>A driver may ignore vertical sync, above all on a display that nobody sees. Then the pacer holds the frames back.</summary>
    private double FrameRate(Display display) => display.HasVerticalSync ? RefreshRate * 1.1 : Math.Max(display.TargetFrameRate, 1);

    private void TakeEvents(GameLoop game)
    {
        SDL_Event it;
        while (SDL_PollEvent(&it)) Take(it, game);
    }

    private void Take(in SDL_Event it, GameLoop game)
    {
        switch (it.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                IsClosing = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED
                or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                Measure(game.Display);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN or SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                // The window manager may have switched by itself.
                applied.IsFullScreen = game.Display.IsFullScreen = it.Type == SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WILL_ENTER_BACKGROUND:
                game.Pause();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED
                or SDL_EventType.SDL_EVENT_DID_ENTER_FOREGROUND:
                game.Resume();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                game.Devices.CancelAll();
                game.Display.LoseFocus();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                game.Display.GainFocus();
                break;
            default:
                TakeInput(it, game.Devices, game.Display);
                break;
        }
    }

    private void Measure(Display display)
    {
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) return;
        int width, height;
        if (SDL_GetWindowSizeInPixels(window, &width, &height)) display.SetSize(width, height);
        display.Dpi = SDL_GetWindowDisplayScale(window) * Display.UnknownDpi;
    }
}
