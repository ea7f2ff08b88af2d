namespace Velmo;

/// <summary>What a lens shows of its work.</summary>
public enum PostEffectMode
{
    Default = 0,
    ColorTex = 1,
    DepthTex = 2,
    BrightnessTex = 3,
    BrightnessBlur = 4,
}
