namespace Velmo.Server;

/// <summary>
/// When concerts are given. No table could hold all performances of ten years: it names the first two of each concert, and here those of fourteen days
/// follow in the same rhythm, from the first day of a week on.
/// </summary>
internal static class Timetable
{
    private const long Days = 14 * 24 * 60 * 60 * 1000L;

    /// <summary>Room for the performances of one concert among all ids.</summary>
    private const int IdsOfAConcert = 10_000_000;

    public static int WeekOf(long time) => Calendar.CycleOf(MasterMaterialExchange.REFRESH_CYCLE_WEEKLY, time);

    /// <summary>The same concerts with the performances that begin from this week on.</summary>
    public static MasterVirtualLive[] Of(MasterVirtualLive[] lives, int week)
    {
        long from = Calendar.StartOfWeek(week);
        return [.. lives.Select(live => With(live, [.. Performances(live, from)]))];
    }

    /// <summary>Any performance that there is or was, also one of tables that somebody still has from last week.</summary>
    public static MasterVirtualLiveSchedule? Find(MasterVirtualLive? live, long id)
    {
        if (live is null || id / IdsOfAConcert != live.id) return null;
        return Performance(live, id % IdsOfAConcert);
    }

    /// <summary>All that have begun, the newest first.</summary>
    public static IEnumerable<MasterVirtualLiveSchedule> Begun(MasterVirtualLive live, long now)
    {
        if (RhythmOf(live) is not (var first, var interval)) yield break;
        for (long number = (Math.Min(now, live.endAt - 1) - first.startAt) / interval; number >= 0 && Performance(live, number) is { } begun; number--)
            if (begun.startAt <= now) yield return begun;
    }

    private static IEnumerable<MasterVirtualLiveSchedule> Performances(MasterVirtualLive live, long from)
    {
        if (RhythmOf(live) is not (var first, var interval)) yield break;
        long number = Math.Max(0, (from - first.startAt + interval - 1) / interval);
        for (; Performance(live, number) is { } next && next.startAt < from + Days; number++) yield return next;
    }

    private static MasterVirtualLiveSchedule? Performance(MasterVirtualLive live, long number)
    {
        if (RhythmOf(live) is not (var first, var interval)) return null;
        long start = first.startAt + number * interval;
        return start >= live.endAt ? null : new MasterVirtualLiveSchedule
        {
            id = live.id * IdsOfAConcert + (int)number, virtualLiveId = live.id, seq = (int)number + 1, startAt = start, endAt = start + first.endAt - first.startAt,
        };
    }

    private static (MasterVirtualLiveSchedule First, long Interval)? RhythmOf(MasterVirtualLive live) =>
        live.virtualLiveSchedules is [{ } first, { } second, ..] && second.startAt > first.startAt ? (first, second.startAt - first.startAt) : null;

    private static MasterVirtualLive With(MasterVirtualLive live, MasterVirtualLiveSchedule[] performances) => new()
    {
        id = live.id, seq = live.seq, name = live.name, assetbundleName = live.assetbundleName, startAt = live.startAt, endAt = live.endAt, virtualLiveSetlists = live.virtualLiveSetlists,
        virtualLiveCharacters = live.virtualLiveCharacters, virtualLiveReward = live.virtualLiveReward, virtualLiveSchedules = performances,
    };
}
