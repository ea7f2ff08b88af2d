/*
 * Swaps two images by whether a filter is set, and passes clicks on. A click does not alter
 * Filter; the owner sets it.
 */
namespace Velmo.UI;

/// <summary>Opens the filter, and shows whether one is set.</summary>
public sealed class UIPartsFilterButton : Component
{
    [Part] private readonly Graphic offImage = null!;
    [Part] private readonly Graphic onImage = null!;

    public bool Filter
    {
        get;
        set
        {
            field = value;
            onImage.Enabled = value;
            offImage.Enabled = !value;
        }
    }

    public void Setup(bool filter, Action? onClick)
    {
        Filter = filter;
        // Needs a CustomButton on the same object. The wrapper lets onClick be null.
        this.GetComponent<CustomButton>()!.OnClick.Replace(() => onClick?.Invoke());
    }
}
