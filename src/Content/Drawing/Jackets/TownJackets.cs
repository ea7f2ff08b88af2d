using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Songs of the town and its houses.</summary>
internal static class TownJackets
{
    /// <summary>Cabin seven climbs into the sun, and nobody wants to get out.</summary>
    public static void Cable(Sleeve sleeve)
    {
        sleeve.Sky("#ff6a4a", "#ff9a4a", "#ffc46a");
        sleeve.Rays(68, 24, 12, Tint.White.Fade(0.14f));
        sleeve.Disc(68, 24, 30, Tint.Of("#ffd27a").Fade(0.7f));
        sleeve.Disc(68, 24, 21, Tint.Of("#ffe9a8"));
        sleeve.Fill(Shape.Polygon(new(-6, 104), new(20, 52), new(50, 104)), Tint.Of("#b0446a"));
        sleeve.Fill(Shape.Polygon(new(12, 68), new(20, 52), new(28.5f, 67), new(21, 63)), Tint.Of("#ffe6dc"));
        sleeve.Fill(Shape.Polygon(new(40, 104), new(82, 60), new(118, 104)), Tint.Of("#8a2f62"));
        sleeve.Fill(Shape.Polygon(new(6, 106), new(44, 86), new(84, 106)), Tint.Of("#5a1f50"));
        Tint dark = Tint.Of("#4a1a48");
        sleeve.Line(dark, 1.4f, new(-5, 40), new(48, 16), new(105, -6));
        SKMatrix tilt = SKMatrix.CreateRotationDegrees(-9, 47, 20);
        sleeve.Fill(Shape.Box(45.6f, 17, 3, 14).Turned(tilt), dark);
        SKPath pane = Shape.Box(20, 36, 56, 27, 6).Turned(tilt);
        sleeve.Fill(Shape.Box(15, 29, 66, 54, 11).Turned(tilt), Tint.White);
        sleeve.Fill(Shape.Box(15, 67, 66, 16, 8).Turned(tilt), Tint.Of("#12b8ac"));
        sleeve.Fill(pane, Tint.Of("#ffb07a"));
        sleeve.Pencil.Within(pane, () =>
        {
            sleeve.Person(9, "pose peace mood proud at 37 eyes 55 size 0.24", "golden", new Vector2(90, 10));
            sleeve.Person(11, "pose wave mood laugh at 61 eyes 52 size 0.23", "golden", new Vector2(90, 10));
        });
        sleeve.Pencil.Stroke(pane, Tint.Of("#12b8ac"), 2);
        sleeve.Fill(
            Shape.Polygon(new(43, 70.5f), new(53, 69), new(49, 80), new(45, 80.5f), new(48.4f, 72.6f), new(43.4f, 73.4f)), Tint.White);
    }

    /// <summary>Under glass the rain is only a rhythm.</summary>
    public static void Greenhouse(Sleeve sleeve)
    {
        sleeve.Sky("#5a9ac0", "#86c4cc", "#b8e4cc");
        for (int i = 0; i < 46; i++)
        {
            var at = new Vector2(sleeve.Next(0, 104), sleeve.Next(-4, 96));
            sleeve.Line(Tint.White.Fade(0.6f), 0.7f, at, at + new Vector2(-1.6f, 7));
        }
        SKPath dome = Shape.Oval(50, 58, 43, 46);
        sleeve.Fill(dome, Tint.Of("#fff6dc"));
        Tint iron = Tint.Of("#3fae84");
        sleeve.Pencil.Within(dome, () =>
        {
            sleeve.Glow(50, 40, 50, Tint.Of("#ffe08a"), 0.8f);
            foreach (float x in new[] { -26f, -9, 9, 26 }) sleeve.Line(
                iron.Fade(0.55f), 1.1f, new(50, 11), new(50 + x * 1.1f, 40), new(50 + x * 1.5f, 104));
            sleeve.Line(iron.Fade(0.55f), 1.1f, new(4, 46), new(50, 42), new(96, 46));
            foreach ((float x, float turn) in new[] { (20f, -112f), (80, -68), (30, -100), (70, -80) }) sleeve.Fill(
                Motifs.Leaf(new Vector2(x, 70), 24, turn), Tint.Of(x is 20 or 80 ? "#6cc69a" : "#4fae82"));
        });
        sleeve.Person(7, "pose read mood tender at 65 eyes 47 size 0.27 mirrored gaze -0.6 0.4", "day", new Vector2(50, 20));
        sleeve.Person(5, "pose flower mood joy at 36 eyes 42 size 0.28 gaze 0.8 0.4", "day", new Vector2(50, 20));
        sleeve.Pencil.Stroke(dome, iron, 2.4f);
        foreach ((float x, float y, float size, float turn, string green) in new[]
                 { (
                     10f, 92f, 25f, -62f, "#2f8a62"), (90, 92, 25, -118, "#2f8a62"), (30, 101, 22, -76, "#3a9a70"), (70, 101, 22, -104, "#3a9a70"), (50, 105, 20, -90, "#4fae82") })
            sleeve.Fill(Motifs.Leaf(new Vector2(x, y), size, turn), Tint.Of(green));
        foreach ((float x, float y, string colour) in new[] { (17f, 84f, "#ff5f8c"), (83, 86, "#ffd23a"), (50, 92, "#ff9cbd") })
        {
            sleeve.Fill(Motifs.Flower(new Vector2(x, y), 6), Tint.Of(colour));
            sleeve.Disc(x, y, 1.9f, Tint.Of("#fff3cf"));
        }
    }

    /// <summary>The works stop, because a little bird sits on them; the seamstress holds her breath.</summary>
    public static void Bird(Sleeve sleeve)
    {
        sleeve.Sky("#ffb49c", "#ffcfae", "#ffe6c4");
        sleeve.Disc(74, 22, 17, Tint.Of("#fff3cf"));
        sleeve.Fill(Motifs.Gear(new Vector2(20, 84), 45, 13), Tint.Of("#c0577c"));
        sleeve.Fill(Motifs.Gear(new Vector2(20, 84), 30, 11), Tint.Of("#d87a94"));
        sleeve.Fill(Motifs.Gear(new Vector2(96, 58), 22, 10), Tint.Of("#a0487c"));
        sleeve.Person(17, "pose needle mood wonder mirrored at 71 eyes 53 size 0.42 gaze -1 -0.5", "golden", new Vector2(30, 10));
        Tint ink = Tint.Of("#4a2f6a"), blue = Tint.Of("#5f74dc");
        foreach (float x in new[] { 21f, 26 }) sleeve.Line(ink, 1.2f, new(x, 33), new(x, 41));
        sleeve.Fill(Shape.Polygon(new(11, 25), new(1, 18), new(3, 28)), blue.Shade);
        sleeve.Fill(Shape.Blob(new(7, 23), new(19, 15), new(33, 15), new(39, 23), new(33, 33), new(20, 35)), blue);
        sleeve.Disc(35, 15, 8.4f, blue);
        sleeve.Fill(Shape.Polygon(new(42, 12), new(50, 16), new(42, 19)), Tint.Of("#ffb41f"));
        sleeve.Fill(Motifs.Leaf(new Vector2(19, 24), 11, 165), Tint.Of("#9db0ff"));
        sleeve.Disc(37, 13, 1.8f, Tint.White);
        sleeve.Disc(37.4f, 13.2f, 1.1f, ink);
        Emblems.DrawKey(sleeve.Pencil, new Vector2(21, 12), 6, Tint.Of("#ffe08a"));
    }
}
