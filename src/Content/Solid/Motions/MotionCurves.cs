using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>Makes few keys out of many poses.</summary>
internal static class MotionCurves
{
    /// <summary>So far a curve may leave the poses: a fifth of a degree, or a third of a millimetre.</summary>
    private const float Tolerance = 0.0018f, PlaceTolerance = 0.0003f;

    /// <summary>Says nothing of a joint that never turns.</summary>
    public static void AddTurns(Clip clip, string path, float[] times, Quaternion[] turns)
    {
        if (turns.All(static turn => MathF.Abs(turn.W) > 0.99999f)) return;
        var values = new Vector4[turns.Length];
        for (int i = 0; i < turns.Length; i++)
        {
            values[i] = new Vector4(turns[i].X, turns[i].Y, turns[i].Z, turns[i].W);
            // The same turn has two quaternions: a curve needs the nearer one.
            if (i > 0 && Vector4.Dot(values[i], values[i - 1]) < 0) values[i] = -values[i];
        }

        Add(clip, path, nameof(Transform.LocalRotation), times, values, channels: 4, Tolerance);
    }

    public static void Add(Clip clip, string path, string property, float[] times, Vector4[] values, int channels, float tolerance = PlaceTolerance)
    {
        var kept = new SortedSet<int> { 0 };
        if (values.Any(value => Vector4.Distance(value, values[0]) > tolerance)) Keep(0, values.Length - 1);
        clip.Tracks.Add(new ClipTrack(path, nameof(Transform), property, [.. Enumerable.Range(0, channels).Select(Curve (i) => Curve.Through([.. kept.Select(at => (times[at], values[at][i]))]))]));

        // Between two keys the farthest pose becomes one, until all are near enough.
        void Keep(int from, int until)
        {
            kept.Add(until);
            (int farthest, float distance) = (0, tolerance);
            for (int i = from + 1; i < until; i++)
            {
                Vector4 straight = Vector4.Lerp(values[from], values[until], (times[i] - times[from]) / (times[until] - times[from]));
                if (Vector4.Distance(values[i], straight) is var away && away > distance) (farthest, distance) = (i, away);
            }

            if (farthest == 0) return;
            Keep(from, farthest);
            Keep(farthest, until);
        }
    }
}
