/*
 * Adds the details that lie on a torso's cloth: folds, pockets, button rows, marks and the belt.
 * Positions are given as u across and v down the body, with sizes taken from build, so the details
 * follow the figure's pose and proportions. The placket sets its buttons through DrawButton. Where
 * shading needs a side, pencil.Light supplies the sign.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

internal sealed partial class TorsoPainter
{
    /// <summary>Few and large folds, only where something pulls: from the armpits, over the waist, and down from the belt.</summary>
    /// <param name="hem">Where the cloth ends; a long coat falls in flutes.</param>
    private void DrawFolds(Tint cloth, float hem, float flare)
    {
        foreach (int side in new[] { -1, 1 })
        {
            Joints arm = side < 0 ? body.LeftArm : body.RightArm;
            // A lifted arm pulls the cloth up from the other hip, a hanging one lets it fall into the waist.
            bool isLifted = arm.Bend.Y < arm.Root.Y + 12;
            // An elbow less than 12 below the shoulder counts as lifted. The fold then starts
            // lower, at 54 instead of 36, and runs down to 98 instead of 78.
            Vector2 armpit = isLifted ? body.At(side * (build.Ribs + 1), 54) : body.At(side * (build.Shoulders - 8), 36);
            // Each begins broad at the seam and runs out over the chest.
            Fold(13, armpit, body.At(side * (build.Ribs - 10), isLifted ? 72 : 56), body.At(side * (build.Ribs - 20), isLifted ? 98 : 78));
            // The side away from the light lies deeper in its folds.
            float deep = side == pencil.Light ? 9 : 13;
            Fold(deep, Waist(6, 78), Waist(-8, 90), Waist(-25, 92));
            Fold(deep * 0.7f, Waist(6, 100), Waist(-6, 101), Waist(-17, 96));
            if (hem < 130) continue;
            // Flutes are for cloth that ends at 130 or lower. They spread with the flare: a hem of
            // 164 and a flare of 10 add 10 * 80 / 40 = 20 to the hips before u scales the sum.
            foreach (float u in new[] { 0.42f, 0.86f }) Flute(side * u * (build.Waist - 1), side * (u * (build.Hips + flare * (hem - 84) / 40) + 3), 9 + flare * 0.5f);

            void Fold(float width, params ReadOnlySpan<Vector2> line) => pencil.Crease(cloth, width, Taper.End, line);

            Vector2 Waist(float outwards, float v) => body.At(side * (build.Waist + outwards), v);
        }

        // The shape is a point at v = 99 and opens to the full width at the hem, away from
        // pencil.Light. It runs 8 past the hem so that the shade does not stop short of the edge.
        void Flute(float from, float to, float width) => pencil.Multiply(
            Shape.Pieces([body.At(from, 99), body.At(float.Lerp(from, to, 0.45f), float.Lerp(99, hem, 0.5f)), body.At(to, hem + 8)],
            [body.At(to - pencil.Light * width, hem + 8), body.At(float.Lerp(from, to, 0.4f) - pencil.Light * width * 0.3f, float.Lerp(99, hem, 0.5f)), body.At(from, 99)]),
            Tint.Of(cloth.ShadeFactor()).Mix(Tint.White, 0.25f));
    }

    private void DrawPocket(int side, float v, Tint cloth)
    {
        float u = side * (build.Hips * 0.5f + 6.5f);
        SKPath flap = Shape.Pieces(
            [body.At(u - 8.5f, v), body.At(u + 8.5f, v)],
            [body.At(u + 8.5f, v), body.At(u + 8.5f, v + 6), body.At(u, v + 9), body.At(u - 8.5f, v + 6), body.At(u - 8.5f, v)]);
        pencil.Part(flap, cloth, 1.6f);
    }

    private void DrawPlacket(Tint cloth, Tint button, float u, float from, float to)
    {
        pencil.Stroke(Shape.Curve(body.At(u - 4, from), body.At(u - 4, to + 5)), cloth.Shade.Shade.Fade(0.7f), 0.9f);
        // Buttons start 10 below the top and follow every 18: from 40 to 90 they sit at 50, 68 and
        // 86. A range of 10 or less gets none.
        for (float v = from + 10; v < to; v += 18) DrawButton(body.At(u, v), button, 1.8f);
    }

    private void DrawButton(Vector2 at, Tint colour, float radius)
    {
        pencil.Part(Shape.Oval(at.X, at.Y, radius, radius), colour, 0.9f);
        pencil.Dot(at + new Vector2(pencil.Light * radius * 0.3f, -radius * 0.35f), radius * 0.28f, Tint.White.Fade(0.8f));
    }

    /// <summary>
    /// The mark is chosen before Fill runs, so an unknown name throws without painting. The ring is
    /// a disc with 0.62 of its radius cut out.
    /// </summary>
    private void DrawMark(string mark, Vector2 at, float size, Tint colour) => pencil.Fill(mark switch
    {
        "star" => Motifs.Star(at, size),
        "gear" => Motifs.Gear(at, size),
        "leaf" => Motifs.Leaf(at, size, -60),
        "flower" => Motifs.Flower(at, size),
        "heart" => Motifs.Heart(at, size * 0.9f),
        "drop" => Motifs.Drop(at, size),
        "note" => Motifs.NoteHead(at, size),
        "ring" => Shape.Oval(at.X, at.Y, size, size).Op(Shape.Oval(at.X, at.Y, size * 0.62f, size * 0.62f), SKPathOp.Difference),
        _ => throw new InvalidDataException($"There is no mark \"{mark}\"."),
    }, colour);

    private void DrawBelt(PageLine belt)
    {
        float width = build.Waist + 5, v = belt.Number("at", 91);
        // The band sags by 4 in the middle to look wrapped around the body, and its lower edge is
        // 1 wider on either side.
        SKPath band = Shape.Pieces(
            [body.At(-width, v - 4), body.At(0, v), body.At(width, v - 4)],
            [body.At(width + 1, v + 4), body.At(0, v + 8), body.At(-width - 1, v + 4)]);
        pencil.Part(band, belt.Main, 2);
        if (belt.Has("plain")) return;
        Vector2 middle = body.At(0, v + 4);
        pencil.Part(Shape.Box(middle.X - 5.5f, middle.Y - 5, 11, 10, 2), belt.Colour("buckle") ?? Tint.Of("#f4c95a"), 2);
        // Painting the belt's own colour inside the buckle makes it look like a frame, a little
        // under 3 thick.
        pencil.Fill(Shape.Box(middle.X - 2.6f, middle.Y - 2.2f, 5.2f, 4.4f, 1), belt.Main);
    }
}
