namespace Velmo;

/// <summary>A conversation in the town: everybody says their lines where they stand. A tap leads on, and so does time.</summary>
public sealed class AreaTalk : Component
{
    private bool isTapped;

    /// <param name="onFinished">Also called when there is nothing to hear.</param>
    public static void Begin(MasterActionSet conversation, AreaTalkBalloonController balloons, Action onFinished)
    {
        AreaTalk talk = Templates.Create<AreaTalk>(ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_Scenario));
        talk.Speak(conversation, balloons, onFinished).Forget();
    }

    public void OnClick() => isTapped = true;

    private async Task Speak(MasterActionSet conversation, AreaTalkBalloonController balloons, Action onFinished)
    {
        TextAsset? text = await AssetBundleUtility.LoadOrDownloadAsset<TextAsset>(
            AssetBundleNames.GetActionSetScenarioName(conversation.id), conversation.scenarioId ?? "");
        foreach (AreaTalkLine line in text?.Read<AreaTalkLine[]>() ?? [])
        {
            isTapped = false;
            AreaTalkBalloon balloon = balloons.Show(line.Character2dId, line.Message);
            await Frames.Until(() => isTapped || !balloon.IsPlay);
            balloons.Stop(line.Character2dId);
        }

        onFinished();
        SceneObject.Destroy();
    }
}
