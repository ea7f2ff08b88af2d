namespace Velmo;

/// <summary>Helps players who see something for the first time.</summary>
public static class TutorialUtility
{
    /// <summary>Shows the first help of a kind that the player has not read yet. Whoever closes its last page has read it.</summary>
    /// <param name="slideType">A constant of <see cref="MasterRuleSlide"/>.</param>
    public static void ShowTutorialSlideByType(string slideType, Action? onFinished = null)
    {
        (MasterTopic? topic, MasterRuleSlide? slide) = UnreadOf(slideType).FirstOrDefault();
        if (topic is null) return;
        ShowTutorialSlide(AssetBundleNames.GetTutorialSlideName(slide.assetbundleName), () =>
        {
            UIUtility.ExecuteTopicAPI(topic);
            onFinished?.Invoke();
        });
    }

    public static void ShowTutorialSlide(string bundleName, Action? onFinished)
    {
        if (AssetBundleManager.Instance.ExistsBundleFile(bundleName)) ScreenManager.Instance.Show2ButtonDialog<TutorialSlideDialog>()?.Setup(bundleName, onFinished);
        else LogUtility.LogWarning("There is no help {0}", bundleName);
    }

    /// <summary>Points at something until the player has tapped, once for each help of a kind that was not read yet.</summary>
    public static void ShowTutorialGuideByType(string slideType, SceneObject obj, Action? onFinished)
    {
        if (slideType != MasterRuleSlide.GUIDE_LIVE_BONUS) return; // Nothing else has a balloon.
        foreach ((MasterTopic topic, _) in UnreadOf(slideType))
        {
            TutorialGuide guide = Templates.Create<TutorialGuide>(ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_Loading));
            guide.Setup(obj, NavigatinType.liveBonus, () =>
            {
                onFinished?.Invoke();
                UIUtility.ExecuteTopicAPI(topic);
                guide.Kill();
            });
        }
    }

    public static UIPartsTutorialCursor CreateTutorialCursor(DisplayLayerType displayLayer, Vector3 worldPosition)
    {
        UIPartsTutorialCursor cursor = Templates.Create<UIPartsTutorialCursor>(ScreenManager.Instance.GetLayerObject(displayLayer));
        cursor.Transform.Position = worldPosition;
        return cursor;
    }

    /// <summary>In the order in which the player's data name them.</summary>
    private static IEnumerable<(MasterTopic Topic, MasterRuleSlide Slide)> UnreadOf(string slideType) =>
        from topic in UserDataManager.Instance.GetUnreadRuleSlideTopics() ?? []
        let slide = MasterDataManager.Instance.GetMasterRuleSlide(topic.topicTypeId)
        where slide?.ruleSlideType == slideType
        select (topic, slide);
}
