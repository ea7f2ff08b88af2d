/*
 * Writes the bundle files of tiny figures in memory, so that tests need no real artwork. `Base`
 * carries the skeleton with two animations, and `Person` adds pictures and a pack with one
 * animation to be laid over it. The parts fit together by name: the build data lists the atlases
 * and packs, and head links the atlas region, the slot and the skin entry. `Everybody` puts the
 * same files out as a recipe, one bundle per character.
 */
using System.Text;
using Velmo.Content;
using Velmo.Content.Drawing;
using Velmo.Content.Small;

namespace Velmo.Client.Tests;

/// <summary>Files of figures that are cut out of paper: a head on a neck, a picture of one colour.</summary>
internal static class PaperFigure
{
    /// <summary>One on which others are built.</summary>
    public static (string, byte[])[] Base { get; } =
        [("BuildData.json", BuildData("base", ["base"], [])), ("base.skel", Skeleton()), .. Atlas("base", 8)];

    /// <summary>Somebody who only has pictures, and their own way to wait.</summary>
    public static (string, byte[])[] Person(string name, int width = 4) =>
        [("BuildData.json", BuildData("", [name], ["motions"])), ("motions.bytes", Pack()), .. Atlas(name, width)];

    /// <summary>A stand-in for each character, and for those who have no figure.</summary>
    public static Recipe Everybody => new()
    {
        Name = "stand-ins for small people",
        Make = output =>
        {
            // The base goes into its own bundle once; the persons below it hold no skeleton and
            // depend on it.
            foreach ((string file, byte[] data) in Base) output.Add("area_sd/base_model", file, data);
            foreach (string name in (string[])["sd_main", .. TraitsReader.All.Keys.Select(CharacterTables.ModelOf), .. TraitsReader.Townspeople.Values.Select(SmallRecipes.ModelOf)])
                foreach ((string file, byte[] data) in Person(name)) output.Add($"area_sd/{name}", file, data);
        },
    };

    public static byte[] BuildData(string skeleton, string[] textures, string[] motions) =>
        Encoding.UTF8.GetBytes(Json.Write(new SkeletonBuildData { skeletonName = skeleton, textures = textures, additionalMotions = motions }));

    /// <summary>
    /// One region covers the whole picture, width by 4 pixels at four bytes each. A width of 8
    /// makes 128 bytes, all zero and therefore one colour.
    /// </summary>
    public static (string, byte[])[] Atlas(string name, int width) =>
        [($"{name}.atlas", SpriteAtlasFile.Write(1, [("head", new PixelArea(0, 0, width, 4), 0)])), ($"{name}.png", PictureFile.WritePng(new byte[width * 4 * 4], width, 4))];

    private static byte[] Skeleton()
    {
        // The second bone sits 100 away from the first and carries the only slot, so turning it
        // turns the head. Each animation holds its own angle, which lets a test recognise it from
        // the pose.
        var file = new SkelFile
        {
            bones = [new SkelBone(), new SkelBone { y = 100 }],
            slots = [new SkelSlot { bone = 1, attachment = "head" }],
            animationList = new SkelAnimationList { animations = [Nod("n_general_wait_01_f", 10), Nod("m_normal_walk01_f", 30)] },
        };
        // The key has to equal the attachment named in the slot, or the slot would stay without a
        // picture.
        file.defaultSkin.slots.Add(new SkelSkinSlot { attachments = { new SkelSkinEntry { key = "head", attachment = new SkelAttachment { width = 100, height = 100 } } } });
        return Written(file.Write);
    }

    /// <summary>
    /// Uses the name of the base's waiting animation with 20 degrees instead of 10, so it takes
    /// that one's place, while walking stays with the base.
    /// </summary>
    private static byte[] Pack() => Written(new SkelAnimationList { animations = [Nod("n_general_wait_01_f", 20)] }.Write);

    /// <summary>
    /// Both frames hold the same angle, so the pose is the same at any moment and the animation
    /// lasts 0.5 seconds. Bone 1 is the one with the head.
    /// </summary>
    private static SkelAnimation Nod(string name, float degrees)
    {
        var timeline = new SkelAnimationBoneTimeline { frames = [new() { f_rotation = degrees }, new() { f_time = 0.5f, f_rotation = degrees }] };
        var animation = new SkelAnimation { s_name = name };
        animation.bone.timelineSets.Add(new SkelAnimationBoneTimelineSet { vi_boneIndex = 1, timelines = { timeline } });
        return animation;
    }

    /// <summary>
    /// Runs a writer against a memory stream and returns a copy of the bytes, which outlives the
    /// stream.
    /// </summary>
    private static byte[] Written(Action<Stream> write)
    {
        using var stream = new MemoryStream();
        write(stream);
        return stream.ToArray();
    }
}
