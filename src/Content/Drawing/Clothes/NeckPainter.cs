/*
 * Looks up neck and shoulder pieces in the outfit and paints those it finds, in a fixed order in
 * which later pieces cover earlier ones. DrawBehind paints what lies behind the head, Draw the
 * front view, and DrawOnBack the pieces seen from the back. Each passes the found line to a
 * private method or paints it directly, and a piece that Find does not return is skipped. The
 * methods share the pencil, the body whose At places their points, and the build whose measures
 * set their widths.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws what is worn around neck and shoulders, over the arms: capes, collars, scarves, bows, straps and chains.</summary>
internal sealed partial class NeckPainter(Pencil pencil, Body body, Outfit outfit)
{
    private readonly Build build = body.Build;

    /// <summary>What hangs behind the head: a hood, and the ends of a flying scarf.</summary>
    public void DrawBehind()
    {
        if (outfit.Find("hood") is { } hood)
        {
            float width = build.Neck + 21;
            SKPath back = Shape.Blob(
                body.At(-width, 13), body.At(-width + 3, -7), body.At(-14, -17), body.At(14, -17), body.At(width - 3, -7),
                body.At(width, 13), body.At(0, 20));
            pencil.Part(back, hood.Main.Shade, 4);
        }
        if (outfit.Find("key") is { } key) DrawKeyOnBack(key);
        // Only a long cape has cloth back here. Draw does not test for "long", so the same line
        // also gets the shoulder piece from DrawCape.
        if (outfit.Find("cape") is { } cape && cape.Has("long")) DrawLongCape(cape);
        if (outfit.Find("scarf") is { } scarf && scarf.Has("flying")) DrawFlyingEnds(scarf);
    }

    public void Draw()
    {
        // This order is the layering: the strap goes under the cape, the scarf over collar, hood,
        // tie and bow, and the headphones over everything. Find gives one line for a key, so a
        // second chain or bow in the outfit is not painted.
        if (outfit.Find("strap") is { } strap) DrawStrap(strap);
        if (outfit.Find("cape") is { } cape) DrawCape(cape);
        if (outfit.Find("chain") is { } chain) DrawChain(chain);
        if (outfit.Find("collar") is { } collar) DrawCollar(collar);
        if (outfit.Find("hood") is { } hood) DrawHood(hood);
        if (outfit.Find("tie") is { } tie) DrawTie(tie);
        if (outfit.Find("bow") is { } bow) DrawBow(bow);
        if (outfit.Find("scarf") is { } scarf) DrawScarf(scarf);
        if (outfit.Find("earphones") is { } phones) DrawHeadphonesOnNeck(phones);
    }

    /// <summary>What lies on the back: a sailor's collar, a hood, a cape.</summary>
    public void DrawOnBack()
    {
        float neck = build.Neck + 3;
        if (outfit.Find("cape") is { } cape)
        {
            // The hem hangs lower than in the front view and sags in the middle: with the default
            // 50, hem is 54 and its lowest point 62.
            float wide = build.Shoulders + 9, hem = cape.Number("to", 50) + 4;
            SKPath whole = Shape.Pieces(
                [body.At(-neck, 2), body.At(-wide * 0.62f, 9), body.At(-wide, 23), body.At(-wide - 3, hem - 6)],
                [body.At(-wide - 3, hem - 6), body.At(-wide * 0.5f, hem + 5), body.At(0, hem + 8), body.At(wide * 0.5f, hem + 5), body.At(wide + 3, hem - 6)],
                [body.At(wide + 3, hem - 6), body.At(wide, 23), body.At(wide * 0.62f, 9), body.At(neck, 2)]);
            pencil.Drop(whole, 5);
            pencil.Part(whole, cape.Main, 7);
        }
        if (outfit.Find("collar") is { } collar)
        {
            // A sailor's collar falls as a broad flap down to 50, while any other kind, a frill
            // included, becomes a narrow band round the neck.
            SKPath back = collar.Has("sailor")
                ? Shape.Pieces(
                    [body.At(-neck, -4), body.At(0, -1), body.At(neck, -4)], [body.At(neck, -4), body.At(neck + 17, 8), body.At(neck + 18, 46)],
                    [body.At(neck + 18, 46), body.At(0, 50), body.At(-neck - 18, 46)], [body.At(-neck - 18, 46), body.At(-neck - 17, 8), body.At(-neck, -4)])
                : Shape.Pieces(
                    [body.At(-neck, -8), body.At(0, -5), body.At(neck, -8)],
                    [body.At(neck + 4, 6), body.At(0, 13), body.At(-neck - 4, 6)]);
            pencil.Drop(back, 4);
            pencil.Part(back, collar.Main, 4);
            // The trim is stroked along the edge itself, so only half its width lies on the cloth:
            // 3 of 6 for a sailor's collar.
            if (collar.Colour("trim") is { } trim) pencil.Within(back, () => pencil.Stroke(back, trim, collar.Has("sailor") ? 6 : 3));
        }
        if (outfit.Find("hood") is { } hood)
        {
            float width = build.Neck + 20;
            SKPath cloth = Shape.Blob(
                body.At(-width, 9), body.At(-width + 7, -11), body.At(0, -12), body.At(width - 7, -11), body.At(width, 9), body.At(18, 33),
                body.At(0, 38), body.At(-18, 33));
            pencil.Drop(cloth, 5);
            pencil.Part(cloth, hood.Main, 6);
        }
        if (outfit.Find("scarf") is { } scarf) DrawScarf(scarf);
    }

    private void DrawCollar(PageLine collar)
    {
        Tint colour = collar.Main;
        float neck = build.Neck + 3;
        // A frill goes round the neck in one piece, so it returns before the mirrored halves and
        // takes no trim.
        if (collar.Has("frill"))
        {
            SKPath frill = Frill(neck);
            pencil.Drop(frill, 4.5f);
            pencil.Part(frill, colour, 3);
            return;
        }
        foreach (int side in new[] { -1, 1 })
        {
            // The cases are tried from the top and the first word found wins, so a line with both
            // "sailor" and "shirt" gives a sailor's collar. With none of the words the collar is
            // round.
            SKPath half = collar switch
            {
                _ when collar.Has("sailor") => Shape.Pieces(
                    [body.At(side * neck, -3), body.At(side * (neck + 17), 8), body.At(side * (neck + 25), 21)],
                    [body.At(side * (neck + 25), 21), body.At(side * 17, 38), body.At(0, 53)],
                    [body.At(0, 53), body.At(side * 8, 26), body.At(side * neck, -3)]),
                _ when collar.Has("stand") => Shape.Pieces(
                    [body.At(side * 2, 13), body.At(side * (neck + 2), 6), body.At(side * (neck + 5), -11)],
                    [body.At(side * (neck + 5), -11), body.At(side * 9, -2), body.At(side * 2, 13)]),
                _ when collar.Has("shirt") => Shape.Polygon(
                    body.At(side * (neck - 2), -5), body.At(side * (neck + 7), 6), body.At(side * 14, 25), body.At(0, 11)),
                _ => Shape.Pieces(
                    [body.At(0, 11), body.At(side * (neck - 2), -2), body.At(side * (neck + 7), 4)],
                    [
                        body.At(side * (neck + 7), 4), body.At(side * (neck + 10), 17), body.At(side * 15, 25), body.At(side * 3, 20),
                        body.At(0, 11)]),
            };
            pencil.Drop(half, 4.5f);
            pencil.Part(half, colour, 3);
            if (collar.Colour("trim") is { } trim) pencil.Within(half, () => pencil.Stroke(half, trim, collar.Has("sailor") ? 5 : 3));
        }
    }

    /// <summary>Equal waves around the neck, however it is turned.</summary>
    private SKPath Frill(float neck)
    {
        // Nine points form a shallow arc that hangs to 15 in the middle and rises to 7 at both
        // ends, where i is -4 or 4.
        var line = new Ribbon([.. Enumerable.Range(-4, 9).Select(i => body.At(i * neck * 0.24f, 15 - i * i * 0.5f))], 1, 1);
        // A count taken from the real length keeps the waves about 6 apart: a line of 50 gives 8
        // steps of 6.25 and 9 ovals. Being 10 wide, they overlap into one edge. The line must be
        // at least 6 long, as waves is a divisor below.
        int waves = (int)(line.Length / 6);
        return Shape.Union(Enumerable.Range(0, waves + 1).Select(i => line.At((float)i / waves)).Select(at => Shape.Oval(at.X, at.Y, 5, 6)));
    }

    private void DrawHood(PageLine hood)
    {
        foreach (int side in new[] { -1, 1 })
        {
            float neck = build.Neck + 3;
            SKPath half = Shape.Blob(
                body.At(side * 1, 17), body.At(side * (neck - 2), 3), body.At(side * (neck + 5), -8), body.At(side * (neck + 15), 2),
                body.At(side * (neck + 10), 15), body.At(side * 13, 27));
            pencil.Drop(half, 5);
            pencil.Part(half, hood.Main, 4);
            // The cord follows its own half of the hood so that it lies on top of it, and it is
            // white unless the line names a colour.
            pencil.Stroke(
                Shape.Curve(body.At(side * 7, 22), body.At(side * 8, 36), body.At(side * 7, 48)), hood.Colour("cord") ?? Tint.White,
                1.8f);
        }
    }

    private void DrawBow(PageLine bow)
    {
        Vector2 at = body.At(0, bow.Number("at", 18));
        float size = bow.Number("size", 1);
        Tint colour = bow.Main;
        var parts = new List<SKPath>();
        foreach (int side in new[] { -1, 1 })
        {
            // Mirrors x by side and scales about the middle of the bow, so one set of numbers
            // serves both halves.
            Vector2 P(float x, float y) => at + new Vector2(side * x, y) * size;
            // The tail is added before the loop of its side, since the tones are laid in list
            // order and the loop has to cover the tail's upper end.
            if (!bow.Has("short")) parts.Add(Shape.Polygon(P(0, 0), P(5, 1), P(13, 25), P(7, 23), P(4.5f, 28)));
            parts.Add(Shape.Blob(P(0, -2.5f), P(9, -8.5f), P(17, -7), P(18.5f, 1), P(16, 8), P(8, 6.5f), P(0, 3)));
        }
        SKPath knot = Shape.Box(at.X - 4 * size, at.Y - 4.6f * size, 8 * size, 9.4f * size, 3 * size);
        // One shadow for the joined shape keeps the parts from casting shadows on each other.
        pencil.Drop(Shape.Union([.. parts, knot]), 4 * size);
        pencil.Outline(colour.Line, [.. parts, knot]);
        foreach (SKPath part in parts) pencil.Tone(part, colour, 3);
        // The creases start 4 * size from the middle, right at the edge of the knot, which is
        // therefore painted after them.
        foreach (int side in new[] { -1, 1 })
            pencil.Brush(
                colour.Line.Fade(0.7f), 1.4f, Taper.End, at + new Vector2(side * 4, 0) * size, at + new Vector2(side * 9, -1.5f) * size,
                at + new Vector2(side * 13, -1) * size);
        pencil.Part(knot, colour, 2);
    }

    private void DrawTie(PageLine tie)
    {
        float end = tie.Number("to", 76);
        SKPath strip = Shape.Polygon(body.At(-3.5f, 18), body.At(3.5f, 18), body.At(7, end - 8), body.At(0, end), body.At(-7, end - 8));
        SKPath knot = Shape.Polygon(body.At(-5.5f, 10), body.At(5.5f, 10), body.At(3.8f, 20), body.At(-3.8f, 20));
        pencil.Drop(strip, 3);
        pencil.Outline(tie.Main.Line, strip, knot);
        pencil.Tone(strip, tie.Main, 2.5f);
        if (tie.Colour("with") is { } second)
            pencil.Within(strip, () =>
            {
                // Slanting stripes every 10 units: with end at 76 they stand at 26, 36, 46, 56 and
                // 66. They reach 9 to each side, past the strip's widest 7, so they need Within to
                // end at its edge.
                for (float v = 26; v < end; v += 10) pencil.Stroke(Shape.Curve(body.At(-9, v + 6), body.At(9, v - 3)), second, 2.6f);
            });
        pencil.Part(knot, tie.Main, 1.8f);
    }

    private void DrawChain(PageLine chain)
    {
        float low = chain.Number("to", 46);
        pencil.Stroke(
            Shape.Curve(
                body.At(-build.Neck + 1, 5), body.At(-8, low * 0.62f), body.At(0, low), body.At(8, low * 0.62f),
                body.At(build.Neck - 1, 5)),
            chain.Main.Line, 2.5f);
        // The same curve, narrower, over the darker one leaves an edge of 0.55 on both sides. Both
        // curves must keep the same points.
        pencil.Stroke(
            Shape.Curve(
                body.At(-build.Neck + 1, 5), body.At(-8, low * 0.62f), body.At(0, low), body.At(8, low * 0.62f),
                body.At(build.Neck - 1, 5)),
            chain.Main, 1.4f);
        // The centre lies 5 below the lowest point of the chain, and a star or drop reaches 6.5
        // up, so the pendant overlaps the chain and seems to hang from it.
        Vector2 at = body.At(0, low + 5);
        // An absent or unknown word ends in the plain oval.
        SKPath pendant = chain.Word("with") switch
        {
            "star" => Motifs.Star(at, 6.5f),
            "key" => Shape.Union(
                Shape.Oval(at.X, at.Y - 2, 4.5f, 4.5f), Shape.Box(at.X - 1.2f, at.Y, 2.4f, 13), Shape.Box(at.X, at.Y + 8, 4.6f, 2.2f)),
            "drop" => Motifs.Drop(at, 6.5f),
            "gear" => Motifs.Gear(at, 6.5f),
            _ => Shape.Oval(at.X, at.Y, 5, 5.8f),
        };
        pencil.Part(pendant, chain.Colour("gem") ?? chain.Main, 2);
    }

    private void DrawStrap(PageLine strap)
    {
        int side = strap.Has("left") ? -1 : 1;
        // The band starts at the shoulder opposite to side and crosses the chest to the hip on
        // side, where the basket or bag hangs.
        var band = new Ribbon(
            [
                body.At(-side * (build.Neck + 15), 8), body.At(-side * 7, 52), body.At(side * (build.Waist - 2), 100),
                body.At(side * (build.Hips + 2), 118)],
            4.6f, 4.6f);
        pencil.Drop(band.Outline(), 4);
        pencil.Part(band.Outline(), strap.Main, 2);
        pencil.Stroke(Shape.Curve(band.Strand(0, 1, 0.62f)), strap.Main.Line.Fade(0.4f), 0.8f, 3, 2.6f);
        Vector2 buckle = band.At(0.42f);
        pencil.Part(
            Shape.Box(buckle.X - 6, buckle.Y - 5, 12, 10, 2).Turned(SKMatrix.CreateRotationDegrees(side * 52, buckle.X, buckle.Y)),
            strap.Colour("buckle") ?? Tint.White, 1.5f);
        if (strap.Colour("basket") is { } wicker) DrawBasket(body.At(side * (build.Hips + 7), 130), wicker);
        // Basket and bag are independent, and a strap may carry both. From here on the code runs
        // only with a bag, so anything for other straps belongs above this line.
        if (strap.Colour("bag") is not { } bag) return;

        Vector2 at = body.At(side * (build.Hips + 4), 128);
        SKPath pouch = Shape.Box(at.X - 21, at.Y - 14, 42, 34, 8);
        // The flap is 44 wide against the pouch's 42, so it juts out by 1 on each side, and it
        // takes the lighter main colour over the shade.
        SKPath flap = Shape.Pieces(
            [at + new Vector2(-22, -15), at + new Vector2(22, -15)],
            [
                at + new Vector2(22, -15), at + new Vector2(22, 0), at + new Vector2(0, 8), at + new Vector2(-22, 0),
                at + new Vector2(-22, -15)]);
        pencil.Part(pouch, bag.Shade, 4);
        pencil.Part(flap, bag, 4);
        pencil.Part(Shape.Oval(at.X, at.Y + 4, 3, 3), strap.Colour("buckle") ?? Tint.White, 1);
    }

    /// <summary>Woven, with a cloth over what is in it. It is warm in there.</summary>
    private void DrawBasket(Vector2 at, Tint wicker)
    {
        Vector2 P(float x, float y) => at + new Vector2(x, y);
        // The contents and the cloth come first, so that the basket painted after them hides their
        // lower parts and they seem to stick out of it.
        pencil.Part(Shape.Oval(at.X - 5, at.Y - 17, 11, 14), Tint.Of("#fff3dc"), 3);
        pencil.Part(Shape.Pieces([P(-29, -10), P(-14, -19), P(0, -12), P(14, -18), P(29, -10)], [P(29, -10), P(16, -2), P(2, -7), P(-14, -1), P(-29, -10)]), Tint.Of("#d9596a"), 2);
        // Within this method the name body means the basket's outline and hides the painter's
        // body.
        SKPath body = Shape.Pieces([P(-30, -8), P(30, -8)], [P(30, -8), P(26, 22), P(20, 28)], [P(20, 28), P(-20, 28)], [P(-20, 28), P(-26, 22), P(-30, -8)]);
        pencil.Part(body, wicker, 5);
        pencil.Within(body, () =>
        {
            // Every second row is shifted by 4, half the spacing of 8, which gives the weave. For
            // row 1 and i = 0 the arc runs from (0, 9) over (4, 7) to (8, 9). The outer arcs pass
            // the sides of the basket and rely on Within.
            for (int row = 0; row < 4; row++)
                for (int i = -4; i <= 4; i++) pencil.Stroke(
                    Shape.Curve(P(i * 8 + row % 2 * 4 - 4, 2 + row * 7), P(i * 8 + row % 2 * 4, row * 7), P(i * 8 + row % 2 * 4 + 4, 2 + row * 7)), wicker.Line.Fade(0.55f), 1.3f);
        });
        pencil.Part(Shape.Box(at.X - 32, at.Y - 12, 64, 7, 3), wicker.Light, 2);
    }

    private void DrawHeadphonesOnNeck(PageLine phones)
    {
        var arc = new Ribbon(
            [
                body.At(-build.Neck - 9, 15), body.At(-build.Neck - 7, -2), new Vector2(0, 50), body.At(build.Neck + 7, -2),
                body.At(build.Neck + 9, 15)],
            3.2f, 3.2f);
        // Only the first and last 30 percent of the band are painted; the stretch between them
        // would pass behind the neck.
        pencil.Part(arc.Part(0, 0.3f, -1, 1), phones.Main, 2);
        pencil.Part(arc.Part(0.7f, 1, -1, 1), phones.Main, 2);
        foreach (int side in new[] { -1, 1 })
        {
            Vector2 at = body.At(side * (build.Neck + 9), 17);
            pencil.Part(Shape.Oval(at.X, at.Y, 8, 10.5f), phones.Main, 3);
            pencil.Part(Shape.Oval(at.X + side * 1, at.Y, 4.8f, 7), phones.Colour("pads") ?? phones.Main.Shade, 2);
        }
    }
}
