/*
 * Exercises five places that each hold one movement. The first test loads a known order and
 * replays taps, checking after each whether it changed something and at the end the order. The
 * second loads untidy lists and checks how they are put right. In the results 0 stands for an
 * empty place.
 */
namespace Velmo.Client.Tests;

public sealed class MotionPlacesTests
{
    /// <summary>
    /// Movements 1 to 9, so the 99 in the second test is one that nobody has.
    /// </summary>
    private static readonly HashSet<int> Owned = [.. Enumerable.Range(1, 9)];

    /// <summary>A number chooses a movement, "@" before it a place. "!" behind it marks that nothing changes.</summary>
    [Theory]
    [InlineData("@1 4", "5 4 2 9 8", true)]
    [InlineData("@1 4 8", "5 8 2 9 4", false)]
    [InlineData("@1 7 @1! 7!", "5 7 2 9 4", true)]
    [InlineData("7 @0", "7 8 2 9 4", true)]
    [InlineData("4 @0 @3 5", "4 8 2 5 9", true)]
    [InlineData("@2 @3", "5 8 2 9 4", false)]
    public void A_place_and_a_movement_come_together_in_any_order(string taps, string after, bool isChanged)
    {
        var places = new MotionPlaces(5);
        places.Load(Favorites("0:5 1:8 2:2 3:9 4:4"), Owned);
        foreach (string tap in taps.Split(' '))
        {
            int number = int.Parse(tap.Trim('@', '!'));
            // Both calls tell whether the tap changed anything, and choosing a place alone counts
            // as a change.
            Assert.Equal(!tap.EndsWith('!'), tap[0] == '@' ? places.ChoosePlace(number) : places.ChooseMotion(number));
        }

        Assert.Equal((after, isChanged), (string.Join(' ', places.Ids.ToArray()), places.IsChanged));
    }

    /// <summary>Places that do not exist, two in one place, one twice, one that is not owned, too many.</summary>
    [Theory]
    [InlineData("0:3 7:4", "3 0 0 0 4")]
    [InlineData("-2:3 1:4 1:5", "3 4 5 0 0")]
    [InlineData("0:3 1:3 2:99", "3 0 0 0 0")]
    [InlineData("0:1 1:2 2:3 3:4 4:5 5:6", "1 2 3 4 5")]
    public void Whatever_the_server_keeps_finds_a_place(string favorites, string places)
    {
        var read = new MotionPlaces(5);
        read.Load(Favorites(favorites), Owned);
        // Putting a list right is not a change by the user, so IsChanged stays false.
        Assert.Equal((places, false), (string.Join(' ', read.Ids.ToArray()), read.IsChanged));
    }

    private static IEnumerable<UserAvatarMotionFavorite> Favorites(string text) =>
        text.Split(' ').Select(static it => it.Split(':')).Select(static it => new UserAvatarMotionFavorite { num = int.Parse(it[0]), avatarMotionId = int.Parse(it[1]) });
}
