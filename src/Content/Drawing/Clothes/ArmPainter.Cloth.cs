using SkiaSharp;

namespace Velmo.Content.Drawing;

internal sealed partial class ArmPainter
{
    private SKColor FoldColour => Cloth.Shade.Mix(Cloth.Line, 0.35f).Fade(0.85f);

    private void DrawPattern()
    {
        if (sleeve!.Colour("band") is { } band) pencil.Within(shape.Half(isForearm: false), () =>
        {
            Around(arm.Root, 20, 28.5f, band);
            Around(arm.Root, 15.5f, 18, band.Light);
        });
        if (sleeve.Colour("with") is not { } second) return;
        switch (sleeve.Word("pattern"))
        {
            case "stripes":
                // Counted from the elbow on both bones, they meet in its fold.
                foreach (bool isForearm in new[] { false, true }) pencil.Within(shape.Half(isForearm), () =>
                {
                    for (float at = -19.5f; at < 70; at += 7.8f) Around(isForearm ? arm.End : arm.Root, at, at + 3.3f, second);
                });
                break;
            case "dots":
                for (int i = 0; i < 22; i++)
                {
                    float t = 0.06f + i * 0.09f;
                    if (t < until) pencil.Dot(On(t) + Side(t) * ((i % 3 - 1) * 8.5f), 1.8f, second);
                }
                break;
        }
    }

    /// <summary>A band around the bone that leads from the elbow to an end, so far from the elbow.</summary>
    private void Around(Vector2 end, float from, float to, Tint colour)
    {
        Vector2 way = Vector2.Normalize(end - arm.Bend);
        pencil.Tone(Limb.Band(arm.Bend + way * from, arm.Bend + way * to, 24 + thick, 24 + thick), colour, 3);
    }

    /// <summary>Two lines fan out of a bent elbow, and the end of the sleeve is gathered.</summary>
    private void DrawFolds()
    {
        SKColor fold = FoldColour;
        // Cloth hangs down from the bones in wedges of shade that run out along them, away from the elbow.
        foreach ((float t, float slant) in new[] { (0.62f, -1f), (1.34f, 1f), (1.6f, 0.8f) })
        {
            if (t + 0.1f > until) continue;
            Vector2 side = Side(t) * (Side(t).Y > 0 ? 1 : -1), way = t <= 1 ? Vector2.Normalize(arm.Bend - arm.Root) : arm.EndWay;
            pencil.Crease(
                Cloth, 5.5f, Taper.End, On(t) + side * (11 + thick), On(t) + side * (5 + thick * 0.5f) + way * 6 * slant, On(t) - side * 2 + way * 17 * slant);
        }
        if (until > 1.2f && arm.Angle is > 25 and < 125)
        {
            Vector2 upper = Vector2.Normalize(arm.Root - arm.Bend), lower = arm.EndWay, crease = shape.Crease(Elbow);
            pencil.Brush(
                fold, 2.1f, Taper.End, crease, Vector2.Lerp(crease, arm.Bend, 0.45f) + upper * 4,
                Vector2.Lerp(crease, arm.Bend, 0.8f) + upper * 10);
            pencil.Brush(
                fold, 1.7f, Taper.End, crease, Vector2.Lerp(crease, arm.Bend, 0.4f) + lower * 3,
                Vector2.Lerp(crease, arm.Bend, 0.7f) + lower * 9);
        }
        if (until > 1.5f)
        {
            Vector2 end = arm.Below(until - 1.12f), side = Side(1.8f) * (5 + thick);
            pencil.Brush(fold, 1.5f, Taper.End, end + side, end + side * 0.4f - arm.EndWay * 5, end - side * 0.2f - arm.EndWay * 7);
        }
    }
}
