namespace Velmo;

/// <summary>Other music, or a sound.</summary>
public sealed class ScenarioSnippetSound
{
    public SoundPlayMode PlayMode;
    public string Bgm = "";
    public string Se = "";
    public float Volume = 1;

    /// <summary>In which the sound lies.</summary>
    public string SeBundleName = "";

    /// <summary>Seconds in which music changes, or until a sound comes.</summary>
    public float Duration;

    public enum SoundPlayMode
    {
        CrossFade = 0,
        Stack = 1,
    }
}
