/*
 * Makes six costumes, each a new record built from a name, two tints and two painters. The first
 * painter fills a sheet 360 wide and 100 high, with the front of the garment around x = 180 and
 * the emblem repeated at each x in Back; the second paints plain bands over the full width. A
 * painter clears its canvas first, and later shapes cover earlier ones, so the order of calls is
 * part of the picture. The painters are static and capture nothing, which is why each makes its
 * own tints, even when both need the same one.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>What people of the harbour wear at work.</summary>
internal sealed partial record AudienceCostume
{
    private static AudienceCostume Parka() => new("avatar_costume01", Tint.Of("#4a5a8e"), Tint.Of("#2f9fb0"), static pencil =>
    {
        Tint seam = Tint.Of("#f29a1e");
        pencil.Canvas.Clear(Sun);
        pencil.Fill(Shape.Box(0, 0, 360, 14), seam);
        pencil.Fill(Shape.Box(0, 62, 360, 10), White);
        // Drawn after the white band, so the seam runs across it unbroken down to 14 + 86 = 100.
        pencil.Fill(Shape.Box(176, 14, 8, 86), seam);
        foreach (float y in (ReadOnlySpan<float>)[24, 42, 84]) pencil.Fill(Shape.Oval(193, y, 6, 3.6f), White);
        foreach (float x in (ReadOnlySpan<float>)[120, 214]) pencil.Fill(Shape.Box(x, 76, 28, 15, 4), seam);
        foreach (float x in Back)
        {
            // The white oval that follows is smaller and sits 4 higher, which leaves an orange rim
            // 10 wide at the sides and below.
            pencil.Fill(Shape.Oval(x, 4, 62, 26), seam);
            pencil.Fill(Shape.Oval(x, 0, 52, 20), White);
            pencil.Fill(Round(Motifs.Drop(new(x, 45), 14), x), Tint.Of("#2f9fb0"));
        }
    }, static pencil =>
    {
        pencil.Canvas.Clear(Sun);
        pencil.Fill(Shape.Box(0, 70, 360, 14), White);
    });

    /// <summary>Whoever lights the lamps has one on the back.</summary>
    private static AudienceCostume LampCoat() => new("avatar_costume02", Tint.Of("#5b5470"), Tint.Of("#8a5a3c"), static pencil =>
    {
        Tint gold = Tint.Of("#f4b13a"), pale = Tint.Of("#fff0c4");
        pencil.Canvas.Clear(Tint.Of("#3d4a78"));
        pencil.Fill(Shape.Box(0, 90, 360, 4), gold);
        pencil.Fill(Shape.Box(0, 0, 360, 30), gold);
        // Counts to 12 inclusive, so there is an oval at x = 0 and one at x = 360; each edge of
        // the sheet shows half a scallop and the two halves match.
        for (int i = 0; i <= 12; i++) pencil.Fill(Shape.Oval(i * 30, 30, 15, 7), gold);
        for (int i = 0; i <= 12; i++) pencil.Fill(Shape.Oval(i * 30, 31, 5, 2.6f), pale);
        pencil.Fill(Shape.Box(178, 36, 4, 54), Tint.Of("#2b3560"));
        foreach (float y in (ReadOnlySpan<float>)[48, 64, 80]) foreach (float x in (ReadOnlySpan<float>)[166, 194]) pencil.Fill(Shape.Oval(x, y, 5, 3.4f), gold);
        foreach (float x in Back)
        {
            pencil.Fill(Shape.Oval(x, 65, 40, 23), Tint.Of("#56639a"));
            pencil.Fill(Shape.Polygon(new(x - 15, 52), new(x + 15, 52), new(x + 20, 78), new(x - 20, 78)), pale);
            pencil.Fill(Round(Motifs.Drop(new(x, 66), 8), x), Tint.Of("#ff9a3a"));
            // The lid and the foot come after the glass and each overlap it by one: the lid ends
            // at 53 over a top at 52, the foot starts at 77 over an end at 78.
            pencil.Fill(Shape.Box(x - 18, 48, 36, 5, 2), gold);
            pencil.Fill(Shape.Box(x - 22, 77, 44, 5, 2), gold);
        }
    }, static pencil =>
    {
        pencil.Canvas.Clear(Tint.Of("#3d4a78"));
        pencil.Fill(Shape.Box(0, 0, 360, 30), Tint.Of("#f4b13a"));
        pencil.Fill(Shape.Box(0, 78, 360, 22), Tint.Of("#f4b13a"));
    });

    /// <summary>Its strings are tied to a large bow behind.</summary>
    private static AudienceCostume Apron() => new("avatar_costume03", Tint.Of("#7a8a5e"), Tint.Of("#c8794a"), static pencil =>
    {
        Tint leaf = Tint.Of("#58b07a");
        pencil.Canvas.Clear(White);
        // Eighteen steps of 20 make 360, so the stripes keep their spacing up to the edge of the
        // sheet.
        for (int i = 0; i < 18; i++) pencil.Fill(Shape.Box(i * 20, 0, 4, 100), Tint.Of("#d8f0dc"));
        pencil.Fill(Shape.Box(60, 48, 240, 52, 10), leaf);
        pencil.Fill(Shape.Box(132, 16, 96, 50, 8), leaf);
        foreach (float x in (ReadOnlySpan<float>)[136, 212]) pencil.Fill(Shape.Box(x, -4, 12, 30), leaf);
        // Runs over the full width, and so ties the apron in front to the bow behind.
        pencil.Fill(Shape.Box(0, 48, 360, 6), leaf);
        pencil.Fill(Round(Motifs.Flower(new(180, 38), 10), 180), Tint.Of("#ffccdd"));
        pencil.Fill(Shape.Box(148, 66, 64, 22, 6), leaf.Light);
        foreach (float x in Back)
        {
            // side mirrors a loop, a tail and a shoulder strap about x. The straps lean in from
            // the shoulders and overlap in the middle at y = 48.
            foreach (int side in (int[])[-1, 1])
            {
                pencil.Fill(Shape.Polygon(new(x, 50), new(x + side * 42, 38), new(x + side * 42, 64)), leaf);
                pencil.Fill(Shape.Polygon(new(x, 50), new(x + side * 12, 88), new(x + side * 28, 84)), leaf);
                pencil.Fill(Shape.Polygon(new(x + side * 44, -2), new(x + side * 30, -2), new(x - side * 12, 48), new(x + side * 6, 48)), leaf);
            }

            // The knot comes last to cover the point (x, 50), where the loops and tails meet.
            pencil.Fill(Shape.Oval(x, 51, 11, 7), leaf.Shade);
        }
    }, static pencil =>
    {
        pencil.Canvas.Clear(White);
        pencil.Fill(Shape.Box(0, 60, 360, 12), Tint.Of("#d8f0dc"));
    });

    /// <summary>Letters ride on the back.</summary>
    private static AudienceCostume Courier() => new("avatar_costume04", Tint.Of("#4a466e"), White, static pencil =>
    {
        Tint orange = Tint.Of("#ff7a2a"), dark = Tint.Of("#4a466e"), strap = Tint.Of("#ffd45a");
        pencil.Canvas.Clear(orange);
        pencil.Fill(Shape.Box(0, 0, 360, 12), dark);
        pencil.Fill(Shape.Box(0, 86, 360, 14), dark);
        pencil.Fill(Shape.Box(160, 12, 40, 74), White);
        // Starts at 12, where the collar ends, and stops at 86, where the hem begins, so it must
        // be moved along with those two bands.
        pencil.Fill(Shape.Polygon(new(110, 12), new(130, 12), new(250, 86), new(230, 86)), strap);
        foreach (float x in Back)
        {
            pencil.Fill(Shape.Box(x - 56, 24, 112, 54, 8), strap);
            pencil.Fill(Shape.Box(x - 44, 32, 88, 38, 4), White);
            pencil.Stroke(Shape.Curve(new(x - 42, 34), new(x, 54), new(x + 42, 34)), dark, 4);
            // Sits on the middle of the flap line, whose point there is at 54, and must come after
            // that stroke to look like a seal.
            pencil.Fill(Round(Motifs.Heart(new(x, 55), 6), x), Rose);
        }
    }, static pencil =>
    {
        pencil.Canvas.Clear(White);
        pencil.Fill(Shape.Box(0, 34, 360, 16), Tint.Of("#ff7a2a"));
        pencil.Fill(Shape.Box(0, 78, 360, 22), Tint.Of("#4a466e"));
    });

    /// <summary>A wheel of a clock, with all its teeth.</summary>
    private static AudienceCostume Clockwork() => new("avatar_costume05", Tint.Of("#4c3f68"), Tint.Of("#a8663c"), static pencil =>
    {
        Tint gold = Tint.Of("#f4c33c"), cloth = Tint.Of("#8a6fb0");
        pencil.Canvas.Clear(cloth);
        for (int i = 0; i < 18; i++) pencil.Fill(Shape.Box(i * 20, 0, 3, 100), Tint.Of("#a48ac8"));
        pencil.Fill(Shape.Polygon(new(140, 0), new(220, 0), new(180, 60)), White);
        pencil.Fill(Shape.Box(0, 90, 360, 10), Tint.Of("#4c3f68"));
        foreach (int side in (int[])[-1, 1]) pencil.Fill(Shape.Polygon(new(180, 12), new(180 + side * 26, 4), new(180 + side * 26, 22)), gold);
        foreach (float y in (ReadOnlySpan<float>)[66, 78]) pencil.Fill(Shape.Oval(180, y, 6, 4), gold);
        pencil.Stroke(Shape.Curve(new(180, 66), new(206, 76), new(226, 64)), gold, 3);
        foreach (float x in Back)
        {
            // Each tooth is first turned about (x, 46) and then stretched sideways by 1.5; the
            // other way round, the teeth would lie on a circle and not follow the oval wheel.
            // Their tips reach 26 up and 26 * 1.5 = 39 sideways, so they stand out 5 and 7 from
            // the wheel of 32 by 21, which is painted next and hides their inner ends.
            for (int i = 0; i < 10; i++) pencil.Fill(Shape.Box(x - 7, 20, 14, 10, 2).Turned(SKMatrix.CreateRotationDegrees(i * 36, x, 46)).Turned(SKMatrix.CreateScale(1.5f, 1, x, 0)), gold);
            pencil.Fill(Shape.Oval(x, 46, 32, 21), gold);
            pencil.Fill(Shape.Oval(x, 46, 20, 13), White);
            pencil.Stroke(Shape.Curve(new(x, 36), new(x, 46), new(x + 11, 49)), Tint.Of("#4c3f68"), 3.4f);
        }
    }, static pencil =>
    {
        pencil.Canvas.Clear(White);
        pencil.Fill(Shape.Box(0, 76, 360, 24), Tint.Of("#4c3f68"));
    });

    /// <summary>Waves go out from a tower.</summary>
    private static AudienceCostume Hoodie() => new("avatar_costume06", Tint.Of("#5a6f8e"), Rose, static pencil =>
    {
        Tint cloth = Tint.Of("#2fc0b0");
        pencil.Canvas.Clear(cloth);
        pencil.Fill(Shape.Box(0, 88, 360, 12), cloth.Shade);
        pencil.Fill(Shape.Box(126, 62, 108, 24, 10), cloth.Light);
        foreach (float x in (ReadOnlySpan<float>)[164, 192]) pencil.Fill(Shape.Box(x, 0, 5, 32, 2), White);
        foreach (float x in Back)
        {
            // Runs from the largest oval to the smallest, each covering the middle of the last, so
            // that rings 9 or 10 wide remain at the sides. In the opposite order the first oval
            // would hide the others. The top of the widest is 56 - 58 * 0.62, about 20, just below
            // the hood's edge at 18.
            foreach ((float reach, Tint ring) in (ReadOnlySpan<(float, Tint)>)[(58, White), (49, cloth), (39, White), (30, cloth), (20, White)]) pencil.Fill(Shape.Oval(x, 56, reach, reach * 0.62f), ring);
            pencil.Fill(Shape.Polygon(new(x, 48), new(x + 15, 96), new(x - 15, 96)), Rose);
            pencil.Fill(Shape.Oval(x, 52, 9, 6), Rose);
            pencil.Fill(Shape.Oval(x, 0, 58, 18), cloth.Shade);
            pencil.Fill(Shape.Oval(x, -4, 48, 14), White);
        }
    }, static pencil =>
    {
        pencil.Canvas.Clear(Tint.Of("#2fc0b0"));
        // Bars 7 high at 40 and 54 leave a strip of cloth 7 high between them.
        foreach (float y in (ReadOnlySpan<float>)[40, 54]) pencil.Fill(Shape.Box(0, y, 360, 7), White);
        pencil.Fill(Shape.Box(0, 84, 360, 16), Tint.Of("#2fc0b0").Shade);
    });
}
