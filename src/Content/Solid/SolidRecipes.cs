using Velmo.Content.Costumes;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Everybody as models for stages: a face with bare hair and one for under a hat, the dressed body, and what is worn on the head.</summary>
internal static class SolidRecipes
{
    private const string Folder = "live_pv/model/character";

    public static IEnumerable<Recipe> All() =>
    [
        .. TraitsReader.All.Values.OrderBy(static person => person.Id).SelectMany(OwnClothes.Of).Select(Of),
        SpareHeadwear,
        .. Enumerable.Range(1, Instruments.All.Count).Select(Instrument),
    ];

    /// <summary>The kind of body, as the game puts it into the names of its bundles.</summary>
    public static string FigureOf(Traits person) => person.Chest == "none" ? person.Figure : $"{person.Figure}_{person.Chest}";

    private static Recipe Instrument(int number) => new()
    {
        Name = $"{Instruments.All[number - 1].Name} of a band",
        Make = output =>
        {
            using Instruments made = Instruments.Build(number);
            foreach ((string file, byte[] data) in new SolidFiles(made.Figure, Instruments.Player).All("tex_item"))
                output.Add(FormattableString.Invariant($"live_pv/model/music_item/{number:0000}"), file, data);
        },
    };

    /// <summary>For whoever has to wear something on their head that nobody has made.</summary>
    private static Recipe SpareHeadwear => new()
    {
        Name = "headphones for all",
        Make = output =>
        {
            Traits person = TraitsReader.Of(21);
            using Figure phones = SolidPerson.BuildHeadwear(new Body(person), new Outfit([new PageLine("headphones #fbfbff pads voice", person.Colour)]));
            Add(output, "head_optional/0012", new SolidFiles(phones, person).All("tex_acc"));
        },
    };

    /// <summary>Heads come with the clothes for the stage.</summary>
    private static Recipe Of(OwnClothes clothes)
    {
        Traits person = clothes.Person;
        string number = FormattableString.Invariant($"{person.Id:00}"), figure = FigureOf(person);
        return new Recipe
        {
            Name = clothes.IsFirst ? $"model of {person.FirstName}" : FormattableString.Invariant($"clothes {clothes.Number} of {person.FirstName}"),
            Effort = 2,
            Make = output =>
            {
                using var solid = SolidPerson.Build(person, clothes.Outfit);
                using Figure strap = SolidPerson.BuildStrap(new Body(person), clothes.Outfit);
                Add(output, $"body/{clothes.Model}/{figure}", new SolidFiles(solid.Clothes, person).AllOfBody("tex_body", strap));
                if (clothes.HasHeadwear) Add(output, $"head_optional/{clothes.Model}", new SolidFiles(solid.Headwear, person).All("tex_acc"));
                if (!clothes.IsFirst) return;
                Add(output, $"face/{number}/0001", new SolidFiles(solid.Head, person).All("tex_face"));
                Add(output, $"face/{number}/0002", new SolidFiles(solid.HatHead, person).All("tex_face"));
            },
        };
    }

    public static void Add(Output output, string bundle, IEnumerable<(string File, byte[] Data)> files)
    {
        foreach ((string file, byte[] data) in files) output.Add($"{Folder}/{bundle}", file, data);
    }
}
