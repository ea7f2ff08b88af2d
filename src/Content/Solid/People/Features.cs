/*
 * Builds eyes, brows and mouth as sheets on the head, and records what each expression does to
 * them. Every sheet goes through Draw, which takes a function from a Look to places, sweeps the
 * mesh once with the calm Look, and stores the differences for each named Look in
 * figure.Expressions. SolidFace films weights for those same names. Places are in hundredths of a
 * head from its middle, with y downwards, until shape puts them on the skin.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Draws a face on its head with thin meshes that lie on the skin, and tells how each expression moves them.</summary>
internal sealed partial class Features(Figure figure, HeadShape shape, FaceTraits face, Tint hair)
{
    private readonly Hold hold = new(figure.Skeleton["Head"]);

    public void Build() => figure.KeepFlat(() =>
    {
        foreach (int side in (int[])[-1, 1])
        {
            BuildEye(side);
            BuildBrow(side);
        }

        BuildMouth();
    });

    /// <summary>A thin mesh, and where each expression moves it.</summary>
    /// <param name="places">For an expression the mesh as a function of u and v.</param>
    /// <param name="texels">The same for its places in the patch; usually u and v, whatever the face does.</param>
    private void Draw(int columns, int rows, Patch patch, Func<Look, Func<float, float, Vector3>> places, Func<Look, Func<float, float, Vector2>>? texels = null)
    {
        texels ??= static _ => static (u, v) => new Vector2(u, v);
        var calm = new Look();
        (Func<float, float, Vector3> place, Func<float, float, Vector2> texel) = (places(calm), texels(calm));
        Vector3 middle = shape.Place(default);
        int first = figure.Sweep(
            columns, rows, place, patch, (_, _, _) => hold, Stuff.Drawn, 0, isRound: false, inner: middle, texel: texel, bend: (_, _, at, _) => at - middle);
        foreach ((string name, Look look) in Look.All)
        {
            (Func<float, float, Vector3> moved, Func<float, float, Vector2> slid) = (places(look), texels(look));
            var moves = new Move[(columns + 1) * (rows + 1)];
            for (int i = 0; i < moves.Length; i++)
            {
                // u runs fastest, which must match the order in which Sweep lays its vertices.
                // With 10 columns and 1 row, i = 13 is column 2 of row 1: u = 0.2, v = 1.
                float u = (float)(i % (columns + 1)) / columns, v = (float)(i / (columns + 1)) / rows;
                moves[i] = new Move(moved(u, v) - place(u, v), patch.At(slid(u, v)) - patch.At(texel(u, v)));
            }

            // Testing places is enough, as only the ball slides its texels, and they slide
            // together with its places.
            if (moves.All(static move => move.Place.Length() < 1e-4f)) continue;
            if (!figure.Expressions.TryGetValue(name, out List<(int, Move[])>? runs)) figure.Expressions[name] = runs = [];
            runs.Add((first, moves));
        }
    }

    private void BuildBrow(int side)
    {
        float arch = face.BrowArch * 0.05f;
        Vector2[] line = [new(-0.4f, -0.66f), new(-0.14f, -0.76f - arch), new(0.2f, -0.78f - arch), new(0.5f, -0.64f)];
        Draw(10, 1, figure.Atlas.Flat(hair.Line.Mix(hair, 0.3f)), look => (u, v) =>
        {
            float width = 0.06f * face.BrowWeight * Ease.Power(1 - u, 0.45f) * MathF.Sqrt(MathF.Min(1, u * 8 + 0.02f));
            Vector2 at = Along(line, u) + new Vector2(0, (v - 0.5f) * 2 * width - look.Brow * 0.17f);
            // A positive tilt pivots near the outer end: at 1 the inner end, x = −0.4, drops by
            // 0.133 while x = 0.45 stays. A negative one pivots at 0.2, so the inner end rises and
            // the outer one sinks a little.
            at.Y += look.BrowTilt * 0.156f * ((look.BrowTilt > 0 ? 0.45f : 0.2f) - at.X);
            return shape.OnFace(side * (EyeMiddle + at.X * 24), 9 + at.Y * 24, 0.7f);
        });
    }

    private void BuildMouth()
    {
        Patch cavity = figure.Atlas.Add(96, 96, 1, 1, static pencil =>
        {
            Tint tongue = Tint.Of("#f07c86");
            pencil.Canvas.Clear(Tint.Of("#8c2840"));
            pencil.Fill(Shape.Oval(0.5f, 1.02f, 0.36f, 0.4f), tongue);
            pencil.Fill(Shape.Oval(0.5f, 0.9f, 0.2f, 0.08f), tongue.Light.Fade(0.7f));
            pencil.Fill(Shape.Box(0.08f, -0.2f, 0.84f, 0.42f, 0.14f), Tint.White);
        });
        Patch lips = figure.Atlas.Flat(face.Skin.Line.Mix(Tint.Of("#c8455c"), face.Lips * 0.6f));
        // The whole picture is stretched between the lips, so the teeth at its top go with the
        // upper lip.
        Draw(12, 4, cavity, look => (u, v) => At(look, u, v, 0, 0.35f));
        Draw(14, 1, lips, look => (u, v) => At(look, u, 0, (v - 0.5f) * 1.25f * Thin(u), 0.65f));
        Draw(14, 1, lips, look => (u, v) => At(look, u, 1, (v - 0.5f) * 0.8f * Thin(u), 0.6f));

        static float Thin(float u) => Ease.Power(MathF.Sin(MathF.PI * (0.04f + 0.92f * u)), 0.5f);

        Vector3 At(Look look, float u, float share, float aside, float lift)
        {
            (float upper, float lower) = Lips(look, u);
            float half = face.MouthWidth * (5.2f + 1.4f * look.Smile + 1.6f * look.Jaw - 1.6f * look.Round + 2.6f * look.Wide);
            return shape.OnFace(half * (u * 2 - 1), 32.2f + face.Chin * 0.3f + float.Lerp(upper, lower, share) + aside, lift);
        }
    }

    /// <summary>How low both lips are at a place across the mouth.</summary>
    private static (float Upper, float Lower) Lips(Look look, float u)
    {
        float out_ = (u * 2 - 1) * (u * 2 - 1), bow = 1 - out_, round = MathF.Sqrt(MathF.Max(0, bow));
        float calm = 1.1f * bow + look.Smile * (1.5f * bow - 1.4f * out_);
        // Without Jaw, Round and Wide both lips are the same line, and the cavity has no height.
        // At the corners, where bow is 0, they meet in every expression; in the middle a Jaw of 1
        // parts them by 5.6.
        float upper = calm - 1.4f * look.Jaw * out_ - 2.6f * look.Round * round - look.Wide * (1.6f * out_ + 0.6f);
        float lower = calm + look.Jaw * (5.6f * Ease.Power(bow, 0.7f) - 1.4f * out_) + look.Round * 3.8f * round
            + look.Wide * (8 * Ease.Power(bow, 0.65f) - 1.6f * out_ - 0.6f);
        return (upper, lower);
    }

    /// <summary>A smooth line through points.</summary>
    private static Vector2 Along(ReadOnlySpan<Vector2> points, float t)
    {
        // A Catmull-Rom curve, which passes through its points and shares t evenly among the gaps
        // between them. Seven points and t = 0.5 give exactly points[3]. At t = 1, i is held to
        // the last gap and f becomes 1, which gives the last point. It needs at least two points.
        float place = Math.Clamp(t, 0, 1) * (points.Length - 1);
        int i = Math.Min((int)place, points.Length - 2);
        Vector2 a = points[Math.Max(0, i - 1)], b = points[i], c = points[i + 1], d = points[Math.Min(points.Length - 1, i + 2)];
        float f = place - i, f2 = f * f, f3 = f2 * f;
        return 0.5f * (2 * b + (c - a) * f + (2 * a - 5 * b + 4 * c - d) * f2 + (3 * b - a - 3 * c + d) * f3);
    }
}
