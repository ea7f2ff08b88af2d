/*
 * Tests the text form of animation clips: ClipFile must read each part of a sample, give the same
 * clip after writing and reading, and refuse damaged lines with a FormatException.
 */
using System.Text;

namespace Velmo.Engine.Tests.Animation;

public class ClipFileTests
{
    private const string Nod = """
        length 1.1 loops
        Puppet.HeadY 0:0 0.12:7 1.1:0
        window/title/Transform.LocalScale 0:1:2:3 1:2 | - | 0:5:hold
        mark 0.25 OnPlaySE se_stamp of wood
        mark 1 OnEnd
        """;

    [Fact]
    public void A_clip_is_read_as_it_was_written()
    {
        Clip clip = ClipFile.Read("nod", Encoding.UTF8.GetBytes(Nod));
        Assert.Equal(("nod", 1.1f, true), (clip.Name, clip.Length, clip.Loops));
        // A track without a slash has an empty path.
        Assert.Equal(("", "Puppet", "HeadY"), (clip.Tracks[0].Path, clip.Tracks[0].Component, clip.Tracks[0].Property));
        Assert.Equal(("window/title", "Transform", "LocalScale"), (clip.Tracks[1].Path, clip.Tracks[1].Component, clip.Tracks[1].Property));
        // A "-" between the bars leaves that curve out but keeps its place.
        Assert.Null(clip.Tracks[1].Curves[1]);
        Assert.Equal([new ClipEvent(0.25f, "OnPlaySE", "se_stamp of wood"), new ClipEvent(1, "OnEnd")], clip.Events);

        Clip again = ClipFile.Read("nod", ClipFile.Write(clip));
        // Compares the movement itself, in small steps and a little beyond the length of 1.1.
        for (float time = 0; time < 1.2f; time += 0.01f) Assert.Equal(clip.Tracks[0].Curves[0]!.At(time), again.Tracks[0].Curves[0]!.At(time), 4);
        Assert.Equal(ClipFile.Write(clip), ClipFile.Write(again));
    }

    /// <summary>
    /// Each text has one defect, such as a missing length or a mark without an operation. Parsing
    /// 1e999 as a float gives infinity instead of failing, so such values need a check of their
    /// own, like NaN.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("Puppet.HeadY 0:0")]
    [InlineData("length NaN")]
    [InlineData("length 1\nPuppet.HeadY 0:NaN")]
    [InlineData("length 1\nPuppet.HeadY 0:1e999")]
    [InlineData("length 1\nHeadY 0:1")]
    [InlineData("length 1\nPuppet.HeadY")]
    [InlineData("length 1\nmark 2")]
    public void A_damaged_line_is_refused(string text) => Assert.Throws<FormatException>(() => ClipFile.Read("nod", Encoding.UTF8.GetBytes(text)));
}
