/*
 * Takes a new player through the openings, the first live and the choice of a unit.
 * CreateBootScreen readies layers and sounds, names the first menu screen and lets BeginStatus
 * open what belongs to the status. Each scene, on leaving, asks ChangeStatus for the next one;
 * with executeAPI on, the status changes only once the report is answered with true. Within
 * gameplay, Seq tells whether the live has yet to start.
 */
namespace Velmo;

/// <content>From one status to the next: what a new player sees in each.</content>
public sealed partial class TutorialManager
{
    public const string OPENING1_SCENARIO_ID = "op_00", OPENING2_SCENARIO_ID = "op_01", OPENING3_SCENARIO_ID = "op_02";
    public const string BGM_UNIT_SELECT = "BGM_TUTORIAL";

    private const int MUSIC_ID = 1;
    private const float MusicFadeTime = 0.25f;

    /// <summary>Says where the menus begin for a player of the present status, and opens what comes before them.</summary>
    public async Task CreateBootScreen()
    {
        // Compares by the order of the statuses, so their values must keep rising along the
        // player's way.
        if (CurrentStatus >= TutorialStatus.summary) Manager.AddScreen(MenuScreenType.Area);
        await LoadSounds();
        Manager.AddScreen(MenuScreenType.Header);
        if (Manager.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area) is { } area)
            await Frames.Until(() => area.ScreenLayerState is ScreenLayer.State.InitComponent or ScreenLayer.State.Playing);

        if (CurrentStatus == TutorialStatus.start) ChangeStatus(TutorialStatus.opening_1, executeAPI: true, null);
        // Whoever is through keeps the BootScreenType that was already set.
        if (CurrentStatus == TutorialStatus.end) return;
        // Before unit_select the screen stays Blank, since BeginStatus lays a scenario or the live
        // over it. All statuses after unit_select lead Home.
        OutGameController.BootData.BootScreenType = CurrentStatus switch
        {
            < TutorialStatus.unit_select => MenuScreenType.Blank,
            TutorialStatus.unit_select => MenuScreenType.TutorialUnitQuestion,
            _ => MenuScreenType.Home,
        };
        BeginStatus();
    }

    /// <summary>What only new players hear is fetched for them alone.</summary>
    public static async Task LoadSounds()
    {
        const string bundle = AssetBundleNames.TUTORIAL_SOUND_BUNDLE_NAME;
        if (SoundManager.Instance.IsLoadedSoundBundle(bundle)) return;
        await AssetManager.Instance.DownloadAssetBundle(bundle, showDLIndicator: true);
        SoundManager.Instance.LoadSoundBundle(bundle);
    }

    /// <summary>The first live: a song's own cast dances, and the server hears nothing of it.</summary>
    public void StartInGame()
    {
        MasterMusicAll? song = MasterDataManager.Instance.GetMasterMusicAll(MUSIC_ID);
        // Checked before anything is stored: without a first vocal and a first cast, neither boot
        // data nor play mode changes.
        if (song is not { musicVocals: [{ } vocal, ..], musicDanceMembers: [{ } cast, ..] }) throw new InvalidDataException("The first song has nobody who sings and dances");
        UserDataManager.Instance.FreeLiveBootData = new FreeLiveBootData(
            MUSIC_ID, nameof(MusicDifficulty.easy), vocal.id, UserDataManager.Instance.information?.userGamedata?.deck ?? 0, [0, 1, 2, 3, 4], cast);
        EntryPoint.PlayMode = PlayMode.TutorialLive;
        Manager.AddScreen(MenuScreenType.LiveLoading);
        // Marks the live as begun, so that BeginStatus next goes on to the second opening.
        // ChangeStatus resets Seq before it calls StartInGame, so this 1 outlasts the change.
        Seq = 1;
    }

    /// <summary>The menus begin anew, and fetch all that they need.</summary>
    public static void EnterMenus()
    {
        OutGameController.BootData = new OutGameBootData { BootScreenType = MenuScreenType.Home, IsConfirmDownload = false, IsDownloadStartApp = true };
        SceneManager.Instance.RequestScene(SceneManager.Scene.OutGame);
    }

    private void BeginStatus()
    {
        switch (CurrentStatus)
        {
            // The start status counts as well, because the change to opening_1 takes effect only
            // once its report is answered.
            case TutorialStatus.start or TutorialStatus.opening_1:
                ScreenLayerScenario first = PlayOpening(
                    OPENING1_SCENARIO_ID, ScreenLayerScenario.ExitTransitionMode.VelmoTransition,
                    () => ChangeStatus(TutorialStatus.gameplay, executeAPI: true, StartInGame));
                first.ExitSoundPlay = ScreenLayerScenario.ExitSoundPlayMode.Stop;
                break;
            // Must stand before the next case, which also takes gameplay. Seq 0 means that the
            // live has not begun under this manager, so it starts from here.
            case TutorialStatus.gameplay when Seq == 0:
                StartInGame();
                break;
            case TutorialStatus.gameplay or TutorialStatus.opening_2:
                // Whoever comes back in opening_2 has this step noted already and only sees the
                // scene again.
                if (CurrentStatus == TutorialStatus.gameplay) ChangeStatus(TutorialStatus.opening_2, executeAPI: true, null);
                PlayMusic();
                PlayOpening(OPENING2_SCENARIO_ID, ScreenLayerScenario.ExitTransitionMode.WhiteOut, () =>
                {
                    ChangeStatus(TutorialStatus.unit_select, executeAPI: true, null);
                    Manager.ChangeUIScreen(MenuScreenType.TutorialUnitQuestion);
                });
                break;
            case TutorialStatus.unit_select:
                PlayMusic();
                break;
        }
    }

    private static void PlayMusic() => SoundManager.Instance.PlayBGM(BGM_UNIT_SELECT, MusicFadeTime);
}
