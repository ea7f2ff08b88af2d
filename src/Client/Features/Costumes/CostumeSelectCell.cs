namespace Velmo;

/// <summary>A design in the wardrobe. A long press tells who made it; a tap on a locked one how to get it.</summary>
public sealed partial class CostumeSelectCell : ListViewItem
{
    [Part] private readonly UIPartsItemThumbnail thumbnail = null!;
    [Part] private readonly TweenRotation newObject = null!;
    [Part] private readonly SceneObject settingObject = null!;
    [Part] private readonly SceneObject lockObject = null!;
    [Part] private readonly SceneObject selectedObject = null!;
    [Part] private readonly CustomButton button = null!;

    public Action<CostumeSelectCell>? OnClick { get; set; }

    public ViewData Data { get; private set; } = null!;

    public bool IsSelected { get => selectedObject.ActiveSelf; set => selectedObject.SetActive(value); }

    public bool IsNew { get => newObject.SceneObject.ActiveSelf; set => newObject.SceneObject.SetActive(value); }

    public bool IsLock { get => lockObject.ActiveSelf; set => lockObject.SetActive(value); }

    /// <summary>It is worn.</summary>
    public bool IsSettingUp { get => settingObject.ActiveSelf; set => settingObject.SetActive(value); }

    private UserResource Resource => new(Data.DefautCostume.id, UserResource.RESOURCE_TYPE_COSTUME, 1, 1);

    /// <param name="newIconMaster">All marks of a screen swing with it.</param>
    public void Setup(ViewData data, TweenRotation newIconMaster)
    {
        Data = data;
        thumbnail.SetUp(Resource);
        newObject.ReferenceTween = newIconMaster;
        (IsSettingUp, IsNew, IsLock, IsSelected) = (false, data.IsNew, data.IsLock, data.IsSelected);
        button.EnableLongPress = !data.IsLock;
    }

    public void OnClickCell()
    {
        if (IsLock) ScreenManager.Instance.Show2ButtonDialog<CostumeSelectReleaseConditionsDialog>()?.Setup(Resource, Data);
        OnClick?.Invoke(this);
    }

    protected override void OnCreated()
    {
        thumbnail.Interactable = false;
        button.OnLongPressEvent += OnLongPress;
    }

    private void OnLongPress() => ScreenManager.Instance.Show1ButtonDialog<LiveCostumeInfoDialog>()?.Setup(Data.DefautCostume);
}
