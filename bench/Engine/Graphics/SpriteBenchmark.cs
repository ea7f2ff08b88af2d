using BenchmarkDotNet.Attributes;

namespace Velmo.Engine.Bench;

/// <summary>20,000 small moving sprites a frame: ours, and the plain batches of another library through the same graphics driver.</summary>
[InProcess]
public class SpriteBenchmark
{
    public const int Count = 20_000, Width = 1920, Height = 1080, Size = 8;

    private readonly Vector2[] places = new Vector2[Count];
    private float time;
    private OwnSprites own = null!;
    private OtherSprites other = null!;

    [GlobalSetup(Targets = [nameof(OurDrawList), nameof(OurComponents)])]
    public void SetUpOwn() => own = new OwnSprites();

    [GlobalCleanup(Targets = [nameof(OurDrawList), nameof(OurComponents)])]
    public void CleanUpOwn() => own.Dispose();

    [GlobalSetup(Targets = [nameof(OtherTextures), nameof(OtherGeometry)])]
    public void SetUpOther() => other = new OtherSprites();

    [GlobalCleanup(Targets = [nameof(OtherTextures), nameof(OtherGeometry)])]
    public void CleanUpOther() => other.Dispose();

    [Benchmark(Baseline = true)]
    public void OurDrawList() => own.DrawList(Move());

    [Benchmark]
    public void OurComponents() => own.DrawComponents(Move());

    [Benchmark]
    public void OtherTextures() => other.DrawTextures(Move());

    [Benchmark]
    public void OtherGeometry() => other.DrawGeometry(Move());

    private Vector2[] Move()
    {
        time += 0.01f;
        for (int i = 0; i < Count; i++) places[i] = new Vector2((i * 97 + time * 60) % (Width - Size), (i * 61 + time * 30) % (Height - Size));
        return places;
    }
}
