/*
 * Plays one line of talk from its delay until the reader has finished it. Talk stops what the last
 * line left running, stores the new line in the shared fields, prepares mouths and voices, then
 * starts the window. From there the window's callbacks drive motions and lips, and
 * OnFinishTalkWindow clears talkingSnippet, which ends the waiting loop in Talk. Motions are taken
 * in order through talkPlayMotionIndex, by the number of visible letters or by the clock.
 */
using System.Collections;

namespace Velmo;

/// <content>Lines, and the faces, hands and voices that go with them.</content>
public sealed partial class ScenarioPlayer
{
    /// <summary>In place of somebody: all who are there.</summary>
    private const int Everybody = ScenarioSnippetTalkCharacter.RESERVED_CHARACTER_ID_ALL;

    /// <summary>
    /// Null between lines. The field talk keeps the last line after its end, so this one tells
    /// whether a line is going on.
    /// </summary>
    private ScenarioSnippet? talkingSnippet;
    private ScenarioSnippetTalk talk = new();
    private int talkPlayMotionIndex;
    private int finishedLines;
    /// <summary>
    /// Kept apart from the window because a voice can be over before the window has received the
    /// line; Talk hands the value on after SetWordsInfo.
    /// </summary>
    private bool isVoiceOver;

    /// <summary>What only happens while a line lasts: movements by the clock, its effect, its sound.</summary>
    private Routine?[] besideTalk = [];

    private IEnumerable<ScenarioModelView> Present => characters.Values.Where(static it => it.CurrentDisplayStatus == ScenarioModelView.DisplayStatus.Appear);

    /// <summary>Lasts until the reader has read it, or until another line takes its place.</summary>
    private IEnumerator Talk(ScenarioSnippet snippet, ScenarioSnippetTalk line)
    {
        yield return WaitDelaySnippet(snippet, enableTapSkip: false);
        // Must come before the fields change, or clock motions of the old line would go on with
        // the new line's list.
        StopBesideTalk();
        (talkingSnippet, talk, talkPlayMotionIndex, lipLevelIndex) = (snippet, line, 0, 0);
        PrepareLips();
        string voiceId = IsPlayVoice ? PlayVoices() : "";
        talkWindow.SetWordsInfo(
            line.TalkCharacters.ElementAtOrDefault(0)?.Character2dId ?? 0, line.WindowDisplayName, WithPlayerName(line.Body), voiceId,
            TalkWindow.EmotionType.Normal, OnFinishTalkWindow, OnTalkWindowOnLetter, OnTalkWindowOnHalfLetter, line.WhenFinishCloseWindow);
        talkWindow.IsFinishVoice = isVoiceOver;
        // Motions for moment 0 start before the first letter, whether the rest go by letters or by
        // the clock.
        if (!IsFast) PlayMotionsAt(0);
        besideTalk =
        [
            !IsFast && line.MotionChangeFrom == ScenarioSnippetTalk.MotionChangeFactor.PlayTime ? StartRoutine(TalkMotionChangeSyncVoiceTime()) : null,
            line.RequirePlayEffect && CurrentSceneData.SpecialEffectData.ElementAtOrDefault(line.EffectReferenceIdx) is { } effect
                ? StartRoutine(After(effect.Duration, () => PlayScenarioEffect(snippet, effect))) : null,
            line.RequirePlaySound && CurrentSceneData.SoundData.ElementAtOrDefault(line.SoundReferenceIdx) is { } sound
                ? StartRoutine(After(sound.Duration, () => SoundManager.Instance.PlaySEOneShot(sound.Se))) : null,
        ];
        talkWindow.Play();
        // A line that begins while the old ones are being read is held until the log closes.
        talkWindow.IsPause = talkLogWindow.IsOpen;
        while (talkingSnippet == snippet) yield return null;
    }

    /// <summary>Texts of stories name the player without knowing the name.</summary>
    private static string WithPlayerName(string text)
    {
        if (!text.Contains(REPLACE_CODE_USERNAME, StringComparison.Ordinal)) return text;
        // A player without data or with an empty name gets the default word.
        string? name = UserDataManager.Instance.information?.userGamedata?.name;
        return text.Replace(REPLACE_CODE_USERNAME, string.IsNullOrEmpty(name) ? WordingManager.Get("WORD_DEFAULT_USER_NAME") : name, StringComparison.Ordinal);
    }

    /// <summary>
    /// Waits with WaitTime, so neither taps nor fast reading bring the action forward; only
    /// StopBesideTalk prevents it.
    /// </summary>
    private static IEnumerator After(float seconds, Action action)
    {
        yield return WaitTime(seconds);
        action();
    }

    /// <summary>
    /// An empty name blends the present face away, the default expression's name leaves it as it
    /// is, and any other name replaces it.
    /// </summary>
    private static void ChangeModelFacial(ScenarioModel model, string facialName)
    {
        if (facialName.Length == 0) model.RemoveFacial(ScenarioModel.FACIAL_MOTION_BLEND_TIME);
        else if (facialName != DEFAULT_EXPRESSION_NAME) model.ChangeFacial(facialName);
    }

    /// <summary>
    /// Everybody means only those now visible, while an id finds its figure even when hidden. An
    /// unknown id gives an empty sequence, not an error.
    /// </summary>
    private IEnumerable<ScenarioModelView> Named(int character) =>
        character == Everybody ? Present : characters.TryGetValue(character, out ScenarioModelView? one) ? [one] : [];

    /// <summary>Of several voices the last is heard. Who reads fast hears none.</summary>
    /// <returns>For which voice the window waits.</returns>
    private string PlayVoices()
    {
        string heard = "";
        // In fast reading no voice starts and no finish will be reported, so the voice counts as
        // over from the beginning.
        isVoiceOver = IsFast;
        try
        {
            foreach (ScenarioSnippetTalkVoice voice in talk.Voices.Where(static it => it.VoiceId.Length > 0))
            {
                if (!IsFast) PlayVoice(voice);
                heard = voice.VoiceId;
            }
        }
        catch (Exception exception)
        {
            // A failure drops the voices that follow, but the line itself is still shown.
            LogUtility.LogError("なんらかの理由によりボイスを再生できない Exception:{0}", exception.Message);
        }

        return heard;
    }

    private void PlayVoice(ScenarioSnippetTalkVoice voice)
    {
        if (voice.Character2dId == 0)
        {
            // An id of 0 counts as nothing started, so the end is reported by hand; otherwise the
            // window would wait for a voice that never ends.
            if (SoundManager.Instance.PlayVoice(voice.VoiceId, voice.Volume, onFinish: OnFinishVoice) == 0) OnFinishVoice();
            return;
        }

        // Stops the voice before it, which is why only the last of several figures' voices
        // remains.
        SoundManager.Instance.StopVoiceAll();
        Model2DVoice[] mouths = [.. Named(voice.Character2dId).Select(static it => it.Model!.Voice!)];
        if (mouths.Length == 0) throw new InvalidOperationException($"{voice.Character2dId} is not there");
        // The first mouth plays the sound and alone reports the end. It must start first, because
        // the others follow its analyzer and playback.
        mouths[0].Play(voice.VoiceId, voice.Volume, OnFinishVoice);
        foreach (Model2DVoice mouth in mouths.Skip(1))
            mouth.PlayReference(mouths[0].CurrentAnalyzer, mouths[0].CurrentPlayback, () => mouth.Reset(isBlend: true));
    }

    private void OnFinishVoice() => talkWindow.IsFinishVoice = isVoiceOver = true;

    /// <summary>All that belong to this moment. Those of moments that a tap has skipped are dropped, with all that follow them.</summary>
    private void PlayMotionsAt(float time)
    {
        while (talkPlayMotionIndex < talk.Motions.Length && talk.Motions[talkPlayMotionIndex].TimingSyncValue == time) PlayNextMotion();
    }

    private void PlayNextMotion()
    {
        // The index moves on before the figure is looked up, so a motion for somebody absent is
        // used up. Otherwise the loop in PlayMotionsAt would never end.
        ScenarioSnippetTalkMotion motion = talk.Motions[talkPlayMotionIndex++];
        if (!characters.TryGetValue(motion.Character2dId, out ScenarioModelView? somebody)) return;
        if (motion.MotionName.Length > 0) somebody.Model!.ChangeMotion(motion.MotionName);
        ChangeModelFacial(somebody.Model!, motion.FacialName);
    }

    /// <summary>One movement a frame at most.</summary>
    private IEnumerator TalkMotionChangeSyncVoiceTime()
    {
        // Only the next motion is compared, so the times should ascend: with 2 before 1, the
        // second waits until after 2 seconds. Two motions at the same time play in successive
        // frames.
        for (float time = 0; talkPlayMotionIndex < talk.Motions.Length;)
        {
            time += Time.DeltaTime;
            if (time >= talk.Motions[talkPlayMotionIndex].TimingSyncValue) PlayNextMotion();
            yield return null;
        }
    }

    private void OnTalkWindowOnLetter(int characterId, bool isLastLetter)
    {
        if (talkingSnippet is not null && talk.MotionChangeFrom == ScenarioSnippetTalk.MotionChangeFactor.Text) PlayMotionsAt(talkWindow.VisibleLength);
    }

    private void OnFinishTalkWindow()
    {
        HidePlaceInfo();
        // A call when no line is on must not count another finished line.
        if (talkingSnippet is null) return;
        // Makes each ChangeMotion still in its delay give up.
        finishedLines++;
        StopBesideTalk();
        if (IsPlayVoice) SoundManager.Instance.StopVoiceAll();
        talkingSnippet = null;
    }

    private void StopBesideTalk()
    {
        // Entries are null where the line asked for no such thing.
        foreach (Routine? one in besideTalk) StopRoutine(one);
        besideTalk = [];
    }
}
