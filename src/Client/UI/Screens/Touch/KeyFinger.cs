namespace Velmo;

/// <summary>
/// A finger for those who play with keys: arrows lead a ring from one control to the next, and Enter taps there. On screens where arrows do something
/// else, Tab brings the ring; it leaves with a tap, or with Escape.
/// </summary>
public sealed class KeyFinger : Component
{
    /// <summary>What is larger than this share of the screen only lies behind the rest, unless it has a key of its own.</summary>
    private const float LargestShare = 0.4f;

    /// <summary>How much farther something seems that lies aside of the way, or a little off its middle.</summary>
    private const float Detour = 3, Slant = 0.5f, Aside = 10_000, Least = 8;

    private const float LineHeight = 60, ScrollTime = 0.25f;

    private static readonly Key[] Keys = [Key.Up, Key.Down, Key.Left, Key.Right, Key.Enter, Key.NumpadEnter], GuestKeys = [.. Keys, Key.Escape];

    [Part] private readonly Box ring = null!;
    private Control? held;
    private Vector2 scrolledFor;
    private double scrollEnd;
    private bool isPressing, isGuest;

    /// <summary>What the ring lies round.</summary>
    public Control? Held => held.IsAlive() && !IsAway && ButtonKey.CanTouch(held) ? held : null;

    /// <summary>While somebody writes or plays a song, the keys are theirs.</summary>
    private static bool IsAway => Input.TextEntry.IsOn || Input.Front is not null || (Input.LaneKeys.IsOn && !ScreenManager.Instance.HasDialog());

    private static InputDevices Hand => GameLoop.Current.Devices;

    protected override void OnUpdate()
    {
        if (isPressing)
        {
            Hand.Release();
            isPressing = false;
            if (isGuest) held = null;
        }
        else if (!IsAway)
        {
            if (Input.PointerWentDown) held = null; // The hand is back at the mouse.
            if (scrolledFor != Vector2.Zero && Time.RealtimeSinceStartup > scrollEnd) Go(scrolledFor, mayScroll: false);
            foreach (Keystroke stroke in Input.Keystrokes) Take(stroke);
        }
    }

    protected override void OnLateUpdate()
    {
        Control? shown = Held;
        Input.Reserved = shown is null ? [] : isGuest ? GuestKeys : Keys; // From the next frame on: the key that takes the ring away is still its own.
        ring.SceneObject.SetActive(shown is not null);
        if (shown is null) return;
        Rect place = PlaceOf(shown);
        ring.RectTransform.AnchoredPosition = ScreenManager.Instance.ToCanvas(place.Center);
        ring.RectTransform.Size = place.Size * ScreenManager.Instance.ScreenToUIRatio;
    }

    protected override void OnDisabled() => Input.Reserved = [];

    private void Take(in Keystroke stroke)
    {
        bool isShown = Held is not null;
        if (!isShown) isGuest = Input.ArrowsAreWanted;
        Vector2 way = stroke.Key switch
        {
            Key.Up => Vector2.UnitY,
            Key.Down => -Vector2.UnitY,
            Key.Left => -Vector2.UnitX,
            Key.Right => Vector2.UnitX,
            _ => Vector2.Zero,
        };
        if (stroke.Key == Key.Tab) Follow(stroke.HasShift ? -1 : 1);
        else if (way != Vector2.Zero && (isShown || !isGuest)) Go(way, mayScroll: true);
        else if (!isShown || stroke.IsRepeat) return;
        else if (stroke.Key is Key.Enter or Key.NumpadEnter) Press();
        else if (stroke.Key == Key.Escape && isGuest) held = null;
    }

    private void Press()
    {
        Hand.Press(Canvas.PlaceOf(held!.RectTransform)!.Value);
        isPressing = true;
    }

    /// <summary>To the nearest one in that direction. A list brings on what it still hides.</summary>
    private void Go(Vector2 way, bool mayScroll)
    {
        scrolledFor = Vector2.Zero;
        List<Control> all = FindAll();
        if (Held is not { } from)
        {
            held = FindFirst(all);
            return;
        }

        if (from is Slider slider && way.X != 0)
        {
            slider.Value += way.X * MathF.Max((slider.MaxValue - slider.MinValue) / 10, slider.WholeNumbers ? 1 : 0);
            return;
        }

        Rect at = PlaceOf(from);
        Control? next = Read(all).Where(it => it != from && Far(at, PlaceOf(it), way) < float.MaxValue).MinBy(it => MathF.Round(Far(at, PlaceOf(it), way) / Least));
        if (mayScroll && from.GetComponentInParent<ScrollArea>() is { } list && next?.SceneObject.IsWithin(list.SceneObject) != true && CanScroll(list, way))
        {
            Hand.Move(at.Center);
            Hand.Scroll(way * from.RectTransform.Size / list.WheelStep);
            (scrolledFor, scrollEnd) = (way, Time.RealtimeSinceStartup + ScrollTime);
        }
        else if (next is not null)
        {
            held = next;
        }
    }

    /// <summary>As one reads.</summary>
    private void Follow(int step)
    {
        List<Control> all = FindAll();
        if (all.Count == 0) return;
        List<Control> read = [.. Read(all)];
        held = Held is { } from ? read[MathUtility.Wrap(read.IndexOf(from) + step, 0, read.Count)] : FindFirst(all);
    }

    private static IEnumerable<Control> Read(IEnumerable<Control> all) => all.OrderBy(static it => -(int)(PlaceOf(it).Center.Y / LineHeight)).ThenBy(static it => PlaceOf(it).Center.X);

    /// <summary>What one most likely wants is large. Where other keys lead to that already, one begins at the top.</summary>
    private Control? FindFirst(List<Control> all)
    {
        if (isGuest && ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_UI) is { } screens && Read(all.Where(it => it.SceneObject.IsWithin(screens))).FirstOrDefault() is { } top) return top;
        float large = all.Select(Importance).DefaultIfEmpty().Max() * 0.95f;
        return Read(all.Where(it => Importance(it) >= large)).FirstOrDefault();

        static float Importance(Control it) => it is InputField ? 0 : Area(it);
    }

    private static float Area(Control control) => PlaceOf(control) is var place ? place.Width * place.Height : 0;

    private static List<Control> FindAll()
    {
        float largest = Screen.Width * Screen.Height * LargestShare;
        return [.. ScreenManager.Instance.GetComponentsInChildren<Control>().Where(it => it is not (Scrollbar or Joystick) && (Area(it) < largest || it.GetComponent<ButtonKey>() is not null) && ButtonKey.CanTouch(it))];
    }

    /// <summary>What lies straight ahead comes first. Nobody is led back, or far to the side.</summary>
    private static float Far(Rect from, Rect to, Vector2 way)
    {
        Vector2 apart = to.Center - from.Center, aside = new(way.Y, way.X);
        float ahead = Vector2.Dot(apart, way), off = MathF.Abs(Vector2.Dot(apart, aside)), gap = off - MathF.Abs(Vector2.Dot(from.Size + to.Size, aside)) / 2;
        if (ahead < Least || gap > ahead) return float.MaxValue;
        return ahead + Slant * off + (gap > 0 ? Aside + Detour * gap : 0);
    }

    private static bool CanScroll(ScrollArea list, Vector2 way)
    {
        int axis = way.X != 0 ? 0 : 1;
        if (list.Content is not { } content || !(axis == 0 ? list.Horizontal : list.Vertical) || content.Size[axis] <= list.Viewport.Rect.Size[axis] + 1) return false;
        return way[axis] > 0 ? list.NormalizedPosition[axis] < 0.999f : list.NormalizedPosition[axis] > 0.001f;
    }

    /// <summary>In pixels.</summary>
    private static Rect PlaceOf(Control control)
    {
        RectTransform part = control.RectTransform;
        Camera camera = ScreenManager.Instance.GetCamera()!;
        Vector2 min = ToScreen(part.Rect.Min), max = ToScreen(part.Rect.Max);
        return new Rect(Vector2.Min(min, max), Vector2.Abs(max - min));

        Vector2 ToScreen(Vector2 corner) => camera.WorldToScreen(part.TransformPoint(new Vector3(corner, 0))).AsVector2();
    }
}
