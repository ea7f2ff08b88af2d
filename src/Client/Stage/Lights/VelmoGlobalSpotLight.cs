namespace Velmo;

/// <summary>A round place where everything has its own colours; from its near to its far radius they turn into the outer one.</summary>
public sealed class VelmoGlobalSpotLight : StageLight
{
    private const float NearEverywhere = 999, FarEverywhere = 1000;

    public Color OuterColor { get; set; } = Color.White;

    public float RadiusNear { get; set; } = NearEverywhere;

    public float RadiusFar { get; set; } = FarEverywhere;

    public void Reset()
    {
        (OuterColor, RadiusNear, RadiusFar) = (Color.White, NearEverywhere, FarEverywhere);
        Transform.Position = Vector3.Zero;
    }

    /// <summary>Shaders compare squares: that saves them a root for each pixel.</summary>
    protected override void Shine(ShaderValues values)
    {
        values.Set(ShaderPropertyID.VELMO_GLOBAL_SPOT_LIGHT_POS_ID, new Vector4(Transform.Position, 0));
        values.Set(ShaderPropertyID.VELMO_GLOBAL_SPOT_LIGHT_COLOR_ID, OuterColor);
        values.Set(ShaderPropertyID.VELMO_GLOBAL_SPOT_LIGHT_RADIUS_NEAR_ID, RadiusNear * RadiusNear);
        values.Set(ShaderPropertyID.VELMO_GLOBAL_SPOT_LIGHT_RADIUS_FAR_ID, RadiusFar * RadiusFar);
    }
}
