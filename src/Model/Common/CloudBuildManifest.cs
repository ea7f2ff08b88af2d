using System.Text.Json;
using System.Text.Json.Serialization;
using Velmo;

namespace Kt;

/// <summary>What a build service tells about the build that it made.</summary>
public sealed partial class CloudBuildManifest
{
    public const string JsonPath = "CloudBuildManifest";

    public string? ScmCommitId { get; set; }

    public string? ScmBranch { get; set; }

    public string? BuildNumber { get; set; }

    public string? BuildStartTime { get; set; }

    public string? BundleId { get; set; }

    public string? CloudBuildTargetName { get; set; }

    /// <summary>The manifest of this build; none when no build service made it.</summary>
    public static CloudBuildManifest? Load()
    {
        string? json = GameContext.BuiltInText(JsonPath);
        return json == null ? null : JsonSerializer.Deserialize(json, Json.Default.CloudBuildManifest);
    }

    [JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase)]
    [JsonSerializable(typeof(CloudBuildManifest))]
    private sealed partial class Json : JsonSerializerContext;
}
