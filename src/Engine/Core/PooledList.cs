namespace Velmo.Engine;

/// <summary>A snapshot list for walking something that may change meanwhile. Comes from a pool and goes back with <c>using</c>.</summary>
internal readonly struct PooledList<T>(List<T> items) : IDisposable
{
    public List<T> Items { get; } = items;

    public void Dispose()
    {
        Items.Clear();
        PooledList.Pool<T>.Free.Push(Items);
    }
}

internal static class PooledList
{
    public static PooledList<T> Of<T>(IReadOnlyCollection<T> source)
    {
        List<T> list = Pool<T>.Free.TryPop(out List<T>? free) ? free : [];
        // Adding a List to a List copies without an enumerator.
        list.AddRange(source);
        return new PooledList<T>(list);
    }

    internal static class Pool<T>
    {
        [ThreadStatic] private static Stack<List<T>>? free;

        public static Stack<List<T>> Free => free ??= new Stack<List<T>>();
    }
}
