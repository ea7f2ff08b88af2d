/*
 * Tests how a rectangle gets its size and place from its parent through anchors, pivot and
 * offsets. A parent of 200 × 100 around the origin holds one child, and results are read without a
 * step in between, since they must be right at once.
 */
namespace Velmo.Engine.Tests.Core;

public class RectTransformTests : GameTest
{
    private readonly RectTransform parent;
    private readonly RectTransform child;

    public RectTransformTests()
    {
        parent = (RectTransform)new SceneObject("parent", isRect: true).Transform;
        child = (RectTransform)new SceneObject("child", parent.SceneObject, isRect: true).Transform;
        parent.Size = new Vector2(200, 100);
    }

    /// <summary>
    /// In the second case the anchor is the parent's upper left corner (-100, 50). The pivot, also
    /// the upper left, goes to (-90, 45), and 20 of height below it give a bottom of 25. Where the
    /// anchors lie apart, the offset is added to the distance between them: 200 - 20 = 180.
    /// </summary>
    [Theory]
    // Anchors, pivot, position and size offset; then the size and the lower left corner, seen from the parent's middle.
    [InlineData(0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 10, 5, 40, 20, 40, 20, -10, -5)]
    [InlineData(0, 1, 0, 1, 0, 1, 10, -5, 40, 20, 40, 20, -90, 25)]
    [InlineData(0, 0, 1, 1, 0.5f, 0.5f, 0, 0, -20, -10, 180, 90, -90, -45)]
    [InlineData(0, 0.5f, 1, 0.5f, 1, 0, -5, 3, 0, 20, 200, 20, -105, 3)]
    public void Anchors_hold_and_stretch(
        float minX, float minY, float maxX, float maxY, float pivotX, float pivotY, float x, float y, float offsetX, float offsetY,
        float width, float height, float left, float bottom)
    {
        (child.AnchorMin, child.AnchorMax, child.Pivot) = (new Vector2(minX, minY), new Vector2(maxX, maxY), new Vector2(pivotX, pivotY));
        (child.AnchoredPosition, child.SizeOffset) = (new Vector2(x, y), new Vector2(offsetX, offsetY));

        Assert.Equal(new Vector2(width, height), child.Size);
        // The rectangle is measured from the pivot, so its corner must go through the transform
        // first.
        Assert.Equal(new Vector3(left, bottom, 0), child.TransformPoint(new Vector3(child.Rect.Min, 0)));

        // The insets say the same.
        (Vector2 min, Vector2 max) = (child.OffsetMin, child.OffsetMax);
        (child.AnchoredPosition, child.SizeOffset) = (default, default);
        (child.OffsetMin, child.OffsetMax) = (min, max);
        // Position and offset were set to zero before, so the insets alone must have brought them
        // back.
        Assert.Equal((new Vector2(x, y), new Vector2(offsetX, offsetY)), (child.AnchoredPosition, child.SizeOffset));
    }

    [Fact]
    public void A_change_above_is_seen_below_at_once()
    {
        child.Stretch(10);
        var leaf = (RectTransform)new SceneObject("leaf", child.SceneObject, isRect: true).Transform;
        (leaf.AnchorMin, leaf.AnchorMax, leaf.SizeOffset) = (new Vector2(0.5f, 0), Vector2.One, default);
        // The child is 180 × 80 after the inset of 10 on each side; the leaf takes its right half
        // and full height.
        Assert.Equal(new Vector2(90, 80), leaf.Size);

        parent.Size = new Vector2(400, 60);
        // Now the child is 380 × 40, and the middle of its right half lies at 380 / 4 = 95.
        Assert.Equal((new Vector2(190, 40), new Vector3(95, 0, 0)), (leaf.Size, leaf.Position));

        // A set size is reached through the offset; the anchors stay, so the leaf would still
        // stretch with its parent.
        leaf.Size = new Vector2(50, 50);
        Assert.Equal((new Vector2(50, 50), new Vector2(0.5f, 0)), (leaf.Size, leaf.AnchorMin));
    }

    [Fact]
    public void Elsewhere_in_the_tree_it_keeps_its_place()
    {
        parent.LocalPosition = new Vector3(30, 0, 0);
        child.AnchoredPosition3D = new Vector3(5, 6, 7);
        Assert.Equal(new Vector3(35, 6, 7), child.Position);

        child.SceneObject.SetParent(null);
        Assert.Equal(new Vector3(35, 6, 7), child.Position);
        child.SceneObject.SetParent(parent.SceneObject, keepWorld: false);
        // Without keeping the world place, the 35 it had as a root counts from the parent at 30,
        // which makes 65.
        Assert.Equal(new Vector3(65, 6, 7), child.Position);
    }
}
