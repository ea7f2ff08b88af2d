using Velmo.Content.Costumes;
using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Content.Small;
using Velmo.Content.Solid;

namespace Velmo.Content;

/// <summary>Everything that people can wear on a stage, from their own pages and from those of costumes, and what the tailor sells of it.</summary>
internal static class CostumeTables
{
    /// <summary>By which the numbers of designs, of people's own clothes and of heads are told apart. Players keep them.</summary>
    private const int DesignIds = 10_000, OwnIds = 100, HeadIds = 50;

    /// <summary>Behind those of all designs.</summary>
    private const int OwnGroups = 10_000;

    /// <summary>The first colour of a card's clothes comes with the card, the others with lessons.</summary>
    private static readonly int[] MasterRanks = [0, 1, 3, 5];

    /// <summary>The game takes odd numbers up to 61 for heads with nothing on them.</summary>
    public static int BareHeadOf(int character) => (2 * character) - 1;

    /// <summary>What somebody wears on stage.</summary>
    public static int BodyOf(Traits person) => IdOf(OwnClothes.Of(person).First(), isHead: false);

    /// <inheritdoc cref="BodyOf"/>
    public static int HeadOf(Traits person) => OwnClothes.Of(person).First() is { HasHeadwear: true } clothes ? IdOf(clothes, isHead: true) : BareHeadOf(person.Id);

    /// <summary>The numbers of a card's clothes with the master ranks that bring them, colour by colour.</summary>
    public static IEnumerable<(int Costume, int MasterRank)> OfCard(Card card) => card.Costume is null
        ? []
        : MasterRanks.Take(CostumeReader.Of(card.Costume).Colours.Length).Select((rank, colour) => (IdOf(CostumeReader.Of(card.Costume), card.Person, colour, isHead: false), rank));

    public static string PictureOf(OwnClothes clothes, string part) => FormattableString.Invariant($"costume_{part}_{clothes.Person.Id:00}_{clothes.Number:00}");

    public static string BarePictureOf(int character) => FormattableString.Invariant($"costume_bare_{character:00}");

    /// <param name="colour">From 0.</param>
    /// <param name="isSkirt">Where some wear a skirt and some trousers, there are two pictures.</param>
    public static string PictureOf(CostumePage page, string part, int colour, bool isSkirt = false) =>
        FormattableString.Invariant($"costume_{part}_p{page.Id:00}_{colour + 1}{(isSkirt ? "_skirt" : "")}");

    public static void Write(TableBook book)
    {
        Traits[] people = [.. TraitsReader.All.Values.OrderBy(static person => person.Id)];
        Garment[] garments =
        [
            // Everybody begins with the first that fits a unit: what is made for its stage.
            .. people.SelectMany(OwnClothes.Of).Where(static clothes => !clothes.IsForEveryDay).SelectMany(Own), .. people.Select(Bare),
            .. people.SelectMany(OwnClothes.Of).Where(static clothes => clothes.IsForEveryDay).SelectMany(Own), .. CostumeReader.All.SelectMany(Designed),
        ];
        book.Data.costume3ds = [.. garments.Select(static garment => garment.ToCostume())];
        book.Data.costume3dModels = [.. garments.SelectMany(static garment => garment.ToModels())];
        book.Data.costume3dModelOptionals = [.. garments.SelectMany(static garment => garment.ToOptionals())];
        book.Data.cardCostume3ds =
        [
            .. from card in CardReader.All
               from costume in OfCard(card)
               where costume.MasterRank == 0
               select new MasterCardCostume3D { cardId = card.Id, costume3dId = costume.Costume },
        ];
        book.Data.costume3dShopItems = [.. CostumeReader.All.Where(static page => page.Price.Length > 0).SelectMany(page => Offers(page, book))];
        book.Data.costume2ds =
        [
            .. from person in people
               from look in CharacterTables.LooksOf(person)
               from row in WholeYear(look.Id, CharacterTables.ModelOf(person.Id), CharacterTables.ModelOf(person.Id))
               select row,
            .. TraitsReader.Townspeople.Values.SelectMany(static it => WholeYear(it.Id, SmallRecipes.ModelOf(it), Stance.HasOne(it.Id) ? SmallRecipes.ModelOf(it) : "")),
        ];
    }

    private static IEnumerable<Garment> Own(OwnClothes clothes)
    {
        foreach (bool isHead in clothes.HasHeadwear ? (bool[])[false, true] : [false])
        {
            string part = isHead ? MasterCostume3D.PART_TYPE_HEAD : MasterCostume3D.PART_TYPE_BODY;
            yield return new Garment
            {
                Id = IdOf(clothes, isHead), Group = OwnGroups + (clothes.Number * OwnIds) + clothes.Person.Id, Person = clothes.Person, Part = part,
                Name = $"{clothes.Name} {(isHead ? Headwear.NameOf(clothes.Outfit) : "clothes")}", Picture = PictureOf(clothes, part),
                Model = isHead ? clothes.Face : clothes.Model, Worn = isHead ? clothes.Model : null, Units = clothes.Units,
            };
        }
    }

    private static int IdOf(OwnClothes clothes, bool isHead) => (clothes.Number * OwnIds) + clothes.Person.Id + (isHead ? HeadIds : 0);

    private static Garment Bare(Traits person) => new()
    {
        Id = BareHeadOf(person.Id), Group = OwnGroups + person.Id, Person = person, Part = MasterCostume3D.PART_TYPE_HEAD, Name = "Nothing on the head",
        Picture = BarePictureOf(person.Id), Model = FormattableString.Invariant($"{person.Id:00}/0001"), Units = OwnClothes.UnitsOf(person),
    };

    private static IEnumerable<Garment> Designed(CostumePage page) =>
        from wearer in page.Wearers
        from part in page.HasHeadwear ? (string[])[MasterCostume3D.PART_TYPE_BODY, MasterCostume3D.PART_TYPE_HEAD] : [MasterCostume3D.PART_TYPE_BODY]
        from colour in Enumerable.Range(0, page.Colours.Length)
        select Designed(page, TraitsReader.All[wearer], part == MasterCostume3D.PART_TYPE_HEAD, colour);

    private static Garment Designed(CostumePage page, Traits person, bool isHead, int colour)
    {
        string part = isHead ? MasterCostume3D.PART_TYPE_HEAD : MasterCostume3D.PART_TYPE_BODY;
        bool isSkirt = page.WithSkirt(person);
        Outfit outfit = page.Dress(colour, isSkirt);
        return new Garment
        {
            Id = IdOf(page, person, colour, isHead), Group = GroupOf(page, person), Person = person, Part = part, Name = page.Name,
            Picture = PictureOf(page, part, colour, isSkirt && !isHead), Model = isHead ? OwnClothes.FaceUnder(person, outfit) : page.Model(isSkirt), Worn = isHead ? page.Model() : null,
            Colour = colour, ColourName = page.Colours[colour].Name, IsForAll = page.IsFree, Rarity = page.Rarity, WayToGet = WayTo(page, colour),
            Designer = page.Designer == 0 ? "" : TraitsReader.All[page.Designer].FullName, Units = OwnClothes.UnitsOf(person),
        };
    }

    /// <summary>The game itself tells of what a card or the tailor has; it does not know of lessons.</summary>
    private static string WayTo(CostumePage page, int colour) => CardReader.All.FirstOrDefault(card => card.Costume == page.Name) is { } card && colour > 0
        ? $"Comes with master rank {MasterRanks[colour]} of the card \"{card.Title}\"."
        : "";

    private static int GroupOf(CostumePage page, Traits person) => (page.Id * OwnIds) + person.Id;

    private static int IdOf(CostumePage page, Traits person, int colour, bool isHead) => (page.Id * DesignIds) + (person.Id * OwnIds) + (isHead ? HeadIds : 0) + colour + 1;

    /// <summary>One offer for each wearer and colour, with all its parts.</summary>
    private static IEnumerable<MasterCostume3DShopItem> Offers(CostumePage page, TableBook book)
    {
        int condition = (page.Rank, page.Until) switch
        {
            ( > 0, _) => book.Conditions.Add(ReleaseConditionType.user_rank, $"Reach player rank {page.Rank}.", level: page.Rank),
            (_, { } until) => book.Conditions.Add(ReleaseConditionType.none, $"The tailor had it until {DateTimeOffset.FromUnixTimeMilliseconds(until):d MMM yyyy}.", id: page.Id),
            _ => Conditions.None,
        };
        return
            from wearer in page.Wearers
            let person = TraitsReader.All[wearer]
            from colour in Enumerable.Range(0, page.Colours.Length)
            let id = IdOf(page, person, colour, isHead: false)
            select new MasterCostume3DShopItem
            {
                id = id, name = page.Name, groupId = GroupOf(page, person), seq = colour + 1, releaseConditionId = condition, startAt = MusicTables.Published, endAt = page.Until,
                bodyCostume3dId = id, headCostume3dId = page.HasHeadwear ? IdOf(page, person, colour, isHead: true) : 0,
                costs =
                [
                    .. page.Price.Select((amount, i) => new MasterCostume3dShopItemCost
                    {
                        id = (id * 10) + i + 1, costume3dShopItemId = id, seq = i + 1, resourceType = amount.Type, resourceId = amount.Id, resourceQuantity = amount.Quantity,
                    }),
                ],
            };
    }

    /// <summary>The game reads both dates within one year, so a costume for every day needs two rows.</summary>
    private static MasterCostume2D[] WholeYear(int character2d, string small, string large)
    {
        return [HalfYear("010100", "070100", 0), HalfYear("070100", "010100", 1)];

        MasterCostume2D HalfYear(string from, string to, int half) => new()
        {
            id = character2d * 2 - 1 + half, costume2dGroupId = 1, character2dId = character2d, fromMmddhh = from, toMmddhh = to,
            live2dAssetbundleName = large, spineAssetbundleName = small,
        };
    }
}
