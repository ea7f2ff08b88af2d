/*
 * Scatters small things such as petals, rain or moths over a scene, in one layer for each call of
 * Draw. The layer behind has 34 small things, the one in front 12 large ones, which keep away from
 * the faces given. Place, size and turn come from the scene's own numbers, colours mostly from the
 * index. Moths need more than one shape, so DrawMoth builds them.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws what flies through a scene, before and behind the person.</summary>
internal static class Air
{
    private static readonly Tint[] Bright = [Tint.Of("#ff5599"), Tint.Of("#ffc93a"), Tint.Of("#12c8b8"), Tint.Of("#6a8cff"), Tint.White];

    /// <param name="isFront">Few and large things before the person, many small ones behind.</param>
    /// <param name="faces">What nothing may fly before: middles and radii.</param>
    public static void Draw(Scenery scene, string kind, bool isFront, IReadOnlyList<(Vector2 At, float Radius)> faces)
    {
        int count = isFront ? 12 : 34;
        for (int i = 0; i < count; i++)
        {
            // Place, size and turn are taken before anything is skipped, so a thing left out uses
            // up as many numbers as one that is drawn, and the faces don't shift the things after
            // it.
            var at = new Vector2(scene.Next(0, 1600), scene.Next(10, 960));
            // Birds keep to the upper part: 10 to 960 becomes 5.5 to 528.
            if (kind == "birds") at.Y *= 0.55f;
            float size = isFront ? scene.Next(15, 27) : scene.Next(6, 13), turn = scene.Next(0, 360);
            Tint colour = Bright[i % Bright.Length];
            // Only the middle of a thing is tested, so a large one may still reach over the edge
            // of a face. The first moth is let through because it may be set on a face below.
            if (isFront && !(kind == "moths" && i == 0) && faces.Any(face => Vector2.Distance(face.At, at) < face.Radius)) continue;
            switch (kind)
            {
                case "petals": scene.Fill(Motifs.Leaf(at, size, turn), Tint.Of(i % 3 == 0 ? "#fff2f6" : "#ffb3cb")); break;
                case "leaves": scene.Fill(
                    Motifs.Leaf(at, size * 1.1f, turn), Tint.Of(i % 3 == 0 ? "#f2c35a" : i % 3 == 1 ? "#8fcf8a" : "#e8875a")); break;
                case "notes":
                    scene.Glow(at, size * 3.4f, colour, 0.55f);
                    scene.Fill(Motifs.NoteHead(at, size), colour);
                    scene.Fill(Motifs.NoteHead(at + new Vector2(size * 0.2f, -size * 0.26f), size * 0.32f), Tint.White.Fade(0.8f));
                    break;
                case "confetti": scene.Fill(
                    Motifs.NoteHead(at, size * 0.8f).Turned(SKMatrix.CreateRotationDegrees(turn, at.X, at.Y)), colour); break;
                case "sparks":
                    scene.Glow(at, size * 3, scene.Hour.Glow, 0.7f);
                    scene.Pencil.Dot(at, size * 0.26f, scene.Hour.Glow.Light);
                    break;
                case "snow": scene.Pencil.Dot(at, size * 0.55f, Tint.White.Fade(isFront ? 0.85f : 0.7f)); break;
                case "rain": scene.Line(
                    Tint.White.Fade(isFront ? 0.42f : 0.3f), isFront ? 4 : 2.5f, at, at + new Vector2(-13, 74) * (isFront ? 1.5f : 1)); break;
                case "bubbles":
                    scene.Fill(Shape.Oval(at.X, at.Y, size, size), Tint.White.Fade(0.2f));
                    scene.Pencil.Stroke(Shape.Oval(at.X, at.Y, size, size), Tint.White.Fade(0.7f), 2.4f);
                    scene.Pencil.Dot(at + new Vector2(size * 0.36f, -size * 0.4f), size * 0.17f, Tint.White);
                    break;
                case "letters":
                    scene.Canvas.Save();
                    // A turn of 0 to 360 becomes a tilt of -36 to 36 degrees, so no letter stands
                    // on its head. Save and Restore keep the tilt from the next things.
                    scene.Canvas.RotateDegrees(turn * 0.2f - 36, at.X, at.Y);
                    scene.Pencil.Part(Shape.Box(at.X - size * 1.5f, at.Y - size, size * 3, size * 2, 2), Tint.Of("#fff8ec"), 3);
                    scene.Line(
                        Tint.Of("#cdb9a4"), size * 0.12f, at + new Vector2(-size * 1.5f, -size), at + new Vector2(0, size * 0.15f),
                        at + new Vector2(size * 1.5f, -size));
                    scene.Canvas.Restore();
                    break;
                // Every third index gives a gull: 12 of the 34 behind, and at most 4 of the 12 in
                // front.
                case "birds": if (i % 3 == 0) Sky.DrawGull(scene, at, size * 2.2f); break;
                case "moths":
                    // At most six moths fly in front. This continue goes on with the loop over the
                    // things, not just out of the switch.
                    if (isFront && i > 5) continue;
                    // One always finds somebody to sit on.
                    if (isFront && i == 0 && faces.Count > 1) (at, size) = (faces[1].At - new Vector2(0, faces[1].Radius * 0.15f), faces[1].Radius * 0.1f);
                    DrawMoth(scene, at, size * (isFront ? 1.3f : 1), turn);
                    break;
                default: throw new InvalidDataException($"Nothing named \"{kind}\" flies.");
            }
        }
    }

    private static void DrawMoth(Scenery scene, Vector2 at, float size, float turn)
    {
        SKPath[] wings = [.. new[] { -1, 1 }.SelectMany(side => (SKPath[])[
            Shape.Blob(new(0, -0.2f), new(side * 0.7f, -1), new(side * 1.5f, -0.9f), new(side * 1.2f, 0)), Shape.Blob(new(0, 0), new(side * 1.1f, 0.1f), new(side * 0.9f, 0.9f), new(side * 0.3f, 0.7f))])];
        // Wings and body are drawn around 0, 0 in units of the moth's size. Read from the right: a
        // point is scaled, then tilted by -30 to 42 degrees, then moved to its spot. The paths are
        // turned before they are drawn, so line widths must be multiplied by size themselves.
        SKMatrix place = SKMatrix.CreateTranslation(at.X, at.Y).PreConcat(SKMatrix.CreateRotationDegrees(turn * 0.2f - 30)).PreConcat(SKMatrix.CreateScale(size, size));
        scene.Glow(at, size * 3, scene.Hour.Glow, 0.5f);
        foreach (SKPath wing in wings) scene.Pencil.Part(wing.Turned(place), Tint.Of("#fff0d4"), size * 0.16f);
        scene.Pencil.Part(Shape.Oval(0, 0, 0.2f, 0.7f).Turned(place), Tint.Of("#c89a70"), size * 0.08f);
    }
}
