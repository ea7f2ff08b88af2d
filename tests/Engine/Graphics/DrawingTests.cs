/*
 * Checks by pixels what reaches a camera's target: sorting, blending, masks, clip areas, uploads
 * and changing meshes. The usual path is to add painters to the scene, step a frame and read
 * colours with At, where a unit is a pixel and 0 the middle of 64 by 64. Expected colours follow
 * from the shapes' sizes and the order in which the list receives them, so moving one call can
 * change several samples.
 */
namespace Velmo.Engine.Tests;

public class DrawingTests : DrawingTest
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    [Theory]
    [InlineData("Default", 0, 0, "Default", 1, 0, true)]
    [InlineData("Default", -101, 0, "Default", 2, 0, true)]
    [InlineData("Default", 1, 0, "Default", 0, 0, false)]
    [InlineData("AreaBG", 0, 0, "Default", 1000, 0, false)]
    [InlineData("Default", 0, 5, "Default", 0, 2, true)] // The far one first.
    [InlineData("Default", 0, -2, "Default", 0, 0, false)]
    [InlineData("Default", 0, 0, "Default", 0, 0, true)] // The sequence decides.
    public void One_order_for_everything(
        string layer, int order, float z, string otherLayer, int otherOrder, float otherZ, bool isOtherInFront)
    {
        // Red is added first, so with all else equal blue covers it. The layer outranks the order:
        // AreaBG with 0 lies in front of Default with 1000.
        Place(AddBox(Red, 20, 20), layer, order, z);
        Place(AddBox(Blue, 20, 20), otherLayer, otherOrder, otherZ);
        Step();
        Assert.Equal(isOtherInFront ? "#0000ffff" : "#ff0000ff", At(0, 0));

        static void Place(Renderer renderer, string layer, int order, float z)
        {
            renderer.SortingLayer = SortingLayers.Find(layer);
            renderer.SortingOrder = order;
            renderer.Transform.LocalPosition = new Vector3(0, 0, z);
        }
    }

    /// <summary>A figure drawn into a target and shown half clear over white: its soft edge must not turn darker than both.</summary>
    [Fact]
    public void A_faded_figure_over_white_has_no_dark_rim()
    {
        var figure = new SceneObject("Figure camera").AddComponent<Camera>();
        figure.Target = new RenderTexture(64, 64);
        figure.BackgroundColor = Color.Clear;
        figure.HalfHeight = 32;
        figure.Near = -100;
        figure.Layers = RenderLayers.Mask("Model2D");
        // This camera must draw before the main one, which shows its target as a sprite in the
        // same frame.
        figure.Order = -1;
        Renderer body = Add(list => list.AddShape(Shape.Ellipse(new Vector2(40)), Matrix4x4.Identity, new Color(1, 0.8f, 0.8f)));
        body.SceneObject.Layer = RenderLayers.Find("Model2D");
        // Keeps the main camera from drawing the figure itself; only its faded picture may appear.
        Camera.Layers = RenderLayers.Mask("Default");
        AddBox(Color.White, 64, 64);
        var sprite = new Sprite(figure.Target);
        Add(list => list.AddSprite(sprite, Matrix4x4.Identity, new Rect(-32, -32, 64, 64), Color.White.WithAlpha(0.5f)), order: 1);
        Step();

        // Half of 0.8 over half of white is 0.9, or e5; red stays full.
        Assert.Equal("#ffe5e5ff", At(0, 0));
        Assert.Equal("#ffffffff", At(30, 30));
        byte[] pixels = Target.ReadPixels();
        for (int i = 0; i < pixels.Length; i += 4)
        {
            // Rim pixels must lie between white and the faded colour, so green may not fall below
            // e5, and red gets one step for rounding.
            Assert.True(pixels[i] >= 254 && pixels[i + 1] >= 0xE5, $"dark pixel {i / 4 % 64}, {i / 4 / 64}");
            Assert.Equal(255, pixels[i + 3]);
        }

        figure.Target.DestroyImmediate();
    }

    /// <summary>Nested masks of free shapes, with a graphic after them that none of them cuts.</summary>
    [Fact]
    public void Masks_nest_and_end()
    {
        Add(list =>
        {
            // This ellipse of radius 20 is not drawn, but cuts all that follows until its own
            // PopMask.
            list.BeginMask(isVisible: false);
            list.AddShape(Shape.Ellipse(new Vector2(40)), Matrix4x4.Identity, Color.White);
            list.EndMask();
            // The inner mask is visible, so its red box shows, but only where the outer ellipse
            // lets it, from x 0 to 20.
            list.BeginMask(isVisible: true);
            list.AddShape(Shape.Box(new Vector2(40)), Matrix4x4.CreateTranslation(20, 0, 0), Red);
            list.EndMask();
            list.AddShape(Shape.Box(new Vector2(64, 10)), Matrix4x4.Identity, Green);
            list.PopMask();
            list.AddShape(Shape.Box(new Vector2(64, 4)), Matrix4x4.Identity, Blue);
            list.PopMask();
            list.AddShape(Shape.Box(new Vector2(64, 4)), Matrix4x4.CreateTranslation(0, -28, 0), Blue);
        });
        Step();
        // Green needs both masks, so it is missing at (-10, 3), outside the box, and at (25, 3),
        // outside the ellipse; blue at (-10, 0) comes after the inner mask has ended.
        string[] seen = [At(10, 3), At(-10, 3), At(25, 3), At(10, 10), At(-10, 0), At(-25, 0), At(-25, -28)];
        Assert.Equal(["#00ff00ff", "#00000000", "#00000000", "#ff0000ff", "#0000ffff", "#00000000", "#0000ffff"], seen);
    }

    [Fact]
    public void Clip_areas_cut_turn_fade_and_nest()
    {
        Add(list =>
        {
            // The softness of 10 applies up and down only; the left and right edges stay hard.
            list.PushClip(new ClipArea(new Rect(-20, -20, 40, 40), Matrix4x4.Identity, new Vector2(0, 10)));
            list.AddShape(Shape.Box(new Vector2(64)), Matrix4x4.Identity, Color.White);
            // Nested areas cut together: red is left from x 0 to 20, though this one alone would
            // reach 64.
            list.PushClip(new ClipArea(new Rect(0, -32, 64, 64), Matrix4x4.Identity));
            list.AddShape(Shape.Box(new Vector2(64, 4)), Matrix4x4.Identity, Red);
            list.PopClip();
            list.PopClip();
            list.PushClip(new ClipArea(new Rect(-5, -5, 10, 10), Matrix4x4.CreateRotationZ(MathF.PI / 4)));
            list.AddShape(Shape.Box(new Vector2(64)), Matrix4x4.Identity, Blue);
            list.PopClip();
        });
        Step();
        // The pixel at y 15 has its middle 4.5 below the edge at 20, so 0.45 of 255 gives 73 in
        // all four channels. The turned square reaches 7.07 along the axes, which takes in (5, 0)
        // but not (5, 5).
        string[] seen = [At(-10, 8), At(-10, 15), At(-21, 0), At(19, 0), At(21, 0), At(-10, 0), At(5, 0), At(5, 5)];
        Assert.Equal(["#ffffffff", "#73737373", "#00000000", "#ff0000ff", "#00000000", "#ffffffff", "#0000ffff", "#ffffffff"], seen);
    }

    /// <summary>A graphics card gets few draw calls whose shader can do everything, a software driver many that do one thing.</summary>
    [Fact]
    public void Few_and_many_draw_calls_look_the_same()
    {
        var picture = new Texture(2, 2);
        picture.Write([255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 128, 128, 128, 128]);
        Add(list =>
        {
            list.AddSprite(new Sprite(picture), Matrix4x4.Identity, new Rect(-32, -32, 40, 40), Color.White);
            Matrix4x4 lower = Matrix4x4.CreateTranslation(0, -4, 0);
            list.AddShape(Shape.Box(new Vector2(30, 20), 8) with { Blur = 10 }, lower, Color.Black.WithAlpha(0.5f));
            list.AddShape(Shape.Box(new Vector2(30, 20), 8), Matrix4x4.Identity, new Gradient(Red, Blue), picture);
            list.PushClip(new ClipArea(new Rect(-10, -20, 50, 40), Matrix4x4.Identity, new Vector2(0, 8)));
            list.AddShape(Shape.Ellipse(new Vector2(40, 30)) with { Rim = 4 }, Matrix4x4.CreateTranslation(10, 5, 0), Green);
            list.AddShape(Shape.Ellipse(new Vector2(40, 30)) with { Hollow = new Vector2(3), HollowBlur = 4 }, Matrix4x4.Identity, Green);
            Style glyph = list.AddStyle(new GlyphStyle(picture, 2) { Grow = 0.2f });
            list.AddSprite(new Sprite(picture), Matrix4x4.Identity, new Rect(0, -32, 30, 30), Color.White);
            Span<Vertex> corners = list.AddQuads(picture, 1);
            for (int i = 0; i < 4; i++)
            {
                // Corners go from the lower left up, then right, then down: (0, 0), (0, 1), (1,
                // 1), (1, 0).
                var uv = new Vector2(i < 2 ? 0 : 1, i is 1 or 2 ? 1 : 0);
                corners[i] = new Vertex(new Vector3(uv * 20, 0), Red, uv, glyph);
            }

            list.PopClip();
        });
        DrawsInSoftware = false;
        Step(2); // The first frame also counts what was painted before it.
        byte[] few = Target.ReadPixels();
        int calls = Statistics.DrawCalls;
        DrawsInSoftware = true;
        Step();
        byte[] many = Target.ReadPixels();
        // Shows that the switch had an effect; otherwise the comparison below would prove nothing.
        Assert.True(Statistics.DrawCalls > calls);
        Assert.All(few.Zip(many), it => Assert.InRange(it.First - it.Second, -1, 1));
    }

    /// <summary>16 MB take several frames; a picture that is shown earlier is whole at once.</summary>
    [Fact]
    public void Large_pictures_arrive_over_several_frames()
    {
        byte[] white = new byte[2048 * 2048 * 4];
        white.AsSpan().Fill(255);
        Texture ahead = new(2048, 2048), shown = new(2048, 2048);
        ahead.Write(white);
        shown.Write(white);
        IRequest request = Game.Graphics.Upload(ahead);
        long sent = 0;
        while (!request.IsDone)
        {
            Step();
            // At 9 MB a frame at most, the 16 MB need two frames or more.
            Assert.InRange(Statistics.TextureBytes, 0, 9 << 20);
            sent += Statistics.TextureBytes;
        }

        Assert.Equal(white.Length, sent);
        Game.Graphics.Upload(shown);
        Add(list => list.AddSprite(new Sprite(shown), Matrix4x4.Identity, new Rect(-32, -32, 64, 64), Color.White));
        // The upload has only been asked for; drawing the picture makes all of it arrive within
        // this one frame.
        Step();
        Assert.Equal(("#ffffffff", "#ffffffff"), (At(-31, -31), At(31, 31)));
    }

    /// <summary>A ribbon changes its corners in every frame; its colours and triangles stay. A tool draws a line over it once.</summary>
    [Fact]
    public void A_mesh_changes_in_every_frame()
    {
        var mesh = new Mesh();
        mesh.SetTriangles([0, 1, 2, 2, 1, 3]);
        mesh.SetColors([Red, Red, Red, Red]);
        mesh.SetUv(4, [new Vector2(1), new Vector2(1), new Vector2(1), new Vector2(1)]);
        var ribbon = new SceneObject("Ribbon").AddComponent<MeshRenderer>();
        ribbon.Mesh = mesh;
        // Red comes from the vertex colours and green from uv 4, so yellow shows that both survive
        // each change of positions.
        ribbon.Material = new Material(Shader.Add("Test/Ribbon", "#pass blend\nvec4 paint() { return vec4(color.r, uv4.x, 0.0, 1.0); }"));
        for (int x = -20; x <= 20; x += 10)
        {
            mesh.SetPositions([new(x, -5, 0), new(x, 5, 0), new(x + 8, -5, 0), new(x + 8, 5, 0)]);
            // Asked for once, the line must be gone in the next frame, where the ribbon's middle
            // is yellow again.
            if (x == 0) Game.Graphics.DrawLine(new Vector3(-30, 0, 0), new Vector3(30, 0, 0), Blue);
            Step();
            Assert.Equal(x == 0 ? "#0000ffff" : "#ffff00ff", At(x + 4, 0));
            // After the first round this place lay inside the ribbon one frame earlier, from x -
            // 10 to x - 2, so old corners would show here.
            Assert.Equal("#00000000", At(x - 4, 3));
        }
    }
}
