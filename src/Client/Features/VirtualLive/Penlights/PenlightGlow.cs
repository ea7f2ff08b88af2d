namespace Velmo;

/// <summary>The air that shines around a light in somebody's hand.</summary>
public sealed class PenlightGlow : Renderer
{
    private Mesh? mesh;

    /// <summary>Where the light begins above the fist, in metres.</summary>
    public float From { get; set; }

    /// <summary>How long it is.</summary>
    public float Reach { get; set; }

    /// <summary>Four corners for each light: its ends, with where the shader widens them.</summary>
    /// <param name="hands">Where each light begins, and the number of the bone that holds it.</param>
    public static Mesh CreateMesh(float reach, params ReadOnlySpan<(Vector3 Foot, int Bone)> hands)
    {
        var mesh = new Mesh { Name = "glow" };
        int count = hands.Length * 4;
        (var places, var ways, var texels, var colors, var weights, var triangles) =
            (new Vector3[count], new Vector3[count], new Vector2[count], new Color[count], new BoneWeights[count], new List<int>());
        Array.Fill(ways, Vector3.UnitY);
        for (int i = 0; i < count; i++)
        {
            (Vector3 foot, int bone) = hands[i / 4];
            Vector2 corner = new(i % 4 < 2 ? -1 : 1, i % 4 is 0 or 3 ? -1 : 1);
            places[i] = foot + new Vector3(0, corner.Y < 0 ? 0 : reach, 0);
            (texels[i], colors[i], weights[i]) = (corner, new Color(reach, 0, 0, i / 4), new BoneWeights((ushort)bone, 0, 0, 0, Vector4.UnitX));
            if (i % 4 == 0) triangles.AddRange([i, i + 1, i + 2, i, i + 2, i + 3]);
        }

        mesh.SetPositions(places);
        mesh.SetNormals(ways);
        mesh.SetUv(0, texels);
        mesh.SetColors(colors);
        mesh.SetWeights(weights);
        mesh.SetTriangles([.. triangles]);
        return mesh;
    }

    protected override void Draw(DrawList list, Camera camera) =>
        list.AddMesh(mesh ??= CreateMesh(Reach, (new Vector3(0, From, 0), 0)), Transform.LocalToWorld, SharedMaterial, Values);

    protected override void OnDestroyed() => mesh?.DestroyImmediate();
}
