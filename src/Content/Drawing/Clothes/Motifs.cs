/*
 * Builds small shapes as paths around a centre point and scales them by one size; painting them is
 * left to the caller, as NeckPainter does with its pendants. Star, Leaf, Flower and Gear turn
 * angles into directions through Way, while Heart and Drop use fixed fractions of the size. No
 * state is kept between calls.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Small shapes that clothes, pins, jackets and icons share.</summary>
internal static class Motifs
{
    public static SKPath Star(Vector2 at, float size, float degrees = 0, int points = 5, float inner = 0.46f)
    {
        var corners = new Vector2[points * 2];
        // Corners alternate between size and size * inner, and the -90 puts the first tip at the
        // top. With 5 points the step is 36 degrees, so the tips stand at -90, -18, 54 and so on.
        for (int i = 0; i < corners.Length; i++) corners[i] = at + Way(degrees - 90 + i * 180f / points) * size * (i % 2 == 0 ? 1 : inner);
        return Shape.Polygon(corners);
    }

    public static SKPath Leaf(Vector2 at, float size, float degrees)
    {
        Vector2 way = Way(degrees), side = new(-way.Y, way.X);
        return Shape.Pieces(
            [at - way * size, at - way * size * 0.2f + side * size * 0.48f, at + way * size],
            [at + way * size, at - way * size * 0.2f - side * size * 0.48f, at - way * size]);
    }

    public static SKPath Flower(Vector2 at, float size, int petals = 5) =>
        Shape.Union(Enumerable.Range(0, petals).Select(i => at + Way(i * 360f / petals - 90) * size * 0.58f).Select(petal => Shape.Oval(petal.X, petal.Y, size * 0.47f, size * 0.47f)));

    public static SKPath Gear(Vector2 at, float size, int teeth = 9)
    {
        // Each tooth: up its flank, over the top, down again.
        (float Turn, float Reach)[] tooth = [(-0.33f, 0.8f), (-0.2f, 1), (0.2f, 1), (0.33f, 0.8f)];
        var points = new Vector2[teeth * 4];
        // i / 4 is a whole-number division that picks the tooth, and i % 4 picks its corner. With
        // 9 teeth, i = 5 gives (1 - 0.2) * 40 = 32 degrees at full reach.
        for (int i = 0; i < points.Length; i++) points[i] = at + Way((i / 4 + tooth[i % 4].Turn) * 360f / teeth) * size * tooth[i % 4].Reach;
        return Shape.Polygon(points).Op(Shape.Oval(at.X, at.Y, size * 0.3f, size * 0.3f), SKPathOp.Difference);
    }

    /// <summary>The note head of our strings: an ellipse 5 : 4 with its right end raised by 24 degrees.</summary>
    public static SKPath NoteHead(Vector2 at, float radius) => Shape.Oval(at.X, at.Y, radius, radius * 0.8f).Turned(SKMatrix.CreateRotationDegrees(-24, at.X, at.Y));

    public static SKPath Heart(Vector2 at, float size) => Shape.Pieces(
        [
            at + new Vector2(0, size), at + new Vector2(-size * 0.95f, -0.05f * size), at + new Vector2(-size * 0.52f, -size * 0.8f),
            at + new Vector2(0, -size * 0.38f)],
        [
            at + new Vector2(0, -size * 0.38f), at + new Vector2(size * 0.52f, -size * 0.8f),
            at + new Vector2(size * 0.95f, -0.05f * size), at + new Vector2(0, size)]);

    public static SKPath Drop(Vector2 at, float size) => Shape.Pieces([
        at - new Vector2(0, size), at + new Vector2(size * 0.62f, size * 0.25f), at + new Vector2(0, size * 0.85f),
        at + new Vector2(-size * 0.62f, size * 0.25f), at - new Vector2(0, size)]);

    /// <summary>
    /// The result has length 1; 0 degrees points right and 90 points down, as y grows downwards.
    /// </summary>
    public static Vector2 Way(float degrees)
    {
        (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(cos, sin);
    }
}
