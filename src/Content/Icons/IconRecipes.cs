using SkiaSharp;
using Velmo.Content.Interface;

namespace Velmo.Content.Icons;

/// <summary>Pictures of the things that players own, buy and win.</summary>
internal static class IconRecipes
{
    private static readonly string[] Code = ["Content/Icons/", "Content/Interface/",
        "Content/Tables/Reading/", "Engine/Text/", "Model/Common/ColorUtility"];

    public static IEnumerable<Recipe> All()
    {
        string things = EmbeddedText.Read("tables/things.txt"), stamps = EmbeddedText.Read("tables/stamps.txt");
        yield return new Recipe
        {
            Name = "icons of things",
            Code = Code,
            Texts = [things],
            Make = output =>
            {
                foreach (Thing thing in TableReader.ReadHelper<Thing>("things", things))
                    Add(output, Thumbnails.Of(thing.bundle, thing.file, thing.icon, thing.Color, thing.rarity));
            },
        };
        yield return new Recipe
        {
            Name = "stamps",
            Code = Code,
            Texts = [stamps],
            Make = output =>
            {
                foreach (MasterStamp stamp in TableReader.ReadHelper<MasterStamp>("stamps", stamps))
                    Add(output, ($"stamp/{stamp.assetbundleName}", StampPainter.Paint(stamp)));
            },
        };
        yield return new Recipe
        {
            Name = "icons of costumes",
            Code = [.. Code, "Content/Tables/Writing/CostumeTables.cs"],
            Make = output =>
            {
                foreach ((int character, Vector4 color) in ColorUtility.CHARACTER_COLORS)
                {
                    SKColor tint = Palette.Of(color);
                    Add(output, Thumbnails.Of("thumbnail/costume",
                        CostumeTables.PictureOf(MasterCostume3D.PART_TYPE_HEAD, character), "crown", tint, 2));
                    Add(output, Thumbnails.Of("thumbnail/costume",
                        CostumeTables.PictureOf(MasterCostume3D.PART_TYPE_BODY, character), "shirt", tint, 2));
                }
            },
        };
    }

    private static void Add(Output output, (string Bundle, AtlasPicture Picture) icon) =>
        output.Add(icon.Bundle, $"{icon.Picture.Name}.png", icon.Picture.ToPng());
}
