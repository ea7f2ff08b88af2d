namespace Velmo;

/// <summary>Fires the drawn skills one after the other, and knows what they do to a note now.</summary>
public class SkillLogic
{
    private readonly Queue<SkillData> skillQueue = [];
    private readonly List<ActiveSkill> activeSkillArray = [];

    /// <summary>Takes the life that a skill gives.</summary>
    public Action<int>? LifeRecovery { get; set; }

    /// <summary>The skills at work, multiplied; 1 without any.</summary>
    public float ScoreFactor
    {
        get
        {
            float factor = 1;
            foreach (ActiveSkill active in activeSkillArray)
                if (active.SkillEffect is ScoreSkillEffect effect) factor *= effect.ScoreFactor;
            return factor;
        }
    }

    /// <summary>What they add to each note.</summary>
    public float AddScore
    {
        get
        {
            float sum = 0;
            foreach (ActiveSkill active in activeSkillArray)
                if (active.SkillEffect is ScoreSkillEffect effect) sum += effect.AddScore;
            return sum;
        }
    }

    protected LiveViewBase[] LiveViews { get; private set; } = [];

    /// <param name="events">Those of the chart.</param>
    public virtual void Setup(LiveBootDataBase bootData, LiveViewBase[] liveViews, EventBase[] events)
    {
        LiveViews = liveViews;
        foreach (SkillData skill in bootData.LiveEventData.Skills) skillQueue.Enqueue(skill);
        activeSkillArray.EnsureCapacity(skillQueue.Sum(static skill => skill.SkillEffects.Length));
    }

    public virtual void ExcuteEvent(EventBase eventInfo)
    {
        if (eventInfo is SkillEvent) ActivateSkillData(eventInfo);
    }

    /// <summary>An effect lasts from its place in the chart, however late the frame was that fired it.</summary>
    public virtual void ActivateSkillData(EventBase eventInfo)
    {
        if (!skillQueue.TryDequeue(out SkillData? skill)) return;
        float time = eventInfo.MusicScoreInfo.time;
        LiveViews.UpdateSkill(skill, time);
        foreach (BaseSkillEffect effect in skill.SkillEffects) ActivateSkill(effect, time);
    }

    public void ActivateSkill(BaseSkillEffect effect, float time)
    {
        if (effect is LifeSkillEffect life) LifeRecovery?.Invoke(life.LifeRecovery);
        else activeSkillArray.Add(new ActiveSkill(effect, time + effect.LifeTime));
    }

    /// <summary>Ends what has lasted its time.</summary>
    public void Update(float time)
    {
        for (int i = activeSkillArray.Count - 1; i >= 0; i--)
            if (activeSkillArray[i].LifeTime <= time) activeSkillArray.RemoveAt(i);
    }

    public NoteResult UpdateResult(NoteResult result)
    {
        foreach (ActiveSkill active in activeSkillArray)
        {
            if (active.SkillEffect is JudgmentSkillEffect effect && result >= effect.BeforeResult && result < effect.AfterResult)
                result = effect.AfterResult;
        }

        return result;
    }

    /// <param name="LifeTime">The chart time at which it ends.</param>
    private readonly record struct ActiveSkill(BaseSkillEffect SkillEffect, float LifeTime);
}
