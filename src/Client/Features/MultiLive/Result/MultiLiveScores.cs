/*
 * Lines up the five results of an answer and searches them by user id, passing over empty places.
 */
namespace Velmo;

/// <summary>Finds a player among the results of a party.</summary>
public static class MultiLiveScores
{
    public static UserMultiLiveClearScoreResponse?[] BySeat(UserMultiLiveClearResponse live) => [live.user1, live.user2, live.user3, live.user4, live.user5];

    public static UserMultiLiveClearScoreResponse? Find(UserMultiLiveClearResponse live, long userId) => Array.Find(BySeat(live), score => score?.userId == userId);

    /// <summary>
    /// Party members carry their id as text; null, empty or non-numeric text finds nobody.
    /// </summary>
    public static UserMultiLiveClearScoreResponse? Find(UserMultiLiveClearResponse live, string? userId) => long.TryParse(userId, out long id) ? Find(live, id) : null;
}
