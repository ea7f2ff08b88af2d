namespace Velmo;

/// <summary>What the server noted when the device registered the player.</summary>
[MessagePackObject(true)]
public sealed class UserRegistration
{
    public long userId;
    public string? signature;
    public string? platform;
    public string? deviceModel;
    public string? operatingSystem;
    public ulong registeredAt;
}
