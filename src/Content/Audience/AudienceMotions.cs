/*
 * Makes the clips by which the audience moves, from functions that give a pose for a share of the
 * clip between 0 and 1, not for seconds. Clips samples these functions evenly, takes the poses
 * apart into joints and writes curves of place, size and turn for them; Moments asks the same
 * functions for one telling pose. Wave and Fall are the common building blocks, and some movements
 * change the pose of another. A movement that loops must give the same pose at 0 and 1, so its
 * waves make whole turns and its beats end where they began.
 */
using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>What the audience does. Whatever follows the music is one bar long and repeats itself.</summary>
internal static class AudienceMotions
{
    /// <summary>A bar at 120 beats a minute; shows play it as long as theirs.</summary>
    private const float Bar = 2;

    /// <summary>
    /// Steps, not samples: there is one pose more. A bar of four beats gets 12 steps a beat, so
    /// beats fall exactly on samples; a number that four does not divide would blur them.
    /// </summary>
    private const int Poses = 48;

    /// <summary>
    /// Length is in seconds and stretches the movement without changing its function: Walk serves
    /// walking and running, and Beat takes 0.5 or 0.4. An entry marked as looping has to close, as
    /// described above. Moments chooses by the prefix avatar_, so the name decides whether an entry
    /// appears there.
    /// </summary>
    private static readonly (string Name, float Length, bool Loops, Func<float, AudiencePose> At)[] All =
    [
        ("avatar_idle", 5, true, static t => Still(t)), ("avatar_walk", 0.84f, true, static t => Walk(t, 0.8f)), ("avatar_run", 0.56f, true, static t => Walk(t, 1.5f)),
        ("avatar_motion01", Bar, true, Sway), ("avatar_motion02", Bar, true, Clap), ("avatar_motion03", Bar, true, Jump), ("avatar_motion04", 2.4f, false, Hello), ("avatar_motion05", 2, false, Bow),
        ("avatar_motion06", Bar, true, Swing), ("avatar_motion07", Bar, true, Cheer), ("avatar_motion08", Bar, true, Offer), ("avatar_motion09", Bar * 2, true, Listen), ("avatar_motion10", 6, true, Murmur),
        ("own_idle", 4, true, static t => Own(0, 0.05f * Wave(t, 1))), ("own_swing", 0.4f, false, static t => Own(Fall(t), 0)),
        ("own_motion01", Bar, false, static t => Own(0, 0.45f * Wave(t, 1))), ("own_motion02", Bar, false, static t => Own(0, 0, 0.9f * MathF.Abs(Wave(t, 2)))),
        ("own_motion03", Bar, false, static t => Own(-0.5f * MathF.Abs(Wave(t, 2)), 0)), ("own_motion04", 2.4f, false, static t => Own(0, 0, right: 0.4f * Wave(t, 4))),
        ("own_motion05", 2, false, static t => Own(Ease.Smooth(0, 0.3f, t) * Ease.Smooth(1, 0.65f, t), 0)), ("own_motion06", Bar, false, static t => Own(Fall(t * 4 % 1), 0)),
        ("own_motion07", Bar, false, static t => Own(-0.3f, 0.15f * Wave(t, 8))), ("own_motion08", Bar, false, static t => Own(0, 0, right: -0.9f * Ease.Smooth(0, 0.25f, t) * Ease.Smooth(1, 0.75f, t))),
        ("own_motion09", Bar * 2, false, static t => Own(0, 0.15f * Wave(t, 2))), ("own_motion10", 4, false, static t => Own(0.3f * MathF.Abs(Wave(t, 1)), 0.2f * Wave(t, 1))),
        ("own_motion11", Bar, false, static t => Own(0, 0.8f * Wave(t, 1))), ("own_motion12", Bar, false, static t => Own(0.4f * MathF.Abs(Wave(t, 2)), 0.25f * Wave(t, 2))),
        ("avatar_motion11", Bar, true, Twirl), ("avatar_motion12", Bar, true, March),
        ("gesture_avatar_swing", 0.5f, false, Beat), ("gesture_avatar_swing_mine", 0.4f, false, Beat), ("gesture_avatar_sasage", 1.6f, false, HoldUp), ("gesture_avatar_wave", 1.6f, false, Side),
    ];

    /// <summary>Each movement at the moment by which one knows it, as share of its length.</summary>
    private static readonly Dictionary<string, float> Known = new()
    {
        ["avatar_motion01"] = 0.5f, ["avatar_motion03"] = 0.125f, ["avatar_motion04"] = 0.06f, ["avatar_motion05"] = 0.45f, ["avatar_motion06"] = 0.08f, ["avatar_motion11"] = 0.12f, ["avatar_motion12"] = 0.125f,
    };

    /// <summary>
    /// A movement missing from Known is shown at 0.3. The moments there follow from the formulas:
    /// at 0.125 Jump is in the middle of its first beat and so at its highest.
    /// </summary>
    public static IEnumerable<(string Name, AudiencePose Pose)> Moments() => All.Where(static it => it.Name.StartsWith("avatar_", StringComparison.Ordinal)).Select(static it => (it.Name, it.At(Known.GetValueOrDefault(it.Name, 0.3f))));

    public static IEnumerable<Clip> Clips()
    {
        // 49 shares from 0 to 1 with both ends included, so the last key lies at the full length
        // and a loop closes on it.
        float[] shares = [.. Enumerable.Range(0, Poses + 1).Select(static i => (float)i / Poses)];
        foreach ((string name, float length, bool loops, Func<float, AudiencePose> at) in All)
        {
            var clip = new Clip(name, length, loops);
            float[] times = [.. shares.Select(share => share * length)];
            // First index the pose, second the joint. The functions run once for a sample here,
            // and the three curves below share the result.
            var joints = shares.Select(share => at(share).Joints().ToArray()).ToArray();
            for (int i = 0; i < joints[0].Length; i++)
            {
                // The path is read from the first pose and the others are matched by index, so
                // Joints must give the same joints in the same order for all poses of a clip.
                string path = joints[0][i].Path;
                MotionCurves.Add(clip, path, nameof(Transform.LocalPosition), times, [.. joints.Select(pose => new Vector4(pose[i].Place, 0))], channels: 3);
                MotionCurves.Add(clip, path, nameof(Transform.LocalScale), times, [.. joints.Select(pose => new Vector4(pose[i].Size, 0))], channels: 3, tolerance: 0.002f);
                MotionCurves.AddTurns(clip, path, times, [.. joints.Select(pose => pose[i].Turn)]);
            }

            yield return clip;
        }
    }

    /// <summary>A wave with so many turns in the whole, from a part of a turn on.</summary>
    private static float Wave(float t, float turns, float from = 0) => MathF.Sin((t * turns + from) * MathF.Tau);

    /// <summary>Falls within a third of the way and comes back slowly.</summary>
    private static float Fall(float part) => part < 0.32f ? MathF.Sin(part / 0.32f * MathF.PI / 2) : MathF.Cos((part - 0.32f) / 0.68f * MathF.PI / 2);

    /// <summary>
    /// Turns are whole numbers, so the loop closes; the third argument just shifts a wave. The look
    /// peaks at 0.1, the lean at 0.25, so the head leads the body.
    /// </summary>
    private static AudiencePose Still(float t) => new()
    {
        Stretch = 1 + 0.012f * Wave(t, 2), Lean = new(0, 2 * Wave(t, 1), 1.5f * Wave(t, 1)), Look = new(-2, 7 * Wave(t, 1, 0.15f), 3 * Wave(t, 1, 0.1f)), Sway = 5 * Wave(t, 2, 0.9f),
        LeftArm = new(-0.7f, -0.9f, 0.12f + 0.05f * Wave(t, 1)), RightArm = new(0.7f, -0.9f, 0.12f - 0.05f * Wave(t, 1)), LeftLight = new(-0.3f, 1, 0.3f), RightLight = new(0.3f, 1, 0.3f),
    };

    /// <summary>Before a show: one looks around, and the lights hang low.</summary>
    private static AudiencePose Murmur(float t)
    {
        // Brings a wave of -1 to 1 into 0 to 1. With it the left arm moves between -0.5 and 0.4,
        // the right one between -0.45 and 0.9, twice in six seconds.
        float slow = Wave(t, 1), high = 0.5f + 0.5f * Wave(t, 2, 0.16f);
        return new AudiencePose
        {
            Lean = new(0, 6 * slow, 2.5f * slow), Look = new(-3 + 4 * Wave(t, 2, 0.3f), 24 * Wave(t, 1, 0.2f), 4 * slow), Sway = 6 * Wave(t, 1, 0.9f),
            LeftArm = new(-0.75f, -0.5f + 0.9f * high, 0.35f), RightArm = new(0.75f, -0.45f + 1.35f * high, 0.35f),
            LeftLight = new(-0.25f - 0.2f * slow, 1, 0.2f), RightLight = new(0.24f - 0.26f * slow, 1, 0.12f),
        };
    }

    /// <summary>In a quiet song nobody wants to miss a word.</summary>
    private static AudiencePose Listen(float t)
    {
        // Both lights get the same tilt from this one slow wave, so they stay parallel.
        float slow = Wave(t, 1);
        return new AudiencePose
        {
            Lean = new(0, 0, 2 * slow), Look = new(-7, 0, 3 * slow), Sway = 3 * Wave(t, 1, 0.9f), LeftArm = new(-0.3f, -0.35f, 0.9f), RightArm = new(0.3f, -0.35f, 0.9f),
            LeftLight = new(0.05f * slow, 1, 0.1f), RightLight = new(0.05f * slow, 1, 0.1f),
        };
    }

    /// <summary>Both lights fall ahead on the beat and come back slowly.</summary>
    private static AudiencePose Swing(float t)
    {
        // Taking off the whole beats restarts the fall four times a bar, and at t = 1 it is 0
        // again as at the start. At t = 0.08 the beat is 0.32, the fall complete and both lights
        // furthest ahead, at 0.5. The wave gives half a turn a beat, so the body leans to the
        // other side on the next one, and hop is 0 on the beat.
        float beat = t * 4, fall = Fall(beat - MathF.Floor(beat)), side = Wave(t, 2), hop = MathF.Abs(side);
        return new AudiencePose
        {
            Hips = new(0, hop * 0.045f, 0), Stretch = 0.97f + 0.05f * hop, Lean = new(4 + 4 * fall, 0, 5 * side), Look = new(-10 + 6 * fall, 0, -4 * side), Sway = -14 * side,
            LeftArm = new(-0.62f, 1 - 0.1f * fall, 0.1f + 0.3f * fall), RightArm = new(0.62f, 1 - 0.1f * fall, 0.1f + 0.3f * fall),
            LeftLight = new(-0.12f + 0.22f * side, 1, -0.25f + 0.75f * fall), RightLight = new(0.12f + 0.22f * side, 1, -0.25f + 0.75f * fall),
        };
    }

    /// <summary>Both arms over the head, from side to side.</summary>
    private static AudiencePose Sway(float t)
    {
        // Starts at one end, not in the middle, since a quarter turn makes the sine 1. The second
        // wave runs 0.06 of a turn behind, 0.12 seconds in a bar of two, so head and lights trail
        // the body.
        float side = Wave(t, 1, 0.25f), late = Wave(t, 1, 0.19f);
        return new AudiencePose
        {
            Hips = new(0.025f * side, 0, 0), Lean = new(0, 0, 6 * side), Look = new(-9, 0, 5 * late), Sway = -9 * late,
            LeftArm = new(-0.35f + 0.35f * side, 1, 0.25f), RightArm = new(0.35f + 0.35f * side, 1, 0.25f), LeftLight = new(0.5f * late - 0.06f, 1, 0.05f), RightLight = new(0.5f * late + 0.06f, 1, 0.05f),
        };
    }

    private static AudiencePose Jump(float t)
    {
        // A parabola: 0 on the beat, 1 halfway. Stretch goes with it from 0.9 on the ground to
        // 1.06 in the air.
        float beat = t * 4, part = beat - MathF.Floor(beat), high = 4 * part * (1 - part);
        // Lean, look and sway remain those of Swing; what is named here replaces its values whole.
        return Swing(t) with
        {
            Hips = new(0, 0.26f * high, 0), Stretch = 0.9f + 0.16f * high, LeftArm = new(-0.5f, 1, 0.1f), RightArm = new(0.5f, 1, 0.1f), LeftLight = new(-0.35f, 1, 0), RightLight = new(0.35f, 1, 0),
            LeftLeg = -14 * high, RightLeg = 18 * high,
        };
    }

    private static AudiencePose Clap(float t)
    {
        // Zero at 0, 0.25, 0.5 and 0.75, so the hands meet on all four beats, 0.1 from the middle,
        // and part to 0.6 between them.
        float apart = MathF.Abs(Wave(t, 2));
        return new AudiencePose
        {
            Hips = new(0, 0.02f * apart, 0), Look = new(-6, 0, 3 * Wave(t, 1)), Sway = 8 * Wave(t, 2), LeftArm = new(-0.1f - 0.5f * apart, 0.1f, 1), RightArm = new(0.1f + 0.5f * apart, 0.1f, 1),
            LeftLight = new(-0.3f, 1, 0), RightLight = new(0.3f, 1, 0),
        };
    }

    private static AudiencePose Cheer(float t)
    {
        // One shake a beat. The lift is 0.02 plus as much of the shake, so it stays between 0 and
        // 0.04 and the feet do not sink.
        float shake = Wave(t, 4);
        return new AudiencePose
        {
            Hips = new(0, 0.02f + 0.02f * shake, 0), Stretch = 1.02f, Look = new(-12, 0, 5 * shake), Sway = 10 * shake,
            LeftArm = new(-0.75f, 1, 0.1f), RightArm = new(0.75f, 1, 0.1f), LeftLight = new(-0.3f + 0.25f * shake, 1, 0.1f), RightLight = new(0.3f + 0.25f * shake, 1, 0.1f),
        };
    }

    /// <summary>Once around in half a bar, with both lights far out.</summary>
    private static AudiencePose Twirl(float t)
    {
        // Edges given in falling order make Smooth fall: out1 is 1 from 0.12 to 0.5 and 0 from 0.7
        // on. The turn is complete at 0.55 and rests at 360, the same heading as 0, so the loop
        // shows no jump; it must stay a multiple of 360.
        float turn = Ease.Smooth(0.05f, 0.55f, t), out1 = Ease.Smooth(0, 0.12f, t) * Ease.Smooth(0.7f, 0.5f, t), bounce = MathF.Abs(Wave(t, 2));
        return new AudiencePose
        {
            Turn = 360 * turn, Hips = new(0, 0.05f * out1 + 0.02f * bounce, 0), Look = new(-6 * out1, 0, 0), Sway = -16 * out1,
            LeftArm = new(-1, 0.1f + 0.35f * out1, 0.1f), RightArm = new(1, 0.1f + 0.35f * out1, 0.1f), LeftLight = new(-0.9f * out1 - 0.1f, 1, 0), RightLight = new(0.9f * out1 + 0.1f, 1, 0),
        };
    }

    /// <summary>On the spot, knees high, one arm after the other.</summary>
    private static AudiencePose March(float t)
    {
        // Splits one wave into its halves, so at most one knee is up. At t = 0.125 the step is 1:
        // the left leg is at -62 and the right arm at 1, while the left arm hangs at -0.7.
        float step = Wave(t, 2), left = MathF.Max(0, step), right = MathF.Max(0, -step);
        return new AudiencePose
        {
            Hips = new(0, 0.05f * MathF.Abs(step), 0), Lean = new(-3, 0, 5 * step), Look = new(-4, 0, -5 * step), Sway = 8 * step, LeftLeg = -62 * left, RightLeg = -62 * right,
            LeftArm = new(-0.5f, -0.7f + 1.7f * right, 0.5f), RightArm = new(0.5f, -0.7f + 1.7f * left, 0.5f),
        };
    }

    /// <summary>One arm goes out to the stage, as if it held something up to it.</summary>
    private static AudiencePose Offer(float t) => new()
    {
        Lean = new(7, 10, 0), Look = new(-10, -10, 0), Sway = 4 * Wave(t, 1), LeftArm = new(-0.4f, -0.2f, 0.8f), RightArm = new(0.2f, 0.75f + 0.1f * Wave(t, 1), 1),
        LeftLight = new(0, 1, 0.2f), RightLight = new(0.05f, 0.75f, 1),
    };

    private static AudiencePose Walk(float t, float wide)
    {
        // The hop is a quarter turn off the step: highest when the legs pass each other, 0 at the
        // widest stride, twice a clip. Lean grows with the square of wide, about 1.9 for walking
        // and 6.8 for running.
        float step = Wave(t, 1), hop = MathF.Abs(Wave(t, 1, 0.25f));
        return new AudiencePose
        {
            Hips = new(0, 0.02f * hop * wide, 0), Lean = new(3 * wide * wide, 5 * step, 3 * step), Look = new(-2, -4 * step, -3 * step), Sway = -10 * hop,
            LeftLeg = 36 * step * wide, RightLeg = -36 * step * wide, LeftArm = new(-0.6f, -0.9f, -0.75f * step * wide), RightArm = new(0.6f, -0.9f, 0.75f * step * wide),
        };
    }

    private static AudiencePose Hello(float t)
    {
        // Four waves in 2.4 seconds. Being 0 at both ends, they let the clip begin and end with
        // the arm in its middle place. The left arm is not set here.
        float wave = Wave(t, 4);
        return new AudiencePose { Look = new(-4, 0, 7), Lean = new(0, 0, 3), Sway = 8 * wave, RightArm = new(0.65f + 0.25f * wave, 1, 0.2f), RightLight = new(0.3f + 0.3f * wave, 1, 0) };
    }

    private static AudiencePose Bow(float t)
    {
        // Down until 0.3, held until 0.65, up again at 1: the first factor rises, the second
        // falls, and between them both are 1.
        float low = Ease.Smooth(0, 0.3f, t) * Ease.Smooth(1, 0.65f, t);
        return new AudiencePose { Lean = new(38 * low, 0, 0), Look = new(14 * low, 0, 0), Sway = 14 * low, LeftArm = new(-0.5f, -1, -0.3f * low), RightArm = new(0.5f, -1, -0.3f * low) };
    }

    /// <summary>One stroke of both lights. It begins and ends high.</summary>
    private static AudiencePose Beat(float t)
    {
        // One fall over the whole clip: lowest at 0.32 of it, which is 0.16 seconds when it lasts
        // half a second, and 0 at both ends.
        float fall = Fall(t);
        return new AudiencePose
        {
            LeftArm = new(-0.6f, 1 - 0.35f * fall, 0.1f + 0.5f * fall), RightArm = new(0.6f, 1 - 0.35f * fall, 0.1f + 0.5f * fall),
            LeftLight = new(-0.12f, 1, -0.25f + 1.1f * fall), RightLight = new(0.12f, 1, -0.25f + 1.1f * fall),
        };
    }

    /// <summary>As somebody sees their own arms: at both sides, so that they leave the singers free.</summary>
    /// <param name="fall">How far both lights go down ahead.</param>
    /// <param name="side">How far both go to the right.</param>
    /// <param name="together">How far they come towards each other.</param>
    /// <param name="right">How far the right one alone goes to the right.</param>
    private static AudiencePose Own(float fall, float side, float together = 0, float right = 0)
    {
        // Together is added on the left and taken off on the right, so 0.9 brings the arms from
        // -2.1 and 2.1 to -1.2 and 1.2, while side moves both the same way. A negative fall lifts
        // the arms above their rest.
        float leftSide = side + together, rightSide = side + right - together;
        return new AudiencePose
        {
            LeftArm = new(-2.1f + leftSide, 0.24f - 0.2f * fall, 0.6f + 0.4f * fall), RightArm = new(2.1f + rightSide, 0.4f - 0.3f * fall, 0.6f + 0.4f * fall),
            LeftLight = new(-0.34f + leftSide, 1, 0.5f + 1.1f * fall), RightLight = new(0.38f + rightSide, 1, 0.45f + 1.1f * fall),
        };
    }

    private static AudiencePose HoldUp(float t)
    {
        // Reaches 1 after a quarter and stays there, so this clip ends with the arms up.
        float high = Ease.Smooth(0, 0.25f, t);
        return new AudiencePose { LeftArm = new(-0.4f, high, 0.9f), RightArm = new(0.4f, high, 0.9f), LeftLight = new(0, 1, 0.5f * high), RightLight = new(0, 1, 0.5f * high) };
    }

    /// <summary>
    /// Keeps the body and arms of Sway and replaces the lights. Their wave has no shift, so it
    /// starts in the middle, a quarter turn behind the body, and swings wider, 0.7 instead of 0.5.
    /// </summary>
    private static AudiencePose Side(float t) =>
        Sway(t) with { LeftLight = new(0.7f * Wave(t, 1) - 0.06f, 1, 0.05f), RightLight = new(0.7f * Wave(t, 1) + 0.06f, 1, 0.05f) };
}
