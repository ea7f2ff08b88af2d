/*
 * Builds people as solid models and checks their skirts. One test measures, height by height,
 * whether cloth lies farther out than skin around the thighs; the other lifts a thigh in the rig
 * and reads how far the skirt turned with it.
 */
using Velmo.Content.Drawing;
using Velmo.Content.Solid;

namespace Velmo.Content.Tests;

public sealed class SolidPersonTests
{
    public static TheoryData<int> InSkirts =>
        [.. TraitsReader.All.Values.Where(static person => person.Outfits["stage"].Find("skirt") is not null).Select(static person => person.Id).Order()];

    /// <summary>Everybody dances, and many are in their teens.</summary>
    [Theory]
    [MemberData(nameof(InSkirts))]
    public void Under_a_skirt_thighs_are_covered(int id)
    {
        Traits person = TraitsReader.All[id];
        using var solid = SolidPerson.Build(person);
        var body = new Content.Solid.Body(person);
        int[] thighs = [solid.Clothes.Skeleton["thigh.left"], solid.Clothes.Skeleton["thigh.right"]];
        for (float height = body.Knee + 9; height < body.Hip - 6; height += 6)
            Assert.True(Widest(height, isSkin: false) > Widest(height, isSkin: true) + 0.2f, $"at {height:0} cm");

        // The greatest distance from the leg's axis among corners within 5 cm of the height whose
        // first bone is a thigh. Without any corner it is 0, so a height with no cloth fails.
        float Widest(float height, bool isSkin) => solid.Clothes.Corners
            .Where(corner => MathF.Abs(corner.Place.Y - height) < 5 && (corner.Stuff == Stuff.Skin) == isSkin && thighs.Contains(corner.Hold.ToWeights().Bone0))
            .Select(corner => Vector3.Distance(corner.Place, body.Leg(corner.Place.X > 0 ? 1 : -1, corner.Place.Y))).DefaultIfEmpty().Max();
    }

    /// <summary>Its hem ends above the knee that would push a longer one.</summary>
    [Fact]
    public void A_short_skirt_gives_way_to_a_thigh()
    {
        using var person = SolidPerson.Build(TraitsReader.All[2]);
        Rig rig = DanceCheck.BodyOf(person).Rig;
        rig.Relax();
        foreach (string joint in (string[])["thigh.left", "shin.left", "foot.left"]) rig.Pose(rig.Find(joint), Rig.Turn(joint == "thigh.left" ? -30 : 0, 0, 0));
        // Comes after the leg has its pose, as the skirt is to give way to it.
        rig.PoseSkirt();
        // W is the cosine of half the angle: 0.966 gives 30 degrees. The sign is dropped because a
        // quaternion and its negative are the same turn.
        float rise = float.RadiansToDegrees(2 * MathF.Acos(MathF.Abs(rig.Turns[rig.Find("skirt1")].W)));
        Assert.InRange(rise, 12, Rig.HighestHem);
    }
}
