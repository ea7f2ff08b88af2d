using System.Collections;

namespace Velmo;

public sealed partial class BGMPlayer
{
    private Routine? bpmEventRoutine;
    private Routine? fadeLoopRoutine;

    /// <summary>A bar, half of it, a beat, half a beat of the playing music has begun.</summary>
    public event Action? OnTick1Beat;

    /// <inheritdoc cref="OnTick1Beat"/>
    public event Action? OnTick2Beat;

    /// <inheritdoc cref="OnTick1Beat"/>
    public event Action? OnTick4Beat;

    /// <inheritdoc cref="OnTick1Beat"/>
    public event Action? OnTick8Beat;

    /// <summary>In milliseconds; 0 until <see cref="SetupBPMEventHandler"/>.</summary>
    public long Interval1Beat { get; private set; }

    /// <inheritdoc cref="Interval1Beat"/>
    public long Interval2Beat { get; private set; }

    /// <inheritdoc cref="Interval1Beat"/>
    public long Interval4Beat { get; private set; }

    /// <inheritdoc cref="Interval1Beat"/>
    public long Interval8Beat { get; private set; }

    /// <summary>How many beats of the playing music have been heard, with the part of the present one; none while nobody counts them.</summary>
    public double? HeardBeats { get; private set; }

    /// <summary>Lets the piece end softly at each end of its pass and begin anew, instead of looping through.</summary>
    public void StartFadeLoop(int channelIndex, float fadeTime)
    {
        StopFadeLoop();
        float length = (GetCueInfo(GetBGMName(channelIndex))?.Cue.Length ?? 0) / 1000f;
        if (length > fadeTime) fadeLoopRoutine = RoutineExecutor.StartRoutine(StartFadeLoopCore(channelIndex, length, fadeTime));
    }

    public void StopFadeLoop()
    {
        RoutineExecutor.StopRoutine(fadeLoopRoutine);
        fadeLoopRoutine = null;
    }

    public void SetupBPMEventHandler(int channnelIndex, int bpm)
    {
        StopBeats();
        long quarter = bpm > 0 ? (long)(60f / bpm * 1000) : 0;
        (Interval8Beat, Interval4Beat, Interval2Beat, Interval1Beat) = (quarter / 2, quarter, quarter * 2, quarter * 4);
        if (Interval8Beat == 0) return;
        bpmEventRoutine = RoutineExecutor.StartRoutine(BpmEventRoutine(Audio.GetPlayback(channnelInfos[channnelIndex].PlaybackId)));
    }

    private void StopBeatsAndFadeLoop()
    {
        StopFadeLoop();
        StopBeats();
    }

    private void StopBeats()
    {
        RoutineExecutor.StopRoutine(bpmEventRoutine);
        bpmEventRoutine = null;
        HeardBeats = null;
    }

    private IEnumerator StartFadeLoopCore(int channelIndex, float length, float fadeTime)
    {
        AudioPlayer player = Players[channelIndex];
        player.FadeInTime = 0;
        player.FadeOutTime = Milliseconds(fadeTime);
        yield return Wait.Seconds(length - (float)(player.Time / 1000 % length) - fadeTime);
        while (true)
        {
            player.Stop();
            yield return Wait.Seconds(fadeTime);
            player.StartTime = 0;
            channnelInfos[channelIndex].PlaybackId = Remember(player.Start());
            yield return Wait.Seconds(length - fadeTime);
        }
    }

    /// <summary>Ticks in the first frame in which the ear has passed a multiple of an interval; ends with its music.</summary>
    private IEnumerator BpmEventRoutine(AudioPlayback playback)
    {
        long before = (long)playback.HeardTime;
        while (playback.Status != PlaybackStatus.Removed)
        {
            long now = (long)playback.HeardTime;
            HeardBeats = (double)now / Interval4Beat;
            if (Crossed(Interval8Beat)) OnTick8Beat?.Invoke();
            if (Crossed(Interval4Beat)) OnTick4Beat?.Invoke();
            if (Crossed(Interval2Beat)) OnTick2Beat?.Invoke();
            if (Crossed(Interval1Beat)) OnTick1Beat?.Invoke();
            before = now;
            yield return null;

            bool Crossed(long interval) => now / interval != before / interval;
        }

        HeardBeats = null;
    }
}
