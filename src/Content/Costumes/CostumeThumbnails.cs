using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Costumes;

/// <summary>Pictures of all clothes, one for each part and colour, as they lie in the wardrobe and at the tailor's.</summary>
internal static class CostumeThumbnails
{
    private const string Bundle = "thumbnail/costume";

    private const float Side = 144;

    private static readonly string[] Code =
    [
        "Content/Costumes/", "Content/Drawing/", "Content/Interface/", "Content/Tables/Writing/CostumeTables.cs", "Engine/Text/", "Model/Common/ColorUtility",
    ];

    public static IEnumerable<Recipe> All() =>
    [
        Create("pictures of stage clothes", OfPeople, [.. EmbeddedText.NamesIn("people/").Concat(EmbeddedText.NamesIn("costumes/")).Select(EmbeddedText.Read)]),
        .. CostumeReader.All.Select(static page => Create($"pictures of {page.Name}", () => Of(page), page.Text)),
    ];

    public static Exhibit Sheet => Icons.IconRecipes.SheetOf("costumes", static () => OfPeople().Concat(CostumeReader.All.SelectMany(Of)));

    private static Recipe Create(string name, Func<IEnumerable<AtlasPicture>> draw, params string[] texts) => new()
    {
        Name = name,
        Code = Code,
        Texts = texts,
        Make = output =>
        {
            foreach (AtlasPicture picture in draw()) output.Add(Bundle, $"{picture.Name}.png", picture.ToPng());
        },
    };

    private static IEnumerable<AtlasPicture> OfPeople() =>
        from person in TraitsReader.All.Values.OrderBy(static person => person.Id)
        from picture in (AtlasPicture[])
        [
            Framed(CostumeTables.PictureOf(MasterCostume3D.PART_TYPE_BODY, person.Id), person.Colour, 2, canvas => Mannequin.DrawBody(canvas, person.Id, Side)),
            Framed(CostumeTables.PictureOf(MasterCostume3D.PART_TYPE_HEAD, person.Id), person.Colour, 2, canvas => Mannequin.DrawHead(canvas, person.Id, Side)),
            Framed(CostumeTables.BarePictureOf(person.Id), person.Colour, 1, canvas => DrawHead(canvas, person, new Outfit([]))),
        ]
        select picture;

    private static IEnumerable<AtlasPicture> Of(CostumePage page)
    {
        int rarity = page.Rarity == MasterCostume3D.RARITY_RARE ? 4 : 2;
        for (int i = 0; i < page.Colours.Length; i++)
        {
            int colour = i;
            Tint tint = page.Colours[i].Tint;
            if (page.HasHeadwear) yield return Framed(
                CostumeTables.PictureOf(page, MasterCostume3D.PART_TYPE_HEAD, i), tint, rarity, canvas => DrawHead(canvas, null, page.Dress(colour, isSkirt: false)));
            foreach (bool isSkirt in page.Wearers.Select(static person => Solid.SolidRecipes.FigureOf(person)).Select(page.WithSkirt).Distinct())
                yield return Framed(CostumeTables.PictureOf(page, MasterCostume3D.PART_TYPE_BODY, i, isSkirt), tint, rarity, canvas =>
                {
                    const float top = 40, tall = 178;
                    canvas.Scale(Side / tall);
                    canvas.Translate(tall / 2, -top);
                    Mannequin.DrawClothes(new Pencil(canvas, 1), TraitsReader.Of(page.Wearers[0]).Build, page.Dress(colour, isSkirt));
                });
        }
    }

    /// <summary>Somebody's hair, or none, with something on it.</summary>
    private static void DrawHead(SKCanvas canvas, Traits? person, Outfit outfit)
    {
        Tint linen = Tint.Of("#e9dfe6");
        Traits shape = person ?? TraitsReader.Of(21);
        var head = new Head(14, 3);
        var pencil = new Pencil(canvas, 1);
        var face = new FacePainter(pencil, head, shape.Face with { Skin = linen, HasFreckles = false, HasMole = false, HasPlaster = false }, Mood.Of("calm"), default);
        var hat = new HatPainter(pencil, head, outfit, face);
        float scale = Side / 172;
        canvas.Translate(Side / 2, Side - 56 * scale);
        canvas.Scale(scale);
        hat.DrawBehind();
        HairPainter? hair = person is null ? null : new HairPainter(pencil, head, person.Hair);
        hair?.DrawBehind();
        face.DrawSkin();
        hair?.DrawFront(isCovered: outfit.Find("hat") is not null);
        hat.Draw();
    }

    private static AtlasPicture Framed(string name, Tint colour, int rarity, Action<SKCanvas> draw) => Thumbnails.Framed(Bundle, name, rarity, brush =>
    {
        SKColor tone = colour;
        brush.Box(SKRect.Create(8, 8, Side, Side), 32, Palette.Mix(tone, SKColors.White, 0.75f), Palette.Mix(tone, SKColors.White, 0.45f));
        brush.Canvas.Translate(8, 8);
        brush.Canvas.ClipRoundRect(new SKRoundRect(SKRect.Create(0, 0, Side, Side), 29), antialias: true);
        draw(brush.Canvas);
    }).Picture;
}
