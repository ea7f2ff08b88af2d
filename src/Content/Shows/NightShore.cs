using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Shows;

/// <summary>The harbour town of the cards as the show of a draw sees it from the sea: twice as wide, on nothing, and the clouds above it.</summary>
internal static class NightShore
{
    /// <summary>The place is drawn from its horizon on, so much larger.</summary>
    private const float Scale = 1.28f, Horizon = 486;

    /// <summary>The bundle of the stage.</summary>
    public const string Bundle = AssetBundleNames.GACHA_TIMELINE_MAIN_BUNDLE_NAME;

    public static Recipe Recipe => new()
    {
        Name = "shore of the night sea",
        Make = static output =>
        {
            foreach ((string file, byte[] picture) in Draw()) output.Add(Bundle, file, picture);
        },
    };

    public static IEnumerable<(string File, byte[] Picture)> Draw() => [("town.png", Picture.Png(DrawTown())), ("clouds.png", Picture.Png(DrawClouds()))];

    private static SKImage DrawTown() => Picture.Draw(4096, 640, static canvas =>
    {
        canvas.Scale(Scale);
        canvas.Save();
        canvas.Translate(0, -Horizon);
        canvas.Scale(2, 1);
        Sky.DrawHills(new Scenery(canvas, Hour.Of("night"), "hills"), 980, 150, 0.12f);
        canvas.Restore();
        foreach ((float x, string seed, Action<Scenery> draw) in ((float, string, Action<Scenery>)[])[(0, "draw 0", DrawLeft), (Scenery.Width, "draw 1", DrawRight)])
        {
            canvas.Save();
            canvas.Translate(x, -Horizon);
            draw(new Scenery(canvas, Hour.Of("night"), seed));
            canvas.Restore();
        }
    });

    /// <summary>It ends early: in the middle the strings go out to the moon.</summary>
    private static void DrawLeft(Scenery scene)
    {
        Houses.DrawRow(scene, -20, 1620, 982, 40, 0.15f);
        Houses.DrawRow(scene, -20, 1330, 982, 62, 0.3f);
        Sea.DrawFerry(scene, new Vector2(700, 972), 0.34f);
        Town.DrawClockTower(scene, new Vector2(1020, 980), 0.5f, 0.4f);
        Houses.DrawRow(scene, -20, 1150, 984, 84, 0.6f);
    }

    private static void DrawRight(Scenery scene)
    {
        Houses.DrawRow(scene, 0, 1640, 982, 40, 0.15f);
        Houses.DrawRow(scene, 300, 1640, 982, 62, 0.3f);
        Sea.DrawLighthouse(scene, new Vector2(262, 984), 0.62f);
        Houses.DrawRow(scene, 480, 1640, 984, 84, 0.6f);
        Town.DrawRadioTower(scene, new Vector2(760, 930), 0.45f, scene.Hour.Layer(0.45f));
    }

    private static SKImage DrawClouds() => Picture.Draw(2048, 640, static canvas =>
    {
        canvas.Scale(Scale);
        var scene = new Scenery(canvas, Hour.Of("night"), "clouds");
        foreach ((float x, float y, float width) in ((float, float, float)[])[(150, 330, 330), (420, 420, 260), (1210, 400, 300), (1440, 290, 360), (60, 130, 240), (1330, 110, 200)])
            Clouds.DrawOne(scene, new Vector2(x, y), width, 0.75f);
    });
}
