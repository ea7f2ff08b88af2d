/*
 * Carries a centre and two fade radii for MasterOfCeremonyData to sort.
 */
namespace Velmo;

/// <summary>The spotlight moves.</summary>
public sealed class GlobalSpotlightEvent : BaseEvent
{
    public Vector3 CenterPosition;
    public float FadeStartRadius;
    public float FadeEndRadius;
}
