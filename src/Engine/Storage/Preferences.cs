using System.Globalization;
using System.Text;
using System.Text.Json;
using Velmo.Shared;

namespace Velmo.Engine;

/// <summary>Small values by key, kept as text. Changes reach the disk with <see cref="Flush"/>.</summary>
public sealed class Preferences
{
    private readonly string path;
    private readonly SortedDictionary<string, string> values;
    private bool hasChanges;

    public Preferences(string path)
    {
        this.path = path;
        values = new SortedDictionary<string, string>(Load(path), StringComparer.Ordinal);
    }

    public string GetText(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);

    public int GetInteger(string key, int otherwise = 0) =>
        int.TryParse(GetText(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public float GetNumber(string key, float otherwise = 0) =>
        float.TryParse(GetText(key), NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : otherwise;

    public void Set(string key, string value)
    {
        hasChanges |= !values.TryGetValue(key, out string? old) || old != value;
        values[key] = value;
    }

    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string key, float value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Remove(string key) => hasChanges |= values.Remove(key);

    public void Flush()
    {
        if (!hasChanges) return;
        KeptFile.Write(path, Encoding.UTF8.GetBytes(Json.Write(values)));
        hasChanges = false;
    }

    private static IDictionary<string, string> Load(string path)
    {
        try
        {
            return KeptFile.Read(path, static data => Json.Read<Dictionary<string, string>>(Encoding.UTF8.GetString(data))) ?? [];
        }
        catch (JsonException error)
        {
            Log.Warning($"The preferences cannot be read and start anew: {error.Message}");
            KeptFile.SetAside(path);
            return new Dictionary<string, string>();
        }
    }
}
