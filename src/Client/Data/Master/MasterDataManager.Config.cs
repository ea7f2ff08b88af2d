using System.Globalization;

namespace Velmo;

/// <summary>Single values, and boxes of things that are given together.</summary>
public sealed partial class MasterDataManager
{
    /// <summary>0 when the key is missing or its value is no number.</summary>
    public int GetMasterConfigToInt(string key) =>
        int.TryParse(FindConfig(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : 0;

    /// <inheritdoc cref="GetMasterConfigToInt"/>
    public float GetMasterConfigToFloat(string key) =>
        float.TryParse(FindConfig(key), NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out float value) ? value : 0;

    /// <summary>Empty when the key is missing.</summary>
    public string GetMasterConfigToString(string key) => FindConfig(key) ?? "";

    public MasterResourceBox? GetMasterResourceBox(string? purpose, int id) => Find(Find(Data.resourceBoxes, purpose), id);
}
