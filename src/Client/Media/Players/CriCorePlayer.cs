namespace Kt.CRI;

/// <summary>Starts cues by name on a given player. What one start sets, the player keeps for the next.</summary>
public abstract class CriCorePlayer
{
    private IReadOnlyDictionary<string, CueInfo> cueSheetDictionary = new Dictionary<string, CueInfo>();

    public void SetReferenceQueSheetDictionary(IReadOnlyDictionary<string, CueInfo> dictionary) => cueSheetDictionary = dictionary;

    public CueInfo? GetCueInfo(string cueName) => cueSheetDictionary.GetValueOrDefault(cueName);

    /// <summary>Repeats until it is stopped, fading in and out.</summary>
    protected AudioPlayback PlayCoreFade(AudioPlayer player, string cueName, float fadeTime, float volume, float startTime)
    {
        player.Loops = true;
        player.FadeInTime = player.FadeOutTime = Milliseconds(fadeTime);
        return PlayCore(player, cueName, volume, startTime);
    }

    protected static void StopCoreFade(AudioPlayer player, float fadeTime)
    {
        player.FadeOutTime = Milliseconds(fadeTime);
        player.Stop();
    }

    protected AudioPlayback PlayCore(AudioPlayer player, string cueName, float volume, float startTime)
    {
        player.Volume = volume;
        return PlayCoreSimple(player, cueName, startTime);
    }

    /// <summary>At the volume that the player has.</summary>
    protected AudioPlayback PlayCoreSimple(AudioPlayer player, string cueName, float startTime)
    {
        player.StartTime = Milliseconds(startTime);
        return PlayCoreSimple(player, cueName);
    }

    /// <summary>At the volume and from the time that the player has.</summary>
    protected AudioPlayback PlayCoreSimple(AudioPlayer player, string cueName)
    {
        player.Cue = cueSheetDictionary[cueName].Cue;
        return player.Start();
    }

    protected static int Milliseconds(float seconds) => (int)(seconds * 1000);
}
