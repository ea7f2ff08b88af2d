/*
 * Plays flicks frame by frame and checks which movements count. A touch must first begin on the
 * note; a later movement is then judged by its speed and direction, and the result is read from
 * View after further frames.
 */
using static Velmo.Engine.TouchPhase;
using static Velmo.NoteResult;

namespace Velmo.Client.Tests;

/// <summary>A flick at 2 s on lane 0. Movements are centimetres in a sixtieth of a second; 0.4 is enough.</summary>
public sealed class FlickNoteTests : LiveTest
{
    [Theory]
    [InlineData(1, 0, 0.41f, JustPerfect)]
    [InlineData(1, 0, 0.4f, Miss)]
    [InlineData(1, 0, -0.5f, JustPerfect)]
    [InlineData(3, -0.5f, 0, JustPerfect)]
    [InlineData(3, -0.5f, 0.5f, JustPerfect)]
    [InlineData(3, 0.5f, 0, Great)]
    [InlineData(4, 0.5f, -0.4f, JustPerfect)]
    [InlineData(4, -0.5f, 0, Great)]
    public void A_flick_needs_speed_and_its_direction(int mark, float x, float y, NoteResult result)
    {
        // Marks 3 and 4 ask for left and right. A fast movement the wrong way still gives Great.
        Start($"#00112:11\n#00152:{mark}1");
        Frame(1.98f, (Began, 0));
        Assert.Empty(View.Results);
        Logic.OnUpdate(2);
        Logic.OnInput(At(Moved, 0, 2, 0, new Vector2(x, y)));
        // No finger is down in these frames, so a movement that was too slow, such as exactly 0.4,
        // is a Miss already by 2.02 s.
        Frame(2.01f);
        Frame(2.02f);
        Assert.Equal([result], View.Results);
    }

    [Fact]
    public void A_finger_that_slides_in_begins_no_flick()
    {
        Start("#00152:11");
        Logic.OnUpdate(2);
        Logic.OnInput(At(Moved, 0, 2, 0, new Vector2(0, 1)));
        Assert.Equal(NoteState.Playing, Notes[0].State);
    }
}
