/*
 * Turns the traits of people into the bundles of the small figures. All lists the skeleton's
 * recipe, then one for the unknown somebody, the townspeople and the others; a recipe paints and
 * writes when its Make runs. The skeleton's bundle holds bones, slots and the faces' animations,
 * while a person's bundle holds a picture, its atlas and their own motions. Add names the bundle
 * after the figure and puts the build data in first.
 */
using System.Text;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Small;

/// <summary>The small people of the town: a picture and motions for each, and the skeleton that wears them.</summary>
internal static class SmallRecipes
{
    private const string Motions = "motions";

    /// <summary>Whom one doesn't know.</summary>
    public static Traits Somebody { get; } = TraitsReader.Read(PersonPage.Somebody);

    public static IEnumerable<Recipe> All() =>
    [
        Base, Of("sd_main", Somebody), .. TraitsReader.Townspeople.Values.Select(static person => Of(ModelOf(person), person)),
        .. TraitsReader.All.Values.Select(static person => Of(CharacterTables.ModelOf(person.Id), person)),
    ];

    /// <summary>Everybody is a copy of it in pictures of their own, so it has none.</summary>
    public static string ModelOf(Traits townsperson) => FormattableString.Invariant($"mob_{townsperson.Id:000}");

    /// <summary>
    /// Its motions are somebody's at average stature. The faces' animations are written here and
    /// not in the bundles of people.
    /// </summary>
    private static Recipe Base => new()
    {
        Name = "small figures' skeleton",
        Make = output => Add(output, "base_model", new SkeletonBuildData { skeletonName = "skeleton" },
            ("skeleton.skel", Written(SmallSkeleton.Create([.. Manner.Of(Somebody).Animations(Stature.Average), .. SmallFaces.Animations()]).Write))),
    };

    private static Recipe Of(string name, Traits person) => new()
    {
        Name = $"small figure {name}",
        Make = output =>
        {
            var picture = new SmallPicture(person);
            using (picture.Image)
            {
                // The picture is encoded while its image is still open; the using closes it once
                // the files are added.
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

    /// <summary>
    /// ToArray copies the bytes, so they outlive the stream.
    /// </summary>
    private static byte[] Written(Action<Stream> write)
    {
        using var stream = new MemoryStream();
        write(stream);
        return stream.ToArray();
    }
}
