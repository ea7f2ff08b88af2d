namespace Velmo;

/// <summary>What the shaders of the stage and of the final picture know of the lens.</summary>
public sealed partial class PostEffect
{
    /// <summary>Depths are told as parts of what the camera sees, from its near to its far end.</summary>
    private float Range => CurrentCamera.Far - CurrentCamera.Near;

    private float RelativeFocus => Ratio(FocusDistance - CurrentCamera.Near, Range);

    /// <summary>Nothing over nothing is no number, and a shader makes a black picture of it.</summary>
    private static float Ratio(float value, float by) => by == 0 ? 0 : value / by;

    private void TellShaders(ShaderValues values)
    {
        values.Set(ShaderPropertyID.PRE_DEPTH_PARAM_ID, new Vector4(Ratio(1, Range), Ratio(CurrentCamera.Near, Range), 0, 0));
        values.Set(ShaderPropertyID.PRE_DISTANCE_ID, RelativeFocus);
        values.Set(ShaderPropertyID.PRE_TRANSITION_RANGE_ID, Ratio(0.5f * Range, TransitionRange));
        values.Set(ShaderPropertyID.PRE_FOCAL_REGION_ID, Ratio(FocalRegion, Range));

        Vector2 way = BrightPosition - DarkPosition;
        values.Set(ShaderPropertyID.DARK_COLOR_ID, DarkColor);
        values.Set(ShaderPropertyID.BRIGHT_COLOR_ID, BrightColor);
        values.Set(ShaderPropertyID.DARK_POSITION_ID, new Vector4(DarkPosition, 0, 0));
        values.Set(ShaderPropertyID.LIGHT_VECTOR_ID, new Vector4(way, way.Length(), Ratio(1, way.LengthSquared())));
        values.Set(ShaderPropertyID.INCIDENT_LIGHT_COLOR_ID, IncidentLightColor);
        values.Set(
            ShaderPropertyID.INCIDENT_LIGHT_VECTOR_ID, new Vector4(IncidentLightPosition, Ratio(1, IncidentLightLength * IncidentLightLength), 0));

        values.Set(ShaderPropertyID.SAT_ID, Sat);
        values.Set(ShaderPropertyID.SAT_ALPHA_ID, SatAlpha);
        values.Set(ShaderPropertyID.SATURATION_ID, SaturationModule.Saturation);
        values.Set(ShaderPropertyID.FADE_OUT_ID, FadeOut * 2 - 1);
    }
}
