using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws what is worn on the head, in the head's own space: hats, headphones, goggles, bands, pins and glasses.</summary>
internal sealed class HatPainter(Pencil pencil, Head head, Outfit outfit, FacePainter face)
{
    private static readonly Tint Gold = Tint.Of("#f4c33c");
    private static readonly Tint Glass = Tint.Of("#bfe4f6");

    public void DrawBehind()
    {
        if (outfit.Find("hat") is { } hat && hat.Has("straw")) pencil.Part(Shape.Oval(0, -30, 72, 17), hat.Main.Shade, 5);
        foreach (PageLine bow in outfit.All("ribbon").Where(ribbon => ribbon.Has("back"))) DrawRibbon(bow, head.OnSkull(bow.Number("at", 0), bow.Number("height", 62), 1.06f));
    }

    public void DrawGlasses()
    {
        if (outfit.Find("glasses") is not { } glasses) return;
        Tint frame = glasses.Main;
        float width = glasses.Has("square") ? 12.6f : 13;
        Vector2 left = face.Eye(-1), right = face.Eye(1);
        foreach (int side in new[] { -1, 1 })
        {
            Vector2 at = side < 0 ? left : right;
            float narrow = side == head.Side ? 1 - 0.2f * head.Turned : 1;
            SKPath lens = glasses.Has("square") ? Shape.Box(at.X - width * narrow, at.Y - 9, width * narrow * 2, 20, 5) : Shape.Oval(at.X, at.Y + 1, width * narrow, 13);
            pencil.Fill(lens, Tint.White.Fade(0.1f));
            pencil.Within(lens, () => pencil.Fill(Shape.Polygon(at + new Vector2(2, -16), at + new Vector2(8, -16), at + new Vector2(-5, 16), at + new Vector2(-11, 16)), Tint.White.Fade(0.22f)));
            pencil.Stroke(lens, frame.Line, 2.9f);
            pencil.Stroke(lens, frame, 1.7f);
            if (side != head.Side || head.Turned < 0.4f)
                pencil.Stroke(Shape.Curve(new Vector2(at.X + side * width * narrow, at.Y - 2), new Vector2(side * 37, at.Y - 3)), frame.Line, 1.8f);
        }
        SKPath bridge = Shape.Curve(left + new Vector2(width, -1), (left + right) / 2 + new Vector2(head.Side * 1.5f * head.Turned, -4), right + new Vector2(-width * (head.Side > 0 ? 1 - 0.2f * head.Turned : 1), -1));
        pencil.Stroke(bridge, frame.Line, 2.7f);
        pencil.Stroke(bridge, frame, 1.5f);
    }

    public void Draw()
    {
        foreach (PageLine pin in outfit.All("pin")) DrawPin(pin);
        foreach (PageLine ribbon in outfit.All("ribbon").Where(ribbon => !ribbon.Has("back"))) DrawRibbon(ribbon, head.OnSkull(ribbon.Number("at", 50), ribbon.Number("height", 44), 1.05f));
        if (outfit.Find("band") is { } band) DrawBand(band);
        if (outfit.Find("goggles") is { } goggles) DrawGoggles(goggles);
        if (outfit.Find("headphones") is { } phones) DrawHeadphones(phones);
        if (outfit.Find("hat") is { } hat) DrawHat(hat);
        if (outfit.Find("earrings") is { } earrings && head.Side * head.Turned != 0)
        {
            var at = new Vector2(-head.Side * 34.5f, 23);
            pencil.Part(earrings.Has("star") ? Motifs.Star(at, 4) : earrings.Has("ring") ? Shape.Oval(at.X, at.Y + 2, 4, 5).Op(Shape.Oval(at.X, at.Y + 2, 2.2f, 3.2f), SKPathOp.Difference) : Motifs.Drop(at, 4), earrings.Main, 1);
        }
    }

    private void DrawHat(PageLine hat)
    {
        Tint colour = hat.Main;
        float lean = head.Side * head.Turned * 5;
        if (hat.Has("cap"))
        {
            SKPath crown = Shape.Blob(new Vector2(-50 + lean, -33), new Vector2(-49 + lean, -48), new Vector2(-30 + lean, -62), new Vector2(6 + lean, -68), new Vector2(38 + lean, -62), new Vector2(53 + lean, -47), new Vector2(50 + lean, -33), new Vector2(20 + lean, -26), new Vector2(-20 + lean, -26));
            pencil.Part(crown, colour, 7);
            pencil.Within(crown, () =>
            {
                foreach (float x in new[] { -26f, 0, 27 }) pencil.Brush(colour.Line.Fade(0.7f), 1.3f, Taper.End, new Vector2(x * 1.25f + lean, -28), new Vector2(x * 1.1f + lean, -48), new Vector2(5 + lean, -67));
            });
            SKPath band = Shape.Pieces([new(-43 + lean, -37), new(-20 + lean, -30), new(14 + lean, -30), new(44 + lean, -37)], [new(43 + lean, -26), new(14 + lean, -20), new(-18 + lean, -20), new(-42 + lean, -26)]);
            pencil.Part(band, hat.Colour("band") ?? colour.Shade, 2);
            SKPath peak = Shape.Blob(new Vector2(-33 + lean * 2.4f, -27), new Vector2(-10 + lean * 2.4f, -24), new Vector2(18 + lean * 2.4f, -24), new Vector2(36 + lean * 2.4f, -28), new Vector2(33 + lean * 2.6f, -18), new Vector2(6 + lean * 2.8f, -11.5f), new Vector2(-24 + lean * 2.6f, -16));
            pencil.Part(peak, hat.Colour("peak") ?? Tint.Of("#4a466e"), 3);
            pencil.Brush(Tint.White.Fade(0.4f), 2, Taper.Both, new Vector2(-18 + lean * 2.6f, -19), new Vector2(4 + lean * 2.6f, -16), new Vector2(24 + lean * 2.6f, -19));
            DrawBadge(hat, new Vector2(4 + lean * 1.6f, -43), 7.5f);
        }
        else if (hat.Has("sailor"))
        {
            SKPath top = Shape.Blob(new Vector2(-47 + lean, -46), new Vector2(-30 + lean, -60), new Vector2(4 + lean, -65), new Vector2(36 + lean, -60), new Vector2(49 + lean, -46), new Vector2(30 + lean, -38), new Vector2(-28 + lean, -38));
            pencil.Part(top, colour, 6);
            SKPath band = Shape.Blob(new Vector2(-44 + lean, -43), new Vector2(0 + lean, -36), new Vector2(45 + lean, -43), new Vector2(45 + lean, -30), new Vector2(0 + lean * 1.4f, -22.5f), new Vector2(-44 + lean, -30));
            pencil.Part(band, hat.Colour("band") ?? colour.Shade, 3);
            DrawBadge(hat, new Vector2(lean * 1.8f, -32), 6.5f);
        }
        else if (hat.Has("beret"))
        {
            int side = hat.Has("left") ? -1 : 1;
            SKPath top = Shape.Blob(new Vector2(-side * 43, -30), new Vector2(-side * 33, -50), new Vector2(0, -66), new Vector2(side * 40, -67), new Vector2(side * 61, -52), new Vector2(side * 53, -36), new Vector2(side * 30, -32), new Vector2(0, -35));
            pencil.Part(top, colour, 8);
            pencil.Brush(colour.Line, 3, Taper.End, new Vector2(side * 14, -65), new Vector2(side * 16, -71), new Vector2(side * 19, -75));
            pencil.Within(top, () => pencil.Brush(colour.Shade.Mix(colour.Line, 0.3f), 2.6f, Taper.Both, new Vector2(-side * 22, -42), new Vector2(side * 12, -46), new Vector2(side * 48, -44)));
            DrawBadge(hat, new Vector2(-side * 19, -44), 6);
        }
        else if (hat.Has("top"))
        {
            SKPath pipe = Shape.Pieces([new(-25 + lean, -44), new(-29 + lean, -66), new(-30 + lean, -92)], [new(-30 + lean, -92), new(0 + lean, -97), new(30 + lean, -92)], [new(30 + lean, -92), new(28 + lean, -66), new(25 + lean, -44)]);
            pencil.Part(pipe, colour, 7);
            pencil.Within(pipe, () => pencil.Tone(Shape.Box(-40 + lean, -62, 80, 12), hat.Colour("band") ?? colour.Light, 3));
            pencil.Part(Shape.Blob(new Vector2(-48 + lean, -50), new Vector2(0 + lean, -55), new Vector2(48 + lean, -50), new Vector2(42 + lean, -41), new Vector2(0 + lean, -36), new Vector2(-42 + lean, -41)), colour, 3);
            DrawBadge(hat, new Vector2(17 + lean, -58), 7);
        }
        else if (hat.Has("knit"))
        {
            SKPath cap = Shape.Blob(new Vector2(-45, -26), new Vector2(-44, -46), new Vector2(-26, -64), new Vector2(0, -70), new Vector2(26, -64), new Vector2(44, -46), new Vector2(45, -26), new Vector2(0, -30));
            pencil.Part(cap, colour, 7);
            pencil.Within(cap, () =>
            {
                for (int i = -4; i <= 4; i++) pencil.Brush(colour.Shade.Shade.Fade(0.7f), 1.6f, Taper.End, new Vector2(i * 10.5f, -30), new Vector2(i * 10, -50), new Vector2(i * 3, -70));
            });
            pencil.Part(Shape.Blob(new Vector2(-47, -37), new Vector2(0, -41), new Vector2(47, -37), new Vector2(46, -23), new Vector2(0, -26), new Vector2(-46, -23)), hat.Colour("band") ?? colour.Light, 3);
            pencil.Part(Shape.Scallops(0, -76, 11, 11, 11, 0.12f), hat.Colour("band") ?? colour.Light, 3);
        }
        else if (hat.Has("straw"))
        {
            SKPath top = Shape.Blob(new Vector2(-36, -36), new Vector2(-35, -60), new Vector2(-18, -73), new Vector2(18, -73), new Vector2(35, -60), new Vector2(36, -36), new Vector2(0, -31));
            pencil.Part(top, colour, 6);
            pencil.Within(top, () => pencil.Tone(Shape.Pieces([new(-44, -49), new(0, -44), new(44, -49)], [new(44, -36), new(0, -30), new(-44, -36)]), hat.Colour("band") ?? Tint.White, 3));
            SKPath brim = Shape.Pieces([new(-71, -30), new(-40, -40), new(0, -35), new(40, -40), new(71, -30)], [new(71, -30), new(44, -21), new(0, -22), new(-44, -21), new(-71, -30)]);
            pencil.Part(brim, colour, 3);
            pencil.Stroke(Shape.Curve(new Vector2(-62, -30), new Vector2(0, -27), new Vector2(62, -30)), colour.Shade, 1.2f);
            DrawBadge(hat, new Vector2(25, -42), 8);
        }
        else if (hat.Has("rain"))
        {
            SKPath top = Shape.Blob(new Vector2(-41, -30), new Vector2(-38, -54), new Vector2(-18, -68), new Vector2(14, -68), new Vector2(36, -54), new Vector2(41, -30), new Vector2(0, -34));
            pencil.Part(top, colour, 7);
            pencil.Within(top, () =>
            {
                foreach (float x in new[] { -22f, 2, 25 }) pencil.Brush(colour.Line.Fade(0.6f), 1.4f, Taper.End, new Vector2(x * 1.3f, -30), new Vector2(x * 1.15f, -52), new Vector2(x * 0.4f, -68));
            });
            // The brim is long behind, so that rain runs down the coat.
            int back = -head.Side;
            SKPath brim = Shape.Pieces(
                [new(back * 66, -4), new(back * 50, -27), new(back * 24, -39), new(0, -41), new(-back * 26, -39), new(-back * 52, -27)],
                [new(-back * 52, -27), new(-back * 30, -25), new(0, -26), new(back * 30, -18), new(back * 66, -4)]);
            pencil.Part(brim, colour, 4);
            pencil.Stroke(Shape.Curve(new Vector2(back * 56, -11), new Vector2(back * 26, -25), new Vector2(0, -31), new Vector2(-back * 44, -28)), colour.Shade, 1.3f);
        }
        else if (hat.Has("pill"))
        {
            SKPath drum = Shape.Pieces([new(-33 + lean, -44), new(-32 + lean, -72)], [new(-32 + lean, -72), new(0 + lean, -79), new(34 + lean, -74)], [new(34 + lean, -74), new(36 + lean, -46)], [new(36 + lean, -46), new(0 + lean, -37), new(-33 + lean, -44)]);
            pencil.Part(drum, colour, 6);
            pencil.Within(drum, () => pencil.Tone(Shape.Pieces([new(-50 + lean, -54), new(0 + lean, -47), new(50 + lean, -56)], [new(50 + lean, -40), new(0 + lean, -32), new(-50 + lean, -38)]), hat.Colour("band") ?? colour.Shade, 2));
            pencil.Part(Shape.Blob(new Vector2(-28 + lean * 2, -42), new Vector2(4 + lean * 2, -38), new Vector2(35 + lean * 2, -44), new Vector2(33 + lean * 2.4f, -34), new Vector2(6 + lean * 2.6f, -28), new Vector2(-22 + lean * 2.4f, -32)), hat.Colour("peak") ?? colour.Shade.Shade, 2.5f);
            DrawBadge(hat, new Vector2(3 + lean * 1.5f, -62), 7);
        }
        else if (hat.Has("night"))
        {
            int side = hat.Has("left") ? -1 : 1;
            SKPath tail = new Ribbon([new(-side * 4, -54), new(side * 22, -76), new(side * 55, -70), new(side * 74, -38), new(side * 72, -8)], (t, _) => float.Lerp(27, 4, MathF.Pow(t, 0.75f))).Outline();
            SKPath cap = Shape.Blob(new Vector2(-43, -30), new Vector2(-40, -52), new Vector2(-22, -68), new Vector2(6, -73), new Vector2(32, -62), new Vector2(43, -32), new Vector2(0, -33));
            pencil.Outline(colour.Line, tail, cap);
            pencil.Tone(cap, colour, 6);
            pencil.Tone(tail, colour, 5);
            SKPath whole = Shape.Union(tail, cap);
            Tint stripe = hat.Colour("with") ?? colour.Light;
            pencil.Within(whole, () =>
            {
                for (int i = 0; i < 5; i++) pencil.Stroke(Shape.Curve(new Vector2(side * (4 + i * 16), -88 + i * i * 3), new Vector2(side * (13 + i * 15), -60 + i * i * 3.4f), new Vector2(side * (4 + i * 12), -36 + i * i * 4)), stripe, 5);
            });
            pencil.Part(Shape.Blob(new Vector2(-45, -39), new Vector2(0, -43), new Vector2(45, -39), new Vector2(44, -26), new Vector2(0, -30), new Vector2(-44, -26)), stripe, 3);
            pencil.Part(Shape.Scallops(side * 72, 0, 10, 10, 10, 0.13f), stripe, 3);
        }
        else
        {
            throw new InvalidDataException($"There is no hat \"{hat.Text}\".");
        }
    }

    private void DrawBadge(PageLine hat, Vector2 at, float size)
    {
        if (hat.Word("badge") is not { } badge) return;
        Tint metal = hat.Colour("metal") ?? Gold;
        switch (badge)
        {
            case "flower":
                pencil.Part(Motifs.Flower(at, size * 1.2f), metal, 1.5f);
                pencil.Dot(at, size * 0.36f, Gold);
                break;
            case "feather":
                pencil.Part(new Ribbon([at, at + new Vector2(9, -16), at + new Vector2(24, -29)], (t, _) => 5.5f * MathF.Pow(4 * (t * 0.94f + 0.03f) * (1 - t * 0.94f - 0.03f), 0.6f)).Outline(), metal, 2);
                pencil.Stroke(Shape.Curve(at, at + new Vector2(9, -16), at + new Vector2(22, -27)), metal.Line, 0.9f);
                break;
            default:
                pencil.Part(Shape.Oval(at.X, at.Y, size, size), Tint.White, 1.5f);
                pencil.Fill(badge switch
                {
                    "arrow" => Shape.Polygon(at + new Vector2(-4.5f, -1.5f), at + new Vector2(0, -1.5f), at + new Vector2(0, -4.4f), at + new Vector2(5, 0), at + new Vector2(0, 4.4f), at + new Vector2(0, 1.5f), at + new Vector2(-4.5f, 1.5f)),
                    "gear" => Motifs.Gear(at, size * 0.72f),
                    "star" => Motifs.Star(at, size * 0.75f),
                    "anchor" => Anchor(at, size * 0.66f),
                    _ => Shape.Oval(at.X, at.Y, size * 0.55f, size * 0.55f),
                }, metal);
                break;
        }
    }

    private static SKPath Anchor(Vector2 at, float size) => Shape.Union(
        Shape.Box(at.X - size * 0.14f, at.Y - size, size * 0.28f, size * 1.9f),
        Shape.Box(at.X - size * 0.55f, at.Y - size * 0.6f, size * 1.1f, size * 0.26f),
        new Ribbon([at + new Vector2(-size * 0.85f, size * 0.15f), at + new Vector2(0, size * 0.95f), at + new Vector2(size * 0.85f, size * 0.15f)], size * 0.14f, size * 0.14f).Outline());

    private void DrawBand(PageLine band)
    {
        var points = new Vector2[15];
        for (int i = 0; i < points.Length; i++) points[i] = head.OnSkull(-105 - head.Turn + i * 15, band.Number("height", 50) - 30 * MathF.Pow(MathF.Abs(i - 7) / 7f, 2.2f), 1.05f);
        SKPath strip = new Ribbon(points, band.Number("width", 4), band.Number("width", 4)).Outline();
        // Its ends go round the head.
        pencil.Within(HairPainter.Dome.Turned(SKMatrix.CreateScale(1.05f, 1.05f, 0, -9)), () => pencil.Part(strip, band.Main, 2));
        if (band.Colour("with") is { } second)
        {
            foreach (Vector2 at in points[3..^3]) pencil.Dot(at, 1.5f, second);
        }
    }

    private void DrawHeadphones(PageLine phones)
    {
        float lean = head.Side * head.Turned * 3;
        var arc = new Ribbon([new(-43, -2), new(-46, -28), new(-30 + lean, -55), new(lean, -63), new(30 + lean, -55), new(46, -28), new(43, -2)], 4.6f, 4.6f);
        pencil.Part(arc.Outline(), phones.Main, 3);
        pencil.Stroke(Shape.Curve(arc.Strand(0.25f, 0.75f, 0.1f)), phones.Colour("pads") ?? phones.Main.Shade, 2.4f);
        foreach (int side in new[] { -1, 1 })
        {
            bool isFar = side == head.Side && head.Turned > 0.25f;
            float x = side * (isFar ? 41 : 42);
            SKPath pad = Shape.Box(x - (isFar ? 4 : 8), -5, isFar ? 8 : 16, 27, isFar ? 4 : 7.5f);
            pencil.Part(pad, phones.Main, 3.5f);
            pencil.Part(Shape.Box(x + side * (isFar ? 0 : 3) - 3, 0, isFar ? 5 : 9, 17, 3), phones.Colour("pads") ?? phones.Main.Shade, 2);
        }
    }

    private void DrawGoggles(PageLine goggles)
    {
        float lean = head.Side * head.Turned * 8;
        var strap = new Ribbon([new(-44, -28), new(-22 + lean, -38), new(lean, -40), new(22 + lean, -38), new(44, -28)], 4, 4);
        pencil.Part(strap.Outline(), goggles.Main, 2);
        foreach (int side in new[] { -1, 1 })
        {
            var at = new Vector2(side * 14.5f + lean, -39.5f);
            pencil.Part(Shape.Oval(at.X, at.Y, 13, 11.5f), goggles.Colour("rim") ?? Gold, 2.5f);
            SKPath lens = Shape.Oval(at.X, at.Y, 9.3f, 8);
            pencil.Part(lens, goggles.Colour("glass") ?? Glass, 3);
            pencil.Within(lens, () => pencil.Fill(Shape.Polygon(at + new Vector2(1, -9), at + new Vector2(5, -9), at + new Vector2(-3, 9), at + new Vector2(-7, 9)), Tint.White.Fade(0.7f)));
        }
    }

    private void DrawRibbon(PageLine ribbon, Vector2 at)
    {
        float size = ribbon.Number("size", 1);
        Tint colour = ribbon.Main;
        pencil.Canvas.Save();
        pencil.Canvas.Translate(at.X, at.Y);
        pencil.Canvas.RotateDegrees(at.X * 0.6f);
        pencil.Canvas.Scale(size);
        SKPath[] loops = [.. new[] { -1, 1 }.Select(side => Shape.Blob(new Vector2(0, -3), new Vector2(side * 11, -12), new Vector2(side * 21, -9), new Vector2(side * 22, 3), new Vector2(side * 17, 10), new Vector2(side * 8, 6)))];
        pencil.Outline(colour.Line, loops);
        foreach (SKPath loop in loops) pencil.Tone(loop, colour, 3);
        foreach (int side in new[] { -1, 1 }) pencil.Brush(colour.Line.Fade(0.7f), 1.5f, Taper.End, new Vector2(side * 4, 0), new Vector2(side * 10, -2), new Vector2(side * 15, -1));
        pencil.Part(Shape.Box(-4.5f, -5, 9, 10, 3.5f), colour, 2);
        pencil.Canvas.Restore();
    }

    private void DrawPin(PageLine pin)
    {
        Vector2 at = head.OnSkull(pin.Number("at", -45), pin.Number("height", 32), 1.04f);
        float size = pin.Number("size", 8);
        Tint colour = pin.Main;
        switch (pin.Word("shape"))
        {
            case "flower":
                pencil.Part(Motifs.Leaf(at + new Vector2(size * 0.9f, size * 0.5f), size * 0.9f, 30), Tint.Of("#58c08a"), 1.5f);
                pencil.Part(Motifs.Leaf(at + new Vector2(-size * 0.9f, size * 0.4f), size * 0.9f, 150), Tint.Of("#58c08a"), 1.5f);
                pencil.Part(Motifs.Flower(at, size), colour, 2);
                pencil.Dot(at, size * 0.3f, Gold);
                break;
            case "leaf":
                foreach (float turn in new[] { -150f, -95, -40 }) pencil.Part(Motifs.Leaf(at + Motifs.Way(turn) * size * 0.85f, size, turn), colour, 2);
                break;
            case "star": pencil.Part(Motifs.Star(at, size, 10), colour, 2); break;
            case "gear": pencil.Part(Motifs.Gear(at, size), colour, 2); break;
            case "heart": pencil.Part(Motifs.Heart(at, size * 0.85f), colour, 2); break;
            case "clips":
                for (int i = 0; i < 2; i++) pencil.Part(new Ribbon([at + new Vector2(-size, i * 4.5f - 2), at + new Vector2(size, i * 4.5f + 2)], 1.4f, 1.4f).Outline(), colour, 0.7f);
                break;
            case "waves":
                pencil.Dot(at, size * 0.26f, colour.Line);
                pencil.Dot(at, size * 0.2f, colour);
                for (int i = 1; i <= 3; i++)
                {
                    SKPath arc = Shape.Arc(at, size * (0.1f + i * 0.32f), 150, 130);
                    pencil.Stroke(arc, colour.Line, 4.2f);
                    pencil.Stroke(arc, colour, 2.5f);
                }
                break;
            case { } other: throw new InvalidDataException($"There is no pin \"{other}\".");
        }
    }
}
