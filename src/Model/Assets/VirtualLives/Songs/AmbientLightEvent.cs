namespace Velmo;

/// <summary>The air around the stage or a performer takes another colour.</summary>
public sealed class AmbientLightEvent : PerformanceEvent
{
    public Color color;
    public float intensity;

    /// <summary>Below 0 the stage.</summary>
    public int characterIndex = -1;

    /// <summary>Seconds.</summary>
    public float duration;

    public Color Color => color;

    public float Intensity => intensity;

    public int CharacterIndex => characterIndex;

    public float Duration => duration;
}
