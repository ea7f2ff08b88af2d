using MessagePack;

namespace Kt;

/// <summary>Records as texts, by the names under which they travel: for answers from files, and for developers to read.</summary>
public static class JsonSerializer
{
    public static string ToJson<T>(T data) => MessagePackSerializer.ConvertToJson(BinarySerializer.Serialize(data));

    /// <summary>None for an empty text; one that is no JSON raises an error.</summary>
    public static T? FromJson<T>(string? json) =>
        string.IsNullOrEmpty(json) ? default : BinarySerializer.Deserialize<T>(MessagePackSerializer.ConvertFromJson(json));
}
