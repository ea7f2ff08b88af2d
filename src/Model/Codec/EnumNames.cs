using System.Collections.Frozen;

namespace Velmo;

/// <summary>The members of an enumeration by name, listed once, so that typed members of records allocate nothing.</summary>
internal static class EnumNames<T>
    where T : struct, Enum
{
    private static readonly FrozenDictionary<string, T> Members =
        Enum.GetNames<T>().ToFrozenDictionary(name => name, Enum.Parse<T>, StringComparer.Ordinal);

    public static bool TryFind(string? name, out T member)
    {
        member = default;
        return name is not null && Members.TryGetValue(name, out member);
    }
}
