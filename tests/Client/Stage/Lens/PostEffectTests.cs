/*
 * Renders with a real graphics device and reads pixels back to check glow, blur, fading, the
 * sharing of work between frames and the lifetime of textures. The constructor sets the device,
 * builds a stage with a shining square 10 units away, and points the lens at the picture. Tests
 * change the lens, run Step, and then look at Brightness or at the global shader values. Those
 * values and the device are static, so Dispose has to take the device away again.
 */
namespace Velmo.Client.Tests;

/// <summary>Draws a lamp before the camera of a stage into a small picture.</summary>
public sealed class PostEffectTests : ClientTest
{
    private readonly Window window = new("Lens", 64, 64, offscreen: true);
    private readonly GraphicsDevice device;
    private readonly RenderTexture picture = new(192, 108);
    private readonly SceneObject stage;
    private readonly PostEffect lens;
    private readonly Camera camera;

    public PostEffectTests()
    {
        // Has to be set before the stage is built and drawn, as rendering goes through this static
        // property.
        Game.Graphics.Device = device = new GraphicsDevice(window.FindFunction);
        stage = new SceneObject("stage");
        GraphicsUtility.CreateAmbientLight(stage);
        GraphicsUtility.CreateGlobalSettings(stage);
        var mesh = new Mesh();
        mesh.SetPositions([new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)]);
        mesh.SetNormals([-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ]);
        mesh.SetTriangles([0, 1, 2, 0, 2, 3]);
        var lamp = new SceneObject("lamp", stage).AddComponent<MeshRenderer>();
        (lamp.Mesh, lamp.SharedMaterial) = (mesh, new Material(Shader.Find("Velmo/StageModel")));
        lamp.SharedMaterial.Values.Set(ShaderPropertyID.MAIN_TEX_ID, Texture.White);
        lamp.SharedMaterial.Values.Set(ShaderPropertyID.SHINE_ID, 1);
        lamp.Transform.LocalPosition = new Vector3(0, 0, 10);

        SceneObject main = CameraUtility.CreateMainCamera(stage);
        lens = main.GetComponentInChildren<PostEffect>()!;
        camera = lens.GetComponent<Camera>()!;
        stage.SetLayer(RenderLayers.Find("LiveMV"));
        lens.Setup(picture);
    }

    private ShaderValues Values => Game.Graphics.GlobalValues;

    [Theory]
    [InlineData(1920, 1080, 455)]
    [InlineData(2340, 1080, 555)]
    public void Pictures_to_be_blurred_are_small(int width, int height, int expected)
    {
        Game.Display.SetSize(width, height);
        lens.Setup(null);
        // The height is fixed at 256 and the width follows the window, rounded: 256 × 1920 / 1080
        // = 455.1 and 256 × 2340 / 1080 = 554.7.
        Assert.Equal(new ScreenSize(expected, 256), lens.PostTextureSize);
        Assert.Equal((width, height), (camera.PixelWidth, camera.PixelHeight));

        stage.GetComponentInChildren<VelmoGlobalSettings>()!.Quality = GraphicsQuality.Low;
        Step(2);
        Assert.Equal(128, lens.PostTextureSize.Height);
    }

    /// <summary>With less quality even frames draw the stage, and odd ones make the picture of it while the camera of the screens films.</summary>
    [Theory]
    [InlineData(RenderingQuality.Low, "stage, screens picture, stage, screens picture")]
    [InlineData(RenderingQuality.High, "stage screens picture, stage screens picture, stage screens picture, stage screens picture")]
    public void Half_of_the_work_is_done_in_each_frame(RenderingQuality quality, string expected)
    {
        SubCamera sub = CameraUtility.CreateSubCamera(stage).GetComponentInChildren<SubCamera>()!;
        (lens.Quality, sub.Quality) = (quality, quality);
        List<string> done = [];
        camera.Drawn += _ => done.Add("stage");
        sub.CurrentCamera.Drawn += _ => done.Add("screens");
        while (Time.Frame % 2 == 0) Step();

        // The wait above ends on an odd frame, so the first Step counted here draws an even one.
        List<string> frames = [];
        for (int i = 1; i <= 4; i++)
        {
            done.Clear();
            byte before = Brightness(96, 54);
            // A new fade in each round changes the middle pixel whenever the picture is made
            // again; with a constant one a fresh picture would look like the old.
            lens.FadeOut = 0.1f * i;
            Step();
            // Descending order puts "stage" before "screens", whichever camera drew first, so the
            // result depends only on what was drawn.
            done.Sort(static (a, b) => string.CompareOrdinal(b, a));
            if (Brightness(96, 54) != before) done.Add("picture");
            frames.Add(string.Join(' ', done));
        }

        Assert.Equal(expected, string.Join(", ", frames));
    }

    [Fact]
    public void What_shines_glows_and_what_is_out_of_focus_is_blurred()
    {
        // The lamp's edge lies 11.6 pixels beside the middle.
        (lens.Quality, lens.Intensity) = (RenderingQuality.High, 0);
        // With no intensity the lamp is sharp: full in the middle, dark at 111, which is 15 pixels
        // away and so beyond its edge.
        Step();
        Assert.Equal(255, Brightness(96, 54));
        Assert.InRange(Brightness(111, 54), 0, 2);

        lens.Intensity = 0.1f;
        Step();
        Assert.InRange(Brightness(111, 54), 10, 200);

        lens.Intensity = 0;
        // The lamp stands at 10 but the focus is at 3. Pixel 106 lies just inside the edge, so
        // blur takes some of its light.
        SetFocus(3);
        Step();
        Assert.InRange(Brightness(106, 54), 50, 250);

        lens.TransitionRange = 0; // No way from sharp to blurred: all is sharp.
        Step();
        // The same two pixels on both sides of the edge are now fully bright and fully dark.
        Assert.Equal((255, 0), (Brightness(106, 54), Brightness(111, 54)));
    }

    [Fact]
    public void Shaders_know_the_lens()
    {
        (camera.Near, camera.Far) = (0.1f, 100.1f);
        (lens.FadeOut, lens.BrightPosition) = (1, new Vector2(0, 0.5f));
        Step();
        // Near and far lie 100 apart, so 0.099 is what a distance of 10 comes to: (10 − 0.1) /
        // 100.
        Assert.Equal((0.099f, 10, 0.02f, 1), (Values.Float(ShaderPropertyID.PRE_DISTANCE_ID), Round(ShaderPropertyID.PRE_TRANSITION_RANGE_ID), Values.Float(ShaderPropertyID.PRE_FOCAL_REGION_ID), Values.Float(ShaderPropertyID.FADE_OUT_ID)));
        // The first two numbers are BrightPosition as it was set above.
        Assert.Equal(new Vector4(0, 0.5f, 0.5f, 4), Values.Vector(ShaderPropertyID.LIGHT_VECTOR_ID));
        Assert.Equal(50, camera.FieldOfView, 0.001f);

        lens.Reset();
        Step();
        Assert.Equal((default, -0f), (Values.Vector(ShaderPropertyID.LIGHT_VECTOR_ID), Values.Float(ShaderPropertyID.FADE_OUT_ID)));
        float Round(ValueName name) => MathF.Round(Values.Float(name), 3);
    }

    /// <summary>
    /// Four frames include even and odd ones, which do different work at lower quality.
    /// </summary>
    [Fact]
    public void A_frame_makes_no_garbage() => Assert.Equal(0, GarbageOf(() => Step(4)));

    [Fact]
    public void Its_pictures_go_with_it()
    {
        RenderTexture first = camera.Target!;
        // A second Setup replaces the camera's target and destroys the first. The picture handed
        // in belongs to the caller: it outlives the stage, and Dispose of this test destroys it.
        lens.Setup(picture);
        RenderTexture second = camera.Target!;
        Assert.Equal((true, false), (first.IsDestroyed, second.IsDestroyed));
        stage.DestroyImmediate();
        Assert.All([second, .. second.Beside], static it => Assert.True(it.IsDestroyed));
        Assert.False(picture.IsDestroyed);
    }

    public override void Dispose()
    {
        // The picture goes while the device is still set, and the device before the window whose
        // functions it was made with.
        picture.DestroyImmediate();
        Game.Graphics.Device = null;
        device.Dispose();
        window.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// The focus is read from the X scale of this object, not from a property of the lens.
    /// </summary>
    private void SetFocus(float metres) => stage.FindDeep("parameterTransform")!.Transform.LocalScale = new Vector3(metres, 0, 0);

    /// <summary>
    /// Four bytes make a pixel, and the second of them is read. For (96, 54) in a picture 192 wide
    /// that is (54 × 192 + 96) × 4 + 1 = 41857.
    /// </summary>
    private byte Brightness(int x, int y) => picture.ReadPixels()[(y * picture.Width + x) * 4 + 1];
}
