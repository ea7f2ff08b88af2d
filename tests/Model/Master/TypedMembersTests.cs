/*
 * Checks that master records give typed values for the texts, numbers and colour codes they store.
 * The rows of Members pair an expected enum value with one already read from a record, and a
 * single theory compares the two. Some records are read just as they were built, while others
 * first pass through Read, which serializes and deserializes them. The remaining tests look at the
 * getters over time: a colour must follow a changed code, a bad code must be logged once, and
 * repeated reading must not allocate.
 */
using Kt;
using Velmo.Model.Tests.Common;

namespace Velmo.Model.Tests;

public class TypedMembersTests
{
    /// <summary>
    /// Each row holds the expected member first and the value read second. The getters run while
    /// this table is being built, so one that throws breaks the table instead of failing its own
    /// row. The rows also fix how odd text is treated, and this differs by member: a music
    /// difficulty of "Master" or "5" gives none, so case counts and digits are not accepted, while
    /// a card attribute of " 4 " gives happy although "Happy" gives undefined. A rarity without a
    /// member, such as 5, gives Undefined.
    /// </summary>
    public static TheoryData<Enum, Enum> Members => new()
    {
        { MusicDifficulty.master, new MasterMusicDifficulty { musicDifficulty = "master" }.MusicDifficulty },
        { MusicDifficulty.none, new MasterMusicDifficulty { musicDifficulty = "Master" }.MusicDifficulty },
        { MusicDifficulty.none, new MasterMusicDifficulty { musicDifficulty = "5" }.MusicDifficulty },
        { MusicVocalType.vokari, new MasterMusicVocal { musicVocalType = "vokari" }.MusicVocalType },
        { CharacterType.mob, new MasterMusicVocalCharacter { characterType = "mob" }.CharacterType },
        { DefaultMusicType.original_music, new MasterMusicDanceMembers { defaultMusicType = "original_music" }.DefaultMusicType },
        { VirtualLiveSetlistType.bgm, new MasterVirtualLiveSetlist { virtualLiveSetlistType = "bgm" }.VirtualLiveSetlistType },
        { VirtualItemCategory.spread, new MasterVirtualItem { virtualItemCategory = "spread" }.VirtualItemCategory },
        { EffectExpressionType.flash_effect, new MasterVirtualItem { effectExpressionType = "flash_effect" }.EffectExpressionType },
        { UnitType.lampwright, new MasterPenlightColor { unit = "lampwright" }.UnitType },
        { UnitType.fernhouse, new MasterCard { supportUnit = "fernhouse" }.SupportUnitType },
        { CardParameterType.param3, new MasterCardParameter { cardParameterType = "param3" }.CardParameterType },
        { CardEpisodePartType.second_part, new MasterCardEpisode { cardEpisodePartType = "second_part" }.CardEpisodePartType },
        { SkillSpriteType.score_up, new MasterSkill { descriptionSpriteName = "score_up" }.SkillSpriteType },
        { SkillEffectType.life_recovery, new MasterSkillEffect { skillEffectType = "life_recovery" }.SkillEffectType },
        { ActivateNotesJudgmentType.bad, new MasterSkillEffect { activateNotesJudgmentType = "bad" }.ActivateNotesJudgmentType },
        { ActivateEffectValueType.rate, new MasterSkillEffectDetail { activateEffectValueType = "rate" }.ActivateEffectValueType },
        { HonorRarity.highest, new MasterHonor { honorRarity = "highest" }.Rarity },
        { UnitType.mastnine, new MasterLoginBonusLive2D { unit = "mastnine" }.UnitType },
        { UnitType.mastnine, new MasterGameCharacter { unit = "mastnine", supportUnitType = "full" }.UnitType },
        { SupportUnitType.full, new MasterGameCharacter { unit = "mastnine", supportUnitType = "full" }.SupportUnitType },
        { UnitType.mastnine, new MasterGameCharacterUnit { unit = "mastnine" }.UnitType },
        { UnitType.mastnine, new MasterUnitProfile { unit = "mastnine" }.UnitType },
        { UnitType.mastnine, new MasterCharacter2D { unit = "mastnine" }.UnitType },
        { UnitType.mastnine, new MasterSystemLive2D { unit = "mastnine" }.UnitType },
        { UnitType.mastnine, new MasterCostume3DModel { unit = "mastnine" }.Unit },
        { AreaViewType.side_view, new MasterArea { viewType = "side_view" }.ViewType },
        { StoryType.special_story, new MasterEpisodeCharacter { storyType = "special_story" }.StoryType },
        { ReleaseConditionType.shop, new MasterReleaseCondition { releaseConditionType = "shop" }.ReleaseConditionType },

        { MusicTag.other, Read(new MasterMusicTag { musicTag = "other" }).MusicTag },
        { MusicTag.all, Read(new MasterMusicTag { musicTag = "7" }).MusicTag },
        { VirualShopItemType.penlight, Read(new MasterVirtualShopItem { virtualShopItemType = "penlight" }).VirualShopItemType },
        { CardRarityType.Rare3, Read(new MasterCard { rarity = 3 }).RarityType },
        { CardRarityType.Undefined, Read(new MasterCard { rarity = 5 }).RarityType },
        { CardAttributeType.happy, Read(new MasterCard { attr = "happy" }).AttributeType },
        { CardAttributeType.happy, Read(new MasterCard { attr = " 4 " }).AttributeType },
        { CardAttributeType.undefined, Read(new MasterCard { attr = "Happy" }).AttributeType },
        { GachaTypeEnum.beginner, Read(new MasterGacha { gachaType = "beginner" }).Type },
        { GachaBehaviorEnum.once_a_day, Read(new MasterGachaBehavior { gachaBehaviorType = "once_a_day" }).Type },
        { HonorMissionType.player_rank, Read(new MasterHonorMission { honorMissionType = "player_rank" }).Type },
        { UnitType.any, Read(new MasterAreaItemLevel { targetUnit = "any", targetCardAttr = "cool" }).Type },
        { CardAttributeType.cool, Read(new MasterAreaItemLevel { targetUnit = "any", targetCardAttr = "cool" }).AttributeType },
        { UnitEpisodeCategoryType.mastnine, Read(new MasterUnitStoryEpisode { unitEpisodeCategory = "mastnine" }).UnitEpisodeCategory },
        { UnitEpisodeCategoryType.none, Read(new MasterUnitStoryEpisode()).UnitEpisodeCategory },
    };

    /// <summary>
    /// Both parameters are plain Enum, so one method serves all the enum types. Boxed enums are
    /// equal only when type and number both match, so UnitType.mastnine would not pass for
    /// UnitEpisodeCategoryType.mastnine.
    /// </summary>
    [Theory]
    [MemberData(nameof(Members))]
    public void Texts_are_read_as_members(Enum expected, Enum read) => Assert.Equal(expected, read);

    [Fact]
    public void Colours_are_read_from_their_codes()
    {
        // Dividing by 255 turns the bytes into shares of one: 0x44 is 68, and 68 / 255 is about
        // 0.267. The comparison is exact, so the getters have to arrive at the same floats. The
        // code has only six digits, yet alpha is expected to be 0xff, which becomes 1.
        Vector4 blue = new Vector4(0x44, 0x55, 0x66, 0xff) / 255;
        Assert.Equal(blue, Read(new MasterAvatarSkinColor { colorCode = "#445566" }).Color);
        Assert.Equal(blue, Read(new MasterAvatarCoordinate { skinColorCode = "#445566" }).SkinColor);

        // This record is read without a round trip. Its three codes differ, so a getter that
        // looked at the wrong field would show up. White is Vector4.One and black is UnitW, which
        // is zero in all but alpha.
        var look = new MasterGameCharacterUnit { skinColorCode = "#ffffff", skinShadowColorCode1 = "#445566", skinShadowColorCode2 = "#000000" };
        Assert.Equal([Vector4.One, blue, Vector4.UnitW], [look.SkinColor, look.SkinShadowColor1, look.SkinShadowColor2]);
    }

    [Fact]
    public void A_colour_follows_its_code_and_complains_of_a_bad_one_once()
    {
        // The capture has to exist before the bad code is read, or the complaint would be missed.
        using var log = new LogCapture();
        var light = new MasterPenlightColor { colorCode = "#ff0000" };
        // This first read matters: if the getter keeps its result, the change of code below must
        // make it drop the red.
        Assert.Equal(new Vector4(1, 0, 0, 1), light.Color);

        light.colorCode = "reddish";
        // A bad code gives default, whose alpha is 0, and so differs from black, whose alpha is 1.
        // The getter runs twice here, and both reads must give the same value.
        Assert.Equal([default, default], [light.Color, light.Color]);
        // Two reads of the same bad code may leave only one line, so a getter called again and
        // again does not flood the log.
        Assert.Single(log.Lines);
    }

    [Fact]
    public void Reading_members_in_a_loop_allocates_nothing()
    {
        var singer = new MasterGameCharacter { firstName = "Ada", givenName = "Orren", unit = "vokari" };
        var light = new MasterPenlightColor { colorCode = "#445566", unit = "vokari" };
        var power = new MasterCardParameter { cardParameterType = "param2" };
        var concert = new MasterVirtualLive { startAt = 1_800_000_000_000 };
        // Adding everything into one number uses each value without boxing it. A FullName that
        // joined its two parts anew at each read would allocate a string and fail the test.
        int ReadAll() => singer.FullName.Length + (int)singer.UnitType + (int)light.Color.X + (int)power.CardParameterType + concert.StartTime.Day;
        // The first call is left out of the measurement, because it may allocate for values that
        // are worked out once and then kept.
        ReadAll();

        // The counter covers this thread alone, so work on other threads does not disturb the
        // result.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) ReadAll();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Gives back a new record made from the bytes of the given one, so that the typed member is
    /// checked on a record that came out of the serializer.
    /// </summary>
    private static T Read<T>(T record) => BinarySerializer.Deserialize<T>(BinarySerializer.Serialize(record))!;
}
