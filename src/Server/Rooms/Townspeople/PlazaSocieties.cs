using System.Collections.Concurrent;

namespace Velmo.Server.Rooms;

/// <summary>Lets the people of the town who are on one square know of each other, and of its concert.</summary>
internal sealed class PlazaSocieties(TownAccounts accounts, TimeProvider time)
{
    private const int MostStamps = 12;

    private readonly ConcurrentDictionary<string, PlazaSociety> rooms = new(StringComparer.Ordinal);

    public TimeProvider Time => time;

    /// <summary>That of a room. Whoever uses it locks it.</summary>
    public PlazaSociety Of(string room, int virtualLiveId) => rooms.GetOrAdd(room, _ =>
    {
        MaserDataAll all = accounts.Content.Tables;
        MasterVirtualLive? live = all.virtualLives?.FirstOrDefault(it => it.id == virtualLiveId);
        int[] singers = [.. (live?.virtualLiveCharacters ?? []).Select(static it => it.characterId).Distinct().Take(3)];
        string[] names = [.. singers.Select(id => all.gameCharacters?.FirstOrDefault(it => it.id == id)?.givenName).OfType<string>()];
        return new PlazaSociety(GuestPage.Instance)
        {
            Singers = names.Length > 1 ? $"{string.Join(", ", names[..^1])} and {names[^1]}" : names.FirstOrDefault() ?? "Somebody from town",
            Song = live?.name ?? "",
            Stamps = [.. (all.stamps ?? []).Where(static it => it.stampType == MasterStamp.STAMP_ILLUST).Take(MostStamps).Select(static it => it.id)],
        };
    });

    /// <summary>The performance that a room is for; none when the tables do not know it.</summary>
    public MasterVirtualLiveSchedule? FindSchedule(int virtualLiveId, int scheduleId) =>
        Timetable.Find(accounts.Content.Tables.virtualLives?.FirstOrDefault(it => it.id == virtualLiveId), scheduleId);

    /// <summary>What somebody throws at a concert counts on its board, as a player's does.</summary>
    public void Cheer(TownPerson person, MasterVirtualLiveSchedule performance, int item) =>
        accounts.Cheer(person, performance.id, accounts.Content.Lookup.virtualItems!.GetValueOrDefault(item)?.cheerPoint ?? 0);

    public void Forget(string room) => rooms.TryRemove(room, out _);
}
