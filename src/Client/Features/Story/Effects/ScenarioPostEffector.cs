/*
 * Hooks a paint step into the camera on the same object while the component is enabled, and takes
 * it out again when it is disabled. The setters only store values, which Paint reads anew for each
 * picture, so they may be called while the effect runs. A colour effect is one pass through the
 * given material. A blur shrinks the picture, sends it back and forth between two rented textures,
 * and lays the result on the destination.
 */
namespace Velmo;

/// <summary>While it is enabled, each picture of its camera is painted through a material, or blurred. What the camera leaves free stays free.</summary>
public sealed class ScenarioPostEffector : Component
{
    private const int UpPass = 0, SidePass = 1, OverPass = 2;

    private static readonly ValueName BlurSize = "_BlurSize";

    private Camera camera = null!;
    private Material? colorMaterial;
    private (ClearMode Mode, Color Color) clearing;

    public enum EffectType
    {
        Color = 0,
        Blur = 1,
    }

    /// <summary>Each is wider than the one before, by <see cref="BlurSpread"/>.</summary>
    public int Iterations { get; private set; } = 3;

    public float BlurSpread { get; private set; } = 0.6f;

    /// <summary>The blur works on a picture that is smaller by this, in width and in height.</summary>
    public int DownSample { get; private set; } = 2;

    public EffectType Type { get; private set; }

    public Material BlurMaterial => field ??= new Material(Shader.Find("Velmo/ScenarioBlur"));

    public void SetColorMaterial(Material mat) => (colorMaterial, Type) = (mat, EffectType.Color);

    public void SetBlur(int iteration, float spread, int downsample)
    {
        SetBlurParam(iteration, spread, downsample);
        Type = EffectType.Blur;
    }

    public void SetBlurParam(int iteration, float spread, int downsample) => (Iterations, BlurSpread, DownSample) = (iteration, spread, downsample);

    protected override void OnCreated() => camera = this.GetComponent<Camera>()!;

    protected override void OnEnabled()
    {
        // Kept for OnDisabled, which puts both back; a change made to them from elsewhere in the
        // meantime is lost then.
        clearing = (camera.ClearMode, camera.BackgroundColor);
        // Clearing depth alone would leave old colours in the picture, so it is cleared to
        // transparent instead.
        if (camera.ClearMode == ClearMode.DepthOnly) (camera.ClearMode, camera.BackgroundColor) = (ClearMode.Color, Color.Clear);
        camera.ImageEffect = Paint;
    }

    protected override void OnDisabled()
    {
        (camera.ClearMode, camera.BackgroundColor) = clearing;
        camera.ImageEffect = null;
    }

    private void Paint(RenderTexture source, RenderTexture? destination)
    {
        Graphics graphics = GameLoop.Current.Graphics;
        if (Type == EffectType.Color)
        {
            graphics.Paint(source, destination, colorMaterial);
            return;
        }

        // At least one pixel is left: 1920 by 1080 with DownSample 2 gives 960 by 540. DownSample
        // must not be 0, since this is an integer division.
        RenderTexture picture = graphics.Temporaries.Rent(Math.Max(1, source.Width / DownSample), Math.Max(1, source.Height / DownSample));
        RenderTexture other = graphics.Temporaries.Rent(picture.Width, picture.Height);
        graphics.Paint(source, picture);
        for (int i = 0; i < Iterations; i++)
        {
            // With a spread of 0.6, three iterations get the sizes 1, 1.6 and 2.2.
            BlurMaterial.Values.Set(BlurSize, BlurSpread * i + 1);
            graphics.Paint(picture, other, BlurMaterial, UpPass);
            // Each round ends in picture again, so the last pass finds the result there even after
            // no rounds at all.
            graphics.Paint(other, picture, BlurMaterial, SidePass);
        }

        graphics.Paint(picture, destination, BlurMaterial, OverPass);
        graphics.Temporaries.Return(picture);
        graphics.Temporaries.Return(other);
    }
}
