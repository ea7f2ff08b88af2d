namespace Velmo;

/// <summary>Something that hangs on a costume's model.</summary>
[MessagePackObject(true)]
public sealed class MasterCostume3DModelOptional
{
    public int id;
    public int costume3dModelId;

    /// <summary>Name of the bone that carries it.</summary>
    public string? part;

    public string? assetbundleName;
}
