namespace Velmo;

/// <summary>Tells which kinds of skills are at work: two lamps over the life gauge, and a glow along the judgement line.</summary>
public sealed class SkillView : Component
{
    private const string JudgeLineEffect = "fx_skill_JudgeLine";

    /// <summary>What acts at once is seen as long as its notice.</summary>
    private const float MomentSeconds = 1.7f;

    [Part] private readonly SpriteRenderer life = null!, score = null!;

    // The latest end of each kind, in chart time: that is how long its sign stays, however many overlap.
    private float lifeEnd, scoreEnd, judgeEnd;
    private ParticleSystemController? judgeEffect;
    private bool isJudgeEffectOn;

    public void Setup() => Clear();

    /// <summary>Without its effect the judgement line stays as it is.</summary>
    public void Load() =>
        judgeEffect = ParticleSystemController.Create(LiveAssets.LoadTemplate(LiveConfig.SkillBundleName, JudgeLineEffect), SceneObject);

    public void Clear()
    {
        lifeEnd = scoreEnd = judgeEnd = float.MinValue;
        OnUpdate(0);
    }

    public void UpdateSkill(SkillData skillData, float time)
    {
        foreach (BaseSkillEffect effect in skillData.SkillEffects)
        {
            float end = time + (effect.LifeTime > 0 ? effect.LifeTime : MomentSeconds);
            if (effect.Type == SkillType.LifeRecovery) lifeEnd = MathF.Max(lifeEnd, end);
            else if (effect.Type == SkillType.ScoreUp) scoreEnd = MathF.Max(scoreEnd, end);
            else if (effect.Type == SkillType.JudgmentEasy) judgeEnd = MathF.Max(judgeEnd, end);
        }
    }

    /// <param name="time">Chart time.</param>
    public void OnUpdate(float time)
    {
        life.Enabled = lifeEnd > time;
        score.Enabled = scoreEnd > time;
        if (judgeEnd > time == isJudgeEffectOn) return;
        isJudgeEffectOn = judgeEnd > time;
        if (isJudgeEffectOn) judgeEffect?.Play();
        else judgeEffect?.Stop();
    }
}
