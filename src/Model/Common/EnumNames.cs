using System.Collections.Frozen;

namespace Kt;

/// <summary>The members of one enumeration by name, made once: records look texts up in it on every read.</summary>
internal static class EnumNames<T> where T : struct, Enum
{
    public static readonly FrozenDictionary<string, T> Values =
        Enum.GetNames<T>().ToFrozenDictionary(name => name, Enum.Parse<T>, StringComparer.Ordinal);
}
