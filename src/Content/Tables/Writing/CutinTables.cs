using Velmo.Content.Drawing;
using Velmo.Content.Music;

namespace Velmo.Content;

/// <summary>Who appears together in the middle of a live: first those of one unit, then any two, and whoever is alone with themselves.</summary>
internal static class CutinTables
{
    public static void Write(TableBook book)
    {
        var pairs = from first in TraitsReader.All.Values.OrderBy(person => person.Id)
                    from second in TraitsReader.All.Values.OrderBy(person => person.Id)
                    where first.Id <= second.Id
                    orderby CharacterTables.TurnOf(second.Id)
                    select (first, second);
        book.Data.ingameCutinCharacters =
        [
            .. pairs.Select((pair, i) => new MasterIngameCutinCharacters
            {
                id = i + 1, priority = pair.first == pair.second ? 0 : pair.first.Unit == pair.second.Unit ? 2 : 1,
                characterId1 = pair.first.Id, characterId2 = pair.second.Id, assetbundleName = Calls.CheerOf(pair.first.Id),
                gameCharacterUnitId1 = pair.first.Id, gameCharacterUnitId2 = pair.second.Id,
                assetbundleName1 = Calls.CheerOf(pair.first.Id), assetbundleName2 = Calls.CheerOf(pair.second.Id),
            }),
        ];
    }
}
