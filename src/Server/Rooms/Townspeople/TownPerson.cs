using System.Globalization;

namespace Velmo.Server.Rooms;

/// <summary>Somebody of the town: a line of people.txt, with an account like any other.</summary>
internal sealed class TownPerson(IReadOnlyDictionary<string, string> line)
{
    private const string Resource = "people.txt";

    public string Name => line["name"];

    /// <summary>Whom they like to come along with.</summary>
    public string Friend => line["friend"];

    public long Id { get; set; }

    public string UserId => Id.ToString(CultureInfo.InvariantCulture);

    /// <summary>What the line says in one of its columns, empty when it says nothing.</summary>
    public string this[string column] => line.GetValueOrDefault(column, "");

    /// <summary>All of it, by which one sees whether it has changed.</summary>
    public string Line => string.Join('|', line.Values);

    public int Number(string column) => int.Parse(this[column], CultureInfo.InvariantCulture);

    public double Share(string column) => double.Parse(this[column], CultureInfo.InvariantCulture);

    public static TownPerson[] ReadAll()
    {
        using var reader = new StreamReader(typeof(TownPerson).Assembly.GetManifestResourceStream(Resource)!);
        string[][] rows =
        [
            .. reader.ReadToEnd().Split('\n', StringSplitOptions.TrimEntries)
                .Where(line => line.Length > 0 && line[0] != '#')
                .Select(line => line.Split('|', StringSplitOptions.TrimEntries)),
        ];
        return [.. rows[1..].Select(cells => new TownPerson(rows[0].Zip(cells).ToDictionary(cell => cell.First, cell => cell.Second)))];
    }
}
