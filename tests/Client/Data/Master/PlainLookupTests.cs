/*
 * Runs the look-ups listed in Plain against all rows of the game's tables. Each line names a
 * method, a table and the column that is its key. The test groups the table's rows by that column
 * through reflection, calls the method and compares the keys of the rows it gives with those of
 * the table, in order. Column reads the key of a row, and Rows flattens whatever a look-up
 * returns, be it one row, a list or a map of lists. LookupTests reads Plain as well, to see that
 * no look-up was forgotten, so the method name must stay first in each line.
 */
using System.Collections;
using System.Reflection;
using Velmo.Content;

namespace Velmo.Client.Tests;

/// <summary>Look-ups by one column and whole tables, over all rows of the game.</summary>
public sealed class PlainLookupTests : ClientTest
{
    /// <summary>Look-ups by a column, with "!" when the row must exist, and those that give a whole table.</summary>
    internal const string Plain = """
        GetMasterGameCharacterMap()            gameCharacters.id
        GetMasterGameCharacter                 gameCharacters.id
        GetMasterOutsideCharacter              outsideCharacters.id
        GetMasterMobCharacter                  mobCharacters.id
        GetMasterCharacter2D                   character2ds.id
        GetCharacter3D                         character3ds.id
        GetMasterCharacterProfile              characterProfiles.characterId
        GetMasterCharacterProfileList()        characterProfiles.characterId
        GetMasterUnitProfile                   unitProfiles.unit
        GetMasterUnitProfileMap()              unitProfiles.unit
        GetMasterArea                          areas.id
        GetMasterAreaMap()                     areas.id
        GetMasterActionSet                     actionSets.id
        GetMasterAreaItem                      areaItems.id
        GetMasterAreaItemLevel                 areaItemLevels.areaItemId
        GetMasterAreaPlaylist!                 areaPlaylists.id
        GetMasterAreaPlaylists()               areaPlaylists.id
        GetMasterFacility                      facilities.id
        GetMasterUnitStory                     unitStories.unit
        GetMasterUnitStoryMap()                unitStories.unit
        GetMasterSpecialStory                  specialStories.id
        GetMasterSpecialStoryMap()             specialStories.id
        GetMasterTopic                         topics.id
        GetMasterRuleSlide                     ruleSlides.id
        GetMaterTips()                         tips.id
        GetWordings()                          wordings.wordingKey
        GetNGWords()                           ngWords.word
        GetMasterCostume3D                     costume3ds.id
        GetMasterCostume3DDictionary()         costume3ds.id
        GetMasterCostume3DMap()                costume3ds.id
        GetMasterCostume3DModelOptional        costume3dModelOptionals.costume3dModelId
        GetMasterCard                          cards.id
        GetMasterCardMap()                     cards.id
        GetMasterSkill                         skills.id
        GetMasterSkillMap()                    skills.id
        GetMasterCardEpisode                   cardEpisodes.id
        GetMasterCardEpisodeMap()              cardEpisodes.id
        GetMasterCardRarity                    cardRarities.rarity
        GetMasterCardRarityMap()               cardRarities.rarity
        GetMasterCardSkillCostMap()            cardSkillCosts.id
        GetMasterCardExchangeResources()       cardExchangeResources.cardRarity
        GetMasterMasterLesson()                masterLessons.cardRarity
        GetMasterMasterLessonReward            masterLessonRewards.cardId
        GetMasterCharacterRank!                characterRanks.id
        GetMasterCharacterRanks()              characterRanks.id
        GetMasterPracticeTicket                practiceTickets.id
        GetMasterPracticeTicketMap()           practiceTickets.id
        GetMasterSkillPracticeTicket           skillPracticeTickets.id
        GetMasterSkillPracticeTicketMap()      skillPracticeTickets.id
        GetMasterReleaseCondition              releaseConditions.id
        GetMasterReleaseConditionMap()         releaseConditions.id
        GetMasterMusicDifficulty               musicDifficulties.id
        GetMasterMusicDifficultyAll()          musicDifficulties.id
        GetMasterMusicTags                     musicTags.MusicTag
        GetMasterMusicTagsMap()                musicTags.MusicTag
        GetMasterMusicVocal!                   musicVocals.id
        GetMasterIngamePlayLevelMap()          ingamePlayLevels.playLevel
        GetMasterIngameNoteMap()               ingameNotes.id
        GetMasterIngameNoteJudgeMap()          ingameNoteJudges.id
        GetMasterIngameCutinCharacterMap()     ingameCutinCharacters.id
        GetMasterIngameCutinCharacter!         ingameCutinCharacters.id
        GetMasterLiveStage                     liveStages.id
        GetMasterLiveStageMap()                liveStages.id
        GetMasterMultiLiveLobby                multiLiveLobbies.id
        GetMasterMultiLiveLobbyMap()           multiLiveLobbies.id
        GetMasterBoost                         boosts.costBoost
        GetMasterBoostItem!                    boostItems.id
        GetMasterBoostItems()                  boostItems.id
        GetMasterShop                          shops.id
        GetMasterShopMap()                     shops.id
        GetMasterShopItems                     shopItems.shopId
        GetMasterCostume3DShopItem             costume3dShopItems.id
        GetMasterCostume3DShopItemMap()        costume3dShopItems.id
        GetMasterJewelBehavior                 jewelBehaviors.id
        GetMasterStamp!                        stamps.id
        GetMasterStampMap()                    stamps.id
        GetMasterGacha                         gachas.id
        GetMasterGachaMap()                    gachas.id
        GetMasterGachaCeilItem                 gachaCeilItems.id
        GetMasterGachaCeilItemByGachaId        gachaCeilItems.gachaId
        GetMasterGachaCeilExchangeSummary      gachaCeilExchangeSummaries.id
        GetMasterGachaCeilExchangeSummaryMap() gachaCeilExchangeSummaries.id
        GetGachaTicket                         gachaTickets.id
        GetMasterMaterial                      materials.id
        GetMasterMaterialExchangeMap()         materialExchanges.id
        GetMasterMaterialExchangeList()        materialExchanges.id
        GetMasterCharacterMission!             characterMissions.id
        GetMasterNormalMission                 normalMissions.id
        GetMasterNormalMissions()              normalMissions.id
        GetMasterBeginnerMission               beginnerMissions.id
        GetMasterBeginnerMissions()            beginnerMissions.id
        GetMasterHonorMission                  honorMissions.id
        GetMasterHonorMissions()               honorMissions.id
        GetMasterLiveMission!                  liveMissions.id
        GetMasterLiveMissions()                liveMissions.id
        GetMasterLiveMissionPeriods()          liveMissionPeriods.id
        GetMasterLiveMissionPeriods!           liveMissionPeriods.id
        GetMasterLumaricPath!                  lumaricPasses.id
        GetMasterHonor                         honors.id
        GetMasterHonorMap()                    honors.id
        GetMasterHonorGroup                    honorGroups.id
        GetLoginBonus                          loginBonuses.id
        GetLoginBonusMap()                     loginBonuses.id
        GetLimitedLoginBonus                   limitedLoginBonuses.id
        GetLoginBonusSystemLive2D              loginBonusLive2ds.id
        GetMasterChallengeLive                 challengeLives.id
        GetMasterChallengeLiveMap()            challengeLives.id
        GetMasterChallengeLiveDecks            challengeLiveDecks.characterId
        GetMasterChallengeLiveStages           challengeLiveStages.characterId
        GetMasterChallengeLiveStageExs         challengeLiveStageExs.characterId
        GetMasterChallengeLiveHighScoreRewards challengeLiveHighScoreRewards.characterId
        GetMasterChallengeLiveCharacter        challengeLiveCharacters.characterId
        GetMasterChallengeLiveCharacterMap()   challengeLiveCharacters.characterId
        GetMasterVirtualLive                   virtualLives.id
        GetMasterVirtualLiveMap()              virtualLives.id
        GetMasterVirtualShop                   virtualShops.id
        GetMasterVirtualShopList()             virtualShops.id
        GetMasterVirtualItem                   virtualItems.id
        GetMasterVirtualItemList()             virtualItems.id
        GetMasterAvatarCostume                 avatarCostumes.id
        GetMasterAvatarCostumeAll()            avatarCostumes.id
        GetMasterAvatarAccessory               avatarAccessories.id
        GetMasterAvatarAccessoryAll()          avatarAccessories.id
        GetMasterAvatarSkinColor               avatarSkinColors.id
        GetMasterAvatarSkinColorAll()          avatarSkinColors.id
        GetMasterAvatarCoordinate              avatarCoordinates.id
        GetMasterAvatarCoordinateAll()         avatarCoordinates.id
        GetMasterAvatarMotion                  avatarMotions.id
        GetMasterAvatarMotionList()            avatarMotions.id
        GetMasterPenlight                      penlights.id
        GetMasterPenlightMap()                 penlights.id
        GetMasterPenlightColor                 penlightColors.id
        GetMasterPenlightColorMap()            penlightColors.id
        GetMasterMusicAll                      musics.id
        GetMasterMusicAllMap()                 musics.id
        """;

    public PlainLookupTests() => SingletonManager.CreateInstance<SingletonManager>();

    private static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>
    /// One loop serves two kinds of line. A name with "()" is called once and must give the whole
    /// table. Other names are called once for each key found in the table and once more with a key
    /// that is not there. A failure stops the loop, so later lines are not tried in that run.
    /// </summary>
    [Fact]
    public void They_find_every_row_in_the_order_of_its_table()
    {
        // The tables that serve as expectation go through the serializer as well, so a value it
        // changes is changed on both sides. Gaps have to be filled first, because the loop below
        // takes the type of the key from the first row and would fail on an empty table.
        MaserDataAll tables = ThereAndBack(WithoutGaps(MasterTables.Write(new Shelf(), new Faults())));
        // The cached form is built from the same tables and then read back from bytes as well. The
        // look-ups thus work on maps that were restored, and the order of rows must survive that.
        // The manager shares no row objects with the expectation, which is why keys are compared
        // below and not references.
        Master.Data = ThereAndBack(new CachedMaserDataAll(tables));
        foreach (string line in Plain.Split('\n', StringSplitOptions.TrimEntries))
        {
            // Gives three words: the method with its marks, the table and the column.
            // "GetMasterShopItems   shopItems.shopId" becomes GetMasterShopItems, shopItems and
            // shopId; removing empty entries swallows the run of spaces that lines up the columns.
            string[] words = line.Split([' ', '.'], StringSplitOptions.RemoveEmptyEntries);
            // GroupBy keeps the groups in the order in which their keys first appear, and the rows
            // of a group in the order of the table. Keys 1, 2, 1 give the group 1 with two rows,
            // then the group 2 with one. The table must be a public field of MaserDataAll; a
            // misspelt name ends in a null reference.
            var rows = ((IEnumerable)typeof(MaserDataAll).GetField(words[1])!.GetValue(tables)!).Cast<object>().GroupBy(row => Column(row, words[2])).ToArray();
            bool isWhole = words[0].EndsWith("()", StringComparison.Ordinal);
            // Many names have several overloads, so the parameter types decide: none for a whole
            // table, else a single one of the key's type. GetMasterAreaItemLevel is found here by
            // its item alone, while LookupTests asks the overload with two numbers. The first key
            // must not be null, since its type is needed.
            MethodInfo lookup = typeof(MasterDataManager).GetMethod(words[0].Trim('!', '(', ')'), isWhole ? [] : [rows[0].Key.GetType()])!;
            if (isWhole)
            {
                // The groups are strung together again, so rows with equal keys stand side by
                // side: keys 1, 2, 1 are expected as 1, 1, 2. That is the order a map of lists
                // gives once Rows has flattened it. Where keys are unique, it is simply the order
                // of the table.
                Assert.Equal(rows.SelectMany(static it => it).Select(row => Column(row, words[2])), Rows(lookup.Invoke(Master, null)).Select(row => Column(row, words[2])));
                continue;
            }

            // Each key must bring all rows of its group, no more and no fewer. A look-up that
            // gives a single row therefore passes only while its key is unique in the table,
            // whereas one such as GetMasterShopItems gives a list.
            foreach (var group in rows)
                Assert.Equal(group.Select(row => Column(row, words[2])), Rows(lookup.Invoke(Master, [group.Key])).Select(row => Column(row, words[2])));
            // The key has to be of the right type and absent from the table. Enum.ToObject does
            // not check whether 999 is a defined member, so it yields an unknown value for
            // whatever enum the column uses. Rows with the id 999,999 or the text "nothing" would
            // break this check.
            object unknown = rows[0].Key switch { int => 999_999, string => "nothing", var member => Enum.ToObject(member.GetType(), 999) };
            // Reflection wraps what the method throws in a TargetInvocationException, so the real
            // one is inside. Look-ups without the mark must give null for an unknown key, and an
            // empty list would not do, not even from those that return lists.
            if (words[0].EndsWith('!'))
                Assert.IsType<KeyNotFoundException>(Assert.Throws<TargetInvocationException>(() => lookup.Invoke(Master, [unknown])).InnerException);
            else Assert.Null(lookup.Invoke(Master, [unknown]));
        }
    }

    /// <summary>Some tables have no rows yet.</summary>
    private static MaserDataAll WithoutGaps(MaserDataAll tables)
    {
        // Only arrays without rows match; a table that is null is left as it is.
        foreach (FieldInfo table in typeof(MaserDataAll).GetFields().Where(it => it.GetValue(tables) is Array { Length: 0 }))
        {
            // The array must have the exact element type of the field, or SetValue would refuse
            // it. Its one row is made by the constructor without parameters, so a number as key is
            // 0 unless the record sets another, and that key is then looked up like the rest.
            var rows = Array.CreateInstance(table.FieldType.GetElementType()!, 1);
            rows.SetValue(Activator.CreateInstance(table.FieldType.GetElementType()!), 0);
            table.SetValue(tables, rows);
        }

        // The given object itself was changed; it is returned only so that the call can be nested.
        return tables;
    }

    /// <summary>
    /// Writes the record to bytes and reads a new one from them, so the result shares no objects
    /// with the argument.
    /// </summary>
    private static T ThereAndBack<T>(T record) => BinarySerializer.Deserialize<T>(BinarySerializer.Serialize(record))!;

    /// <summary>
    /// A row that is plain text is its own key. For other rows the public field is tried first,
    /// then the property of that name. The property is also asked when the field holds null, so a
    /// column needs either a value or such a property; otherwise the last step throws.
    /// </summary>
    private static object Column(object row, string name) => row is string or null
        ? row!
        : row.GetType().GetField(name)?.GetValue(row) ?? row.GetType().GetProperty(name)!.GetValue(row)!;

    /// <summary>The rows of whatever a look-up gives, also of lists within maps.</summary>
    private static IEnumerable<object> Rows(object? answer) => answer switch
    {
        null => [],
        string => [answer],
        IDictionary map => map.Values.Cast<object>().SelectMany(Rows),
        IEnumerable rows => rows.Cast<object>().SelectMany(Rows),
        _ => [answer],
    };
}
