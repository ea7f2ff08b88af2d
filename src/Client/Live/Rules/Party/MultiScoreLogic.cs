using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>
/// Counts for a whole party: the own score as in every live, and beside it what the others report. All scores together make the rank, all
/// fever notes together the fever.
/// </summary>
public sealed class MultiScoreLogic(LiveBundleBuildData data) : ScoreLogic(data)
{
    private const float FeverFactor = 1.5f;

    private readonly Dictionary<string, int> userIdMap = [];
    private MultiLivePartyMember[] members = [];
    private MultiLiveScoreData ranks = null!;
    private PraiseLottery praises = null!;
    private LiveScore[] multiScores = [];
    private bool[] isGone = [];
    private int mySeat;
    private float forgivenTo = float.MinValue;
    private bool isMemberSuperFever;
    private bool hasFeverStarted;
    private bool isFeverTime;

    /// <summary>By seats.</summary>
    public LiveScore[] MultiScores => multiScores;

    public FeverMode FeverMode { get; private set; }

    /// <exception cref="InvalidDataException">The player is not in the party.</exception>
    public override void Setup(LiveBootDataBase bootData, NoteBase[] notes, SkillLogic skillLogic, LiveViewBase[] liveViews)
    {
        var party = (MultiLiveBootData)bootData;
        (members, ranks) = (party.MultiLivePartyInfo.Members ?? [], party.MultiLiveScoreData);
        (multiScores, isGone) = (new LiveScore[members.Length], new bool[members.Length]);
        isMemberSuperFever = Array.TrueForAll(members, static member => member.ActorNum != -1);
        for (int i = 0; i < members.Length; i++)
        {
            if (members[i] is { ActorNum: > 0, UserId: { } id }) userIdMap[id] = i;
            multiScores[i].life = Data.life;
        }

        if (!userIdMap.TryGetValue(UserDataManager.Instance.GamedataId.ToString(CultureInfo.InvariantCulture), out mySeat))
            throw new InvalidDataException("The player is not in the party");

        float first = float.MaxValue, last = 0;
        foreach (NoteBase part in notes.SelectMany(static note => note.NoteList).Where(static part => part.HasJudgment))
        {
            if (part.IsFever) CurrentScore.totalFeverCount++;
            (first, last) = (MathF.Min(first, part.Time), MathF.Max(last, part.Time));
        }

        praises = new PraiseLottery(members.Length, MathF.Max(0, last - first));
        base.Setup(bootData, notes, skillLogic, liveViews);
        UpdateMultiLiveScore(0);
    }

    public override void ExcuteEvent(EventBase eventInfo)
    {
        if (eventInfo is FeverBeginEvent) LiveViews.StartMultiLiveFeverCharge();
        else if (eventInfo is FeverStartEvent)
        {
            isFeverTime = hasFeverStarted = true;
            LiveViews.StartMultiLiveFeverMode(FeverMode);
        }
        else if (eventInfo is FeverEndEvent)
        {
            isFeverTime = false;
            LiveViews.EndMultiLiveFeverMode();
        }
    }

    public override void CalculateScore(INote note, bool dropOut)
    {
        float add = CalculateAddScore(note, dropOut);
        AddPoints(add);
        UpdateMultiLiveScore((int)MathF.Floor(add));
        LiveViews.UpdateScore(Score, (int)MathF.Floor(add));
    }

    public override float CalculateAddScore(INote note, bool dropOut) =>
        base.CalculateAddScore(note, dropOut) * (isFeverTime && FeverMode != FeverMode.None ? FeverFactor : 1);

    /// <summary>Whoever was not there loses notes, and no life for them.</summary>
    /// <param name="time">Chart time at which they are back.</param>
    public void Forgive(float time) => forgivenTo = time;

    public override void Damage(INote note)
    {
        if (note.MusicScoreInfo.time >= forgivenTo) base.Damage(note);
    }

    public override void UpdateCombo(NoteBase note)
    {
        if (note.IsFever && note.Result > NoteResult.Good) CurrentScore.feverCount++;
        base.UpdateCombo(note);
        UpdateMultiLiveScore(0);
    }

    /// <summary>Another member's figures. They come once a second, and not always in their order: what only grows never shrinks.</summary>
    public void UpdatePlayerLiveInfo(string userId, in PlayerLiveInfo info)
    {
        if (!userIdMap.TryGetValue(userId, out int seat) || seat == mySeat) return;
        ref LiveScore score = ref multiScores[seat];
        (score.combo, score.life) = (Believable(info.combo), Believable(info.life));
        score.totalComboCount = Math.Max(score.totalComboCount, Believable(info.totalCombo));
        score.totalScore = Math.Max(score.totalScore, Believable(info.score));
        score.baseTotalScore = MathF.Max(score.baseTotalScore, info.baseTotalScore is >= 0 and <= PlayerLiveInfo.Highest ? info.baseTotalScore : 0);
        score.totalFeverCount = Math.Max(score.totalFeverCount, Believable(info.totalFever));
        score.feverCount = Math.Min(score.totalFeverCount, Math.Max(score.feverCount, Believable(info.fever)));
        UpdateMultiLiveScore(0);
    }

    /// <summary>Somebody has left. The fever reckons without them; a super fever takes all five.</summary>
    public void Leave(string userId)
    {
        if (!userIdMap.TryGetValue(userId, out int seat) || isGone[seat]) return;
        isGone[seat] = true;
        isMemberSuperFever = false;
        UpdateMultiLiveScore(0);
        LiveViews.LeaveMultiLive(seat);
    }

    /// <summary>For whoever is the master of the room, each frame.</summary>
    /// <param name="time">Chart time.</param>
    /// <param name="praise">Gets the player, the points for everybody, the number of the praise, and the time from which the next may come.</param>
    public void LotteryPraiseTarget(float time, Action<string, int, int, float> praise)
    {
        int seat = praises.Draw(time, multiScores, isGone, out float next);
        if (seat < 0) return;
        float sum = 0;
        foreach (LiveScore score in multiScores) sum += score.baseTotalScore;
        praise(members[seat].UserId!, (int)MathF.Floor(sum * LiveConfig.PraiseScoreFactor), praises.NextCount, next);
    }

    /// <summary>Somebody is praised, and everybody gets the points.</summary>
    public void UpdatePraiseScore(string userId, int addScore, int count, float time)
    {
        if (!userIdMap.TryGetValue(userId, out int seat) || !praises.Take(count, time)) return;
        addScore = Believable(addScore);
        AddPoints(addScore);
        UpdateMultiLiveScore(addScore);
        LiveViews.UpdateMultiLivePraise(seat, addScore);
    }

    /// <summary>All scores together.</summary>
    protected override void UpdateScoreRank()
    {
        long sum = 0;
        foreach (LiveScore score in multiScores) sum += score.totalScore;
        CurrentScore.rank = ranks.GetRank(sum);
    }

    protected override void SetLife(int life)
    {
        base.SetLife(life);
        UpdateMultiLiveScore(0);
    }

    private static int Believable(int figure) => Math.Clamp(figure, 0, PlayerLiveInfo.Highest);

    private void UpdateMultiLiveScore(int addScore)
    {
        multiScores[mySeat] = Score;
        UpdateScoreRank();
        multiScores[mySeat].rank = Score.rank;
        UpdateFever();
        LiveViews.UpdateMultiLiveScore(multiScores, Score.rank, addScore);
    }

    private void UpdateFever()
    {
        long hit = 0, all = 0;
        for (int i = 0; i < multiScores.Length; i++)
        {
            if (isGone[i]) continue;
            hit += multiScores[i].feverCount;
            all += multiScores[i].totalFeverCount;
        }

        float progress = all == 0 ? 0 : (float)hit / all;
        FeverMode mode = all == 0 ? FeverMode.None
            : isMemberSuperFever && progress >= Data.superFeverProgress ? FeverMode.SuperFever
            : progress >= Data.feverProgress ? FeverMode.Fever : FeverMode.None;
        // What was reached stays: whoever leaves in the fever takes nothing from the others. Their last notes may be told when it has begun.
        bool grows = mode > FeverMode;
        if (!hasFeverStarted || grows) FeverMode = mode;
        LiveViews.UpdateMultiLiveFeverCharge(progress, FeverMode);
        if (isFeverTime && grows) LiveViews.StartMultiLiveFeverMode(FeverMode);
    }
}
