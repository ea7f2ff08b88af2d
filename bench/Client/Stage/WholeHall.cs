using BenchmarkDotNet.Attributes;
using Velmo.Client.Bench.Features;
using Velmo.Client.Bench.Live;
using Velmo.Server;

namespace Velmo.Client.Bench.Stage;

/// <summary>
/// What a concert costs the main thread, with fourteen others near by: a frame of its loudest song, the building of its hall, and from one part of the evening
/// to the next. The music video of the same song stands beside it. The lines at the end tell; how long one waits is told by <see cref="WayToShow"/>. Needs
/// "./play content build".
/// </summary>
[InProcess]
[WarmupCount(0)]
[IterationCount(1)]
[InvocationCount(1, 1)]
public class WholeHall
{
    private const double Frame = 1 / 60.0;

    /// <summary>Seconds of the first evening: its first jump, and the first song's last.</summary>
    private const int Loudest = 158, Before = 8, Between = 30, Others = 14;

    private readonly List<string> reports = [];

    [Benchmark]
    public void Hall()
    {
        using var evening = new Opened("Hall", new() { ["at"] = $"{Loudest}", ["visitors"] = $"{Others}" });
        reports.Add(evening.Enter<VirtualLiveController>("the hall is built", static hall => hall.IsOn));
        evening.Run(2);
        reports.Add(evening.Measure("the hall at its loudest", Before));
        reports.Add(evening.Measure("into the next two parts", Between));
    }

    /// <summary>Before the first word all is new to the machine.</summary>
    [Benchmark]
    public void FirstWords()
    {
        using var evening = new Opened("Hall", new() { ["at"] = "-3" });
        reports.Add(evening.Enter<VirtualLiveController>("the hall is built before the first word", static hall => hall.IsOn));
        reports.Add(evening.Measure("the first talk and the first song begin", 60));
    }

    [Benchmark]
    public void MusicVideo()
    {
        using var video = new Opened("Concert", new() { ["song"] = "1", ["at"] = "110" });
        reports.Add(video.Enter<SongShow>("the music video is built", static show => show.IsLoaded));
        video.Run(2);
        reports.Add(video.Measure("the music video", Before));
    }

    [GlobalCleanup]
    public void End() => Console.WriteLine(string.Join('\n', reports));

    /// <summary>A scene for developers on a card that draws nothing, in front of a server of its own.</summary>
    private sealed class Opened : IDisposable
    {
        private readonly string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName;
        private readonly GameServer server;
        private readonly GameLoop game;
        private double now, begun;
        private long bytes;
        private (double Milliseconds, long Bytes) last;

        public Opened(string scene, Dictionary<string, string> values)
        {
            ClientLibrary.Start(folder);
            Folders.Use(folder);
            server = GameServer.StartAsync(new ServerOptions
            {
                DataFolder = folder, ContentFolder = Path.Join("data", "content"), Messages = Settings.Current.Messages, Log = static _ => { },
            }).GetAwaiter().GetResult();
            DemoContent.AddPlayer = name =>
            {
                (long id, string credential) = server.AddGuest(name);
                return Task.FromResult(new UserAccountData(id, credential));
            };
            EnvironmentConfig.FindServersBy(() => Task.FromResult(ServerSettings.At(server.Address)));
            Resources.Add(BuiltContent.ShippedFolder(Path.Join("data", "content")));
            game = new GameLoop(() => now);
            game.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
            foreach (ShaderVariantCollection known in Resources.LoadAll<ShaderVariantCollection>("ShaderVariantCollection")) Resources.Unload(known); // This card has not compiled them yet.
            game.Audio = AudioSystem.Stepped(new VirtualAudioOutput(), () => now);
            new SceneCatalog(typeof(Gallery).Assembly).AddTo(game.Scenes, values);
            // The mixing of sound has a thread of its own in the game.
            game.Frame[1].Join(() => (begun, bytes) = (WorkClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread()));
            game.Frame[^1].Join(() => last = (WorkClock.Milliseconds - begun, GC.GetAllocatedBytesForCurrentThread() - bytes));
            WordingManager.ForceInit();
            game.Scenes.Load(scene);
        }

        private T? Find<T>() where T : Component => game.Scenes.Roots.SelectMany(static root => root.GetComponentsInChildren<T>()).FirstOrDefault();

        /// <summary>From the frame in which somebody begins to build it. The server and other threads take their time.</summary>
        public string Enter<T>(string title, Func<T, bool> isThere) where T : Component
        {
            (double work, double longest) = (0, 0);
            for (T? built = null; built is null || !isThere(built); Thread.Sleep(1))
            {
                Step();
                if ((built ??= Find<T>()) is null) continue;
                (work, longest) = (work + last.Milliseconds, Math.Max(longest, last.Milliseconds));
            }

            return FormattableString.Invariant($"// {title}: {work:0} ms of work, {longest:0} ms in a frame at most");
        }

        public void Run(double seconds)
        {
            for (double end = now + seconds; now < end; Thread.Sleep(1)) Step();
        }

        public string Measure(string title, double seconds)
        {
            var frames = new List<(double Milliseconds, long Bytes, int Calls, int Vertices)>((int)(seconds * 60) + 2);
            for (double end = now + seconds; now < end; Thread.Sleep(1))
            {
                Step();
                DrawStatistics drawn = game.Graphics.Device!.Statistics;
                frames.Add((last.Milliseconds, last.Bytes, drawn.DrawCalls, drawn.Vertices));
            }

            double[] costs = [.. frames.Select(static frame => frame.Milliseconds).Order()];
            return FormattableString.Invariant(
                $"// {title}: {costs[costs.Length / 2]:0.00} ms a frame, {costs[^1]:0.0} ms at most; {frames.Average(static it => it.Bytes):0} bytes a frame, none in {frames.Count(static it => it.Bytes == 0)} of {frames.Count}; {frames.Max(static it => it.Calls)} draw calls, {frames.Max(static it => it.Vertices)} corners at most");
        }

        public void Dispose()
        {
            game.Dispose();
            DemoContent.AddPlayer = null;
            server.DisposeAsync().AsTask().Wait();
            Directory.Delete(folder, recursive: true);
        }

        private void Step()
        {
            now += Frame;
            game.Step(Frame);
        }
    }
}
