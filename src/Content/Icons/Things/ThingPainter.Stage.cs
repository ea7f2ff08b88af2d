/*
 * Paints what a concert audience wears, waves and throws, and the dancing figures themselves. Most
 * pictures are plain stacks of shapes around the origin, where a later call covers an earlier one.
 * Wear, Mascot and Dancer instead rescale the shared canvas and hand over to other painters, and
 * the change of scale they make stays on the canvas when they return, so they should be the last
 * thing drawn in their frame. The three light sticks share Stick for the handle.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Icons;

/// <summary>What visitors of concerts wear, wave and throw, and how they move.</summary>
internal sealed partial class ThingPainter
{
    /// <summary>Clothes on a doll, drawn as people wear them.</summary>
    private void Wear(params ReadOnlySpan<string> lines)
    {
        var pieces = new List<PageLine>();
        // A span cannot be captured by a lambda, so the lines are copied into a list that the
        // callback below can use.
        foreach (string line in lines) pieces.Add(new PageLine(line, default));
        // Scaling comes first, so the shift counts in doll units and y ends up as 0.57 * (y -
        // 121). The strip from 44 to 204 that Within keeps therefore lands between about -44 and
        // 47, centred on the icon.
        pencil.Canvas.Scale(0.57f);
        pencil.Canvas.Translate(0, -121);
        pencil.Within(Shape.Box(-90, 44, 180, 160), () => Mannequin.DrawClothes(pencil, new Build { Waist = 30 }, new Outfit(pieces)));
    }

    private void GullCap()
    {
        foreach (int side in new[] { -1, 1 }) Part(Shape.Pieces([new(side * 22, -8), new(side * 34, -30), new(side * 48, -34)], [new(side * 46, -14), new(side * 36, 4), new(side * 22, 8)]), Steel.Light, 3);
        // Follows the wings to cover their inner ends; eyes, beak and brim then go on top.
        Part(Shape.Pieces([new(-32, 18), new(-30, -14), new(0, -36), new(30, -14), new(32, 18)], [new(32, 18), new(0, 26), new(-32, 18)]), Tint.White, 6);
        foreach (int side in new[] { -1, 1 }) Part(Shape.Oval(side * 12, -6, 4, 5), Navy, 1);
        Part(Shape.Pieces([new(-13, 4), new(0, -1), new(13, 4)], [new(13, 4), new(0, 22), new(-13, 4)]), Gold, 3);
        Part(Shape.Pieces([new(-34, 18), new(0, 26), new(34, 18)], [new(34, 27), new(0, 36), new(-34, 27)]), Sky, 2);
    }

    private void MothWings()
    {
        foreach (int side in new[] { -1, 1 })
        {
            Part(Shape.Blob(new(side * 3, 2), new(side * 26, 4), new(side * 32, 26), new(side * 16, 38), new(side * 5, 22)), Violet.Light, 3);
            Part(Shape.Blob(new(side * 3, 4), new(side * 12, -26), new(side * 38, -38), new(side * 46, -20), new(side * 34, 4), new(side * 14, 10)), Tint.Of("#c8b4f4"), 4);
            Part(Shape.Oval(side * 28, -18, 8, 8), Gold, 2);
            pencil.Dot(new Vector2(side * 28, -18), 3.4f, Navy);
            pencil.Dot(new Vector2(side * 18, 24), 4, Tint.White);
        }
        // The body is 4.5 wide to either side and so covers the inner wing edges, which start at x
        // -3 and 3.
        Part(Shape.Box(-4.5f, -12, 9, 38, 4.5f), Tint.Of("#8a6fb0"), 2);
    }

    private void FernCrown()
    {
        // 18 leaves at steps of 20 degrees close the ring, and because 18 is even the two greens
        // still alternate where the end meets the start.
        for (int i = 0; i < 18; i++)
        {
            float turn = i * 20;
            // MathF wants radians, Motifs.Way takes degrees, hence the conversion only here. The
            // ring is an ellipse about (0, 4): leaf 0 starts from (33, 4) and leaf 9 from (-33,
            // 4).
            Vector2 at = new(MathF.Cos(turn * MathF.PI / 180) * 33, 4 + MathF.Sin(turn * MathF.PI / 180) * 24);
            Part(Motifs.Leaf(at + Motifs.Way(turn) * 5, 13, turn + 48), i % 2 == 0 ? Leaf : Leaf.Light, 2);
        }
        foreach ((float x, float y, Tint colour) in new[] { (-21f, 22f, Rose), (0, 29, Paper), (21, 22, Gold) })
        {
            Part(Motifs.Flower(new Vector2(x, y), 12), colour, 2);
            pencil.Dot(new Vector2(x, y), 3.4f, Red);
        }
    }

    /// <summary>Parka and gull cap together.</summary>
    private void Mascot()
    {
        // Save and Restore keep the parka's shift and scale, and whatever its own painter does to
        // the canvas, away from the cap.
        pencil.Canvas.Save();
        pencil.Canvas.Translate(0, 16);
        pencil.Canvas.Scale(0.8f);
        // Looked up by name, so this entry of things has to keep the key "parka".
        things["parka"]();
        pencil.Canvas.Restore();
        pencil.Canvas.Translate(0, -24);
        // The cap's y becomes -24 + 0.62 * y, which puts it between about -46 and -2, above the
        // parka.
        pencil.Canvas.Scale(0.62f);
        GullCap();
    }

    /// <param name="isWhole">Legs and all; otherwise down to the hips.</param>
    private void Dancer(int id, string pose, string mood, bool isWhole = false)
    {
        Traits person = TraitsReader.Of(id);
        var actor = new Actor(person, Poses.Of(pose), Mood.Of(mood), person.Outfits["day"]) { Face = default, Scale = 1 };
        SKRect joints = actor.Marks().Joints;
        // The joints leave out the flesh around them, so margins are added: 66 above, and for a
        // whole figure 26 below and 44 across. Otherwise the picture ends at a fixed y of 190 and
        // the width is ignored, so outstretched arms do not shrink the figure. With joints.Top at
        // 60, top is -6, tall is 196 and the scale is 98 / 196 = 0.5.
        float top = joints.Top - 66, tall = (isWhole ? joints.Bottom + 26 : 190) - top, wide = isWhole ? joints.Width + 44 : 0, scale = 98 / MathF.Max(tall, wide);
        pencil.Canvas.Scale(scale);
        // Applied after the scale, so it counts in figure units and brings the middle of the
        // measured area to the origin.
        pencil.Canvas.Translate(-joints.MidX, -(top + tall / 2));
        new FigurePainter(new Pencil(pencil.Canvas, -1), person, actor.Outfit, actor.Pose, actor.Mood, Tint.White).Draw();
    }

    private void Stick(Tint handle)
    {
        Part(Shape.Box(-6, 8, 12, 36, 4), handle, 3);
        // The collar overlaps the upper end of the handle. Call this inside the callback that
        // turns the light, or the handle will not lean with it, and before the head, which goes
        // over it.
        Part(Shape.Box(-8, 6, 16, 7, 3), Gold, 2);
    }

    private void WaveLight() => Turned(26, 0, 0, () =>
    {
        pencil.Haze(new Vector2(0, -18), 27, 40, Mint.Light);
        Stick(Navy);
        Part(Shape.Box(-8, -44, 16, 52, 8), Mint, 4);
        Shine(-3, -20, 2, 16);
    });

    private void LanternLight() => Turned(-18, 0, 0, () =>
    {
        pencil.Haze(new Vector2(0, -20), 38, 38, Tint.Of("#ffe39a"));
        Stick(Wood);
        Part(Shape.Polygon(new(-14, -34), new(14, -34), new(18, 2), new(-18, 2)), Tint.Of("#ffe08a"), 3);
        pencil.Fill(Motifs.Drop(new Vector2(0, -14), 9), Tint.Of("#ff9a3a"));
        // The factor 1.3 spreads the bars from 5 to 6.5, about as the pane widens from 14 to 18.
        // Roof and floor follow and cover their ends.
        foreach (float x in new[] { -5f, 5 }) pencil.Stroke(Shape.Curve(new(x, -34), new(x * 1.3f, 2)), Navy, 2);
        Part(Shape.Pieces([new(-18, -32), new(0, -46), new(18, -32)], [new(18, -32), new(-18, -32)]), Navy, 3);
        Part(Shape.Box(-20, 0, 40, 6, 2), Navy, 2);
    });

    private void StarLight() => Turned(16, 0, 0, () =>
    {
        pencil.Haze(new Vector2(0, -16), 42, 42, Rose.Light);
        Stick(Violet);
        Part(Motifs.Star(new Vector2(0, -14), 31), Rose, 5);
        pencil.Fill(Motifs.Star(new Vector2(0, -14), 16), Tint.Of("#ffd0e2"));
        Sparkle(28, -34, 8);
    });

    private void PaperGull()
    {
        // Neighbouring pieces share corners such as (-2, 4), (20, 0) and (34, -6), which makes the
        // folds meet. Move a shared corner in all the polygons that use it.
        Part(Shape.Polygon(new(-2, 4), new(-46, -26), new(-24, 8)), Tint.White, 2);
        Part(Shape.Polygon(new(-2, 4), new(24, -40), new(20, 0)), Tint.Of("#dfeefa"), 2);
        Part(Shape.Polygon(new(-24, 8), new(-2, 4), new(20, 0), new(4, 26), new(-14, 34)), Tint.White, 3);
        Part(Shape.Polygon(new(20, 0), new(34, -6), new(30, 8), new(10, 14)), Tint.White, 1);
        Part(Shape.Polygon(new(34, -6), new(46, 2), new(31, 5)), Gold, 1);
        pencil.Dot(new Vector2(28, 0), 2.2f, Navy);
        foreach (float y in new[] { 20f, 34 }) pencil.Brush(Sky, 4, Taper.Both, new(-46, y), new(-36, y - 3), new(-26, y + 1));
    }

    private void Bouquet()
    {
        foreach (float turn in new[] { -150f, -120, -60, -30 }) Part(Motifs.Leaf(new Vector2(0, -2) + Motifs.Way(turn) * 30, 14, turn), Leaf, 2);
        Part(Shape.Polygon(new(-26, 0), new(26, 0), new(7, 44), new(-7, 44)), Paper, 4);
        foreach ((float x, float y, Tint colour) in new[] { (-20f, -8f, Violet), (20, -8, Gold), (0, -26, Rose), (-12, -22, Tint.White), (13, -21, Sky), (0, -4, Red) })
        {
            Part(Motifs.Flower(new Vector2(x, y), 13), colour, 2.5f);
            // A gold flower gets a red centre, since a gold one would not show on it.
            pencil.Dot(new Vector2(x, y), 3.4f, colour == Gold ? Red : Gold);
        }
        foreach (int side in new[] { -1, 1 }) Part(Shape.Polygon(new(0, 24), new(side * 15, 17), new(side * 15, 31)), Rose, 2);
    }

    private void Confetti()
    {
        Tint[] colours = [Rose, Mint, Gold, Violet, Sky];
        for (int i = 0; i < 13; i++)
        {
            // The angles run from -100 to 14 in even steps, while i * 17 % 25 scatters the
            // distance: 26, 43, 35, 27, 44 and so on, up to 46. It looks random but comes out the
            // same at each drawing.
            Vector2 at = new Vector2(-8, 8) + Motifs.Way(-100 + i * 9.5f) * (26 + i * 17 % 25);
            Part(i % 3 == 0 ? Motifs.Star(at, 6.5f, i * 20) : Motifs.NoteHead(at, 5), colours[i % 5], 1);
        }
        Line(Mint, 3, new(0, 0), new(8, -14), new(18, -14), new(22, -30), new(36, -34));
        Part(Shape.Polygon(new(-40, 42), new(-22, -8), new(12, 24)), Red, 4);
        pencil.Within(Shape.Polygon(new(-40, 42), new(-22, -8), new(12, 24)), () =>
        {
            // Each stripe joins the points at fraction t along the cone's two edges, seen from its
            // tip at (-40, 42). The extra 4 pushes the ends past the edges, and Within trims them.
            foreach (float t in new[] { 0.35f, 0.72f }) pencil.Stroke(Shape.Curve(new(-40 + 18 * t - 4, 42 - 50 * t - 4), new(-40 + 52 * t + 4, 42 - 18 * t + 4)), Gold, 6);
        });
        // The centre is the midpoint of the cone's open side from (-22, -8) to (12, 24), and 43
        // degrees is about its slope, so the three belong together.
        Part(Shape.Oval(-5, 8, 24, 7).Turned(SKMatrix.CreateRotationDegrees(43, -5, 8)), Paper, 2);
    }

    private void Firework()
    {
        for (int i = 0; i < 10; i++)
        {
            Vector2 way = Motifs.Way(i * 36);
            Tint colour = i % 2 == 0 ? Gold : Rose;
            // Ten rays at 36 degrees leave the centre free up to 9 and end at 28, just short of
            // the dot at 31.
            pencil.Brush(colour, 5, Taper.Start, new Vector2(12, -14) + way * 9, new Vector2(12, -14) + way * 28);
            pencil.Dot(new Vector2(12, -14) + way * 31, 3, colour);
        }
        Turned(38, -14, 18, () =>
        {
            Line(Wood, 3, new(0, 10), new(0, 36));
            Part(Shape.Box(-9, -18, 18, 32, 3), Violet, 4);
            Part(Shape.Box(-9, -8, 18, 8), Paper, 1);
            Part(Shape.Polygon(new(-13, -17), new(0, -36), new(13, -17)), Red, 3);
        });
    }
}
