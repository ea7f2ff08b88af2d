/*
 * Draws the name of each area in the table as a picture and packs them through AtlasPage into a
 * PNG and an atlas file for the bundle that areas share; nothing is read or drawn before Make
 * runs.
 */
using Velmo.Content.Interface;

namespace Velmo.Content.Areas;

/// <summary>The names of all areas as pictures, for signs in the town and on its map.</summary>
internal static class AreaNames
{
    private const string Table = "tables/areas.txt", Bundle = "area_common", Atlas = "AreaCommonAtlas";
    private const float Height = 60, Letters = 44, Rim = 12;

    public static Recipe Recipe => new()
    {
        Name = "names of areas",
        Make = static output =>
        {
            (byte[] picture, byte[] names) = AtlasPage.Write(TableReader.ReadHelper<MasterArea>("areas", EmbeddedText.Read(Table)).Select(Draw));
            output.Add(AssetBundleNames.GetAreaName(Bundle), $"{Atlas}.png", picture);
            output.Add(AssetBundleNames.GetAreaName(Bundle), $"{Atlas}.atlas", names);
        },
    };

    private static AtlasPicture Draw(MasterArea area)
    {
        // The rim counts on both sides, so the outline has room there: letters 200 wide give 200 +
        // 2 * 12 = 224.
        float width = Brush.WidthOf(area.name!, Letters) + 2 * Rim;
        return new AtlasPicture($"areaName{area.id}", width, Height, brush =>
        {
            // The outlined ink goes first, as it would cover the white letters if it came after
            // them.
            brush.Text(area.name!, width / 2, Height / 2, Letters, Palette.Ink, outline: Rim);
            brush.Text(area.name!, width / 2, Height / 2, Letters, SkiaSharp.SKColors.White);
        });
    }
}
