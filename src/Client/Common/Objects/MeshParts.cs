namespace Velmo;

/// <summary>Helps with meshes that hold many parts of one form.</summary>
internal static class MeshParts
{
    /// <summary>The triangles of one part, for each of so many.</summary>
    public static int[] Repeat(ReadOnlySpan<int> triangles, int vertices, int count)
    {
        int[] all = new int[triangles.Length * count];
        for (int i = 0; i < all.Length; i++) all[i] = triangles[i % triangles.Length] + i / triangles.Length * vertices;
        return all;
    }

    /// <summary>Makes quads of each four vertices. The first texels then say which corner one is.</summary>
    public static void SetQuads(Mesh mesh)
    {
        ReadOnlySpan<Vector2> corners = [Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX];
        var all = new Vector2[mesh.Positions.Length];
        for (int i = 0; i < all.Length; i++) all[i] = corners[i % corners.Length];
        mesh.SetUv(0, all);
        mesh.SetTriangles(Repeat([0, 1, 2, 0, 2, 3], corners.Length, all.Length / corners.Length));
    }

    /// <summary>Lets a component's object show a mesh.</summary>
    public static void Show(Component owner, Mesh mesh, string material, int sortingOrder)
    {
        MeshRenderer renderer = owner.SceneObject.AddComponent<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial, renderer.SortingOrder) = (mesh, Resources.Load<Material>(material), sortingOrder);
    }
}
