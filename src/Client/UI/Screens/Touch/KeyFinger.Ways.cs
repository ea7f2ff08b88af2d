namespace Velmo;

/// <content>Where each key leads.</content>
public sealed partial class KeyFinger
{
    /// <summary>Where the ring has been on its way in one direction. The other way leads back, whatever lies nearer by now.</summary>
    private readonly List<KeyTarget> trail = [];
    private KeyTarget? trailEnd;
    private Vector2 trailWay;

    /// <summary>To the nearest one in that direction. A list brings on what it still hides.</summary>
    private void Go(Vector2 way)
    {
        scrolledFor = Vector2.Zero;
        List<KeyTarget> all = KeyTarget.FindAll();
        // Somebody in the town may be behind a passer-by just now.
        if ((Target ?? (held?.Shown is BoxCollider { IsActiveAndEnabled: true } ? held : null)) is not { } from)
        {
            held = FindBefore(all) ?? FindFirst(all);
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
        var list = from.Shown.GetComponentInParent<ScrollArea>();
        if (from != trailEnd) trail.Clear();
        KeyTarget? next = way == -trailWay && trail is [.., { CanTouch: true } before] ? before : null;
        if (way != trailWay) trail.Clear();
        next ??= FindNext(all, from, list, way);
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
            // At the left the street comes before the signs, and at both ends it goes on behind the last of them. Whoever is chosen there comes to the middle.
            bool goesOn = from.Shown is BoxCollider ? way.X < 0 && next?.Eye != from.Eye : next is null && way.X != 0 && shownScreen == MenuScreenType.Home && !ScreenManager.Instance.HasDialog();
            if (goesOn && KeyTarget.FindBeyond(way.X) is { } beyond)
            {
                Want(beyond, way);
                return;
            }

            held = next ?? (list is not null || way.Y < 0 ? FindAside(all, at, way) : null) ?? Target ?? FindFirst(all);
            if (held is null || held == from) return;
            Uncover(held);
            trail.Add(from);
            (trailEnd, trailWay) = (held, way);
        }
    }

    /// <summary>Where one was on this screen: with whom one has talked, or else what one has pressed.</summary>
    private KeyTarget? FindBefore(List<KeyTarget> all)
    {
        if (tapped is { } last && last.Screen == shownScreen && FindNearest(all.Where(static it => it.Shown is BoxCollider), last.Place) is { } near) return near;
        return isGuest ? null : pressed.FindLast(FindOwn(all).Contains);
    }

    /// <param name="list">In which one is, if in any.</param>
    private KeyTarget? FindNext(List<KeyTarget> all, KeyTarget from, ScrollArea? list, Vector2 way)
    {
        Rect at = from.Place;
        // In the town everybody comes in turn, so that nobody is missed; lanterns that hang over them have their own turn.
        if (from.Shown is BoxCollider && way.X != 0)
        {
            List<KeyTarget> street = all.FindAll(it => it.Shown is BoxCollider && Ahead(it) > 0 && !trail.Contains(it));
            if ((street.Where(it => it.Place.Max.Y > at.Min.Y && it.Place.Min.Y < at.Max.Y).MinBy(Ahead) ?? street.MinBy(Ahead)) is { } neighbour) return neighbour;
        }

        KeyTarget? next = Read(all).Where(it => it != from && Far(at, it.Place, way) < float.MaxValue && IsOnWay(it))
            .MinBy(it => MathF.Round((Far(at, it.Place, way, isInWorld: it.Shown is BoxCollider) + (it.Eye == from.Eye ? 0 : Leap)) / Least) - (IsForward(it) ? 1 : 0));
        // A sign may hang a little higher or lower than its row.
        if (way.X != 0 && from.Shown is not BoxCollider)
            next ??= all.Where(it => it != from && Far(at, it.Place, way) < float.MaxValue && MathF.Abs(it.Place.Center.Y - at.Center.Y) < 2 * LineHeight).MinBy(it => Far(at, it.Place, way));
        // The next row may have what there is to touch far to the side.
        if (list is not null && !IsIn(list, next)) next = FindAside(all.FindAll(it => IsIn(list, it)), at, way) ?? next;
        // Whoever comes to a list from above or below enters it at its edge.
        if (next?.Shown.GetComponentInParent<ScrollArea>() is { } entered && entered != list && FindAside(all.FindAll(it => IsIn(entered, it)), at, way) is { } edge)
            next = all.Where(it => IsIn(entered, it) && IsInRow(edge.Place, it.Place)).MinBy(it => MathF.Abs(it.Place.Center.X - at.Center.X));
        // Beside the last column of its rows comes the button for which one has chosen, wherever that lies.
        if (list is not null && way.X > 0 && all.Exists(it => IsIn(list, it) && !IsInRow(at, it.Place)) && OfScreen(all) is var own && !own.Contains(next!))
            return own.Where(it => !IsIn(list, it) && it.Place.Max.X > at.Center.X).MaxBy(static it => it.Area) ?? next;
        return next;

        float Ahead(KeyTarget it) => (it.Place.Center.X - at.Center.X) * way.X;

        // To the side, the ring stays in its row, and up or down it leaves it. In the world there are none.
        bool IsOnWay(KeyTarget it) => from.Shown is BoxCollider || it.Shown is BoxCollider || (from.IsSignOfWorld && it.IsSignOfWorld) || IsInRow(at, it.Place) == (way.X != 0);
    }

    private static bool IsInRow(Rect from, Rect to) =>
        MathF.Min(from.Max.Y, to.Max.Y) - MathF.Max(from.Min.Y, to.Min.Y) > RowShare * MathF.Min(from.Height, to.Height);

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
        if (all.Exists(static it => !it.FillsWindow)) all.RemoveAll(static it => it.FillsWindow); // Round that no ring is seen.
        if (all.Count == 0) return;
        List<KeyTarget> read = [.. Read(all)];
        held = Target is { } from ? read[MathUtility.Wrap(read.IndexOf(from) + step, 0, read.Count)] : FindBefore(all) ?? FindFirst(all);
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

        if (all.Find(static it => IsForward(it) || IsStart(it)) is { } forward) return forward;
        float large = all.Select(Importance).DefaultIfEmpty().Max() * 0.95f;
        return Read(all.Where(it => Importance(it) >= large)).FirstOrDefault();

        static float Importance(KeyTarget it) => it.Shown is InputField ? 0 : it.Area;
    }

    private static bool IsStart(KeyTarget target) => target.Shown.GetComponentInChildren<KeyStart>() is { Enabled: true };

    private static bool IsForward(KeyTarget target) => target.Shown.GetComponent<ButtonKey>() is { Key: Key.Enter, IsWayBack: false };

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
        return ahead + (isInWorld && way.Y != 0 ? Overhead : Slant) * off + (gap > 0 || isWithin || isBeside ? (isInWorld ? 0 : Aside) + Detour * MathF.Max(gap, 0) : 0);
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
