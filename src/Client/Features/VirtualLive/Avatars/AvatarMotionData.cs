namespace Velmo;

/// <summary>A movement of an avatar, which may follow the bars of a song.</summary>
public readonly record struct AvatarMotionData(string assetbundleName, bool syncMusicFlg)
{
    public AvatarMotionData(MasterAvatarMotion motion) : this(motion.assetbundleName ?? "", motion.syncMusicFlg)
    {
    }
}
