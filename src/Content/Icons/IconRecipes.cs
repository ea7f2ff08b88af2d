using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;
using Velmo.Content.Solid;

namespace Velmo.Content.Icons;

/// <summary>Pictures of the things that players own, buy and win.</summary>
internal static class IconRecipes
{
    private static readonly string[] Code =
    [
        "Content/Icons/", "Content/Interface/", "Content/Drawing/", "Content/Tables/Reading/", "Content/Tables/Writing/CostumeTables.cs", "Content/Solid/Clothes/CommonClothes.cs",
        "Engine/Text/", "Model/Common/ColorUtility",
    ];

    private static IEnumerable<string> PeopleAndClothes => EmbeddedText.NamesIn("people/").Concat(EmbeddedText.NamesIn("costumes/"));

    public static IEnumerable<Recipe> All() =>
    [
        Create("icons of things", Things, "tables/things.txt"),
        Create("stamps", Stamps, "tables/stamps.txt", "tables/stampActs.txt"),
        Create("icons of costumes", Costumes, [.. PeopleAndClothes]),
        Create("icons of clothes for all", CommonCostumes, [.. PeopleAndClothes]),
        Create("icons of cards' costumes", CostumesOfCards, [.. PeopleAndClothes, .. EmbeddedText.NamesIn("cards/")]),
        Create("titles", TitlePainter.All, "tables/honors.txt", "tables/titleSigns.txt"),
    ];

    /// <summary>All on one sheet.</summary>
    public static Exhibit Sheet => new("icons", path =>
    {
        const int columns = 16, gap = 12;
        AtlasPicture[] pictures =
        [
            .. Things().Concat(Stamps()).Concat(Costumes()).Concat(CommonCostumes()).Concat(CostumesOfCards()).Select(icon => icon.Picture),
        ];
        int size = pictures[0].PixelWidth + gap;
        using SKSurface surface = SKSurface.Create(new SKImageInfo(columns * size, (pictures.Length + columns - 1) / columns * size));
        surface.Canvas.Clear(SKColors.White);
        for (int i = 0; i < pictures.Length; i++)
        {
            int x = i % columns * size, y = i / columns * size;
            // Filters work on all that is not clipped away: without this, each stamp costs as much as the sheet.
            surface.Canvas.Save();
            surface.Canvas.ClipRect(SKRect.Create(x, y, size, size));
            pictures[i].DrawAt(surface.Canvas, x, y);
            surface.Canvas.Restore();
        }

        using SKImage image = surface.Snapshot();
        using SKData data = image.Encode(SKEncodedImageFormat.Png, 90);
        using FileStream file = File.Create($"{path}.png");
        data.SaveTo(file);
    });

    /// <param name="tables">The texts that it draws from.</param>
    private static Recipe Create(string name, Func<IEnumerable<(string Bundle, AtlasPicture Picture)>> draw, params string[] tables) => new()
    {
        Name = name,
        Code = Code,
        Texts = [.. tables.Select(EmbeddedText.Read)],
        Make = output =>
        {
            foreach ((string bundle, AtlasPicture picture) in draw()) output.Add(bundle, $"{picture.Name}.png", picture.ToPng());
        },
    };

    private static IEnumerable<(string Bundle, AtlasPicture Picture)> Things() =>
        TableReader.ReadHelper<Thing>("things", EmbeddedText.Read("tables/things.txt"))
            .Select(thing => Thumbnails.Framed(thing.bundle, thing.file, thing.rarity, brush =>
            {
                brush.Box(SKRect.Create(8, 8, 144, 144), 32, Palette.Mix(thing.Color, SKColors.White, 0.82f), Palette.Mix(thing.Color, SKColors.White, 0.5f));
                brush.Canvas.ClipRoundRect(new SKRoundRect(SKRect.Create(8, 8, 144, 144), 32), antialias: true);
                brush.Canvas.Translate(8, 8);
                ThingPainter.Draw(brush.Canvas, thing.thing, 144);
            }));

    private static IEnumerable<(string Bundle, AtlasPicture Picture)> Stamps()
    {
        Dictionary<string, StampAct> acts = TableReader.ReadHelper<StampAct>("stampActs", EmbeddedText.Read("tables/stampActs.txt")).ToDictionary(act => act.stamp);
        return TableReader.ReadHelper<MasterStamp>("stamps", EmbeddedText.Read("tables/stamps.txt"))
            .Select(stamp => ($"stamp/{stamp.assetbundleName}", StampPainter.Paint(stamp, acts[stamp.assetbundleName!])));
    }

    private static IEnumerable<(string Bundle, AtlasPicture Picture)> Costumes() =>
        from character in ColorUtility.CHARACTER_COLORS
        from part in (string[])[MasterCostume3D.PART_TYPE_HEAD, MasterCostume3D.PART_TYPE_BODY]
        let draw = part == MasterCostume3D.PART_TYPE_HEAD ? (Action<SKCanvas, int, float>)Mannequin.DrawHead : Mannequin.DrawBody
        select Thumbnails.Framed("thumbnail/costume", CostumeTables.PictureOf(part, character.Key), 2, brush =>
        {
            SKColor colour = Palette.Of(character.Value);
            brush.Box(SKRect.Create(8, 8, 144, 144), 32, Palette.Mix(colour, SKColors.White, 0.75f), Palette.Mix(colour, SKColors.White, 0.45f));
            brush.Canvas.Translate(8, 8);
            draw(brush.Canvas, character.Key, 144);
        });

    /// <summary>On a doll of somebody who has them with a skirt, or with trousers.</summary>
    private static IEnumerable<(string Bundle, AtlasPicture Picture)> CommonCostumes() =>
        from cut in CommonClothes.Cuts
        from color in Enumerable.Range(0, CommonClothes.Colours.Length)
        select Thumbnails.Framed("thumbnail/costume", CostumeTables.PictureOfCommon(cut, color), 2, brush =>
        {
            const float top = 40, tall = 178;
            Tint colour = CommonClothes.Colours[color];
            brush.Box(SKRect.Create(8, 8, 144, 144), 32, Palette.Mix(colour, SKColors.White, 0.75f), Palette.Mix(colour, SKColors.White, 0.45f));
            brush.Canvas.Translate(8, 8);
            brush.Canvas.ClipRoundRect(new SKRoundRect(SKRect.Create(0, 0, 144, 144), 29), antialias: true);
            brush.Canvas.Scale(144 / tall);
            brush.Canvas.Translate(tall / 2, -top);
            Mannequin.DrawClothes(new Pencil(brush.Canvas, 1), TraitsReader.All[cut == CommonClothes.Cuts[0] ? 21 : 13].Build, CommonClothes.Of(cut, colour));
        });

    /// <summary>The clothes of the stage in other dyes.</summary>
    private static IEnumerable<(string Bundle, AtlasPicture Picture)> CostumesOfCards() =>
        from card in CardReader.All
        from color in Enumerable.Range(1, CostumeTables.OfCard(card).Count())
        select Thumbnails.Framed("thumbnail/costume", CostumeTables.PictureOf(card, color), 4, brush =>
        {
            brush.Box(SKRect.Create(8, 8, 144, 144), 32, Palette.Mix(Palette.Violet, SKColors.White, 0.8f), Palette.Mix(Palette.Rose, SKColors.White, 0.6f));
            brush.Canvas.Translate(8, 8);
            using SKColorFilter dye = Dye(72 * color);
            using var paint = new SKPaint { ColorFilter = dye };
            brush.Canvas.SaveLayer(paint);
            Mannequin.DrawBody(brush.Canvas, card.Person.Id, 144);
            brush.Canvas.Restore();
        });

    /// <summary>Turns all colours on their wheel; grey, black and white stay.</summary>
    private static SKColorFilter Dye(float degrees)
    {
        (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
        float even = (1 - cos) / 3, odd = MathF.Sqrt(1 / 3f) * sin;
        return SKColorFilter.CreateColorMatrix(
        [
            cos + even, even - odd, even + odd, 0, 0,
            even + odd, cos + even, even - odd, 0, 0,
            even - odd, even + odd, cos + even, 0, 0,
            0, 0, 0, 1, 0,
        ]);
    }
}
