/*
 * Narrows a plate to 80, widens it to its full width within 0.1 seconds, and shows the words once
 * it is open.
 */
namespace Velmo;

/// <summary>A few words on a plate that opens for them.</summary>
public sealed class TitlePlate : Component
{
    private const float ClosedWidth = 80, OpeningTime = 0.1f;

    [Part] private readonly CustomText titleText = null!;
    private float width;

    private RectTransform Plate => (RectTransform)Transform;

    public void Open()
    {
        // The full width is taken at the first opening alone. A later call may find the plate
        // still half open and would remember too small a width.
        if (width == 0) width = Plate.Size.X;
        titleText.SceneObject.SetActive(false);
        Plate.Size = Plate.Size with { X = ClosedWidth };
        Plate.ResizeTo(Plate.Size with { X = width }, OpeningTime).OnFinish(() => titleText.SceneObject.SetActive(true));
    }
}
