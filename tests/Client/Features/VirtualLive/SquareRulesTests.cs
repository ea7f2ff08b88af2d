/*
 * Checks the small rules of the square by calling them directly with chosen values, without
 * opening a game. One theory sends names through VisitorText; the other test compares rows of
 * times, widths and arrival places with what they must be.
 */
using Velmo.Multiplay;

namespace Velmo.Client.Tests;

public sealed class SquareRulesTests : ClientTest
{
    /// <summary>
    /// Ten signs are kept, and a surrogate pair counts as one: eleven faces become ten. A letter
    /// keeps two combining marks, and \r and \n become a blank each.
    /// </summary>
    [Theory]
    [InlineData("  Ann\u202e\ue000 of the Lake", "Ann of the")]
    [InlineData("a\u0301\u0301\u0301\u0301\u0301b", "a\u0301\u0301b")]
    [InlineData("two\r\nlines", "two  lines")]
    [InlineData("\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600", "\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600\U0001F600")]
    [InlineData(null, "Somebody")]
    [InlineData(" \u202e ", "Somebody")]
    public void A_name_can_be_read_whatever_somebody_sends(string? sent, string shown)
    {
        UseShippedTexts();
        WordingManager.ForceInit();
        Assert.Equal(shown, VisitorText.NameOf(new RoomPlayer(new NoRoom()) { UserId = "1", NickName = sent! }));
    }

    [Fact]
    public void Times_and_widths_are_as_long_as_what_they_hold()
    {
        char[] letters = new char[32];
        // Seconds go in: 3723 is 3600 + 2 × 60 + 3, and -5 is held at zero.
        Assert.Equal(["In 01:02:03.", "In 00:00:59.", "In 00:00:00."], new[] { 3723L, 59, -5 }.Select(left => new string(letters, 0, VirtualLiveLobbyLiveStatusView.WriteTime(letters, "In {0}.", left))));
        Assert.Equal([3, 5, 8], new[] { "", "0123456789", new string('x', 60) }.Select(VirtualLiveLobbyChatBalloon.ViewTimeOf));
        // 300 gains 48, while 20 is raised to 98 and 600 is held at 536.
        Assert.Equal([98, 348, 536], new[] { 20f, 300, 600 }.Select(VirtualLiveLobbyChatBalloon.WidthOf));
        Assert.Equal((6.8, 5.56), RunningText.Way.Of(420, 240) is var way ? (Math.Round(way.Duration, 2), Math.Round(way.UntilNext, 2)) : default);
        Assert.Equal([2, 5], new[] { 0f, 125 }.Select(VirtualLiveLobbyChatLogCell.BlanksFor));
        Vector3[] places = [.. Enumerable.Range(0, 20).Select(VirtualLiveLobbyController.ArrivalOf)];
        // Skip(i + 1) compares each pair once, and no place with itself.
        Assert.All(places, (place, i) => Assert.DoesNotContain(places.Skip(i + 1), other => Vector3.Distance(place, other) < Walker.Room));
        Assert.All(places, static place => Assert.DoesNotContain(SquarePlan.Instance.Things, thing => thing.Covers(new(place.X, place.Z), 0)));
    }
}
