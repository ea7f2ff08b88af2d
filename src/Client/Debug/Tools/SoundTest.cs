using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>Every kind of sound by a button, and a line that says what plays and how loud: many developers have no loudspeaker.</summary>
[Scene("Music, effects and a sound bundle by buttons, and how loud they are")]
public sealed class SoundTest : SceneEntryPoint
{
    private const float Fade = 0.25f;
    private const string Music = "BGM_AREA";
    private const string PushedMusic = "BGM_TITLE";
    private const string StoryMusic = "night_ferry";

    [Part] private readonly CanvasGroup buttons = null!;
    [Part] private readonly Text statusText = null!;
    private uint sePlaybackId;

    private static SoundManager Sound => SoundManager.Instance;

    private static string StoryBundle => AssetBundleNames.GetScenarioBgmName(StoryMusic);

    public void OnClickBGM1() => Sound.PlayBGM(Music, Fade);

    public void OnClickBGM2() => OnClickBGM1();

    public void OnClickBGM3() => Sound.PlayBGM(Music, Fade, isSameBGMRewind: true);

    public void OnClickPushPop() => Sound.PushBGM(PushedMusic, Fade);

    public void OnClickPop() => Sound.PopBGM(Fade);

    public void OnClickSE() => Sound.PlaySEOneShot("SE_DECIDE1");

    public void OnClickFadeSEPlay()
    {
        if (sePlaybackId == 0) sePlaybackId = Sound.PlayEnvironmentSE(SoundDefine.SE_GAUGE_UP, fadeTime: 1, volume: 0.5f);
    }

    public void OnClickFadeSEStop()
    {
        if (sePlaybackId == 0) return;
        Sound.StopEnvironmentSE(fadeTime: 1);
        sePlaybackId = 0;
    }

    public void OnClickLoadAssetBundle() => AssetBundleUtility.DownLoadAssetBundle(
        [StoryBundle],
        static () => Sound.LoadSoundBundleAsync(StoryBundle, static _ => Sound.PlayBGM(StoryMusic, Fade, isSameBGMRewind: true)));

    public void OnClickRemoveAssetBundle() => Sound.UnloadSoundBundle(StoryBundle);

    protected override void OnFirstFrame() => StartRoutine(Open());

    protected override void OnUpdate()
    {
        float level = Sound.BGMPlayer.GetRmslevel();
        string loudness = level > 0 ? (20 * MathF.Log10(level)).ToString("0 dB", CultureInfo.InvariantCulture) : "silent";
        statusText.Content = Sound.IsPlayingBGM ? $"{Sound.GetCurrentBGMName()}, {loudness}" : "No music plays.";
    }

    private IEnumerator Open()
    {
        GameLoop.Current.IsPreparing = true;
        yield return DemoContent.SignIn();
        yield return DemoContent.Fetch(asks: false);
        GameLoop.Current.IsPreparing = false;
        buttons.Interactable = true;
    }
}
