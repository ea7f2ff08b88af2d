namespace Velmo;

/// <summary>The crowd grows louder or quieter.</summary>
public sealed class AisacEvent : BaseEvent
{
    public AisacKey AisacKey;
    public float Volume;
}
