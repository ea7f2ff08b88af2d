namespace Velmo;

/// <summary>A design in a drawer: the clothes in their first colour. A long press tells more, and a tap on a locked one how to get it.</summary>
public abstract class DesignCellBase : ListViewItem
{
    [Part] private readonly UIPartsItemThumbnail thumbnail = null!;
    [Part] private readonly TweenRotation newObject = null!;
    [Part] private readonly SceneObject lockObject = null!;
    [Part] private readonly SceneObject selectedObject = null!;
    [Part] private readonly CustomButton button = null!;

    public bool IsSelected { get => selectedObject.ActiveSelf; set => selectedObject.SetActive(value); }

    public bool IsNew { get => newObject.SceneObject.ActiveSelf; set => newObject.SceneObject.SetActive(value); }

    public bool IsLock { get => lockObject.ActiveSelf; set => lockObject.SetActive(value); }

    public abstract void OnClickCell();

    protected abstract void OnLongPress();

    /// <param name="newIconMaster">All marks of a screen swing with it.</param>
    protected void Show(MasterCostume3D costume, TweenRotation newIconMaster)
    {
        thumbnail.SetUp(UserResource.OfCostume(costume.id));
        newObject.ReferenceTween = newIconMaster;
    }

    protected void AllowLongPress(bool isAllowed) => button.EnableLongPress = isAllowed;

    protected override void OnCreated()
    {
        thumbnail.Interactable = false;
        button.OnClick.Add(OnClickCell);
        button.OnLongPressEvent += OnLongPress;
    }
}
