using Velmo.Content.Drawing;
using Velmo.Content.Music;

namespace Velmo.Content.Concerts;

/// <summary>Who dances a song when the player chooses nobody else, in the order of the formation.</summary>
internal static class Cast
{
    /// <summary>The singers of a vocal first, then the others of their unit. A guest from the city's own singers fills the last place.</summary>
    public static int[] Of(SongPage song, int vocal)
    {
        IReadOnlyList<int> singers = song.Vocals[vocal];
        IEnumerable<int> friends = MembersOf(TraitsReader.All[singers[0]].Unit), guests = MembersOf(UnitNames.Vokari);
        int guest = song.Id % guests.Count();
        return [.. singers.Concat(friends).Concat(guests.Skip(guest)).Concat(guests).Distinct().Take(ShowReader.Read(song).Dancers)];
    }

    private static IEnumerable<int> MembersOf(string unit) => TraitsReader.All.Values.Where(person => person.Unit == unit).Select(static person => person.Id).Order();
}
