/*
 * Brings the player to another area of the town and, with Travel, on into a shop there. Both
 * public entries only start a task and return at once. The task waits until home and the town can
 * take the order, and looks after each wait whether home still lives. Travel holds the shop back
 * until the area change has called back, while Settle starts the change and leaves it to itself.
 */
namespace Velmo;

/// <content>The ways into the town, for whoever sends the player there.</content>
public sealed partial class ScreenLayerHome
{
    /// <summary>Off while the town is still on its way, as after a live.</summary>
    private bool IsTownReady => layerArea is not { IsReady: false };

    public void ChangeAreaAndFocusShop(MenuScreenType screenType, int areaId, object? commonValue) => Travel(screenType, areaId, commonValue).Forget();

    public void ChangeArea(int areaId) => Settle(areaId).Forget();

    private async Task Settle(int areaId)
    {
        // IsAlive stands first: a home that is gone ends the wait, and its SceneObject is not read
        // any more.
        await Frames.Until(() => !this.IsAlive() || (SceneObject.ActiveInHierarchy && IsTownReady));
        if (this.IsAlive() && CurrentAreaId != areaId)
            layerArea?.AreaController.ChangeArea(AreaTransitioner.TransitionType.TextureWipe, areaId, Vector2.Zero, changeBGM: true, null);
    }

    /// <summary>Not before home stands and nothing is shown there any more.</summary>
    private async Task Travel(MenuScreenType screenType, int areaId, object? commonValue)
    {
        await Frames.Until(() => !this.IsAlive() || (IsCalm && IsTownReady));
        if (!this.IsAlive()) return;
        if (layerArea?.AreaController is { } town && town.CurrentAreaId != areaId)
        {
            AreaTransitioner.TransitionType way = layerArea.IsSpiritArea(areaId) ? AreaTransitioner.TransitionType.VelmoSimple : AreaTransitioner.TransitionType.TextureWipe;
            // The wait ends when AreaInCameraFocusShop calls done, which begins only after the
            // area change has called back; the shop thus opens after both.
            await PassGate(() => WhenCalledBack(done => town.ChangeArea(way, areaId, Vector2.Zero, changeBGM: true, () => town.AreaInCameraFocusShop(done))));
        }

        // Home may have been left during the change. OnExitStart clears isStarted, and then no
        // shop is pushed over the next screen.
        if (this.IsAlive() && isStarted) OpenShop(screenType, commonValue);
    }

    private static void OpenShop(MenuScreenType screenType, object? commonValue)
    {
        // Only an id whose own screen is the one asked for opens as a shop. Another int, like any
        // other value, goes on as BootArgObject.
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
        // TrySetResult lets a second callback pass, where SetResult would throw.
        var done = new TaskCompletionSource();
        start(() => done.TrySetResult());
        return done.Task;
    }
}
