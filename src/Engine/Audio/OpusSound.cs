using System.Buffers.Binary;
using Concentus.Enums;
using Concentus.Structs;

namespace Velmo.Engine;

/// <summary>Sound as Opus packets of 20 ms, each after its length in two bytes.</summary>
internal static class OpusSound
{
    private const int PacketFrames = 960;
    private const int LongestPacket = 1275;

    /// <summary>5 ms, over which the end of a loop blends into what leads to its beginning.</summary>
    private const int SeamFrames = 240;

    public static (byte[] Data, int LeadIn) Encode(CueSource source)
    {
#pragma warning disable CS0618 // The factory would take a native codec if it found one, whose bytes differ from machine to machine.
        var encoder = new OpusEncoder(AudioFormat.SampleRate, source.Channels, OpusApplication.OPUS_APPLICATION_AUDIO)
#pragma warning restore CS0618
        {
            Bitrate = source.Bitrate,

            // More effort gains 0.2 dB, takes twice as long and analyses the sound in floats, which may come out differently elsewhere.
            Complexity = 6,
        };

        // A packet of its own before the sound lets the codec settle. Around a loop it hears the loop go on, so that the seam stays clean.
        int leadIn = PacketFrames + encoder.Lookahead;
        int packets = (leadIn + source.Frames + PacketFrames - 1) / PacketFrames;
        var frames = new float[PacketFrames * source.Channels];
        var packet = new byte[LongestPacket];
        var data = new MemoryStream();
        Span<byte> length = stackalloc byte[2];
        for (int i = 0; i < packets; i++)
        {
            for (int j = 0; j < frames.Length; j++)
            {
                int frame = FrameAt(source, (i - 1) * PacketFrames + j / source.Channels);
                frames[j] = frame < 0 ? 0 : source.Samples[frame * source.Channels + j % source.Channels];
            }

            int written = encoder.Encode(frames, PacketFrames, packet, packet.Length);
            BinaryPrimitives.WriteUInt16LittleEndian(length, (ushort)written);
            data.Write(length);
            data.Write(packet, 0, written);
        }

        return (data.ToArray(), leadIn);
    }

    /// <summary>How many frames the packets hold, or -1 if their lengths do not fit the data.</summary>
    public static long CountFrames(ReadOnlySpan<byte> data)
    {
        long frames = 0;
        for (; data.Length > 0; frames += PacketFrames)
        {
            if (TakePacket(ref data).IsEmpty) return -1;
        }

        return frames;
    }

    /// <summary>Fills the sound from its first frame to its last.</summary>
    public static void Decode(in CueHeader header, ReadOnlySpan<byte> data, Sound sound)
    {
#pragma warning disable CS0618 // As above.
        var decoder = new OpusDecoder(AudioFormat.SampleRate, sound.Channels);
#pragma warning restore CS0618
        var packet = new short[PacketFrames * sound.Channels];
        var lead = new short[SeamFrames * sound.Channels];
        for (int frame = -header.LeadIn; frame < sound.Frames; frame += PacketFrames)
        {
            int decoded = decoder.Decode(TakePacket(ref data), packet, PacketFrames, false);
            if (decoded != PacketFrames) throw new InvalidDataException($"A packet holds {decoded} frames");
            CopyShared(packet, frame, lead, -SeamFrames, sound.Channels);
            CopyShared(packet, frame, sound.Samples, 0, sound.Channels);
            sound.Ready = Math.Clamp(frame + PacketFrames, 0, Math.Max(0, sound.Frames - SeamFrames));
        }

        if (header.LoopStart == 0 && header.LoopEnd >= SeamFrames)
            CloseSeam(lead, sound.Samples.AsSpan(0, header.LoopEnd * sound.Channels));
        sound.Ready = sound.Frames;
    }

    /// <summary>
    /// Both ends of a loop carry small errors of the codec, which would click where they meet. The lead-in is the end of the loop as the
    /// codec heard it just before the beginning, so it fits there without a step.
    /// </summary>
    private static void CloseSeam(ReadOnlySpan<short> lead, Span<short> loop)
    {
        Span<short> end = loop[^lead.Length..];
        for (int i = 0; i < lead.Length; i++) end[i] += (short)((lead[i] - end[i]) * (i + 1) / lead.Length);
    }

    /// <summary>Copies the frames that both hold, each beginning at a frame of its own.</summary>
    private static void CopyShared(ReadOnlySpan<short> source, int sourceFrame, Span<short> target, int targetFrame, int channels)
    {
        int from = Math.Max(sourceFrame, targetFrame);
        int to = Math.Min(sourceFrame + source.Length / channels, targetFrame + target.Length / channels);
        if (from >= to) return;
        source[((from - sourceFrame) * channels)..((to - sourceFrame) * channels)].CopyTo(target[((from - targetFrame) * channels)..]);
    }

    private static int FrameAt(CueSource source, int frame)
    {
        int length = source.LoopEnd - source.LoopStart;
        if (source.LoopEnd == source.Frames && frame >= source.LoopEnd) return source.LoopStart + (frame - source.LoopStart) % length;
        if (source.LoopEnd > 0 && source.LoopStart == 0 && frame < 0) return source.LoopEnd - 1 + (frame + 1) % length;
        return frame < source.Frames ? frame : -1;
    }

    private static ReadOnlySpan<byte> TakePacket(ref ReadOnlySpan<byte> data)
    {
        if (data.Length < 2) return TakeRest(ref data);
        int length = BinaryPrimitives.ReadUInt16LittleEndian(data);
        if (length > data.Length - 2) return TakeRest(ref data);
        ReadOnlySpan<byte> packet = data.Slice(2, length);
        data = data[(2 + length)..];
        return packet;
    }

    private static ReadOnlySpan<byte> TakeRest(ref ReadOnlySpan<byte> data)
    {
        data = default;
        return default;
    }
}
