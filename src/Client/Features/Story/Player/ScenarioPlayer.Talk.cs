using System.Collections;

namespace Velmo;

/// <content>Lines, and the faces, hands, lips and voices that go with them.</content>
public sealed partial class ScenarioPlayer
{
    /// <summary>In place of somebody: all who are there.</summary>
    private const int Everybody = ScenarioSnippetTalkCharacter.RESERVED_CHARACTER_ID_ALL;

    private ScenarioSnippet? talkingSnippet;
    private ScenarioSnippetTalk talk = new();
    private int talkPlayMotionIndex;
    private int lipLevelIndex;

    /// <summary>What only happens while a line lasts: movements by the clock, its effect, its sound.</summary>
    private Routine?[] besideTalk = [];

    private IEnumerable<ScenarioModelView> Present => characters.Values.Where(static it => it.CurrentDisplayStatus == ScenarioModelView.DisplayStatus.Appear);

    /// <summary>Lasts until the reader has read it, or until another line takes its place.</summary>
    private IEnumerator Talk(ScenarioSnippet snippet, ScenarioSnippetTalk line)
    {
        yield return WaitDelaySnippet(snippet, enableTapSkip: false);
        StopBesideTalk();
        (talkingSnippet, talk, talkPlayMotionIndex, lipLevelIndex) = (snippet, line, 0, 0);
        PrepareLips();
        string voiceId = "";
        if (IsPlayVoice) Safely.Run(() => voiceId = PlayVoices());
        talkWindow.SetWordsInfo(
            line.TalkCharacters.ElementAtOrDefault(0)?.Character2dId ?? 0, line.WindowDisplayName, WithPlayerName(line.Body), voiceId,
            TalkWindow.EmotionType.Normal, OnFinishTalkWindow, OnTalkWindowOnLetter, OnTalkWindowOnHalfLetter, line.WhenFinishCloseWindow);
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
        yield return Wait.Until(() => talkingSnippet != snippet);
    }

    /// <summary>Texts of stories name the player without knowing the name.</summary>
    private static string WithPlayerName(string text) =>
        UserDataManager.Instance.information?.userGamedata?.name is { } name ? text.Replace(REPLACE_CODE_USERNAME, name, StringComparison.Ordinal) : text;

    private static IEnumerator After(float seconds, Action action)
    {
        yield return WaitTime(seconds);
        action();
    }

    private static void ChangeModelFacial(ScenarioModel model, string facialName)
    {
        if (facialName.Length == 0) model.RemoveFacial(ScenarioModel.FACIAL_MOTION_BLEND_TIME);
        else if (facialName != DEFAULT_EXPRESSION_NAME) model.ChangeFacial(facialName);
    }

    private IEnumerable<ScenarioModelView> Named(int character) =>
        character == Everybody ? Present : characters.TryGetValue(character, out ScenarioModelView? one) ? [one] : [];

    private void PrepareLips()
    {
        foreach (ScenarioSnippetTalkCharacter speaker in talk.TalkCharacters)
        {
            foreach (ScenarioModelView somebody in Named(speaker.Character2dId))
            {
                if (speaker.Character2dId != Everybody) somebody.SetDrawOrder(ScenarioModelView.DrawOrder.Front);
                SetTalkCharacterLipSyncMode(somebody.Model!.Voice!);
            }
        }
    }

    private void SetTalkCharacterLipSyncMode(Model2DVoice voice)
    {
        bool followsVoice = talk.LipSync == ScenarioSnippetTalk.LipSyncMode.Voice && IsPlayVoice;
        voice.LipControlMode = followsVoice ? Model2DVoice.LipMode.SyncVoice : Model2DVoice.LipMode.Manual;
        if (talk.LipSync == ScenarioSnippetTalk.LipSyncMode.Close) voice.Reset(isBlend: true);
    }

    /// <summary>Of several voices the last is heard. Who reads fast hears none.</summary>
    /// <returns>For which voice the window waits.</returns>
    private string PlayVoices()
    {
        string heard = "";
        foreach (ScenarioSnippetTalkVoice voice in talk.Voices.Where(static it => it.VoiceId.Length > 0))
        {
            heard = voice.VoiceId;
            if (IsFast) continue;
            if (voice.Character2dId == 0)
            {
                SoundManager.Instance.PlayVoice(voice.VoiceId, voice.Volume, onFinish: OnFinishVoice);
                continue;
            }

            SoundManager.Instance.StopVoiceAll();
            Model2DVoice? first = null;
            foreach (Model2DVoice mouth in Named(voice.Character2dId).Select(static it => it.Model!.Voice!))
            {
                if (first is null) (first = mouth).Play(voice.VoiceId, voice.Volume, OnFinishVoice);
                else mouth.PlayReference(first.CurrentAnalyzer, first.CurrentPlayback, () => mouth.Reset(isBlend: true));
            }
        }

        return heard;
    }

    private void OnFinishVoice() => talkWindow.IsFinishVoice = true;

    /// <summary>All that are due by now.</summary>
    private void PlayMotionsAt(float time)
    {
        while (talkPlayMotionIndex < talk.Motions.Length && talk.Motions[talkPlayMotionIndex].TimingSyncValue <= time) PlayNextMotion();
    }

    private void PlayNextMotion()
    {
        ScenarioSnippetTalkMotion motion = talk.Motions[talkPlayMotionIndex++];
        if (!characters.TryGetValue(motion.Character2dId, out ScenarioModelView? somebody)) return;
        if (motion.MotionName.Length > 0) somebody.Model!.ChangeMotion(motion.MotionName);
        ChangeModelFacial(somebody.Model!, motion.FacialName);
    }

    /// <summary>One movement a frame at most.</summary>
    private IEnumerator TalkMotionChangeSyncVoiceTime()
    {
        for (float time = 0; talkPlayMotionIndex < talk.Motions.Length;)
        {
            time += Time.DeltaTime;
            if (time >= talk.Motions[talkPlayMotionIndex].TimingSyncValue) PlayNextMotion();
            yield return null;
        }
    }

    private void OnTalkWindowOnLetter(int characterId, bool isLastLetter)
    {
        if (talkingSnippet is not null && talk.MotionChangeFrom == ScenarioSnippetTalk.MotionChangeFactor.Text && !IsFast)
            PlayMotionsAt(talkWindow.GetVisibleWords().Length);
    }

    /// <summary>Lips that no voice moves go with the letters.</summary>
    private void OnTalkWindowOnHalfLetter(int characterId, bool isLastLetter)
    {
        if (talkingSnippet is null || talk.LipSync == ScenarioSnippetTalk.LipSyncMode.Close) return;
        foreach (ScenarioSnippetTalkCharacter speaker in talk.TalkCharacters)
        {
            if (speaker.Character2dId != Everybody && !isLastLetter) TurnLips();
            foreach (ScenarioModelView somebody in Named(speaker.Character2dId))
            {
                Model2DVoice voice = somebody.Model!.Voice!;
                if (voice.LipControlMode != Model2DVoice.LipMode.Manual) continue;
                if (isLastLetter) voice.Reset(isBlend: true);
                else voice.SetValue(LipLevels[lipLevelIndex]);
            }

            if (speaker.Character2dId == Everybody) TurnLips();
        }
    }

    private void TurnLips() => lipLevelIndex = (lipLevelIndex + 1) % LipLevels.Length;

    private void OnFinishTalkWindow()
    {
        HidePlaceInfo();
        if (talkingSnippet is null) return;
        StopBesideTalk();
        if (IsPlayVoice) SoundManager.Instance.StopVoiceAll();
        talkingSnippet = null;
    }

    private void StopBesideTalk()
    {
        foreach (Routine? one in besideTalk) StopRoutine(one);
        besideTalk = [];
    }
}
