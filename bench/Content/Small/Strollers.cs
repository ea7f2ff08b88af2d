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

    /// <summary>The same people, handed over as they stand.</summary>
    [Benchmark(Baseline = true)]
    public void StandStill()
    {
        list.Clear();
        foreach ((Skeleton skeleton, _, SkeletonPainter painter) in people) painter.Draw(list, skeleton, Matrix4x4.Identity);
    }
}
