/*
 * Checks the arithmetic that fits a drawing into the shape of another window, and the size a
 * drawing gets in each display mode. Sizes are compared with a small tolerance because they come
 * from divisions.
 */
using Velmo.IllustViewer;

namespace Velmo.Client.Tests;

public class DrawingSizesTests
{
    /// <summary>
    /// The mask is the largest area of the wanted shape inside the drawing. For 1920x1080 in the
    /// shape 2400x1080 the width stays 1920 and the height becomes 1920 * 1080 / 2400 = 864.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 1920, 1080, 1920, 1080, 1)]
    [InlineData(2400, 1080, 1440, 1080, 1440, 1080, 1080 / 1440f)]
    [InlineData(1920, 1080, 2400, 1080, 1920, 864, 0.8f)]
    [InlineData(1920, 1440, 1920, 1080, 1920, 1080, 1)]
    [InlineData(1920, 1440, 1440, 1080, 1920, 1440, 1)]
    public void A_drawing_is_framed_as_in_another_window(float width, float height, float shapeX, float shapeY, float maskX, float maskY, float scale)
    {
        (Vector2 content, Vector2 shape) = (new(width, height), new(shapeX, shapeY));
        Assert.True(Vector2.Distance(new Vector2(maskX, maskY), DrawingSizes.MaskOf(content, shape)) < 0.01f);
        Assert.Equal(scale, DrawingSizes.ScaleOf(content, shape), 0.001f);
    }

    [Fact]
    public void A_card_fills_its_frame_and_a_story_keeps_its_pixels()
    {
        var square = new Vector2(1000, 1000);
        // The same square grows from 1000 to 1440 as a card and stays as it is in a story.
        Assert.True(Vector2.Distance(new Vector2(1440, 1440), DrawingSizes.SizeOf(square, DisplayMode.Card)) < 0.01f);
        Assert.Equal(square, DrawingSizes.SizeOf(square, DisplayMode.Scenario));
    }
}
