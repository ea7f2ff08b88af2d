/*
 * Paints the view beyond the square, one picture for each hour, and a small table of tones with a
 * row for each hour. The public Draw opens a Scenery and hands it to the private one, which paints
 * from back to front: sky, hills, houses, hall, then sea and boats. Later strokes cover earlier
 * ones, so the order is part of the picture. Heights are picture coordinates, where a smaller y is
 * further up.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Stages;
using static Velmo.Content.Square.SquareColours;
using Shape = Velmo.Content.Drawing.Shape;

namespace Velmo.Content.Square;

/// <summary>What is seen from the square: the sea, the town, and the hall in the old dry dock, whose light stands over the roofs.</summary>
internal static class Harbour
{
    /// <summary>
    /// The y at which the sea begins. Houses, clock tower and lighthouse get a foot 4 to 6 below
    /// it, and the sea is painted after them from this line down.
    /// </summary>
    private const float Horizon = 640;

    /// <summary>One below the other, as the evening goes on.</summary>
    public static readonly string[] Hours = ["golden", "dusk", "night"];

    public static byte[] Draw(string hour)
    {
        using SKImage place = Picture.Draw((int)Scenery.Width, (int)Scenery.Height, canvas => Draw(new Scenery(canvas, Hour.Of(hour), "plaza")));
        return Picture.Webp(place);
    }

    /// <summary>A row for each hour: how bright a thing is from its shade to its light.</summary>
    public static byte[] DrawTones()
    {
        using SKImage tones = Picture.Draw(64, Hours.Length, canvas =>
        {
            // Row i belongs to Hours[i], the order in which SquareRecipes numbers the pictures
            // too.
            for (int i = 0; i < Hours.Length; i++)
            {
                using SKImage row = SKImage.FromEncodedData(StageTextures.Tones(Hour.Of(Hours[i])));
                // Takes a strip of 64 by 1 and sets it down at the same size. Nearest sampling
                // keeps neighbouring tones from blending.
                canvas.DrawImage(row, new SKRect(0, 0, 64, 1), new SKRect(0, i, 64, i + 1), new SKSamplingOptions(SKFilterMode.Nearest));
            }
        });
        return Picture.Png(tones);
    }

    private static void Draw(Scenery scene)
    {
        Drawing.Sky.Draw(scene, Horizon, 1, new Vector2(1010, 470));
        Drawing.Sky.DrawHills(scene, Horizon, 120, 0.15f);
        Houses.DrawRow(scene, -20, 430, Horizon + 5, 92, 0.4f);
        Town.DrawClockTower(scene, new Vector2(330, Horizon + 4), 0.6f, 0.45f);
        DrawHall(scene);
        Houses.DrawRow(scene, 1330, 1620, Horizon + 5, 84, 0.36f);
        Sea.DrawLighthouse(scene, new Vector2(1240, Horizon + 6), 1.1f);
        Sea.Draw(scene, Horizon, Scenery.Height, 1010);
        Sea.DrawSailboat(scene, new Vector2(930, 690), 1.1f, scene.Hour.Sky[^1]);
        Sea.DrawSailboat(scene, new Vector2(1130, 668), 0.7f, Rose);
        Sea.DrawFerry(scene, new Vector2(1010, 662), 0.6f);
    }

    /// <summary>The crane holds a round screen that is a note head; five strings of lanterns lead down from it.</summary>
    private static void DrawHall(Scenery scene)
    {
        // The crane is drawn in units of its own, which At halves and counts from the mast's foot.
        // The screen at (98, -198) lands at (540, 501).
        Vector2 mast = new(491, Horizon - 40), screen = At(98, -198);
        Tint wall = scene.Hour.Layer(0.5f), iron = scene.Hour.Layer(0.72f);
        float lit = scene.Hour.Lit;
        // The beams start 100 apart and end 170 apart, so they fan out. They grow stronger as the
        // hour is more lit.
        for (int i = 0; i < 4; i++) scene.Beam(new(520 + i * 100, Horizon - 60), new(430 + i * 170, 150 + i % 2 * 60), 60, Five[i], 0.1f + lit * 0.36f);
        scene.Glow(new(670, Horizon - 40), 330, Rose, 0.12f + lit * 0.6f);

        // The long walls of the dock, stepped as its galleries are.
        for (int i = 0; i < 3; i++) scene.Gradient(Shape.Box(438 + i * 22, Horizon - 58 - i * 20, 470 - i * 44, 70 + i * 20, 6), Horizon - 100, Horizon, wall.Mix(scene.Hour.Far, 0.5f - i * 0.2f), wall.Mix(scene.Hour.Far, 0.6f));
        // The lit share is taken off the share of wall colour, so the windows stand out more as
        // the lights come on.
        for (int i = 0; i < 15; i++) scene.Box(462 + i * 29, Horizon - 44, 13, 30, scene.Hour.Glow.Mix(Rose, 0.35f).Mix(wall, 0.75f - lit), 6);

        scene.Line(iron, 5, At(-26, 0), At(-6, -286));
        scene.Line(iron, 5, At(26, 0), At(6, -286));
        // Each brace ends where the next begins: brace 0 ends at 23 on the right, and brace 1
        // starts there. The width shrinks by 2 a step because the legs lean together.
        for (int i = 0; i < 9; i++) scene.Line(iron, 2, At((i % 2 == 0 ? -1 : 1) * (25 - i * 2), -i * 31), At((i % 2 == 0 ? 1 : -1) * (23 - i * 2), -(i + 1) * 31));
        scene.Line(iron, 5, At(-78, -270), At(178, -290));
        scene.Line(iron, 2, At(0, -332), At(170, -290));
        scene.Line(iron, 2, At(0, -332), At(-74, -270));
        scene.Box(At(-92, -276).X, At(-92, -276).Y, 20, 18, iron, 3);
        foreach (float x in (ReadOnlySpan<float>)[-24, 30]) scene.Line(iron, 2, At(98 + x, -288), At(98 + x, -228));

        scene.Glow(screen, 120, Rose, 0.25f + lit * 0.6f);
        // Three heads of falling size, painted over each other, leave an iron rim and a rose
        // border around the cream.
        scene.Fill(Motifs.NoteHead(screen, 35), iron);
        scene.Fill(Motifs.NoteHead(screen, 31), Rose.Mix(Cream, 0.35f));
        scene.Fill(Motifs.NoteHead(screen, 20), Cream);
        for (int i = 0; i < 5; i++)
        {
            Vector2 from = At(150, -286), to = new(650 + i * 40, Horizon - 62);
            for (int n = 1; n < 9; n++)
            {
                // The added term is zero at both ends and 10 in the middle, and positive y is
                // down, so the string sags. Counting n from 1 to 8 leaves the ends without a
                // lantern.
                Vector2 at = Vector2.Lerp(from, to, n / 9f) + new Vector2(0, 40 * n / 9f * (1 - n / 9f));
                if (lit > 0.5f) scene.Glow(at, 14, Five[i], 0.7f);
                scene.Pencil.Dot(at, 3.4f, Five[i].Light);
            }
        }

        Vector2 At(float x, float y) => mast + new Vector2(x, y) * 0.5f;
    }
}
