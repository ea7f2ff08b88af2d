/*
 * Registers the harbour's single objects in the book and paints two of them, a bollard and a life
 * ring on a post; the rest come from TownThings, TownBoats and SharedThings. Coordinates start at
 * the foot, so heights are negative.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Harbour;

/// <summary>What stands and hangs in the harbour. Each thing is painted around its foot.</summary>
internal static class HarbourThings
{
    private static readonly Tint Iron = Tint.Of("#4c4a7a"), Rope = Tint.Of("#ecd2a0");

    public static void Paint(AreaBook book)
    {
        book.Thing("bollard", 60, 70, 60, 10, (scene, _) => Bollard(scene));
        book.Thing("ring", 50, 170, 50, 10, (scene, _) => LifeRing(scene));
        TownThings.Paint(book);
        TownBoats.Paint(book);
        SharedThings.Paint(book);
    }

    private static void Bollard(Scenery scene)
    {
        scene.Pencil.Tone(Shape.Box(-16, -52, 32, 54, 8), Iron, 6);
        scene.Pencil.Tone(Shape.Box(-24, -62, 48, 19, 9), Iron.Light.Mix(Iron, 0.75f), 5);
        // Two turns of rope, each sagging 5 in the middle. The thin dark line after them runs 4
        // under the lower turn, along its edge.
        foreach (float y in (float[])[24f, 33]) scene.Line(Rope, 7, new(-18, -y), new(0, 5 - y), new(18, -y));
        scene.Line(Rope.Shade, 2, new(-18, -20), new(0, -15), new(18, -20));
    }

    private static void LifeRing(Scenery scene)
    {
        scene.Box(-5, -150, 10, 152, Tint.White);
        scene.Box(-5, -150, 4, 152, Tint.Of("#d9d4ea"));
        scene.Fill(Shape.Polygon(new(-40, -146), new(0, -168), new(40, -146)), Tint.Of("#ee5577"));
        scene.Pencil.Stroke(Shape.Oval(0, -108, 27, 27), Tint.White, 16);
        // Four red bands of 42 degrees start at 20, 110, 200 and 290, which leaves 48 degrees of
        // white between them.
        for (int i = 0; i < 4; i++) scene.Pencil.Stroke(Shape.Arc(new Vector2(0, -108), 27, i * 90 + 20, 42), Tint.Of("#ff5f7f"), 16);
    }
}
