/*
 * Measures the animation and drawing of skinned figures against plain copying of as many vertices.
 * SetUp builds one skeleton file in code, from which the figures share their data, while each has
 * its own skeleton, tracks and painter. Walk advances, poses and draws; PoseOnly leaves out the
 * drawing, so the difference is the painter's share. The tracks keep their time, so each call goes
 * on with the walk where the last one stopped.
 */
using BenchmarkDotNet.Attributes;

namespace Velmo.Engine.Bench.Skeletons;

/// <summary>
/// 40 small figures that walk, from their animations to the draw list. They may take a twentieth of a frame of 1/60 s, 0.83 ms, and three
/// times as long as handing over as many vertices that stand still. "Allocated" must stay empty.
/// </summary>
[MemoryDiagnoser]
public class WalkingFigures
{
    private const int Count = 40, Limbs = 12;

    private readonly DrawList list = new();
    private readonly Texture texture = new(64, 64);
    private readonly List<(Skeleton Skeleton, SkeletonTracks Tracks, SkeletonPainter Painter)> figures = [];
    private Vertex[] still = [];
    private int[] corners = [];

    [GlobalSetup]
    public void SetUp()
    {
        var atlas = new SpriteAtlas();
        // The slots and the skin entries in CreateFile use this same name.
        atlas.Add(new Sprite(texture) { Name = "limb" });
        var data = new SkeletonData(CreateFile(), [atlas]);
        for (int i = 0; i < Count; i++)
        {
            var tracks = new SkeletonTracks(data);
            // Each figure starts 0.1 s further on than the one before, so that neighbours differ
            // in their pose.
            tracks.Play(0, "walk", loops: true)!.TrackTime = i * 0.1;
            figures.Add((new Skeleton(data), tracks, new SkeletonPainter()));
        }

        // Each slot must hold a picture at this point, or the sums below would fail on null.
        PictureAttachment[] pictures = [.. figures[0].Skeleton.Slots.Select(static slot => (PictureAttachment)slot.Attachment!)];
        // Room for one figure: 12 limbs of 4 * 6 vertices make 288.
        still = new Vertex[pictures.Sum(static picture => picture.Shape.CornerCount)];
        corners = [.. pictures.SelectMany(static picture => picture.Triangles)];
        Console.WriteLine($"// {still.Length} vertices and {corners.Length / 3} triangles each");
    }

    [Benchmark]
    public void Walk()
    {
        list.Clear();
        foreach ((Skeleton skeleton, SkeletonTracks tracks, SkeletonPainter painter) in figures)
        {
            tracks.Advance(1 / 60f);
            skeleton.Pose(tracks);
            painter.Draw(list, skeleton, Matrix4x4.Identity);
        }
    }

    [Benchmark]
    public void PoseOnly()
    {
        foreach ((Skeleton skeleton, SkeletonTracks tracks, SkeletonPainter painter) in figures)
        {
            tracks.Advance(1 / 60f);
            skeleton.Pose(tracks);
        }
    }

    [Benchmark(Baseline = true)]
    public void HandOver()
    {
        list.Clear();
        // The draw list returns the room for the vertices and the copy fills it. Nothing is posed,
        // which leaves the bare cost of handing over.
        for (int i = 0; i < Count; i++) still.CopyTo(list.AddTriangles(texture, still.Length, corners));
    }

    /// <summary>A chain of limbs, each a mesh whose upper half is held by the limb before it.</summary>
    private static SkelFile CreateFile()
    {
        var file = new SkelFile();
        var walk = new SkelAnimation { s_name = "walk" };
        for (int limb = 0; limb < Limbs; limb++)
        {
            // The bones form a chain, so limb 5 hangs from bone 4. Math.Max keeps the first one
            // from getting -1.
            file.bones.Add(new SkelBone { parent = Math.Max(0, limb - 1), y = -1 });
            file.slots.Add(new SkelSlot { bone = limb, attachment = "limb" });
            file.defaultSkin.slots.Add(new SkelSkinSlot { slot = limb, attachments = { new SkelSkinEntry { key = "limb", attachment = CreateMesh(limb) } } });
            // Nine keys from 0 to 0.8 s turn by 0, 10, 20, 30 and over again. The last has 8 % 4 *
            // 10 = 0 like the first, so the loop closes without a jump.
            var swing = new SkelAnimationBoneTimeline { frames = [.. Enumerable.Range(0, 9).Select(i => new SkelAnimationBoneTimelineFrame { f_time = i * 0.1f, f_rotation = i % 4 * 10 })] };
            walk.bone.timelineSets.Add(new SkelAnimationBoneTimelineSet { vi_boneIndex = limb, timelines = { swing } });
        }

        file.animationList.animations.Add(walk);
        return file;
    }

    private static SkelAttachment CreateMesh(int limb)
    {
        const int Columns = 4, Rows = 6;
        List<int> bones = [];
        List<float> places = [], uvs = [];
        List<ushort> triangles = [];
        for (int i = 0; i < Columns * Rows; i++)
        {
            int column = i % Columns, row = i / Columns;
            // Rows 0 to 2 hang on two bones, except in limb 0, which has none before it.
            bool isShared = row < Rows / 2 && limb > 0;
            // For each vertex the number of its bones, then their indices: 2, 5, 4 for a shared
            // one of limb 5, otherwise 1, 5.
            bones.AddRange(isShared ? [2, limb, limb - 1] : [1, limb]);
            // One x, y and weight for each bone, in the order of the indices above; the weights of
            // a vertex add up to 1. A bone sits at y = -1 in its parent, so the same point has row
            // - 1 there.
            places.AddRange(isShared ? [column, row, 0.5f, column, row - 1, 0.5f] : [column, row, 1]);
            uvs.AddRange([column / (Columns - 1f), row / (Rows - 1f)]);
            // The last column and row begin no cell. The other 3 * 5 vertices give two triangles
            // each, 30 in a mesh.
            if (column == Columns - 1 || row == Rows - 1) continue;
            triangles.AddRange([(ushort)i, (ushort)(i + 1), (ushort)(i + Columns), (ushort)(i + 1), (ushort)(i + Columns), (ushort)(i + Columns + 1)]);
        }

        return new SkelAttachment
        {
            type = (byte)SkelAttachmentType.Mesh, vertexCount = Columns * Rows, uvs = [.. uvs], triangles = [.. triangles],
            vertices = new SkeletonBinary.Vertices { bones = [.. bones], vertices = [.. places] },
        };
    }
}
