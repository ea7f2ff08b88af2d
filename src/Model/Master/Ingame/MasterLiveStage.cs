namespace Velmo;

/// <summary>A stage on which songs are performed.</summary>
[MessagePackObject(true)]
public sealed class MasterLiveStage
{
    public int id;
    public string? name;
    public string? assetbundleName;
}
