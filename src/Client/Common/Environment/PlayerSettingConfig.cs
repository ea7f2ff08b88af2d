namespace Velmo;

/// <summary>Versions and names of a build, kept among the built-in texts.</summary>
public class PlayerSettingConfig
{
    public string Memo { get; set; } = "";
    public string ClientMajorVersion { get; set; } = "0";
    public string ClientMinorVersion { get; set; } = "0";

    /// <summary>Empty in a release.</summary>
    public string Snapshot { get; set; } = "0";

    /// <summary>Shown on the title screen alone.</summary>
    public string ClientVersionSuffix { get; set; } = "";

    public string ClientDataMajorVersion { get; set; } = "0";
    public string ClientDataMinorVersion { get; set; } = "0";
    public string ClientDataBuildVersion { get; set; } = "0";
    public string CompanyName { get; set; } = "";
    public string ProductName { get; set; } = "";
    public string BundleIdentifier { get; set; } = "";
    public string BundleVersion { get; set; } = "";
    public string AssetHash { get; set; } = "";
}
