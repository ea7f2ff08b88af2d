using System.Diagnostics.CodeAnalysis;

namespace Velmo.Extensions;

public static class StringExtensions
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? value) => string.IsNullOrEmpty(value);

    /// <summary>The member of this name, or the value 0. Numbers, lists with commas and outer spaces count as well.</summary>
    public static T TryGetEnum<T>(this string? value, T defaultEnum = default)
        where T : struct, Enum
        => EnumNames<T>.TryFind(value, out T member) || Enum.TryParse(value, out member) ? member : defaultEnum;
}
