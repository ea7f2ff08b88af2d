/*
 * Paints a market square back to front: sky, hills, houses and clock tower first, then the paving,
 * a row of five small stalls, strings of lights and two large stalls at the sides. Square hands
 * Draw to Place as a delegate, so nothing is painted until a scene is passed in. DrawStall builds
 * a stall in its own units around its foot and calls DrawGoods halfway, so that the counter can
 * cover the lower edge of the goods. The random values come from the scene in call order, so an
 * added or moved draw changes what follows it.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The market on the square: two rows of stalls under the clock tower, each with something else to sell.</summary>
internal static class Market
{
    public static readonly Place Square = new(Draw, new Vector2(1250, 300));

    private static readonly Tint[] Cloths = [Tint.Of("#ee6680"), Tint.Of("#2fa8a0"), Tint.Of("#ffb84a"), Tint.Of("#5f86d8"), Tint.Of("#c86ab0")];
    private static readonly Tint[] Fruits = [Tint.Of("#ff8a4a"), Tint.Of("#e8505a"), Tint.Of("#9ac85a"), Tint.Of("#ffd05a"), Tint.Of("#a86ac0")];

    private static void Draw(Scenery scene)
    {
        Sky.Draw(scene, 620, 0.9f, new Vector2(420, 230));
        Sky.DrawHills(scene, 620, 160, 0.1f);
        Houses.DrawRow(scene, -20, 1620, 668, 230, 0.3f);
        Town.DrawClockTower(scene, new Vector2(760, 672), 1.5f, 0.42f);
        DrawGround(scene);
        // Feet stand at x 150, 480, 810, 1140 and 1470. An awning is 500 * 0.62 = 310 wide, which
        // leaves 20 units between neighbours.
        for (int i = 0; i < 5; i++) DrawStall(scene, new Vector2(150 + i * 330, 742), 0.62f, i, 0.45f);
        Ferry.DrawLights(scene, new Vector2(-20, 250), new Vector2(800, 300), 110, 8);
        Ferry.DrawLights(scene, new Vector2(800, 300), new Vector2(1620, 240), 120, 8);
        // Whoever stands in the middle has the square behind them, not a roof.
        DrawStall(scene, new Vector2(130, 880), 1.25f, 7, 0.7f);
        // Kind 9 gives cloth 9 % 5 = 4 and fruit piles (9 % 3 = 0), while kind 7 opposite gives
        // cloth 2 and books.
        DrawStall(scene, new Vector2(1480, 880), 1.25f, 9, 0.7f);
    }

    private static void DrawGround(Scenery scene)
    {
        Tint stone = scene.Hour.Layer(0.72f).Mix(Tint.Of("#ffc8a0"), 0.14f);
        scene.Gradient(Shape.Box(0, 660, Scenery.Width, 330), 660, 986, stone.Mix(scene.Hour.Far, 0.3f), stone, stone.Shade);
        // Rows start at 674 + row² * 3.9, so they grow towards the viewer: row 0 is 9 high at 674,
        // row 8 is 66.6 high at 923.6 and ends just above 986.
        for (int row = 0; row < 9; row++)
        {
            float y = 674 + row * row * 3.9f, tall = 9 + row * 7.2f, wide = 46 + row * 26;
            // Odd rows start half a stone further left, as in brickwork: the minus binds before
            // the remainder, so row 1 gives -1 * 72 / 2 - 20 = -56, and even rows start at -20.
            for (float x = -row % 2 * wide / 2 - 20; x < Scenery.Width; x += wide) scene.Box(
                x, y, wide * 0.94f, tall * 0.9f, (scene.Chance(0.5f) ? stone.Light : stone.Line).Fade(scene.Next(0.05f, 0.17f)), tall * 0.3f);
        }
    }

    /// <param name="foot">The middle of its front, on the ground.</param>
    /// <param name="kind">Its colours and its goods.</param>
    private static void DrawStall(Scenery scene, Vector2 foot, float size, int kind, float near)
    {
        // P and Box turn stall units into canvas units; y is 0 at the ground and negative above
        // it.
        Vector2 P(float x, float y) => foot + new Vector2(x, y) * size;
        SKPath Box(float x, float y, float wide, float tall, float corner = 0) =>
            Shape.Box(foot.X + x * size, foot.Y + y * size, wide * size, tall * size, corner * size);
        Tint air = scene.Hour.Layer(near);
        float haze = scene.Hour.IsDark ? 0.42f : 0.22f;
        Tint wood = Tint.Of("#b8805c").Mix(air, haze), cloth = Cloths[kind % Cloths.Length].Mix(air, haze), white = Tint.Of("#fff4e4").Mix(air, haze);
        scene.Pencil.Haze(P(0, 4), 230 * size, 22 * size, scene.Hour.Near.Shade.Fade(0.5f));
        scene.Fill(Box(-196, -250, 392, 160), wood.Shade.Shade.Mix(air, 0.3f));
        // The light lies over the back wall but under posts, goods and counter, so these stand out
        // against it.
        if (scene.Hour.Lit > 0.2f) scene.Glow(P(0, -190), 260 * size, scene.Hour.Glow, 0.75f);
        foreach (float x in new[] { -204f, 190 }) scene.Fill(Box(x, -290, 14, 292), wood.Shade);
        DrawGoods(scene, foot + new Vector2(0, -112 * size), size, kind, air, haze);
        // Painted after the goods, whose lowest parts reach below the table's edge and must be
        // hidden.
        scene.Fill(Box(-214, -112, 428, 116, 6), wood);
        for (int i = 0; i < 6; i++) scene.Fill(Box(-214 + i * 72, -100, 3, 104), wood.Shade.Shade.Fade(0.5f));
        scene.Fill(Box(-222, -120, 444, 16, 5), wood.Light);
        const int Stripes = 8;
        for (int i = 0; i < Stripes; i++)
        {
            // The stripes spread from 400 units at the top to 500 at the front: stripe 0 runs from
            // -200 to -150 above and from -250 to -187.5 below.
            float from = i / (float)Stripes - 0.5f, to = (i + 1f) / Stripes - 0.5f;
            Tint colour = i % 2 == 0 ? cloth : white;
            scene.Fill(Shape.Polygon(P(from * 400, -372), P(to * 400, -372), P(to * 500, -282), P(from * 500, -282)), colour);
            // The hanging scallop starts one unit above the cloth's lower edge to leave no gap,
            // and its control point lies midway, since (from + to) * 250 is half the sum of both
            // ends.
            scene.Fill(Shape.Pieces([P(from * 500, -283), P(to * 500, -283)], [P(to * 500, -283), P((from + to) * 250, -240), P(from * 500, -283)]), colour.Shade);
        }
    }

    /// <summary>What stands on the table, from its middle outwards.</summary>
    private static void DrawGoods(Scenery scene, Vector2 at, float size, int kind, Tint air, float haze)
    {
        for (int i = -3; i <= 3; i++)
        {
            Vector2 place = at + new Vector2(i * 56, 0) * size;
            // Adding 3 keeps the index from going negative when i is -3.
            Tint colour = Fruits[(i + 3 + kind) % Fruits.Length].Mix(air, haze);
            switch (kind % 3)
            {
                case 0:
                    // Two rows of three: pile % 3 is the column and pile / 3 the row, which sits
                    // 15 higher and 8 to the right. Pile 4 lands at x 8, y -25.
                    for (int pile = 0; pile < 6; pile++) scene.Pencil.Tone(
                        Shape.Oval(place.X + (pile % 3 * 17 - 17 + pile / 3 * 8) * size, place.Y - (10 + pile / 3 * 15) * size, 10 * size, 10 * size), colour, 3 * size);
                    break;
                case 1:
                    // One height for the three books of a place; each next book stands 4 units
                    // lower, and the counter hides their feet.
                    float tall = scene.Next(42, 74) * size;
                    for (int book = 0; book < 3; book++) scene.Box(
                        place.X + (book * 15 - 22) * size, place.Y - tall + book * 4 * size, 13 * size, tall, Fruits[(i + book + 3) % 5].Mix(air, haze + 0.1f), 2 * size);
                    break;
                default:
                    scene.Pencil.Tone(Shape.Oval(place.X, place.Y - 30 * size, 22 * size, 26 * size), colour.Light, 6 * size);
                    scene.Box(place.X - 12 * size, place.Y - 62 * size, 24 * size, 9 * size, colour.Shade, 3 * size);
                    break;
            }
        }
    }
}
