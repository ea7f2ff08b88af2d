using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>The parts of a buffer that wait to be uploaded again.</summary>
internal sealed class ChangedRanges
{
    private const int Most = 64;

    private readonly List<(int First, int End)> ranges = new(Most);

    public ReadOnlySpan<(int First, int End)> Items => CollectionsMarshal.AsSpan(ranges);

    public void Add(int first, int end)
    {
        if (first == end) return;
        Span<(int First, int End)> last = CollectionsMarshal.AsSpan(ranges);
        bool isFull = ranges.Count == Most; // Then what lies between goes along.
        if (last.Length > 0 && (isFull || (first <= last[^1].End && end >= last[^1].First)))
            last[^1] = (Math.Min(first, last[^1].First), Math.Max(end, last[^1].End));
        else
            ranges.Add((first, end));
    }

    public void Clear() => ranges.Clear();
}
