using System.Numerics;
using BenchmarkDotNet.Attributes;
using Velmo.Content.Drawing;
using Velmo.Content.Small;
using Velmo.Engine;

namespace Velmo.Content.Bench;

/// <summary>
/// 40 small people who walk, everybody among them, from their animations to the draw list. They may take a twentieth of a frame of 1/60 s,
/// 0.83 ms, and allocate nothing.
/// </summary>
[MemoryDiagnoser]
public class Strollers
{
    private const int Count = 40;

    private readonly DrawList list = new();
    private (Skeleton Skeleton, SkeletonTracks Tracks, SkeletonPainter Painter)[] people = [];
    private (Texture Texture, Vertex[] Vertices, int[] Corners)[] pictures = [];

    [GlobalSetup]
    public void SetUp()
    {
        SkeletonData[] everybody = [.. TraitsReader.All.Values.AsParallel().Select(person =>
        {
            var data = new SkeletonData(SmallSkeleton.Create([]), [new SmallPicture(person).ToAtlas()]);
            data.Add(new SkelAnimationList { animations = [.. Manner.Of(person).Animations(Stature.Of(person))] });
            return data;
        })];
        people = [.. Enumerable.Range(0, Count).Select(i =>
        {
            SkeletonData data = everybody[i % everybody.Length];
            var tracks = new SkeletonTracks(data);
            tracks.Play(0, Manner.Walk + (i % 3 == 0 ? "_b" : "_f"), loops: true)!.TrackTime = i * 0.1;
            var skeleton = new Skeleton(data);
            skeleton.Pose(tracks);
            return (skeleton, tracks, new SkeletonPainter());
        })];
        pictures = [.. people.Select(person =>
        {
            PictureAttachment[] shown = [.. person.Skeleton.Slots.Select(slot => slot.Attachment).OfType<PictureAttachment>().Where(picture => picture.Texture is not null)];
            return (shown[0].Texture!, new Vertex[shown.Sum(picture => picture.Shape.CornerCount)], shown.SelectMany(picture => picture.Triangles).ToArray());
        })];
    }

    [Benchmark]
    public void Walk()
    {
        list.Clear();
        foreach ((Skeleton skeleton, SkeletonTracks tracks, SkeletonPainter painter) in people)
        {
            tracks.Advance(1 / 60f);
            skeleton.Pose(tracks);
            painter.Draw(list, skeleton, Matrix4x4.Identity);
        }
    }

    /// <summary>As many vertices that stand still.</summary>
    [Benchmark(Baseline = true)]
    public void HandOver()
    {
        list.Clear();
        foreach ((Texture texture, Vertex[] vertices, int[] corners) in pictures) vertices.CopyTo(list.AddTriangles(texture, vertices.Length, corners));
    }
}
