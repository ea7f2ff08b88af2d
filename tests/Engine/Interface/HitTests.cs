/*
 * Checks which graphic Game.Interface.TryHit reports at a point of the screen as drawing order,
 * rotation, canvases, masks and groups change. The tests put plates under one root canvas or under
 * canvases nested in it, change a property and ask again through HitAt, which turns offsets from
 * the middle into screen pixels. Changes within a test stay in force for the assertions below
 * them.
 */
namespace Velmo.Engine.Tests.Interface;

public class HitTests : GameTest
{
    private readonly Canvas canvas;

    public HitTests() => canvas = Canvas.CreateRoot("CanvasRoot");

    [Fact]
    public void The_frontmost_graphic_is_hit()
    {
        Plate back = Add("back", new Rect(-200, -200, 400, 400));
        Plate front = Add("front", new Rect(0, 0, 100, 100));
        Assert.Equal("front", HitAt(50, 50));
        Assert.Equal("back", HitAt(-50, 50));
        Assert.Null(HitAt(-250, 0));

        back.SceneObject.SetAsLastSibling();
        Assert.Equal("back", HitAt(50, 50));

        // A cover at opacity 0 still takes touches, until its flag is off.
        back.Color = Color.Clear;
        Assert.Equal("back", HitAt(50, 50));
        back.IsHitTarget = false;
        Assert.Equal("front", HitAt(50, 50));

        // Around its middle at (50, 50) the turned square reaches 50 × √2 ≈ 70.7 along the axes.
        // So (4, 4), once just inside its corner, is now outside, and (50, 115), 65 above the
        // middle, is inside.
        front.Transform.LocalEulerAngles = new Vector3(0, 0, 45);
        Assert.Null(HitAt(4, 4));
        Assert.Equal("front", HitAt(50, 115));
        front.SceneObject.SetActive(false);
        Assert.Null(HitAt(50, 50));
    }

    [Fact]
    public void Canvases_are_hit_as_they_lie_in_the_picture()
    {
        Add("ground", new Rect(-100, -100, 200, 200));
        // The sorting order decides, not the order of adding: all three plates cover (50, 50), and
        // low, though added after ground, lies behind it.
        Canvas low = AddCanvas("low", -1), high = AddCanvas("high", 990);
        Plate.Add(low.SceneObject, "in low", new Rect(-300, -300, 600, 600));
        Plate.Add(high.SceneObject, "in high", new Rect(0, 0, 100, 100));
        Assert.Equal(("in high", "ground", "in low"), (HitAt(50, 50), HitAt(-50, 50), HitAt(-200, 0)));

        // No camera draws this layer, so nothing of it can be touched.
        high.SceneObject.SetLayer(RenderLayers.Find("Area"));
        Assert.Equal("ground", HitAt(50, 50));
    }

    [Fact]
    public void Groups_and_masks_let_touches_through()
    {
        Plate back = Add("back", new Rect(-300, -300, 600, 600));
        Plate window = Add("window", new Rect(-100, -100, 200, 200));
        Plate inner = Plate.Add(window.SceneObject, "inner", new Rect(0, 0, 250, 50));
        Assert.Equal("inner", HitAt(200, 25));

        RectMask clip = window.SceneObject.AddComponent<RectMask>();
        Assert.Equal(("back", "inner"), (HitAt(200, 25), HitAt(50, 25)));
        // Turned off so that the Mask alone has to cut off the part of inner beyond the window's
        // edge at 100.
        clip.Enabled = false;
        window.SceneObject.AddComponent<Mask>();
        Assert.Equal(("back", "inner"), (HitAt(200, 25), HitAt(50, 25)));

        CanvasGroup group = window.SceneObject.AddComponent<CanvasGroup>();
        // A group that is not interactable still catches the touch; its children merely get false
        // from AllowsUse.
        group.Interactable = false;
        Assert.Equal("inner", HitAt(50, 25));
        Assert.False(CanvasGroup.AllowsUse(inner.SceneObject));
        Assert.True(CanvasGroup.AllowsUse(back.SceneObject));
        group.BlocksHits = false;
        Assert.Equal("back", HitAt(50, 25));
    }

    [Fact]
    public void A_hit_tells_the_point_of_the_world()
    {
        Add("plate", new Rect(0, 0, 540, 540));
        // 270 pixels from the middle are 0.5 in the world, so 540 pixels make one unit.
        Assert.True(Game.Interface.TryHit(new Vector2(960 + 270, 540 + 270), out PointerHit hit));
        Assert.True(Vector3.Distance(new Vector3(0.5f, 0.5f, 0), hit.WorldPoint) < 1e-4f, $"{hit.WorldPoint}");
        Assert.Same(canvas.Camera, hit.Camera);
    }

    private Plate Add(string name, Rect place) => Plate.Add(canvas.SceneObject, name, place);

    private Canvas AddCanvas(string name, int order)
    {
        Canvas added = new SceneObject(name, canvas.SceneObject, isRect: true).AddComponent<Canvas>();
        added.SortingOrder = order;
        return added;
    }

    /// <summary>The name of what is hit at a place from the middle of a screen of 1920 × 1080.</summary>
    private string? HitAt(float x, float y) =>
        Game.Interface.TryHit(new Vector2(960 + x, 540 + y), out PointerHit hit) ? hit.Object.Name : null;
}
