namespace Velmo;

/// <summary>Somebody who walks over a ground: along ways, round other people, and along what stands in the way. It makes no garbage.</summary>
public sealed class Walker(Fields ground)
{
    /// <summary>So near nobody comes to anybody.</summary>
    public const float Room = 0.36f;

    private const float Arrived = 0.05f, Sight = 0.9f, Patience = 1, Gain = 0.02f;

    private static readonly float[] Turns = [.. new[] { 0f, 20, -20, 40, -40, 60, -60, 80, -80 }.Select(float.DegreesToRadians)];

    private readonly Vector2[] corners = new Vector2[32];
    private int count, next;
    private float nearest, waited;

    public Fields Ground => ground;

    public Vector2 Place { get; set; }

    /// <summary>Where the way ends; the last one while nobody walks.</summary>
    public Vector2 Goal { get; private set; }

    public bool IsWalking => next < count;

    /// <summary>What one walks straight towards now.</summary>
    public Vector2 Corner => IsWalking ? corners[next] : Place;

    /// <summary>Begins to walk there, or to the nearest place that can be reached.</summary>
    /// <returns>Whether there is a way.</returns>
    public bool GoTo(Vector2 goal)
    {
        (nearest, waited) = (float.MaxValue, 0);
        return Search(goal);
    }

    public void Stand() => count = next = 0;

    /// <summary>A step along the way. Who gets no nearer for a second stands.</summary>
    public void Walk(float seconds, float speed, ReadOnlySpan<Vector2> others)
    {
        if (!IsWalking) return;
        Vector2 way = Corner - Place;
        float left = way.Length(), step = speed * seconds;
        if (next == count - 1 && IsTaken(Goal, others) && left < Room * 1.5f)
        {
            Stand();
            return;
        }

        Vector2 before = Place;
        Push(left < 1e-4f ? default : Round(way / left, others) * MathF.Min(step, left), others);
        bool isHeld = Vector2.Distance(before, Place) < step * 0.2f;
        if (Vector2.Distance(Place, Corner) < Arrived)
        {
            next++;
            return;
        }

        if (!ground.IsStraight(Place, Corner) && !Search(Goal)) return;
        float now = Vector2.Distance(Place, Corner);
        for (int i = next + 1; i < count; i++) now += Vector2.Distance(corners[i - 1], corners[i]);
        if (now < nearest - Gain && !isHeld) (nearest, waited) = (now, 0);
        else if ((waited += seconds) > Patience) Stand();
    }

    /// <summary>Moves by so much, or as far along what stands there as that leads.</summary>
    public void Push(Vector2 step, ReadOnlySpan<Vector2> others)
    {
        if (!float.IsFinite(step.X + step.Y)) return;
        foreach (float turn in Turns)
        {
            (float sin, float cos) = MathF.SinCos(turn);
            Vector2 to = Place + new Vector2(step.X * cos - step.Y * sin, step.X * sin + step.Y * cos) * cos;
            if (!IsFree(to, others)) continue;
            Place = to;
            return;
        }
    }

    private bool Search(Vector2 goal)
    {
        (count, next) = (ground.Find(Place, goal, corners), 0);
        if (count > 0) Goal = corners[count - 1];
        return count > 0;
    }

    private bool IsFree(Vector2 to, ReadOnlySpan<Vector2> others)
    {
        if (!ground.IsStraight(Place, to) && ground.IsFree(Place)) return false;
        foreach (Vector2 other in others)
        {
            // Whoever stands too near already may go away from there.
            float distance = Vector2.Distance(to, other);
            if (distance < Room && distance < Vector2.Distance(Place, other)) return false;
        }

        return true;
    }

    private static bool IsTaken(Vector2 place, ReadOnlySpan<Vector2> others)
    {
        foreach (Vector2 other in others)
            if (Vector2.Distance(place, other) < Room) return true;
        return false;
    }

    /// <summary>Leads past people who stand ahead, on the nearer side.</summary>
    private Vector2 Round(Vector2 way, ReadOnlySpan<Vector2> others)
    {
        var side = new Vector2(-way.Y, way.X);
        float aside = 0;
        foreach (Vector2 other in others)
        {
            Vector2 there = other - Place;
            float ahead = Vector2.Dot(there, way), beside = Vector2.Dot(there, side), room = Room * 1.3f;
            if (ahead < 0 || ahead > Sight || MathF.Abs(beside) > room) continue;
            aside += (beside > 0 ? -1 : 1) * (1 - MathF.Abs(beside) / room) * (1.4f - ahead / Sight);
        }

        return aside == 0 ? way : Vector2.Normalize(way + side * Math.Clamp(aside, -1.6f, 1.6f));
    }
}
