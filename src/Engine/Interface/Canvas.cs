using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// Draws the interface under its object. A root canvas with a <see cref="Camera"/> fills that camera's picture; one without hangs in the
/// world as it is. A canvas under another draws and sorts on its own, in front of the outer one when their orders are equal.
/// </summary>
public sealed class Canvas : Renderer
{
    private readonly DrawList content = new();
    private readonly List<Watched> watched = [];
    private readonly List<Place> places = [];
    private bool isChanged = true;
    private bool hasChangedParts;

    /// <summary>Fills the picture of this camera. If the camera is placed under the canvas, it moves to look at it.</summary>
    public Camera? Camera { get; set; }

    /// <summary>The size in interface units that every window shows at least; the longer side of a window shows more.</summary>
    public Vector2 ReferenceSize { get; set; } = new(1920, 1080);

    /// <summary>How far in front of the camera the canvas stands.</summary>
    public float Distance { get; set; } = 100;

    /// <summary>Pixels for each interface unit.</summary>
    public float ScaleFactor { get; private set; } = 1;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>Counts how often the contents were drawn anew.</summary>
    internal int FillCount { get; private set; }

    /// <summary>A canvas that fills the screen, with a camera "UICamera" that draws the layer "UI" alone.</summary>
    public static Canvas CreateRoot(string name)
    {
        var root = new SceneObject(name, isRect: true) { Layer = RenderLayers.UI };
        Camera camera = new SceneObject("UICamera", root).AddComponent<Camera>();
        camera.HalfHeight = 1;
        camera.Layers = RenderLayers.Mask("UI");
        camera.ClearMode = ClearMode.DepthOnly;
        Canvas canvas = root.AddComponent<Canvas>();
        canvas.Camera = camera;
        canvas.ForceUpdate();
        return canvas;
    }

    /// <summary>Takes the size of the camera's picture and arranges the layouts now, inside the call.</summary>
    public void ForceUpdate()
    {
        Fit();
        GameLoop.Current.Interface.UpdateLayouts();
    }

    /// <summary>Lets all contents be drawn anew. Objects, masks and groups call it by themselves.</summary>
    public void MarkChanged() => isChanged = true;

    internal void MarkPartChanged() => hasChangedParts = true;

    /// <summary>Lets the canvas around an object be drawn anew.</summary>
    internal static void MarkAround(SceneObject at) => at.GetComponentInParent<Canvas>(includeInactive: true)?.MarkChanged();

    /// <summary>Also those under the object, which fade and are cut with it.</summary>
    internal static void MarkAroundAndWithin(SceneObject at)
    {
        MarkAround(at);
        foreach (Canvas canvas in GameLoop.Current.Interface.Canvases.Items)
            if (canvas.SceneObject.IsWithin(at)) canvas.MarkChanged();
    }

    internal void Fit()
    {
        if (!Camera.IsAlive()) return;
        var picture = new Vector2(Camera.PixelWidth, Camera.PixelHeight);
        Vector2 scales = picture / ReferenceSize;
        ScaleFactor = MathF.Min(scales.X, scales.Y);
        RectTransform.Size = picture / ScaleFactor;

        float halfHeight = Camera.IsOrthographic ? Camera.HalfHeight : Distance * MathF.Tan(float.DegreesToRadians(Camera.FieldOfView) / 2);
        Transform.LocalScale = new Vector3(2 * halfHeight / RectTransform.Size.Y);
        if (Camera.SceneObject.IsWithin(SceneObject))
        {
            Camera.Transform.Position = Transform.Position - Transform.Forward * Distance;
        }
        else
        {
            Transform.Rotation = Camera.Transform.Rotation;
            Transform.Position = Camera.Transform.Position + Camera.Transform.Forward * Distance;
        }
    }

    /// <summary>Draws anew what has changed or moved; all of it when something came, went, or no longer fits its place in the list.</summary>
    internal void Refresh()
    {
        if (!isChanged && RedrawParts()) return;
        isChanged = hasChangedParts = false;
        FillCount++;
        watched.Clear();
        places.Clear();
        content.Clear();
        content.UnitsPerPixel = Transform.WorldScale.Y / ScaleFactorOfRoot();

        int clips = PushOuterClips(SceneObject.Parent);
        Fill(SceneObject, CanvasGroup.AlphaAbove(SceneObject));
        for (; clips > 0; clips--) content.PopClip();
    }

    /// <summary>Whether the contents are right afterwards.</summary>
    private bool RedrawParts()
    {
        bool canHaveChanged = hasChangedParts;
        hasChangedParts = false;
        Span<Watched> all = CollectionsMarshal.AsSpan(watched);
        for (int i = 0; i < all.Length; i++)
        {
            ref Watched it = ref all[i];
            bool hasMoved = it.Transform.Version != it.Version, hasChanged = canHaveChanged && it.Graphic is { IsChanged: true };
            if (!hasMoved && !hasChanged) continue;
            if (it.Graphic is null) return false; // A mask has moved.
            var place = new Place(it.Transform);
            it.Version = it.Transform.Version;
            if (hasChanged || !places[i].IsBesides(place) || !content.TryMove(it.Part, place.LocalToWorld.Translation - places[i].LocalToWorld.Translation))
            {
                content.BeginRedraw(it.Part);
                it.Graphic.Redraw(content);
                if (!content.EndRedraw()) return false;
            }

            places[i] = place;
        }

        return true;
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        Refresh(); // Something may have changed since the frame's layout step.
        list.AddList(content);
    }

    private protected override void OnActiveChanged(bool isActive)
    {
        base.OnActiveChanged(isActive);
        GameLoop.Current.Interface.Canvases.SetActive(this, isActive);
        if (SceneObject.Parent is { } parent) MarkAround(parent); // Its contents move from one canvas to the other.
        isChanged = true;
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

        if (alpha <= 0) return;

        if (mask is not null) content.BeginMask(mask.ShowsGraphic);
        foreach (Component component in at.ComponentList)
            if (component is Graphic { Enabled: true } graphic) Draw(graphic, alpha);
        if (mask is not null) content.EndMask();

        if (clip is not null)
        {
            Watch(at.Transform);
            content.PushClip(clip.Area);
        }

        foreach (SceneObject child in at.ChildList)
            if (child.ActiveSelf && child.GetComponent<Canvas>() is not { Enabled: true }) Fill(child, alpha);

        if (clip is not null) content.PopClip();
        if (mask is not null) content.PopMask();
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
        int count = PushOuterClips(at.Parent);
        if (at.GetComponent<RectMask>() is not { Enabled: true } clip) return count;
        Watch(at.Transform);
        content.PushClip(clip.Area);
        return count + 1;
    }

    private float ScaleFactorOfRoot()
    {
        for (SceneObject? at = SceneObject; at is not null; at = at.Parent)
            if (at.GetComponent<Canvas>() is { Camera: not null } root) return root.ScaleFactor;
        return 1;
    }

    private void Watch(Transform transform, Graphic? graphic = null, DrawnPart part = default)
    {
        places.Add(new Place(transform)); // Only what was read since counts its moves.
        watched.Add(new Watched { Transform = transform, Version = transform.Version, Graphic = graphic, Part = part });
    }

    private struct Watched
    {
        public Transform Transform;
        public int Version;
        public Graphic? Graphic;
        public DrawnPart Part;
    }

    /// <summary>Where something was when it was drawn.</summary>
    private readonly struct Place(Transform transform)
    {
        public readonly Matrix4x4 LocalToWorld = transform.LocalToWorld;
        private readonly Vector2 size = (transform as RectTransform)?.Size ?? default;

        /// <summary>The same but for its position.</summary>
        public bool IsBesides(in Place other) => size == other.size && LocalToWorld with { Translation = default } == other.LocalToWorld with { Translation = default };
    }
}
