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

    /// <summary>Whom one doesn't know.</summary>
    public static Traits Somebody { get; } = TraitsReader.Read(SomebodysPage);

    /// <summary>Who walks by and who keeps the shops, by the numbers of their 2D characters.</summary>
    public static IReadOnlyList<(Traits Person, string Page)> Townspeople => Crowd.Value;

    private static readonly Lazy<(Traits, string)[]> Crowd = new(static () => [.. EmbeddedText.Pages("crowd/").Select(static page => (TraitsReader.Read(page.Text), page.Text))]);

    private static string SomebodysPage => EmbeddedText.Read("small/somebody.txt");

    public static IEnumerable<Recipe> All() =>
    [
        Base, Of("sd_main", Somebody, SomebodysPage), .. Townspeople.Select(static it => Of(ModelOf(it.Person), it.Person, it.Page)),
        .. TraitsReader.All.Values.OrderBy(person => person.Id).Select(person => Of(
            CharacterTables.ModelOf(person.Id), person, PeopleTexts.PageOf(person.Id))),
    ];

    /// <summary>Everybody is a copy of it in pictures of their own, so it has none.</summary>
    public static string ModelOf(Traits townsperson) => FormattableString.Invariant($"mob_{townsperson.Id:000}");

    private static Recipe Base => new()
    {
        Name = "small figures' skeleton",
        Code = Code,
        Texts = [Manner.Of(Somebody).Text, EmbeddedText.Read("small/motions.txt")],
        Make = output => Add(output, "base_model", new SkeletonBuildData { skeletonName = "skeleton" },
            ("skeleton.skel", Written(SmallSkeleton.Create([.. Manner.Of(Somebody).Animations(Stature.Average), .. SmallFaces.Animations()]).Write))),
    };

    private static Recipe Of(string name, Traits person, string page) => new()
    {
        Name = $"small figure {name}",
        Code = Code,
        Texts = [page, Manner.Of(person).Text, EmbeddedText.Read("small/motions.txt")],
        Make = output =>
        {
            var picture = new SmallPicture(person);
            using (picture.Image)
            {
                Add(output, name, new SkeletonBuildData { textures = [name], additionalMotions = [Motions] },
                    ($"{name}.webp", Picture.Webp(picture.Image)), ($"{name}{SpriteAtlasFile.Extension}", picture.Atlas),
                    ($"{Motions}.bytes", Written(new SkelAnimationList { animations = [.. Manner.Of(person).Animations(Stature.Of(person))] }.Write)));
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
