/*
 * Writes percentages in the invariant culture, with a plus sign just for positive values.
 */
using System.Globalization;

namespace Velmo.UI;

internal static class EffectText
{
    /// <summary>"+12.5%", "0%", "-3%".</summary>
    public static string Of(float effect) => string.Create(CultureInfo.InvariantCulture, $"{(effect > 0 ? "+" : "")}{effect}%");
}
