using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>A figure as a mesh of the game: one metre tall where it is a body's, in its size at rest.</summary>
/// <param name="height">Of whom it was made for, in centimetres.</param>
/// <param name="keepsBones">Also those that carry nothing: figures that are drawn in the same poses count them alike.</param>
internal sealed class SolidMesh(Figure figure, float height, bool keepsBones = false)
{
    private readonly float scale = 1f / height;

    public Figure Figure => figure;

    /// <summary>What hangs on a single bone is placed from there, and has none of its own.</summary>
    public bool IsThing { get; } = figure.Skeleton.Bones.Count == 1;

    /// <summary>The bones that carry something.</summary>
    public IReadOnlyList<Bone> Holding { get; } = keepsBones ? figure.Skeleton.Bones : FindHolding(figure);

    private Vector3 Origin => IsThing ? figure.Skeleton.Bones[0].Place : default;

    /// <summary>From centimetres with x to the person's left to the game's places, where it runs to the right.</summary>
    public Vector3 Turn(Vector3 place) => place * scale * new Vector3(-1, 1, 1);

    public byte[] Write()
    {
        Bone[] bones = IsThing ? [] : [.. Holding];
        var mesh = new Mesh { Name = figure.Name, BindPoses = [.. bones.Select(bone => Matrix4x4.CreateTranslation(-Turn(bone.Place)))] };
        Corner[] corners = [.. figure.Corners];
        mesh.SetPositions(Array.ConvertAll(corners, corner => Turn(corner.Place - Origin)));
        mesh.SetNormals(Array.ConvertAll(corners, static corner => corner.Normal * new Vector3(-1, 1, 1)));
        mesh.SetUv(0, Array.ConvertAll(corners, corner => new Vector2(0, 1) + Slide(corner.Texel)));
        mesh.SetColors(Array.ConvertAll(corners, static corner => new Color((int)corner.Stuff / 8f, corner.Line, corner.Shine, corner.Dark)));
        if (bones.Length > 0) mesh.SetWeights(Array.ConvertAll(corners, corner => corner.Hold.ToWeights(bone => Array.IndexOf(bones, figure.Skeleton.Bones[bone]))));
        int[] triangles = [.. figure.Triangles];
        // Seen in a mirror, corners run the other way around.
        for (int i = 0; i < triangles.Length; i += 3) (triangles[i + 1], triangles[i + 2]) = (triangles[i + 2], triangles[i + 1]);
        mesh.SetTriangles(triangles);
        mesh.MorphTargets = [.. figure.Expressions.Select(expression => FormOf(expression.Key, expression.Value, corners.Length))];
        var part = new ModelPart(mesh, new Material(Shader.Find("Velmo/Model")), [.. Enumerable.Range(1, bones.Length)]);
        return ModelFile.Write(new ModelAsset(
        [
            new ModelNode("bones", -1, Placement.Identity),
            .. bones.Select(bone => new ModelNode(bone.Name, 0, Placement.Identity with { Position = Turn(bone.Place) })),
            new ModelNode("mesh", -1, Placement.Identity) { Parts = [part] },
        ]) { Name = figure.Name });
    }

    private static Bone[] FindHolding(Figure figure)
    {
        HashSet<int> holding = [.. figure.Corners.SelectMany(static corner => corner.Hold.Bones)];
        return [.. figure.Skeleton.Bones.Where((_, number) => holding.Contains(number))];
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

    private Vector2 Slide(Vector2 pixels) => new(pixels.X / figure.Atlas.Width, -pixels.Y / figure.Atlas.Height);
}
