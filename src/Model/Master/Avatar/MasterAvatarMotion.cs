namespace Velmo;

/// <summary>A movement that an avatar can make.</summary>
[MessagePackObject(true)]
public sealed class MasterAvatarMotion
{
    public int id;
    public int seq;
    public string? assetbundleName;
    public string? name;

    /// <summary>Whether the movement follows the bars of the song.</summary>
    public bool syncMusicFlg;

    public int repeatCount;
}
