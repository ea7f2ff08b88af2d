using Velmo.Content.Charts;

namespace Velmo.Client.Tests;

/// <summary>
/// A person at the keyboard: two hands that do not cross, four keys under each. Holds that wander are handed from finger to finger.
/// </summary>
internal sealed class KeyHands
{
    /// <summary>Keys that a hand reaches from one to another without moving.</summary>
    private const int Reach = 3;

    /// <summary>Seconds: the length of a tap, and how far the eye is ahead of a hold that wanders.</summary>
    private const float TapTime = 0.05f, Ahead = 0.04f;

    private const float Step = 0.01f;

    private readonly List<Stroke> strokes = [];
    private int key;
    private float free;

    /// <param name="rest">Seconds that a hand needs between two presses.</param>
    public KeyHands(IReadOnlyList<NoteBase> notes, double rest)
    {
        Press[] presses = [.. notes.Select(note => new Press(note.Time, EndOf(note), time => CentreOf(note, (float)time), CentreOf(note, note.Time) / LiveConfig.LaneCount))];
        int[] hands = new TwoHands(2, rest).Play(presses) ?? throw new InvalidOperationException("Two hands cannot play this");
        for (int hand = 0; hand < 2; hand++)
        {
            (key, free) = (hand == TwoHands.Left ? 3 : 8, 0);
            for (int i = 0; i < notes.Count; i++)
                if (hands[i] == hand) Play(notes[i]);
        }

        strokes.Sort(static (one, other) => one.Time.CompareTo(other.Time));
    }

    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<Stroke> Strokes => strokes;

    /// <summary>The fastest way of a hand, in keys a second.</summary>
    public float Haste { get; private set; }

    private static float EndOf(NoteBase note) => note.ChildNote?.Time ?? note.Time;

    private static (float Left, float Right) SpanOf(NoteBase note, float time) =>
        note is LongNote hold ? hold.SpanAt(time) : (note.DefaultLeftLane, note.DefaultRightLane);

    private static float CentreOf(NoteBase note, float time) => SpanOf(note, time) is var (left, right) ? (left + right) / 2 : 0;

    private void Play(NoteBase note)
    {
        int before = key;
        key = Nearest(note, note.Time);
        Haste = MathF.Max(Haste, (Math.Abs(key - before) - Reach) / (note.Time - free));
        strokes.Add(new Stroke(note.Time, key, true));
        if (note is LongNote) Follow(note);
        free = EndOf(note);
        strokes.Add(new Stroke(note is LongNote ? free : free + TapTime, key, false));
    }

    /// <summary>The next finger comes down before the hold has left the last one, which goes up when the hold is away from it.</summary>
    private void Follow(NoteBase hold)
    {
        List<int> left = [];
        for (float time = hold.Time; time < EndOf(hold); time += Step)
        {
            (float from, float to) = SpanOf(hold, time);
            foreach (int old in left.Where(old => old <= from - 1 || old >= to + 1).ToArray()) LiftAt(time, old);
            int next = Nearest(hold, MathF.Min(time + Ahead, EndOf(hold)));
            if (next == key) continue;
            if (!left.Remove(next)) strokes.Add(new Stroke(time, next, true));
            left.Add(key);
            key = next;
        }

        foreach (int old in left.ToArray()) LiftAt(EndOf(hold), old);

        void LiftAt(float time, int old)
        {
            strokes.Add(new Stroke(time, old, false));
            left.Remove(old);
        }
    }

    /// <summary>Stays where it is as long as the note is under it.</summary>
    private int Nearest(NoteBase note, float time)
    {
        (float left, float right) = SpanOf(note, time);
        return (int)Math.Clamp(key, MathF.Round(left), MathF.Round(right));
    }

    /// <param name="Time">In the chart.</param>
    internal readonly record struct Stroke(double Time, int Lane, bool IsDown)
    {
        public Key Key => LaneKeyboard.Keys[Lane];
    }
}
