/*
 * Shows the texture its caller hands over and plays the purchase sound during Setup.
 */
namespace Velmo;

/// <summary>The stamp is the player's.</summary>
public sealed class StampShopResultDialog : Common1ButtonDialog
{
    [Part] private readonly CustomRawImage itemImage = null!;

    public void Setup(Texture? texture)
    {
        itemImage.Texture = texture;
        SoundManager.Instance.PlaySEOneShot("SE_BUY");
    }
}
