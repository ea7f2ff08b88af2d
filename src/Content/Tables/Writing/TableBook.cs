using System.Collections;
using System.Reflection;
using Velmo.Content.Drawing;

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

    /// <summary>Everything could be written.</summary>
    public bool IsWhole { get; set; }

    /// <summary>For what a row cannot do without. Where it is missing, the tables that follow cannot be written either.</summary>
    public T Need<T>(T? found, string place, string what) where T : class
    {
        if (found is not null) return found;
        string fault = $"there is no {what}";
        Faults.Add(place, fault);
        throw new InvalidDataException($"{place}: {fault}");
    }

    public Traits Person(int id, string place) => Need(TraitsReader.All.GetValueOrDefault(id), place, $"person {id}");

    /// <summary>A text that is no table of the game, but helps to write one.</summary>
    public T[] Read<T>(string name) where T : new() =>
        reader.Read<T>($"Tables/{name}.txt", texts(name) ?? throw new FileNotFoundException($"There is no table {name}"));
}
