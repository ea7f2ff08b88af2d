using System.Text.Json;

namespace Velmo.Engine;

/// <summary>Icons by name, as texts of one character that every font can write.</summary>
public static class Icons
{
    private static readonly Lazy<Dictionary<string, string>> ByName = new(Load);

    public static IReadOnlyCollection<string> Names => ByName.Value.Keys;

    /// <summary>"heart" gives the heart; a name that does not exist gives none.</summary>
    public static string? Find(string name) => ByName.Value.GetValueOrDefault(name);

    private static Dictionary<string, string> Load()
    {
        using Stream data = typeof(Icons).Assembly.GetManifestResourceStream("lucide-codepoints.json")!;
        using JsonDocument table = JsonDocument.Parse(data);
        return table.RootElement.EnumerateObject().ToDictionary(icon => icon.Name, icon => char.ConvertFromUtf32(icon.Value.GetInt32()));
    }
}
