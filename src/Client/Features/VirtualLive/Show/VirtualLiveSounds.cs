namespace Velmo;

/// <summary>Sounds that may begin late.</summary>
internal static class VirtualLiveSounds
{
    /// <param name="seconds">Since it should have begun.</param>
    public static bool IsOver(string cueName, float seconds) => SoundManager.Instance.BGMPlayer.GetCueInfo(cueName) is { } info && seconds * 1000 >= info.Cue.Length;

    /// <returns>0 when there is no such sound.</returns>
    public static uint Begin(string cueName) => SoundManager.Instance.ExistsCueName(cueName) ? SoundManager.Instance.PlayVirtualLiveSE(cueName) : 0;

    /// <summary>Whoever comes late hears what still sounds, and nothing else.</summary>
    /// <inheritdoc cref="IsOver"/>
    public static void PlayOnce(string? cueName, float seconds)
    {
        if (!string.IsNullOrEmpty(cueName) && SoundManager.Instance.ExistsCueName(cueName) && !IsOver(cueName, seconds))
            SoundManager.Instance.PlayVirtualLiveSEOneShot(cueName, seconds);
    }
}
