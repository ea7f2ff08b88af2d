using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Everybody as models for stages: a face with bare hair and one for under a hat, the dressed body, and what is worn on the head.</summary>
internal static class SolidRecipes
{
    private const string Folder = "live_pv/model/character";

    private static readonly string[] Code =
    [
        "Content/Solid/", "Content/Tables/Writing/CharacterTables.cs", "Content/Drawing/Clothes/", "Content/Drawing/Figures/", "Content/Drawing/Kit/",
        "Engine/Models/", "Engine/Graphics/Mesh.cs", "Engine/Graphics/MorphTarget.cs", "Model/Common/ColorUtility",
    ];

    public static IEnumerable<Recipe> All() => TraitsReader.All.Values.OrderBy(static person => person.Id).Select(Of);

    private static Recipe Of(Traits person)
    {
        string number = FormattableString.Invariant($"{person.Id:00}"), figure = FigureOf(person.Id);
        return new Recipe
        {
            Name = $"model of {person.FirstName}",
            Code = Code,
            Texts = [EmbeddedText.Read($"people/{number}.txt"), EmbeddedText.Read($"costumes/{person.Unit}.txt"), figure],
            Effort = 2,
            Make = output =>
            {
                using var solid = SolidPerson.Build(person);
                Add($"face/{number}/0001", solid.Head, "tex_face");
                Add($"face/{number}/0002", solid.HatHead, "tex_face");
                Add($"body/{number}/0001/{figure}", solid.Clothes, "tex_body");
                if (Headwear.IsWorn(person.Outfits["stage"])) Add($"head_optional/{number}", solid.Headwear, "tex_acc");

                void Add(string bundle, Figure figure, string pictures)
                {
                    foreach ((string file, byte[] data) in new SolidFiles(figure, person).All(pictures)) output.Add($"{Folder}/{bundle}", file, data);
                }
            },
        };
    }

    /// <summary>The kind of body, as the game puts it into the names of its bundles.</summary>
    private static string FigureOf(int person)
    {
        MasterGameCharacter character = CharacterTables.Rows.Value[person];
        return character.breastSize == "none" ? character.figure! : $"{character.figure}_{character.breastSize}";
    }
}
