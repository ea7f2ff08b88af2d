/*
 * Registers the cue sheets of asset bundles, within one call or as a routine over several frames,
 * and takes them out again by bundle name. Both loads go the same way: ReadBuildData gets the list
 * of contents, FindAcf the configuration if one is named, playing music is stopped when there is
 * one, and TakeSounds registers it all. The sheet names land in bundleNameCueSheetMap, from which
 * the unloads work. The routine keeps its bundle's name in workingBundles while it runs, and both
 * loads refuse a name found there.
 */
using System.Collections;
using System.Globalization;

namespace Velmo;

public sealed partial class SoundManager
{
    /// <summary>
    /// Seconds. Serves both as the length of the fade and as the wait after it, so the two stay
    /// equal.
    /// </summary>
    private const float AcfFadeTime = 0.125f;

    private readonly HashSet<string> workingBundles = [];
    /// <summary>
    /// Bundle name to the cue sheets registered from it, which is what an unload has to remove.
    /// </summary>
    private readonly Dictionary<string, List<string>> bundleNameCueSheetMap = [];
    /// <summary>
    /// Looked up when an unload runs, so a delayed one goes by the list of that later moment.
    /// </summary>
    private readonly HashSet<string> unloadIgnoreList = [];

    /// <summary>Makes the sounds of a bundle in the cache known, inside the call. The bundle itself is closed again.</summary>
    public bool LoadSoundBundle(string bundleName, bool unloadAssetLoader = true)
    {
        if (IsLocked(bundleName)) return false;
        AssetBundleLoader? loader = AssetManager.Instance.LoadAssetBundle(bundleName);
        SoundBundleBuildData? buildData = ReadBuildData(bundleName, loader);
        if (buildData is not null)
        {
            TextAsset? acf = FindAcf(loader!, buildData);
            // The f picks the overload that fades: a plain 0 would convert to uint and stop by id
            // instead.
            if (acf is not null && IsPlayingBGM) StopBGM(0f);
            TakeSounds(bundleName, loader!, buildData, acf);
        }

        if (unloadAssetLoader) AssetManager.Instance.Dispose(bundleName, false);
        return buildData is not null;
    }

    /// <param name="onFinished">Called once; told whether the sounds are there.</param>
    public void LoadSoundBundleAsync(string bundleName, Action<bool>? onFinished, bool unloadAssetLoader = true) =>
        StartRoutine(LoadSoundBundleAsyncCore(bundleName, onFinished, unloadAssetLoader));

    /// <inheritdoc cref="LoadSoundBundleAsync"/>
    public IEnumerator LoadSoundBundleAsyncCore(string bundleName, Action<bool>? onFinished = null, bool unloadAssetLoader = true)
    {
        // An iterator runs nothing until its first step, so the lock is tested and taken then, not
        // when the method is called.
        if (IsLocked(bundleName))
        {
            onFinished?.Invoke(false);
            yield break;
        }

        bool isLoaded = false;
        workingBundles.Add(bundleName);
        try
        {
            AssetBundleLoader? loader = AssetManager.Instance.LoadAssetBundleAsync(bundleName);
            // A null loader skips the wait, and ReadBuildData below logs it and gives null.
            if (loader is not null) yield return loader.WaitForLoadedAssetBundle();
            if (ReadBuildData(bundleName, loader) is { } buildData)
            {
                TextAsset? acf = FindAcf(loader!, buildData);
                if (acf is not null && IsPlayingBGM)
                {
                    StopBGM(AcfFadeTime);
                    // The fade needs these frames to play out before RegisterAcf changes the
                    // configuration.
                    yield return Wait.Seconds(AcfFadeTime);
                }

                TakeSounds(bundleName, loader!, buildData, acf);
                // False when a configuration is named but could not be read, even though the
                // sheets were registered. The call without a routine answers true in that case.
                isLoaded = acf is not null || buildData.AcfFile.Length == 0;
            }

            if (unloadAssetLoader) AssetManager.Instance.Dispose(bundleName, false);
        }
        finally
        {
            // In a finally, so that an exception does not leave the name locked.
            workingBundles.Remove(bundleName);
        }

        // Comes after the unlocking, so the callback may load the same bundle again. An exception
        // above skips it.
        onFinished?.Invoke(isLoaded);
    }

    /// <summary>What a bundle in the cache holds. It stays open.</summary>
    public SoundBundleBuildData? GetSoundBundleBuildData(string bundleName) =>
        ReadBuildData(bundleName, AssetManager.Instance.LoadAssetBundle(bundleName));

    public bool IsLoadedSoundBundle(string bundleName) => bundleNameCueSheetMap.ContainsKey(bundleName);

    /// <summary>
    /// Null for an unknown bundle; otherwise the stored list itself, not a copy.
    /// </summary>
    public IReadOnlyList<string>? GetCueSheetArray(string bundleName) => bundleNameCueSheetMap.GetValueOrDefault(bundleName);

    /// <summary>This bundle's sounds stay, whoever wants to unload them.</summary>
    public void AddUnloadIgnoreSoundBundle(string bundleName) => unloadIgnoreList.Add(bundleName);

    public void RemoveUnloadIgnoreSoundBundle(string bundleName) => unloadIgnoreList.Remove(bundleName);

    public void ClearUnloadIgnoreSoundBundle() => unloadIgnoreList.Clear();

    public void UnloadSoundBundle(string bundleName)
    {
        // Remove hands out the list and forgets the bundle in one step, so a second unload does
        // nothing.
        if (unloadIgnoreList.Contains(bundleName) || !bundleNameCueSheetMap.Remove(bundleName, out List<string>? sheets)) return;
        foreach (string sheet in sheets) RemoveCueSheet(sheet);
    }

    /// <param name="delay">Seconds.</param>
    public void UnloadSoundBundle(string bundleName, float delay) =>
        SystemUtility.DelayCall(this, () => UnloadSoundBundle(bundleName), delay);

    /// <param name="unloadAssetLoader">On: a bundle that was left open is closed as well.</param>
    /// <param name="unloadLoadedAsset">On: whatever was taken from it goes too, for every holder.</param>
    public void UnloadSoundBundle(string bundleName, bool unloadAssetLoader, bool unloadLoadedAsset = false)
    {
        // Tested here too, because the Dispose below would otherwise close a bundle that is to
        // stay.
        if (unloadIgnoreList.Contains(bundleName)) return;
        UnloadSoundBundle(bundleName);
        if (unloadAssetLoader) AssetManager.Instance.Dispose(bundleName, unloadLoadedAsset);
    }

    public void UnloadSoundBundleAll()
    {
        // The names are copied first, since unloading takes entries out of the map being walked.
        foreach (string name in bundleNameCueSheetMap.Keys.ToArray()) UnloadSoundBundle(name, unloadAssetLoader: true);
    }

    /// <summary>Waits while a bundle, or any, is being loaded, but not longer than this many seconds.</summary>
    public IEnumerator WaitForLoadSoundBundle(string? bundleName = null, float timeout = 10)
    {
        double start = Velmo.Engine.Time.Now;
        while (bundleName is null ? workingBundles.Count > 0 : workingBundles.Contains(bundleName))
        {
            // Tested before each yield: begun at 100 with a timeout of 10, it gives up on the
            // first frame at or after 110. The caller sees the same end as after a finished load.
            if (Velmo.Engine.Time.Now - start >= timeout)
            {
                LogUtility.LogError("WaitForLoadSoundBundle Timeout:{0}", timeout);
                yield break;
            }

            yield return null;
        }
    }

    /// <summary>
    /// Removes the marks but stops no routine: a load under way runs on.
    /// </summary>
    public void UnlockWorkingNameForce() => workingBundles.Clear();

    private bool IsLocked(string bundleName)
    {
        if (!workingBundles.Contains(bundleName)) return false;
        LogUtility.LogErrorNoPrefix("作業ロック中は処理不可:{0}", bundleName);
        return true;
    }

    private static SoundBundleBuildData? ReadBuildData(string bundleName, AssetBundleLoader? loader)
    {
        if (loader is not { AssetBundleLoadState: LoadState.Done })
        {
            LogUtility.LogErrorNoPrefix("SoundManager LoadSoundBundleAsync Error:{0}", bundleName);
            return null;
        }

        // The asset is looked up by the name of the class, so renaming the class changes what is
        // searched for in the bundle.
        TextAsset? file = loader.LoadResource<TextAsset>(nameof(SoundBundleBuildData));
        SoundBundleBuildData? buildData = file is null ? null : Read<SoundBundleBuildData>(file);
        if (buildData is null) LogUtility.LogErrorNoPrefix("buildData not found:{0}", bundleName);
        return buildData;
    }

    /// <summary>The configuration that a bundle brings, if it brings one.</summary>
    private static TextAsset? FindAcf(AssetBundleLoader loader, SoundBundleBuildData buildData)
    {
        // An empty name is no error and is not logged; null after this line means that the named
        // file failed.
        if (buildData.AcfFile.Length == 0) return null;
        TextAsset? acf = loader.LoadResource<TextAsset>(buildData.AcfFile);
        if (acf is null) LogUtility.LogErrorNoPrefix("ACF loadError:{0}", buildData.AcfFile);
        return acf;
    }

    private void TakeSounds(string bundleName, AssetBundleLoader loader, SoundBundleBuildData buildData, TextAsset? acf)
    {
        // Comes first, so that the sheets are added under the new configuration.
        if (acf is not null) RegisterAcf(acf);
        LoadAcbFromAssetLoader(bundleName, loader, buildData);
    }

    private void LoadAcbFromAssetLoader(string bundleName, AssetBundleLoader loader, SoundBundleBuildData buildData)
    {
        // A bundle without sheets gets no entry, so IsLoadedSoundBundle stays false for it even
        // after a successful load.
        if (buildData.AcbFiles.Length == 0) return;
        List<string> sheets = [];
        foreach (SoundBundleData data in buildData.AcbFiles)
        {
            // A sheet that cannot be read is left out and the others go on: of three with the
            // second missing, the first and third are listed.
            if (ReadSheet(loader, data) is not { } bytes) continue;
            AddCueSheet(data.CueSheetName, bytes);
            sheets.Add(data.CueSheetName);
        }

        bundleNameCueSheetMap[bundleName] = sheets;
    }

    /// <summary>Whole, or put together from its parts. None when one is missing.</summary>
    private static byte[]? ReadSheet(AssetBundleLoader loader, SoundBundleData data)
    {
        if (data.Format == SoundBundleData.FormatType.Normal) return loader.LoadResource<TextAsset>(data.AssetBundleFileName)?.Bytes;
        var whole = new MemoryStream();
        for (int n = 1; n <= data.SpilitFileNum; n++)
        {
            // The file name is a pattern and parts count from 1: "voice_{0}" with 3 parts gives
            // voice_1, voice_2, voice_3, joined in that order.
            string part = string.Format(CultureInfo.InvariantCulture, data.AssetBundleFileName, n);
            if (loader.LoadResource<TextAsset>(part) is not { } file) return null;
            whole.Write(file.Bytes);
        }

        return whole.ToArray();
    }
}
