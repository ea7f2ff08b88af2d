/*
 * Turns the bytes of a binary glTF into a ModelAsset. The constructor checks and parses the file;
 * ReadNodes then numbers the nodes of one scene and builds a ModelNode from each, with its
 * placement, meshes, bones and material. Materials and pictures are kept by their index in the
 * file, so that parts share them. Accessors found by name pass through Find, which checks their
 * count, and values read as floats go through CheckNumbers. Damage ends in an
 * InvalidDataException.
 */
using System.Runtime.InteropServices;
using System.Text.Json.Nodes;
using SharpGLTF.Schema2;
using SharpGLTF.Validation;

namespace Velmo.Engine;

/// <summary>Reads a binary glTF. Whatever stands in the file, its numbers take no more memory than some times the file's size.</summary>
internal sealed class ModelReader
{
    /// <summary>Nothing is as far away. It also keeps every sum finite.</summary>
    private const float Largest = 1e6f;

    /// <summary>A mesh may be shown several times, and pictures may be large.</summary>
    private const int MostUses = 8, MostPictures = 16;

    private readonly string name;
    private readonly ModelRoot file;
    private readonly int fileSize;
    /// <summary>
    /// Parents stand before their children. A node's index here is its number in the finished
    /// model, and the dictionary below leads back from node to number.
    /// </summary>
    private readonly List<Node> nodes = [];
    private readonly Dictionary<Node, int> numbers = [];
    /// <summary>
    /// The key is the material's index in the file, or -1 for parts that have none.
    /// </summary>
    private readonly Dictionary<int, Material> materials = [];
    private readonly Dictionary<int, Texture> pictures = [];
    /// <summary>
    /// Running total over all checked accessors. One that is used by several meshes counts each
    /// time, as it is copied each time.
    /// </summary>
    private long counted;

    private ModelReader(string name, byte[] data)
    {
        this.name = name;
        // Must come before parsing: it refuses circles of nodes and chunks larger than the file,
        // which the package would follow.
        ModelCheck.Run(data);
        fileSize = data.Length;
        file = ModelRoot.ParseGLB(data, new ReadSettings { Validation = ValidationMode.Strict });
    }

    /// <exception cref="InvalidDataException">The text says what is wrong.</exception>
    public static ModelAsset Read(string name, byte[] data)
    {
        // InvalidDataException and OutOfMemoryException pass through unchanged. Anything else is
        // wrapped, with its message on one line and the first error kept inside.
        try
        {
            return new ModelAsset(new ModelReader(name, data).ReadNodes()) { Name = name };
        }
        catch (Exception error) when (error is not (InvalidDataException or OutOfMemoryException))
        {
            // The package has many ways to say that a file is damaged.
            throw new InvalidDataException(error.Message.ReplaceLineEndings(" "), error);
        }
    }

    private List<ModelNode> ReadNodes()
    {
        // Takes the default scene, or else the first; without a scene the model is empty. All
        // nodes need their numbers before the next line, because a mesh may name bones that come
        // later in the list.
        foreach (Node root in (file.DefaultScene ?? file.LogicalScenes.FirstOrDefault())?.VisualChildren ?? []) Number(root);
        return [.. nodes.Select(node => new ModelNode(node.Name ?? "", NumberOf(node.VisualParent), PlacementOf(node)) { Parts = ReadParts(node) })];
    }

    /// <summary>
    /// Numbers a node before its children, which ModelAsset.Create relies on: it looks up the
    /// parent among the objects already made. ModelCheck limits the depth, and so this recursion.
    /// </summary>
    private void Number(Node node)
    {
        numbers.Add(node, nodes.Count);
        nodes.Add(node);
        foreach (Node child in node.VisualChildren) Number(child);
    }

    /// <summary>
    /// Gives -1 for no node and also for a node outside the chosen scene.
    /// </summary>
    private int NumberOf(Node? node) => node is null ? -1 : numbers.GetValueOrDefault(node, -1);

    private static Placement PlacementOf(Node node)
    {
        SharpGLTF.Transforms.AffineTransform local = node.LocalTransform.GetDecomposed();
        var it = new Placement(local.Translation, local.Rotation, local.Scale);
        // Views the single placement as a span, so that its floats can be checked like those of an
        // array.
        CheckNumbers(MemoryMarshal.CreateReadOnlySpan(ref it, 1));
        return ModelSpace.Mirror(it);
    }

    private List<ModelPart> ReadParts(Node node)
    {
        if (node.Mesh is null) return [];
        int[] bones = node.Skin is { } skin ? [.. skin.Joints.Select(NumberOf)] : [];
        Matrix4x4[] bindPoses = node.Skin is null ? [] : [.. node.Skin.InverseBindMatrices.Select(ModelSpace.Mirror)];
        // A joint outside the scene has become -1 and is refused here. Each bone needs exactly one
        // bind pose. Without a skin both arrays are empty and pass.
        Require(!bones.Contains(-1) && bindPoses.Length == bones.Length, "a mesh is held by bones that are not there");
        CheckNumbers<Matrix4x4>(bindPoses);
        return [.. node.Mesh.Primitives.Select(part => new ModelPart(ReadMesh(part, bindPoses), MaterialOf(part.Material), bones))];
    }

    private Mesh ReadMesh(MeshPrimitive part, Matrix4x4[] bindPoses)
    {
        Require(part.DrawPrimitiveType == PrimitiveType.TRIANGLES, "a mesh is not made of triangles");
        var mesh = new Mesh { Name = part.LogicalParent.Name ?? "", BindPoses = bindPoses };
        Vector3[] positions = Triples(part.VertexAccessors, "POSITION") ?? throw new InvalidDataException("a mesh has no corners");
        // The positions set the number of corners; every other attribute and morph target must
        // have as many.
        int count = positions.Length;
        mesh.SetPositions(positions);
        mesh.SetNormals(Triples(part.VertexAccessors, "NORMAL", count));
        for (int channel = 0; channel < Mesh.Channels; channel++)
        {
            // A missing channel is skipped, not an error, so channel 1 may be there without
            // channel 0.
            if (Find(part.VertexAccessors, $"TEXCOORD_{channel}", count) is not { } texels) continue;
            mesh.SetUv(channel, Sound(texels.AsVector2Array().Select(ModelSpace.Flip)));
        }

        if (Find(part.VertexAccessors, "COLOR_0", count) is { } colors) mesh.SetColors(Sound(colors.AsColorArray(1).Select(Color.From)));
        if (bindPoses.Length > 0) mesh.SetWeights(ReadWeights(part, count, bindPoses.Length));
        mesh.SetTriangles(ReadTriangles(part, count));
        mesh.MorphTargets = ReadMorphTargets(part, count);
        return mesh;
    }

    private int[] ReadTriangles(MeshPrimitive part, int count)
    {
        if (part.IndexAccessor is { } accessor) Check(accessor);
        // Without indices the corners are taken in their order: six corners make two triangles.
        int[] triangles = part.IndexAccessor is null ? [.. Enumerable.Range(0, count)] : [.. part.IndexAccessor.AsIndicesArray().Select(static it => (int)it)];
        Require(triangles.Length % 3 == 0, "a triangle has a corner too few");
        // An index too large for an int has turned negative; seen as uint it is large again and
        // fails the same comparison.
        foreach (int corner in triangles) Require((uint)corner < count, $"a mesh has a corner {(uint)corner} of {count}");
        ModelSpace.Turn(triangles);
        return triangles;
    }

    private BoneWeights[] ReadWeights(MeshPrimitive part, int count, int bones)
    {
        Accessor? joints = Find(part.VertexAccessors, "JOINTS_0", count), shares = Find(part.VertexAccessors, "WEIGHTS_0", count);
        if (joints is null || shares is null) throw new InvalidDataException("a mesh has bones that hold nothing");
        // Dividing by their sum makes the shares add up to 1: (2, 1, 1, 0) becomes (0.5, 0.25,
        // 0.25, 0). Four zeros give NaN, which CheckNumbers refuses below.
        BoneWeights[] weights = [.. joints.AsVector4Array().Zip(shares.AsVector4Array(), static (it, share) =>
            new BoneWeights((ushort)it.X, (ushort)it.Y, (ushort)it.Z, (ushort)it.W, share / Vector4.Dot(share, Vector4.One)))];
        foreach (BoneWeights it in weights)
        {
            // All four bones must exist, even those whose share is 0.
            int last = Math.Max(Math.Max(it.Bone0, it.Bone1), Math.Max(it.Bone2, it.Bone3));
            Require(last < bones, $"a mesh is held by bone {last} of {bones}");
            CheckNumbers([it.Shares]);
        }

        return weights;
    }

    private MorphTarget[] ReadMorphTargets(MeshPrimitive part, int count)
    {
        var names = (part.LogicalParent.Extras as JsonObject)?["targetNames"] as JsonArray;
        return [.. Enumerable.Range(0, part.MorphTargetsCount).Select(i =>
        {
            IReadOnlyDictionary<string, Accessor> target = part.GetMorphTargetAccessors(i);
            // A target beyond the list of names, or without such a list, is called by its number;
            // an empty entry in the list gives an empty name.
            string name = i < names?.Count ? names[i]?.ToString() ?? "" : $"{i}";
            Vector2[]? slides = Find(target, "TEXCOORD_0", count) is { } texels ? Sound(texels.AsVector2Array().Select(ModelSpace.FlipWay)) : null;
            return new MorphTarget(name, Triples(target, "POSITION", count), Triples(target, "NORMAL", count), slides);
        })];
    }

    private Material MaterialOf(SharpGLTF.Schema2.Material? described)
    {
        int number = described?.LogicalIndex ?? -1;
        // Parts with the same material get the same object, so a later change to it shows on all
        // of them.
        if (materials.TryGetValue(number, out Material? known)) return known;
        var material = new Material(Shader.Find("Velmo/Model")) { Name = described?.Name ?? "" };
        if (described?.FindChannel("BaseColor")?.Texture?.PrimaryImage is { } image) material.Values.Set(ModelAsset.MainTexture, PictureOf(image));
        return materials[number] = material;
    }

    private Texture PictureOf(SharpGLTF.Schema2.Image image)
    {
        if (pictures.TryGetValue(image.LogicalIndex, out Texture? known)) return known;
        // Only different pictures count, as known ones have returned above. The sixteenth is still
        // read, the next is refused.
        Require(pictures.Count < MostPictures, "it has too many pictures");
        return pictures[image.LogicalIndex] = PictureFile.Read(image.Content.Content.Span, $"{name}/{image.LogicalIndex}");
    }

    /// <summary>
    /// Gives null when the attribute is missing. A count of -1 accepts any number, as for the
    /// positions, which have nothing to be compared with.
    /// </summary>
    private Vector3[]? Triples(IReadOnlyDictionary<string, Accessor> all, string kind, int count = -1) =>
        Find(all, kind, count) is { } accessor ? Sound(accessor.AsVector3Array().Select(ModelSpace.Mirror)) : null;

    private Accessor? Find(IReadOnlyDictionary<string, Accessor> all, string kind, int count)
    {
        if (!all.TryGetValue(kind, out Accessor? accessor)) return null;
        // With a count given, the accessor may lack data of its own, since the next line holds it
        // to the number of corners.
        Check(accessor, isKnown: count >= 0);
        Require(count < 0 || accessor.Count == count, $"a mesh has {count} corners and {accessor.Count} of {kind}");
        return accessor;
    }

    /// <summary>Numbers that do not stand in the file are all 0, and there may be two thousand million of them.</summary>
    /// <param name="isKnown">As many as others that stand there.</param>
    private void Check(Accessor accessor, bool isKnown = false)
    {
        // A file of 1000 bytes may ask for 8000 elements in total. Both sides are long, so neither
        // the sum nor the product overflows.
        counted += accessor.Count;
        Require((isKnown || accessor.SourceBufferView is not null) && counted <= (long)fileSize * MostUses, "it counts more than it holds");
    }

    private static T[] Sound<T>(IEnumerable<T> values) where T : unmanaged
    {
        // Copies first, so the values that are checked are the very ones returned and the sequence
        // runs only once.
        T[] all = [.. values];
        CheckNumbers<T>(all);
        return all;
    }

    /// <summary>
    /// Reads any T as a plain row of floats, so T must consist of nothing else.
    /// </summary>
    private static void CheckNumbers<T>(ReadOnlySpan<T> values) where T : unmanaged
    {
        foreach (float number in MemoryMarshal.Cast<T, float>(values))
            Require(MathF.Abs(number) <= Largest, "it has a number that is none"); // Also for what is no number at all.
    }

    private static void Require(bool isSound, string fault)
    {
        if (!isSound) throw new InvalidDataException(fault);
    }
}
