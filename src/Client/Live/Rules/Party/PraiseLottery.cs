namespace Velmo;

/// <summary>
/// Decides who of a party is praised, and when: at most five times, a seventh of the chart apart, whoever keeps a long combo and was praised
/// longest ago.
/// </summary>
internal sealed class PraiseLottery
{
    private readonly List<int> queue;
    private readonly float interval;
    private int praiseCount;
    private float lotteryTime;

    /// <param name="length">Seconds from the first note to the last.</param>
    public PraiseLottery(int seats, float length)
    {
        queue = [.. Enumerable.Range(0, seats).OrderBy(static _ => RandomNumbers.General.Range(0, int.MaxValue))];
        interval = length * LiveConfig.LotteryIntervalFactor;
    }

    /// <summary>The number that the next praise has.</summary>
    public int NextCount => praiseCount + 1;

    /// <summary>A seat, or −1.</summary>
    /// <param name="time">Chart time.</param>
    /// <param name="next">When the one after it may come.</param>
    public int Draw(float time, LiveScore[] scores, bool[] isGone, out float next)
    {
        next = time + interval;
        if (praiseCount >= LiveConfig.LotteryPraiseCount || time < lotteryTime) return -1;
        for (int i = 0; i < queue.Count; i++)
        {
            int seat = queue[i];
            if (isGone[seat] || scores[seat].totalComboCount <= 0) continue;
            if ((float)scores[seat].combo / scores[seat].totalComboCount <= LiveConfig.PraiseComboRate) continue;
            queue.RemoveAt(i);
            queue.Add(seat);
            return seat;
        }

        return -1;
    }

    /// <summary>A praise has been given. Each is heard of once, from whoever drew it.</summary>
    /// <returns>Whether it is a new one.</returns>
    public bool Take(int count, float next)
    {
        if (count <= praiseCount || count > LiveConfig.LotteryPraiseCount || !float.IsFinite(next)) return false;
        (praiseCount, lotteryTime) = (count, next);
        return true;
    }
}
