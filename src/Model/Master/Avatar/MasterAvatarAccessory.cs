namespace Velmo;

/// <summary>Something that an avatar wears with its clothes.</summary>
[MessagePackObject(true)]
public sealed class MasterAvatarAccessory
{
    public int id;
    public int seq;
    public string? assetbundleName;
    public string? name;
    public string? part;
}
