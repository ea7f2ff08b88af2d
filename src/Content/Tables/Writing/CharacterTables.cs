using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Content.Small;

namespace Velmo.Content;

/// <summary>The people, from their pages: names, looks, models, lines to say.</summary>
internal static class CharacterTables
{
    /// <summary>Guests of all units come again under other numbers, one for each unit that they visit.</summary>
    private const int FirstVisit = 41, FirstGuest = 21;

    private const long Always = 1_767_225_600_000, Never = 2_082_758_400_000;

    /// <summary>The stem of a person's bundles: models and voices.</summary>
    public static string ModelOf(int character) => FormattableString.Invariant($"chr_{character:000}");

    /// <summary>By their numbers, for those who make content while the tables are not written yet: only what stands on the table's own page.</summary>
    public static Lazy<Dictionary<int, MasterGameCharacter>> Rows { get; } = new(static () => TableReader
        .ReadHelper<MasterGameCharacter>("gameCharacters", EmbeddedText.Read("tables/gameCharacters.txt")).ToDictionary(static row => row.id));

    /// <summary>The units with which somebody sings, their own first, and the number that they have in the tables there.</summary>
    public static IEnumerable<(int Id, string Unit)> LooksOf(Traits person) => person.Unit != UnitNames.Vokari
        ? [(person.Id, person.Unit)]
        : UnitNames.All.Select((unit, i) => (i == 0 ? person.Id : FirstVisit + ((person.Id - FirstGuest) * (UnitNames.All.Count - 1)) + i - 1, unit));

    public static void Write(TableBook book)
    {
        Traits[] people = [.. TraitsReader.All.Values.OrderBy(person => person.Id)];
        foreach (MasterGameCharacter character in book.Data.gameCharacters!)
            Complete(character, book.Person(character.id, book.Origins.Of(character, "gameCharacters", "id")));
        foreach (MasterCharacterProfile profile in book.Data.characterProfiles!)
            Complete(profile, book.Person(profile.characterId, book.Origins.Of(profile, "characterProfiles", "characterId")));

        book.Data.gameCharacterUnits = [.. people.SelectMany(LooksOf, LookOf)];
        book.Data.character2ds =
        [
            .. people.SelectMany(LooksOf, static (person, look) => new MasterCharacter2D
            {
                id = look.Id, characterType = MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER, characterId = person.Id, unit = look.Unit, assetName = ModelOf(person.Id),
            }).OrderBy(static row => row.id),
            .. SmallRecipes.Townspeople.Select(static (it, i) => new MasterCharacter2D
            {
                id = it.Person.Id, characterType = MasterCharacter2D.CHARATER_TYPE_MOB, characterId = i + 1, unit = UnitNames.None,
                assetName = SmallRecipes.ModelOf(it.Person),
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
        string page = PeopleTexts.PageOf(person.Id);
        string skin = page.Split('\n').First(line => line.StartsWith("face ", StringComparison.Ordinal)).Split(' ')[1];
        return new MasterGameCharacterUnit
        {
            id = look.Id, gameCharacterId = person.Id, unit = look.Unit,
            skinColorCode = skin, skinShadowColorCode1 = Darken(skin, 89, 76, 74), skinShadowColorCode2 = Darken(skin, 76, 58, 58),
        };
    }

    private static void Complete(MasterGameCharacter character, Traits person)
    {
        character.resourceId = person.Id;
        // The game joins both names without a space.
        character.firstName = $"{person.FirstName} ";
        character.givenName = person.GivenName;
        character.ruby = person.FullName;
        character.height = person.Height;
        character.live2dHeightAdjustment = person.Height;
        character.unit = person.Unit;
        character.supportUnitType = (person.Unit == UnitNames.Vokari ? SupportUnitType.full : SupportUnitType.none).ToString();
    }

    private static void Complete(MasterCharacterProfile profile, Traits person)
    {
        profile.height = FormattableString.Invariant($"{person.Height} cm");
        profile.introduction = person.Nature;
        profile.scenarioId = FormattableString.Invariant($"self_{person.Id:000}");
        profile.characterVoice = person.Voice;
    }

    /// <summary>Shades of skin are warm: red keeps more of its light than green and blue.</summary>
    private static string Darken(string code, params int[] percents) =>
        $"#{Convert.ToHexStringLower([.. Convert.FromHexString(code[1..]).Zip(percents, static (channel, percent) => (byte)(channel * percent / 100))])}";

    /// <summary>Guests say the same with whomever they sing.</summary>
    private static IEnumerable<(SpokenLine Line, string Unit)> Lines(bool areForNewDay) =>
        from line in SpokenLine.All
        where line.IsForNewDay == areForNewDay
        from look in LooksOf(TraitsReader.Of(line.who))
        select (line, look.Unit);

    private static MasterSystemLive2D SystemLine((SpokenLine, string) said, int i)
    {
        (SpokenLine line, string unit) = said;
        return new MasterSystemLive2D
        {
            id = i + 1, characterId = line.who, unit = unit, serif = line.says,
            assetbundleName = ModelOf(line.who), voice = line.Voice, motion = Script.NameOf(line.who, line.act), expression = Script.FaceOf(line.face),
            publishedAt = Always, closedAt = Never, weight = 1,
        };
    }

    private static MasterLoginBonusLive2D LoginLine((SpokenLine, string) said, int i)
    {
        (SpokenLine line, string unit) = said;
        return new MasterLoginBonusLive2D
        {
            id = i + 1, characterId = line.who, unit = unit, serif = line.says,
            assetbundleName = ModelOf(line.who), voice = line.Voice, motion = Script.NameOf(line.who, line.act), expression = Script.FaceOf(line.face),
            publishedAt = Always, closedAt = Never, weight = 1,
        };
    }
}
