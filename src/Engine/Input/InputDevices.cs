using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// Where the window reports what the hands do, and a test presses in its place. The next frame shows it through <see cref="Input"/>.
/// Times are those of <see cref="FrameClock.RealTime"/>; none is now. Positions are pixels from the lower left corner.
/// </summary>
public sealed class InputDevices
{
    private const float CentimetersPerInch = 2.54f;
    private const float LaneFlickCentimeters = 10;

    private static readonly Key[] CommandKeys = [Key.LeftControl, Key.RightControl, Key.LeftSystem, Key.RightSystem];

    private readonly TouchTracker touches = new();
    private readonly HashSet<Key> held = [];
    private List<Keystroke> arriving = [];
    private List<Keystroke> keystrokes = [];
    private Vector2 arrivingWheel;
    private bool isNewPress;

    /// <summary>The first keystroke behind a click that came whole since the last frame.</summary>
    private int? firstBehindClick;

    internal InputDevices() => LaneKeys = new LaneKeys(touches, held);

    public LaneKeys LaneKeys { get; }

    public TextEntry TextEntry { get; } = new();

    internal SceneObject? Front { get; set; }

    internal IReadOnlyCollection<Key> Reserved { get; set; } = [];

    internal bool AreAtKeys { get; set; }

    /// <summary>The last frame in which somebody wanted to know of the arrow keys.</summary>
    internal long ArrowsWantedIn { get; set; } = -2;

    internal ReadOnlySpan<Touch> Touches => touches.Touches;

    internal ReadOnlySpan<Keystroke> Keystrokes => CollectionsMarshal.AsSpan(keystrokes);

    internal Vector2 PointerPosition { get; private set; }

    internal bool AreFingers { get; private set; }

    internal Vector2 Wheel { get; private set; }

    public void Press(Vector2 position, double? time = null, PointerDevice device = PointerDevice.Mouse, long deviceId = 0)
    {
        (PointerPosition, isNewPress) = (position, true);
        touches.Press(device, deviceId, position, SinceStart(time));
    }

    public void Move(Vector2 position, double? time = null, PointerDevice device = PointerDevice.Mouse, long deviceId = 0)
    {
        PointerPosition = position;
        touches.Move(device, deviceId, position, SinceStart(time));
    }

    public void Release(double? time = null, PointerDevice device = PointerDevice.Mouse, long deviceId = 0, bool isCancelled = false)
    {
        if (isNewPress) firstBehindClick ??= arriving.Count;
        if (!isCancelled) AreFingers = device == PointerDevice.Finger;
        touches.Release(device, deviceId, isCancelled ? TouchPhase.Cancelled : TouchPhase.Ended, SinceStart(time));
    }

    /// <summary>Lines, not pixels: up and right are positive.</summary>
    public void Scroll(Vector2 lines) => arrivingWheel += lines;

    public void KeyDown(Key key, double? time = null, char letter = '\0', bool isRepeat = false, char written = '\0')
    {
        double at = SinceStart(time);
        arriving.Add(new Keystroke(key, letter, null, isRepeat, at)
        {
            HasShift = held.Contains(Key.LeftShift) || held.Contains(Key.RightShift),
            IsCommand = held.Overlaps(CommandKeys),
            Written = written,
        });
        AreFingers = false;
        if (held.Add(key)) LaneKeys.Press(key, at);
    }

    public void KeyUp(Key key, double? time = null)
    {
        held.Remove(key);
        LaneKeys.Release(key, SinceStart(time));
    }

    public void Type(string text, double? time = null) => arriving.Add(new Keystroke(Key.None, '\0', text, false, SinceStart(time)));

    /// <summary>The window lost the hand's attention: whatever is pressed counts as let go, but as no click.</summary>
    public void CancelAll()
    {
        held.Clear();
        touches.CancelAll(SinceStart(null));
    }

    internal bool IsHeld(Key key) => held.Contains(key);

    /// <summary>What has arrived becomes the input of this frame, and stays the same until the next one.</summary>
    internal void FixFrame()
    {
        (keystrokes, arriving) = (arriving, keystrokes);
        arriving.Clear();
        if (firstBehindClick is { } first && first < keystrokes.Count)
        {
            // Its end is told in the next frame, and what was typed behind it as well: the click may open a field.
            arriving.AddRange(keystrokes.Skip(first));
            keystrokes.RemoveRange(first, keystrokes.Count - first);
        }

        (isNewPress, firstBehindClick) = (false, null);
        TextEntry.HasKeys = TextEntry.IsOn;
        (Wheel, arrivingWheel) = (arrivingWheel, Vector2.Zero);
        float flick = LaneFlickCentimeters / CentimetersPerInch * Screen.Dpi * Time.UnscaledDeltaTime * 60;
        touches.FixFrame(Time.RealtimeSinceStartup, flick);
    }

    private static double SinceStart(double? time) =>
        time is { } known ? GameLoop.Current.SinceStart(known) : Time.RealtimeSinceStartup;
}
