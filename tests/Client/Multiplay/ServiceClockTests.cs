/*
 * Checks that ServiceClock follows the service's time over an uneven line and never runs
 * backwards. HandClock replaces the real time, so delays are exact and nothing waits. Each sample
 * given to Add holds when the question was sent, when the answer came, and the service's time in
 * between.
 */
using Velmo.Multiplay;

namespace Velmo.Client.Tests;

public class ServiceClockTests
{
    /// <summary>Each way takes 20 to 100 ms at random, and the service's clock begins anew meanwhile.</summary>
    [Fact]
    public void Two_games_have_the_same_time_over_a_bad_line()
    {
        var dice = new RandomNumbers(7);
        var time = new HandClock();
        var games = new[] { new ServiceClock(time), new ServiceClock(time) };
        // The service's clock passes int.MaxValue after 2000 ms. A round takes 80 to 400 ms, so
        // that happens well within the forty rounds.
        const long Start = int.MaxValue - 2000L;
        for (int asked = 0; asked < 40; asked++)
        {
            foreach (ServiceClock game in games)
            {
                double sent = time.Milliseconds;
                time.Milliseconds += dice.Range(20, 101);
                int service = Service();
                time.Milliseconds += dice.Range(20, 101);
                game.Add(sent, time.Milliseconds, service);
            }

            // The first eight rounds are left for the clocks to settle. After that 40 ms is the
            // worst error of a halved round trip: 20 ms out and 100 ms back put the middle at 60
            // instead of 20.
            if (asked < 8) continue;
            Assert.All(games, game => Assert.InRange(unchecked(game.Now - Service()), -40, 40));
            Assert.InRange(unchecked(games[0].Now - games[1].Now), -50, 50);
        }

        int Service() => unchecked((int)(Start + (long)time.Milliseconds));
    }

    [Fact]
    public void It_never_steps_back()
    {
        var time = new HandClock();
        var clock = new ServiceClock(time);
        clock.Add(0, 100, 5050);
        int before = clock.Now;
        // By half the round trip, the first answer puts the service at 5000 for local time 0, and
        // this one at 4980. Now has to hold its value instead of dropping by 20.
        clock.Add(0, 10, 4985); // A better answer says that it is earlier.
        Assert.Equal(before, clock.Now);
        time.Milliseconds += 100;
        Assert.InRange(clock.Now, before, before + 100);
    }

    private sealed class HandClock : TimeProvider
    {
        public double Milliseconds { get; set; }

        public override long TimestampFrequency => 1_000_000;

        /// <summary>
        /// Timestamps count microseconds, to match the frequency above: 1.5 ms gives 1500.
        /// </summary>
        public override long GetTimestamp() => (long)(Milliseconds * 1000);
    }
}
