/*
 * Checks that constraints move a guitar after their sources when the game steps. ParentConstraint
 * carries over place and turn with offsets, RotationConstraint only a blend of turns. Both objects
 * are made anew for each test and begin without a turn at the origin.
 */
namespace Velmo.Engine.Tests;

public sealed class ConstraintTests : GameTest
{
    private readonly SceneObject hand, guitar;

    public ConstraintTests() => (hand, guitar) = (new SceneObject("Hand"), new SceneObject("Guitar"));

    [Fact]
    public void What_is_held_goes_and_turns_with_the_hand()
    {
        // The hand's scale must not stretch the offset: it would put the guitar at X = 4.2.
        hand.Transform.LocalScale = new Vector3(1.6f);
        guitar.AddComponent<ParentConstraint>().Sources.Add(new ConstraintSource
        {
            Transform = hand.Transform, TranslationOffset = new Vector3(0, 0, 2), RotationOffset = new Vector3(0, 0, 45),
        });
        hand.Transform.LocalPosition = new Vector3(1, 0, 0);
        hand.Transform.LocalEulerAngles = new Vector3(0, 90, 0);
        Step();
        // A quarter turn about Y takes the offset (0, 0, 2) to (2, 0, 0), and the hand stands at X
        // = 1.
        AssertNear(new Vector3(3, 0, 0), guitar.Transform.Position);
        AssertNear(new Vector3(0, 90, 45), guitar.Transform.EulerAngles);

        // With its only source gone the guitar stays where it was.
        hand.DestroyImmediate();
        Step();
        AssertNear(new Vector3(3, 0, 0), guitar.Transform.Position);
    }

    /// <summary>
    /// Equal sources of 0 and 90 degrees give 45. A constraint of half weight goes half the way
    /// from the guitar's own 0 to 90, and sources without weight leave it at 0.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1, 45)]
    [InlineData(0, 1, 1, 90)]
    [InlineData(0, 1, 0.5f, 45)]
    [InlineData(0, 0, 1, 0)]
    public void A_turn_lies_between_those_of_its_sources(float first, float second, float weight, float expected)
    {
        var other = new SceneObject("Other");
        other.Transform.LocalEulerAngles = new Vector3(0, 90, 0);
        other.Transform.LocalPosition = Vector3.One;
        var constraint = guitar.AddComponent<RotationConstraint>();
        constraint.Weight = weight;
        constraint.Sources.Add(new ConstraintSource { Transform = hand.Transform, Weight = first });
        constraint.Sources.Add(new ConstraintSource { Transform = other.Transform, Weight = second });
        // Several steps show that the blend starts from the guitar's own turn: from the last
        // result, half weight would give 45, 67.5 and 78.75.
        Step(3);
        AssertNear(new Vector3(0, expected, 0), guitar.Transform.EulerAngles);
        Assert.Equal(default, guitar.Transform.Position);
    }

    private static void AssertNear(Vector3 expected, Vector3 found) =>
        Assert.True(Vector3.Distance(expected, found) < 0.01f, $"{expected} was expected, {found} found");
}
