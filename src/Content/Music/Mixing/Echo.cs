namespace Velmo.Content.Music;

/// <summary>Repeats in time with the song, left and right in turns.</summary>
internal static class Echo
{
    private const float Keep = 0.36f;

    /// <param name="room">How loud the echo may be in each millisecond: it steps back while someone sings.</param>
    public static void Run(ReadOnlySpan<float> source, StereoSound target, double time, float gain, ReadOnlySpan<float> room)
    {
        int delay = StereoSound.FrameAt(time);
        var left = new float[delay];
        var right = new float[delay];
        float dull = 0;
        for (int i = 0, place = 0; i < target.Length; i++)
        {
            float l = left[place], r = right[place];
            dull += 0.35f * (Keep * r - dull);
            left[place] = source[i] + dull + 1e-15f;
            right[place] = l;
            if (++place == delay) place = 0;
            float open = gain * room[Math.Min(i / 48, room.Length - 1)];
            target.Left[i] += open * l;
            target.Right[i] += open * Keep * r * 1.6f;
        }
    }
}
