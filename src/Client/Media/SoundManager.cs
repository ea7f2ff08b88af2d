using Kt;
using Velmo.Engine;

namespace Velmo;

/// <summary>Plays music, sounds and voices by the names of their cues. As long as it has no sounds, it is silent.</summary>
public sealed class SoundManager : SingletonComponent<SoundManager>
{
    private uint lastId;

    /// <summary>A sound was asked for.</summary>
    public event Action<string>? Asked;

    public void PlaySEOneShot(string cueName) => Asked?.Invoke(cueName);

    /// <param name="onPlay">Gets what measures the voice: for lips.</param>
    public uint PlayVoice(string cueName, float volume = 1, Action<AudioAnalyzer>? onPlay = null, Action? onFinish = null)
    {
        Asked?.Invoke(cueName);
        onFinish?.Invoke();
        return ++lastId;
    }

    /// <summary>Whether its sounds can be played now.</summary>
    public bool LoadSoundBundle(string bundleName, bool unloadAssetLoader = true) => false;

    /// <summary>Starts a sound that goes on until it is stopped by the number that comes back.</summary>
    public uint PlayEnvironmentSE(string cueName, float fadeTime, float volume)
    {
        Asked?.Invoke(cueName);
        return ++lastId;
    }

    public void StopEnvironmentSE(float fadeTime)
    {
    }

    public void StopSE(uint id)
    {
    }
}
