/*
 * Paints money, crystals, hearts, name plates and small hardware such as a button and a rivet. The
 * methods do not depend on each other; they stack shapes around the origin, and later calls cover
 * earlier ones. Glass and crystal get their look from facets: an outline first, then lighter and
 * darker polygons that reuse its corners. Thickness comes from a darker copy laid slightly aside
 * under the front. Plate alone takes an argument, which picks its metal, outline and ornaments.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Icons;

/// <summary>Money, crystals and what cards are trained with.</summary>
internal sealed partial class ThingPainter
{
    private void Coins()
    {
        for (int i = 0; i < 4; i++)
        {
            // The pile grows upwards, y 34, 24, 14 and 4, so that each coin covers part of the one
            // below.
            float y = 34 - i * 10;
            // Two ovals 8 apart, joined by a box of the same width, give the coin's side. The
            // brighter oval on the next line becomes its upper face.
            Part(Shape.Union(Shape.Oval(-10, y, 29, 10), Shape.Box(-39, y - 8, 58, 8), Shape.Oval(-10, y - 8, 29, 10)), Gold.Shade, 2);
            Part(Shape.Oval(-10, y - 8, 29, 10), Gold, 2);
        }
        Turned(14, 18, -4, () =>
        {
            Part(Shape.Oval(0, 0, 27, 28), Gold.Shade, 3);
            Part(Shape.Oval(-2, -1, 26, 27), Gold, 3);
            pencil.Stroke(Shape.Oval(-2, -1, 20, 21), Gold.Shade, 2.4f);
            Part(Motifs.NoteHead(new Vector2(-4, 6), 8.5f), Tint.Of("#fff4c8"), 2);
            Line(Tint.Of("#fff4c8"), 3, new(3.5f, 3), new(3.5f, -15));
        });
        Sparkle(-24, -26, 9);
    }

    /// <summary>Money of the concerts: a token with a light stick on it.</summary>
    private void Token()
    {
        SKPath rim = Shape.Scallops(0, 0, 37, 37, 12, 0.08f);
        // The shaded copy goes under the rim and peeps out at the lower right, which makes the
        // token look thick.
        Part(rim.Moved(2, 4), Violet.Shade, 3);
        Part(rim, Violet, 5);
        Part(Shape.Oval(0, 0, 28, 28), Tint.Of("#cdbcff"), 3);
        Turned(28, 0, 2, () =>
        {
            Part(Shape.Box(-4.5f, 2, 9, 20, 3), Navy, 2);
            Part(Shape.Box(-5.5f, -23, 11, 27, 5.5f), Rose, 3);
        });
        Sparkle(18, -16, 8);
    }

    private void Crystal()
    {
        SKPath whole = Shape.Polygon(new(-24, -34), new(24, -34), new(42, -10), new(0, 42), new(-42, -10));
        // The five facets below leave out the middle triangle from (-14, -10) and (14, -10) to (0,
        // 42), where this base colour stays visible.
        Part(whole, Rose, 1);
        pencil.Fill(Shape.Polygon(new(-24, -34), new(-14, -10), new(-42, -10)), Rose.Light);
        pencil.Fill(Shape.Polygon(new(-24, -34), new(24, -34), new(14, -10), new(-14, -10)), Tint.Of("#ffd3e4"));
        pencil.Fill(Shape.Polygon(new(24, -34), new(42, -10), new(14, -10)), Rose.Shade);
        pencil.Fill(Shape.Polygon(new(-42, -10), new(-14, -10), new(0, 42)), Tint.Of("#ff8fb8"));
        pencil.Fill(Shape.Polygon(new(14, -10), new(42, -10), new(0, 42)), Rose.Shade.Shade);
        Sparkle(-20, -18, 11);
        Sparkle(30, 24, 7);
    }

    /// <summary>Titles hang beside a name: of wood, silver, gold, and with a crown.</summary>
    private void Plate(int rank)
    {
        // Ranks 1 to 3 are named and the rest fall through to Violet, here as in the choice of
        // outline. The crown, however, asks for exactly 4, so a new rank needs a look at all the
        // tests.
        Tint metal = rank switch { 1 => Wood, 2 => Steel, 3 => Gold, _ => Violet };
        if (rank > 2)
        {
            foreach (int side in new[] { -1, 1 })
            {
                // The angles -60 and -120 mirror each other about straight up. The leaves precede
                // the plate, which covers their inner parts.
                for (int i = 0; i < 3; i++) Part(Motifs.Leaf(new Vector2(side * (36 - i * 3), 14 - i * 13), 12, side > 0 ? -60 : -120), metal.Light, 2);
            }
        }
        Line(Navy, 2, new(-20, -18), new(0, -38), new(20, -18));
        SKPath plate = rank switch
        {
            1 => Shape.Box(-37, -18, 74, 36, 4),
            2 => Shape.Polygon(new(-38, -18), new(38, -18), new(30, 0), new(38, 18), new(-38, 18), new(-30, 0)),
            3 => Shape.Box(-34, -18, 68, 38, 18),
            _ => Shape.Pieces([new(-34, -18), new(0, -24), new(34, -18)], [new(34, 10), new(0, 34), new(-34, 10)]),
        };
        Part(plate, metal, 5);
        if (rank == 4) Part(Shape.Polygon(new(-14, -22), new(-18, -40), new(-7, -31), new(0, -44), new(7, -31), new(18, -40), new(14, -22)), Gold, 3);
        // Centres the row of stars: rank 3 gives x -19, 0 and 19, rank 4 gives -21, -7, 7 and 21
        // at the closer spacing. The 2f matters, since whole-number division would place the two
        // stars of rank 2 at 0 and 19 instead of -9.5 and 9.5. Gold stars would be lost on the
        // gold plate, so rank 3 has white ones.
        for (int i = 0; i < rank; i++) Part(Motifs.Star(new Vector2((i - (rank - 1) / 2f) * (rank == 4 ? 14 : 19), rank == 4 ? 2 : 0), rank == 4 ? 8 : 10), rank == 3 ? Tint.White : Gold, 2);
    }

    private void Chip()
    {
        pencil.Haze(new Vector2(0, 0), 46, 46, Sky.Light.Fade(0.9f));
        Part(Shape.Polygon(new(-6, -36), new(16, -12), new(9, 34), new(-16, 12)), Tint.Of("#a8e6ff"), 2);
        // Three corners are those of the outline and (2, 0) lies inside it, so the lighter face
        // ends in a ridge and the strip to its right keeps the base colour.
        pencil.Fill(Shape.Polygon(new(-6, -36), new(2, 0), new(9, 34), new(-16, 12)), Tint.White.Fade(0.6f));
        Sparkle(24, -24, 8);
    }

    private void Shard()
    {
        pencil.Haze(new Vector2(0, 0), 48, 48, Violet.Light);
        // The rear shard comes first and is partly covered by the front one.
        Part(Shape.Polygon(new(16, -40), new(32, -12), new(20, 32), new(2, 8)), Violet, 2);
        Part(Shape.Polygon(new(-14, -30), new(10, -6), new(4, 38), new(-30, 10)), Tint.Of("#cdb8ff"), 2);
        pencil.Fill(Shape.Polygon(new(-14, -30), new(-6, 2), new(4, 38), new(-30, 10)), Tint.White.Fade(0.6f));
        Sparkle(-28, -24, 9);
        Sparkle(34, 22, 7);
    }

    private void GlassHeart()
    {
        pencil.Haze(new Vector2(0, 0), 50, 50, Tint.Of("#ffd0a8"));
        Part(Motifs.Heart(new Vector2(0, 0), 40), Rose, 4);
        // The dark and the light half share the line from (0, -14) to (0, 38), which reads as a
        // fold down the middle.
        pencil.Fill(Shape.Polygon(new(0, -14), new(20, -4), new(0, 38)), Rose.Shade);
        pencil.Fill(Shape.Polygon(new(0, -14), new(-20, -4), new(0, 38)), Tint.Of("#ffb0c8"));
        pencil.Fill(Motifs.Heart(new Vector2(0, 2), 14), Tint.Of("#ffe9a8"));
        Shine(-22, -16, 7, 4);
        Sparkle(30, -30, 8);
    }

    /// <summary>Half a heart of glass, with the edge where it broke.</summary>
    private void HeartPiece()
    {
        pencil.Haze(new Vector2(-4, 0), 46, 46, Tint.Of("#ffd0e0"));
        // The first five points are the jagged break, and the two at x -80 lie far outside, so the
        // heart's left side stays whole while the right is cut away.
        SKPath half = Motifs.Heart(new Vector2(6, 0), 40).Op(Shape.Polygon(new(12, -60), new(2, -16), new(14, -4), new(0, 14), new(8, 60), new(-80, 60), new(-80, -60)), SKPathOp.Intersect);
        Part(half, Rose, 4);
        // Touches the break at (2, -16) and (0, 14) but stops at x 12 where the break reaches 14,
        // which leaves a thin edge of the base colour.
        pencil.Fill(Shape.Polygon(new(2, -16), new(-22, -6), new(0, 14), new(12, -4)), Tint.Of("#ffc4d8"));
        Shine(-18, -18, 7, 4);
        Sparkle(26, -10, 9);
        Sparkle(20, 24, 6);
    }

    /// <summary>Mended with gold, and it hums.</summary>
    private void SingingHeart()
    {
        pencil.Haze(new Vector2(0, 0), 50, 50, Violet.Light);
        Part(Motifs.Heart(new Vector2(0, 2), 38), Tint.Of("#c4a8ff"), 5);
        Line(Gold, 3, new(2, -14), new(-4, 0), new(9, 12), new(0, 37));
        // The branch starts at (-4, 0), a bend of the main seam, so the two must move together.
        Line(Gold, 2.4f, new(-4, 0), new(-27, 4));
        Part(Motifs.NoteHead(new Vector2(14, -4), 6), Tint.White, 1.5f);
        Line(Tint.White, 2.4f, new(19, -6), new(19, -23));
        Shine(-20, -14, 7, 4);
        Sparkle(34, -30, 8);
    }

    private void Button()
    {
        Part(Shape.Oval(2, 4, 39, 39), Rose.Shade, 3);
        Part(Shape.Oval(0, 0, 39, 39), Tint.Of("#ff94ba"), 5);
        Part(Shape.Oval(0, 1, 26, 26), Rose, -4);
        // The two threads below run from hole to hole across the diagonals and repeat these
        // coordinates.
        foreach ((float x, float y) in new[] { (-8f, -8f), (8, -8), (-8, 9), (8, 9) }) Part(Shape.Oval(x, y, 4.6f, 4.6f), Navy, 1);
        Line(Tint.White, 3.4f, new(-8, -8), new(8, 9));
        Line(Tint.White, 3.4f, new(8, -8), new(-8, 9));
        Shine(-18, -24, 9, 4);
    }

    private void Rivet()
    {
        Turned(32, 0, 0, () =>
        {
            Part(Shape.Box(-11, -4, 22, 44, 3), Steel.Shade, 4);
            for (int i = 0; i < 4; i++) pencil.Stroke(Shape.Curve(new(-10, 10 + i * 7), new(10, 6 + i * 7)), Steel.Line.Fade(0.8f), 2);
            // The head comes after shank and grooves and covers the shank's top, which reaches up
            // to y -4.
            Part(Shape.Pieces([new(-31, 0), new(-25, -26), new(0, -37), new(25, -26), new(31, 0)], [new(31, 0), new(-31, 0)]), Steel, 6);
            Shine(-10, -22, 10, 5);
        });
    }

    private void Thread()
    {
        // The loose end goes first so that the spool hides where it starts.
        Line(Mint, 4, new(20, 8), new(38, 20), new(30, 38), new(8, 36), new(-8, 42));
        Part(Shape.Box(-26, 20, 52, 13, 5), Wood, 3);
        Part(Shape.Box(-20, -26, 40, 48, 5), Mint, 6);
        // Seven windings, 6.4 apart, go from y -20 to about 18. They end at x -19 and 19, one unit
        // inside the body's edge.
        for (int i = 0; i < 7; i++) pencil.Stroke(Shape.Curve(new(-19, -20 + i * 6.4f), new(0, -17 + i * 6.4f), new(19, -21 + i * 6.4f)), Mint.Shade, 2.2f);
        Part(Shape.Box(-26, -38, 52, 13, 5), Wood, 3);
    }

    private void Cork()
    {
        foreach ((float x, float y, float size) in new[] { (-30f, 30f, 7f), (-16, 40, 5), (-38, 12, 4), (-2, 34, 4) }) Part(Shape.Oval(x, y, size, size), Tint.Of("#fff2b0"), 1.5f);
        Turned(38, 6, -6, () =>
        {
            Part(Shape.Pieces([new(-13, -4), new(-17, 30)], [new(17, 30), new(13, -4)]), Tint.Of("#d9a56e"), 5);
            Part(Shape.Pieces([new(-20, -4), new(-20, -22), new(0, -34), new(20, -22), new(20, -4)], [new(20, -4), new(-20, -4)]), Tint.Of("#e8b880"), 5);
            // Speckles with positive y fall on the stem, those with negative y on the head, so
            // both must be painted before.
            foreach ((float x, float y) in new[] { (-6f, 10f), (5, 19), (7, 4), (-9, -14), (8, -18) }) pencil.Dot(new Vector2(x, y), 2, Wood.Shade);
            Line(Gold, 2, new(-20, -4), new(0, -1), new(20, -4));
        });
    }

    private void Key() => Turned(38, 0, 0, () =>
    {
        Part(Shape.Box(-4.5f, -10, 9, 52, 3), Violet, 2);
        Part(Shape.Polygon(new(4, 20), new(21, 20), new(21, 28), new(13, 28), new(13, 32), new(21, 32), new(21, 40), new(4, 40)), Violet, 2);
        // The hole has a radius of 7 and the gold disc in it 5, so a ring of 2 stays open and
        // shows what lies behind the key.
        Part(Motifs.Flower(new Vector2(0, -24), 27, 3).Op(Shape.Oval(0, -24, 7, 7), SKPathOp.Difference), Tint.Of("#b9a4ff"), 4);
        Part(Shape.Oval(0, -24, 5, 5), Gold, 1);
    });
}
