/*
 * Paints three song pictures that look upwards: a lift below the moon, a bouquet of aerials and a
 * ring of pylons. Each public method sets sky and light first, then the large shapes, and leaves a
 * lift, flower or pylon to a private helper. Several shapes meet only because their numbers agree,
 * such as ropes and moon or wires and insulators, so these have to be changed together. Nothing is
 * kept between calls.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Songs that look up.</summary>
internal static class SkyJackets
{
    /// <summary>Lift number three leaves the ferry's mast for the moon.</summary>
    public static void Elevator(Sleeve sleeve)
    {
        sleeve.Sky("#1f1a58", "#40348c", "#7a62c4", "#d59ad4");
        // This is where the light for the riders stands; the moon's disc itself is centred 5 units
        // higher, at y = 15.
        var moon = new Vector2(50, 20);
        sleeve.Scene("night", scene => Sky.DrawStars(scene, 900, 170));
        sleeve.Glow(50, 20, 66, Tint.Of("#ffe9a0"), 0.8f);
        foreach (float halo in new[] { 42f, 35 }) sleeve.Disc(50, 15, halo, Tint.Of("#fff0b4").Fade(0.13f));
        sleeve.Disc(50, 15, 27, Tint.Of("#f2d98c"));
        // The lighter disc is shifted right and up and cut to the moon's outline, leaving a darker
        // sickle at the lower left. The craters use the same trick the other way round, with their
        // dark edge at the upper left.
        sleeve.Pencil.Within(Shape.Oval(50, 15, 27, 27), () =>
        {
            sleeve.Disc(53, 12.5f, 27, Tint.Of("#fff0b4"));
            foreach ((float x, float y, float size) in new[] { (36f, 9f, 4f), (62, 20, 6), (47, 27, 3), (67, 5, 2.6f), (41, 19, 2) })
            {
                sleeve.Disc(x, y, size, Tint.Of("#e2c574"));
                sleeve.Disc(x + size * 0.14f, y + size * 0.16f, size * 0.88f, Tint.Of("#f0dc98"));
            }
        });
        // At x = 34 and 66 the moon's edge lies near y = 36.7, so ropes that start at 36 touch it
        // without a gap. Clouds and lift are drawn later and hide parts of them.
        foreach (float x in new[] { 34f, 66 }) sleeve.Line(Tint.Of("#d8ccfa"), 1.2f, new(x, 36), new(x, 104));
        sleeve.Scene("night", scene =>
        {
            foreach ((float x, float y, float width) in new[] { (-130f, 700f, 360f), (740, 600, 360), (-250, 985, 430), (780, 960, 430) })
                Clouds.DrawOne(scene, new Vector2(x, y), width, 0.95f);
        });
        DrawLift(sleeve, moon);
    }

    private static void DrawLift(Sleeve sleeve, Vector2 moon)
    {
        // The cabin leaves a frame of 4 units around the pane at the top and sides but 9 below,
        // where the row of lamps at 89.6 finds room.
        SKPath pane = Shape.Box(27, 50, 46, 35, 5), cabin = Shape.Box(23, 46, 54, 48, 8);
        sleeve.Box(42, 42.6f, 16, 6, Tint.White.Shade, 2);
        sleeve.Fill(cabin.Moved(1.2f, 1.6f), Tint.Of("#2a2266").Fade(0.5f));
        sleeve.Fill(cabin, Tint.White.Shade);
        sleeve.Pencil.Within(cabin, () => sleeve.Fill(cabin.Moved(1.8f, -2.2f), Tint.White));
        sleeve.Fill(pane, Tint.Of("#5a48a8"));
        // Person resets the canvas's matrix, but that leaves a clip in force, so the riders still
        // end at the window. The pink frame is stroked afterwards to cover the cut edge.
        sleeve.Pencil.Within(pane, () =>
        {
            sleeve.Glow(50, 48, 40, Tint.Of("#ffe9a0"), 0.9f);
            sleeve.Person(3, "pose stand mood joy at 39 eyes 69 size 0.2 gaze 0.5 -1", "dusk", moon);
            sleeve.Person(4, "pose reach mood thrill mirrored at 61 eyes 73 size 0.19 gaze -0.3 -1", "dusk", moon);
        });
        sleeve.Pencil.Stroke(pane, Tint.Of("#ff5599"), 1.8f);
        sleeve.Fill(Shape.Polygon(new(60, 50), new(68, 50), new(52, 85), new(44, 85)), Tint.White.Fade(0.14f));
        for (int i = 0; i < 3; i++)
        {
            // The glow's x of 56 is the place of the third lamp, 44 + 2 * 6, and goes beneath its
            // disc.
            if (i == 2) sleeve.Glow(56, 89.6f, 6, Tint.Of("#ff5599"));
            sleeve.Disc(44 + i * 6, 89.6f, 1.6f, Tint.Of(i == 2 ? "#ff5599" : "#c8c0e4"));
        }
    }

    /// <summary>A bouquet that receives.</summary>
    public static void Bouquet(Sleeve sleeve)
    {
        sleeve.Sky("#07606f", "#12a39c", "#9af0d0");
        sleeve.Rays(50, 40, 16, Tint.White.Fade(0.07f));
        sleeve.Glow(50, 40, 60, Tint.Of("#d8fff0"), 0.7f);
        // Rings fade as they grow: the one of radius 72 has a strength of 0.12, the one of 12 has
        // 0.37.
        for (int i = 6; i > 0; i--) sleeve.Pencil.Stroke(Shape.Oval(50, 38, i * 12, i * 12), Tint.White.Fade(0.42f - i * 0.05f), 0.7f);
        sleeve.Person(21, "pose heart mood tender at 50 eyes 43 size 0.42 gaze 0 0.8", "day", new Vector2(80, 10));
        // Colours and heads are paired by index, so a head added without a colour makes the last
        // loop throw.
        Tint[] colours = [
            Tint.Of("#ff5599"), Tint.Of("#ffd23a"), Tint.Of("#fff4f8"), Tint.Of("#ff9a5c"), Tint.Of("#ff7fae"), Tint.Of("#ffe07a"),
            Tint.Of("#ff5599")];
        (float X, float Y, float Size)[] heads = [
            (10, 62, 8.5f), (24, 73, 9), (39, 81, 9), (50, 93, 10), (62, 81, 9), (77, 73, 9), (91, 62, 8.5f)];
        // The stems meet at y = 128, below the picture, so they fan out without showing where they
        // join. No head may lie on this point, or its direction could not be normalised.
        var foot = new Vector2(50, 128);
        Tint stem = Tint.Of("#0a5a5c"), leaf = Tint.Of("#1f8a72");
        foreach ((float x, float y, float size) in heads)
        {
            // For the head at (50, 93) the way is (0, -1), the way across is (1, 0) and the angle
            // is -90. An arc of 64 degrees that starts 32 before that angle is centred on the
            // stem's direction.
            Vector2 head = new(x, y), way = Vector2.Normalize(head - foot), across = new(-way.Y, way.X);
            float away = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
            // The hands in the middle stay clear.
            if (MathF.Abs(x - 50) > 20)
            {
                foreach (float ring in new[] { 1.3f, 1.65f }) sleeve.Pencil.Stroke(
                    Shape.Arc(head, size * ring, away - 32, 64), Tint.White.Fade(0.9f), 1.1f);
            }
            sleeve.Line(stem, 1.5f, foot, head);
            // Each stem is an aerial: its rungs grow shorter towards the flower.
            for (int rung = 1; rung < 4; rung++) sleeve.Line(
                stem, 1, head - way * (17 - rung * 4) - across * (6.4f - rung * 1.2f),
                head - way * (17 - rung * 4) + across * (6.4f - rung * 1.2f));
        }
        // The leaves turn from -150 to -30 degrees, and the fifth, at x = 50, has -90, the middle
        // of the fan.
        for (int i = 0; i < 9; i++) sleeve.Fill(
            Motifs.Leaf(new Vector2(6 + i * 11, 100), 13, -150 + i * 15), i % 2 == 0 ? leaf : leaf.Shade);
        // Flowers come last to cover the ends of the stems.
        for (int i = 0; i < heads.Length; i++) DrawAerialFlower(sleeve, new Vector2(heads[i].X, heads[i].Y), heads[i].Size, colours[i]);
    }

    private static void DrawAerialFlower(Sleeve sleeve, Vector2 at, float size, Tint colour)
    {
        sleeve.Fill(Motifs.Flower(at + new Vector2(-0.5f, 1), size), colour.Shade.Shade);
        sleeve.Fill(Motifs.Flower(at, size), colour);
        for (int i = 0; i < 5; i++) sleeve.Line(colour.Shade, 0.7f, at, at + Motifs.Way(i * 72 - 90) * size * 0.68f);
        sleeve.Disc(at.X, at.Y, size * 0.3f, Tint.Of("#5a2f4a"));
        sleeve.Disc(at.X + size * 0.07f, at.Y - size * 0.08f, size * 0.12f, Tint.Of("#ffe9a8"));
    }

    /// <summary>Two couriers race the evening along thirteen pylons.</summary>
    /// <summary>Thirteen pylons stand around two runners like the rays of a sun, and wires swing from one to the next.</summary>
    public static void Pylons(Sleeve sleeve)
    {
        // The count should stay odd: Pylons / 2 is then the index of a middle pylon, here 6, which
        // stands upright at -90 degrees. The others spread from -183 to 3.
        const int Pylons = 13;
        const float Foot = 35, Step = 15.5f;
        var middle = new Vector2(50, 78);
        sleeve.Sky("#3a1466", "#a3246e", "#f2545c", "#ffa04e", "#ffd877");
        for (int i = 0; i < Pylons; i++)
        {
            float from = Turn(i) - Step / 2;
            // Wedges are centred on the pylons with even numbers, so the bare sky shows at the odd
            // ones. A length of 130 reaches past the farthest corner, about 93 from the middle.
            if (i % 2 == 0) sleeve.Fill(Shape.Polygon(middle, middle + Motifs.Way(from) * 130, middle + Motifs.Way(from + Step) * 130), Tint.Of("#ffe08a").Fade(0.2f));
        }
        sleeve.Glow(middle.X, middle.Y, 62, Tint.Of("#ffe9a0"), 0.8f);
        Tint steel = Tint.Of("#2c1052");
        for (int i = 0; i < Pylons; i++)
        {
            foreach ((float height, float reach) in new[] { (20f, 6f), (26.5f, 4.2f) })
            {
                // The last pylon has no neighbour to hang a wire to.
                if (i + 1 == Pylons) break;
                // A wire leaves on the side facing the next pylon and arrives on that one's near
                // side, hence the negative reach. Its midpoint is drawn 5% towards the centre to
                // make it sag.
                Vector2 left = End(i, height, reach), right = End(i + 1, height, -reach);
                sleeve.Line(steel, 0.55f, left, Vector2.Lerp((left + right) / 2, middle, 0.05f), right);
            }
            SKCanvas canvas = sleeve.Pencil.Canvas;
            // The pylon is drawn at the origin, so the canvas is moved to the centre, turned, and
            // moved out by Foot. Save and Restore keep one pylon's turn from adding to the next.
            canvas.Save();
            canvas.Translate(middle.X, middle.Y);
            canvas.RotateDegrees(Turn(i) + 90);
            canvas.Translate(0, -Foot);
            DrawPylon(sleeve, steel);
            canvas.Restore();
        }
        // The disc's top is at 43, just where the middle pylon's foot stands (78 - 35); towards
        // the sides it covers the feet.
        sleeve.Disc(middle.X, middle.Y + 4, 39, Tint.Of("#ffdf7e"));
        sleeve.Disc(middle.X, middle.Y + 4, 34, Tint.Of("#fff0b4"));
        sleeve.Person(12, "pose hips mood proud turn 24 tilt -6 nod 6 wind 0.3 at 62.5 eyes 58 size 0.33", "golden", new Vector2(50, 40));
        sleeve.Person(10, "pose shout mirrored mood thrill turn -20 tilt 8 nod 8 wind -0.3 at 35 eyes 65 size 0.33", "golden", new Vector2(50, 40));

        float Turn(int pylon) => -90 + (pylon - Pylons / 2) * Step;

        // Gives a point in sleeve units at a height above a pylon's foot, moved sideways from its
        // axis; a positive aside points to the next pylon.
        Vector2 End(int pylon, float height, float aside)
        {
            Vector2 away = Motifs.Way(Turn(pylon)), across = new(-away.Y, away.X);
            return middle + away * (Foot + height) + across * aside;
        }
    }

    /// <summary>It stands on the origin and is 34 units high.</summary>
    private static void DrawPylon(Sleeve sleeve, Tint steel)
    {
        foreach (int side in new[] { -1, 1 }) sleeve.Line(steel, 1.1f, new(side * 4.6f, 0), new(side * 1.5f, -19), new(0, -34));
        for (int rung = 0; rung < 4; rung++)
        {
            // A brace ends 0.8 further in than it began, which is the width where the next starts:
            // 4.6, 3.8, 3, 2.2. The zigzag therefore joins up from one rung to the next.
            float low = rung * 5, wide = 4.6f - rung * 0.8f;
            foreach (int side in new[] { -1, 1 }) sleeve.Line(steel, 0.6f, new(side * wide, -low), new(-side * (wide - 0.8f), -low - 5));
        }
        foreach ((float height, float reach) in new[] { (21.5f, 6.4f), (28f, 4.6f) })
        {
            sleeve.Fill(Shape.Polygon(new(-reach, -height + 0.9f), new(0, -height - 1.4f), new(reach, -height + 0.9f)), steel);
            // The insulators land at 6 and 4.2 to the side, about 19.8 and 26.3 up. Pylons hangs
            // its wires from nearly the same values, so arms and wires must be changed together.
            foreach (int side in new[] { -1, 1 }) sleeve.Disc(side * (reach - 0.4f), -height + 1.7f, 0.75f, Tint.Of("#ffd877"));
        }
    }
}
