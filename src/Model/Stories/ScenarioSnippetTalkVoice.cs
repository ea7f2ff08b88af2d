namespace Velmo;

/// <summary>What is heard of a line.</summary>
public sealed class ScenarioSnippetTalkVoice
{
    /// <summary>0 for a voice that nobody there has.</summary>
    public int Character2dId;

    public string VoiceId = "";
    public float Volume = 1;
}
