/*
 * Plays music, effects and a downloaded sound bundle by buttons, and shows on two lines what plays
 * and how loud it is. OnFirstFrame gives the effect players an analyzer and another route, listens
 * to the sound manager and starts Open, which loads the sounds and then lets the buttons be
 * pressed. Hear notes the latest effect by its cue, and OnUpdate keeps the highest level measured
 * since. The players belong to the sound manager, so OnDestroyed puts back what was changed on
 * them.
 */
using System.Collections;

namespace Velmo;

/// <summary>Every kind of sound by a button, and lines that say what plays and how loud.</summary>
[Scene("Music, effects and a sound bundle by buttons, and how loud they are")]
public sealed class SoundTest : SceneEntryPoint
{
    private const float Fade = 0.25f;
    private const string Music = "BGM_AREA";
    private const string PushedMusic = "BGM_TITLE";
    private const string StoryMusic = "night_ferry";

    [Part] private readonly CanvasGroup buttons = null!;
    [Part] private readonly Text musicText = null!;
    [Part] private readonly Text effectText = null!;
    /// <summary>
    /// Zero while no environment effect was started from here. Any other number makes
    /// OnClickFadeSEPlay do nothing until OnClickFadeSEStop sets it back.
    /// </summary>
    private uint sePlaybackId;
    private AudioPlayer[] effectPlayers = [];
    /// <summary>
    /// The routes from before the test, in the order of effectPlayers, so that OnDestroyed can
    /// return them by the same index.
    /// </summary>
    private AudioRoute[] routes = [];
    private string effect = "";

    /// <summary>Most effects are over before one could read how loud they are.</summary>
    private float loudest;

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

    /// <summary>
    /// Each step waits in the callback of the one before: the bundle must be downloaded before it
    /// is loaded, and loaded before its music can play.
    /// </summary>
    public void OnClickLoadAssetBundle() => AssetBundleUtility.DownLoadAssetBundle(
        [StoryBundle],
        static () => Sound.LoadSoundBundleAsync(StoryBundle, static _ => Sound.PlayBGM(StoryMusic, Fade, isSameBGMRewind: true)));

    public void OnClickRemoveAssetBundle() => Sound.UnloadSoundBundle(StoryBundle);

    protected override void OnFirstFrame()
    {
        const int players = 4;
        effectPlayers = [.. Enumerable.Range(0, players).Select(static i => Sound.GetPlayer($"{typeof(SEPlayer).FullName}{i}"))];
        routes = Array.ConvertAll(effectPlayers, static it => it.Route);
        foreach (AudioPlayer player in effectPlayers) (player.Analyzer, player.Route) = (new AudioAnalyzer(), AudioRoute.Steady); // The quick one cannot be measured.
        Sound.Asked += Hear;
        StartRoutine(Open());
    }

    protected override void OnUpdate()
    {
        // The levels 0.1, 0.4 and 0.2 in three frames leave 0.4 here. Hear sets it back to zero,
        // or a quiet effect would show the peak of a louder one before it.
        loudest = MathF.Max(loudest, effectPlayers.Max(static it => it.Analyzer!.Rms));
        musicText.Content = Sound.IsPlayingBGM ? $"{Sound.GetCurrentBGMName()}, {Loudness.Describe(Sound.BGMPlayer.GetRmslevel())}" : "No music plays.";
        effectText.Content = effect.Length > 0 ? $"{effect}, {Loudness.Describe(loudest)} at its loudest" : "No effect was played.";
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The manager may be gone before this scene, and then there is nothing left to unsubscribe
        // from or to give back.
        if (!SoundManager.ExistsInstance) return;
        Sound.Asked -= Hear;
        for (int i = 0; i < effectPlayers.Length; i++) (effectPlayers[i].Analyzer, effectPlayers[i].Route) = (null, routes[i]);
    }

    private void Hear(string cue)
    {
        // Cues that do not begin with "SE_" leave the line as it is. The same effect asked for
        // again begins a new peak.
        if (cue.StartsWith("SE_", StringComparison.Ordinal)) (effect, loudest) = (cue, 0);
    }

    private IEnumerator Open()
    {
        GameLoop.Current.IsPreparing = true;
        yield return DemoContent.SignIn();
        string[] bundles = ["sound/menu/menu_common", AssetBundleNames.GetAreaBGMName("normal_area")];
        yield return DemoContent.Fetch(asks: false, [.. bundles]);
        foreach (string bundle in bundles) Sound.LoadSoundBundle(bundle);
        Sound.Load(PushedMusic, $"{PushedMusic}.acb");
        GameLoop.Current.IsPreparing = false;
        buttons.Interactable = true;
    }
}
