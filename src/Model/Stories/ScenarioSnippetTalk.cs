namespace Velmo;

/// <summary>A line, and what happens while it is said.</summary>
public sealed class ScenarioSnippetTalk
{
    /// <summary>The first of them counts as the speaker.</summary>
    public ScenarioSnippetTalkCharacter[] TalkCharacters = [];

    /// <summary>Empty is the speaker's own name.</summary>
    public string WindowDisplayName = "";

    public string Body = "";
    public Tension TalkTention;
    public LipSyncMode LipSync;

    /// <summary>What the times of <see cref="Motions"/> count.</summary>
    public MotionChangeFactor MotionChangeFrom;

    /// <summary>In the order of their times.</summary>
    public ScenarioSnippetTalkMotion[] Motions = [];

    public ScenarioSnippetTalkVoice[] Voices = [];
    public float Speed;
    public int FontSize;
    public bool WhenFinishCloseWindow;
    public bool RequirePlayEffect;
    public int EffectReferenceIdx;
    public bool RequirePlaySound;
    public int SoundReferenceIdx;

    public enum Tension
    {
        Normal = 0,
    }

    /// <summary>What moves the mouth.</summary>
    public enum LipSyncMode
    {
        Text = 0,

        /// <summary>The text where no voice plays.</summary>
        Voice = 1,
        Close = 2,
    }

    public enum MotionChangeFactor
    {
        /// <summary>Letters that can be read.</summary>
        Text = 0,

        /// <summary>Seconds since the line began.</summary>
        PlayTime = 1,
    }
}
