/*
 * Paints the quay and the beach, each handed to a Place as a delegate. Both painters start with
 * the sky and work forward through hills, lighthouse, sea and boats to the ground and the things
 * on it, and since later paint covers earlier paint, that order must hold. Smaller helpers place
 * their shapes relative to a foot or centre point, so an object moves as a whole when its caller
 * passes another point. The scene supplies the hour's colours and the random variation, and no
 * state is kept here.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The harbour and the beach beside it.</summary>
internal static class Harbour
{
    /// <summary>
    /// The x of the street lamp, shared by the Place, the shine on the water, the post and the glow
    /// at its foot, so that they stay in one line.
    /// </summary>
    private const float Lamp = 1262;

    public static readonly Place Quay = new(DrawQuay, new Vector2(Lamp, 215));
    public static readonly Place Beach = new(DrawBeach, new Vector2(1240, 210), DrawGrass);

    private static void DrawQuay(Scenery scene)
    {
        const float Horizon = 575;
        Sky.Draw(scene, Horizon, 1, new Vector2(330, 330));
        Sky.DrawHills(scene, Horizon, 96, 0.12f);
        // The feet stand 4 below the horizon and the sea is drawn afterwards, so that the
        // waterline cuts the houses off without a gap.
        Houses.DrawRow(scene, 900, 1620, Horizon + 4, 74, 0.34f);
        Houses.DrawRow(scene, -20, 260, Horizon + 4, 92, 0.42f);
        Sea.DrawLighthouse(scene, new Vector2(1440, Horizon + 6), 1.1f);
        Sea.Draw(scene, Horizon, 880, 330);
        Sea.DrawSailboat(scene, new Vector2(1010, 660), 1.35f, scene.Hour.Sky[^2].Light);
        Sea.DrawSailboat(scene, new Vector2(150, 622), 0.8f, scene.Hour.Sky[^1]);
        DrawPavement(scene);
        // The shine needs more light than the glow below: golden, with a Lit of 0.35, gets the
        // glow only, while rain with 0.5 gets both. It ends at 830, close to the upper edge of the
        // kerb, which is at about 827 at this x.
        if (scene.Hour.Lit > 0.4f) Sea.DrawShine(scene, Lamp, Horizon, 830, scene.Hour.Glow, 110);
        foreach (float x in new[] { 560f, 860 }) DrawBollard(scene, new Vector2(x, 862));
        DrawCargo(scene);
        Town.DrawLamp(scene, new Vector2(Lamp, 905), 2.3f);
        if (scene.Hour.Lit > 0.3f) scene.Glow(new Vector2(Lamp, 925), 340, scene.Hour.Glow, 0.45f);
    }

    /// <summary>Large stones in rows that run to the left, and the kerb before the water.</summary>
    private static void DrawPavement(Scenery scene)
    {
        Tint stone = scene.Hour.Near.Mix(scene.Hour.Far, 0.3f);
        // The edge of the quay climbs to the right, from 870 at x = 0 to 838 at x = 1600. Stones
        // and kerb follow the same slope of 0.02, so a change here has to be made in the kerb's
        // corners too.
        float Top(float x) => 870 - x * 0.02f;
        scene.Gradient(Shape.Polygon(new(0, Top(0)), new(1600, Top(1600)), new(1600, 986), new(0, 986)), 838, 986, stone, stone.Shade);
        for (int row = 0; row < 3; row++)
        {
            // Rows start at 0, 37 and 92 and are 28, 46 and 64 tall, so they grow towards the
            // viewer. Each ends 9 before the next begins, and the stones stop 4 earlier still,
            // which leaves a seam of 13.
            float top = row * row * 9 + row * 28, tall = 28 + row * 18;
            for (int i = -1; i < 13; i++)
            {
                // Odd rows shift by half a stone, so joints do not line up. Subtracting top * 0.4
                // moves each row left by the slant that the stones' own sides have, and starting
                // at -1 fills the left edge.
                float wide = 150 + row * 22, x = i * wide + row % 2 * wide / 2 - top * 0.4f;
                scene.Fill(
                    Shape.Polygon(
                        new(x, Top(x) + top), new(x + wide - 5, Top(x + wide) + top),
                        new(x + wide - 5 - tall * 0.4f, Top(x + wide) + top + tall - 4),
                        new(x - tall * 0.4f, Top(x) + top + tall - 4)),
                    (scene.Chance(0.5f) ? stone.Light : stone.Line).Fade(scene.Next(0.04f, 0.16f)));
            }
        }
        // The kerb comes last and reaches 4 below the upper edge of the paving, so it hides where
        // the stones begin.
        scene.Fill(Shape.Polygon(new(0, 852), new(1600, 820), new(1600, 842), new(0, 874)), stone.Light.Mix(stone, 0.5f));
        scene.Fill(Shape.Polygon(new(0, 872), new(1600, 840), new(1600, 846), new(0, 878)), stone.Shade);
    }

    private static void DrawBollard(Scenery scene, Vector2 foot)
    {
        Tint iron = scene.Hour.Near.Shade;
        scene.Box(foot.X - 15, foot.Y - 50, 30, 52, iron, 8);
        scene.Box(foot.X - 22, foot.Y - 58, 44, 17, iron, 8);
        scene.Box(foot.X + 4, foot.Y - 40, 5, 38, iron.Light.Fade(0.5f), 2);
        // A rope lies around it twice and leads to a boat.
        Tint rope = Tint.Of("#e8c890").Mix(scene.Hour.Near, 0.35f);
        // The middle of each turn hangs 5 lower than its ends, which makes the rope look as if it
        // passed round the front.
        foreach (float y in new[] { 22f, 30 }) scene.Line(
            rope, 7, foot + new Vector2(-17, -y), foot + new Vector2(0, 5 - y), foot + new Vector2(17, -y));
        scene.Line(rope, 5, foot + new Vector2(-16, -26), foot + new Vector2(-60, -14), foot + new Vector2(-120, -10));
    }

    /// <summary>Crates and a barrel wait for the ferry, and a cat waits for the fish.</summary>
    private static void DrawCargo(Scenery scene)
    {
        Tint wood = Tint.Of("#d09a6a").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.42f : 0.22f);
        DrawCrate(scene, 1392, 752, 132, wood);
        // Drawn second and 52 lower at its foot, 936 against 884, so this crate stands in front of
        // the first and covers its right corner.
        DrawCrate(scene, 1486, 812, 124, wood.Shade);
        Tint barrel = Tint.Of("#4f9a9c").Mix(scene.Hour.Near, 0.3f);
        scene.Pencil.Part(
            Shape.Pieces(
                [new(62, 776), new(154, 776)], [new(154, 776), new(168, 836), new(154, 900)], [new(154, 900), new(62, 900)],
                [new(62, 900), new(48, 836), new(62, 776)]),
            barrel, 16);
        foreach (float y in new[] { 800f, 868 }) scene.Box(53, y, 110, 8, barrel.Light.Mix(barrel, 0.5f), 3);
        // The foot lies at 752, the top of the first crate, so cat and crate must move together.
        DrawCat(scene, new Vector2(1462, 752));
    }

    private static void DrawCrate(Scenery scene, float x, float y, float size, Tint wood)
    {
        scene.Pencil.Part(Shape.Box(x, y, size, size, 5), wood, 12);
        for (int i = 1; i < 4; i++) scene.Box(x + 6, y + size * i / 4, size - 12, 4, wood.Line.Fade(0.45f));
        scene.Line(wood.Light.Mix(wood, 0.6f), 13, new(x + 12, y + 12), new(x + size - 12, y + size - 12));
        // The uprights follow the diagonal board because they hide its ends, which start 12 inside
        // the crate, under the 16 of their width.
        foreach (float side in new[] { 0, size - 16 }) scene.Box(x + side, y, 16, size, wood.Light.Mix(wood, 0.65f), 4);
    }

    private static void DrawCat(Scenery scene, Vector2 foot)
    {
        Tint fur = scene.Hour.Near.Shade;
        // Offsets count from the foot, with negative y upwards. All body parts share one colour,
        // so their overlaps melt into a single silhouette.
        Vector2 P(float x, float y) => foot + new Vector2(x, y);
        scene.Pencil.Brush(fur, 13, Taper.End, P(24, -6), P(56, -4), P(66, -34), P(52, -46));
        scene.Fill(Shape.Pieces([P(-26, 2), P(-24, -34), P(-10, -62), P(14, -44), P(30, 2)], [P(30, 2), P(-26, 2)]), fur);
        scene.Fill(Shape.Oval(foot.X - 12, foot.Y - 72, 21, 18), fur);
        foreach (float x in new[] { -29f, -3 }) scene.Fill(Shape.Polygon(P(x - 2, -78), P(x + 4, -104), P(x + 13, -82)), fur);
        scene.Pencil.Stroke(Shape.Arc(P(-12, -72), 19, -70, 80), scene.Hour.Glow.Fade(0.7f), 3);
    }

    private static void DrawBeach(Scenery scene)
    {
        const float Horizon = 470;
        Sky.Draw(scene, Horizon, 1.2f, new Vector2(1240, 210));
        Sky.DrawHills(scene, Horizon, 90, 0.1f);
        Sea.DrawLighthouse(scene, new Vector2(240, Horizon + 4), 0.9f);
        Sea.Draw(scene, Horizon, 820, 1240);
        Sea.DrawSailboat(scene, new Vector2(930, 550), 1, scene.Hour.Sky[^2].Light);
        for (int i = 0; i < 4; i++) Sky.DrawGull(scene, new Vector2(scene.Next(300, 1500), scene.Next(90, 330)), scene.Next(22, 40));
        Tint sand = Tint.Of("#f6dfae").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.55f : 0.08f);
        // One curve for every edge of the shore, moved down by top, keeps foam, wet sand and dry
        // sand parallel. They have to be drawn with rising top, as each fill covers all but a
        // strip of the one before: 10, 14 and 32 high.
        SKPath Shore(float top) => Shape.Pieces(
            [
                new(-20, top), new(400, top - 28), new(800, top + 8), new(1200, top - 30),
                new(1640, top - 4)], [new(1640, 1000), new(-20, 1000)]);
        // A thin wave runs out, and the sand behind it is still wet.
        scene.Fill(Shore(736), Tint.White.Fade(0.3f));
        scene.Fill(Shore(746), Tint.White.Fade(0.75f));
        scene.Fill(Shore(760), sand.Shade.Mix(scene.Hour.Sky[^1], 0.35f));
        scene.Gradient(Shore(792), 780, 986, sand, sand.Shade);
        for (int i = 0; i < 46; i++)
        {
            // Squaring the depth crowds the ripples near the water, while length and thickness
            // grow evenly. A depth of 0.5 gives y = 851, only a quarter of the way from 806 to
            // 986, with a length of 105.
            float depth = scene.Next(0, 1), length = 40 + 130 * depth;
            scene.Box(scene.Next(-60, 1600), 806 + 180 * depth * depth, length, 4 + 3 * depth, sand.Shade.Shade.Fade(0.22f), 4);
        }
        for (int i = 0; i < 14; i++)
        {
            var at = new Vector2(scene.Next(0, 1600), scene.Next(820, 980));
            if (scene.Chance(0.3f)) scene.Fill(Motifs.Star(at, 15, scene.Next(0, 70)), Tint.Of("#f08a6a").Mix(scene.Hour.Near, 0.2f));
            else scene.Fill(Shape.Oval(at.X, at.Y, scene.Next(4, 11), scene.Next(3, 6)), sand.Light.Mix(sand, 0.3f));
        }
        DrawRowingBoat(scene, new Vector2(1370, 880));
    }

    /// <summary>Pulled up on the sand, with its oars inside.</summary>
    private static void DrawRowingBoat(Scenery scene, Vector2 at)
    {
        Vector2 P(float x, float y) => at + new Vector2(x, y);
        Tint hull = Tint.Of("#3f9aa4").Mix(scene.Hour.Near, 0.25f), wood = Tint.Of("#e0b080").Mix(scene.Hour.Near, 0.25f);
        scene.Fill(Shape.Oval(at.X - 14, at.Y + 22, 232, 24), scene.Hour.Near.Fade(0.25f));
        scene.Pencil.Part(
            Shape.Pieces(
                [P(-214, -78), P(-60, -50), P(90, -52), P(216, -92)], [P(216, -92), P(166, 6), P(80, 26)],
                [P(80, 26), P(-110, 26), P(-176, 2)], [P(-176, 2), P(-214, -78)]),
            hull, 16);
        // The rim repeats the upper edge of the hull 2 higher, so both lists of points must change
        // together.
        scene.Line(wood, 12, P(-214, -80), P(-60, -52), P(90, -54), P(216, -94));
        scene.Line(Tint.White.Mix(hull, 0.3f), 7, P(-196, -42), P(-50, -18), P(90, -20), P(192, -52));
        scene.Line(wood.Shade, 11, P(-70, -56), P(70, -132));
        // The blade turns about its own centre by 28 degrees, which matches the shaft: that rises
        // 76 over a run of 140.
        scene.Pencil.Part(
            Shape.Oval(at.X + 88, at.Y - 142, 32, 13).Turned(SKMatrix.CreateRotationDegrees(-28, at.X + 88, at.Y - 142)), wood, 5);
    }

    private static void DrawGrass(Scenery scene)
    {
        Tint green = Tint.Of("#7fae6a").Mix(scene.Hour.Near, 0.25f);
        for (int i = 0; i < 34; i++)
        {
            // The first 17 blades go to the left edge and the other 17 to the right, so the view
            // between 300 and 1480 stays free of roots.
            float x = i < 17 ? scene.Next(-30, 300) : scene.Next(1480, 1660), tall = scene.Next(90, 210), lean = scene.Next(-60, 70);
            // The middle point takes 0.3 of the lean at 0.6 of the height and the tip takes all of
            // it, so a blade bends more towards its end.
            scene.Pencil.Brush(
                green.Mix(green.Shade, scene.Next(0, 1)), 13, Taper.End, new Vector2(x, 1000),
                new Vector2(x + lean * 0.3f, 1000 - tall * 0.6f), new Vector2(x + lean, 1000 - tall));
        }
    }
}
