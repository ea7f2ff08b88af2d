/*
 * Adds a display name and a textual build number to the shared settings.
 */
namespace Velmo;

public sealed class IOSPlayerSettingConfig : PlayerSettingConfig
{
    public string ApplicationDisplayName { get; init; } = "";
    public string BuildNumber { get; set; } = "";
}
