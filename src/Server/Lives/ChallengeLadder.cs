/*
 * Moves one character's challenge stages forward after a live and pays the goals for high scores.
 * Climb turns a score rank into points, closes the stages they fill, begins the next ones and
 * hands out the collected rewards and character experience at its end. KeepScore keeps the best
 * score and pays goals that have no record yet. Both write into the player's data, and neither
 * needs the other to have run first.
 */
namespace Velmo.Server;

/// <summary>The stages that a character climbs with challenge lives, and the scores that pay on the way.</summary>
internal sealed class ChallengeLadder(ApiCall call, int character)
{
    /// <summary>For rank D, and for each rank above. The first C opens the second stage.</summary>
    private const int Points = 500;

    private readonly CachedMaserDataAll tables = call.Content.Lookup;

    public UserChallengeLiveStageResult Climb(ScoreRankType rank)
    {
        // The rank's number sets the factor: a rank numbered 2 gives 500 * 3 = 1500 points.
        int gain = Points * (1 + (int)rank);
        UserChallengeLiveSoloStage stage = Current() ?? Begin(1);
        var result = new UserChallengeLiveStageResult { addPoint = gain, beforeRank = stage.rank, beforePoint = stage.point };
        var rewards = new List<UserResource>();
        int exp = 0;
        stage.point += gain;
        // One gain can fill several stages, so this repeats until the points fall short or the
        // stage has no row. The need must be above zero, or an ex stage would take nothing off and
        // repeat without end.
        while (Find(stage) is { } row && row.GetNextStageChallengePoint() is > 0 and var need && stage.point >= need)
        {
            bool isExtra = stage.challengeLiveStageType == nameof(ChallengeLiveStageType.ex);
            string purpose = isExtra ? MasterResourceBox.PURPOSE_CHALLENGE_LIVE_STAGE_EX : MasterResourceBox.PURPOSE_CHALLENGE_LIVE_STAGE;
            // Asked before anything is paid: the last normal stage stays in progress with its
            // points held at the need, and its completion reward is not given.
            if (!isExtra && !Exists(stage.rank + 1))
            {
                // The ladder ends here.
                stage.point = need;
                break;
            }

            rewards.AddRange(Boxes.Open(tables, purpose, row.GetCompleteStageResourceBoxId()));
            exp += row.GetCompleteStageCharacterExp();
            stage.point -= need;
            // An ex stage keeps its rank and pays again for each full need: 2300 points at a need
            // of 1000 pay twice and leave 300.
            if (isExtra) continue;

            // The rest moves on: 1200 points at a need of 1000 leave 1000 on the finished stage
            // and 200 on the next. The finished one must be marked complete, because Current takes
            // the first stage in progress and would find it again.
            int left = stage.point;
            (stage.point, stage.challengeLiveStageStatus) = (need, nameof(ChallengeLiveStageStatus.complete));
            stage = Begin(stage.rank + 1);
            stage.point = left;
        }

        call.Belongings.Give(rewards);
        (result.afterRank, result.afterPoint, result.challengeStageRewards) = (stage.rank, stage.point, UserResource.AddUp(rewards));
        (result.characterExpResult, result.characterRankUpRewards) = CharacterRanks.Raise(call, character, exp);
        return result;
    }

    /// <summary>Each goal pays once.</summary>
    public UserChallengeLiveHighScoreResult KeepScore(int score)
    {
        UserDataAll data = call.Player.Data;
        UserChallengeLiveSoloResult best = Belongings.Own(
            ref data.userChallengeLiveSoloResults, own => own.characterId == character, () => new UserChallengeLiveSoloResult(character));
        int before = best.highScore;
        best.highScore = Math.Max(before, score);

        var rewards = new List<UserGrantedChallengeLiveHighScoreReward>();
        foreach (MasterChallengeLiveHighScoreReward goal in tables.challengeLiveHighScoreRewards!.GetValueOrDefault(character, []))
        {
            // Compared with the best score, not with this live's, so a goal below an older best
            // that has no record yet is paid now.
            if (goal.highScore > best.highScore) continue;
            if (data.userChallengeLiveSoloHighScoreRewards!.Any(own => own.challengeLiveHighScoreRewardId == goal.id)) continue;
            UserResource[] gifts = Boxes.Open(tables, MasterResourceBox.PURPOSE_CHALLENGE_HIGH_SCORE, goal.resourceBoxId);
            call.Belongings.Give(gifts);
            rewards.Add(new UserGrantedChallengeLiveHighScoreReward { challengeLiveHighScoreId = goal.id, userResources = gifts });
            // Replaced within the loop, so that the check above already sees the goals granted in
            // this call.
            data.userChallengeLiveSoloHighScoreRewards =
            [
                .. data.userChallengeLiveSoloHighScoreRewards!,
                new UserChallengeLiveHighScoreReward(character)
                {
                    challengeLiveHighScoreRewardId = goal.id, challengeLiveHighScoreStatus = nameof(ChallengeLiveStageStatus.complete),
                },
            ];
        }

        return new UserChallengeLiveHighScoreResult { beforeHighScore = before, afterHighScore = best.highScore, rewards = [.. rewards] };
    }

    private UserChallengeLiveSoloStage? Current() => call.Player.Data.userChallengeLiveSoloStages!.FirstOrDefault(own =>
        own.characterId == character && own.challengeLiveStageStatus == nameof(ChallengeLiveStageStatus.in_progress));

    private UserChallengeLiveSoloStage Begin(int rank)
    {
        // An ex row that covers the rank wins over a normal stage of the same rank.
        MasterChallengeLiveStageEx? extra = ExtraAt(rank);
        var stage = new UserChallengeLiveSoloStage(character)
        {
            rank = rank,
            challengeLiveStageType = extra is null ? nameof(ChallengeLiveStageType.normal) : nameof(ChallengeLiveStageType.ex),
            challengeLiveStageId = extra?.id ?? StageAt(rank)?.id ?? 0,
        };
        call.Player.Data.userChallengeLiveSoloStages = [.. call.Player.Data.userChallengeLiveSoloStages!, stage];
        return stage;
    }

    private bool Exists(int rank) => StageAt(rank) is not null || ExtraAt(rank) is not null;

    private IMasterChallengeLiveStage? Find(UserChallengeLiveSoloStage stage) =>
        stage.challengeLiveStageType == nameof(ChallengeLiveStageType.ex) ? ExtraAt(stage.rank) : StageAt(stage.rank);

    private MasterChallengeLiveStage? StageAt(int rank) =>
        tables.challengeLiveStages!.GetValueOrDefault(character)?.Find(row => row.rank == rank);

    /// <summary>
    /// Both ends belong to the range: a row from 11 to 20 covers 11 and 20.
    /// </summary>
    private MasterChallengeLiveStageEx? ExtraAt(int rank) =>
        tables.challengeLiveStageExs!.GetValueOrDefault(character)?.Find(row => row.fromRank <= rank && rank <= row.toRank);
}
