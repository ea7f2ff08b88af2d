/*
 * Turns the text of a concert page into a ConcertPage. The first line is the title, the second the
 * rhythm and reward, and the rest is cut into blocks that become songs and talks. Within a talk,
 * words of the hall are read here, while speech and acting go to ScriptReader; both kinds of steps
 * are then merged by line. Faults gather in one list along the way and reading goes on after each.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Velmo;

/// <summary>Reads the pages of concerts. What is wrong on them is named and left out, so that the rest can be played.</summary>
public sealed partial class ConcertReader
{
    private const string Talk = "talk", Song = "song", Encore = "encore";

    private readonly HallWords words;
    /// <summary>
    /// Filled by the reading methods as they go and handed out at the end, so one reader serves one
    /// page.
    /// </summary>
    private readonly List<ScriptFault> faults = [];
    private readonly List<ConcertPart> parts = [];

    private ConcertReader(HallWords words) => this.words = words;

    public static ConcertPage Read(string page, HallWords words)
    {
        var reader = new ConcertReader(words);
        (int Number, string Text)[] lines = [.. ScriptReader.LinesOf(page)];
        // A page with fewer than two lines gives a null text here, which becomes "" and simply
        // doesn't match.
        Match rhythm = Rhythm().Match(lines.ElementAtOrDefault(1).Text ?? "");
        if (!rhythm.Success) reader.faults.Add(new ScriptFault(2, "the second line says when, and what it brings: \"every 30 min from 0:00; jewel x100\""));
        // Math.Min keeps the slice valid on a page shorter than two lines.
        reader.ReadParts(lines[Math.Min(2, lines.Length)..]);
        return new ConcertPage
        {
            Title = lines.ElementAtOrDefault(0).Text?.Trim() ?? "", Interval = Number(rhythm, 1), First = 60 * Number(rhythm, 2) + Number(rhythm, 3),
            Reward = rhythm.Groups[4].Value.Trim(), Parts = reader.parts, Faults = [.. reader.faults.OrderBy(static fault => fault.Line)],
        };
    }

    /// <summary>
    /// A group of a failed match is empty and gives 0, as does a number too large for int. "from
    /// 9:30" gives 9 and 30, hence First = 570.
    /// </summary>
    private static int Number(Match match, int group) => int.TryParse(match.Groups[group].Value, CultureInfo.InvariantCulture, out int number) ? number : 0;

    /// <summary>A part begins with its word at the edge; all else belongs to it.</summary>
    private void ReadParts((int Number, string Text)[] lines)
    {
        // Once set it stays set: each part after the encore line belongs to the encore.
        bool isEncore = false;
        for (int i = 0; i < lines.Length;)
        {
            // The block runs up to the next part word. As end is at least i + 1, the loop always
            // moves on, and stray lines in a row yield one fault, for their first line.
            int end = i + 1;
            while (end < lines.Length && WordOf(lines[end].Text) is not (Talk or Song or Encore)) end++;
            (int number, string text) = lines[i];
            string rest = text[WordOf(text).Length..].Trim();
            if (WordOf(text) == Encore) isEncore = true;
            else if (WordOf(text) == Song) parts.Add(new SongPart(number, isEncore, rest, [.. lines[(i + 1)..end].Select(ReadWish)]));
            else if (WordOf(text) == Talk) ReadTalk(number, isEncore, rest, lines[(i + 1)..end]);
            else faults.Add(new ScriptFault(number, $"\"{text.Trim()}\" belongs to nothing: parts begin with {Talk}, {Song} or {Encore}"));
            i = end;
        }
    }

    /// <summary>
    /// The line isn't trimmed, so an indented " song" gives "" and can't begin a part.
    /// </summary>
    private static string WordOf(string line) => line.Split(' ', 2)[0];

    /// <summary>"chorus: confetti".</summary>
    private (int Line, string Passage, string Wish) ReadWish((int Number, string Text) line)
    {
        // Only the first colon divides, so a wish may contain others. Without one, the wish comes
        // back empty beside the fault.
        string[] halves = line.Text.Split(':', 2, StringSplitOptions.TrimEntries);
        if (halves.Length < 2) faults.Add(new ScriptFault(line.Number, $"\"{line.Text.Trim()}\" says nothing about a song; write \"chorus: confetti\" or \"last: jump\""));
        return (line.Number, halves[0], halves.ElementAtOrDefault(1) ?? "");
    }

    private void ReadTalk(int number, bool isEncore, string head, (int Number, string Text)[] lines)
    {
        string[] halves = [.. ScriptText.Parts($"{head} ", ';')];
        // Without a semicolon the whole head is the list of people, and the place stays empty.
        bool hasPlace = head.Contains(';', StringComparison.Ordinal);
        List<(int, string)> spoken = [];
        // The hall's steps are kept apart from the story's until the end. OrderBy is stable, so on
        // equal lines the order of joining decides.
        List<ScriptStep> steps = [];
        if (hasPlace && ScriptText.Parts(halves[0], ',').FirstOrDefault(static part => part.StartsWith("music ", StringComparison.Ordinal)) is { } music) spoken.Add((number, $" {music}"));
        foreach ((int line, string text) in lines)
        {
            // Text at the edge is speech and passes unchanged; an indented line holds directions.
            if (!char.IsWhiteSpace(text[0]))
            {
                spoken.Add((line, text));
                continue;
            }

            // ReadDirection also adds to steps while it filters. From " crowd cheer, Sanna waves"
            // only "Sanna waves" is left for the story, indented again so that it still reads as a
            // direction.
            string[] all = [.. ScriptText.Parts(text, ',')], ofStory = [.. all.Where(part => !ReadDirection(line, part, steps))];
            if (ofStory.Length > 0) spoken.Add((line, $" {string.Join(", ", ofStory)}"));
        }

        // Entrances are read as a small talk of their own, one line for each person, all under the
        // number of the head.
        ScriptPage people = ScriptReader.ReadTalk("", ScriptText.Parts(halves.LastOrDefault() ?? "", ',').Select(part => (number, $" {EntranceOf(part)}")), words.Story);
        ScriptPage page = ScriptReader.ReadTalk("", spoken, words.Story);
        ActStep[] opening = [.. people.Steps.OfType<ActStep>()];
        faults.AddRange([.. people.Faults, .. page.Faults]);
        if (opening.Length == 0) faults.Add(new ScriptFault(number, "nobody is there: \"talk ferry dusk; Sanna left, Tuli right\""));
        string place = hasPlace ? ScriptText.Parts(halves[0], ',').FirstOrDefault(static part => !part.StartsWith("music ", StringComparison.Ordinal)) ?? "" : "";
        // What the hall does in a line comes first, so that a spoken line finds it done.
        parts.Add(new TalkPart(number, isEncore, place, opening, [.. steps.Concat(page.Steps).OrderBy(static step => step.Line)]));
    }

    /// <summary>"Sanna left" is "Sanna enters left".</summary>
    private static string EntranceOf(string part) => part.Split(' ', 2) is [{ } who, { } where] ? $"{who} enters {where}" : $"{part} enters";

    /// <returns>Whether it is a word of halls alone.</returns>
    private bool ReadDirection(int line, string part, List<ScriptStep> steps)
    {
        // True also follows a faulty hall word, so that the story reader doesn't get it too.
        var text = new ScriptText(part);
        string[] all = text.Words.Split(' ');
        if (all[0] == "crowd")
        {
            if (all.Length == 2 && words.Crowd.ContainsKey(all[1])) steps.Add(new CrowdStep(line, all[1], text.Seconds ?? 0));
            else faults.Add(new ScriptFault(line, $"a crowd cannot do \"{part}\"; it {string.Join(", ", words.Crowd.Keys)}"));
            return true;
        }

        if (all[0] == "spot")
        {
            // Nobody is allowed only when the text says off; the step then carries null.
            ScriptPerson? person = words.Story.FindPerson(all.ElementAtOrDefault(1) ?? "");
            if (person is null && !text.IsOff) faults.Add(new ScriptFault(line, $"the spot falls on nobody: \"{part}\""));
            else steps.Add(new SpotStep(line, person));
            return true;
        }

        if (!all[^1].StartsWith("lamp", StringComparison.Ordinal)) return false;
        // Colour and amount may stand in either order, and a missing one falls back to white or
        // all.
        string color = Array.Find(all, words.Lights.ContainsKey) ?? "white", amount = Array.Find(all, words.Amounts.ContainsKey) ?? "all";
        // A second colour is strange too: if both are known, "red blue lamps" takes red and
        // reports blue. The step is still added.
        if (Array.Find(all[..^1], word => word != color && word != amount) is { } strange)
            faults.Add(new ScriptFault(line, $"\"{strange}\" is no light; there are {string.Join(", ", words.Lights.Keys)}, {string.Join(", ", words.Amounts.Keys)}"));
        steps.Add(new LampStep(line, words.Lights.GetValueOrDefault(color, Color.One), words.Amounts.GetValueOrDefault(amount, 1)));
        return true;
    }

    /// <summary>
    /// Minutes past the hour need two digits, and the reward at least one character.
    /// </summary>
    [GeneratedRegex(@"^every (\d+) min from (\d+):(\d\d); (.+)$")]
    private static partial Regex Rhythm();
}
