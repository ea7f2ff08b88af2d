/*
 * Names a card, its character and its costume in two texts, all looked up from the card's id in
 * the master data.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Who can wear the clothes of a card, and how.</summary>
public sealed class GachaWearableMemberDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText text1 = null!;
    [Part] private readonly CustomText text2 = null!;

    public void Setup(int cardId)
    {
        MasterDataManager master = MasterDataManager.Instance;
        MasterCard? card = master.GetMasterCard(cardId);
        // Only the first costume listed for the card is named; a card without a list gives an
        // empty name.
        string? costume = master.GetMasterCardCostume3DList(cardId) is [var first, ..] ? master.GetMasterCostume3D(first.costume3dId)?.name : "";
        text1.SetWordingText("MSG_WEARABLE_MEMBER_1", card?.prefix, master.GetMasterGameCharacter(card?.characterId ?? 0)?.FullName, costume);
        // The costume goes in twice, so the wording can use it as {1} and as {2}.
        text2.Content = string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_WEARABLE_MEMBER_2_1"), card?.prefix, costume, costume)
            + WordingManager.Get("MSG_WEARABLE_MEMBER_2_2");
    }
}
