/*
 * Plays each step of the library on one person's body and gathers what goes beyond its limit.
 * BodyOf turns the built model into a body of height 1, and a Dance poses that body's rig. PoseAt
 * therefore has to come before the looks at arms, legs and feet, which read their places from the
 * same rig. Tell keeps the worst case of each fault, and DanceChecks makes the build of content
 * fail if any is left.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Lets somebody dance every step and looks at what no viewer should see: a hand in a face, a knee above a hem, a foot that slides.</summary>
internal sealed class DanceCheck
{
    private const double Beat = 0.5;

    /// <summary>
    /// Slide is measured from one look to the next, so more looks per beat would also let a foot
    /// slide faster unnoticed.
    /// </summary>
    private const int LooksPerBeat = 8;

    /// <summary>In parts of a body: a hand may touch, cloth may give way, and a sole is no line.</summary>
    private const float Touch = 0.025f, Slide = 0.002f, Reach = 0.008f;

    /// <summary>Degrees from hanging down at which a thigh under a skirt is no longer decent.</summary>
    private const float HighestKnee = 45;

    private readonly DancerBody body;
    private readonly Rig rig;
    /// <summary>
    /// The key names step, side and kind of fault but no time, so all looks at one fault share an
    /// entry.
    /// </summary>
    private readonly Dictionary<string, (float Much, string Where)> faults = [];

    public DanceCheck(SolidPerson person)
    {
        body = BodyOf(person);
        rig = body.Rig;
    }

    /// <summary>Everything that is wrong, each once, where it is worst.</summary>
    public IReadOnlyList<string> Look()
    {
        foreach (DanceStep step in StepLibrary.All.Values) Look(step);
        return [.. faults.Select(static fault => $"{fault.Key}{fault.Value.Where}")];
    }

    /// <summary>Somebody as dances know them, from the model that is being built.</summary>
    internal static DancerBody BodyOf(SolidPerson person)
    {
        Traits traits = person.Traits;
        bool isUnderHat = traits.Outfits["stage"].Find("hat") is not null;
        float scale = 1f / traits.Height;
        Skeleton bones = person.Clothes.Skeleton;
        // Parent is handed on as it is, so the joints keep the order of the bones.
        var rig = new Rig([.. bones.Bones.Select(bone => new RigJoint(bone.Name, bone.Parent, Turn(bone.Place)))]);
        return new DancerBody(rig, traits.Height * 0.01f, [.. SurfaceOf(person.Clothes), .. SurfaceOf(isUnderHat ? person.HatHead : person.Head), .. SurfaceOf(person.Headwear)]);

        // A corner counts wholly for its first bone, whatever other weights it has.
        IEnumerable<(string, Vector3)> SurfaceOf(Figure figure) =>
            figure.Corners.Select(corner => (figure.Skeleton.Bones[corner.Hold.ToWeights().Bone0].Name, Turn(corner.Place)));

        // Scales to height 1 and mirrors x: at a height of 170, a place at x = 17 comes to x =
        // -0.1.
        Vector3 Turn(Vector3 place) => place * scale * new Vector3(-1, 1, 1);
    }

    private void Look(DanceStep step)
    {
        // The step is danced twice in a row, so that the passage from its end to its start is
        // looked at too.
        var dance = new Dance(body, [new DancePhrase(0, 2 * DanceStep.Beats * Beat, [step]) { Beats = 2 * DanceStep.Beats }], 0);
        Span<(Vector2 Place, bool Stands)> before = stackalloc (Vector2, bool)[2];
        for (int i = 0; i < 2 * DanceStep.Beats * LooksPerBeat; i++)
        {
            double time = i * Beat / LooksPerBeat;
            dance.PoseAt(time);
            foreach (int side in (int[])[1, -1])
            {
                string whose = $"\"{step.Name}\": {(side > 0 ? "left" : "right")}";
                LookAtArm(side, whose, time);
                if (!step.IsSeated) LookAtLeg(side, whose, time);
                (Vector2 Place, bool Stands) now = FootOf(dance, side, time, out float missing);
                // A reference into before, so setting last below stores this look for the next
                // one.
                ref (Vector2 Place, bool Stands) last = ref before[side > 0 ? 1 : 0];
                if (now.Stands) Tell($"{whose} foot beside its place", missing, Reach, time);
                if (i > 0 && now.Stands && last.Stands) Tell($"{whose} foot slides", Vector2.Distance(now.Place, last.Place), Slide, time);
                last = now;
            }
        }
    }

    private void LookAtArm(int side, string whose, double time)
    {
        foreach (Girth girth in body.Girths)
        {
            string what = $"in the {rig.Joints[girth.Joint].Name}";
            Tell($"{whose} hand {what}", Depth(girth, rig.PlaceOf(rig.HandOf(side))), Touch, time);
            Tell($"{whose} fingers {what}", Depth(girth, rig.FingertipsOf(side)), Touch, time);
        }

        // Brings the place into the joint's rest pose, where the girth is known; the way that
        // PushOut moves it from there is the depth.
        float Depth(Girth girth, Vector3 place)
        {
            Vector3 rest = rig.RestBeside(girth.Joint, place);
            return Vector3.Distance(girth.PushOut(rest, 0), rest);
        }
    }

    private void LookAtLeg(int side, string whose, double time)
    {
        if (body.SkirtLength == 0) return;
        Vector3 thigh = rig.PlaceOf(rig.Find("shin" + BodyBones.End(side))) - rig.PlaceOf(rig.Find("thigh" + BodyBones.End(side)));
        // A thigh hanging straight down gives 0 degrees, a level one 90. Rounding can bring the
        // quotient just past 1, where Acos gives NaN, and Tell would record that as a fault.
        float rise = float.RadiansToDegrees(MathF.Acos(Math.Clamp(-thigh.Y / thigh.Length(), -1, 1)));
        Tell($"{whose} knee too high for a skirt", rise, HighestKnee, time, "°");
    }

    /// <summary>
    /// Slipping shows only on the stage, so the place goes there in the body's real size and back
    /// to parts of its height, the measure of Slide. missing is filled even for a lifted foot; the
    /// caller must look at Stands first.
    /// </summary>
    private (Vector2 Place, bool Stands) FootOf(Dance dance, int side, double time, out float missing)
    {
        bool stands = dance.Stands(side, time, out Vector3 wanted);
        Vector3 ball = rig.PlaceOf(rig.Find(BodyBones.Toe(side)));
        missing = Vector3.Distance(ball, wanted);
        return (dance.Standing.ToStage(new Vector2(ball.X, ball.Z) * body.Height) / body.Height, stands);
    }

    private void Tell(string what, float much, float most, double time, string unit = "")
    {
        // An equal value does not replace a known one, so the earliest of the worst moments is
        // reported.
        if (much <= most || (faults.TryGetValue(what, out (float Much, string) known) && known.Much >= much)) return;
        // Without a unit, much is a part of the body's height, shown for one of 165 cm: 0.04
        // becomes 6.6 cm.
        string size = unit.Length > 0 ? FormattableString.Invariant($"{much:0}{unit}") : FormattableString.Invariant($"{much * 165:0.#} cm");
        faults[what] = (much, FormattableString.Invariant($", {size} at beat {time / Beat % DanceStep.Beats:0.#}"));
    }
}
