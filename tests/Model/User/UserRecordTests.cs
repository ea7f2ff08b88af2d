/*
 * Checks how user records turn the texts and numbers they are sent into typed members. Some
 * members are filled while a record is read, so Travelled writes a record and reads it back to set
 * them off; others are worked out from the text at the moment of asking. Unknown text falls back
 * to a set value instead of failing, and a date out of range does not throw. Tests about time run
 * inside a PretendGame, which sets the clock.
 */
using Kt;
using Velmo.Model.Tests.Common;

namespace Velmo.Model.Tests;

public class UserRecordTests
{
    private static T Travelled<T>(T record) => BinarySerializer.Deserialize<T>(BinarySerializer.Serialize(record))!;

    /// <summary>
    /// Spaces around the name are cut off and a number is taken as it is, even 9, which has no case
    /// of its own here. Letter case matters: "Released" is unknown and becomes undefined, as do
    /// empty and null.
    /// </summary>
    [Theory]
    [InlineData("released", UserAreaStatusType.released)]
    [InlineData(" released ", UserAreaStatusType.released)]
    [InlineData("2", UserAreaStatusType.released)]
    [InlineData("9", (UserAreaStatusType)9)]
    [InlineData("Released", UserAreaStatusType.undefined)]
    [InlineData("", UserAreaStatusType.undefined)]
    [InlineData(null, UserAreaStatusType.undefined)]
    public void An_area_takes_its_status_in_any_form(string? status, UserAreaStatusType expected)
        => Assert.Equal(expected, Travelled(new UserAreaStatus { status = status }).Type);

    /// <summary>
    /// Stricter than the area status: the leading space in " complete" is not cut off, so the stage
    /// counts as in_progress, the value that null gets too.
    /// </summary>
    [Theory]
    [InlineData("complete", ChallengeLiveStageStatus.complete)]
    [InlineData("1", ChallengeLiveStageStatus.in_progress)]
    [InlineData(" complete", ChallengeLiveStageStatus.in_progress)]
    [InlineData(null, ChallengeLiveStageStatus.in_progress)]
    public void A_stage_takes_its_status_by_exact_name(string? status, ChallengeLiveStageStatus expected)
        => Assert.Equal(expected, Travelled(new UserChallengeLiveSoloStage { challengeLiveStageStatus = status }).ChallengeLiveStageStatus);

    /// <summary>
    /// Pairs of the kind found after reading and the kind expected. The records are read while this
    /// list is built, so an error in reading shows up as missing test data rather than as one
    /// failed case.
    /// </summary>
    public static TheoryData<Enum, Enum> AfterReading => new()
    {
        { Travelled(new UserHonorMission { honorMissionType = "player_rank" }).Type, HonorMissionType.player_rank },
        { Travelled(new UserFixCostume { unit = UnitNames.Vokari }).UnitType, UnitType.vokari },
        { Travelled(new UserFixCostume { unit = "no unit" }).UnitType, UnitType.none },
        {
            Travelled(new UserCharacterLiveUsageCount { characterLiveUsageType = "member" }).CharacterLiveUsageType,
            CharacterLiveUsageType.member
        },
        { Travelled(new UserChallengeLiveSoloStage { challengeLiveStageType = "ex" }).ChallengeLiveStageType, ChallengeLiveStageType.ex },
        {
            Travelled(new UserChallengeLiveHighScoreReward { challengeLiveHighScoreStatus = "complete" }).ChallengeLiveHighStageStatus,
            ChallengeLiveStageStatus.complete
        },
        {
            Travelled(new UserOneTimeBehavior { oneTimeBehaviorType = "virtual_live_tutorial" }).OneTimeBehaviorType,
            OneTimeBehaviorType.virtual_live_tutorial
        },
        { Travelled(new UserVirtualLiveRankingResult { virtualLiveRankingStatus = "aggregate" }).RankingStatus, RankingStatus.aggregate },
    };

    [Theory]
    [MemberData(nameof(AfterReading))]
    public void Kinds_are_known_after_reading(Enum kind, Enum expected) => Assert.Equal(expected, kind);

    [Fact]
    public void A_kind_set_by_hand_never_travels()
    {
        UserFixCostume costume = Travelled(new UserFixCostume { unit = "no unit" });
        costume.UnitType = UnitType.vokari;
        // Only the text is written, so the kind set by hand is gone and the text is as it was.
        Assert.Equal("no unit", Travelled(costume).unit);
    }

    [Fact]
    public void Typed_members_follow_the_present_text_and_allocate_nothing()
    {
        var status = new UserMusicDifficulyStatus { musicDifficulty = "master", musicDifficultyStatus = "Forbidden" };
        // "Forbidden" with a capital matches no name and gives available.
        Assert.Equal((MusicDifficulty.master, MusicDifficultyStatus.available), (status.MusicDifficulty, status.MusicDifficultyStatus));

        status.musicDifficulty = "easy";
        // The member was already asked for above, so one-time start-up cost falls outside the
        // measurement. The result goes into a local and is compared afterwards, as boxing it for
        // the assertion would allocate.
        long before = GC.GetAllocatedBytesForCurrentThread();
        MusicDifficulty now = status.MusicDifficulty;
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(MusicDifficulty.easy, now);
    }

    [Fact]
    public void Reasons_keep_their_places_and_stay_absent_when_absent()
    {
        var episode = new UserCardEpisode { scenarioStatusReasons = ["not_enough_release_condition", "?"] };
        // An unknown reason is replaced, not dropped, so positions still match those of the texts.
        Assert.Equal(
            [EpisodeStatusReason.not_enough_release_condition, EpisodeStatusReason.unread_before_scenario],
            episode.ScenarioStatusReasons);
        Assert.Null(new UserCardEpisode().ScenarioStatusReasons);
    }

    [Fact]
    public void Presents_tell_the_gift_and_the_time_left_when_they_were_read()
    {
        using var game = new PretendGame(now: "2026-04-05 12:00");
        var sent = new UserPresentData { resourceType = "coin", resourceQuantity = 1000 };
        sent.expiredAt = PretendGame.Timestamp("2026-04-05 13:00");
        UserPresentData present = Travelled(sent);
        Assert.Equal(TimeSpan.FromHours(1), present.Limit);
        Assert.Equal(("coin", 1000), (present.UserResource!.resourceType, present.UserResource.quantity));
        // Limit is worked out on reading; the record that was merely built keeps MinValue.
        Assert.Equal(TimeSpan.MinValue, sent.Limit);

        sent.expiredAt = PretendGame.Timestamp("2026-04-05 11:59");
        // A present past its time gives a negative span, not zero.
        Assert.Equal(TimeSpan.FromMinutes(-1), Travelled(sent).Limit);
    }

    [Fact]
    public void A_date_beyond_the_calendar_does_not_cost_the_whole_reply()
    {
        using var game = new PretendGame();
        UserLumaricPath pass = Travelled(new UserLumaricPath { receivedAt = 1999, expiredAt = ulong.MaxValue });
        // 1999 milliseconds become one whole second, at nine hours ahead of UTC. A value beyond
        // DateTime's range is held in the year 9999.
        Assert.Equal((new DateTime(1970, 1, 1, 9, 0, 1), 9999), (pass.ReceiveDateTime, pass.ExpireDateTime.Year));
        Assert.Equal(new DateTime(1970, 1, 1, 9, 0, 0), Travelled(new UserPresentHistoryData()).ReceiveDate);
    }
}
