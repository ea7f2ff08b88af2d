namespace Velmo.Content;

/// <summary>Listens to which pages a step opens, on whatever threads it runs.</summary>
internal sealed class OpenedPages
{
    private static readonly AsyncLocal<OpenedPages?> Current = new();

    private readonly HashSet<(IBook Book, string Page)> pages = [];

    public static void Note(IBook book, string page)
    {
        if (Current.Value is not { } opened) return;
        lock (opened.pages) opened.pages.Add((book, page));
    }

    /// <summary>For work that is done once for all steps.</summary>
    public static T Unnoted<T>(Func<T> work)
    {
        OpenedPages? current = Current.Value;
        Current.Value = null;
        try
        {
            return work();
        }
        finally
        {
            Current.Value = current;
        }
    }

    public static IReadOnlyCollection<(IBook Book, string Page)> During(Action work)
    {
        OpenedPages opened = Current.Value = new OpenedPages();
        try
        {
            work();
        }
        finally
        {
            Current.Value = null;
        }

        return opened.pages;
    }
}
