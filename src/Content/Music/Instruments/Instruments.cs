/*
 * Maps each timbre to a newly built instrument, and holds the numbers that tell instruments of the
 * same class apart. Some timbres have a class of their own; others are a PluckedString, a Pipe or
 * a Saws with settings given here.
 */
namespace Velmo.Content.Music;

/// <summary>Builds the instrument for each timbre.</summary>
internal static class Instruments
{
    /// <summary>
    /// Cents from the written pitch. Saws has room for eight players, one in each lane of its
    /// vector, so seven fit.
    /// </summary>
    private static readonly double[] Wide = [-16, -11, -5, 0, 5, 11, 16];

    /// <summary>
    /// A timbre without an arm throws. Settings left out keep the defaults of SawSound. Attack also
    /// chooses what opens the filter: above 0.02 seconds, as for Strings, brightness follows the
    /// loudness and OpeningFall is not read; otherwise it fades by OpeningFall.
    /// </summary>
    public static Instrument Create(Timbre timbre) => timbre switch
    {
        Timbre.PowerGuitar => new PowerGuitar(),
        Timbre.LeadGuitar => new LeadGuitar(),
        Timbre.CleanGuitar => new PluckedString(0.3, 1.7, 0.09),
        Timbre.SteelGuitar => new PluckedString(0.15, 2.4, 0.06, 0.13),
        Timbre.MutedGuitar => new PluckedString(0.25, 0.35, 0.02, 0.1),
        Timbre.Piano => new Piano(),
        Timbre.ElectricPiano => new ElectricPiano(),
        Timbre.Bell => new Bell(),
        Timbre.Brass => new BrassSection(),
        Timbre.Flute => new Pipe([1, 0.32, 0.11], 0.25, 0.05, 28),
        Timbre.Clarinet => new Pipe([1, 0.06, 0.55, 0.05, 0.3, 0.03, 0.16, 0, 0.07], 0.06, 0.03, 10),
        Timbre.Upright => new Upright(),
        Timbre.WanderingBass => new WanderingBass(),
        Timbre.WideSaws => new Saws(new SawSound
        {
            Players = Wide, Cutoff = 2600, Opening = 5500, OpeningFall = 0.25, Attack = 0.012, Release = 0.09,
        }),
        Timbre.SynthPluck => new Saws(new SawSound
        {
            Players = [-6, 6], Cutoff = 500, Opening = 5000, OpeningFall = 0.07, Sustain = 0, Fall = 0.16, Release = 0.05,
        }),
        Timbre.SynthLead => new Saws(new SawSound
        {
            Players = [-7, 0, 7], Spread = 0.5, Cutoff = 2200, Opening = 4500, OpeningFall = 0.12, Sustain = 0.75, Release = 0.07,
            Vibrato = 20, Scoop = -60,
        }),
        Timbre.Strings => new Saws(new SawSound
        {
            Players = [-8, -3, 3, 8], Spread = 0.9, Attack = 0.13, Release = 0.14, Cutoff = 1100, Opening = 2200, Tracking = 0.6,
            Vibrato = 16, VibratoDelay = 0.1, Swell = 0.25,
        }),
        Timbre.SynthBass => new Saws(new SawSound
        {
            Players = [0], Cutoff = 260, Tracking = 2, Opening = 1900, OpeningFall = 0.09, Sustain = 0.75, Release = 0.025, Body = 0.32,
        }),
        _ => throw new ArgumentOutOfRangeException(nameof(timbre), timbre, null),
    };
}
