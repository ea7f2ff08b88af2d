/*
 * Shows one exchange offer in a list: picture, name, price, next refresh and how often it can
 * still be taken. Setup draws it all from a ViewData, which pairs the master offer with the
 * player's own record and looks up the box of goods. A click only passes the cell to OnClick, so
 * the owner of the list decides what happens and reads the offer from Data.
 */
namespace Velmo;

/// <summary>Something on the shelf of an exchange, with its price tag.</summary>
public sealed class ExchangeShopCell : ListViewItem
{
    private const float TagTilt = 2;

    [Part] private readonly CustomButton button = null!;
    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly RectTransform tag = null!;
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly SceneObject refreshAtObject = null!;
    [Part] private readonly CustomText refreshAtText = null!;
    [Part] private readonly SceneObject remainingObject = null!;
    [Part] private readonly CustomText remainingText = null!;
    [Part] private readonly CustomText priceText = null!;
    [Part] private readonly SceneObject soldOutObject = null!;

    public ViewData? Data { get; private set; }

    public Action<ExchangeShopCell>? OnClick { get; set; }

    /// <summary>
    /// Read back from the scene object, so it holds the right answer only after Setup has run to
    /// its end.
    /// </summary>
    public bool IsSoldOut => soldOutObject.ActiveSelf;

    /// <summary>Midnight of the next Monday, or of the next month's first day. None for what never comes back.</summary>
    public static DateTime? NextRefresh(string? cycle, DateTime now) => cycle switch
    {
        MasterMaterialExchange.REFRESH_CYCLE_WEEKLY => now.Date.AddDays(7 - ((int)now.DayOfWeek + 6) % 7),
        MasterMaterialExchange.REFRESH_CYCLE_MONTHLY => now.Date.AddDays(1 - now.Day).AddMonths(1),
        _ => null,
    };

    public void Setup(ViewData data)
    {
        Data = data;
        // Data is already set here, but an offer without a box or with an empty one leaves the
        // rest of the cell as it was.
        if (data.Box is not { details: [var first, ..] }) return;
        // Setup can run again on the same cell; without this the old thumbnail would stay beside
        // the new one.
        GameObjectUtility.DestroyInTransform(thumbnailRoot);
        UserResourceFactory.CreateThumbnail(first, thumbnailRoot, UIPartsThumbnail.Size.L);
        itemNameText.Content = TextMarkup.Escape(UserResourceFactory.GetResourceName(first.resourceId, first.resourceType));
        // Even positions lean by +2 degrees and odd ones by -2, so neighbours in the list differ.
        tag.LocalEulerAngles = new Vector3(0, 0, CurrentIndex % 2 == 0 ? TagTilt : -TagTilt);
        ShowPrice(data.Master);
        // On a Wednesday the weekly sum is 7 - (3 + 6) % 7 = 5 days; on a Monday it is 7, never 0.
        // The monthly one goes back to day 1 before adding a month, so 31 January gives 1
        // February.
        ShowRefresh(NextRefresh(data.Master.refreshCycle, TimeUtility.GetCurrentTime()));

        // Without a record of the player's, the whole limit is still left.
        int remaining = data.User?.exchangeRemaining ?? data.Master.exchangeLimit;
        // A limit of 0 means no limit. Without that check, such an offer with no user record would
        // have 0 remaining and count as sold out.
        bool isLimited = data.Master.exchangeLimit != 0, isSoldOut = isLimited && remaining == 0;
        remainingObject.SetActive(isLimited && !isSoldOut);
        remainingText.SetWordingText("WORD_MASTER_LESSON_MATERIAL_EXCHANGE_REMAINING_NUM", remaining);
        soldOutObject.SetActive(isSoldOut);
        button.Enabled = !isSoldOut;
    }

    public void OnClickCell() => OnClick?.Invoke(this);

    private void ShowPrice(MasterMaterialExchange offer)
    {
        if (offer.costs is not [var cost, ..])
        {
            LogUtility.LogWarning("not exist cost");
            priceText.Content = "FREE";
            return;
        }

        priceText.Content = $"{cost.quantity:N0}";
    }

    private void ShowRefresh(DateTime? refresh)
    {
        refreshAtObject.SetActive(refresh is not null);
        if (refresh is { } at)
            refreshAtText.SetWordingText("WORD_MASTER_LESSON_MATERIAL_EXCHANGE_NEXT_REFRESH", Dates.DayAndTime(Dates.OfServer(at)));
    }

    /// <param name="User">None as long as the player has never taken the offer.</param>
    public sealed record ViewData(MasterMaterialExchange Master, UserMaterialExchange? User)
    {
        public MasterResourceBox? Box =>
            MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_MATERIAL_EXCHANGE, Master.resourceBoxId);
    }
}
