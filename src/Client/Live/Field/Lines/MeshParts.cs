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

    /// <summary>Lets a component's object show a mesh.</summary>
    public static void Show(Component owner, Mesh mesh, string material, int sortingOrder)
    {
        MeshRenderer renderer = owner.SceneObject.AddComponent<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial, renderer.SortingOrder) = (mesh, Resources.Load<Material>(material), sortingOrder);
    }
}
