namespace Velmo;

/// <summary>How an item of the audience shows.</summary>
public enum EffectExpressionType
{
    throw_effect = 0,
    flash_effect = 1,
}
