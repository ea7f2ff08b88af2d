using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Content.Small;

namespace Velmo.Content;

/// <summary>The people, from their pages: names, looks, models, lines to say.</summary>
internal static class CharacterTables
{
    /// <summary>People without a voice of their own.</summary>
    private const int FirstTownsperson = 33;

    private const long Always = 1_767_225_600_000, Never = 2_082_758_400_000;

    /// <summary>The stem of a person's bundles: models and voices.</summary>
    public static string ModelOf(int character) => FormattableString.Invariant($"chr_{character:000}");

    /// <summary>By their numbers, for those who make content while the tables are not written yet: only what stands on the table's own page.</summary>
    public static Lazy<Dictionary<int, MasterGameCharacter>> Rows { get; } = new(static () => TableReader
        .ReadHelper<MasterGameCharacter>("gameCharacters", EmbeddedText.Read("tables/gameCharacters.txt")).ToDictionary(static row => row.id));

    public static void Write(TableBook book)
    {
        Traits[] people = [.. TraitsReader.All.Values.OrderBy(person => person.Id)];
        foreach (MasterGameCharacter character in book.Data.gameCharacters!)
            Complete(character, book.Person(character.id, book.Origins.Of(character, "gameCharacters", "id")));
        foreach (MasterCharacterProfile profile in book.Data.characterProfiles!)
            Complete(profile, book.Person(profile.characterId, book.Origins.Of(profile, "characterProfiles", "characterId")));

        book.Data.gameCharacterUnits = [.. people.Select(LookOf)];
        book.Data.character2ds =
        [
            .. people.Select(person => new MasterCharacter2D
            {
                id = person.Id, characterType = MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER, characterId = person.Id, unit = person.Unit,
                assetName = ModelOf(person.Id),
            }),
            .. SmallRecipes.Townspeople.Select(static it => new MasterCharacter2D
            {
                id = it.Person.Id, characterType = MasterCharacter2D.CHARATER_TYPE_MOB, characterId = it.Person.Id - FirstTownsperson + 1, unit = UnitNames.None,
                assetName = SmallRecipes.ModelOf(it.Person),
            }),
        ];
        book.Data.character3ds =
        [
            .. people.Select(person => new MasterCharacter3D
            {
                id = person.Id, characterType = MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER,
                characterId = person.Id, name = person.FullName,
                headCostume3dId = CostumeTables.HeadOf(person), bodyCostume3dId = CostumeTables.BodyOf(person.Id), unit = person.Unit,
            }),
        ];
        book.Data.systemLive2ds = [.. SpokenLine.All.Where(line => !line.IsForNewDay).Select(SystemLine)];
        book.Data.loginBonusLive2ds = [.. SpokenLine.All.Where(line => line.IsForNewDay).Select(LoginLine)];
    }

    public static MasterGameCharacterUnit LookOf(Traits person)
    {
        // Straight from the page: a colour that went through floats may differ between processors.
        string page = EmbeddedText.Read(FormattableString.Invariant($"people/{person.Id:00}.txt"));
        string skin = page.Split('\n').First(line => line.StartsWith("face ", StringComparison.Ordinal)).Split(' ')[1];
        return new MasterGameCharacterUnit
        {
            id = person.Id, gameCharacterId = person.Id, unit = person.Unit,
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
        character.supportUnitType = nameof(SupportUnitType.none);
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

    private static MasterSystemLive2D SystemLine(SpokenLine line, int i) => new()
    {
        id = i + 1, characterId = line.who, unit = TraitsReader.All[line.who].Unit, serif = line.says,
        assetbundleName = ModelOf(line.who), voice = line.Voice, motion = Script.NameOf(line.who, line.act), expression = Script.FaceOf(line.face),
        publishedAt = Always, closedAt = Never, weight = 1,
    };

    private static MasterLoginBonusLive2D LoginLine(SpokenLine line, int i) => new()
    {
        id = i + 1, characterId = line.who, unit = TraitsReader.All[line.who].Unit, serif = line.says,
        assetbundleName = ModelOf(line.who), voice = line.Voice, motion = Script.NameOf(line.who, line.act), expression = Script.FaceOf(line.face),
        publishedAt = Always, closedAt = Never, weight = 1,
    };
}
