using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Lets somebody dance every step and looks at what no viewer should see: a hand in a face, a knee above a hem, a foot that slides.</summary>
internal sealed class DanceCheck
{
    private const double Beat = 0.5;

    private const int LooksPerBeat = 8;

    /// <summary>In parts of a body: a hand may touch, cloth may give way, and a sole is no line.</summary>
    private const float Touch = 0.022f, Slide = 0.002f, Reach = 0.008f;

    /// <summary>Degrees from hanging down at which a thigh under a skirt is no longer decent.</summary>
    private const float HighestKnee = 50;

    private readonly DancerBody body;
    private readonly Rig rig;
    private readonly HashSet<string> faults = [];
    private readonly int[] fingertips;

    public DanceCheck(SolidPerson person)
    {
        body = BodyOf(person);
        rig = body.Rig;
        fingertips = [rig.Find("middleTip.left"), rig.Find("middleTip.right")];
    }

    /// <summary>Everything that is wrong, each with the step and the beat.</summary>
    public IReadOnlyCollection<string> Look()
    {
        foreach (DanceStep step in StepLibrary.All.Values) Look(step);
        return faults;
    }

    /// <summary>Somebody as dances know them, from the model that is being built.</summary>
    internal static DancerBody BodyOf(SolidPerson person)
    {
        Traits traits = person.Traits;
        bool isUnderHat = traits.Outfits["stage"].Find("hat") is not null;
        float scale = 1f / traits.Height;
        Skeleton bones = person.Clothes.Skeleton;
        var rig = new Rig([.. bones.Bones.Select(bone => new RigJoint(bone.Name, bone.Parent, Turn(bone.Place)))]);
        return new DancerBody(rig, traits.Height * 0.01f, [.. SurfaceOf(person.Clothes), .. SurfaceOf(isUnderHat ? person.HatHead : person.Head), .. SurfaceOf(person.Headwear)]);

        IEnumerable<(string, Vector3)> SurfaceOf(Figure figure) =>
            figure.Corners.Select(corner => (figure.Skeleton.Bones[corner.Hold.ToWeights().Bone0].Name, Turn(corner.Place)));

        Vector3 Turn(Vector3 place) => place * scale * new Vector3(-1, 1, 1);
    }

    private void Look(DanceStep step)
    {
        var dance = new Dance(body, [new DancePhrase(0, 2 * DanceStep.Beats * Beat, [step]) { Beats = 2 * DanceStep.Beats }], 0);
        Span<(Vector2 Place, bool Stands)> before = stackalloc (Vector2, bool)[2];
        for (int i = 0; i < 2 * DanceStep.Beats * LooksPerBeat; i++)
        {
            double time = i * Beat / LooksPerBeat;
            dance.PoseAt(time);
            string when = FormattableString.Invariant($"\"{step.Name}\" at beat {time / Beat % DanceStep.Beats:0.#}: ");
            foreach (int side in (int[])[1, -1])
            {
                string name = side > 0 ? "left" : "right";
                LookAtArm(side, when + name);
                LookAtLeg(side, when + name);
                (Vector2 Place, bool Stands) now = FootOf(dance, side, time, out float missing);
                ref (Vector2 Place, bool Stands) last = ref before[side > 0 ? 1 : 0];
                if (now.Stands && missing > Reach) faults.Add($"{when}{name} foot hangs {missing * 165:0.0} cm over its place");
                if (i > 0 && now.Stands && last.Stands && Vector2.Distance(now.Place, last.Place) is > Slide and var far) faults.Add($"{when}{name} foot slides {far * 165:0.0} cm");
                last = now;
            }
        }
    }

    private void LookAtArm(int side, string whose)
    {
        string end = BodyBones.End(side);
        foreach ((string part, Vector3 place) in ((string, Vector3)[])[("hand", rig.PlaceOf(rig.Find("hand" + end))), ("fingers", rig.PlaceOf(fingertips[side > 0 ? 0 : 1]))])
        {
            foreach (Girth girth in body.Girths)
            {
                Vector3 rest = rig.RestBeside(girth.Joint, place);
                if (Vector3.Distance(girth.PushOut(rest, 0), rest) is > Touch and var deep) faults.Add($"{whose} {part} {deep * 165:0} cm in the {rig.Joints[girth.Joint].Name}");
            }
        }
    }

    private void LookAtLeg(int side, string whose)
    {
        if (body.SkirtLength == 0) return;
        Vector3 thigh = rig.PlaceOf(rig.Find("shin" + BodyBones.End(side))) - rig.PlaceOf(rig.Find("thigh" + BodyBones.End(side)));
        float rise = float.RadiansToDegrees(MathF.Acos(Math.Clamp(-thigh.Y / thigh.Length(), -1, 1)));
        if (rise > HighestKnee) faults.Add($"{whose} knee rises {rise:0}°");
    }

    private (Vector2 Place, bool Stands) FootOf(Dance dance, int side, double time, out float missing)
    {
        bool stands = dance.Stands(side, time, out Vector3 wanted);
        Vector3 ball = rig.PlaceOf(rig.Find(BodyBones.Toe(side)));
        missing = Vector3.Distance(ball, wanted);
        return (dance.Standing.ToStage(new Vector2(ball.X, ball.Z) * body.Height) / body.Height, stands);
    }
}
