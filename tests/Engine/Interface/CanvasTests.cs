/*
 * Checks the size and place of canvases, which of their graphics are drawn again after a change,
 * which parts an object without a rectangle refuses, and how groups fade their contents. No pixels
 * are read here: Plate keeps a count of its drawings and its last colour, and positions are
 * compared through the camera. Changes take effect in the next Step, or at once through
 * ForceUpdate.
 */
namespace Velmo.Engine.Tests.Interface;

public class CanvasTests : GameTest
{
    /// <summary>
    /// The smaller of width / 1920 and height / 1080 is the scale. For 1440 by 1080 that is 0.75,
    /// so the canvas is 1920 by 1440: the reference area fits and the height gains.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 1920, 1080)]
    [InlineData(2400, 1080, 2400, 1080)]
    [InlineData(1440, 1080, 1920, 1440)]
    [InlineData(960, 540, 1920, 1080)]
    [InlineData(3840, 2400, 1920, 1200)]
    public void A_canvas_shows_its_reference_area_and_more_on_the_longer_side(int width, int height, float canvasWidth, float canvasHeight)
    {
        Canvas canvas = Canvas.CreateRoot("CanvasRoot");
        Screen.SetSize(width, height);
        canvas.ForceUpdate();

        Assert.Equal(new Vector2(canvasWidth, canvasHeight), canvas.RectTransform.Size);
        // The middle of the screen, at the distance of the canvas, has to be the origin of the
        // world.
        AssertNear(Vector3.Zero, canvas.Camera!.ScreenToWorld(new Vector3(width / 2f, height / 2f, canvas.Distance)));
        // The camera has half-height 1: the upper right corner of the canvas lies one unit up, at the corner of the picture.
        Vector3 corner = canvas.Transform.TransformPoint(new Vector3(canvasWidth / 2, canvasHeight / 2, 0));
        AssertNear(new Vector3((float)width / height, 1, 0), corner);
        AssertNear(new Vector3(width, height, canvas.Distance), canvas.Camera.WorldToScreen(corner));
    }

    [Fact]
    public void A_canvas_follows_a_camera_that_stands_elsewhere()
    {
        Camera camera = new SceneObject("camera").AddComponent<Camera>();
        camera.IsOrthographic = false;
        camera.Transform.LocalPosition = new Vector3(3, 4, 5);
        camera.Transform.LocalEulerAngles = new Vector3(20, 90, 0);
        Canvas canvas = new SceneObject("canvas", isRect: true).AddComponent<Canvas>();
        canvas.Camera = camera;
        Step();

        // The upper right corner of the canvas must meet that of the screen, 100 units from the
        // camera, although the camera is moved, turned and in perspective.
        AssertNear(new Vector3(1920, 1080, 100), camera.WorldToScreen(canvas.Transform.TransformPoint(new Vector3(960, 540, 0))));
    }

    [Fact]
    public void Only_what_changed_is_drawn_anew()
    {
        Canvas root = Canvas.CreateRoot("CanvasRoot");
        Plate plate = Plate.Add(root.SceneObject, "plate", new Rect(0, 0, 100, 100));
        Plate neighbour = Plate.Add(root.SceneObject, "neighbour", new Rect(0, 0, 100, 100));
        Canvas window = new SceneObject("window", root.SceneObject, isRect: true).AddComponent<Canvas>();
        Plate inner = Plate.Add(window.SceneObject, "inner", new Rect(0, 0, 100, 100));
        // Several frames without a change must draw each plate only once.
        Step(3);
        AssertDrawn(1, 1, 1);

        plate.Color = Color.Black;
        Step(2);
        AssertDrawn(2, 1, 1);

        // What only moves takes its picture along.
        inner.Transform.LocalPosition += Vector3.One;
        Step(2);
        AssertDrawn(2, 1, 1);
        // A new size changes the drawn shape, unlike a new position, so the inner plate alone is
        // drawn again.
        inner.RectTransform.Size *= 2;
        Step(2);
        AssertDrawn(2, 1, 2);

        // Canvases whose objects came, went or changed places are filled anew.
        inner.SceneObject.SetParent(root.SceneObject);
        // The inner plate leaves one canvas for the other, so all plates now in the root are
        // drawn.
        Step(2);
        AssertDrawn(3, 2, 3);
        // One fill at the start and one when the plate left; the resizing before drew the plate
        // without a fill.
        Assert.Equal(2, window.FillCount);

        neighbour.SceneObject.SetAsFirstSibling();
        Step(2);
        AssertDrawn(4, 3, 4);

        // The other two are drawn again because an object went. The hidden plate keeps its count
        // even though its colour changed.
        inner.SceneObject.SetActive(false);
        inner.Color = Color.Black;
        Step(2);
        AssertDrawn(5, 4, 4);

        void AssertDrawn(int first, int second, int third) =>
            Assert.Equal((first, second, third), (plate.DrawCount, neighbour.DrawCount, inner.DrawCount));
    }

    [Fact]
    public void An_object_without_a_rectangle_takes_no_part_that_needs_one()
    {
        var bare = new SceneObject("bare", Canvas.CreateRoot("CanvasRoot").SceneObject);
        // The message has to name the refused part, so that the caller can tell which one needs
        // the rectangle.
        foreach (Type part in new[] { typeof(Plate), typeof(RectMask), typeof(VerticalLayout), typeof(Canvas) })
            Assert.Contains(part.Name, Assert.Throws<InvalidOperationException>(() => bare.AddComponent(part)).Message);
        // A frame runs after the refusals, and the object must still be without components.
        Step();
        Assert.Empty(bare.Components);
    }

    [Fact]
    public void Groups_fade_what_is_inside_also_across_canvases()
    {
        Canvas root = Canvas.CreateRoot("CanvasRoot");
        CanvasGroup outer = new SceneObject("outer", root.SceneObject, isRect: true).AddComponent<CanvasGroup>();
        Canvas window = new SceneObject("window", outer.SceneObject, isRect: true).AddComponent<Canvas>();
        CanvasGroup inner = window.SceneObject.AddComponent<CanvasGroup>();
        Plate plate = Plate.Add(window.SceneObject, "plate", new Rect(0, 0, 100, 100));
        plate.Color = new Color(1, 1, 1, 0.5f);
        // A first frame is drawn at full alpha, so the groups have to reach a plate that has been
        // drawn already.
        Step();

        outer.Alpha = 0.5f;
        inner.Alpha = 0.5f;
        Step();
        // The plate's 0.5 times both groups, 0.5 * 0.5 * 0.5. The outer group works through the
        // inner canvas; switched off, it leaves 0.25. Halves are exact in floating point, so no
        // tolerance is needed.
        Assert.Equal(0.125f, plate.LastColor.A);

        outer.Enabled = false;
        Step();
        Assert.Equal(0.25f, plate.LastColor.A);
    }

    /// <summary>
    /// Allows a distance of 0.01, for world units and pixels alike, as the way through the camera's
    /// matrices rounds.
    /// </summary>
    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual} is not {expected}");
}
