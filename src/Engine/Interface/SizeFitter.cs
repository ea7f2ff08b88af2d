/*
 * Sets the width, the height or both of its own object to the preferred size that LayoutSize
 * finds, one axis for each call of Arrange; an axis that is switched off keeps its size.
 */
namespace Velmo.Engine;

/// <summary>Gives its object the size that its text, picture or layout prefers.</summary>
public sealed class SizeFitter : LayoutController
{
    private bool fitsWidth, fitsHeight;

    public bool FitsWidth
    {
        get => fitsWidth;
        set
        {
            fitsWidth = value;
            MarkChanged();
        }
    }

    public bool FitsHeight
    {
        get => fitsHeight;
        set
        {
            fitsHeight = value;
            MarkChanged();
        }
    }

    private protected override void Arrange(int axis)
    {
        if (!(axis == 0 ? fitsWidth : fitsHeight)) return;
        Vector2 size = RectTransform.Size;
        // Only this axis is replaced; the other goes back as it was read.
        size[axis] = LayoutSize.Of(RectTransform, axis).Preferred;
        RectTransform.Size = size;
    }
}
