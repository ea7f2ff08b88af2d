/*
 * Sets up the square behind a faded-out screen and fades in once it is ready. OnFirstFrame adds
 * the screens, starts the sound and music, then leaves Begin to wait for the HUD and for the
 * controller's Initialize before the fade. PlayMusic is static and can be called without an
 * instance of the scene.
 */
namespace Velmo;

/// <summary>The scene of the square before a concert.</summary>
[Scene("The square before a concert; needs a room", Name = nameof(SceneManager.Scene.VirtualLiveLobby))]
public sealed class VirtualLiveLobbyEntryPoint : SceneEntryPoint
{
    private const float MusicFadeTime = 0.25f, FadeTime = 0.5f;
    private const string MenuSounds = "sound/menu/menu_common";

    /// <summary>
    /// Returns quietly when the bundle has no file. The load is asynchronous, so the music starts
    /// from the callback, after this method has returned, and only if the load succeeded.
    /// </summary>
    public static void PlayMusic()
    {
        string bundle = AssetBundleNames.GetMenuBGMName("virtual_live_lobby");
        if (!AssetBundleNames.ExistsBundleFile(bundle)) return;
        SoundManager.Instance.LoadSoundBundleAsync(bundle, static isLoaded =>
        {
            if (isLoaded) SoundManager.Instance.PlayBGM(SoundDefine.BGM_VIRTUAL_LIVE_LOBBY, MusicFadeTime);
        });
    }

    protected override void OnFirstFrame()
    {
        ScreenManager manager = ScreenManager.Instance;
        manager.FadeOut(0, 0);
        manager.AddScreen(MenuScreenType.TouchEffect);
        VirtualLiveLobbyController.AddScreens(manager);
        SetupVolume();
        SoundManager sounds = SoundManager.Instance;
        if (!sounds.IsLoadedSoundBundle(MenuSounds)) sounds.LoadSoundBundle(MenuSounds);
        sounds.AddUnloadIgnoreSoundBundle(MenuSounds);
        PlayMusic();
        Begin(manager).Forget();
    }

    protected override void OnPause() => SoundManager.Instance.Pause();

    protected override void OnResume() => SoundManager.Instance.Resume();

    private async Task Begin(ScreenManager manager)
    {
        await Frames.Until(() => !manager.IsUILayerWorking && manager.IsInstantiatedScreen(MenuScreenType.VirtualLiveLobbyHUD));
        // The wait runs over several frames, in which the scene may have gone; the same question
        // is asked again after Initialize.
        if (!this.IsAlive()) return;
        await Templates.Create<VirtualLiveLobbyController>().Initialize();
        if (this.IsAlive()) manager.FadeIn(0, FadeTime);
    }
}
