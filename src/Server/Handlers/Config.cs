using System.Globalization;

namespace Velmo.Server;

/// <summary>Reads numbers that the tables choose.</summary>
internal static class Config
{
    /// <summary>0 when there is no such number.</summary>
    public static int Number(CachedMaserDataAll tables, string key)
    {
        string? text = tables.configs!.GetValueOrDefault(key)?.value;
        return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : 0;
    }
}
