using Kt;

namespace Velmo.Extensions;

public static class StringExtensions
{
    public static bool IsNullOrEmpty(this string? value) => string.IsNullOrEmpty(value);

    /// <summary>The member of this name, or the value 0. Numbers, lists with commas and outer spaces count as well.</summary>
    public static T TryGetEnum<T>(this string? value) where T : struct, Enum => TryGetEnum<T>(value, default);

    public static T TryGetEnum<T>(this string? value, T defaultEnum) where T : struct, Enum
    {
        if (value == null) return defaultEnum;
        if (EnumNames<T>.Values.TryGetValue(value, out T member)) return member;
        return Enum.TryParse(value, out T parsed) ? parsed : defaultEnum;
    }
}
