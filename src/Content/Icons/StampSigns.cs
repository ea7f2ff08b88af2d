/*
 * Draws the shapes of stamps by the names used in the table of acts. DrawBehind puts a large sign
 * around the origin, and DrawWith scatters small things around a head whose mark is the origin.
 * Callers must move and scale the canvas beforehand; here all places are fixed numbers, with
 * negative y upwards. Nothing is random, so the repeated runs for a white rim match exactly. An
 * unknown name throws.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Icons;

/// <summary>The bold shapes of stamps: one behind the head, on a square of 100 units, and small ones around it, in the head's own.</summary>
internal static class StampSigns
{
    private static readonly Tint Gold = Tint.Of("#ffcf4a"), Tear = Tint.Of("#6ac4f6"), Navy = Tint.Of("#3d3a78"), Rose = Tint.Of("#ff6ba0");

    public static void DrawBehind(Pencil pencil, string sign, Tint colour)
    {
        // The paler tint is for the inner shape; the gap between both shapes shows as a band of
        // the full colour.
        Tint soft = colour.Mix(Tint.White, 0.42f);
        switch (sign)
        {
            case "burst": Two(Motifs.Star(default, 48, 8, 12, 0.72f), Motifs.Star(default, 37, 8, 12, 0.72f)); break;
            case "spikes": Two(Motifs.Star(default, 49, 4, 16, 0.56f), Motifs.Star(default, 36, 4, 16, 0.6f)); break;
            case "heart": Two(Motifs.Heart(default, 44), Motifs.Heart(default, 33)); break;
            case "flower": Two(Motifs.Flower(default, 47, 7), Motifs.Flower(default, 36, 7)); break;
            case "cloud": Two(Shape.Scallops(0, 0, 42, 33, 9, 0.16f), Shape.Scallops(0, 0, 33, 25, 9, 0.16f)); break;
            case "drop": Two(Motifs.Drop(new Vector2(0, 4), 52), Motifs.Drop(new Vector2(0, 6), 40)); break;
            case "seal":
                Two(Shape.Scallops(0, 0, 43, 43, 18, 0.06f), Shape.Oval(0, 0, 36, 36));
                // The white ring at radius 40 runs between the inner oval at 36 and the scalloped
                // edge, and has to come after both fills.
                pencil.Stroke(Shape.Oval(0, 0, 40, 40), Tint.White, 1.6f, 3, 3);
                break;
            case "gear": Two(Motifs.Gear(default, 49, 10), Shape.Oval(0, 0, 35, 35)); break;
            case "rings":
                // From large to small, since each disc covers the middle of the one before: radii
                // 46.8, 31.2 and 15.6, the second one white.
                for (int i = 3; i > 0; i--) pencil.Fill(Shape.Oval(0, 0, i * 15.6f, i * 15.6f), i % 2 == 0 ? Tint.White : colour.Mix(Tint.White, i * 0.1f));
                break;
            case "moon":
                // A disc of 39, shifted to the upper left, is cut out of the disc of 46. The pale
                // crescent remains at the lower right, and the stars sit in the hollow.
                Two(Shape.Oval(0, 0, 46, 46), Shape.Oval(0, 0, 46, 46).Op(Shape.Oval(-14, -7, 39, 39), SKPathOp.Difference));
                foreach ((float x, float y) in new[] { (-30f, -18f), (-24, 20), (-8, -34) }) pencil.Fill(Motifs.Star(new Vector2(x, y), 5), Gold);
                break;
            case "rays":
                // Nine rays, 40 degrees apart and 20 wide, so rays and gaps are equal. The middle
                // point of the outer edge lies at 47 instead of 46 to follow the round rim. They
                // are joined because Two takes a single inner path.
                Two(Shape.Oval(0, 0, 47, 47), Shape.Union(Enumerable.Range(0, 9).Select(i => Shape.Polygon(default, Motifs.Way(i * 40) * 46, Motifs.Way(i * 40 + 10) * 47, Motifs.Way(i * 40 + 20) * 46))));
                break;
            case "arrow": Two(Shape.Polygon(new(0, -49), new(46, 0), new(24, 0), new(24, 42), new(-24, 42), new(-24, 0), new(-46, 0)), Shape.Polygon(new(0, -36), new(28, -6), new(15, -6), new(15, 34), new(-15, 34), new(-15, -6), new(-28, -6))); break;
            case "letter":
                // The inner shape is the flap, with its point at y 6, just below the middle of the
                // envelope.
                Two(Shape.Box(-46, -34, 92, 68, 7), Shape.Polygon(new(-42, -31), new(42, -31), new(0, 6)));
                break;
            default: throw new InvalidDataException($"There is no sign \"{sign}\" for stamps.");
        }

        // The outer shape must be filled first, or it would hide the inner one.
        void Two(SKPath outer, SKPath inner)
        {
            pencil.Fill(outer, colour);
            pencil.Fill(inner, soft);
        }
    }

    /// <summary>
    /// Unlike a sign, the thing may be "", which draws nothing. Only the notes use the person's
    /// colour; the others have colours of their own.
    /// </summary>
    public static void DrawWith(Pencil pencil, string thing, Tint colour)
    {
        switch (thing)
        {
            case "": break;
            case "tears":
                foreach (int side in new[] { -1, 1 })
                {
                    // The side mirrors both place and angle, and each drop turns about its own
                    // place, so it leans without wandering off.
                    Part(Motifs.Drop(new Vector2(side * 41, 18), 11).Turned(SKMatrix.CreateRotationDegrees(side * -38, side * 41, 18)), Tear);
                    Part(Motifs.Drop(new Vector2(side * 54, 4), 7).Turned(SKMatrix.CreateRotationDegrees(side * -52, side * 54, 4)), Tear);
                }
                break;
            case "sweat":
                Part(Motifs.Drop(new Vector2(45, -24), 13).Turned(SKMatrix.CreateRotationDegrees(14, 45, -24)), Tear);
                Part(Motifs.Drop(new Vector2(54, 2), 8), Tear);
                break;
            case "hearts": Around((at, size) => Part(Motifs.Heart(at, size), Rose)); break;
            // The place also serves as the angle, so that the four stars are not all turned alike.
            // The leaves do the same.
            case "stars": Around((at, size) => Part(Motifs.Star(at, size * 1.25f, at.X), Gold)); break;
            case "notes":
                Around((at, size) =>
                {
                    // The stem goes first so that the head covers its foot. At size 10 it stands 8
                    // to the right and is 21 high.
                    pencil.Stroke(Shape.Curve(at + new Vector2(size * 0.8f, 0), at + new Vector2(size * 0.8f, -size * 2.1f)), Navy, 3);
                    Part(Motifs.NoteHead(at, size), colour);
                });
                break;
            case "leaves": Around((at, size) => Part(Motifs.Leaf(at, size * 1.3f, -60 + at.X), Tint.Of("#5cc47e"))); break;
            // The corners are drawn for size 9 and scaled from there around the spot.
            case "bolts": Around((at, size) => Part(Shape.Polygon(at + new Vector2(2, -12) * size / 9, at + new Vector2(-7, 2) * size / 9, at + new Vector2(-1, 2) * size / 9, at + new Vector2(-3, 13) * size / 9, at + new Vector2(8, -3) * size / 9, at + new Vector2(2, -3) * size / 9), Gold)); break;
            case "anger":
                // Four strokes, a quarter turn apart around 42,-38. Each bends from radius 12 in
                // to 5 and out again, from 12 to 78 degrees, which leaves 24 degrees free between
                // neighbours.
                for (int i = 0; i < 4; i++) pencil.Stroke(
                    Shape.Curve(new Vector2(42, -38) + Motifs.Way(i * 90 + 12) * 12, new Vector2(42, -38) + Motifs.Way(i * 90 + 45) * 5, new Vector2(42, -38) + Motifs.Way(i * 90 + 78) * 12), Tint.Of("#f0405a"), 4.4f);
                break;
            case "sleep":
                // A "Z" whose last two points run back along the letter, so that closing the shape
                // follows the top bar instead of crossing from the lower right to the upper left.
                foreach ((float x, float y, float size) in new[] { (40f, -14f, 8f), (52, -32, 11) }) pencil.Stroke(
                    Shape.Polygon(new(x - size, y - size), new(x + size, y - size), new(x - size, y + size), new(x + size, y + size), new(x - size, y + size), new(x + size, y - size)), Navy, 4);
                break;
            case "steam":
                // The x swings between 44 and about 55 while y rises from 26 to -26, which makes a
                // wavy plume on each side.
                foreach (int side in new[] { -1, 1 }) pencil.Brush(Tint.White.Shade, 9, Taper.Both, new(side * 44, 26), new(side * 54, 10), new(side * 44, -6), new(side * 56, -26));
                break;
            case "question":
                pencil.Stroke(Shape.Curve(new(38, -44), new(45, -54), new(56, -48), new(52, -36), new(46, -30), new(46, -24)), Rose, 6);
                pencil.Dot(new Vector2(46, -13), 4, Rose);
                break;
            case "moth":
                foreach (int side in new[] { -1, 1 })
                {
                    Part(Shape.Blob(new(44, -40), new(44 + side * 8, -54), new(44 + side * 18, -52), new(44 + side * 13, -40)), Tint.Of("#ffeccc"));
                    Part(Shape.Blob(new(44, -40), new(44 + side * 12, -38), new(44 + side * 9, -27)), Tint.Of("#ffeccc"));
                }
                // The body is drawn last to cover the point where all four wings meet, with a
                // finer line than the local Part gives.
                pencil.Part(Shape.Oval(44, -40, 2.6f, 9), Navy, 1);
                break;
            case "scissors":
                foreach (int side in new[] { -1, 1 })
                {
                    // Each blade leans to one side while its ring sits on the other, so the halves
                    // cross near 46,-26.
                    pencil.Part(Shape.Tube(new Vector2(46, -26), new Vector2(46 + side * 9, -56), 3.4f, 1.6f), Tint.Of("#c4cfe4"), 1);
                    SKPath ring = Shape.Oval(46 - side * 7, -12, 6.5f, 8);
                    pencil.Stroke(ring, Navy, 6);
                    // The narrower rose stroke over the navy one leaves a dark edge of 1.2 on both
                    // sides of the ring.
                    pencil.Stroke(ring, Rose, 3.6f);
                }
                break;
            case "plane": Part(Shape.Polygon(new(62, -56), new(28, -44), new(40, -36), new(42, -22), new(49, -33), new(56, -28)), Tint.White); break;
            case "string":
                Part(Shape.Oval(44, 24, 15, 15), Rose);
                // Each thread shifts 4 to the lower left and starts 20 degrees later, so the ball
                // looks wound.
                for (int i = 0; i < 3; i++) pencil.Stroke(Shape.Arc(new Vector2(44 - i * 4, 24 + i * 4), 11, 190 + i * 20, 110), Rose.Shade, 2);
                // The loose end starts just inside the ball's edge, so no gap shows between them.
                pencil.Stroke(Shape.Curve(new(56, 32), new(64, 44), new(48, 50), new(20, 46)), Rose, 3);
                break;
            default: throw new InvalidDataException($"Nothing named \"{thing}\" flies around a stamp.");
        }

        void Part(SKPath shape, Tint tint) => pencil.Part(shape, tint, 2);

        static void Around(Action<Vector2, float> draw)
        {
            // Four spots, right and left in turn, from size 10 down to 6. Hearts, stars, notes,
            // leaves and bolts all use them, so a change here moves all five.
            foreach ((float x, float y, float size) in new[] { (47f, -34f, 10f), (-49, -26, 8), (54, -8, 7), (-54, 2, 6) }) draw(new Vector2(x, y), size);
        }
    }
}
