namespace Velmo;

/// <summary>An event with sparks or steam.</summary>
public interface IMCEffect
{
    string? EffectKey { get; }
}
