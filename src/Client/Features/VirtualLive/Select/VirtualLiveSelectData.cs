using System.Globalization;

namespace Velmo;

/// <summary>The evenings that are offered: one performance of each published concert.</summary>
public static class VirtualLiveSelectData
{
    private const long Minute = 60_000, Hour = 60 * Minute;

    /// <summary>As they begin. Concerts that are over are left out.</summary>
    public static Setting[] Create() =>
    [
        .. (VirtualLiveUtility.GetPublishedLiveMap()?.Values ?? Enumerable.Empty<MasterVirtualLive>()).OrderBy(static live => live.seq)
            .Select(static live => (live, schedule: VirtualLiveUtility.GetDisplayedSchedule(live))).Where(static it => it.schedule is not null)
            .Select(static it => new Setting(it.live, it.schedule!)).OrderBy(static it => it.Schedule.startAt),
    ];

    /// <summary>Minutes are rounded up and hours down: nobody comes too late because of it.</summary>
    public static string TellTimeLeft(long milliseconds)
    {
        long minutes = (milliseconds + Minute - 1) / Minute, hours = Math.Max(milliseconds / Hour, minutes / 60);
        return hours > 0 ? Say(hours, "MSG_VIRTUAL_LIVE_UNTIL_ONE_HOUR", "MSG_VIRTUAL_LIVE_UNTIL_HOUR") : Say(minutes, "MSG_VIRTUAL_LIVE_UNTIL_ONE_MINUTE", "MSG_VIRTUAL_LIVE_UNTIL_MINUTE");
    }

    /// <summary>"Today, 19:00", or the date.</summary>
    public static string TellTime(long startAt) => $"{Dates.NearDay(startAt)}, {Dates.Time(startAt)}";

    private static string Say(long number, string keyForOne, string key) => number == 1 ? WordingManager.Get(keyForOne) : string.Format(CultureInfo.InvariantCulture, WordingManager.Get(key), number);

    /// <summary>One evening.</summary>
    public readonly record struct Setting(MasterVirtualLive Live, MasterVirtualLiveSchedule Schedule)
    {
        /// <summary>It goes on while somebody looks at it.</summary>
        public LiveScheduleStatus Status => VirtualLiveUtility.GetLiveScheduleStatus(Schedule);

        public string TimeLeft => VirtualLiveUtility.GetUntilLiveTimestamp(Schedule) is var left and > 0 ? TellTimeLeft(left) : VirtualLiveUtility.TellEnd(Schedule);

        public string Singers => SingerNames.List((Live.virtualLiveCharacters ?? []).OrderBy(static it => it.seq).Select(static it => it.characterId));
    }
}
