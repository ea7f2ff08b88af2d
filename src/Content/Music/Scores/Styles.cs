/*
 * Looks styles up by exact, case-sensitive name in one table joined from the electric and acoustic
 * lists.
 */
namespace Velmo.Content.Music;

/// <summary>The styles that a song's page can name.</summary>
public static class Styles
{
    /// <summary>
    /// A name used twice throws here, and then no style can be found.
    /// </summary>
    private static readonly Dictionary<string, Style> ByName =
        ElectricStyles.All.Concat(AcousticStyles.All).ToDictionary(style => style.Name, StringComparer.Ordinal);

    public static Style Find(string name) =>
        ByName.TryGetValue(name, out Style? style) ? style
            : throw new FormatException($"\"{name}\" is no style; there are {string.Join(", ", ByName.Keys)}");
}
