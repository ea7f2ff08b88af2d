namespace Velmo;

/// <content>The way to shops, for whoever sends the player there.</content>
public sealed partial class ScreenLayerHome
{
    public void ChangeAreaAndFocusShop(MenuScreenType screenType, int areaId, object? commonValue) => OpenShop(screenType, commonValue).Forget();

    private async Task OpenShop(MenuScreenType screenType, object? commonValue)
    {
        await Frames.Until(() => isStarted || !this.IsAlive());
        if (!this.IsAlive()) return;
        if (commonValue is int shopId && screenType is MenuScreenType.AreaShop or MenuScreenType.MusicShop) ScreenLayerAreaShopBase.Open(shopId, Vector3.Zero);
        else Manager.PushUIScreen(screenType);
    }
}
