/*
 * Gives shop cells their shared marks and their way to report a purchase. Derived cells decide in
 * OnClickCell what a tap does, and can use ShowMarks for badge and tilt and Purchase to pass
 * themselves to OnPurchase.
 */
namespace Velmo;

/// <summary>Something that lies in a shop. A tap asks whether the player wants it.</summary>
public abstract class ShopCell : ListViewItem
{
    private const float Tilt = 2;

    [Part] protected readonly CustomButton button = null!;
    [Part] protected readonly UIPartsThumbnail itemImage = null!;
    [Part] private readonly TweenRotation newObject = null!;
    [Part] private readonly RectTransform tilted = null!;

    /// <summary>It was bought.</summary>
    public Action<ShopCell>? OnPurchase { get; set; }

    public Texture? ImageTexture => itemImage.ThumbnailImage.Texture;

    public abstract void OnClickCell();

    protected void ShowMarks(ShopCellViewData item, TweenBase masterTween)
    {
        newObject.ReferenceTween = masterTween;
        newObject.SceneObject.SetActive(item.IsNew);
        // Neighbours lean opposite ways: index 0 by 2 degrees, index 1 by -2.
        tilted.LocalEulerAngles = new Vector3(0, 0, CurrentIndex % 2 == 0 ? Tilt : -Tilt);
    }

    protected void Purchase() => OnPurchase?.Invoke(this);
}
