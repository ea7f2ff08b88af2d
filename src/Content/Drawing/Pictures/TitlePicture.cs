/*
 * Paints the title screen as two separate pictures: DrawTown gives the whole screen with the wall
 * along its bottom, DrawRadio a small radio on a clear ground. Both draw on a scaled canvas, 1.2
 * for the town and 1.4 for the radio, so the coordinates inside them are units and not pixels.
 * DrawTown works from the sky forward and ends with DrawWall; DrawRadio paints the plain radio
 * first and then has it lit.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The first thing that players see: the town in the evening, and a radio on the wall before it.</summary>
internal static class TitlePicture
{
    private const int Width = 1920;
    private const int Height = 1080;

    /// <summary>Where the wall begins.</summary>
    private const float Wall = 1002;

    public static SKImage DrawTown() => Picture.Draw(Width, Height, canvas =>
    {
        // The place is drawn a fifth larger than a card's and cut to the screen.
        canvas.Scale(1.2f);
        var scene = new Scenery(canvas, Hour.Of("golden"), "title");
        const float Horizon = 585;
        // Painted from far to near, as later shapes cover earlier ones. The clock tower comes
        // between two rows of houses, so that the nearer ones can hide its foot. The sun's x,
        // 1196, is handed to the sea as well; move both together.
        Sky.Draw(scene, Horizon, 1.5f);
        Sky.DrawSun(scene, new Vector2(1196, 540));
        Sky.DrawHills(scene, Horizon + 4, 96, 0.08f);
        Sea.Draw(scene, Horizon, 900, 1196);
        Sea.DrawFerry(scene, new Vector2(800, 646), 0.85f);
        Houses.DrawRow(scene, -20, 340, 690, 150, 0.3f);
        Town.DrawClockTower(scene, new Vector2(418, 820), 1.08f, 0.55f);
        Houses.DrawRow(scene, -20, 480, 860, 250, 0.62f);
        Houses.DrawRow(scene, 400, 680, 880, 150, 0.78f);
        Town.DrawRadioTower(scene, new Vector2(1502, 640), 1.06f, scene.Hour.Layer(0.4f));
        Houses.DrawRow(scene, 1430, 1620, 760, 170, 0.45f);
        Houses.DrawRow(scene, 1396, 1640, 870, 150, 0.7f);
        foreach ((float x, float y, float size) in new[] { (700f, 548f, 20f), (752, 526, 28), (905, 556, 18) }) Sky.DrawGull(
            scene, new Vector2(x, y), size);
        DrawWall(scene);
    });

    /// <summary>Old stones under a ledge that the sun warms.</summary>
    private static void DrawWall(Scenery scene)
    {
        // Wall is in pixels, so the canvas scale is taken out again: 1002 / 1.2 = 835. The screen
        // ends at 1080 / 1.2 = 900, which the 90 units of stone overrun.
        const float Top = Wall / 1.2f;
        Tint stone = Tint.Of("#3a366c"), ledge = Tint.Of("#d9b0a8");
        scene.Gradient(Shape.Box(0, Top, 1600, 90), Top, Top + 70, stone.Shade, stone);
        for (int row = 0; row < 2; row++)
        {
            // Stones are 118 wide at steps of 124, which leaves joints of 6. The second row is
            // shifted 50 to the left, so its joints don't continue those above.
            for (int i = 0; i < 14; i++) scene.Box(
                i * 124 - 50 * row, Top + 13 + row * 29, 118, 24, stone.Light.Fade(scene.Next(0.02f, 0.09f)), 5);
        }
        scene.Box(0, Top - 4, 1600, 11, ledge);
        scene.Box(0, Top - 4, 1600, 4, ledge.Light);
        scene.Box(0, Top + 7, 1600, 5, stone.Shade.Shade.Fade(0.6f));
    }

    /// <summary>On a clear ground. It stands on the wall, and the sun is behind it.</summary>
    public static SKImage DrawRadio()
    {
        // At a scale of 1.4 this is 200 by about 235 units, just enough for the radio: the
        // aerial's tip reaches up to 33 and the shell down to 232.
        const int RadioWidth = 280, RadioHeight = 330;
        const float Size = 1.4f;
        using SKImage plain = Picture.Draw(RadioWidth, RadioHeight, canvas =>
        {
            canvas.Scale(Size);
            DrawRadio(canvas, new Vector2(92, 172));
        });
        return Picture.Draw(RadioWidth, RadioHeight, canvas => Lighting.Lay(
            canvas, plain, Hour.Of("golden"), new Vector2(120, -180), new Vector2(130, 240), Size));
    }

    private static void DrawRadio(SKCanvas canvas, Vector2 at)
    {
        var pencil = new Pencil(canvas, 1);
        Tint shell = Tint.Of("#fff4e4"), ink = Tint.Of("#444466");
        // Handle and aerial begin 6 units below the top of the shell and are drawn before it, so
        // that the shell hides their ends.
        pencil.Stroke(
            Shape.Curve(at + new Vector2(-38, -40), at + new Vector2(-32, -66), at + new Vector2(32, -66), at + new Vector2(38, -40)),
            ink, 8);
        pencil.Stroke(Shape.Curve(at + new Vector2(48, -40), at + new Vector2(60, -128)), ink, 4);
        pencil.Dot(at + new Vector2(60, -130), 9, Tint.Of("#ff5599"));
        pencil.Part(Shape.Box(at.X - 66, at.Y - 46, 132, 106, 18), shell, 9);
        pencil.Part(Shape.Oval(at.X - 27, at.Y + 8, 27, 27), ink, 5);
        pencil.Dot(at + new Vector2(-27, 8), 13, Tint.Of("#ff5599"));
        pencil.Fill(Shape.Box(at.X + 13, at.Y - 18, 40, 13, 6), Tint.Of("#12c8b8"));
        for (int i = 0; i < 2; i++) pencil.Dot(at + new Vector2(22 + i * 24, 23), 8, ink);
    }
}
