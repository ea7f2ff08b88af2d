namespace Velmo;

/// <summary>A stage with three dimensions, and the bundles that it needs. To begin with, one person stands there.</summary>
public sealed class RealTimeVRSettings : BackgroundPerformanceSettings
{
    private const int Singer = 21, Card = 1;

    public RealTimeVRSettings() => BundleNameList =
    [
        .. TimelineBundleNames.Append(StageBundleName).Concat(Members.SelectMany(static member => member.GetAssetBundleNames())).Distinct(),
    ];

    public string StageBundleName { get; set; } = "model/stage/0001";

    public string[] TimelineBundleNames { get; set; } = ["timeline/0001/character", "timeline/0001/light", "timeline/0001/stage"];

    public List<string> BundleNameList { get; set; }

    public LiveCharacterModelData[] Members { get; set; } = [new(Singer, Card)];
}
