using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>A dressed body: shells around the trunk, tubes around the limbs, and what sits on them.</summary>
internal sealed partial class Wardrobe
{
    private const float Quarter = MathF.PI / 2, Nowhere = 1000;

    private readonly Figure figure;
    private readonly Body body;
    private readonly Outfit outfit;
    private readonly BodyBones bones;
    private readonly Patch skin;

    /// <summary>Where jacket and skirt end.</summary>
    private readonly float jacketEnd = Nowhere, skirtEnd = Nowhere;

    public Wardrobe(Figure figure, Body body, Outfit outfit)
    {
        (this.figure, this.body, this.outfit) = (figure, body, outfit);
        bones = new BodyBones(figure.Skeleton, body, Sole);
        // Whoever wears the body gives it its colour.
        skin = figure.Atlas.Flat(SKColors.White);
        if (outfit.Find("jacket") is { } jacket)
        {
            float hem = jacket.Number("hem", 110);
            jacketEnd = hem > 130 ? body.Hip - (hem - 128) * 0.42f - 6 : body.Down(hem);
            // A skirt goes over all that would reach below its waist.
            if (hem > 112 && outfit.Find("skirt") is not null) jacketEnd = body.Waist - 2;
        }

        if (outfit.Find("skirt") is { } skirt) skirtEnd = SkirtTop - SkirtLength(skirt);
        bones.AddSkirt(MathF.Min(body.Hip - 12, MathF.Min(jacketEnd, skirtEnd)));
    }

    public void Build()
    {
        BuildTrunk();
        BuildArms();
        BuildLegs();
        if (outfit.All("collar").FirstOrDefault() is { } collar) BuildCollar(collar);
        if (outfit.Find("bib") is { } bib) BuildBib(bib);
        if (outfit.Find("apron") is { } apron) BuildApron(apron);
        BuildNeckwear();
        BuildBelts();
    }

    private void BuildTrunk()
    {
        PageLine top = outfit.Find("top")!;
        float start = body.Chin - top.Word("neck") switch { "wide" => 6.2f, "turtle" => 1, _ => 3.8f };
        Shell(skin, body.Chin + 8, start - 1.4f, 0, 0, 24, 7, Stuff.Skin, dark: ShadeOfChin);
        Patch cloth = figure.Atlas.Add(288, 160, 72, 40, pencil => ClothPainter.Fill(pencil, top, 72, 40));
        int first = figure.Corners.Count;
        // It is tucked in.
        Shell(cloth, start, body.Waist - 1.5f, 0.55f, 0, 24, 9);
        if (outfit.Find("jacket") is not { } jacket) return;

        float seen = jacket.Number("open", 10) * 0.45f + 2.5f;
        figure.Hide(first, at => at.Y < body.Chin - 5.5f && (at.Z < 1 || (MathF.Abs(at.X) > seen && at.Y > jacketEnd + 3)));
        float loose = 1.25f + jacket.Number("loose", 2) * 0.16f, high = body.Chin - 4.1f - jacketEnd;
        Patch coat = figure.Atlas.Add(384, 224, ClothPainter.JacketWidth, high, pencil => ClothPainter.PaintJacket(pencil, jacket, high));
        Shell(
            coat, body.Chin - 4.1f, jacketEnd, loose, jacket.Number("open", 10) * 0.3f, 28, jacketEnd < body.Hip ? 14 : 10, flare: jacket.Number("flare", 0) * 0.2f,
            isJacket: true);
    }

    /// <summary>A head throws its shadow on the neck, but not on the nape.</summary>
    private float ShadeOfChin(float azimuth, float height) =>
        0.8f * Ease.Smooth(body.Chin - 3.4f, body.Chin - 1, height) * Ease.Smooth(2.4f, 1.7f, MathF.Abs(azimuth));

    /// <summary>A layer around the trunk, open in front by so many centimetres on each side.</summary>
    /// <param name="dark">How deep a place lies in the shade, by azimuth and height.</param>
    private void Shell(
        Patch patch, float top, float bottom, float loose, float open, int columns, int rows, Stuff stuff = Stuff.Cloth, Func<float, float, float>? dark = null, float flare = 0,
        bool isJacket = false)
    {
        float hipline = body.Hip - 9;
        figure.Sweep(columns, rows, At, patch, (_, _, at) => OfTrunk(at), stuff, isRound: open == 0, inner: new Vector3(0, (top + bottom) / 2, -1),
            bend: (_, _, at, normal) => SoftShoulder(at, normal), dark: dark is null ? null : (u, row) => dark((u - 0.5f) * MathF.Tau, float.Lerp(top, bottom, Row(row))),
            texel: static (u, row) => new Vector2(u, Row(row)));

        // Rows are close where the shoulders curve.
        static float Row(float row) => Ease.Power(row, 1.6f);

        Vector3 At(float u, float row)
        {
            float v = Row(row), y = float.Lerp(top, bottom, v);
            float wide = loose * (0.55f + 0.45f * Ease.Smooth(0, 0.2f, v)) + flare * Ease.Smooth(0.45f, 1, v) + MathF.Max(0, body.Hip - 4 - y) * 0.24f;
            if (isJacket && bottom < body.Hip - 4) wide += (2.3f + 1.4f * MathF.Max(0, body.LegRadius(body.Hip - 7) - 6.6f)) * Ease.Smooth(body.Waist, body.Hip, y);
            // The opening is a straight line downwards, whatever the body's width.
            float gap = MathF.Asin(Math.Clamp(open * (1 + 0.5f * v) / (body.Trunk(Quarter, MathF.Max(y, hipline)).X + wide), 0, 0.95f));
            // A jacket's edges meet in front, even closed.
            float azimuth = isJacket ? gap + u * (MathF.Tau - 2 * gap) : (u - 0.5f) * MathF.Tau;
            return body.Trunk(azimuth, MathF.Max(y, hipline), wide) with { Y = y };
        }
    }

    private Hold OfTrunk(Vector3 at) =>
        at.Y < body.Hip - 2 ? bones.OfSkirt(at, Ease.Smooth(body.Hip + 3, body.Hip - 10, at.Y)) : bones.OfTrunk(at);

    /// <summary>Sleeve and trunk are two surfaces with one shading: near the shoulder their normals come from one rounded field.</summary>
    private Vector3 SoftShoulder(Vector3 at, Vector3 normal)
    {
        float near = 1 - Ease.Smooth(4.5f, 9.5f, MathF.Min(Vector3.Distance(at, body.Arm(1, 0.5f)), Vector3.Distance(at, body.Arm(-1, 0.5f))));
        return near <= 0 ? normal : Vector3.Lerp(normal, Ease.Slope(Field, at), near);

        float Field(Vector3 p)
        {
            float ahead = body.Trunk(0, p.Y).Z, behind = body.Trunk(MathF.PI, p.Y).Z, wide = body.Trunk(Quarter, p.Y).X, deep = (ahead - behind) / 2;
            float trunk = (new Vector2(p.X / wide, (p.Z - (ahead + behind) / 2) / deep).Length() - 1) * MathF.Min(wide, deep);
            Vector3 root = body.Arm(p.X > 0 ? 1 : -1, 0), way = body.Arm(p.X > 0 ? 1 : -1, 1) - root;
            float arm = Vector3.Distance(p, root + way * Math.Clamp(Vector3.Dot(p - root, way), 0, 40)) - body.ArmRadius;
            return Ease.Join(arm, trunk, 6);
        }
    }
}
