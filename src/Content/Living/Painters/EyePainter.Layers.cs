using SkiaSharp;
using Velmo.Content.Living;

namespace Velmo.Content.Drawing;

/// <summary>The same eye in layers: white, iris and lights are pictures; lids and lashes are bands that follow the lids' curves.</summary>
internal sealed partial class EyePainter
{
    /// <summary>Where both lids meet in a blink, and where a laugh shuts them.</summary>
    private static readonly Vector2[] Blink = [
        new(-0.46f, 0.17f), new(-0.4f, 0.235f), new(-0.24f, 0.315f), new(0, 0.35f), new(0.24f, 0.315f), new(0.42f, 0.22f), new(0.56f, 0.1f)];

    private static readonly Vector2[] Beam = [
        new(-0.5f, 0.17f), new(-0.4f, 0.05f), new(-0.24f, -0.06f), new(0.02f, -0.12f), new(0.26f, -0.06f), new(0.43f, 0.06f), new(0.56f, 0.2f)];

    /// <summary>Length of the paints, and what thin lines leave free at both ends.</summary>
    private const float PaintLength = 64, PaintEnd = 4;

    private float Open => 0.4f * face.EyeOpenness;

    private Vector2[] Upper => LidsOf(Open, 0).Upper;

    /// <summary>From the inner corner to the outer one, as the upper lid.</summary>
    private Vector2[] Lower => [.. LidsOf(Open, 0).Lower.Reverse()];

    public SKMatrix Frame(Vector2 at, int side) => Place(at, side, 1, 0);

    public void DrawWhite()
    {
        using SKShader ball = SKShader.CreateRadialGradient(
            new SKPoint(0, 0.1f), 0.56f, [Tint.White, Tint.White, LidShadow.Mix(Tint.White, 0.35f)], [0, 0.62f, 1], SKShaderTileMode.Clamp);
        (Vector2[] upper, Vector2[] lower) = LidsOf(Open, 0);
        pencil.Fill(Shape.Pieces(upper, lower), ball);
    }

    public void DrawIrisAlone()
    {
        pencil.Canvas.Translate(-0.02f, -0.015f);
        pencil.Canvas.Scale(1, MathF.Max(1, 0.45f + 1.43f * Open));
        DrawIris();
    }

    public void DrawLights(int side) => DrawReflections(side, new Vector2(-0.02f, -0.015f), Open);

    /// <summary>What the bands of the lids are painted with, one below the other.</summary>
    public void DrawPaints()
    {
        using SKShader lashes = SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(PaintLength, 0), [lashEnd, lash, lash, lashEnd], [0, 0.3f, 0.78f, 1], SKShaderTileMode.Clamp);
        pencil.Fill(Row(EyePaint.Lashes, 1.5f), lashes);
        pencil.Fill(Row(EyePaint.Skin, 1), face.Skin.Line.Fade(0.75f));
        pencil.Fill(Row(EyePaint.ThinLashes, 1), lash);
        pencil.Fill(Row(EyePaint.Lid, 0), face.Skin.Mix(Tint.Of("#ff5a6a"), 0.3f).Shade.Fade(0.34f));
        SKColor dark = Tint.Of("#6a4f9a").Fade(0.36f);
        (float top, float height) = RowOf(EyePaint.Shadow);
        using SKShader shadow = SKShader.CreateLinearGradient(
            new SKPoint(0, top), new SKPoint(0, top + height), [dark, dark, dark.WithAlpha(0)], [0, 0.86f, 1], SKShaderTileMode.Clamp);
        pencil.Fill(Row(EyePaint.Shadow, 0), shadow);

        static SKPath Row(EyePaint paint, float rim) => Shape.Box(0, RowOf(paint).Top + rim, PaintLength, RowOf(paint).Height - 2 * rim);
    }

    /// <param name="find">Where the painted white lies on the sheet.</param>
    public void AddWhite(Bands bands, Func<Vector2, Vector2> find)
    {
        Band open = Between(Upper, Lower, 0.03f);
        bands.Add(18, [open, Between(Blink, Blink), Between(Beam, Beam)], (t, isTop) => find(isTop ? open.Top(t) : open.Bottom(t)));
    }

    /// <summary>What the lid throws on white and iris.</summary>
    /// <param name="find">Where a place of the paints lies on the sheet.</param>
    public void AddShadow(Bands bands, Func<Vector2, Vector2> find)
    {
        (float top, float height) = RowOf(EyePaint.Shadow);
        bands.Add(
            14, [Band.Along(Upper, -0.1f, 0.17f), Band.Along(Blink, -0.02f, 0), Band.Along(Beam, -0.02f, 0)], find(new Vector2(0, top)),
            find(new Vector2(PaintLength, top + height)));
    }

    public void AddLids(Bands bands, Func<Vector2, Vector2> find)
    {
        Vector2[] upper = Upper, lower = Lower;
        Vector2[] fold = [
            new(-0.34f, upper[2].Y - 0.14f), new(-0.05f, upper[3].Y - 0.19f), new(0.27f, upper[4].Y - 0.17f), new(0.54f, upper[5].Y - 0.13f)];
        Vector2[] shutFold = [new(-0.34f, -0.02f), new(-0.05f, -0.1f), new(0.26f, -0.08f), new(0.5f, 0)];
        Vector2[] beamFold = [new(-0.3f, -0.27f), new(0, -0.36f), new(0.26f, -0.3f), new(0.47f, -0.16f)];
        float lid = RowOf(EyePaint.Lid).Top + RowOf(EyePaint.Lid).Height / 2;
        bands.Add(
            12, [Between(fold, upper), Between(shutFold, Blink), Between(beamFold, Beam)], find(new Vector2(PaintEnd, lid - 1)),
            find(new Vector2(PaintLength - PaintEnd, lid + 1)));
        Line(10, EyePaint.Skin, (fold, Thin(0.026f)), (shutFold, Thin(0.02f)), (beamFold, Thin(0.016f)));

        // The lower lid: a line of skin inside, thin lashes outside. Shut, both hide under the upper one.
        Vector2[] outer = [new(-0.08f, 0.36f), new(0.1f, 0.362f), new(0.29f, 0.335f), new(0.46f, 0.245f), new(0.53f, 0.09f)];
        Line(9, EyePaint.Skin, (lower[1..5], Thin(0.018f)), (Blink[1..5], Thin(0.01f)), (Beam[1..5], Thin(0.01f)));
        Line(10, EyePaint.ThinLashes, (outer, Thin(0.03f)), (Blink[3..], Thin(0.01f)), (Beam[3..], Thin(0.01f)));

        for (int i = 0; i < face.Lashes; i++)
        {
            var root = new Vector2(0.44f - i * 0.1f, (-0.32f - i * 0.28f) * Open);
            var low = new Vector2(0.42f - i * 0.12f, 0.24f + i * 0.055f);
            var high = new Vector2(0.4f + i * 0.07f, 0.05f + i * 0.08f);
            Line(
                5, EyePaint.ThinLashes, ([root, root + new Vector2(0.13f, -0.05f), root + new Vector2(0.25f - i * 0.04f, -0.17f)], Pointed(0.075f)),
                ([low, low + new Vector2(0.1f, 0.05f), low + new Vector2(0.2f - i * 0.03f, 0.07f)], Pointed(0.05f)),
                ([high, high + new Vector2(0.11f, 0.03f), high + new Vector2(0.22f, 0.02f)], Pointed(0.045f)));
        }

        Line(
            22, EyePaint.Lashes, ([.. upper[..^1], new(0.56f, -0.03f), new(0.74f, -0.15f)], Heavy(0.075f, 0.05f, 0.025f)),
            ([.. Blink, new(0.7f, 0.03f)], Heavy(0.06f, 0.03f, 0.045f)), ([.. Beam, new(0.64f, 0.27f)], Heavy(0.065f, 0.02f, 0.045f)));

        void Line(int columns, EyePaint paint, params ReadOnlySpan<(Vector2[] Line, Func<float, float, float> Width)> states)
        {
            (float top, float height) = RowOf(paint);
            float end = paint == EyePaint.Lashes ? 0 : PaintEnd;
            bands.Add(
                columns, [.. states.ToArray().Select(state => Band.Of(new Ribbon(state.Line, state.Width)))], find(new Vector2(end, top)),
                find(new Vector2(PaintLength - end, top + height)));
        }

        static Func<float, float, float> Thin(float width) => (t, _) => 1.5f * width * MathF.Pow(4 * t * (1 - t), 0.6f);

        static Func<float, float, float> Pointed(float width) => (t, _) => 1.5f * width * (1 - t);

        // It grows upwards, not away from the lid, and thickens towards its wing.
        static Func<float, float, float> Heavy(float above, float growth, float below) => (t, s) =>
            1.5f * (s > 0 ? below : above + growth * t) * MathF.Pow(MathF.Min(1, t * 1.7f + 0.02f), 0.9f) * MathF.Pow(MathF.Min(1, (1 - t) * 3.8f), 0.9f);
    }

    /// <summary>
    /// About as high as a screen shows them: what is made much smaller there would fray. Lines leave a quarter free above and below, which the
    /// device needs to smooth them, so their bands are half as wide again as what one sees.
    /// </summary>
    private static (float Top, float Height) RowOf(EyePaint paint) => paint switch
    {
        EyePaint.Lashes => (0, 8),
        EyePaint.Skin => (8, 4),
        EyePaint.ThinLashes => (12, 4),
        EyePaint.Lid => (16, 4),
        _ => (20, 8),
    };

    /// <summary>1 on the upper lid and above, 0 on the lower.</summary>
    public float Height(Vector2 point)
    {
        float x = Math.Clamp(point.X, -0.452f, 0.505f), upper = YOf(Upper, x, MathF.Min), lower = YOf(Lower, x, MathF.Max);
        return Math.Clamp(1 - (point.Y - upper) / MathF.Max(0.02f, lower - upper), 0, 1);
    }

    /// <summary>Columns between two curves, counted along them as the lids' own lines are, so that they stay together in every state.</summary>
    private static Band Between(Vector2[] top, Vector2[] bottom, float rim = 0)
    {
        Ribbon upper = new(top, 0, 0), lower = new(bottom, 0, 0);
        return new Band(t => upper.At(t) + new Vector2(Out(t), -rim), t => lower.At(t) + new Vector2(Out(t), rim));

        float Out(float t) => t == 0 ? -rim : t == 1 ? rim : 0;
    }

    /// <summary>Where a line crosses a column; the corners of an eye are steep, so it may do so twice.</summary>
    private static float YOf(Vector2[] line, float x, Func<float, float, float> choose)
    {
        const int Steps = 56;
        var ribbon = new Ribbon(line, 0, 0);
        float best = float.NaN;
        for (int i = 0; i < Steps; i++)
        {
            Vector2 from = ribbon.At((float)i / Steps), to = ribbon.At((i + 1f) / Steps);
            if ((from.X - x) * (to.X - x) > 0 || from.X == to.X) continue;
            float y = float.Lerp(from.Y, to.Y, (x - from.X) / (to.X - from.X));
            best = float.IsNaN(best) ? y : choose(best, y);
        }

        return float.IsNaN(best) ? line.MinBy(point => MathF.Abs(point.X - x)).Y : best;
    }
}

/// <summary>The paints of the lids, from the top of their picture down.</summary>
internal enum EyePaint
{
    Lashes,
    Skin,
    ThinLashes,
    Lid,
    Shadow,
}
