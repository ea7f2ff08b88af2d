namespace Velmo.Content.Music;

/// <summary>
/// What mouth, throat and breath do in each millisecond of a phrase. Everything is first written as steps and then smoothed, each track
/// with a window of its own: the tongue is slower than a burst of air.
/// </summary>
internal sealed class VoiceTracks(int length)
{
    public int Length => length;

    /// <summary>In semitones, 69 being the A of 440.</summary>
    public float[] Pitch { get; } = new float[length];

    public float[] Loudness { get; } = new float[length];

    /// <summary>How much the singer gives: more closes the cords harder, less lets air through.</summary>
    public float[] Effort { get; } = new float[length];

    public float[] F1 { get; } = new float[length];

    public float[] F2 { get; } = new float[length];

    public float[] F3 { get; } = new float[length];

    /// <summary>Breath that goes through the whole mouth.</summary>
    public float[] Air { get; } = new float[length];

    /// <summary>Noise made at the teeth or the lips, and its middle in hertz.</summary>
    public float[] Hiss { get; } = new float[length];

    public float[] HissPlace { get; } = new float[length];

    /// <summary>How narrow it is.</summary>
    public float[] HissFocus { get; } = new float[length];

    public float[] Nose { get; } = new float[length];

    public float[] NosePlace { get; } = new float[length];

    /// <summary>Milliseconds that the tongue takes. Short notes hurry it, or fast syllables would blur.</summary>
    public float[] Hurry { get; } = new float[length];

    public static void Fill(float[] track, double from, double to, double value)
    {
        int first = Math.Max(0, (int)Math.Round(from)), last = Math.Min(track.Length, (int)Math.Round(to));
        if (first < last) Array.Fill(track, (float)value, first, last - first);
    }

    public void Smooth()
    {
        Smooth(Hurry, null, 30);
        Smooth(Loudness, null, 11);
        Smooth(Effort, null, 40);
        Smooth(Air, null, 11);
        Smooth(Nose, null, 9);
        Smooth(Hiss, null, 3);
        Smooth(F1, Hurry, 0.76);
        Smooth(F2, Hurry, 1);
        Smooth(F3, Hurry, 1);
    }

    /// <summary>A moving mean, twice. The window is fixed, or a share of a track.</summary>
    private static void Smooth(float[] track, float[]? windows, double share)
    {
        var sums = new double[track.Length + 1];
        for (int pass = 0; pass < 2; pass++)
        {
            for (int i = 0; i < track.Length; i++) sums[i + 1] = sums[i] + track[i];
            for (int i = 0; i < track.Length; i++)
            {
                int half = (int)((windows is null ? share : windows[i] * share) / 2);
                int from = Math.Max(0, i - half), to = Math.Min(track.Length, i + half + 1);
                track[i] = (float)((sums[to] - sums[from]) / (to - from));
            }
        }
    }
}
