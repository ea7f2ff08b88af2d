namespace Velmo;

/// <summary>The times and measures that a concert, its cameras and the people in its hall share.</summary>
public static class VirtualLiveConfig
{
    public const string PEFFORMER_BUNDLE_PATH = "VirtualLive/Config/VirtualLivePerformerBundleBuildData";
    public const string VIRTUAL_LIVE_SETTING_PATH = "VirtualLive/Config/VirtualLiveSetting";

    /// <summary>Milliseconds for which the doors are open before a concert.</summary>
    public const long OpeningTimeMs = 900_000;

    /// <summary>Milliseconds after the last song in which everybody goes.</summary>
    public const long LogoutTimeMs = 60_000;

    /// <summary>Degrees that the view turns for each centimetre of a drag.</summary>
    public const float CameraSensitivity = 15;

    /// <summary>Metres a second under the player's stick.</summary>
    public const float MovementSpeed = 2;

    public const float ThirdPersonBaseDistance = 3;

    /// <summary>Whoever stands closer to one's eyes is not drawn.</summary>
    public const float AvatarFadeDistanceNear = 0.8f;

    /// <summary>Whoever stands farther off is seen whole.</summary>
    public const float AvatarFadeDistanceFar = 1.05f;
}
