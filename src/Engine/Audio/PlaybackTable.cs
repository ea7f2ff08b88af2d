namespace Velmo.Engine;

/// <summary>What the game has started on one route. Speaks to the mixer and hears its reports; used by the main thread alone.</summary>
internal sealed class PlaybackTable
{
    private const int SerialBits = 25;

    private readonly AudioRoute route;
    private readonly Mixer mixer;
    private readonly PlaybackSlot[] slots = new PlaybackSlot[Mixer.VoiceCount];
    private uint serial;
    private int last;

    public PlaybackTable(AudioRoute route, Mixer mixer)
    {
        this.route = route;
        this.mixer = mixer;
        for (int i = 0; i < slots.Length; i++) slots[i] = new PlaybackSlot();
    }

    /// <summary>The frame of the mix that the device is being handed.</summary>
    public double Handed { get; private set; }

    public bool IsPlaying => Array.Exists(slots, static slot => slot.Status == PlaybackStatus.Playing);

    public static AudioRoute RouteOf(uint id) => (AudioRoute)(id / Mixer.VoiceCount % 2);

    public PlaybackSlot? Find(uint id)
    {
        PlaybackSlot slot = slots[id % Mixer.VoiceCount];
        return slot.Id == id && slot.Status != PlaybackStatus.Removed ? slot : null;
    }

    /// <summary>An id holds its place here, so that finding it needs no search, and a serial number. It is never 0.</summary>
    public uint Start(AudioPlayer player, Cue cue, Sound sound, long from, (int Start, int End) loop, int fade)
    {
        int voice = ChooseVoice();
        serial = serial % ((1u << SerialBits) - 1) + 1;
        uint id = (serial * 2 + (uint)route) * Mixer.VoiceCount + (uint)voice;
        slots[voice].Start(id, player, cue, loop.End > 0, from);
        mixer.Send(new MixerCommand(MixerOrder.Start, voice)
        {
            Id = id, Sound = sound, Player = player, Position = from, Loop = loop, Volume = player.VolumeOf(cue), Fade = fade,
            KeepsPace = player.Layers.Length > 0,
        });
        return id;
    }

    public void Stop(uint id, int fade = 0)
    {
        if (Find(id) is not { } slot) return;
        slot.Stop(fade > 0 && !slot.IsPaused);
        mixer.Send(new MixerCommand(MixerOrder.Stop, Voice(id)) { Fade = fade });
    }

    /// <summary>Sounds that are fading out already keep their fade, unless all is to end at once.</summary>
    public void StopAll(AudioPlayer player, int fade)
    {
        foreach (PlaybackSlot slot in slots)
        {
            if (slot.Player == player && (fade == 0 || !slot.IsFading)) Stop(slot.Id, fade);
        }
    }

    public void Pause(AudioPlayer player)
    {
        foreach (PlaybackSlot slot in slots)
        {
            if (slot.Player != player || slot.IsPaused) continue;
            slot.Pause(Handed);
            mixer.Send(new MixerCommand(MixerOrder.Pause, Voice(slot.Id)));
        }
    }

    /// <param name="from">In frames; none goes on where it was paused.</param>
    /// <param name="missed">So many frames are left out. What repeats has no place to be at.</param>
    public void Resume(AudioPlayer player, long? from, long missed = 0)
    {
        foreach (PlaybackSlot slot in slots)
        {
            if (slot.Player != player || !slot.IsPaused) continue;
            long? at = missed > 0 && !slot.Loops ? (long)slot.PositionAt(Handed) + missed : from;
            if (at >= slot.Cue!.Frames && !slot.Loops)
            {
                Stop(slot.Id);
                continue;
            }

            long position = slot.Resume(at);
            mixer.Send(new MixerCommand(MixerOrder.Resume, Voice(slot.Id)) { Position = position, Turn = slot.Turn });
        }
    }

    public void Apply(AudioPlayer player)
    {
        foreach (PlaybackSlot slot in slots)
        {
            if (slot.Player != player) continue;
            mixer.Send(new MixerCommand(MixerOrder.SetVolume, Voice(slot.Id)) { Volume = player.VolumeOf(slot.Cue!) });
        }
    }

    public bool Has(AudioPlayer player, PlaybackStatus status)
    {
        foreach (PlaybackSlot slot in slots)
        {
            if (slot.Player == player && slot.Status == status) return true;
        }

        return false;
    }

    public void Update(double handed)
    {
        Handed = handed;
        while (mixer.TryGetReport(out VoiceReport report)) slots[report.Voice].Hear(report, handed);
    }

    private static int Voice(uint id) => (int)(id % Mixer.VoiceCount);

    /// <summary>A free one, or else that of the sound with the least left to play: music never gives way to a tap.</summary>
    private int ChooseVoice()
    {
        int shortest = 0;
        double least = double.PositiveInfinity;
        for (int i = 0; i < slots.Length; i++)
        {
            last = (last + 1) % slots.Length;
            PlaybackSlot slot = slots[last];
            if (!slot.IsBusy) return last;
            double left = slot.Loops ? double.MaxValue : slot.Cue!.Frames - slot.PositionAt(Handed);
            if (left >= least) continue;
            shortest = last;
            least = left;
        }

        return shortest;
    }
}
