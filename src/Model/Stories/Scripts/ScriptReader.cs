/*
 * Parses story text into a ScriptPage of steps and faults. Read takes the first line that counts
 * as the title and the second as the opening, then gives the rest to ReadLine; ReadTalk has only
 * such lines. A line that starts at the margin is speech, an indented one holds directions. Each
 * call makes its own reader, which gathers steps and faults as it goes. The field line must be set
 * before a text is read, because steps and faults copy it.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Velmo;

/// <summary>Reads pages. What is wrong on them is named and left out, so that the rest can be played.</summary>
public sealed partial class ScriptReader
{
    private readonly ScriptWords words;
    private readonly List<ScriptStep> steps = [];
    private readonly List<ScriptFault> faults = [];

    /// <summary>The line of the file that is being read.</summary>
    private int line;

    private ScriptReader(ScriptWords words) => this.words = words;

    /// <summary>A whole page: its title, where it begins and who is there, then what happens.</summary>
    public static ScriptPage Read(string page, ScriptWords words)
    {
        var reader = new ScriptReader(words);
        using IEnumerator<(int Number, string Text)> lines = LinesOf(page).GetEnumerator();
        // The order of these calls is the format of the page. If the page ends early, title and
        // opening are "".
        string title = reader.Next(lines)?.Trim() ?? "";
        ScriptPage head = reader.ReadOpening(reader.Next(lines) ?? "");
        while (reader.Next(lines) is { } text) reader.ReadLine(text);
        // The lines have run out here, so this fault carries the number of the last line read.
        if (!reader.steps.Any(static step => step is SpokenStep)) reader.Fault("nobody says anything");
        return new ScriptPage
        {
            Title = title, Place = head.Place, Music = head.Music, Opening = head.Opening, Steps = reader.steps, Faults = reader.faults,
        };
    }

    /// <summary>Lines without a head, as people of the town say them. Whoever speaks is there from the beginning.</summary>
    public static ScriptPage ReadTalk(string title, IEnumerable<(int Number, string Text)> lines, ScriptWords words)
    {
        var reader = new ScriptReader(words);
        foreach ((int number, string text) in lines)
        {
            reader.line = number;
            reader.ReadLine(text);
        }

        ScriptPerson[] people = [.. reader.steps.OfType<SpokenStep>().SelectMany(static said => said.Speakers).Distinct()];
        return new ScriptPage
        {
            Title = title, Steps = reader.steps, Faults = reader.faults,
            Opening = [new ActStep(0, people, ScriptAct.Enter, new ScriptManner())],
        };
    }

    /// <summary>Those that say something, with their numbers in the file.</summary>
    public static IEnumerable<(int Number, string Text)> LinesOf(string page) => page.Split('\n')
        .Select(static (text, i) => (Number: i + 1, Text: text.TrimEnd()))
        .Where(static each => each.Text.Length > 0 && !each.Text.TrimStart().StartsWith('#'));

    private string? Next(IEnumerator<(int Number, string Text)> lines)
    {
        // At the end the number stays as it was, so that later faults still point to a line.
        if (!lines.MoveNext()) return null;
        line = lines.Current.Number;
        return lines.Current.Text;
    }

    /// <summary>"workshop night, music "sleeping_clock"; Emrys left, Greta middle".</summary>
    private ScriptPage ReadOpening(string text)
    {
        // Before the semicolon stand place and music, after it the people who are there.
        string[] halves = [.. ScriptText.Parts(text, ';')];
        string place = "", music = "";
        foreach (string part in ScriptText.Parts(halves.ElementAtOrDefault(0) ?? "", ','))
        {
            if (part.StartsWith("music ", StringComparison.Ordinal)) music = ReadMusic(new ScriptText(part));
            else place = ReadPlace(part);
        }

        // An empty opening gets no fault here; one that names only music does.
        if (place.Length == 0 && text.Length > 0) Fault("the second line says where it begins: \"workshop night; Emrys left\"");
        foreach (string part in ScriptText.Parts(halves.ElementAtOrDefault(1) ?? "", ',')) ReadPeople(part, ScriptAct.Enter);
        // Copied into an array before the list is cleared; a lazy query would find nothing
        // afterwards. Clearing keeps the entrances out of the steps of the page itself.
        ActStep[] opening = [.. steps.OfType<ActStep>()];
        steps.Clear();
        return new ScriptPage { Place = place, Music = music, Opening = opening };
    }

    private void ReadLine(string text)
    {
        // Needs at least one character. LinesOf drops empty lines and trims only the end, so the
        // indent that marks a direction survives.
        if (!char.IsWhiteSpace(text[0])) ReadSpoken(text);
        else if (text.Trim() is var direction && (direction == "still" || direction.StartsWith("still ", StringComparison.Ordinal))) steps.Add(new StillStep(line, direction[5..].Trim()));
        else foreach (string part in ScriptText.Parts(direction, ',')) ReadDirection(part);
    }

    private void ReadDirection(string part)
    {
        // A lone time such as "1.5 s" is a pause. Otherwise people are tried first, and the
        // picture only if ReadPeople returns false.
        if (Pause().Match(part) is { Success: true } pause) steps.Add(new PauseStep(line, float.Parse(pause.Groups[1].Value, CultureInfo.InvariantCulture)));
        else if (!ReadPeople(part, ScriptAct.Show) && !ReadPicture(new ScriptText(part))) Fault($"nobody knows \"{part}\"; sounds are {words.NamesOfSounds}");
    }

    private void Fault(string text) => faults.Add(new ScriptFault(line, text));

    /// <summary>
    /// Matches "2 s", "0.5 s" and ".5 s", but only when nothing else stands in the part.
    /// </summary>
    [GeneratedRegex(@"^(\d*\.?\d+) s$")]
    private static partial Regex Pause();
}
