/*
 * Paints a single held thing by name at a fist's position. Draw saves the canvas, moves its origin
 * to the grip, turns it, calls the matching painter and restores the canvas. The painters
 * therefore use fixed coordinates with the fist at (0, 0) and y growing downwards, and may shift
 * or mirror the canvas without undoing it. The colours here serve the painters throughout the
 * class, and voice tints the parts that belong to the holder.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws things that hands hold; each passes through the fist at its own origin.</summary>
internal sealed partial class PropPainter(Pencil pencil)
{
    private static readonly Tint Gold = Tint.Of("#f4c33c");
    private static readonly Tint Navy = Tint.Of("#3d4678");
    private static readonly Tint Wood = Tint.Of("#b9743c");
    private static readonly Tint Paper = Tint.Of("#fff8ec");
    private static readonly Tint Steel = Tint.Of("#b9c4da");

    /// <summary>From the hands on a swing down to its board.</summary>
    public const float SwingRope = 112;

    /// <summary>Where a held thing burns, seen from the fist; null if it does not.</summary>
    public static Vector2? FlameOf(string? thing) => thing switch
    {
        "lantern" => new Vector2(0, 42),
        "pole" => new Vector2(0, -158),
        _ => null,
    };

    /// <param name="degrees">Turns the thing about the fist, clockwise.</param>
    /// <param name="voice">The colour of whoever holds it.</param>
    public void Draw(string thing, Vector2 grip, float degrees, int side, Tint voice)
    {
        SKCanvas canvas = pencil.Canvas;
        canvas.Save();
        // Moving before turning makes the grip the centre of the turn. At 90 degrees a point at
        // (0, -10) on the thing lands 10 to the right of the grip. In the other order the grip
        // itself would swing about the canvas origin.
        canvas.Translate(grip.X, grip.Y);
        canvas.RotateDegrees(degrees);
        switch (thing)
        {
            case "lantern": Lantern(); break;
            case "microphone": Microphone(voice); break;
            case "letter": Letter(side, voice); break;
            case "watch": Watch(); break;
            case "pole": Pole(); break;
            case "can": WateringCan(side, voice); break;
            case "cup": Cup(voice); break;
            case "book": Book(voice); break;
            case "flower": Flower(voice); break;
            case "wrench": Wrench(); break;
            case "umbrella": Umbrella(voice); break;
            case "trumpet": Trumpet(side); break;
            case "flag": Flag(side, voice); break;
            case "camera": Camera(side, voice); break;
            // One call paints one stick, so a pair takes a call for each hand.
            case "sticks": Stick(); break;
            case "baton": Baton(); break;
            case "compass": Compass(side); break;
            case "pot": Pot(); break;
            case "jar": Jar(voice); break;
            case "parcel": Parcel(); break;
            case "plane": Plane(voice); break;
            case "pen": Pen(voice); break;
            case "ladle": Ladle(); break;
            case "needle": Needle(voice); break;
            case "clock": FeltClock(voice); break;
            case "bird": Bird(voice); break;
            case "rope": Rope(SwingRope); break;
            case "line": Rope(420); break;
            case "spyglass": Spyglass(side); break;
            case "record": Record(voice); break;
            // A new thing needs a case here, even when it is held by two hands but has no painter
            // of its own in PairPropPainter, whose default branch ends up in this switch.
            default: throw new InvalidDataException($"There is no thing \"{thing}\".");
        }
        // This also drops whatever shift or mirroring the painter added, so the next drawing
        // starts from the caller's canvas.
        canvas.Restore();
    }

    private void Letter(int side, Tint voice)
    {
        // Held by its edge.
        pencil.Canvas.Translate(-22 * side, 15);
        // After the shift, side 1 puts the sheet at -44 to 0 across and -15 to 16 down, so the
        // fist holds the middle of its right edge. Side -1 puts it on the other side of the fist.
        SKPath sheet = Shape.Box(-22, -30, 44, 31, 2);
        pencil.Part(sheet, Paper, 3);
        pencil.Stroke(Shape.Polygon([new(-22, -30), new(0, -12), new(22, -30)]), Paper.Line.Fade(0.7f), 1);
        // The seal sits at the tip of the flap, (0, -12), and covers the point where its lines
        // meet.
        pencil.Part(Shape.Oval(0, -13, 4, 4), voice, 1);
    }

    private void Watch()
    {
        // The chain starts in the fist and the watch hangs from it. The knob, from 28 to 34,
        // bridges the chain's end at 30 and the case's top at 32.
        pencil.Stroke(Shape.Curve([new(0, -1), new(1, 16), new(0, 30)]), Gold.Line, 3.4f);
        pencil.Stroke(Shape.Curve([new(0, -1), new(1, 16), new(0, 30)]), Gold, 2, 3, 2.4f);
        pencil.Part(Shape.Box(-3, 28, 6, 6, 2), Gold, 1);
        pencil.Part(Shape.Oval(0, 47, 15, 15), Gold, 3);
        pencil.Part(Shape.Oval(0, 47, 11.4f, 11.4f), Paper, 2);
        // Twelve dots lie 30 degrees apart; those at 0, 90, 180 and 270 are larger to mark the
        // quarters.
        for (int i = 0; i < 12; i++) pencil.Dot(new Vector2(0, 47) + Motifs.Way(i * 30) * 9, i % 3 == 0 ? 1 : 0.55f, Navy);
        // A single stroke through the centre (0, 47) makes both hands.
        pencil.Stroke(Shape.Curve([new(0, 40), new(0, 47), new(5, 49)]), Navy, 1.4f);
    }

    private void Cup(Tint voice)
    {
        SKPath cup = Shape.Pieces(
            [new(-12, -16), new(12, -16)], [new(12, -16), new(11, 4), new(6, 9)], [new(6, 9), new(-6, 9)],
            [new(-6, 9), new(-11, 4), new(-12, -16)]);
        pencil.Part(cup, Paper, 3);
        // The band is 40 wide, more than the cup, so that Within can trim it to the slanting
        // sides.
        pencil.Within(cup, () => pencil.Tone(Shape.Box(-20, -8, 40, 6), voice, 2));
        pencil.Part(Shape.Oval(0, -16, 12, 3.2f), Tint.Of("#7a4a30"), 1);
        foreach (float x in new[] { -4f, 4 }) pencil.Brush(
            Tint.White.Fade(0.6f), 1.8f, Taper.Both, [new(x, -21), new(x + 2, -25), new(x - 1.5f, -30), new(x + 1.5f, -35)]);
    }

    /// <summary>Whoever reads shows us the cover; above it the pages stand out.</summary>
    private void Book(Tint voice)
    {
        // half mirrors the page block to left and right. Its outer corners at -29 rise above the
        // cover's -27, and the cover, painted next, hides the rest.
        foreach (int half in new[] { -1, 1 }) pencil.Part(
            Shape.Pieces([new(0, -22), new(half * 13, -31), new(half * 28, -29)], [new(half * 28, -29), new(half * 28, -18)], [new(half * 28, -18), new(0, -14)]), Paper, 2);
        SKPath cover = Shape.Polygon([new(-30, -27), new(0, -22), new(30, -27), new(30, 12), new(0, 17), new(-30, 12)]);
        pencil.Part(cover, voice.Shade, 4);
        pencil.Within(cover, () =>
        {
            // The spine strip runs past the cover at both ends and relies on Within to cut it to
            // the folded edge.
            pencil.Fill(Shape.Polygon([new(-3, -24), new(3, -24), new(3, 20), new(-3, 20)]), voice.Shade.Shade);
            pencil.Stroke(Shape.Polygon([new(6, -20), new(26, -23.5f), new(26, 8), new(6, 11.5f)]), voice.Light.Fade(0.8f), 1.1f);
        });
        pencil.Fill(Motifs.Star(new Vector2(16, -6), 6), Gold);
    }

    private void Flower(Tint voice)
    {
        var green = Tint.Of("#4fb57c");
        // The wide darker stroke under the narrow one leaves a rim of 0.75 on either side. The
        // blossom comes later and covers the stem's upper end.
        pencil.Stroke(Shape.Curve([new(1, 22), new(-1, 0), new(2, -28)]), green.Line, 3.8f);
        pencil.Stroke(Shape.Curve([new(1, 22), new(-1, 0), new(2, -28)]), green, 2.3f);
        pencil.Part(Motifs.Leaf(new Vector2(9, -15), 9, -30), green, 2);
        pencil.Part(Motifs.Leaf(new Vector2(-9, -19), 8, -150), green, 2);
        pencil.Part(Motifs.Flower(new Vector2(2, -34), 14), voice, 3);
        pencil.Part(Shape.Oval(2, -34, 4, 4), Gold, 1.2f);
    }

    private void Umbrella(Tint voice)
    {
        pencil.Part(Shape.Tube(new Vector2(0, 16), new Vector2(0, -172), 2, 2), Wood, 1.5f);
        pencil.Stroke(Shape.Curve([new(0, 14), new(1, 24), new(8, 26), new(11, 18)]), Wood.Line, 5.6f);
        pencil.Stroke(Shape.Curve([new(0, 14), new(1, 24), new(8, 26), new(11, 18)]), Wood, 3.6f);
        // From here on the roof has its own origin, 68 above the fist: its rim at -68 lies at -136
        // from the fist and its top at -194. Shaft and handle must be painted before this shift.
        // The shaft ends at -172, behind the roof.
        pencil.Canvas.Translate(0, -68);
        // One arch runs over the top, then four scallops lead back between 86, 54, 18, -18, -54
        // and -86. The ribs below start at the inner four of these, so change them together.
        SKPath roof = Shape.Pieces(
            [new(-86, -68), new(-66, -103), new(0, -126), new(66, -103), new(86, -68)],
            [new(86, -68), new(71, -76), new(54, -68)], [new(54, -68), new(36, -78), new(18, -68)], [
                new(18, -68), new(0, -77), new(-18, -68)], [new(-18, -68), new(-36, -78), new(-54, -68)], [
                    new(-54, -68), new(-71, -76), new(-86, -68)]);
        pencil.Part(roof, voice, 8);
        pencil.Within(roof, () =>
        {
            foreach (float x in new[] { -54f, -18, 18, 54 }) pencil.Stroke(
                Shape.Curve([new(x, -66), new(x * 0.75f, -98), new(0, -126)]), voice.Line.Fade(0.7f), 1.4f);
            pencil.Fill(Shape.Pieces([new(-18, -66), new(-13, -98), new(0, -127), new(13, -98), new(18, -66)]), voice.Light.Fade(0.55f));
        });
        pencil.Part(Shape.Tube(new Vector2(0, -126), new Vector2(0, -133), 2, 1.3f), Gold, 1);
    }

    private void Flag(int side, Tint voice)
    {
        // Mirroring lets the cloth fly to the side that is asked for, while the shaft stays on the
        // fist's axis.
        pencil.Canvas.Scale(side, 1);
        pencil.Part(Shape.Tube(new Vector2(0, 22), new Vector2(0, -70), 2, 2), Wood, 1.5f);
        SKPath cloth = Shape.Pieces(
            [new(1, -69), new(20, -75), new(40, -66), new(60, -70)], [new(60, -70), new(58, -32)],
            [new(58, -32), new(40, -29), new(20, -37), new(1, -31)]);
        pencil.Part(cloth, voice, 5);
        // The stripe goes from 0 to 62, slightly past the cloth at both ends, so no gap is left at
        // its edges once Within trims it.
        pencil.Within(cloth, () => pencil.Fill(
            Shape.Pieces([new(0, -56), new(20, -62), new(40, -53), new(62, -57)], [new(62, -45), new(40, -41), new(20, -50), new(0, -44)]),
            Paper));
    }

    private void Pot()
    {
        var green = Tint.Of("#4fb57c");
        // The order stacks the leaves: the low outer ones first, the upright one at -90 last and
        // in front. The pot is painted afterwards and covers their lower ends.
        foreach (float turn in new[] { -150f, -30, -120, -60, -90 }) pencil.Part(
            Motifs.Leaf(new Vector2(0, -10) + Motifs.Way(turn) * 17, 17, turn), green, 3);
        foreach (Vector2 at in new Vector2[] { new(-12, -33), new(14, -29) })
        {
            pencil.Part(Motifs.Flower(at, 7), Tint.Of("#ffc1dc"), 1.5f);
            pencil.Dot(at, 2, Gold);
        }
        SKPath pot = Shape.Polygon([new(-18, -10), new(18, -10), new(14, 15), new(-14, 15)]);
        pencil.Part(pot, Tint.Of("#d9764a"), 4);
        pencil.Part(Shape.Box(-20, -14, 40, 8, 2), Tint.Of("#e58a5c"), 2.5f);
    }

    private void Plane(Tint voice)
    {
        SKPath far = Shape.Polygon([new(34, -22), new(-24, -30), new(-10, -9)]), near = Shape.Polygon([
            new(34, -22), new(-28, -6), new(-12, -4)]);
        // The paper goes from back to front: far wing, fold, near wing. The three shapes share the
        // nose at (34, -22).
        pencil.Part(far, Paper, 3);
        pencil.Part(Shape.Polygon([new(34, -22), new(-12, -4), new(-4, 7)]), Paper.Shade, 1);
        pencil.Part(near, Paper, 3);
        pencil.Stroke(Shape.Curve([new(-19, -8), new(6, -14)]), voice, 2.6f);
    }

    private void Pen(Tint voice)
    {
        // With s = 0.9t + 0.02 the width is 8 times (4s(1 - s)) to the power 0.7. It is about 1.4
        // at the start, 8 just past the middle and 3.4 at the end. Because s stays between 0.02
        // and 0.92, the base is positive and neither end shrinks to nothing.
        pencil.Part(new Ribbon([new(2, 6), new(8, -18), new(22, -42)], (t, _) => 8 * MathF.Pow(
            4 * (t * 0.9f + 0.02f) * (1 - t * 0.9f - 0.02f), 0.7f)).Outline(), voice.Light, 3);
        // The shaft starts at (-5, 20), below the feather's own start at (2, 6), so its writing
        // end sticks out.
        pencil.Stroke(Shape.Curve([new(-5, 20), new(4, -4), new(20, -38)]), voice.Line, 1.6f);
    }

    /// <summary>A wind-up bird on the back of the hand.</summary>
    private void Bird(Tint voice)
    {
        // Lifting by 17 brings the lowest point of the body outline, y = 8, to 9 above the fist's
        // centre.
        pencil.Canvas.Translate(0, -17);
        pencil.Part(Shape.Polygon([new(-12, -6), new(-34, -16), new(-30, 0)]), voice.Shade, 2);
        pencil.Part(Shape.Blob([new(-17, -4), new(-4, -16), new(10, -17), new(16, -6), new(8, 8), new(-8, 8)]), voice, 4);
        pencil.Part(Shape.Oval(13, -17, 9.4f, 9), voice, 3);
        pencil.Part(Shape.Polygon([new(21, -20), new(30, -16), new(21, -13)]), Gold, 1);
        pencil.Part(Motifs.Leaf(new Vector2(-5, -5), 12, 160), voice.Light, 2);
        pencil.Dot(new Vector2(15, -19), 1.7f, Navy);
        pencil.Stroke(Shape.Curve([new(-4, -15), new(-6, -25)]), Gold.Line, 3);
        // The two ovals overlap by 1, and their union gives the winding key one outline.
        pencil.Part(Shape.Union(Shape.Oval(-11, -27, 5, 4), Shape.Oval(-2, -28, 5, 4)), Gold, 1);
    }
}
