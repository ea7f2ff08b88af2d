using System.Collections.Concurrent;

namespace Velmo.Content;

/// <summary>Spreads work over the cores.</summary>
internal static class Parallelism
{
    /// <summary>Begins the items in their order: long ones first keep all cores busy until the end.</summary>
    public static void ForEach<T>(IReadOnlyList<T> items, int cores, Action<T> work) => Parallel.ForEach(
        Partitioner.Create(items, EnumerablePartitionerOptions.NoBuffering), new ParallelOptions { MaxDegreeOfParallelism = cores }, work);
}
