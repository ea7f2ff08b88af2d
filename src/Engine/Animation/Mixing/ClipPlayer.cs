namespace Velmo.Engine;

/// <summary>Plays one clip of a <see cref="ClipMix"/>. Its time runs on past the end: whoever plays it says what happens there.</summary>
public sealed class ClipPlayer
{
    private readonly List<MixedTrack> tracks = [];
    private ClipMarks? marks;
    private double time;
    private double? goal;

    internal ClipPlayer(Clip clip)
    {
        Clip = clip;
        Repeats = clip.Loops;
    }

    public Clip Clip { get; }

    public double Speed { get; set; } = 1;

    /// <summary>Beyond its end it shows its beginning again, and its marks call again.</summary>
    public bool Repeats { get; set; }

    /// <summary>Setting it is a jump: no mark on the way calls, but one at the very place does.</summary>
    public double Time
    {
        get => time;
        set => (time, HasJumped) = (value, true);
    }

    /// <summary>Since then it has not been played.</summary>
    internal bool HasJumped { get; private set; }

    /// <summary>In the next frame it plays up to there, whatever its speed. The marks on the way call.</summary>
    public void PlayTo(double time) => goal = time;

    /// <summary>Plays on from the beginning, by as much as it has played past the end.</summary>
    public void Wrap() => time -= Clip.Length;

    /// <summary>Takes back what it has played past the end.</summary>
    public void StayAtEnd() => time = Math.Min(time, Clip.Length);

    internal void Bind(SceneObject root, Func<TrackTarget, ClipTrack, MixedValue> valueOf)
    {
        marks = new ClipMarks(Clip, root);
        tracks.Clear();
        foreach (ClipTrack track in Clip.Tracks)
            if (TrackTarget.Find(Clip, track, root) is { } target) tracks.Add(new MixedTrack(valueOf(target, track), track.Curves));
    }

    internal void Advance(double seconds, List<Action> calls)
    {
        if (goal is null && seconds <= 0) return;
        double from = HasJumped ? time - 1e-6 : time;
        time = goal ?? time + seconds * Speed;
        (goal, HasJumped) = (null, false);
        marks?.Collect(from, time, Repeats, calls);
    }

    internal void AddTo(float weight)
    {
        float length = Clip.Length, at = (float)(Repeats && length > 0 ? time % length : Math.Min(time, length));
        foreach (MixedTrack track in tracks) track.Value.Add(track.Curves, at, weight);
    }

    private readonly record struct MixedTrack(MixedValue Value, Curve?[] Curves);
}
