namespace Velmo;

/// <summary>Something stands on the stage.</summary>
public sealed class StageObjectSpawnEvent : BaseEvent
{
    public string? ObjectKey;
    public Vector3 Position;

    /// <summary>Degrees.</summary>
    public float Rotation;
}
