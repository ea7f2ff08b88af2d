/*
 * Loads the sound bundles a story needs, and unloads them when the screen begins to exit.
 * LoadSounds notes in loadedSoundBundles what it has asked for; PutSoundsAway, called from
 * OnExitStart, hands those names to UnloadSoundBundle. That routine first lets BringMusicBack
 * change the music, if the story has changed it.
 */
using System.Collections;

namespace Velmo;

/// <content>The sounds of a story, and the music that was heard before it.</content>
public sealed partial class ScreenLayerScenario
{
    private readonly List<string> loadedSoundBundles = [];
    private string backupBgmName = "";
    private Routine? puttingAway;

    /// <summary>A sound that does not come holds nobody up.</summary>
    private IEnumerator LoadSounds()
    {
        IEnumerable<string> wanted = scenarioAssetInfo.UseSoundBundles.Concat(
            scenarioAssetInfo.IncludeSoundDataBundles.Where(static it => SoundManager.Instance.GetSoundBundleBuildData(it) is not null));
        foreach (string bundle in wanted.Where(it => !loadedSoundBundles.Contains(it)).ToArray())
        {
            SoundManager.Instance.LoadSoundBundleAsync(bundle, null);
            loadedSoundBundles.Add(bundle);
        }

        yield return SoundManager.Instance.WaitForLoadSoundBundle();
        SoundManager.Instance.UnlockWorkingNameForce();
    }

    /// <summary>Outlives this screen.</summary>
    private void PutSoundsAway()
    {
        // Copied before the list is cleared: the routine still needs the names, while a later
        // LoadSounds has to start from an empty list.
        string[] bundles = [.. loadedSoundBundles];
        loadedSoundBundles.Clear();
        puttingAway = ScreenManager.Instance.StartRoutine(UnloadSoundBundle(bundles, OnScenarioLayerUnloadAll));
    }

    private IEnumerator UnloadSoundBundle(string[] bundles, Action? onFinished)
    {
        SoundManager sounds = SoundManager.Instance;
        if (scenarioPlayer.HasChangedMusic && sounds.GetCurrentBGMName() != backupBgmName)
        {
            const float fade = SoundManager.BGM_CROSSFADE_BASIC_TIME;
            BringMusicBack(sounds, fade);
            // The bundles go only after the crossfade, since the music that fades out may come
            // from one of them.
            yield return Wait.Seconds(fade);
        }

        foreach (string bundle in bundles) sounds.UnloadSoundBundle(bundle, unloadAssetLoader: true, unloadLoadedAsset: true);
        onFinished?.Invoke();
    }

    private void BringMusicBack(SoundManager sounds, float fade)
    {
        bool hasStack = sounds.GetCurrentBGMStack() > 0;
        // Stop mode ends in silence, as does having neither a stacked track nor a noted name.
        // Otherwise a stacked track goes before the noted name.
        if (ExitSoundPlay == ExitSoundPlayMode.Stop || (!hasStack && backupBgmName.Length == 0))
        {
            if (hasStack) sounds.PopBGM(0);
            sounds.StopBGM(fade);
            return;
        }

        if (hasStack) sounds.PopBGM(fade);
        else sounds.PlayBGM(backupBgmName, fade);
        OutGameController.SetupBeatSync();
    }
}
