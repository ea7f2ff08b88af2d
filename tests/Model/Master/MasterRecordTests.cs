/*
 * Checks what the master records work out from their raw fields: enums from text, seconds from
 * frames, lists from numbered slots, sums, and lookups by id or number. Some values are set up by
 * a call, OnAfterDeserialize or ExtensionSetup, which must come before they are read; others are
 * worked out when read and follow later changes. Tests that need a server clock hold a PretendGame
 * while they run.
 */
using Kt;
using Velmo.Model.Tests.Common;

namespace Velmo.Model.Tests;

public class MasterRecordTests
{
    /// <summary>
    /// Text is matched with its case, so "LONG_END" is as unknown as "tap". Unknown text and null
    /// give Undefined instead of an error.
    /// </summary>
    [Theory]
    [InlineData("normal", JudgeFrameType.Normal)]
    [InlineData("long_end", JudgeFrameType.Long_End)]
    [InlineData("long_end_flick_critical", JudgeFrameType.Long_End_Flick_Critical)]
    [InlineData("LONG_END", JudgeFrameType.Undefined)]
    [InlineData("tap", JudgeFrameType.Undefined)]
    [InlineData(null, JudgeFrameType.Undefined)]
    public void A_judge_frame_knows_its_notes(string? text, JudgeFrameType type)
    {
        var frame = new MasterIngameJudgeFrame { ingameNoteType = text };
        frame.OnAfterDeserialize();
        Assert.Equal(type, frame.NoteType);
    }

    [Fact]
    public void Judge_windows_are_frames_times_a_fixed_number()
    {
        var frame = new MasterIngameJudgeFrame
        {
            perfectBefore = 3, perfectAfter = 2.5f, greatBefore = 5, greatAfter = 6, goodBefore = 7, goodAfter = 8, badBefore = 9, badAfter = 10,
        };
        // The times are worked out here; setting the frame counts alone doesn't fill them.
        frame.OnAfterDeserialize();

        // Not 0.05: three sixtieths would be another float.
        Assert.Equal(0x3D4CCCCE, BitConverter.SingleToInt32Bits(frame.PerfectBeforeJudgeTime));
        // Each field has a value of its own, so two that were swapped would show. Rounding leaves
        // out the last bits, which the check above covers for one field.
        float[] rest =
        [
            frame.PerfectAfterJudgeTime, frame.GreatBeforeJudgeTime, frame.GreatAfterJudgeTime, frame.GoodBeforeJudgeTime,
            frame.GoodAfterJudgeTime, frame.BadBeforeJudgeTime, frame.BadAfterJudgeTime,
        ];
        Assert.Equal([2.5f, 5, 6, 7, 8, 9, 10], rest.Select(seconds => MathF.Round(seconds * 60, 3)));
    }

    /// <summary>
    /// The words are sorted by enum value, case doesn't matter, and a repeated word stays: "image
    /// MV image" gives mv, image, image. Null gives an empty list.
    /// </summary>
    [Theory]
    [InlineData("original mv", new[] { MusicCategory.mv, MusicCategory.original })]
    [InlineData("image MV image", new[] { MusicCategory.mv, MusicCategory.image, MusicCategory.image })]
    [InlineData(null, new MusicCategory[0])]
    public void Categories_stand_in_the_order_of_their_numbers(string? texts, MusicCategory[] categories)
        => Assert.Equal(categories, new MasterMusic { categories = texts?.Split(' ') }.Categories);

    [Fact]
    public void Slots_become_lists()
    {
        // The setlist leaves out empty slots, so 11 and 33 stand side by side.
        Assert.Equal([11, 33], new MasterVirtualLiveSetlist { character3dId1 = 11, character3dId3 = 33 }.Character3dIds);
        Assert.Equal([], new MasterVirtualLiveSetlist().Character3dIds);

        var stamp = new MasterStamp { characterId1 = 3, characterId5 = 4 };
        // A stamp keeps its empty slots as zeros, so that a place in the list still tells the
        // slot.
        Assert.Equal([3, 0, 0, 0, 4], stamp.CharacterIds);
        // Each read gives a new list, so a caller who changes one doesn't change what the next
        // caller gets.
        Assert.NotSame(stamp.CharacterIds, stamp.CharacterIds);
    }

    [Fact]
    public void Concert_times_follow_a_server_zone_that_comes_later()
    {
        using var game = new PretendGame();
        ServerClock known = GameContext.ServerClock;
        // The concert is read back while the offset is zero, as if the server's zone weren't known
        // yet.
        GameContext.ServerClock = known with { BaseUtcOffset = 0 };
        var concert = new MasterVirtualLive { startAt = PretendGame.Timestamp("2026-04-05 12:00"), endAt = PretendGame.Timestamp("2026-04-05 13:00") };
        concert = BinarySerializer.Deserialize<MasterVirtualLive>(BinarySerializer.Serialize(concert))!;
        // Noon on the pretend server is 3 o'clock at offset zero, so that server is nine hours
        // ahead.
        Assert.Equal(3, concert.StartTime.Hour);

        GameContext.ServerClock = known;
        // The same object now gives server time, although StartTime was already read once. A time
        // stored when loading or at first read would still say 3.
        Assert.Equal([12, 13], [concert.StartTime.Hour, concert.EndTime.Hour]);
    }

    /// <summary>
    /// Rarities outside 1 to 4 get the rate of rarity 1.
    /// </summary>
    [Theory]
    [InlineData(4, 4f)]
    [InlineData(3, 3f)]
    [InlineData(2, 2f)]
    [InlineData(1, 1f)]
    [InlineData(0, 1f)]
    [InlineData(5, 1f)]
    [InlineData(-1, 1f)]
    public void A_rarity_has_its_rate(int rarity, float rate)
        => Assert.Equal(rate, new MasterGacha { rarity1Rate = 1, rarity2Rate = 2, rarity3Rate = 3, rarity4Rate = 4 }.GetRarityRate(rarity));

    [Fact]
    public void Weights_count_within_one_gacha_and_rarity()
    {
        MasterGachaDetail Detail(int gacha, int rarity, int weight) => new() { gachaId = gacha, Rarity = rarity, weight = weight };
        var gacha = new MasterGacha { gachaDetails = [Detail(7, 4, 1), Detail(7, 3, 10), Detail(8, 4, 100), Detail(7, 4, 3)] };
        // Gacha 7 has 1 + 3 for rarity 4; its 10 belongs to rarity 3 and the 100 to gacha 8. A
        // gacha without rows has 0.
        Assert.Equal([4, 100, 0], [gacha.GetGachaRarityWeightSum(7, 4), gacha.GetGachaRarityWeightSum(8, 4), gacha.GetGachaRarityWeightSum(9, 4)]);
        // Details that were never loaded are null and count as none.
        Assert.Equal(0, new MasterGacha().GetGachaRarityWeightSum(7, 4));
    }

    [Fact]
    public void Honors_have_bonus_and_text_by_level()
    {
        var honor = new MasterHonor
        {
            levels =
            [
                new() { level = 1, bonus = 0 },
                new() { level = 2, bonus = 50, description = "second" },
                new() { level = 2, bonus = 99, description = "too late" },
            ],
        };
        // ExistsBonus and ExistsLevels are separate questions: below, a single level with a bonus
        // of 5 doesn't count as having levels.
        Assert.True(honor is { ExistsBonus: true, ExistsLevels: true });
        // The first row of a level wins, so level 2 gives 50 and not 99. A level that isn't listed
        // gives 0.
        Assert.Equal([0, 50, 0], [honor.GetBonus(1), honor.GetBonus(2), honor.GetBonus(3)]);
        // Level 1 has a row without a description, level 3 no row; both give an empty string and
        // not null.
        Assert.Equal(["", "second", ""], [honor.GetLevelDescription(1), honor.GetLevelDescription(2), honor.GetLevelDescription(3)]);

        Assert.False(new MasterHonor { levels = [new() { level = 1, bonus = 5 }] }.ExistsLevels);
        var plain = new MasterHonor();
        Assert.True(plain is { ExistsBonus: false, ExistsLevels: false } && plain.GetBonus(1) == 0 && plain.GetLevelDescription(1) == "");
    }

    [Fact]
    public void Chapters_and_episodes_are_found_first_come_first_served()
    {
        var first = new MasterUnitStoryEpisode { id = 5, episodeNo = 1, chapterNo = 2 };
        var chapter = new MasterUnitStoryChapter { id = 101, chapterNo = 1, episodes = [first, new() { id = 6, episodeNo = 1 }] };
        var story = new MasterUnitStory { chapters = [chapter] };
        // Chapters are found by id, not by chapterNo: 101 finds this one, while 1, its number,
        // finds nothing.
        Assert.Same(chapter, story.GetChapter(101));
        Assert.Null(story.GetChapter(1));
        Assert.Equal(6, chapter.GetEpisode(6)!.id);
        // Both episodes have number 1, and the one listed first is returned.
        Assert.Same(first, chapter.GetEpisodeByEpisodeNo(1));

        var special = new MasterSpecialStory { episodes = [new() { id = 9, episodeNo = 3 }] };
        Assert.Same(special.GetEpisode(9), special.GetEpisodeByEpisodeNo(3));
        IMasterStoryEpisode[] listed = [first, special.GetEpisode(9)!];
        // Through the shared interface a unit episode gives its own chapterNo, while a special
        // episode, which was given none, says 1.
        Assert.Equal([(2, StoryType.unit_story), (1, StoryType.special_story)], listed.Select(episode => (episode.ChapterNo, episode.StoryType)));

        Assert.Null(new MasterUnitStory().GetChapter(1));
        // With ?? the line holds only if both lookups give null, which they must when the episodes
        // were never loaded.
        Assert.Null(new MasterUnitStoryChapter().GetEpisode(1) ?? new MasterUnitStoryChapter().GetEpisodeByEpisodeNo(1));
        Assert.Null(new MasterSpecialStory().GetEpisode(1) ?? new MasterSpecialStory().GetEpisodeByEpisodeNo(1));
    }

    /// <summary>
    /// With both a description and a picture the tip is an image tip; with one of them, that one
    /// decides.
    /// </summary>
    [Theory]
    [InlineData("", "picture", MasterTip.ViewType.TYPE_COMIC)]
    [InlineData("text", "", MasterTip.ViewType.TYPE_TEXT_TIPS)]
    [InlineData("text", "picture", MasterTip.ViewType.TYPE_IMAGE_TIPS)]
    public void A_tip_shows_what_it_has(string description, string picture, MasterTip.ViewType type)
        => Assert.Equal(type, new MasterTip { description = description, assetbundleName = picture }.GetViewType());

    [Theory]
    [InlineData("Ada", "Orren", "AdaOrren")]
    [InlineData("Ada", null, "Ada")]
    [InlineData(null, null, "")]
    public void A_full_name_follows_its_parts(string? first, string? given, string full)
    {
        var singer = new MasterGameCharacter { firstName = "Adaorr", givenName = "en" };
        // Read once before the parts change, so that a name kept from the first read would fail
        // below. A null part counts as empty.
        Assert.Equal("Adaorren", singer.FullName);
        singer.firstName = first;
        singer.givenName = given;
        Assert.Equal(full, singer.FullName);
    }

    [Fact]
    public void An_extra_stage_has_the_last_rank_of_its_range()
    {
        // Held as the interface, because callers that treat stages alike ask for the rank that
        // way.
        IMasterChallengeLiveStage extra = new MasterChallengeLiveStageEx { fromRank = 10, toRank = 15 };
        Assert.Equal(15, extra.GetRank());
    }

    [Fact]
    public void A_pass_knows_its_characters_and_season_or_says_what_is_missing()
    {
        using var game = new PretendGame();
        using var log = new LogCapture();
        var pass = new MasterLiveMissionPath { id = 1, character3dId1 = 3, character3dId2 = 4, liveMissionPeriodId = 5 };
        var masterData = new CachedMaserDataAll
        {
            character3ds = new()
            {
                [3] = new() { characterId = 30, unit = "vokari", bodyCostume3dId = 31, headCostume3dId = 32 },
                [4] = new() { characterId = 40, unit = "mastnine", bodyCostume3dId = 41, headCostume3dId = 42 },
            },
            liveMissionPeriods = new() { [5] = new() { startAt = PretendGame.Timestamp("2026-04-01 04:00"), endAt = PretendGame.Timestamp("2026-05-01 04:00") } },
        };
        // Looks up both characters and the period by their ids, and copies what the pass shows
        // into its own properties.
        pass.ExtensionSetup(masterData);
        Assert.Equal((30, UnitType.vokari, 31, 32), (pass.CharacterId1, pass.CharacterUnitType1, pass.BodyCostume3dId1, pass.HeadCostume3dId1));
        Assert.Equal((40, UnitType.mastnine, 41, 42), (pass.CharacterId2, pass.CharacterUnitType2, pass.BodyCostume3dId2, pass.HeadCostume3dId2));
        // Both times lie four hours into a month. Read without the server's nine hours, they would
        // fall into the month before.
        Assert.Equal((4, 5), (pass.StartMissionTime.Month, pass.EndMissionTime.Month));
        Assert.Empty(log.Lines);

        // Setup runs again on the same pass, so the 40 from the first run must be cleared and not
        // left behind. The missing row costs one log line and no exception, and the first
        // character is still filled in.
        masterData.character3ds.Remove(4);
        pass.ExtensionSetup(masterData);
        Assert.Equal((30, 0, UnitType.none), (pass.CharacterId1, pass.CharacterId2, pass.CharacterUnitType2));
        Assert.Single(log.Lines);
    }
}
