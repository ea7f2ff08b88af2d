/*
 * Paints the far side of the ship: rail, rigging, strings of bulbs, funnel and boat. One method
 * sets the places and the order, and the others each draw one kind of thing where they are told.
 * The ropes go on after the masts they hang from, and before the funnel and the boat, which are
 * painted over them. Rope ends are written out as numbers, 10 under the mast tops for the upper
 * ones, so a moved mast needs its ropes moved too.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Deck;

/// <content>What stands on the far side of the ship: the rail, two masts, the funnel, a lifeboat.</content>
internal static partial class DeckArea
{
    private static void PaintFarSide(Scenery scene, LightBook lights)
    {
        PaintRail(scene, lights, 250, 3400);
        PaintMast(scene, 1500, -250);
        PaintMast(scene, 2230, -200);
        // Their ends lie behind hull and houses, wherever one stands.
        PaintLightRope(scene, lights, new(150, 660), new(1500, -240), 60);
        PaintLightRope(scene, lights, new(1500, -240), new(2230, -190), 170);
        PaintLightRope(scene, lights, new(2230, -190), new(3420, 640), 70);
        PaintLightRope(scene, lights, new(930, 150), new(1500, 96), 50);
        PaintLightRope(scene, lights, new(1500, 96), new(2230, 96), 62);
        PaintLightRope(scene, lights, new(2230, 96), new(2700, 250), 40);
        PaintFunnel(scene, 860, 300);
        PaintLifeboat(scene, 1840);
    }

    private static void PaintRail(Scenery scene, LightBook lights, float from, float to)
    {
        const float Top = 622;
        for (float x = from; x < to; x += 92)
        {
            scene.Box(x, Top, 9, 150, Enamel, 3);
            scene.Box(x + 6, Top, 3, 150, Tint.Of("#cfcbe4"), 1);
        }

        // Only the handrail is wider than 10, and that picks the wood tint for it.
        foreach ((float y, float wide) in ((float, float)[])[(Top - 5, 13), (Top + 36, 6), (Top + 70, 6), (Top + 104, 6)]) scene.Box(from - 10, y, to - from + 20, wide, wide > 10 ? Tint.Of("#d9a070") : Enamel, wide / 2);
        // A small lamp on every third post.
        for (float x = from; x < to; x += 276)
        {
            // The step of 276 is three times the post spacing of 92; keep it so, or the lamps
            // leave their posts.
            SKPath lamp = Shape.Oval(x + 4, Top - 20, 10, 13);
            scene.Fill(lamp, Tint.Of("#fff2cf"));
            scene.Box(x - 6, Top - 36, 20, 6, Iron, 3);
            scene.Box(x - 6, Top - 9, 20, 6, Iron, 3);
            lights.Add(lamp, Tint.Of("#ffd08a"), 0.12f + 0.1f * (x - from) / (to - from), 34, 1);
        }
    }

    private static void PaintMast(Scenery scene, float x, float top)
    {
        Tint wood = Tint.Of("#e8b98a");
        scene.GradientAcross(Shape.Polygon(new(x - 13, 770), new(x - 7, top), new(x + 7, top), new(x + 13, 770)), x - 12, x + 12, wood.Light, wood.Shade);
        scene.Box(x - 120, top + 170, 240, 10, wood.Shade, 5);
        foreach (int side in (int[])[-1, 1])
        {
            scene.Line(Iron.Fade(0.75f), 2.6f, new(x, top + 30), new(x + side * 230, 640));
            scene.Line(Iron.Fade(0.75f), 2.6f, new(x, top + 30), new(x + side * 170, 640));
            for (int i = 1; i < 13; i++)
            {
                // Both ends of a rung use the same share, so they lie on the two stays at any
                // height. For i = 1 on the mast at 1500, y is about -154 and the rung runs from 13
                // to 18 out.
                float share = i / 13f, y = float.Lerp(top + 30, 640, share);
                scene.Line(Iron.Fade(0.5f), 2, new(x + side * 170 * share, y), new(x + side * 230 * share, y));
            }
        }

        scene.Pencil.Tone(Shape.Box(x - 34, top + 60, 68, 46, 8), Enamel, 6);
        scene.Box(x - 38, top + 56, 76, 9, Rose, 4);
        scene.Fill(Shape.Oval(x, top - 4, 11, 11), Tint.Of("#ffd166"));
    }

    /// <summary>Bulbs from one mast to the next.</summary>
    private static void PaintLightRope(Scenery scene, LightBook lights, Vector2 from, Vector2 to, float sag)
    {
        // Whole steps of about 52: from (1500, -240) to (2230, -190) is 732 long and gives 14. The
        // ends must be at least 52 apart, or bulbs is 0 and the share becomes 0 / 0, which is NaN.
        int bulbs = (int)((to - from).Length() / 52);
        scene.Line(Iron, 3, [.. Enumerable.Range(0, bulbs + 1).Select(i => On((float)i / bulbs))]);
        // Leaves out both ends, so no bulb sits on a mast, where the next rope begins.
        for (int i = 1; i < bulbs; i++)
        {
            Vector2 at = On((float)i / bulbs);
            SKPath bulb = Shape.Oval(at.X, at.Y + 11, 6.5f, 8);
            scene.Fill(bulb, Tint.Of("#fff2d0"));
            lights.Add(bulb, LightBook.Warm[i % 4], 0.1f + 0.14f * i / bulbs, 20, 1);
        }

        // 4 * share * (1 - share) is 1 in the middle and 0 at the ends, so sag is the full drop
        // there and the ends stay put.
        Vector2 On(float share) => Vector2.Lerp(from, to, share) + new Vector2(0, 4 * sag * share * (1 - share));
    }

    private static void PaintFunnel(Scenery scene, float x, float foot)
    {
        SKPath body = Shape.Polygon(new(x - 96, foot + 160), new(x - 78, foot - 250), new(x + 96, foot - 250), new(x + 96, foot + 160));
        scene.GradientAcross(body, x - 96, x + 100, Rose.Light, Rose.Shade);
        scene.Pencil.Within(body, () =>
        {
            scene.Box(x - 120, foot - 260, 240, 46, Navy);
            scene.Box(x - 120, foot - 160, 240, 130, Enamel.Fade(0.95f));
            scene.GradientAcross(Shape.Box(x + 20, foot - 260, 90, 430), x + 20, x + 96, Navy.Fade(0), Navy.Fade(0.25f));
        });
        scene.Fill(Motifs.NoteHead(new Vector2(x + 4, foot - 94), 42), Rose);
        // The top edge runs from x - 78 to x + 96, so its middle is x + 9 and half of it 87; the
        // oval takes 88 to cover it.
        scene.Fill(Shape.Oval(x + 9, foot - 250, 88, 13), Navy.Shade);
        foreach (float pipe in (float[])[-112, 112]) scene.Pencil.Tone(Shape.Box(x + pipe - 7, foot - 150, 14, 310, 6), Tint.Of("#f0d0b0"), 4);
    }

    private static void PaintLifeboat(Scenery scene, float x)
    {
        foreach (float side in (float[])[-128, 128])
        {
            // The offset carries its own sign, so one set of factors draws both arms, each bending
            // in from 128 to 76.8.
            scene.Line(Enamel, 12, new(x + side, 740), new(x + side, 470), new(x + side * 0.82f, 420), new(x + side * 0.6f, 408));
            scene.Line(Iron, 3, new(x + side * 0.62f, 410), new(x + side * 0.62f, 520));
        }

        SKPath hull = Shape.Pieces([new(x - 150, 512), new(x, 528), new(x + 150, 512)], [new(x + 150, 512), new(x + 118, 588), new(x + 80, 600)], [new(x + 80, 600), new(x - 80, 600)], [new(x - 80, 600), new(x - 118, 588), new(x - 150, 512)]);
        scene.Fill(hull, Enamel);
        scene.Pencil.Within(hull, () =>
        {
            scene.Box(x - 160, 566, 320, 50, Tint.Of("#ff9a5a"));
            scene.GradientAcross(Shape.Box(x, 500, 160, 110), x, x + 150, Navy.Fade(0), Navy.Fade(0.24f));
        });
        Vector2[] cover = [new(x - 146, 514), new(x - 60, 486), new(x + 60, 486), new(x + 146, 514)];
        // The cover dips to 530 in the middle, 2 under the hull's rim at 528, so it hides the rim.
        scene.Gradient(Shape.Pieces(cover, [cover[^1], new Vector2(x, 530), cover[0]]), 484, 526, Tint.Of("#ffb27a"), Tint.Of("#f08a4a"));
    }
}
