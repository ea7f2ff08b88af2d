using Velmo.Content.Drawing;

namespace Velmo.Content;

/// <summary>What everyone wears by default: a head and a body, each with a model for the unit.</summary>
internal static class CostumeTables
{
    private const int FirstBody = 100;

    public static int HeadOf(int character) => character;

    public static int BodyOf(int character) => FirstBody + character;

    public static string PictureOf(string part, int character) => FormattableString.Invariant($"costume_{part}_{character:00}");

    public static void Write(TableBook book)
    {
        Traits[] people = [.. TraitsReader.All.Values.OrderBy(person => person.Id)];
        book.Data.costume3ds =
        [
            .. people.Select(person => Costume(HeadOf(person.Id), MasterCostume3D.PART_TYPE_HEAD, person)),
            .. people.Select(person => Costume(BodyOf(person.Id), MasterCostume3D.PART_TYPE_BODY, person)),
        ];
        book.Data.costume3dModels =
        [
            .. book.Data.costume3ds.Select(costume => new MasterCostume3DModel
            {
                id = costume.id, costume3dId = costume.id, unit = TraitsReader.All[costume.characterId].Unit,
                assetbundleName = FormattableString.Invariant($"{costume.characterId:00}/0001"), colorAssetbundleName = "",
            }),
        ];
        // The game reads both dates within one year, so a costume for every day needs two rows.
        book.Data.costume2ds =
        [
            .. people.Select(person => HalfYear(person, "010100", "070100", 1)),
            .. people.Select(person => HalfYear(person, "070100", "010100", 2)),
        ];
    }

    private static MasterCostume3D Costume(int id, string part, Traits person) => new()
    {
        id = id, seq = id, costume3dGroupId = person.Id, costume3dType = MasterCostume3D.COSTUME3D_TYPE_DEFAULT,
        name = $"{person.FirstName}'s stage clothes",
        partType = part, colorId = 1, colorName = "First colour", characterId = person.Id,
        costume3dRarity = MasterCostume3D.RARITY_NORMAL, howToObtain = "",
        flavorText = "", assetbundleName = PictureOf(part, person.Id), designer = "",
    };

    private static MasterCostume2D HalfYear(Traits person, string from, string to, int half) => new()
    {
        id = (person.Id * 2) - 2 + half, costume2dGroupId = 1, character2dId = person.Id, fromMmddhh = from, toMmddhh = to,
        live2dAssetbundleName = CharacterTables.ModelOf(person.Id), spineAssetbundleName = CharacterTables.ModelOf(person.Id),
    };
}
