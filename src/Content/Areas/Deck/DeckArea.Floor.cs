/*
 * Paints the deck underfoot: rows of planks that grow taller towards the viewer, then the compass,
 * two mirrored courts and the shadows at the foot of the houses. PaintFloor paints in that order,
 * so each step lies over the one before. The compass and the courts are drawn round their own
 * origin on a canvas that is moved and flattened to 0.42 of its height, and that is restored
 * afterwards.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Deck;

/// <content>Planks from stern to bow, and the compass that people dance on.</content>
internal static partial class DeckArea
{
    private static readonly Tint Plank = Tint.Of("#f0c79c"), LowPlank = Tint.Of("#cf9c8c"), Seam = Tint.Of("#8a5f72");

    private static void PaintFloor(Scenery scene, LightBook lights)
    {
        scene.Gradient(Shape.Box(0, Floor - 10, Width, Low - Floor + 10), Floor, 1300, Plank, LowPlank, LowPlank.Shade);
        int row = 0;
        for (float y = Floor + 2; y < Low; row++)
        {
            // The height grows with the distance from Floor, which gives the depth: the row at 754
            // is 13.15 tall, one at 1152 would be 43. The same value moves y on, so the rows meet
            // without a gap.
            float tall = 13 + (y - Floor) * 0.075f;
            // A start up to 420 left of the edge staggers the joints from row to row.
            for (float x = -scene.Next(0, 420); x < Width;)
            {
                float wide = scene.Next(320, 620);
                scene.Box(x, y, wide - 4, tall - 3, AnyPlank(scene));
                scene.Box(x, y, wide - 4, tall * 0.16f, Tint.White.Fade(0.14f));
                foreach (float nail in (float[])[12, wide - 18]) scene.Fill(Shape.Oval(x + nail, y + tall * 0.45f, 2.6f, 1.9f), Seam.Fade(0.5f));
                x += wide;
            }

            scene.Box(0, y + tall - 3, Width, 2.6f, Seam.Fade(0.5f));
            y += tall;
        }

        PaintCompass(scene, new Vector2(1800, 944));
        // The sides 1 and -1 turn both tips towards the compass: 900 + 360 = 1260 and 2700 - 360 =
        // 2340.
        PaintCourt(scene, new Vector2(900, 950), 1);
        PaintCourt(scene, new Vector2(2700, 950), -1);
        Tint shadow = Tint.Of("#4a3f7a");
        // These ranges follow the saloon (290 to 1210) and the cabins (2430 to 3030) with a small
        // margin, so they have to move along with the houses.
        foreach ((float from, float to) in ((float, float)[])[(280, 1220), (2424, 3040)])
            scene.Melt(Shape.Box(from, Floor, to - from, 46), Floor, Floor + 46, shadow.Fade(0.48f), shadow.Fade(0));
    }

    /// <summary>
    /// The arms are tried from the top, so the bounds add up: 35% cream, 25% orange, 20% violet and
    /// 20% a faint seam colour. A second draw then picks the strength.
    /// </summary>
    private static SKColor AnyPlank(Scenery scene) => scene.Next(0, 1) switch
    {
        < 0.35f => Tint.Of("#ffe4bc").Fade(scene.Next(0.1f, 0.4f)),
        < 0.6f => Tint.Of("#d98f6a").Fade(scene.Next(0.06f, 0.26f)),
        < 0.8f => Tint.Of("#a98ac0").Fade(scene.Next(0.05f, 0.16f)),
        _ => Seam.Fade(0.05f),
    };

    /// <summary>A game of discs: the nearer they glide to the tip, the higher the note that they win.</summary>
    /// <param name="side">1 points to the right.</param>
    private static void PaintCourt(Scenery scene, Vector2 at, int side)
    {
        const float Tip = 360, Back = -150, Half = 150;
        Tint[] notes = [Rose, Tint.Of("#ffc85a"), Teal];
        scene.Canvas.Save();
        scene.Canvas.Translate(at.X, at.Y);
        scene.Canvas.Scale(side, 0.42f);
        SKPath court = Shape.Union(Shape.Polygon(new(Tip, 0), new(Back, Half), new(Back, -Half)), Shape.Box(Back - 130, -Half, 130, Half * 2));
        scene.Fill(court, Tint.White.Fade(0.16f));
        scene.Pencil.Stroke(court, Tint.White.Fade(0.62f), 10);
        for (int i = 0; i < 3; i++)
        {
            // The sides narrow evenly to nothing at Tip, so each cross line ends on the outline:
            // half is 150 at x = -150, about 106 at 0 and about 62 at 150.
            float x = Back + i * 150, half = Half * (Tip - x) / (Tip - Back);
            scene.Line(Tint.White.Fade(0.62f), 10, new(x, -half), new(x, half));
            scene.Fill(Motifs.NoteHead(new Vector2(x + 72, 0), 40 - i * 7), notes[i].Fade(0.7f));
        }

        foreach ((float x, float y, Tint colour) in ((float, float, Tint)[])[(-226, 70, Navy), (-208, -78, Rose), (30, 66, Rose), (196, -96, Navy)])
        {
            scene.Fill(Shape.Oval(x + 8, y + 16, 32, 32), Seam.Fade(0.5f));
            scene.Fill(Shape.Oval(x, y, 30, 30), colour.Shade);
            scene.Fill(Shape.Oval(x, y - 14, 30, 30), colour);
            scene.Pencil.Stroke(Shape.Oval(x, y - 14, 16, 16), Tint.White.Fade(0.8f), 5);
        }

        scene.Canvas.Restore();
    }

    /// <summary>Inlaid in the deck. Its needle is a note.</summary>
    private static void PaintCompass(Scenery scene, Vector2 at)
    {
        scene.Canvas.Save();
        scene.Canvas.Translate(at.X, at.Y);
        scene.Canvas.Scale(1, 0.42f);
        scene.Pencil.Stroke(Shape.Oval(0, 0, 330, 330), Tint.White.Fade(0.62f), 12);
        scene.Pencil.Stroke(Shape.Oval(0, 0, 296, 296), Teal.Fade(0.6f), 8);
        for (int i = 0; i < 32; i++) scene.Line(Tint.White.Fade(0.6f), 6, Motifs.Way(i * 11.25f) * 304, Motifs.Way(i * 11.25f) * 322);
        foreach ((int points, float size, float turn, Tint colour) in ((int, float, float, Tint)[])[(4, 236, 45, Tint.Of("#ffd38a")), (4, 290, 0, Navy)])
        {
            scene.Fill(Motifs.Star(Vector2.Zero, size, turn, points, 0.2f), colour.Fade(0.62f));
            for (int i = 0; i < points; i++)
            {
                // Lightens one flank of each ray. The factor 0.2 matches the one given to the
                // star, so the facet ends on its inner corner, and the steps of 90 degrees hold
                // only for four points.
                Vector2 tip = Motifs.Way(turn + i * 90 - 90) * size, side = Motifs.Way(turn + i * 90 - 45) * size * 0.2f;
                scene.Fill(Shape.Polygon(Vector2.Zero, tip, side), colour.Light.Fade(0.6f));
            }
        }

        scene.Fill(Shape.Oval(0, 0, 58, 58), Tint.White.Fade(0.85f));
        scene.Fill(Motifs.NoteHead(Vector2.Zero, 34), Rose);
        scene.Canvas.Restore();
    }
}
