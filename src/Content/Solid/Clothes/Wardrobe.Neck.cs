/*
 * Shapes collars and neckwear as surfaces around the neck and shoulders. Build lets BuildCollar
 * pick one of four cuts for the outfit's first collar, and later BuildNeckwear adds whatever other
 * pieces the outfit names. A patch of the atlas must exist before its surface, because Sweep turns
 * u and v into places in that patch. The shape itself comes from body.Trunk, which gives a place
 * by azimuth, 0 in front, height and distance from the body; a last function ties each corner to
 * the bones.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>What lies around a neck and over shoulders.</summary>
internal sealed partial class Wardrobe
{
    /// <summary>
    /// The first matching word wins, in this order, and a collar with none of them becomes a shirt
    /// collar.
    /// </summary>
    private void BuildCollar(PageLine collar)
    {
        Tint trim = collar.Colour("trim") ?? collar.Main.Shade;
        if (collar.Has("sailor")) BuildSailorCollar(collar.Main, trim);
        else if (collar.Has("frill")) BuildFrill(figure.Atlas.Flat(collar.Main));
        else if (collar.Has("stand")) BuildStandingCollar(collar.Main, trim);
        else BuildShirtCollar(collar.Main);
    }

    /// <summary>A V in front, round over the shoulders, a square flap behind.</summary>
    private void BuildSailorCollar(Tint main, Tint trim)
    {
        // The stripe covers 14.6 to 16.8 of 20 units, so it lies at v from 0.73 to 0.84, just
        // inside the outer edge.
        Patch cloth = figure.Atlas.Add(192, 64, 60, 20, pencil =>
        {
            pencil.Canvas.Clear(main);
            pencil.Fill(Shape.Box(0, 14.6f, 60, 2.2f), trim);
        });
        // Both edges as places down the trunk by azimuth in degrees.
        Table inner = new([0, 26], [16, 18], [45, 2.5f], [70, -1], [180, -1]);
        // Down the back the outer edge reaches 42 * 0.31, some 13 below body.Down(0); at 88
        // degrees only 8.5 * 0.31, which keeps the cloth short over the shoulder.
        Table outer = new([0, 46], [14, 41], [32, 30], [58, 19], [88, 8.5f], [118, 19], [136, 40], [180, 42]);
        figure.Sweep(44, 6, (u, v) =>
        {
            // More columns in front, where the edges have points.
            float azimuth = Ease.Bulge(u * 2 - 1, 1.5f) * 180, away = MathF.Abs(azimuth), down = float.Lerp(inner.One(away), outer.One(away), v);
            float over = 1.9f * Ease.Smooth(50, 90, away) * Ease.Smooth(130, 90, away) * v + (down < 0 ? 0.8f : 0.3f);
            return body.Trunk(float.DegreesToRadians(azimuth), body.Down(0) - down * 0.31f + (down < 0 ? 0.5f : 0), 2.6f * (0.55f + 0.45f * v)) + new Vector3(0, over, 0);
        }, cloth, (_, _, at) => bones.OfTrunk(at), inner: new Vector3(0, body.Shoulder - 8, -1));
    }

    /// <summary>Two rings of cloth that meet in a rounded, waving edge.</summary>
    private void BuildFrill(Patch cloth)
    {
        // Must be a whole number, or the wave would not close where u = 1 meets u = 0.
        const int Waves = 11;
        Hold hold = bones.OfTrunk(new Vector3(0, body.Chin - 4, 0));
        figure.Sweep(Waves * 5, 5, (u, v) =>
        {
            // fold is 0 at both edges and 1 halfway, so the rings start 0.5 from the trunk and
            // meet between 3.6 and 4.6 from it, as wave goes from -1 to 1.
            float wave = MathF.Sin(u * MathF.Tau * Waves), fold = MathF.Sin(v * MathF.PI), azimuth = u * MathF.Tau;
            Vector3 at = body.Trunk(azimuth, body.Chin - 3.2f, 0.5f + (3.6f + 0.5f * wave) * fold);
            return at with { Y = body.Chin - 1.6f - 4.4f * v + 0.55f * wave * fold - 0.7f * MathF.Cos(azimuth) - 1.4f * fold };
        }, cloth, (_, _, _) => hold, inner: new Vector3(0, body.Chin - 4, -2), line: 0.8f,
            dark: static (u, v) => 0.5f * MathF.Max(0, -MathF.Sin(u * MathF.Tau * Waves)) * MathF.Sin(v * MathF.PI));
    }

    private void BuildStandingCollar(Tint main, Tint trim)
    {
        Patch cloth = figure.Atlas.Add(64, 32, 1, 1, pencil =>
        {
            pencil.Canvas.Clear(main);
            pencil.Fill(Shape.Box(0, 0, 1, 0.2f), trim);
        });
        // One hold for all corners: the collar moves as one stiff piece.
        Hold hold = bones.OfTrunk(new Vector3(0, body.Chin - 4, 0));
        figure.Sweep(22, 4, (u, v) =>
        {
            // Leaves 0.45 radians free on each side of the front, about 52 degrees together, hence
            // isRound: false.
            float azimuth = 0.45f + u * (MathF.Tau - 0.9f);
            Vector3 at = body.Trunk(azimuth, body.Chin - 2, 1.3f + 0.9f * (1 - v) + 1.4f * v * v);
            return at with { Y = body.Chin + 0.2f - 4.8f * v - 0.9f * MathF.Cos(azimuth) * (1 - 1.4f * v) };
        }, cloth, (_, _, _) => hold, isRound: false, inner: new Vector3(0, body.Chin - 3, -2));
    }

    /// <summary>It stands around the neck, folds over and ends in two points.</summary>
    private void BuildShirtCollar(Tint main)
    {
        Patch cloth = figure.Atlas.Add(64, 24, 64, 24, pencil =>
        {
            pencil.Canvas.Clear(main);
            pencil.Fill(Shape.Box(0, 22.6f, 64, 2), main.Line);
            pencil.Fill(Shape.Box(0, 0, 1, 24), main.Line);
            pencil.Fill(Shape.Box(63, 0, 1, 24), main.Line);
        });
        figure.Sweep(34, 6, (u, v) =>
        {
            // The ends stand 0.1 radians from the front at the neck and 0.26 at the lower edge, so
            // the gap widens downwards. front is 0 at 0.42 radians on either side, where point
            // peaks at 3.6 and pulls the edge down into a tip.
            float azimuth = MathF.PI + Ease.Bulge(u * 2 - 1, 0.8f) * (MathF.PI - 0.1f - 0.16f * v), front = MathF.PI - MathF.Abs(azimuth - MathF.PI) - 0.42f;
            float point = 3.6f * MathF.Exp(-front * front / 0.07f);
            Vector3 at = body.Trunk(azimuth, body.Chin - 2.4f, 0.5f + 2.9f * Ease.Power(v, 0.9f) + 0.35f * point * v);
            return at with { Y = body.Chin - 1.3f - 0.9f * MathF.Cos(azimuth) + 0.8f * MathF.Sin(v * 2.4f) - (3.4f + point) * v };
        }, cloth, (_, _, at) => bones.OfTrunk(at with { Y = MathF.Min(at.Y, body.Chin - 4) }), isRound: false, inner: new Vector3(0, body.Chin - 6, -2));
    }

    /// <summary>
    /// Unlike the cuts of a collar, these pieces do not exclude each other. A turtleneck is no
    /// piece of its own but a word of the top.
    /// </summary>
    private void BuildNeckwear()
    {
        if (outfit.Find("top") is { } top && top.Word("neck") == "turtle") BuildTurtleneck(figure.Atlas.Flat(top.Main));
        if (outfit.Find("chain") is { } chain) BuildChain(figure.Atlas.Flat(chain.Main), body.Down(chain.Number("to", 56)));
        if (outfit.Find("tie") is { } tie) BuildTie(tie);
        if (outfit.Find("bow") is { } bow) BuildBow(bow);
        if (outfit.Find("cape") is { } cape) BuildCape(cape);
        if (outfit.Find("hood") is { } hood) BuildHood(hood);
        if (outfit.Find("scarf") is { } scarf) BuildScarf(scarf);
        if (outfit.Find("earphones") is { } phones) BuildEarphones(phones);
    }

    /// <summary>
    /// Reaches down to body.Chin - 3.8, while BuildTrunk starts such a top at body.Chin - 1, so the
    /// two overlap and leave no bare ring.
    /// </summary>
    private void BuildTurtleneck(Patch cloth) => figure.Sweep(
        18, 5, (u, v) => body.Trunk(u * MathF.Tau, body.Chin - 2, 0.7f + 0.6f * MathF.Sin(v * MathF.PI)) with { Y = body.Chin + 0.4f - 4.2f * v }, cloth,
        (_, _, at) => bones.OfTrunk(at with { Y = MathF.Min(at.Y, body.Chin - 3) }));

    private void BuildChain(Patch metal, float low)
    {
        figure.Sweep(28, 3, (u, v) =>
        {
            // The middle hangs at low and both ends rise to body.Chin - 4.2. The power makes the
            // curve flat below: halfway to an end it has climbed only a third, 0.5 to the 1.6th
            // being 0.33.
            float s = u * 2 - 1, y = low + (body.Chin - 4.2f - low) * Ease.Power(MathF.Abs(s), 1.6f);
            return body.Trunk(s * 0.8f, y, 2.4f + 0.4f * MathF.Sin(v * MathF.PI)) + new Vector3(0, (v - 0.5f) * 0.7f, 0);
        }, metal, (_, _, at) => bones.OfTrunk(at), isRound: false, inner: new Vector3(0, body.Chin - 12, -2), line: 0.5f);
        Vector3 pendant = body.Trunk(0, low, 2.3f) - new Vector3(0, 1.6f, 0);
        figure.AddDisc(pendant, Vector3.UnitZ, 2.1f, 0.6f, metal, bones.OfTrunk(pendant));
    }

    private void BuildBow(PageLine bow)
    {
        // Uses the same scale of 0.31 as the sailor collar: the usual 20 puts the knot 6.2 below
        // body.Down(0).
        Vector3 middle = body.Trunk(0, body.Down(0) - bow.Number("at", 20) * 0.31f, 3.6f);
        figure.AddBow(middle, bow.Number("size", 1) * 1.15f, bow.Main, bones.OfTrunk(middle), hasEnds: !bow.Has("short"));
    }
}
