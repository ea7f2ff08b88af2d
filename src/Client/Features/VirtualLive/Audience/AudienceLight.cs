namespace Velmo;

/// <summary>
/// The light in which an audience stands: less of the place's, more of what everybody holds, and an edge from the stage. Without it they are lit like their
/// surroundings.
/// </summary>
public sealed class AudienceLight : StageLight
{
    private static readonly ValueName ShadeValue = "_AudienceShade", WayValue = "_AudienceStageWay", LightValue = "_AudienceStageLight";

    /// <summary>How much of the place's light stays away from them.</summary>
    public Color Shade { get; set; }

    /// <summary>How strongly lights in hands shine on their own heads and into the air.</summary>
    public float Held { get; set; } = 1;

    /// <summary>Where the stage shines to.</summary>
    public Vector3 StageWay { get; set; } = -Vector3.UnitZ;

    public Color StageColor { get; set; } = Color.White;

    public float StageStrength { get; set; }

    protected override void Shine(ShaderValues values)
    {
        values.Set(ShadeValue, new Vector4(Shade.R, Shade.G, Shade.B, Held));
        values.Set(WayValue, new Vector4(Vector3.Normalize(StageWay), 0));
        values.Set(LightValue, new Vector4(StageColor.R, StageColor.G, StageColor.B, StageStrength));
    }

    /// <summary>It would stay for the next place.</summary>
    protected override void OnDisabled()
    {
        foreach (ValueName name in (ReadOnlySpan<ValueName>)[ShadeValue, LightValue]) GameLoop.Current.Graphics.GlobalValues.Set(name, Vector4.Zero);
    }
}
