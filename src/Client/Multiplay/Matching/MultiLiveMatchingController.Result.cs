using static Velmo.Multiplay.MultiLivePlayerProperty;

namespace Velmo.Multiplay;

/// <summary>What all have reached together.</summary>
public sealed partial class MultiLiveMatchingController
{
    /// <summary>Shows the others what the player has reached, and waits for theirs.</summary>
    /// <returns>False when there is nothing to wait for: the room is lost, or the others have their result already.</returns>
    public bool ReadyResult(UserMultiLiveClearScoreRequest personalResult)
    {
        bool isWaiting = CheckRoomStep(MultiLiveRoomProperty.RoomStepType.Live) && !HasFlag(MultiLiveRoomProperty.FLAG_LIVE_RESULT);
        if (Manager.InRoom) WriteStatus(isWaiting ? Status.WaitResult : Status.Result, new() { [RESULT] = BinarySerializer.Serialize(personalResult) });
        return isWaiting;
    }

    /// <summary>By seats. Whoever has gone, or still plays, counts with what was seen of them.</summary>
    public MultiLiveRoomResult CreateRoomResult()
    {
        MultiLiveResultData? seen = UserDataManager.Instance.MultiLiveResultData;
        var scores = new UserMultiLiveClearScoreRequest?[MultiLiveMultiplayConst.MAX_PLAYER];
        long total = 0;
        MultiLivePartyMember[] seats = GetPartyInfo().Members!;
        for (int i = 0; i < scores.Length; i++)
        {
            if (string.IsNullOrEmpty(seats[i].UserId)) continue;
            scores[i] = ReadResult(seats[i]) ?? ConvertIngameDataToResultData(seats[i], seen?.MemberScores.ElementAtOrDefault(i));
            total += scores[i]!.score;
        }

        return new MultiLiveRoomResult
        {
            result = new UserMultiLiveClearRequest
            {
                score1 = scores[0], score2 = scores[1], score3 = scores[2], score4 = scores[3], score5 = scores[4],
                totalScore = (int)Math.Min(total, int.MaxValue),
                superFeverFlg = seen?.IsSuperFever ?? false,
            },
        };
    }

    /// <param name="ingameData">None when nothing was seen of this member.</param>
    public UserMultiLiveClearScoreRequest ConvertIngameDataToResultData(MultiLivePartyMember member, LiveResultDataBase? ingameData)
    {
        LivePersonalResultData? seen = ingameData?.myResult;
        return new UserMultiLiveClearScoreRequest
        {
            userId = long.TryParse(member.UserId, out long id) ? id : 0,
            musicDifficultyId = FindDifficulty(member),
            score = seen?.TotalScore ?? 0,
            perfectCount = seen?.PerfectCount ?? 0,
            greatCount = seen?.GreatCount ?? 0,
            goodCount = seen?.GoodCount ?? 0,
            badCount = seen?.BadCount ?? 0,
            missCount = seen?.MissCount ?? 0,
            maxCombo = seen?.MaxCombo ?? 0,
        };
    }

    /// <summary>What a member published, as far as it is a result: scores below zero and other people's do not count.</summary>
    private static UserMultiLiveClearScoreRequest? ReadResult(MultiLivePartyMember member)
    {
        if (MultiplayUtility.GetRoomPlayerByUserId(member.UserId) is not { } player || Read<byte[]>(player, RESULT) is not { } bytes) return null;
        try
        {
            if (BinarySerializer.Deserialize<UserMultiLiveClearScoreRequest>(bytes) is { score: >= 0 } result && $"{result.userId}" == member.UserId) return result;
        }
        catch (MessagePack.MessagePackSerializationException)
        {
            // Told below.
        }

        Manager.Complain(player, RESULT);
        return null;
    }

    private static int FindDifficulty(MultiLivePartyMember member)
    {
        const int First = 1;
        if (!MasterDataManager.Instance.IsValid) return First;
        int musicId = Read<int>(MultiLiveRoomProperty.MUSIC_ID);
        if (MasterDataManager.Instance.GetMasterMusicAll(musicId) is not { } music)
        {
            LogUtility.LogError("楽曲マスタが見つからない. member.Index.{0} musicId.{1}", member.Index, musicId);
            return First;
        }

        string? wanted = member.Difficulty?.ToLowerInvariant();
        if (music.musicDifficulties?.FirstOrDefault(chart => chart.musicDifficulty == wanted) is { } found) return found.id;
        LogUtility.LogError("楽曲難易度マスタが見つからない. member.Index.{0} musicId.{1} difficulty.{2}", member.Index, musicId, member.Difficulty);
        return First;
    }

    private void CheckResultAggregateComplete()
    {
        if (MyStatus == Status.WaitResult && CheckAllPlayerStatus(Status.WaitResult)) AddFlag(MultiLiveRoomProperty.FLAG_LIVE_RESULT);
    }
}
