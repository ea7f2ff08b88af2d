/*
 * Sends a sound through Opus packet by packet and returns the highest absolute sample that comes
 * out. One encoder and one decoder serve the whole sound, because both carry state from packet to
 * packet.
 */
using Concentus.Enums;
using Concentus.Structs;

namespace Velmo.Content.Music;

/// <summary>Packs a sound and opens it again, to see what the codec does to it.</summary>
internal static class Packing
{
    /// <summary>
    /// Opus takes only certain lengths; at 48000 frames a second this is 20 ms.
    /// </summary>
    private const int PacketFrames = 960;
    private const int Bitrate = 128_000;

    public static double PeakAfter(StereoSound sound)
    {
#pragma warning disable CS0618 // The factory might choose a native codec.
        var encoder = new OpusEncoder(StereoSound.Rate, 2, OpusApplication.OPUS_APPLICATION_AUDIO) { Bitrate = Bitrate };
        var decoder = new OpusDecoder(StereoSound.Rate, 2);
#pragma warning restore CS0618
        var packet = new byte[1275];
        var decoded = new float[2 * PacketFrames];
        float peak = 0;
        // A rest shorter than a packet is not measured: of 2000 frames the last 80 are left out,
        // and fewer than 960 give 0.
        for (int from = 0; from + PacketFrames <= sound.Length; from += PacketFrames)
        {
            int length = encoder.Encode(sound.Interleave(from, PacketFrames), PacketFrames, packet, packet.Length);
            decoder.Decode(packet.AsSpan(0, length), decoded, PacketFrames, false);
            foreach (float sample in decoded) peak = Math.Max(peak, Math.Abs(sample));
        }

        return peak;
    }
}
