/*
 * Checks how a person gets from one motion to the next: which motions play, how long they blend,
 * how names divide into categories and which blend rule is found. Short words stand for the clips
 * of the paper person; NameOf translates them, and Ends holds the head angle by which a clip is
 * recognised. Actor builds the person with its motions set up in advance or on demand.
 */
namespace Velmo.Client.Tests;

public class ActingTests : Model2DTest
{
    /// <summary>Motions as they are asked for, with frames in between; then what has played. 1, 2: one category; 3: another one; 4: a third; n: none.</summary>
    [Theory]
    [InlineData("1", "1")]
    [InlineData("1 60 2", "1 2")]
    [InlineData("1 60 3", "1 1>3 3")]
    [InlineData("1 60 4", "1 4")] // No link leads there.
    [InlineData("n 60 3", "n 3")]
    [InlineData("1 60 3 10 1", "1 1>3 1")] // The link comes to its end first.
    [InlineData("1 60 3 10 3", "1 1>3 3")]
    [InlineData("1 60 3 10 4", "1 1>3 4")]
    [InlineData("1 60 x 10 3", "1 1>3 3")] // One that nobody has.
    public void From_one_category_to_another_leads_a_link(string asked, string played)
    {
        // Both ways of setting up motions must play the same sequence; they differ only in the
        // errors counted below.
        foreach (bool all in (bool[])[true, false])
        {
            ScenarioModel person = Actor(all);
            List<string> seen = [];
            // The 200 frames at the end give the last link and the motion behind it time to play.
            foreach (string word in $"{asked} 200".Split(' '))
            {
                // Only numbers above 9 are frames. Smaller ones name motions, so "1 60 3" is
                // motion 1, 60 frames, motion 3.
                if (int.TryParse(word, out int frames) && frames > 9)
                {
                    for (int i = 0; i < frames; i++)
                    {
                        Step();
                        // Only changes are noted, so a motion appears once however many frames it
                        // lasts.
                        if (seen.LastOrDefault() != person.CurrentMotionName) seen.Add(person.CurrentMotionName);
                    }
                }
                else
                {
                    person.ChangeMotion(NameOf(word));
                }
            }

            Assert.Equal(played.Split(' ').Select(NameOf), seen);
            // A motion nobody has is an error only where motions are fetched on demand.
            if (asked.Contains('x')) Assert.Equal(all ? 0 : 1, TakeErrors().Length);
            person.Destroy(immediate: true);
        }
    }

    [Theory]
    [InlineData("1", "2", 0, 0.125)]
    [InlineData("1", "1>3", 0.8, 0.125)]
    [InlineData("n", "n2", 1, 0.125)]
    [InlineData("1", "4", 0.25, 0.25)]
    [InlineData("2", "n", 0, 0)]
    public void Within_a_category_motions_blend_within_an_eighth_of_a_second(string from, string to, float asked, float seconds)
    {
        ScenarioModel person = Actor(all: false);
        person.ChangeMotionForce(NameOf(from), 0);
        Step(10);
        person.ChangeMotionForce(NameOf(to), asked);
        // Read after the request but before the next frame, so it is still the old pose.
        float start = Value(person, "PARAM_HEAD_X"), end = Ends[to];
        Step(1, 0.05);
        // From 1 to 2 the blend takes 0.125 s although 0 was asked for: after 0.05 s it is 0.4 of
        // the way, at 1.4. From 1 to 4 the categories differ and the 0.25 s asked for stand: 0.2
        // of the way, at 1.6.
        float expected = float.Lerp(start, end, seconds == 0 ? 1 : 0.05f / seconds);
        Assert.Equal(expected, Value(person, "PARAM_HEAD_X"), 1);
        // Longer than the longest blend in the table, so the new motion must now count alone.
        Step(1, 0.3);
        Assert.Equal(end, Value(person, "PARAM_HEAD_X"), 3);
    }

    /// <summary>
    /// A category has three parts joined by dashes and ends at the first underscore. A link needs a
    /// whole category behind "_to_" as well: "w-hips" has only two parts, so that name is no link
    /// and has no last category.
    /// </summary>
    [Theory]
    [InlineData("m-wave-joy01", "m-wave-joy01", "m-wave-joy01", false)]
    [InlineData("m-wave-joy01_f", "m-wave-joy01", "", false)]
    [InlineData("m-wave-joy_to_w-hips-proud2", "m-wave-joy", "w-hips-proud2", true)]
    [InlineData("m-wave-joy_to_w-hips", "m-wave-joy", "", false)]
    [InlineData("nod", "", "", false)]
    [InlineData(null, "", "", false)]
    public void Names_tell_the_category(string? name, string first, string last, bool isLink) =>
        Assert.Equal(
            (first, last, isLink),
            (ScenarioModel.GetCategoryName(name), ScenarioModel.GetLastCategoryName(name), name is not null && ScenarioModel.IsLinkMotion(name)));

    [Fact]
    public void Of_two_rules_for_the_same_change_the_later_one_counts()
    {
        // Must be written before Actor loads the model, since the rules come from this record.
        PaperPerson.Record(new Model2DBuildModelData
        {
            ModelFileName = "paper.puppet",
            CategoryRules =
            [
                new() { CagegoryFrom = "a", CagegoryTo = "b" },
                new() { CagegoryFrom = "a", CagegoryTo = "b", NoLinkBlendRule = Model2DCategoryBlendExtentionRule.BlendType.Direct },
            ],
        });
        ScenarioModel person = Actor(all: false);
        Assert.Equal(Model2DCategoryBlendExtentionRule.BlendType.Direct, person.GetCategoryBlendRule("a", "b")!.NoLinkBlendRule);
        Assert.Null(person.GetCategoryBlendRule("a", "c"));
        // A rule holds for one direction only.
        Assert.Null(person.GetCategoryBlendRule("b", "a"));
    }

    /// <summary>
    /// These are the head angles that PaperPerson writes into the clips, so both must change
    /// together. A new goal in the table above needs an entry here, or the lookup throws.
    /// </summary>
    private static readonly Dictionary<string, float> Ends = new() { ["2"] = 2, ["1>3"] = 5, ["n2"] = 7, ["4"] = 4, ["n"] = 6 };

    /// <summary>
    /// Any unknown word becomes a motion that does not exist, which x relies on; a typing error in
    /// a table would do the same.
    /// </summary>
    private static string NameOf(string word) => word switch
    {
        "1" => "m-one-pose_a", "2" => "m-one-pose_b", "3" => "m-two-pose_a", "4" => "m-three-pose_a", "1>3" => "m-one-pose_to_m-two-pose",
        "n" => "nod", "n2" => "f_joy", _ => "nobody",
    };

    private ScenarioModel Actor(bool all)
    {
        ScenarioModel person = Make<ScenarioModel>();
        if (all) person.SetupMotion(Manager.GetModelLoader("paper"), Motions(all));
        else person.SetupMotionOnDemand(Manager.GetModelLoader("paper"), Motions(all));
        person.IsRender = true;
        return person;
    }
}
