namespace Velmo.Engine;

/// <summary>A clip together with the very objects that it moves. What is missing is named in the log once and left out.</summary>
internal sealed class BoundClip
{
    private const int MostChannels = 4;

    private readonly List<BoundTrack> tracks = [];
    private readonly List<(float Time, Action Call)> events = [];

    public BoundClip(Clip clip, SceneObject root)
    {
        Clip = clip;
        foreach (ClipTrack track in clip.Tracks)
        {
            if (Bind(track, root) is { } bound) tracks.Add(bound);
            else Log.Warning($"Clip {clip.Name}: {root.Name} has no \"{track.Path}\" with {track.Component}.{track.Property}");
        }

        foreach (ClipEvent marked in clip.Events)
        {
            if (Operation.Bind(root, marked.Operation, marked.Value) is { } call) events.Add((marked.Time, call));
            else Log.Warning($"Clip {clip.Name}: {root.Name} has no operation {marked.Operation}");
        }
    }

    public Clip Clip { get; }

    public void Apply(float time)
    {
        Span<float> values = stackalloc float[MostChannels];
        foreach (BoundTrack track in tracks)
        {
            if (!track.Owner.IsAlive()) continue;
            if (track.Property is null)
            {
                ((SceneObject)track.Owner).SetActive(track.Curves[0]!.At(time) >= 0.5f);
                continue;
            }

            if (track.KeepsSome) track.Property.Read(track.Owner, values);
            for (int i = 0; i < track.Curves.Length; i++)
                if (track.Curves[i] is { } curve) values[i] = curve.At(time);
            track.Property.Write(track.Owner, values);
        }
    }

    /// <summary>Hands out the calls of all marks after <paramref name="from"/> up to and including <paramref name="to"/>.</summary>
    public void Collect(double from, double to, List<Action> calls)
    {
        if (events.Count == 0 || to <= from) return;
        double length = Math.Max(Clip.Length, 1e-3);
        for (double loop = Clip.Loops ? Math.Max(0, Math.Floor(from / length)) : 0; loop * length <= to; loop++)
        {
            foreach ((float time, Action call) in events)
            {
                double at = loop * length + time;
                if (at > from && at <= to) calls.Add(call);
            }

            if (!Clip.Loops) return;
        }
    }

    private static BoundTrack? Bind(ClipTrack track, SceneObject root)
    {
        SceneObject? at = track.Path.Length == 0 ? root : root.FindByPath(track.Path);
        if (at is null) return null;
        if (track is { Component: "SceneObject", Property: "Active" }) return new BoundTrack(at, null, track.Curves, false);

        object? owner = track.Component == "Transform" ? at.Transform : at.Components.FirstOrDefault(it => it.GetType().Name == track.Component);
        if (owner is null || FloatProperty.Find(owner.GetType(), track.Property) is not { } property) return null;
        if (track.Curves.Length > property.Channels) return null;
        bool keepsSome = track.Curves.Length < property.Channels || track.Curves.Contains(null);
        return new BoundTrack(owner, property, track.Curves, keepsSome);
    }

    private sealed record BoundTrack(object Owner, FloatProperty? Property, Curve?[] Curves, bool KeepsSome);
}
