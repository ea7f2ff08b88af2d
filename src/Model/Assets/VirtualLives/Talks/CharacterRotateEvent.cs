namespace Velmo;

/// <summary>Somebody turns.</summary>
public sealed class CharacterRotateEvent : BaseEvent
{
    /// <summary>What the feet do.</summary>
    public string? RotationKey;

    /// <summary>Degrees.</summary>
    public float RotationY;
}
