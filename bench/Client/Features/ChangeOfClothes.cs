/*
 * Clicks through the unlocked costumes of the shop and steps the game until the viewer shows the
 * new one. Open puts each of them on once, so that later changes find their files loaded before,
 * then plays twenty changes at real pace and prints the figures. Change waits with Until instead,
 * whose short steps do not keep that pace.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// A change of clothes whose files are there: complete after a quarter of a second, in frames of at most two sixtieths. First it tells how it went in real time.
/// </summary>
[InProcess]
[WarmupCount(2)]
[IterationCount(8)]
public class ChangeOfClothes : GalleryGame
{
    private const double Frame = 1 / 60.0;

    private CostumeShopCell[] open = [];
    private int next;

    [GlobalSetup]
    public void Open()
    {
        Open(MenuScreenType.CostumeShop);
        UIParts3DCharacterViewer viewer = Find<UIParts3DCharacterViewer>();
        Until(() => viewer.CurrentStatus == ViewerStatus.Show);
        open = [.. Find<ScreenLayerCostumeShop>().GetComponentsInChildren<CostumeShopCell>().Where(static cell => !cell.IsLock)];
        foreach (CostumeShopCell cell in open)
        {
            cell.Click();
            Until(() => viewer.CurrentStatus == ViewerStatus.Show);
        }

        const int changes = 20;
        double all = 0, longest = 0;
        for (int i = 0; i < changes; i++)
        {
            Click();
            do
            {
                long start = Stopwatch.GetTimestamp();
                Step();
                double took = Stopwatch.GetElapsedTime(start).TotalSeconds;
                longest = Math.Max(longest, took);
                // A frame lasts a sixtieth at least: 5 ms of work count as 16.7 ms, 20 ms count as
                // 20. The longest frame above is work alone.
                all += Math.Max(took, Frame);
                if (took < Frame) Thread.Sleep(TimeSpan.FromSeconds(Frame - took));
            }
            while (viewer.CurrentStatus != ViewerStatus.Show);
        }

        Console.WriteLine($"// complete after {all / changes * 1000:0} ms on average, longest frame {longest * 1000:0.0} ms");
    }

    [Benchmark]
    public void Change()
    {
        UIParts3DCharacterViewer viewer = Find<UIParts3DCharacterViewer>();
        Click();
        Until(() => viewer.CurrentStatus == ViewerStatus.Show);
    }

    /// <summary>
    /// Raised before use, so three cells come in the order 1, 2, 0, and two clicks in a row hit
    /// different cells if there are at least two.
    /// </summary>
    private void Click() => open[++next % open.Length].Click();
}
