namespace Velmo;

/// <summary>Helps players who see something for the first time.</summary>
public static class TutorialUtility
{
    /// <summary>Shows the first help of a kind that the player has not read yet. Whoever closes its last page has read it.</summary>
    /// <param name="slideType">A constant of <see cref="MasterRuleSlide"/>.</param>
    public static void ShowTutorialSlideByType(string slideType, Action? onFinished = null)
    {
        foreach (MasterTopic topic in UserDataManager.Instance.GetUnreadRuleSlideTopics() ?? [])
        {
            if (MasterDataManager.Instance.GetMasterRuleSlide(topic.topicTypeId) is not { } slide || slide.ruleSlideType != slideType) continue;
            ShowTutorialSlide(AssetBundleNames.GetTutorialSlideName(slide.assetbundleName), () =>
            {
                UIUtility.ExecuteTopicAPI(topic);
                onFinished?.Invoke();
            });
            return;
        }
    }

    public static void ShowTutorialSlide(string bundleName, Action? onFinished)
    {
        if (AssetBundleManager.Instance.ExistsBundleFile(bundleName)) ScreenManager.Instance.Show2ButtonDialog<TutorialSlideDialog>()?.Setup(bundleName, onFinished);
        else LogUtility.LogWarning("There is no help {0}", bundleName);
    }
}
