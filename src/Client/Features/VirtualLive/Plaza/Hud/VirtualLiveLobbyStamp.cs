namespace Velmo;

/// <summary>The stamp that somebody has just sent.</summary>
public sealed class VirtualLiveLobbyStamp : VirtualLiveLobbyBalloonBase<VirtualLiveLobbyStamp>
{
    private const float ViewTime = 3;

    [Part] private readonly UITextureLoader texLoader = null!;

    /// <summary>It is seen when its picture has come.</summary>
    public void Setup(IVirtualLivePlayer player, MasterStamp stamp, VirtualLiveLobbyCamera camera)
    {
        if (!Begin(player, camera, ViewTime)) return;
        string name = stamp.assetbundleName!;
        texLoader.Load(AssetBundleNames.GetStampBundleName(name), name, _ => Pop(), _ => Destroy());
    }
}
