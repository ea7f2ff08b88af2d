using System.Globalization;

namespace Velmo.Server;

/// <summary>Keeps the best of all lives with one chart, and what was achieved with its song.</summary>
internal sealed class MusicRecord(ApiCall call, MasterMusicDifficulty chart, LiveResult result, LiveTeam team)
{
    /// <summary>None for a song that only others have: it is played, but the player owns it no more than before.</summary>
    private readonly UserMusic? music = call.Player.Data.userMusics!.FirstOrDefault(own => own.musicId == chart.musicId);

    public bool IsFullPerfect { get; } = result.Perfect == chart.noteCount;

    public bool IsFullCombo { get; } = result.MaxCombo >= chart.noteCount;

    /// <returns>Whether the score is the best so far.</returns>
    public bool Keep()
    {
        if (music is null) return false;
        UserMusicDifficulyStatus status = music.userMusicDifficultyStatuses!.First(own => own.musicDifficulty == chart.musicDifficulty);
        UserMusicResult? best = status.userMusicResults!.FirstOrDefault(old => old.playType == team.PlayType);
        if (best is null)
        {
            best = new UserMusicResult
            {
                userId = call.Player.Id,
                musicId = music.musicId,
                musicDifficulty = chart.musicDifficulty,
                playType = team.PlayType,
                createAt = call.Now,
            };
            status.userMusicResults = [.. status.userMusicResults!, best];
        }

        // One singer alone gets other points than a whole deck: the scores of challenges have records of their own.
        bool isHighScore = team.Type != MasterPlayLevelScore.LIVE_TYPE_CHALLENGE_LIVE && result.Score > best.highScore;
        if (isHighScore) best.highScore = result.Score;
        best.fullComboFlg |= IsFullCombo;
        best.fullPerfectFlg |= IsFullPerfect;
        bool isCleared = result.Life > 0 || best.playResult is not (null or UserMusicResult.MUSIC_PLAY_RESULT_NOT_CLEAR);
        best.playResult = best.fullPerfectFlg ? UserMusicResult.MUSIC_PLAY_RESULT_FULL_PERFECT
            : best.fullComboFlg ? UserMusicResult.MUSIC_PLAY_RESULT_FULL_COMBO
            : isCleared ? UserMusicResult.MUSIC_PLAY_RESULT_CLEAR
            : UserMusicResult.MUSIC_PLAY_RESULT_NOT_CLEAR;
        if (team.IsBest && team.HasSuperFever) best.superStarCount++;
        else if (team.IsBest) best.mvpCount++;
        best.updatedAt = call.Now;
        return isHighScore;
    }

    /// <summary>Adds what this live has achieved for the first time, and gives its rewards.</summary>
    public List<UserResource> Achieve(ScoreRankType rank)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        var rewards = new List<UserResource>();
        if (music is null) return rewards;
        foreach (MasterMusicAchievement goal in tables.musicAchievements!.Values)
        {
            if (!IsReached(goal, rank) || music.userMusicAchievements!.Any(own => own.musicAchievementId == goal.id)) continue;
            var achieved = new UserMusicAchievement { musicAchievementId = goal.id, musicId = music.musicId };
            music.userMusicAchievements = [.. music.userMusicAchievements!, achieved];
            rewards.AddRange(Boxes.Open(tables, MasterResourceBox.PURPOSE_MUSIC_ACHIEVEMENT, goal.resourceBoxId));
        }

        call.Belongings.Give(rewards);
        return rewards;
    }

    private bool IsReached(MasterMusicAchievement goal, ScoreRankType rank)
    {
        string value = goal.musicAchievementTypeValue ?? "";
        if (goal.musicAchievementType == "combo")
        {
            return goal.musicDifficultyType == chart.musicDifficulty
                && float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out float part)
                && result.MaxCombo >= (int)MathF.Floor(chart.noteCount * part);
        }

        return goal.musicAchievementType == "score_rank"
            && Enum.TryParse($"rank_{value}", ignoreCase: true, out ScoreRankType wanted)
            && rank >= wanted;
    }
}
