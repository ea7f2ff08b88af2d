namespace Velmo;

/// <summary>What all choices of stamps share: those sent last, their order, the twenty favourites, and how often each was sent since the last report.</summary>
public static class StampUtility
{
    public const int maxStampCount = 20;

    private const int FavoritesInRow = maxStampCount / 2;

    private static readonly Dictionary<int, UserStampUseHistory> histories = [];

    public enum StampSortMode
    {
        Default = 0,
        Get = 1,
    }

    public enum StampOrder
    {
        Ascending = 0,
        Descending = 1,
    }

    /// <summary>None for an empty place, and for a stamp that this game does not know.</summary>
    public static MasterStamp? Find(int stampId) => MasterDataManager.Instance.GetMasterStampMap()?.GetValueOrDefault(stampId);

    /// <summary>The newest comes first, each stamp once.</summary>
    /// <param name="stampId">One that the player owns.</param>
    public static List<UserStamp> AddUserStampHistory(List<UserStamp>? recent, int stampId)
    {
        UserStamp stamp = UserDataManager.Instance.GetStamp(stampId)!;
        return [.. (recent ?? []).Where(it => it.stampId != stampId).Prepend(stamp).Take(maxStampCount)];
    }

    public static List<UserStamp> SortAndOrderStampList(StampSortMode mode, StampOrder order, List<UserStamp> stamps)
    {
        bool isRising = order == StampOrder.Ascending;
        return mode switch
        {
            StampSortMode.Default => [.. isRising ? stamps.OrderBy(SeqOf) : stamps.OrderByDescending(SeqOf)],
            StampSortMode.Get => [.. isRising
                ? stamps.OrderBy(static it => it.obtainedAt).ThenBy(SeqOf)
                : stamps.OrderByDescending(static it => it.obtainedAt).ThenByDescending(SeqOf)],
            _ => stamps,
        };

        static int SeqOf(UserStamp stamp) => MasterDataManager.Instance.GetMasterStamp(stamp.stampId)!.seq;
    }

    /// <summary>In the order of the palette, which is filled column by column; −1 for an empty place.</summary>
    public static List<int> GetUserFavoriteStampIdList()
    {
        int[] ids = [.. Enumerable.Repeat(-1, maxStampCount)];
        foreach (UserStampFavorite favorite in (UserDataManager.Instance.GetFavoriteStamps() ?? []).Reverse())
            if (favorite.num is >= 0 and < maxStampCount) ids[MatrixChange(favorite.num)] = favorite.stampId;
        return [.. ids];
    }

    /// <summary>The palette's position of a favourite: two rows of ten, counted from above to below, then to the right.</summary>
    public static int MatrixChange(int num) => num % FavoritesInRow * 2 + num / FavoritesInRow;

    /// <summary>The palette of a party has no page of words. What is stored are the pages of a virtual live.</summary>
    public static ScreenLayerStamp.StampViewPage TransView(StampViewPage page) => page switch
    {
        StampViewPage.Favorite => ScreenLayerStamp.StampViewPage.Favorite,
        StampViewPage.History => ScreenLayerStamp.StampViewPage.History,
        _ => ScreenLayerStamp.StampViewPage.Character,
    };

    /// <inheritdoc cref="TransView(StampViewPage)"/>
    public static StampViewPage TransView(ScreenLayerStamp.StampViewPage page) => page switch
    {
        ScreenLayerStamp.StampViewPage.Favorite => StampViewPage.Favorite,
        ScreenLayerStamp.StampViewPage.History => StampViewPage.History,
        _ => StampViewPage.Character,
    };

    public static void AddUserStampUseHistory(int stampId)
    {
        if (histories.TryGetValue(stampId, out UserStampUseHistory? known)) known.useCount++;
        else histories.Add(stampId, new UserStampUseHistory { stampId = stampId, useCount = 1 });
    }

    public static List<UserStampUseHistory> GetUserStampUseHistory() => [.. histories.Values];

    public static void ClearUserStampUseHistory() => histories.Clear();
}
