namespace Velmo.Content.Solid;

/// <summary>The joints of a body, and which of them carry a place of it.</summary>
internal sealed class BodyBones
{
    /// <summary>A skirt hangs on so many bones around the hips.</summary>
    private const int SkirtBones = 8;

    private static readonly Swing Hem = new("Hip", MostAngle: 8, Frequency: 2.2f);

    private readonly Skeleton bones;
    private readonly Body body;

    /// <summary>Of a skirt that reaches below the knees: where its lower half begins.</summary>
    private float middle;
    private bool isLong;

    /// <param name="sole">How far shoes lift the feet, in centimetres.</param>
    public BodyBones(Skeleton bones, Body body, float sole = 0)
    {
        (this.bones, this.body) = (bones, body);
        bones.Add("Position", null, Vector3.Zero);
        // The game lifts all below the one by as much as the other stands high.
        bones.Add("PositionOffset", "Position", Vector3.Zero);
        bones.Add("OffsetValue", "Position", new Vector3(0, sole, 0));
        bones.Add("hips", "PositionOffset", new Vector3(0, body.Hip + 2, -0.5f));
        bones.Add("spine", "hips", new Vector3(0, body.Waist, -0.5f));
        bones.Add("chest", "spine", new Vector3(0, float.Lerp(body.Waist, body.Shoulder, 0.45f), -1));
        bones.Add("Neck", "chest", body.NeckJoint);
        bones.Add("Head", "Neck", body.HeadJoint);
        foreach (int side in (int[])[1, -1]) AddLimbs(side);
    }

    public int this[string name] => bones[name];

    public int this[string name, int side] => bones[name + End(side)];

    public static string End(int side) => side > 0 ? ".left" : ".right";

    /// <summary>A foot's bone that shadows look for.</summary>
    public static string Toe(int side) => side > 0 ? "Left_Toe" : "Right_Toe";

    /// <summary>
    /// What hangs from the waist: a joint that goes with the legs, and below it one that swings. A hem under the knees has two of these, so that it can fall
    /// from the lap of somebody who sits.
    /// </summary>
    public void AddSkirt(float hem)
    {
        isLong = hem < body.Knee;
        for (int i = 0; i < SkirtBones; i++)
        {
            Vector3 root = body.Trunk(i * MathF.Tau / SkirtBones, body.Hip + 4);
            bones.Add($"skirt{i}", "hips", root);
            bones.AddChain($"skirt{i}", $"skirt{i}", root, root with { Y = hem }, isLong ? 2 : 1, Hem);
        }

        middle = float.Lerp(body.Hip + 4, hem, 0.5f);
    }

    /// <summary>It swings more and more towards its hem.</summary>
    public Hold OfSkirt(Vector3 at, float share)
    {
        float place = (MathF.Atan2(at.X, at.Z + 0.5f) / MathF.Tau + 1) % 1 * SkirtBones;
        int i = (int)place % SkirtBones;
        Hold ring = Hold.Mix(Down(i), Down((i + 1) % SkirtBones), place - (int)place);
        return Hold.Mix(new Hold(bones["hips"]), ring, share);

        Hold Down(int i) => isLong
            ? Hold.Between(bones[$"skirt{i}.1"], bones[$"skirt{i}.2"], Ease.Smooth(middle + 5, middle - 5, at.Y))
            : new Hold(bones[$"skirt{i}.1"]);
    }

    public Hold OfTrunk(Vector3 at)
    {
        int hips = bones["hips"], spine = bones["spine"], chest = bones["chest"];
        if (at.Y > body.Chin - 5) return Hold.Between(chest, bones["Neck"], Ease.Smooth(body.Chin - 4.5f, body.Chin - 1, at.Y));
        Hold hold = at.Y > body.Waist + 6
            ? Hold.Between(spine, chest, Ease.Smooth(body.Waist + 4, body.Waist + 14, at.Y))
            : Hold.Between(hips, spine, Ease.Smooth(body.Hip + 1, body.Waist + 4, at.Y));
        // The top of a shoulder follows it when it rises.
        float near = Ease.Smooth(body.Breadth * 0.45f, body.Breadth * 0.9f, MathF.Abs(at.X)) * Ease.Smooth(body.Shoulder - 9, body.Shoulder - 1, at.Y);
        return Hold.Mix(hold, new Hold(this["shoulder", at.X > 0 ? 1 : -1]), near * 0.85f);
    }

    /// <param name="along">Centimetres from the shoulder.</param>
    public Hold OfArm(int side, float along)
    {
        int upper = this["upperArm", side], fore = this["forearm", side];
        float elbow = body.UpperArm, wrist = elbow + body.Forearm;
        if (along < elbow * 0.3f) return Hold.Between(this["shoulder", side], upper, 0.55f + 0.45f * Ease.Smooth(-4, 4, along));
        if (along > wrist - 3) return Hold.Between(fore, this["hand", side], Ease.Smooth(wrist - 2.5f, wrist + 1, along));
        return Hold.Between(upper, fore, Ease.Smooth(elbow - 3.4f, elbow + 3.4f, along));
    }

    public Hold OfLeg(int side, Vector3 at)
    {
        int thigh = this["thigh", side], shin = this["shin", side];
        if (at.Y > body.Knee + 12) return Hold.Between(thigh, bones["hips"], 0.75f * Ease.Smooth(body.Hip - 7, body.Hip + 4, at.Y));
        if (at.Y < body.Ankle + 3) return Hold.Between(this["foot", side], shin, Ease.Smooth(body.Ankle - 2, body.Ankle + 2.5f, at.Y));
        return Hold.Between(shin, thigh, Ease.Smooth(body.Knee - 4.5f, body.Knee + 4.5f, at.Y));
    }

    private void AddLimbs(int side)
    {
        string end = End(side);
        Vector3 hip = body.LegRoot;
        bones.Add("shoulder" + end, "chest", Body.Mirror(new Vector3(2.5f, body.Shoulder + 1, -1.5f), side));
        bones.Add("upperArm" + end, "shoulder" + end, body.Arm(side, 0));
        bones.Add("forearm" + end, "upperArm" + end, body.Arm(side, body.UpperArm));
        bones.Add("hand" + end, "forearm" + end, body.Arm(side, body.UpperArm + body.Forearm));
        bones.Add("thigh" + end, "hips", Body.Mirror(hip, side));
        bones.Add("shin" + end, "thigh" + end, Body.Mirror(new Vector3(hip.X * 0.86f, body.Knee, 0.2f), side));
        bones.Add("foot" + end, "shin" + end, Body.Mirror(new Vector3(hip.X * 0.78f, body.Ankle, -1.4f), side));
        bones.Add(Toe(side), "foot" + end, Body.Mirror(new Vector3(hip.X * 0.8f, 2.5f, 8), side));
    }
}
