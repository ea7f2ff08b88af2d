namespace Velmo;

/// <content>The way to shops, for whoever sends the player there.</content>
public sealed partial class ScreenLayerHome
{
    public void ChangeAreaAndFocusShop(MenuScreenType screenType, int areaId, object? commonValue) => Travel(screenType, areaId, commonValue).Forget();

    /// <summary>Not before home stands and nothing is shown there any more.</summary>
    private async Task Travel(MenuScreenType screenType, int areaId, object? commonValue)
    {
        await Frames.Until(() => IsCalm || !this.IsAlive());
        if (!this.IsAlive()) return;
        if (layerArea?.AreaController is { } town && town.CurrentAreaId != areaId)
        {
            AreaTransitioner.TransitionType way = layerArea.IsSpiritArea(areaId) ? AreaTransitioner.TransitionType.VelmoSimple : AreaTransitioner.TransitionType.TextureWipe;
            await PassGate(() => WhenCalledBack(done => town.ChangeArea(way, areaId, Vector2.Zero, changeBGM: true, () => town.AreaInCameraFocusShop(done))));
        }

        if (this.IsAlive() && isStarted) OpenShop(screenType, commonValue);
    }

    private static void OpenShop(MenuScreenType screenType, object? commonValue)
    {
        if (commonValue is int shopId && ScreenLayerAreaShopBase.ScreenOf(shopId) == screenType)
        {
            ScreenLayerAreaShopBase.Open(shopId, Vector3.Zero);
            return;
        }

        // A dressmaker wants to know for whom.
        if (commonValue is not null) Manager.BootArgObject = commonValue;
        Manager.PushUIScreen(screenType);
    }

    private static Task WhenCalledBack(Action<Action> start)
    {
        var done = new TaskCompletionSource();
        start(() => done.TrySetResult());
        return done.Task;
    }
}
