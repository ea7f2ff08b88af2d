using Velmo.Content.Music;
using Velmo.Content.Stages;

namespace Velmo.Content.Concerts;

/// <summary>Where a song is played, and at which hour. Each unit has a home.</summary>
internal sealed record Venue(StagePlan Stage, string Hour)
{
    private static readonly Dictionary<UnitType, string> Homes = new()
    {
        [UnitType.vokari] = "tower", [UnitType.fernhouse] = "greenhouse", [UnitType.lampwright] = "street", [UnitType.cableseven] = "cables", [UnitType.mastnine] = "ferry", [UnitType.tockthread] = "clock",
    };

    /// <summary>The stage has no pictures of this hour: the song brings them along.</summary>
    public bool HasOwnPictures => Hour != Stage.Hour;

    public static Venue HomeOf(SongPage song) => Of(StageBook.All.FirstOrDefault(plan => plan.Word == Homes.GetValueOrDefault(song.Unit)) ?? StageBook.All[0], null);

    /// <exception cref="FormatException">There is no such stage or no such hour.</exception>
    public static Venue Parse(string[] words)
    {
        if (words.Length > 2) throw new FormatException("write a stage and perhaps an hour");
        StagePlan stage = StageBook.All.FirstOrDefault(plan => plan.Word == words[0]) ?? throw new FormatException($"\"{words[0]}\" is no stage; there are {string.Join(", ", StageBook.Words)}");
        if (words.Length == 2 && !Drawing.Hour.Names.Contains(words[1])) throw new FormatException($"\"{words[1]}\" is no hour; there are {string.Join(", ", Drawing.Hour.Names)}");
        return Of(stage, words.ElementAtOrDefault(1));
    }

    private static Venue Of(StagePlan stage, string? hour) => new(stage, hour ?? stage.Hour);
}
