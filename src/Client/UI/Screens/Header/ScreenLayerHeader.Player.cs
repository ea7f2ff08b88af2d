/*
 * Fills the player's panel from UserDataManager and slides it in and out. UpdatePlayerInfo redraws
 * rank, boosts and jewels, and runs on a notice of new user information unless the header itself
 * is just adding a boost. UpdateLiveBoostCount also grants boosts whose time has come, so it
 * changes user data and not only the display; it relies on maxAutoBoost and secondsPerBoost being
 * set at boot. Show and Hide also serve the extension panel.
 */
namespace Velmo;

/// <summary>The player's panel: rank, live boosts with the time to the next one, jewels, and the menu.</summary>
public sealed partial class ScreenLayerHeader
{
    private const string UserLevels = MasterLevel.LEVEL_TYPE_USER;

    [Part] private readonly Text rankText = null!;
    [Part] private readonly UIPartsGaugeExp rankExpGauge = null!;
    [Part] private readonly Text liveBoostText = null!;
    [Part] private readonly SceneObject liveBoostRecoverCountObj = null!;
    [Part] private readonly Text liveBoostRecoverCountText = null!;
    [Part] private readonly Text currencyText = null!;
    [Part] private readonly TweenPosition playerInfoTween = null!;
    [Part] private readonly RectTransform iconRankImage = null!;
    [Part] private readonly RectTransform iconJewelImage = null!;
    [Part] private readonly SceneObject playerInfoCover = null!;
    [Part] private readonly CustomButton menuButton = null!;
    [Part] private readonly CustomButton currencyButton = null!;

    private DisplayState playerInfoDisplayState;
    private int maxAutoBoost;
    private int secondsPerBoost;
    /// <summary>
    /// Seconds last written to the countdown. UpdateLiveBoostCount passes at least 1, so -1 lets
    /// the first time through.
    /// </summary>
    private long shownSeconds = -1;

    /// <summary>
    /// Set while CurrentBoost is raised, so that a notice of that change does not redraw and enter
    /// the granting loop a second time.
    /// </summary>
    private bool isAddingBoost;

    /// <summary>Off: rank and gauge wait for <see cref="SetRankInfo"/>, since an animation elsewhere drives them.</summary>
    public bool AutoUpdateRankEnabled { get; set; }

    public bool EnableMenu
    {
        get => menuButton.Enabled;
        set => menuButton.Enabled = value;
    }

    /// <summary>Where things fly to that raise the rank.</summary>
    public RectTransform RankIconRectTransform => iconRankImage;

    /// <inheritdoc cref="RankIconRectTransform"/>
    public RectTransform JewelIconRectTransform => iconJewelImage;

    public void ShowPlayerInfo(bool isAnim)
    {
        headerType = HeaderType.PlayerInfo;
        if (Change(ref playerInfoDisplayState, DisplayState.Show)) Show(playerInfoTween, isAnim);
    }

    public void HidePlayerInfo(bool isAnim)
    {
        if (Change(ref playerInfoDisplayState, DisplayState.Hide)) Hide(playerInfoTween, isAnim);
    }

    public void UpdatePlayerInfo()
    {
        UpdateExp();
        UpdateLiveBoost();
        SetJewelInfo(UserDataManager.Instance.information?.userGamedata?.chargedCurrency?.Total ?? 0);
    }

    public void UpdateExp()
    {
        if (AutoUpdateRankEnabled && UserDataManager.Instance.information?.userGamedata is { } player)
            SetRankInfo(player.rank, player.totalExp);
    }

    public void SetRankInfo(int rank, int totalExp)
    {
        rankText.Content = $"{rank}";
        // The next level stops at the highest: with lvMax 100, rank 99 gives 100 and rank 100
        // gives 100 too. The inner Max keeps the upper bound at 1 or more, as Clamp throws when it
        // lies below the lower.
        int lvMax = LevelUtility.GetLvMax(UserLevels), next = Math.Clamp(rank + 1, 1, Math.Max(lvMax, 1));
        rankExpGauge.Setup(
            rank, lvMax, totalExp, LevelUtility.GetNeedsLvUpExp(UserLevels, rank), LevelUtility.GetNeedsLvUpExp(UserLevels, next));
    }

    public void SetJewelInfo(int jewel) => currencyText.Content = $"{jewel:N0}";

    public void UpdateLiveBoost()
    {
        // Counted first, since that may raise the boost that the text shows.
        UpdateLiveBoostCount();
        UpdateLiveBoostText();
    }

    public void VisiblePlayerInfoCover(bool visible) => playerInfoCover.SetActive(visible);

    public void OnClickBoostRecovery() => manager.Show1ButtonDialog<BoostRecoveryMethodSelectDialog>();

    public void OnClickCurrencyUp() => manager.PushUIScreen(MenuScreenType.CrystalShop);

    public void OnClickMenuButton() => manager.Show1ButtonDialog<MenuDialog>()?.Setup();

    private static void Show(TweenPosition panel, bool isAnim)
    {
        panel.SceneObject.SetActive(true);
        // Drops the callback of an earlier Hide, which would switch the panel off at the end of
        // this slide.
        panel.ClearCallback();
        if (isAnim) panel.Play(TweenBase.PlayDirection.Forward);
        else panel.ForceFinish();
    }

    private static void Hide(TweenPosition panel, bool isAnim)
    {
        if (!panel.SceneObject.ActiveSelf) return;
        panel.SetCallback(static tween => tween.SceneObject.SetActive(false));
        if (isAnim) panel.Play(TweenBase.PlayDirection.Back);
        else panel.ForceFinish();
    }

    private void OnUpdateUserInformation(UserInformation? information)
    {
        if (!isAddingBoost) UpdateDisplay();
    }

    private void UpdateLiveBoostText()
    {
        int boost = UserDataManager.Instance.CurrentBoost;
        // Doubled braces leave {0} and {1} for string.Format. Only a boost above the limit is
        // pink: 12 of 10 is, 10 of 10 is not.
        string format = boost > maxAutoBoost ? $"<size=32><color={ColorUtility.FONT_COLOR_CODE_PINK}>{{0}}</color></size>/{{1}}" : "<size=32>{0}</size>/{1}";
        liveBoostText.Content = string.Format(format, boost, maxAutoBoost);
    }

    /// <summary>Gives back all boosts that are due and shows the time to the next. Whether there was one.</summary>
    private bool UpdateLiveBoostCount()
    {
        UserDataManager user = UserDataManager.Instance;
        for (bool hasAdded = false; ; hasAdded = true)
        {
            UserGamedata.Boost? boost = user.information?.userGamedata?.boost;
            // Without the time that a boost takes, all would come back at once.
            bool isRecovering = user.CurrentBoost < maxAutoBoost && secondsPerBoost > 0 && boost is not null;
            if (liveBoostRecoverCountObj.ActiveSelf != isRecovering) liveBoostRecoverCountObj.SetActive(isRecovering);
            if (!isRecovering) return hasAdded;

            // Times are in milliseconds. With recoveryAt 1,000,000 and 300 seconds per boost, next
            // is 1,300,000; at 1,900,500 the loop grants three boosts if the limit allows, moving
            // recoveryAt to 1,900,000, and then shows 299 seconds. Stepping by whole intervals,
            // not to the present, keeps the time already waited.
            ulong next = boost!.recoveryAt + (ulong)secondsPerBoost * 1000;
            long left = (long)next - TimeUtility.GetCurrentTimestamp();
            // Less than a full second counts as due, so 00:00 is not shown. The difference is
            // signed because it goes below zero when a boost is overdue.
            if (left > 999)
            {
                ShowTimeLeft(left / 1000);
                return hasAdded;
            }

            // The header of the next scene counts on from here.
            boost.recoveryAt = next;
            isAddingBoost = true;
            user.CurrentBoost++;
            isAddingBoost = false;
        }
    }

    private void ShowTimeLeft(long seconds)
    {
        if (shownSeconds == seconds) return;
        shownSeconds = seconds;
        // Minutes are not turned into hours: 75 seconds give 01:15 and 3600 give 60:00.
        Span<char> text = stackalloc char[24];
        (seconds / 60).TryFormat(text, out int length, "D2");
        text[length++] = ':';
        (seconds % 60).TryFormat(text[length..], out int rest, "D2");
        liveBoostRecoverCountText.SetContent(text[..(length + rest)]);
    }
}
