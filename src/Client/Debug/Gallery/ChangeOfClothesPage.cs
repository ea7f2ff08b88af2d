/*
 * Opens the costume shop, waits until it is playing and then clicks another unlocked design every
 * three seconds until the shop is gone.
 */
using System.Collections;

namespace Velmo;

/// <summary>Somebody at the tailor's who tries on one design after the other.</summary>
public sealed class ChangeOfClothesPage : MenuPage
{
    private const float Apart = 3;

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        Open(MenuScreenType.CostumeShop, 4);
        // Runs on the ScreenManager, so that the shop's life ends the loop and not this page's.
        ScreenManager.Instance.StartRoutine(Try());
    }

    private static IEnumerator Try()
    {
        ScreenLayerCostumeShop? shop;
        while ((shop = ScreenManager.Instance.GetLayerComponent<ScreenLayerCostumeShop>(MenuScreenType.CostumeShop)) is not { ScreenLayerState: ScreenLayer.State.Playing }) yield return null;
        for (int i = 1; shop.IsAlive(); i++)
        {
            yield return Wait.Seconds(Apart);
            CostumeShopCell[] open = [.. shop.SceneObject.GetComponentsInChildren<CostumeShopCell>().Where(static cell => !cell.IsLock)];
            // The remainder starts over behind the last: with three designs the indexes are 1, 2,
            // 0, 1.
            open[i % open.Length].OnClickCell();
        }
    }
}
