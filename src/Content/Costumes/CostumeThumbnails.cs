/*
 * Draws the small pictures of clothes and the drops that show their colours. The two Of methods
 * list the pictures, one for a person's own clothes and one for a costume page; Create turns such
 * a list into a recipe that writes webp files, and Sheet puts all of them on one exhibit. Doll
 * does the drawing of bodies and heads, and the names come from CostumeTables.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Costumes;

/// <summary>Pictures of all clothes, one for each part and colour, as they lie in the wardrobe and at the tailor's.</summary>
internal static class CostumeThumbnails
{
    /// <summary>
    /// All recipes here write into this one bundle, so picture names have to differ across people
    /// and costumes.
    /// </summary>
    private const string Bundle = "thumbnail/costume";

    private const float Side = 160;

    private static IEnumerable<Traits> People => TraitsReader.All.Values.OrderBy(static person => person.Id);

    /// <summary>
    /// The lists are passed as functions, so that naming the recipes draws nothing.
    /// </summary>
    public static IEnumerable<Recipe> All() =>
    [
        .. People.Select(static person => Create(
            $"pictures of what {person.FirstName} wears", () => Of(person))),
        .. CostumeReader.All.Select(static page => Create($"pictures of {page.Name}", () => Of(page))),
    ];

    public static Exhibit Sheet => Icons.IconRecipes.SheetOf("costumes", static () => People.SelectMany(Of).Concat(CostumeReader.All.SelectMany(Of)));

    private static Recipe Create(string name, Func<IEnumerable<AtlasPicture>> draw) => new()
    {
        Name = name,
        Make = output =>
        {
            foreach (AtlasPicture picture in draw())
            {
                using SKBitmap pixels = picture.ToBitmap();
                using SKImage image = SKImage.FromBitmap(pixels);
                output.Add(Bundle, $"{picture.Name}.webp", Picture.Webp(image));
            }
        },
    };

    private static IEnumerable<AtlasPicture> Of(Traits person)
    {
        // An empty outfit has no headwear, so Doll draws the person's hair on a linen head
        // instead.
        yield return Head(CostumeTables.BarePictureOf(person.Id), person, new Outfit([]));
        yield return Drop(CostumeTables.BarePictureOf(person.Id), person.Colour);
        // A body picture and its drop come for each set of clothes; the head's pair only where
        // something is worn there.
        foreach (OwnClothes clothes in OwnClothes.Of(person))
        {
            (string body, string head) = (CostumeTables.PictureOf(clothes, MasterCostume3D.PART_TYPE_BODY), CostumeTables.PictureOf(clothes, MasterCostume3D.PART_TYPE_HEAD));
            yield return Body(body, person, clothes.Outfit);
            yield return Drop(body, person.Colour);
            if (!clothes.HasHeadwear) continue;
            yield return Head(head, person, clothes.Outfit);
            yield return Drop(head, person.Colour);
        }
    }

    private static IEnumerable<AtlasPicture> Of(CostumePage page)
    {
        // The wearer with the lowest id stands for all: their build shapes the doll in each
        // picture of this costume.
        Traits person = TraitsReader.Of(page.Wearers[0]);
        for (int i = 0; i < page.Colours.Length; i++)
        {
            string head = CostumeTables.PictureOf(page, MasterCostume3D.PART_TYPE_HEAD, i);
            if (page.HasHeadwear) yield return Head(head, person, page.Dress(i, isSkirt: false));
            if (page.HasHeadwear) yield return Drop(head, page.Colours[i].Tint);
            // Gives one round if all wearers agree on skirt or trousers, and two if they differ.
            // Headwear stays outside this loop, since it would otherwise be listed twice under one
            // name.
            foreach (bool isSkirt in page.Wearers.Select(TraitsReader.Of).Select(page.WithSkirt).Distinct())
            {
                string body = CostumeTables.PictureOf(page, MasterCostume3D.PART_TYPE_BODY, i, isSkirt);
                yield return Body(body, person, page.Dress(i, isSkirt));
                yield return Drop(body, page.Colours[i].Tint);
            }
        }
    }

    /// <summary>
    /// Side is passed twice over, as the picture's size and as the size Doll scales to; the two
    /// have to agree or the doll is cut off or too small.
    /// </summary>
    private static AtlasPicture Body(string name, Traits person, Outfit outfit) => new(name, Side, Side, brush => Doll.DrawBody(brush.Canvas, person.Build, outfit, Side));

    private static AtlasPicture Head(string name, Traits person, Outfit outfit) => new(name, Side, Side, brush => Doll.DrawHead(brush.Canvas, person, outfit, Side));

    /// <summary>What a colour looks like before it is cloth.</summary>
    private static AtlasPicture Drop(string name, Tint colour) => new($"{name}_drop", 80, 96, brush =>
    {
        // The outline runs from 6 to 74 across and from 4 to 92 down, which leaves a small margin
        // within 80 by 96. Whoever changes the path has to keep it inside that size.
        SKColor tone = colour;
        using SKPath drop = SKPath.ParseSvgPathData("M40 4 C43 4 46 6 49 10 C60 24 74 40 74 58 A34 34 0 0 1 6 58 C6 40 20 24 31 10 C34 6 37 4 40 4 Z");
        // Without positions the three colours are spread evenly, so the pure tone lies halfway
        // between the lighter upper left and the darker lower right.
        using var shade = SKShader.CreateLinearGradient(new(18, 10), new(62, 92), [Palette.Mix(tone, SKColors.White, 0.3f), tone, Palette.Mix(tone, Palette.Ink, 0.14f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shade };
        brush.Canvas.DrawPath(drop, paint);
    });
}
