namespace Velmo;

/// <summary>Sparks or steam that belong to a talk.</summary>
public sealed class EffectMCEvent : BaseEvent, IMCEffect
{
    public string? effectKey;

    public string? EffectKey => effectKey;
}
