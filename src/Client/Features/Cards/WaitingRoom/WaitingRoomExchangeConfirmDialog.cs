/*
 * Counts the chosen copies by rarity and shows the hearts they bring, hiding a heart of which
 * there would be none.
 */
namespace Velmo;

/// <summary>Asks before copies go, and tells what they bring.</summary>
public sealed class WaitingRoomExchangeConfirmDialog : Common2ButtonDialog
{
    /// <summary>From one star to four.</summary>
    [Part] private readonly CustomText[] selectedMemberNums = null!;

    /// <summary>Pieces, then whole hearts.</summary>
    [Part] private readonly UIPartsExchangeCell[] materialNumberChangers = null!;

    public void Setup(UserCard[] cards, Dictionary<int, int> gains)
    {
        // Place 0 shows rarity 1 and place 3 shows rarity 4. A rarity without copies gives an
        // empty group and reads 0; a card without master data falls under 0, which has no place.
        ILookup<int, UserCard> rarities = cards.ToLookup(static card => MasterDataManager.Instance.GetMasterCard(card.cardId)?.rarity ?? 0);
        for (int i = 0; i < selectedMemberNums.Length; i++) selectedMemberNums[i].Content = $"{rarities[i + 1].Count():N0}";
        Show(materialNumberChangers[0], MasterMaterial.HEART_PIECE);
        Show(materialNumberChangers[1], MasterMaterial.SINGING_HEART);

        void Show(UIPartsExchangeCell cell, int material)
        {
            cell.SetUp(material, gains[material]);
            cell.SceneObject.SetActive(gains[material] != 0);
        }
    }
}
