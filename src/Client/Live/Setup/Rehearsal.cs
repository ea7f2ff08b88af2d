using System.Collections;
using System.Runtime.InteropServices;
using Velmo.SUS;

namespace Velmo;

/// <summary>
/// Plays every kind of note, all skills and some cut-ins to the views before the song begins. What happens for the first time is slow: code is
/// compiled, buffers grow, pictures travel to the graphics card. Here nobody waits for it; in the first hit of a song it would be felt.
/// </summary>
internal sealed class Rehearsal(LiveBootDataBase bootData, LiveViewBase[] views)
{
    /// <summary>Two bars, half a second in all. The second one has the critical notes, and its hand is late more and more.</summary>
    private const string Chart = """
        #BPM01: 960
        #00008:01
        #00010:4141414141
        #00012:11111111111111111111111111111111
        #00014:11111111111111111111111111111111
        #00016:11111111111111111111111111111111
        #00056:00000000113141113141113141113141
        #0001a0:125232000022
        #0005a:000000000012
        #0001f:11
        #0011f:21
        #00112:21212121212121212121212121212121
        #00114:21212121212121212121212121212121
        #00116:21212121212121212121212121212121
        #00156:00000000113141113141113141113141
        #0011a:2100
        #0011a0:123200000022
        """;

    private const float SecondBar = 0.25f;

    private const float FrameTime = 1 / 30f;

    /// <summary>So much faster than life do effects run meanwhile, until the last card of a cut-in has left: ends have a first time as well.</summary>
    private const float Haste = 5, LastEffect = 1.5f;

    private const long FingerOfNobody = -1;

    private readonly LiveLogic logic = new(bootData.BundleBuildData);
    private readonly TouchReader reader = new();
    private readonly List<Touch> touches = [];

    /// <summary>For a routine: a few frames. Afterwards the views have to begin anew.</summary>
    public IEnumerator Play()
    {
        MusicScore score = new Converter(bootData.BundleBuildData).Convert(Chart);
        logic.Setup(bootData, views, score);
        SkillLogic skills = SetLogics();
        views.RhythmGameStart();
        yield return Strike();
        Time.TimeScale = Haste;
        try
        {
            float end = score.NoteArray.Max(static note => note.NoteList[^1].Time);
            for (float time = 0; logic.Result == LiveResult.None; time += FrameTime)
            {
                views.Rehearse(Math.Min(time / end, 1));
                logic.OnUpdate(time);
                touches.Clear();
                foreach (NoteBase note in score.NoteArray) Touch(note, time);
                foreach (LiveTouch touch in reader.Read(CollectionsMarshal.AsSpan(touches), time, time)) logic.OnInput(touch);
                views.OnUpdate(time + (bootData.MusicData?.Music?.fillerSec ?? 0));
                yield return null;
            }

            skills.Update(float.MaxValue);
            yield return Wait.Seconds(LastEffect);
        }
        finally
        {
            Time.TimeScale = 1; // Also when the live ends before it has begun.
        }
    }

    /// <summary>Those of the live that follows.</summary>
    private SkillLogic SetLogics()
    {
        if (bootData is not MultiLiveBootData)
        {
            var alone = new SkillLogic();
            logic.SetLogics(alone, new ScoreLogic(bootData.BundleBuildData));
            return alone;
        }

        var scores = new MultiScoreLogic(bootData.BundleBuildData);
        var skills = new MultiSkillLogic { MultiScoreLogic = scores };
        skills.SendSkillInfo = skills.ActivateSkillData;
        logic.SetLogics(skills, scores);
        return skills;
    }

    /// <summary>A finger on the glass itself: buttons and the rest of the interface look at each one as well. Cancelled, it presses nothing.</summary>
    private static IEnumerator Strike()
    {
        InputDevices glass = GameLoop.Current.Devices;
        var place = new Vector2(Screen.Width / 2f, Screen.Height / 4f);
        glass.Press(place, device: PointerDevice.Finger, deviceId: FingerOfNobody);
        yield return null;
        glass.Move(place + new Vector2(0, Screen.Dpi), device: PointerDevice.Finger, deviceId: FingerOfNobody);
        yield return null;
        glass.Release(device: PointerDevice.Finger, deviceId: FingerOfNobody, isCancelled: true);
    }

    /// <summary>Each note has a finger of its own, which comes down, strikes upwards and leaves.</summary>
    private void Touch(NoteBase note, float time)
    {
        float late = MathF.Max(0, note.Time - SecondBar), start = note.Time + late, end = (note.ChildNote ?? note).Time + late;
        if (time < start || time - FrameTime * 2 >= end) return;
        TouchPhase phase = time - FrameTime < start ? TouchPhase.Began : time - FrameTime < end ? TouchPhase.Moved : TouchPhase.Ended;
        Vector2 place = Camera.Main?.WorldToScreen(new Vector3(LiveConfig.JudgmentPositions[note.LaneStart], 0)).AsVector2() ?? default;
        touches.Add(new Touch(PointerDevice.Finger, note.Id, note.Id, phase, place, new Vector2(0, Screen.Dpi), time) { MoveTime = time });
    }
}
