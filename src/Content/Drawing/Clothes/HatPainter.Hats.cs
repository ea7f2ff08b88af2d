/*
 * Draws each kind of hat from fixed points in the head's own space, where y runs downwards and the
 * brow lies near -26. DrawHat picks one method by the words of the hat's line, and that method
 * paints from back to front: crown, marks clipped to the crown, then band, brim or peak, and a
 * badge where the hat takes one. Some hats shift with Lean as the head turns, and parts nearer the
 * viewer take a larger multiple of it. The word "behind", which DrawFromBehind adds, leaves out a
 * peak that would face the viewer.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

internal sealed partial class HatPainter
{
    /// <summary>How far a turned head takes its hat along.</summary>
    private float Lean => head.Side * head.Turned * 5;

    /// <summary>
    /// The cases are tried from top to bottom and the first word found wins, so a line with both
    /// "cap" and "straw" gives a cap. A new kind must not use a word that an earlier case already
    /// takes.
    /// </summary>
    private void DrawHat(PageLine hat)
    {
        switch (hat)
        {
            case var _ when hat.Has("cap"): DrawCap(hat); break;
            case var _ when hat.Has("sailor"): DrawSailorHat(hat); break;
            case var _ when hat.Has("beret"): DrawBeret(hat); break;
            case var _ when hat.Has("top"): DrawTopHat(hat); break;
            case var _ when hat.Has("knit"): DrawKnitCap(hat); break;
            case var _ when hat.Has("straw"): DrawStrawHat(hat); break;
            case var _ when hat.Has("rain"): DrawRainHat(hat); break;
            case var _ when hat.Has("pill"): DrawKepi(hat); break;
            case var _ when hat.Has("night"): DrawNightCap(hat); break;
            default: throw new InvalidDataException($"There is no hat \"{hat.Text}\".");
        }
    }

    private void DrawCap(PageLine hat)
    {
        Tint colour = hat.Main;
        float lean = Lean;
        SKPath crown = Shape.Blob([
            new(-50 + lean, -33), new(-49 + lean, -48), new(-30 + lean, -62), new(6 + lean, -68), new(38 + lean, -62),
            new(53 + lean, -47), new(50 + lean, -33), new(20 + lean, -26), new(-20 + lean, -26)]);
        pencil.Part(crown, colour, 7);
        // The seams start at the crown's lower edge and run together near its top at x = 5 + lean.
        // The clip cuts whatever their width would put outside the crown.
        pencil.Within(crown, () =>
        {
            foreach (float x in new[] { -26f, 0, 27 }) pencil.Brush(
                colour.Line.Fade(0.7f), 1.3f, Taper.End, [new(x * 1.25f + lean, -28), new(x * 1.1f + lean, -48), new(5 + lean, -67)]);
        });
        SKPath band = Shape.Pieces(
            [new(-43 + lean, -37), new(-20 + lean, -30), new(14 + lean, -30), new(44 + lean, -37)],
            [new(43 + lean, -26), new(14 + lean, -20), new(-18 + lean, -20), new(-42 + lean, -26)]);
        // The band comes after the crown, so it hides the lower ends of the seams.
        pencil.Part(band, hat.Colour("band") ?? colour.Shade, 2);
        Tint visor = hat.Colour("peak") ?? Tint.Of("#4a466e");
        // The side view is tested first, so "behind" matters only for a head not seen from the
        // side.
        if (head.IsFromSide) DrawPeakFromSide(visor, -28);
        else if (!hat.Has("behind"))
        {
            // The peak stands out towards the viewer and so moves further than the crown. With
            // lean at 5 the crown shifts by 5, the peak's upper edge by 12 and its lowest point by
            // 14.
            SKPath peak = Shape.Blob([
                new(-33 + lean * 2.4f, -27), new(-10 + lean * 2.4f, -24), new(18 + lean * 2.4f, -24), new(36 + lean * 2.4f, -28),
                new(33 + lean * 2.6f, -18), new(6 + lean * 2.8f, -11.5f), new(-24 + lean * 2.6f, -16)]);
            pencil.Part(peak, visor, 3);
            pencil.Brush(
                Tint.White.Fade(0.4f), 2, Taper.Both, [new(-18 + lean * 2.6f, -19), new(4 + lean * 2.6f, -16), new(24 + lean * 2.6f, -19)]);
        }
        DrawBadge(hat, new Vector2(4 + lean * 1.6f, -43), 7.5f);
    }

    /// <summary>It stands out over the nose.</summary>
    private void DrawPeakFromSide(Tint colour, float foot)
    {
        SKPath peak = Shape.Blob(P(16, -1), P(36, -4), P(52, 1), P(64, 10), P(58, 12), P(38, 7), P(20, 6));
        pencil.Part(peak, colour, 3);
        pencil.Brush(Tint.White.Fade(0.4f), 2, Taper.Both, P(30, 1.5f), P(46, 3), P(58, 8.5f));

        // Mirrors the peak to the side the head faces and hangs it from foot, which is -28 for the
        // cap and -42 for the kepi. For a cap with Side -1, P(64, 10) becomes (-64, -18).
        Vector2 P(float x, float y) => new(head.Side * x, foot + y);
    }

    private void DrawSailorHat(PageLine hat)
    {
        Tint colour = hat.Main;
        float lean = Lean;
        SKPath top = Shape.Blob([
            new(-47 + lean, -46), new(-30 + lean, -60), new(4 + lean, -65), new(36 + lean, -60), new(49 + lean, -46),
            new(30 + lean, -38), new(-28 + lean, -38)]);
        pencil.Part(top, colour, 6);
        // The band's upper edge overlaps the top's lower edge and covers its line. Its lower
        // middle swings by 1.4 times the lean, and the badge on it by 1.8 times.
        SKPath band = Shape.Blob([
            new(-44 + lean, -43), new(0 + lean, -36), new(45 + lean, -43), new(45 + lean, -30), new(0 + lean * 1.4f, -22.5f),
            new(-44 + lean, -30)]);
        pencil.Part(band, hat.Colour("band") ?? colour.Shade, 3);
        DrawBadge(hat, new Vector2(lean * 1.8f, -32), 6.5f);
    }

    private void DrawBeret(PageLine hat)
    {
        Tint colour = hat.Main;
        // Every x is multiplied by this, so "left" mirrors the whole beret. The cloth hangs out to
        // 61 on this side and ends at 43 on the other, where the badge sits.
        int side = hat.Has("left") ? -1 : 1;
        SKPath top = Shape.Blob([
            new(-side * 43, -30), new(-side * 33, -50), new(0, -66), new(side * 40, -67), new(side * 61, -52), new(side * 53, -36),
            new(side * 30, -32), new(0, -35)]);
        pencil.Part(top, colour, 8);
        pencil.Brush(colour.Line, 3, Taper.End, [new(side * 14, -65), new(side * 16, -71), new(side * 19, -75)]);
        pencil.Within(top, () => pencil.Brush(
            colour.Shade.Mix(colour.Line, 0.3f), 2.6f, Taper.Both, [new(-side * 22, -42), new(side * 12, -46), new(side * 48, -44)]));
        DrawBadge(hat, new Vector2(-side * 19, -44), 6);
    }

    private void DrawTopHat(PageLine hat)
    {
        Tint colour = hat.Main;
        float lean = Lean;
        SKPath pipe = Shape.Pieces(
            [new(-25 + lean, -44), new(-29 + lean, -66), new(-30 + lean, -92)],
            [new(-30 + lean, -92), new(0 + lean, -97), new(30 + lean, -92)],
            [new(30 + lean, -92), new(28 + lean, -66), new(25 + lean, -44)]);
        pencil.Part(pipe, colour, 7);
        // The box is wider than the pipe and the clip trims it to the pipe's sides. The brim is
        // painted next and hides the band's lower part, so the band must come before it.
        pencil.Within(pipe, () => pencil.Tone(Shape.Box(-40 + lean, -62, 80, 12), hat.Colour("band") ?? colour.Light, 3));
        pencil.Part(
            Shape.Blob([
                new(-48 + lean, -50), new(0 + lean, -55), new(48 + lean, -50), new(42 + lean, -41), new(0 + lean, -36),
                new(-42 + lean, -41)]),
            colour, 3);
        DrawBadge(hat, new Vector2(17 + lean, -58), 7);
    }

    private void DrawKnitCap(PageLine hat)
    {
        Tint colour = hat.Main;
        SKPath cap = Shape.Blob([
            new(-45, -26), new(-44, -46), new(-26, -64), new(0, -70), new(26, -64), new(44, -46), new(45, -26), new(0, -30)]);
        pencil.Part(cap, colour, 7);
        pencil.Within(cap, () =>
        {
            // Nine ribs draw together towards the top: the outermost starts at x = 42, passes 40
            // and ends at 12. The cuff, painted afterwards, covers their lower ends.
            for (int i = -4; i <= 4; i++) pencil.Brush(
                colour.Shade.Shade.Fade(0.7f), 1.6f, Taper.End, [new(i * 10.5f, -30), new(i * 10, -50), new(i * 3, -70)]);
        });
        pencil.Part(
            Shape.Blob([new(-47, -37), new(0, -41), new(47, -37), new(46, -23), new(0, -26), new(-46, -23)]),
            hat.Colour("band") ?? colour.Light, 3);
        // The bobble is centred six units above the top of the cap, so it overlaps it. It takes
        // the same colour as the cuff.
        pencil.Part(Shape.Scallops(0, -76, 11, 11, 11, 0.12f), hat.Colour("band") ?? colour.Light, 3);
    }

    private void DrawStrawHat(PageLine hat)
    {
        Tint colour = hat.Main;
        SKPath top = Shape.Blob([new(-36, -36), new(-35, -60), new(-18, -73), new(18, -73), new(35, -60), new(36, -36), new(0, -31)]);
        pencil.Part(top, colour, 6);
        pencil.Within(top, () => pencil.Tone(
            Shape.Pieces([new(-44, -49), new(0, -44), new(44, -49)], [new(44, -36), new(0, -30), new(-44, -36)]),
            hat.Colour("band") ?? Tint.White, 3));
        // This is the front of the brim and covers the lower ends of crown and band. The part
        // behind the head comes from DrawBehind, whose oval reaches 72 to each side against 71
        // here; change the two together.
        SKPath brim = Shape.Pieces(
            [new(-71, -30), new(-40, -40), new(0, -35), new(40, -40), new(71, -30)],
            [new(71, -30), new(44, -21), new(0, -22), new(-44, -21), new(-71, -30)]);
        pencil.Part(brim, colour, 3);
        pencil.Stroke(Shape.Curve([new(-62, -30), new(0, -27), new(62, -30)]), colour.Shade, 1.2f);
        DrawBadge(hat, new Vector2(25, -42), 8);
    }

    private void DrawRainHat(PageLine hat)
    {
        Tint colour = hat.Main;
        SKPath top = Shape.Blob([new(-41, -30), new(-38, -54), new(-18, -68), new(14, -68), new(36, -54), new(41, -30), new(0, -34)]);
        pencil.Part(top, colour, 7);
        pencil.Within(top, () =>
        {
            foreach (float x in new[] { -22f, 2, 25 }) pencil.Brush(
                colour.Line.Fade(0.6f), 1.4f, Taper.End, [new(x * 1.3f, -30), new(x * 1.15f, -52), new(x * 0.4f, -68)]);
        });
        // The brim is long behind, so that rain runs down the coat.
        int back = -head.Side;
        // With Side at 1, back is -1: the long end lies at (-66, -4) and the short one at (52,
        // -27). The second run goes back the other way and ends where the first began, which
        // closes the outline.
        SKPath brim = Shape.Pieces(
            [new(back * 66, -4), new(back * 50, -27), new(back * 24, -39), new(0, -41), new(-back * 26, -39), new(-back * 52, -27)],
            [new(-back * 52, -27), new(-back * 30, -25), new(0, -26), new(back * 30, -18), new(back * 66, -4)]);
        pencil.Part(brim, colour, 4);
        pencil.Stroke(Shape.Curve([new(back * 56, -11), new(back * 26, -25), new(0, -31), new(-back * 44, -28)]), colour.Shade, 1.3f);
    }

    private void DrawKepi(PageLine hat)
    {
        Tint colour = hat.Main;
        float lean = Lean;
        SKPath drum = Shape.Pieces(
            [new(-33 + lean, -44), new(-32 + lean, -72)], [new(-32 + lean, -72), new(0 + lean, -79), new(34 + lean, -74)],
            [new(34 + lean, -74), new(36 + lean, -46)], [new(36 + lean, -46), new(0 + lean, -37), new(-33 + lean, -44)]);
        pencil.Part(drum, colour, 6);
        // The band is drawn 50 to each side, well past the drum, and the clip gives it the drum's
        // exact edges.
        pencil.Within(drum, () => pencil.Tone(
            Shape.Pieces(
                [new(-50 + lean, -54), new(0 + lean, -47), new(50 + lean, -56)],
                [new(50 + lean, -40), new(0 + lean, -32), new(-50 + lean, -38)]),
            hat.Colour("band") ?? colour.Shade, 2));
        Tint visor = hat.Colour("peak") ?? colour.Shade.Shade;
        if (head.IsFromSide) DrawPeakFromSide(visor, -42);
        else if (!hat.Has("behind")) pencil.Part(
            Shape.Blob([
                new(-28 + lean * 2, -42), new(4 + lean * 2, -38), new(35 + lean * 2, -44), new(33 + lean * 2.4f, -34),
                new(6 + lean * 2.6f, -28), new(-22 + lean * 2.4f, -32)]),
            visor, 2.5f);
        DrawBadge(hat, new Vector2(3 + lean * 1.5f, -62), 7);
    }

    private void DrawNightCap(PageLine hat)
    {
        Tint colour = hat.Main;
        // Its tail falls to the back.
        int side = head.IsFromSide ? -head.Side : hat.Has("left") ? -1 : 1;
        // The tail starts at half its width and reaches the full curve at t = 0.125, then thins
        // out: 12.5 at the root, about 20.6 there and 4 at the tip. The narrow root keeps it from
        // bulging out of the cap.
        SKPath tail = new Ribbon([
            new(side * 6, -44), new(side * 24, -74), new(side * 55, -70), new(side * 74, -38), new(side * 72, -8)], (t, _) => float.Lerp(25, 4, MathF.Pow(t, 0.75f)) * MathF.Min(1, 0.5f + t * 4)).Outline();
        SKPath cap = Shape.Blob([new(-43, -30), new(-40, -52), new(-22, -68), new(6, -73), new(32, -62), new(43, -32), new(0, -33)]);
        // Joined into one path so that no outline runs across the place where tail and cap meet,
        // and so that the stripes can be clipped to both at once.
        SKPath whole = Shape.Union(tail, cap);
        pencil.Part(whole, colour, 6);
        Tint stripe = hat.Colour("with") ?? colour.Light;
        pencil.Within(whole, () =>
        {
            // The stripes step outwards evenly but sink with the square of i, to follow the
            // falling tail. Their upper ends go from (4, -88) for i = 0 to (68, -40) for i = 4,
            // before side mirrors them.
            for (int i = 0; i < 5; i++) pencil.Stroke(
                Shape.Curve([
                    new(side * (4 + i * 16), -88 + i * i * 3), new(side * (13 + i * 15), -60 + i * i * 3.4f),
                    new(side * (4 + i * 12), -36 + i * i * 4)]),
                stripe, 5);
        });
        pencil.Part(Shape.Blob([new(-45, -39), new(0, -43), new(45, -39), new(44, -26), new(0, -30), new(-44, -26)]), stripe, 3);
        // Centred just below the end of the tail at (72, -8), so that it covers the tip.
        pencil.Part(Shape.Scallops(side * 72, 0, 10, 10, 10, 0.13f), stripe, 3);
    }
}
