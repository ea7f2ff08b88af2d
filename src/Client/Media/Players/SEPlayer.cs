namespace Velmo;

/// <summary>Sound effects. Each use has a player of its own, which may sound many cues at once.</summary>
public sealed class SEPlayer : CriPlayer
{
    private const int PLAYER_SIZE = 4;

    private readonly AudioPlayer ingamePlayer;
    private readonly AudioPlayer normalPlayer;
    private readonly AudioPlayer fadePlayer;
    private readonly AudioPlayer vrPlayer;

    public SEPlayer(SoundManager.AddPlayerHandler addPlayer, int playbackPoolSize)
        : base(addPlayer, typeof(SEPlayer).FullName!, PLAYER_SIZE, playbackPoolSize)
    {
        (ingamePlayer, normalPlayer, fadePlayer, vrPlayer) = (Players[0], Players[1], Players[2], Players[3]);
        // What answers the hand is heard at once.
        ingamePlayer.Route = AudioRoute.Quick;
        normalPlayer.Route = AudioRoute.Quick;
        fadePlayer.HasFader = true;
    }

    public uint Play(string cueName, float volume = 1, float startTime = 0) =>
        Remember(PlayCore(normalPlayer, cueName, PlayerVolume * volume, startTime));

    /// <summary>The sounds of buttons, which take what the player has, stay as loud as they are.</summary>
    public uint PlayFixedVolume(string cueName, float volume = 1, float startTime = 0)
    {
        uint id = Remember(PlayCore(normalPlayer, cueName, volume, startTime));
        normalPlayer.Volume = PlayerVolume;
        return id;
    }

    public void PlayOneShot(string cueName) => PlayCoreSimple(normalPlayer, cueName);

    /// <summary>A sound of the surroundings: repeats until <see cref="StopFade"/>.</summary>
    public uint PlayFade(string cueName, float fadeTime = 0.25f, float volume = 1) =>
        Remember(PlayCoreFade(fadePlayer, cueName, fadeTime, PlayerVolume * volume, 0));

    public void StopFade(float fadeTime = 0.25f) => StopCoreFade(fadePlayer, fadeTime);

    public uint PlayForIngame(string cueName, float volume = 1, float startTime = 0) =>
        Remember(PlayCore(ingamePlayer, cueName, PlayerVolume * volume, startTime));

    public void PlayOneShotForIngame(string cueName) => PlayCoreSimple(ingamePlayer, cueName);

    public uint PlayForVirtualLive(string cueName, float volume = 1, float startTime = 0) =>
        Remember(PlayCore(vrPlayer, cueName, PlayerVolume * volume, startTime));

    public void PlayOneShotForVirtualLive(string cueName, float startTime = 0) => PlayCoreSimple(vrPlayer, cueName, startTime);

    public void UpdateVirtualLiveAisac(string controlName, float value)
    {
        vrPlayer.SetControl(controlName, value);
        vrPlayer.Apply();
    }

    public void PauseIngame() => ingamePlayer.Pause();

    public void ResumeIngame() => ingamePlayer.Resume();

    public void StopIngame() => ingamePlayer.Stop();

    public void PauseVirtualLive() => vrPlayer.Pause();

    /// <inheritdoc cref="AudioPlayer.ResumeAfter"/>
    public void ResumeVirtualLive(double seconds) => vrPlayer.ResumeAfter(seconds);

    /// <summary>The surroundings alone: sounds of buttons go on.</summary>
    public void Pause() => fadePlayer.Pause();

    public void Resume() => fadePlayer.Resume();
}
