/*
 * Paints the objects that players set up in the town, from the fountain to the mast with flags.
 * The methods are independent of one another and keep no state between them; they paint around the
 * origin, with y growing downwards. Depth comes from the order of calls alone: supports, ropes and
 * glows go first, bodies next, and fittings that hide a joint last. Repeated parts come from loops
 * over a side of -1 or 1, an index or a small table, so moving a thing often means changing
 * several numbers that depend on each other.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Icons;

/// <summary>What players put up in the town.</summary>
internal sealed partial class ThingPainter
{
    private void Fountain()
    {
        // The jets rise from one point at (0, -26) and are mirrored by side. They precede the
        // column, whose top then covers their common start.
        foreach (int side in new[] { -1, 1 })
        {
            Line(Sky.Light, 4, new(0, -26), new(side * 14, -40), new(side * 26, -24), new(side * 30, 6));
            Line(Sky.Light, 3, new(0, -26), new(side * 7, -34), new(side * 13, -22), new(side * 15, -4));
        }
        Part(Shape.Pieces([new(-5, -28), new(-7, 14)], [new(7, 14), new(5, -28)]), Steel, 3);
        Part(Shape.Pieces([new(-20, -6), new(20, -6)], [new(20, -6), new(0, 7), new(-20, -6)]), Steel.Light, 3);
        Part(Shape.Box(-43, 12, 86, 17, 6), Steel, 4);
        Part(Shape.Oval(0, 13, 39, 6), Sky, 2);
        // The planks are 7 high but only 5 apart, so each overlaps the one before by 2 and no gap
        // shows.
        for (int i = 0; i < 3; i++) Part(Shape.Box(-46, 27 + i * 5, 92, 7, 2), Wood, 2);
    }

    private void Bell()
    {
        Line(Wood, 7, new(-30, -40), new(0, -43), new(30, -40));
        Line(Tint.Of("#e8d8b4"), 3, new(0, 30), new(2, 40), new(-2, 48));
        // Rope and clapper precede the bell, whose body then hides their upper ends and leaves the
        // lower ones hanging out.
        Part(Shape.Oval(0, 27, 8, 8), Navy, 2);
        Part(Shape.Pieces([new(-34, 26), new(-22, 10), new(-19, -14), new(0, -34), new(19, -14), new(22, 10), new(34, 26)], [new(34, 26), new(0, 32), new(-34, 26)]), Gold, 7);
        pencil.Stroke(Shape.Curve(new(-24, 14), new(0, 19), new(24, 14)), Gold.Shade, 3);
        Part(Shape.Oval(0, -35, 6, 5), Gold.Shade, 1);
        Shine(-11, -8, 3.5f, 10);
    }

    private void Fern()
    {
        Tint pot = Tint.Of("#5fb8d8");
        for (int i = 0; i < 7; i++)
        {
            // Seven fronds fan out around straight up at -90 degrees, from -168 for i 0 to -12 for
            // i 6. Even ones are longer, which lets them stand out from their neighbours.
            float turn = -90 + (i - 3) * 26;
            Vector2 root = new(0, 10), tip = root + Motifs.Way(turn) * (i % 2 == 0 ? 46 : 38);
            for (int leaf = 1; leaf < 6; leaf++)
            {
                // Dividing by 5.5 keeps the five pairs between 18% and 91% of the way, clear of
                // both root and tip.
                Vector2 at = Vector2.Lerp(root, tip, leaf / 5.5f);
                // The leaves shrink from 7.2 to 4 towards the tip and turn away from the stem by
                // the same angle on both sides.
                foreach (int side in new[] { -1, 1 }) Part(Motifs.Leaf(at + Motifs.Way(turn + side * 60) * 5, 8 - leaf * 0.8f, turn + side * 52), i % 2 == 0 ? Leaf : Leaf.Light, 1.5f);
            }
        }
        // The pot follows the fronds because they all start at (0, 10), inside its rim.
        Part(Shape.Polygon(new(-24, 8), new(24, 8), new(17, 42), new(-17, 42)), pot, 5);
        Part(Shape.Box(-27, 4, 54, 10, 3), pot.Light, 3);
        // It sings.
        foreach (int side in new[] { -1, 1 }) pencil.Stroke(Shape.Arc(new Vector2(side * 8, 23), 3.4f, 190, 160), Navy, 2.2f);
        pencil.Fill(Shape.Oval(0, 32, 4, 5), Tint.Of("#8a2a3e"));
    }

    private void Amplifier()
    {
        Line(Navy, 4, new(-16, -30), new(-12, -42), new(12, -42), new(16, -30));
        Part(Shape.Box(-35, -31, 70, 72, 10), Tint.Of("#f2803a"), 6);
        Part(Shape.Box(-29, -24, 58, 15, 4), Paper, 2);
        // The knobs are centred in the paper strip, at x -20, -7, 6 and 19. The array has one
        // colour per pass, so a fifth knob needs a fifth colour or the index runs out of range.
        for (int i = 0; i < 4; i++) Part(Shape.Oval(-20 + i * 13, -16.5f, 4, 4), new[] { Mint, Gold, Violet, Navy }[i], 1);
        // The loudspeaker is three discs about one centre, painted from large to small because a
        // larger one would cover the rest.
        Part(Shape.Oval(0, 16, 21, 21), Navy, 4);
        Part(Shape.Oval(0, 16, 13, 13), Navy.Light, 3);
        Part(Shape.Oval(0, 16, 5, 5), Gold, 1);
    }

    /// <summary>It dreams of being a trumpet.</summary>
    private void BrassLamp()
    {
        pencil.Haze(new Vector2(16, -12), 36, 36, Tint.Of("#ffe9a0"));
        Part(Shape.Box(-29, 32, 38, 10, 4), Gold.Shade, 2);
        Line(Gold, 6, new(-10, 34), new(-10, -4), new(-6, -26), new(10, -32));
        // The three curves run end to start and return to (4, -38), which closes the horn.
        Part(Shape.Pieces([new(4, -38), new(14, -30), new(38, -16)], [new(38, -16), new(20, 6), new(-2, 8)], [new(-2, 8), new(6, -14), new(4, -38)]), Gold, 5);
        // The opening lies on the horn's edge from (38, -16) to (-2, 8): its centre is the
        // midpoint of the two and -31 degrees their slope. Change them together.
        Part(Shape.Oval(18, -4, 24, 8).Turned(SKMatrix.CreateRotationDegrees(-31, 18, -4)), Tint.Of("#fff3b8"), 2);
        for (int i = 0; i < 3; i++) Part(Shape.Box(-18, 4 + i * 9, 7, 5, 2), Paper, 1);
    }

    private void Clock()
    {
        Line(Gold, 4, new(0, -32), new(0, -40));
        Part(Shape.Union(Shape.Oval(-8, -42, 8, 5), Shape.Oval(8, -42, 8, 5)), Gold, 2);
        Part(Shape.Pieces([new(-34, 36), new(-34, -8), new(0, -36), new(34, -8), new(34, 36)], [new(34, 36), new(-34, 36)]), Violet, 6);
        Part(Shape.Oval(0, -2, 22, 22), Paper, 3);
        // Twelve dots at 30 degrees, with every third one larger for the quarters. They and both
        // hands use (0, -2), the centre of the dial.
        for (int i = 0; i < 12; i++) pencil.Dot(new Vector2(0, -2) + Motifs.Way(i * 30) * 17, i % 3 == 0 ? 2.2f : 1.1f, Navy);
        Line(Navy, 2, new(0, -14), new(0, -2));
        Line(Navy, 2, new(0, -2), new(9, 4));
        // The remainder is taken before the product, so the heights go 9, 7, 5 and again 9, 7, 5.
        for (int i = 0; i < 6; i++) Part(Shape.Box(-25 + i * 8.6f, 25, 6, 9 - i % 3 * 2, 1), Steel, 1);
        Part(Shape.Box(-40, 35, 80, 8, 3), Violet.Shade, 2);
    }

    private void Microphone()
    {
        Line(Steel, 5, new(0, 12), new(0, 36));
        Part(Shape.Oval(0, 38, 24, 6), Steel, 2);
        // A corner radius of 18 on a width of 36 makes the ends fully round. The path is kept
        // because it serves twice, as the glass and as the limit for what is drawn within.
        SKPath glass = Shape.Box(-18, -42, 36, 54, 18);
        Part(glass, Tint.Of("#b4f4ea"), 5);
        pencil.Within(glass, () =>
        {
            for (int i = 0; i < 5; i++) pencil.Stroke(Shape.Curve(new(-18, -32 + i * 8), new(0, -29 + i * 8), new(18, -32 + i * 8)), Mint.Fade(0.8f), 2);
            // Wider and deeper than the glass, so Within gives it the round bottom.
            pencil.Fill(Shape.Box(-20, 2, 40, 12), Mint);
        });
        Line(Steel, 4, new(-24, -14), new(-22, 10), new(0, 20), new(22, 10), new(24, -14));
        Shine(-9, -24, 3.4f, 10);
        Sparkle(24, -32, 9);
    }

    private void Stall()
    {
        // Subtracting 3, half the width of a post, centres the posts on x -34 and 34.
        foreach (int side in new[] { -1, 1 }) Part(Shape.Box(side * 34 - 3, -18, 6, 60, 2), Wood, 2);
        Part(Shape.Box(-38, 14, 76, 27, 4), Wood.Light, 4);
        foreach ((float x, Tint colour) in new[] { (-22f, Mint), (0, Gold), (22, Violet) })
        {
            foreach (int side in new[] { -1, 1 }) Part(Shape.Polygon(new(x, 3), new(x + side * 10, -4), new(x + side * 10, 10)), colour, 2);
            Part(Shape.Oval(x, 3, 3, 3.4f), colour.Light, 1);
        }
        // Six strips of 14 fill the awning from -42 to 42. They come last because they hang over
        // the tops of the posts.
        for (int i = 0; i < 6; i++) Part(Shape.Pieces([new(-42 + i * 14, -38), new(-28 + i * 14, -38)], [new(-28 + i * 14, -16), new(-35 + i * 14, -8), new(-42 + i * 14, -16)]), i % 2 == 0 ? Rose : Tint.White, 2.5f);
    }

    private void IceCart()
    {
        Line(Steel, 4, new(26, 6), new(42, -4));
        Part(Shape.Box(-34, 0, 62, 28, 7), Sky, 4);
        Part(Shape.Box(-34, 10, 62, 7), Tint.White, 1);
        foreach (float x in new[] { -18f, 12 })
        {
            Part(Shape.Oval(x, 31, 11, 11), Navy, 2);
            Part(Shape.Oval(x, 31, 5, 5), Gold, 1);
        }
        // Cone, two scoops, a third and the cherry go from the bottom up, each overlapping what
        // carries it.
        Part(Shape.Polygon(new(-14, -14), new(6, -14), new(-4, 8)), Tint.Of("#e8b070"), 2);
        Part(Shape.Oval(-11, -19, 10, 10), Tint.Of("#ffb8cc"), 3);
        Part(Shape.Oval(4, -20, 10, 10), Tint.Of("#c8f0d8"), 3);
        Part(Shape.Oval(-4, -32, 10, 10), Paper, 3);
        Part(Shape.Oval(-3, -43, 4, 4), Red, 1);
    }

    private void Parasol() => Turned(16, 0, 2, () =>
    {
        Line(Wood, 4, new(0, -30), new(0, 44));
        // Neighbouring panels meet at the hem: panel 0 ends at x 8.5, where panel 1 begins. The
        // test against 0 also holds for negative i, as -1 % 2 is -1 and so counts as odd.
        for (int i = -2; i <= 2; i++) Part(Shape.Pieces(
            [new(0, -40), new(i * 11 - 8, -28), new(i * 17 - 8.5f, -4)], [new(i * 17 - 8.5f, -4), new(i * 17, -9), new(i * 17 + 8.5f, -4)], [new(i * 17 + 8.5f, -4), new(i * 11 + 8, -28), new(0, -40)]), i % 2 == 0 ? Tint.White : Tint.Of("#d8ece8"), 2);
        Part(Shape.Oval(0, -42, 4, 4), Gold, 1);
        Part(Shape.Oval(0, 44, 5, 4), Gold, 1);
    });

    private void Balloons()
    {
        (float X, float Y, Tint Colour)[] balloons = [(-20, -14, Mint), (20, -10, Violet), (0, -24, Gold), (-10, 6, Rose), (13, 8, Sky)];
        // The strings have a loop of their own, so that none crosses a balloon painted before it.
        // They start under their balloon and gather at (0, 46).
        foreach ((float x, float y, _) in balloons) pencil.Stroke(Shape.Curve(new(x, y + 14), new(x * 0.5f, 28), new(0, 46)), Navy, 1.6f);
        // The table's order is the stacking order, so later balloons lie in front.
        foreach ((float x, float y, Tint colour) in balloons)
        {
            Part(Shape.Polygon(new(x - 4, y + 19), new(x, y + 13), new(x + 4, y + 19)), colour, 1);
            Part(Shape.Oval(x, y, 14, 17), colour, 4);
            Shine(x - 5, y - 7, 2.6f, 4.5f);
        }
    }

    private void FortuneBox()
    {
        Part(Shape.Box(-31, -30, 62, 71, 8), Violet, 5);
        Part(Shape.Pieces([new(-36, -28), new(-30, -40), new(0, -46), new(30, -40), new(36, -28)], [new(36, -28), new(-36, -28)]), Gold, 3);
        Part(Shape.Oval(0, -3, 20, 20), Tint.Of("#2f2a68"), 2);
        pencil.Haze(new Vector2(0, -3), 19, 19, Tint.Of("#c8a8ff"));
        Part(Motifs.Star(new Vector2(0, -3), 12), Gold, 2);
        Part(Shape.Box(-17, 24, 16, 5, 2), Navy, 1);
        Part(Shape.Box(4, 22, 20, 13, 3), Paper, 2);
    }

    private void Telescope()
    {
        // The cast gives the list its type, as foreach alone offers none. The legs spread from (0,
        // 4), a joint that the gold disc at the end covers.
        foreach (float foot in (float[])[-24, 22, 4]) Line(Wood, 5, new(0, 4), new(foot, 46));
        Turned(-24, 0, -6, () =>
        {
            // The sections of the tube overlap by 2 or 3 units along x, so no gap opens between
            // them.
            Part(Shape.Box(-40, -8, 20, 16, 3), Gold, 3);
            Part(Shape.Box(-22, -11, 30, 22, 3), Sky, 5);
            Part(Shape.Box(6, -14, 32, 28, 4), Red, 6);
            Part(Shape.Box(35, -17, 9, 34, 4), Gold, 4);
            Shine(20, -7, 9, 2.6f);
        });
        Part(Shape.Oval(0, 3, 7, 7), Gold, 2);
    }

    private void PotDrums()
    {
        (float X, float Y, float Width, Tint Colour)[] pots = [(-20, 6, 23, Red), (22, 8, 19, Sky), (2, 24, 27, Gold)];
        foreach ((float x, float y, float width, Tint colour) in pots)
        {
            // The bar sticks out 5 on both sides and precedes its pot, so only the ends stay
            // visible as handles.
            Line(colour.Shade, 4, new(x - width - 5, y - 2), new(x + width + 5, y - 2));
            Part(Shape.Box(x - width, y - 8, width * 2, 27, 8), colour, 5);
            Part(Shape.Oval(x, y - 8, width, 6), Steel.Light, 2);
        }
        Line(Wood, 4, new(-32, -42), new(-8, 2));
        Line(Wood, 4, new(34, -44), new(12, 4));
        // The beads sit at the lower ends of the two sticks above and have to move with them.
        foreach (float x in (float[])[-8, 12]) Part(Shape.Oval(x, 3, 5, 5), Paper, 1);
    }

    private void MessageMast()
    {
        Line(Wood, 5, new(0, -46), new(0, 46));
        Line(Wood, 4, new(-34, -30), new(34, -30));
        Part(Shape.Box(-14, 40, 28, 8, 3), Steel, 2);
        (float X, float Y, Tint Colour, Tint Mark)[] flags = [(-32, -26, Rose, Paper), (-32, -2, Gold, Sky), (10, -26, Mint, Paper), (10, -2, Navy, Gold)];
        // A table entry gives the flag's upper left corner. The cloth is about 23 wide and 21
        // high, which puts the mark near its middle.
        foreach ((float x, float y, Tint colour, Tint mark) in flags)
        {
            Part(Shape.Pieces([new(x, y), new(x + 12, y + 3), new(x + 23, y)], [new(x + 23, y), new(x + 21, y + 18)], [new(x + 21, y + 18), new(x + 11, y + 21), new(x + 1, y + 18)]), colour, 3);
            pencil.Dot(new Vector2(x + 11, y + 10), 4.5f, mark);
        }
        Part(Shape.Oval(0, -46, 5, 5), Gold, 1);
    }
}
