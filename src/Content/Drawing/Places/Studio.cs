/*
 * Paints a radio studio as one Place: DrawRoom for the room and DrawDesk for the mixing desk,
 * handed over as a second drawing. DrawRoom works from back to front, from wall, foam and boards
 * to the window and then the things around it. Scene.Dim comes after those, so the daylight beam
 * and the microphone, drawn later, keep their full colours. The small methods take a point or
 * measure in picture units and hold no state beyond the shared colours.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The room at the top of the old radio tower, where the voices are on air.</summary>
internal static class Studio
{
    public static readonly Place OnAir = new(DrawRoom, new Vector2(1130, 170), DrawDesk);

    /// <summary>
    /// These fields are set after OnAir, in the order written, so its draw methods must not run
    /// while that Place is being built.
    /// </summary>
    private static readonly Tint Box = Tint.Of("#3a386a"), Wood = Tint.Of("#b0765c");
    private static readonly Tint[] Lights = [Tint.Of("#33ccbb"), Tint.Of("#ffcc33"), Tint.Of("#ff5599"), Tint.Of("#66aaff")];

    private static void DrawRoom(Scenery scene)
    {
        Tint wall = Tint.Of("#6a64a8").Mix(scene.Hour.Near, 0.2f);
        scene.Gradient(Shape.Box(0, 0, 1600, 986), 0, 986, wall, wall.Shade);
        // Five rows of 118 fill the 590 exactly; another size would let the last row run over,
        // since the loop checks where a pad starts, not where it ends.
        DrawFoam(scene, 0, 590, 118, wall);
        Room.DrawBoards(scene, 610, 986, 46, Wood.Mix(wall, 0.3f));
        // Lies over y 600 to 616 and so hides the seam at 610 where the boards begin.
        scene.Box(0, 600, 1600, 16, Wood.Light.Mix(wall, 0.25f), 4);

        // View and frame use the same rectangle, so the frame fits. The view goes first, as the
        // frame and its bars lie over it.
        SKRect pane = SKRect.Create(640, 104, 740, 408);
        Room.DrawView(scene, Shape.Box(pane.Left, pane.Top, pane.Width, pane.Height), new Vector2(1130, 250), 118);
        Room.DrawFrame(scene, pane, 3, 1, Tint.Of("#e8dcf2").Mix(wall, 0.15f));
        DrawPlant(scene, new Vector2(1316, 524));
        DrawSign(scene);
        DrawRecords(scene);
        foreach (float x in new[] { 1500f }) DrawSpeaker(scene, new Vector2(x, 440));
        DrawSpeaker(scene, new Vector2(530, 440));
        scene.Dim(new Vector2(1000, 330), 1250, scene.Hour.IsDark ? Tint.Of("#6a5aa0") : Tint.Of("#a89cd4"));
        if (!scene.Hour.IsDark) scene.Beam(new Vector2(1010, 300), new Vector2(560, 1000), 380, scene.Hour.Glow, 0.28f);
        DrawMicrophone(scene);
    }

    /// <summary>Pads that swallow echoes: pyramids of four slopes.</summary>
    private static void DrawFoam(Scenery scene, float top, float foot, float size, Tint wall)
    {
        // The four slopes differ only in tint, lightest above and darkest below, which makes flat
        // triangles look raised by light from above. A size of zero would keep the loops from
        // ending.
        Tint lit = wall.Light.Mix(wall, 0.82f), dark = wall.Shade.Mix(wall, 0.35f);
        for (float y = top; y < foot; y += size)
        {
            for (float x = 0; x < 1600; x += size)
            {
                var middle = new Vector2(x + size / 2, y + size / 2);
                scene.Fill(Shape.Polygon(new(x, y), new(x + size, y), middle), lit);
                scene.Fill(Shape.Polygon(new(x + size, y), new(x + size, y + size), middle), wall.Light.Mix(wall, 0.92f));
                scene.Fill(Shape.Polygon(new(x, y + size), new(x + size, y + size), middle), dark);
                scene.Fill(Shape.Polygon(new(x, y), new(x, y + size), middle), wall);
            }
        }
    }

    private static void DrawSign(Scenery scene)
    {
        scene.Glow(new Vector2(250, 116), 330, Tint.Of("#ff5577"), 0.75f);
        scene.Pencil.Part(Shape.Box(112, 66, 276, 100, 30), Tint.Of("#ff4f78"), 8);
        scene.Box(128, 78, 244, 20, Tint.White.Fade(0.25f), 10);
        // Notes stand where letters would be, centred on the sign: the third is at x 250, the
        // middle of the box.
        for (int i = 0; i < 5; i++) scene.Fill(Motifs.NoteHead(new Vector2(156 + i * 47, 118), 15), Tint.White);
    }

    /// <summary>A shelf of old records, one of them out of its sleeve.</summary>
    private static void DrawRecords(Scenery scene)
    {
        string[] sleeves = ["#ff8a7a", "#ffd07a", "#5fc8c0", "#f2e4f0", "#8a9cf0", "#e880b8"];
        foreach (float y in new[] { 372f, 548 })
        {
            Room.DrawShelf(scene, 40, 424, y, Wood);
            // The upper shelf stops filling at 280 to leave room for the loose record. No step is
            // fixed here: x moves on by the width just drawn plus a gap of 1.5.
            for (float x = 58; x < (y < 400 ? 280 : 400);)
            {
                float width = scene.Next(9, 19), tall = scene.Next(112, 124);
                scene.Pencil.Tone(Shape.Box(x, y - tall, width, tall, 2), Tint.Of(sleeves[(int)scene.Next(0, 5.99f)]), 4);
                x += width + 1.5f;
            }
        }
        // With a radius of 58 the record's lower edge is at 372, the height of the upper shelf, so
        // it stands on it. Moving the shelf means moving this.
        var record = new Vector2(350, 314);
        scene.Pencil.Part(Shape.Oval(record.X, record.Y, 58, 58), Tint.Of("#2c2a50"), 6);
        foreach (float radius in new[] { 48f, 39, 30 }) scene.Pencil.Stroke(
            Shape.Oval(record.X, record.Y, radius, radius), Tint.White.Fade(0.18f), 2);
        scene.Fill(Shape.Oval(record.X, record.Y, 21, 21), Tint.Of("#ff5599"));
        scene.Pencil.Dot(record, 4, Tint.White);
    }

    private static void DrawSpeaker(Scenery scene, Vector2 at)
    {
        // The stand begins 10 above the cabinet's lower edge and is drawn first, so the cabinet
        // hides the joint.
        scene.Box(at.X - 12, at.Y + 140, 24, 500, Box.Shade);
        scene.Pencil.Part(Shape.Box(at.X - 84, at.Y - 130, 168, 280, 20), Box, 14);
        foreach ((float y, float size) in new[] { (58f, 62f), (-68, 34) })
        {
            scene.Pencil.Part(Shape.Oval(at.X, at.Y + y, size, size), Tint.Of("#8683c2"), 7);
            scene.Fill(Shape.Oval(at.X, at.Y + y, size * 0.8f, size * 0.8f), Box.Shade);
            scene.Pencil.Part(Shape.Oval(at.X, at.Y + y, size * 0.36f, size * 0.36f), Tint.Of("#a9a6de"), 6);
        }
    }

    private static void DrawPlant(Scenery scene, Vector2 foot)
    {
        // The leaves fan out evenly from -150 to -30 degrees. They start 4 below the pot's rim,
        // and the pot, painted last, covers where they meet.
        for (int i = 0; i < 7; i++) scene.Fill(
            Motifs.Leaf(foot + new Vector2(0, -44) + Motifs.Way(-150 + i * 20) * 46, 46, -150 + i * 20),
            Tint.Of(i % 2 == 0 ? "#5fb88a" : "#3f9478"));
        scene.Pencil.Part(
            Shape.Polygon(foot + new Vector2(-34, -48), foot + new Vector2(34, -48), foot + new Vector2(25, 0), foot + new Vector2(-25, 0)),
            Tint.Of("#ffb07a"), 7);
    }

    /// <summary>It hangs from an arm that comes in from above.</summary>
    private static void DrawMicrophone(Scenery scene)
    {
        Tint steel = Tint.Of("#d4d2ee");
        // The same line twice, 17 wide and then 10, leaves an outline of 3.5 on both sides.
        scene.Line(steel.Line, 17, new(1600, 20), new(1440, 74), new(1292, 134));
        scene.Line(steel, 10, new(1600, 20), new(1440, 74), new(1292, 134));
        scene.Line(steel.Line, 9, new(1292, 134), new(1276, 196));
        scene.Pencil.Part(Shape.Box(1240, 190, 72, 124, 34), steel, 10);
        for (int i = 0; i < 5; i++) scene.Line(steel.Line.Fade(0.55f), 4, new(1248, 212 + i * 13), new(1304, 212 + i * 13));
        scene.Box(1240, 276, 72, 9, Tint.Of("#ff5599"));
    }

    private static void DrawDesk(Scenery scene)
    {
        scene.Gradient(
            Shape.Pieces([new(-10, 876), new(800, 850), new(1610, 876)], [new(1610, 1000), new(-10, 1000)]), 850, 986,
            Box.Light.Mix(Box, 0.72f), Box);
        // Repeats the three points of the desk's upper edge, so both must change together.
        scene.Line(Box.Light, 5, new(-10, 876), new(800, 850), new(1610, 876));
        for (int i = 0; i < 30; i++)
        {
            // The sine lifts the middle sliders by 22, from 902 to about 880, to follow the curve
            // of the desk.
            float x = 30 + i * 53, y = 902 - 22 * MathF.Sin(i / 29f * MathF.PI);
            scene.Box(x, y, 7, 74, Box.Shade, 3);
            // The knob's top is at most 50 down and it is 15 high, so it stays on the slot of 74.
            scene.Pencil.Part(Shape.Box(x - 9, y + scene.Next(4, 50), 25, 15, 4), Tint.Of("#d9d7f2"), 3);
            // At 27 from the slider the lamp sits about halfway to the next one, 53 away.
            scene.Glow(new Vector2(x + 27, y + 12), 20, Lights[i % 4], 0.6f);
            scene.Pencil.Dot(new Vector2(x + 27, y + 12), 5, Lights[i % 4]);
        }
    }
}
