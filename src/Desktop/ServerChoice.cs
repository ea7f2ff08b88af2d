namespace Velmo.Desktop;

/// <summary>Which server the game plays on, as the command line says.</summary>
/// <param name="Friend">None for a server inside this program.</param>
/// <param name="ContentProgram">None when the content is as it shall be.</param>
internal sealed record ServerChoice(Invitation? Friend, string ContentFolder, string? ContentProgram)
{
    public const string Help = """
        --connect ADDRESS    plays on this server instead of one of its own
        --content DIR        what its own server hands out
        --make-with PROGRAM  brings that up to date while the game is open
        """;

    /// <summary>Takes its own words out of the line and leaves all others.</summary>
    /// <exception cref="FormatException">Names the word that makes no sense.</exception>
    public static ServerChoice TakeFrom(List<string> words)
    {
        string? address = Take("--connect");
        return new ServerChoice(address is null ? null : Invitation.Parse(address), Take("--content") ?? Path.Join("data", "content"), Take("--make-with"));

        // The last one counts: "play" writes the first.
        string? Take(string name)
        {
            string? value = null;
            for (int place; (place = words.IndexOf(name)) >= 0; words.RemoveRange(place, 2))
                value = place < words.Count - 1 ? words[place + 1] : throw new FormatException($"{name} needs a value");
            return value;
        }
    }
}
