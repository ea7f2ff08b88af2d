/*
 * Lines up children along one axis and fits them to the room on the other. Measure first sums
 * their sizes along the line, or takes the largest across it, and adds padding and gaps. Arrange
 * then gives each child its place and size, through ArrangeAlong or ArrangeAcross. Both gather the
 * children anew, so nothing is carried over from one call to the next.
 */
namespace Velmo.Engine;

/// <summary>What rows and columns have in common.</summary>
public abstract class LineLayout : LayoutGroup
{
    private float spacing;
    private bool stretches;

    /// <summary>
    /// Axis 0 is the width and 1 the height, matching the order in Padding.Size.
    /// </summary>
    private protected LineLayout(int axis) => Along = axis;

    /// <summary>Between two neighbours.</summary>
    public float Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>On: across the line each child is as large as the room.</summary>
    public bool Stretches { get => stretches; set => Set(ref stretches, value); }

    private int Along { get; }

    internal override LayoutSize Measure(int axis)
    {
        CollectChildren();
        float min = 0, preferred = 0;
        foreach (RectTransform child in Children)
        {
            // What was stretched before must not count as a wish, or the line could never become narrower.
            LayoutSize size = LayoutSize.Of(child, axis, keepsSize: axis == Along || !stretches);
            (min, preferred) = axis == Along
                ? (min + size.Min, preferred + size.Preferred)
                : (MathF.Max(min, size.Min), MathF.Max(preferred, size.Preferred));
        }

        // Three children with a spacing of 10 have gaps of 20. The Max keeps an empty line from
        // subtracting a gap.
        float gaps = Padding.Size[axis] + (axis == Along ? spacing * Math.Max(Children.Count - 1, 0) : 0);
        return new LayoutSize(min + gaps, preferred + gaps, 0);
    }

    private protected override void Arrange(int axis)
    {
        CollectChildren();
        if (axis == Along) ArrangeAlong(axis);
        else ArrangeAcross(axis);
    }

    private void ArrangeAlong(int axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (RectTransform child in Children)
        {
            LayoutSize size = LayoutSize.Of(child, axis);
            (min, preferred, flexible) = (min + size.Min, preferred + size.Preferred, flexible + size.Flexible);
        }

        // Two children of least 50 and preferred 100, in a room of 150, give a shrink of 0.5 and
        // end at 75 each.
        float room = Inner(axis) - spacing * Math.Max(Children.Count - 1, 0);
        float rest = MathF.Max(room - preferred, 0);
        // With too little room all shrink towards their least size in the same measure.
        float shrink = preferred > min ? Math.Clamp((preferred - room) / (preferred - min), 0, 1) : 0;
        float used = flexible > 0 ? preferred + rest : float.Lerp(preferred, min, shrink);
        float at = (room - used) * Before(axis);
        foreach (RectTransform child in Children)
        {
            LayoutSize wish = LayoutSize.Of(child, axis);
            // Rest is 0 whenever shrink is above 0, so a child never shrinks and grows at once. A
            // rest of 60 over flexible 1 and 2 adds 20 and 40.
            float size = float.Lerp(wish.Preferred, wish.Min, shrink) + (flexible > 0 ? rest * wish.Flexible / flexible : 0);
            Place(child, axis, at, size);
            at += size + spacing;
        }
    }

    private void ArrangeAcross(int axis)
    {
        float room = Inner(axis);
        foreach (RectTransform child in Children)
        {
            LayoutSize wish = LayoutSize.Of(child, axis);
            // Least 20 and preferred 50 give 50 in a room of 80, but 20 in a room of 10, where the
            // child sticks out.
            float size = stretches || wish.Flexible > 0 ? room : Math.Clamp(room, wish.Min, wish.Preferred);
            Place(child, axis, (room - size) * Before(axis), size);
        }
    }
}
