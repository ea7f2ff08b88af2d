/*
 * Opens shops and, after a purchase, shows the bought item being put into the town. The placing
 * runs as a chain of callbacks: the camera focuses on the place, the spawn animation plays, the
 * camera returns, and EndPlacing closes the chain. From its start until EndPlacing, shops, screen
 * taps and clicks on characters are off and the AreaPassing objects are hidden, so a path that
 * leaves the chain early must still reach EndPlacing.
 */
namespace Velmo;

/// <content>Into shops, and what was bought there into its place.</content>
public sealed partial class AreaController
{
    private const float PlaceSize = 0.8f, PlaceDelay = 0.2f, PlaceTime = 1.5f;

    private bool enableShop = true;

    /// <param name="worldPosition">In the town: where the shop grows from.</param>
    public void OpenShop(Vector3 worldPosition, int shopId)
    {
        if (!enableShop) return;
        // OnClickCharacter passes 0 when its id cannot be parsed; such an id is refused here
        // unless the master data knows it.
        if (MasterDataManager.Instance.GetMasterShop(shopId) is null)
        {
            LogUtility.LogError("Not found ShopMaster:{0}", shopId);
            return;
        }

        ScreenLayerAreaShopBase.Open(shopId, ToUI(worldPosition));
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_DECIDE1);
    }

    /// <summary>The camera goes to the place where something bought will stand, and comes back when it stands there.</summary>
    public void OnStartAreaItemPutAnimation(MasterAreaItem master)
    {
        if (CurrentAreaDataContoller?.GetAreaItemSpawnObject(master.spawnPoint) is not { } place)
        {
            LogUtility.LogError("There is no place {0} in area {1}", master.spawnPoint, CurrentAreaId);
            // Nothing has been locked yet, but the shop screen still has to hear
            // OnFinishPutAnimation, which EndPlacing calls.
            EndPlacing();
            return;
        }

        enableShop = false;
        areaItemController.PutAreaItem = master;
        // Saved before FocusTarget moves the camera, since OnFinishedPutAnimation returns to this
        // position through FocusBackup.
        areaCamera.BackupPosition();
        ScreenManager.Instance.DisableTapScreen(this);
        DenyClicks(true);
        ShowPassing(false);
        coroutineExecutor.StartRoutine(areaItemController.LoadAreaItemOneAsync(master.id));
        areaCamera.FocusTarget(place.Transform.Position + new Vector3(0, 0.3f, 0), PlaceSize, PlaceDelay, PlaceTime, () => OnFinishAreaItemPutFocus(place, master));
    }

    private void OnClickShop(IAreaObjectShop shop)
    {
        if (TakesTaps) OpenShop(shop.Transform.Position, shop.ShopId);
    }

    private void OnFinishAreaItemPutFocus(AreaObjectAreaItem place, MasterAreaItem master) =>
        coroutineExecutor.StartRoutine(areaItemController.PlaySpawnAnimation(place, master.id, OnFinishedPutAnimation));

    private void OnFinishedPutAnimation() => areaCamera.FocusBackup(0, PlaceTime, EndPlacing);

    private void EndPlacing()
    {
        enableShop = true;
        areaCamera.FreeScroll();
        ScreenManager.Instance.GetLayerComponent<ScreenLayerAreaShop>(MenuScreenType.AreaShop)?.OnFinishPutAnimation();
        ScreenManager.Instance.EnableTapScreen(this);
        DenyClicks(false);
        ShowPassing(true);
    }

    /// <summary>No tram stops before what somebody has just bought.</summary>
    private void ShowPassing(bool isVisible)
    {
        // Inactive objects are searched too, so one that is switched off is still reached. Without
        // a current area the loop is empty.
        foreach (AreaPassing passing in CurrentAreaDataContoller?.GetComponentsInChildren<AreaPassing>(includeInactive: true) ?? []) passing.Show(isVisible);
    }

    private void DenyClicks(bool isDenied)
    {
        foreach (AreaObjectCharacter somebody in spawnCharacters.Values) somebody.IsDenyClick = isDenied;
    }
}
