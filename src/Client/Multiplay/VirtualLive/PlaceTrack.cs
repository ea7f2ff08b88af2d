namespace Velmo.Multiplay;

/// <summary>Where something has been lately, by the clock of all.</summary>
internal sealed class PlaceTrack
{
    /// <summary>Milliseconds by which the others see it later: one step of it, and what a bad line adds.</summary>
    public const int Behind = 180;

    /// <summary>Milliseconds between two steps. After a longer time it had stood still before.</summary>
    private const int LongestStep = 250, Step = 100;

    private const int Kept = 8;

    private readonly (int Time, Pose Pose)[] places = new (int, Pose)[Kept];
    private int count;

    public bool HasAny => count > 0;

    public Pose Last => places[count - 1].Pose;

    public void Clear() => count = 0;

    /// <param name="leap">From this distance on it does not walk there.</param>
    public void Add(int time, in Pose pose, float leap)
    {
        if (count > 0 && unchecked(time - places[count - 1].Time) <= 0) return;
        if (count > 0 && Vector3.DistanceSquared(Last.Position, pose.Position) >= leap * leap) Clear();
        else if (count > 0 && unchecked(time - places[count - 1].Time) > LongestStep) Push(unchecked(time - Step), Last);
        Push(time, pose);
    }

    public Pose At(int now)
    {
        int shown = unchecked(now - Behind);
        int next = 0;
        while (next < count && unchecked(places[next].Time - shown) <= 0) next++;
        if (next == 0) return places[0].Pose;
        if (next == count) return Last;
        (int Time, Pose Pose) from = places[next - 1], to = places[next];
        return Pose.Between(from.Pose, to.Pose, unchecked(shown - from.Time) / (float)unchecked(to.Time - from.Time));
    }

    private void Push(int time, in Pose pose)
    {
        if (count == Kept) Array.Copy(places, 1, places, 0, --count);
        places[count++] = (time, pose);
    }
}
