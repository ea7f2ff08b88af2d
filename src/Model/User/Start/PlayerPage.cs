using System.Reflection;

namespace Velmo;

/// <summary>
/// A text that tells how far a player has come, for whoever wants to see screens filled: it changes what a new player has and adds to it.
/// <para>
/// It is written in tables like the game's own. The name of a kind of <see cref="UserDataAll"/> stands above each, and the first column says
/// which rows a line is about: "3", "1-20", "2,5,7-9" or "*" for all that are there. Those that are not there yet are added; "-3" takes one
/// away. Times can be told from now: "-30d", "+12h".
/// </para>
/// </summary>
public sealed class PlayerPage(string name, string text)
{
    private const string Folder = "players/";

    /// <summary>All pages that come with the game.</summary>
    public static IEnumerable<PlayerPage> All =>
        from resource in typeof(PlayerPage).Assembly.GetManifestResourceNames()
        where resource.StartsWith(Folder, StringComparison.Ordinal)
        select new PlayerPage(Path.GetFileNameWithoutExtension(resource), Read(resource));

    public string Name { get; } = name;

    /// <exception cref="ArgumentException">There is no such page; says which there are.</exception>
    public static PlayerPage Find(string name) => All.FirstOrDefault(page => page.Name == name)
        ?? throw new ArgumentException($"There is no player \"{name}\", but {string.Join(", ", All.Select(page => page.Name))}");

    /// <param name="tellFault">Told the line and what is wrong with it. The player goes on without it.</param>
    /// <param name="tellRow">Told each row that was changed or added, and the line that has done so.</param>
    public UserDataAll Create(
        MaserDataAll tables, UserRegistration registration, Action<int, string>? tellFault = null, Action<object, int>? tellRow = null)
    {
        UserDataAll data = NewPlayer.Create(tables, registration);
        long now = (long)registration.registeredAt;
        PlayerTable? table = null;
        int number = 0;
        foreach (string line in text.Split('\n', StringSplitOptions.TrimEntries))
        {
            number++;
            if (line.Length == 0 || line[0] == '#') continue;
            try
            {
                if (line[^1] == ':') table = new PlayerTable(data, tables, now, line[..^1]);
                else if (table is null) throw new FormatException("a kind such as \"userCards:\" must stand above the first table");
                else
                    foreach (object row in table.Read(line)) tellRow?.Invoke(row, number);
            }
            catch (FormatException fault)
            {
                tellFault?.Invoke(number, fault.Message);
            }
        }

        // What the page has changed may bring clothes, or open what the tailor has and what can be read.
        NewPlayer.Dress(data, tables, now);
        NewPlayer.OpenEpisodes(data, tables, registration.userId);
        return data;
    }

    private static string Read(string resource)
    {
        using var reader = new StreamReader(typeof(PlayerPage).Assembly.GetManifestResourceStream(resource)!);
        return reader.ReadToEnd();
    }
}
