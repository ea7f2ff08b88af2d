/*
 * One type serves lead, break lead and bass of a Style, so the compiler accepts any value in each
 * role.
 */
namespace Velmo.Content.Music;

/// <summary>The instruments that play notes.</summary>
public enum Timbre
{
    PowerGuitar,
    LeadGuitar,
    CleanGuitar,
    SteelGuitar,
    MutedGuitar,
    WideSaws,
    SynthPluck,
    SynthLead,
    ElectricPiano,
    Piano,
    Brass,
    Strings,
    Flute,
    Clarinet,
    Bell,
    SynthBass,
    Upright,
    WanderingBass,
}
