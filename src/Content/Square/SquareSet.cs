using Velmo.Content.Stages;
using Velmo.Engine;

namespace Velmo.Content.Square;

/// <summary>Builds the square, sorted by the light that reaches each thing. All of it becomes one mesh whose corners name their light; their opacity is how far it reaches them.</summary>
internal sealed class SquareSet
{
    private readonly Carpenter[] carpenters = [.. Enumerable.Range(0, SquareLight.Count).Select(static _ => new Carpenter())];

    /// <summary>For what no lamp reaches; some of it shines by itself.</summary>
    public Carpenter Plain => carpenters[SquareLight.None];

    public Carpenter By(int light) => carpenters[light];

    public void At(Vector2 place, float turn, Action build)
    {
        foreach (Carpenter carpenter in carpenters)
        {
            Action inner = build;
            build = () => carpenter.At(new Vector3(place.X, 0, place.Y), inner, turn);
        }

        build();
    }

    public Mesh ToMesh(string name)
    {
        Mesh[] parts = [.. carpenters.Select(static it => it.ToMesh(""))];
        var (places, normals, colors, lights, triangles) = (new List<Vector3>(), new List<Vector3>(), new List<Color>(), new List<Vector2>(), new List<int>());
        for (int light = 0; light < parts.Length; light++)
        {
            int first = places.Count;
            foreach (int corner in parts[light].Triangles) triangles.Add(first + corner);
            places.AddRange(parts[light].Positions);
            normals.AddRange(parts[light].Normals);
            colors.AddRange(parts[light].Colors);
            lights.AddRange(Enumerable.Repeat(new Vector2(light, 0), places.Count - first));
        }

        var mesh = new Mesh { Name = name };
        mesh.SetPositions([.. places]);
        mesh.SetNormals([.. normals]);
        mesh.SetColors([.. colors]);
        mesh.SetUv(0, [.. lights]);
        mesh.SetTriangles([.. triangles]);
        return mesh;
    }
}
