using System.Collections;

namespace Velmo;

/// <summary>The voices of whoever stands beside the menus. A new wish lets go of the former ones, also of those that are still on their way.</summary>
internal sealed class SingerVoices
{
    private HashSet<string> wanted = [];

    public bool IsLoading { get; private set; }

    private static SoundManager Sounds => SoundManager.Instance;

    /// <param name="names">As the lines name them.</param>
    /// <param name="onLoaded">Not called when there is none, nor for a wish that another one has followed.</param>
    public void Load(IEnumerable<string> names, Action onLoaded)
    {
        Unload();
        wanted = [.. names.Where(static it => it.Length > 0).Select(AssetBundleNames.GetSystemLive2DVoiceBundleName)];
        IsLoading = wanted.Count > 0;
        if (IsLoading) Sounds.StartRoutine(LoadWanted(wanted, onLoaded));
    }

    public void Unload()
    {
        if (SoundManager.ExistsInstance)
            foreach (string name in wanted) Sounds.UnloadSoundBundle(name);
        wanted = [];
        IsLoading = false;
    }

    private IEnumerator LoadWanted(HashSet<string> names, Action onLoaded)
    {
        foreach (string name in names)
        {
            yield return AssetBundleUtility.Download([name], showDLIndicator: false);
            // An earlier wish may be at the same bundle.
            yield return Sounds.WaitForLoadSoundBundle(name);
            if (wanted != names) yield break;
            if (!Sounds.IsLoadedSoundBundle(name)) yield return Sounds.LoadSoundBundleAsyncCore(name);
            if (!wanted.Contains(name)) Sounds.UnloadSoundBundle(name);
        }

        if (wanted != names) yield break;
        IsLoading = false;
        onLoaded();
    }
}
