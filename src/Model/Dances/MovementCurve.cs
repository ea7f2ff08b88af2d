namespace Velmo;

/// <summary>
/// What one part of a body does through a whole song: it is somewhere on certain beats and moves in between. Each movement adds its own way, so
/// movements that follow each other closely melt, and nothing ever jumps.
/// </summary>
internal sealed class MovementCurve
{
    /// <summary>Beats that a movement takes at most; and how long it swings after its arrival, in parts of its way.</summary>
    private const float LivelyWay = 0.9f, SharpWay = 0.55f, AfterSwing = 0.55f;

    private readonly List<Mark> list = [];
    private Mark[] marks = [];

    public bool IsEmpty => list.Count == 0;

    public Vector3 Last => list.Count > 0 ? list[^1].Value : default;

    /// <param name="arc">How far the way bends aside in its middle.</param>
    public void Add(double time, Vector3 value, double beat, Manner manner, Vector3 arc = default)
    {
        double room = list.Count > 0 ? time - list[^1].Time : beat;
        if (list.Count > 0 && room <= 1e-4)
        {
            list[^1] = list[^1] with { Value = value };
            return;
        }

        double way = manner switch { Manner.Lively => Math.Min(room, LivelyWay * beat), Manner.Sharp => Math.Min(room, SharpWay * beat), _ => room };
        list.Add(new Mark(time, (float)way, value, arc, manner != Manner.Flowing));
    }

    public void Finish() => marks = [.. list];

    public Vector3 At(double time)
    {
        if (marks.Length == 0) return default;
        int next = NextAfter(time), first = Math.Max(0, next - 4);
        Vector3 value = marks[first].Value;
        for (int i = first + 1; i <= next && i < marks.Length; i++)
        {
            ref readonly Mark mark = ref marks[i];
            float x = (float)(time - mark.Time) / mark.Way;
            value += (mark.Value - marks[i - 1].Value) * Share(x, mark.Swings);
            if (x is > -1 and < 0) value += mark.Arc * Bell(x);
        }

        return value + Drift(time, next);
    }

    /// <summary>Whoever has arrived still goes on a little, slowly: a body that holds quite still is a doll.</summary>
    private Vector3 Drift(double time, int next)
    {
        const float most = 0.06f;
        if (next < 2 || next >= marks.Length || !marks[next].Swings) return default;
        ref readonly Mark last = ref marks[next - 1], to = ref marks[next];
        float passed = (float)((time - last.Time) / (to.Time - last.Time)), left = Math.Clamp(1 - Share((float)(time - to.Time) / to.Way, to.Swings), 0, 1);
        return (last.Value - marks[next - 2].Value) * (most * passed * left);
    }

    /// <summary>How much of a movement is done.</summary>
    /// <param name="x">−1 when it sets out, 0 when it arrives.</param>
    private static float Share(float x, bool swings)
    {
        // On the beat itself it is farthest: what comes after is only rest.
        const float runUp = -0.82f, there = -0.14f, speed = 0.9f, over = 0.05f;
        if (x <= -1) return 0;
        if (!swings)
        {
            float t = MathF.Min(1, x + 1);
            return t * t * t * (t * (t * 6 - 15) + 10);
        }

        return x switch
        {
            < runUp => -0.03f * Ease((x + 1) / (runUp + 1)),
            < there => Between(-0.03f, 0, 1, speed, x - runUp, there - runUp),
            < 0 => Between(1, speed, 1 + over, 0, x - there, -there),
            < AfterSwing => Between(1 + over, 0, 1, 0, x, AfterSwing),
            _ => 1,
        };
    }

    private static float Ease(float t) => t * t * (3 - 2 * t);

    private static float Bell(float x)
    {
        float sin = MathF.Sin(MathF.PI * (x + 1));
        return sin * sin;
    }

    /// <summary>A curve from one height and slope to others.</summary>
    private static float Between(float from, float slope, float to, float toSlope, float x, float length)
    {
        float t = x / length, left = t - 1;
        return from * (1 + 2 * t) * left * left + slope * length * t * left * left + to * t * t * (3 - 2 * t) + toSlope * length * t * t * left;
    }

    private int NextAfter(double time)
    {
        int low = 0, high = marks.Length;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (marks[middle].Time <= time) low = middle + 1;
            else high = middle;
        }

        return low;
    }

    private readonly record struct Mark(double Time, float Way, Vector3 Value, Vector3 Arc, bool Swings);
}
