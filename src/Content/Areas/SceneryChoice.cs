/*
 * Picks an entry by cutting a random number down to a whole index.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>One of several colours, by chance.</summary>
internal static class SceneryChoice
{
    /// <summary>
    /// The 0.01 keeps the index below the length even if the upper bound itself is drawn: 8 colours
    /// give at most 7.99, so 7. An empty array fails.
    /// </summary>
    public static Tint Any(this Scenery scene, Tint[] colours) => colours[(int)scene.Next(0, colours.Length - 0.01f)];

    public static Tint Any(this Scenery scene, string[] colours) => Tint.Of(colours[(int)scene.Next(0, colours.Length - 0.01f)]);
}
