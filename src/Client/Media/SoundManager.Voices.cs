namespace Velmo;

public sealed partial class SoundManager
{
    /// <param name="onPlay">Gets what measures the voice: for lips.</param>
    public uint PlayVoice(string cueName, float volume = 1, Action<AudioAnalyzer>? onPlay = null, Action? onFinish = null) =>
        IsRegistered(cueName) ? Track(voicePlayer.Play(cueName, volume, onPlay), onFinish) : 0;

    /// <summary>At this volume, whatever the player has set.</summary>
    public uint PlayVoiceFixedVolume(string cueName, float volume = 1, Action<AudioAnalyzer>? onPlay = null, Action? onFinish = null) =>
        IsRegistered(cueName) ? Track(voicePlayer.PlayFixedVolume(cueName, volume, onPlay), onFinish) : 0;

    /// <summary>Ends with the voice, also when that is stopped.</summary>
    public async Task PlayVoiceAsync(string cueName, float volume = 1)
    {
        if (!IsRegistered(cueName)) return;
        AudioPlayback playback = Audio.GetPlayback(Track(voicePlayer.Play(cueName, volume)));
        await Frames.Until(() => playback.Status == PlaybackStatus.Removed);
    }

    public void PlayVoiceForVirtualLive(string cueName, float startTime, Action<AudioAnalyzer>? onPlay = null, Action? onFinish = null)
    {
        if (IsRegistered(cueName)) Track(voicePlayer.PlayForVirtualLive(cueName, 1, startTime, onPlay), onFinish);
    }

    /// <summary>For cut-ins, whose sheets are loaded before the live begins: the name is not checked.</summary>
    public void PlayIngameVoiceOneShot(string cueName) => voicePlayer.PlayOneShotForIngame(cueName);

    /// <param name="requreCallback">True, not false, drops the callbacks.</param>
    public void StopVoiceAll(bool requreCallback = false) => voicePlayer.StopAll(requreCallback);
}
