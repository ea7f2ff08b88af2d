namespace Velmo;

/// <summary>Registers this device as a new player.</summary>
[MessagePackObject(true)]
public sealed class UserAPIRequest
{
    public string? platform;
    public string? deviceModel;
    public string? operatingSystem;
}
