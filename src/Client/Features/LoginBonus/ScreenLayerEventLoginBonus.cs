/*
 * Plays several seasonal calendars on one screen. Setup takes the bonuses and builds the first;
 * InitializeScreen fills the covered screen and reserves ShowCalendar, from which the base class
 * runs the strike and the reward. When the player taps on, GoOn wipes the calendar out and builds
 * the next, or closes after the last. Cells are made anew for each season.
 */
using System.Globalization;

namespace Velmo;

/// <summary>The calendars of all seasons that are open, one after another.</summary>
public sealed class ScreenLayerEventLoginBonus : ScreenLayerLoginBonusBase
{
    /// <summary>More days than these take the large layout.</summary>
    private const int SmallLayoutDays = 16;

    private const float SmallLayoutPosition = -258, LargeLayoutPosition = -82, StartDelay = 0.5f;
    private const float SmallLayoutRowHeight = 350, LargeLayoutRowHeight = 216;

    [Part] private readonly SceneObject layout16 = null!;
    [Part] private readonly SceneObject layout32 = null!;
    [Part] private readonly CustomText limitText16 = null!;
    [Part] private readonly CustomText limitText32 = null!;
    [Part] private readonly CustomText titleText = null!;
    private UserLoginBonus[] userLoginBonuses = [];
    private int currentLoginBonusIndex;
    private DelayCall? start;

    /// <summary>What a day is made from where there is room.</summary>
    public Template CellPrefab { get; set; } = null!;

    /// <summary>The same among many.</summary>
    public Template SmallCellPrefab { get; set; } = null!;

    /// <summary>
    /// Needs at least one bonus, as the first is shown at once.
    /// </summary>
    public void Setup(UserLoginBonus[] bonuses)
    {
        (userLoginBonuses, currentLoginBonusIndex) = (bonuses, 0);
        InitializeScreen(bonuses[0]);
    }

    /// <summary>
    /// The base version also sets the Wait state and hides the reward screen. Here InitializeScreen
    /// does both for each season.
    /// </summary>
    protected override void OnInitComponent() => frontCover.Setup();

    protected override void OnExitStart()
    {
        base.OnExitStart();
        start?.Kill();
    }

    protected override void GoOn()
    {
        if (currentLoginBonusIndex + 1 >= userLoginBonuses.Length)
        {
            Close();
            return;
        }

        // Clicks do nothing in Wait. In End, a second tap during the wipe would call GoOn again
        // and start another change of calendar.
        ChangeState(State.Wait);
        // The index moves on only when the cover is closed, so the old calendar stays whole while
        // it is wiped out.
        frontCover.Hide(() => InitializeScreen(userLoginBonuses[++currentLoginBonusIndex]));
    }

    protected override void Remove() => ScreenManager.Instance.RemoveScreen(MenuScreenType.EventLoginBonus);

    private void InitializeScreen(UserLoginBonus bonus)
    {
        ChangeState(State.Wait);
        todayIndex = 0;
        MasterLimitedLoginBonus? season = MasterDataManager.Instance.GetLimitedLoginBonus(bonus.loginBonusId);
        if (season is null) LogUtility.LogError("There is no login bonus {0}", bonus.loginBonusId);
        else bgLoader.Load(AssetBundleNames.EVENT_LOGINBONUS, season.assetbundleName ?? "");
        titleText.Content = season?.name ?? "";
        LimitedLoginBonusDetail[] days = [.. (season?.limitedLoginBonusDetails ?? []).OrderBy(static it => it.day)];
        // Small refers to the count of days: 16 days make two lines of eight, with the roomier
        // cells and taller rows, while 17 take the other layout.
        bool isSmall = days.Length <= SmallLayoutDays;
        // Must be set before CreateCells, whose RegisterThumbnail places the lines by it.
        rowHeight = isSmall ? SmallLayoutRowHeight : LargeLayoutRowHeight;
        CreateCells(days, isSmall ? CellPrefab : SmallCellPrefab, bonus.progress);
        DeactiveRewardScreen();

        layout16.SetActive(isSmall);
        layout32.SetActive(!isSmall);
        thumbnailRoot.AnchoredPosition = thumbnailRoot.AnchoredPosition with { Y = isSmall ? SmallLayoutPosition : LargeLayoutPosition };
        Dates.ShowEnd(isSmall ? limitText16 : limitText32, "WORD_LOGINBONUS_LIMIT", season?.endAt ?? 0);
        // Skipping does not stop this call at once, but ShowCalendar does nothing when the state
        // is Closing.
        start = DelayCall.Reserve(StartDelay, ShowCalendar);
    }

    private void CreateCells(LimitedLoginBonusDetail[] days, Template cellPrefab, int progress)
    {
        // The array keeps the loop independent of the children it destroys. They must go
        // immediately, because RegisterThumbnail soon collects whatever lies under this root.
        foreach (SceneObject old in thumbnailRoot.SceneObject.Children.ToArray()) old.DestroyImmediate();
        for (int n = 1; n <= days.Length; n++)
        {
            var cell = GameObjectUtility.Instantiate<LoginBonusCell>(cellPrefab, thumbnailRoot)!;
            cell.Setup(days[n - 1].resourceBoxId, UIPartsThumbnail.Size.LL);
            cell.SetNum(n);
            if (n < progress) cell.SetReceive();
        }

        // Progress counts from 1 and the cells from 0: with a progress of 3, days 1 and 2 are
        // marked as received and index 2 is today.
        todayIndex = progress - 1;
        RegisterThumbnail();
        if (todayIndex >= cells.Length) LogUtility.LogError("The calendar has no day {0}", progress);
    }
}
