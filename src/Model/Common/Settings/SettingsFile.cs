using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Kt;
using Velmo.Shared;

namespace Velmo;

/// <summary>Reads the settings and adds to the file what it lacks. "settings.json" beside this class holds the first values.</summary>
internal static partial class SettingsFile
{
    private static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };

    /// <summary>A damaged file gives way to the first values, and stays under another name.</summary>
    public static Settings Load(string path)
    {
        try
        {
            JsonNode? values = File.Exists(path) ? JsonNode.Parse(File.ReadAllText(path), null, Strict) : new JsonObject();
            return Complete(path, values as JsonObject ?? throw new JsonException());
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            // Not the reader's own message, which may quote a value.
            string place = error is JsonException { LineNumber: { } line } ? $" in line {line + 1}" : "";
            LogUtility.LogWarning("The settings file {0} is damaged{1}. The first values count, and the file stays under another name", path, place);
            KeptFile.SetAside(path);
            Losses.Add("MSG_LOST_SETTINGS");
            return Load(path);
        }
    }

    private static Settings Complete(string path, JsonObject values)
    {
        bool added = AddMissing(values, FirstValues());
        Settings settings = values.Deserialize(SettingsJson.Default.Settings) ?? throw new JsonException();

        // Keys of another length are good for nothing.
        _ = (settings.LocalSaves.CreateCrypt(), settings.MasterData.CreateCrypt(), settings.Messages.CreateCrypt());
        if (added) TryWrite(path, values.ToJsonString(new JsonSerializerOptions { WriteIndented = true }) + "\n");
        return settings;
    }

    /// <summary>On a full disk the game begins all the same, and can tell of it. The next start tries again.</summary>
    private static void TryWrite(string path, string text)
    {
        try
        {
            FileUtility.CreateBaseDirectory(path);
            FileUtility.WriteTextFile(path, text);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            LogUtility.LogException(error);
        }
    }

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

    [JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase)]
    [JsonSerializable(typeof(Settings))]
    private sealed partial class SettingsJson : JsonSerializerContext;
}
