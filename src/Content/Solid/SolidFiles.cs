using System.Text;
using System.Xml.Linq;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>
/// Writes a figure as the game loads it: a template with bones that swing, the mesh that they hold, a material and its pictures. Whoever stands
/// there is one metre tall; the game scales them.
/// </summary>
internal sealed class SolidFiles(Figure figure, Traits person)
{
    /// <summary>Spring bones stay out of these: on which bone, where from it, how long and how thick, as parts of the height.</summary>
    private static readonly (string Name, string Bone, Vector3 Middle, float Height, float Radius)[] Colliders =
    [
        ("CL_Hip", "hips", new(0, -0.02f, 0), 0.16f, 0.055f), ("CL_Chest", "chest", new(0, 0.04f, 0), 0.2f, 0.045f),
        ("CL_Left_Arm", "upperArm.left", default, 0.05f, 0.025f), ("CL_Right_Arm", "upperArm.right", default, 0.05f, 0.025f),
        ("CL_Left_Elbow", "forearm.left", default, 0.05f, 0.022f), ("CL_Right_Elbow", "forearm.right", default, 0.05f, 0.022f),
    ];

    private readonly float scale = 1f / person.Height;

    /// <summary>What hangs on a single bone is placed from there, and has none of its own.</summary>
    private readonly bool isThing = figure.Skeleton.Bones.Count == 1;

    private Vector3 Origin => isThing ? figure.Skeleton.Bones[0].Place : default;

    /// <param name="pictures">What the names of its pictures begin with; they end with C for colour, S for shade, V for line.</param>
    public IEnumerable<(string File, byte[] Data)> All(string pictures)
    {
        string name = figure.Name;
        yield return ($"{name}.xml", Encoding.UTF8.GetBytes(Template().ToString()));
        yield return (name + ModelFile.Extension, Model());
        yield return (name + MaterialFile.Extension, Encoding.UTF8.GetBytes(Material(pictures)));
        yield return ($"{pictures}_C.png", figure.Atlas.Png());
        yield return ($"{pictures}_S.png", figure.Atlas.Png(static color => color.Shade));
        yield return ($"{pictures}_V.png", figure.Atlas.Png(static color => color.Line));
    }

    /// <summary>The skin is that of whom the clothes were made for, until somebody else wears them.</summary>
    private string Material(string pictures)
    {
        MasterGameCharacterUnit look = CharacterTables.LookOf(person);
        return $"""
            Velmo/Person
            _MainTex {pictures}_C
            _ShadowTex {pictures}_S
            _ValueTex {pictures}_V
            _DefaultSkinColor {look.skinColorCode}
            _Shadow1SkinColor {look.skinShadowColorCode1}
            _Shadow2SkinColor {look.skinShadowColorCode2}
            """;
    }

    private XElement Template()
    {
        var mesh = new XElement("SkinnedMeshRenderer", new XAttribute("name", "mesh"), new XAttribute("mesh", figure.Name), new XAttribute("sharedMaterial", figure.Name));
        if (isThing) return new XElement("Part", mesh);

        var root = new XElement("Part", figure.Skeleton.Bones[0].Name == "Position" ? new XAttribute("class", "SpringManager") : null);
        var parts = new List<XElement>();
        foreach (Bone bone in figure.Skeleton.Bones)
        {
            var part = new XElement("Part", new XAttribute("name", bone.Name), new XAttribute("position", Numbers(Local(bone))));
            if (bone.Shuns is { } shuns) part.Add(new XAttribute("class", "VelmoSpringBone"), new XAttribute("colliderFlags", shuns), new XAttribute("radius", "0.01"));
            part.Add(Colliders.Where(it => it.Bone == bone.Name).Select(ColliderOf));
            parts.Add(part);
            (bone.Parent < 0 ? root : parts[bone.Parent]).Add(part);
        }

        mesh.Add(new XAttribute("bones", string.Join(", ", figure.Skeleton.Bones.Select(static bone => bone.Name))), new XAttribute("rootBone", figure.Skeleton.Bones[0].Name));
        root.Add(mesh);
        return root;
    }

    private static XElement ColliderOf((string Name, string Bone, Vector3 Middle, float Height, float Radius) it) => new(
        "CapsuleCollider", new XAttribute("name", it.Name), new XAttribute("position", Numbers(it.Middle)),
        new XAttribute("CapsuleCollider.height", FormattableString.Invariant($"{it.Height}")), new XAttribute("radius", FormattableString.Invariant($"{it.Radius}")));

    private byte[] Model()
    {
        IReadOnlyList<Bone> bones = isThing ? [] : figure.Skeleton.Bones;
        var mesh = new Mesh { Name = figure.Name, BindPoses = [.. bones.Select(bone => Matrix4x4.CreateTranslation(-Turn(bone.Place)))] };
        Corner[] corners = [.. figure.Corners];
        mesh.SetPositions(Array.ConvertAll(corners, corner => Turn(corner.Place - Origin)));
        mesh.SetNormals(Array.ConvertAll(corners, static corner => corner.Normal * new Vector3(-1, 1, 1)));
        mesh.SetUv(0, Array.ConvertAll(corners, corner => new Vector2(0, 1) + Slide(corner.Texel)));
        mesh.SetColors(Array.ConvertAll(corners, static corner => new Color((int)corner.Stuff / 8f, corner.Line, corner.Shine, corner.Dark)));
        if (bones.Count > 0) mesh.SetWeights(Array.ConvertAll(corners, static corner => corner.Hold.ToWeights()));
        int[] triangles = [.. figure.Triangles];
        // Seen in a mirror, corners run the other way around.
        for (int i = 0; i < triangles.Length; i += 3) (triangles[i + 1], triangles[i + 2]) = (triangles[i + 2], triangles[i + 1]);
        mesh.SetTriangles(triangles);
        mesh.MorphTargets = [.. figure.Expressions.Select(expression => FormOf(expression.Key, expression.Value, corners.Length))];
        var part = new ModelPart(mesh, new Material(Shader.Find("Velmo/Model")), [.. Enumerable.Range(0, bones.Count)]);
        return ModelFile.Write(new ModelAsset(
        [
            .. bones.Select(bone => new ModelNode(bone.Name, bone.Parent, Placement.Identity with { Position = Local(bone) })),
            new ModelNode("mesh", -1, Placement.Identity) { Parts = [part] },
        ]) { Name = figure.Name });
    }

    private MorphTarget FormOf(string name, List<(int First, Move[] Moves)> runs, int corners)
    {
        (var moves, var slides) = (new Vector3[corners], new Vector2[corners]);
        foreach ((int first, Move[] some) in runs)
        {
            for (int i = 0; i < some.Length; i++) (moves[first + i], slides[first + i]) = (Turn(some[i].Place), Slide(some[i].Texel));
        }

        return new MorphTarget(name, moves, slides: slides.Any(static it => it != default) ? slides : default);
    }

    /// <summary>From centimetres with x to the person's left to the game's places, where it runs to the right.</summary>
    private Vector3 Turn(Vector3 place) => place * scale * new Vector3(-1, 1, 1);

    private Vector3 Local(Bone bone) => Turn(bone.Place - (bone.Parent < 0 ? default : figure.Skeleton.Bones[bone.Parent].Place));

    private Vector2 Slide(Vector2 pixels) => new(pixels.X / figure.Atlas.Width, -pixels.Y / figure.Atlas.Height);

    private static string Numbers(Vector3 it) => FormattableString.Invariant($"{it.X:0.#####} {it.Y:0.#####} {it.Z:0.#####}");
}
