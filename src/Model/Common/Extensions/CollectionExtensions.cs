/*
 * Helps with sequences and collections by walking them with a running index from 0 or testing them
 * for content.
 */
using System.Diagnostics.CodeAnalysis;

namespace Velmo.Extensions;

public static class CollectionExtensions
{
    /// <summary>Calls <paramref name="action"/> with each element and its place.</summary>
    public static void ForEach<T>(this IEnumerable<T> source, Action<T, int> action)
    {
        int index = 0;
        foreach (T element in source) action(element, index++);
    }

    /// <summary>
    /// After a false result the compiler knows the collection is not null.
    /// </summary>
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this ICollection<T>? collection)
        => collection == null || collection.Count == 0;
}
