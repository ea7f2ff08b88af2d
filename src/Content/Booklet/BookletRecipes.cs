/*
 * Lists the recipes for the booklet: a figure and a name for each person, a home for each unit,
 * and group pictures with their shadows. The drawing is done by BookletPictures and GroupPictures;
 * here the results are encoded and given their bundles and file names. Pictures shows the groups
 * again and puts the separate layers together into whole pages, which the recipes never do.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Booklet;

/// <summary>The pictures of the booklet in which everybody has a page.</summary>
internal static class BookletRecipes
{
    public static IEnumerable<Recipe> All() =>
    [
        .. TraitsReader.All.Values.Select(static person => new Recipe
        {
            Name = $"profile of person {person.Id}",
            Make = output =>
            {
                // The person's id in the file name keeps people apart, since they share one
                // bundle.
                output.Add(AssetBundleNames.GetCharacterTrimAssetBundlelName(), $"chr_trim_{person.Id}.webp", Picture.Webp(BookletPictures.DrawPerson(person)));
                output.Add(AssetBundleNames.GetCharacterLabelVerticalAssetBundlelName(), $"chr_v_lb_{person.Id}.png", Picture.Png(BookletPictures.DrawName(person)));
            },
        }),
        new Recipe
        {
            Name = "homes of the units",
            Make = static output =>
            {
                // These units come from the table of homes, the group pictures below from the
                // table of rows. A new unit needs an entry in both to get both.
                foreach (UnitType unit in BookletPictures.Units)
                    output.Add(AssetBundleNames.GetUnitBackgroundAssetBundleName(), $"bg_{unit}.webp", Picture.Webp(BookletPictures.DrawHome(unit)));
            },
        },
        .. GroupPictures.Units.Select(static unit => new Recipe
        {
            Name = $"group picture of {unit}",
            Make = output =>
            {
                using SkiaSharp.SKImage group = GroupPictures.Draw(unit), shadow = GroupPictures.DrawShadow(group);
                output.Add(AssetBundleNames.UNIT_SETIMAGE_BUNDLE_NAME, $"{unit}.webp", Picture.Webp(group));
                // The shadow is made from the finished group at the same size, so the two outlines
                // coincide.
                output.Add(AssetBundleNames.UNIT_SETIMAGE_BUNDLE_NAME, $"{unit}_shadow.webp", Picture.Webp(shadow));
            },
        }),
    ];

    public static IEnumerable<Exhibit> Pictures() => [.. GroupPictures.Units.Select(static unit => Exhibit.Of($"booklet/group {unit}", () => GroupPictures.Draw(unit))), Exhibit.Of("booklet/everyone", () => Sheet.Of(
        7, BookletPictures.PageWidth / 2, BookletPictures.PageHeight / 2, [.. TraitsReader.All.Values.OrderBy(static person => person.Id).Select(Page)]))];

    private static Action<SkiaSharp.SKCanvas> Page(Traits person) => canvas =>
    {
        // Cells are half a page wide and high, so everything below can be placed in full page
        // pixels.
        canvas.Scale(0.5f);
        using SkiaSharp.SKImage home = BookletPictures.DrawHome(Enum.Parse<UnitType>(person.Unit)), figure = BookletPictures.DrawPerson(person), name = BookletPictures.DrawName(person);
        canvas.DrawImage(home, 0, 0, SkiaSharp.SKSamplingOptions.Default);
        // The figure's image is wider than the page, 1000 against 840, and starts at 224 - 500 =
        // -276. The person's middle, 540 within the image, thus lands at 264.
        canvas.DrawImage(figure, 224 - (BookletPictures.PersonWidth / 2), 0, SkiaSharp.SKSamplingOptions.Default);
        // Starts at 840 - 190 - 30 = 620, which leaves 30 pixels free at the right edge.
        canvas.DrawImage(name, BookletPictures.PageWidth - BookletPictures.NameWidth - 30, 40, SkiaSharp.SKSamplingOptions.Default);
    };
}
