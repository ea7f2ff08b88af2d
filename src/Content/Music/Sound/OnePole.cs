/*
 * Moves a stored value towards each input by a share that the frequency sets once.
 */
namespace Velmo.Content.Music;

/// <summary>The softest low-pass there is.</summary>
internal struct OnePole(double frequency)
{
    private readonly float share = (float)(1 - Tone.Exp(-Math.Tau * frequency / StereoSound.Rate));
    private float state;

    public float Next(float x) => state += share * (x - state) + 1e-20f;
}
