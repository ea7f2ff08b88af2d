/*
 * Packs float samples into 16-bit ones in the byte order of the machine, and copies such data into
 * a sound.
 */
using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>Sound as plain samples of 16 bits.</summary>
internal static class PcmSound
{
    public static byte[] Encode(ReadOnlySpan<float> samples)
    {
        var data = new byte[samples.Length * sizeof(short)];
        Span<short> target = MemoryMarshal.Cast<byte, short>(data.AsSpan());
        for (int i = 0; i < samples.Length; i++) target[i] = ToShort(samples[i]);
        return data;
    }

    public static void Decode(ReadOnlySpan<byte> data, Sound sound)
    {
        MemoryMarshal.Cast<byte, short>(data).CopyTo(sound.Samples);
        sound.Ready = sound.Frames;
    }

    /// <summary>
    /// 1 scales to 32768, one more than a short holds, and is clamped to 32767; -1 gives exactly
    /// -32768.
    /// </summary>
    public static short ToShort(float sample) => (short)Math.Clamp(MathF.Round(sample * 32768), short.MinValue, short.MaxValue);
}
