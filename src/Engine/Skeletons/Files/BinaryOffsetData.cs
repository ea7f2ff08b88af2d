namespace Velmo.Engine;

/// <summary>Where the sections of a binary skeleton file begin, in bytes from its start.</summary>
public sealed class BinaryOffsetData
{
    public long bonesPosition;
    public long slotsPosition;
    public long ikPosition;
    public long transformPosition;
    public long pathPosition;
    public long defaultSkinPosition;
    public long skinPosition;

    /// <summary>Meshes that lean on others are joined once all skins are read: after the last of them.</summary>
    public long linkedMeshesPosition;

    public long eventsPosition;
    public long animationsPosition;
}
