using Velmo;

namespace Kt;

public static partial class TextUtility
{
    /// <summary>The member of exactly this name, otherwise the one of value 0. Numbers and lists are no names.</summary>
    public static T StringToEnum<T>(string? text)
        where T : struct, Enum => EnumNames<T>.TryFind(text, out T member) ? member : default;
}
