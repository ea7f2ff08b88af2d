using System.Globalization;

namespace Velmo;

/// <summary>Which concerts there are now, and how far each performance is. All of it goes by the server's clock.</summary>
public static partial class VirtualLiveUtility
{
    private static readonly TimeSpan SoonTime = TimeSpan.FromMinutes(10);

    /// <summary>None while there is no table of concerts.</summary>
    public static Dictionary<int, MasterVirtualLive>? GetPublishedLiveMap() =>
        MasterDataManager.Instance.GetMasterVirtualLiveMap()?.Where(static it => TimeUtility.IsWithinCurrentTime(it.Value.startAt, it.Value.endAt)).ToDictionary();

    public static LiveScheduleStatus GetLiveScheduleStatus(MasterVirtualLiveSchedule schedule)
    {
        long now = TimeUtility.GetCurrentTimestamp();
        return now >= schedule.endAt ? LiveScheduleStatus.end
            : now >= schedule.startAt ? LiveScheduleStatus.live
            : now >= schedule.startAt - VirtualLiveConfig.OpeningTimeMs ? LiveScheduleStatus.open
            : LiveScheduleStatus.ready;
    }

    /// <summary>Milliseconds; less than 0 once it has begun.</summary>
    public static long GetUntilLiveTimestamp(MasterVirtualLiveSchedule schedule) => schedule.startAt - TimeUtility.GetCurrentTimestamp();

    /// <summary>Everybody is on the way home, and nobody gets in any more.</summary>
    public static bool IsOver(MasterVirtualLiveSchedule schedule) => TimeUtility.IsPassedCurrentTime(schedule.endAt - VirtualLiveConfig.LogoutTimeMs);

    /// <summary>The first performance that somebody can still see.</summary>
    public static MasterVirtualLiveSchedule? GetDisplayedSchedule(MasterVirtualLive live) =>
        (live.virtualLiveSchedules ?? []).OrderBy(static it => it.startAt).FirstOrDefault(static it => !IsOver(it));

    /// <summary>Whether a performance is on, or else begins soon, among the concerts at which the player has not been yet.</summary>
    public static VirtualLiveState GetNearVirtualLiveState()
    {
        DateTime now = TimeUtility.GetCurrentTime();
        return (GetPublishedLiveMap()?.Values ?? Enumerable.Empty<MasterVirtualLive>())
            .Where(static live => UserDataManager.Instance.GetVirtualLiveStatus(live.id) is null)
            .SelectMany(static live => live.virtualLiveSchedules ?? [])
            .Select(it => it.StartTime - SoonTime < now && now < it.StartTime ? VirtualLiveState.HeldSoon
                : it.StartTime < now && !IsOver(it) ? VirtualLiveState.InSession
                : VirtualLiveState.None)
            .DefaultIfEmpty().Max();
    }

    /// <summary>For a performance that is on: until when there is something to see.</summary>
    public static string TellEnd(MasterVirtualLiveSchedule schedule) =>
        string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_ON_UNTIL"), Dates.Time(schedule.endAt - VirtualLiveConfig.LogoutTimeMs));

    /// <summary>A private room's number as people read it out.</summary>
    public static string PrivateNumberToString(int number) => number.ToString("D6", CultureInfo.InvariantCulture);

    /// <summary>0 for a text that is no number.</summary>
    public static int PrivateNumberToInt(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
