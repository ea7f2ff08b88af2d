using Velmo.Engine.Tests;
using Velmo.Model.Tests.Common;

namespace Velmo.Client.Tests;

/// <summary>A game without a window, with a server clock and texts set by hand. Error lines that a test does not expect fail it.</summary>
public abstract class ClientTest : GameTest
{
    private readonly PretendGame context = new();
    private readonly Action<LogChannel, string> log = LogUtility.Output;

    protected ClientTest()
    {
        Templates.Library.AddAll(typeof(ScreenManager).Assembly);
        LogUtility.Output = EngineLog.Write;
        PersistentDataUtility.DeleteAllData(); // All tests of a program share a folder; each begins as on the first day.
        EnvironmentConfig.KeepsLog = Log.IsOn = true; // A game that starts would turn it off, for all tests that follow.
    }

    /// <summary>Those that come with the program.</summary>
    protected static void UseShippedTexts()
    {
        string resources = Path.Combine(AppContext.BaseDirectory, "Resources");
        GameContext.BuiltInText = path => File.ReadAllText(Path.Combine(resources, path + ".txt"));
        GameContext.BuiltInTexts = folder => Directory.EnumerateFiles(Path.Combine(resources, folder)).Select(File.ReadAllText);
    }

    /// <summary>The bytes that a play allocates each time. The first times, the runtime itself makes some things.</summary>
    protected static long GarbageOf(Action play)
    {
        long least = long.MaxValue;
        for (int attempt = 0; attempt < 4; attempt++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            play();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }

    /// <summary>No frame runs meanwhile, but the sound goes on.</summary>
    protected void Minimise(double seconds)
    {
        Game.Pause();
        for (double time = 0; time < seconds; time += 1 / 60.0)
        {
            RealTime += 1 / 60.0;
            Game.Audio.Update();
        }

        Game.Resume();
    }

    public override void Dispose()
    {
        LogUtility.Output = log;
        context.Dispose();
        base.Dispose();
        GC.SuppressFinalize(this);
    }
}
