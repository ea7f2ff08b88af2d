namespace Velmo;

/// <summary>Opens a session.</summary>
[MessagePackObject(true)]
public sealed class UserAuthRequest
{
    public string? credential;
}
