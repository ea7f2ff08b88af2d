/*
 * Feeds device events into Devices and checks the touches, keystrokes and axes that Input shows
 * after the next Step. Events gather between frames, so the order of event calls and Steps is what
 * each test is about. Fingers, the mouse and, once LaneKeys has been started, lane keys all appear
 * as touches with small finger numbers. Read and StepOne turn the touches of a frame into
 * something easy to compare.
 */
namespace Velmo.Engine.Tests;

public class InputTests : GameTest
{
    private InputDevices Devices => Game.Devices;

    [Fact]
    public void Each_press_keeps_the_time_at_which_the_device_saw_it()
    {
        Step();
        // The device's own numbers 7 and 9 become the fingers 0 and 1, in the order of the
        // presses.
        Devices.Press(new Vector2(10, 20), 0.017001, PointerDevice.Finger, 7);
        Devices.Press(new Vector2(30, 40), 0.018002, PointerDevice.Finger, 9);
        Devices.Release(0.019003, PointerDevice.Finger, 7);
        Step();
        Assert.Equal(["0 Began <10, 20> 17001", "1 Began <30, 40> 18002"], Read());

        // The short tap lay whole between two frames; its end follows in a frame of its own.
        Devices.Move(new Vector2(33, 44), 0.034004, PointerDevice.Finger, 9);
        Step();
        Assert.Equal(["0 Ended <10, 20> 19003", "1 Moved <33, 44> 34004"], Read());
        Assert.Equal(new Vector2(3, 4), Input.Touches[1].Movement);

        // Finger 0 is free again and goes to the new press, though finger 1 is still down. A
        // resting touch carries the time of the frame instead: four steps of 1/60 s are 66667
        // microseconds.
        Devices.Press(new Vector2(50, 60), 0.051005, PointerDevice.Finger, 8);
        Step();
        Assert.Equal(["1 Stationary <33, 44> 66667", "0 Began <50, 60> 51005"], Read());
    }

    [Fact]
    public void The_pressed_mouse_is_one_touch_until_it_is_let_go()
    {
        // A mouse that moves without a pressed button makes no touch.
        Devices.Move(new Vector2(5, 5));
        Step();
        Assert.Equal(0, Input.Touches.Length);

        Devices.Press(new Vector2(5, 5));
        var phases = new List<TouchPhase>();
        for (int frame = 0; frame < 60; frame++) phases.Add(StepOne().Phase);
        Devices.Release();
        phases.Add(StepOne().Phase);
        Assert.Equal([TouchPhase.Began, .. Enumerable.Repeat(TouchPhase.Stationary, 59), TouchPhase.Ended], phases);

        // A double click between two frames: one touch after the other, always finger 0.
        Devices.Press(new Vector2(5, 5));
        Devices.Release();
        Devices.Press(new Vector2(6, 6));
        Devices.Release();
        // Four events came before one Step, but a touch shows one phase per frame, so they take
        // four frames.
        phases.Clear();
        for (int frame = 0; frame < 4; frame++) phases.Add(StepOne().Phase);
        Assert.Equal([TouchPhase.Began, TouchPhase.Ended, TouchPhase.Began, TouchPhase.Ended], phases);
        Step();
        Assert.Equal(0, Input.Touches.Length);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void A_lane_key_taps_in_its_frame_and_flicks_one_frame_later(int rate)
    {
        // At 254 dots per inch a centimetre is 100 pixels.
        Game.Display.Dpi = 254;
        // Before the lane keys are started, a key makes no touch. It is let go again because a key
        // still down at the start would count as held and not as a tap.
        Devices.KeyDown(Key.F);
        Step(1, 1.0 / rate);
        Assert.Equal(0, Input.Touches.Length);
        Devices.KeyUp(Key.F);

        Input.LaneKeys.Start([Key.D, Key.F], lane => new Vector2(lane * 100, 50));
        Devices.KeyDown(Key.F);
        // The repeat must not start a second tap; the single touch in each frame shows that it is
        // passed over.
        Devices.KeyDown(Key.F, isRepeat: true);
        var movements = new List<float>();
        for (int frame = 0; frame < 4; frame++)
        {
            if (frame == 3) Devices.KeyUp(Key.F);
            Step(1, 1.0 / rate);
            Touch touch = Assert.Single(Input.Touches.ToArray());
            // F is the second key, so its lane is 1 and its place (100, 50). Key touches have the
            // pointer -1 and do not count as pointers.
            Assert.Equal((0, -1, new Vector2(100, 50)), (touch.FingerId, touch.PointerId, touch.Position));
            // A flick has the same speed at all frame rates, so its movement grows with the length
            // of the frame: 2,000 pixels at 30 Hz, times 30 / 60, are 1,000.
            movements.Add(touch.Movement.Y * rate / 60);
        }

        // 10 cm are 1,000 pixels here, for a frame of 1/60 s.
        Assert.Equal([0, 1000, 0, 1000], movements.Select(it => MathF.Round(it)));
        Assert.Equal(0, Input.PointerCount);
    }

    /// <summary>Whoever goes on with a paused song has the key of a long note down before the keys play again.</summary>
    [Fact]
    public void A_lane_key_that_is_down_already_is_held_and_presses_nothing()
    {
        // The key goes down before Start, so there is neither a Began nor a flick, only a resting
        // touch until the key is released.
        Devices.KeyDown(Key.F);
        Step();
        Input.LaneKeys.Start([Key.D, Key.F], _ => default);
        for (int frame = 0; frame < 3; frame++)
        {
            Step();
            Touch held = Assert.Single(Input.Touches.ToArray());
            Assert.Equal((TouchPhase.Stationary, Vector2.Zero), (held.Phase, held.Movement));
        }

        Devices.KeyUp(Key.F);
        Step();
        Assert.Equal(TouchPhase.Ended, Assert.Single(Input.Touches.ToArray()).Phase);
    }

    /// <summary>A finger strikes out and leaves within a frame; a key does so by its release, or by its press if the tap was short.</summary>
    [Fact]
    public void A_movement_keeps_the_time_at_which_it_began()
    {
        Input.LaneKeys.Start([Key.D, Key.F], _ => default);
        Devices.Press(default, 0.001, PointerDevice.Finger, 7);
        Devices.KeyDown(Key.D, 0.002);
        Step();
        // F goes down one frame after D, so its flick falls into the frame in which both are
        // released. F therefore keeps its press time, 0.018, while the flick of D is over and a
        // new one begins at its release, 0.038.
        Devices.KeyDown(Key.F, 0.018);
        Step();
        Devices.Move(new Vector2(0, 50), 0.035, PointerDevice.Finger, 7);
        // The second move does not shift the start: MoveTime stays at 0.035, and Time goes on to
        // the release at 0.037.
        Devices.Move(new Vector2(0, 90), 0.036, PointerDevice.Finger, 7);
        Devices.Release(0.037, PointerDevice.Finger, 7);
        Devices.KeyUp(Key.D, 0.038);
        Devices.KeyUp(Key.F, 0.039);
        Step();
        Assert.Equal([(0.035, 0.037), (0.038, 0.038), (0.018, 0.039)], Input.Touches.ToArray().Select(it => (it.MoveTime, it.Time)));
    }

    [Fact]
    public void What_is_held_is_cancelled_when_the_window_loses_the_hand()
    {
        Input.LaneKeys.Start([Key.F], _ => default);
        Devices.Press(new Vector2(5, 5));
        Devices.KeyDown(Key.F);
        Step(3);
        Devices.KeyUp(Key.F); // The system lets keys go just before it tells that the focus is lost.
        Devices.CancelAll();
        Step();
        // Although its release came first, the key is cancelled and not ended. Both carry the time
        // of the cancelling, three frames or 50000 microseconds.
        Assert.Equal(["0 Cancelled <5, 5> 50000", "1 Cancelled <0, 0> 50000"], Read());
        // The late release of a press that was already cancelled must not bring the touch back.
        Devices.Release();
        Step();
        Assert.Equal(0, Input.Touches.Length);
    }

    [Fact]
    public void Whoever_touched_last_plays_unless_that_was_cancelled()
    {
        // A cancelled tap leaves the answer as it was. No Step is needed, for AreFingers follows
        // the events at once.
        Tap(PointerDevice.Finger, isCancelled: true);
        Assert.False(Input.AreFingers);
        Tap(PointerDevice.Finger);
        Assert.True(Input.AreFingers);
        Tap(PointerDevice.Mouse);
        Assert.False(Input.AreFingers);

        void Tap(PointerDevice device, bool isCancelled = false)
        {
            Devices.Press(Vector2.One, device: device);
            Devices.Release(device: device, isCancelled: isCancelled);
        }
    }

    [Fact]
    public void Keys_and_typed_text_keep_their_order()
    {
        Devices.KeyDown(Key.Backspace);
        Devices.Type("音");
        Devices.KeyDown(Key.Right);
        Step();
        // Typed text and keys share one list; an entry without text is shown by the name of its
        // key.
        Assert.Equal(["Backspace", "音", "Right"], Input.Keystrokes.ToArray().Select(it => it.Text ?? it.Key.ToString()));
        Assert.True(Input.WentDown(Key.Right));
        Assert.Equal(Vector2.UnitX, Input.Axes);
        Step();
        // WentDown holds for the one frame of the press, IsHeld until the key is released.
        Assert.False(Input.WentDown(Key.Right));
        Assert.True(Input.IsHeld(Key.Right));
    }

    /// <summary>
    /// Gives times in whole microseconds, so that they can be compared as text without rounding
    /// errors.
    /// </summary>
    private static IEnumerable<string> Read() =>
        Input.Touches.ToArray().Select(it => $"{it.FingerId} {it.Phase} {it.Position} {Math.Round(it.Time * 1e6)}");

    /// <summary>
    /// Steps one frame and demands exactly one touch, with finger and pointer 0, so a second or
    /// renumbered touch fails in the frame where it appears.
    /// </summary>
    private Touch StepOne()
    {
        Step();
        Touch touch = Assert.Single(Input.Touches.ToArray());
        Assert.Equal((0, 0), (touch.FingerId, touch.PointerId));
        return touch;
    }
}
