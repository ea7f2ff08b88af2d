/*
 * Keeps texts in memory by key, read once when the object is made and written back whole as JSON.
 * Set and Remove touch only the map and note a change in hasChanges. What nobody has flushed is
 * lost when the program ends.
 */
using System.Text;
using System.Text.Json;
using Velmo.Shared;

namespace Velmo.Engine;

/// <summary>Short texts by key. Changes reach the disk with <see cref="Flush"/>.</summary>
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

    /// <summary>Empty when there is none.</summary>
    public string GetText(string key) => values.GetValueOrDefault(key, "");

    public void Set(string key, string value)
    {
        // Setting the text a key already has counts as no change, and |= keeps an earlier change
        // noted.
        hasChanges |= !values.TryGetValue(key, out string? old) || old != value;
        values[key] = value;
    }

    public void Remove(string key) => hasChanges |= values.Remove(key);

    public void Flush()
    {
        if (!hasChanges) return;
        KeptFile.Write(path, Encoding.UTF8.GetBytes(Json.Write(values)));
        // Cleared only after the write: if that throws, the next Flush tries again.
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
