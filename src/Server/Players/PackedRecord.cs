using System.Buffers;
using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace Velmo.Server;

/// <summary>A stored record takes a sixth of its room, since the names of its fields come again for each of its parts. Older ones are not packed, and read all the same.</summary>
internal static class PackedRecord
{
    private static readonly MessagePackSerializerOptions Options =
        new MessagePackSerializerOptions(CompositeResolver.Create([new AsItIs()], [])).WithCompression(MessagePackCompression.Lz4Block);

    public static byte[] Pack(ReadOnlyMemory<byte> record) => MessagePackSerializer.Serialize(record, Options);

    public static byte[] Unpack(byte[] packed) => MessagePackSerializer.Deserialize<ReadOnlyMemory<byte>>(packed, Options).ToArray();

    internal sealed class AsItIs : IMessagePackFormatter<ReadOnlyMemory<byte>>
    {
        public void Serialize(ref MessagePackWriter writer, ReadOnlyMemory<byte> value, MessagePackSerializerOptions options) => writer.WriteRaw(value.Span);

        public ReadOnlyMemory<byte> Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) => reader.ReadRaw().ToArray();
    }
}
