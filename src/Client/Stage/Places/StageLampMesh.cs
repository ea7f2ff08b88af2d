namespace Velmo;

/// <summary>
/// The form of a row of lamps: for each a beam, a shine and a pool on the floor, all without size. The shader puts them up. The first texels say
/// which corner it is, the second which lamp, and whether it is beam (0), shine (1) or pool (2).
/// </summary>
internal static class StageLampMesh
{
    private const int Kinds = 3;

    private static readonly Dictionary<int, Mesh> Known = [];

    /// <summary>All rows of so many lamps share it.</summary>
    public static Mesh Of(int lamps)
    {
        if (Known.TryGetValue(lamps, out Mesh? known) && known.IsAlive()) return known;
        int quads = lamps * Kinds;
        Vector2[] corners = new Vector2[quads * 4], owns = new Vector2[quads * 4];
        for (int quad = 0; quad < quads; quad++)
        {
            ((ReadOnlySpan<Vector2>)[Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX]).CopyTo(corners.AsSpan(quad * 4));
            owns.AsSpan(quad * 4, 4).Fill(new Vector2(quad / Kinds, quad % Kinds));
        }

        var mesh = new Mesh { Name = "lamps" };
        mesh.SetPositions(new Vector3[quads * 4]);
        mesh.SetUv(0, corners);
        mesh.SetUv(1, owns);
        mesh.SetTriangles(MeshParts.Repeat([0, 1, 2, 0, 2, 3], 4, quads));
        return Known[lamps] = mesh;
    }
}
