using System.Buffers;
using Velmo;

namespace Kt;

/// <summary>Turns records into bytes and back: the bodies of the server, the saves, the master data cache.</summary>
public static class BinarySerializer
{
    // Records nest a handful deep. Dictionaries are keyed by texts, whose hashing the runtime guards itself, or by ids in
    // the cache that we wrote; the package's guarded hashing of numbers would make each look-up there ten times slower.
    private static readonly MessagePackSerializerOptions Options = new MessagePackSerializerOptions(RecordResolver.Instance)
        .WithSecurity(MessagePackSecurity.TrustedData.WithMaximumObjectGraphDepth(64));

    public static byte[] Serialize<T>(T data) => MessagePackSerializer.Serialize(data, Options);

    public static void Write<T>(IBufferWriter<byte> place, T data) => MessagePackSerializer.Serialize(place, data, Options);

    /// <summary>Raises a <see cref="MessagePackSerializationException"/> for malformed bytes; nil gives none.</summary>
    public static T? Deserialize<T>(ReadOnlyMemory<byte> bytes) => MessagePackSerializer.Deserialize<T>(bytes, Options);
}
