namespace Velmo.Content.Charts;

/// <summary>A player with two hands, or one, who needs time between two presses and does not cross the arms.</summary>
internal sealed class TwoHands(int hands, double rest)
{
    public const int Left = 0;
    public const int Right = 1;

    /// <summary>Times count as equal within this.</summary>
    private const double Blink = 0.0005;

    /// <summary>What a hand minds about each lane a second.</summary>
    private const double Strain = 0.03;

    /// <summary>What a hand minds about each press that it had more than its fellow within a second.</summary>
    private const double Weary = 1;

    /// <summary>What it costs to reach over the other hand right after its note, and how many lanes fingers interlace at ease.</summary>
    private const double Crossing = 1.6, Interlaced = 1;

    /// <summary>The easiest way to play it all, or none.</summary>
    /// <param name="presses">In order of time.</param>
    public int[]? Play(IReadOnlyList<Press> presses) => Play(presses, out _);

    /// <param name="stuck">The first press that no hand reaches; -1 when all is well.</param>
    public int[]? Play(IReadOnlyList<Press> presses, out int stuck)
    {
        stuck = -1;
        List<Hands> ways = [new Hands(null, null, 0, null, Left)];
        for (int i = 0; i < presses.Count; i++)
        {
            var next = new List<Hands>();
            foreach (Hands way in ways)
            {
                for (int hand = 0; hand < hands; hand++)
                {
                    if (Reaches(way, hand, presses[i])) next.Add(Move(way, hand, presses[i]));
                }
            }

            if (next.Count == 0)
            {
                stuck = i;
                return null;
            }

            ways = KeepBest(next, presses[i].Time);
        }

        int[] played = new int[presses.Count];
        Hands? step = ways.MinBy(way => way.Effort);
        for (int i = presses.Count - 1; i >= 0; i--, step = step.Before) played[i] = step!.Hand;
        return played;
    }

    private bool Reaches(Hands way, int hand, Press press)
    {
        if (way.Last(hand) is { } before && press.Time < before.EndTime + rest - Blink) return false;
        if (hands == 1) return true;

        // While the other hand is down, left stays left.
        if (way.Last(1 - hand) is not { } other || other.EndTime < press.Time - Blink || press.Place is null || other.Place is null)
            return true;
        double side = press.Place(press.Time) - other.Place(press.Time);
        return hand == Left ? side < 0 : side > 0;
    }

    private Hands Move(Hands way, int hand, Press press)
    {
        double effort = hand == Left ? press.Wish : 1 - press.Wish;
        // Whoever just pressed rests while the other one goes on, unless both came down together.
        double other = way.Last(1 - hand)?.Time ?? 0;
        if (way.Last(1 - hand) is { Place: not null } near && press.Place is not null && press.Time - near.EndTime < 2 * rest)
        {
            double side = press.Place(press.Time) - near.Place(near.EndTime);
            if ((hand == Left ? side : -side) > Interlaced) effort += Crossing;
        }

        if (way.Last(hand) is { } before)
        {
            double pause = press.Time - before.EndTime;
            if (pause < 3 * rest && before.Time > other + Blink) effort += 0.8 * Math.Min(2, 3 * rest / pause);
            if (press.Place is not null && before.Place is not null)
                effort += Strain * Math.Abs(press.Place(press.Time) - before.Place(before.EndTime)) / pause;
        }

        // As long as notes have no places, hands share the work. Afterwards the nearer one is the easier one.
        if (press.Place is null) effort += Weary * Math.Max(0, way.LeadOf(hand, press.Time - 1));
        return new Hands(hand == Left ? press : way.LeftPress, hand == Right ? press : way.RightPress, way.Effort + effort, way, hand);
    }

    /// <summary>Ways that leave both hands where they matter are one way; the easier counts.</summary>
    private List<Hands> KeepBest(List<Hands> ways, double now) =>
        [.. ways.GroupBy(way => (way.Hand, Matters(way.LeftPress, now), Matters(way.RightPress, now)))
            .Select(same => same.MinBy(way => way.Effort)!)];

    private Press? Matters(Press? press, double now) => press is not null && press.EndTime + (3 * rest) > now ? press : null;

    private sealed record Hands(Press? LeftPress, Press? RightPress, double Effort, Hands? Before, int Hand)
    {
        public Press? Last(int hand) => hand == Left ? LeftPress : RightPress;

        /// <summary>How many presses more than the other one a hand has had since some time.</summary>
        public int LeadOf(int hand, double since)
        {
            int lead = 0;
            for (Hands? way = this; way?.Last(way.Hand)?.Time > since; way = way.Before) lead += way.Hand == hand ? 1 : -1;
            return lead;
        }
    }
}
