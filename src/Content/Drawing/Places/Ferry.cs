/*
 * Paints two places on one ship, the deck and the view from the mast, and holds pieces that other
 * places can use, such as DrawPlanks for a wooden floor. Both views are built from far to near:
 * sky, hills, houses and sea, then gulls, then the ship itself. Deck has no foreground, while Mast
 * hands DrawCrowsNest to its Place as a separate method. Most tints are mixed with the Near or Far
 * colour of the hour, which ties the ship to the light around it.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The night ferry: its deck and its mast.</summary>
internal static class Ferry
{
    public static readonly Place Deck = new(DrawDeck, new Vector2(1180, 330), null);
    public static readonly Place Mast = new(DrawMast, new Vector2(1250, 330), DrawCrowsNest);

    private static void DrawDeck(Scenery scene)
    {
        const float Horizon = 560;
        Sky.Draw(scene, Horizon, 1, new Vector2(1180, 400));
        Sky.DrawHills(scene, Horizon, 80, 0.1f);
        Houses.DrawRow(scene, 60, 520, Horizon + 3, 52, 0.25f);
        // The sea takes the same x, 1180, as the point given to the sky; move them together. It
        // ends at 860, and the planks from 850 on cover its lower edge.
        Sea.Draw(scene, Horizon, 860, 1180);
        Sea.DrawSailboat(scene, new Vector2(1440, 640), 0.85f, scene.Hour.Sky[^1]);
        for (int i = 0; i < 5; i++) Sky.DrawGull(scene, new Vector2(scene.Next(650, 1560), scene.Next(120, 380)), scene.Next(18, 42));

        DrawBridge(scene);
        DrawPlanks(scene, 850, Tint.Of("#c99a6a"));
        // The rail starts at 230, where the wall of the bridge ends, and its posts reach 12 below
        // the far edge of the planks, so they stand on the deck.
        DrawRail(scene, 700, 862, 230);
        DrawLifebuoy(scene, new Vector2(1390, 790), 66);
        DrawLights(scene, new Vector2(230, 222), new Vector2(1640, 90), 130, 11);
    }

    /// <summary>The house of the bridge frames the picture on the left.</summary>
    private static void DrawBridge(Scenery scene)
    {
        Tint white = Tint.White.Mix(scene.Hour.Far, 0.28f), shade = white.Mix(scene.Hour.Near, 0.3f),
            blue = Tint.Of("#3a4a8c").Mix(scene.Hour.Near, 0.2f);
        scene.Gradient(Shape.Box(-20, 210, 250, 800), 210, 1010, white, white.Mix(scene.Hour.Far, 0.3f));
        // The darker strip from 186 to 230 lies over the right part of the wall and makes it look
        // round the corner; the rivets at 178 run just beside it.
        scene.Gradient(Shape.Box(186, 210, 44, 800), 210, 1010, shade, shade.Shade);
        foreach (float y in new[] { 400f, 424 }) scene.Box(-20, y, 250, 9, Tint.Of("#ff5599").Mix(white, 0.2f));
        for (float y = 240; y < 850; y += 42) scene.Pencil.Dot(new Vector2(178, y), 3.5f, shade);
        scene.Pencil.Part(Shape.Box(30, 520, 128, 340, 26), blue, 10);
        // The upper round window sits in the wall, the lower one in the door, which spans 520 to
        // 860 and so has to be drawn before.
        foreach ((float y, float size) in new[] { (310f, 50f), (606, 36) })
        {
            scene.Pencil.Part(Shape.Oval(92, y, size, size), Tint.Of("#d8b064").Mix(scene.Hour.Near, 0.15f), 7);
            scene.Fill(Shape.Oval(92, y, size * 0.74f, size * 0.74f), scene.Hour.Lit > 0.3f ? scene.Hour.Glow.Light : scene.Hour.Sky[1]);
            // Pane and glow use the same limit of 0.3, so a window never shines while its glass
            // still shows the sky.
            if (scene.Hour.Lit > 0.3f) scene.Glow(new Vector2(92, y), size * 3, scene.Hour.Glow, 0.5f);
        }
        scene.Box(128, 690, 16, 40, Tint.Of("#d8b064"), 6);
        // The roof reaches 46 beyond the wall, and the strip after it is its shadow on the wall.
        scene.Box(-20, 186, 296, 34, blue, 8);
        scene.Box(-20, 218, 262, 16, shade.Shade.Fade(0.6f));
    }

    private static void DrawMast(Scenery scene)
    {
        const float Horizon = 800;
        Sky.Draw(scene, Horizon, 1.7f, new Vector2(1250, 330));
        Sky.DrawHills(scene, Horizon, 60, 0.08f);
        Houses.DrawRow(scene, -10, 500, Horizon + 3, 36, 0.2f);
        Sea.Draw(scene, Horizon, 986, 1250);
        for (int i = 0; i < 9; i++) Sky.DrawGull(scene, new Vector2(scene.Next(40, 1560), scene.Next(80, 640)), scene.Next(20, 58));
        Tint rope = Tint.Of("#8a6a50").Mix(scene.Hour.Near, 0.35f);
        scene.Box(300, -10, 44, 1010, rope.Shade);
        scene.Box(300, -10, 15, 1010, rope);
        scene.Box(60, 196, 620, 22, rope.Shade, 10);
        DrawFurledSail(scene, rope);
        for (int i = 0; i < 4; i++) scene.Line(rope, 5, [new(322, 30 + i * 8), new(-40 + i * 18, 1010)]);
        for (int i = 0; i < 3; i++) scene.Line(rope, 5, [new(330, 30 + i * 8), new(860 + i * 130, 1010)]);
        Tint[] flags = [Tint.Of("#ff5599"), Tint.Of("#ffd23a"), Tint.Of("#33bbee"), Tint.White, Tint.Of("#66cc77")];
        for (int i = 0; i < 13; i++)
        {
            // The string hangs in half a sine wave: y is 60 at both ends and 170 at the seventh
            // flag.
            var at = new Vector2(340 + i * 104, 60 + 110 * MathF.Sin(i / 12f * MathF.PI));
            // This repeats the formula above for the flag before, so both must change together or
            // the rope misses the flags. The first flag has none before it.
            if (i > 0) scene.Line(rope, 3.5f, new Vector2(340 + (i - 1) * 104, 60 + 110 * MathF.Sin((i - 1) / 12f * MathF.PI)), at);
            scene.Fill(Shape.Polygon(at, at + new Vector2(76, 8), at + new Vector2(40, 76)), flags[i % 5].Mix(scene.Hour.Far, 0.2f));
        }
    }

    /// <summary>Rolled up under its yard, with a tie at each fold.</summary>
    private static void DrawFurledSail(Scenery scene, Tint rope)
    {
        Tint cloth = Tint.Of("#fff0dc").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.35f : 0.1f);
        // Ovals 100 wide stand 82 apart and so overlap by 18, which lets Union join them into one
        // roll.
        SKPath[] folds = [.. Enumerable.Range(0, 7).Select(i => Shape.Oval(124 + i * 82, 226, 50, 21 + i % 2 * 4))];
        scene.Pencil.Part(Shape.Union(folds), cloth, 9);
        // A tie falls halfway between two folds: 165 lies between the middles 124 and 206. It
        // starts at the top of the yard, so it seems to go round both.
        for (int i = 0; i < 6; i++) scene.Line(rope, 7, new(165 + i * 82, 196), new(167 + i * 82, 243));
    }

    private static void DrawCrowsNest(Scenery scene)
    {
        Tint wood = Tint.Of("#a87850").Mix(scene.Hour.Near, 0.22f);
        scene.Gradient(
            Shape.Pieces(
                [new(180, 892), new(800, 926), new(1430, 892)], [new(1430, 892), new(1380, 1010)], [new(1380, 1010), new(230, 1010)],
                [new(230, 1010), new(180, 892)]),
            892, 1000, wood, wood.Shade);
        // The upper ends follow the sag of the rim, up to 17 lower in the middle. The lower ends
        // stand 78 apart instead of 83, so the staves lean inwards.
        for (int i = 0; i < 15; i++) scene.Line(
            wood.Line.Fade(0.5f), 3.5f, [new(220 + i * 83, 905 + 17 * MathF.Sin(i / 14f * MathF.PI)), new(258 + i * 78, 1000)]);
        // The rail goes last because it covers the upper ends of the body and staves.
        scene.Pencil.Part(new Ribbon([new(160, 880), new(800, 916), new(1450, 880)], 15, 15).Outline(), wood.Light.Mix(wood, 0.6f), 8);
    }

    /// <summary>A wooden floor whose boards run towards the viewer, each a little different.</summary>
    public static void DrawPlanks(Scenery scene, float top, Tint wood)
    {
        Tint colour = wood.Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.45f : 0.16f);
        scene.Gradient(Shape.Box(0, top, 1600, 986 - top), top, 986, colour.Mix(scene.Hour.Far, 0.2f), colour, colour.Shade);
        // Boards are 92 wide at the far edge and 150 at the near one, which draws their lines
        // together around x 800. Board 10 runs from 984 to 1100. The range goes well past both
        // sides of the picture, so no corner stays bare.
        for (int i = -8; i <= 24; i++)
        {
            float far = 800 + (i - 8) * 92, near = 800 + (i - 8) * 150, wide = 92, wider = 150;
            SKPath board = Shape.Polygon(new(far, top), new(far + wide, top), new(near + wider, 990), new(near, 990));
            scene.Fill(board, (scene.Chance(0.5f) ? colour.Light : colour.Line).Fade(scene.Next(0, 0.13f)));
            // One share gives the joint's place and its length, so it ends exactly at the next
            // board. With top 850 and joint 0.5 it lies at y 920 and is 121 long.
            float joint = scene.Next(0.15f, 0.9f), y = float.Lerp(top, 990, joint), x = float.Lerp(far, near, joint);
            scene.Line(colour.Line.Fade(0.35f), 3, new(x, y), new(x + float.Lerp(wide, wider, joint), y));
            scene.Line(colour.Line.Fade(0.4f), 3, new(far, top), new(near, 990));
        }
        scene.Box(0, top, 1600, 5, colour.Light.Fade(0.4f));
    }

    private static void DrawRail(Scenery scene, float top, float foot, float from)
    {
        Tint white = Tint.White.Mix(scene.Hour.Far, 0.22f), shade = white.Mix(scene.Hour.Near, 0.35f);
        for (float x = from + 40; x < 1620; x += 170) scene.Box(x, top, 14, foot - top, shade, 4);
        foreach (float y in new[] { 0.35f, 0.68f }) scene.Box(from, float.Lerp(top, foot, y), 1600 - from, 8, shade, 4);
        // The handrail is drawn over the posts, whose tops would show otherwise; the strip after
        // it shades its lower part.
        scene.Box(from, top - 10, 1620 - from, 22, white, 10);
        scene.Box(from, top + 5, 1620 - from, 7, shade, 3);
    }

    private static void DrawLifebuoy(Scenery scene, Vector2 at, float size)
    {
        // A full white ring first, then four bands of 46 degrees, which leave 44 degrees of white
        // between them.
        Ring(Tint.White, 0, 360);
        for (int i = 0; i < 4; i++) scene.Pencil.Stroke(
            Shape.Arc(at, size * 0.76f, i * 90 + 22, 46), Tint.Of("#ff5577").Mix(scene.Hour.Near, 0.12f), size * 0.42f);

        void Ring(Tint colour, float from, float sweep)
        {
            // The dark stroke is 0.1 of the size wider than the coloured one, which leaves an
            // outline of 0.05 on either side.
            scene.Pencil.Stroke(Shape.Arc(at, size * 0.76f, from, sweep), scene.Hour.Near.Fade(0.7f), size * 0.54f);
            scene.Pencil.Stroke(Shape.Arc(at, size * 0.76f, from, sweep), colour.Mix(scene.Hour.Far, 0.15f), size * 0.44f);
        }
    }

    /// <summary>A string of bulbs.</summary>
    public static void DrawLights(Scenery scene, Vector2 from, Vector2 to, float sag, int count)
    {
        // The term 4t(1 - t) is 0 at both ends and 1 in the middle, so sag is the full depth
        // there: the deck's string passes y 286 halfway.
        Vector2 At(float t) => Vector2.Lerp(from, to, t) + new Vector2(0, sag * 4 * t * (1 - t));
        scene.Line(scene.Hour.Near, 3.5f, At(0), At(0.2f), At(0.4f), At(0.6f), At(0.8f), At(1));
        // The ends stay free, so a count of 11 gives 10 bulbs, and 0 or 1 gives none. The cast to
        // float is needed, or each share would be cut to 0.
        for (int i = 1; i < count; i++)
        {
            Vector2 at = At((float)i / count) + new Vector2(0, 13);
            if (scene.Hour.Lit > 0.25f) scene.Glow(at, 62, scene.Hour.Glow, 0.7f);
            scene.Fill(Shape.Oval(at.X, at.Y, 10, 12), scene.Hour.Glow.Light);
            scene.Box(at.X - 5, at.Y - 18, 10, 9, scene.Hour.Near, 2);
        }
    }
}
