/*
 * Holds the span of judgements that SkillLogic.UpdateResult lifts to JustPerfect, and for how
 * long, both read from the master effect.
 */
namespace Velmo;

/// <summary>Betters every judgement that is good enough.</summary>
public sealed class JudgmentSkillEffect : BaseSkillEffect
{
    public JudgmentSkillEffect(MasterSkillEffect effect, int level)
        : base(level)
    {
        // Without a row for this level LifeTime stays 0, so the effect ends as soon as it starts.
        if (Find(effect, level) is not { } detail) return;
        LifeTime = detail.activateEffectDuration;
        // With great, Great and Perfect are lifted but Good is not.
        BeforeResult = effect.ActivateNotesJudgmentType switch
        {
            ActivateNotesJudgmentType.perfect => NoteResult.Perfect,
            ActivateNotesJudgmentType.great => NoteResult.Great,
            ActivateNotesJudgmentType.good => NoteResult.Good,
            ActivateNotesJudgmentType.bad => NoteResult.Bad,
            _ => NoteResult.Miss,
        };
    }

    public override SkillType Type => SkillType.JudgmentEasy;

    /// <summary>From here on a judgement becomes <see cref="AfterResult"/>.</summary>
    public NoteResult BeforeResult { get; }

    public NoteResult AfterResult => NoteResult.JustPerfect;
}
