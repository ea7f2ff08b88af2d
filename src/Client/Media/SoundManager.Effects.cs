using Kt.CRI;

namespace Velmo;

public sealed partial class SoundManager
{
    /// <summary>The common sound of buttons and screens: nobody stops it, and no error of it stops them.</summary>
    public void PlaySEOneShot(string cueName) => Safely.Run(() =>
    {
        if (IsRegistered(cueName)) soundEffectPlayer.PlayOneShot(cueName);
    });

    public uint PlaySE(string cueName) => IsRegistered(cueName) ? Track(soundEffectPlayer.Play(cueName)) : 0;

    /// <summary>At this volume, whatever the player has set.</summary>
    public uint PlaySEFixedVolume(string cueName, float vol) =>
        IsRegistered(cueName) ? Track(soundEffectPlayer.PlayFixedVolume(cueName, vol)) : 0;

    /// <summary>A sound of the surroundings: repeats until it is stopped.</summary>
    public uint PlayEnvironmentSE(string cueName, float fadeTime, float volume) =>
        IsRegistered(cueName) ? Track(soundEffectPlayer.PlayFade(cueName, fadeTime, volume)) : 0;

    public void StopEnvironmentSE(float fadeTime) => soundEffectPlayer.StopFade(fadeTime);

    public void StopSE(uint id) => playbackManager.Stop(id);

    /// <summary>Decodes a sound ahead: its first start is as quick as all others.</summary>
    public void Prepare(string cueName)
    {
        if (CueSheetDictionary.TryGetValue(cueName, out CueInfo? info)) info.Cue.Prepare();
    }

    /// <summary>For the live, whose sheets are loaded before it begins: the name is not checked.</summary>
    public uint PlayIngameSE(string cueName)
    {
        Asked?.Invoke(cueName);
        return Track(soundEffectPlayer.PlayForIngame(cueName));
    }

    /// <inheritdoc cref="PlayIngameSE"/>
    public void PlayIngameSEOneShot(string cueName)
    {
        Asked?.Invoke(cueName);
        soundEffectPlayer.PlayOneShotForIngame(cueName);
    }

    public uint PlayVirtualLiveSE(string cueName, Action? callback = null) =>
        Track(soundEffectPlayer.PlayForVirtualLive(cueName), callback);

    public void PlayVirtualLiveSEOneShot(string cueName, float startTime) =>
        soundEffectPlayer.PlayOneShotForVirtualLive(cueName, startTime);

    /// <summary>Turns the sounds of a show up and down that follow this control, from 0 to 1.</summary>
    public void UpdateVirtualLiveAisac(string controlName, float value) => soundEffectPlayer.UpdateVirtualLiveAisac(controlName, value);
}
