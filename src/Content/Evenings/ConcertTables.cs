/*
 * Fills the concert tables of a TableBook from the evenings in EveningBook. Write goes through
 * them in order, passes on their faults and lets Of build one concert with its reward, setlist,
 * performances and characters. Ids come from the position in that order, so moving an evening
 * changes the ids of its rows. Times are in milliseconds, counted from Opened.
 */
using Velmo.Content.Music;

namespace Velmo.Content.Evenings;

/// <summary>The rows of all concerts, from their pages.</summary>
internal static class ConcertTables
{
    /// <summary>The first day on which anybody could come.</summary>
    private const long Opened = MusicTables.Published, Years = 10 * 365L * 24 * 60 * Minute, Minute = 60_000;

    /// <summary>Leaves room between the rows of two concerts.</summary>
    private const int Rows = 100;

    public static void Write(TableBook book)
    {
        List<MasterVirtualLive> lives = [];
        foreach (Evening evening in EveningBook.All)
        {
            // Faults are reported under file and line, and the evening still gets its row.
            foreach (ScriptFault fault in evening.Faults) book.Faults.Add(FormattableString.Invariant($"{evening.File}:{fault.Line}"), fault.Text);
            // The count is read before the row is added, so ids run from 1 without gaps.
            lives.Add(Of(evening, lives.Count + 1, book));
        }

        book.Data.virtualLives = [.. lives];
    }

    /// <summary>
    /// Not only builds a row: it also adds the reward's box to the book and keeps the id that this
    /// returns.
    /// </summary>
    private static MasterVirtualLive Of(Evening evening, int id, TableBook book) => new()
    {
        id = id, seq = id, name = evening.Page.Title, assetbundleName = evening.Name, startAt = Opened, endAt = Opened + Years,
        virtualLiveReward = new MasterVirtualLiveReward
        {
            id = id, virtualLiveId = id, resourceBoxId = book.Boxes.Add(MasterResourceBox.PURPOSE_VIRTUAL_LIVE_REWARD, Amount.Parse(evening.Page.Reward)),
        },
        virtualLiveSetlists = [.. evening.Parts.Select((part, i) => Row(part, id, i + 1))],
        // The first two tell how long a performance takes, and when the next one is. The server goes on with them.
        virtualLiveSchedules = [.. Enumerable.Range(0, 2).Select(i => Performance(evening, id, i))],
        virtualLiveCharacters =
        [
            .. evening.Parts.SelectMany(static part => part.People).Distinct().Select((person, i) => new MasterVirtualLiveCharacter { id = id * Rows + i, virtualLiveId = id, characterId = person, seq = i + 1 }),
        ],
    };

    private static MasterVirtualLiveSchedule Performance(Evening evening, int live, int number)
    {
        // Page times are minutes: with First 30 and Interval 60 the second performance starts 90 x
        // 60,000 = 5,400,000 ms after Opened. The cast makes the product a long before it can
        // overflow. Length is in seconds, hence the 1000 below.
        long start = Opened + (evening.Page.First + number * (long)evening.Page.Interval) * Minute;
        return new() { id = live * Rows + number, virtualLiveId = live, seq = number + 1, startAt = start, endAt = start + (long)(evening.Length * 1000) };
    }

    private static MasterVirtualLiveSetlist Row(EveningPart part, int live, int seq)
    {
        // Part 2 of concert 3 gets id 302. Parts count from 1, so a hundredth would get 400 and
        // enter the next concert's range.
        var row = new MasterVirtualLiveSetlist
        {
            id = live * Rows + seq, virtualLiveId = live, seq = seq, assetbundleName = part.Name,
            virtualLiveSetlistType = (part.Talk is null ? VirtualLiveSetlistType.music : VirtualLiveSetlistType.mc).ToString(),
            musicVocalId = part.Song is { } song ? MusicTables.VocalId(song, 0) : null, virtualLiveStageId = part.Song is null ? part.Stage : null,
        };
        (row.character3dId1, row.character3dId2, row.character3dId3, row.character3dId4, row.character3dId5) = (At(0), At(1), At(2), At(3), At(4));
        return row;

        // Places beyond the cast stay null. The row has room for the first five people; others
        // appear only among the concert's characters.
        int? At(int place) => place < part.People.Count ? part.People[place] : null;
    }
}
