/*
 * Checks which picture a LiveMonitor hands to its shader and with which numbers. The constructor
 * puts a renderer and a monitor on one screen; each test sets the monitor's source, lets a frame
 * pass and reads the renderer's values. The sources covered are the film of the main camera, a
 * sheet of small pictures and the film of a second camera.
 */
namespace Velmo.Client.Tests;

public sealed class LiveMonitorTests : ClientTest
{
    private readonly MeshRenderer renderer;
    private readonly LiveMonitor monitor;

    public LiveMonitorTests()
    {
        var screen = new SceneObject("screen");
        (renderer, monitor) = (screen.AddComponent<MeshRenderer>(), screen.AddComponent<LiveMonitor>());
        renderer.SharedMaterial = new Material(Shader.Find("Velmo/Monitor"));
    }

    private ShaderValues Values => renderer.Values!;

    /// <summary>
    /// The film is fitted to 16:9 and cut evenly on both sides. For 4:3 the part of the height is
    /// (4/3) / (16/9) = 0.75, and half of the remaining 0.25 is the offset 0.125. For 21:9 the
    /// width is cut instead: 16/21 = 0.762, with 0.119 on each side.
    /// </summary>
    [Theory]
    [InlineData(4, 3, 1, 0.75f, 0, 0.125f)]
    [InlineData(21, 9, 0.762f, 1, 0.119f, 0)]
    [InlineData(16, 9, 1, 1, 0, 0)]
    public void A_film_is_cut_to_the_shape_of_the_screen(int width, int height, float partWidth, float partHeight, float x, float y)
    {
        LiveMonitor.MainCameraRenderTexture = new Texture(width, height);
        (LiveMonitor.MusicTime, monitor.Brightness) = (61.3f, 0.5f);
        Step();
        Vector4 part = Values.Vector(ShaderPropertyID.MAIN_TEX_ST_ID);
        Assert.Equal(new Vector4(partWidth, partHeight, x, y), new Vector4(MathF.Round(part.X, 3), MathF.Round(part.Y, 3), MathF.Round(part.Z, 3), MathF.Round(part.W, 3)));
        Assert.Equal((61.3f, 0.5f), (Values.Float(ShaderPropertyID.LOCAL_TIME_ID), Values.Float(ShaderPropertyID.BRIGHTNESS_ID)));

        // The picture goes with the show that made it.
        LiveMonitor.MainCameraRenderTexture.DestroyImmediate();
        // The static property still refers to the destroyed texture, so Refresh has to notice that
        // and fall back to white.
        LiveMonitor.Refresh();
        Assert.Same(Texture.White, Values.Texture(ShaderPropertyID.MAIN_TEX_ID));
    }

    /// <summary>
    /// Four columns and two rows give pictures of 1/4 by 1/2 and a count of 8. Zero columns, rows
    /// or pace count as 1.
    /// </summary>
    [Theory]
    [InlineData(4, 2, 0, 0.25f, 0.5f, 8, 1)]
    [InlineData(0, 0, 12, 1, 1, 1, 12)]
    public void A_sheet_shows_one_picture_after_the_other(int columns, int rows, int fps, float width, float height, float count, float pace)
    {
        var sheet = new Texture(8, 8);
        renderer.SharedMaterial!.Values.Set(ShaderPropertyID.MAIN_TEX_ID, sheet);
        (monitor.Image, monitor.TileX, monitor.TileY, monitor.Fps) = (LiveMonitor.ImageType.AnimationSheet, columns, rows, fps);
        Step();
        Assert.Same(sheet, Values.Texture(ShaderPropertyID.MAIN_TEX_ID));
        Assert.Equal(new Vector4(width, height, count, pace), Values.Vector(ShaderPropertyID.SHEET_VALUE_ID));
    }

    /// <summary>What is painted must not be looked at meanwhile.</summary>
    [Fact]
    public void A_camera_may_film_the_screen_that_shows_its_film()
    {
        // As long as no monitor camera exists, the screen shows white.
        monitor.Image = LiveMonitor.ImageType.SubCamera;
        Step();
        Assert.Same(Texture.White, Values.Texture(ShaderPropertyID.MAIN_TEX_ID));

        Camera camera = new SceneObject("close").AddComponent<Camera>();
        camera.SceneObject.AddComponent<MonitorCamera>();
        List<(Texture? Painted, Texture? Shown)> films = [];
        // Both textures are noted while the camera draws, as the next frame exchanges them.
        camera.Drawing += it => films.Add((it.Target, Values.Texture(ShaderPropertyID.MAIN_TEX_ID)));
        Step(4);
        Assert.All(films, static film => Assert.NotSame(film.Painted, film.Shown));
        // Each frame shows what the frame before it has painted, so the film runs one frame late
        // and never reads its own target.
        Assert.Equal([films[0].Painted, films[1].Painted, films[2].Painted], films[1..].Select(static film => film.Shown));

        // The films belong to the camera and are destroyed with it, so the screen must go back to
        // white.
        camera.SceneObject.DestroyImmediate();
        Step();
        Assert.Same(Texture.White, Values.Texture(ShaderPropertyID.MAIN_TEX_ID));
        Assert.All(films, static film => Assert.True(film.Painted!.IsDestroyed));
    }
}
