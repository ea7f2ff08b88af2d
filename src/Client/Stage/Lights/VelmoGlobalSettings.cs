namespace Velmo;

/// <summary>Fog, the light of the whole picture, and how much detail there is.</summary>
public sealed class VelmoGlobalSettings : StageLight
{
    private static readonly ValueName DetailValue = "_VelmoDetail";

    public Color FogColor { get; set; } = Color.Clear;

    public float FogStart { get; set; }

    public float FogEnd { get; set; }

    public float Intensity { get; set; } = 1;

    public GraphicsQuality Quality { get; set; } = GraphicsQuality.Middle;

    public void ResetFog() => (FogColor, FogStart, FogEnd) = (Color.Clear, 0, 0);

    /// <summary>A fog that ends where it starts is none.</summary>
    protected override void Shine(ShaderValues values)
    {
        float depth = FogEnd - FogStart;
        GameLoop.Current.Graphics.Detail = (int)Quality;
        values.Set(DetailValue, (float)Quality);
        values.Set(ShaderPropertyID.VELMO_FOG_FACTOR_ID, depth == 0 ? Vector4.UnitX : new Vector4(FogEnd / depth, 1 / depth, 0, 0));
        values.Set(ShaderPropertyID.VELMO_FOG_COLOR_ID, FogColor);
        values.Set(ShaderPropertyID.VELMO_ALL_LIGHT_INTENSITY_ID, Intensity);
    }
}
