namespace Velmo.Engine;

/// <summary>A score: tracks side by side, and on each of them clips one after the other. A <see cref="TimelineDirector"/> plays it.</summary>
/// <param name="length">In seconds. It never ends before its last clip.</param>
public sealed class TimelineAsset(double length = 0) : EngineObject
{
    public List<TimelineTrack> Tracks { get; } = [];

    public double Duration => Tracks.SelectMany(static track => track.Clips).Aggregate(length, static (end, clip) => Math.Max(end, clip.End));

    public TimelineTrack? Find(string name) => Tracks.Find(track => track.Name == name);
}
