/*
 * Turns the XML of a small stage into that of the hall, and makes two meshes that it names: the
 * round screen and the sail. Around works on a copy, takes out the tower, enlarges the painted
 * place, and adds three screens, the hall and a sail that starts inactive. Sizes and places here
 * must agree with what Hall builds around them.
 */
using System.Xml.Linq;
using Velmo.Engine;

namespace Velmo.Content.Stages;

/// <summary>A stage as a hall has it: the same things, with the dock around them and larger screens.</summary>
internal static class HallTemplate
{
    /// <summary>The painted place stands so many times as far away as behind a small stage, and as high.</summary>
    private const float Farther = 2.5f;

    private const float EyeLevel = 1.35f, Middle = 2;

    /// <summary>
    /// The stage needs parts named Tower, Place, Screens and Screen_0 below its root; First throws
    /// if one is missing. The caller's element stays as it was.
    /// </summary>
    public static XElement Around(XElement stage)
    {
        var hall = new XElement(stage);
        Find("Tower").Remove();
        // Scaling by 2.5 and moving by -1.5 times the point (0, 1.35, 2) leaves just that point in
        // place: 1.35 * 2.5 - 2.025 = 1.35. So the horizon stays at eye level.
        Place(Find("Place"), new Vector3(0, EyeLevel, Middle) * (1 - Farther), "0 0 0", $"{StageFiles.Numbers(new(Farther))}");
        // Place and turn match the frames in Hall.Build, which are 4.9 by 2.86, so a rim of about
        // 0.1 shows.
        AddScreen("panel", new Vector3(9.3f, 4.2f, -2.26f), -20, "4.7 2.65 1");
        AddScreen("panel", new Vector3(-9.3f, 4.2f, -2.26f), 20, "4.7 2.65 1");
        AddScreen("round", new Vector3(0, Hall.ScreenHeight, -2.93f), 0, "1 1 1");
        hall.Add(StageFiles.Mesh("Hall", "hall", material: "set"), StageFiles.Part("MeshRenderer", "Sail", ("class", "HallSail"), ("mesh", "sail"), ("sharedMaterial", "sail"), ("active", "false")));
        return hall;

        void AddScreen(string mesh, Vector3 place, float turn, string scale)
        {
            XElement screens = Find("Screens"), screen = new(Find("Screen_0"));
            // Counted before the new screen is added: with Screen_0 and Screen_1 there, the next
            // is Screen_2.
            screen.SetAttributeValue("name", FormattableString.Invariant($"Screen_{screens.Elements().Count()}"));
            screen.SetAttributeValue("mesh", mesh);
            Place(screen, place, FormattableString.Invariant($"0 {turn} 0"), scale);
            screens.Add(screen);
        }

        XElement Find(string name) => hall.Descendants().First(it => it.Attribute("name")?.Value == name);
    }

    /// <summary>5 by 4, its right end raised, as everything round in this town.</summary>
    public static Mesh RoundScreen()
    {
        // As many corners as the lit ring in Hall has, so both outlines meet.
        const int Corners = 48;
        var places = new Vector3[Corners + 1];
        var texels = new Vector2[places.Length];
        int[] triangles = new int[Corners * 3];
        texels[0] = new Vector2(0.5f);
        for (int i = 0; i < Corners; i++)
        {
            // The picture is mirrored in x because the crowd sees x run to its left. Dividing by 8
            // and 4.5 keeps it at 16 to 9.
            Vector2 edge = Hall.NoteHead(i * MathF.Tau / Corners, 1);
            (places[i + 1], texels[i + 1]) = (new Vector3(edge, 0), new Vector2(0.5f - edge.X / 8, 0.5f + edge.Y / 4.5f));
            (triangles[i * 3], triangles[i * 3 + 1], triangles[i * 3 + 2]) = (0, i + 1, (i + 1) % Corners + 1);
        }

        var mesh = new Mesh { Name = "round" };
        mesh.SetPositions(places);
        mesh.SetUv(0, texels);
        mesh.SetTriangles(triangles);
        return mesh;
    }

    /// <summary>Before a show a sail hangs between the legs of the crane, full of the wind from the harbour.</summary>
    public static Mesh Sail()
    {
        const int Columns = 30, Rows = 16;
        const float Wide = 11.6f, High = 9.7f, Low = 0.35f;
        var places = new Vector3[(Columns + 1) * (Rows + 1)];
        var texels = new Vector2[places.Length];
        var triangles = new List<int>();
        for (int i = 0; i < places.Length; i++)
        {
            (int column, int row) = (i % (Columns + 1), i / (Columns + 1));
            (float u, float v) = ((float)column / Columns, (float)row / Rows);
            // Zero at both sides and fullest halfway up; the range 0.12 to 0.88 leaves some belly
            // at the upper and lower edges.
            float full = MathF.Sin(u * MathF.PI), belly = full * MathF.Sin((0.12f + 0.76f * v) * MathF.PI);
            // The lower corners are drawn up by 0.5, and z goes from -0.9 at the sides to 0.2 in
            // the middle.
            places[i] = new Vector3((0.5f - u) * Wide, Low + v * High + (1 - v) * (1 - full) * 0.5f, belly * 1.1f - 0.9f);
            texels[i] = new Vector2(u, v);
            // The last column and row start no cell, or indices would wrap to the next row or pass
            // the end. Cell 0 is 0, 31, 1 and 1, 31, 32.
            if (column < Columns && row < Rows) triangles.AddRange([i, i + Columns + 1, i + 1, i + 1, i + Columns + 1, i + Columns + 2]);
        }

        var mesh = new Mesh { Name = "sail" };
        mesh.SetPositions(places);
        mesh.SetUv(0, texels);
        mesh.SetTriangles([.. triangles]);
        return mesh;
    }

    private static void Place(XElement part, Vector3 place, string rotation, string scale)
    {
        part.SetAttributeValue("position", StageFiles.Numbers(place));
        part.SetAttributeValue("rotation", rotation);
        part.SetAttributeValue("scale", scale);
    }
}
