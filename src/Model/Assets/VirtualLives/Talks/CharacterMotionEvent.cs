namespace Velmo;

/// <summary>A gesture and a face.</summary>
public sealed class CharacterMotionEvent : BaseEvent
{
    /// <summary>Degrees.</summary>
    public float RotationY;
}
