using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace Velmo;

/// <summary>Finds a type's formatter once: those generated for our records first, then the package's for plain values.</summary>
internal sealed class RecordResolver : IFormatterResolver
{
    public static readonly RecordResolver Instance = new();

    public IMessagePackFormatter<T>? GetFormatter<T>() => Found<T>.Formatter;

    private static class Found<T>
    {
        public static readonly IMessagePackFormatter<T>? Formatter =
            GeneratedMessagePackResolver.Instance.GetFormatter<T>() ?? BuiltinResolver.Instance.GetFormatter<T>();
    }
}
