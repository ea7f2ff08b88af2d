/*
 * Checks with fixed seeds how the simulated players of TownPlay do on a chart of 500 evenly spaced
 * notes. Two tests play 300 parties through Four and count those that meet a condition; the third
 * follows a single play from a partial PlayTo to Finish.
 */
using Velmo.Server.Rooms;

namespace Velmo.Server.Tests.Rooms;

public class TownPlayTests
{
    private const int Power = 10_000, Parties = 300;
    private const float Whole = 4 * Power, Company = 1.5f;

    private static readonly TownChart Chart = new([.. Enumerable.Range(0, 500).Select(note => note / 5f)], FeverFrom: 300, FeverTo: 340, Id: 5);

    /// <summary>As good as people are: beside somebody of middling skill a party gets an A, and seldom more. Praises add a quarter.</summary>
    [Fact]
    public void Four_of_the_town_help_a_beginner_to_an_a()
    {
        int good = Enumerable.Range(0, Parties).Count(seed =>
        {
            // The beginner adds 0.6 * 60,000 = 36,000 to the sum and the praises add 10,000 at the
            // end, so the limits of 58,000 and 68,000 ask the four for 51,000 to 63,500 each on
            // average.
            float party = (Four(seed).Sum(play => play.Info.score) + (0.6f * Company * Whole)) / 5 + (0.25f * Whole);
            return party >= 1.45f * Whole && party < 1.7f * Whole;
        });
        Assert.InRange(good, Parties * 9 / 10, Parties);
    }

    [Fact]
    public void They_catch_the_whole_fever_two_times_in_three()
    {
        int whole = Enumerable.Range(0, Parties).Count(seed => Four(seed).All(play => play.Info.fever == play.Info.totalFever));
        Assert.InRange(whole, Parties * 58 / 100, Parties * 76 / 100);
    }

    [Fact]
    public void Every_note_is_judged_once()
    {
        var play = new TownPlay(Chart, 10, Power, 0.5f, new Random(1));
        // Stops about half way, as the last note lies at 99.8, yet the counts after Finish must
        // add up to all 500.
        play.PlayTo(50);
        Assert.InRange(play.Info.score, 1, (int)(Company * Whole));
        UserMultiLiveClearScoreRequest result = play.Finish(7);
        Assert.Equal((7, 500), (result.userId, result.perfectCount + result.greatCount + result.goodCount + result.badCount + result.missCount));
        Assert.True(LiveResult.Of(result).IsPossible(500));
    }

    private static TownPlay[] Four(int seed) =>
    [
        .. Enumerable.Range(0, 4).Select(number =>
        {
            // Party 0 takes the seeds 0 to 3 and party 1 takes 4 to 7, so no two plays share one.
            var play = new TownPlay(Chart, 10, Power, 0.55f + (number * 0.1f), new Random((seed * 4) + number));
            play.PlayTo(float.MaxValue);
            return play;
        }),
    ];
}
