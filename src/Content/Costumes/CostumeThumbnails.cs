using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Costumes;

/// <summary>Pictures of all clothes, one for each part and colour, as they lie in the wardrobe and at the tailor's.</summary>
internal static class CostumeThumbnails
{
    private const string Bundle = "thumbnail/costume";

    private const float Side = 160;

    private static readonly string[] Code =
        ["Content/Costumes/", "Content/Drawing/", "Content/Interface/AtlasPicture.cs", "Content/Tables/Writing/CostumeTables.cs", "Model/Common/ColorUtility"];

    private static IEnumerable<Traits> People => TraitsReader.All.Values.OrderBy(static person => person.Id);

    public static IEnumerable<Recipe> All() =>
    [
        .. People.Select(static person => Create(
            $"pictures of what {person.FirstName} wears", () => Of(person),
            [EmbeddedText.Read(FormattableString.Invariant($"people/{person.Id:00}.txt")), .. OwnClothes.UnitsOf(person).Select(static unit => EmbeddedText.Read($"costumes/{unit}.txt"))])),
        .. CostumeReader.All.Select(static page => Create($"pictures of {page.Name}", () => Of(page), page.Text)),
    ];

    public static Exhibit Sheet => Icons.IconRecipes.SheetOf("costumes", static () => People.SelectMany(Of).Concat(CostumeReader.All.SelectMany(Of)));

    private static Recipe Create(string name, Func<IEnumerable<AtlasPicture>> draw, params string[] texts) => new()
    {
        Name = name,
        Code = Code,
        Texts = texts,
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
        yield return Head(CostumeTables.BarePictureOf(person.Id), person, new Outfit([]));
        foreach (OwnClothes clothes in OwnClothes.Of(person))
        {
            yield return Body(CostumeTables.PictureOf(clothes, MasterCostume3D.PART_TYPE_BODY), person, clothes.Outfit);
            if (clothes.HasHeadwear) yield return Head(CostumeTables.PictureOf(clothes, MasterCostume3D.PART_TYPE_HEAD), person, clothes.Outfit);
        }
    }

    private static IEnumerable<AtlasPicture> Of(CostumePage page)
    {
        Traits person = TraitsReader.Of(page.Wearers[0]);
        for (int i = 0; i < page.Colours.Length; i++)
        {
            if (page.HasHeadwear) yield return Head(CostumeTables.PictureOf(page, MasterCostume3D.PART_TYPE_HEAD, i), person, page.Dress(i, isSkirt: false));
            foreach (bool isSkirt in page.Wearers.Select(Solid.SolidRecipes.FigureOf).Select(page.WithSkirt).Distinct())
                yield return Body(CostumeTables.PictureOf(page, MasterCostume3D.PART_TYPE_BODY, i, isSkirt), person, page.Dress(i, isSkirt));
        }
    }

    private static AtlasPicture Body(string name, Traits person, Outfit outfit) => new(name, Side, Side, brush => Doll.DrawBody(brush.Canvas, person.Build, outfit, Side));

    private static AtlasPicture Head(string name, Traits person, Outfit outfit) => new(name, Side, Side, brush => Doll.DrawHead(brush.Canvas, person, outfit, Side));
}
