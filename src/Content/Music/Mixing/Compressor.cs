namespace Velmo.Content.Music;

/// <summary>Makes what is loud less so. Times are in seconds, levels in decibels.</summary>
internal sealed record Compressor(double Threshold, double Ratio, double Attack, double Release, double Most = 24)
{
    /// <summary>The level is followed in steps of this many samples, and the gain glides between them.</summary>
    private const int Step = 24;

    public void Run(StereoSound sound)
    {
        const double stepTime = (double)Step / StereoSound.Rate;
        double rise = 1 - Tone.Decay(stepTime, Attack), fall = 1 - Tone.Decay(stepTime, Release);
        double reduction = 0;
        float gain = 1;
        for (int from = 0; from < sound.Length; from += Step)
        {
            int end = Math.Min(sound.Length, from + Step);
            float peak = 0;
            for (int i = from; i < end; i++) peak = Math.Max(peak, Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i])));
            double over = Tone.Decibels(peak) - Threshold;
            double wanted = Math.Min(Most, Math.Max(0, over) * (1 - 1 / Ratio));
            reduction += (wanted > reduction ? rise : fall) * (wanted - reduction);
            float next = (float)Tone.Gain(-reduction), slope = (next - gain) / (end - from);
            for (int i = from; i < end; i++)
            {
                gain += slope;
                sound.Left[i] *= gain;
                sound.Right[i] *= gain;
            }

            gain = next;
        }
    }
}
