/*
 * Shows one material and how many of it an exchange takes: the thumbnail gets a resource of
 * quantity 0, and the count goes into a text of its own.
 */
using System.Globalization;

namespace Velmo.UI;

/// <summary>What an exchange costs: a material, its name, how many.</summary>
public sealed class UIPartsExchangeCell : Component
{
    [Part] private readonly UIPartsItemThumbnail itemThumbnail = null!;
    [Part] private readonly CustomText name = null!;
    [Part] private readonly CustomText number = null!;

    public void SetUp(int id, int count)
    {
        itemThumbnail.SetUp(new UserResource(id, UserResource.RESOURCE_TYPE_MASTER_LESSON, 0, 0));
        // No entry or no name gives an empty text.
        name.Content = MasterDataManager.Instance.GetMasterMaterial(id)?.name ?? "";
        number.Content = count.ToString("N0", CultureInfo.InvariantCulture);
    }
}
