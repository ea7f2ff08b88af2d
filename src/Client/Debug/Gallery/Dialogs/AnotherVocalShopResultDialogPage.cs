/*
 * Opens the one-button result dialog with the shared voice offer and the jacket of its song.
 */
namespace Velmo;

/// <summary>Voices that were just bought.</summary>
public sealed class AnotherVocalShopResultDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<AnotherVocalShopResultDialog>()!.SetupMusic(ShopOffers.Voice, ShopOffers.Jacket(ShopOffers.Voice.MusicAll));
}
