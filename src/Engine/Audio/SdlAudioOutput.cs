using System.Globalization;
using SDL;

namespace Velmo.Engine;

/// <summary>
/// The computer's sound device. SDL moves its sound along when the player chooses another default device or unplugs this one; what it cannot
/// save shows here as a loss.
/// </summary>
internal sealed unsafe class SdlAudioOutput : IAudioOutput
{
    private const int BytesPerFrame = sizeof(float) * AudioFormat.Channels;

    /// <summary>The queues only meet in the device. This leaves room for taps on top of loud music.</summary>
    private const float Headroom = 0.7f;

    private const double CheckSeconds = 3;

    private readonly SDL_AudioDeviceID device;
    private readonly SDL_AudioStream*[] streams = new SDL_AudioStream*[IAudioOutput.QueueCount];
    private long written;
    private long takenAtCheck = -1;
    private double nextCheck = double.NegativeInfinity;

    private SdlAudioOutput(SDL_AudioDeviceID device, SDL_AudioSpec format)
    {
        this.device = device;
        for (int i = 0; i < streams.Length; i++)
        {
            streams[i] = SDL3.SDL_CreateAudioStream(&format, &format);
            SDL3.SDL_BindAudioStream(device, streams[i]);
        }

        SDL3.SDL_SetAudioDeviceGain(device, Headroom);
        ReadBite();
    }

    public int BiteFrames { get; private set; }

    public bool IsLost { get; private set; }

    /// <summary>Wakes the sound part of SDL. To be called on the main thread before a device is opened; <see cref="EndDriver"/> ends it.</summary>
    public static void StartDriver()
    {
        if (!SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) Log.Warning($"No sound: {SDL3.SDL_GetError()}");
    }

    public static void EndDriver() => SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);

    /// <summary>Opens the default device, or gives none when there is no such thing.</summary>
    /// <param name="biteFrames">Asked for. A device that wants larger bites says so.</param>
    public static IAudioOutput? Open(int biteFrames)
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, biteFrames.ToString(CultureInfo.InvariantCulture));
        var format = new SDL_AudioSpec { format = SDL3.SDL_AUDIO_F32, channels = AudioFormat.Channels, freq = AudioFormat.SampleRate };
        SDL_AudioDeviceID device = SDL3.SDL_OpenAudioDevice(SDL3.SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format);
        return device == 0 ? null : new SdlAudioOutput(device, format);
    }

    public void Update(double now)
    {
        if (now < nextCheck) return;
        nextCheck = now + CheckSeconds;

        // A device that takes nothing for so long is gone, whatever it says. Some begin only after two seconds.
        long taken = written - GetQueuedFrames(IAudioOutput.SteadyQueue);
        IsLost = !ReadBite() || taken == takenAtCheck;
        takenAtCheck = taken;
    }

    public void SetSpeed(float speed)
    {
        foreach (SDL_AudioStream* stream in streams) SDL3.SDL_SetAudioStreamFrequencyRatio(stream, speed);
    }

    public int GetQueuedFrames(int queue) => Math.Max(0, SDL3.SDL_GetAudioStreamQueued(streams[queue]) / BytesPerFrame);

    public void Write(int queue, ReadOnlySpan<float> samples)
    {
        fixed (float* data = samples) SDL3.SDL_PutAudioStreamData(streams[queue], (nint)data, samples.Length * sizeof(float));
        if (queue == IAudioOutput.SteadyQueue) written += samples.Length / AudioFormat.Channels;
    }

    public void Dispose()
    {
        SDL3.SDL_CloseAudioDevice(device);
        foreach (SDL_AudioStream* stream in streams) SDL3.SDL_DestroyAudioStream(stream);
    }

    private bool ReadBite()
    {
        SDL_AudioSpec format;
        int frames;
        if (!SDL3.SDL_GetAudioDeviceFormat(device, &format, &frames) || format.freq == 0) return false;
        BiteFrames = (int)((long)frames * AudioFormat.SampleRate / format.freq);
        return true;
    }
}
