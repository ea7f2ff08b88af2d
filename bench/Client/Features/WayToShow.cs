/*
 * Compares two ways into a show, each with its own setup, which BenchmarkDotNet picks by the
 * target's name. Both setups compile ahead, bring the game to the starting screen and rest, so
 * that the benchmarks time only the way from the press on. Both ways end by the same rule, in Go.
 */
using System.Collections;
using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// From the press to the first picture. The way from the square into a concert may take 1.5 times as long as that into a music video. Needs built content.
/// </summary>
public class WayToShow : OneWay
{
    private const int Song = 1;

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
        // The bundles are fetched to the end here, so that the timed way does not include their
        // download.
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

    private static IEnumerator Fetch(FreeLiveBootData boot)
    {
        yield return DemoContent.Fetch(asks: false, BootAssetUtility.GetPreDownloadAssetBundleNameList(boot));
        // This list is asked for only once the first fetch has finished, as the iterator pauses at
        // each yield.
        yield return DemoContent.Fetch(asks: false, BootAssetUtility.GetDownloadAssetBundleNameList(boot));
    }

    /// <summary>The white has come and is about to go.</summary>
    private void Go(Action press)
    {
        // Cover is below 1 before the press as well, so that alone would end the way at once. With
        // covers of 0, 0.5, 1 and 0.9 only the last one ends it.
        bool wasCovered = false;
        Go(press, () =>
        {
            wasCovered |= Cover >= 1;
            return wasCovered && Cover < 1;
        });
    }
}
