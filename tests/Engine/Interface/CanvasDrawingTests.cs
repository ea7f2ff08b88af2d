/*
 * Draws user interface graphics through a real camera and checks the pixels: masks, clipping,
 * partial filling, and redrawing in place against drawing all anew. The constructor sets up a
 * canvas whose reference size equals the picture of 160 by 90, so one canvas unit is one pixel and
 * At counts from the centre. Tests add parts with Add or AddPlain, change them, call Step and
 * compare colours. FillCount tells whether the canvas was filled again or only adjusted.
 */
using Velmo.Shared;

namespace Velmo.Engine.Tests.Interface;

public class CanvasDrawingTests : DrawingTest
{
    private const string Red = "#ff0000ff", Green = "#00ff00ff", Blue = "#0000ffff", None = "#00000000";

    private readonly Canvas canvas;

    /// <summary>
    /// Picture and reference size must stay equal, as the pixel positions in the tests rest on a
    /// scale of 1.
    /// </summary>
    public CanvasDrawingTests() : base(160, 90)
    {
        canvas = new SceneObject("canvas", isRect: true).AddComponent<Canvas>();
        canvas.Camera = Camera;
        canvas.ReferenceSize = new Vector2(160, 90);
        canvas.Distance = 10;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void What_is_drawn_again_in_its_place_looks_like_all_drawn_anew(uint seed)
    {
        // A fixed seed repeats the same changes, so a failing round can be run again.
        var random = new SeededRandom(seed);
        RectMask clip = Add(canvas.SceneObject, 120, 80).AddComponent<RectMask>();
        Ellipse mask = Add(clip.SceneObject, 110, 70).AddComponent<Ellipse>();
        mask.SceneObject.AddComponent<Mask>();
        var dots = new Texture(2, 2) { IsSmooth = false };
        dots.Write([255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 0, 255]);
        var graphics = new List<Graphic>();
        // With three parents and four kinds, twelve graphics make each pairing once: unclipped,
        // clipped and masked for every kind.
        for (int i = 0; i < 12; i++)
        {
            SceneObject at = Add(i % 3 == 0 ? canvas.SceneObject : i % 3 == 1 ? clip.SceneObject : mask.SceneObject, 30, 20);
            at.Transform.LocalPosition = new Vector3(random.Next(-60, 60), random.Next(-40, 40), 0);
            Type[] kinds = [typeof(Text), typeof(Box), typeof(Image), typeof(Line)];
            graphics.Add((Graphic)at.AddComponent(kinds[i % 4]));
        }

        for (int round = 0; round < 40; round++)
        {
            for (int change = 0; change < 3; change++) Change(graphics[random.Next(0, graphics.Count)]);
            Step();
            // The patched picture has to be read before MarkChanged, which makes the next Step
            // draw the whole canvas anew for comparison.
            byte[] patched = Target.ReadPixels();
            canvas.MarkChanged();
            Step();
            AssertNear(Target.ReadPixels(), patched);
        }

        // Changes the colour each time, the place in about one of four calls, and then what is
        // special to the kind. Many of these changes alter how much there is to draw, which is the
        // hard case for redrawing in place.
        void Change(Graphic graphic)
        {
            graphic.Color = new Color(random.Next(0, 5) / 4f, random.Next(0, 5) / 4f, 1);
            if (random.Next(0, 4) == 0) graphic.Transform.LocalPosition += new Vector3(random.Next(-5, 6), 3, 0);
            switch (graphic)
            {
                case Text text:
                    text.FontSize = 16;
                    // Numbers of one to four digits make the text grow and shrink.
                    text.Content = random.Next(0, 2000).ToString();
                    text.OutlineWidth = random.Next(0, 2);
                    break;
                case Box box:
                    box.Corner = random.Next(0, 10);
                    box.RimWidth = random.Next(0, 3);
                    box.Shadows = random.Next(0, 2) == 0 ? [] : [new Shadow(Color.Black, new Vector2(0, -4), random.Next(0, 5))];
                    break;
                case Image image:
                    image.Sprite = random.Next(0, 3) == 0 ? null : new Sprite(dots);
                    image.Mode = (SpriteMode)random.Next(0, 3);
                    // Quarters from 0 to 1 include the empty and the full image.
                    image.FillAmount = random.Next(0, 5) / 4f;
                    break;
                case Line line:
                    line.IsCurved = random.Next(0, 2) == 0;
                    line.Points = [default, new Vector2(random.Next(0, 30), 10), new Vector2(30, random.Next(0, 20))];
                    break;
            }
        }
    }

    [Fact]
    public void Masks_nest_hide_their_graphic_and_are_painted_by_its_material()
    {
        Image outer = AddPlain(canvas.SceneObject, 100, 60, Red), inner = AddPlain(outer.SceneObject, 40, 100, Blue);
        // Far wider than its parents, so the masks alone decide where green ends: at 20 on each
        // side, which leaves (30, 0) red.
        AddPlain(inner.SceneObject, 200, 20, Green);
        outer.SceneObject.AddComponent<Mask>();
        Mask hidden = inner.SceneObject.AddComponent<Mask>();
        AddPlain(canvas.SceneObject, 4, 4, Blue).Transform.LocalPosition = new Vector3(70, 0, 0);
        Step();
        Assert.Equal((Red, Blue, Green), (At(30, 0), At(0, 20), At(0, 0)));
        // The inner image reaches up to 50 but the outer mask ends at 30, so (0, 40) is empty. The
        // small one at 70 lies outside both masks and stays.
        Assert.Equal((None, Blue), (At(0, 40), At(70, 0)));

        // The blue vanishes and shows the red behind it, but the shape still cuts the green.
        hidden.ShowsGraphic = false;
        Step();
        Assert.Equal((Red, Green, Red), (At(0, 20), At(0, 0), At(30, 0)));

        // What is written to the material that is really drawn shows at once, and nowhere else.
        int fills = canvas.FillCount;
        outer.Material = new Material(Shader.Find("Velmo/Glow"));
        Step();
        // Writing the value must not fill the canvas again: the single extra fill comes from the
        // new material.
        outer.DrawnMaterial.Values.Set("_Glow", 1);
        Step();
        Assert.Equal((None, None), (At(30, 0), At(0, 0))); // Light alone covers nothing, so the mask is open nowhere.
        Assert.Equal((Blue, fills + 1), (At(70, 0), canvas.FillCount));
    }

    [Fact]
    public void A_round_box_cuts_softly_and_takes_its_contents_along()
    {
        Box window = Add(canvas.SceneObject, 60, 60).AddComponent<Box>();
        // A corner of 30 on a box of 60 makes a circle. The point (27, 27) is about 38 from the
        // middle and so outside.
        window.Corner = 30;
        window.SceneObject.AddComponent<Mask>();
        AddPlain(window.SceneObject, 200, 200, Red);
        Step();
        int fills = canvas.FillCount;
        Assert.Equal((Red, None), (At(0, 25), At(27, 27)));
        Assert.True(CountHalfCovered() > 20);

        // Moves the circle to 0 to 60. The unchanged fill count shows that mask and contents were
        // moved without filling the canvas anew.
        window.Transform.LocalPosition = new Vector3(30, 0, 0);
        Step();
        Assert.Equal((Red, None, Red, fills), (At(50, 0), At(-5, 0), At(30, 25), canvas.FillCount));

        window.Corner = 0;
        Step();
        Assert.Equal(Red, At(57, 27));

        // Counts pixels whose alpha, each fourth byte, is neither near empty nor near full. A hard
        // edge would have none.
        int CountHalfCovered() => Target.ReadPixels().Where(static (_, i) => i % 4 == 3).Count(static alpha => alpha is > 40 and < 215);
    }

    [Fact]
    public void Rectangle_masks_cut_what_is_inside_also_in_another_canvas()
    {
        SceneObject clip = Add(canvas.SceneObject, 40, 40);
        RectMask mask = clip.AddComponent<RectMask>();
        AddPlain(clip, 200, 10, Red);
        // A canvas of its own within the clipped object: its blue strip of 200 must still end at
        // 20, like the red one.
        Canvas window = Add(clip, 10, 10).AddComponent<Canvas>();
        AddPlain(window.SceneObject, 10, 200, Blue);
        Step();
        Assert.Equal((Red, Blue, None, None), (At(15, 0), At(0, 15), At(25, 0), At(0, 25)));

        clip.Transform.LocalPosition += new Vector3(20, 0, 0);
        Step();
        Assert.Equal((Red, Blue, None, None), (At(35, 0), At(20, 15), At(-5, 0), At(20, 25)));

        // Without the mask the strips show at full length, red from -80 to 120 and blue beyond the
        // upper edge.
        mask.Enabled = false;
        Step();
        Assert.Equal((Red, Blue), (At(-5, 0), At(20, 25)));
    }

    /// <summary>
    /// The direction is the way the filling grows: to the right, half of 40 covers -20 to 0, so -15
    /// is red and 5 is empty.
    /// </summary>
    [Theory]
    [InlineData(FillDirection.Right, -15, 0, 5, 0)]
    [InlineData(FillDirection.Left, 15, 0, -5, 0)]
    [InlineData(FillDirection.Up, 0, -15, 0, 5)]
    [InlineData(FillDirection.Down, 0, 15, 0, -5)]
    public void An_image_is_filled_by_amount(FillDirection direction, int x, int y, int emptyX, int emptyY)
    {
        Image image = AddPlain(canvas.SceneObject, 40, 40, Red);
        (image.FillDirection, image.FillAmount) = (direction, 0.5f);
        Step();
        Assert.Equal((Red, None), (At(x, y), At(emptyX, emptyY)));
    }

    [Fact]
    public void A_canvas_that_no_camera_draws_is_told_once()
    {
        var told = new List<string>();
        void Listen(LogLine line) => told.Add(line.Text);
        Log.Written += Listen;
        // The canvas stays on the layer Default, which the camera now leaves out. A hundred frames
        // must still bring a single line.
        Camera.Layers = RenderLayers.Mask("UI");
        Step(100);
        // Log.Written belongs to the type and outlives the test, so the listener has to be taken
        // off.
        Log.Written -= Listen;
        Assert.Equal("No camera draws the canvas \"canvas\", which lies on the layer \"Default\"", Assert.Single(told));
    }

    /// <summary>
    /// Makes an image without a sprite, which is drawn as a plain rectangle in the given colour.
    /// </summary>
    private static Image AddPlain(SceneObject parent, float width, float height, string color)
    {
        Image image = Add(parent, width, height).AddComponent<Image>();
        Assert.True(Color.TryParse(color, out Color parsed));
        image.Color = parsed;
        return image;
    }

    /// <summary>Moved corners may be rounded otherwise than new ones.</summary>
    private static void AssertNear(byte[] expected, byte[] actual)
    {
        for (int i = 0; i < expected.Length; i++)
            if (Math.Abs(expected[i] - actual[i]) > 2) Assert.Fail($"{actual[i]} is not {expected[i]} at {i / 4 % 160}, {i / 4 / 160}");
    }

    /// <summary>
    /// The object needs isRect, or the cast to RectTransform would fail.
    /// </summary>
    private static SceneObject Add(SceneObject parent, float width, float height)
    {
        var it = new SceneObject("part", parent, isRect: true);
        ((RectTransform)it.Transform).Size = new Vector2(width, height);
        return it;
    }
}
