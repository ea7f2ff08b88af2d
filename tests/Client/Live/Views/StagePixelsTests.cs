namespace Velmo.Client.Tests;

public class StagePixelsTests
{
    /// <param name="fixedTime">Milliseconds of a frame that have nothing to do with the picture.</param>
    /// <param name="fullTime">Milliseconds that the whole picture takes.</param>
    [Theory]
    [InlineData(2, 10, 1)]
    [InlineData(2, 25, 0.8f)]
    [InlineData(2, 60, 0.512f)]
    [InlineData(2, 400, 0.4f)]
    [InlineData(33, 0.5, 1)]
    public void The_stage_gets_as_many_pixels_as_leave_notes_in_time(double fixedTime, double fullTime, float expected)
    {
        var pixels = new StagePixels();
        for (int frame = 0; frame < 3600; frame++) pixels.Count((float)(fixedTime + fullTime * pixels.Share * pixels.Share) / 1000);
        Assert.Equal(expected, pixels.Share, 0.001f);
    }
}
