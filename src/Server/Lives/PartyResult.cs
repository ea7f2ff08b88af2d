using System.Globalization;

namespace Velmo.Server;

/// <summary>
/// How a shared live went. The caller is believed about nobody else: the others' scores come from what they have reported, or shown to all in the
/// room. Of whoever has done neither, the figures that the caller has seen are shown, but count for nothing.
/// </summary>
internal sealed class PartyResult
{
    private readonly ApiCall call;
    private readonly long[] seats;
    private readonly UserMultiLiveClearScoreRequest?[] shown = new UserMultiLiveClearScoreRequest?[5];
    private readonly bool[] counts = new bool[5];
    private readonly int own;

    public PartyResult(ApiCall call, string live, MultiLiveRequest party, UserMultiLiveClearRequest told)
    {
        (this.call, seats) = (call, SeatsOf(party));
        own = Array.IndexOf(seats, call.Player.Id);
        UserMultiLiveClearScoreRequest?[] seen = [told.score1, told.score2, told.score3, told.score4, told.score5];
        PartyFigures? figures = call.Rooms.Parties.Find(live);
        for (int seat = 0; seat < seats.Length; seat++)
        {
            if (seats[seat] == 0) continue;
            UserMultiLiveClearScoreRequest? known = seat == own ? Array.Find(seen, score => score?.userId == call.Player.Id)
                : Reported(live, seat) ?? figures?.Find(seats[seat]);
            counts[seat] = known is not null;
            // Who was still playing has not said which chart.
            if (known is { musicDifficultyId: 0 }) known.musicDifficultyId = seen[seat]?.musicDifficultyId ?? 0;
            shown[seat] = known ?? seen[seat];
        }

        Own = LiveResult.Of(shown[own] ?? throw Refusal.BadRequest("The own result is missing"));
        HasSuperFever = told.superFeverFlg && seats.All(id => id != 0);
    }

    public LiveResult Own { get; }

    public bool HasSuperFever { get; }

    public int Total => (int)Math.Min(int.MaxValue, Counted.Sum(seat => (long)Math.Max(0, shown[seat]!.score)));

    /// <summary>The highest score of the party, and of several equals the first seat.</summary>
    public bool IsBest => Counted.MaxBy(seat => shown[seat]!.score) == own;

    private IEnumerable<int> Counted => Enumerable.Range(0, seats.Length).Where(seat => counts[seat]);

    /// <summary>Who sat where; 0 for an empty seat.</summary>
    public static long[] SeatsOf(MultiLiveRequest party) => [party.userId1, party.userId2, party.userId3, party.userId4, party.userId5];

    /// <summary>Of the whole party.</summary>
    public ScoreRankType RankOf(int song, string type) => LiveReward.RankOf(call.Content.Lookup, song, type, Total / seats.Length);

    /// <param name="gain">What only the server knows of the caller.</param>
    public UserMultiLiveClearScoreResponse?[] Scores(LiveGain gain)
    {
        int best = Counted.MaxBy(seat => shown[seat]!.score);
        return [.. shown.Select((score, seat) => score is null ? null : new UserMultiLiveClearScoreResponse
        {
            userId = seats[seat],
            musicDifficultyId = score.musicDifficultyId,
            score = score.score,
            perfectCount = score.perfectCount,
            greatCount = score.greatCount,
            goodCount = score.goodCount,
            badCount = score.badCount,
            missCount = score.missCount,
            maxCombo = score.maxCombo,
            highScoreFlg = seat == own && gain.IsHighScore,
            fullComboFlg = seat == own ? gain.IsFullCombo : NotesOf(score) is var notes && notes > 0 && score.maxCombo >= notes,
            fullPerfectFlg = seat == own ? gain.IsFullPerfect : NotesOf(score) is var all && all > 0 && score.perfectCount == all,
            mvpFlg = seat == best && !HasSuperFever,
            superStarFlg = seat == best && HasSuperFever,
        })];
    }

    private int NotesOf(UserMultiLiveClearScoreRequest score) => call.Content.Lookup.musicDifficulties!.GetValueOrDefault(score.musicDifficultyId)?.noteCount ?? 0;

    /// <summary>What another one's own call has brought already.</summary>
    private UserMultiLiveClearScoreRequest? Reported(string live, int seat)
    {
        UserMultiLiveClearResponse? reply = PartyRecords.Find(call.Ledger, live, seats[seat]).Reply;
        UserMultiLiveClearScoreResponse? score = reply is null ? null : new[] { reply.user1, reply.user2, reply.user3, reply.user4, reply.user5 }[seat];
        return score is null ? null : new UserMultiLiveClearScoreRequest
        {
            userId = score.userId, musicDifficultyId = score.musicDifficultyId, score = score.score, perfectCount = score.perfectCount,
            greatCount = score.greatCount, goodCount = score.goodCount, badCount = score.badCount, missCount = score.missCount, maxCombo = score.maxCombo,
        };
    }
}
