namespace Velmo.Content;

/// <summary>A row of skillEffects.txt: one effect with its values for all skill levels.</summary>
internal sealed class SkillEffectPage
{
    public int skill;
    public string type = "";
    public string? judgement;
    public float[] seconds = [];
    public int[] values = [];

    public MasterSkillEffect ToEffect(int id) => new()
    {
        id = id,
        skillEffectType = type,
        shortDescription = "",
        description = "",
        // The game reads a missing word as the first member, so it may as well stand there.
        activateNotesJudgmentType = judgement ?? nameof(ActivateNotesJudgmentType.perfect),
        skillEffectDetails =
        [
            .. values.Select((value, i) => new MasterSkillEffectDetail
            {
                id = (id * 10) + i + 1, level = i + 1, activateEffectDuration = seconds.ElementAtOrDefault(i), activateEffectValue = value,
                activateEffectValueType = type == nameof(SkillEffectType.score_up)
                    ? nameof(ActivateEffectValueType.rate)
                    : nameof(ActivateEffectValueType.@fixed),
            }),
        ],
    };
}
