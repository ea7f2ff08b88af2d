/*
 * Writes the ambient colour, the light intensity and the glow intensity into the shaders' global
 * values in each late update.
 */
namespace Velmo;

/// <summary>Light from everywhere, and how strongly all shines that shines by itself.</summary>
public sealed class VelmoAmbientLight : StageLight
{
    public Color AmbientColor { get; set; } = Color.White;

    public float Intensity { get; set; } = 1;

    public float GlowIntensity { get; set; } = 1;

    /// <summary>
    /// This is not the starting state: a new light is white, a reset one half grey.
    /// </summary>
    public void Reset() => (AmbientColor, Intensity, GlowIntensity) = (new Color(0.5f, 0.5f, 0.5f), 1, 1);

    protected override void Shine(ShaderValues values)
    {
        values.Set(ShaderPropertyID.VELMO_AMBIENT_LIGHT_COLOR_ID, AmbientColor);
        values.Set(ShaderPropertyID.VELMO_LIGHT_INTENSITY_ID, Intensity);
        values.Set(ShaderPropertyID.VELMO_GLOW_LIGHT_INTENSITY_ID, GlowIntensity);
    }
}
