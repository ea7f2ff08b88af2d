/*
 * Opens the two-button purchase dialog for ShopOffers.Voice, set up as for a short tap.
 */
namespace Velmo;

/// <summary>Other voices for a song.</summary>
public sealed class AnotherVocalPurchaseConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<AnotherVocalPurchaseConfirmDialog>()!.Setup(ShopOffers.Voice, isLongTap: false);
}
