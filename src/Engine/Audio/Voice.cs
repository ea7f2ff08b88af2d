namespace Velmo.Engine;

/// <summary>One sounding cue, as the mixing thread knows it.</summary>
internal sealed class Voice(int index, Action<VoiceReport> report)
{
    /// <summary>5 ms: too short to hear as a fade, long enough that a stop does not click.</summary>
    private const int Smooth = 5 * AudioFormat.FramesPerMillisecond;

    private State state;
    private Sound sound = null!;
    private AudioPlayer? player;
    private (int Start, int End) loop;
    private long position;
    private uint id;
    private int turn;
    private Ramp volume;
    private Ramp fade;
    private Ramp gate;
    private bool keepsPace;
    private bool isPaused;
    private bool isEnding;
    private long? next;

    private enum State
    {
        Idle, Waiting, Sounding, Held,
    }

    public bool IsIdle => state == State.Idle;

    public AudioAnalyzer? Analyzer => player?.Analyzer;

    /// <summary>How far it is there, whatever its volume.</summary>
    private float Presence => gate.Value * fade.Value * (2 - fade.Value);

    private float Gain => volume.Value * Presence;

    public void Obey(in MixerCommand command)
    {
        if (command.Order == MixerOrder.Start)
        {
            Start(command);
            return;
        }

        if (IsIdle) return;
        switch (command.Order)
        {
            case MixerOrder.SetVolume:
                volume.Go(command.Volume, Smooth);
                break;
            case MixerOrder.Pause:
                isPaused = true;
                next = null;
                if (state == State.Sounding) gate.Go(0, Smooth);
                break;
            case MixerOrder.Resume:
                turn = command.Turn;
                isPaused = false;
                next = command.Position;
                if (state != State.Sounding) Continue();
                break;
            case MixerOrder.Stop:
                isEnding = true;
                if (state != State.Sounding) End();
                else if (command.Fade > Smooth) fade.Go(0, command.Fade);
                else gate.Go(0, Smooth);
                break;
        }
    }

    /// <summary>Adds the voice to a block of the mix. Returns whether it sounded.</summary>
    /// <param name="frame">The block's place in all that was ever mixed.</param>
    /// <param name="ear">Gets the same at full volume, if there is one.</param>
    public bool Mix(Span<float> target, long frame, Span<float> ear = default)
    {
        if (state == State.Waiting && sound.CanBegin(Index(position)))
        {
            state = isPaused ? State.Held : State.Sounding;
            report(new VoiceReport(index, id, turn, isPaused ? VoiceEvent.Holds : VoiceEvent.Sounds, frame, position));
        }

        int frames = target.Length / AudioFormat.Channels;
        if (state == State.Waiting && keepsPace && !isPaused) position += frames;
        if (state != State.Sounding) return false;

        float gain = Gain, presence = Presence;
        volume.Advance(frames);
        fade.Advance(frames);
        gate.Advance(frames);
        float step = (Gain - gain) / frames, presenceStep = (Presence - presence) / frames;

        for (int done = 0; done < frames;)
        {
            int from = Index(position);
            int end = loop.End > 0 ? loop.End : sound.Frames;
            int count = Math.Min(frames - done, Math.Min(end, sound.Ready) - from);
            if (count <= 0)
            {
                if (from >= end) End();
                else state = State.Waiting;
                return done > 0;
            }

            Add(from, count, target[(done * AudioFormat.Channels)..], gain + step * done, step);
            if (!ear.IsEmpty) Add(from, count, ear[(done * AudioFormat.Channels)..], presence + presenceStep * done, presenceStep);
            position += count;
            done += count;
        }

        if (gate.IsSilent || fade.IsSilent) FallSilent();
        return true;
    }

    private void Start(in MixerCommand command)
    {
        sound = command.Sound!;
        player = command.Player;
        loop = command.Loop;
        position = command.Position;
        id = command.Id;
        turn = 0;
        keepsPace = command.KeepsPace;
        volume = new Ramp(command.Volume);
        gate = new Ramp(1);
        fade = new Ramp(command.Fade > 0 ? 0 : 1);
        fade.Go(1, command.Fade);
        isPaused = isEnding = false;
        next = null;
        state = State.Waiting;
    }

    private void FallSilent()
    {
        if (isEnding) End();
        else if (next is not null) Continue();
        else if (isPaused) state = State.Held;
    }

    /// <summary>Goes on after a pause. The beginning of a sound needs no fade: its first sample is heard as it was written.</summary>
    private void Continue()
    {
        position = next ?? position;
        next = null;
        gate = new Ramp(position == 0 ? 1 : 0);
        gate.Go(1, Smooth);
        state = State.Waiting;
    }

    private void End()
    {
        state = State.Idle;
        sound = null!;
        player = null;
        report(new VoiceReport(index, id, turn, VoiceEvent.Ended));
    }

    /// <summary>The position counts on through every loop; this is the frame of the sound that it stands for.</summary>
    private int Index(long at) => loop.End == 0 || at < loop.End
        ? (int)Math.Min(at, sound.Frames)
        : (int)(loop.Start + (at - loop.Start) % (loop.End - loop.Start));

    private void Add(int from, int count, Span<float> target, float gain, float step)
    {
        ReadOnlySpan<short> samples = sound.Samples.AsSpan(from * sound.Channels, count * sound.Channels);
        if (sound.Channels == 1) SampleMath.AddMono(samples, target, gain, step);
        else SampleMath.AddStereo(samples, target, gain, step);
    }
}
