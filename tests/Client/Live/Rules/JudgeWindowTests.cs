/*
 * Checks that each kind of note is judged by its own row of windows, early and late. The
 * constructor replaces the rows of the master data with ones that differ in every kind and on both
 * sides, then reloads LiveConfig. The theory pairs a kind with a chart whose note lies at 3 s, and
 * has Play perform it just inside and just outside each edge. Every call of Play starts the chart
 * anew, so no result carries over.
 */
using static Velmo.Engine.TouchPhase;
using static Velmo.NoteResult;

namespace Velmo.Client.Tests;

/// <summary>Every kind of note has windows of its own here, and none is as wide for an early hand as for a late one.</summary>
public sealed class JudgeWindowTests : LiveTest
{
    /// <summary>
    /// Each is the second of two pairs in bar 1 and so comes at 3 s. Written together on the same
    /// lanes, they combine into one note, such as a critical flick.
    /// </summary>
    private const string Tap = "#00112:0011", Critical = "#00112:0021", Flick = "#00152:0011";
    private const string HoldFromThree = "#001320:0013\n#002320:0023", HoldToThree = "#001320:1323";

    /// <summary>
    /// In seconds. It must stay far below the smallest gap between two windows, 0.05 frames or
    /// about 0.0008 s, or a neighbour's window could pass for the right one.
    /// </summary>
    private const float Blink = 1e-5f;

    private static readonly (NoteResult Inside, NoteResult Outside)[] Edges =
        [(JustPerfect, Perfect), (Perfect, Great), (Great, Good), (Good, Bad), (Bad, Miss)];

    public JudgeWindowTests()
    {
        // Kinds lie 0.1 frames apart and late edges 0.05 after early ones, so the late edge of one
        // kind falls between the early edges of two others and a mix-up shows.
        Master.Data.ingameJudgeFrames = [.. Enum.GetValues<JudgeFrameType>().Select(type =>
        {
            // The widest belongs to no note: whatever is played near one is judged by the note's own.
            float early = type == JudgeFrameType.Undefined ? 4 : 2 + ((int)type * 0.1f), late = early + 0.05f;
            var row = new MasterIngameJudgeFrame
            {
                ingameNoteType = type.ToString(), perfectBefore = early, perfectAfter = late, greatBefore = early + 1, greatAfter = late + 1,
                goodBefore = early + 2, goodAfter = late + 2, badBefore = early + 3, badAfter = late + 3,
            };
            // Called by hand, because these rows are built in code and not deserialized.
            row.OnAfterDeserialize();
            return new KeyValuePair<int, MasterIngameJudgeFrame>((int)type, row);
        })];
        // Must come after the rows are replaced, since the test reads its windows from LiveConfig.
        LiveConfig.LoadMasterConfig();
    }

    [Theory]
    [InlineData(JudgeFrameType.Normal, Tap)]
    [InlineData(JudgeFrameType.Normal_Critical, Critical)]
    [InlineData(JudgeFrameType.Flick, Flick)]
    [InlineData(JudgeFrameType.Flick_Critical, $"{Critical}\n{Flick}")]
    [InlineData(JudgeFrameType.Long, HoldFromThree)]
    [InlineData(JudgeFrameType.Long_Critical, $"{Critical}\n{HoldFromThree}")]
    [InlineData(JudgeFrameType.Long_End, HoldToThree)]
    [InlineData(JudgeFrameType.Long_End_Critical, $"#00112:21\n{HoldToThree}")]
    [InlineData(JudgeFrameType.Long_End_Flick, $"{HoldToThree}\n{Flick}")]
    [InlineData(JudgeFrameType.Long_End_Flick_Critical, $"#00112:21\n{HoldToThree}\n{Flick}")]
    public void A_hand_is_judged_by_the_windows_of_what_it_plays(JudgeFrameType type, string chart)
    {
        MasterIngameJudgeFrame frame = LiveConfig.LiveMasterData.JudgeFrames[type];
        // The narrowest window is the same for all kinds and both sides; only the other four come
        // from the row.
        float[] early = [LiveConfig.JustPerfectJudgeTimeHalf, frame.PerfectBeforeJudgeTime, frame.GreatBeforeJudgeTime, frame.GoodBeforeJudgeTime, frame.BadBeforeJudgeTime];
        float[] late = [LiveConfig.JustPerfectJudgeTimeHalf, frame.PerfectAfterJudgeTime, frame.GreatAfterJudgeTime, frame.GoodAfterJudgeTime, frame.BadAfterJudgeTime];
        for (int i = 0; i < Edges.Length; i++)
        {
            // The index is compared along with the result so that a failure tells which edge it
            // was.
            Assert.Equal((i, Edges[i].Outside), (i, Play(chart, 3 - early[i] - Blink)));
            Assert.Equal((i, Edges[i].Inside), (i, Play(chart, 3 - early[i] + Blink)));
            Assert.Equal((i, Edges[i].Inside), (i, Play(chart, 3 + late[i] - Blink)));
            Assert.Equal((i, Edges[i].Outside), (i, Play(chart, 3 + late[i] + Blink)));
        }
    }

    /// <summary>Plays the note at 3 s, and the hold that it ends from 2 s on.</summary>
    /// <param name="time">When the hand presses, lets go or strikes out.</param>
    private NoteResult Play(string chart, float time)
    {
        Start(chart);
        // A hold that starts before 3 s is only the way to its end, which is the note under test.
        NoteBase note = Notes[0].Time < 3 ? Notes[0].ChildNote! : Notes[0];
        bool isEnd = note.ParentNote is not null, isFlick = note is FlickNote;
        if (isEnd) Frame(2, (Began, 0));
        // A flick needs a finger that is already down, so one is put there a millisecond before
        // the strike. At the end of a hold it has been down since 2 s.
        if (isFlick) Frame(time - 0.001f, (isEnd ? Stationary : Began, 0));
        Logic.OnUpdate(time);
        Logic.OnInput(At(isFlick ? Moved : isEnd ? Ended : Began, 0, time, 0, new Vector2(0, isFlick ? 1 : 0)));
        // Some results come only with later frames, and a miss once the window has run out, so
        // time goes on until there is one.
        for (float after = time; note.Result == None; after += 0.01f) Logic.OnUpdate(after);
        return note.Result;
    }
}
