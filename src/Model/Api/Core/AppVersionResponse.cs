namespace Velmo;

/// <summary>What the server thinks of this version of the game. Known from a login until the game ends, never saved.</summary>
public sealed class AppVersionResponse
{
    public const string STATUS_SNAPSHOT = "snapshot";
    public const string STATUS_AVAILABLE = "available";
    public const string STATUS_NOT_AVAILABLE = "not_available";

    public string? AppVersionStatus { get; set; }
}
