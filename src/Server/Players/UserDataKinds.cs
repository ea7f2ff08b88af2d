using System.Buffers;
using System.Reflection;
using Kt;
using MessagePack;

namespace Velmo.Server;

/// <summary>Takes user data apart into its kinds, such as "userDecks", and puts them together again. What is none is no kind.</summary>
internal static class UserDataKinds
{
    private static readonly FieldInfo[] Fields = typeof(UserDataAll).GetFields();

    /// <returns>The kinds that are not as they were, or none when all are.</returns>
    public static UserDataAll? ChangesIn(UserDataAll data, Imprint now, Imprint before)
    {
        UserDataAll? changes = null;
        for (int i = 0; i < Fields.Length; i++)
            if (now.Differs(before, i) && Fields[i].GetValue(data) is { } kind) Fields[i].SetValue(changes ??= new(), kind);
        return changes;
    }

    /// <param name="data">As it is written.</param>
    /// <returns>The kinds by their names.</returns>
    public static List<(string Name, ReadOnlyMemory<byte> Record)> Split(ReadOnlyMemory<byte> data)
    {
        var reader = new MessagePackReader(data);
        var kinds = new List<(string, ReadOnlyMemory<byte>)>();
        for (int left = reader.ReadMapHeader(); left > 0; left--)
        {
            string name = reader.ReadString()!;
            if (reader.TryReadNil()) continue;
            int start = (int)reader.Consumed;
            reader.Skip();
            kinds.Add((name, data[start..(int)reader.Consumed]));
        }

        return kinds;
    }

    public static UserDataAll Join(IReadOnlyCollection<KeyValuePair<string, ReadOnlyMemory<byte>>> kinds)
    {
        var whole = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(whole);
        writer.WriteMapHeader(kinds.Count);
        foreach ((string name, ReadOnlyMemory<byte> record) in kinds)
        {
            writer.Write(name);
            writer.WriteRaw(record.Span);
        }

        writer.Flush();
        return BinarySerializer.Deserialize<UserDataAll>(whole.WrittenMemory)!;
    }

    /// <summary>Puts these kinds into the data, in place of those that are there.</summary>
    public static void Replace(UserDataAll data, UserDataAll kinds)
    {
        foreach (FieldInfo field in Fields)
            if (field.GetValue(kinds) is { } kind) field.SetValue(data, kind);
    }
}
