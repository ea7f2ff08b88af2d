/*
 * Fills the dialog from a costume or from a shop item, which may bring two parts. Both ways end in
 * SetupDesigner, which decides whether the designer's block is shown and how high the window is.
 */
namespace Velmo;

/// <summary>What a costume is called, and who made it.</summary>
public sealed class LiveCostumeInfoDialog : Common1ButtonDialog
{
    private const float HeightWithoutDesigner = 562;

    [Part] private readonly CustomText costumeName = null!;
    [Part] private readonly OutfitThumbnails outfit = null!;
    [Part] private readonly SceneObject designerContent = null!;
    [Part] private readonly CustomText designerName = null!;

    public void Setup(MasterCostume3D costume3D)
    {
        costumeName.Content = costume3D.name ?? "";
        outfit.Setup(costume3D.id);
        SetupDesigner(costume3D);
    }

    /// <summary>Something that the tailor sells: a head, a body or both.</summary>
    public void Setup(MasterCostume3DShopItem item)
    {
        costumeName.Content = item.name ?? "";
        outfit.Setup(item.headCostume3dId, item.bodyCostume3dId);
        SetupDesigner(CostumeUtility.GetCostumeShopMainItem(item));
    }

    public void SetupDesigner(MasterCostume3D? costume3D)
    {
        // A missing costume counts like one with an empty designer, so null may be passed in.
        bool isKnown = !string.IsNullOrEmpty(costume3D?.designer);
        designerContent.SetActive(isKnown);
        if (isKnown) designerName.Content = costume3D!.designer!;
        else ChangeWindowSize(((RectTransform)windowObject.Transform).Size.X, HeightWithoutDesigner, 0, 0);
    }
}
