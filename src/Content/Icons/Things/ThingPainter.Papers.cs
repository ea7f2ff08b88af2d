/*
 * Paints icons of paper goods and of a few things such as a bottle, a thermos and a metronome, as
 * flat shapes stacked around the origin with y growing downwards. The methods return nothing: what
 * they leave is paint on the canvas behind the shared pencil, so the order of calls is the
 * stacking order and a later shape covers an earlier one. Parts that lean together are drawn
 * inside one Turned callback, in coordinates of that callback's own frame. Tickets and Lesson vary
 * their picture by an argument, while the others have one fixed picture.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Icons;

/// <summary>Notes, tickets and letters, prizes, and what refreshes.</summary>
internal sealed partial class ThingPainter
{
    private void Notes()
    {
        Turned(-9, 0, 0, () =>
        {
            Part(Shape.Polygon(new(-28, -38), new(20, -38), new(30, -27), new(28, 38), new(-30, 36)), Paper, 4);
            Part(Shape.Polygon(new(20, -38), new(30, -27), new(19, -26)), Paper.Shade, 1);
            // The four lines sit at y -20, -7, 6 and 19, and their right ends draw in from x 16 to
            // 12, 8 and 4, which leaves room for the red arrow.
            for (int i = 0; i < 4; i++) pencil.Stroke(Shape.Curve(new(-20, -20 + i * 13), new(-4, -22 + i * 13), new(16 - i * 4, -20 + i * 13)), Navy.Fade(0.7f), 3);
            Line(Red, 3.4f, new(22, 22), new(10, 4), new(20, -10));
            pencil.Fill(Shape.Polygon(new(24, -18), new(27, -5), new(13, -9)), Red);
        });
        Turned(40, 24, 24, () =>
        {
            Part(Shape.Box(-5, -26, 10, 36, 2), Gold, 2);
            Part(Shape.Polygon(new(-5, 10), new(5, 10), new(0, 20)), Paper, 1);
        });
    }

    private void Score()
    {
        // Multiplying x by -1 or 1 mirrors the page about the spine at x 0, so a change to one
        // page reaches both.
        foreach (int side in new[] { -1, 1 })
        {
            Part(Shape.Pieces([new(0, -24), new(side * 20, -33), new(side * 42, -27)], [new(side * 42, 27), new(side * 20, 22), new(0, 32)]), Paper, 3);
            for (int row = 0; row < 3; row++)
            {
                for (int i = 0; i < 3; i++) pencil.Stroke(Shape.Curve(new(side * 5, -14 + row * 15 + i * 3), new(side * 20, -21 + row * 15 + i * 3), new(side * 37, -18 + row * 15 + i * 3)), Navy.Fade(0.45f), 0.9f);
                // Adding 3 keeps the index from going negative: row 0 on the left page would give
                // -1, and the remainder of -1 in C# is -1, outside the array. With it the left
                // page runs Violet, Rose, Mint and the right page Mint, Violet, Rose.
                pencil.Fill(Motifs.NoteHead(new Vector2(side * (14 + row * 7), -17 + row * 15), 4.6f), new[] { Rose, Mint, Violet }[(row + side + 3) % 3]);
            }
        }
        Line(Rose, 4, new(8, -28), new(10, 10), new(7, 42));
    }

    /// <summary>A record looks out of its sleeve.</summary>
    private void SongCard()
    {
        // Comes before the sleeve, which then covers its left side: the record reaches from x -10
        // to 44 and the sleeve, before its tilt, only to 26.
        Part(Shape.Oval(17, 0, 27, 27), Navy, 3);
        pencil.Stroke(Shape.Oval(17, 0, 20, 20), Navy.Light, 1.4f);
        pencil.Stroke(Shape.Oval(17, 0, 14, 14), Navy.Light, 1.4f);
        Turned(-5, -8, 0, () =>
        {
            Part(Shape.Box(-30, -34, 56, 68, 5), Gold, 5);
            Part(Shape.Oval(-2, -6, 19, 19), Tint.Of("#fff4c8"), 2);
            Part(Motifs.NoteHead(new Vector2(-7, 2), 6.5f), Rose, 2);
            Line(Rose, 3, new(-1.5f, 0), new(-1.5f, -18), new(7, -14));
            for (int i = 0; i < 2; i++) pencil.Stroke(Shape.Curve(new(-20, 19 + i * 7), new(16 - i * 10, 19 + i * 7)), Navy.Fade(0.6f), 2.4f);
        });
    }

    private void Kite()
    {
        // The tail goes first so that the kite covers its upper end.
        Line(Rose, 3, new(-8, 18), new(-20, 28), new(-8, 36), new(-24, 44));
        Turned(18, 6, -8, () =>
        {
            Part(Shape.Polygon(new(0, -36), new(27, -8), new(0, 34), new(-27, -8)), Sky, 4);
            pencil.Fill(Shape.Polygon(new(0, -36), new(27, -8), new(0, -8)), Tint.White.Fade(0.8f));
            pencil.Fill(Shape.Polygon(new(0, -8), new(0, 34), new(-27, -8)), Tint.White.Fade(0.8f));
        });
        // These are two of the bends in the tail above, so the stars must move along with its
        // points.
        foreach ((float x, float y) in new[] { (-20f, 28f), (-8, 36) }) Part(Motifs.Star(new Vector2(x, y), 6), Gold, 1.5f);
    }

    /// <summary>One, two or three that are fanned out, the last with a seal.</summary>
    private void Tickets(int count, Tint colour)
    {
        // Runs backwards so that ticket 0, in the pure colour, is painted last and lies on top.
        // The tickets behind it get 30% more white per step. A count of 0 draws nothing.
        for (int i = count - 1; i >= 0; i--)
        {
            Tint paper = i == 0 ? colour : colour.Mix(Tint.White, 0.3f * i);
            // The last term turns the whole fan back as it grows: one ticket stands at -16, two at
            // -20 and -3, three at -24, -7 and 10.
            Turned(-16 + i * 17 - (count - 1) * 4, i * 3, -i * 5 + 4, () =>
            {
                // The ovals are centred on the short edges at x -41 and 41, so half of each bites
                // into the box and leaves a round notch of radius 7.
                SKPath ticket = Shape.Box(-41, -20, 82, 40, 6).Op(Shape.Oval(-41, 0, 7, 7), SKPathOp.Difference).Op(Shape.Oval(41, 0, 7, 7), SKPathOp.Difference);
                Part(ticket, paper, 4);
                pencil.Stroke(Shape.Curve(new(20, -16), new(20, 16)), Tint.White, 2.4f, 4, 4);
                // A ticket shows as many notes as there are tickets. Three stand at x -22, -8 and
                // 6, left of the dashed tear line at 20, so a fourth would touch it.
                for (int note = 0; note < count; note++) pencil.Fill(Motifs.NoteHead(new Vector2(-22 + note * 14, 2 - note * 4), 6.5f), Tint.White);
            });
        }
        // Drawn after the loop and outside Turned, so the seal lies over the fan and stays
        // upright.
        if (count == 3) Part(Shape.Scallops(28, 26, 12, 12, 9, 0.12f), Red, 2.5f);
    }

    /// <summary>A card on a string, with a mouth that sings for each pupil.</summary>
    private void Lesson(int pupils)
    {
        Tint colour = pupils == 1 ? Violet : Tint.Of("#e48ad8");
        Line(Navy, 2, new(0, -26), new(-12, -44), new(10, -46), new(0, -26));
        Turned(pupils == 1 ? -5 : 6, 0, 4, () =>
        {
            Part(Shape.Box(-29, -36, 58, 74, 8), colour, 5);
            Part(Shape.Oval(0, -28, 4, 4), Paper, 1);
            Part(Shape.Box(-22, -18, 44, 36, 5), Paper, 3);
            for (int i = 0; i < pupils; i++)
            {
                // One mouth is centred and larger, two stand at x -10 and 10. The spacing is meant
                // for one or two pupils: a third would land at 30, beyond the paper panel, which
                // ends at 22.
                float x = pupils == 1 ? 0 : -10 + i * 20;
                Part(Shape.Oval(x, 0, pupils == 1 ? 9 : 7, pupils == 1 ? 12 : 10), Tint.Of("#a8304e"), 1);
                pencil.Fill(Shape.Oval(x, 6, pupils == 1 ? 5.5f : 4, 3.6f), Rose);
            }
            for (int i = 0; i < 2; i++) pencil.Stroke(Shape.Curve(new(-16, 25 + i * 6), new(16 - i * 10, 25 + i * 6)), Tint.White.Fade(0.85f), 2.6f);
        });
    }

    private void Diploma() => Turned(-24, 0, 0, () =>
    {
        Part(Shape.Box(-40, -15, 80, 30, 13), Paper, 6);
        Part(Shape.Oval(-37, 0, 6, 14), Paper.Shade, 2);
        pencil.Stroke(Shape.Oval(-37, 0, 2.6f, 7), Paper.Line, 1.6f);
        Part(Shape.Box(-7, -18, 14, 36, 2), Violet, 3);
        foreach (int side in new[] { -1, 1 }) Part(Shape.Polygon(new(0, 8), new(side * 13, 34), new(side * 4, 31), new(0, 38)), Violet, 2);
        // Covers the place where both ribbon tails meet the band, so it has to follow them.
        Part(Shape.Scallops(0, 2, 13, 13, 10, 0.12f), Gold, 3);
        pencil.Fill(Motifs.Star(new Vector2(0, 2), 7), Tint.White);
    });

    private void Fizz() => Turned(12, 0, 0, () =>
    {
        SKPath bottle = Shape.Pieces(
            [new(-8, -30), new(-8, -16), new(-19, 0), new(-19, 34)], [new(-19, 34), new(-14, 42), new(14, 42), new(19, 34)], [new(19, 34), new(19, 0), new(8, -16), new(8, -30)], [new(8, -30), new(-8, -30)]);
        Part(bottle, Tint.Of("#ffbe4a"), 6);
        pencil.Within(bottle, () =>
        {
            // The box is wider than the bottle and relies on Within to trim it to the outline. Its
            // lower edge at y -10 becomes the level of the drink, with pale glass above.
            pencil.Fill(Shape.Box(-30, -40, 60, 30), Tint.Of("#e4f6ee").Fade(0.9f));
            foreach ((float x, float y, float size) in new[] { (-9f, 30f, 3f), (5, 34, 2), (10, 4, 2.6f), (-6, 0, 2), (2, -4, 2.8f) }) pencil.Dot(new Vector2(x, y), size, Tint.White.Fade(0.8f));
        });
        Part(Shape.Box(-20, 10, 40, 17, 2), Paper, 2);
        pencil.Fill(Motifs.Star(new Vector2(0, 18), 7), Red);
        Part(Shape.Box(-10, -40, 20, 12, 3), Red, 3);
        Shine(-12, 0, 2.6f, 9);
    });

    private void Thermos()
    {
        Part(Shape.Box(-34, -22, 34, 64, 8), Red, 6);
        Part(Shape.Box(-34, -6, 34, 12), Paper, 2);
        Part(Shape.Box(-30, -42, 26, 22, 6), Steel, 4);
        SKPath handle = Shape.Oval(33, 25, 8, 9);
        // The handle is stroked twice along one path, 6 wide in the line colour and then 3.4 in
        // steel, which leaves a rim of 1.3 on both sides. The cup follows and hides the inner part
        // of the ring.
        pencil.Stroke(handle, Steel.Line, 6);
        pencil.Stroke(handle, Steel, 3.4f);
        Part(Shape.Pieces([new(5, 8), new(35, 8)], [new(32, 36), new(27, 42), new(13, 42), new(8, 36)]), Steel, 4);
        Part(Shape.Oval(20, 8, 15, 4.6f), Tint.Of("#a8623a"), 1);
        foreach (float x in new[] { 13f, 25 }) pencil.Brush(Violet.Fade(0.7f), 5, Taper.Both, new(x, 0), new(x + 6, -10), new(x - 4, -20), new(x + 3, -32));
    }

    private void Welcome()
    {
        // The envelope is built from back to front: its inside, the card, then the front with a V
        // cut into its top edge, through which the card shows. Drawn in another order the card
        // would lie outside.
        Part(Shape.Box(-38, -10, 76, 48, 6), Rose.Shade, 3);
        Turned(-7, 0, -8, () =>
        {
            Part(Shape.Box(-29, -32, 58, 44, 5), Paper, 3);
            pencil.Fill(Motifs.Heart(new Vector2(0, -15), 11), Rose);
        });
        Part(Shape.Polygon(new(-38, -6), new(0, 22), new(38, -6), new(38, 38), new(-38, 38)), Tint.Of("#ff9cc0"), 4);
        Line(Tint.Of("#ffc4da"), 2, new(-36, 36), new(-8, 16));
        Line(Tint.Of("#ffc4da"), 2, new(36, 36), new(8, 16));
    }

    /// <summary>One ticket, with the picture to which it lets in.</summary>
    private void GalleryTicket() => Turned(-10, 0, 0, () =>
    {
        SKPath strip = Shape.Box(-44, -26, 88, 52, 6).Op(Shape.Oval(-44, 0, 7, 7), SKPathOp.Difference).Op(Shape.Oval(44, 0, 7, 7), SKPathOp.Difference);
        Part(strip, Gold, 4);
        Part(Shape.Box(-23, -17, 46, 34, 3), Tint.White, 3);
        Part(Shape.Box(-18, -12, 36, 24, 2), Violet, 1);
        pencil.Fill(Shape.Oval(7, -4, 5, 5), Tint.Of("#ffdf8a"));
        // The outer corners are the lower corners of the violet picture, so the hills stand
        // exactly on its bottom edge.
        pencil.Fill(Shape.Polygon(new(-18, 12), new(-7, -1), new(2, 7), new(8, 3), new(18, 12)), Rose);
    });

    private void Stamp()
    {
        Part(Shape.Oval(4, 36, 40, 8), Tint.Of("#ffb8cf"), 1);
        Part(Shape.Box(-30, 14, 60, 18, 4), Rose, 4);
        Part(Shape.Box(-27, 6, 54, 12, 3), Wood.Light, 3);
        Part(Shape.Pieces([new(-9, 8), new(-6, -8), new(-14, -22)], [new(14, -22), new(6, -8), new(9, 8)]), Wood, 4);
        // The stamp is stacked from the pad upwards. This knob reaches down to y -10 and so covers
        // the top of the neck at -22.
        Part(Shape.Oval(0, -26, 19, 16), Wood, 5);
        Shine(-7, -33, 6, 3);
    }

    private void Metronome()
    {
        Part(Shape.Polygon(new(-13, -40), new(13, -40), new(31, 38), new(-31, 38)), Mint, 6);
        Part(Shape.Polygon(new(-8, -28), new(8, -28), new(18, 16), new(-18, 16)), Paper, 3);
        for (int i = 0; i < 4; i++) pencil.Stroke(Shape.Curve(new(-5, -18 + i * 9), new(5, -18 + i * 9)), Navy.Fade(0.6f), 1.8f);
        Part(Shape.Box(-34, 28, 68, 13, 4), Mint.Shade, 3);
        // The rod starts at the callback's own origin, so that point is the pivot, and the weight
        // leans with the rod because both share the frame.
        Turned(24, 0, 20, () =>
        {
            Line(Steel, 3, new(0, 0), new(0, -62));
            Part(Shape.Box(-8, -46, 16, 12, 3), Gold, 2);
        });
    }

    private void FanLetter() => Turned(-10, 0, 2, () =>
    {
        Part(Shape.Box(-40, -27, 80, 54, 6), Tint.Of("#fff0f4"), 4);
        Part(Shape.Pieces([new(-38, -26), new(0, 10), new(38, -26)], [new(38, -26), new(-38, -26)]), Tint.White, 2);
        // Comes after the flap to sit over its tip, as a seal.
        Part(Motifs.Heart(new Vector2(0, 3), 14), Rose, 3);
        foreach ((float x, float y) in new[] { (-27f, 14f), (26, 15) }) pencil.Fill(Motifs.Star(new Vector2(x, y), 6), Gold);
    });
}
