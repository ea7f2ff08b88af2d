/*
 * Reads one direction, such as "Emrys enters left quickly", into an ActStep. ReadPeople splits off
 * who acts, takes a bracket as the cue, then goes through the remaining words, which set the act,
 * the manner and the target between them. The act passed in holds until a word changes it. A false
 * result means that the first word names nobody; true also covers directions that ended in a
 * fault.
 */
using System.Text.RegularExpressions;

namespace Velmo;

/// <content>What people do between the lines.</content>
public sealed partial class ScriptReader
{
    /// <returns>Whether the direction is about people.</returns>
    private bool ReadPeople(string part, ScriptAct act)
    {
        Match doing = Doing().Match(part);
        string who = doing.Groups["who"].Value;
        bool isAll = who == "all";
        // Names joined by " & " are taken for people at once, and FindPeople reports the unknown
        // ones. A single unknown word is a fault only for an entrance; otherwise it goes back to
        // the caller without one.
        if (!isAll && !who.Contains(" & ", StringComparison.Ordinal) && words.FindPerson(who) is null)
        {
            if (act != ScriptAct.Enter) return false;
            Fault($"nobody is called \"{who}\"");
            return true;
        }

        IReadOnlyList<ScriptPerson> people = isAll ? [] : FindPeople(who) ?? [];
        var manner = new ScriptManner();
        string rest = doing.Groups["rest"].Value;
        // The bracket has to go before the split, or its words would be taken for deeds and
        // refused.
        if (Bracket().Match(rest) is { Success: true } bracket)
        {
            manner = manner with { Cue = ReadCue(bracket.Groups[1].Value, 0) };
            rest = rest.Remove(bracket.Index, bracket.Length);
        }

        ScriptPerson? target = null;
        string[] deeds = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < deeds.Length; i++)
        {
            // Empty after the last word, so that "turns" alone matches no case and ends in the
            // fault below.
            string deed = deeds[i], next = deeds.ElementAtOrDefault(i + 1) ?? "";
            switch (deed)
            {
                case "enters" or "enter": act = ScriptAct.Enter; break;
                case "leaves" or "leave": act = ScriptAct.Leave; break;
                case "moves" or "move": act = ScriptAct.Move; break;
                case "shakes" or "shake": act = ScriptAct.Shake; break;
                case "hologram": act = ScriptAct.Hologram; break;
                // Moving i on skips "away", which is no deed by itself.
                case "turns" or "turn" when next == "away": (act, i) = (ScriptAct.TurnAway, i + 1); break;
                // Needs a third word: "looks at" with nobody after it falls through to the fault.
                // An unknown name leaves the target null.
                case "looks" or "look" when next == "at" && i + 2 < deeds.Length:
                    (act, target, i) = (ScriptAct.LookAt, FindPeople(deeds[i + 2])?[0], i + 2);
                    break;
                // Leaves i alone, so the next round reads "left" or "right" as the side.
                case "looks" or "look" when next is "left" or "right": act = ScriptAct.LookAt; break;
                // Becomes an act of its own only from Show: "enters wears stage" stays an
                // entrance, with the clothes in its manner.
                case "wears" or "wear": (act, manner, i) = (act == ScriptAct.Show ? ScriptAct.Wear : act, manner with { Clothes = ReadClothes(people, next) }, i + 1); break;
                case "left": manner = manner with { Side = ScenarioCharacterLayout.Side.Left }; break;
                case "middle": manner = manner with { Side = ScenarioCharacterLayout.Side.Center }; break;
                case "right": manner = manner with { Side = ScenarioCharacterLayout.Side.Right }; break;
                case "quickly" or "hard": manner = manner with { Speed = ScenarioSnippetCharacterLayout.LayoutMoveSpeedType.Fast }; break;
                case "slowly" or "softly": manner = manner with { Speed = ScenarioSnippetCharacterLayout.LayoutMoveSpeedType.Slow }; break;
                default:
                    // One unknown word drops the whole direction, even if the words before it were
                    // understood.
                    Fault($"nobody can do \"{deed}\"; they enter, leave, move, look at, turn away, shake and wear something, or show (a face)");
                    return true;
            }
        }

        // A look with neither target nor side, as after "looks at" and an unknown name, adds no
        // step.
        if (act == ScriptAct.Show && manner.Cue is null) Fault($"{who} does nothing here");
        else if (act != ScriptAct.LookAt || target is not null || manner.Side != ScenarioCharacterLayout.Side.None) steps.Add(new ActStep(line, people, act, manner, target));
        return true;
    }

    /// <returns>Empty for what they wear by day.</returns>
    private string ReadClothes(IReadOnlyList<ScriptPerson> people, string name)
    {
        // ModelIn takes the empty name for the plain asset.
        if (name == "day") return "";
        foreach (ScriptPerson person in people.Where(person => !person.Clothes.Contains(name))) Fault($"{person.Name} has no clothes \"{name}\"");
        return name;
    }

    /// <summary>
    /// Unlike a spoken line, the rest may be empty, so a bare name still matches.
    /// </summary>
    [GeneratedRegex(@"^(?<who>\S+(?: & \S+)*)\s*(?<rest>.*)$", RegexOptions.ExplicitCapture)]
    private static partial Regex Doing();
}
