/*
 * Keeps what a canvas draws in one list and updates it with as little redrawing as it can. Refresh
 * first lets RedrawParts go through the watched entries and move or redraw those whose transform
 * or graphic changed. If that fails, or the whole canvas is marked, it clears everything and Fill
 * walks the object tree again. Fill sets masks around the children and, through Watch, records
 * graphics and clips for the next cheap pass. Enabled canvases further down are skipped, as they
 * fill lists of their own.
 */
using System.Runtime.InteropServices;

namespace Velmo.Engine;

public sealed partial class Canvas
{
    private readonly DrawList content = new();
    /// <summary>
    /// In step with places: entry i of both belongs to the same thing, so they must grow and be
    /// cleared together.
    /// </summary>
    private readonly List<Watched> watched = [];
    private readonly List<Place> places = [];
    private bool isChanged = true;
    private bool hasChangedParts;

    /// <summary>Counts how often all contents were drawn anew.</summary>
    internal int FillCount { get; private set; }

    /// <summary>Lets all contents be drawn anew. Objects, masks and groups call it by themselves.</summary>
    public void MarkChanged() => isChanged = true;

    internal void MarkPartChanged() => hasChangedParts = true;

    /// <summary>Lets the canvas around an object be drawn anew.</summary>
    internal static void MarkAround(SceneObject at) => at.GetComponentInParent<Canvas>(includeInactive: true)?.MarkChanged();

    /// <summary>Also those under the object, which fade and are cut with it.</summary>
    internal static void MarkAroundAndWithin(SceneObject at)
    {
        MarkAround(at);
        // Fill does not enter nested canvases, so redrawing the outer one would leave them with
        // their old opacity and clips.
        foreach (Canvas canvas in GameLoop.Current.Interface.Canvases.Items)
            if (canvas.SceneObject.IsWithin(at)) canvas.MarkChanged();
    }

    /// <summary>Draws anew what has changed; all of it when something came, went, or no longer fits its place in the list.</summary>
    internal void Refresh()
    {
        float unitsPerPixel = Transform.WorldScale.Y / ScaleFactorOfRoot();
        // When RedrawParts gives up halfway, the list may be partly patched; the full fill below
        // replaces all of it.
        if (!isChanged && unitsPerPixel == content.UnitsPerPixel && RedrawParts()) return;
        isChanged = hasChangedParts = false;
        FillCount++;
        LetGo();
        content.UnitsPerPixel = unitsPerPixel;

        int clips = PushOuterClips(SceneObject.Parent);
        Fill(SceneObject, CanvasGroup.AlphaAbove(SceneObject));
        for (; clips > 0; clips--) content.PopClip();
    }

    /// <summary>Whether the contents are right afterwards.</summary>
    private bool RedrawParts()
    {
        // Cleared before the loop, so that a mark set while a graphic redraws is kept for the next
        // Refresh.
        bool canHaveChanged = hasChangedParts;
        hasChangedParts = false;
        Span<Watched> all = CollectionsMarshal.AsSpan(watched);
        for (int i = 0; i < all.Length; i++)
        {
            ref Watched it = ref all[i];
            bool hasMoved = it.Transform.Version != it.Version, hasChanged = canHaveChanged && it.Graphic is { IsChanged: true };
            // A soft mask has no change flag here, so its clip is set again whenever any part was
            // marked.
            if (!hasMoved && !hasChanged && (it.Soft is null || !canHaveChanged)) continue;
            it.Version = it.Transform.Version;
            if (it.Graphic is null)
            {
                // Also true for a RectMask, whose entry has neither Graphic nor Soft: once it
                // moves, everything is filled anew.
                if (it.Soft?.SoftArea is not { } area) return false; // What lies in this mask has to be cut anew.
                content.MoveClip(it.SoftClip, area);
                continue;
            }

            var place = new Place(it.Transform);
            // A graphic that only went from x = 10 to x = 13 has its part shifted by 3; a turn,
            // new scale or new size needs a redraw.
            if (hasChanged || !place.IsShifted(places[i], out Vector3 way) || !content.TryMove(it.Part, way))
            {
                content.BeginRedraw(it.Part);
                it.Graphic.Redraw(content);
                if (!content.EndRedraw()) return false;
            }

            places[i] = place;
        }

        return true;
    }

    private void LetGo()
    {
        watched.Clear();
        places.Clear();
        content.Clear();
    }

    private void Fill(SceneObject at, float alpha)
    {
        RectMask? clip = null;
        Mask? mask = null;
        foreach (Component component in at.ComponentList)
        {
            if (!component.Enabled) continue;
            if (component is CanvasGroup group) alpha *= group.Alpha;
            else if (component is RectMask rectMask) clip = rectMask;
            else if (component is Mask shapeMask) mask = shapeMask;
        }

        // Nothing below is watched either, so only a full fill can bring it back.
        if (alpha <= 0) return;

        // Without a soft area, the object's own graphics, drawn between BeginMask and EndMask,
        // become the mask for its children.
        ClipArea? soft = content.CanCutSoftly ? mask?.SoftArea : null;
        if (mask is not null && soft is null) content.BeginMask(mask.ShowsGraphic);
        foreach (Component component in at.ComponentList)
            if (component is Graphic { Enabled: true } graphic) Draw(graphic, alpha);
        if (mask is not null && soft is null) content.EndMask();
        if (soft is { } area)
        {
            // Pushed after the object's own graphics, so it cuts only the children.
            content.PushClip(area);
            Watch(at.Transform, mask!, content.LastClip);
        }

        if (clip is not null)
        {
            Watch(at.Transform);
            content.PushClip(clip.Area);
        }

        foreach (SceneObject child in at.ChildList)
            if (child.ActiveSelf && child.GetComponent<Canvas>() is not { Enabled: true }) Fill(child, alpha);

        // Undone in reverse: the rectangle was pushed last and goes first.
        if (clip is not null) content.PopClip();
        if (soft is not null) content.PopClip();
        else if (mask is not null) content.PopMask();
    }

    private void Draw(Graphic graphic, float alpha)
    {
        content.BeginPart();
        graphic.DrawFor(content, alpha, this);
        Watch(graphic.Transform, graphic, content.EndPart());
    }

    /// <summary>Rectangle masks of the outer canvases cut this one too.</summary>
    private int PushOuterClips(SceneObject? at)
    {
        if (at is null) return 0;
        // Goes up to the topmost object first, so the outermost clip is pushed first. The count
        // tells Refresh how many to pop.
        int count = PushOuterClips(at.Parent);
        if (at.GetComponent<RectMask>() is not { Enabled: true } clip) return count;
        Watch(at.Transform);
        content.PushClip(clip.Area);
        return count + 1;
    }

    private float ScaleFactorOfRoot()
    {
        // Starts at this object itself; the nearest canvas with a camera decides.
        for (SceneObject? at = SceneObject; at is not null; at = at.Parent)
            if (at.GetComponent<Canvas>() is { Camera: not null } root) return root.ScaleFactor;
        return 1;
    }

    private void Watch(Transform transform, Graphic? graphic = null, DrawnPart part = default)
    {
        places.Add(new Place(transform)); // Only what was read since counts its moves.
        watched.Add(new Watched { Transform = transform, Version = transform.Version, Graphic = graphic, Part = part });
    }

    private void Watch(Transform transform, Mask soft, int clip)
    {
        // A mere filler to keep the indexes equal: RedrawParts never compares the place of an
        // entry without a graphic.
        places.Add(default);
        watched.Add(new Watched { Transform = transform, Version = transform.Version, Soft = soft, SoftClip = clip });
    }

    private struct Watched
    {
        public Transform Transform;
        public int Version;
        public Graphic? Graphic;
        public DrawnPart Part;

        /// <summary>A mask that only cuts elsewhere when it moves.</summary>
        public Mask? Soft;

        public int SoftClip;
    }

    /// <summary>Where something was when it was drawn.</summary>
    private readonly struct Place(Transform transform)
    {
        private readonly Matrix4x4 toWorld = transform.LocalToWorld;
        private readonly Vector2 size = (transform as RectTransform)?.Size ?? default;

        /// <summary>Whether nothing but its position is another.</summary>
        public bool IsShifted(in Place old, out Vector3 way)
        {
            way = toWorld.Translation - old.toWorld.Translation;
            // Compared exactly, with both positions set to zero so that they do not count.
            return size == old.size && toWorld with { Translation = default } == old.toWorld with { Translation = default };
        }
    }
}
