namespace Velmo;

/// <summary>
/// The form of penlights: four corners each, all at the place where somebody stands. Shaders put them up. The first texels say which corner it
/// is, the second where the light stands in the table of colours and how soon it goes out, the third what it is; the colour holds four random numbers.
/// </summary>
public static class PenlightMesh
{
    private const int Light = 0, Arm = 1, Body = 2;

    /// <summary>The same people always give the same lights.</summary>
    public static Mesh Create(params ReadOnlySpan<Vector3> people) => Create(people, [Light]);

    /// <summary>With those who hold the lights.</summary>
    public static Mesh CreateCrowd(ReadOnlySpan<Vector3> people) => Create(people, [Body, Arm, Light]);

    private static Mesh Create(ReadOnlySpan<Vector3> people, ReadOnlySpan<int> parts)
    {
        var random = new RandomNumbers(people.Length);
        int each = parts.Length * 4, count = people.Length * each;
        var places = new Vector3[count];
        Vector2[] owns = new Vector2[count], kinds = new Vector2[count];
        var chances = new Color[count];
        for (int i = 0; i < count; i += each)
        {
            places.AsSpan(i, each).Fill(people[i / each]);
            owns.AsSpan(i, each).Fill(new Vector2(random.Range(0f, 1), random.Range(0f, 1)));
            chances.AsSpan(i, each).Fill(new Color(random.Range(0f, 1), random.Range(0f, 1), random.Range(0f, 1), random.Range(0f, 1)));
            for (int part = 0; part < parts.Length; part++) kinds.AsSpan(i + part * 4, 4).Fill(new Vector2(parts[part], 0));
        }

        var mesh = new Mesh { Name = "penlights" };
        mesh.SetPositions(places);
        mesh.SetUv(1, owns);
        mesh.SetUv(2, kinds);
        mesh.SetColors(chances);
        MeshParts.SetQuads(mesh);
        return mesh;
    }
}
