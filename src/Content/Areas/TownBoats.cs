/*
 * Registers three fishing boats and a ferry with an AreaBook and draws them. Fisher serves all
 * three boats, which differ only in the colours of hull, cabin and trim. Both painters work from
 * back to front around x = 0, with negative y upwards, and add their windows to the LightBook with
 * the same path they paint.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>What floats in the harbour and passes by at sea.</summary>
internal static class TownBoats
{
    private static readonly Tint Iron = Tint.Of("#4c4a7a");

    public static void Paint(AreaBook book)
    {
        // The extents have to hold the whole drawing: a fishing boat reaches from -198 to 188
        // across, up to its mast top at -246 and down to 22.
        book.Thing("boat_red", 210, 260, 210, 50, (scene, lights) => Fisher(scene, lights, "#ee5f72", "#fff6ea", "#2fa39a"));
        book.Thing("boat_blue", 210, 260, 210, 50, (scene, lights) => Fisher(scene, lights, "#4a86d0", "#fff0c8", "#ff9a5a"));
        book.Thing("boat_mint", 210, 260, 210, 50, (scene, lights) => Fisher(scene, lights, "#2fb3a4", "#fffaf0", "#e0567f"));
        book.Thing("ferry", 260, 210, 260, 40, Ferry);
    }

    /// <summary>
    /// Colours are hex codes for Tint.Of. The order of painting matters: mast and cabin come before
    /// the hull, which covers the foot of the mast.
    /// </summary>
    public static void Fisher(Scenery scene, LightBook lights, string hullCode, string cabinCode, string trimCode)
    {
        Tint hull = Tint.Of(hullCode), cabin = Tint.Of(cabinCode), trim = Tint.Of(trimCode);
        // Mast, boom and rigging.
        scene.Line(Tint.Of("#a97a6a"), 8, new(-34, -40), new(-34, -246));
        scene.Line(Tint.Of("#a97a6a"), 6, new(-34, -80), new(-140, -150));
        // All three ropes start near the mast top at (-34, -240) and end at the stern, at the tip
        // of the boom and at the bow.
        foreach ((float x, float y) in ((float, float)[])[(-190f, -74f), (-140, -150), (176, -80)]) scene.Line(Tint.Of("#7a6f9a"), 2, new(-34, -240), new(x, y));
        scene.Fill(Shape.Polygon(new(-34, -246), new(-34, -222), new(4, -234)), trim);
        // Cabin.
        scene.Pencil.Tone(Shape.Box(14, -146, 104, 100, 9), cabin, 10);
        scene.Pencil.Tone(Shape.Box(4, -160, 126, 18, 8), trim, 6);
        for (int i = 0; i < 2; i++)
        {
            SKPath pane = Shape.Box(26 + i * 44, -128, 34, 34, 6);
            scene.Gradient(pane, -128, -94, Tint.Of("#6d8cc0"), Tint.Of("#b9d9f4"));
            lights.Add(pane, Tint.Of("#ffc87a"), 0.22f, 16);
        }

        // Each run of points starts where the one before ended, and the last returns to (-198,
        // -84), which closes the hull.
        SKPath body = Shape.Pieces(
            [new(-198, -84), new(-110, -52), new(40, -44), new(188, -84)], [new(188, -84), new(160, -8), new(130, 22)],
            [new(130, 22), new(-130, 22)], [new(-130, 22), new(-170, -14), new(-198, -84)]);
        scene.Fill(body, hull);
        // The boxes are wider than the hull and rely on Within to cut them to its shape. The dark
        // band from y = 8 goes over the shaded one from y = -8, so that 16 of the shade stays
        // visible.
        scene.Pencil.Within(body, () =>
        {
            scene.Box(-210, -8, 420, 50, hull.Shade);
            scene.Box(-210, 8, 420, 40, Tint.Of("#3f4a8a"));
            scene.Line(Tint.White, 9, new(-196, -70), new(-110, -38), new(40, -30), new(190, -70));
            scene.GradientAcross(Shape.Box(80, -100, 120, 140), 80, 190, hull.Shade.Fade(0), hull.Shade.Fade(0.8f));
        });
        // Follows the upper edge of the hull one or two higher, so a change to the deck line
        // belongs in both.
        scene.Line(cabin, 9, new(-198, -85), new(-110, -54), new(40, -46), new(188, -85));
        // Tyres as fenders, a net with floats, a number that nobody needs to read.
        foreach (float x in (float[])[-100f, -20, 70]) scene.Pencil.Stroke(Shape.Oval(x, -12, 13, 14), Tint.Of("#45416e"), 8);
        string[] floats = ["#ffb04a", "#7fc4b0", "#5f9f9a"];
        // The net sags at its ends: the middle float lies at -72 and the outer two at -64. Three
        // colours repeat along the nine floats.
        for (int i = 0; i < 9; i++) scene.Fill(Shape.Oval(-150 + i * 12, -72 + MathF.Abs(i - 4) * 2, 8, 8), Tint.Of(floats[i % 3]));
        scene.Fill(Motifs.NoteHead(new Vector2(142, -42), 10), Tint.White);
    }

    public static void Ferry(Scenery scene, LightBook lights)
    {
        Tint white = Tint.Of("#fffaf4"), mint = Tint.Of("#2fb8a8");
        scene.Pencil.Tone(Shape.Polygon(new(-30, -196), new(16, -196), new(22, -130), new(-36, -130)), Tint.Of("#ff5f8f"), 8);
        scene.Box(-33, -182, 52, 11, Tint.White);
        scene.Pencil.Tone(Shape.Box(-96, -138, 190, 46, 10), white, 8);
        scene.Pencil.Tone(Shape.Box(-176, -96, 330, 52, 8), white, 8);
        scene.Box(-182, -100, 342, 8, mint, 3);
        scene.Box(-100, -142, 200, 7, mint, 3);
        // Seven panes reach from -82 to 78 on the upper deck, and the twelve below from -164 to
        // 139 on the lower one, so each row stays inside its box.
        for (int i = 0; i < 7; i++) Pane(Shape.Box(-82 + i * 24, -126, 16, 18, 4));
        for (int i = 0; i < 12; i++) Pane(Shape.Box(-164 + i * 26, -82, 17, 20, 4));
        // The hull is painted after the decks and overlaps the lower one by 2, which leaves no
        // seam.
        SKPath hull = Shape.Pieces([new(-244, -46), new(248, -46)], [new(248, -46), new(206, 14)], [new(206, 14), new(-196, 14), new(-244, -46)]);
        scene.Fill(hull, Tint.Of("#4a5fa8"));
        scene.Pencil.Within(hull, () =>
        {
            scene.Box(-260, -6, 520, 30, Tint.Of("#39488c"));
            scene.Box(-260, -40, 520, 7, white);
        });
        // Portholes have to wait for the hull, which would cover them. They span y = -24 to -12,
        // between the white stripe and the dark band.
        for (int i = 0; i < 9; i++) Pane(Shape.Oval(-170 + i * 42, -18, 6, 6));

        void Pane(SKPath pane)
        {
            scene.Fill(pane, Tint.Of("#7f9fd0"));
            lights.Add(pane, Tint.Of("#ffd28a"), 0.2f, 8);
        }
    }
}
