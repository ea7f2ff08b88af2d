namespace Velmo;

/// <summary>The way to the shop that sells a locked song.</summary>
public abstract partial class ScreenLayerMusicSelectBase
{
    [Part] private readonly CustomButton shopButton = null!;
    private int shopId;

    /// <summary>Something may be open by now that was locked before.</summary>
    private bool isShopOpened;

    /// <summary>Off where others wait.</summary>
    protected virtual bool HasTimeToShop => true;

    protected override bool IsOutdated => isShopOpened || base.IsOutdated;

    private void OnClickShop()
    {
        isShopOpened = true;
        ScreenLayerAreaShopBase.Open(shopId, shopButton.Transform.Position);
    }

    private void ShowShop(MasterReleaseCondition? condition)
    {
        shopId = condition?.ReleaseConditionType == ReleaseConditionType.shop ? condition.releaseConditionTypeId : 0;
        shopButton.SceneObject.SetActive(HasTimeToShop && ScreenLayerAreaShopBase.CanOpen(shopId));
    }
}
