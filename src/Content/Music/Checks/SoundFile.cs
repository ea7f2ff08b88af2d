/*
 * Writes wave files from interleaved samples in pairs of left and right; a sound that does not
 * have two channels gets each sample twice, so both sides play the same.
 */
using Velmo.Engine;

namespace Velmo.Content.Music;

internal static class SoundFile
{
    public static void Write(string path, StereoSound sound) => Write(path, sound.Interleave(0, sound.Length));

    public static void Write(string path, GameSound sound)
    {
        if (sound.Channels == 2) Write(path, sound.Samples);
        else Write(path, [.. sound.Samples.SelectMany(sample => (float[])[sample, sample])]);
    }

    private static void Write(string path, float[] samples)
    {
        using var file = new WaveFile(path);
        file.Write(samples);
    }
}
