using Kt;

namespace Velmo;

/// <summary>
/// Draws whose skill fires, which then helps everybody. Each member comes once, in an order that is the same in all games; the last skill of a
/// song is that of the highest score.
/// </summary>
public sealed class MultiSkillLogic : SkillLogic
{
    private readonly Queue<int> lotteryQueue = [];
    private readonly Dictionary<int, SkillData> skillDataMap = [];
    private int totalSkillEventCount;
    private int skillEventCount;

    /// <summary>Hears of each draw, with the seat. Only the master's counts.</summary>
    public Action<int>? SendSkillInfo { get; set; }

    /// <summary>Knows who is ahead.</summary>
    public MultiScoreLogic? MultiScoreLogic { get; set; }

    public override void Setup(LiveBootDataBase bootData, LiveViewBase[] liveViews, EventBase[] events)
    {
        base.Setup(bootData, liveViews, events);
        SkillData[] skills = bootData.LiveEventData.Skills;
        totalSkillEventCount = events.Count(static it => it is SkillEvent);
        foreach (SkillData skill in skills) skillDataMap[skill.Index] = skill;
        foreach (int seat in ArrayUtility.Shuffle(Array.ConvertAll(skills, static skill => skill.Index))) lotteryQueue.Enqueue(seat);
    }

    public override void ExcuteEvent(EventBase eventInfo)
    {
        if (eventInfo is not SkillEvent) return;
        skillEventCount++;
        int seat = skillEventCount == totalSkillEventCount ? FindHighestScore() : lotteryQueue.TryDequeue(out int next) ? next : -1;
        if (seat >= 0) SendSkillInfo?.Invoke(seat);
    }

    /// <summary>A member's skill fires now.</summary>
    public void ActivateSkillData(int seat)
    {
        if (!skillDataMap.TryGetValue(seat, out SkillData? skill)) return;
        float time = MusicScore.CurrentFrameInfo.time;
        LiveViews.UpdateMultiLiveSkill(seat, skill, time);
        foreach (BaseSkillEffect effect in skill.SkillEffects) ActivateSkill(effect, time);
    }

    /// <summary>The lower seat on a tie; −1 while nobody has a point.</summary>
    private int FindHighestScore()
    {
        (int seat, int highest) = (-1, 0);
        LiveScore[] scores = MultiScoreLogic?.MultiScores ?? [];
        for (int i = 0; i < scores.Length; i++)
            if (scores[i].totalScore > highest) (seat, highest) = (i, scores[i].totalScore);
        return seat;
    }
}
