/*
 * Adds a bundle version code to the settings that EnvironmentConfig deserializes from JSON.
 */
namespace Velmo;

public sealed class AndroidPlayerSettingConfig : PlayerSettingConfig
{
    public int BundleVersionCode { get; set; }
}
