/*
 * Turns a line of speech into a SpokenStep. ReadSpoken splits it into speaker and words, ReadWords
 * takes the brackets out, and ReadCue makes a cue of each, placed by the letters gathered so far.
 * Mistakes go to Fault and reading goes on where it can. ReadPeople shares ReadCue, FindPeople and
 * the bracket pattern for its directions.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Velmo;

/// <content>What people say, and the brackets in it.</content>
public sealed partial class ScriptReader
{
    /// <summary>Two rows.</summary>
    private const int LongestLine = 90;

    /// <summary>For the player's name; it is as long as most names are.</summary>
    private const string Player = "{player}", PlayerInScene = "{{playerName}}";

    private const string Everybody = "All";

    private void ReadSpoken(string text)
    {
        Match said = Spoken().Match(text);
        string who = said.Groups["who"].Value.TrimEnd(':');
        if (!said.Success)
        {
            Fault($"\"{text}\" begins with nobody who says it; what happens is indented");
            return;
        }

        (string line, List<ScriptCue> cues) = ReadWords(said.Groups["text"].Value);
        if (line.Length == 0) Fault($"{who} says nothing; what people do is indented");
        if (line.Length > LongestLine) Fault($"{line.Length} letters are too many: two rows have {LongestLine}");
        // Comes after the length check, so the player counts as the 8 letters of the page, not the
        // 14 of the scene.
        line = line.Replace(Player, PlayerInScene, StringComparison.Ordinal);
        // A quoted name stands for somebody without a ScriptPerson, so it goes along as text with
        // no people. One known person who is no extra gets an empty name. Here this.line is the
        // number in the file, line the words.
        if (who.StartsWith('"')) steps.Add(new SpokenStep(this.line, [], false, who.Trim('"'), line, cues));
        else if (who == Everybody) steps.Add(new SpokenStep(this.line, [], true, Everybody, line, cues));
        else if (FindPeople(who) is { } people) steps.Add(new SpokenStep(this.line, people, false, people.Count > 1 || people[0].IsExtra ? who : "", line, cues));
    }

    /// <summary>Takes the brackets out of a line; each keeps its place between the letters.</summary>
    private (string Text, List<ScriptCue> Cues) ReadWords(string text)
    {
        var line = new StringBuilder();
        List<ScriptCue> cues = [];
        int from = 0;
        foreach (Match bracket in Bracket().Matches(text))
        {
            // Has to run before ReadCue, which takes the length so far as its place: "Oh (shy) no"
            // puts the cue at 3, before the "n".
            Append(text[from..bracket.Index]);
            if (ReadCue(bracket.Groups[1].Value, line.Length) is { } cue) cues.Add(cue);
            from = bracket.Index + bracket.Length;
        }

        Append(text[from..]);
        // The trim can leave a last cue past the end: "Bye (wave)" gives "Bye" with a cue at 4.
        return (line.ToString().TrimEnd(), cues);

        // Drops the second blank where a bracket stood between two.
        void Append(string part) => line.Append(line.Length == 0 || line[^1] == ' ' ? part.TrimStart() : part);
    }

    /// <summary>"shy", "smile nod", "Emrys surprise", "knock".</summary>
    private ScriptCue? ReadCue(string text, int at)
    {
        var cue = new ScriptCue(at);
        // Sounds and effects are looked up by the whole bracket, before it is split into words.
        if (words.FindSound(text) is { } sound) return cue with { Sound = sound };
        if (words.Effects.Contains(text)) return cue with { Effect = text };
        foreach (string word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // Order matters: "smile nod" looks for the nod that goes with "smile", "nod smile" for
            // one with no face.
            if (words.FindPerson(word) is { } person) cue = cue with { Person = person };
            else if (words.Faces.Contains(word)) cue = cue with { Face = word };
            else if (words.FindGesture(word, cue.Face) is { } gesture) cue = cue with { Gesture = gesture };
            else Fault($"nobody knows the face or gesture \"{word}\"; faces are {string.Join(", ", words.Faces)}; gestures {words.NamesOfGestures}");
        }

        // A person alone, with neither face nor gesture, makes no cue.
        return cue.IsOfPerson ? cue : null;
    }

    /// <summary>"Emrys", "Emrys &amp; Greta".</summary>
    private List<ScriptPerson>? FindPeople(string names)
    {
        List<ScriptPerson> people = [];
        foreach (string name in names.Split(" & "))
        {
            if (words.FindPerson(name) is { } person) people.Add(person);
            else Fault($"nobody is called \"{name}\"");
        }

        // Unknown names are reported and left out; a list that is returned has at least one
        // person, so callers may take the first.
        return people.Count > 0 ? people : null;
    }

    [GeneratedRegex("""^(?<who>"[^"]+"|\S+(?: & \S+)*)\s+(?<text>.+)$""", RegexOptions.ExplicitCapture)]
    private static partial Regex Spoken();

    [GeneratedRegex(@"\(([^)]*)\)")]
    private static partial Regex Bracket();
}
