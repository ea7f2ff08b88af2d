/*
 * Checks the timing rules and display numbers of LiveConfig by calling it directly, without
 * playing a chart. Windows are given in frames and turned into seconds with FrameTime, while the
 * speed and progress tests compare single points of their curves within a small tolerance.
 */
using static Velmo.NoteResult;

namespace Velmo.Client.Tests;

public sealed class LiveConfigTests : LiveTest
{
    private static readonly float Edge = 1e-5f;

    [Fact]
    public void Each_window_ends_where_it_says_on_both_sides_for_every_kind_of_note()
    {
        (float Frames, NoteResult Inside, NoteResult Outside)[] edges =
            [(0.5f, JustPerfect, Perfect), (2.5f, Perfect, Great), (5, Great, Good), (7, Good, Bad), (7.5f, Bad, Miss)];
        foreach (JudgeFrameType type in Enum.GetValues<JudgeFrameType>().Where(type => type != JudgeFrameType.Undefined))
        {
            foreach ((float frames, NoteResult inside, NoteResult outside) in edges)
            {
                foreach (int side in (int[])[-1, 1])
                {
                    // The edge itself still belongs to the better result, and a hundred-thousandth
                    // of a second beyond it the next one begins.
                    float offset = frames * LiveConfig.FrameTime;
                    Assert.Equal((type, inside), (type, LiveConfig.SplitJudge(side * offset, type)));
                    Assert.Equal((type, outside), (type, LiveConfig.SplitJudge(side * (offset + Edge), type)));
                }
            }

            // A wrong direction gives no more than Great, even exactly on time.
            Assert.Equal(Great, LiveConfig.SplitJudge(0, type, isDirection: false));
        }
    }

    [Fact]
    public void A_kind_without_windows_is_judged_like_a_tap()
    {
        // Only the row of the tap is left. 0.04 s is 2.4 frames, just within the 2.5 of its
        // Perfect.
        Master.Data.ingameJudgeFrames!.RemoveAll(row => row.Value.NoteType != JudgeFrameType.Normal);
        LiveConfig.LoadMasterConfig();
        Assert.Equal(Perfect, LiveConfig.SplitJudge(0.04f, JudgeFrameType.Flick_Critical));
    }

    /// <summary>
    /// Speeds of 1 and below share the longest time, 4 s.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 4)]
    [InlineData(1, 4)]
    [InlineData(2, 3.5716f)]
    [InlineData(5, 2.3690f)]
    [InlineData(11, 0.5078f)]
    [InlineData(15, 0.35f)]
    public void Fast_notes_are_seen_for_a_shorter_time(float speed, float seconds) =>
        Assert.Equal(seconds, LiveConfig.GetNoteDisplayOffsetTime(speed), 0.0001f);

    /// <summary>
    /// At progress 0 a note has already covered about 7 percent of its way, and before that the
    /// view stops at 0 instead of turning negative.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0.0727f)]
    [InlineData(-0.3f, 0)]
    public void Notes_speed_up_on_their_way(float progress, float view) => Assert.Equal(view, LiveConfig.GetNoteViewProgress(progress), 0.0001f);

    [Fact]
    public void A_width_that_is_not_set_counts_as_a_lane_and_a_quarter()
    {
        // A negative value stands for not set, and the width for holds falls back along with it.
        Data.normalNoteOffsetX = -1;
        Assert.Equal((1.25f, 0.75f), (Data.NormalNoteOffsetX, Data.LongNoteOffsetX));
    }
}
