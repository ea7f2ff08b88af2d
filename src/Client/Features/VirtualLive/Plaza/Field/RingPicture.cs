namespace Velmo;

/// <summary>What the band about the ring shows: a template, drawn once for all.</summary>
public sealed class RingPicture : Component
{
    private const int Width = 3072, Height = 160;

    [Part] private readonly CustomText[] words = null!;
    private int drawings;

    public RenderTexture Texture { get; } = new(Width, Height) { IsRepeating = true };

    public static RingPicture Create(string path, SceneObject parent, string opening)
    {
        SceneObject made = Templates.Create(path, parent);
        RingPicture picture = made.GetComponent<RingPicture>()!;
        foreach (CustomText text in picture.words) text.SetWordingText(text.WordingKey, opening);
        return picture;
    }

    protected override void OnCreated()
    {
        // Far from everything that others film.
        Transform.Position = new Vector3(0, -500 - SceneObject.Parent!.Children.Count * 20, 0);
        Camera painter = new SceneObject("painter", SceneObject).AddComponent<Camera>();
        (painter.Target, painter.HalfHeight, painter.Layers, painter.Order) = (Texture, Height / 200f, RenderLayers.Mask("ModelStudio"), -5);
        painter.Transform.LocalPosition = new Vector3(0, 0, -5);
        painter.Drawn += _ => drawings++;
    }

    /// <summary>Letters may come a frame late. After that the picture stays.</summary>
    protected override void OnUpdate()
    {
        if (drawings > 2) SceneObject.SetActive(false);
    }

    protected override void OnDestroyed() => Texture.DestroyImmediate();
}
