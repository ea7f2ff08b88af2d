using Velmo.Engine;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Velmo.Engine.Tests;

/// <summary>A game without a window, stepped by hand. Error lines that a test does not expect fail it.</summary>
public abstract partial class GameTest : IDisposable
{
    protected const double ShortFrame = 1e-5;

    private readonly List<string> errors = [];

    protected GameTest()
    {
        Log.Written += Listen;
        Game = new GameLoop(() => RealTime);
    }

    /// <summary>For a machine that has a lot else to do; when all goes well nothing waits for it.</summary>
    public static TimeSpan Patience { get; } = TimeSpan.FromMinutes(3);

    protected GameLoop Game { get; }

    protected double RealTime { get; set; }

    /// <summary>How much of the game's time a frame takes that waits for something.</summary>
    protected virtual double FrameTime => OtherThreads.AreBusy ? ShortFrame : 1 / 60.0;

    public virtual void Dispose()
    {
        Game.Dispose();
        Log.Written -= Listen;
        Assert.True(errors.Count == 0, string.Join('\n', errors));
        GC.SuppressFinalize(this);
    }

    protected void Step(int frames = 1, double seconds = 1 / 60.0)
    {
        for (int i = 0; i < frames; i++)
        {
            RealTime += seconds;
            Game.Step(seconds);
        }
    }

    /// <summary>
    /// Lets frames pass until something has happened. Those that pass while other threads are busy are so short that nothing runs out of time, however
    /// slow this machine is.
    /// </summary>
    protected void Until(Func<bool> condition) => Assert.True(
        SpinWait.SpinUntil(
            () =>
            {
                Step(1, FrameTime);
                return condition();
            },
            Patience),
        "It never happened");

    /// <summary>The error lines so far, which thereby count as expected.</summary>
    protected string[] TakeErrors()
    {
        string[] taken = [.. errors];
        errors.Clear();
        return taken;
    }

    private void Listen(LogLine line)
    {
        if (line.Kind >= LogKind.Error) errors.Add(line.Text);
    }
}
