namespace Velmo;

/// <summary>Somebody on a stage who can dance and sing: carries poses and looks over to the model.</summary>
public sealed class Dancer : Component
{
    private readonly List<(Transform Bone, int Joint)> bones = [];
    private Vector3 hips;

    public CharacterModel Model { get; private set; } = null!;

    public DancerBody Body { get; private set; } = null!;

    public DancerFace Face { get; private set; } = null!;

    /// <summary>Tells the people of a group apart.</summary>
    public int Seat => Model.FormationId;

    /// <summary>Whoever is asked for the first time must still stand as they were modelled.</summary>
    /// <returns>None for an object that is nobody's model.</returns>
    public static Dancer? Of(SceneObject? person)
    {
        if (person?.GetComponent<CharacterModel>() is not { } model) return null;
        if (person.GetComponent<Dancer>() is { } known) return known;
        // What is worn on the head is a mesh, too, but has no bones.
        if (model.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true).MaxBy(static it => it.Bones.Length) is not { } mesh) return null;
        var dancer = person.AddComponent<Dancer>();
        dancer.Measure(model, mesh);
        return dancer;
    }

    public void Show(Dance dance)
    {
        Rig rig = Body.Rig;
        Standing standing = dance.Standing;
        (Transform.LocalPosition, Transform.LocalRotation) = (new Vector3(standing.Place.X, Transform.LocalPosition.Y, standing.Place.Y), standing.Rotation);
        foreach ((Transform bone, int joint) in bones) bone.LocalRotation = rig.Turns[joint];
        bones[0].Bone.LocalPosition = hips + rig.Shift;
        Face.Wear(dance.Look);
    }

    private void Measure(CharacterModel model, SkinnedMeshRenderer mesh)
    {
        List<RigJoint> joints = [];
        List<Transform> transforms = [];
        // Heels lift all that dances; the floor is where this part stands.
        AddJoints(model.SceneObject.FindDeep("PositionOffset") ?? model.PositionNote, -1, default);
        var rig = new Rig(joints);
        foreach (int joint in rig.Posed) bones.Add((transforms[joint], joint));
        hips = bones[0].Bone.LocalPosition;
        (Model, Face) = (model, new DancerFace(mesh));
        Body = new DancerBody(rig, model.Height, [.. SurfaceOf(mesh, joints, transforms), .. model.GetComponentsInChildren<SkinnedMeshRenderer>().Where(it => it != mesh).SelectMany(it => ThingOf(it, joints, transforms))]);

        void AddJoints(SceneObject bone, int parent, Vector3 above)
        {
            Vector3 place = parent < 0 ? default : above + bone.Transform.LocalPosition;
            int number = joints.Count;
            joints.Add(new RigJoint(bone.Name, parent, place));
            transforms.Add(bone.Transform);
            foreach (SceneObject child in bone.Children) AddJoints(child, number, place);
        }
    }

    /// <summary>Each corner goes with the bone that holds it most, which comes first.</summary>
    private static IEnumerable<(string, Vector3)> SurfaceOf(SkinnedMeshRenderer renderer, List<RigJoint> joints, List<Transform> transforms)
    {
        Mesh mesh = renderer.Mesh!;
        int[] numbers = Array.ConvertAll(renderer.Bones, transforms.IndexOf);
        for (int i = 0; i < mesh.Weights.Length; i++)
        {
            int bone = mesh.Weights[i].Bone0;
            if (numbers[bone] >= 0) yield return (joints[numbers[bone]].Name, joints[numbers[bone]].Place + Vector3.Transform(mesh.Positions[i], mesh.BindPoses[bone]));
        }
    }

    /// <summary>What is worn hangs on a joint as it is.</summary>
    private static IEnumerable<(string, Vector3)> ThingOf(SkinnedMeshRenderer renderer, List<RigJoint> joints, List<Transform> transforms)
    {
        int joint = transforms.IndexOf(renderer.Transform);
        while (joint > 0 && !joints[joint].Name.Equals("Head", StringComparison.Ordinal)) joint = joints[joint].Parent;
        if (joint <= 0 || renderer.Mesh is not { } mesh) yield break;
        Vector3 place = joints[transforms.IndexOf(renderer.Transform)].Place;
        for (int i = 0; i < mesh.Positions.Length; i++) yield return (joints[joint].Name, place + mesh.Positions[i]);
    }
}
