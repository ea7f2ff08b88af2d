namespace Velmo;

/// <summary>What is added to the three parameters of a card, in percent.</summary>
public readonly record struct LiveDeckMemberBuff(float EffectValueParam1, float EffectValueParam2, float EffectValueParam3)
{
    public float Sum => EffectValueParam1 + EffectValueParam2 + EffectValueParam3;

    public static LiveDeckMemberBuff operator +(LiveDeckMemberBuff one, LiveDeckMemberBuff other) => new(
        one.EffectValueParam1 + other.EffectValueParam1,
        one.EffectValueParam2 + other.EffectValueParam2,
        one.EffectValueParam3 + other.EffectValueParam3);
}
