using System.Collections;
using System.Reflection;

namespace Velmo.Content;

/// <summary>
/// Reads tables that people write: a line of column names, then a line for each row, with "|" between the cells.
/// <para>
/// Columns such as "details.resourceId" belong to a list within the row; lines that leave the row's own cells empty go on with that list.
/// </para>
/// <para>
/// Two columns stand for several fields: "box" holds what a box gives, "pays" what something costs, both written as <see cref="Amount"/>.
/// </para>
/// </summary>
internal sealed class TableReader(Origins origins, Faults faults, Boxes boxes)
{
    private const char Separator = '|';

    /// <summary>Reads a table that is no part of the game's data but helps to make it.</summary>
    /// <exception cref="InvalidDataException">Names the first fault.</exception>
    public static T[] ReadHelper<T>(string name, string text) where T : new()
    {
        var faults = new Faults();
        T[] rows = new TableReader(new Origins(), faults, new Boxes()).Read<T>($"{name}.txt", text);
        return faults.Count == 0 ? rows : throw new InvalidDataException(faults.Lines.First());
    }

    /// <summary>Reads what can be read of a table whose faults are named elsewhere.</summary>
    public static T[] ReadTolerantly<T>(string text) where T : new() => new TableReader(new Origins(), new Faults(), new Boxes()).Read<T>("", text);

    public T[] Read<T>(string file, string text) where T : new() => [.. Read(typeof(T), file, text).Cast<T>()];

    public IList Read(Type type, string file, string text)
    {
        var rows = new List<object>();
        string[]? columns = null;
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            if (string.IsNullOrWhiteSpace(line) || line[0] == '#') continue;
            string[] cells = line.Split(Separator, StringSplitOptions.TrimEntries);
            string place = $"{file}, line {number}";
            if (columns is null)
            {
                columns = cells;
                continue;
            }

            if (cells.Length > columns.Length) faults.Add(place, $"{cells.Length} cells for {columns.Length} columns");
            List<(string Column, string Path, string Text)> filled =
                [.. columns.Zip(cells).Where(cell => cell.Second.Length > 0).Select(cell => (cell.First, cell.First, cell.Second))];
            Add(rows, type, filled, place);
        }

        RowNumbers.Fill(rows, columns ?? []);
        return rows;
    }

    /// <summary>Cells of the row itself begin a new one; without them the line goes on with the last one.</summary>
    private void Add(IList rows, Type type, List<(string Column, string Path, string Text)> cells, string place)
    {
        if (cells.Count == 0) return;
        bool isNew = rows.Count == 0 || cells.Exists(cell => !cell.Path.Contains('.'));
        object row = isNew ? Activator.CreateInstance(type)! : rows[^1]!;
        if (isNew)
        {
            rows.Add(row);
            origins.Add(row, place);
        }

        Fill(row, cells, place);
    }

    private void Fill(object row, List<(string Column, string Path, string Text)> cells, string place)
    {
        foreach (var group in cells.GroupBy(cell => cell.Path.Split('.')[0]))
        {
            if (group.Key is "box" or "pays")
            {
                string cell = $"{place}, column {group.First().Column}";
                Try(cell, () => Shorthand.Fill(row, group.Key, group.First().Text, boxes, origins, cell));
                continue;
            }

            if (row.GetType().GetField(group.Key) is not { } field)
            {
                faults.Add($"{place}, column {group.First().Column}", $"{row.GetType().Name} has no field \"{group.Key}\"");
                continue;
            }

            List<(string Column, string Path, string Text)> inner =
                [.. group.Where(cell => cell.Path.Contains('.'))
                    .Select(cell => (cell.Column, cell.Path[(group.Key.Length + 1)..], cell.Text))];
            if (inner.Count == 0)
                Try($"{place}, column {group.First().Column}", () => field.SetValue(row, Cell.Read(group.First().Text, field.FieldType)));
            else FillInner(row, field, inner, place);
        }
    }

    private void Try(string place, Action read)
    {
        try
        {
            read();
        }
        catch (FormatException error)
        {
            faults.Add(place, error.Message);
        }
    }

    private void FillInner(object row, FieldInfo field, List<(string Column, string Path, string Text)> cells, string place)
    {
        if (!typeof(IList).IsAssignableFrom(field.FieldType))
        {
            object inner = field.GetValue(row) ?? Activator.CreateInstance(field.FieldType)!;
            field.SetValue(row, inner);
            origins.Add(inner, place);
            Fill(inner, cells, place);
            return;
        }

        Type type = field.FieldType.IsArray ? field.FieldType.GetElementType()! : field.FieldType.GetGenericArguments()[0];
        var list = new ArrayList((ICollection?)field.GetValue(row) ?? Array.Empty<object>());
        Add(list, type, cells, place);
        Array items = list.ToArray(type);
        field.SetValue(row, field.FieldType.IsArray ? items : Activator.CreateInstance(field.FieldType, items));
    }
}
