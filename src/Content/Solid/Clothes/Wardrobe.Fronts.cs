/*
 * Builds what is worn on the front of the trunk: a bib with braces, an apron and a tie. Each
 * paints a patch first, then sweeps it over body.Trunk with a little distance, and passes an inner
 * point behind the cloth where the sheet is open. Bib and apron share BuildBand, which turns any
 * path over the body into a flat strip and serves as brace and as waistband. HalfAngle translates
 * a width into the angle that body.Trunk wants.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>What lies before the trunk: bibs, aprons, ties.</summary>
internal sealed partial class Wardrobe
{
    /// <summary>The upper half of dungarees, with its braces.</summary>
    private void BuildBib(PageLine bib)
    {
        // The bib ends one unit under the waist. Its patch is as high as the cloth, so "top" must
        // lie above that end.
        float top = body.Down(bib.Number("top", 48)), low = body.Waist - 1, wide = 13, high = top - low;
        Patch cloth = figure.Atlas.Add(128, 96, 2 * wide, high, pencil =>
        {
            ClothPainter.Fill(pencil, bib, 2 * wide, high);
            SKPath pocket = Shape.Box(wide - 4.6f, high * 0.36f, 9.2f, high * 0.46f, 1.4f);
            pencil.Fill(pocket, bib.Main.Mix(bib.Main.Shade, 0.4f));
            pencil.Stroke(pocket, bib.Main.Line, 0.4f);
            Tint ink = bib.Colour("ink") ?? bib.Main.Light, metal = bib.Colour("buttons") ?? Tint.Of("#f4c95a");
            var middle = new Vector2(wide, high * 0.6f);
            // Without a "mark" nothing is drawn. A word other than star or gear gives the drop.
            if (bib.Word("mark") is { } mark) pencil.Fill(mark switch { "star" => Motifs.Star(middle, 2.6f, 0), "gear" => Motifs.Gear(middle, 2.6f), _ => Motifs.Drop(middle, 2.6f) }, ink);
            foreach (float x in (float[])[2.6f, 2 * wide - 2.6f])
            {
                pencil.Dot(new Vector2(x, 2.2f), 1.3f, metal.Line);
                pencil.Dot(new Vector2(x, 2.2f), 1, metal);
            }

            foreach (SKPath edge in (SKPath[])[Shape.Box(0, 0, 0.45f, high), Shape.Box(2 * wide - 0.45f, 0, 0.5f, high), Shape.Box(0, 0, 2 * wide, 0.45f)]) pencil.Fill(edge, bib.Main.Line);
        });
        // HalfAngle treats the half width as the sine of the angle: 10 on a trunk 20 wide to the
        // side gives asin 0.5, about 0.52. Its cap of 0.95 keeps a wide bib on a narrow trunk from
        // reaching the side or leaving the range of the arcsine.
        float corner = HalfAngle(top, 8.6f);
        figure.Sweep(12, 8, (u, v) =>
        {
            float y = float.Lerp(top, low, v);
            // The half width grows with the square of v, from 8.6 to 12.5, and is only about 9.6
            // halfway down. The upper part so stays narrow and the cloth widens near the waist.
            return body.Trunk((u * 2 - 1) * HalfAngle(y, float.Lerp(8.6f, 12.5f, v * v)), y, 1.4f + 0.3f * v);
        }, cloth, (_, _, at) => bones.OfTrunk(at), isRound: false, inner: new Vector3(0, low, -4));

        // Over the shoulders and crosswise down the back.
        foreach (int side in (int[])[-1, 1]) BuildBand(t =>
        {
            // t runs from the bib over the shoulder to the back of the waist. The angle goes 0.32
            // past the spine, and as the other brace is a mirror image, the two cross behind.
            float over = MathF.Sin(t * MathF.PI), azimuth = float.Lerp(corner * 0.82f, MathF.PI + 0.32f, Ease.Smooth(0.2f, 0.85f, t));
            // At t = 0.5 over is 1 and both branches give the same height, so the brace does not
            // break where its front half, from the bib, meets its back half, from the waist.
            float y = t < 0.5f ? float.Lerp(top - 2, body.Chin - 5.6f, Ease.Power(over, 0.85f)) : float.Lerp(body.Waist, body.Chin - 5.6f, Ease.Power(over, 0.85f));
            Vector3 at = body.Trunk(azimuth, y, 1.55f);
            return at with { X = at.X * side };
        }, 2.5f, bib.Main);
    }

    /// <summary>Tied around the waist, down to the thighs.</summary>
    private void BuildApron(PageLine apron)
    {
        float low = body.Hip - 17, high = body.Waist - low;
        Patch cloth = figure.Atlas.Add(96, 96, 30, high, pencil =>
        {
            ClothPainter.Fill(pencil, apron, 30, high);
            pencil.Stroke(Shape.Box(9, high * 0.42f, 12, high * 0.3f, 1.5f), apron.Main.Shade.Shade, 0.4f);
            foreach (SKPath edge in (SKPath[])[Shape.Box(0, 0, 0.45f, high), Shape.Box(29.55f, 0, 0.5f, high), Shape.Box(0, high - 0.45f, 30, 0.5f)]) pencil.Fill(edge, apron.Main.Line);
        });
        // Over a skirt the apron needs more distance, or the flaring cloth would come through.
        float over = outfit.Find("skirt") is null ? 1.9f : 3.6f;
        figure.Sweep(16, 9, (u, v) =>
        {
            float y = float.Lerp(body.Waist, low, v), wave = 0.4f * v * MathF.Sin(u * MathF.Tau * 2.5f);
            // The trunk is read no lower than the hip, and Y is then set to the true height, so
            // the lower part hangs straight. Its hold passes to the skirt's between v 0.1 and 0.5.
            return body.Trunk((u * 2 - 1) * (0.95f + 0.1f * v), MathF.Max(y, body.Hip), over + 2.4f * Ease.Smooth(0, 0.5f, v) + wave) with { Y = y };
        }, cloth, (_, v, at) => bones.OfSkirt(at, Ease.Smooth(0.1f, 0.5f, v)), isRound: false, inner: new Vector3(0, body.Hip, -6));
        BuildBand(t => body.Trunk(t * MathF.Tau, body.Waist, over + 0.3f), 2, apron.Main);
    }

    private void BuildTie(PageLine tie)
    {
        float low = body.Down(tie.Number("to", 76)), high = body.Chin - 5;
        Patch silk = figure.Atlas.Add(32, 96, 4, 24, pencil =>
        {
            pencil.Canvas.Clear(tie.Main);
            if (tie.Colour("with") is not { } second) return;
            for (int y = 5; y < 24; y += 4) pencil.Fill(Shape.Polygon(new(0, y + 1.4f), new(4, y - 0.4f), new(4, y + 0.9f), new(0, y + 2.7f)), second);
        });
        // Half widths from the top down: a broad knot up to 0.1, a narrow neck at 0.14, the
        // broadest place at 0.9, then nearly a point.
        Table width = new([0, 1.5f], [0.1f, 1.6f], [0.14f, 1], [0.9f, 2.1f], [1, 0.05f]);
        figure.Sweep(10, 14, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // The edges of the second step are reversed, so knot is 1 up to 0.1 and 0 from 0.14
            // on. It adds 0.7 to the thickness of the knot alone.
            float end = Ease.Power(MathF.Min(1, v * 14), 0.5f), knot = Ease.Smooth(0.14f, 0.1f, v);
            return body.Trunk(0, float.Lerp(high, low, v), 1.9f + (0.45f + 0.7f * knot) * sin * end) + new Vector3(cos * width.One(v) * end, 0, 0);
        }, silk, (_, _, at) => bones.OfTrunk(at), texel: static (u, v) => new Vector2(MathF.Abs(u * 2 - 1), v), line: 0.8f);
    }

    /// <summary>A flat strip along a way over the clothes.</summary>
    private void BuildBand(Func<float, Vector3> way, float wide, Tint main)
    {
        // It lies on cloth of its own colour: lines tell it apart.
        Patch band = figure.Atlas.Add(6, 24, 1, 1, pencil =>
        {
            pencil.Canvas.Clear(main.Line);
            pencil.Fill(Shape.Box(0, 0.12f, 1, 0.76f), main);
        });
        figure.Sweep(30, 3, (u, v) =>
        {
            // The path is asked only within 0 to 1, so at its ends the direction comes from one
            // side. Above the shoulder out_ turns upwards, which lays the strip flat there.
            Vector3 at = way(u), along = way(MathF.Min(1, u + 0.01f)) - way(MathF.Max(0, u - 0.01f)), out_ = at with { Y = MathF.Max(0, (at.Y - body.Shoulder) * 6) };
            // The sine lifts the middle of the strip by 0.35 and leaves both edges down on the
            // cloth.
            return at + Vector3.Normalize(Vector3.Cross(along, out_)) * ((v - 0.5f) * wide) + Vector3.Normalize(out_) * (0.35f * MathF.Sin(v * MathF.PI));
        }, band, (_, _, at) => bones.OfTrunk(at with { Y = MathF.Min(at.Y, body.Chin - 5.2f) }), isRound: false, inner: new Vector3(0, body.Waist + 8, -1));
    }

    /// <summary>The angle at which the trunk is so wide.</summary>
    private float HalfAngle(float y, float wide) => MathF.Asin(Math.Clamp(wide / body.Trunk(Quarter, y, 1.4f).X, 0, 0.95f));
}
