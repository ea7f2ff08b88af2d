namespace Velmo.Engine;

/// <summary>
/// Draws the interface under its object. A root canvas with a <see cref="Camera"/> fills that camera's picture; one without hangs in the
/// world as it is. A canvas under another draws and sorts on its own, in front of the outer one when their orders are equal.
/// </summary>
public sealed partial class Canvas : Renderer, INeedsRect
{
    private const int LongUnseen = 30;
    private int framesUnseen;

    /// <summary>Fills the picture of this camera. If the camera is placed under the canvas, it moves to look at it.</summary>
    public Camera? Camera { get; set; }

    /// <summary>The size in interface units that every window shows at least; the longer side of a window shows more.</summary>
    public Vector2 ReferenceSize { get; set; } = new(1920, 1080);

    /// <summary>How far in front of the camera the canvas stands.</summary>
    public float Distance { get; set; } = 100;

    /// <summary>Pixels for each interface unit.</summary>
    public float ScaleFactor { get; private set; } = 1;

    public RectTransform RectTransform => (RectTransform)Transform;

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

    /// <summary>The middle of a part, in pixels from the lower left corner of the picture. None for one that hangs in the world.</summary>
    public static Vector2? PlaceOf(RectTransform part) => PlaceOf(part, part.Rect.Center);

    /// <summary>A point of a part's own space, in pixels as well.</summary>
    public static Vector2? PlaceOf(RectTransform part, Vector2 point) => CameraOf(part)?.WorldToScreen(part.TransformPoint(new Vector3(point, 0))).AsVector2();

    /// <summary>The camera that shows a part. None for one that hangs in the world.</summary>
    public static Camera? CameraOf(RectTransform part)
    {
        for (SceneObject? it = part.SceneObject; it is not null; it = it.Parent)
            if (it.GetComponent<Canvas>()?.Camera is { } camera) return camera;
        return null;
    }

    /// <summary>Takes the size of the camera's picture and arranges the layouts now, inside the call.</summary>
    public void ForceUpdate()
    {
        Fit();
        GameLoop.Current.Interface.UpdateLayouts();
    }

    /// <summary>Tells once that frame after frame has been drawn without this canvas: whoever waits for it looks at a black picture.</summary>
    internal void CountFrame()
    {
        if (framesUnseen < LongUnseen && ++framesUnseen == LongUnseen)
            Log.Warning($"No camera draws the canvas \"{Name}\", which lies on the layer \"{RenderLayers.NameOf(SceneObject.Layer)}\"");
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

    protected internal override void Draw(DrawList list, Camera camera)
    {
        framesUnseen = int.MaxValue;
        Refresh(); // Something may have changed since the frame's layout step.
        list.AddList(content);
    }

    private protected override void OnActiveChanged(bool isActive)
    {
        base.OnActiveChanged(isActive);
        GameLoop.Current.Interface.Canvases.SetActive(this, isActive);
        if (SceneObject.Parent is { } parent) MarkAround(parent); // Its contents move from one canvas to the other.
        isChanged = true;
        if (!isActive) LetGo();
    }
}
