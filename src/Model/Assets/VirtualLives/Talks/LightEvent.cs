namespace Velmo;

/// <summary>The light of a talk changes.</summary>
public sealed class LightEvent : BaseEvent
{
    public TargetLight Target;
    public Color LightColor;
    public Color RimColor;
    public float Intensity;
}
