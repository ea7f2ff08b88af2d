/*
 * Draws the camera into textures of its own and composes the final picture from them. Setup hooks
 * Compose to the camera's Drawn event and creates the targets; OnUpdate feeds frame times to
 * pixels and recreates the targets when the size that FindSize gives has changed. Compose blurs
 * the brightness texture into a glow and paints it together with the colours.
 */
namespace Velmo;

/// <summary>The picture of the hall: what the camera sees, and the glow of thousands of lights. It has as many pixels as can be drawn in time.</summary>
public sealed class VirtualLivePostEffect : Component
{
    private const int LightsPass = 0, LastPass = 1, BloomHeight = 256;

    /// <summary>What one concert has found out about the graphics card holds for the next.</summary>
    private static readonly StagePixels pixels = new();

    private readonly Bloom bloom = new() { Intensity = 0.07f, Scatter = 2 };
    private readonly Material postEffectMaterial = new(Shader.Find("Velmo/VirtualLivePostEffect"));
    private Camera currentCamera = null!;
    private RenderTexture? colorTex, depthTex, brightnessTex, bloomBuffer;

    public void Setup(Camera camera)
    {
        currentCamera = camera;
        camera.Drawn += Compose;
        CreateTargets(FindSize());
    }

    protected override void OnUpdate()
    {
        // Unscaled time measures real frames, even when game time is slowed or paused.
        pixels.Count(Time.UnscaledDeltaTime);
        if (FindSize() is var size && size != new ScreenSize(colorTex!.Width, colorTex.Height)) CreateTargets(size);
    }

    protected override void OnDestroyed()
    {
        ReleaseTargets();
        bloom.Dispose();
    }

    /// <summary>As wide as the window, whatever its rows.</summary>
    private static ScreenSize FindSize()
    {
        ScreenSize size = pixels.SizeFor(MVQualityType.High);
        // Never more rows than the window has. A 2000 by 1000 window limited to 500 rows gives
        // 1000 by 500, and at least one column remains in a very narrow window.
        int height = Math.Min(size.Height, Screen.Height);
        return new ScreenSize(Math.Max(1, (int)((float)Screen.Width / Screen.Height * height)), height);
    }

    private void CreateTargets(ScreenSize size)
    {
        // The old textures are let go first, since the fields are overwritten below.
        ReleaseTargets();
        depthTex = new RenderTexture(size.Width, size.Height) { HasDepth = false };
        brightnessTex = new RenderTexture(size.Width, size.Height) { HasDepth = false };
        int samples = GameLoop.Current.Graphics.DrawsInSoftware ? 1 : 4;
        // Depth and brightness are attached beside the colour, so one drawing of the scene fills
        // all three.
        currentCamera.Target = colorTex = new RenderTexture(size.Width, size.Height) { Samples = samples, Beside = [depthTex, brightnessTex] };
        // The glow has a fixed height and follows the picture's shape: 1000 by 500 gives 512 by
        // 256.
        int width = (int)MathF.Round((float)size.Width / size.Height * BloomHeight);
        bloomBuffer = new RenderTexture(width, BloomHeight, Bloom.Format) { HasDepth = false, MipmapLevels = Bloom.DownCount - 1 };
        bloom.Setup(width, BloomHeight);
    }

    private void Compose(Camera camera)
    {
        Graphics graphics = GameLoop.Current.Graphics;
        if (graphics.IsResting || colorTex is null) return;
        // The order matters: the lights go into the small buffer, the bloom spreads them in place,
        // and the last pass reads the result.
        graphics.Paint(brightnessTex!, bloomBuffer, postEffectMaterial, LightsPass);
        bloom.Execute(bloomBuffer!, bloomBuffer!);
        postEffectMaterial.Values.Set(ShaderPropertyID.BRIGHTNESS_TEX_ID, bloomBuffer);
        graphics.Paint(colorTex, null, postEffectMaterial, LastPass);
    }

    private void ReleaseTargets()
    {
        // On the first call from Setup all four are still null.
        foreach (RenderTexture? it in (ReadOnlySpan<RenderTexture?>)[colorTex, depthTex, brightnessTex, bloomBuffer]) it?.DestroyImmediate();
    }
}
