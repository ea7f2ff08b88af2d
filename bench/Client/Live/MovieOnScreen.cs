using BenchmarkDotNet.Attributes;
using Velmo.Engine.Tests.Movies;

namespace Velmo.Client.Bench.Live;

/// <summary>
/// What a movie of 1280 × 720 costs the main thread in a frame: it takes a picture from the decoder's thread and sends it to the graphics card.
/// That may be 0.33 ms, a fiftieth of a frame, and no byte. The target has one pixel, so that hardly anything is painted. Told at the end, in time
/// that this thread has worked; the table's own times are those of waiting.
/// </summary>
[InProcess]
[WarmupCount(0)]
[IterationCount(2)]
[InvocationCount(1, 1)]
public class MovieOnScreen
{
    private const int Frames = 300;

    private readonly string file = Path.GetTempFileName();
    private readonly Dictionary<bool, (double Milliseconds, long Bytes)> costs = [];
    private Window window = null!;
    private GameLoop game = null!;
    private MovieScreen movie = null!;
    private RenderTexture target = null!;

    [GlobalSetup]
    public void SetUp()
    {
        window = new Window("Benchmark", 64, 64, offscreen: true);
        game = new GameLoop(() => 0);
        game.Graphics.Device = new GraphicsDevice(window.FindFunction);
        FileStore.Write(file, MovingLight.Make(1280, 720, frames: 90, rate: 30));
        target = new RenderTexture(1, 1);
        movie = new SceneObject("Movie").AddComponent<MovieScreen>();
        movie.Open(file);
        movie.Play(isLoop: true);
        Play(hasMovie: true);
        costs.Clear(); // The first time much is compiled.
    }

    [Benchmark]
    public void WithMovie() => Play(hasMovie: true);

    [Benchmark(Baseline = true)]
    public void WithoutMovie() => Play(hasMovie: false);

    [GlobalCleanup]
    public void CleanUp()
    {
        foreach ((bool hasMovie, (double milliseconds, long bytes)) in costs)
            Console.WriteLine(FormattableString.Invariant($"// {(hasMovie ? "with" : "without")} the movie: {milliseconds / Frames:0.000} ms and {(double)bytes / Frames:0} bytes a frame"));
        game.Dispose();
        window.Dispose();
        File.Delete(file);
    }

    private void Play(bool hasMovie)
    {
        movie.SceneObject.SetActive(hasMovie);
        double worked = 0;
        long bytes = 0;
        for (int i = 0; i < Frames; i++)
        {
            Thread.Sleep(16); // As on a real screen, where the decoder has this time to itself.
            (double from, long before) = (WorkClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
            game.Step();
            game.Graphics.Paint(Texture.White, target, movie.Material);
            worked += WorkClock.Milliseconds - from;
            bytes += GC.GetAllocatedBytesForCurrentThread() - before;
        }

        costs[hasMovie] = (worked, bytes);
    }
}
