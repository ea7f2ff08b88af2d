namespace Velmo;

public sealed partial class SoundManager
{
    public float Interval1Beat => BGMPlayer.Interval1Beat * 0.001f;

    public float Interval2Beat => BGMPlayer.Interval2Beat * 0.001f;

    public float Interval4Beat => BGMPlayer.Interval4Beat * 0.001f;

    public float Interval8Beat => BGMPlayer.Interval8Beat * 0.001f;

    /// <inheritdoc cref="BGMPlayer.HeardBeats"/>
    public double? HeardBeats => BGMPlayer.HeardBeats;

    /// <param name="isSameBGMRewind">False: music that plays already goes on, and the answer is 0.</param>
    public uint PlayBGM(string cueName, float fadeTime = BGM_CROSSFADE_BASIC_TIME, bool isSameBGMRewind = false, Action? callback = null) =>
        Begins(cueName, isSameBGMRewind) ? Track(BGMPlayer.PlayCrossFade(0, cueName, fadeTime, 0), callback) : 0;

    /// <summary>Ends softly at each end of its pass and begins anew.</summary>
    /// <inheritdoc cref="PlayBGM"/>
    public uint PlayBGMFadeLoop(
        string cueName, float loopFadeTime = 0.5f, float crossFadeTime = BGM_CROSSFADE_BASIC_TIME, bool isSameBGMRewind = false,
        Action? callback = null)
    {
        uint id = PlayBGM(cueName, crossFadeTime, isSameBGMRewind, callback);
        if (id != 0) BGMPlayer.StartFadeLoop(0, loopFadeTime);
        return id;
    }

    /// <summary>Interrupts the music, which comes back where it was with <see cref="PopBGM"/>.</summary>
    /// <inheritdoc cref="PlayBGM"/>
    public uint PushBGM(string cueName, float fadeTime = BGM_CROSSFADE_BASIC_TIME, bool isSameBGMRewind = false, Action? callback = null) =>
        Begins(cueName, isSameBGMRewind) ? Track(BGMPlayer.PushPlay(0, cueName, fadeTime, 0), callback) : 0;

    /// <summary>Interrupts the music by a piece that has an end: it fades out towards it and begins anew.</summary>
    /// <inheritdoc cref="PushBGM"/>
    public uint PushBGMFadeLoop(string cueName, float loopFadeTime, float fadeTime)
    {
        uint id = PushBGM(cueName, fadeTime);
        if (id != 0) BGMPlayer.StartFadeLoop(0, loopFadeTime);
        return id;
    }

    public uint PopBGM(float fadeTime = BGM_CROSSFADE_BASIC_TIME, Action? callback = null) =>
        Track(BGMPlayer.PopPlay(0, fadeTime), callback);

    public void StopBGM(uint id)
    {
        BGMPlayer.StopFadeLoop();
        playbackManager.Stop(id);
    }

    public void StopBGM(float fadeTime)
    {
        BGMPlayer.StopFadeLoop();
        BGMPlayer.StopBgmFadeOut(0, fadeTime);
    }

    /// <inheritdoc cref="BGMPlayer.SetJoined"/>
    public void SetJoinedBGM(float instruments) => BGMPlayer.SetJoined(0, instruments);

    /// <summary>Empty after a stop.</summary>
    public string GetCurrentBGMName() => BGMPlayer.GetBGMName(0);

    public int GetCurrentBGMStack() => BGMPlayer.GetBGMStackCount(0);

    /// <summary>From now on the beat events follow the playing music.</summary>
    public void StartBPMHandling(int bpm) => BGMPlayer.SetupBPMEventHandler(0, bpm);

    public void Register1BeatEvent(Action callback) => BGMPlayer.OnTick1Beat += callback;

    public void Register2BeatEvent(Action callback) => BGMPlayer.OnTick2Beat += callback;

    public void Register4BeatEvent(Action callback) => BGMPlayer.OnTick4Beat += callback;

    public void Register8BeatEvent(Action callback) => BGMPlayer.OnTick8Beat += callback;

    public void Unregister1BeatEvent(Action callback) => BGMPlayer.OnTick1Beat -= callback;

    public void Unregister2BeatEvent(Action callback) => BGMPlayer.OnTick2Beat -= callback;

    public void Unregister4BeatEvent(Action callback) => BGMPlayer.OnTick4Beat -= callback;

    public void Unregister8BeatEvent(Action callback) => BGMPlayer.OnTick8Beat -= callback;

    /// <summary>The song of a live. Its time is the clock of the live.</summary>
    public uint PlayIngameBGM(string cueName, float startTime, Action? callback = null)
    {
        // Effects that a live has left paused would go on with the next song.
        soundEffectPlayer.StopIngame();
        return Track(BGMPlayer.PlayForIngame(cueName, startTime), callback);
    }

    public uint PlayVRBGM(string cueName, float startTime, Action? callback = null) =>
        Track(BGMPlayer.PlayForVR(cueName, startTime), callback);

    /// <param name="time">Milliseconds at which the music is to go on.</param>
    public void PauseIngame(long time)
    {
        BGMPlayer.PauseIngame(time);
        soundEffectPlayer.PauseIngame();
    }

    /// <inheritdoc cref="PauseIngame"/>
    public void ResumeIngame(long time)
    {
        BGMPlayer.ResumeIngame(time);
        soundEffectPlayer.ResumeIngame();
    }

    public void PauseVirtualLive()
    {
        BGMPlayer.PauseVirtualLive();
        soundEffectPlayer.PauseVirtualLive();
    }

    /// <param name="seconds">Since it was paused: effects that are over by now are not heard again.</param>
    public void ResumeVirtualLive(double seconds = 0)
    {
        BGMPlayer.ResumeVirtualLive();
        soundEffectPlayer.ResumeVirtualLive(seconds);
    }

    private bool Begins(string cueName, bool isSameBGMRewind) =>
        (isSameBGMRewind || GetCurrentBGMName() != cueName) && IsRegistered(cueName);
}
