namespace Velmo;

/// <summary>Whether an effect's value is an amount or a percentage.</summary>
public enum ActivateEffectValueType
{
    @fixed = 0,
    rate = 1,
}
