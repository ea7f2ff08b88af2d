/*
 * Prepares a solo live of song 1 in the user data, replaces the source of asset bundles with its
 * own function and adds the loading screen. The source sits on a shared manager, so it is taken
 * out again when the page goes.
 */
namespace Velmo;

/// <summary>The way into a live while its bundles arrive.</summary>
public sealed class LiveLoadingPage : DownloadPage
{
    protected override void OnFirstFrame()
    {
        EntryPoint.PlayMode = PlayMode.SoloLive;
        UserDataManager user = UserDataManager.Instance;
        MasterMusicAll song = MasterDataManager.Instance.GetMasterMusicAll(1)!;
        user.FreeLiveBootData = new FreeLiveBootData(
            song.id, "expert", song.musicVocals![0].id, user.DeckList!.userDecks![0].deckId, [0, 1, 2, 3, 4]) { MusicCategory = MusicCategory.image };
        AssetBundleManager.Instance.Source = static (names, onProgress, _, _) =>
        {
            // Only a request that includes the note bundle reports progress, 45.6 %, and returns
            // 24.
            if (!names.Contains(LiveConfig.NoteBundleName)) return 0;
            onProgress(new AssetBundleManager.DownloadInfo { AllProgress = 0.456f });
            return 24;
        };
        ScreenManager.Instance.AddScreen(MenuScreenType.LiveLoading);
    }

    /// <summary>All other pages fetch what they need.</summary>
    protected override void OnDestroyed()
    {
        // The manager may be gone before the page is.
        if (AssetBundleManager.ExistsInstance) AssetBundleManager.Instance.Source = null;
    }
}
