namespace Velmo;

/// <summary>The music of the menus.</summary>
public sealed partial class OutGameController
{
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

    /// <summary>At the first start it may still be in the making: then nothing is heard.</summary>
    public static void PlayTitleMusic(float fadeTime = SoundManager.BGM_CROSSFADE_BASIC_TIME)
    {
        if (!ContentMaking.Has(SoundDefine.BGM_TITLE)) return;
        SoundManager.Instance.Load(SoundDefine.BGM_TITLE, "BGM_TITLE.acb");
        SoundManager.Instance.PlayBGM(SoundDefine.BGM_TITLE, fadeTime);
        SetupBeatSync();
    }

    /// <summary>Without a playlist, what all areas have in common.</summary>
    public static void PlayAreaBGM(MasterAreaPlaylist? playlist) =>
        PlayMenuBGM(AssetBundleNames.GetAreaBGMName(playlist?.assetbundleName ?? "normal_area"), playlist?.bgmName ?? SoundDefine.BGM_AREA);

    /// <summary>Scenes that run without a server have none.</summary>
    public static void PlayMenuBGM(string bundleName, string bgmName)
    {
        if (AssetBundleManager.Instance.IsValid) MusicSelectBGMController.Instance.LoadAndPlayAsync(bundleName, bgmName, isFadeLoop: false);
    }

    /// <summary>Lets strings and people follow the music that plays, if its beat is known.</summary>
    public static void SetupBeatSync()
    {
        int beatsPerMinute = SoundManager.Instance.GetCurrentBGMName() switch
        {
            SoundDefine.BGM_AREA => 160,
            SoundDefine.BGM_TITLE => 100,
            _ => 0,
        };
        if (beatsPerMinute > 0) SoundManager.Instance.StartBPMHandling(beatsPerMinute);
    }
}
