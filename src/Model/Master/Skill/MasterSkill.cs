using Kt;

namespace Velmo;

/// <summary>A skill of cards.</summary>
[MessagePackObject(true)]
public sealed class MasterSkill
{
    public int id;
    public string? shortDescription;

    /// <summary>Holds places for values: {{12;d}} is the duration of effect 12 in seconds, {{12;v}} its value.</summary>
    public string? description;

    public string? descriptionSpriteName;
    public MasterSkillEffect[]? skillEffects;

    [IgnoreMember]
    public SkillSpriteType SkillSpriteType => TextUtility.StringToEnum<SkillSpriteType>(descriptionSpriteName);
}
