namespace Velmo;

/// <summary>The account on this device and the one that would take its place.</summary>
[MessagePackObject(true)]
public sealed class PlatformInheritResponse
{
    public UserGamedata? beforeUserGamedata;
    public UserGamedata? afterUserGamedata;

    /// <summary>Only there once the account has been moved.</summary>
    public string? credential;
}
