/*
 * Paints a thing that spans two hands, working from the two hand positions. Draw picks the painter
 * by name: guitar, concertina and letter are built here in canvas coordinates, while the pole and
 * other names go on to the single-hand painter with one grip point and a turn. Higher and SlantOf
 * must agree on which hand is up, since the pole is fixed at the one and turned by the other. Y
 * grows downwards, so the higher hand has the smaller Y.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws things that two hands hold together.</summary>
internal sealed class PairPropPainter(Pencil pencil, PropPainter single)
{
    private static readonly Tint Wood = Tint.Of("#c9824a");
    private static readonly Tint Dark = Tint.Of("#5a3444");
    private static readonly Tint Ivory = Tint.Of("#fff6e4");

    /// <summary>The lower arm reaches over a guitar to its strings.</summary>
    public static bool LiesUnderArm(string thing) => thing == "guitar";

    /// <summary>The turn of a pole that runs through both hands.</summary>
    public static float SlantOf(Vector2 left, Vector2 right)
    {
        // The way runs from the lower hand to the higher one, and the angle is measured clockwise
        // from straight up. With left (0, 0) and right (10, 10) the way is (-10, -10), which gives
        // -45 degrees. On equal heights it points to the right hand, the one Higher returns then.
        Vector2 way = left.Y < right.Y ? left - right : right - left;
        return MathF.Atan2(way.X, -way.Y) * 180 / MathF.PI;
    }

    public static Vector2 Higher(Vector2 left, Vector2 right) => left.Y < right.Y ? left : right;

    public void Draw(string thing, Vector2 left, Vector2 right, Tint voice)
    {
        switch (thing)
        {
            case "guitar": Guitar(left, right, voice); break;
            case "concertina": Concertina(left, right, voice); break;
            case "letter": Letter(left, right, voice); break;
            case "pole": single.Draw(thing, Higher(left, right), SlantOf(left, right), 1, voice); break;
            // Other things sit upright midway between the hands; a name the single painter does
            // not know throws there.
            default: single.Draw(thing, (left + right) / 2, 0, 1, voice); break;
        }
    }

    /// <summary>One hand strums, the other lies on the neck; which one is higher tells.</summary>
    private void Guitar(Vector2 left, Vector2 right, Tint voice)
    {
        (Vector2 strum, Vector2 fret) = left.Y > right.Y ? (left, right) : (right, left);
        // Both axes have length one, so P measures in canvas units and the guitar keeps its size
        // however far the hands are apart. The hands must not coincide, or there is no direction
        // to normalise.
        Vector2 way = Vector2.Normalize(fret - strum), side = new(-way.Y, way.X);
        Vector2 P(float along, float across) => strum + way * along + side * across;

        SKPath neck = Shape.Polygon(P(20, -4.4f), P(138, -3.4f), P(138, 3.4f), P(20, 4.4f));
        SKPath head = Shape.Polygon(P(136, -5), P(164, -8), P(168, 0), P(164, 8), P(136, 5));
        SKPath body = Shape.Blob(
            P(-48, 0), P(-41, -30), P(-16, -38), P(6, -25), P(22, -27), P(38, -19), P(41, 0), P(38, 19), P(22, 27), P(6, 25),
            P(-16, 38), P(-41, 30));
        pencil.Outline(Dark, neck, head, body);
        pencil.Tone(head, Dark, 2);
        pencil.Tone(neck, Dark.Light.Mix(Dark, 0.75f), 1.5f);
        for (int i = 0; i < 9; i++) pencil.Stroke(Shape.Curve(P(46 + i * 10, -3.8f), P(46 + i * 10, 3.8f)), Ivory.Shade, 0.8f);
        for (int i = 0; i < 3; i++)
        {
            foreach (int edge in new[] { -1, 1 })
            {
                Vector2 peg = P(144 + i * 7.5f, edge * 11);
                pencil.Stroke(Shape.Curve(P(144 + i * 7.5f, edge * 5), peg), Dark, 2);
                pencil.Part(Shape.Oval(peg.X, peg.Y, 2.2f, 2.2f), Ivory, 0.8f);
            }
        }
        // The body comes after the neck, whose lower end (20 to 41 along) it covers.
        pencil.Tone(body, voice, 6);
        pencil.Within(body, () => pencil.Stroke(body, voice.Light, 4.4f));
        Vector2 hole = P(13, 0);
        pencil.Part(Shape.Oval(hole.X, hole.Y, 10.5f, 10.5f), Dark, 2.5f);
        pencil.Fill(Shape.Polygon(P(-27, -11), P(-22, -11), P(-22, 11), P(-27, 11)), Dark);
        // The strings close up from 3 apart at the bridge to 1.3 apart at the head, and come last
        // to cross hole and frets.
        for (int i = 0; i < 5; i++) pencil.Stroke(Shape.Curve(P(-24, -6 + i * 3), P(140, -2.6f + i * 1.3f)), Ivory.Fade(0.85f), 0.6f);
    }

    private void Concertina(Vector2 left, Vector2 right, Tint voice)
    {
        Vector2 bow = (left + right) / 2 + new Vector2(0, -9);
        const int Folds = 11;
        for (int i = 0; i < Folds; i++)
        {
            float t = (i + 0.5f) / Folds;
            // Two nested lerps give a quadratic curve with bow as its control point, so the middle
            // fold rises 4.5, half of bow's 9.
            Vector2 at = Vector2.Lerp(Vector2.Lerp(left, bow, t), Vector2.Lerp(bow, right, t), t);
            // This is half a fold's width. Hands 110 apart give shares of 10 and boxes 12.4 wide,
            // so neighbours overlap without gaps.
            float width = Vector2.Distance(left, right) / Folds * 0.62f;
            pencil.Part(Shape.Box(at.X - width, at.Y - 21, width * 2, 42, 2), i % 2 == 0 ? voice : voice.Light, 2.4f);
        }
        foreach (Vector2 end in new[] { left, right })
        {
            float outwards = MathF.Sign(end.X - bow.X);
            pencil.Part(Shape.Box(end.X - 8, end.Y - 25, 16, 50, 6), Wood, 4);
            pencil.Part(Shape.Box(end.X + outwards * 8 - 2.5f, end.Y - 19, 5, 38, 2), Dark, 1);
        }
    }

    /// <summary>An open letter, held by its edges.</summary>
    private void Letter(Vector2 left, Vector2 right, Tint voice)
    {
        // For a way of (1, 0), up is (0, -1), so the sheet tilts with the line between the hands.
        Vector2 way = Vector2.Normalize(right - left), up = new(way.Y, -way.X);
        SKPath sheet = Shape.Polygon(left + up * 44, right + up * 44, right - up * 14, left - up * 14);
        pencil.Part(sheet, Ivory, 4);
        float width = Vector2.Distance(left, right);
        for (int i = 0; i < 6; i++)
        {
            Vector2 from = left + up * (34 - i * 7.5f) + way * 9;
            // Lines take 0.62 and 0.76 of the width in turn, and the sixth stops at 0.4 like the
            // end of a paragraph.
            pencil.Stroke(Shape.Curve(from, from + way * (width * (i == 5 ? 0.4f : 0.62f + i % 2 * 0.14f))), Ivory.Shade.Shade, 1.4f);
        }
        Vector2 seal = right + up * 4 - way * 12;
        pencil.Part(Motifs.Heart(seal, 5), voice, 1.4f);
    }
}
