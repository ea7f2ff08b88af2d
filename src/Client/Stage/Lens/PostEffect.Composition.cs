/*
 * Joins the camera's colour, focus and brightness pictures into the final one in renderTexture.
 * Compose softens small copies of the colours, makes the glow in bloomBuffer, and has LastPass lay
 * both over the sharp colours. It runs once the camera has drawn, or from OnLateUpdate in frames
 * that the camera skips, and does nothing until Setup has made the targets.
 */
namespace Velmo;

/// <summary>Makes the final picture of those that the camera has filled.</summary>
public sealed partial class PostEffect
{
    private const int ReducePass = 2, LastPass = 4, SoftPass = 5, BlurLevels = 2;

    private static readonly ValueName BloomBlendMode = "_BloomBlendMode", LeavesSharp = "_LeavesSharp";

    private readonly Material postEffectMaterial = new(Shader.Find("Velmo/PostEffect"));
    private readonly BoxBlur boxBlur = new();

    private void Compose()
    {
        Graphics graphics = GameLoop.Current.Graphics;
        if (graphics.IsResting || colorTex is null) return;
        ShaderValues values = postEffectMaterial.Values;
        values.Set(ShaderPropertyID.DEPTH_TEXTURE_ID, depthTex);
        values.Set(ShaderPropertyID.DISTANCE_ID, RelativeFocus);
        // With a range of 100 and a transition of 5 this is 20; without a transition Ratio gives
        // 0.
        values.Set(ShaderPropertyID.TRANSITION_RANGE_ID, Ratio(Range, TransitionRange));
        values.Set(ShaderPropertyID.FOCAL_REGION_ID, Ratio(FocalRegion, Range));

        // ReducePass serves the blurred colours and the glow alike, so this must be 1 before
        // Soften and 0 before the brightness is painted.
        values.Set(LeavesSharp, 1);
        RenderTexture dof = Soften(ReducePass);
        RenderTexture? sat = SatAlpha == 0 ? null : Soften(SoftPass); // Nobody would see it.
        values.Set(LeavesSharp, 0);
        graphics.Paint(brightnessTex!, bloomBuffer, postEffectMaterial, ReducePass);
        (bloom.Intensity, bloom.Scatter) = (Intensity, Scatter);
        bloom.Execute(bloomBuffer!, bloomBuffer!);

        values.Set(ShaderPropertyID.DEPTH_OF_FIELD_TEX_ID, dof);
        values.Set(ShaderPropertyID.SAT_TEX_ID, sat);
        values.Set(ShaderPropertyID.BRIGHTNESS_TEX_ID, bloomBuffer);
        values.Set(BloomBlendMode, NewBloomBlend ? 1 : 0);
        graphics.Paint(colorTex, renderTexture, postEffectMaterial, LastPass);
        // LastPass still reads both, so they go back only after it.
        graphics.Temporaries.Return(dof);
        if (sat is not null) graphics.Temporaries.Return(sat);

        RenderTexture Soften(int pass)
        {
            RenderTexture soft = graphics.Temporaries.Rent(PostTextureSize.Width, PostTextureSize.Height);
            graphics.Paint(colorTex, soft, postEffectMaterial, pass);
            boxBlur.Paint(soft, soft, BlurLevels);
            return soft;
        }
    }
}
