using Kt;

namespace Velmo;

/// <summary>The strength of an effect at one skill level.</summary>
[MessagePackObject(true)]
public sealed class MasterSkillEffectDetail
{
    public int id;
    public int level;

    /// <summary>Seconds.</summary>
    public float activateEffectDuration;

    public string? activateEffectValueType;
    public int activateEffectValue;

    [IgnoreMember]
    public ActivateEffectValueType ActivateEffectValueType
        => TextUtility.StringToEnum<ActivateEffectValueType>(activateEffectValueType);
}
