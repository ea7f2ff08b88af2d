/*
 * Checks the drawn people: that bodies hold together, that arms keep their length, that outlines
 * differ, and that faults on a person's page are named. The tests of shape draw through Silhouette
 * and measure its covered pixels, while the test of arms reads the joints of a Body without
 * drawing. Poses.All supplies the poses, so a new one is covered at once.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Tests;

public sealed class FigureTests
{
    /// <summary>Sleeves, bare arms, capes and coats join limbs in different ways.</summary>
    [Theory]
    [InlineData(1, "day")]
    [InlineData(5, "stage")]
    [InlineData(8, "day")]
    [InlineData(16, "day")]
    [InlineData(22, "day")]
    public void In_every_pose_all_parts_of_a_body_hang_together(int person, string outfit)
    {
        foreach ((string name, Pose pose) in Poses.All)
        {
            // People with an even number take the mirrored pose, so the five cases cover both
            // sides.
            float loose = new Silhouette(TraitsReader.All[person], outfit, person % 2 == 0 ? pose.Mirrored() : pose).LooseShare();
            // The limit is 0.4 percent of the covered pixels, which leaves room for a few stray
            // ones at the edges.
            Assert.True(loose < 0.004f, $"{loose:P1} of {TraitsReader.All[person].FullName} floats beside the body in the pose \"{name}\"");
        }
    }

    /// <summary>An arm that points at the viewer looks shorter, never much longer.</summary>
    [Fact]
    public void A_pose_that_names_an_elbow_stretches_no_arm()
    {
        const float Longest = 66;
        foreach ((string name, Pose pose) in Poses.All)
        {
            var body = new Body(TraitsReader.All[1].Build, pose);
            foreach (Joints arm in new[] { body.LeftArm, body.RightArm })
            {
                float upper = Vector2.Distance(arm.Root, arm.Bend), lower = Vector2.Distance(arm.Bend, arm.End);
                Assert.True(upper < Longest && lower < Longest, $"The pose \"{name}\" has arms of {upper:0} and {lower:0}");
            }
        }
    }

    [Fact]
    public void Black_silhouettes_alone_tell_everyone_apart()
    {
        (Traits Person, Silhouette Shape)[] people = [.. TraitsReader.All.Values.Select(person => (person, new Silhouette(person, "day", Poses.Of(person.Stance))))];
        Assert.Equal(Enumerable.Range(1, 26), people.Select(each => each.Person.Id).Order());

        // Each pair is compared once, which makes 325 comparisons for 26 people.
        for (int i = 0; i < people.Length; i++)
        {
            for (int j = 0; j < i; j++)
            {
                float difference = people[i].Shape.DifferenceTo(people[j].Shape);
                Assert.True(difference > 0.2f, $"{people[i].Person.FullName} and {people[j].Person.FullName} differ by {difference:P0} only");
            }
        }
    }

    [Theory]
    [InlineData("hair #12345 tips #ffffff", "#12345")]
    [InlineData("hair #123456 sides long", "long")]
    [InlineData("stance flying", "flying")]
    [InlineData("stage trousers #f6f4fb lenght 84", "lenght")]
    [InlineData("walk wait lookout lats 5.4", "lats")]
    [InlineData("trunk trun 14", "trun")]
    [InlineData("hari #123456", "hari")]
    public void A_wrong_word_on_a_page_is_named(string line, string word)
    {
        string page = EmbeddedText.Read("people/01.txt"), key = line.Split(' ')[0];
        // Lines with the same first word are removed before the new one is added, so the fault is
        // the wrong word and not a repeated line. "hari" matches no line, so there the page only
        // grows.
        page = string.Join('\n', page.Split('\n').Where(old => !old.StartsWith($"{key} ", StringComparison.Ordinal)).Append(line));

        var error = Assert.Throws<InvalidDataException>(() => PersonChecks.Check(page));
        Assert.Contains(word, error.Message);
    }
}
