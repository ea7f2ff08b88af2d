using System.Runtime.CompilerServices;

namespace Velmo.Extensions;

public static class IntExtensions
{
    /// <summary>The member of this number, or the value 0.</summary>
    public static T TryGetEnum<T>(this int value) where T : struct, Enum
    {
        T member = Unsafe.BitCast<int, T>(value);
        return Enum.IsDefined(member) ? member : default;
    }
}
