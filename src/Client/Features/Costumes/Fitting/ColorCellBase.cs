namespace Velmo;

/// <summary>A design in one of its colours.</summary>
public abstract class ColorCellBase : FittingCellBase
{
    [Part] private readonly ColorDrop drop = null!;
    [Part] private readonly OutfitThumbnails outfit = null!;
    [Part] private readonly CustomText colorNameText = null!;

    public abstract void OnClickInnerCell();

    /// <param name="named">Its colour stands beside the pictures of all parts.</param>
    protected void Show(MasterCostume3D named, params ReadOnlySpan<int> parts)
    {
        colorNameText.Content = named.colorName ?? "";
        drop.Setup(named);
        outfit.Setup(parts);
    }

    protected override void OnCreated() => button.OnClick.Add(OnClickInnerCell);
}
