namespace Velmo;

/// <summary>The music of the menus.</summary>
public sealed partial class OutGameController
{
    private const int AreaBeatsPerMinute = 160, TitleBeatsPerMinute = 100;

    public static void PlayBgm(OutGameBgmType type)
    {
        switch (type)
        {
            case OutGameBgmType.Area: PlayTitleMusic(); break;
            case OutGameBgmType.LiveResult: Play("live_result", SoundDefine.BGM_LIVE_RESULT); break;
            case OutGameBgmType.Gacha: Play("gacha", SoundDefine.BGM_GACHA); break;
            case OutGameBgmType.GachaFirstHalf: Play("gacha_scene", SoundDefine.BGM_GACHA1); break;
            case OutGameBgmType.GachaLatterHalf: Play("gacha_scene", SoundDefine.BGM_GACHA2); break;
            case OutGameBgmType.MultiLiveMatching: Play("multi_live", SoundDefine.BGM_MULTI_LIVE_MATCHING); break;
            case OutGameBgmType.LoginBonus: Play("login_bonus", SoundDefine.BGM_LOGIN_BONUS); break;
            default: PlayAreaBGM(null); break;
        }

        static void Play(string bundle, string bgmName) => PlayMenuBGM(AssetBundleNames.GetMenuBGMName(bundle), bgmName);
    }

    /// <summary>With its beat, which strings and people follow. At the first start it may still be in the making: then nothing is heard.</summary>
    public static void PlayTitleMusic(float fadeTime = SoundManager.BGM_CROSSFADE_BASIC_TIME)
    {
        if (!ContentMaking.Has(SoundDefine.BGM_TITLE)) return;
        SoundManager sounds = SoundManager.Instance;
        sounds.Load(SoundDefine.BGM_TITLE, "BGM_TITLE.acb");
        if (sounds.PlayBGM(SoundDefine.BGM_TITLE, fadeTime) != 0) sounds.StartBPMHandling(TitleBeatsPerMinute);
    }

    /// <summary>Without a playlist, what all areas have in common.</summary>
    public static void PlayAreaBGM(MasterAreaPlaylist? playlist) =>
        PlayMenuBGM(AssetBundleNames.GetAreaBGMName(playlist?.assetbundleName ?? "normal_area"), playlist?.bgmName ?? SoundDefine.BGM_AREA);

    /// <summary>Scenes that run without a server have none.</summary>
    public static void PlayMenuBGM(string bundleName, string bgmName)
    {
        if (AssetBundleManager.Instance.IsValid) MusicSelectBGMController.Instance.LoadAndPlayAsync(bundleName, bgmName, isFadeLoop: false);
    }

    /// <summary>Lets whatever moves in an area follow its music.</summary>
    public static void SetupBeatSync()
    {
        if (SoundManager.Instance.GetCurrentBGMName() == SoundDefine.BGM_AREA) SoundManager.Instance.StartBPMHandling(AreaBeatsPerMinute);
    }
}
