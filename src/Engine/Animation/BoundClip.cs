/*
 * Looks up the targets of a clip's tracks once, when it is built, and then writes the curves'
 * values to them at each Apply; tracks without a target are left out.
 */
namespace Velmo.Engine;

/// <summary>A clip together with the very objects that it moves.</summary>
internal sealed class BoundClip
{
    private const int MostChannels = 4;

    private readonly List<(TrackTarget Target, Curve?[] Curves)> tracks = [];

    public BoundClip(Clip clip, SceneObject root)
    {
        Clip = clip;
        Marks = new ClipMarks(clip, root);
        foreach (ClipTrack track in clip.Tracks)
            if (TrackTarget.Find(clip, track, root) is { } target) tracks.Add((target, track.Curves));
    }

    public Clip Clip { get; }

    public ClipMarks Marks { get; }

    public void Apply(float time)
    {
        Span<float> values = stackalloc float[MostChannels];
        foreach ((TrackTarget target, Curve?[] curves) in tracks)
        {
            if (!target.Owner.IsAlive()) continue;
            // The buffer still holds the numbers of the track before. Reading the target first
            // lets a number without a curve keep its present value.
            if (curves.Length < target.Channels || curves.Contains(null)) target.Read(values);
            for (int i = 0; i < curves.Length; i++)
                if (curves[i] is { } curve) values[i] = curve.At(time);
            target.Write(values);
        }
    }
}
