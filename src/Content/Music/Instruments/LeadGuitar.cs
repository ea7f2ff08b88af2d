namespace Velmo.Content.Music;

/// <summary>A singing guitar: bends into its notes, late vibrato, then the amplifier.</summary>
internal sealed class LeadGuitar() : Saws(new SawSound
{
    Players = [0],
    Cutoff = 1500,
    Opening = 4500,
    OpeningFall = 0.12,
    Sustain = 0.55,
    Fall = 0.5,
    Release = 0.04,
    Vibrato = 26,
    VibratoDelay = 0.25,
    Scoop = -70,
})
{
    public override void Finish(StereoSound stem) => Amplifier.Run(stem, 3.5);
}
