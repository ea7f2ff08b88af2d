using System.Runtime.InteropServices;
using System.Text.Json.Nodes;
using SharpGLTF.Memory;
using SharpGLTF.Schema2;

namespace Velmo.Engine;

/// <summary>Writes a model as binary glTF, which other programs can open, too.</summary>
internal sealed class ModelWriter
{
    private readonly ModelRoot file = ModelRoot.CreateModel();
    private readonly Dictionary<Material, SharpGLTF.Schema2.Material> materials = [];
    private readonly List<Node> nodes = [];

    public static byte[] Write(ModelAsset model)
    {
        var writer = new ModelWriter();
        Scene scene = writer.file.UseScene(model.Name);
        writer.file.DefaultScene = scene;
        foreach (ModelNode node in model.Nodes)
        {
            Node made = node.Parent < 0 ? scene.CreateNode(node.Name) : writer.nodes[node.Parent].CreateNode(node.Name);
            Placement place = ModelSpace.Mirror(node.Placement);
            made.LocalTransform = new SharpGLTF.Transforms.AffineTransform(place.Scale, place.Rotation, place.Position);
            writer.nodes.Add(made);
        }

        for (int i = 0; i < model.Nodes.Count; i++)
            if (model.Nodes[i].Parts.Count > 0) writer.AddParts(writer.nodes[i], model.Nodes[i].Parts);
        return [.. writer.file.WriteGLB()];
    }

    private void AddParts(Node node, IReadOnlyList<ModelPart> parts)
    {
        Mesh first = parts[0].Mesh;
        if (parts[0].Bones.Count > 0)
        {
            node.Skin = file.CreateSkin();
            node.Skin.BindJoints([.. parts[0].Bones.Zip(first.BindPoses, (bone, pose) => (nodes[bone], ModelSpace.Mirror(pose)))]);
        }

        SharpGLTF.Schema2.Mesh mesh = file.CreateMesh(first.Name);
        foreach (ModelPart part in parts) Fill(mesh.CreatePrimitive(), part);
        if (first.MorphTargets.Count > 0)
        {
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
        primitive.SetVertexAccessor("POSITION", Triples(mesh.Positions));
        if (!mesh.Normals.IsEmpty) primitive.SetVertexAccessor("NORMAL", Triples(mesh.Normals));
        for (int channel = 0; channel < Mesh.Channels; channel++)
        {
            if (mesh.Uv(channel).IsEmpty) continue;
            Vector2[] texels = Array.ConvertAll(mesh.Uv(channel).ToArray(), ModelSpace.Flip);
            primitive.SetVertexAccessor($"TEXCOORD_{channel}", Add<Vector2>(texels, count, DimensionType.VEC2));
        }

        if (!mesh.Colors.IsEmpty) primitive.SetVertexAccessor("COLOR_0", Add(mesh.Colors, count, DimensionType.VEC4));
        if (!mesh.Weights.IsEmpty)
        {
            ushort[] bones = [.. mesh.Weights.ToArray().SelectMany(static it => new[] { it.Bone0, it.Bone1, it.Bone2, it.Bone3 })];
            primitive.SetVertexAccessor("JOINTS_0", Add<ushort>(bones, count, DimensionType.VEC4, EncodingType.UNSIGNED_SHORT));
            Vector4[] shares = Array.ConvertAll(mesh.Weights.ToArray(), static it => it.Shares);
            primitive.SetVertexAccessor("WEIGHTS_0", Add<Vector4>(shares, count, DimensionType.VEC4));
        }

        int[] triangles = mesh.Triangles.ToArray();
        ModelSpace.Turn(triangles);
        Accessor corners = file.CreateAccessor();
        corners.SetIndexData(ViewOf<int>(triangles, BufferMode.ELEMENT_ARRAY_BUFFER), 0, triangles.Length, IndexEncodingType.UNSIGNED_INT);
        primitive.SetIndexAccessor(corners);
        for (int i = 0; i < mesh.MorphTargets.Count; i++)
        {
            MorphTarget target = mesh.MorphTargets[i];
            var changes = new Dictionary<string, Accessor> { ["POSITION"] = Triples(All(target.Moves, target.First, count)) };
            if (!target.Turns.IsEmpty) changes["NORMAL"] = Triples(All(target.Turns, target.First, count));
            if (!target.Slides.IsEmpty)
            {
                Vector2[] slides = Array.ConvertAll(All(target.Slides, target.First, count), ModelSpace.FlipWay);
                changes["TEXCOORD_0"] = Add<Vector2>(slides, count, DimensionType.VEC2);
            }

            primitive.SetMorphTargetAccessors(i, changes);
        }
    }

    /// <summary>A run of changes, with those that are nothing before and behind it.</summary>
    private static T[] All<T>(ReadOnlySpan<T> run, int first, int count)
    {
        var all = new T[count];
        run.CopyTo(all.AsSpan(first));
        return all;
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

    private Accessor Triples(ReadOnlySpan<Vector3> values) =>
        Add<Vector3>(Array.ConvertAll(values.ToArray(), ModelSpace.Mirror), values.Length, DimensionType.VEC3);

    private Accessor Add<T>(ReadOnlySpan<T> values, int count, DimensionType dimension, EncodingType type = EncodingType.FLOAT) where T : unmanaged
    {
        Accessor accessor = file.CreateAccessor();
        accessor.SetVertexData(ViewOf(values, BufferMode.ARRAY_BUFFER), 0, count, new AttributeFormat(dimension, type, false));
        return accessor;
    }

    private BufferView ViewOf<T>(ReadOnlySpan<T> values, BufferMode use) where T : unmanaged =>
        file.UseBufferView(new ArraySegment<byte>(MemoryMarshal.AsBytes(values).ToArray()), 0, use);
}
