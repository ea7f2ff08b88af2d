using System.Globalization;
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

    /// <summary>
    /// What the hand does: "press 0 0, move 20 0, release" takes three frames, "press2" is a second finger, "wait 0.1" lets seconds pass,
    /// "+" joins what falls into one frame. Places count from the middle of a screen of 1920 × 1080.
    /// </summary>
    protected void Do(string script)
    {
        foreach (string frame in script.Split(','))
        {
            double seconds = 1 / 60.0;
            foreach (string act in frame.Split('+'))
            {
                string[] words = act.Trim().Split(' ');
                int finger = words[0].EndsWith('2') ? 2 : words[0].EndsWith('3') ? 3 : 1;
                float[] numbers = [.. words[1..].Select(word => float.Parse(word, CultureInfo.InvariantCulture))];
                Vector2 at = numbers is [var x, var y] ? new Vector2(960 + x, 540 + y) : default;
                switch (words[0].TrimEnd('2', '3'))
                {
                    case "press": Game.Devices.Press(at, null, PointerDevice.Finger, finger); break;
                    case "move": Game.Devices.Move(at, null, PointerDevice.Finger, finger); break;
                    case "release": Game.Devices.Release(null, PointerDevice.Finger, finger); break;
                    case "wait": seconds = numbers[0]; break;
                    default: throw new ArgumentException(act);
                }
            }

            for (; seconds > 1 / 60.0; seconds -= 1 / 60.0) Step();
            Step(1, seconds);
        }
    }

    public override void Dispose()
    {
        LogUtility.Output = log;
        context.Dispose();
        base.Dispose();
        GC.SuppressFinalize(this);
    }
}
