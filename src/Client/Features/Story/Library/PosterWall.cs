namespace Velmo;

/// <summary>Hangs its children side by side from edge to edge, each as wide as the window allows, and every other one a little lower.</summary>
public sealed class PosterWall : Component
{
    private static readonly Vector2 top = new(0.5f, 1);

    private float arrangedWidth;
    private int arrangedCount;

    public float Gap { get; set; } = 26;

    public float MaxWidth { get; set; } = 330;

    /// <summary>How much lower the others hang.</summary>
    public float Step { get; set; } = 18;

    protected override void OnLateUpdate()
    {
        float width = ((RectTransform)Transform).Size.X;
        IReadOnlyList<SceneObject> children = SceneObject.Children;
        if (children.Count == 0 || (arrangedWidth == width && arrangedCount == children.Count)) return;
        (arrangedWidth, arrangedCount) = (width, children.Count);
        float each = MathF.Min(MaxWidth, (width + Gap) / children.Count - Gap), first = -(each + Gap) * (children.Count - 1) / 2;
        for (int i = 0; i < children.Count; i++)
        {
            var poster = (RectTransform)children[i].Transform;
            poster.AnchorMin = poster.AnchorMax = poster.Pivot = top;
            poster.Size = poster.Size with { X = each };
            poster.AnchoredPosition = new Vector2(first + (each + Gap) * i, -Step * (i % 2));
        }
    }
}
