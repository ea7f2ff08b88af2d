namespace Velmo.Content.Music;

/// <summary>Three players whose brightness follows their breath.</summary>
internal sealed class BrassSection() : Saws(new SawSound
{
    Players = [0, -7, 6],
    Spread = 0.6,
    Attack = 0.028,
    Release = 0.045,
    Sustain = 0.6,
    Swell = 0.4,
    Fall = 0.12,
    Cutoff = 350,
    Opening = 4800,
    Tracking = 0.8,
    Vibrato = 16,
    Scoop = -70,
    Drop = 220,
    Late = 0.018,
    Breath = 0.05,
})
{
    /// <summary>Two peaks make the bell of a horn.</summary>
    public override void Finish(StereoSound stem)
    {
        Filter.Peak(1150, 5, 1.4).Run(stem);
        Filter.Peak(2300, 4, 1.8).Run(stem);
        Filter.HighPass(150).Run(stem);
    }
}
