using System.Reflection;
using System.Text;
using Kt;

namespace Velmo.Content;

/// <summary>
/// A recipe, and what it made the last time. It is made again when its name changes, the code that it runs, what it was given, or a page that it
/// opened then. Nobody has to name those.
/// </summary>
internal sealed class Step
{
    /// <summary>One at a time looks at the code.</summary>
    private static readonly Lock Turn = new();

    private static readonly CodeMap Code = new();
    private static readonly Dictionary<string, IBook> Books = FindBooks();

    private readonly string folder;
    private readonly Print given;
    private readonly ValuePrints values;

    /// <param name="folder">Where it keeps what it made.</param>
    private Step(Recipe recipe, string folder, ValuePrints values)
    {
        (Recipe, this.folder, this.values) = (recipe, folder, values);
        given = values.Of(recipe.Make);
        PagesFile = Path.Join(folder, $"{StampWith([])}.pages");
        if (File.Exists(PagesFile)) Stamp = StampWith(File.ReadAllLines(PagesFile));
    }

    public Recipe Recipe { get; }

    /// <summary>Changes whenever it must be made again. Null as long as it has never been.</summary>
    public string? Stamp { get; private set; }

    public string Archive => Path.Join(folder, Stamp);

    /// <summary>The names of the pages that it has opened.</summary>
    public string PagesFile { get; }

    public static Step[] Of(IEnumerable<Recipe> recipes, string folder)
    {
        using Lock.Scope turn = Turn.EnterScope();
        var values = new ValuePrints(Code);
        return [.. recipes.Select(recipe => new Step(recipe, folder, values))];
    }

    /// <summary>Changes with all code that this one reaches, and all texts and pages that it may read.</summary>
    public static string StampOf(Delegate work)
    {
        using Lock.Scope turn = Turn.EnterScope();
        Print print = new ValuePrints(Code).Of(work);
        return Fingerprint.Of([$"{print.Hash} {Code.Reach(print.Next, readsAll: true)}"]);
    }

    public Output Make()
    {
        var output = new Output();
        string[] pages =
        [
            .. OpenedPages.During(() => Recipe.Make(output))
                .Select(static opened => $"{Books.First(book => book.Value == opened.Book).Key} {opened.Page}").Order(StringComparer.Ordinal),
        ];
        lock (Turn) Stamp = StampWith(pages);
        FileUtility.WriteAllBytes(Archive, output.Pack());
        FileUtility.WriteAllBytes(PagesFile, Encoding.UTF8.GetBytes(string.Join('\n', pages)));
        return output;
    }

    private string StampWith(string[] pages)
    {
        Print[] read = [.. pages.Select(static page => page.Split(' ', 2)).Select(page => values.Of(Books.GetValueOrDefault(page[0])?.PageAt(page[1])))];
        UInt128 code = Code.Reach([.. given.Next, .. read.SelectMany(static page => page.Next)]);
        return Fingerprint.Of([Recipe.Name, $"{given.Hash} {code}", .. pages, .. read.Select(static page => $"{page.Hash}")]);
    }

    private static Dictionary<string, IBook> FindBooks() => (
        from type in typeof(Step).Assembly.GetTypes()
        where !type.ContainsGenericParameters
        from field in type.GetFields(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly)
        where field.FieldType.IsAssignableTo(typeof(IBook))
        select (Name: $"{type}.{field.Name}", Book: (IBook)field.GetValue(null)!)).ToDictionary(static it => it.Name, static it => it.Book);
}
