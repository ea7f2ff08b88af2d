namespace Velmo;

/// <content>Mouths: those that a voice moves, and those that go with the letters.</content>
public sealed partial class ScenarioPlayer
{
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
        bool followsVoice = talk.LipSync == ScenarioSnippetTalk.LipSyncMode.Voice && IsPlayVoice;
        voice.LipControlMode = followsVoice ? Model2DVoice.LipMode.SyncVoice : Model2DVoice.LipMode.Manual;
        if (talk.LipSync == ScenarioSnippetTalk.LipSyncMode.Close) voice.Reset(isBlend: true);
    }

    private void OnTalkWindowOnHalfLetter(int characterId, bool isLastLetter)
    {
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
                if (!isLastLetter) TurnLips();
                MoveLips(speaking, isLastLetter);
            }
        }
    }

    private void MoveLips(ScenarioModelView somebody, bool isLastLetter)
    {
        Model2DVoice voice = somebody.Model!.Voice!;
        if (voice.LipControlMode != Model2DVoice.LipMode.Manual) return;
        if (isLastLetter) voice.Reset(isBlend: true);
        else voice.SetValue(LipLevels[lipLevelIndex]);
    }

    private void TurnLips() => lipLevelIndex = (lipLevelIndex + 1) % LipLevels.Length;
}
