namespace Velmo;

/// <summary>A picture of an area: it takes an hour's light, fades, and brings along the pictures that belong to it.</summary>
public sealed class AreaSpriteRenderer : Component, ICustomSpriteRenderer
{
    private PixcelSizeType sizeType;
    private Vector2 pixcelSize;
    private Color baseColor = Color.White;
    private Color multiplicationColor = Color.White;
    private int orderInLayer;
    private int orderInLayerOffset;
    private string sortingLayerName = "Default";
    private SpriteRenderer? spriteRenderer;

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

    public Color BaseColor
    {
        get => baseColor;
        set
        {
            baseColor = value;
            UpdateColor();
        }
    }

    public Color MultiplicationColor
    {
        get => multiplicationColor;
        set
        {
            multiplicationColor = value;
            UpdateColor();
        }
    }

    public int OrderInLayerOffset
    {
        get => orderInLayerOffset;
        set
        {
            orderInLayerOffset = value;
            Sprite.SortingOrder = orderInLayer + orderInLayerOffset;
        }
    }

    public int SortingOrder
    {
        get => orderInLayer;
        set
        {
            orderInLayer = value;
            Sprite.SortingOrder = orderInLayer + orderInLayerOffset;
        }
    }

    public string SortingLayerName
    {
        get => sortingLayerName;
        set
        {
            sortingLayerName = value;
            Sprite.SortingLayer = Math.Max(0, SortingLayers.Find(value));
        }
    }

    public Vector2 Pivot => Sprite.Sprite.OrNone()?.Pivot ?? Vector2.Zero;

    public static Material? GetUseMaterial(MaterialType type) =>
        type == MaterialType.Manual ? null : Resources.Load<Material>($"Area/Materials/Sprite{type}");

    public void UpdateColor() => Sprite.Color = baseColor * multiplicationColor;

    public void SetOrderInLayerOfGroup(int orderInLayer)
    {
        SortingOrder = orderInLayer;
        foreach (AreaSpriteRenderer sprite in GroupSprites) sprite.SortingOrder = orderInLayer + orderInLayerOffset;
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
        if (sizeType == PixcelSizeType.Manual && Sprite.Sprite.OrNone() is { } sprite) Transform.LocalScale = new Vector3(pixcelSize / sprite.Size, 1);
    }
}
