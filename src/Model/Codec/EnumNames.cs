using System.Collections.Frozen;

namespace Velmo;

/// <summary>The members of an enumeration by name, listed once, so that typed members of records allocate nothing.</summary>
internal static class EnumNames<T>
    where T : struct, Enum
{
    private static readonly T[] Members = (T[])Enum.GetValues(typeof(T));

    /// <summary>A dictionary of the members themselves would be compiled anew for each enumeration: 5 ms, in the middle of play.</summary>
    private static readonly FrozenDictionary<string, int> Places = EnumNames.ListPlaces(typeof(T));

    public static bool TryFind(string? name, out T member)
    {
        member = default;
        if (name is null || !Places.TryGetValue(name, out int place)) return false;
        member = Members[place];
        return true;
    }
}

internal static class EnumNames
{
    /// <summary>Where each name stands among the values.</summary>
    public static FrozenDictionary<string, int> ListPlaces(Type type)
    {
        string[] names = Enum.GetNames(type);
        return Enumerable.Range(0, names.Length).ToFrozenDictionary(place => names[place], StringComparer.Ordinal);
    }
}
