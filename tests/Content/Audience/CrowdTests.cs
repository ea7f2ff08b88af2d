/*
 * Checks the audience in front of the stage: its clips must come in matching pairs, and its models
 * must stay cheap enough to draw in thousands. The models are read back from the generated files,
 * and their triangles are weighed for two views of the crowd.
 */
using Velmo.Content.Solid;
using Velmo.Engine;

namespace Velmo.Content.Tests;

public class CrowdTests
{
    [Fact]
    public void Whoever_claps_sees_their_own_hands_do_so()
    {
        string[] clips = [.. AudienceMotions.Clips().Select(static clip => clip.Name)];
        // The pair is found by name: a clip that begins with avatar_motion needs one with "own" in
        // place of "avatar" and the same ending.
        Assert.All(clips.Where(static name => name.StartsWith("avatar_motion", StringComparison.Ordinal)), name => Assert.Contains(name.Replace("avatar", "own", StringComparison.Ordinal), clips));
    }

    /// <summary>From the stage one sees nearly all of them, from the steps at the side half, and some of these closely, with a line around them.</summary>
    [Theory]
    [InlineData(3000, 0)]
    [InlineData(1400, 160)]
    public void Three_thousand_are_no_more_than_a_million_triangles(int far, int near)
    {
        // Mesh.Triangles holds three corners for each triangle, hence the division. The sizes are
        // kept under the file name without its extension, which the sums below ask for.
        Dictionary<string, int> sizes = AudienceFiles.Crowd().Where(static it => it.File.EndsWith(ModelFile.Extension, StringComparison.Ordinal))
            .ToDictionary(static it => it.File[..^ModelFile.Extension.Length], static it => ModelFile.Read(it.File, it.Data).Nodes.SelectMany(static node => node.Parts).Sum(static part => part.Mesh.Triangles.Length) / 3);
        double thing = Average(static name => name.StartsWith("avatar", StringComparison.Ordinal) && !name.EndsWith("far", StringComparison.Ordinal));
        double farThing = Average(static name => name.EndsWith("_far", StringComparison.Ordinal));
        const double dressed = 0.5, glow = 4;
        // Half the people are counted as wearing a thing of average size. Near figures count twice
        // because of the line around them. With 3000 far people, each may cost 333 triangles at
        // most, four of them for the glow.
        double all = far * (sizes["far"] + dressed * farThing + glow) + near * (2 * (sizes["figure"] + dressed * thing) + sizes["lights"] + glow);
        Assert.True(all < 1_000_000, $"{all:0} triangles: {string.Join(", ", sizes)}");

        double Average(Func<string, bool> which) => sizes.Where(it => which(it.Key)).Average(static it => it.Value);
    }
}
