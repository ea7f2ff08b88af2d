/*
 * Compares the curves from EasingUtils.Get with known values at a quarter and three quarters of
 * the way, and checks that each starts at 0 and ends at 1.
 */
using Kt.Easing;

namespace Velmo.Client.Tests;

public class EasingTests
{
    /// <summary>
    /// For Quad, easing in gives 0.25² = 0.0625 and easing out 1 - 0.75² = 0.4375. The combined
    /// curve gives 2 × 0.0625 = 0.125 in its first half. The undefined function 9 falls back to the
    /// straight line.
    /// </summary>
    [Theory]
    [InlineData(EasingFunction.Liner, 0.25f, 0.25f, 0.25f, 0.75f)]
    [InlineData(EasingFunction.Sign, 0.0761205f, 0.3826834f, 0.1464466f, 0.8535534f)]
    [InlineData(EasingFunction.Quad, 0.0625f, 0.4375f, 0.125f, 0.875f)]
    [InlineData(EasingFunction.Cubic, 0.015625f, 0.578125f, 0.0625f, 0.9375f)]
    [InlineData(EasingFunction.Quart, 0.00390625f, 0.68359375f, 0.03125f, 0.96875f)]
    [InlineData(EasingFunction.Quint, 0.0009765625f, 0.7626953125f, 0.015625f, 0.984375f)]
    [InlineData((EasingFunction)9, 0.25f, 0.25f, 0.25f, 0.75f)]
    public void Each_curve_goes_its_way_from_0_to_1(EasingFunction function, float easeIn, float easeOut, float firstHalf, float secondHalf)
    {
        Assert.Equal(easeIn, EasingUtils.Get(function, EasingMode.EaseIn)(0.25f), 1e-6f);
        Assert.Equal(easeOut, EasingUtils.Get(function, EasingMode.EaseOut)(0.25f), 1e-6f);
        // Leaving out the mode and passing the undefined mode 7 both give the curve that eases in
        // and out.
        Assert.Equal(firstHalf, EasingUtils.Get(function)(0.25f), 1e-6f);
        Assert.Equal(secondHalf, EasingUtils.Get(function, (EasingMode)7)(0.75f), 1e-6f);
        Assert.All(Enum.GetValues<EasingMode>(), mode =>
        {
            Assert.Equal(0, EasingUtils.Get(function, mode)(0), 1e-6f);
            Assert.Equal(1, EasingUtils.Get(function, mode)(1), 1e-6f);
        });
    }
}
