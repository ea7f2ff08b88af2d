using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The outline of an arm, leg or sleeve around two bones.</summary>
internal static class Limb
{
    /// <param name="until">Where it ends: 1 is the middle joint, 2 the end.</param>
    /// <param name="muscle">How far it swells between the joints.</param>
    public static SKPath Outline(Joints bones, float root, float bend, float end, float until = 2, float muscle = 0)
    {
        if (until <= 1)
        {
            Vector2 stop = Vector2.Lerp(bones.Root, bones.Bend, until);
            return Shape.Tube(bones.Root, stop, root, float.Lerp(root, bend, until), isCut: true);
        }

        Vector2 last = bones.Below(until - 1);
        float width = float.Lerp(bend, end, until - 1);
        if (bones.Angle < 42)
        {
            // A slight bend is a curve, not a corner.
            float round = 0.26f;
            Vector2 before = Vector2.Lerp(bones.Bend, bones.Root, round), after = Vector2.Lerp(bones.Bend, last, round);
            Vector2 middle = Vector2.Lerp(Vector2.Lerp(before, after, 0.5f), bones.Bend, 0.5f);
            var ribbon = new Ribbon([
                bones.Root, Vector2.Lerp(bones.Root, before, 0.5f), before, middle, after, Vector2.Lerp(after, last, 0.5f), last], (t, _) =>
                t < 0.52f
                    ? float.Lerp(root, bend, t / 0.52f) + Swell(t / 0.52f) * 0.6f
                    : float.Lerp(bend, width, (t - 0.52f) / 0.48f) + Swell((t - 0.52f) / 0.4f));
            return Shape.Union(Shape.Oval(bones.Root.X, bones.Root.Y, root, root), ribbon.Outline());
        }
        SKPath upper = Shape.Tube(bones.Root, bones.Bend, root, bend);
        if (muscle == 0) return Shape.Union(upper, Shape.Tube(bones.Bend, last, bend * 1.01f, width, isCut: true));

        var lower = new Ribbon(
            [bones.Bend, Vector2.Lerp(bones.Bend, last, 0.5f), last], (t, _) => float.Lerp(bend, width, t) + Swell(t / 0.83f));
        return Shape.Union(upper, Shape.Oval(bones.Bend.X, bones.Bend.Y, bend, bend), lower.Outline());

        float Swell(float t) => muscle * MathF.Sin(Math.Clamp(t, 0, 1) * MathF.PI);
    }

    /// <summary>A band around the second bone, as wide as the limb there and a little more.</summary>
    public static SKPath Band(Vector2 from, Vector2 to, float fromWidth, float toWidth)
    {
        Vector2 way = Vector2.Normalize(to - from), side = new(-way.Y, way.X);
        return Shape.Pieces(
            [from + side * fromWidth, to + side * toWidth],
            [to + side * toWidth, to + way * 1.6f, to - side * toWidth],
            [to - side * toWidth, from - side * fromWidth],
            [from - side * fromWidth, from + way * 1.6f, from + side * fromWidth]);
    }
}
