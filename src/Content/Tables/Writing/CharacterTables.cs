using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Content.Small;

namespace Velmo.Content;

/// <summary>The people, from their pages: names, looks, models, lines to say.</summary>
internal static class CharacterTables
{
    /// <summary>Whoever came first has the low numbers, also where rows are counted: players keep them. Who came later stands behind them.</summary>
    private const int FirstCast = 26;

    /// <summary>Guests of all units come again under other numbers, one for each unit that they visit. The first cast has those from 41 to 70.</summary>
    private const int FirstVisit = 41, FirstGuest = 21, LaterVisits = 1000;

    private const long Always = 1_767_225_600_000, Never = 2_082_758_400_000;

    /// <summary>The stem of a person's bundles: models and voices.</summary>
    public static string ModelOf(int character) => FormattableString.Invariant($"chr_{character:000}");

    /// <summary>For rows that are numbered by their places: 0 for the first cast, then one person after the other.</summary>
    public static int TurnOf(int character) => character <= FirstCast ? 0 : character;

    /// <summary>The units with which somebody sings, their own first, and the number that they have in the tables there.</summary>
    public static IEnumerable<(int Id, string Unit)> LooksOf(Traits person) => person.Unit != UnitNames.Vokari
        ? [(person.Id, person.Unit)]
        : UnitNames.All.Select((unit, i) => (i == 0 ? person.Id : VisitOf(person.Id, i), unit));

    public static void Write(TableBook book)
    {
        Traits[] people = [.. TraitsReader.All.Values.OrderBy(person => person.Id)];
        book.Data.gameCharacters = [.. people.Select(CharacterOf)];
        book.Data.characterProfiles = [.. people.Select(static person => ProfileOf(person, PersonPage.Singers[person.Id]))];
        book.Data.gameCharacterUnits = [.. people.SelectMany(LooksOf, LookOf)];
        book.Data.character2ds =
        [
            .. people.SelectMany(LooksOf, static (person, look) => new MasterCharacter2D
            {
                id = look.Id, characterType = MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER, characterId = person.Id, unit = look.Unit, assetName = ModelOf(person.Id),
            }).OrderBy(static row => row.id),
            .. TraitsReader.Townspeople.Values.Select(static (person, i) => new MasterCharacter2D
            {
                id = person.Id, characterType = MasterCharacter2D.CHARATER_TYPE_MOB, characterId = i + 1, unit = UnitNames.None,
                assetName = SmallRecipes.ModelOf(person),
            }),
        ];
        book.Data.character3ds =
        [
            .. people.Select(person => new MasterCharacter3D
            {
                id = person.Id, characterType = MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER,
                characterId = person.Id, name = person.FullName,
                headCostume3dId = CostumeTables.HeadOf(person), bodyCostume3dId = CostumeTables.BodyOf(person), unit = person.Unit,
            }),
        ];
        book.Data.systemLive2ds = [.. Lines(areForNewDay: false).Select(SystemLine)];
        book.Data.loginBonusLive2ds = [.. Lines(areForNewDay: true).Select(LoginLine)];
    }

    public static MasterGameCharacterUnit LookOf(Traits person) => LookOf(person, (person.Id, person.Unit));

    private static MasterGameCharacterUnit LookOf(Traits person, (int Id, string Unit) look)
    {
        // Straight from the page: a colour that went through floats may differ between processors.
        string skin = PersonPage.Singers[person.Id].Line("face").First;
        return new MasterGameCharacterUnit
        {
            id = look.Id, gameCharacterId = person.Id, unit = look.Unit,
            skinColorCode = skin, skinShadowColorCode1 = Darken(skin, 89, 76, 74), skinShadowColorCode2 = Darken(skin, 76, 58, 58),
        };
    }

    private static int VisitOf(int guest, int unit) =>
        guest <= FirstCast ? FirstVisit + ((guest - FirstGuest) * (UnitNames.All.Count - 1)) + unit - 1 : LaterVisits + (guest * 10) + unit;

    private static MasterGameCharacter CharacterOf(Traits person) => new()
    {
        id = person.Id,
        resourceId = person.Id,
        // The game joins both names without a space.
        firstName = $"{person.FirstName} ",
        givenName = person.GivenName,
        ruby = person.FullName,
        gender = person.Gender,
        figure = person.Figure,
        breastSize = person.Chest,
        height = person.Height,
        live2dHeightAdjustment = person.Height,
        unit = person.Unit,
        supportUnitType = (person.Unit == UnitNames.Vokari ? SupportUnitType.full : SupportUnitType.none).ToString(),
    };

    public static MasterCharacterProfile ProfileOf(Traits person, PersonPage page)
    {
        string[] work = page.Line("works").Text.Split('|', 2, StringSplitOptions.TrimEntries);
        return new MasterCharacterProfile
        {
            characterId = person.Id,
            birthday = page.Line("birthday").Text,
            height = FormattableString.Invariant($"{person.Height} cm"),
            school = work[0],
            schoolYear = work[^1],
            hobby = page.Line("hobby").Text,
            specialSkill = page.Line("talent").Text,
            favoriteFood = page.Line("likes").Text,
            hatedFood = page.Line("dislikes").Text,
            weak = page.Line("weakness").Text,
            introduction = page.Line("nature").Text,
            scenarioId = FormattableString.Invariant($"self_{person.Id:000}"),
            characterVoice = page.Line("voice").Text,
        };
    }

    /// <summary>Shades of skin are warm: red keeps more of its light than green and blue.</summary>
    private static string Darken(string code, params int[] percents) =>
        $"#{Convert.ToHexStringLower([.. Convert.FromHexString(code[1..]).Zip(percents, static (channel, percent) => (byte)(channel * percent / 100))])}";

    /// <summary>Guests say the same with whomever they sing.</summary>
    private static IEnumerable<(SpokenLine Line, string Unit)> Lines(bool areForNewDay) =>
        from line in SpokenLine.All
        where line.IsForNewDay == areForNewDay
        from look in LooksOf(TraitsReader.All[line.Who])
        select (line, look.Unit);

    private static MasterSystemLive2D SystemLine((SpokenLine, string) said, int i)
    {
        (SpokenLine line, string unit) = said;
        return new MasterSystemLive2D
        {
            id = i + 1, characterId = line.Who, unit = unit, serif = line.Words,
            assetbundleName = ModelOf(line.Who), voice = line.Voice, motion = Script.NameOf(line.Who, line.Act), expression = Script.FaceOf(line.Face),
            publishedAt = Always, closedAt = Never, weight = 1,
        };
    }

    private static MasterLoginBonusLive2D LoginLine((SpokenLine, string) said, int i)
    {
        (SpokenLine line, string unit) = said;
        return new MasterLoginBonusLive2D
        {
            id = i + 1, characterId = line.Who, unit = unit, serif = line.Words,
            assetbundleName = ModelOf(line.Who), voice = line.Voice, motion = Script.NameOf(line.Who, line.Act), expression = Script.FaceOf(line.Face),
            publishedAt = Always, closedAt = Never, weight = 1,
        };
    }
}
