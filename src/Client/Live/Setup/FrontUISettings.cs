namespace Velmo;

/// <summary>What stands before the background of a live.</summary>
public sealed class FrontUISettings
{
    public List<string>? BundleNameList { get; set; }
}
