/*
 * Announces a newly opened facility and offers a button that leads straight to it. Setup must run
 * first: it chooses the texts and works out the destination, kept in way, which also decides
 * whether the OK button is shown. The end of the opening animation then starts a short wait, and
 * OnClickOK does nothing until that is over. After that it hands the transition to the base dialog
 * as a callback.
 */
namespace Velmo;

/// <summary>Something has opened for the player, who can go there at once.</summary>
public sealed class FacilityReleaseDialog : Common2ButtonDialog
{
    /// <summary>Where the things for cards of one colour are sold.</summary>
    public const int MarketArea = 13;

    /// <summary>It comes by itself: a key or a tap that was meant for the town leads nowhere else.</summary>
    private const float TimeToSee = 0.5f;

    private MissionWay? way;
    /// <summary>
    /// Infinity refuses every OK until the opening animation has ended and set a real time.
    /// </summary>
    private double readyAt = double.PositiveInfinity;

    public enum FacilityType
    {
        ChallengeLive = 0,
        SkillUp = 1,
        AttributeAreaShop = 2,
    }

    /// <summary>Told right before another screen comes.</summary>
    public Action<MenuScreenType>? OnPreTransitionMethod { get; set; }

    public void Setup(FacilityType type)
    {
        (string title, string message) = type switch
        {
            FacilityType.ChallengeLive => ("WORD_RELEASE_CHALLENGE_LIVE", "MSG_RELEASE_CHALLENGE_LIVE"),
            FacilityType.SkillUp => ("WORD_RELEASE_SKILL_UP", "MSG_RELEASE_SKILL_UP"),
            FacilityType.AttributeAreaShop => ("WORD_RELEASE_AREA_SHOP", "MSG_RELEASE_ATTRIBUTE_AREA_SHOP"),
            _ => ("", ""),
        };
        header!.TitleKey = title;
        SetWording(MessageBodyText, message);
        // Null for an unlisted type or when no market shop is found. The dialog then only informs:
        // OK is hidden and the other button moves to the middle.
        way = FindWay(type);
        positiveButton.SceneObject.SetActive(way is not null);
        if (way is not null) SetWording(positiveButtonLabel, way.Word);
        else negativeButton.RectTransform.AnchoredPosition = negativeButton.RectTransform.AnchoredPosition with { X = 0 };
    }

    public override void OnClickOK()
    {
        // If the animation ends at 10.0 seconds, OK is ignored until 10.5.
        if (Time.RealtimeSinceStartup < readyAt) return;
        CallAndClose(() =>
        {
            // The order matters: listeners hear of the coming screen before Go changes it, and
            // OkCallback runs last.
            OnPreTransitionMethod?.Invoke(way!.Screen);
            way!.Go();
            OkCallback?.Invoke();
        });
    }

    protected override void OnFinishOpenAnimationCallback()
    {
        readyAt = Time.RealtimeSinceStartup + TimeToSee;
        base.OnFinishOpenAnimationCallback();
    }

    private static MissionWay? FindWay(FacilityType type)
    {
        if (type == FacilityType.ChallengeLive) return new MissionWay("WORD_GO_CHALLENGE_LIVE", MenuScreenType.ChallengeLiveCharacterSelect);
        if (type == FacilityType.SkillUp) return new MissionWay("WORD_GO_SKILL_PRACTICE", MenuScreenType.PracticeCardSelect) { Argument = CardGrowthType.SkillPractice };
        if (type != FacilityType.AttributeAreaShop) return null;

        // Takes the first normal shop of the market area. Missing master data and a missing shop
        // both end in null, with a log entry.
        MasterShop? shop = MasterDataManager.Instance.GetMasterShopMap()?.Values.FirstOrDefault(static it => it is { shopType: MasterShop.TYPE_NORMAL, areaId: MarketArea });
        if (shop is null) LogUtility.LogError("shop is not found.");
        return shop is null ? null : new MissionWay("WORD_GO_AREA_SHOP", MenuScreenType.AreaShop) { Shop = shop, Argument = shop.id };
    }
}
