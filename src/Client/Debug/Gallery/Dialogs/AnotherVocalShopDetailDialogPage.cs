/*
 * Opens the one-button detail dialog for ShopOffers.Voice, where nothing is bought.
 */
namespace Velmo;

/// <summary>Who sings a version.</summary>
public sealed class AnotherVocalShopDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<AnotherVocalShopDetailDialog>()!.Setup(ShopOffers.Voice);
}
