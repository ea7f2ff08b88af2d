/*
 * Tests the loading screen of a live with a download that the test steers by hand. Load removes
 * the screen, gives the asset bundle manager a source that notes the names asked for and keeps the
 * handlers for progress and errors, and adds the screen again. The tests then call these handlers
 * as a downloader would and look at the texts, the music and the answer written into the download
 * info.
 */
using DownloadHandler = Velmo.AssetBundleManager.DownloadEventHandler;
using DownloadInfo = Velmo.AssetBundleManager.DownloadInfo;

namespace Velmo.Client.Tests;

public class LiveLoadingTests : ServedTest
{
    private readonly List<string> asked = [];
    /// <summary>
    /// Both stay null until the screen has asked for a download, and each later request replaces
    /// them.
    /// </summary>
    private DownloadHandler? onProgress, onError;

    [Fact]
    public void Progress_never_moves_back_and_the_song_is_fetched_with_its_chart_and_people()
    {
        using PlayedGame game = Load();
        // 0.456 is shown as 46%, and the lower value that follows must not replace it.
        onProgress!(new DownloadInfo { AllProgress = 0.456f });
        onProgress(new DownloadInfo { AllProgress = 0.2f });
        game.Step();
        Assert.Contains("46%", game.Texts);
        Assert.Equal(SoundDefine.BGM_LIVE_LOADING, SoundManager.Instance.GetCurrentBGMName());

        LiveBootDataBase live = UserDataManager.Instance.FreeLiveBootData!;
        IEnumerable<string> people = live.DeckData!.Members.Select(static member => "character/member_cutout/" + member!.MasterCard!.assetbundleName);
        // Except leaves the names that were not asked for, so an empty result means that the
        // cutouts, the chart and the vocal were all requested.
        Assert.Empty(people.Append("music/music_score/0001_01").Append("music/long/" + live.MusicData!.Vocal!.assetbundleName).Except(asked));
        Assert.Equal(5, live.LiveModelData!.Members.Length);
    }

    [Fact]
    public void The_third_failure_asks_and_whoever_gives_up_can_begin_anew()
    {
        using PlayedGame game = Load();
        // The second round shows that giving up resets the count of failures; otherwise its first
        // failure would already open the question.
        for (int round = 0; round < 2; round++)
        {
            bool isBack = false;
            ScreenManager.Instance.GetLayerComponent<ScreenLayerLiveLoading>(MenuScreenType.LiveLoading)!.OnFinishedDownloadError = () => isBack = true;
            for (int failure = 0; failure < 2; failure++)
            {
                var retried = new DownloadInfo();
                onError!(retried);
                // The screen answers the first two failures by itself after about two seconds:
                // still None at 1.9, Retry at 2.1.
                game.Wait(1.9);
                Assert.Equal(AssetBundleManager.DownloadErrorAction.None, retried.ErrorAction);
                game.Wait(0.2);
                Assert.Equal(AssetBundleManager.DownloadErrorAction.Retry, retried.ErrorAction);
            }

            var last = new DownloadInfo();
            onError!(last);
            game.Wait(0.5);
            game.Tap("Cancel");
            game.Wait(0.5);
            Assert.Equal((true, AssetBundleManager.DownloadErrorAction.Cancel), (isBack, last.ErrorAction));
            Assert.DoesNotContain("The stage is being set", game.Texts);
            Assert.Equal(SoundDefine.BGM_TITLE, SoundManager.Instance.GetCurrentBGMName());
            Reopen(game);
        }
    }

    /// <summary>With a download that goes on as the test says.</summary>
    private PlayedGame Load()
    {
        PlayedGame game = Open("LiveLoading");
        // The screen has to go before the source is replaced, so that the one added later starts
        // its download with the new source.
        ScreenManager.Instance.RemoveScreen(MenuScreenType.LiveLoading);
        game.Wait(0.5);
        AssetBundleManager.Instance.Source = (names, progress, _, error) =>
        {
            asked.AddRange(names);
            (onProgress, onError) = (progress, error);
            return names.Contains(LiveConfig.NoteBundleName) ? names.Count : 0;
        };
        Reopen(game);
        return game;
    }

    private static void Reopen(PlayedGame game)
    {
        ScreenManager.Instance.AddScreen(MenuScreenType.LiveLoading);
        game.UntilSeen("The stage is being set");
    }
}
