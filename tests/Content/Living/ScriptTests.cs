/*
 * Goes through all people and checks what they say and how their arms pass from one movement to
 * the next. The second test takes each ordered pair of movements, a movement followed by itself
 * included, and compares the arms held at the joints, by way of a link clip where the script has
 * one.
 */
using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Tests;

public sealed class ScriptTests
{
    [Fact]
    public void Everybody_has_four_lines_and_two_for_a_new_day_that_can_be_said()
    {
        foreach (Traits person in TraitsReader.All.Values)
        {
            SpokenLine[] lines = [.. SpokenLine.Of(PersonPage.Singers[person.Id])];
            Assert.True(lines.Count(line => !line.IsForNewDay) >= 4 && lines.Count(line => line.IsForNewDay) >= 2, $"{person.FullName} has too little to say");
            // The result is dropped: a line passes if Parse throws nothing.
            foreach (string syllable in lines.SelectMany(line => line.Call.Split(' '))) Syllable.Parse(syllable);
        }
    }

    [Fact]
    public void Whatever_comes_next_the_arms_are_never_exchanged_at_once()
    {
        foreach (int person in TraitsReader.All.Keys)
        {
            var script = new Script(person);
            Clip[] movements = [.. script.Movements];
            Dictionary<string, Clip> links = script.Links.ToDictionary(link => link.Name);
            foreach (Clip before in movements)
            {
                foreach (Clip after in movements)
                {
                    string held = ArmsAt(before, before.Length), next = ArmsAt(after, 0);
                    // With a link, the end of before must match the link's start, and the link's
                    // end the start of after. Joining the names checks both in one comparison.
                    if (links.TryGetValue($"{before.Name}_to_{after.Name}", out Clip? link)) (held, next) = (held + ArmsAt(link, link.Length), ArmsAt(link, 0) + next);
                    Assert.Equal(held, next);
                }
            }
        }

        // Single throws unless exactly one arms track is above 0.99, so no clip may begin or end
        // halfway through a change.
        static string ArmsAt(Clip clip, float time) =>
            clip.Tracks.Single(track => track.Property.StartsWith("PARAM_ARMS_", StringComparison.Ordinal) && track.Curves[0]!.At(time) > 0.99f).Property;
    }
}
