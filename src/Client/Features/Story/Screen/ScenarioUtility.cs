namespace Velmo;

/// <summary>Opens a story over whatever is shown, and brings that back afterwards.</summary>
public static class ScenarioUtility
{
    private const float FadeTime = 0.2f;

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <param name="onFinished">The story begins to leave.</param>
    /// <param name="onStoryEnd">Its last line has been read.</param>
    /// <returns>For all other hooks.</returns>
    public static ScreenLayerScenario PlayScenario(
        string scenarioAssetBundleName, string voiceAssetBundleName, string scenarioId, Action? onFinished, Action? onStoryEnd = null)
    {
        var background = Manager.GetLayerComponent<ScreenLayerBackground>(MenuScreenType.Background);
        Manager.StopArea();
        Manager.FadeOutLayer(DisplayLayerType.Layer_UI, 0, FadeTime);
        Manager.FadeOutLayer(DisplayLayerType.Layer_BG, 0, FadeTime, () => background?.Pictures.SetActive(false)); // What flies in them would be seen before the story.
        Manager.AddScreen(MenuScreenType.Scenario);
        var screen = Manager.GetLayerComponent<ScreenLayerScenario>(MenuScreenType.Scenario)!;
        screen.OnStoryEnd = onStoryEnd;
        screen.SetupScenario(scenarioId, scenarioAssetBundleName, voiceAssetBundleName);
        screen.OnScenarioLayerExitingStart = () =>
        {
            background?.Pictures.SetActive(true);
            if (!Manager.IsActiveScreen(MenuScreenType.Background)) Manager.PlayArea();
            OnExitStartScenario(onFinished);
        };
        return screen;
    }

    /// <summary>How much has to be fetched before a story can be told. None when that cannot be learnt.</summary>
    public static async Task<long?> GetDownloadInfo(string scenarioId, string scenarioBundleName, string voiceBundleName, bool existsVoice)
    {
        TextAsset? text = await AssetBundleUtility.LoadOrDownloadAsset<TextAsset>(scenarioBundleName, scenarioId);
        AssetManager.Instance.Dispose(scenarioBundleName, unloadLoadedAssets: false); // Who only asks leaves nothing open.
        if (text is null) return null;
        var info = new ScenarioAssetInfo();
        info.CreateData((await text.ReadAsync<ScenarioSceneData>())!);
        if (existsVoice) info.AddVoicePackData(voiceBundleName);
        info.FinalizeData();
        AssetBundleManager.Instance.InitBundleListDownloadInfo(info.DownloadFiles);
        return AssetBundleManager.Instance.TotalDownloadFileSize;
    }

    private static void OnExitStartScenario(Action? onFinished)
    {
        Manager.FadeInLayer(DisplayLayerType.Layer_UI, 0, FadeTime);
        Manager.FadeInLayer(DisplayLayerType.Layer_BG, 0, FadeTime);
        onFinished?.Invoke();
    }
}
