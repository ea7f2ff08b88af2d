using System.Collections;

namespace Velmo;

/// <summary>The empty scene between two large ones: frees sounds, bundles and memory, and goes on.</summary>
[Scene("Frees what the menus held, and goes on", Name = nameof(SceneManager.Scene.TransitionBlank))]
public sealed class SceneTransitionBlank : SceneEntryPoint
{
    protected override void OnFirstFrame()
    {
        if (SceneManager.Instance.NextScene is not (SceneManager.Scene.Splash or SceneManager.Scene.TransitionBlank)) CleanUpMemory();
        SceneManager.Instance.RequestScene(SceneManager.Instance.NextScene);
    }

    private static void CleanUpMemory()
    {
        SoundManager.Instance.UnloadSoundBundleAll();
        SoundManager.Instance.ClearUnloadIgnoreSoundBundle();
        AssetManager.Instance.ClearBundleElementCacheAll();
        AssetManager.Instance.DisposeAll();
        AssetSet.FreeUnused();
        GC.Collect(); // Takes what finalizers have let go meanwhile.
    }
}
