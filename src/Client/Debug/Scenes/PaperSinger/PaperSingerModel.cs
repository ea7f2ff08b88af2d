/*
 * Makes a skinned model from formulas: a table of bones, a body and a mouth swept from surfaces,
 * and one printed picture for shirt and face. Print comes first, since Create puts its texture
 * into the material. Create derives nodes and bind poses from the same table, and both meshes
 * refer to bones by their index in it. The shape functions turn an angle and a height into a
 * point, while the Hold functions share out the weights at that height. Moving or inserting a bone
 * therefore affects the indices and shapes further down.
 */
namespace Velmo;

/// <summary>Builds the singer: 1.5 m tall, facing +Z, with the left hand at −X.</summary>
internal static class PaperSingerModel
{
    private const float Turn = MathF.Tau;

    private static readonly Color Skin = Color.Parse("#FFD9BF"), Shirt = Color.Parse("#5A6BE0"), Hair = Color.Parse("#FF7AA8");
    private static readonly Color Trousers = Color.Parse("#33336B"), Lips = Color.Parse("#B0304F");

    /// <summary>Each bone with the one above it and its place in the model.</summary>
    private static readonly (string Name, int Parent, Vector3 Place)[] Bones =
    [
        ("Position", -1, default), ("Hip", 0, new(0, 0.72f, 0)), ("Chest", 1, new(0, 0.86f, 0)), ("Head", 2, new(0, 1.16f, 0)),
        ("Left_Arm", 2, new(-0.15f, 1.08f, 0)), ("Right_Arm", 2, new(0.15f, 1.08f, 0)),
        ("Left_Braid_1", 3, new(-0.17f, 1.36f, -0.04f)), ("Left_Braid_2", 6, new(-0.23f, 1.2f, -0.04f)), ("Left_Braid_3", 7, new(-0.25f, 1.02f, -0.04f)),
        ("Left_Braid_End", 8, new(-0.24f, 0.86f, -0.04f)),
        ("Right_Braid_1", 3, new(0.17f, 1.36f, -0.04f)), ("Right_Braid_2", 10, new(0.23f, 1.2f, -0.04f)), ("Right_Braid_3", 11, new(0.25f, 1.02f, -0.04f)),
        ("Right_Braid_End", 12, new(0.24f, 0.86f, -0.04f)),
    ];

    public static ModelAsset Create(Texture picture, string shader = "Velmo/Model")
    {
        var material = new Material(Shader.Find(shader)) { Name = "paper" };
        material.Values.Set(ModelAsset.MainTexture, picture);
        // No bone is turned at rest, so undoing its place is the whole inverse.
        Matrix4x4[] bindPoses = Array.ConvertAll(Bones, static bone => Matrix4x4.CreateTranslation(-bone.Place));
        int[] all = [.. Enumerable.Range(0, Bones.Length)];
        // The table holds places in the model, but a node wants its place under its parent: the
        // head at 1.16 under the chest at 0.86 gets 0.3. Bones come first in the node list, so
        // table indices are node indices too.
        IEnumerable<ModelNode> nodes = Bones.Select(static bone => new ModelNode(
            bone.Name, bone.Parent, Placement.Identity with { Position = bone.Place - (bone.Parent < 0 ? default : Bones[bone.Parent].Place) }));
        return new ModelAsset(
        [
            .. nodes,
            new ModelNode("body", -1, Placement.Identity) { Parts = [new ModelPart(CreateBody(bindPoses), material, all)] },
            new ModelNode("mouth", -1, Placement.Identity) { Parts = [new ModelPart(CreateMouth(bindPoses), material, all)] },
        ]) { Name = "PaperSinger" };
    }

    /// <summary>Draws the letters and the face once, and takes the pixels.</summary>
    public static Texture Print()
    {
        var print = new RenderTexture(512, 256);
        SceneObject drawing = Templates.Create("PaperSingerPicture");
        Camera camera = drawing.GetComponentInChildren<Camera>()!;
        camera.Target = print;
        // No frame passes in this method, so the canvas is brought up to date by hand before the
        // camera draws it.
        drawing.GetComponent<Canvas>()!.ForceUpdate();
        camera.Draw();
        drawing.DestroyImmediate();
        var taken = new Texture(print.Width, print.Height) { Name = "print" };
        // The pixels are copied out because the render texture is destroyed before the return; the
        // caller keeps only the plain texture.
        taken.Write(print.ReadPixels());
        print.DestroyImmediate();
        return taken;
    }

    private static Mesh CreateBody(Matrix4x4[] bindPoses)
    {
        var body = new PaperSurface();
        BoneWeights head = new(3);
        body.Sweep(24, 10, Shirt, HoldTrunk, static (u, v) => Trunk(u * Turn, v, 0));
        // The printed front is a patch of 1 radian to either side, 4 mm outside the shirt so that
        // the shirt doesn't cover it. It takes the left half of the picture.
        body.Sweep(12, 8, Color.White, HoldTrunk, static (u, v) => Trunk((u - 0.5f) * 2f, 0.3f + v * 0.5f, 0.004f), new Rect(0, 0.1f, 0.5f, 0.9f));
        body.Sweep(24, 14, Skin, _ => head, static (u, v) => Egg(u * Turn, v, 0));
        // The face takes the right half and lies 2 mm outside the skin. It ends at height 0.66,
        // just under the hair's edge at 0.69 in front.
        body.Sweep(14, 10, Color.White, _ => head, static (u, v) => Egg((u - 0.5f) * 2.1f, 0.24f + v * 0.42f, 0.002f), new Rect(0.5f, 0, 0.5f, 1));
        body.Sweep(12, 4, Skin, static _ => new BoneWeights(2), static (u, v) => Limb(u * Turn, v, new Vector3(0, 1.08f, 0), new Vector3(0, 1.2f, 0), 0.045f));
        // The hair leaves the face free: its edge runs up from the neck to the forehead.
        body.Sweep(32, 12, Hair, _ => head, static (u, v) => Egg(u * Turn, float.Lerp(0.27f + 0.42f * Front(u), 1, v), 0.018f));
        foreach (int side in (int[])[-1, 1])
        {
            // Indices into Bones: each braid begins at 6 or 10 and takes four entries, the last of
            // which only marks its tip.
            int first = side < 0 ? 6 : 10, arm = side < 0 ? 4 : 5;
            body.Sweep(10, 18, Hair, v => HoldBraid(first, v), (u, v) => Braid(first, u * Turn, v));
            body.Sweep(10, 8, Skin, _ => new BoneWeights(arm), (u, v) => Limb(u * Turn, v, new Vector3(side * 0.34f, 0.72f, 0), Bones[arm].Place, 0.036f));
            body.Sweep(12, 8, Trousers, _ => new BoneWeights(0), (u, v) => Limb(u * Turn, v, new Vector3(side * 0.08f, 0, 0), new Vector3(side * 0.07f, 0.78f, 0), 0.062f));
            body.Sweep(12, 6, Lips, _ => new BoneWeights(0), (u, v) => Shoe(u * Turn, v, side * 0.08f));
        }

        return body.ToMesh("body", bindPoses);
    }

    /// <summary>Shut it is a line; the form "sing" opens it.</summary>
    private static Mesh CreateMouth(Matrix4x4[] bindPoses)
    {
        var mouth = new PaperSurface();
        mouth.Sweep(12, 4, Lips, static _ => new BoneWeights(3), static (u, v) => Lip(u, v, 0.004f));
        Mesh mesh = mouth.ToMesh("mouth", bindPoses);
        var open = new PaperSurface();
        // Columns and rows must equal those of the shut mouth, because the moves pair the vertices
        // by their order.
        open.Sweep(12, 4, Lips, static _ => new BoneWeights(3), static (u, v) => Lip(u, v, 0.026f));
        Vector3[] moves = [.. open.ToMesh("open", bindPoses).Positions.ToArray().Zip(mesh.Positions.ToArray(), static (to, from) => to - from)];
        mesh.MorphTargets = [new MorphTarget("sing", moves)];
        return mesh;
    }

    /// <summary>1 before the face, 0 behind it.</summary>
    private static float Front(float u) => MathF.Pow(0.5f + 0.5f * MathF.Cos(u * Turn), 1.6f);

    /// <summary>
    /// Angle 0 looks along +Z. The waist is taken from v before Round moves it, the height from v
    /// after. Halfway up, the half width is 0.16 × 0.84, about 0.134.
    /// </summary>
    private static Vector3 Trunk(float angle, float v, float beyond)
    {
        float waist = 1 - 0.16f * MathF.Sin(v * MathF.PI), round = Round(ref v, 5);
        return new Vector3(MathF.Sin(angle) * (0.16f * waist * round + beyond), 0.7f + v * 0.44f, MathF.Cos(angle) * (0.105f * waist * round + beyond));
    }

    /// <summary>
    /// From the chin at 1.14 to the crown at 1.5, if nothing is added; both poles close to a point.
    /// </summary>
    private static Vector3 Egg(float angle, float v, float beyond)
    {
        (float sin, float cos) = MathF.SinCos(v * MathF.PI);
        return new Vector3(MathF.Sin(angle) * sin * (0.165f + beyond), 1.32f - cos * (0.18f + beyond), MathF.Cos(angle) * sin * (0.155f + beyond));
    }

    private static Vector3 Lip(float u, float v, float half)
    {
        // The floor of 0.02 keeps some height at the corners, where the normal would otherwise
        // come from a step of zero length, and keeps the root real when that step samples outside
        // 0 to 1.
        float x = (u - 0.5f) * 0.07f, y = 1.235f + (v - 0.5f) * 2 * half * MathF.Sqrt(MathF.Max(0.02f, 1 - MathF.Pow(u * 2 - 1, 2)));
        // Follows the curve of the head, a little before it: at height 1.235 the mouth is at z
        // 0.143, the printed face at about 0.139.
        return new Vector3(x, y, 0.158f - x * x * 3 - (1.32f - y) * 0.18f);
    }

    /// <summary>
    /// The rings stay level however the limb leans, so this suits only limbs that are mostly
    /// upright. Let it run from the lower end to the upper, or the surface turns inside out.
    /// </summary>
    private static Vector3 Limb(float angle, float v, Vector3 from, Vector3 to, float radius)
    {
        float round = radius * Round(ref v, 16);
        return Vector3.Lerp(from, to, v) + new Vector3(MathF.Sin(angle) * round, 0, MathF.Cos(angle) * round);
    }

    private static Vector3 Shoe(float angle, float v, float x)
    {
        (float sin, float cos) = MathF.SinCos(v * MathF.PI);
        // Reaches from -0.08 to 0.16 along z, so the toes point forwards.
        return new Vector3(x + MathF.Sin(angle) * sin * 0.07f, 0.035f - cos * 0.05f, 0.04f + MathF.Cos(angle) * sin * 0.12f);
    }

    /// <summary>From its end up to the head, thick and thin in turn.</summary>
    private static Vector3 Braid(int first, float angle, float v)
    {
        // Six swells between 0.034 and 0.046 thick. The order counts: Round changes v, so the
        // swell uses the even height and the way along the bones the moved one.
        float swell = 0.034f + 0.012f * MathF.Abs(MathF.Sin(v * MathF.PI * 6)), round = swell * Round(ref v, 12), along = (1 - v) * 3;
        // At v 0 the way is 3, which would be a fourth stretch; the clamp keeps it at the end of
        // the third, on the tip.
        int bone = Math.Clamp((int)along, 0, 2);
        Vector3 middle = Vector3.Lerp(Bones[first + bone].Place, Bones[first + bone + 1].Place, along - bone);
        return middle + new Vector3(MathF.Sin(angle) * round, 0, MathF.Cos(angle) * round);
    }

    /// <summary>How thick a long thing with round ends is. Its rows move towards the ends, which need them.</summary>
    private static float Round(ref float v, float sharpness)
    {
        // A height of 0.25 becomes 0.146. There a sharpness of 5 leaves 0.91 of the thickness, and
        // 16 leaves 0.998, so higher numbers give blunter ends.
        v = 0.5f - 0.5f * MathF.Cos(Math.Clamp(v, 0, 1) * MathF.PI);
        return MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(MathF.Abs(v * 2 - 1), sharpness)));
    }

    /// <summary>
    /// Blends from hip to chest, so the trunk bends smoothly between them: a quarter of the way up
    /// the hip holds 0.75.
    /// </summary>
    private static BoneWeights HoldTrunk(float v) => new(1, 2, 0, 0, new Vector4(1 - v, v, 0, 0));

    private static BoneWeights HoldBraid(int first, float v)
    {
        // The shift by a half gives each bone full hold in the middle of its stretch and blends
        // around the joints. At v 0.4 the way is 1.3: the second bone holds 0.7, the third 0.3.
        // The tip's bone gets no weight.
        float along = Math.Clamp((1 - v) * 3 - 0.5f, 0, 2);
        int bone = Math.Min((int)along, 1);
        return new BoneWeights((ushort)(first + bone), (ushort)(first + bone + 1), 0, 0, new Vector4(1 - along + bone, along - bone, 0, 0));
    }
}
