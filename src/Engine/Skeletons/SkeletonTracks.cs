namespace Velmo.Engine;

/// <summary>
/// What a figure plays: an animation on each track. A higher track lies over those below, which show wherever it moves nothing. A new
/// animation takes its track over little by little.
/// </summary>
public sealed class SkeletonTracks(SkeletonData data)
{
    private readonly List<TrackEntry?> tracks = [];

    /// <summary>They play again: somebody in town begins another movement every few seconds, for hours.</summary>
    private readonly Stack<TrackEntry> ended = [];

    /// <summary>An animation has come to its end. One that repeats tells it each time.</summary>
    public event Action<TrackEntry>? Completed;

    public event Action<TrackEntry, SkeletonSignal>? Signalled;

    /// <param name="mixDuration">Seconds in which it takes over.</param>
    /// <returns>None when there is no such animation.</returns>
    public TrackEntry? Play(int track, string name, bool loops, float mixDuration = 0)
    {
        if (data.FindAnimation(name) is not { } animation) return null;
        while (tracks.Count <= track) tracks.Add(null);
        if (!ended.TryPop(out TrackEntry? entry)) entry = new TrackEntry();
        entry.Begin(animation, loops, mixDuration, tracks[track]);
        return tracks[track] = entry;
    }

    public TrackEntry? Find(int track) => track < tracks.Count ? tracks[track] : null;

    /// <summary>What lies below shows at once.</summary>
    public void Clear(int track)
    {
        if (track < tracks.Count) tracks[track] = null;
    }

    public void Advance(float seconds)
    {
        for (int track = 0; track < tracks.Count; track++)
        {
            if (tracks[track] is not { } entry) continue;
            double told = entry.Advance(seconds);
            entry.EndOlder(ended);
            if (Signalled is not null) TellSignals(entry, told);
            for (int ends = entry.EndsSince(told); ends > 0; ends--) Completed?.Invoke(entry);
        }
    }

    internal void Apply(Skeleton skeleton)
    {
        foreach (TrackEntry? entry in tracks) entry?.Apply(skeleton);
    }

    private void TellSignals(TrackEntry entry, double told)
    {
        foreach ((float time, SkeletonSignal signal) in entry.Animation.Signals)
            for (double at = entry.NextAfter(told, time); at <= entry.TrackTime; at += entry.Animation.Length)
            {
                Signalled?.Invoke(entry, signal);
                if (!entry.Loops) break;
            }
    }
}
