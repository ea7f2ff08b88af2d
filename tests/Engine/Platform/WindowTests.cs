/*
 * Runs the real window loop with a GameLoop and feeds it events through SDL's queue. Play hooks
 * one action into the end of each frame, so what an action pushes is handled before the next one
 * looks at the result. When the actions are used up it asks the window to close, which lets Run
 * return. The shutdown test goes without Play, because there a signal has to end the loop.
 */
using System.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace Velmo.Engine.Tests.Platform;

/// <summary>A real window on a display that nobody sees. Events take the way that those of the system take.</summary>
public sealed unsafe class WindowTests : IDisposable
{
    private readonly Window window = new("test", 800, 450, offscreen: true);
    /// <summary>
    /// Events are stamped on the same clock, which lets the press test work out stamps from the
    /// start of the loop.
    /// </summary>
    private readonly GameLoop game = new(() => Window.Now);

    public void Dispose()
    {
        game.Dispose();
        window.Dispose();
    }

    [Fact]
    public void A_press_keeps_its_time_stamp_from_the_window_to_the_component()
    {
        // SinceStart turns a clock time into game time, so for 0 it gives minus the start.
        double start = -game.SinceStart(0);
        // SDL stamps are in nanoseconds: these lie 0.123456789 s and 0.124000111 s after the
        // start.
        ulong[] stamps = [(ulong)(start * 1e9) + 123_456_789, (ulong)(start * 1e9) + 124_000_111];
        var log = new List<(double, Vector2)>();
        Play(
            () =>
            {
                Push(new SDL_Event { button = Button(stamps[0], 100, 50, true) });
                Push(new SDL_Event { button = Button(stamps[1], 100, 50, false) });
            },
            () => log.Add((Input.Touches[0].Time, Input.Touches[0].Position)),
            () => log.Add((Input.Touches[0].Time, Input.Touches[0].Position)));

        // Press and release were pushed in the same frame, yet each gets a frame of its own, so a
        // quick tap is not lost. The height turns from 50 below the top into 450 - 50 = 400 above
        // the bottom.
        Assert.Equal([(0.123457, new Vector2(100, 400)), (0.124, new Vector2(100, 400))], log.Select(it => (Math.Round(it.Item1, 6), it.Item2)));
    }

    [Fact]
    public unsafe void Composed_text_shows_in_the_field_and_is_then_written()
    {
        SceneObject at = new("field", isRect: true);
        InputField field = at.AddComponent<InputField>();
        field.Label = at.AddComponent<Text>();
        var log = new List<string>();
        // The events carry bare pointers to these texts, so the bytes have to stay in place until
        // the window has read them. That is why Play runs inside the block.
        fixed (byte* composed = "とり\0"u8, typed = "鳥\0"u8)
        {
            // A lambda may not use a pointer from a fixed statement, so the addresses travel as
            // numbers.
            nint first = (nint)composed, second = (nint)typed;
            Play(
                field.BeginEdit,
                () => Push(new SDL_Event { edit = new SDL_TextEditingEvent { type = SDL_EventType.SDL_EVENT_TEXT_EDITING, text = (byte*)first, start = -1 } }),
                () =>
                {
                    log.Add($"{field.Label.Content} {Input.TextEntry.CompositionCaret} '{field.Content}'");
                    Push(new SDL_Event { text = new SDL_TextInputEvent { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = (byte*)second } });
                },
                () => log.Add($"{field.Label.Content} '{field.Content}'"));
        }

        // While composing, the label shows the text but the content stays empty. With a start of
        // -1 the caret sits behind the two characters.
        Assert.Equal(["とり 2 ''", "鳥 '鳥'"], log);
    }

    [Fact]
    public void A_minimised_window_pauses_and_keeps_its_size()
    {
        var log = new List<string>();
        var listener = new SceneObject("listener").AddComponent<PauseListener>();
        listener.Heard = text => log.Add($"{text} {Screen.Width} x {Screen.Height}");
        Play(
            () =>
            {
                Push(new SDL_Event { window = Event(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED) });
                // No frame runs while the window is minimised, so no further action could bring it
                // back. Another thread has to push the event that wakes it.
                new Thread(static () =>
                {
                    Thread.Sleep(1000);
                    Push(new SDL_Event { window = Event(SDL_EventType.SDL_EVENT_WINDOW_RESTORED) });
                }).Start();
            },
            () => log.Add($"the pause is no frame: {Time.DeltaTime < 0.9f}"));
        // The second spent asleep must not show up in DeltaTime.
        Assert.Equal(["pause 800 x 450", "resume 800 x 450", "the pause is no frame: True"], log);
    }

    [Fact]
    public void A_system_that_slept_is_a_pause()
    {
        var log = new List<string>();
        new SceneObject("listener").AddComponent<PauseListener>().Heard = log.Add;
        DateTime now = DateTime.UnixEpoch;
        window.WallClock = () => now;
        // The wall clock jumps while the game runs on as usual. Two seconds pass as a slow frame,
        // eight hours bring a pause and a resume before the next action.
        Play(() => now += TimeSpan.FromSeconds(2), () => log.Add("only a hitch"), () => now += TimeSpan.FromHours(8), () => log.Add("awake"));
        Assert.Equal(["only a hitch", "pause", "resume", "awake"], log);
    }

    [Fact]
    public void A_new_size_reaches_the_game_and_F11_fills_the_screen()
    {
        var log = new List<string>();
        Play(
            () => SDL_SetWindowSize(SDL_GL_GetCurrentWindow(), 640, 480),
            () => log.Add($"{Screen.Width} x {Screen.Height}"),
            () => Push(new SDL_Event { key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, scancode = SDL_Scancode.SDL_SCANCODE_F11 } }),
            () => log.Add($"full: {Screen.IsFullScreen}"));
        Assert.Equal(["640 x 480", "full: True"], log);
    }

    /// <summary>A minimised one sleeps until something happens.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_shutdown_closes_the_window_instead_of_killing_the_game(bool isMinimised)
    {
        var log = new List<string>();
        game.Display.Closing += () => log.Add("saved");
        game.FrameEnd.Join(() =>
        {
            // More frames may end before the signal arrives, and it should be sent only once.
            if (log.Count > 0) return;
            log.Add("asked");
            // Pushed ahead of the signal, so that in this case the signal has to wake a sleeping
            // window.
            if (isMinimised) Push(new SDL_Event { window = Event(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED) });
            using Process kill = Process.Start("kill", ["-TERM", $"{Environment.ProcessId}"]);
        });
        // The signal goes to the test process itself. That Run returns at all shows that it was
        // turned into an ordinary closing.
        window.Run(game);
        Assert.Equal(["asked", "saved"], log);
    }

    /// <summary>Runs the window's own loop, one action in each frame, then closes it as a user would.</summary>
    private void Play(params Action[] frames)
    {
        int frame = 0;
        game.FrameEnd.Join(() =>
        {
            if (frame < frames.Length) frames[frame++]();
            else Push(new SDL_Event { window = Event(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED) });
        });
        window.Run(game);
        // Fails if the window closed before each action had its turn.
        Assert.Equal(frames.Length, frame);
    }

    private static SDL_WindowEvent Event(SDL_EventType type) => new() { type = type };

    private static SDL_MouseButtonEvent Button(ulong time, float x, float y, bool down) => new()
    {
        type = down ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP,
        timestamp = time, button = 1, down = down, x = x, y = y,
    };

    private static void Push(SDL_Event it) => Assert.True(SDL_PushEvent(&it));

    private sealed class PauseListener : Component
    {
        /// <summary>
        /// Does nothing until a test sets it, so a pause that comes earlier finds something to
        /// call.
        /// </summary>
        public Action<string> Heard { get; set; } = static _ => { };

        protected override void OnPause() => Heard("pause");

        protected override void OnResume() => Heard("resume");
    }
}
