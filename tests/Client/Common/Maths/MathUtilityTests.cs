/*
 * Checks wrapping into a range, weighted draws and the conversion of camera angles between screen
 * shapes.
 */
namespace Velmo.Client.Tests;

public class MathUtilityTests
{
    /// <summary>
    /// The upper bound is excluded: 5 in 0 to 5 gives 0, and -6 gives 4 after adding 5 twice. An
    /// empty range returns the value unchanged.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 5, 0)]
    [InlineData(-5, 0, 5, 0)]
    [InlineData(-6, 0, 5, 4)]
    [InlineData(7, 0, 5, 2)]
    [InlineData(-1, 2, 5, 2)]
    [InlineData(7, 3, 3, 7)]
    public void Wraps_a_number_into_its_range(int value, int min, int max, int expected)
    {
        Assert.Equal(expected, MathUtility.Wrap(value, min, max));
        Assert.Equal(expected, MathUtility.Wrap((float)value, min, max));
    }

    [Theory]
    [InlineData(new[] { 0, 0 }, -1)]
    [InlineData(new int[0], -1)]
    [InlineData(new[] { 0, 3 }, 1)]
    [InlineData(new[] { 1 }, 0)]
    public void Draws_only_what_has_weight(int[] weights, int expected)
    {
        // The draw is random, so one lucky result would prove little.
        for (int i = 0; i < 20; i++) Assert.Equal(expected, MathUtility.GetRandomIndex(weights));
    }

    [Fact]
    public void Keeps_the_width_of_a_view_on_other_screens()
    {
        float vertical = CameraAspectUtility.CalculateFOV(40, 16 / 9f, 4 / 3f);

        Assert.Equal(
            CameraAspectUtility.CalculateVertical2HorizontalFOV(40, 16 / 9f), CameraAspectUtility.CalculateVertical2HorizontalFOV(vertical, 4 / 3f), 0.001f);
        // 2 × atan(tan 20° × (16/9) / (4/3)) is about 51.77°.
        Assert.Equal(51.77f, vertical, 0.01f);
    }
}
