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
        var owns = new Vector2[quads * 4];
        for (int quad = 0; quad < quads; quad++) owns.AsSpan(quad * 4, 4).Fill(new Vector2(quad / Kinds, quad % Kinds));

        var mesh = new Mesh { Name = "lamps" };
        mesh.SetPositions(new Vector3[quads * 4]);
        mesh.SetUv(1, owns);
        MeshParts.SetQuads(mesh);
        return Known[lamps] = mesh;
    }
}
