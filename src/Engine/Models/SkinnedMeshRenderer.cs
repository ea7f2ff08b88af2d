namespace Velmo.Engine;

/// <summary>
/// Shows a mesh that follows its bones and takes on other forms. Clips move the share of a form by its name, 0 to 1, as they move a
/// property: "face/SkinnedMeshRenderer.smile".
/// </summary>
public sealed class SkinnedMeshRenderer : Renderer, INamedNumbers
{
    private Mesh? mesh;
    private Mesh? variant;
    private float[] shares = [];
    private MorphShare[] numbers = [];
    private bool isStale;

    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            if (mesh == value) return;
            mesh = value;
            DropVariant();
            shares = new float[value?.MorphTargets.Count ?? 0];
            numbers = new MorphShare[shares.Length];
            for (int i = 0; i < numbers.Length; i++) numbers[i] = new MorphShare(i);
        }
    }

    /// <summary>One for each of the mesh's <see cref="Mesh.BindPoses"/>. Without any, the mesh stands where its object does.</summary>
    public Transform[] Bones { get; set; } = [];

    /// <summary>The bone above all others.</summary>
    public Transform? RootBone { get; set; }

    /// <summary>The number of a form of the mesh, −1 when it has none of this name.</summary>
    public int FindMorph(string name)
    {
        for (int i = 0; i < shares.Length; i++)
            if (mesh!.MorphTargets[i].Name == name) return i;
        return -1;
    }

    public float GetMorph(int number) => shares[number];

    /// <param name="share">How much of the form is mixed in: 1 is all of it.</param>
    public void SetMorph(int number, float share)
    {
        isStale |= shares[number] != share;
        shares[number] = share;
    }

    FloatProperty? INamedNumbers.FindNumber(string name) => FindMorph(name) is >= 0 and int number ? numbers[number] : null;

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (!mesh.IsAlive()) return;
        if (isStale)
        {
            (variant ??= mesh.CreateVariant()).Mix(mesh, shares);
            isStale = false;
        }

        Mesh shown = variant ?? mesh;
        int count = Math.Min(Bones.Length, mesh.BindPoses.Count);
        if (count == 0)
        {
            list.AddMesh(shown, Transform.LocalToWorld, SharedMaterial, Values);
            return;
        }

        Span<Vector4> rows = list.AddSkinnedMesh(shown, count, SharedMaterial, Values);
        for (int i = 0; i < count; i++) DrawList.WriteBone(rows, i, mesh.BindPoses[i] * Bones[i].LocalToWorld);
    }

    private protected override void OnLeave()
    {
        base.OnLeave();
        DropVariant();
    }

    private void DropVariant()
    {
        variant?.DestroyImmediate();
        variant = null;
        isStale = false;
    }

    private sealed class MorphShare(int number) : FloatProperty
    {
        public override int Channels => 1;

        public override void Read(object owner, Span<float> values) => values[0] = ((SkinnedMeshRenderer)owner).GetMorph(number);

        public override void ReadRest(object owner, Span<float> values) => values[0] = 0;

        public override void Write(object owner, ReadOnlySpan<float> values) => ((SkinnedMeshRenderer)owner).SetMorph(number, values[0]);
    }
}
