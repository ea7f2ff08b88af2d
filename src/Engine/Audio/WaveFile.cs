namespace Velmo.Engine;

/// <summary>Writes sound to a WAV file that any program opens. Give its <see cref="Write"/> to a <see cref="VirtualAudioOutput"/>.</summary>
public sealed class WaveFile : IDisposable
{
    private const int HeaderLength = 44;

    private readonly BinaryWriter writer;

    public WaveFile(string path)
    {
        writer = new BinaryWriter(File.Create(path));
        WriteHeader();
    }

    public void Write(ReadOnlySpan<float> samples)
    {
        foreach (float sample in samples) writer.Write(PcmSound.ToShort(sample));
    }

    public void Dispose()
    {
        writer.Seek(0, SeekOrigin.Begin);
        WriteHeader();
        writer.Dispose();
    }

    /// <summary>Written twice: the lengths are known at the end.</summary>
    private void WriteHeader()
    {
        const int bytesPerFrame = AudioFormat.Channels * sizeof(short);
        int dataLength = (int)Math.Max(0, writer.BaseStream.Length - HeaderLength);
        writer.Write("RIFF"u8);
        writer.Write(HeaderLength - 8 + dataLength);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)AudioFormat.Channels);
        writer.Write(AudioFormat.SampleRate);
        writer.Write(AudioFormat.SampleRate * bytesPerFrame);
        writer.Write((short)bytesPerFrame);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(dataLength);
    }
}
