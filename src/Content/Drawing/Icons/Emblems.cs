/*
 * Draws each unit's sign and a toy's key in one flat colour, and tells a unit's colour. The shapes
 * are laid out around a centre in fractions of the size, so they scale as a whole. Windows and
 * other holes are cut out of the paths, not painted over, so that the ground shows through. Draw
 * leaves the choice of colour to its caller, who may ask ColourOf.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The six units' signs: one flat shape each.</summary>
internal static class Emblems
{
    public static Tint ColourOf(UnitType unit)
    {
        // The table holds parts of 1, which become bytes: 0.2 gives 51. The fourth component is
        // not used.
        Vector4 colour = ColorUtility.UNIT_SHADOW_COLORS[unit] * 255;
        // The voices have no colour of their own; they take the sea's.
        return unit == UnitType.vokari ? Tint.Of("#12b8ae") : Tint.Of(new SKColor(
            (byte)MathF.Round(colour.X), (byte)MathF.Round(colour.Y), (byte)MathF.Round(colour.Z)));
    }

    public static void Draw(Pencil pencil, UnitType unit, Vector2 at, float size, SKColor colour)
    {
        // Turns fractions of the size into canvas points, with y downwards: around (50, 50) at
        // size 20, P(0.5, -0.3) is (60, 44).
        Vector2 P(float x, float y) => at + new Vector2(x, y) * size;
        switch (unit)
        {
            case UnitType.vokari:
                pencil.Dot(P(0, -0.3f), size * 0.2f, colour);
                pencil.Fill(
                    Shape.Polygon(
                        P(-0.1f, -0.2f), P(0.1f, -0.2f), P(0.42f, 0.95f), P(0.2f, 0.95f), P(0, 0.2f), P(-0.2f, 0.95f), P(-0.42f, 0.95f)),
                    colour);
                // Two radii on two sides make four waves around the dot. Each sweeps 84 degrees,
                // from -42 to 42 on the right and from 138 to 222 on the left, so both sides are
                // level.
                foreach (float radius in new[] { 0.48f, 0.82f })
                {
                    foreach (float start in new[] { -42f, 138 }) pencil.Stroke(
                        Shape.Arc(P(0, -0.3f), size * radius, start, 84), colour, size * 0.16f);
                }
                break;
            case UnitType.lampwright:
                pencil.Stroke(Shape.Arc(P(0, -0.62f), size * 0.26f, 180, 180), colour, size * 0.12f);
                pencil.Fill(Shape.Polygon(P(-0.5f, -0.3f), P(-0.26f, -0.64f), P(0.26f, -0.64f), P(0.5f, -0.3f)), colour);
                // The flame is a hole in the lamp's glass.
                pencil.Fill(
                    Shape.Polygon(P(-0.42f, -0.2f), P(0.42f, -0.2f), P(0.52f, 0.68f), P(-0.52f, 0.68f)).Op(
                        Motifs.Drop(P(0, 0.27f), size * 0.33f), SKPathOp.Difference),
                    colour);
                // Starts at 0.76 while the glass ends at 0.68, which leaves a thin gap above the
                // foot.
                pencil.Fill(Shape.Box(at.X - size * 0.62f, at.Y + size * 0.76f, size * 1.24f, size * 0.2f, size * 0.08f), colour);
                break;
            case UnitType.fernhouse:
                pencil.Fill(Motifs.Leaf(P(0, -0.12f), size * 0.84f, -90), colour);
                // The side leaves mirror each other: -142 and -38 both lie 52 degrees from the
                // upright -90.
                pencil.Fill(Motifs.Leaf(P(-0.5f, 0.34f), size * 0.62f, -142), colour);
                pencil.Fill(Motifs.Leaf(P(0.5f, 0.34f), size * 0.62f, -38), colour);
                pencil.Fill(Shape.Box(at.X - size * 0.09f, at.Y + size * 0.5f, size * 0.18f, size * 0.5f, size * 0.08f), colour);
                break;
            case UnitType.cableseven:
                pencil.Stroke(Shape.Curve(P(-0.95f, -0.5f), P(0.95f, -0.92f)), colour, size * 0.13f);
                // Reaches from the middle of the cable down to -0.22, a little into the cabin,
                // whose top is at -0.28, so no gap shows.
                pencil.Fill(Shape.Box(at.X - size * 0.07f, at.Y - size * 0.72f, size * 0.14f, size * 0.5f), colour);
                SKPath body = Shape.Box(at.X - size * 0.72f, at.Y - size * 0.28f, size * 1.44f, size * 1.18f, size * 0.3f);
                // The windows run from -0.54 to -0.06 and from 0.06 to 0.54, even about the
                // middle. Each cut gives a new path, so the result must be kept for the next.
                for (int i = 0; i < 2; i++) body = body.Op(
                    Shape.Box(at.X - size * 0.54f + i * size * 0.6f, at.Y - size * 0.08f, size * 0.48f, size * 0.42f, size * 0.1f),
                    SKPathOp.Difference);
                pencil.Fill(body, colour);
                break;
            case UnitType.mastnine:
                // The mast ends at 0.52, just inside the hull that begins at 0.5, while the sails
                // stop above it at 0.34.
                pencil.Fill(Shape.Box(at.X - size * 0.06f, at.Y - size * 0.98f, size * 0.12f, size * 1.5f, size * 0.05f), colour);
                pencil.Fill(Shape.Pieces([P(0.15f, -0.9f), P(0.62f, -0.3f), P(0.78f, 0.34f)], [P(0.78f, 0.34f), P(0.15f, 0.34f)]), colour);
                pencil.Fill(
                    Shape.Pieces([P(-0.15f, -0.64f), P(-0.46f, -0.16f), P(-0.6f, 0.34f)], [P(-0.6f, 0.34f), P(-0.15f, 0.34f)]), colour);
                pencil.Fill(
                    Shape.Pieces([P(-0.9f, 0.5f), P(0.92f, 0.5f)], [P(0.92f, 0.5f), P(0.6f, 0.92f), P(-0.55f, 0.92f), P(-0.9f, 0.5f)]),
                    colour);
                break;
            case UnitType.tockthread:
                pencil.Fill(Motifs.Gear(at, size, 10).Op(Shape.Oval(at.X, at.Y, size * 0.56f, size * 0.56f), SKPathOp.Difference), colour);
                // Both clock hands are one stroke through the centre. The longer ends at 0.36, or
                // 0.44 with half the stroke, clear of the ring's inner edge at 0.56.
                pencil.Stroke(Shape.Curve(P(0.24f, 0.1f), P(0, 0), P(0, -0.36f)), colour, size * 0.16f);
                break;
            // UnitType.none has no sign and ends here too, so callers must sort it out first.
            default: throw new ArgumentOutOfRangeException(nameof(unit));
        }
    }

    /// <summary>The key of a wind-up toy.</summary>
    public static void DrawKey(Pencil pencil, Vector2 at, float size, SKColor colour)
    {
        pencil.Fill(Shape.Box(at.X - size * 0.12f, at.Y - size * 0.2f, size * 0.24f, size * 0.9f), colour);
        // The inner edge of each ring's stroke lies at 0.42 - 0.34 - 0.1 = -0.02, just past the
        // middle, so the two rings join above the stem.
        foreach (int side in new[] { -1, 1 }) pencil.Stroke(
            Shape.Oval(at.X + side * size * 0.42f, at.Y - size * 0.35f, size * 0.34f, size * 0.26f), colour, size * 0.2f);
    }
}
