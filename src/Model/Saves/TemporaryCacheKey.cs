namespace Velmo;

/// <summary>Names of what screens hand to each other in memory.</summary>
public static class TemporaryCacheKey
{
    public static readonly string VIRTUAL_LIVE_BOOT_DATA_MAP = "VIRTUAL_LIVE_BOOT_DATA_MAP";
}
