using Velmo.Content.Drawing;

namespace Velmo.Content;

/// <summary>Who appears together in the middle of a live: any two of one unit.</summary>
internal static class CutinTables
{
    /// <summary>The voice that every cut-in has until people record their own.</summary>
    private const string Voice = "dummy_cutin";

    public static void Write(TableBook book)
    {
        var pairs = from first in TraitsReader.All.Values.OrderBy(person => person.Id)
                    from second in TraitsReader.All.Values.OrderBy(person => person.Id)
                    where first.Unit == second.Unit && first.Id < second.Id
                    select (first, second);
        book.Data.ingameCutinCharacters =
        [
            .. pairs.Select((pair, i) => new MasterIngameCutinCharacters
            {
                id = i + 1, priority = 1, characterId1 = pair.first.Id, characterId2 = pair.second.Id, assetbundleName = Voice,
                gameCharacterUnitId1 = pair.first.Id, gameCharacterUnitId2 = pair.second.Id,
                assetbundleName1 = Voice, assetbundleName2 = Voice,
            }),
        ];
    }
}
