using System.Globalization;
using System.Reflection;
using System.Text;
using Kt;
using MessagePack;

namespace Velmo.Model.Tests;

/// <summary>Writes bytes readably, and encodes records whose type is known only while the test runs.</summary>
internal static class Wire
{
    private static readonly MethodInfo Serializer = typeof(BinarySerializer).GetMethod(nameof(BinarySerializer.Serialize))!;
    private static readonly MethodInfo Deserializer = typeof(BinarySerializer).GetMethod(nameof(BinarySerializer.Deserialize))!;

    /// <summary>Hexadecimal bytes, with texts in quotes: "82 a2'id' 05 a4'name' c0".</summary>
    public static byte[] Bytes(string notation)
        => [.. notation.Split('\'').SelectMany((part, index) => index % 2 == 1
            ? Encoding.UTF8.GetBytes(part)
            : Convert.FromHexString(part.Replace(" ", "", StringComparison.Ordinal)))];

    public static byte[] Encode(object record) => Call<byte[]>(Serializer, record.GetType(), record);

    public static object Decode(Type type, byte[] bytes) => Call<object>(Deserializer, type, (ReadOnlyMemory<byte>)bytes);

    /// <summary>The same record as another writer might send it: first a key that nobody knows, then the last one.</summary>
    public static byte[] Shuffled(byte[] record)
    {
        var reader = new MessagePackReader(record);
        int count = reader.ReadMapHeader();
        var entries = new Stack<byte[]>();
        for (int i = 0; i < count; i++)
        {
            int start = (int)reader.Consumed;
            reader.Skip();
            reader.Skip();
            entries.Push(record[start..(int)reader.Consumed]);
        }

        entries.Push(Bytes("a1'?' 81 a1'x' 92 80 c0"));
        return [0xde, (byte)(entries.Count >> 8), (byte)entries.Count, .. entries.SelectMany(entry => entry)];
    }

    private static T Call<T>(MethodInfo method, Type type, object argument)
        => (T)method.MakeGenericMethod(type)
            .Invoke(null, BindingFlags.DoNotWrapExceptions, null, [argument], CultureInfo.InvariantCulture)!;
}
