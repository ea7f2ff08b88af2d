namespace Velmo.Content.Music;

/// <summary>Spreads a sound over both sides, but only what lies above the bass, so that the middle keeps its weight.</summary>
internal static class Widener
{
    private const double Lowest = 250;

    public static void Run(StereoSound sound, float sides, float wandering)
    {
        var low = new OnePole(Lowest);
        var middleLow = new OnePole(Lowest);
        float[] line = new float[1024];
        double first = 0, second = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            float middle = (sound.Left[i] + sound.Right[i]) / 2, side = (sound.Left[i] - sound.Right[i]) / 2;
            side = sides * (side - low.Next(side));

            if (wandering > 0)
            {
                // Two copies, 10 and 14 ms late, whose delays wander: they cancel when both sides are heard as one.
                line[i % line.Length] = middle - middleLow.Next(middle);
                if (i % 64 == 0)
                {
                    first = 480 + 60 * Tone.Sine(0.31 * i / StereoSound.Rate);
                    second = 672 + 70 * Tone.Sine(0.23 * i / StereoSound.Rate + 0.3);
                }

                side += wandering * (Read(line, i - first) - Read(line, i - second));
            }

            sound.Left[i] = middle + side;
            sound.Right[i] = middle - side;
        }
    }

    private static float Read(float[] line, double place)
    {
        if (place < 0) return 0;
        int whole = (int)place;
        float part = (float)(place - whole);
        return line[whole % line.Length] * (1 - part) + line[(whole + 1) % line.Length] * part;
    }
}
