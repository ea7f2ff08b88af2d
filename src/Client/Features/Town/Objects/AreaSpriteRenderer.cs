/*
 * Wraps a SpriteRenderer and keeps its size, colour, order and layer. The last three go through an
 * AreaLook, which writes to the renderer whenever one of them is set. Size is handled here: in
 * Manual mode UpdateScale stretches the object, in Auto FitSize takes over the picture's own size.
 * OnCreated applies material, colour and size, and the group methods pass order and layer on to
 * GroupSprites.
 */
namespace Velmo;

/// <summary>A picture of an area: it takes an hour's light, fades, and brings along the pictures that belong to it.</summary>
public sealed class AreaSpriteRenderer : Component, ICustomSpriteRenderer
{
    private readonly AreaLook look;
    private PixcelSizeType sizeType;
    private Vector2 pixcelSize;
    private SpriteRenderer? spriteRenderer;

    /// <summary>
    /// Both lambdas look up Sprite only when they run, so nothing is asked of the object during
    /// construction.
    /// </summary>
    public AreaSpriteRenderer() => look = new AreaLook(() => Sprite, color => Sprite.Color = color);

    public enum PixcelSizeType
    {
        Auto = 0,
        Manual = 1,
    }

    public enum MaterialType
    {
        Default = 0,
        Additive = 1,
        Manual = 2,
    }

    /// <summary>These take its order and its layer.</summary>
    public AreaSpriteRenderer[] GroupSprites { get; set; } = [];

    public MaterialType DefaultMaterial { get; set; }

    public SpriteRenderer Sprite => spriteRenderer ??= this.GetComponent<SpriteRenderer>()!;

    /// <summary>Whether it is as large as its picture or as it is told.</summary>
    public PixcelSizeType SizeType
    {
        get => sizeType;
        set
        {
            sizeType = value;
            FitSize();
        }
    }

    /// <summary>Told to a picture of its own size, it is ignored.</summary>
    public Vector2 PixcelSize
    {
        get => pixcelSize;
        set
        {
            if (sizeType == PixcelSizeType.Auto) return;
            pixcelSize = value;
            FitSize();
        }
    }

    public float Width
    {
        get => pixcelSize.X;
        set
        {
            // In Auto the value is kept but scales nothing, and the next FitSize that finds a
            // picture replaces it.
            pixcelSize.X = value;
            UpdateScale();
        }
    }

    public float Height
    {
        get => pixcelSize.Y;
        set
        {
            pixcelSize.Y = value;
            UpdateScale();
        }
    }

    public Color BaseColor { get => look.BaseColor; set => look.BaseColor = value; }

    public Color MultiplicationColor { get => look.MultiplicationColor; set => look.MultiplicationColor = value; }

    public int OrderInLayerOffset { get => look.OrderOffset; set => look.OrderOffset = value; }

    public int SortingOrder { get => look.Order; set => look.Order = value; }

    public string SortingLayerName { get => look.LayerName; set => look.LayerName = value; }

    public Vector2 Pivot => Sprite.Sprite.OrNone()?.Pivot ?? Vector2.Zero;

    /// <summary>
    /// The type's name is part of the path, so Additive loads Area/Materials/SpriteAdditive. Manual
    /// gives null, and OnCreated then leaves the renderer's material alone.
    /// </summary>
    public static Material? GetUseMaterial(MaterialType type) =>
        type == MaterialType.Manual ? null : Resources.Load<Material>($"Area/Materials/Sprite{type}");

    public void UpdateColor() => look.Paint();

    /// <summary>Whatever else can be tapped there: what is drawn in front comes first.</summary>
    public void TakeTaps()
    {
        if (Sprite.Sprite.OrNone() is { } picture) SceneObject.AddComponent<BoxCollider>().Size = new Vector3(picture.Size, 0);
    }

    public void SetOrderInLayerOfGroup(int orderInLayer)
    {
        SortingOrder = orderInLayer;
        // Each member adds its own offset on top. With order 10, an offset of 2 here and 1 in a
        // member, this one is drawn at 12 and the member at 13. The groups of members are not
        // reached.
        foreach (AreaSpriteRenderer sprite in GroupSprites) sprite.SortingOrder = orderInLayer + OrderInLayerOffset;
    }

    public void SetSortingLayerNameOfGroup(string sortingLayerName)
    {
        SortingLayerName = sortingLayerName;
        foreach (AreaSpriteRenderer sprite in GroupSprites) sprite.SortingLayerName = sortingLayerName;
    }

    protected override void OnCreated()
    {
        if (GetUseMaterial(DefaultMaterial) is { } material) Sprite.SharedMaterial = material;
        UpdateColor();
        FitSize();
    }

    private void FitSize()
    {
        if (sizeType == PixcelSizeType.Manual) UpdateScale();
        else if (Sprite.Sprite.OrNone() is { } sprite) pixcelSize = sprite.Size;
    }

    private void UpdateScale()
    {
        // A size of 400 by 300 on a picture of 200 by 100 gives a scale of 2 by 3. Without a
        // picture the scale stays as it is.
        if (sizeType == PixcelSizeType.Manual && Sprite.Sprite.OrNone() is { } sprite) Transform.LocalScale = new Vector3(pixcelSize / sprite.Size, 1);
    }
}
