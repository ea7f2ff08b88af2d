namespace Velmo;

/// <summary>How finely music videos are drawn.</summary>
public enum MVQualityType
{
    Default = 0,
    High = 1,
}
