/*
 * Checks that the present time is the server date last given to SaveSystemData plus the
 * milliseconds that GameContext.RealTime, counted in seconds, has moved on since then.
 */
namespace Velmo.Client.Tests;

public class MasterClockTests : ClientTest
{
    [Fact]
    public void The_clock_counts_from_the_last_reply_of_the_server()
    {
        Kt.SingletonManager.CreateInstance<Kt.SingletonManager>();
        double now = 10;
        GameContext.RealTime = () => now;
        MasterDataManager.Instance.SaveSystemData(new SystemResponse { serverDate = 1_000_000 });
        now = 12.5;
        // 12.5 - 10 is 2.5 seconds, so 2,500 are added to 1,000,000.
        Assert.Equal(1_002_500, TimeUtility.GetCurrentTimestamp());
        // Timestamp 0 is midnight in UTC, so dates are given nine hours ahead of it.
        Assert.Equal(9, TimeUtility.TimestampToDateTime(0).Hour);

        // A week later seconds are still whole milliseconds.
        now = 604_810.001;
        // 604,810.001 - 10 is 604,800.001 seconds, or 604,800,001 milliseconds, on top of
        // 1,000,000. Rounding to float on the way would lose the last digit.
        Assert.Equal(605_800_001, TimeUtility.GetCurrentTimestamp());
        MasterDataManager.Instance.SaveSystemData(new SystemResponse { serverDate = 5 });
        Assert.Equal(5, TimeUtility.GetCurrentTimestamp());
    }
}
