namespace Velmo;

/// <summary>The colour of some clothes as a drop of paint.</summary>
public sealed class ColorDrop : Component
{
    [Part] private readonly UITextureLoader drop = null!;

    public void Setup(MasterCostume3D costume) => drop.Load(AssetBundleNames.GetCostumeThumbnailName(), AssetBundleNames.GetCostumeDropFileName(costume));
}
