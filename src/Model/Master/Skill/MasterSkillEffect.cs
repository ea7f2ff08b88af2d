/*
 * Carries an effect with its strength per skill level. The two enum properties parse their strings
 * anew on each read, and IgnoreMember keeps them out of the file, so the strings remain the only
 * stored form.
 */
using Kt;

namespace Velmo;

/// <summary>One thing that a skill does.</summary>
[MessagePackObject(true)]
public sealed class MasterSkillEffect
{
    public int id;
    public string? skillEffectType;
    public string? shortDescription;
    public string? description;
    public string? activateNotesJudgmentType;
    public MasterSkillEffectDetail[]? skillEffectDetails;

    [IgnoreMember]
    public SkillEffectType SkillEffectType => TextUtility.StringToEnum<SkillEffectType>(skillEffectType);

    [IgnoreMember]
    public ActivateNotesJudgmentType ActivateNotesJudgmentType
        => TextUtility.StringToEnum<ActivateNotesJudgmentType>(activateNotesJudgmentType);
}
