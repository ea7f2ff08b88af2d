namespace Velmo;

/// <summary>Something for avatars in a drawer.</summary>
public class AvatarCell : DesignCellBase
{
    [Part] private readonly SceneObject tick = null!;

    public Action<AvatarThing>? OnClick { get; set; }

    public AvatarThing Data { get; private set; } = null!;

    public virtual void Setup(AvatarThing data, TweenRotation newIconMaster)
    {
        Data = data;
        IsNew = data.IsNew;
        ShowMarks();
        Show(data.Resource, newIconMaster);
    }

    public void ShowMarks()
    {
        IsSelected = Data.IsSelected;
        tick.SetActive(Data.IsTicked);
    }

    public override void OnClickCell() => OnClick?.Invoke(Data);

    /// <summary>Its name stands below the drawer as soon as it is chosen.</summary>
    protected override void OnLongPress()
    {
    }
}
