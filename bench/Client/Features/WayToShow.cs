using System.Collections;
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Velmo.Client.Bench.Live;
using Velmo.Desktop;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// From the press to the first picture, when all files are there: in real seconds, with sixty frames in each. The way from the square into a concert may
/// take 1.5 times as long as that into a music video. Needs built content.
/// </summary>
[Config(typeof(OneWay))]
public class WayToShow : GalleryGame
{
    private const int Song = 1;

    private static float Cover => LiveTransitioner.Exists ? LiveTransitioner.Instance!.SceneObject.GetComponentInChildren<ColorFader>(includeInactive: true)!.CurrentColor.A : 0;

    [GlobalSetup(Target = nameof(IntoMusicVideo))]
    public void ChooseSong()
    {
        CompileAhead();
        Open(MenuScreenType.LiveTop);
        MasterMusicAll song = MasterDataManager.Instance.GetMasterMusicAll(Song)!;
        var deck = new LiveDeckData(DeckUtility.GetMemberIds(UserDataManager.Instance.DeckList!.userDecks![0]));
        var boot = new FreeLiveBootData(Song, song.musicVocals![0].id, deck, [], song.musicDanceMembers![0]);
        boot.SetLiveMode(LiveSettingData.LiveModeType.High3D);
        UserDataManager.Instance.FreeLiveBootData = boot;
        EntryPoint.PlayMode = PlayMode.MusicVideo;
        Routine fetching = ScreenManager.Instance.StartRoutine(Fetch(boot));
        Until(() => fetching.IsDone);
        Rest();
    }

    [GlobalSetup(Target = nameof(IntoConcert))]
    public void GoToSquare()
    {
        CompileAhead();
        OpenScene(nameof(PlazaRoom), new() { ["private"] = "true" });
        Until(static () => VirtualLiveLobbyController.Instance is not null && VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer?.Avatar is not null && !LiveTransitioner.Exists);
        Rest();
    }

    [Benchmark(Baseline = true)]
    public void IntoMusicVideo() => Go(static () => ScreenManager.Instance.AddScreen(MenuScreenType.LiveLoading));

    [Benchmark]
    public void IntoConcert() => Go(static () => VirtualLiveLobbyController.Instance!.GoToLive());

    private static void CompileAhead() => CodeAhead.Compile(typeof(ScreenLayer).Assembly, typeof(GameLoop).Assembly, typeof(UserAccountData).Assembly);

    private static IEnumerator Fetch(FreeLiveBootData boot)
    {
        yield return DemoContent.Fetch(asks: false, BootAssetUtility.GetPreDownloadAssetBundleNameList(boot));
        yield return DemoContent.Fetch(asks: false, BootAssetUtility.GetDownloadAssetBundleNameList(boot));
    }

    private void Rest()
    {
        GameLoop.Current.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
        for (int i = 0; i < 60; i++) Step();
    }

    private void Go(Action press)
    {
        (double last, double covered, double seen) = (0, 0, 0);
        var frames = new List<(bool IsCovered, double Work)>();
        var clock = Stopwatch.StartNew();
        press();
        while (seen == 0)
        {
            double left = last + (1 / 60.0) - clock.Elapsed.TotalSeconds;
            if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left));
            (double now, double work) = (clock.Elapsed.TotalSeconds, WorkClock.Milliseconds);
            Step(now - last);
            last = now;
            bool isCovered = Cover >= 1;
            frames.Add((isCovered, WorkClock.Milliseconds - work));
            if (isCovered && covered == 0) covered = now;
            if (!isCovered && covered > 0) seen = now;
        }

        Console.WriteLine(FormattableString.Invariant($"// {EntryPoint.PlayMode}: {seen:0.00} s in {frames.Count} frames, covered from {covered:0.00} s on; longest frame: {Longest(isCovered: false):0.0} ms while something moves, {Longest(isCovered: true):0.0} ms under the cover"));

        double Longest(bool isCovered) => frames.Where(it => it.IsCovered == isCovered).Max(static it => it.Work);
    }
}
