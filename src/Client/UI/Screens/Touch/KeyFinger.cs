namespace Velmo;

/// <summary>
/// A finger for those who play with keys: arrows lead a ring from one control to the next, and Enter taps there. On screens where arrows do something
/// else, Tab brings the ring; it leaves with a tap, or with Escape.
/// </summary>
public sealed class KeyFinger : Component
{
    /// <summary>How much farther something seems that lies aside of the way, or a little off its middle.</summary>
    private const float Detour = 3, Slant = 0.5f, Aside = 10_000, Least = 8;

    /// <summary>From the interface to somebody in the town, and back.</summary>
    private const float Leap = 300;

    private const float LineHeight = 60, ScrollTime = 0.25f, Inset = 20, SeekTime = 3;

    /// <summary>Who is seen for less only passes a gap between two signs.</summary>
    private const float GapTime = 0.15f;

    /// <summary>How much of a text goes by with a press.</summary>
    private const float PageShare = 0.6f;

    private static readonly Key[] Keys = [Key.Up, Key.Down, Key.Left, Key.Right, Key.Enter, Key.NumpadEnter], GuestKeys = [.. Keys, Key.Escape];

    [Part] private readonly Box ring = null!;

    /// <summary>What has led elsewhere: back from there, one goes on where one was.</summary>
    private readonly List<KeyTarget> pressed = [];

    private KeyTarget? held;

    /// <summary>What was tapped last. If that has opened a dialog, the ring comes back here when it closes.</summary>
    private KeyTarget? opener;
    private bool isOpenerCovered, wasGuest;

    /// <summary>Who of the world was tapped last, and where: there one goes on after a talk, whoever stands there now.</summary>
    private (Component Who, Vector2 Place, MenuScreenType Screen)? tapped;

    /// <summary>Somebody farther along the street or behind a sign, to whom the town's camera is on its way.</summary>
    private KeyTarget? sought;
    private double soughtEnd, hiddenEnd;
    private Vector2 scrolledFor;
    private double scrollEnd;
    private bool isPressing, isGuest;
    private MenuScreenType shownScreen;

    /// <summary>Enter has brought the ring, since nothing waited for it, and nobody has moved it.</summary>
    private bool isOffered;

    /// <summary>What the ring lies round.</summary>
    public Component? Held => Target?.Shown;

    private KeyTarget? Target => !IsAway && held?.CanTouch == true ? held : null;

    /// <summary>While somebody writes or plays a song, the keys are theirs.</summary>
    private static bool IsAway => Input.TextEntry.IsOn || Input.Front is not null || (Input.LaneKeys.IsOn && !ScreenManager.Instance.HasDialog());

    private static InputDevices Hand => GameLoop.Current.Devices;

    protected override void OnUpdate()
    {
        if (isPressing)
        {
            Hand.Release();
            isPressing = false;
            bool isOfWorld = held?.Shown is BoxCollider or KeyPlace; // Whoever has been talked to shall not begin anew with the next Enter.
            tapped = isOfWorld ? (held!.Shown, held.Place.Center, shownScreen) : null;
            if (!ScreenManager.Instance.HasDialog()) (opener, isOpenerCovered, wasGuest) = (isOfWorld ? null : held, false, isGuest);
            if (isOfWorld || (isGuest && held?.Shown.GetComponentInChildren<KeyStart>() is null)) held = null;
        }
        else if (!IsAway)
        {
            if (Input.PointerWentDown) Forget(); // The hand is back at the mouse.
            if (scrolledFor != Vector2.Zero && Time.RealtimeSinceStartup > scrollEnd) Go(scrolledFor);
            foreach (Keystroke stroke in Input.Keystrokes) Take(stroke);
        }
    }

    protected override void OnLateUpdate()
    {
        Keep();
        // What lies above all screens is not what one wants first on the next one.
        MenuScreenType screen = ScreenManager.Instance.GetCurrentUIScreenType();
        if (screen != shownScreen) opener = sought = null;
        if (screen != shownScreen || (isOffered && IsEnterAwaited()) || held?.Shown is { SceneObject.ActiveInHierarchy: false }) held = null;
        // Who has not come back here begins anew.
        if (screen != shownScreen && ScreenManager.Instance.WillComeBack) pressed.RemoveAll(OfScreen(pressed).Contains);
        shownScreen = screen;
        if (opener is not null) ComeBack();
        Seek();
        KeyTarget? shown = Target;
        Input.Reserved = shown is null ? [] : isGuest ? GuestKeys : Keys; // From the next frame on: the key that takes the ring away is still its own.
        ring.SceneObject.SetActive(shown is { FillsWindow: false } && sought is null);
        if (shown is null) return;
        // What reaches over an edge of the window gets its ring inside.
        Rect outline = shown.Outline;
        Vector2 min = Vector2.Max(outline.Min, new Vector2(Inset)), max = Vector2.Min(outline.Max, new Vector2(Screen.Width, Screen.Height) - new Vector2(Inset));
        var place = new Rect(min, max - min);
        ring.RectTransform.AnchoredPosition = ScreenManager.Instance.ToCanvas(place.Center);
        ring.RectTransform.Size = place.Size * ScreenManager.Instance.ScreenToUIRatio;
        if (sought is null) shown.Eye.GetComponent<IFollowsKeys>()?.FollowKeys(place.Center);
    }

    /// <summary>In every frame. What follows is rare, and may make garbage.</summary>
    private void Keep()
    {
        if (sought is null && held is { CanTouch: false } && !ScreenManager.Instance.HasDialog()) PassOn(held);
    }

    /// <summary>What goes away by itself leaves the ring to the page that comes instead, or to what is nearest. The camera follows whom a sign hides.</summary>
    private void PassOn(KeyTarget lost)
    {
        if (lost.Shown.GetComponentInParent<PageChanger>() is { } pages)
        {
            held = KeyTarget.FindAll().Find(it => it.Shown.SceneObject.IsWithin(pages.SceneObject)) ?? lost;
        }
        else if (lost.Shown is BoxCollider && (lost.IsHidden || !lost.Shown.IsActiveAndEnabled))
        {
            if (lost.Shown.IsActiveAndEnabled) Want(lost);
            held = FindNearest(KeyTarget.FindAll(), lost.Place.Center) ?? lost;
        }
    }

    private static KeyTarget? FindNearest(IEnumerable<KeyTarget> all, Vector2 place) =>
        all.MinBy(it => Vector2.Distance(place, Vector2.Clamp(place, it.Place.Min, it.Place.Max)));

    private void Want(KeyTarget? target) => (sought, soughtEnd) = (target, Time.RealtimeSinceStartup + SeekTime);

    private void ComeBack()
    {
        if (ScreenManager.Instance.HasDialog()) isOpenerCovered = true;
        else if (isOpenerCovered && opener!.CanTouch) (held, isGuest, opener) = (opener, wasGuest, null);
    }

    private void Seek()
    {
        double now = Time.RealtimeSinceStartup;
        if (sought?.Shown.IsAlive() != true || now > soughtEnd) sought = null;
        if (sought is null) return;
        Vector2 place = sought.Place.Center;
        sought.Eye.GetComponent<IFollowsKeys>()?.FollowKeys(place, isHidden: true);
        if (sought.IsHidden) hiddenEnd = now + GapTime;
        if (now < hiddenEnd) return;
        // Their own sign or somebody else may be before them.
        held = FindNearest(KeyTarget.FindAll().Where(it => it.Eye == sought.Eye && it != held), place) ?? held;
        sought = null;
    }

    protected override void OnDisabled() => Input.Reserved = [];

    private void Take(in Keystroke stroke)
    {
        bool isShown = Held is not null;
        if (!isOpenerCovered) opener = null; // Nothing has opened.
        if (!isShown && ScreenManager.Instance.IsUILayerWorking) return; // What one wants is still on its way.
        if (sought is not null && stroke.Key is (Key.Enter or Key.NumpadEnter)) return; // Nobody can see yet what it would tap.
        sought = null; // The ring stays with what is chosen now.
        isOffered = isOffered && isShown && stroke.Key is not (Key.Up or Key.Down or Key.Left or Key.Right or Key.Tab);
        if (!isShown) isGuest = Input.ArrowsAreWanted && !ScreenManager.Instance.HasDialog();
        Vector2 way = stroke.Key switch
        {
            Key.Up => Vector2.UnitY,
            Key.Down => -Vector2.UnitY,
            Key.Left => -Vector2.UnitX,
            Key.Right => Vector2.UnitX,
            _ => Vector2.Zero,
        };
        if (stroke.Key == Key.Tab) Follow(stroke.HasShift ? -1 : 1);
        else if (way != Vector2.Zero && (isShown || !isGuest)) Go(way);
        else if (stroke.IsRepeat) return;
        else if (stroke.Key is Key.Enter or Key.NumpadEnter) Enter(isShown);
        else if (stroke.Key == Key.Escape && isGuest) held = null;
    }

    private void Forget()
    {
        (held, sought, opener, tapped) = (null, null, null, null);
        pressed.Clear();
    }

    /// <summary>Where nothing waits for Enter, it brings the ring.</summary>
    private void Enter(bool isShown)
    {
        if (isShown) Press();
        if (isShown || isGuest || IsEnterAwaited()) return;
        List<KeyTarget> all = KeyTarget.FindAll();
        // A dialog on its way out leaves the rest free already.
        List<KeyTarget> own = ScreenManager.Instance.HasDialog() ? all.FindAll(static it => it.Shown.GetComponentInParent<DialogBase>() is not null) : OfScreen(all);
        if (own.Count > 0) (held, isOffered) = (pressed.FindLast(own.Contains) ?? FindFirst(own), true);
    }

    private static bool IsEnterAwaited() => KeyTarget.FindParts<ButtonKey>().Any(static it => ((ButtonKey)it.Shown).Key == Key.Enter && ButtonKey.CanTouch(it.Shown.GetComponent<CustomButton>()!));

    private void Press()
    {
        pressed.RemoveAll(it => it == held || !it.Shown.IsAlive());
        if (held!.Shown.GetComponentInParent<ScreenLayerHeader>() is null) pressed.Add(held); // The menu leads elsewhere from every screen.
        Hand.Press(held.Place.Center);
        isPressing = true;
    }

    /// <summary>To the nearest one in that direction. A list brings on what it still hides.</summary>
    private void Go(Vector2 way)
    {
        scrolledFor = Vector2.Zero;
        List<KeyTarget> all = KeyTarget.FindAll();
        // Somebody in the town may be behind a passer-by just now.
        if ((Target ?? (held?.Shown is BoxCollider { IsActiveAndEnabled: true } ? held : null)) is not { } from)
        {
            KeyTarget? before = tapped is { } last && last.Screen == shownScreen && last.Who.IsAlive()
                ? FindNearest(all.Where(static it => it.Shown is BoxCollider), last.Place)
                : isGuest ? null : OfScreen(pressed).FindLast(static it => it.CanTouch);
            held = before ?? FindFirst(all);
            // Of two answers one goes to the other at once.
            if (Target is not null && way.X != 0 && ScreenManager.Instance.HasDialog()) Go(way);
            return;
        }

        if (from.Shown is Slider slider && way.X != 0)
        {
            slider.Value += way.X * MathF.Max((slider.MaxValue - slider.MinValue) / 10, slider.WholeNumbers ? 1 : 0);
            return;
        }

        Rect at = from.Place;
        KeyTarget? next = Read(all).Where(it => it != from && Far(at, it.Place, way) < float.MaxValue && (way.X == 0 || IsInRow(from, it)))
            .MinBy(it => MathF.Round((Far(at, it.Place, way, isInWorld: it.Shown is BoxCollider) + (it.Eye == from.Eye ? 0 : Leap)) / Least));
        var list = from.Shown.GetComponentInParent<ScrollArea>();
        // The next row may have what there is to touch far to the side.
        if (list is not null && !IsIn(list, next)) next = FindAside(all.FindAll(it => IsIn(list, it)), at, way) ?? next;
        // Beside its last column comes the button for which one has chosen, wherever that lies.
        if (list is not null && way.X > 0 && OfScreen(all) is var own && !own.Contains(next!))
            next = own.Where(it => !IsIn(list, it) && it.Place.Max.X > at.Center.X).MaxBy(static it => it.Area) ?? next;
        if (list is not null && !IsIn(list, next) && CanScroll(list, way))
        {
            Scroll(list, at.Center, way * ((RectTransform)from.Shown.Transform).Size);
            (scrolledFor, scrollEnd) = (way, Time.RealtimeSinceStartup + ScrollTime);
        }
        else if (FindText(all, at, next, way) is { } text)
        {
            var words = (ScrollArea)text.Shown;
            Scroll(words, text.Place.Center, way * words.Viewport.Rect.Size * PageShare);
        }
        else
        {
            // The street comes before the signs that stand at its sides.
            if (from.Shown is BoxCollider && way.X != 0 && next?.Eye != from.Eye && KeyTarget.FindBeyond(way.X) is { } beyond)
            {
                Want(beyond);
                return;
            }

            held = next ?? (list is not null || way.Y < 0 ? FindAside(all, at, way) : null) ?? Target ?? FindFirst(all);
            if (held is not null) Uncover(held);
        }
    }

    /// <summary>To the side, the ring stays in its row. In the world there are none.</summary>
    private static bool IsInRow(KeyTarget from, KeyTarget to) =>
        from.Shown is BoxCollider || to.Shown is BoxCollider || (from.Place.Min.Y < to.Place.Max.Y && to.Place.Min.Y < from.Place.Max.Y);

    private static bool IsIn(ScrollArea list, KeyTarget? target) => target?.Shown.SceneObject.IsWithin(list.SceneObject) == true;

    private static void Scroll(ScrollArea list, Vector2 place, Vector2 distance)
    {
        Hand.Move(place);
        Hand.Scroll(distance / list.WheelStep);
    }

    /// <summary>What a list shows only in part comes into it, and away from its fading edge.</summary>
    private static void Uncover(KeyTarget target)
    {
        if (target.Shown.GetComponentInParent<ScrollArea>() is not { WheelStep: > 0 } list || list == target.Shown) return;
        Rect place = target.Place, window = target.PlaceOf(list.Viewport);
        Vector2 above = Vector2.Max(place.Max - window.Max + new Vector2(Inset), Vector2.Zero), below = Vector2.Min(place.Min - window.Min - new Vector2(Inset), Vector2.Zero);
        Vector2 missing = above + below;
        Vector2 way = new(list.Horizontal ? missing.X : 0, list.Vertical ? missing.Y : 0);
        if (way != Vector2.Zero) Scroll(list, window.Center, way * ScreenManager.Instance.ScreenToUIRatio);
    }

    /// <summary>A list with nothing to choose in it, such as a long text, that lies on the way and has more to show there.</summary>
    private static KeyTarget? FindText(List<KeyTarget> all, Rect from, KeyTarget? next, Vector2 way)
    {
        float end = next is null ? float.PositiveInfinity : Far(from, next.Place, way);
        return KeyTarget.FindParts<ScrollArea>().FirstOrDefault(it =>
            CanScroll((ScrollArea)it.Shown, way) && Far(from, it.Place, way) < end && it.CanTouch && !all.Exists(target => target.Shown.SceneObject.IsWithin(it.Shown.SceneObject)));
    }

    /// <summary>As one reads.</summary>
    private void Follow(int step)
    {
        List<KeyTarget> all = KeyTarget.FindAll();
        if (all.Count == 0) return;
        List<KeyTarget> read = [.. Read(all)];
        held = Target is { } from ? read[MathUtility.Wrap(read.IndexOf(from) + step, 0, read.Count)] : FindFirst(all);
    }

    private static IEnumerable<KeyTarget> Read(IEnumerable<KeyTarget> all) => all.OrderBy(static it => -(int)(it.Place.Center.Y / LineHeight)).ThenBy(static it => it.Place.Center.X);

    /// <summary>
    /// What one most likely wants is where Enter leads on anyway, or large, and no words of somebody who stands beside the screen. Where other keys lead to
    /// that already, one begins at the top.
    /// </summary>
    private KeyTarget? FindFirst(List<KeyTarget> all)
    {
        if (OfScreen(all) is { Count: > 0 } own)
        {
            if (isGuest) return Read(own).First();
            all = own;
        }

        if (all.Find(static it => it.Shown.GetComponent<ButtonKey>() is { Key: Key.Enter, IsWayBack: false } || it.Shown.GetComponentInChildren<KeyStart>() is not null) is { } forward) return forward;
        float large = all.Select(Importance).DefaultIfEmpty().Max() * 0.95f;
        return Read(all.Where(it => Importance(it) >= large)).FirstOrDefault();

        static float Importance(KeyTarget it) => it.Shown is InputField ? 0 : it.Area;
    }

    /// <summary>Without what lies above all screens, such as stamps.</summary>
    private static List<KeyTarget> OfScreen(List<KeyTarget> all)
    {
        ScreenManager screens = ScreenManager.Instance;
        MenuScreenType main = screens.GetCurrentUIScreenType();
        return main != MenuScreenType.None && screens.GetLayerComponent<ScreenLayer>(main) is { } screen ? all.FindAll(it => it.Shown.SceneObject.IsWithin(screen.SceneObject)) : [];
    }

    /// <summary>What lies straight ahead comes first, and what lies on the same button last. Nobody is led back, or far to the side.</summary>
    /// <param name="isInWorld">There nobody stands in rows.</param>
    private static float Far(Rect from, Rect to, Vector2 way, bool isInWorld = false)
    {
        Vector2 apart = to.Center - from.Center, aside = new(way.Y, way.X), sizes = (from.Size + to.Size) / 2;
        float ahead = Vector2.Dot(apart, way), off = MathF.Abs(Vector2.Dot(apart, aside)), gap = off - MathF.Abs(Vector2.Dot(sizes, aside));
        if (ahead < Least || gap > ahead) return float.MaxValue;
        float edge = MathF.Abs(Vector2.Dot(from.Size, way)) / 2, half = MathF.Abs(Vector2.Dot(to.Size, way)) / 2;
        bool isWithin = ahead + half < edge + Least, isBeside = off > ahead && ahead < edge + half && !to.Contains(from.Center);
        return ahead + Slant * off + (gap > 0 || isWithin || isBeside ? (isInWorld ? 0 : Aside) + Detour * MathF.Max(gap, 0) : 0);
    }

    /// <summary>At the end of a list what lies below may be the button for which one has chosen, however far to the side.</summary>
    private static KeyTarget? FindAside(List<KeyTarget> all, Rect from, Vector2 way)
    {
        if (way.Y == 0) return null;
        List<KeyTarget> beyond = all.FindAll(it => Ahead(it) > from.Size.Y / 2);
        float line = beyond.Select(Ahead).DefaultIfEmpty().Min() + LineHeight;
        return beyond.Where(it => Ahead(it) < line).MaxBy(static it => it.Area);

        float Ahead(KeyTarget it) => (it.Place.Center.Y - from.Center.Y) * way.Y;
    }

    /// <summary>Not a list that turns by whole rows, often without an end.</summary>
    private static bool CanScroll(ScrollArea list, Vector2 way)
    {
        if (list.WheelStep == 0) return false;
        int axis = way.X != 0 ? 0 : 1;
        if (list.Content is not { } content || !(axis == 0 ? list.Horizontal : list.Vertical) || content.Size[axis] <= list.Viewport.Rect.Size[axis] + 1) return false;
        return way[axis] > 0 ? list.NormalizedPosition[axis] < 0.999f : list.NormalizedPosition[axis] > 0.001f;
    }
}
