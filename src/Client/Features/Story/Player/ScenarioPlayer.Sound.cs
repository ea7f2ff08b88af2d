using System.Collections;

namespace Velmo;

/// <content>Music and sounds.</content>
public sealed partial class ScenarioPlayer
{
    /// <summary>The music of all stories has one pace, to which people wait and the mark at a line's end beats.</summary>
    private const int BeatsPerMinute = 96;

    /// <summary>The music that plays may be the story's.</summary>
    public bool HasChangedMusic { get; set; }

    /// <summary>What was heard before the story lies below its own music and comes back afterwards.</summary>
    private void PlayBgm(string bgmName, float fadeTime)
    {
        SoundManager sounds = SoundManager.Instance;
        HasChangedMusic = true;
        bool interrupts = sounds.GetCurrentBGMStack() == 0 && sounds.GetCurrentBGMName().Length > 0;
        uint id = interrupts ? sounds.PushBGM(bgmName, fadeTime, isSameBGMRewind: true) : sounds.PlayBGM(bgmName, fadeTime, isSameBGMRewind: true);
        if (id != 0) sounds.StartBPMHandling(BeatsPerMinute);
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
