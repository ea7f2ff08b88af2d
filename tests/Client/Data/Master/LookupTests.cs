/*
 * Puts questions to the look-ups of MasterDataManager as lines of text and compares the answers as
 * text. The test fills Master.Data, then sends the left side of each line in Special through Ask,
 * which finds a fitting overload by reflection, lets Read turn the words into arguments and Tell
 * turn the answer back into words. The rebuilt line has to equal the written one. The constructor
 * sets a culture with a decimal comma and creates the singletons, and Dispose puts the culture
 * back. At the end the names asked here and in PlainLookupTests.Plain must cover the public Get
 * methods of the manager.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Velmo.Client.Tests;

/// <summary>Look-ups with rules of their own, under a locale with a decimal comma.</summary>
public sealed partial class LookupTests : ClientTest
{
    /// <summary>What is asked, and the ids of the answer. "-" is no text, "none" no answer and "" an empty one.</summary>
    private const string Special = """
        GetMasterGameCharacterList = 3 1
        GetMasterGameCharacterListBy 4 = 3 3 1
        GetMasterCharacter2D game_character 3 = 7
        GetMasterCharacter2D game_character 3 mastnine = 8
        GetMasterCharacter2D game_character 3 - = none
        GetMasterGameCharacterUnit 3 mastnine = 5
        GetMasterGameCharacterUnit 3 vokari = none
        GetMasterSystemLive2D 3 mastnine = 6
        GetMasterSystemLive2D 3 vokari = none
        GetMasterAreaItemLevel 1 2 = 2
        GetMasterAreaItemLevel 1 9 = none
        GetMasterAreaPlaylistByAreaId 4 = 2
        GetMasterFacilityByType shop = 3
        GetMasterUnitStoryEpisode 5 = 5
        GetMasterUnitStoryEpisode 6 = none
        GetMasterSpecialStoryEpisode 5 = 5
        GetMasterEpisodeCharacters card_story 5 = 2 1
        GetMasterEpisodeCharacters unit_story 5 = none
        GetMaterTips TYPE_COMIC = 1 4
        GetMaterTips TYPE_TEXT_TIPS 10 = 2
        GetMaterTips TYPE_TEXT_TIPS 11 = ""
        GetMasterCostume2d 1 5 1775790000000 = 2
        GetMasterCostume2d 1 5 1776179400000 = 3
        GetMasterCostume2d 1 5 1767193200000 = 3
        GetMasterCostume2d 1 5 1784300400000 = none
        GetMasterCostume3DList 5 1 body = 2 4
        GetMasterCostume3DList 5 8 = 4
        GetMasterCostume3DModel 1 mastnine = 2
        GetMasterCostume3DModel 1 vokari = none
        GetMasterCardCostume3D 6 = 6
        GetMasterCardCostume3DList = 6 7
        GetMasterCardCostume3DList 9 = 6 7
        GetMasterCardCostume3DList 8 = ""
        GetMasterLevel user 2 = 22
        GetMasterLevel - 2 = none
        GetMasterLevelMap = 21 22
        GetMasterCharacterRank 3 2 = 5
        GetMasterCharacterRank 3 9 = none
        GetMasterPlayLevelScore 7 multi_open = 1
        GetMasterPlayLevelScore 7 multi_private = 1
        GetMasterPlayLevelScore 7 solo = none
        GetMasterPlayLevelScore 8 multi_open = 2
        GetMasterPlayLevelScore 8 multi_private = 3
        GetMasterPlayLevelScore 8 - = none
        GetMasterPlayLevelScoreMap = 1 2 3
        GetMasterIngameComboScoreFactors = 50 100
        GetMasterIngameJudgeFrame Flick = 2
        GetMasterIngameJudgeFrame Long = none
        GetMasterConfigToInt spaced = 42
        GetMasterConfigToInt half = 0
        GetMasterConfigToInt missing = 0
        GetMasterConfigToFloat half = 4.5
        GetMasterConfigToFloat missing = 0
        GetMasterConfigToString spaced = " 42"
        GetMasterConfigToString missing = ""
        GetMasterResourceBox gift 2 = 2
        GetMasterResourceBox - 2 = none
        GetMasterMusicShopId = 9
        GetMasterShopItem 2 5 = 5
        GetMasterShopItem 1 5 = none
        GetMasterShopItem 5 = 5
        GetMasterJewelBehavior obtain_virtual_coin = 2
        GetMasterMaterialFromType star = 3 1
        GetMasterMaterialFromType moon = ""
        GetMasterCharacterMissions 3 = 2 1
        GetMasterCharacterMissions 4 = none
        GetMasterLiveMissionsFromPeriodId 1 = 6
        GetMasterLiveMissionsFromPeriodId 2 = ""
        GetMasterLiveMissionPeriodNow = 2
        GetMasterLiveMissionPath 1 = 1
        GetLoginBonusFromDay 0 = none
        GetLoginBonusFromDay 2 = 2
        GetLoginBonusFromDay 3 = none
        GetBeginnerLoginBonusFromDay 1 = 1
        GetBeginnerLoginBonusFromDay 2 = none
        GetLimitedLoginBonusInSession = 3
        GetLoginBonusSystemLive2Ds 3 mastnine = 2
        GetLoginBonusSystemLive2Ds 3 vokari = none
        GetMasterChallengeLiveSlotReleaseLevels 3 = 0 20
        GetMasterChallengeLiveSlotReleaseLevels 4 = none
        GetMasterChallengeLiveStage 3 2 = 8
        GetMasterChallengeLiveStageEx 3 10 = 1
        GetMasterChallengeLiveStageEx 3 11 = 2
        GetMasterChallengeLiveStageEx 3 21 = none
        GetMasterChallengeLiveHighScoreRewardsMap 3 = 7 6
        GetMasterVirtualShopItem 4 = 4
        GetRandomMasterPenlightColor mastnine = 2
        GetRandomMasterPenlightColor fernhouse = none
        """;

    /// <summary>
    /// Tell takes the first of these fields that a record's type has, so their order counts: a row
    /// with both an id and a level is told by its id.
    /// </summary>
    private static readonly string[] Ids = ["id", "level", "s", "costume3dId"];

    /// <summary>
    /// Field initializers run before the constructor's body, so this still holds the culture from
    /// before the change.
    /// </summary>
    private readonly CultureInfo culture = CultureInfo.CurrentCulture;

    public LookupTests()
    {
        // With the dot as group separator, a look-up that parsed "4.5" by the current culture
        // would get 45 without any error, and the line that expects 4.5 would fail.
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NumberGroupSeparator = "." } };
        SingletonManager.CreateInstance<SingletonManager>();
    }

    private static MasterDataManager Master => MasterDataManager.Instance;

    public override void Dispose()
    {
        // The culture is a setting of the thread, which may go on to run other tests, so it must
        // not outlive this one.
        CultureInfo.CurrentCulture = culture;
        base.Dispose();
    }

    [Fact]
    public void Each_gives_what_its_rule_says()
    {
        // Create gets the present time because look-ups such as GetMasterLiveMissionPeriodNow are
        // not told a time, while the lines of GetMasterCostume2d name their moment in
        // milliseconds.
        Master.Data = Create(TimeUtility.GetCurrentTimestamp());
        // TrimEntries also drops a carriage return, should the source be saved with Windows line
        // ends.
        string[] cases = Special.Split('\n', StringSplitOptions.TrimEntries);
        // Comparing whole lines makes a failure show the question beside the wrong answer.
        // "GetMasterShopItem 2 5 = 5" is split into the name and the words 2 and 5, and Ask must
        // come back with "5".
        Assert.Equal(cases, cases.Select(static it => $"{it.Split(" = ")[0]} = {Ask(it.Split(" = ")[0].Split(' '))}"));

        // Together with the plain ones these are all.
        IEnumerable<string> asked = cases.Concat(PlainLookupTests.Plain.Split('\n', StringSplitOptions.TrimEntries)).Select(static it => it.Split(' ', '!', '(')[0]);
        // Names are compared, not overloads: Distinct folds overloads into one name, and sorting
        // makes the order of the lines irrelevant. A new public Get method without a line in
        // either table fails here, and so does a line left over after its method is gone.
        Assert.Equal(
            typeof(MasterDataManager).GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
                .Select(static it => it.Name).Where(static it => it.StartsWith("Get", StringComparison.Ordinal)).Distinct().Order(),
            asked.Distinct().Order());
    }

    /// <summary>
    /// Invokes the first overload that has as many parameters as there are words and whose
    /// parameters can all be read from them. Optional parameters count too, so a line has to spell
    /// them out. If nothing fits, the exception carries the whole question.
    /// </summary>
    private static string Ask(string[] words)
    {
        foreach (MethodInfo lookup in typeof(MasterDataManager).GetMethods().Where(it => it.Name == words[0] && it.GetParameters().Length == words.Length - 1))
        {
            object?[] values = [.. lookup.GetParameters().Zip(words.Skip(1), static (parameter, word) => Read(parameter.ParameterType, word))];
            // Null is a proper argument, written "-", so a word that does not fit needs another
            // sign, and Read gives typeof(void) for it. The loop then goes on to the next
            // overload.
            if (!values.Contains(typeof(void))) return Tell(lookup.Invoke(Master, values));
        }

        throw new ArgumentException(string.Join(' ', words));
    }

    /// <summary>The type of nothing for a word that is none of the kind.</summary>
    private static object? Read(Type type, string word)
    {
        // Text parameters accept every word, numbers included; only here does "-" become null.
        if (type == typeof(string)) return word == "-" ? null : word;
        // Here the argument is a row itself, so the word is taken as its id and looked up first.
        // An unknown id throws instead of passing null.
        if (type == typeof(MasterStamp)) return Master.GetMasterStamp(int.Parse(word, CultureInfo.InvariantCulture));
        // Enum.Parse minds upper and lower case and throws for an unknown name, so a misspelt word
        // ends the test rather than leading on to another overload.
        if (type.IsEnum) return Enum.Parse(type, word);
        // Numbers are read as long and then narrowed to the parameter's type, which throws if the
        // value does not fit, as 1775790000000 would not fit an int.
        return long.TryParse(word, out long number) ? Convert.ChangeType(number, type, CultureInfo.InvariantCulture) : typeof(void);
    }

    /// <summary>
    /// The order of the arms matters. A string is also a sequence, so it comes before IEnumerable,
    /// and a map comes before it too, so that its values are told and not its pairs. Maps within
    /// maps come out flat, as in "GetMasterLevelMap = 21 22". Quotes keep empty text and text with
    /// spaces visible, so " 42" shows that its leading space was kept. An empty list is told as two
    /// quotes, unlike null, which is "none".
    /// </summary>
    private static string Tell(object? answer) => answer switch
    {
        null => "none",
        string text => text == "" || text.Contains(' ') ? $"\"{text}\"" : text,
        IFormattable => Convert.ToString(answer, CultureInfo.InvariantCulture)!,
        IDictionary map => Tell(map.Values),
        IEnumerable rows => string.Join(' ', rows.Cast<object>().Select(Tell)) is { Length: > 0 } ids ? ids : "\"\"",
        KeyValuePair<int, float> factor => Tell(factor.Key),
        _ => Tell(Ids.Select(answer.GetType().GetField).First(static it => it != null)!.GetValue(answer)),
    };
}
