/*
 * Lists the recipes that build costume models, and the exhibits that show them on people. Wearers
 * who share a figure and the choice between skirt and trousers share one body; headwear is built
 * once for each page. In both cases the first colour writes the whole model and the later ones
 * only their pictures, in a parallel folder under "color_variation". The building itself waits in
 * each recipe's Make.
 */
using Velmo.Content.Drawing;
using Velmo.Content.Solid;

namespace Velmo.Content.Costumes;

/// <summary>Makes the costumes: a body for each figure, something for the head where they have it, and pictures of their colours.</summary>
internal static class CostumeRecipes
{
    /// <summary>
    /// The grouping key has to hold all that the bundle's name depends on, the figure and the
    /// skirt; otherwise two recipes would write to one bundle or a body would be missing.
    /// </summary>
    public static IEnumerable<Recipe> All() =>
    [
        .. from page in CostumeReader.All from wearers in page.Wearers.Select(TraitsReader.Of).GroupBy(person => (SolidRecipes.FigureOf(person), page.WithSkirt(person))) select Body(page, wearers.First()),
        .. CostumeReader.All.Where(static page => page.HasHeadwear).Select(Head),
        .. CostumeThumbnails.All(),
    ];

    /// <summary>
    /// One exhibit for each wearer, in the first colour only.
    /// </summary>
    public static IEnumerable<Exhibit> Pictures() =>
    [
        .. from page in CostumeReader.All
           from person in page.Wearers.Select(TraitsReader.Of)
           let outfit = page.Dress(0, page.WithSkirt(person))
           select new Exhibit(FormattableString.Invariant($"models/{page.Name.Replace(' ', '-')}/{person.Id:00}"), path => SolidExhibits.WritePerson(person, outfit, path)),
        CostumeThumbnails.Sheet,
    ];

    /// <param name="person">The first of those who have such a body.</param>
    private static Recipe Body(CostumePage page, Traits person)
    {
        string figure = SolidRecipes.FigureOf(person);
        bool isSkirt = page.WithSkirt(person);
        return new Recipe
        {
            Name = $"{page.Name} for {figure}{(isSkirt ? " in skirts" : "")}",
            Make = output =>
            {
                var body = new Solid.Body(person);
                // Costume 7 lies in "body/99/0007/" and the figure, its form with a skirt in
                // "body/99/0107/".
                string bundle = $"body/{page.Model(isSkirt)}/{figure}";
                for (int colour = 0; colour < page.Colours.Length; colour++)
                {
                    Outfit outfit = page.Dress(colour, isSkirt);
                    using Figure clothes = SolidPerson.BuildClothes(body, outfit), strap = SolidPerson.BuildStrap(body, outfit);
                    // Folders count colours from 1 and the first has none of its own, so index 1
                    // goes to "0002".
                    if (colour == 0) SolidRecipes.Add(output, bundle, new SolidFiles(clothes, person).AllOfBody("tex_body", strap));
                    else SolidRecipes.Add(output, FormattableString.Invariant($"color_variation/{bundle}/{colour + 1:0000}"), SolidFiles.Colours(clothes, "tex_body"));
                }
            },
        };
    }

    /// <summary>It hangs on the head's bone alone, so that one fits everybody.</summary>
    private static Recipe Head(CostumePage page) => new()
    {
        Name = $"{page.Name} for heads",
        Make = output =>
        {
            // Any wearer would do for the shape; the reader's order makes it the one with the
            // lowest id.
            Traits person = TraitsReader.Of(page.Wearers[0]);
            string bundle = $"head_optional/{page.Model()}";
            for (int colour = 0; colour < page.Colours.Length; colour++)
            {
                using Figure worn = SolidPerson.BuildHeadwear(new Solid.Body(person), page.Dress(colour, isSkirt: false));
                if (colour == 0) SolidRecipes.Add(output, bundle, new SolidFiles(worn, person).All("tex_acc"));
                else SolidRecipes.Add(output, FormattableString.Invariant($"color_variation/{bundle}/{colour + 1:0000}"), SolidFiles.Colours(worn, "tex_acc"));
            }
        },
    };
}
