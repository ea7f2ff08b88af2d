/*
 * Makes one recipe for each pair of a place and one of its hours, from a table that is read once,
 * on first use. A recipe draws nothing until its output is given; then it fills one bundle with
 * the pictures, the template and the data of that pair.
 */
using System.Text;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Living;

/// <summary>All places of stories, each with its light, its shade and what hangs in front.</summary>
internal static class Backdrops
{
    private static readonly Lazy<Backdrop[]> Rows = new(() => TableReader.ReadHelper<Backdrop>("backdrops", EmbeddedText.Read("living/backdrops.txt")));

    public static IReadOnlyList<Backdrop> Places => Rows.Value;

    /// <summary>As pages of stories and the game call them, such as "workshop_night".</summary>
    public static IEnumerable<string> Names => from row in Places from hour in row.hours select $"{row.place}_{hour}";

    public static IEnumerable<Recipe> All() => from row in Places from hour in row.hours select OfPlace(row, hour);

    private static Recipe OfPlace(Backdrop row, string hour) => new()
    {
        Name = $"backdrop {row.place}_{hour}",
        Make = output =>
        {
            // Built just as in Names, so a name from there finds this bundle.
            string name = $"{row.place}_{hour}", bundle = AssetBundleNames.GetScenarioBackgroundName(name);
            output.Add(bundle, $"{name}.webp", Webp(row.DrawBehind(hour)));
            output.Add(bundle, "light.webp", Webp(row.DrawLight(hour)));
            // A place without a front gets no picture of it, though front.xml is written for each.
            if (row.front.Length > 0) output.Add(bundle, "near.webp", Webp(row.DrawFront(hour)));
            output.Add(bundle, "front.xml", Encoding.UTF8.GetBytes(row.FrontTemplate));
            output.Add(bundle, "ScenarioBGData.asset", Encoding.UTF8.GetBytes(row.BuildData(hour)));
        },
    };

    private static byte[] Webp(SKImage image)
    {
        // Takes over the image and frees it once it is encoded.
        using (image) return Picture.Webp(image);
    }
}
