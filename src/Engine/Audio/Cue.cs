namespace Velmo.Engine;

/// <summary>One named sound of a cue sheet.</summary>
public sealed class Cue
{
    /// <summary>Shorter sounds stay decoded as long as their sheet lives, longer ones while something plays them.</summary>
    private const int KeptFrames = 10 * AudioFormat.SampleRate;

    private readonly CueHeader header;
    private readonly ReadOnlyMemory<byte> data;
    private readonly Lock gate = new();
    private readonly WeakReference<Sound?> loaded = new(null);
    private Sound? kept;

    internal Cue(CueHeader header, ReadOnlyMemory<byte> data)
    {
        this.header = header;
        this.data = data;
    }

    public string Name => header.Name;

    /// <summary>In milliseconds.</summary>
    public long Length => Frames / AudioFormat.FramesPerMillisecond;

    public int Frames => header.Frames;

    public int Channels => header.Channels;

    /// <summary>In frames. A cue with a loop goes on until it is stopped; an end of 0 means that it has none.</summary>
    public (int Start, int End) Loop => (header.LoopStart, header.LoopEnd);

    /// <summary>
    /// Begins to decode the sound and keeps it as long as the sheet lives: a later start finds it ready and allocates nothing. Can be called
    /// from any thread.
    /// </summary>
    public void Prepare()
    {
        Sound sound = GetSound();
        lock (gate) kept = sound;
    }

    internal Sound GetSound()
    {
        lock (gate)
        {
            if (kept is not null) return kept;
            if (loaded.TryGetTarget(out Sound? sound)) return sound;

            sound = LoadSound();
            loaded.SetTarget(sound);
            if (Frames <= KeptFrames) kept = sound;
            return sound;
        }
    }

    private Sound LoadSound()
    {
        var sound = new Sound(Frames, Channels);
        if (header.Encoding == CueEncoding.Pcm) PcmSound.Decode(data.Span, sound);
        else sound.Decoding = Task.Run(() => Decode(sound));
        return sound;
    }

    private void Decode(Sound sound)
    {
        try
        {
            OpusSound.Decode(header, data.Span, sound);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"The sound of {Name} is damaged and stays silent from {sound.Ready / AudioFormat.FramesPerMillisecond} ms on");
            sound.Silence();
        }
    }
}
