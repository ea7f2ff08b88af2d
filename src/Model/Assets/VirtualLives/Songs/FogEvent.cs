/*
 * Holds one change of fog at a moment of a song; the properties only read the writable fields.
 */
namespace Velmo;

/// <summary>Fog comes or goes.</summary>
public sealed class FogEvent : PerformanceEvent
{
    public Color color;
    public float near;
    public float far;

    /// <summary>Seconds.</summary>
    public float duration;

    public Color Color => color;

    public float Near => near;

    public float Far => far;

    public float Duration => duration;
}
