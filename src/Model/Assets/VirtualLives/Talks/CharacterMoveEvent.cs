namespace Velmo;

/// <summary>Somebody walks.</summary>
public sealed class CharacterMoveEvent : BaseEvent
{
    /// <summary>Where to.</summary>
    public Vector3 Position;

    /// <summary>How.</summary>
    public string? MoveKey;

    /// <summary>Where they look when they are there; degrees.</summary>
    public float RotationY;
}
