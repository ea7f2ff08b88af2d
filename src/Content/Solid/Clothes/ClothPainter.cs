/*
 * Paints flat cloth for jackets, skirts and shoes from the words and colours of a line on a
 * person's page. PaintJacket and PaintSkirt begin with Fill, which clears the canvas and lays the
 * pattern, and then add details from the bottom layer to the top. A jacket's two fronts come from
 * one method, called once as it is and once mirrored. Shapes often begin before an edge or run
 * past it, so that no bare strip is left there.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Paints cloth that lies flat, in centimetres.</summary>
internal static class ClothPainter
{
    public const float JacketWidth = 72, SkirtWidth = 60;

    /// <summary>The cloth's colour with its pattern.</summary>
    public static void Fill(Pencil pencil, PageLine piece, float width, float height)
    {
        // This wipes the whole canvas, so Fill has to come before anything else is painted.
        pencil.Canvas.Clear(piece.Main);
        if (piece.Word("pattern") is not { } pattern) return;
        // Without a second colour the pattern takes the shade of the first. Ribs use that shade in
        // any case.
        Tint with = piece.Colour("with") ?? piece.Main.Shade;
        switch (pattern)
        {
            case "bold":
                // The numbers are first, step and thickness: bands from 6 to 11, 16 to 21 and so
                // on.
                Rows(6, 10, 5);
                break;
            case "stripes":
                Rows(3, 5, 2);
                break;
            case "thin":
                Rows(3, 4, 0.8f);
                break;
            case "pins":
                for (float x = 1.5f; x < width; x += 3) pencil.Fill(Shape.Box(x, 0, 0.45f, height), with);
                break;
            case "check":
                Rows(4, 6, 0.6f);
                for (float x = 3; x < width; x += 6) pencil.Fill(Shape.Box(x, 0, 0.6f, height), with);
                break;
            case "ribs":
                for (float x = 0.6f; x < width; x += 1.8f) pencil.Fill(Shape.Box(x, 0, 0.5f, height), piece.Main.Shade);
                break;
            // Any other word ends here and gives dots, except for leaves, which share their
            // places.
            default:
                for (int i = 0; i < 200; i++)
                {
                    // Fourteen marks make a row, and each second row is shifted by half a step.
                    // Mark 15 is the second of the second row: x is 5.2 + 2.6 = 7.8 and y is 4.4 +
                    // 2 = 6.4.
                    float x = i % 14 * 5.2f + i / 14 % 2 * 2.6f, y = i / 14 * 4.4f + 2;
                    if (pattern == "leaves") pencil.Brush(with, 1.4f, Taper.Both, new(x, y), new(x + 1, y - 1.1f), new(x + 2, y - 1.2f));
                    else pencil.Dot(new Vector2(x, y), 0.9f, with);
                }

                break;
        }

        void Rows(float first, float step, float thick)
        {
            for (float y = first; y < height; y += step) pencil.Fill(Shape.Box(0, y, width, thick), with);
        }
    }

    /// <summary>Its left edge is the opening on the person's left, its right edge that on the right.</summary>
    public static void PaintJacket(Pencil pencil, PageLine jacket, float height)
    {
        Fill(pencil, jacket, JacketWidth, height);
        if (jacket.Colour("stripe") is { } stripe)
        {
            // On a jacket 50 high the broad stripe runs from 26 to 29.4 and the thin one from 30.4
            // to 31.5.
            pencil.Fill(Shape.Box(0, height * 0.52f, JacketWidth, 3.4f), stripe);
            pencil.Fill(Shape.Box(0, height * 0.52f + 4.4f, JacketWidth, 1.1f), stripe);
        }

        // Both seams lie 17.5 from the middle at 36, so the two halves match.
        foreach (float seam in (float[])[18.5f, 53.5f]) pencil.Stroke(Shape.Curve(new Vector2(seam, height * 0.3f), new(seam, height)), jacket.Main.Shade, 0.45f);
        PaintFront(pencil, jacket, height);
        pencil.Canvas.Save();
        // Mirrors about the middle, so x becomes 72 - x and buttons at 5.2 land at 66.8. Without
        // the Restore after it, the star would land on the other side too.
        pencil.Canvas.Scale(-1, 1, JacketWidth / 2, 0);
        PaintFront(pencil, jacket, height);
        pencil.Canvas.Restore();
        if (jacket.Word("mark") == "star") pencil.Fill(Motifs.Star(new Vector2(8.5f, height * 0.42f), 3.2f, 0), jacket.Colour("ink") ?? Tint.White);
        // The hem follows the fronts, because it has to cover the lower ends of seams, trim and
        // opening.
        pencil.Fill(Shape.Box(0, height - 2.4f, JacketWidth, 3), jacket.Colour("trim") ?? jacket.Main.Shade);
        pencil.Fill(Shape.Box(0, height - 2.7f, JacketWidth, 0.35f), jacket.Main.Line);
        pencil.Fill(Shape.Box(0, height - 0.4f, JacketWidth, 1), jacket.Main.Line);
    }

    public static void PaintSkirt(Pencil pencil, PageLine skirt, float length, int folds, bool isSoft)
    {
        Fill(pencil, skirt, SkirtWidth, length);
        Tint main = skirt.Main, trim = skirt.Colour("trim") ?? main;
        // Folds open towards the hem: a wedge of shade beside each, with its line.
        float fold = SkirtWidth / folds, half = fold * (isSoft ? 0.3f : 0.24f), band = MathF.Max(1.6f, length * 0.05f);
        for (int i = 0; i < folds; i++)
        {
            // With ten folds each is 6 wide, and the first starts at 4.5. Stiff folds start at 8
            // percent of the length; soft ones at 30, 44 and 58 percent in turn, so that they look
            // uneven.
            float x = (i + 0.75f) * fold, start = length * (isSoft ? 0.3f + 0.14f * (i % 3) : 0.08f);
            pencil.Fill(Shape.Polygon(new(x, start), new(x + half, length + 1), new(x - half * 0.6f, length + 1)), main.Shade);
            pencil.Brush(main.Shade.Shade, 0.5f, Taper.Start, new(x, start), new(x + half * 0.5f, length * 0.7f), new(x + half, length));
        }

        // The band is 5 percent of the length, but at least 1.6: at length 40 it runs from 35.8 to
        // 37.8.
        pencil.Fill(Shape.Box(0, length - band * 2.1f, SkirtWidth, band), trim);
        // The trim has just covered the folds, so their shade is laid over it again. For ten stiff
        // folds the first piece goes from 3.54 to 6.06, around a wedge that ends at 3.64 and 5.94.
        for (int i = 0; i < folds; i++) pencil.Multiply(Shape.Box((i + 0.59f) * fold, length - band * 2.1f, fold * 0.42f, band), trim.ShadeFactor());
        pencil.Fill(Shape.Box(0, length - 0.45f, SkirtWidth, 1), main.Line);
    }

    /// <summary>
    /// The measures are far smaller than a jacket's: the sole is 2 wide and starts at 0.74. The
    /// canvas has to be scaled to suit.
    /// </summary>
    public static void PaintShoe(Pencil pencil, PageLine shoes)
    {
        Tint sole = shoes.Colour("sole") ?? shoes.Main.Shade;
        pencil.Canvas.Clear(shoes.Main);
        pencil.Fill(Shape.Box(0, 0.74f, 2, 0.3f), sole);
        pencil.Fill(Shape.Box(0, 0.71f, 2, 0.035f), sole.Line);
        // The test for laces is part of the loop's condition, so shoes without them get no pass at
        // all.
        for (int i = 0; i < 4 && shoes.Has("laces"); i++)
            pencil.Stroke(Shape.Curve(new Vector2(0.88f + i * 0.14f, 0), new(0.9f + i * 0.14f, 0.22f)), Tint.White.Shade, 0.05f);
    }

    /// <summary>The half of a jacket that opens at 0.</summary>
    private static void PaintFront(Pencil pencil, PageLine jacket, float height)
    {
        if (jacket.Colour("trim") is { } trim)
        {
            pencil.Fill(Shape.Box(-1, 0, 3, height), trim);
            pencil.Fill(Shape.Box(2, 0, 0.35f, height), trim.Line);
        }

        if (jacket.Colour("lapels") is { } lapel)
        {
            // The left side lies at -1, off the cloth, so that the outline shows only along the
            // lapel's free edge.
            SKPath shape = Shape.Polygon(new(-1, 0), new(5, 0), new(7.6f, 6.5f), new(5.6f, 7.8f), new(7, 9.4f), new(-1, 24));
            pencil.Fill(shape, lapel);
            pencil.Stroke(shape, lapel.Line, 0.4f);
        }

        if (jacket.Has("stitched")) pencil.Stroke(Shape.Curve(new Vector2(3, 0), new(3, height)), jacket.Main.Light, 0.4f, 1.3f, 0.9f);
        // Buttons start at 30 percent of the height, and 4 lower if the hem's number is above 130;
        // a jacket that gives none counts as 110. They end 3 above the lower edge, clear of the
        // hem.
        if (jacket.Colour("buttons") is { } button) PaintButtons(pencil, button, height * 0.3f + (jacket.Number("hem", 110) > 130 ? 4 : 0), height - 3);
        // An open edge has no hull behind it: its line is painted.
        pencil.Fill(Shape.Box(-1, 0, 1.35f, height), jacket.Main.Line);
    }

    private static void PaintButtons(Pencil pencil, Tint button, float from, float to)
    {
        // There are four buttons at most, fewer on a short jacket. At height 30 they may lie from
        // 9 to 27, which leaves room for those at 9, 15.2 and 21.4.
        for (int i = 0; i < 4 && from + i * 6.2f <= to; i++)
        {
            var at = new Vector2(5.2f, from + i * 6.2f);
            pencil.Dot(at, 1.5f, button.Line);
            pencil.Dot(at, 1.2f, button);
            pencil.Dot(at + new Vector2(0.3f, -0.35f), 0.4f, button.Light);
        }
    }
}
