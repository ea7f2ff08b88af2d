using System.Collections;
using System.Reflection;

namespace Velmo.Content;

/// <summary>All tables while they are being written, with what their rows share.</summary>
internal sealed class TableBook
{
    private readonly Func<string, string?> texts;
    private readonly TableReader reader;

    /// <param name="texts">Finds the text of a table by its name; none for tables that nobody writes.</param>
    public TableBook(Shelf shelf, Faults faults, Func<string, string?> texts)
    {
        this.texts = texts;
        Shelf = shelf;
        Faults = faults;
        reader = new TableReader(Origins, faults, Boxes);
        foreach (FieldInfo table in typeof(MaserDataAll).GetFields())
        {
            Type row = table.FieldType.GetElementType()!;
            var rows = new ArrayList(texts(table.Name) is { } text
                ? reader.Read(row, $"Tables/{table.Name}.txt", text)
                : Array.Empty<object>());
            table.SetValue(Data, rows.ToArray(row));
        }

        Conditions = new Conditions(Data.releaseConditions!);
    }

    public MaserDataAll Data { get; } = new();

    public Shelf Shelf { get; }

    public Faults Faults { get; }

    public Origins Origins { get; } = new();

    public Boxes Boxes { get; } = new();

    public Conditions Conditions { get; }

    /// <summary>A text that is no table of the game, but helps to write one.</summary>
    public T[] Read<T>(string name) where T : new() =>
        reader.Read<T>($"Tables/{name}.txt", texts(name) ?? throw new FileNotFoundException($"There is no table {name}"));
}
