/*
 * Checks how the size and density of the display set the size of the rendered picture, and how the
 * camera's angle makes up for a narrow window.
 */
namespace Velmo.Client.Tests;

public sealed class ScreenConfigTests : ClientTest
{
    [Theory]
    [InlineData(2400, 1080, 700, "1422 640", "1714 771")]
    [InlineData(2400, 1080, 480, "1750 787", "2400 1080")]
    [InlineData(2400, 1080, 160, "2400 1080", "2400 1080")]
    [InlineData(1024, 600, 400, "1092 640", "1024 600")]
    [InlineData(1024, 600, 250, "1024 600", "1024 600")]
    public void A_dense_display_gets_a_smaller_picture(int width, int height, float dpi, string low, string high)
    {
        // At 700 dpi the high quality scales by 500/700, from 2400 to 1714. The low one would
        // scale by half to a height of 540 and is held at 640.
        Game.Display.SetSize(width, height);
        Game.Display.Dpi = dpi;
        Assert.Equal(low, Say(LiveConfig.GetRenderTextureSize(MVQualityType.Default)));
        Assert.Equal(high, Say(LiveConfig.GetRenderTextureSize(MVQualityType.High)));

        static string Say(ScreenSize size) => $"{size.Width} {size.Height}";
    }

    [Theory]
    [InlineData(1440, 1080, 39.32f, 1.3333f)]
    [InlineData(1920, 1080, 30, 1)]
    [InlineData(2400, 1080, 30, 1)]
    public void A_narrow_window_keeps_the_width_of_the_view(int width, int height, float fieldOfView, float heightFactor)
    {
        // At 4:3 the tangent of half the angle grows by 4/3, from 30 to 39.32 degrees; from 16:9
        // on it stays 30.
        Game.Display.SetSize(width, height);
        Assert.Equal(fieldOfView, VelmoCameraAspect.CalculateVerticalFov(30), 0.01f);
        Assert.Equal(30, VelmoCameraAspect.CalculateInvertVerticalFov(fieldOfView), 0.01f);
        Assert.Equal(heightFactor, VelmoCameraAspect.HeightFactor, 0.001f);
    }
}
