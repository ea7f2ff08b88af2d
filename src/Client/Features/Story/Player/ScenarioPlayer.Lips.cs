/*
 * Opens and closes the mouths of figures during a line, and of a figure that sings while no line
 * is on. Talk calls PrepareLips as a line begins, which gives each speaker's mouth either to the
 * voice or to the letters. With the letters, each half-letter callback sets a level from
 * LipLevels, and lipLevelIndex is the place in that list which the speakers of a line share.
 */
using System.Collections;

namespace Velmo;

/// <content>Mouths: those that a voice moves, and those that go with the letters.</content>
public sealed partial class ScenarioPlayer
{
    /// <summary>Sung vowels are longer than spoken ones.</summary>
    private const float SungLevelTime = 0.09f;

    private int lipLevelIndex;

    private void PrepareLips()
    {
        foreach (ScenarioSnippetTalkCharacter speaker in talk.TalkCharacters)
        {
            bool isEverybody = speaker.Character2dId == Everybody;
            foreach (ScenarioModelView somebody in Named(speaker.Character2dId))
            {
                if (!isEverybody) somebody.SetDrawOrder(ScenarioModelView.DrawOrder.Front);
                SetTalkCharacterLipSyncMode(somebody.Model!.Voice!);
                if (isEverybody) somebody.Model.Voice!.Reset(isBlend: false);
            }
        }
    }

    private void SetTalkCharacterLipSyncMode(Model2DVoice voice)
    {
        // A line meant for the voice goes with the letters when voices are not played, or nothing
        // would move the mouth.
        bool followsVoice = talk.LipSync == ScenarioSnippetTalk.LipSyncMode.Voice && IsPlayVoice;
        voice.LipControlMode = followsVoice ? Model2DVoice.LipMode.SyncVoice : Model2DVoice.LipMode.Manual;
        if (talk.LipSync == ScenarioSnippetTalk.LipSyncMode.Close) voice.Reset(isBlend: true);
    }

    private void OnTalkWindowOnHalfLetter(int characterId, bool isLastLetter)
    {
        // In Close mode the mouths are Manual too, so leaving here is what keeps them shut.
        if (talkingSnippet is null || talk.LipSync == ScenarioSnippetTalk.LipSyncMode.Close) return;
        foreach (ScenarioSnippetTalkCharacter speaker in talk.TalkCharacters)
        {
            if (speaker.Character2dId == Everybody)
            {
                foreach (ScenarioModelView somebody in characters.Values)
                    if (somebody.CurrentDisplayStatus == ScenarioModelView.DisplayStatus.Appear) MoveLips(somebody, isLastLetter);
                TurnLips();
            }
            else if (characters.TryGetValue(speaker.Character2dId, out ScenarioModelView? speaking))
            {
                // Turning before the move gives two named speakers different levels: from index 0
                // the first takes 1 and the second the one after it.
                if (!isLastLetter) TurnLips();
                MoveLips(speaking, isLastLetter);
            }
        }
    }

    private void MoveLips(ScenarioModelView somebody, bool isLastLetter)
    {
        Model2DVoice voice = somebody.Model!.Voice!;
        // A mouth in SyncVoice belongs to the voice, and letters must not write over it.
        if (voice.LipControlMode != Model2DVoice.LipMode.Manual) return;
        if (isLastLetter) voice.Reset(isBlend: true);
        else voice.SetValue(LipLevels[lipLevelIndex]);
    }

    /// <summary>Whoever sings to the music has neither letters nor a voice of their own to open the mouth for. The next line ends it.</summary>
    private IEnumerator SingAlong(ScenarioModelView singer)
    {
        Model2DVoice voice = singer.Model!.Voice!;
        voice.LipControlMode = Model2DVoice.LipMode.Manual;
        // Counts by itself, so that lipLevelIndex stays with the letters.
        for (int i = 0; talkingSnippet is null && singer.IsAlive(); i = (i + 1) % LipLevels.Length)
        {
            voice.SetValue(LipLevels[i]);
            yield return Wait.Seconds(SungLevelTime);
        }

        voice.Reset(isBlend: true);
    }

    private void TurnLips() => lipLevelIndex = (lipLevelIndex + 1) % LipLevels.Length;
}
