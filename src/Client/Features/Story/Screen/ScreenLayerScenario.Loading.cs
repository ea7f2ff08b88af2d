/*
 * Brings an episode from its file to its first line in one chain of coroutines. Load waits for the
 * previous story's sounds, runs Prepare and then either plays or shows an error. Prepare reads the
 * scene data, gathers the bundle names, fetches them and loads sounds, movie and people in turn.
 * The two share isSet, which tells Load whether Prepare got to its end.
 */
using System.Collections;

namespace Velmo;

/// <content>From the name of an episode to its first line.</content>
public sealed partial class ScreenLayerScenario
{
    private readonly Dictionary<string, ScenarioSceneData> scenarioDatas = [];
    private readonly ScenarioAssetInfo scenarioAssetInfo = new();
    private readonly List<string> openBundles = [];
    private bool isSet;

    private IEnumerator Load()
    {
        // The story before this one may still be putting its sounds away, and these could be the same.
        while (puttingAway is { IsDone: false }) yield return null;
        (backupBgmName, scenarioPlayer.HasChangedMusic) = (SoundManager.Instance.GetCurrentBGMName(), false);
        // A demo loads repeatedly on the same screen; a true left from the last episode would make
        // a failed load look like a success.
        isSet = false;
        scenarioPlayer.HasLoadingSign = true;
        yield return Prepare(); // An error in it is logged.
        // The screen may have begun to leave during loading, and then neither the dialog nor the
        // first line may follow.
        if (isFinishing) yield break;
        if (!isSet)
        {
            scenarioPlayer.HasLoadingSign = false;
            ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
                "WORD_ERROR", "MSG_ERROR", "WORD_OK", FinishScreen, DialogSize.Small, DisplayLayerType.Layer_Overlay);
            yield break;
        }

        scenarioPlayer.Play(OnFinishPlayScenario);
        OnStartScenario?.Invoke();
    }

    private IEnumerator Prepare()
    {
        // Known episodes are skipped, such as those of an earlier demo round or a scene put in by
        // PlayScene. The array is made before the first wait, since a change to the file list
        // between frames would break a running enumeration.
        foreach (ScenarioFileElement file in scenarioFileList.Where(it => !scenarioDatas.ContainsKey(it.ScenarioId)).ToArray()) yield return LoadScenario(file);
        if (!scenarioDatas.TryGetValue(startScenarioId, out ScenarioSceneData? scenario))
        {
            LogUtility.LogError("[LoadEventDataAsync]シナリオデータロードエラー");
            yield break;
        }

        scenarioPlayer.AttachSceneData(scenario);
        // CreateData clears the lists first, so the replaced background and the voices can only be
        // added after it, and before FinalizeData copies the lists into DownloadFiles.
        scenarioAssetInfo.CreateData(scenario);
        if (scenarioPlayer.OverwriteBackgroundName.Length > 0)
            scenarioAssetInfo.UseAssetBundles.Add(AssetBundleNames.GetScenarioBackgroundName(scenarioPlayer.OverwriteBackgroundName));
        if (scenarioPlayer.IsPlayVoice)
            foreach (ScenarioFileElement file in scenarioFileList.Where(static it => it.VoiceBundleName.Length > 0)) scenarioAssetInfo.AddVoicePackData(file.VoiceBundleName);
        scenarioAssetInfo.FinalizeData();

        yield return Fetch(scenarioAssetInfo.DownloadFiles);
        Screen.StaysAwake = true;
        yield return LoadSounds();
        yield return scenarioPlayer.LoadMovie();
        yield return LoadPeople(scenario);
        // AttachSceneData set this to false. It has to be true before the first layout, or
        // somebody whose model failed would still be waited for.
        scenarioPlayer.HasEverybody = true;
        scenarioPlayer.CreateFirstLayout(() => isSet = true);
        while (!isSet) yield return null;
    }

    /// <summary>Goes on when all is there. Who gives up is led back.</summary>
    private IEnumerator Fetch(List<string> bundles)
    {
        // Giving up leaves this false and calls FinishScreen, so Prepare does not go on with
        // bundles that are missing.
        bool isThere = false;
        FileListDownload.Start(this, bundles, () => isThere = true, FinishScreen, asks: playScenarioType != PlayScenarioType.LoginStory);
        while (!isThere) yield return null;
    }

    private IEnumerator LoadScenario(ScenarioFileElement file)
    {
        TextAsset? text;
        if (file.BundleName.Length == 0)
        {
            text = Resources.Load<TextAsset>("Scenario/ScenarioData/" + file.ScenarioId);
        }
        else
        {
            yield return Fetch([file.BundleName]);
            openBundles.Add(file.BundleName);
            text = AssetManager.Instance.LoadAssetBundle<TextAsset>(file.BundleName, file.ScenarioId);
        }

        // A missing text leaves the task null: nothing is waited for or stored, and Prepare then
        // finds no entry if this was the episode to start. Waiting for completion keeps Result
        // from blocking a frame.
        Task<ScenarioSceneData?>? reading = text?.ReadAsync<ScenarioSceneData>();
        while (reading is { IsCompleted: false }) yield return null;
        if (reading?.Result is { } scenario) scenarioDatas[file.ScenarioId] = scenario;
    }
}
