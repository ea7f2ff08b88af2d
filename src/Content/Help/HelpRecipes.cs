/*
 * Turns help slides and balloons into files of asset bundles, and offers the same pictures as
 * exhibits. Slides become one recipe for each bundle, since a bundle also needs one list of its
 * pictures; the balloons share a single recipe and bundle. Drawing waits until a recipe's Make or
 * an exhibit runs.
 */
using System.Text;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Help;

/// <summary>What players are shown when they see something for the first time.</summary>
internal static class HelpRecipes
{
    public static IEnumerable<Recipe> All() =>
    [
        .. Slides(),
        new Recipe
        {
            Name = "help balloons",
            Make = static output =>
            {
                foreach (HelpBalloon balloon in HelpBalloon.All)
                {
                    using SkiaSharp.SKImage picture = balloon.Draw();
                    output.Add(AssetBundleNames.TUTORIAL_BALLOON_BUNDLE_NAME, $"balloon_tutorial_{balloon.Number:00}.png", Picture.Png(picture));
                }
            },
        },
    ];

    /// <summary>
    /// Grouping keeps the order of the text, so the slides of a bundle need not stand together in
    /// it.
    /// </summary>
    private static IEnumerable<Recipe> Slides() => HelpSlide.ReadAll().GroupBy(slide => slide.Scene.Bundle!).Select(help => new Recipe
    {
        Name = $"help {help.Key}",
        Effort = 3,
        Make = output =>
        {
            foreach (HelpSlide slide in help)
            {
                using SkiaSharp.SKImage picture = slide.Draw();
                output.Add(help.Key, $"{slide.Scene.File}.webp", Picture.Webp(picture));
            }

            // Names go in without ".webp", in the order in which the slides were read.
            var data = new TutorialSlideBuildData { ImageList = [.. help.Select(slide => slide.Scene.File)] };
            output.Add(help.Key, TutorialSlideBuildData.FileName, Encoding.UTF8.GetBytes(Json.Write(data)));
        },
    });

    /// <summary>
    /// Only the last part of a bundle's path enters the name: "a/b" gives "b".
    /// </summary>
    public static IEnumerable<Exhibit> Pictures() =>
    [
        .. HelpSlide.ReadAll().Select(static slide => Exhibit.Of($"help/{slide.Scene.Bundle!.Split('/')[^1]}_{slide.Scene.File}", slide.Draw)),
        .. HelpBalloon.All.Select(static balloon => Exhibit.Of($"balloons/{balloon.Number}", balloon.Draw)),
    ];
}
