namespace Velmo;

/// <summary>The places for favourite stamps. No stamp is in two of them.</summary>
public sealed class FavoriteStamps
{
    private readonly int?[] favoriteIdList = new int?[StampUtility.maxStampCount];

    public FavoriteStamps(IEnumerable<UserStampFavorite> favorites)
    {
        foreach (UserStampFavorite favorite in favorites)
            if (favorite.num is >= 0 and < StampUtility.maxStampCount) favoriteIdList[favorite.num] ??= favorite.stampId;
    }

    /// <summary>The first empty place, or the first of all.</summary>
    public int FirstToFill => Math.Max(0, Array.IndexOf(favoriteIdList, null));

    public int? this[int place] => favoriteIdList[place];

    public bool Contains(int stampId) => Array.IndexOf(favoriteIdList, stampId) >= 0;

    /// <summary>A stamp that lay elsewhere moves here.</summary>
    public void Put(int place, int stampId)
    {
        int before = Array.IndexOf(favoriteIdList, stampId);
        if (before >= 0) favoriteIdList[before] = null;
        favoriteIdList[place] = stampId;
    }

    public UserStampFavorite[] ToRecords(long userId) =>
    [
        .. favoriteIdList.Index().Where(static it => it.Item is not null)
            .Select(it => new UserStampFavorite { userId = userId, stampId = it.Item!.Value, num = it.Index }),
    ];
}
