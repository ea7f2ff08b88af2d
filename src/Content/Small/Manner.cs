/*
 * Gives each person their own set of body animations, made from the "walk" line of their page. Of
 * finds the Manner by the person's id, and Animations pairs each name with both sides. MotionOf
 * makes the motion for a name, either from a page of SmallMotion stretched to the person's pace or
 * from a Gait filled with the line's numbers. SmallAnimation then turns it into bone frames.
 */
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Small;

/// <summary>How somebody waits, walks and runs: small people are told apart by it, too.</summary>
internal sealed class Manner(PageLine line)
{
    public const string Wait = "n_general_wait_01", Walk = "m_normal_walk01", Run = "m_normal_run01", Sit = "n_general_sit_01", Wave = "n_general_wave_01", Joy = "n_general_joy_01";

    public const string Talk = "n_general_talk_01", Laugh = "n_general_laugh_01", LookUp = "n_general_lookup_01", Lean = "n_general_lean_01", Queue = "n_general_queue_01";

    /// <summary>With something in the near hand.</summary>
    public const string Water = "n_work_water_01", Mend = "n_work_mend_01", Read = "n_work_read_01", Play = "n_work_play_01", Tune = "n_work_tune_01", Fish = "n_work_fish_01";

    /// <summary>
    /// Names whose motion comes from the page of this key, through the last case of MotionOf. Names
    /// takes its tail from these keys, so this field has to stay above it: static fields are set in
    /// the order they are written.
    /// </summary>
    private static readonly Dictionary<string, string> Pages = new()
    {
        [Talk] = "talk", [Laugh] = "laugh", [LookUp] = "lookup", [Lean] = "lean", [Queue] = "queue", [Water] = "water", [Mend] = "mend", [Read] = "read",
        [Play] = "play", [Tune] = "tune", [Fish] = "fish",
    };

    /// <summary>Each followed by "_f", where it is seen from the front, and "_b" from behind.</summary>
    public static readonly string[] Names = [Wait, Walk, Run, Sit, Wave, Joy, .. Pages.Keys];

    private static readonly Book<int, Manner> All = new(static () => PersonPage.Everybody.Select(static page => KeyValuePair.Create(page.Id, new Manner(page.Line("walk")))));

    public static Manner Of(Traits person) => All[person.Id];

    /// <summary>Everything that figures can do, from the front and from behind.</summary>
    public IEnumerable<SkelAnimation> Animations(Stature stature) =>
        from name in Names
        let motion = MotionOf(name, stature)
        from isBehind in new[] { false, true }
        select new SmallAnimation(motion, stature, isBehind).Create(name + (isBehind ? "_b" : "_f"));

    private SmallMotion MotionOf(string name, Stature stature)
    {
        // With a step of 1 a run takes 0.44 + 0.26 = 0.7 seconds, a wave 1.3, joy 1.02, and a page
        // without a case of its own 1.1 times its length.
        float step = line.Number("step", 0), lasts = line.Number("lasts", 0);
        return name switch
        {
            // A posture stays with whoever has it.
            Wait => Page(line.Word("wait") ?? "calm").Lasting(lasts).Held(line.Number("lean", 0) * 0.5f, line.Number("head", 0) * 0.5f),
            Walk => Moving(WalkWith(step, stature)),
            Run => Moving(RunWith(step, stature)),
            Sit => Page("sit").Lasting(lasts * 1.07f),
            Wave => Page("wave").Lasting(0.9f + step * 0.4f),
            Joy => Page("joy").Lasting(0.72f + step * 0.3f),
            _ => AtOwnPace(Page(Pages[name]), step),
        };
    }

    /// <summary>
    /// A name without a page throws, so a misspelt "wait" word stops the person's animations.
    /// </summary>
    private static SmallMotion Page(string name) => SmallMotion.Pages.GetValueOrDefault(name) ?? throw new InvalidDataException($"There is no small motion \"{name}\".");

    private static SmallMotion AtOwnPace(SmallMotion motion, float step) => motion.Lasting(motion.Length * (0.8f + step * 0.3f));

    private static SmallMotion Moving(Gait gait) => new(gait.Time, gait.At, [(0, null)]);

    /// <summary>
    /// Root is scaled by the stature's size, so the speed is divided by it first: at a size of 0.8
    /// the feet go 1.25 times as fast, and the scaling brings that back to WalkingSpeed.
    /// </summary>
    private Gait WalkWith(float step, Stature stature) => new()
    {
        Time = step, Speed = Gait.WalkingSpeed / stature.Size, Lift = line.Number("lift", 7), Bounce = line.Number("bounce", 0.8f),
        Lean = line.Number("lean", 2), Head = line.Number("head", 0), Swing = line.Number("swing", 26), Elbow = line.Number("elbow", 14),
    };

    /// <summary>Who walks in a way of their own runs in it, too.</summary>
    private Gait RunWith(float step, Stature stature) => new()
    {
        Time = 0.44f + step * 0.26f, Speed = Gait.RunningSpeed / stature.Size, Stands = 0.32f, Lift = 16 + line.Number("lift", 7), Leap = 9, Bounce = 0.6f,
        Lean = 17 + line.Number("lean", 2) * 0.5f, Head = -6, Swing = 32 + line.Number("swing", 26) * 0.3f, Elbow = 66, Wind = 22,
    };
}
