using MessagePack;

namespace Kt;

/// <summary>Turns records into bytes and back, for every local file and every message.</summary>
public static class BinarySerializer
{
    public static byte[] Serialize<T>(T data) => MessagePackSerializer.Serialize(data);

    public static T Deserialize<T>(byte[] bytes) => MessagePackSerializer.Deserialize<T>(bytes);
}
