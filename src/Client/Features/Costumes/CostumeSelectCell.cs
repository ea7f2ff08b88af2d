/*
 * Shows one design from its view data and answers clicks and long presses. Setup clears the mark
 * for a worn design, so a caller that wants it must set IsSettingUp afterwards.
 */
namespace Velmo;

/// <summary>A design in the wardrobe.</summary>
public sealed partial class CostumeSelectCell : DesignCellBase
{
    [Part] private readonly SceneObject settingObject = null!;

    public Action<CostumeSelectCell>? OnClick { get; set; }

    public ViewData Data { get; private set; } = null!;

    /// <summary>It is worn.</summary>
    public bool IsSettingUp { get => settingObject.ActiveSelf; set => settingObject.SetActive(value); }

    /// <inheritdoc cref="DesignCellBase.Show"/>
    public void Setup(ViewData data, TweenRotation newIconMaster)
    {
        Data = data;
        Show(UserResource.OfCostume(data.DefautCostume.id), newIconMaster);
        (IsSettingUp, IsNew, IsLock, IsSelected) = (false, data.IsNew, data.IsLock, data.IsSelected);
        // The long press opens details of the costume, which a locked design does not offer.
        AllowLongPress(!data.IsLock);
    }

    public override void OnClickCell()
    {
        // A locked design explains itself first, yet OnClick is still called, so listeners have to
        // check the lock themselves.
        if (IsLock) ScreenManager.Instance.Show2ButtonDialog<CostumeSelectReleaseConditionsDialog>()?.Setup(UserResource.OfCostume(Data.DefautCostume.id), Data);
        OnClick?.Invoke(this);
    }

    protected override void OnLongPress() => ScreenManager.Instance.Show1ButtonDialog<LiveCostumeInfoDialog>()?.Setup(Data.DefautCostume);
}
