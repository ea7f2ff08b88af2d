/*
 * Gives tests a filled box to touch or look at, placed by a rectangle around the parent's middle;
 * a draw records its colour along with the count.
 */
namespace Velmo.Engine.Tests.Interface;

/// <summary>The plainest graphic; it counts how often it is drawn.</summary>
internal sealed class Plate : Graphic
{
    public int DrawCount { get; private set; }

    public Color LastColor { get; private set; }

    public static Plate Add(SceneObject parent, string name, Rect place)
    {
        var it = new SceneObject(name, parent, isRect: true);
        var rect = (RectTransform)it.Transform;
        rect.Size = place.Size;
        // The middle of place, so (0, 0, 100, 100) goes to (50, 50).
        rect.AnchoredPosition = place.Center;
        return it.AddComponent<Plate>();
    }

    protected override void Draw(DrawList list)
    {
        DrawCount++;
        LastColor = DrawnColor;
        list.AddShape(Shape.Box(RectTransform.Size), Transform.LocalToWorld, DrawnColor);
    }
}
