using System.Buffers;
using System.Reflection;
using Kt;
using MessagePack;

namespace Velmo.Server;

/// <summary>Takes user data apart into its kinds, such as "userDecks", and puts them together again. What is none is no kind.</summary>
internal static class UserDataKinds
{
    private static readonly FieldInfo[] Fields = typeof(UserDataAll).GetFields();

    /// <summary>Grows to the size of the largest player, and is used again by each call.</summary>
    [ThreadStatic]
    private static ArrayBufferWriter<byte>? page;

    /// <returns>The kinds that are new, or differ from what is known of them.</returns>
    public static KeyValuePair<string, byte[]>[] ChangesIn(UserDataAll data, IReadOnlyDictionary<string, byte[]> known)
    {
        page ??= new();
        page.ResetWrittenCount();
        BinarySerializer.Write(page, data);
        var reader = new MessagePackReader(page.WrittenMemory);
        var changes = new List<KeyValuePair<string, byte[]>>();
        for (int left = reader.ReadMapHeader(); left > 0; left--)
        {
            string name = reader.ReadString()!;
            if (reader.TryReadNil()) continue;

            // No record is the beginning of another one: where the bytes go on as before, all of it is as before.
            int start = (int)reader.Consumed;
            if (known.TryGetValue(name, out byte[]? before) && page.WrittenSpan[start..].StartsWith(before))
            {
                reader.ReadRaw(before.Length);
                continue;
            }

            reader.Skip();
            changes.Add(new(name, page.WrittenSpan[start..(int)reader.Consumed].ToArray()));
        }

        return [.. changes];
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

    /// <summary>Puts these kinds into the data, in place of those that are there.</summary>
    public static void Replace(UserDataAll data, UserDataAll kinds)
    {
        foreach (FieldInfo field in Fields)
            if (field.GetValue(kinds) is { } kind) field.SetValue(data, kind);
    }
}
