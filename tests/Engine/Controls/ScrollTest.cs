namespace Velmo.Engine.Tests.Controls;

/// <summary>A window of 400 × 300 onto a content three times as wide and ten times as high, whose upper left corner is seen.</summary>
public abstract class ScrollTest : ControlTest
{
    protected ScrollTest()
    {
        Area = AddArea(Root, "area", new Rect(-200, -150, 400, 300), new Vector2(1200, 3000));
        Content = Area.Content!;
    }

    protected ScrollArea Area { get; }

    protected RectTransform Content { get; }

    protected static ScrollArea AddArea(SceneObject parent, string name, Rect place, Vector2 contentSize)
    {
        SceneObject view = Add(parent, name, place);
        view.AddComponent<RectMask>();
        RectTransform content = (RectTransform)Add(view, "content", default).Transform;
        content.AnchorMin = content.AnchorMax = content.Pivot = new Vector2(0, 1);
        (content.AnchoredPosition, content.Size) = (Vector2.Zero, contentSize);
        ScrollArea area = view.AddComponent<ScrollArea>();
        area.Content = content;
        return area;
    }
}
