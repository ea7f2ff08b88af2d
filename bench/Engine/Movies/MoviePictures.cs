using BenchmarkDotNet.Attributes;
using Velmo.Engine.Tests.Movies;

namespace Velmo.Engine.Bench.Movies;

/// <summary>A second of a movie of 1280 × 720, 30 pictures. Decoding may take a quarter of that time on one core.</summary>
[MemoryDiagnoser]
[ShortRunJob]
public class MoviePictures
{
    private readonly MoviePicture picture = new(1280, 720);
    private readonly MoviePicture[] painted = [.. Enumerable.Range(0, 30).Select(frame => MovingLight.Paint(1280, 720, frame))];
    private MovieFile movie = null!;

    [GlobalSetup]
    public void Setup() => movie = new MovieFile(new MemoryStream(Encode()));

    [Benchmark]
    public void Decode()
    {
        for (int i = 0; i < 30; i++) movie.Read(i, picture);
    }

    [Benchmark]
    public byte[] Encode()
    {
        var writer = new MovieWriter(1280, 720, 30);
        foreach (MoviePicture each in painted) writer.Add(each);
        return writer.ToArray();
    }
}
