namespace Velmo;

/// <summary>What the town treats alike: its pictures and its people.</summary>
public interface ICustomSpriteRenderer
{
    Vector2 PixcelSize { get; set; }

    float Width { get; set; }

    float Height { get; set; }

    Color BaseColor { get; set; }

    /// <summary>What is shown is the base colour times this one.</summary>
    Color MultiplicationColor { get; set; }

    /// <summary>Added to <see cref="SortingOrder"/>.</summary>
    int OrderInLayerOffset { get; set; }

    int SortingOrder { get; set; }

    string SortingLayerName { get; set; }

    Vector2 Pivot { get; }

    void UpdateColor();

    /// <summary>For it and all that belong to it.</summary>
    void SetOrderInLayerOfGroup(int orderInLayer);

    /// <inheritdoc cref="SetOrderInLayerOfGroup"/>
    void SetSortingLayerNameOfGroup(string sortingLayerName);
}
