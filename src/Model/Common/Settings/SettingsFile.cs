using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Kt;

namespace Velmo;

/// <summary>Reads the settings and adds to the file what it lacks. "settings.json" beside this class holds the first values.</summary>
internal static partial class SettingsFile
{
    /// <summary>Raises an error for a damaged file: with other keys than before, every save would read as lost.</summary>
    public static Settings Load(string path)
    {
        JsonObject values = File.Exists(path) ? Parse(path) : [];
        bool added = AddMissing(values, FirstValues());
        Settings settings = Checked(path, () => values.Deserialize(SettingsJson.Default.Settings));
        if (added)
        {
            FileUtility.CreateBaseDirectory(path);
            FileUtility.WriteTextFile(path, values.ToJsonString(new JsonSerializerOptions { WriteIndented = true }) + "\n");
        }

        return settings;
    }

    private static JsonObject Parse(string path) => Checked(path, () => JsonNode.Parse(File.ReadAllText(path)) as JsonObject);

    private static JsonObject FirstValues()
    {
        using Stream stream = typeof(SettingsFile).Assembly.GetManifestResourceStream("settings.json")!;
        return JsonNode.Parse(stream)!.AsObject();
    }

    private static bool AddMissing(JsonObject values, JsonObject first)
    {
        bool added = false;
        foreach ((string name, JsonNode? value) in first)
        {
            if (values[name] == null)
            {
                values[name] = value!.DeepClone();
                added = true;
            }
            else if (values[name] is JsonObject inner && value is JsonObject firstInner)
            {
                added |= AddMissing(inner, firstInner);
            }
        }

        return added;
    }

    private static T Checked<T>(string path, Func<T?> read)
    {
        try
        {
            return read() ?? throw new JsonException();
        }
        catch (JsonException exception)
        {
            // Not the reader's own message, which may quote a value.
            string place = exception.LineNumber is { } line ? $" in line {line + 1}" : "";
            throw new InvalidDataException($"The settings file {path} is damaged{place}");
        }
    }

    [JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase)]
    [JsonSerializable(typeof(Settings))]
    private sealed partial class SettingsJson : JsonSerializerContext;
}
