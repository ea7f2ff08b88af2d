using System.Globalization;

namespace Velmo;

/// <summary>Says how loud something is: many developers have no loudspeaker.</summary>
internal static class Loudness
{
    /// <param name="level">The root of its mean square, from 0 to 1.</param>
    public static string Describe(float level) => level > 0 ? (20 * MathF.Log10(level)).ToString("0 dB", CultureInfo.InvariantCulture) : "silent";
}
