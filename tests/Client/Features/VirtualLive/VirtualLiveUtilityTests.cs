/*
 * Checks what the client tells about a concert's times and a private room's number. The
 * constructor puts one concert with two performances into the master data, and the theories then
 * move the server's clock or hand in plain values. No game is opened. The concert is a field that
 * the master data shares, so changing it within a test changes what VirtualLiveUtility reads;
 * xUnit makes a new instance for each row, which keeps such changes apart.
 */
using System.Globalization;
using Velmo.Model.Tests.Common;

namespace Velmo.Client.Tests;

public sealed class VirtualLiveUtilityTests : ClientTest
{
    /// <summary>
    /// In milliseconds: the performance lasts 11 minutes, until 20:11.
    /// </summary>
    private static readonly long Start = PretendGame.Timestamp("2026-04-05 20:00"), End = Start + 11 * 60_000;

    /// <summary>
    /// The evening performance stands first in the list, though it is the later one. The other,
    /// from 18:00 to 19:00, is over at each time tried, and must not be the one displayed.
    /// </summary>
    private readonly MasterVirtualLive live = new()
    {
        id = 7, startAt = Start - 86_400_000, endAt = End + 86_400_000, virtualLiveSchedules = [new() { id = 2, startAt = Start, endAt = End }, new() { id = 1, startAt = Start - 7_200_000, endAt = Start - 3_600_000 }],
    };

    public VirtualLiveUtilityTests()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        MasterDataManager.Instance.Data = new CachedMaserDataAll { virtualLives = new() { [7] = live } };
    }

    /// <summary>
    /// Doors open 15 minutes before the start, and each status begins exactly on its minute:
    /// 19:44:59.999 is still ready, 19:45 is open. The hints leave out their limits: neither 20:00
    /// nor 20:10 sharp gives one.
    /// </summary>
    [Theory]
    [InlineData("19:44:59.999", LiveScheduleStatus.ready, VirtualLiveState.None)]
    [InlineData("19:45", LiveScheduleStatus.open, VirtualLiveState.None)]
    [InlineData("19:50:01", LiveScheduleStatus.open, VirtualLiveState.HeldSoon)]
    [InlineData("20:00", LiveScheduleStatus.live, VirtualLiveState.None)]
    [InlineData("20:00:01", LiveScheduleStatus.live, VirtualLiveState.InSession)]
    [InlineData("20:09:59", LiveScheduleStatus.live, VirtualLiveState.InSession)]
    [InlineData("20:10", LiveScheduleStatus.live, VirtualLiveState.None)]
    [InlineData("20:11", LiveScheduleStatus.end, VirtualLiveState.None)]
    public void A_performance_opens_its_doors_begins_and_ends(string time, LiveScheduleStatus status, VirtualLiveState hint)
    {
        GameContext.ServerClock = GameContext.ServerClock with { LastGotServerDate = PretendGame.Timestamp("2026-04-05 " + time) };
        Assert.Equal(status, VirtualLiveUtility.GetLiveScheduleStatus(live.virtualLiveSchedules![0]));
        // Comparing as text works because the hours have two digits: "20:09:59" comes before
        // "20:10". From then to 20:11 the status is still live, but no performance is displayed.
        bool goHome = string.CompareOrdinal(time, "20:10") >= 0; // For a minute.
        Assert.Equal(goHome ? null : 2, VirtualLiveUtility.GetDisplayedSchedule(live)?.id);
        Assert.Equal(hint, VirtualLiveUtility.GetNearVirtualLiveState());

        // Whoever has been there hears no more of it, and nobody of a concert that is not published.
        UserDataManager.Instance.UpdateAll(new UserDataAll { userVirtualLiveStatuses = [new() { virtualLiveId = 7 }] });
        Assert.Equal(VirtualLiveState.None, VirtualLiveUtility.GetNearVirtualLiveState());
        // This end, 19:00, lies before the earliest time tried, so the concert is out of its
        // published span in each row.
        live.endAt = Start - 3_600_000;
        Assert.Empty(VirtualLiveUtility.GetPublishedLiveMap()!);
    }

    /// <summary>
    /// Twelve minutes and a second become 13, and 59:20 becomes 60, which is told as an hour. A
    /// day, two hours and ten minutes are 26 hours, without the ten minutes.
    /// </summary>
    [Theory]
    [InlineData("00:00:01", "In one minute")]
    [InlineData("00:12:01", "In 13 minutes")]
    [InlineData("00:59:20", "In one hour")]
    [InlineData("1.02:10:00", "In 26 hours")]
    public void Minutes_are_rounded_up_and_hours_down(string left, string text)
    {
        UseShippedTexts();
        WordingManager.ForceInit();
        Assert.Equal(text, VirtualLiveSelectData.TellTimeLeft((long)TimeSpan.Parse(left, CultureInfo.InvariantCulture).TotalMilliseconds));
    }

    /// <summary>
    /// Short numbers are filled up with zeros, longer ones are not cut, and text that is no number
    /// reads as 0. That last row has no number to write, so only reading is checked.
    /// </summary>
    [Theory]
    [InlineData(42, "000042", 42)]
    [InlineData(1234567, "1234567", 1234567)]
    [InlineData(0, "00004x", 0)]
    public void A_rooms_number_is_read_out_in_six_digits(int number, string text, int read)
    {
        if (number > 0) Assert.Equal(text, VirtualLiveUtility.PrivateNumberToString(number));
        Assert.Equal(read, VirtualLiveUtility.PrivateNumberToInt(text));
    }
}
