using System.Buffers;
using Kt;
using MessagePack;

namespace Velmo.Server;

/// <summary>Takes user data apart into its kinds, such as "userDecks", and puts them together again. What is none is no kind.</summary>
internal static class UserDataKinds
{
    public static Dictionary<string, byte[]> Split(UserDataAll data)
    {
        ReadOnlyMemory<byte> whole = BinarySerializer.Serialize(data);
        var reader = new MessagePackReader(whole);
        var kinds = new Dictionary<string, byte[]>();
        for (int left = reader.ReadMapHeader(); left > 0; left--)
        {
            string name = reader.ReadString()!;
            if (reader.TryReadNil()) continue;
            int start = (int)reader.Consumed;
            reader.Skip();
            kinds.Add(name, whole[start..(int)reader.Consumed].ToArray());
        }

        return kinds;
    }

    public static UserDataAll Join(IReadOnlyCollection<KeyValuePair<string, byte[]>> kinds)
    {
        var whole = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(whole);
        writer.WriteMapHeader(kinds.Count);
        foreach ((string name, byte[] record) in kinds)
        {
            writer.Write(name);
            writer.WriteRaw(record);
        }

        writer.Flush();
        return BinarySerializer.Deserialize<UserDataAll>(whole.WrittenMemory)!;
    }
}
