namespace Velmo.Engine;

/// <summary>What the hands did since the frame before. It stays the same through a frame.</summary>
public static class Input
{
    /// <summary>Every finger, mouse button and lane key that is held, began or ended.</summary>
    public static ReadOnlySpan<Touch> Touches => Front is null ? Devices.Touches : [];

    /// <summary>While there is one, hands reach nothing outside of it: others hear of no touch and no key.</summary>
    public static SceneObject? Front { get => Devices.Front.OrNone(); set => Devices.Front = value; }

    /// <summary>Fingers and pressed mouse, without lane keys.</summary>
    public static int PointerCount
    {
        get
        {
            int count = 0;
            foreach (Touch touch in Touches)
                if (touch.IsPointer) count++;
            return count;
        }
    }

    public static bool PointerWentDown
    {
        get
        {
            foreach (Touch touch in Touches)
                if (touch is { IsPointer: true, Phase: TouchPhase.Began }) return true;
            return false;
        }
    }

    /// <summary>Where the mouse is, pressed or not, or the finger that moved last.</summary>
    public static Vector2 PointerPosition => Devices.PointerPosition;

    /// <summary>Whether the hands are on the screen: the last press was neither a mouse's nor a key's. One that was cancelled is nobody's.</summary>
    public static bool AreFingers => Devices.AreFingers;

    /// <summary>Lines scrolled; up and right are positive. The wheel is no touch.</summary>
    public static Vector2 Wheel => Devices.Wheel;

    /// <summary>Keys and typed text in the order in which they came.</summary>
    public static ReadOnlySpan<Keystroke> Keystrokes => Devices.Keystrokes;

    /// <summary>Keys that somebody takes from <see cref="Keystrokes"/> for now. Nobody else hears of them.</summary>
    public static IReadOnlyCollection<Key> Reserved { get => Devices.Reserved; set => Devices.Reserved = value; }

    /// <summary>Whether the hands find their way by keys, and not by what they point at. Whoever leads them says so.</summary>
    public static bool AreAtKeys { get => Devices.AreAtKeys; set => Devices.AreAtKeys = value; }

    /// <summary>Whether the arrow keys do something here already: somebody has asked for them in this frame or the one before.</summary>
    public static bool ArrowsAreWanted => Devices.ArrowsWantedIn >= Time.Frame - 1;

    /// <summary>Right and up are positive, each −1 to 1: the arrow keys, or W, A, S and D. 0 while a text is being written.</summary>
    public static Vector2 Axes
    {
        get
        {
            Devices.ArrowsWantedIn = Time.Frame;
            return TextEntry.HasKeys || Front is not null || Reserved.Contains(Key.Up) ? Vector2.Zero : new(
                Axis(Key.Right, Key.D) - Axis(Key.Left, Key.A),
                Axis(Key.Up, Key.W) - Axis(Key.Down, Key.S));
        }
    }

    public static LaneKeys LaneKeys => Devices.LaneKeys;

    public static TextEntry TextEntry => Devices.TextEntry;

    private static InputDevices Devices => GameLoop.Current.Devices;

    public static bool IsHeld(Key key) => Devices.IsHeld(key);

    /// <summary>
    /// Whether a key went down in this frame, and not to write a text. <see cref="Key.Escape"/> is also the way back.
    /// </summary>
    public static bool WentDown(Key key)
    {
        if (key is Key.Up or Key.Down or Key.Left or Key.Right) Devices.ArrowsWantedIn = Time.Frame;
        if (TextEntry.HasKeys || Front is not null || Reserved.Contains(key)) return false;
        foreach (Keystroke stroke in Keystrokes)
            if (stroke.Key == key && !stroke.IsRepeat) return true;
        return false;
    }

    private static int Axis(Key arrow, Key letter) => IsHeld(arrow) || IsHeld(letter) ? 1 : 0;
}
