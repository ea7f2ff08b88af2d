using System.Collections;

namespace Velmo;

/// <content>Music and sounds.</content>
public sealed partial class ScenarioPlayer
{
    /// <summary>What was heard before the story lies below its own music and comes back afterwards.</summary>
    private static void PlayBgm(string bgmName, float fadeTime)
    {
        SoundManager sounds = SoundManager.Instance;
        if (sounds.GetCurrentBGMStack() == 0 && sounds.GetCurrentBGMName().Length > 0) sounds.PushBGM(bgmName, fadeTime, isSameBGMRewind: true);
        else sounds.PlayBGM(bgmName, fadeTime, isSameBGMRewind: true);
    }

    private IEnumerator PlaySound(ScenarioSnippet snippet, ScenarioSnippetSound sound)
    {
        yield return WaitDelaySnippet(snippet, enableTapSkip: true);
        if (sound.Bgm.Length > 0) PlayBgm(sound.Bgm, sound.Duration == 0 ? SoundManager.BGM_CROSSFADE_BASIC_TIME : sound.Duration);
        if (sound.Se.Length > 0 && !(inputtedWaitSkip && snippet.Delay > 0)) StartRoutine(PlaySe(sound));
    }

    private IEnumerator PlaySe(ScenarioSnippetSound sound)
    {
        inputtedWaitSkip = false;
        yield return WaitDelay(sound.Duration, enableTapSkip: true);
        SoundManager.Instance.PlaySEOneShot(sound.Se);
    }
}
