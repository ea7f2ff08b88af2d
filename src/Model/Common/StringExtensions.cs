using System.Diagnostics.CodeAnalysis;
using Velmo;

namespace Kt;

public static class StringExtensions
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? value) => string.IsNullOrEmpty(value);

    /// <summary>Like <see cref="TextUtility.StringToEnum{T}"/>, but also takes numbers, lists with commas and outer spaces.</summary>
    public static T TryGetEnum<T>(this string? value, T defaultEnum = default)
        where T : struct, Enum
        => EnumNames<T>.TryFind(value, out T member) || Enum.TryParse(value, out member) ? member : defaultEnum;
}
