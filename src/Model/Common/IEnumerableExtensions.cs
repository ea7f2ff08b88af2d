namespace Kt;

public static class IEnumerableExtensions
{
    /// <summary>The first element of each key.</summary>
    public static IEnumerable<T> Distinct<T>(this IEnumerable<T> source, Func<T, int> selector)
    {
        return source.Distinct(new CommonSelector<T, int>(selector));
    }

    /// <summary>The first element of each key.</summary>
    public static IEnumerable<T> Distinct<T>(this IEnumerable<T> source, Func<T, object?> selector)
    {
        return source.Distinct(new CommonSelector<T, object?>(selector));
    }

    /// <summary>Takes elements for equal whose keys are.</summary>
    public sealed class CommonSelector<T, TKey>(Func<T, TKey> m_selector) : IEqualityComparer<T>
    {
        public bool Equals(T? x, T? y) => EqualityComparer<TKey>.Default.Equals(m_selector(x!), m_selector(y!));

        public int GetHashCode(T obj) => m_selector(obj)?.GetHashCode() ?? 0;
    }
}
