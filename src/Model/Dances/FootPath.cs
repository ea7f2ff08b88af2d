namespace Velmo;

/// <summary>
/// What a foot does through a whole song. While it carries weight its ball stays on one spot of the stage, whatever the body does. In between it
/// flies in a low arc and lands on the beat.
/// </summary>
internal sealed class FootPath(StagePath path)
{
    /// <summary>In parts of a body: what is nearer than this is no step, and how high a step goes.</summary>
    private const float SameSpot = 0.006f, LowestStep = 0.016f, HighestStep = 0.045f;

    private readonly List<Contact> contacts = [];

    public double LastTime => contacts.Count > 0 ? contacts[^1].Time : double.MinValue;

    /// <summary>How far the foot would have to go from where it is last.</summary>
    public float Distance(Vector2 place) => contacts.Count > 0 ? Vector2.Distance(contacts[^1].Place, place) : 0;

    /// <param name="place">Of the ball, on the stage.</param>
    /// <param name="turn">Degrees to the person's left, on the stage.</param>
    /// <param name="way">Seconds that it takes at most to get there.</param>
    public void Add(double time, Vector2 place, float turn, float heel, float lift, double way)
    {
        if (contacts.Count > 0 && time - contacts[^1].Time < 0.02) contacts.RemoveAt(contacts.Count - 1);
        double room = contacts.Count > 0 ? time - contacts[^1].Time : way;
        if (lift <= 0 && contacts.Count > 0 && contacts[^1].Lift <= 0 && Distance(place) < SameSpot) place = contacts[^1].Place;
        contacts.Add(new Contact(time, (float)Math.Min(way, room), place, turn, heel, lift));
    }

    /// <summary>The foot beside somebody who stands like this.</summary>
    /// <param name="free">0 when it carries weight, 1 when it is in the air.</param>
    public FootPlace At(double time, in Standing body, float ground, out float free)
    {
        int next = NextAfter(time);
        Contact from = contacts[Math.Max(0, next - 1)], to = contacts[Math.Min(next, contacts.Count - 1)];
        float share = to.Way > 0 && next > 0 ? Math.Clamp((float)(time - to.Time) / to.Way + 1, 0, 1) : 1;
        if (next == contacts.Count) share = 0;
        bool isStep = from.Lift > 0 || to.Lift > 0 || from.Place != to.Place;
        float eased = share * share * (3 - 2 * share), heel = float.Lerp(from.Heel, to.Heel, eased), turn = float.Lerp(from.Turn, to.Turn, eased);
        float lift = float.Lerp(from.Lift, to.Lift, eased);
        if (!isStep || share <= 0)
        {
            free = from.Lift > 0 ? 1 : 0;
            Vector2 still = from.Lift > 0 ? path.At(from.Time).FromStage(from.Place) : body.FromStage(from.Place);
            // Whoever spins does it on the ball of a foot.
            return Place(still, turn + path.SpinAt(time) - body.Turn, heel, lift);
        }

        // In the air it goes with the body.
        Vector2 start = path.At(from.Lift > 0 ? from.Time : to.Time - to.Way).FromStage(from.Place), end = path.At(to.Time).FromStage(to.Place);
        float arc = MathF.Sin(MathF.PI * share);
        free = MathF.Max(arc, float.Lerp(from.Lift > 0 ? 1 : 0, to.Lift > 0 ? 1 : 0, eased));
        float high = Math.Clamp(0.3f * Vector2.Distance(start, end), LowestStep, HighestStep);
        float startTurn = from.Turn - path.At(from.Lift > 0 ? from.Time : to.Time - to.Way).Turn, endTurn = to.Turn - path.At(to.Time).Turn;
        return Place(Vector2.Lerp(start, end, eased), float.Lerp(startTurn, endTurn, eased), heel + 14 * arc, lift + high * arc);

        FootPlace Place(Vector2 beside, float turned, float raised, float lifted) => new(new Vector3(beside.X, ground + lifted, beside.Y), turned, raised);
    }

    private int NextAfter(double time)
    {
        int low = 0, high = contacts.Count;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (contacts[middle].Time <= time) low = middle + 1;
            else high = middle;
        }

        return low;
    }

    private readonly record struct Contact(double Time, float Way, Vector2 Place, float Turn, float Heel, float Lift);
}
