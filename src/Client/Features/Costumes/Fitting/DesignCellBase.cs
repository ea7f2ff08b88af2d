namespace Velmo;

/// <summary>Something in a drawer, a design in its first colour. A long press tells more, and a tap on a locked one how to get it.</summary>
public abstract class DesignCellBase : FittingCellBase
{
    [Part] private readonly UIPartsItemThumbnail thumbnail = null!;
    [Part] private readonly TweenRotation newObject = null!;

    public bool IsNew { get => newObject.SceneObject.ActiveSelf; set => newObject.SceneObject.SetActive(value); }

    public abstract void OnClickCell();

    protected abstract void OnLongPress();

    /// <param name="newIconMaster">All marks of a screen swing with it.</param>
    protected void Show(UserResource thing, TweenRotation newIconMaster)
    {
        ShowPicture(thing);
        newObject.ReferenceTween = newIconMaster;
    }

    protected virtual void ShowPicture(UserResource thing) => thumbnail.SetUp(thing);

    protected void AllowLongPress(bool isAllowed) => button.EnableLongPress = isAllowed;

    protected override void OnCreated()
    {
        thumbnail.Interactable = false;
        button.OnClick.Add(OnClickCell);
        button.OnLongPressEvent += OnLongPress;
    }
}
