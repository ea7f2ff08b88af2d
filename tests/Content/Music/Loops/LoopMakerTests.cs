using Velmo.Content.Music;

namespace Velmo.Content.Tests.Music;

public class LoopMakerTests
{
    [Fact]
    public void Music_of_the_areas_keeps_its_beat_and_has_no_seam()
    {
        SongPage page = SongReader.ReadLoops().Single(page => page.Name == "BGM_AREA");
        string form = page.Text.Split('\n').Single(line => line.StartsWith("form:", StringComparison.Ordinal));
        StereoSound loop = LoopMaker.Make(SongReader.Read(page.Name, page.Text.Replace(form, "form: chorus:4")));

        const int framesPerBeat = 18_000;
        Assert.Equal(0, loop.Length % (4 * framesPerBeat));
        Assert.True(StepAt(loop.Left, 0) <= LargestStep(loop.Left));
        Assert.True(StepAt(loop.Right, 0) <= LargestStep(loop.Right));
    }

    /// <summary>How far a sample lies from the line through the two before it.</summary>
    private static float StepAt(float[] samples, int i)
    {
        int last = samples.Length;
        return Math.Abs(samples[i] - 2 * samples[(i - 1 + last) % last] + samples[(i - 2 + last) % last]);
    }

    /// <summary>In the 50 ms before the end: a click would stand out from them.</summary>
    private static float LargestStep(float[] samples) => Enumerable.Range(samples.Length - 2400, 2400).Max(i => StepAt(samples, i));
}
