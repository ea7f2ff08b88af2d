namespace Velmo.Engine;

/// <summary>
/// Listens to the players that it is attached to, for mouths and spectrum pictures. It shows the sound that is being heard now, not the
/// one that was just mixed.
/// </summary>
public sealed class AudioAnalyzer
{
    public const int Bands = Spectrum.Bands;

    private const int BlockLimit = 128 * AudioFormat.Channels;

    /// <summary>Two thirds of a second: the mixed sound waits less than that before it is heard.</summary>
    private const int RingFrames = 32768;

    private readonly float[] block = new float[BlockLimit];
    private readonly float[] ring = new float[RingFrames];
    private readonly float[] window = new float[Spectrum.Frames];
    private readonly Spectrum spectrum = new();
    private int blockLength;
    private long written;

    /// <summary>Hears sounds as they were recorded, also when the player has turned them down. For mouths, which move all the same.</summary>
    public bool IgnoresVolume { get; init; }

    internal Span<float> Block => block.AsSpan(0, blockLength);

    /// <summary>The frame of the mix that is being heard. The audio system moves it on once a frame.</summary>
    internal long Heard { get; set; }

    /// <summary>Loudness of the left channel, as the root of the mean square over the last 21 ms.</summary>
    public float Rms
    {
        get
        {
            Listen();
            float sum = 0;
            foreach (float sample in window) sum += sample * sample;
            return MathF.Sqrt(sum / window.Length);
        }
    }

    /// <summary>
    /// Levels from 0 to 1 of up to 128 bands of equal width (187.5 Hz), the lowest first. A full sine shows as 1 in its band.
    /// </summary>
    public void GetSpectrum(Span<float> levels)
    {
        Listen();
        spectrum.Measure(window, levels);
    }

    internal void Open(int length)
    {
        blockLength = length;
        Block.Clear();
    }

    internal void Close(long frame)
    {
        // While no voice sounded, nothing was written: that stretch was silent.
        for (long i = Math.Max(written, frame - RingFrames); i < frame; i++) ring[i % RingFrames] = 0;
        for (int i = 0; i < blockLength; i += AudioFormat.Channels) ring[frame++ % RingFrames] = block[i];
        Volatile.Write(ref written, frame);
    }

    private void Listen()
    {
        long end = Volatile.Read(ref written);
        for (int i = 0; i < window.Length; i++)
        {
            long frame = Heard - window.Length + i;
            window[i] = frame >= 0 && frame < end && frame > end - RingFrames ? ring[frame % RingFrames] : 0;
        }
    }
}
