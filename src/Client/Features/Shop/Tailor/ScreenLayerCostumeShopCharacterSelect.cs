/*
 * Lets the player pick a character and opens the costume shop with that character's id as boot
 * data. FindNews adds to the given set the characters who have an unseen design on sale, walking
 * the offers in slices so that the work is spread over frames.
 */
using System.Collections;

namespace Velmo;

/// <summary>The way into the tailor's shop: whom shall clothes be sewn for?</summary>
public sealed class ScreenLayerCostumeShopCharacterSelect : ScreenLayerClothesSelectBase
{
    private const int OffersInAFrame = 256;

    protected override string HelpType => MasterRuleSlide.COSTUME_SHOP;

    /// <summary>Only whole outfits count.</summary>
    protected override IEnumerator FindNews(HashSet<int> people)
    {
        var owners = new Dictionary<int, int>();
        int walked = 0;
        // The order decides who owns a group: TryAdd keeps the first whole outfit by seq, and
        // later ones in that group change nothing.
        foreach (MasterCostume3DShopItem item in TailorOffers.OnSale.OrderBy(static it => it.seq).ThenBy(static it => it.groupId))
        {
            if (Master.GetMasterCostume3D(item.headCostume3dId) is not null && Master.GetMasterCostume3D(item.bodyCostume3dId) is { } body)
                owners.TryAdd(item.groupId, body.characterId);
            // Skipped offers count too, so 600 offers pause after 256 and after 512.
            if (++walked % OffersInAFrame == 0) yield return null;
        }

        HashSet<int> seen = ReadHistoryData.LoadFromStorage().Costume3dShopItemGroupIds!;
        people.UnionWith(owners.Where(group => !seen.Contains(group.Key)).Select(static group => group.Value));
    }

    protected override void OnClickCharacterCell(CharacterSelectCellBase cell)
    {
        EndAnimation(cell);
        Manager.BootArgObject = cell.MasterCharacter.id;
        Manager.PushUIScreen(MenuScreenType.CostumeShop);
    }
}
