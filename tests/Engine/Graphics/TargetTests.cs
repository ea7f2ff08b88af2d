/*
 * Checks what a render target holds after drawing: several pictures filled at once, smaller copies
 * that follow the latest painting, and passes that depend on the detail setting. Squares from
 * AddSquare go through the camera and are drawn by Step, while the test of the copies paints a
 * mesh directly. The shader in Three writes a different fact into each picture, so every output
 * can be checked by itself.
 */
namespace Velmo.Engine.Tests;

public sealed class TargetTests : DrawingTest
{
    /// <summary>
    /// The first picture gets the tint, the second the depth as green (5 gives 0.5, or 80) and the
    /// third the tint's red as blue.
    /// </summary>
    private static readonly Material Three = new(Shader.Add("Test/Three", """
        #pass opaque solid
        vec4 paint()
        {
            second = vec4(0.0, spot.z / 10.0, 0.0, 1.0);
            third = vec4(0.0, 0.0, tint().r, 1.0);
            return tint();
        }
        """));

    /// <summary>The nearer of two squares hides the other in all three pictures, and half a pixel is half covered.</summary>
    [Theory]
    [InlineData(1, "#00000000")]
    [InlineData(4, "#80000080")]
    public void A_camera_fills_three_pictures_behind_one_depth(int samples, string edge)
    {
        // The pictures beside the target have no depth of their own; the one of the camera's
        // target decides for all three.
        var second = new RenderTexture(64, 64) { HasDepth = false };
        var third = new RenderTexture(64, 64) { HasDepth = false };
        Camera.Target = new RenderTexture(64, 64) { Samples = samples, Beside = [second, third] };
        AddSquare(new Color(1, 0, 0), 10.4f, 5);
        // The farther square is sorted to be drawn later, so without the depth test it would cover
        // the nearer one at the centre.
        AddSquare(new Color(0, 1, 0), 20, 10).SortingOrder = 1;
        Step();
        Assert.Equal(("#ff0000ff", "#008000ff", "#0000ffff"), (At(Camera.Target, 0, 0), At(second, 0, 0), At(third, 0, 0)));
        Assert.Equal(("#00ff00ff", "#00ff00ff", "#000000ff"), (At(Camera.Target, 15, 0), At(second, 15, 0), At(third, 15, 0)));

        // The green square was added last. Without it, pixel 10 shows the bare edge of the red one
        // at 10.4: its middle, 10.5, is uncovered, so one sample finds nothing and four give half.
        Game.Scenes.Roots.Last().Destroy();
        Step();
        Assert.Equal(edge, At(Camera.Target, 10, 0));
        foreach (RenderTexture it in (RenderTexture[])[Camera.Target, second, third]) it.DestroyImmediate();
    }

    [Fact]
    public void A_target_has_smaller_copies_of_what_is_painted_now()
    {
        // Level 6 of a picture 64 pixels wide is a single pixel, the mean of the whole: half white
        // gives 80, a quarter gives 40.
        var small = new Material(Shader.Add("Test/Smallest", "#pass opaque\nvec4 paint() { return textureLod(_MainTex, uv, 6.0); }"));
        var large = new RenderTexture(64, 64) { MipmapLevels = 6 };
        foreach ((float white, string expected) in ((float, string)[])[(0.5f, "#808080ff"), (0.25f, "#404040ff")])
        {
            // The second round paints the same target again. Copies left from the first round
            // would still give 80.
            Game.Graphics.Paint(Strip(white), large, new Material(Shader.Default));
            Game.Graphics.Paint(large, Target, small);
            Assert.Equal(expected, At(0, 0));
        }

        large.DestroyImmediate();

        // Black all over, then white on the left.
        static Mesh Strip(float width)
        {
            var mesh = new Mesh();
            mesh.SetPositions([default, new(0, 1, 0), Vector3.One, new(1, 0, 0), default, new(0, 1, 0), new(width, 1, 0), new(width, 0, 0)]);
            mesh.SetColors([Color.Black, Color.Black, Color.Black, Color.Black, Color.White, Color.White, Color.White, Color.White]);
            // Both rectangles lie at the same depth, so the white one has to come second to end up
            // on top.
            mesh.SetTriangles([0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7]);
            return mesh;
        }
    }

    [Theory]
    [InlineData(500, "#ff0000ff")]
    [InlineData(300, "#00ff00ff")]
    public void A_pass_is_left_out_where_there_is_less_detail(int detail, string expected)
    {
        var material = new Material(Shader.Add("Test/Detail", """
            #pass opaque
            vec4 paint() { return vec4(0.0, 1.0, 0.0, 1.0); }
            #pass opaque detail 500
            vec4 paint() { return vec4(1.0, 0.0, 0.0, 1.0); }
            """));
        // The limit itself still counts: at 500 the red pass is drawn, at 300 only the green one
        // is left.
        Game.Graphics.Detail = detail;
        AddSquare(Color.White, 20, 5).SharedMaterial = material;
        Step();
        Assert.Equal(expected, At(0, 0));
    }

    /// <summary>
    /// Builds a square around the middle of the view with its distance as z, and returns it so that
    /// a test can change its order or material.
    /// </summary>
    private MeshRenderer AddSquare(Color color, float half, float distance)
    {
        var mesh = new Mesh();
        mesh.SetPositions([new(-half, -half, 0), new(-half, half, 0), new(half, half, 0), new(half, -half, 0)]);
        mesh.SetColors([color, color, color, color]);
        mesh.SetTriangles([0, 1, 2, 0, 2, 3]);
        var square = new SceneObject("Square").AddComponent<MeshRenderer>();
        (square.Mesh, square.SharedMaterial) = (mesh, Three);
        square.Transform.LocalPosition = new Vector3(0, 0, distance);
        return square;
    }
}
