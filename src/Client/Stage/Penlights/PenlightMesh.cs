namespace Velmo;

/// <summary>
/// The form of penlights: four corners each, all at the place where somebody stands. Shaders put them up. The first texels say which corner it
/// is, the second where the light stands in the table of colours and how soon it goes out; the colour holds four random numbers.
/// </summary>
public static class PenlightMesh
{
    /// <summary>The same people always give the same lights.</summary>
    public static Mesh Create(params ReadOnlySpan<Vector3> people)
    {
        var random = new RandomNumbers(people.Length);
        int count = people.Length * 4;
        var places = new Vector3[count];
        Vector2[] corners = new Vector2[count], owns = new Vector2[count];
        var chances = new Color[count];
        for (int i = 0; i < count; i += 4)
        {
            places.AsSpan(i, 4).Fill(people[i / 4]);
            ((ReadOnlySpan<Vector2>)[Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX]).CopyTo(corners.AsSpan(i));
            owns.AsSpan(i, 4).Fill(new Vector2(random.Range(0f, 1), random.Range(0f, 1)));
            chances.AsSpan(i, 4).Fill(new Color(random.Range(0f, 1), random.Range(0f, 1), random.Range(0f, 1), random.Range(0f, 1)));
        }

        var mesh = new Mesh { Name = "penlights" };
        mesh.SetPositions(places);
        mesh.SetUv(0, corners);
        mesh.SetUv(1, owns);
        mesh.SetColors(chances);
        mesh.SetTriangles(MeshParts.Repeat([0, 1, 2, 0, 2, 3], 4, people.Length));
        return mesh;
    }
}
