namespace Velmo;

/// <summary>Grows a mesh from surfaces, each a function of two numbers from 0 to 1: around, and up.</summary>
internal sealed class PaperSurface
{
    /// <summary>Where the picture is white.</summary>
    private static readonly Rect Plain = new(0.01f, 0.02f, 0.01f, 0.01f);

    private readonly List<Vector3> positions = [], normals = [];
    private readonly List<Vector2> texels = [];
    private readonly List<Color> colors = [];
    private readonly List<BoneWeights> weights = [];
    private readonly List<int> triangles = [];

    /// <param name="hold">Which bones hold a part at this height of the surface.</param>
    /// <param name="picture">The part of the picture that is printed on it.</param>
    public void Sweep(int columns, int rows, Color color, Func<float, BoneWeights> hold, Func<float, float, Vector3> place, Rect? picture = null)
    {
        Rect print = picture ?? Plain;
        int first = positions.Count;
        for (int row = 0; row <= rows; row++)
        {
            for (int column = 0; column <= columns; column++)
            {
                (float u, float v) = ((float)column / columns, (float)row / rows);
                positions.Add(place(u, v));
                normals.Add(NormalAt(place, u, Math.Clamp(v, 0.02f, 0.98f)));
                texels.Add(print.Min + print.Size * new Vector2(1 - u, v)); // Around runs to the left of whoever looks.
                colors.Add(color);
                weights.Add(hold(v));
                if (row == rows || column == columns) continue;
                int at = first + row * (columns + 1) + column, above = at + columns + 1;
                triangles.AddRange([at + 1, above + 1, above, at + 1, above, at]);
            }
        }
    }

    public Mesh ToMesh(string name, Matrix4x4[] bindPoses)
    {
        var mesh = new Mesh { Name = name, BindPoses = bindPoses };
        mesh.SetPositions([.. positions]);
        mesh.SetNormals([.. normals]);
        mesh.SetUv(0, [.. texels]);
        mesh.SetColors([.. colors]);
        mesh.SetWeights([.. weights]);
        mesh.SetTriangles([.. triangles]);
        return mesh;
    }

    private static Vector3 NormalAt(Func<float, float, Vector3> place, float u, float v)
    {
        const float step = 0.01f;
        Vector3 around = place(u + step, v) - place(u - step, v), up = place(u, v + step) - place(u, v - step);
        return Vector3.Normalize(Vector3.Cross(around, up));
    }
}
