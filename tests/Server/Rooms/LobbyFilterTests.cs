/*
 * Runs filter texts against one sample room in three states: C4 listed as false, left out, or 1.
 * The refusal tests expect null from Parse, not an exception.
 */
using Velmo.Multiplay;
using Velmo.Server.Rooms;

namespace Velmo.Server.Tests.Rooms;

public class LobbyFilterTests
{
    [Theory]
    [InlineData("C0 = 7 AND C4 = 1", false, false, true)]
    [InlineData("9000 BETWEEN C1 AND C2", true, true, true)]
    [InlineData("C1 >= 0 ", true, true, true)]
    [InlineData("", true, true, true)]
    [InlineData("20001 BETWEEN C1 AND C2", false, false, false)]
    [InlineData("C4 = 0", true, false, false)]
    [InlineData("C4 = 1 AND C0 = 7 AND 1500 BETWEEN C1 AND C2", false, false, true)]
    [InlineData("C2 <= 19999", false, false, false)]
    [InlineData("C9 = 0", false, false, false)]
    public void RoomsFitByWhatTheyList(string text, bool closed, bool without, bool opened)
    {
        // One text is judged three times. "C4 = 0" fits just the closed room, so false counts as
        // 0, while a property that is not listed, such as C9, equals nothing, not even 0.
        LobbyFilter filter = LobbyFilter.Parse(text)!;
        Assert.Equal((closed, without, opened), (filter.Fits(Room(false)), filter.Fits(Room(null)), filter.Fits(Room(1))));
    }

    [Theory]
    [InlineData("C0 = 7 OR 1 = 1")]
    [InlineData("C0 = ")]
    [InlineData("C0 = 7 AND")]
    [InlineData("AND C0 = 7")]
    [InlineData("C0 = 99999999999")]
    [InlineData("C0 = 7; DROP TABLE rooms")]
    public void NonsenseIsRefused(string text) => Assert.Null(LobbyFilter.Parse(text));

    /// <summary>
    /// The condition repeated here is one that the tests above accept, so the refusal comes from
    /// the amount: 30 × 6 + 29 × 5 = 325 characters.
    /// </summary>
    [Fact]
    public void LongTextsAreRefused() => Assert.Null(LobbyFilter.Parse(string.Join(" AND ", Enumerable.Repeat("C0 = 7", 30))));

    private static PropertyTable Room(object? opened)
    {
        var room = new PropertyTable { ["C0"] = 7, ["C1"] = 0, ["C2"] = 20000 };
        if (opened is not null) room["C4"] = opened;
        return room;
    }
}
