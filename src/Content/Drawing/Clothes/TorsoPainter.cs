/*
 * Paints the clothed trunk in layers, from the skin of the neck outwards, on places that come from
 * Body.At, so that cloth follows lean, tilt and turn. Draw paints the neck and then the pieces
 * that the outfit has, and a later piece covers an earlier one. Trunk, fed by Edge, makes the
 * outline that skin, top and jacket share, each with its own looseness and flare. The methods for
 * top, bib, jacket and apron build a shape, paint it and lay a pattern on it before any details.
 * Silhouette and Looseness only measure and paint nothing.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws neck, top and what is worn over it: jackets, coats, waistcoats, bibs and aprons.</summary>
internal sealed partial class TorsoPainter(Pencil pencil, Body body, Outfit outfit, Tint skin)
{
    private readonly Build build = body.Build;

    /// <summary>The whole silhouette of the clothed trunk, which arms throw their shadow on.</summary>
    public SKPath Silhouette() => Trunk(outfit.Find("jacket") is { } jacket ? HemOf(jacket) : 122, 4, Flare(outfit.Find("jacket")));

    /// <summary>Whoever sits facing the viewer sits on the tails of a long coat.</summary>
    private float HemOf(PageLine jacket) => MathF.Min(jacket.Number("hem", 118), body.Pose.Trunk < 1 && MathF.Abs(body.Pose.Turn) < 40 ? 134 : 400);

    /// <summary>How far the outermost cloth stands off the trunk.</summary>
    public static float Looseness(Outfit outfit) =>
        outfit.Find("jacket")?.Number("loose", 3.5f) ?? outfit.Find("top")?.Number("loose", 1.2f) ?? 0;

    public void Draw()
    {
        DrawNeck();
        DrawClothes();
    }

    /// <summary>
    /// The order is the layering: a bib lies over the top but under the jacket, and an apron over
    /// both. A piece that the outfit lacks is skipped.
    /// </summary>
    private void DrawClothes()
    {
        if (outfit.Find("top") is { } top) DrawTop(top);
        if (outfit.Find("bib") is { } bib) DrawBib(bib);
        if (outfit.Find("jacket") is { } jacket) DrawJacket(jacket);
        if (outfit.Find("apron") is { } apron) DrawApron(apron);
        if (outfit.Find("belt") is { } belt) DrawBelt(belt);
    }

    private void DrawNeck()
    {
        float width = build.Neck;
        // The points at 26 and 48 are plain coordinates that stay put when the body leans; those
        // from Body.At follow the pose. The trunk down to v = 40, drawn in by up to 3, joins them,
        // so that skin fills a deep neckline without showing beside the cloth.
        SKPath neck = Shape.Union(
            Shape.Pieces(
                [new Vector2(-width, 26), new Vector2(-width * 0.96f, 48), body.At(-width - 1, 4), body.At(-width * 1.9f, 12)],
                [body.At(width * 1.9f, 12), body.At(width + 1, 4), new Vector2(width * 0.96f, 48), new Vector2(width, 26)]),
            Trunk(40, -3, 0));
        pencil.Outline(skin.Line, neck);
        pencil.Fill(neck, skin);
        pencil.Within(neck, () =>
        {
            // The head's shadow. Its lower three points move against the light: with Light at 1
            // the lowest lies at x = -4, while the upper edge stays fixed.
            pencil.Fill(
                Shape.Blob([
                    new(-40, 20), new(40, 20), new(28 - 4 * pencil.Light, 53), new(-4 * pencil.Light, 62),
                    new(-28 - 4 * pencil.Light, 53)]),
                skin.Shade);
            // An ordinary neckline has its middle at v = 4 + 7 = 11 and hides these lines; a low
            // one, at 4 + 26 = 30, bares their inner ends.
            foreach (int side in new[] { -1, 1 })
                pencil.Brush(skin.Line.Fade(0.6f), 1.2f, Taper.Both, body.At(side * 5, 17), body.At(side * 14, 15), body.At(side * 27, 14));
        });
    }

    /// <summary>The body's outline from the neck to a hem, widened by looseness and by a flare below the waist.</summary>
    private SKPath Trunk(float hem, float loose, float flare, float neckline = 4, float depth = 7)
    {
        // The right edge runs down and the left one is reversed to run up, so the four lists form
        // one closed loop, each starting where the last ended. Without the reversal the outline
        // would cross itself.
        Vector2[] right = [.. Edge(1, hem, loose, flare)], left = [.. Edge(-1, hem, loose, flare).Reverse()];
        return Shape.Pieces(
            right,
            [right[^1], body.At(build.Hips * 0.5f, hem + 3.5f), body.At(0, hem + 5), body.At(-build.Hips * 0.5f, hem + 3.5f), left[0]],
            left,
            [
                left[^1], body.At(-build.Neck * 0.55f, neckline + depth * 0.8f), body.At(0, neckline + depth),
                body.At(build.Neck * 0.55f, neckline + depth * 0.8f), right[0]]);
    }

    private IEnumerable<Vector2> Edge(int side, float hem, float loose, float flare)
    {
        float[] heights = [3, 8, 13, 19, 28, 40, 52, 70, 90, 108, 126, 142, 160, 178, 196];
        // Heights closer than 4 to the hem are dropped to avoid a kink: a hem of 122 follows 108,
        // not 118. Looseness counts a quarter up to v = 8 and fully from v = 20. Flare starts at v
        // = 84 and grows to three times its number: a flare of 10 adds 6 at v = 108.
        foreach (float v in heights.Where(v => v < hem - 4).Append(hem))
            yield return body.At(
                side * (body.Width(v) + loose * Math.Clamp((v - 4) / 16, 0.25f, 1) + flare * Math.Clamp((v - 84) / 40, 0, 3)), v);
    }

    /// <summary>
    /// A missing piece has no flare, so callers may pass the result of Find as it is.
    /// </summary>
    private static float Flare(PageLine? piece) => piece?.Number("flare", 0) ?? 0;

    private void DrawTop(PageLine top)
    {
        // A top without a "neck" word, or with "turtle", gets the depth of 7.
        float hem = top.Number("hem", 126), depth = top.Word("neck") switch { "low" => 26, "wide" => 15, _ => 7 };
        SKPath cloth = Trunk(hem, top.Number("loose", 1.2f), Flare(top), top.Word("neck") == "wide" ? 8 : 4, depth);
        pencil.Part(cloth, top.Main, 9);
        Patterns.Draw(pencil, body, cloth, top, top.Main, 4, hem);
        pencil.Within(cloth, () =>
        {
            // Under a jacket the top stays smooth; the jacket draws folds of its own.
            if (outfit.Find("jacket") is null) DrawFolds(top.Main, hem, Flare(top));
            if (top.Has("buttons")) DrawPlacket(top.Main, top.Colour("buttons") ?? top.Main.Light, 0, 14, hem);
            if (top.Colour("trim") is { } trim)
            {
                // The rim repeats the neckline's depth and must change along with Trunk. At the
                // usual depth its middle lies at 13, just below the cloth's edge at 11, and the
                // clip cuts off what rises above that edge.
                Vector2[] rim = [
                    body.At(-build.Neck - 4, 4), body.At(-build.Neck * 0.55f, 4 + depth), body.At(0, 6 + depth),
                    body.At(build.Neck * 0.55f, 4 + depth), body.At(build.Neck + 4, 4)];
                pencil.Stroke(Shape.Curve(rim), trim, 5);
            }
            if (top.Word("mark") is { } mark) DrawMark(mark, body.At(0, 56), 15, top.Colour("ink") ?? top.Main.Light);
        });
        // The roll rises above the top's own outline, so it is drawn after the clipped part.
        if (top.Word("neck") == "turtle") DrawTurtleneck(top);
    }

    private void DrawTurtleneck(PageLine top)
    {
        float width = build.Neck + 4.5f;
        // The upper rim is in plain coordinates like the neck's, the lower one follows the body.
        // Its middle at v = 14 covers the neckline at 11.
        SKPath roll = Shape.Blob(
            new Vector2(-width, 50), new Vector2(0, 55), new Vector2(width, 50), body.At(width + 1, 3), body.At(width, 9),
            body.At(0, 14), body.At(-width, 9), body.At(-width - 1, 3));
        pencil.Part(roll, top.Main, 4);
        pencil.Within(roll, () =>
        {
            // Seven ribs, from u = -15 to 15, spread slightly on their way down. They start above
            // the roll and the clip trims them.
            for (float u = -15; u <= 15; u += 5) pencil.Brush(
                top.Main.Shade.Shade.Fade(0.6f), 1.1f, Taper.Both, body.At(u, -8), body.At(u * 1.08f, 3), body.At(u * 1.04f, 13));
        });
    }

    private void DrawJacket(PageLine jacket)
    {
        float hem = HemOf(jacket), open = jacket.Number("open", 13), flare = Flare(jacket), loose = jacket.Number("loose", 3.5f);
        Tint cloth = jacket.Main;
        SKPath whole = Trunk(hem, loose, flare, 1, 4);
        float spread = flare * 0.3f;
        // The gap starts above the collar and ends at hem + 14, beyond the hem's lowest point at
        // hem + 5, so the cut leaves no strip that joins the panels. It widens downwards with the
        // flare.
        SKPath gap = Shape.Pieces(
            [body.At(-build.Neck - 1.5f, -4), body.At(-open * 1.15f, 26), body.At(-open, 60), body.At(-open - spread, hem + 14)],
            [body.At(open + spread, hem + 14), body.At(open, 60), body.At(open * 1.15f, 26), body.At(build.Neck + 1.5f, -4)]);
        SKPath panels = open > 0 ? whole.Op(gap, SKPathOp.Difference) : whole;

        // The shadow falls on what shows in the gap, the top or else bare skin. It comes before
        // the panels, which then cover its edge.
        if (open > 0) pencil.Cast(panels, gap.Op(whole, SKPathOp.Intersect), outfit.Find("top")?.Main ?? skin, 3, 2);
        pencil.Part(panels, cloth, 9);
        Patterns.Draw(pencil, body, panels, jacket, cloth, 4, hem);
        pencil.Within(panels, () =>
        {
            if (jacket.Colour("yoke") is { } yoke) pencil.Tone(
                Shape.Polygon(body.At(-80, -6), body.At(80, -6), body.At(80, 38), body.At(0, 44), body.At(-80, 38)), yoke, 3);
            if (jacket.Colour("stripe") is { } stripe)
            {
                Band(54, 66, stripe);
                Band(68.5f, 71, stripe.Light);
            }
            // Folds follow yoke and stripe so that they run across both.
            DrawFolds(cloth, hem, flare);
            if (jacket.Colour("trim") is { } trim)
            {
                // The band overshoots the hem, whose middle hangs 5 lower, and the clip trims it.
                // Likewise only the outer half of the stroke along the gap remains.
                Band(hem - 7, hem + 12, trim);
                if (open > 0) pencil.Stroke(gap, trim, 5);
            }
            if (jacket.Has("pockets"))
            {
                // Pockets keep 24 above a short hem but sink no lower than 104: a hem of 118 puts
                // them at 94, one of 134 at 104.
                foreach (int side in new[] { -1, 1 }) DrawPocket(side, Math.Min(hem - 24, 104), cloth);
            }
            // A closed jacket takes the single side 0, which makes all sideways offsets zero, so
            // one row of buttons runs down the middle. An opening of 13 puts the rows at u = 22
            // and -22.
            foreach (int side in open > 0 ? new[] { -1, 1 } : [0])
            {
                float u = side * (open + 5.5f);
                if (jacket.Has("stitched")) pencil.Stroke(
                    Shape.Curve(body.At(u + side * 3.5f, 10), body.At(u + side * 2.5f, 60), body.At(u + side * 2.5f + side * spread, hem)),
                    cloth.Line.Fade(0.6f), 0.9f, 3.2f, 2.6f);
                if (jacket.Colour("buttons") is { } button)
                {
                    // With a hem of 118 the buttons sit at 42, 67 and 92; the next, at 117, would
                    // be too near the hem.
                    for (float v = 42; v < hem - 8; v += 25) DrawButton(body.At(u + side * 3.5f, v), button, 2.7f);
                }
            }
            if (open == 0) pencil.Stroke(Shape.Curve(body.At(0, 4), body.At(0, 60), body.At(0, hem + 6)), cloth.Line, 1.2f);
            if (jacket.Word("mark") is { } mark) DrawMark(mark, body.At(27, 42), 8, jacket.Colour("ink") ?? cloth.Light);
        });
        if (jacket.Colour("lapels") is { } lapels) DrawLapels(lapels, open);

        // Call it only within the panels' clip: the ends at u = 90 lie far outside the body, even
        // when it is turned, and only the clip cuts them to the cloth. The middle hangs 4 lower
        // than the ends, as if the band went round the body.
        void Band(float from, float to, Tint colour) => pencil.Tone(Shape.Pieces(
            [body.At(-90, from - 3), body.At(0, from + 1), body.At(90, from - 3)], [
                body.At(90, to - 3), body.At(0, to + 1), body.At(-90, to - 3)]), colour, 3);
    }

    private void DrawLapels(Tint colour, float open)
    {
        foreach (int side in new[] { -1, 1 })
        {
            // The inner edge keeps to the jacket's opening, so both must change together. With an
            // opening of 13 the outer edge steps from 32 in to 26 and out to 27, which makes the
            // notch.
            SKPath lapel = Shape.Polygon(
                body.At(side * (build.Neck + 1), 0), body.At(side * (build.Neck + 12), 12), body.At(
                    side * (open + 19), 27), body.At(side * (open + 13), 31),
                body.At(side * (open + 14), 36), body.At(side * (open + 1), 66), body.At(side * open * 1.1f, 30));
            pencil.Drop(lapel, 4);
            pencil.Part(lapel, colour, 2.5f);
        }
    }

    private void DrawBib(PageLine bib)
    {
        Tint cloth = bib.Main;
        float top = bib.Number("top", 48), width = build.Ribs * 0.6f;
        // The sides pass v = 74 after the upper corners, so "top" has to stay above that height or
        // the outline folds back.
        SKPath front = Shape.Pieces(
            [body.At(-width, top), body.At(width, top)],
            [body.At(width, top), body.At(width + 2, 74), body.At(build.Waist + 2, 92)],
            [body.At(build.Waist + 3, 118), body.At(-build.Waist - 3, 118)],
            [body.At(-build.Waist - 2, 92), body.At(-width - 2, 74), body.At(-width, top)]);
        // The straps begin 5 below the bib's upper edge, so no gap opens between them and the
        // front.
        SKPath[] straps = [.. new[] { -1, 1 }.Select(side => new Ribbon(
            [
                body.At(side * (width - 4), top + 5), body.At(side * (width + 3), 26), body.At(
                    side * (build.Neck + 11), 7)], 4.2f, 4.2f).Outline())];
        // One shadow for the joined shape keeps the straps from shading the front. All outlines
        // come before the fills, and the front is filled last to hide the strap ends.
        pencil.Drop(Shape.Union([front, .. straps]), 3.5f);
        pencil.Outline(cloth.Line, [front, .. straps]);
        foreach (SKPath strap in straps) pencil.Tone(strap, cloth, 1.5f);
        pencil.Tone(front, cloth, 5);
        Patterns.Draw(pencil, body, front, bib, cloth, top, 118);
        SKPath pocket = Shape.Pieces(
            [body.At(-13, top + 12), body.At(13, top + 12)],
            [body.At(13, top + 12), body.At(12.5f, top + 27), body.At(0, top + 31), body.At(-12.5f, top + 27), body.At(-13, top + 12)]);
        pencil.Stroke(pocket, cloth.Line.Fade(0.7f), 1);
        // The buttons sit where the straps begin, at the same u and 1 lower.
        foreach (int side in new[] { -1, 1 }) DrawButton(
            body.At(side * (width - 4), top + 6), bib.Colour("buttons") ?? Tint.Of("#f4c95a"), 3);
        if (bib.Word("mark") is { } mark) DrawMark(mark, body.At(0, top + 20), 6, bib.Colour("ink") ?? cloth.Light);
    }

    private void DrawApron(PageLine apron)
    {
        float width = build.Waist * 0.86f;
        // The apron starts at the waist and widens by 10 on each side. The pattern's range of 92
        // to 172 just covers its lowest point at 171.
        SKPath front = Shape.Pieces(
            [body.At(-width, 92), body.At(width, 92)],
            [
                body.At(width, 92), body.At(width + 9, 130), body.At(width + 10, 164), body.At(0, 171), body.At(-width - 10, 164),
                body.At(-width - 9, 130), body.At(-width, 92)]);
        pencil.Part(front, apron.Main, 5);
        Patterns.Draw(pencil, body, front, apron, apron.Main, 92, 172);
    }
}
