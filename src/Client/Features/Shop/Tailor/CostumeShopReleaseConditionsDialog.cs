namespace Velmo;

/// <summary>How the player gets a design of the tailor's. Its window grows with the words.</summary>
public sealed class CostumeShopReleaseConditionsDialog : ReleaseConditionsDialog
{
    private const float WINDOW_BASE_HEIGHT = 621;

    [Part] private readonly OutfitThumbnails outfit = null!;

    public void Setup(string nameText, string conditionsText, MasterCostume3DShopItem costumeItem)
    {
        outfit.Setup(costumeItem.bodyCostume3dId, costumeItem.headCostume3dId);
        Setup(nameText, conditionsText);
        ChangeWindowSize(((RectTransform)windowObject.Transform).Size.X, WINDOW_BASE_HEIGHT + conditions.PreferredHeight, 0, 0);
    }
}
