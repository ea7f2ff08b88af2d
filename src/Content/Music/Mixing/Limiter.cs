namespace Velmo.Content.Music;

/// <summary>Lets nothing over a level. It looks ahead, so that the gain is down before the peak comes.</summary>
internal static class Limiter
{
    /// <summary>3 ms.</summary>
    private const int Ahead = 144;

    private const double Release = 0.06;

    public static void Run(StereoSound sound, double ceiling)
    {
        float top = (float)Tone.Gain(ceiling);
        float[] lowest = LowestAhead(sound, top);

        // The mean of the lowest gains glides down and has arrived when the peak comes.
        double sum = Ahead, gain = 1, back = 1 - Tone.Decay(1.0 / StereoSound.Rate, Release);
        for (int i = 0; i < sound.Length; i++)
        {
            sum += lowest[i] - (i < Ahead ? 1 : lowest[i - Ahead]);
            double wanted = sum / Ahead;
            gain = wanted < gain ? wanted : gain + back * (wanted - gain);
            sound.Left[i] = Math.Clamp(sound.Left[i] * (float)gain, -top, top);
            sound.Right[i] = Math.Clamp(sound.Right[i] * (float)gain, -top, top);
        }
    }

    /// <summary>For each place the lowest gain that it or one of the next needs: the lower of two running minima over blocks.</summary>
    private static float[] LowestAhead(StereoSound sound, float top)
    {
        int length = (sound.Length / Ahead + 2) * Ahead;
        var forward = new float[length];
        var backward = new float[length];
        for (int i = 0; i < length; i++)
        {
            float peak = i < sound.Length ? Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i])) : 0;
            backward[i] = peak > top ? top / peak : 1;
            forward[i] = i % Ahead == 0 ? backward[i] : Math.Min(forward[i - 1], backward[i]);
        }

        for (int i = length - 2; i >= 0; i--)
        {
            if (i % Ahead != Ahead - 1) backward[i] = Math.Min(backward[i], backward[i + 1]);
        }

        for (int i = 0; i < sound.Length; i++) backward[i] = Math.Min(backward[i], forward[i + Ahead - 1]);
        return backward;
    }
}
