/*
 * Gives a talk's time-ordered event list a sound by its key.
 */
namespace Velmo;

/// <summary>A sound.</summary>
public sealed class SoundEvent : BaseEvent
{
    public string? SoundKey;
}
