using System.Text.Json;
using JsonSerializer = System.Text.Json.JsonSerializer;

namespace Velmo.IllustViewer;

/// <summary>A call to the server that offers drawings. It can be awaited, and costs no frame.</summary>
public abstract class IllustViewerAPIBase<T>(string method, string path) where T : class
{
    /// <summary>None when it failed; the log tells why.</summary>
    public async Task<T?> Call()
    {
        byte[]? reply = await TextureDownloader.Fetch($"{EnvironmentConfig.ApiUrlBase}{path}", method);
        try
        {
            return reply is null ? null : JsonSerializer.Deserialize<T>(reply, JsonSerializerOptions.Web);
        }
        catch (JsonException error)
        {
            LogUtility.LogError("{0}: {1}", path, error.Message);
            return null;
        }
    }
}
