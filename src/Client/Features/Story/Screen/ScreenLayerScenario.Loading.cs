using System.Collections;

namespace Velmo;

/// <content>From the name of an episode to its first line.</content>
public sealed partial class ScreenLayerScenario
{
    private readonly Dictionary<string, ScenarioSceneData> scenarioDatas = [];
    private readonly ScenarioAssetInfo scenarioAssetInfo = new();
    private readonly List<string> loadedSoundBundles = [], openBundles = [];

    private IEnumerator Load()
    {
        foreach (ScenarioFileElement file in scenarioFileList.Where(it => !scenarioDatas.ContainsKey(it.ScenarioId)).ToArray()) yield return LoadScenario(file);
        if (!scenarioDatas.TryGetValue(startScenarioId, out ScenarioSceneData? scenario))
        {
            LogUtility.LogError("[LoadEventDataAsync]シナリオデータロードエラー");
            ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
                "WORD_ERROR", "MSG_ERROR", "WORD_OK", FinishScreen, DialogSize.Small, DisplayLayerType.Layer_Overlay);
            yield break;
        }

        scenarioPlayer.AttachSceneData(scenario);
        scenarioAssetInfo.CreateData(scenario);
        if (scenarioPlayer.OverwriteBackgroundName.Length > 0)
            scenarioAssetInfo.UseAssetBundles.Add(AssetBundleNames.GetScenarioBackgroundName(scenarioPlayer.OverwriteBackgroundName));
        if (scenarioPlayer.IsPlayVoice)
            foreach (ScenarioFileElement file in scenarioFileList.Where(static it => it.VoiceBundleName.Length > 0)) scenarioAssetInfo.AddVoicePackData(file.VoiceBundleName);
        scenarioAssetInfo.FinalizeData();

        bool isThere = false;
        FileListDownload.Start(this, scenarioAssetInfo.DownloadFiles, () => isThere = true, FinishScreen);
        yield return Wait.Until(() => isThere);
        Screen.StaysAwake = true;
        yield return LoadSounds();
        yield return scenarioPlayer.LoadMovie();
        yield return LoadPeople(scenario);

        bool isSet = false;
        scenarioPlayer.CreateFirstLayout(() => isSet = true);
        yield return Wait.Until(() => isSet);
        scenarioPlayer.Play(OnFinishPlayScenario);
        OnStartScenario?.Invoke();
    }

    private IEnumerator LoadScenario(ScenarioFileElement file)
    {
        TextAsset? text = null;
        if (file.BundleName.Length == 0)
        {
            text = Resources.Load<TextAsset>("Scenario/ScenarioData/" + file.ScenarioId);
        }
        else
        {
            bool isThere = false;
            FileListDownload.Start(this, [file.BundleName], () => isThere = true, FinishScreen);
            yield return Wait.Until(() => isThere);
            text = AssetManager.Instance.LoadAssetBundle<TextAsset>(file.BundleName, file.ScenarioId);
            openBundles.Add(file.BundleName);
        }

        Safely.Run(() =>
        {
            if (text?.Read<ScenarioSceneData>() is { } scenario) scenarioDatas[file.ScenarioId] = scenario;
        });
    }

    /// <summary>A sound that does not come holds nobody up.</summary>
    private IEnumerator LoadSounds()
    {
        List<string> wanted = [.. scenarioAssetInfo.UseSoundBundles];
        foreach (string bundle in scenarioAssetInfo.IncludeSoundDataBundles)
        {
            if (SoundManager.Instance.GetSoundBundleBuildData(bundle) is not null) wanted.Add(bundle);
        }

        foreach (string bundle in wanted.Where(it => !loadedSoundBundles.Contains(it)).ToArray())
        {
            SoundManager.Instance.LoadSoundBundleAsync(bundle, null);
            loadedSoundBundles.Add(bundle);
        }

        yield return SoundManager.Instance.WaitForLoadSoundBundle();
        SoundManager.Instance.UnlockWorkingNameForce();
    }
}
