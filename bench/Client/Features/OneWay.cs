using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Engines;
using BenchmarkDotNet.Jobs;
using Velmo.Client.Bench.Live;
using Velmo.Desktop;

namespace Velmo.Client.Bench.Features;

/// <summary>How long one waits for another place, when all files are there: in real seconds, with sixty frames in each.</summary>
[Config(typeof(Once))]
public abstract class OneWay : GalleryGame
{
    private readonly List<(bool IsCovered, double Work)> frames = [];

    /// <summary>How much of the window the white light hides.</summary>
    private protected static float Cover => LiveTransitioner.Exists ? LiveTransitioner.Instance!.SceneObject.GetComponentInChildren<ColorFader>(includeInactive: true)!.CurrentColor.A : 0;

    private protected static void CompileAhead() => CodeAhead.Compile(typeof(ScreenLayer).Assembly, typeof(GameLoop).Assembly, typeof(UserAccountData).Assembly);

    /// <summary>What was done to get to the start is over. From now on the card costs nothing.</summary>
    private protected void Rest()
    {
        GameLoop.Current.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
        for (int i = 0; i < 60; i++) Step();
    }

    /// <param name="isThere">Asked after each frame.</param>
    private protected void Go(Action press, Func<bool> isThere)
    {
        double last = 0;
        var clock = Stopwatch.StartNew();
        press();
        do
        {
            double left = last + (1 / 60.0) - clock.Elapsed.TotalSeconds;
            if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left));
            (double now, double work) = (clock.Elapsed.TotalSeconds, WorkClock.Milliseconds);
            Step(now - last);
            last = now;
            frames.Add((Cover >= 1, WorkClock.Milliseconds - work));
        }
        while (!isThere());

        Console.WriteLine(FormattableString.Invariant(
            $"// {EntryPoint.PlayMode}: there after {last:0.00} s; longest frame: {Longest(isCovered: false):0.0} ms while something moves, {Longest(isCovered: true):0.0} ms under the white"));
    }

    private double Longest(bool isCovered) => frames.Where(it => it.IsCovered == isCovered).Max(static it => it.Work);

    /// <summary>The way back is another one.</summary>
    private sealed class Once : ManualConfig
    {
        public Once() => AddJob(Job.InProcess.WithStrategy(RunStrategy.ColdStart).WithWarmupCount(0).WithIterationCount(1).WithInvocationCount(1).WithUnrollFactor(1));
    }
}
