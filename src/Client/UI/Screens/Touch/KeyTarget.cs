namespace Velmo;

/// <summary>What the ring of <see cref="KeyFinger"/> can lie round: a control, or somebody or something that a camera shows in the world.</summary>
/// <param name="Eye">The camera that shows it.</param>
public sealed record KeyTarget(Component Shown, Camera Eye)
{
    /// <summary>What is larger than this share of the screen only lies behind the rest, unless a key of its own leads on from there.</summary>
    private const float LargestShare = 0.4f;

    /// <summary>What reaches further over an edge is a picture, not a sign.</summary>
    private const float Overhang = 60;

    /// <summary>A badge that reaches so little over a corner has the line on its edge. A ring that made room for it would sit crooked, and lie on neighbours.</summary>
    private const float Corner = 22;

    /// <summary>Signs may have one, which counts for nothing in their size.</summary>
    private const float Rim = 10;

    /// <summary>Where else one can tap somebody whose middle is behind somebody else, as shares of their size: the head first.</summary>
    private static readonly Vector2[] Limbs = [new(0, 0.35f), new(-0.35f, 0.2f), new(0.35f, 0.2f), new(-0.35f, -0.2f), new(0.35f, -0.2f), new(0, -0.35f)];

    /// <summary>In pixels. Words that tick a toggle belong to it, and a line to write on ends with its words.</summary>
    public Rect Place => Shown switch
    {
        BoxCollider body => Seen(body.Transform, body.Center - body.Size / 2, body.Center + body.Size / 2),
        Toggle toggle when toggle.GetComponentsInChildren<TouchArea>() is [.., var words] => Widen(PlaceOf(toggle.RectTransform), PlaceOf(words.RectTransform)),
        PencilField line when PlaceOf(line.RectTransform) is var whole => whole with { Size = whole.Size with { X = PlaceOf(line.Pencil).Max.X - whole.Min.X } },
        _ => PlaceOf((RectTransform)(Shown.SceneObject.Children.FirstOrDefault(static it => it.GetComponent<KeyLook>() is not null)?.Transform ?? Shown.Transform)),
    };

    /// <summary>Its place, and names, badges and balloons that lie over its edge: no line shall strike them out.</summary>
    public Rect Outline
    {
        get
        {
            Rect place = Place, whole = place;
            if (Shown is BoxCollider or KeyPlace) return place;
            Vector2 unit = Vector2.One / ScreenManager.Instance.ScreenToUIRatio;
            IEnumerable<SceneObject> onTop = Shown.SceneObject.Parent!.Children.SkipWhile(it => it != Shown.SceneObject)
                .Where(it => it == Shown.SceneObject || (it.GetComponentInChildren<Control>() is null && it.GetComponentInChildren<Text>() is not null));
            foreach (Graphic part in onTop.SelectMany(static it => it.GetComponentsInChildren<Graphic>()).Where(it => it is not TouchArea && !IsCutOff(it)))
            {
                Rect over = PlaceOf(part.RectTransform);
                Vector2 low = (place.Min - over.Min) / unit, high = (over.Max - place.Max) / unit;
                Vector2 beyond = Vector2.Max(low, high);
                float reach = MathF.Max(beyond.X, beyond.Y);
                if (!place.Overlaps(over) || reach is < 1 or > Overhang || (reach < Corner && MathF.Min(beyond.X, beyond.Y) > 0)) continue;
                whole = Rect.FromCorners(Vector2.Min(whole.Min, over.Min - Rim * unit), Vector2.Max(whole.Max, over.Max + Rim * unit));
            }

            return whole;
        }
    }

    /// <summary>At the edge of a list that brings on whole rows alone.</summary>
    private bool IsHalfHidden => Shown.GetComponentInParent<ScrollArea>() is { WheelStep: 0 } list && PlaceOf(list.Viewport) is var window && (Place.Min.Y < window.Min.Y || Place.Max.Y > window.Max.Y);

    /// <summary>What reaches over the edge of a sign that cuts it off is not seen there.</summary>
    private bool IsCutOff(Graphic part) => part.SceneObject.Parent!.GetComponentInParent<Mask>()?.SceneObject.IsWithin(Shown.SceneObject) == true;

    /// <summary>The whole screen is one button: a line round it would only lie on what is written at its edges.</summary>
    public bool FillsWindow => Area > Screen.Width * Screen.Height * 0.99f;

    public float Area => Place is var place ? place.Width * place.Height : 0;

    public bool CanTouch => Spot is not null;

    /// <summary>What can bring more of the world round it into the window, if anything.</summary>
    public IFollowsKeys? Follower => Shown.GetComponentInParent<IFollowsKeys>() ?? Eye.GetComponent<IFollowsKeys>();

    /// <summary>A name on the map, say. It lies where the world has its place.</summary>
    public bool IsSignOfWorld => Shown.GetComponentInParent<IFollowsKeys>() is not null;

    /// <summary>Where a finger can touch it, if anywhere.</summary>
    public Vector2? Spot
    {
        get
        {
            if (!Shown.IsActiveAndEnabled || Shown is Control { IsUsable: false }) return null;
            Rect place = Place;
            if (IsFree(place.Center)) return place.Center;
            if (Shown is not BoxCollider || IsHidden) return null;
            foreach (Vector2 limb in Limbs)
                if (place.Center + limb * place.Size is var spot && IsFree(spot)) return spot;
            return null;

            bool IsFree(Vector2 spot) => ButtonKey.IsInFront(Shown is KeyPlace part ? part.Ground : Shown, spot);
        }
    }

    /// <summary>Beyond the edge of the window, or behind a sign.</summary>
    public bool IsHidden => Place.Center is var place && (place.X < 0 || place.X >= Screen.Width || GameLoop.Current.Interface.TryHit(place, out _));

    /// <summary>Where something else lies that the same camera shows.</summary>
    public Rect PlaceOf(RectTransform part) => Seen(part, new Vector3(part.Rect.Min, 0), new Vector3(part.Rect.Max, 0));

    /// <summary>All that a finger could tap now.</summary>
    public static List<KeyTarget> FindAll()
    {
        float largest = Screen.Width * Screen.Height * LargestShare;
        return [.. FindParts<Control>().Concat(FindParts<KeyPlace>()).Concat(FindBodies())
            .Where(it => it.Shown is not (Scrollbar or Joystick) && (it.Area < largest || it.Shown.GetComponent<ButtonKey>() is { Key: not Key.Escape }) && it is { CanTouch: true, IsHalfHidden: false })];
    }

    /// <summary>The nearest of those hidden at one side whose camera can follow there.</summary>
    /// <param name="side">1 for the right, -1 for the left.</param>
    public static KeyTarget? FindBeyond(float side) => FindBodies()
        .Where(it => it.Eye.GetComponent<IFollowsKeys>() is not null && it.Shown.IsActiveAndEnabled && (it.Place.Center.X - Screen.Width / 2f) * side > 0 && it.IsHidden)
        .MinBy(it => it.Place.Center.X * side);

    /// <summary>Parts of the interface that a camera shows.</summary>
    public static IEnumerable<KeyTarget> FindParts<T>() where T : Component =>
        from part in FindInScene<T>()
        let eye = part.Transform is RectTransform place ? Canvas.CameraOf(place) : null
        where eye is not null
        select new KeyTarget(part, eye);

    private static IEnumerable<KeyTarget> FindBodies() =>
        from raycaster in FindInScene<ColliderRaycaster>()
        let eye = raycaster.Camera
        from body in FindInScene<BoxCollider>()
        where eye?.Layers.Has(body.SceneObject.Layer) == true && body.GetComponent<EventSystemGestureHandler>() is not null
        select new KeyTarget(body, eye);

    private static IEnumerable<T> FindInScene<T>() where T : Component => GameLoop.Current.Scenes.Roots.SelectMany(static root => root.GetComponentsInChildren<T>()).Where(static it => it.GetComponent<PassedByKeys>() is null);

    /// <summary>Fingers may miss it by a little more above and below.</summary>
    private static Rect Widen(Rect place, Rect touch) => new(place.Min with { X = touch.Min.X }, place.Size with { X = touch.Width });

    private Rect Seen(Transform part, Vector3 low, Vector3 high)
    {
        Vector2 min = ToScreen(low), max = ToScreen(high);
        return new Rect(Vector2.Min(min, max), Vector2.Abs(max - min));

        Vector2 ToScreen(Vector3 corner) => Eye.WorldToScreen(part.TransformPoint(corner)).AsVector2();
    }
}
