using System.Collections;
using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// From the tap on a poster to the first step on the square. That may take 1.5 times as long as a song from its start button to the first note, which
/// <see cref="StartToNotes"/> tells. Needs built content.
/// </summary>
public class WayToSquare : OneWay
{
    [GlobalSetup]
    public void Begin()
    {
        CompileAhead();
        Open(MenuScreenType.VirtualLiveSelect);
        Routine fetching = ScreenManager.Instance.StartRoutine(Fetch());
        Until(() => fetching.IsDone);
        Rest();
    }

    [Benchmark]
    public void Go()
    {
        Vector3 arrival = default;
        Go(static () => ScreenManager.Instance.GetLayerComponent<ScreenLayerVirtualLiveSelect>(MenuScreenType.VirtualLiveSelect)!.OnClickGo(), () =>
        {
            if (Cover >= 1 || VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer is not { } me) return false;
            if (arrival == default) arrival = me.Transform.Position;
            if (me.Transform.Position != arrival) return true;
            VirtualLiveLobbyController.Instance!.OnDragPad(Vector2.UnitY);
            return false;
        });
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
