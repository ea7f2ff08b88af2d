using BenchmarkDotNet.Attributes;

namespace Velmo.Engine.Bench;

/// <summary>
/// 20,000 small moving sprites a frame: ours, and the plain batches of another library through the same graphics driver. What counts is
/// the time of the thread that runs the game. The pixels are the same for both, and the driver paints them elsewhere.
/// </summary>
[InProcess]
[InvocationCount(1)]
[IterationCount(200)]
[WarmupCount(50)]
[MinColumn, MedianColumn]
public class SpriteBenchmark
{
    public const int Count = 20_000, Width = 1920, Height = 1080, Size = 8;

    private readonly Vector2[] places = new Vector2[Count];
    private float time;
    private OwnSprites? own;
    private OtherSprites? other;

    [IterationSetup]
    public void Move()
    {
        time += 0.01f;
        for (int i = 0; i < Count; i++)
            places[i] = new Vector2((i * 97 + time * 60) % (Width - Size), (i * 61 + time * 30) % (Height - Size));
    }

    [GlobalSetup(Targets = [nameof(OurDrawList), nameof(OurComponents)])]
    public void SetUpOwn() => own = new OwnSprites();

    [GlobalCleanup(Targets = [nameof(OurDrawList), nameof(OurComponents)])]
    public void CleanUpOwn() => own!.Dispose();

    [GlobalSetup(Targets = [nameof(OtherTextures), nameof(OtherGeometry)])]
    public void SetUpOther() => other = new OtherSprites();

    [GlobalCleanup(Targets = [nameof(OtherTextures), nameof(OtherGeometry)])]
    public void CleanUpOther() => other!.Dispose();

    [IterationCleanup]
    public void Finish()
    {
        own?.Finish();
        other?.Finish();
    }

    [Benchmark(Baseline = true)]
    public void OurDrawList() => own!.DrawList(places);

    [Benchmark]
    public void OurComponents() => own!.DrawComponents(places);

    [Benchmark]
    public void OtherTextures() => other!.DrawTextures(places);

    [Benchmark]
    public void OtherGeometry() => other!.DrawGeometry(places);
}
