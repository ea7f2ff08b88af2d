/*
 * Shows for each heart the amount before and after the exchange, with a thumbnail for each heart
 * gained. Both dictionaries must have both hearts as keys: GetGains puts them in, and the waiting
 * room builds held from the same keys.
 */
namespace Velmo;

/// <summary>What the copies have brought.</summary>
public sealed class WaitingRoomExchangeResultDialog : Common1ButtonDialog
{
    [Part] private readonly RectTransform thumbnailRoot = null!;

    /// <summary>Pieces, then whole hearts.</summary>
    [Part] private readonly UIPartsNumberChanger[] numberChangers = null!;

    /// <param name="held">How many the player had before.</param>
    public void Setup(Dictionary<int, int> held, Dictionary<int, int> gains)
    {
        Show(numberChangers[0], MasterMaterial.HEART_PIECE);
        Show(numberChangers[1], MasterMaterial.SINGING_HEART);

        void Show(UIPartsNumberChanger changer, int material)
        {
            // Holding 10 and gaining 5 passes 10 and 15; the new amount is added up here.
            changer.SetUp(held[material], held[material] + gains[material]);
            changer.ItemName = MasterDataManager.Instance.GetMasterMaterial(material)?.name ?? "";
            changer.SceneObject.SetActive(gains[material] != 0);
            if (gains[material] != 0)
                UserResourceFactory.CreateThumbnail(new UserResource(material, UserResource.RESOURCE_TYPE_MASTER_LESSON, 0, gains[material]), thumbnailRoot, UIPartsThumbnail.Size.L, default);
        }
    }
}
