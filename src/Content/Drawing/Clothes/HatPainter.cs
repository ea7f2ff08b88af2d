/*
 * Places what the outfit lists for the head around a head that may be turned, nodding or seen from
 * the side. DrawBehind paints what must lie under the head, so it has to run before the head is
 * painted; Draw and DrawGlasses paint what lies over it, and DrawFromBehind serves a head seen
 * from the back. Nothing is kept between calls: each method reads the outfit anew, and an item
 * that is not listed is skipped. Nodding and DrawRibbon change the canvas matrix and put it back,
 * while WithinCrown clips things that go around the skull.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws what is worn on the head, in the head's own space: hats, headphones, goggles, bands, pins and glasses.</summary>
internal sealed partial class HatPainter(Pencil pencil, Head head, Outfit outfit, FacePainter face)
{
    private static readonly Tint Gold = Tint.Of("#f4c33c");
    private static readonly Tint Glass = Tint.Of("#bfe4f6");

    public void DrawBehind()
    {
        // This is the far part of the straw brim. It goes through Nodding like the hat itself, or
        // the two parts of the brim would come apart when the head nods.
        if (outfit.Find("hat") is { } hat && hat.Has("straw")) Nodding(() => pencil.Part(Shape.Oval(0, -30, 72, 17), hat.Main.Shade, 5));
        // Draw takes the ribbons without "back", so the two filters together paint each ribbon
        // once.
        foreach (PageLine bow in outfit.All("ribbon").Where(ribbon => ribbon.Has("back"))) DrawRibbon(
            bow, head.OnCrown(bow.Number("at", 0), bow.Number("height", 62), 1.06f));
    }

    public void DrawGlasses()
    {
        if (outfit.Find("glasses") is not { } glasses) return;
        Tint frame = glasses.Main;
        float width = glasses.Has("square") ? 12.6f : 13;
        Vector2 left = face.Eye(-1), right = face.Eye(1);
        foreach (int side in new[] { -1, 1 })
        {
            // From the side one eye is visible, the one on the side away from where the head
            // faces.
            if (head.IsFromSide && side == head.Side) continue;
            Vector2 at = side < 0 ? left : right;
            // A lens is foreshortened on the side the head turns to. With Turned at 0.5 that one
            // is 0.9 as wide, so a round lens goes from 13 to 11.7 each way.
            float narrow = head.IsFromSide ? 0.62f : side == head.Side ? 1 - 0.2f * head.Turned : 1;
            SKPath lens = glasses.Has("square") ? Shape.Box(
                at.X - width * narrow, at.Y - 9, width * narrow * 2, 20, 5) : Shape.Oval(at.X, at.Y + 1, width * narrow, 13);
            pencil.Fill(lens, Tint.White.Fade(0.1f));
            pencil.Within(lens, () => pencil.Fill(
                Shape.Polygon(at + new Vector2(2, -16), at + new Vector2(8, -16), at + new Vector2(-5, 16), at + new Vector2(-11, 16)),
                Tint.White.Fade(0.22f)));
            // The wider dark stroke goes first and the frame colour over it, which leaves a dark
            // edge of 0.6 on both sides.
            pencil.Stroke(lens, frame.Line, 2.9f);
            pencil.Stroke(lens, frame, 1.7f);
            // The arm to the ear is dropped on the far side once the head has turned by 0.4 or
            // more.
            if (side != head.Side || head.Turned < 0.4f)
                pencil.Stroke(Shape.Curve([new(at.X + side * width * narrow, at.Y - 2), new(head.IsFromSide ? side * 4 : side * 37, at.Y - 3)]), frame.Line, 1.8f);
        }
        if (head.IsFromSide)
        {
            Vector2 near = head.Side > 0 ? left : right;
            // The second lens is not drawn in this view, so the bridge is a short stub from the
            // front edge of the near one.
            pencil.Stroke(Shape.Curve([near + new Vector2(head.Side * width * 0.62f, -2), near + new Vector2(head.Side * 12.5f, -4)]), frame.Line, 2);
            return;
        }
        SKPath bridge = Shape.Curve(
            left + new Vector2(width, -1), (left + right) / 2 + new Vector2(head.Side * 1.5f * head.Turned, -4),
            right + new Vector2(-width * (head.Side > 0 ? 1 - 0.2f * head.Turned : 1), -1));
        pencil.Stroke(bridge, frame.Line, 2.7f);
        pencil.Stroke(bridge, frame, 1.5f);
    }

    public void Draw()
    {
        // The default of -45 must match the one in DrawPin, or a pin without "at" would be tested
        // in one place and drawn in another.
        foreach (PageLine pin in outfit.All("pin").Where(pin => head.IsInFront(pin.Number("at", -45)))) DrawPin(pin);
        foreach (PageLine ribbon in outfit.All("ribbon").Where(ribbon => !ribbon.Has("back"))) DrawRibbon(
            ribbon, head.OnCrown(ribbon.Number("at", 50), ribbon.Number("height", 44), 1.05f));
        if (outfit.Find("band") is { } band) DrawBand(band);
        // Goggles come before the hat, so a hat covers them where they meet. Both share one nod
        // and move as a piece.
        Nodding(() =>
        {
            if (outfit.Find("goggles") is { } goggles) DrawGoggles(goggles);
            if (outfit.Find("hat") is { } hat) DrawHat(hat);
        });
        // Painted after the hat, so the arc lies over it; DrawFromBehind has the opposite order.
        if (outfit.Find("headphones") is { } phones) DrawHeadphones(phones);
        // A head that looks straight ahead gives zero here and shows no earring. Otherwise one is
        // drawn, at the lobe the face painter reports.
        if (outfit.Find("earrings") is { } earrings && head.Side * head.Turned != 0)
        {
            Vector2 at = face.Lobe + new Vector2(0, 2.5f);
            // The ring is an oval with a smaller one cut out, so what lies behind it shows through
            // the hole. With both words present, "star" wins over "ring".
            pencil.Part(
                earrings.Has("star") ? Motifs.Star(at, 4) : earrings.Has("ring") ? Shape.Oval(at.X, at.Y + 2, 4, 5).Op(Shape.Oval(at.X, at.Y + 2, 2.2f, 3.2f), SKPathOp.Difference) : Motifs.Drop(at, 4),
                earrings.Main, 1);
        }
    }

    /// <summary>Neither a badge nor a peak shows there.</summary>
    public void DrawFromBehind()
    {
        if (outfit.Find("band") is { } band) DrawBand(band);
        if (outfit.Find("headphones") is { } phones) DrawHeadphones(phones);
        // The two words are changed on what is passed to DrawHat, whose methods then skip the
        // badge and, for cap and kepi, the front peak.
        if (outfit.Find("hat") is { } hat) DrawHat(hat.Without("badge").With("behind"));
    }

    /// <summary>A lifted head shows the brim from below and less of the crown, a bowed one more of it.</summary>
    private void Nodding(Action draw)
    {
        const float Brim = -26, Crown = -70;
        // The brim moves with the brow; from the side it turns with the head.
        float lift = 31 * MathF.Sin(head.Nod * MathF.PI / 180), tall = head.IsFromSide ? 1 : 1 - lift * 0.8f / (Brim - Crown);
        pencil.Canvas.Save();
        // The turn is about (0, -9), the same point from which WithinCrown enlarges the skull.
        if (head.IsFromSide) pencil.Canvas.RotateDegrees(-head.Nod * head.Side, 0, -9);
        else
        {
            // Points meet these steps in reverse: moved so that the brim is at zero, squeezed,
            // then put back higher by lift. With Nod at 10, lift is about 5.4 and tall about 0.9,
            // so the brim rises by 5.4 and the crown's top at -70 by only 1.1.
            pencil.Canvas.Translate(0, Brim - lift);
            pencil.Canvas.Scale(1, tall);
            pencil.Canvas.Translate(0, -Brim);
        }
        draw();
        pencil.Canvas.Restore();
    }

    private void DrawBand(PageLine band)
    {
        var points = new Vector2[15];
        // The points cover 210 degrees in steps of 15, with the middle one at -head.Turn. The
        // height falls off towards the ends: with the default it is 50 in the middle, about 41 at
        // i = 3 and 20 at both ends.
        for (int i = 0; i < points.Length; i++) points[i] = head.OnSkull(
            -105 - head.Turn + i * 15, band.Number("height", 50) - 30 * MathF.Pow(MathF.Abs(i - 7) / 7f, 2.2f), 1.05f);
        float width = band.Number("width", 4);
        // Seen from the side it is narrow.
        SKPath strip = new Ribbon(points, (t, _) => width * MathF.Pow(4 * t * (1 - t), 0.75f)).Outline();
        // The clip uses the same 1.05 as the points above; a smaller one would cut into the band.
        WithinCrown(1.05f, () => pencil.Part(strip, band.Main, 2));
        if (band.Colour("with") is { } second)
        {
            // Dots go on points 3 to 11, leaving out three at each end, where the band is thin.
            foreach (Vector2 at in points[3..^3]) pencil.Dot(at, 1.5f, second);
        }
    }

    /// <summary>What lies around the head ends where that turns away.</summary>
    private void WithinCrown(float size, Action draw) => pencil.Within(HairPainter.Dome.Turned(SKMatrix.CreateScale(size, size, 0, -9)), draw);

    private void DrawHeadphones(PageLine phones)
    {
        if (head.IsFromSide)
        {
            // One pad on the near ear, and the arc runs up from it.
            float ear = -head.Side * 6;
            // The arc starts at y = 6, inside the pad that is painted over it, so its lower end
            // stays hidden.
            WithinCrown(1.045f, () => pencil.Part(new Ribbon([new(ear, 6), new(ear * 1.2f, -24), new(ear * 0.8f, -66)], 4.8f, 4).Outline(), phones.Main, 3));
            pencil.Part(Shape.Oval(ear, 10, 13.5f, 15.5f), phones.Main, 3.5f);
            pencil.Part(Shape.Oval(ear, 10, 8.5f, 10.5f), phones.Colour("pads") ?? phones.Main.Shade, 2);
            return;
        }
        float lean = head.Side * head.Turned * 3;
        // The ends stay fixed at the ears while the top moves by the full lean and the shoulders
        // by 0.3 of it, so the arc bends and keeps its hold on the pads.
        var arc = new Ribbon(
            [
                new(-43, 0), new(-46.5f, -14), new(-41 + lean * 0.3f, -33), new(-24 + lean, -51.5f), new(lean, -58.5f), new(24 + lean, -51.5f),
                new(41 + lean * 0.3f, -33), new(46.5f, -14), new(43, 0),
            ], 4.6f, 4.6f);
        pencil.Part(arc.Outline(), phones.Main, 3);
        pencil.Stroke(Shape.Curve(arc.Strand(0.25f, 0.75f, 0.1f)), phones.Colour("pads") ?? phones.Main.Shade, 2.4f);
        foreach (int side in new[] { -1, 1 })
        {
            // Past a quarter turn the far pad is seen edge on: 8 wide where the near one is 16.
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
        // The strap's ends stay at the sides of the head while its middle moves with the lenses.
        var strap = new Ribbon([new(-44, -28), new(-22 + lean, -38), new(lean, -40), new(22 + lean, -38), new(44, -28)], 4, 4);
        WithinCrown(1.06f, () => pencil.Part(strap.Outline(), goggles.Main, 2));
        foreach (int side in new[] { -1, 1 })
        {
            if (head.IsFromSide && side == head.Side) continue;
            Vector2 at = head.IsFromSide ? new(head.Side * 33, -37) : new(side * 14.5f + lean, -39.5f);
            float narrow = head.IsFromSide ? 0.55f : 1;
            pencil.Part(Shape.Oval(at.X, at.Y, 13 * narrow, 11.5f), goggles.Colour("rim") ?? Gold, 2.5f);
            // In front view narrow is 1 and the lens is centred in its rim. From the side it moves
            // 1.8 towards the front, so the rim shows thicker behind it.
            SKPath lens = Shape.Oval(at.X + (1 - narrow) * 4 * head.Side, at.Y, 9.3f * narrow, 8);
            pencil.Part(lens, goggles.Colour("glass") ?? Glass, 3);
            pencil.Within(lens, () => pencil.Fill(
                Shape.Polygon(at + new Vector2(1, -9), at + new Vector2(5, -9), at + new Vector2(-3, 9), at + new Vector2(-7, 9)),
                Tint.White.Fade(0.7f)));
        }
    }

    private void DrawRibbon(PageLine ribbon, Vector2 at)
    {
        float size = ribbon.Number("size", 1);
        Tint colour = ribbon.Main;
        pencil.Canvas.Save();
        pencil.Canvas.Translate(at.X, at.Y);
        // The bow tilts with its distance from the middle: at x = 30 it turns 18 degrees
        // clockwise, at -30 as much the other way. Moving the canvas first makes it turn and scale
        // about its own knot.
        pencil.Canvas.RotateDegrees(at.X * 0.6f);
        pencil.Canvas.Scale(size);
        SKPath[] loops = [.. new[] { -1, 1 }.Select(side => Shape.Blob([
            new(0, -3), new(side * 11, -12), new(side * 21, -9), new(side * 22, 3), new(side * 17, 10), new(side * 8, 6)]))];
        // Both loops are outlined before either is filled, so the line of one does not cross the
        // cloth of the other. The knot then covers the place where they meet.
        pencil.Outline(colour.Line, loops);
        foreach (SKPath loop in loops) pencil.Tone(loop, colour, 3);
        foreach (int side in new[] { -1, 1 }) pencil.Brush(
            colour.Line.Fade(0.7f), 1.5f, Taper.End, [new(side * 4, 0), new(side * 10, -2), new(side * 15, -1)]);
        pencil.Part(Shape.Box(-4.5f, -5, 9, 10, 3.5f), colour, 2);
        pencil.Canvas.Restore();
    }

    private void DrawPin(PageLine pin)
    {
        Vector2 at = head.OnSkull(pin.Number("at", -45), pin.Number("height", 32), 1.04f);
        float size = pin.Number("size", 8);
        Tint colour = pin.Main;
        // A pin without a "shape" word matches no case and draws nothing, while an unknown word
        // throws.
        switch (pin.Word("shape"))
        {
            case "flower":
                pencil.Part(Motifs.Leaf(at + new Vector2(size * 0.9f, size * 0.5f), size * 0.9f, 30), Tint.Of("#58c08a"), 1.5f);
                pencil.Part(Motifs.Leaf(at + new Vector2(-size * 0.9f, size * 0.4f), size * 0.9f, 150), Tint.Of("#58c08a"), 1.5f);
                pencil.Part(Motifs.Flower(at, size), colour, 2);
                pencil.Dot(at, size * 0.3f, Gold);
                break;
            case "leaf":
                // Each leaf is pushed out along its own direction, so the three fan out around the
                // pin's place.
                foreach (float turn in new[] { -150f, -95, -40 }) pencil.Part(
                    Motifs.Leaf(at + Motifs.Way(turn) * size * 0.85f, size, turn), colour, 2);
                break;
            case "star": pencil.Part(Motifs.Star(at, size, 10), colour, 2); break;
            case "gear": pencil.Part(Motifs.Gear(at, size), colour, 2); break;
            case "heart": pencil.Part(Motifs.Heart(at, size * 0.85f), colour, 2); break;
            case "clips":
                // Two slanting bars, 4.5 apart. Each drops by 4 from left to right whatever the
                // size, so a larger pin gets longer and flatter bars.
                for (int i = 0; i < 2; i++) pencil.Part(
                    new Ribbon([at + new Vector2(-size, i * 4.5f - 2), at + new Vector2(size, i * 4.5f + 2)], 1.4f, 1.4f).Outline(),
                    colour, 0.7f);
                break;
            case "waves":
                pencil.Dot(at, size * 0.26f, colour.Line);
                pencil.Dot(at, size * 0.2f, colour);
                for (int i = 1; i <= 3; i++)
                {
                    // The radii grow evenly: at the default size of 8 they are about 3.4, 5.9 and
                    // 8.5.
                    SKPath arc = Shape.Arc(at, size * (0.1f + i * 0.32f), 150, 130);
                    pencil.Stroke(arc, colour.Line, 4.2f);
                    pencil.Stroke(arc, colour, 2.5f);
                }
                break;
            case { } other: throw new InvalidDataException($"There is no pin \"{other}\".");
        }
    }
}
