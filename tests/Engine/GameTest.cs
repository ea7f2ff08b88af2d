using Velmo.Engine;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Velmo.Engine.Tests;

/// <summary>A game without a window, stepped by hand. Error lines that a test does not expect fail it.</summary>
public abstract partial class GameTest : IDisposable
{
    private readonly List<string> errors = [];

    protected GameTest()
    {
        Log.Written += Listen;
        Game = new GameLoop(() => RealTime);
    }

    protected GameLoop Game { get; }

    protected double RealTime { get; set; }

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
