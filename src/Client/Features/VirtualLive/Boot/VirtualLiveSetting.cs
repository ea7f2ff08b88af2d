namespace Velmo;

/// <summary>What can be tuned about every concert without touching code.</summary>
public sealed class VirtualLiveSetting
{
    /// <summary>Metres that the crowd stands above its map.</summary>
    public float heightFarAvatarOffset;

    /// <summary>How deep on the stage songs are danced, in metres.</summary>
    public float depthMusicVideoOffset;

    public float HeightFarAvatarOffset => heightFarAvatarOffset;

    public float DepthMusicVideoOffset => depthMusicVideoOffset;

    public static VirtualLiveSetting Load() =>
        Resources.Load<TextAsset>(VirtualLiveConfig.VIRTUAL_LIVE_SETTING_PATH)?.Read<VirtualLiveSetting>() ?? new VirtualLiveSetting();
}
