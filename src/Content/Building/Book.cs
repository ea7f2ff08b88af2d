using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Velmo.Content;

/// <summary>Something of which each step needs a few pages only.</summary>
internal interface IBook
{
    /// <summary>What stands there now, or nothing.</summary>
    object? PageAt(string name);
}

/// <summary>
/// Pages by their keys. A step that opens one is made again when that page says something else, and not when another does. Keep whatever is read from
/// several pages in a book, and never in a field: a field counts as if each step had read all of them.
/// </summary>
internal sealed class Book<TKey, TPage>(Func<IEnumerable<KeyValuePair<TKey, TPage>>> read) : IBook, IReadOnlyDictionary<TKey, TPage> where TKey : notnull
{
    private const string All = "*";

    private readonly Lazy<Dictionary<TKey, TPage>> pages = new(() => OpenedPages.Unnoted(() => new Dictionary<TKey, TPage>(read())));

    public IEnumerable<TKey> Keys => Whole.Keys;

    public IEnumerable<TPage> Values => Whole.Values;

    public int Count => Whole.Count;

    private Dictionary<TKey, TPage> Whole
    {
        get
        {
            OpenedPages.Note(this, All);
            return pages.Value;
        }
    }

    public TPage this[TKey key] => TryGetValue(key, out TPage? page) ? page : throw new KeyNotFoundException($"There is no page {key}.");

    public bool ContainsKey(TKey key) => TryGetValue(key, out _);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TPage value)
    {
        OpenedPages.Note(this, NameOf(key));
        return pages.Value.TryGetValue(key, out value);
    }

    public IEnumerator<KeyValuePair<TKey, TPage>> GetEnumerator() => Whole.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    object? IBook.PageAt(string name) => name == All ? pages.Value : pages.Value.FirstOrDefault(page => NameOf(page.Key) == name).Value;

    private static string NameOf(TKey key) => FormattableString.Invariant($"{key}");
}
