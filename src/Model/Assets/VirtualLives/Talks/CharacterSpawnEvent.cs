/*
 * Puts a performer into a talk; TalkDirector sets place, turn, motion and face, and leaves both
 * costume ids at 0.
 */
namespace Velmo;

/// <summary>Somebody stands there.</summary>
public sealed class CharacterSpawnEvent : BaseEvent, IMCEffect
{
    public Vector3 Position;
    public int HeadCostume3dId;
    public int BodyCostume3dId;

    /// <summary>Degrees.</summary>
    public float RotationY;

    public string? effectKey;

    public string? EffectKey => effectKey;
}
