using System.Xml.Linq;

namespace Velmo.Content.Solid;

/// <summary>
/// The template of a figure: its joints with what swings and what is in the way, and the mesh that they hold. Whoever stands there is one metre tall; the
/// game scales them.
/// </summary>
internal sealed class SolidTemplate
{
    /// <summary>Spring bones stay out of these: on which bone, where from it, how long and how thick, as parts of the height.</summary>
    private static readonly (string Name, string Bone, Vector3 Middle, float Height, float Radius)[] Colliders =
    [
        ("CL_Hip", "hips", new(0, -0.02f, 0), 0.16f, 0.055f),
        ("CL_Chest", "chest", new(0, 0.03f, -0.002f), 0.22f, 0.052f), ("CL_Chest_Neck", "chest", new(0, 0.13f, -0.012f), 0.11f, 0.05f),
        ("CL_Left_Arm", "upperArm.left", default, 0.05f, 0.025f), ("CL_Right_Arm", "upperArm.right", default, 0.05f, 0.025f),
        ("CL_Left_Elbow", "forearm.left", default, 0.05f, 0.022f), ("CL_Right_Elbow", "forearm.right", default, 0.05f, 0.022f),
    ];

    private readonly SolidMesh mesh;
    private readonly Skeleton skeleton;
    private readonly Dictionary<string, XElement> parts = [];
    private readonly Lap? lap;
    private readonly XElement root;

    /// <param name="sits">What hangs from the waist lies on the legs then.</param>
    public SolidTemplate(SolidMesh mesh, bool sits = false)
    {
        (this.mesh, skeleton) = (mesh, mesh.Figure.Skeleton);
        lap = sits ? new Lap(skeleton) : null;
        root = new XElement("Part", skeleton.Bones[0].Name == "Position" && skeleton.Bones.Any(static bone => bone.Swing is not null) ? new XAttribute("class", "SpringManager") : null);
        if (!mesh.IsThing)
            foreach (Bone bone in skeleton.Bones) Add(bone);
        Show(mesh);
    }

    /// <summary>Adds a mesh that the same joints hold.</summary>
    public SolidTemplate Show(SolidMesh shown)
    {
        string name = shown.Figure.Name;
        var renderer = new XElement(
            "SkinnedMeshRenderer", new XAttribute("name", shown == mesh ? "mesh" : name), new XAttribute("mesh", name), new XAttribute("sharedMaterial", name));
        if (!shown.IsThing)
        {
            renderer.Add(
                new XAttribute("bones", string.Join(", ", shown.Holding.Select(static bone => bone.Name).Select(NameOf))), new XAttribute("rootBone", skeleton.Bones[0].Name));
        }

        root.Add(renderer);
        return this;
    }

    public override string ToString() => root.ToString();

    private string NameOf(string bone) => lap?.NameOf(bone) ?? bone;

    private void Add(Bone bone)
    {
        Bone? parent = lap?.Under(bone) ?? (bone.Parent < 0 ? null : skeleton.Bones[bone.Parent]);
        var part = new XElement("Part", new XAttribute("name", NameOf(bone.Name)), new XAttribute("position", Numbers(mesh.Turn(bone.Place - (parent?.Place ?? default)))));
        if (lap is not null && Lap.Press(bone.Name) is not 0 and var press) part.Add(new XAttribute("rotation", FormattableString.Invariant($"{press} 0 0")));
        if (bone.Swing is { } swing)
        {
            part.Add(
                new XAttribute("class", "VelmoSpringBone"), new XAttribute("colliderFlags", swing.Shuns), new XAttribute("radius", "0.01"),
                new XAttribute("mostAngle", swing.MostAngle), new XAttribute("frequency", swing.Frequency), new XAttribute("damping", swing.Damping),
                swing.Weight == 0 ? null : new XAttribute("gravity", Numbers(new Vector3(0, -swing.Weight, 0))));
        }

        part.Add(Colliders.Where(it => it.Bone == bone.Name).Select(static it => new XElement(
            "CapsuleCollider", new XAttribute("name", it.Name), new XAttribute("position", Numbers(it.Middle)),
            new XAttribute("CapsuleCollider.height", it.Height), new XAttribute("radius", it.Radius))));
        parts[bone.Name] = part;
        (parent is null ? root : parts[parent.Name]).Add(part);
    }

    private static string Numbers(Vector3 it) => FormattableString.Invariant($"{it.X:0.#####} {it.Y:0.#####} {it.Z:0.#####}");
}
