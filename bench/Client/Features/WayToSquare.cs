using System.Collections;
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Velmo.Client.Bench.Live;
using Velmo.Desktop;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// From the tap on a poster to the first step on the square, when all files are there: in real seconds, with sixty frames in each. That may take 1.5 times
/// as long as a song from its start button to the first note, which <see cref="StartToNotes"/> tells. Needs built content.
/// </summary>
[Config(typeof(OneWay))]
public class WayToSquare : GalleryGame
{
    private static float Cover => LiveTransitioner.Exists ? LiveTransitioner.Instance!.SceneObject.GetComponentInChildren<ColorFader>(includeInactive: true)!.CurrentColor.A : 0;

    [GlobalSetup]
    public void Begin()
    {
        CodeAhead.Compile(typeof(ScreenLayer).Assembly, typeof(GameLoop).Assembly, typeof(UserAccountData).Assembly);
        Open(MenuScreenType.VirtualLiveSelect);
        GameLoop.Current.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
        Routine fetching = ScreenManager.Instance.StartRoutine(Fetch());
        Until(() => fetching.IsDone);
        for (int i = 0; i < 60; i++) Step();
    }

    [Benchmark]
    public void Go()
    {
        var frames = new List<(bool IsCovered, double Work)>();
        double last = 0;
        Vector3 arrival = default;
        var clock = Stopwatch.StartNew();
        ScreenManager.Instance.GetLayerComponent<ScreenLayerVirtualLiveSelect>(MenuScreenType.VirtualLiveSelect)!.OnClickGo();
        while (true)
        {
            double left = last + (1 / 60.0) - clock.Elapsed.TotalSeconds;
            if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left));
            (double now, double work) = (clock.Elapsed.TotalSeconds, WorkClock.Milliseconds);
            Step(now - last);
            last = now;
            frames.Add((Cover >= 1, WorkClock.Milliseconds - work));
            if (Cover >= 1 || VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer is not { } me) continue;
            if (arrival == default) arrival = me.Transform.Position;
            if (me.Transform.Position != arrival) break;
            VirtualLiveLobbyController.Instance!.OnDragPad(Vector2.UnitY);
        }

        Console.WriteLine(FormattableString.Invariant($"// first step after {last:0.00} s; longest frame: {Longest(isCovered: false):0.0} ms while something moves, {Longest(isCovered: true):0.0} ms under the white"));

        double Longest(bool isCovered) => frames.Where(it => it.IsCovered == isCovered).Max(static it => it.Work);
    }

    private static IEnumerator Fetch()
    {
        var bundles = new List<string>(VirtualLiveLobbyController.Bundles);
        foreach (VirtualLiveSelectData.Setting evening in VirtualLiveSelectData.Create())
        {
            var boot = new VirtualLiveBootData();
            Task set = boot.Setup(evening.Live.id);
            while (!set.IsCompleted) yield return null;
            bundles.AddRange(boot.GetDownloadAssetBundleNameList());
        }

        yield return DemoContent.Fetch(asks: false, [.. bundles.Distinct()]);
    }
}
