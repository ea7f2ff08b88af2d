/*
 * Builds one binary glTF file in memory from a model and hands back its bytes. Write makes a fresh
 * writer, adds a glTF node for each model node, and only then gives the nodes their skins and
 * meshes. AddParts makes one mesh per node, and Fill turns each part into a primitive of it.
 * Positions, normals, placements and bind poses pass through ModelSpace on the way, so they must
 * all be mirrored alike or the skin would tear from its bones. The glTF root, the materials
 * already made and the node list are shared by these steps.
 */
using System.Runtime.InteropServices;
using System.Text.Json.Nodes;
using SharpGLTF.Memory;
using SharpGLTF.Schema2;

namespace Velmo.Engine;

/// <summary>Writes a model as binary glTF, which other programs can open, too.</summary>
internal sealed class ModelWriter
{
    private readonly ModelRoot file = ModelRoot.CreateModel();
    /// <summary>
    /// Parts with the same material share one glTF material, so its picture is encoded once.
    /// </summary>
    private readonly Dictionary<Material, SharpGLTF.Schema2.Material> materials = [];
    /// <summary>
    /// In the order of the model's nodes: parent and bone numbers are positions in this list.
    /// </summary>
    private readonly List<Node> nodes = [];

    public static byte[] Write(ModelAsset model)
    {
        var writer = new ModelWriter();
        Scene scene = writer.file.UseScene(model.Name);
        writer.file.DefaultScene = scene;
        foreach (ModelNode node in model.Nodes)
        {
            // A parent has to stand before its children in the model, as it is looked up among the
            // nodes made so far. A negative number hangs the node directly into the scene.
            Node made = node.Parent < 0 ? scene.CreateNode(node.Name) : writer.nodes[node.Parent].CreateNode(node.Name);
            // Mirroring each local placement is enough: between parent and child the two
            // mirrorings cancel out, so the whole chain comes out mirrored once.
            Placement place = ModelSpace.Mirror(node.Placement);
            made.LocalTransform = new SharpGLTF.Transforms.AffineTransform(place.Scale, place.Rotation, place.Position);
            writer.nodes.Add(made);
        }

        // A second pass, because a mesh may name bones that come later in the list than its own
        // node.
        for (int i = 0; i < model.Nodes.Count; i++)
            if (model.Nodes[i].Parts.Count > 0) writer.AddParts(writer.nodes[i], model.Nodes[i].Parts);
        return [.. writer.file.WriteGLB()];
    }

    private void AddParts(Node node, IReadOnlyList<ModelPart> parts)
    {
        // The first part speaks for the whole node: name, skin, and the names and count of forms
        // come from it.
        Mesh first = parts[0].Mesh;
        if (parts[0].Bones.Count > 0)
        {
            node.Skin = file.CreateSkin();
            // The order here gives the joints their numbers, which JOINTS_0 refers to. Zip stops
            // at the shorter of the two lists.
            node.Skin.BindJoints([.. parts[0].Bones.Zip(first.BindPoses, (bone, pose) => (nodes[bone], ModelSpace.Mirror(pose)))]);
        }

        SharpGLTF.Schema2.Mesh mesh = file.CreateMesh(first.Name);
        foreach (ModelPart part in parts) Fill(mesh.CreatePrimitive(), part);
        if (first.MorphTargets.Count > 0)
        {
            // glTF has no field of its own for names of forms; readers look for "targetNames" in
            // the extras by convention.
            mesh.Extras = new JsonObject { ["targetNames"] = new JsonArray([.. first.MorphTargets.Select(static it => (JsonNode)it.Name)]) };
            mesh.SetMorphWeights(new float[first.MorphTargets.Count]);
        }

        node.Mesh = mesh;
    }

    private void Fill(MeshPrimitive primitive, ModelPart part)
    {
        Mesh mesh = part.Mesh;
        int count = mesh.Positions.Length;
        primitive.Material = MaterialOf(part.Material);
        primitive.SetVertexAccessor("POSITION", Add(Mirrored(mesh.Positions), DimensionType.VEC3));
        if (!mesh.Normals.IsEmpty) primitive.SetVertexAccessor("NORMAL", Add(Mirrored(mesh.Normals), DimensionType.VEC3));
        for (int channel = 0; channel < Mesh.Channels; channel++)
        {
            if (mesh.Uv(channel).IsEmpty) continue;
            Vector2[] texels = Array.ConvertAll(mesh.Uv(channel).ToArray(), ModelSpace.Flip);
            primitive.SetVertexAccessor($"TEXCOORD_{channel}", AddShares(MemoryMarshal.Cast<Vector2, float>(texels), DimensionType.VEC2));
        }

        if (!mesh.Colors.IsEmpty) primitive.SetVertexAccessor("COLOR_0", AddShares(MemoryMarshal.Cast<Color, float>(mesh.Colors), DimensionType.VEC4));
        if (!mesh.Weights.IsEmpty)
        {
            ushort[] bones = [.. mesh.Weights.ToArray().SelectMany(static it => new[] { it.Bone0, it.Bone1, it.Bone2, it.Bone3 })];
            // One bone number above 255 makes all of them take two bytes, since an accessor has a
            // single type.
            primitive.SetVertexAccessor("JOINTS_0", bones.Max() > byte.MaxValue
                ? Add<ushort>(bones, DimensionType.VEC4, EncodingType.UNSIGNED_SHORT)
                : Add<byte>(Array.ConvertAll(bones, static bone => (byte)bone), DimensionType.VEC4, EncodingType.UNSIGNED_BYTE));
            // The four bytes should add up to 255: shares of 0.5, 0.5, 0, 0 become 127, 128, 0, 0.
            byte[] shares = [.. mesh.Weights.ToArray().SelectMany(static it => SmallNumbers.Share(it.Shares))];
            primitive.SetVertexAccessor("WEIGHTS_0", Add<byte>(shares, DimensionType.VEC4, EncodingType.UNSIGNED_BYTE, isShare: true));
        }

        int[] triangles = mesh.Triangles.ToArray();
        // Mirroring one axis turns faces inside out; 0, 1, 2 becomes 0, 2, 1 to undo that. This
        // works on a copy, so the mesh keeps its own order.
        ModelSpace.Turn(triangles);
        (BufferView numbers, IndexEncodingType kind) = NumbersOf(triangles, count, BufferMode.ELEMENT_ARRAY_BUFFER);
        Accessor corners = file.CreateAccessor();
        corners.SetIndexData(numbers, 0, triangles.Length, kind);
        primitive.SetIndexAccessor(corners);
        for (int i = 0; i < mesh.MorphTargets.Count; i++)
        {
            MorphTarget target = mesh.MorphTargets[i];
            var changes = new Dictionary<string, Accessor> { ["POSITION"] = AddChanges<Vector3>(Mirrored(target.Moves), target.First, count, DimensionType.VEC3) };
            if (!target.Turns.IsEmpty) changes["NORMAL"] = AddChanges<Vector3>(Mirrored(target.Turns), target.First, count, DimensionType.VEC3);
            if (!target.Slides.IsEmpty)
            {
                // A change only switches its sign: from 0.25 to 0.5 is +0.25, flipped it is from
                // 0.75 to 0.5, so −0.25.
                Vector2[] slides = Array.ConvertAll(target.Slides.ToArray(), ModelSpace.FlipWay);
                changes["TEXCOORD_0"] = AddChanges<Vector2>(slides, target.First, count, DimensionType.VEC2);
            }

            primitive.SetMorphTargetAccessors(i, changes);
        }
    }

    private SharpGLTF.Schema2.Material MaterialOf(Material material)
    {
        if (materials.TryGetValue(material, out SharpGLTF.Schema2.Material? known)) return known;
        SharpGLTF.Schema2.Material made = file.CreateMaterial(material.Name);
        made.InitializePBRMetallicRoughness();
        if (material.Values.Texture(ModelAsset.MainTexture) is { } picture)
        {
            SharpGLTF.Schema2.Image image = file.UseImage(new MemoryImage(PictureFile.WritePng(picture.AllPixels, picture.Width, picture.Height)));
            made.FindChannel("BaseColor")!.Value.SetTexture(0, image);
        }

        return materials[material] = made;
    }

    private static Vector3[] Mirrored(ReadOnlySpan<Vector3> values) => Array.ConvertAll(values.ToArray(), ModelSpace.Mirror);

    /// <summary>Numbers from 0 to 1 take two bytes, or one where four belong together. Larger ones stay as they are.</summary>
    private Accessor AddShares(ReadOnlySpan<float> values, DimensionType dimension)
    {
        // A single value outside, such as a texel at 1.5 on a tiled surface, keeps the whole set
        // as floats.
        if (values.ContainsAnyExceptInRange(0, 1)) return Add(values, dimension);
        return dimension == DimensionType.VEC4
            ? Add<byte>(SmallNumbers.ToBytes(values), dimension, EncodingType.UNSIGNED_BYTE, isShare: true)
            : Add<ushort>(SmallNumbers.ToShorts(values), dimension, EncodingType.UNSIGNED_SHORT, isShare: true);
    }

    private Accessor Add(Vector3[] values, DimensionType dimension) => Add<Vector3>(values, dimension);

    private Accessor Add<T>(ReadOnlySpan<T> values, DimensionType dimension, EncodingType type = EncodingType.FLOAT, bool isShare = false) where T : unmanaged
    {
        Accessor accessor = file.CreateAccessor();
        var format = new AttributeFormat(dimension, type, isShare);
        // Values may be whole elements or single components, so elements are counted by bytes: 12
        // floats as VEC4 are 48 / 16 = 3.
        accessor.SetVertexData(ViewOf(values, BufferMode.ARRAY_BUFFER), 0, values.Length * Marshal.SizeOf<T>() / format.ByteSize, format);
        return accessor;
    }

    /// <summary>Only what changes is written, with its number.</summary>
    private Accessor AddChanges<T>(ReadOnlySpan<T> run, int first, int count, DimensionType dimension) where T : unmanaged, IEquatable<T>
    {
        List<int> numbers = [];
        List<T> changes = [];
        for (int i = 0; i < run.Length; i++)
        {
            // With first = 10 and a run of three whose middle is zero, numbers 10 and 12 are kept,
            // in the rising order that sparse data needs.
            if (run[i].Equals(default)) continue;
            numbers.Add(first + i);
            changes.Add(run[i]);
        }

        Accessor accessor = file.CreateAccessor();
        accessor.SetZeros(count, new AttributeFormat(dimension, EncodingType.FLOAT));
        // glTF allows no sparse data without entries; the zeros alone say that nothing changes.
        if (numbers.Count == 0) return accessor;
        (BufferView view, IndexEncodingType kind) = NumbersOf([.. numbers], count);
        accessor.SetSparseData(numbers.Count, view, 0, kind, ViewOf<T>([.. changes]), 0);
        return accessor;
    }

    /// <summary>Numbers of corners, of which there are so many.</summary>
    private (BufferView View, IndexEncodingType Kind) NumbersOf(int[] corners, int count, BufferMode? use = null) => count > ushort.MaxValue
        ? (ViewOf<int>(corners, use), IndexEncodingType.UNSIGNED_INT)
        : (ViewOf<ushort>(Array.ConvertAll(corners, static it => (ushort)it), use), IndexEncodingType.UNSIGNED_SHORT);

    /// <summary>
    /// No use is given for sparse data, whose views must not name a target in glTF.
    /// </summary>
    private BufferView ViewOf<T>(ReadOnlySpan<T> values, BufferMode? use = null) where T : unmanaged =>
        file.UseBufferView(new ArraySegment<byte>(MemoryMarshal.AsBytes(values).ToArray()), 0, use);
}
