namespace Velmo.Engine;

/// <summary>The marks of a clip together with the operations that they call. What is missing is named in the log once and left out.</summary>
internal sealed class ClipMarks
{
    private readonly List<(float Time, Action Call)> marks = [];
    private readonly double length;

    public ClipMarks(Clip clip, SceneObject root)
    {
        length = Math.Max(clip.Length, 1e-3);
        foreach (ClipEvent marked in clip.Events)
        {
            if (Operation.Bind(root, marked.Operation, marked.Value) is { } call) marks.Add((marked.Time, call));
            else Log.Warning($"Clip {clip.Name}: {root.Name} has no operation {marked.Operation}");
        }
    }

    /// <summary>Hands out the calls of all marks after <paramref name="from"/> up to and including <paramref name="to"/>.</summary>
    public void Collect(double from, double to, bool loops, List<Action> calls)
    {
        if (marks.Count == 0 || to <= from) return;
        for (double loop = loops ? Math.Max(0, Math.Floor(from / length)) : 0; loop * length <= to; loop++)
        {
            foreach ((float time, Action call) in marks)
            {
                double at = loop * length + time;
                if (at > from && at <= to) calls.Add(call);
            }

            if (!loops) return;
        }
    }
}
