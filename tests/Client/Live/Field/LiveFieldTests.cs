/*
 * Checks the parts of LiveField apart from single notes: the lane mesh, the key names, the
 * judgement word, the camera that fits the window, and the memory use of a field in full play. The
 * last test stands in for the live logic: it drives each note itself and lets a FieldListener pass
 * the events on to the field.
 */
namespace Velmo.Client.Tests;

public sealed class LiveFieldTests : FieldTest
{
    [Fact]
    public void The_floor_narrows_upwards()
    {
        LaneView lane = new SceneObject("lane").AddComponent<LaneView>();
        // The points come in pairs, left and right. The top is a tenth as wide as the bottom,
        // 0.512 against 5.12, and the lowest strip up to −9.216 keeps the full width.
        Assert.Equal(
            [new(-0.512f, 10.24f, 0), new(0.512f, 10.24f, 0), new(-5.12f, -10.24f, 0), new(5.12f, -10.24f, 0), new(-5.12f, -9.216f, 0), new(5.12f, -9.216f, 0)],
            lane.CreateMesh(Color.White).Positions.ToArray().Select(it => new Vector3(MathF.Round(it.X, 4), MathF.Round(it.Y, 4), 0)));
    }

    [Fact]
    public void Each_lane_names_its_key() => Assert.Equal(
        "QWERTYUIOP[]", string.Concat(Templates.Create<LiveField>().GetComponentsInChildren<KeyCap>().Select(static cap => cap.GetComponent<Text>()!.Content)));

    [Fact]
    public void A_word_pops_up_and_is_gone_after_a_third_of_a_second()
    {
        JudgmentView view = Templates.Create<LiveField>().SceneObject.GetComponentInChildren<JudgmentView>()!;
        Transform word = view.SceneObject.Children[0].Transform;
        view.Excute(NoteResult.JustPerfect);
        Step(2, 0.025);
        // Two frames make 0.05 s, and the word is still growing.
        Assert.Equal(("Perfect", 0.875f), (view.Word, MathF.Round(word.LocalScale.X, 4)));
        // Pass has no word of its own. It neither replaces the one on show nor starts its growth
        // again, so the scale goes on to 1.
        view.Excute(NoteResult.Pass);
        Step(1, 0.025);
        Assert.Equal(("Perfect", 1f), (view.Word, word.LocalScale.X));
        // That makes 14 frames of 0.025 s, or 0.35 s in all.
        Step(11, 0.025);
        Assert.Equal(0, word.LocalScale.X);
    }

    [Theory]
    [InlineData(2340, 1080, CameraSizeUpdater.BaseType.Both, 5f)]
    [InlineData(1440, 1080, CameraSizeUpdater.BaseType.Both, 6.6667f)]
    [InlineData(1440, 1080, CameraSizeUpdater.BaseType.Height, 5f)]
    public void The_camera_follows_the_window(int width, int height, CameraSizeUpdater.BaseType keeps, float expected)
    {
        // Width and mode are part of the name, so that each case has a template of its own.
        Templates.Library.Add($"Fitted{width}{keeps}.xml", $"<CameraSizeUpdater keeps='{keeps}'><Camera name='camera'/></CameraSizeUpdater>");
        CameraSizeUpdater fitted = Templates.Create($"Fitted{width}{keeps}").GetComponent<CameraSizeUpdater>()!;
        Screen.SetSize(width, height);
        Step();
        // At 4:3 the width of a 16:9 view has to fit: 5 * (16 / 9) / (4 / 3) = 6.6667. A wider
        // window, or one that keeps the height alone, stays at 5.
        Assert.Equal(expected, fitted.OrthographicSize, 0.001);
    }

    /// <summary>Taps, flicks, pairs and a hold, played and missed.</summary>
    [Fact]
    public void A_steady_field_leaves_no_garbage()
    {
        MusicScore score = Convert(string.Concat(Enumerable.Range(1, 9).Select(bar =>
            $"#{bar:000}12:11121112\n#{bar:000}14:11001100\n#{bar:000}56:11334313\n#{bar:000}390:13332300\n")));
        LiveField field = Templates.Create<LiveField>();
        field.Setup(BootData.LiveSettingData);
        field.CreateNotes(BootData.LiveSettingData, score.NoteArray);
        var listener = new FieldListener(field);
        foreach (NoteBase note in score.NoteArray) note.Listener = listener;

        AwaitWords();
        long allocated = 0;
        for (int frame = 0; frame < 1000; frame++)
        {
            float time = 1 + frame / 60f;
            long before = GC.GetAllocatedBytesForCurrentThread();
            foreach (NoteBase note in score.NoteArray)
            {
                // Skips notes that are finished or not yet in view, as the logic of a live would.
                if (note.State == NoteState.Done || note.Time - Arrival >= time) continue;
                var now = new LiveFrame(frame, time, Arrival);
                note.Excute(now);
                // Notes that start on lane 0 are left to run out, so the frames contain misses as
                // well as hits.
                if (note.Time <= time && note.LaneStart > 0 && note.State != NoteState.Done) note.Judgment(At(TouchPhase.Began, 0, time), now, 0);
            }

            field.MoveNotes(time);
            Step();
            // Code that runs for the first time, and lists that find their size, are the loading of a live.
            if (frame > 300) allocated += GC.GetAllocatedBytesForCurrentThread() - before;
        }

        // A field that showed nothing would also allocate nothing.
        Assert.True(listener.Shown > 100);
        Assert.Equal(0, allocated);
    }
}
