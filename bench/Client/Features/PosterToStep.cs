/*
 * Plays the way from the concert's poster into its lobby at real pace and prints how long it took
 * and what the frames cost. Begin opens the selection page once; Return brings the game back to it
 * before each iteration, outside the measured time. Go presses the button and steps frame by frame
 * until HasStepped sees the player's own figure move.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Velmo.Client.Bench.Live;
using Velmo.Multiplay;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// From the tap on a concert's poster to the first step on its square, when all files are there: in real seconds, with sixty frames in each. It may take half
/// as long again as <see cref="StartToNotes"/>. Needs built content.
/// </summary>
[InProcess]
[WarmupCount(1)]
[IterationCount(4)]
[InvocationCount(1, 1)]
public class PosterToStep : GalleryGame
{
    private const double FrameTime = 1 / 60.0;

    private static ScreenManager Screens => ScreenManager.Instance;

    [GlobalSetup]
    public void Begin() => Open(MenuScreenType.VirtualLiveSelect);

    /// <summary>Back to the posters.</summary>
    [IterationSetup]
    public void Return()
    {
        // Before the first iteration there is no room to leave, and the page from Begin is still
        // open.
        if (VirtualLiveMultiplayBase.Instance.OrNone() is VirtualLiveMatchingController room)
        {
            room.Leave();
            VirtualLiveLobbyController.PlayerManager?.Destroy();
            GameLoop.Current.Scenes.Load(nameof(Gallery));
        }

        // The page counts as ready when its button can be pressed, since Go starts with that
        // press.
        Until(static () => Screens.GetLayerComponent<ScreenLayerVirtualLiveSelect>(MenuScreenType.VirtualLiveSelect)?.GetComponentsInChildren<CustomButton>().Find(static it => it.Name == "goButton") is { IsUsable: true });
        for (int i = 0; i < 60; i++) Until(static () => true);
    }

    [Benchmark]
    public void Go()
    {
        Screens.GetLayerComponent<ScreenLayerVirtualLiveSelect>(MenuScreenType.VirtualLiveSelect)!.OnClickGo();
        var frames = new List<(bool IsCovered, double Work)>();
        var clock = Stopwatch.StartNew();
        for (double last = 0; !HasStepped();)
        {
            // What is left of the sixtieth since the last frame began: if 5 ms are gone, it sleeps
            // 11.7 ms; after a late frame it does not sleep at all.
            double left = last + FrameTime - clock.Elapsed.TotalSeconds;
            if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left));
            (double now, double work) = (clock.Elapsed.TotalSeconds, WorkClock.Milliseconds);
            // The game gets the real time that passed, so a slow frame moves it on further and it
            // keeps up with the clock.
            Step(now - last);
            last = now;
            // The work clock is read right before and after the step, so the sleep stays out.
            frames.Add((LiveTransitioner.Exists, WorkClock.Milliseconds - work));
            Screens.GetComponentInChildren<AdditionalDownloadConfirmDialog>()?.OnClickOK(); // The first time.
        }

        Console.WriteLine(FormattableString.Invariant(
            $"// {clock.Elapsed.TotalSeconds:0.00} s, {frames.Sum(static it => it.Work) / 1000:0.0} s of the main thread, longest frame {frames.Where(static it => !it.IsCovered).Max(static it => it.Work):0.0} ms, {frames.Where(static it => it.IsCovered).Max(static it => it.Work):0.0} ms under the white"));
    }

    /// <summary>
    /// Not a mere question: once the white is gone and the player has an avatar, each call pushes
    /// the pad and moves the players itself. The answer is true only if that push changed the
    /// position.
    /// </summary>
    private static bool HasStepped()
    {
        if (LiveTransitioner.Exists || VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer is not { Avatar: not null } me) return false;
        Vector3 place = me.Transform.Position;
        VirtualLiveLobbyController.Instance!.OnDragPad(Vector2.UnitY);
        VirtualLiveLobbyController.PlayerManager!.UpdateProcess();
        return me.Transform.Position != place;
    }
}
