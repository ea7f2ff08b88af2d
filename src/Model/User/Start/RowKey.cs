using System.Globalization;
using System.Reflection;

namespace Velmo;

/// <summary>What one line of a <see cref="PlayerPage"/> says about which rows it means: columns and their values, "*" for any.</summary>
internal sealed class RowKey
{
    private const string Any = "*";

    private readonly (string Column, string Value)[] parts;

    private RowKey(IEnumerable<(string, string)> parts) => this.parts = [.. parts];

    /// <summary>"musicId musicDifficulty" and "1-3 easy,hard" make six keys.</summary>
    public static IEnumerable<RowKey> Read(string columns, string text)
    {
        string[] names = columns.Split(' ');
        string[] words = names.Length == 1 ? [text] : text.Split(' ');
        if (words.Length != names.Length) throw new FormatException($"\"{text}\" is no \"{columns}\"");
        IEnumerable<IEnumerable<(string, string)>> all = [[]];
        foreach ((string name, string word) in names.Zip(words))
            all = [.. all.SelectMany(_ => Values(word), (begun, value) => begun.Append((name, value)))];
        return all.Select(parts => new RowKey(parts));
    }

    /// <summary>Columns that a row does not have say nothing about it.</summary>
    public bool Fits(object row) => parts.All(part => part.Value == Any
        || row.GetType().GetField(part.Column) is not { } field
        || Convert.ToString(field.GetValue(row), CultureInfo.InvariantCulture) == part.Value);

    public bool Names(Type row) => parts.Any(part => row.GetField(part.Column) is not null);

    /// <summary>Gives a row the values of this key. What the key leaves open, its holder tells.</summary>
    /// <returns>False when nothing tells one of them.</returns>
    public bool Mark(object row, object holder)
    {
        foreach ((string column, string value) in parts)
        {
            if (row.GetType().GetField(column) is not { } field) continue;
            if (value != Any) field.SetValue(row, Cell.Read(value, field.FieldType));
            else if (holder.GetType().GetField(column) is { } known) field.SetValue(row, known.GetValue(holder));
            else return false;
        }

        return true;
    }

    /// <summary>"1-3,7" are four numbers; any other text is itself.</summary>
    private static IEnumerable<string> Values(string text)
    {
        foreach (string part in text.Split(','))
        {
            string[] ends = part.Split('-');
            if (ends.Length == 2 && int.TryParse(ends[0], out int first) && int.TryParse(ends[1], out int last))
                for (int number = first; number <= last; number++) yield return number.ToString(CultureInfo.InvariantCulture);
            else yield return part;
        }
    }
}
