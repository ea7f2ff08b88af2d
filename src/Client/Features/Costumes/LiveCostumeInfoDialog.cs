namespace Velmo;

/// <summary>What a costume is called, and who made it.</summary>
public sealed class LiveCostumeInfoDialog : Common1ButtonDialog
{
    private const float HeightWithoutDesigner = 562;

    [Part] private readonly CustomText costumeName = null!;
    [Part] private readonly UIPartsItemThumbnail[] thumbnails = null!;
    [Part] private readonly SceneObject designerContent = null!;
    [Part] private readonly CustomText designerName = null!;

    private static MasterDataManager Master => MasterDataManager.Instance;

    public void Setup(MasterCostume3D costume3D) => Show(costume3D.name, costume3D);

    /// <summary>Something that the tailor sells: a head, a body or both.</summary>
    public void Setup(MasterCostume3DShopItem item) =>
        Show(item.name, [.. new[] { item.headCostume3dId, item.bodyCostume3dId }.Where(static id => id != 0).Select(Master.GetMasterCostume3D).OfType<MasterCostume3D>()]);

    public void SetupDesigner(MasterCostume3D? costume3D)
    {
        bool isKnown = !string.IsNullOrEmpty(costume3D?.designer);
        designerContent.SetActive(isKnown);
        if (isKnown) designerName.Content = costume3D!.designer!;
        else ChangeWindowSize(((RectTransform)windowObject.Transform).Size.X, HeightWithoutDesigner, 0, 0);
    }

    /// <param name="parts">The last one tells who made it.</param>
    private void Show(string? name, params MasterCostume3D[] parts)
    {
        costumeName.Content = name ?? "";
        for (int i = 0; i < thumbnails.Length; i++)
        {
            thumbnails[i].SceneObject.SetActive(i < parts.Length);
            if (i < parts.Length) thumbnails[i].SetUp(new UserResource(parts[i].id, UserResource.RESOURCE_TYPE_COSTUME, 1, 1));
            thumbnails[i].Interactable = false;
        }

        SetupDesigner(parts.LastOrDefault());
    }
}
