/*
 * Shows the level-up result for the same town item and picture that AreaShopDetailDialogPage
 * offers, in a manually sized dialog.
 */
namespace Velmo;

/// <summary>Something in the town has grown.</summary>
public sealed class AreaShopResultDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<AreaShopResultDialog>("WORD_COMPLETE_LEVELUP", "", "", null, DialogSize.Manual)!
        .SetupAreaItem(ShopOffers.Thing, ShopOffers.PictureOf(ShopOffers.Thing));
}
