using BenchmarkDotNet.Attributes;
using Velmo.Client.Bench.Live;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// The show of ten cards, from the white to the results, with rules and draw lists on the main thread. The lines at the end tell what a frame costs;
/// changes from card to card are among them. Needs built content.
/// </summary>
[InProcess]
[WarmupCount(1)]
[IterationCount(2)]
[InvocationCount(1, 1)]
public class WholeDraw : GalleryGame
{
    private const int Waited = 600;

    private static readonly int[] Rarities = [2, 2, 3, 2, 2, 2, 4, 2, 2, 3];

    private readonly List<double> frames = [];
    private readonly List<int> drawCalls = [];
    private double begin;
    private long bytes;

    private static ScreenManager Manager => ScreenManager.Instance;

    [GlobalSetup]
    public void Open()
    {
        Open(MenuScreenType.LiveTop);
        GameLoop game = GameLoop.Current;
        game.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
        // Sound is mixed before, and has a thread of its own in the game.
        game.Frame[1].Join(() => begin = WorkClock.Milliseconds);
        game.Frame[^1].Join(() =>
        {
            frames.Add(WorkClock.Milliseconds - begin);
            drawCalls.Add(game.Graphics.Device.Statistics.DrawCalls);
        });
    }

    [Benchmark]
    public void Play()
    {
        Until(static () => !Manager.IsUILayerWorking);
        ILookup<int, MasterCard> cards = MasterDataManager.Instance.GetMasterCardMap()!.Values.ToLookup(static card => card.rarity);
        Manager.ChangeUIScreen(MenuScreenType.GachaAnimation);
        var show = Manager.GetLayerComponent<ScreenLayerGachaAnimation>(MenuScreenType.GachaAnimation)!;
        show.SetData(
            new UserGachaResponse
            {
                obtainPrizes = [.. Rarities.Select((rarity, i) => new UserGachaSpinObtainPrize { card = new UserResource(cards[rarity].ElementAt(i % cards[rarity].Count()).id, UserResource.RESOURCE_TYPE_CARD, 0, 1) })],
            },
            MasterDataManager.Instance.GetMasterGachaMap()!.Values.First().gachaBehaviors![0]);
        Until(() => show.ScreenLayerState == ScreenLayer.State.Playing);
        frames.Clear();
        drawCalls.Clear();
        for (int i = 0; i < 240; i++) Step();
        bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Waited; i++) Step();
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        show.OnClickScreen();
        while (Manager.GetCurrentUIScreenType() == MenuScreenType.GachaAnimation)
        {
            Step();
            Thread.Sleep(1); // Pictures are decoded elsewhere.
        }

        Console.WriteLine(FormattableString.Invariant($"// {frames.Count} frames: {frames.Average():0.00} ms on average, {frames.Max():0.00} ms at worst (frame {frames.IndexOf(frames.Max())}), {frames.Count(static it => it > 4)} above 4 ms; {drawCalls.Average():0} draw calls on average, {drawCalls.Max()} at most; {bytes / Waited} bytes of garbage in a frame of waiting"));
    }
}
