namespace Velmo;

/// <summary>Something to try on in a list. Locked things are seen as well as others, and tell how they are unlocked.</summary>
public abstract class FittingCellBase : ListViewItem
{
    [Part] protected readonly CustomButton button = null!;
    [Part] private readonly SceneObject? lockObject = null;
    [Part] private readonly SceneObject selectedObject = null!;

    public bool IsSelected { get => selectedObject.ActiveSelf; set => selectedObject.SetActive(value); }

    public bool IsLock { get => lockObject is { ActiveSelf: true }; set => lockObject?.SetActive(value); }

    /// <summary>As a finger would.</summary>
    public void Click() => button.OnClick.Invoke();
}
