/*
 * Checks the rules for stamps without a server: places of favourites, layout of the palette,
 * history, sorting and counting of uses. The constructor fills the master table and the player's
 * collection with stamps 1 to 30 before each case, and the tests then call FavoriteStamps and
 * StampUtility directly.
 */
namespace Velmo.Client.Tests;

public sealed class StampTests : CardTest
{
    public StampTests()
    {
        // The sequence runs against the ids: stamp 1 has 30, stamp 3 has 28. A sort by sequence
        // therefore cannot be mistaken for one by id.
        Master.Data.stamps = Enumerable.Range(1, 30).ToDictionary(static id => id, static id => new MasterStamp { id = id, seq = 31 - id });
        User.UpdateAll(new UserDataAll { userStamps = [.. Enumerable.Range(1, 30).Select(static id => Stamp(id))] });
    }

    [Theory]
    [InlineData(7, 2, "0:5 2:8")] // It moves, and leaves its place empty.
    [InlineData(7, 7, "0:5 7:8")]
    [InlineData(7, 0, "0:8")]
    public void A_favourite_has_one_place(int from, int to, string expected)
    {
        var favorites = new FavoriteStamps([new() { stampId = 5, num = 0 }, new() { stampId = 8, num = from }]);
        favorites.Put(to, 8);
        Assert.Equal(expected, string.Join(' ', favorites.ToRecords(3).Select(static it => $"{it.num}:{it.stampId}")));
        // The first empty place. Stamp 8 ends at 2, 7 or 0, and in the last case it replaces 5, so
        // place 1 is the first gap each time.
        Assert.Equal(to == 0 ? 1 : to == 1 ? 2 : 1, favorites.FirstToFill);
    }

    [Fact]
    public void The_palette_shows_two_rows_of_ten()
    {
        // The first ten places go to even positions and the next ten to odd ones: 9 becomes 18,
        // and 11 becomes 2 * 1 + 1 = 3.
        Assert.Equal([0, 2, 18, 1, 3, 19], new[] { 0, 1, 9, 10, 11, 19 }.Select(StampUtility.MatrixChange));
        User.UpdateAll(new UserDataAll { userStampFavorites = [new() { stampId = 4, num = 10 }, new() { stampId = 6, num = 9 }] });
        // Empty places hold -1. Favourite 10 lands at 1 and favourite 9 at 18.
        Assert.Equal([(1, 4), (18, 6)], StampUtility.GetUserFavoriteStampIdList().Index().Where(static it => it.Item != -1));
    }

    [Fact]
    public void What_was_sent_last_comes_first_and_twenty_are_kept()
    {
        Assert.Equal([5], Ids(StampUtility.AddUserStampHistory(null, 5)));
        // A stamp that is already in the history moves to the front and is not listed twice.
        Assert.Equal([5, 3, 7], Ids(StampUtility.AddUserStampHistory([Stamp(3), Stamp(5), Stamp(7)], 5)));
        // With twenty kept already, the new one pushes out the last, which is stamp 20.
        Assert.Equal([30, .. Enumerable.Range(1, 19)], Ids(StampUtility.AddUserStampHistory([.. Enumerable.Range(1, 20).Select(static id => Stamp(id))], 30)));
    }

    [Theory]
    [InlineData(StampUtility.StampSortMode.Default, StampUtility.StampOrder.Ascending, "3 2 1")]
    [InlineData(StampUtility.StampSortMode.Get, StampUtility.StampOrder.Ascending, "2 3 1")] // 2 was first; 1 and 3 came together.
    [InlineData(StampUtility.StampSortMode.Get, StampUtility.StampOrder.Descending, "1 3 2")]
    public void Stamps_of_one_moment_follow_in_the_same_direction(StampUtility.StampSortMode mode, StampUtility.StampOrder order, string expected) =>
        Assert.Equal(expected, string.Join(' ', Ids(StampUtility.SortAndOrderStampList(mode, order, [Stamp(1, 9), Stamp(2, 4), Stamp(3, 9)]))));

    [Fact]
    public void Uses_are_counted_until_they_were_told()
    {
        // The counts are kept outside the test object, so leftovers of earlier tests have to go
        // first.
        StampUtility.ClearUserStampUseHistory();
        foreach (int id in (int[])[8, 2, 8]) StampUtility.AddUserStampUseHistory(id);
        Assert.Equal([(8, 2), (2, 1)], StampUtility.GetUserStampUseHistory().Select(static it => (it.stampId, it.useCount)));
        StampUtility.ClearUserStampUseHistory();
        Assert.Empty(StampUtility.GetUserStampUseHistory());
    }

    private static UserStamp Stamp(int id, ulong obtainedAt = 1) => new() { stampId = id, obtainedAt = obtainedAt };

    private static IEnumerable<int> Ids(IEnumerable<UserStamp> stamps) => stamps.Select(static it => it.stampId);
}
