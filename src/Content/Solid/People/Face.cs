using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>A head with ears, and what is painted on its skin.</summary>
internal static class Face
{
    /// <summary>The part of the head that its picture shows from the front.</summary>
    private static readonly SKRect Painted = SKRect.Create(-41, -42, 82, 92);

    /// <param name="shadow">What the hair throws its shadow with, as seen from the front.</param>
    public static void Build(Figure figure, HeadShape shape, FaceTraits face, IEnumerable<Vector2[]> shadow)
    {
        Patch skin = figure.Atlas.Add(400, 448, Painted.Width, Painted.Height, pencil =>
        {
            pencil.Canvas.Clear(face.Skin);
            pencil.Canvas.Translate(-Painted.Left, -Painted.Top);
            Paint(pencil, face, shadow);
        });
        var hold = new Hold(figure.Skeleton["Head"]);
        Vector3 middle = shape.Place(default);
        int first = figure.Sweep(32, 25, (u, v) => shape.Around(Row(v), u * MathF.Tau), skin, (_, _, _) => hold, Stuff.Face, line: 0.85f,
            bend: (_, _, place, normal) =>
            {
                // A face is shaded like an egg, or each feature would throw a blot.
                Vector3 at = (place - middle) / Body.Unit;
                var egg = Vector3.Normalize(new Vector3(at.X / 40, (at.Y + 2) / 62, (at.Z + 6) / 40));
                return Vector3.Lerp(normal, egg, at.Z > 0 ? 0.86f : 0.5f);
            },
            texel: (u, v) =>
            {
                float y = Row(v);
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                // Behind, it is the skin of the picture's lowest edge, where nothing is painted.
                if (cos < 0) return new Vector2(sin > 0 ? 1 : 0, 1);
                return new Vector2((shape.Across(y, sin) - Painted.Left) / Painted.Width, (y - Painted.Top) / Painted.Height);
            });
        // The hair's cap lies over the back of the head.
        figure.Hide(first, at => at.Z < middle.Z - 6 * Body.Unit && at.Y > middle.Y - 20 * Body.Unit);
        figure.Hide(first, at => at.Y > middle.Y + 36 * Body.Unit);
        foreach (int side in (int[])[-1, 1]) BuildEar(figure, shape, face.Skin, side);

        // Rows are closer together around nose, mouth and chin.
        float Row(float v) => HeadShape.Top + (shape.Bottom - HeadShape.Top) * (v < 0.4f ? v * 1.5f : 0.6f + (v - 0.4f) * 0.6667f);
    }

    private static void BuildEar(Figure figure, HeadShape shape, Tint skin, int side)
    {
        var hold = new Hold(figure.Skeleton["Head"]);
        figure.Sweep(10, 3, (u, v) => At(u, v, 1, 0), figure.Atlas.Flat(skin), (_, _, _) => hold, Stuff.Face, 0.7f);
        figure.Sweep(8, 1, (u, v) => At(u, v * 0.6f, 0.86f, 0.5f), figure.Atlas.Flat(skin.Shade), (_, _, _) => hold, Stuff.Face, 0);

        // A leaf that leans back and stands off the head.
        Vector3 At(float u, float v, float size, float lift)
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float r = MathF.Sin(MathF.PI * 0.5f * MathF.Min(1, v * 1.25f)) * size;
            float y = 10 + (cos * 10.5f - (cos > 0 ? 1 : 0)) * r, z = -2 + (sin * 5.6f - cos * 1.5f) * r;
            return shape.Place(new Vector3(side * (36.4f + lift + 4.4f * (1 - v) + MathF.Max(0, -(z + 2)) * 0.42f), y, z));
        }
    }

    private static void Paint(Pencil pencil, FaceTraits face, IEnumerable<Vector2[]> shadow)
    {
        Tint skin = face.Skin, blush = skin.Mix(Tint.Of("#ff4a62"), 0.34f), fold = skin.Shade.Mix(skin.Line, 0.25f);
        pencil.Haze(new Vector2(0, 21), 12, 5, blush.Fade(0.25f));
        foreach (int side in (int[])[-1, 1]) PaintCheek(pencil, face, new Vector2(side * 24.5f, 25), blush);
        if (face.HasMole) pencil.Dot(face.IsMoleLow ? new Vector2(11, 35) : new Vector2(17, 25.5f), 0.85f, skin.Line);
        if (face.HasPlaster) PaintPlaster(pencil);
        // Under the nose and under the lip.
        pencil.Fill(Shape.Blob(new(-1.9f, 25.8f), new(0, 25), new(1.9f, 25.8f), new(0, 27.2f)), fold);
        pencil.Brush(fold.Fade(0.6f), 1, Taper.Both, new(-2.2f, 38.6f), new(0, 39.2f), new(2.2f, 38.6f));
        // The fringe throws its shadow downwards and a little to the side.
        pencil.Fill(Shape.Union(shadow.Select(static outline => Shape.Polygon(outline))).Moved(-1.5f, 4.2f), skin.Shade);
    }

    private static void PaintCheek(Pencil pencil, FaceTraits face, Vector2 at, Tint blush)
    {
        pencil.Haze(at, 10.5f, 6.5f, blush.Fade(0.8f));
        if (face.HasFreckles)
        {
            for (int i = 0; i < 5; i++) pencil.Dot(at + new Vector2(-5 + i * 2.5f, i % 2 == 0 ? -0.8f : 1.5f), 0.62f, face.Skin.Line.Fade(0.5f));
            return;
        }

        for (int i = 0; i < 3; i++)
        {
            Vector2 middle = at + new Vector2(-2.8f + i * 3.2f, 0), half = new(0.6f, -1.6f);
            pencil.Brush(blush.Shade.Fade(0.55f), 0.9f, Taper.Both, middle - half, middle + half);
        }
    }

    private static void PaintPlaster(Pencil pencil)
    {
        pencil.Canvas.Save();
        // Painted from the front, so it must stay where the cheek still faces ahead.
        pencil.Canvas.Translate(-17, 27.5f);
        pencil.Canvas.RotateDegrees(14);
        pencil.Canvas.Scale(0.8f, 0.85f);
        pencil.Part(Shape.Box(-6, -2.6f, 12, 5.2f, 2.6f), Tint.Of("#fff3e0"), 1);
        pencil.Fill(Shape.Box(-2, -2.2f, 4, 4.4f, 0.8f), Tint.Of("#f2cfae"));
        pencil.Canvas.Restore();
    }
}
