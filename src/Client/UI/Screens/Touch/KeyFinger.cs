namespace Velmo;

/// <summary>
/// A finger for those who play with keys: from the first key on a ring lies round what Enter would tap, and arrows lead it from one control to the next.
/// On screens where arrows do something else, Tab brings the ring; it leaves with a tap, or with Escape.
/// </summary>
public sealed partial class KeyFinger : Component
{
    /// <summary>How much farther something seems that lies aside of the way, or a little off its middle.</summary>
    private const float Detour = 3, Slant = 0.5f, Aside = 10_000, Least = 8;

    /// <summary>The same in the world, for what hangs over somebody's head or stands at their feet.</summary>
    private const float Overhead = 2;

    /// <summary>From the interface to somebody in the town, and back.</summary>
    private const float Leap = 300;

    private const float LineHeight = 60, ScrollTime = 0.25f, Inset = 20, SeekTime = 3;

    /// <summary>Who is seen for less only passes a gap between two signs.</summary>
    private const float GapTime = 0.15f;

    /// <summary>What has just come or gone needs a moment before the ring is there. Whoever has been talked to, or a door, needs more.</summary>
    private const float RestTime = 0.2f, TalkTime = 1.5f;

    /// <summary>Where arrows make one walk, they do so again after this time without a key.</summary>
    private const float GuestTime = 4;

    /// <summary>How much of the lower of two things lies beside the other if they stand in one row.</summary>
    private const float RowShare = 0.3f;

    /// <summary>How much of a text goes by with a press.</summary>
    private const float PageShare = 0.45f;

    private static readonly Key[] Keys = [Key.Up, Key.Down, Key.Left, Key.Right, Key.Enter, Key.NumpadEnter], GuestKeys = [.. Keys, Key.Escape];

    [Part] private readonly Box ring = null!;

    /// <summary>What has led elsewhere: back from there, one goes on where one was.</summary>
    private readonly List<KeyTarget> pressed = [];

    private KeyTarget? held;

    /// <summary>What was tapped last. If that has opened a dialog, the ring comes back here when it closes.</summary>
    private KeyTarget? opener;
    private bool isOpenerCovered, wasGuest;

    /// <summary>Where somebody of the world was tapped last: there one goes on after a talk, whoever stands there now.</summary>
    private (Vector2 Place, MenuScreenType Screen)? tapped;

    /// <summary>Somebody farther along the street or behind a sign, to whom the town's camera is on its way.</summary>
    private KeyTarget? sought;
    private double soughtEnd, hiddenEnd;
    private Vector2 soughtOn;
    private Vector2 scrolledFor;
    private double scrollEnd;
    private bool isPressing, isGuest, isTakingOver;
    private MenuScreenType shownScreen;

    /// <summary>The ring has come by itself, and nobody has moved it.</summary>
    private bool isOffered;
    private double restEnd, guestEnd;

    /// <summary>What the ring lies round.</summary>
    public Component? Held => Target?.Shown;

    private KeyTarget? Target => !IsAway && held?.CanTouch == true ? held : null;

    /// <summary>While somebody writes or plays a song, the keys are theirs.</summary>
    private static bool IsAway => Input.TextEntry.IsOn || Input.Front is not null || (Input.LaneKeys.IsOn && !ScreenManager.Instance.HasDialog());

    private static bool IsCovered => ScreenManager.Instance.IsCovered && !ScreenManager.Instance.HasDialog();

    /// <summary>A page that loads lies over all but the questions that come meanwhile, also while it goes.</summary>
    private static bool IsBehindLoading(KeyTarget target) => ScreenManager.Instance.IsActiveScreen(MenuScreenType.Loading)
        && !IsIn(target, DisplayLayerType.Layer_Loading) && !IsIn(target, DisplayLayerType.Layer_Overlay);

    private static bool IsIn(KeyTarget target, DisplayLayerType layer) =>
        ScreenManager.Instance.GetLayerObject(layer) is { } it && target.Shown.SceneObject.IsWithin(it);

    private static InputDevices Hand => GameLoop.Current.Devices;

    /// <summary>Brings the ring to a screen that uses arrows itself, but has nothing more in that direction.</summary>
    public void TakeOver() => isTakingOver = true;

    protected override void OnUpdate()
    {
        if (isPressing)
        {
            Hand.Release();
            isPressing = false;
            bool isOfWorld = held?.Shown is BoxCollider or KeyPlace; // Whoever has been talked to shall not begin anew with the next Enter.
            if (isOfWorld) tapped = (held!.Place.Center, shownScreen);
            else if (tapped?.Screen == shownScreen && OfScreen([held!]).Count > 0) tapped = null; // What is pressed in a talk or a shop takes nobody elsewhere.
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
        if (screen != shownScreen || held?.Shown is { SceneObject.ActiveInHierarchy: false }) held = null;
        // Who has not come back here begins anew.
        if (screen != shownScreen && ScreenManager.Instance.WillComeBack) pressed.RemoveAll(OfScreen(pressed).Contains);
        shownScreen = screen;
        if (opener is not null) ComeBack();
        Seek();
        Offer();
        if (isTakingOver)
        {
            isTakingOver = false;
            isGuest = true;
            held = FindFirst(KeyTarget.FindAll());
        }

        if (isGuest && held is not null && Time.RealtimeSinceStartup > guestEnd && KeyTarget.FindParts<Joystick>().Any()) held = null;
        KeyTarget? shown = Target;
        Input.Reserved = shown is null ? [] : isGuest ? GuestKeys : Keys; // From the next frame on: the key that takes the ring away is still its own.
        ring.SceneObject.SetActive(shown is { FillsWindow: false } && sought is null && !IsCovered && !IsBehindLoading(shown));
        if (shown is null) return;
        // What reaches over an edge of the window gets its ring inside.
        Rect outline = shown.Outline;
        Vector2 min = Vector2.Max(outline.Min, new Vector2(Inset)), max = Vector2.Min(outline.Max, new Vector2(Screen.Width, Screen.Height) - new Vector2(Inset));
        var place = new Rect(min, max - min);
        ring.RectTransform.AnchoredPosition = ScreenManager.Instance.ToCanvas(place.Center);
        ring.RectTransform.Size = place.Size * ScreenManager.Instance.ScreenToUIRatio;
        if (sought is null) shown.Follower?.FollowKeys(place.Center);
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
            held = FindNeighbour(KeyTarget.FindAll(), lost) ?? lost;
        }
    }

    /// <summary>Whoever was with somebody in the street stays there.</summary>
    private static KeyTarget? FindNeighbour(List<KeyTarget> all, KeyTarget? lost) =>
        lost?.Shown is BoxCollider && lost.Shown.IsAlive() ? FindNearest(all.Where(static it => it.Shown is BoxCollider), lost.Place.Center) : null;

    private static KeyTarget? FindNearest(IEnumerable<KeyTarget> all, Vector2 place) =>
        all.MinBy(it => Vector2.Distance(place, Vector2.Clamp(place, it.Place.Min, it.Place.Max)));

    /// <param name="way">The arrow that has led there, if any.</param>
    private void Want(KeyTarget target, Vector2 way = default) => (sought, soughtOn, soughtEnd) = (target, way, Time.RealtimeSinceStartup + SeekTime);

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

    /// <summary>Whoever plays with keys sees what Enter would tap. As long as nobody has moved the ring, it goes on to a button that waits for Enter.</summary>
    private void Offer()
    {
        double now = Time.RealtimeSinceStartup;
        ScreenManager screens = ScreenManager.Instance;
        bool areWanted = Input.ArrowsAreWanted && !screens.HasDialog(), isTheirs = IsAway || screens.IsUILayerWorking || IsCovered || areWanted;
        if (areWanted && isOffered && !isGuest) held = null; // The page has only now begun to ask for them.
        float rest = tapped?.Screen == shownScreen && !screens.HasDialog() ? TalkTime : RestTime;
        if (!Input.AreAtKeys || isTheirs || sought is not null || (Target is not null && !isOffered)) restEnd = now + rest;
        if (now < restEnd) return;
        restEnd = now + RestTime;
        List<KeyTarget> all = KeyTarget.FindAll();
        if (screens.GetCurrentUIScreenType() != MenuScreenType.None && FindOwn(all).Count == 0) return; // The page is still to come.
        KeyTarget? forward = all.Find(static it => it.Shown.GetComponent<ButtonKey>() is { Key: Key.Enter } || IsStart(it));
        if (Target is null) (held, isOffered, isGuest) = (FindNeighbour(all, held) ?? FindBefore(all) ?? forward ?? FindFirst(all), true, false);
        else if (forward is not null && Target.Shown is not BoxCollider && !pressed.Contains(Target)) held = forward;
    }

    protected override void OnDisabled() => Input.Reserved = [];

    private void Take(in Keystroke stroke)
    {
        bool isShown = Held is not null;
        guestEnd = Time.RealtimeSinceStartup + GuestTime;
        Input.AreAtKeys |= stroke.Key != Key.Escape;
        if (!isOpenerCovered) opener = null; // Nothing has opened.
        if (!isShown && ScreenManager.Instance.IsUILayerWorking) return; // What one wants is still on its way.
        isOffered = isOffered && stroke.Key is not (Key.Up or Key.Down or Key.Left or Key.Right or Key.Tab);
        if (!isShown) isGuest = Input.ArrowsAreWanted && !ScreenManager.Instance.HasDialog();
        Vector2 way = stroke.Key switch
        {
            Key.Up => Vector2.UnitY,
            Key.Down => -Vector2.UnitY,
            Key.Left => -Vector2.UnitX,
            Key.Right => Vector2.UnitX,
            _ => Vector2.Zero,
        };
        // Nobody can see yet what Enter would tap, or from where the same arrow would lead on.
        if (sought is not null && (stroke.Key is Key.Enter or Key.NumpadEnter || (way != Vector2.Zero && way == soughtOn))) return;
        sought = null; // The ring stays with what is chosen now.
        if (stroke.Key == Key.Tab) Follow(stroke.HasShift ? -1 : 1);
        else if (way != Vector2.Zero && (isShown || !isGuest)) Go(way);
        else if (stroke.IsRepeat) return;
        else if (isShown && stroke.Key is (Key.Enter or Key.NumpadEnter)) Press();
        else if (stroke.Key == Key.Escape && isGuest) held = null;
    }

    private void Forget()
    {
        (held, sought, opener, tapped, Input.AreAtKeys) = (null, null, null, null, false);
        pressed.Clear();
    }

    /// <summary>Of the dialog, which leaves the rest free already while it is on its way out, or else of the screen.</summary>
    private static List<KeyTarget> FindOwn(List<KeyTarget> all) =>
        ScreenManager.Instance.HasDialog() ? all.FindAll(static it => it.Shown.GetComponentInParent<DialogBase>() is not null) : OfScreen(all);

    private void Press()
    {
        pressed.RemoveAll(it => it == held || !it.Shown.IsAlive());
        if (held!.Shown.GetComponentInParent<ScreenLayerHeader>() is null) pressed.Add(held); // The menu leads elsewhere from every screen.
        Hand.Press(held.Spot ?? held.Place.Center);
        isPressing = true;
    }
}
