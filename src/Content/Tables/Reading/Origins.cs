namespace Velmo.Content;

/// <summary>Remembers where each row was written, so that a fault can be found.</summary>
internal sealed class Origins
{
    private const char CellSign = '!';

    private readonly Dictionary<object, string> places = new(ReferenceEqualityComparer.Instance);

    public void Add(object row, string place) => places[row] = place;

    /// <summary>For rows that were made from one cell; equal ones keep their first place.</summary>
    public void AddCell(object row, string place) => places.TryAdd(row, $"{place}{CellSign}");

    /// <summary>"Tables/cards.txt, line 7, column skillId". Rows that code has made are named by their table and what they are.</summary>
    public string Of(object row, string table, string column) =>
        !places.TryGetValue(row, out string? place) ? $"table {table}, row {Describe(row)}, column {column}"
        : place.EndsWith(CellSign) ? place[..^1]
        : $"{place}, column {column}";

    private static string Describe(object row)
    {
        IEnumerable<string> keys = row.GetType().GetFields()
            .Where(field => !field.IsLiteral && (field.FieldType == typeof(int) || field.FieldType == typeof(string)))
            .Take(2).Select(field => FormattableString.Invariant($"{field.Name} {field.GetValue(row)}"));
        return string.Join(", ", keys);
    }
}
