namespace Velmo.Engine;

public sealed partial class DrawList
{
    /// <summary>A bone is three rows, each of which gives one number of a place in the world.</summary>
    public const int BoneRows = 3;

    public const int CopyRows = 3;

    private Vector4[] bones = new Vector4[BoneRows * 64];
    private int boneRowCount;

    internal ReadOnlySpan<Vector4> Bones => bones.AsSpan(0, boneRowCount);

    /// <summary>A mesh that its bones hold. Returns room for the rows of each bone, which <see cref="WriteBone"/> fills.</summary>
    public Span<Vector4> AddSkinnedMesh(Mesh mesh, int boneCount, Material? material = null, ShaderValues? values = null)
    {
        int first = Grow(ref bones, ref boneRowCount, boneCount * BoneRows);
        Add(new DrawCommand { Mesh = mesh, FirstBoneRow = first, BoneCount = boneCount, Material = material, Values = values });
        return bones.AsSpan(first, boneCount * BoneRows);
    }

    /// <summary>
    /// Room for rows that copies of meshes read: the bones of some poses, and <see cref="CopyRows"/> rows for each copy. Several meshes may read the same.
    /// </summary>
    /// <returns>The number of the first row.</returns>
    public int AddRows(int count, out Span<Vector4> rows)
    {
        int first = Grow(ref bones, ref boneRowCount, count);
        rows = bones.AsSpan(first, count);
        return first;
    }

    /// <summary>
    /// One mesh many times in one draw call. The first row of a copy is its place and how far it is turned, in radians; the second begins with the number of
    /// its pose and its size. All else belongs to the shader, which reads it with <c>copyRow(i)</c>.
    /// </summary>
    /// <param name="poses">The first row of the first pose.</param>
    /// <param name="boneCount">Of each pose.</param>
    public void AddCopies(Mesh mesh, int poses, int boneCount, int copies, int count, Material? material = null, ShaderValues? values = null)
    {
        if (count > 0) Add(new DrawCommand { Mesh = mesh, FirstBoneRow = poses, BoneCount = boneCount, FirstCopyRow = copies, Copies = count, Material = material, Values = values });
    }

    /// <param name="toWorld">From the mesh at rest to where this bone takes it.</param>
    public static void WriteBone(Span<Vector4> rows, int bone, in Matrix4x4 toWorld)
    {
        rows[bone * BoneRows] = new Vector4(toWorld.M11, toWorld.M21, toWorld.M31, toWorld.M41);
        rows[bone * BoneRows + 1] = new Vector4(toWorld.M12, toWorld.M22, toWorld.M32, toWorld.M42);
        rows[bone * BoneRows + 2] = new Vector4(toWorld.M13, toWorld.M23, toWorld.M33, toWorld.M43);
    }
}
