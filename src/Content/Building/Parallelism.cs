using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace Velmo.Content;

/// <summary>Spreads work over the cores.</summary>
internal static class Parallelism
{
    /// <summary>Begins the items in their order: long ones first keep all cores busy until the end. The first failure ends it.</summary>
    public static void ForEach<T>(IReadOnlyList<T> items, int cores, Action<T> work)
    {
        try
        {
            var options = new ParallelOptions { MaxDegreeOfParallelism = cores };
            Parallel.ForEach(Partitioner.Create(items, EnumerablePartitionerOptions.NoBuffering), options, work);
        }
        catch (AggregateException failures)
        {
            ExceptionDispatchInfo.Throw(failures.InnerExceptions[0]);
        }
    }
}
