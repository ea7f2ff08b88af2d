/*
 * Tests a slider on a track from -200 to 200, where one unit of the value is 4 pixels. Scripts
 * press and drag, and the value, the handle and the fill must agree afterwards; the second test
 * sets values directly and counts the messages.
 */
namespace Velmo.Engine.Tests.Controls;

public class SliderTests : ControlTest
{
    private readonly Slider slider;

    /// <summary>A track of 400 with a handle of 40, for the numbers 0 to 100.</summary>
    public SliderTests()
    {
        SceneObject track = Add(Root, "track", new Rect(-200, -20, 400, 40));
        slider = track.AddComponent<Slider>();
        slider.Value = 50;
        slider.MaxValue = 100;
        slider.Handle = (RectTransform)Add(track, "handle", new Rect(-20, -20, 40, 40)).Transform;
        slider.Fill = (RectTransform)Add(track, "fill", default).Transform;
    }

    /// <summary>
    /// A press beside the handle jumps there: (101 + 200) / 400 gives 75.25, or 75 in whole
    /// numbers. A handle taken at 15 keeps that distance, even after a trip past the end: 115 - 15
    /// = 100 pixels are 25 more than 50.
    /// </summary>
    [Theory]
    [InlineData(SlideDirection.LeftToRight, false, "press 101 0, release", 75.25f)]
    [InlineData(SlideDirection.LeftToRight, true, "press 101 0, release", 75)]
    [InlineData(SlideDirection.RightToLeft, true, "press 100 0, release", 25)]
    // Taken at its edge, the handle does not jump; it follows the slightest movement and stops at the end.
    [InlineData(SlideDirection.LeftToRight, false, "press 15 0", 50)]
    [InlineData(SlideDirection.LeftToRight, false, "press 15 0, move 19 90", 51)]
    [InlineData(SlideDirection.LeftToRight, false, "press 15 0, move 900 0, move 115 0", 75)]
    [InlineData(SlideDirection.LeftToRight, false, "press 15 0, move 900 0", 100)]
    public void The_value_follows_the_finger(SlideDirection direction, bool isWhole, string script, float expected)
    {
        (slider.Direction, slider.WholeNumbers) = (direction, isWhole);
        Do(script);
        Assert.Equal(expected, slider.Value, 0.01f);
        float share = direction == SlideDirection.RightToLeft ? 1 - expected / 100 : expected / 100;
        Assert.Equal(share * 400 - 200, slider.Handle!.LocalPosition.X, 0.1f);
        // The fill grows with the value in either direction, while the handle's place is mirrored.
        Assert.Equal(expected * 4, slider.Fill!.Size.X, 0.1f);
    }

    [Fact]
    public void Only_a_new_value_is_told()
    {
        List<float> told = [];
        slider.OnValueChanged.Add(told.Add);
        slider.WholeNumbers = true;
        // Rounds to the 50 it already has, so nothing is told. 130 is cut to 100 and told, 200 is
        // cut to the same 100 and is not, and the lower maximum pulls the value down to 80.
        slider.Value = 50.2f;
        slider.Value = 130;
        slider.Value = 200;
        slider.MaxValue = 80;
        Assert.Equal([100, 80], told);
    }
}
