namespace Velmo.Content.Music;

/// <summary>A pure tone below, and an octave higher three saws whose brightness wanders.</summary>
internal sealed class WanderingBass() : Saws(new SawSound
{
    Players = [-12, 0, 12],
    Spread = 0.6,
    Cutoff = 420,
    Tracking = 1,
    Opening = 380,
    OpeningFall = 0.2,
    Resonance = 1.1,
    Release = 0.03,
    Body = 0.4,
    BodyShift = -1,
})
{
    public override void Play(in Note note, StereoSound stem)
    {
        float swell = (float)(0.75 + 0.25 * Tone.Sine(note.Step / 13.0));
        base.Play(note with { Pitch = note.Pitch + 12, Strength = note.Strength * swell }, stem);
    }
}
