using System.Text;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Small;

/// <summary>The small people of the town: a picture and motions for each, and the skeleton that wears them.</summary>
internal static class SmallRecipes
{
    private const string Motions = "motions";

    private static readonly string[] Code = [
        "Content/Drawing/Clothes/", "Content/Drawing/Figures/", "Content/Drawing/Kit/", "Content/Small/", "Content/Building/Skyline.cs", "Engine/Skeletons/Files/",
        "Engine/Graphics/SpriteAtlasFile.cs", "Shared/SeededRandom.cs", "Model/Common/ColorUtility"];

    public static IEnumerable<Recipe> All() =>
    [
        Base,
        OfSomebody("sd_main", EmbeddedText.Read("small/somebody.txt"), "", () => (TraitsReader.Read(EmbeddedText.Read("small/somebody.txt")), Manner.Plain)),
        .. TraitsReader.All.Values.OrderBy(person => person.Id).Select(person => OfSomebody(
            CharacterTables.ModelOf(person.Id), EmbeddedText.Read(FormattableString.Invariant($"people/{person.Id:00}.txt")), Manner.Of(person).Text,
            () => (person, Manner.Of(person)))),
    ];

    /// <summary>Everybody is a copy of it in pictures of their own, so it has none.</summary>
    private static Recipe Base => new()
    {
        Name = "small figures' skeleton",
        Code = Code,
        Texts = [EmbeddedText.Read("small/motions.txt")],
        Make = output => Add(output, "base_model", new SkeletonBuildData { skeletonName = "skeleton" },
            ("skeleton.skel", Written(SmallSkeleton.Create([.. Manner.Plain.Animations(Stature.Average), .. SmallFaces.Animations()]).Write))),
    };

    private static Recipe OfSomebody(string name, string page, string manner, Func<(Traits, Manner)> who) => new()
    {
        Name = $"small figure {name}",
        Code = Code,
        Texts = [page, manner, EmbeddedText.Read("small/motions.txt")],
        Make = output =>
        {
            (Traits person, Manner ways) = who();
            var picture = new SmallPicture(person);
            using (picture.Image)
            {
                Add(output, name, new SkeletonBuildData { textures = [name], additionalMotions = [Motions] },
                    ($"{name}.webp", Picture.Webp(picture.Image)), ($"{name}{SpriteAtlasFile.Extension}", picture.Atlas),
                    ($"{Motions}.bytes", Written(new SkelAnimationList { animations = [.. ways.Animations(Stature.Of(person))] }.Write)));
            }
        },
    };

    private static void Add(Output output, string name, SkeletonBuildData build, params (string Name, byte[] Data)[] files)
    {
        string bundle = $"area_sd/{name}";
        output.Add(bundle, "BuildData.json", Encoding.UTF8.GetBytes(Json.Write(build)));
        foreach ((string file, byte[] data) in files) output.Add(bundle, file, data);
    }

    private static byte[] Written(Action<Stream> write)
    {
        using var stream = new MemoryStream();
        write(stream);
        return stream.ToArray();
    }
}
