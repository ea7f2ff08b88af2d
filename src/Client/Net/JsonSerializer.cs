using MessagePack;
using Velmo.Engine;

namespace Kt;

/// <summary>Texts of records, for local answers and for developers to read.</summary>
public static class JsonSerializer
{
    public static string ToJson<T>(T data) => Json.Write(data);

    /// <summary>None for an empty text; one that is no JSON raises an error.</summary>
    public static T? FromJson<T>(string? json) => string.IsNullOrEmpty(json) ? default : Json.Read<T>(json);

    /// <summary>A record by the names under which it travels.</summary>
    public static string ToJsonUseMessagePack<T>(T data) => ToJsonUseMessagePack(BinarySerializer.Serialize(data));

    public static string ToJsonUseMessagePack(byte[] bytes) => MessagePackSerializer.ConvertToJson(bytes);
}
