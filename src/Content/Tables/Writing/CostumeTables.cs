using Velmo.Content.Drawing;
using Velmo.Content.Solid;

namespace Velmo.Content;

/// <summary>What everyone wears by default, a head and a body, each with a model for the unit; and the clothes that come with cards.</summary>
internal static class CostumeTables
{
    private const int FirstBody = 100, FirstCommon = 5000, CommonGroup = 5000;

    /// <summary>The first comes with the card, the others with lessons.</summary>
    private static readonly (string Name, int MasterRank)[] Colors = [("First colour", 0), ("Second colour", 1), ("Third colour", 3), ("Fourth colour", 5)];

    /// <summary>Of the clothes that everybody has.</summary>
    private static readonly string[] CommonColors = ["Sea", "Rose", "Sun", "Violet"];

    public static int HeadOf(int character) => character;

    public static int BodyOf(int character) => FirstBody + character;

    /// <summary>The numbers of a card's clothes with the master ranks that bring them, colour by colour.</summary>
    public static IEnumerable<(int Costume, int MasterRank)> OfCard(Card card) =>
        card.Costume is null ? [] : Colors.Select((color, i) => ((card.Id * 10) + i + 1, color.MasterRank));

    public static string PictureOf(Card card, int color) => FormattableString.Invariant($"costume_{card.Name}_{color}");

    public static string PictureOf(string part, int character) => FormattableString.Invariant($"costume_{part}_{character:00}");

    /// <param name="cut">For skirts or trousers, as models are numbered.</param>
    /// <param name="color">From 0.</param>
    public static string PictureOfCommon(string cut, int color) => FormattableString.Invariant($"costume_common_{cut}_{color + 1}");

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
                assetbundleName = FormattableString.Invariant($"{costume.characterId:00}/{(IsUnderHat(costume) ? "0002" : "0001")}"), colorAssetbundleName = "",
            }),
        ];
        book.Data.costume3dModelOptionals =
        [
            .. people.Where(static person => Headwear.IsWorn(person.Outfits["stage"])).Select(static person => new MasterCostume3DModelOptional
            {
                id = person.Id, costume3dModelId = HeadOf(person.Id), part = "Head", assetbundleName = FormattableString.Invariant($"{person.Id:00}"),
            }),
        ];
        book.Data.costume3ds = [.. book.Data.costume3ds, .. people.SelectMany(Common), .. CardReader.All.SelectMany(FromCard)];
        book.Data.costume3dModels = [.. book.Data.costume3dModels, .. people.SelectMany(CommonModels)];
        book.Data.cardCostume3ds =
        [
            .. from card in CardReader.All
               from costume in OfCard(card)
               where costume.MasterRank == 0
               select new MasterCardCostume3D { cardId = card.Id, costume3dId = costume.Costume },
        ];
        // The game reads both dates within one year, so a costume for every day needs two rows.
        book.Data.costume2ds =
        [
            .. people.Select(person => HalfYear(person, "010100", "070100", 1)),
            .. people.Select(person => HalfYear(person, "070100", "010100", 2)),
        ];
    }

    /// <summary>Hats press hair down, so there is a head for them.</summary>
    private static bool IsUnderHat(MasterCostume3D costume) =>
        costume.partType == MasterCostume3D.PART_TYPE_HEAD && TraitsReader.All[costume.characterId].Outfits["stage"].Find("hat") is not null;

    private static MasterCostume3D Costume(int id, string part, Traits person) => new()
    {
        id = id, seq = id, costume3dGroupId = person.Id, costume3dType = MasterCostume3D.COSTUME3D_TYPE_DEFAULT,
        name = $"{person.FirstName}'s stage clothes",
        partType = part, colorId = 1, colorName = "First colour", characterId = person.Id,
        costume3dRarity = MasterCostume3D.RARITY_NORMAL, howToObtain = "",
        flavorText = "", assetbundleName = PictureOf(part, person.Id), designer = "",
    };

    /// <summary>A jacket for days without a concert, in four colours.</summary>
    private static IEnumerable<MasterCostume3D> Common(Traits person) => CommonColors.Select((color, i) => new MasterCostume3D
    {
        id = CommonId(person, i), seq = CommonId(person, i), costume3dGroupId = CommonGroup, costume3dType = MasterCostume3D.COSTUME3D_TYPE_DEFAULT,
        name = "Rehearsal jacket", partType = MasterCostume3D.PART_TYPE_BODY, colorId = i + 1, colorName = color, characterId = person.Id,
        costume3dRarity = MasterCostume3D.RARITY_NORMAL, howToObtain = "", flavorText = "", assetbundleName = PictureOfCommon(CutFor(person), i), designer = TraitsReader.All[17].FullName,
    });

    /// <summary>The first colour is that of the model itself.</summary>
    private static IEnumerable<MasterCostume3DModel> CommonModels(Traits person) => CommonColors.Select((_, i) => new MasterCostume3DModel
    {
        id = CommonId(person, i), costume3dId = CommonId(person, i), unit = person.Unit, assetbundleName = $"99/{CutFor(person)}",
        colorAssetbundleName = i == 0 ? "" : FormattableString.Invariant($"{i + 1:0000}"),
    });

    private static int CommonId(Traits person, int color) => FirstCommon + (person.Id * 10) + color + 1;

    private static string CutFor(Traits person) => CommonClothes.Cuts[CharacterTables.Rows.Value[person.Id].IsFigureMan ? 1 : 0];

    private static IEnumerable<MasterCostume3D> FromCard(Card card) => OfCard(card).Select((costume, i) => new MasterCostume3D
    {
        id = costume.Costume, seq = costume.Costume, costume3dGroupId = card.Id, costume3dType = MasterCostume3D.COSTUME3D_TYPE_NORMAL,
        name = card.Costume, partType = MasterCostume3D.PART_TYPE_BODY, colorId = i + 1, colorName = Colors[i].Name, characterId = card.Person.Id,
        costume3dRarity = MasterCostume3D.RARITY_RARE,
        howToObtain = costume.MasterRank == 0 ? $"Comes with the card \"{card.Title}\"." : $"Comes with master rank {costume.MasterRank} of the card \"{card.Title}\".",
        flavorText = "", assetbundleName = PictureOf(card, i + 1), designer = "",
    });

    private static MasterCostume2D HalfYear(Traits person, string from, string to, int half) => new()
    {
        id = (person.Id * 2) - 2 + half, costume2dGroupId = 1, character2dId = person.Id, fromMmddhh = from, toMmddhh = to,
        live2dAssetbundleName = CharacterTables.ModelOf(person.Id), spineAssetbundleName = CharacterTables.ModelOf(person.Id),
    };
}
