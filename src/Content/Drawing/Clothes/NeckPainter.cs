using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws what is worn around neck and shoulders, over the arms: capes, collars, scarves, bows, straps and chains.</summary>
internal sealed class NeckPainter(Pencil pencil, Body body, Outfit outfit)
{
    private readonly Build build = body.Build;

    /// <summary>What hangs behind the head: a hood, and the ends of a flying scarf.</summary>
    public void DrawBehind()
    {
        if (outfit.Find("hood") is { } hood)
        {
            float width = build.Neck + 21;
            SKPath back = Shape.Blob(body.At(-width, 13), body.At(-width + 3, -7), body.At(-14, -17), body.At(14, -17), body.At(width - 3, -7), body.At(width, 13), body.At(0, 20));
            pencil.Part(back, hood.Main.Shade, 4);
        }
        if (outfit.Find("key") is { } key) DrawKeyOnBack(key);
        if (outfit.Find("cape") is { } cape && cape.Has("long")) DrawLongCape(cape);
        if (outfit.Find("scarf") is { } scarf && scarf.Has("flying")) DrawFlyingEnds(scarf);
    }

    public void Draw()
    {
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

    /// <summary>The great key of the town clock is carried on the back.</summary>
    private void DrawKeyOnBack(PageLine key)
    {
        Tint metal = key.Main;
        int side = key.Has("left") ? -1 : 1;
        Vector2 ring = body.At(side * 62, -18), foot = body.At(-side * 66, 116), way = Vector2.Normalize(foot - ring), across = new(-way.Y, way.X);
        SKPath shaft = Shape.Tube(ring, foot, 6, 6);
        SKPath loops = Shape.Union(
            Shape.Oval(ring.X + across.X * 19, ring.Y + across.Y * 19, 19, 19), Shape.Oval(ring.X - across.X * 19, ring.Y - across.Y * 19, 19, 19), Shape.Oval(ring.X - way.X * 21, ring.Y - way.Y * 21, 19, 19));
        foreach (Vector2 hole in new[] { ring + across * 19, ring - across * 19, ring - way * 21 }) loops = loops.Op(Shape.Oval(hole.X, hole.Y, 9, 9), SKPathOp.Difference);
        Vector2 bit = foot - way * 12;
        SKPath teeth = Shape.Polygon(bit - way * 24, bit - way * 24 + across * 24, bit - way * 13 + across * 24, bit - way * 13 + across * 14, bit - way * 5 + across * 14, bit - way * 5 + across * 24, bit + way * 5 + across * 24, bit + way * 5);
        pencil.Outline(metal.Line, shaft, loops, teeth);
        foreach (SKPath part in new[] { shaft, loops, teeth }) pencil.Tone(part, metal, 3);
    }

    private void DrawCape(PageLine cape)
    {
        float neck = build.Neck + 3, wide = build.Shoulders + 9, length = cape.Number("to", 50);
        SKPath shape = Shape.Pieces(
            [body.At(-neck, 5), body.At(-wide * 0.62f, 9), body.At(-wide, 23), body.At(-wide - 3, length - 4)],
            [body.At(-wide - 3, length - 4), body.At(-wide * 0.6f, length + 5), body.At(-11, length - 3)],
            [body.At(-11, length - 3), body.At(-6, 24), body.At(0, 13), body.At(6, 24), body.At(11, length - 3)],
            [body.At(11, length - 3), body.At(wide * 0.6f, length + 5), body.At(wide + 3, length - 4)],
            [body.At(wide + 3, length - 4), body.At(wide, 23), body.At(wide * 0.62f, 9), body.At(neck, 5)]);
        SKPath under = Shape.Polygon(body.At(-80, 0), body.At(80, 0), body.At(80, 130), body.At(-80, 130));
        pencil.Within(under, () => pencil.Fill(shape.Moved(-2 * pencil.Light, 5), Tint.Of("#3a2a58").Fade(0.2f)));
        pencil.Part(shape, cape.Main, 7);
        pencil.Within(shape, () =>
        {
            foreach (int side in new[] { -1, 1 })
            {
                if (cape.Colour("trim") is { } trim)
                    pencil.Stroke(Shape.Curve(body.At(side * 14, length - 8), body.At(side * wide * 0.6f, length - 0.5f), body.At(side * (wide + 4), length - 10)), trim, 1.7f, 5, 3.5f);
                pencil.Brush(cape.Main.Shade.Mix(cape.Main.Line, 0.3f).Fade(0.8f), 2.2f, Taper.Start, body.At(side * wide * 0.6f, 20), body.At(side * wide * 0.72f, 36), body.At(side * wide * 0.74f, length));
            }
        });
        Vector2 clasp = body.At(0, 15);
        if (cape.Colour("clasp") is { } metal) pencil.Part(Shape.Oval(clasp.X, clasp.Y, 4.2f, 4.2f), metal, 1.4f);
    }

    private void DrawLongCape(PageLine cape)
    {
        float wide = build.Shoulders + 6, flight = body.Pose.Wind * 60;
        SKPath shape = Shape.Pieces(
            [body.At(-wide, 16), body.At(-wide - 9, 70), body.At(-wide - 16 + flight * 0.5f, 130), body.At(-wide - 20 + flight, 196)],
            [body.At(-wide - 20 + flight, 196), body.At(-30 + flight, 206), body.At(0 + flight, 198), body.At(34 + flight, 207), body.At(wide + 20 + flight, 194)],
            [body.At(wide + 20 + flight, 194), body.At(wide + 16 + flight * 0.5f, 130), body.At(wide + 9, 70), body.At(wide, 16)]);
        Tint inside = cape.Colour("lining") ?? cape.Main.Shade;
        pencil.Part(shape, inside, 8);
        pencil.Within(shape, () =>
        {
            for (int i = -2; i <= 2; i++) pencil.Brush(inside.Line.Fade(0.5f), 2.5f, Taper.Start, body.At(i * 18, 60), body.At(i * 25 + flight * 0.4f, 130), body.At(i * 30 + flight, 205));
        });
    }

    private void DrawCollar(PageLine collar)
    {
        Tint colour = collar.Main;
        float neck = build.Neck + 3;
        foreach (int side in new[] { -1, 1 })
        {
            SKPath half = collar switch
            {
                _ when collar.Has("sailor") => Shape.Pieces([body.At(side * neck, -3), body.At(side * (neck + 17), 8), body.At(side * (neck + 25), 21)], [body.At(side * (neck + 25), 21), body.At(side * 17, 38), body.At(0, 53)], [body.At(0, 53), body.At(side * 8, 26), body.At(side * neck, -3)]),
                _ when collar.Has("stand") => Shape.Pieces([body.At(side * 2, 13), body.At(side * (neck + 2), 6), body.At(side * (neck + 5), -11)], [body.At(side * (neck + 5), -11), body.At(side * 9, -2), body.At(side * 2, 13)]),
                _ when collar.Has("shirt") => Shape.Polygon(body.At(side * (neck - 2), -5), body.At(side * (neck + 7), 6), body.At(side * 14, 25), body.At(0, 11)),
                _ when collar.Has("frill") => Frill(side, neck),
                _ => Shape.Pieces([body.At(0, 11), body.At(side * (neck - 2), -2), body.At(side * (neck + 7), 4)], [body.At(side * (neck + 7), 4), body.At(side * (neck + 10), 17), body.At(side * 15, 25), body.At(side * 3, 20), body.At(0, 11)]),
            };
            pencil.Part(half, colour, 3);
            if (collar.Colour("trim") is { } trim) pencil.Within(half, () => pencil.Stroke(half, trim, collar.Has("sailor") ? 5 : 3));
        }
    }

    private SKPath Frill(int side, float neck) => Shape.Union(Enumerable.Range(0, 5).Select(i =>
    {
        Vector2 at = body.At(side * (3 + i * neck * 0.27f), 15 - i * i * 0.62f);
        return Shape.Oval(at.X, at.Y, 5.2f, 6.5f);
    }));

    private void DrawHood(PageLine hood)
    {
        foreach (int side in new[] { -1, 1 })
        {
            float neck = build.Neck + 3;
            SKPath half = Shape.Blob(body.At(side * 1, 17), body.At(side * (neck - 2), 3), body.At(side * (neck + 5), -8), body.At(side * (neck + 15), 2), body.At(side * (neck + 10), 15), body.At(side * 13, 27));
            pencil.Part(half, hood.Main, 4);
            pencil.Stroke(Shape.Curve(body.At(side * 7, 22), body.At(side * 8, 36), body.At(side * 7, 48)), hood.Colour("cord") ?? Tint.White, 1.8f);
        }
    }

    private void DrawScarf(PageLine scarf)
    {
        Tint colour = scarf.Main;
        float width = build.Neck + 8;
        if (!scarf.Has("flying"))
        {
            var tail = new Ribbon([body.At(10, 10), body.At(15, 36), body.At(14, scarf.Number("to", 74))], 8, 10);
            DrawStripedEnd(scarf, tail);
        }
        SKPath wrap = Shape.Blob(body.At(-width, 2), new Vector2(-width + 3, 51), new Vector2(0, 57), new Vector2(width - 3, 51), body.At(width, 2), body.At(width - 4, 14), body.At(0, 23), body.At(-width + 4, 14));
        pencil.Part(wrap, colour, 4.5f);
        pencil.Within(wrap, () =>
        {
            SKColor fold = colour.Shade.Mix(colour.Line, 0.4f);
            pencil.Brush(fold, 2.2f, Taper.Both, body.At(-width, 3), body.At(-4, 13), body.At(width, -2));
            pencil.Brush(fold, 1.8f, Taper.Both, body.At(-width, 9), body.At(0, 19), body.At(width, 6));
        });
        Vector2 knot = body.At(9, 14);
        pencil.Part(Shape.Oval(knot.X, knot.Y, 8.5f, 8).Turned(SKMatrix.CreateRotationDegrees(-15, knot.X, knot.Y)), colour, 3);
    }

    private void DrawFlyingEnds(PageLine scarf)
    {
        int side = body.Pose.Wind >= 0 ? 1 : -1;
        float far = scarf.Number("to", 74) * 1.5f;
        for (int i = 0; i < 2; i++)
        {
            Vector2 at = body.At(0, 6);
            var end = new Ribbon([at, at + new Vector2(side * far * 0.3f, -6 + i * 9), at + new Vector2(side * far * 0.62f, 6 + i * 15), at + new Vector2(side * far, -9 + i * 22)], 7, 11.5f);
            DrawStripedEnd(scarf, end);
        }
    }

    private void DrawStripedEnd(PageLine scarf, Ribbon end)
    {
        Tint colour = scarf.Main;
        // The fringe at the end of the cloth.
        for (int i = 0; i < 5; i++)
        {
            float s = -0.85f + i * 0.42f;
            Vector2 from = end.At(1, s), way = Vector2.Normalize(end.At(1, s) - end.At(0.94f, s));
            pencil.Stroke(Shape.Curve(from - way * 2, from + way * 6), colour.Line, 3.4f);
            pencil.Stroke(Shape.Curve(from - way * 2, from + way * 6), colour, 1.9f);
        }
        SKPath cloth = end.Outline();
        pencil.Part(cloth, colour, 4);
        if (scarf.Colour("with") is { } second)
        {
            foreach (float t in new[] { 0.74f, 0.86f }) pencil.Tone(end.Part(t, t + 0.055f, -1, 1), second, 2);
        }
        pencil.Brush(colour.Line.Fade(0.5f), 1.4f, Taper.End, end.Strand(0.1f, 0.7f, 0.3f));
    }

    private void DrawBow(PageLine bow)
    {
        Vector2 at = body.At(0, bow.Number("at", 18));
        float size = bow.Number("size", 1);
        Tint colour = bow.Main;
        var parts = new List<SKPath>();
        foreach (int side in new[] { -1, 1 })
        {
            Vector2 P(float x, float y) => at + new Vector2(side * x, y) * size;
            if (!bow.Has("short")) parts.Add(Shape.Polygon(P(0, 0), P(5, 1), P(13, 25), P(7, 23), P(4.5f, 28)));
            parts.Add(Shape.Blob(P(0, -2.5f), P(9, -8.5f), P(17, -7), P(18.5f, 1), P(16, 8), P(8, 6.5f), P(0, 3)));
        }
        SKPath knot = Shape.Box(at.X - 4 * size, at.Y - 4.6f * size, 8 * size, 9.4f * size, 3 * size);
        pencil.Outline(colour.Line, [.. parts, knot]);
        foreach (SKPath part in parts) pencil.Tone(part, colour, 3);
        foreach (int side in new[] { -1, 1 })
            pencil.Brush(colour.Line.Fade(0.7f), 1.4f, Taper.End, at + new Vector2(side * 4, 0) * size, at + new Vector2(side * 9, -1.5f) * size, at + new Vector2(side * 13, -1) * size);
        pencil.Part(knot, colour, 2);
    }

    private void DrawTie(PageLine tie)
    {
        float end = tie.Number("to", 76);
        SKPath strip = Shape.Polygon(body.At(-3.5f, 18), body.At(3.5f, 18), body.At(7, end - 8), body.At(0, end), body.At(-7, end - 8));
        SKPath knot = Shape.Polygon(body.At(-5.5f, 10), body.At(5.5f, 10), body.At(3.8f, 20), body.At(-3.8f, 20));
        pencil.Outline(tie.Main.Line, strip, knot);
        pencil.Tone(strip, tie.Main, 2.5f);
        if (tie.Colour("with") is { } second)
            pencil.Within(strip, () =>
            {
                for (float v = 26; v < end; v += 10) pencil.Stroke(Shape.Curve(body.At(-9, v + 6), body.At(9, v - 3)), second, 2.6f);
            });
        pencil.Part(knot, tie.Main, 1.8f);
    }

    private void DrawChain(PageLine chain)
    {
        float low = chain.Number("to", 46);
        pencil.Stroke(Shape.Curve(body.At(-build.Neck + 1, 5), body.At(-8, low * 0.62f), body.At(0, low), body.At(8, low * 0.62f), body.At(build.Neck - 1, 5)), chain.Main.Line, 2.5f);
        pencil.Stroke(Shape.Curve(body.At(-build.Neck + 1, 5), body.At(-8, low * 0.62f), body.At(0, low), body.At(8, low * 0.62f), body.At(build.Neck - 1, 5)), chain.Main, 1.4f);
        Vector2 at = body.At(0, low + 5);
        SKPath pendant = chain.Word("with") switch
        {
            "star" => Motifs.Star(at, 6.5f),
            "key" => Shape.Union(Shape.Oval(at.X, at.Y - 2, 4.5f, 4.5f), Shape.Box(at.X - 1.2f, at.Y, 2.4f, 13), Shape.Box(at.X, at.Y + 8, 4.6f, 2.2f)),
            "drop" => Motifs.Drop(at, 6.5f),
            "gear" => Motifs.Gear(at, 6.5f),
            _ => Shape.Oval(at.X, at.Y, 5, 5.8f),
        };
        pencil.Part(pendant, chain.Colour("gem") ?? chain.Main, 2);
    }

    private void DrawStrap(PageLine strap)
    {
        int side = strap.Has("left") ? -1 : 1;
        var band = new Ribbon([body.At(-side * (build.Neck + 15), 8), body.At(-side * 7, 52), body.At(side * (build.Waist - 2), 100), body.At(side * (build.Hips + 2), 118)], 4.6f, 4.6f);
        pencil.Part(band.Outline(), strap.Main, 2);
        pencil.Stroke(Shape.Curve(band.Strand(0, 1, 0.62f)), strap.Main.Line.Fade(0.4f), 0.8f, 3, 2.6f);
        Vector2 buckle = band.At(0.42f);
        pencil.Part(Shape.Box(buckle.X - 6, buckle.Y - 5, 12, 10, 2).Turned(SKMatrix.CreateRotationDegrees(side * 52, buckle.X, buckle.Y)), strap.Colour("buckle") ?? Tint.White, 1.5f);
        if (strap.Colour("bag") is not { } bag) return;

        Vector2 at = body.At(side * (build.Hips + 4), 128);
        SKPath pouch = Shape.Box(at.X - 21, at.Y - 14, 42, 34, 8);
        SKPath flap = Shape.Pieces([at + new Vector2(-22, -15), at + new Vector2(22, -15)], [at + new Vector2(22, -15), at + new Vector2(22, 0), at + new Vector2(0, 8), at + new Vector2(-22, 0), at + new Vector2(-22, -15)]);
        pencil.Part(pouch, bag.Shade, 4);
        pencil.Part(flap, bag, 4);
        pencil.Part(Shape.Oval(at.X, at.Y + 4, 3, 3), strap.Colour("buckle") ?? Tint.White, 1);
    }

    private void DrawHeadphonesOnNeck(PageLine phones)
    {
        var arc = new Ribbon([body.At(-build.Neck - 9, 15), body.At(-build.Neck - 7, -2), new Vector2(0, 50), body.At(build.Neck + 7, -2), body.At(build.Neck + 9, 15)], 3.2f, 3.2f);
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
