/*
 * Checks how a SkeletonDataAsset turns bytes or JSON into a SkeletonData, shares it with copies
 * and refuses damaged input. Asset, Pack and AtlasOf make the inputs, mostly from SampleSkeleton.
 * GetSkeletonData does the reading: it gives null and reports one error when the file is damaged,
 * and otherwise hands out the same object again on a later call. A copy has to change its atlas
 * list first and then call ReplaceAtlas, before its own data is asked for.
 */
using System.Text;

namespace Velmo.Engine.Tests.Skeletons;

public class SkeletonDataAssetTests : GameTest
{
    /// <summary>
    /// Both hold a sprite named "cloth" and differ only in width, so the width of a texture tells
    /// which atlas an attachment was tied to.
    /// </summary>
    private readonly SpriteAtlas first = AtlasOf(8), second = AtlasOf(4);

    [Fact]
    public void Both_layouts_and_the_text_form_hold_the_same_skeleton()
    {
        SkelFile file = SampleSkeleton.Create("3.5");
        foreach (SkeletonDataAsset asset in (SkeletonDataAsset[])[Asset(SampleSkeleton.Create("3.5")), Asset(SampleSkeleton.Create()), new(new TextAsset("figure", Encoding.UTF8.GetBytes(Json.Write(file))))])
        {
            var skeleton = new Skeleton(asset.GetSkeletonData()!);
            Assert.Equal(new Vector2(10, 0), skeleton.Bones[1].Translation);
            Assert.Equal("sleeve", skeleton.Slots[1].Attachment!.Name);
            Assert.Equal(["a", "b"], skeleton.Data.Animations.Select(animation => animation.Name));
        }
    }

    /// <summary>Small figures share one skeleton, and each wears its own pictures and has its own way to walk.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_copy_in_other_pictures_leaves_the_first_as_it_was(bool isBinary)
    {
        SkeletonDataAsset asset = isBinary ? Asset(SampleSkeleton.Create()) : new(new TextAsset("figure", Encoding.UTF8.GetBytes(Json.Write(SampleSkeleton.Create()))));
        asset.IsCacheJson = true;
        asset.AtlasAssets.Add(first);
        // Loaded before the copy is made, so the later comparison by reference would notice if the
        // copy had made the first asset load again.
        SkeletonData data = asset.GetSkeletonData()!;

        SkeletonDataAsset copy = asset.Copy();
        copy.AtlasAssets[0] = second;
        copy.ReplaceAtlas();
        // The pack has a new "b" and an added "c". The copy takes both for itself, while "a",
        // which the pack lacks, stays one object shared by the two.
        copy.AddAnimatoinSkelA(Pack("b", "c"));

        Assert.Same(data, asset.GetSkeletonData());
        SkeletonData own = copy.GetSkeletonData()!;
        Assert.Equal((8, 4), (Shirt(data).Width, Shirt(own).Width));
        Assert.Equal(["a", "b"], data.Animations.Select(animation => animation.Name));
        Assert.Same(data.FindAnimation("a"), own.FindAnimation("a"));
        Assert.NotSame(data.FindAnimation("b"), own.FindAnimation("b"));
        Assert.Null(data.FindAnimation("c"));

        static Texture Shirt(SkeletonData data) => ((PictureAttachment)data.Skins[0].Find(0, "shirt")!).Texture!;
    }

    [Fact]
    public void Damaged_files_give_one_line_that_names_them()
    {
        SkelFile lost = SampleSkeleton.Create();
        lost.bones[2].parent = 7;
        byte[] bytes = SampleSkeleton.Write(SampleSkeleton.Create());
        // In order: a parent index of 7 among three bones, a file cut short, text that ends after
        // a key, and null in place of a list.
        SkeletonDataAsset[] damaged = [Asset(lost), new(new TextAsset("figure.skel", bytes[..300])), new(new TextAsset("figure", "{\"bones\":"u8.ToArray())), new(new TextAsset("figure", "{\"bones\":null}"u8.ToArray()))];
        foreach (SkeletonDataAsset asset in damaged)
        {
            Assert.Null(asset.GetSkeletonData());
            Assert.Contains("figure", Assert.Single(TakeErrors()));
        }

        SkeletonDataAsset sound = Asset(SampleSkeleton.Create());
        // The first animation of the pack is sound and the second is not. The pack is refused as a
        // whole, so "c" must not have been added on the way.
        Assert.ThrowsAny<InvalidDataException>(() => sound.AddAnimatoinSkelA(Pack("c", "d", strange: true)));
        Assert.Null(sound.GetSkeletonData()!.FindAnimation("c"));
    }

    /// <summary>Each byte of a file is damaged in several ways.</summary>
    [Fact]
    public void A_damaged_file_is_refused_or_can_be_played()
    {
        byte[] bytes = SampleSkeleton.Write(SampleSkeleton.Create());
        var list = new DrawList();
        int played = 0;
        for (int at = 0; at < bytes.Length; at++)
        {
            // 0x7F is the largest number that fits in one byte of variable length; 0xFF makes the
            // reader go on into the next byte.
            foreach (byte damage in (byte[])[0, 2, 0x7F, 0xFF])
            {
                byte[] damaged = [.. bytes];
                damaged[at] = damage;
                var asset = new SkeletonDataAsset(new TextAsset("figure.skel", damaged));
                asset.AtlasAssets.Add(first);
                if (asset.GetSkeletonData() is not { } data) continue;
                played++;
                var skeleton = new Skeleton(data);
                var tracks = new SkeletonTracks(data);
                tracks.Signalled += static (_, _) => { };
                // Damage can leave a file without animations; the skeleton is then posed and drawn
                // with nothing playing.
                if (data.Animations.FirstOrDefault() is { } animation) tracks.Play(0, animation.Name, loops: true);
                // Six steps of 0.45 make 2.7 seconds. The sample's last key lies at 2, so an
                // undamaged animation also passes its end and begins again.
                for (int i = 0; i < 6; i++)
                {
                    tracks.Advance(0.45f);
                    skeleton.Pose(tracks);
                    list.Clear();
                    new SkeletonPainter().Draw(list, skeleton, Matrix4x4.Identity);
                }
            }
        }

        TakeErrors();
        // Without this lower bound, a reader that refused nearly everything would pass too.
        Assert.True(played > 500);
    }

    private static SkeletonDataAsset Asset(SkelFile file) => new(new TextAsset("figure.skel", SampleSkeleton.Write(file)));

    private static TextAsset Pack(string one, string other, bool strange = false)
    {
        var pack = new SkelAnimationList { animations = [new SkelAnimation { s_name = one }, new SkelAnimation { s_name = other }] };
        // Bone 99 does not exist in the sample. It goes into the second animation, so the first
        // has been read by the time the error shows.
        if (strange) pack.animations[1].bone.timelineSets.Add(new SkelAnimationBoneTimelineSet { vi_boneIndex = 99 });
        using var stream = new MemoryStream();
        pack.Write(stream);
        return new TextAsset("pack", stream.ToArray());
    }

    private static SpriteAtlas AtlasOf(int width)
    {
        var atlas = new SpriteAtlas();
        atlas.Add(new Sprite(new Texture(width, 4)) { Name = "cloth" });
        return atlas;
    }
}
