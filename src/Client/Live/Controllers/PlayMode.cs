namespace Velmo;

/// <summary>What the live scene is entered for.</summary>
public enum PlayMode
{
    None = 0,
    TutorialLive = 1,
    MusicVideo = 2,
    SoloLive = 3,
    MultiLive = 4,
    VirtualLive = 5,
    ChallengeLive = 6,
}
