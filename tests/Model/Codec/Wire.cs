using System.Globalization;
using System.Reflection;
using System.Text;
using Kt;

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

    private static T Call<T>(MethodInfo method, Type type, object argument)
        => (T)method.MakeGenericMethod(type).Invoke(null, BindingFlags.DoNotWrapExceptions, null, [argument], CultureInfo.InvariantCulture)!;
}
