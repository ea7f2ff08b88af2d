/*
 * Paints the small emblem on a hat. The hat methods that allow one call DrawBadge as their last
 * step, so it lies over crown, band and brim, and each passes its own place and size. The hat's
 * "badge" word picks the motif, and Anchor joins the parts of one of these into a single path.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

internal sealed partial class HatPainter
{
    private void DrawBadge(PageLine hat, Vector2 at, float size)
    {
        if (hat.Word("badge") is not { } badge) return;
        Tint metal = hat.Colour("metal") ?? Gold;
        // The x passed in then counts only as a choice between two places on the brow. The straw
        // hat passes 25: with Side 1 that is above 8 and gives x = 34, with Side -1 it is -25 and
        // gives x = -40.
        if (head.IsFromSide && badge is not ("flower" or "feather"))
        {
            // It sits on the brow, and from the side one sees its edge.
            pencil.Part(Shape.Oval(head.Side * (head.Side * at.X > 8 ? 34 : 40), at.Y, size * 0.4f, size), Tint.White, 1.5f);
            return;
        }
        switch (badge)
        {
            case "flower":
                pencil.Part(Motifs.Flower(at, size * 1.2f), metal, 1.5f);
                pencil.Dot(at, size * 0.36f, Gold);
                break;
            case "feather":
                // The 0.94 and 0.03 keep t off both ends, so the feather is about 1.5 wide at its
                // tips, not zero, and 5.5 in the middle.
                pencil.Part(new Ribbon([at, at + new Vector2(9, -16), at + new Vector2(24, -29)], (t, _) => 5.5f * MathF.Pow(4 * (t * 0.94f + 0.03f) * (1 - t * 0.94f - 0.03f), 0.6f)).Outline(), metal, 2);
                pencil.Stroke(Shape.Curve(at, at + new Vector2(9, -16), at + new Vector2(22, -27)), metal.Line, 0.9f);
                break;
            default:
                pencil.Part(Shape.Oval(at.X, at.Y, size, size), Tint.White, 1.5f);
                // An unknown word is no error here and gives a plain round centre. The arrow has
                // fixed offsets that do not grow with size; its tip at 5 still fits the smallest
                // disc in use, the beret's 6.
                pencil.Fill(badge switch
                {
                    "arrow" => Shape.Polygon(
                        at + new Vector2(-4.5f, -1.5f), at + new Vector2(0, -1.5f), at + new Vector2(0, -4.4f), at + new Vector2(5, 0),
                        at + new Vector2(0, 4.4f), at + new Vector2(0, 1.5f), at + new Vector2(-4.5f, 1.5f)),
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
        new Ribbon(
            [
                at + new Vector2(-size * 0.85f, size * 0.15f), at + new Vector2(0, size * 0.95f),
                at + new Vector2(size * 0.85f, size * 0.15f)],
            size * 0.14f, size * 0.14f).Outline());
}
