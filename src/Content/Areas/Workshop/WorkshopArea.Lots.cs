/*
 * Paints what fills one lot of the town, a house or a garden, laid out in cells that Iso turns
 * into screen shapes. Nothing here sorts by depth, so later shapes simply cover earlier ones and
 * the order of the calls matters. PaintHouse also tells the light book which areas the house hides
 * and which panes glow, while PaintGreen works without lights. Sizes and colours vary by random
 * numbers from the scene.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Workshop;

/// <content>What stands on the lots of the town below: houses with flowers at their windows, and gardens.</content>
internal static partial class WorkshopArea
{
    private static readonly string[] Blossoms = ["#ff8fa8", "#ffffff", "#ffd166", "#c9a4f0"];

    private static void PaintHouse(Scenery scene, LightBook lights, Iso iso, float x, float y, float wide, float deep)
    {
        float top = Street + scene.Next(84, 132), high = scene.Next(58, 84), ridge = y + deep / 2;
        (Tint wall, Tint roof) = (scene.Any(Walls), scene.Any(Roofs));
        scene.Fill(iso.Floor(x, y + 0.1f, x + wide + 0.34f, y + deep + 0.3f, Street), Tint.Of("#5a4f8a").Fade(0.26f));
        scene.Fill(iso.WallX(y + deep, x, x + wide, Street, top), wall);
        scene.Fill(iso.WallY(x + wide, y, y + deep, Street, top), wall.Shade.Mix(wall, 0.3f));
        lights.Hide(iso.Floor(x, y, x + wide, y + deep, top + high / 2));
        for (int i = 0; i < 3; i++)
        {
            // The three windows of a wall start at 14, 42 and 70 percent of its length; a wall of
            // 2 cells has them at 0.28, 0.84 and 1.4.
            float from = x + wide * (0.14f + i * 0.28f), side = y + deep * (0.14f + i * 0.28f);
            PaintPane(iso.WallX(y + deep, from, from + 0.26f, top - 58, top - 20), iso.At(from + 0.13f, y + deep, top - 60));
            PaintPane(iso.WallY(x + wide, side, side + 0.26f, top - 58, top - 20), iso.At(x + wide, side + 0.13f, top - 60));
        }

        PaintDoor(scene, iso, x + wide * 0.44f, y + deep, roof);
        const float Eaves = 0.12f;
        scene.Fill(Shape.Polygon(iso.At(x + wide, y, top), iso.At(x + wide, ridge, top + high), iso.At(x + wide, y + deep, top)), wall.Shade.Mix(wall, 0.3f));
        scene.Fill(Shape.Polygon(iso.At(x - Eaves, y - Eaves, top), iso.At(x + wide + Eaves, y - Eaves, top), iso.At(x + wide + Eaves, ridge, top + high), iso.At(x - Eaves, ridge, top + high)), roof.Light.Mix(roof, 0.5f));
        // The chimney stands just behind the ridge and goes between the two slopes, so that the
        // front slope, painted next, covers its foot.
        if (scene.Chance(0.6f)) iso.Block(x + wide * 0.2f, ridge - 0.36f, x + wide * 0.2f + 0.26f, ridge - 0.1f, top + high * 0.4f, top + high + 34, Tint.Of("#e8b9a0"));
        SKPath slope = Shape.Polygon(
            iso.At(x - Eaves, ridge, top + high), iso.At(x + wide + Eaves, ridge, top + high), iso.At(x + wide + Eaves, y + deep + Eaves, top - 5), iso.At(x - Eaves, y + deep + Eaves, top - 5));
        scene.Fill(slope, roof);
        lights.Hide(slope);
        for (int i = 1; i < 5; i++)
        {
            // Follows the front slope, which falls high + 5 from ridge to eaves: with high 70, the
            // first line lies at top + 55. A share of 1 would meet the lower edge, so the loop
            // stops at 4.
            float share = i / 5f, lower = ridge + (deep / 2 + Eaves) * share, z = top + high - (high + 5) * share;
            scene.Pencil.Stroke(Shape.Polygon(iso.At(x - Eaves, lower, z), iso.At(x + wide + Eaves, lower, z)), roof.Shade.Fade(0.5f), 3);
        }

        // With a white frame and flowers below it.
        void PaintPane(SKPath pane, Vector2 sill)
        {
            // The frame goes first, and the fill then covers the part of it inside the pane.
            scene.Pencil.Stroke(pane, Cream, 8);
            scene.Fill(pane, Tint.Of("#7f93c8"));
            lights.Add(pane, halo: 14);
            Tint blossom = scene.Any(Blossoms);
            for (int i = -1; i <= 1; i++) scene.Fill(Shape.Oval(sill.X + i * 10, sill.Y, 9, 7), i == 0 ? Tint.Of("#5fae86") : blossom);
        }
    }

    private static void PaintDoor(Scenery scene, Iso iso, float x, float wall, Tint colour)
    {
        const float High = 50;
        // Frame, door and step overlap, so their order matters; wall is the y of the front wall,
        // not a tint.
        scene.Fill(iso.WallX(wall, x - 0.05f, x + 0.37f, Street, Street + High + 5), Cream);
        scene.Fill(iso.WallX(wall, x, x + 0.32f, Street, Street + High), colour.Shade);
        scene.Fill(iso.Floor(x - 0.1f, wall, x + 0.42f, wall + 0.24f, Street + 4), Cream);
    }

    /// <summary>A garden behind a hedge: four trees, one of them in blossom, and a bed of flowers.</summary>
    private static void PaintGreen(Scenery scene, Iso iso, float x, float y)
    {
        const float Side = 2.4f, Size = 0.46f;
        iso.Block(x, y, x + Side + 0.1f, y + Side + 0.1f, Street, Street + 16, Tint.Of("#7fbf86"));
        scene.Fill(iso.Floor(x + 0.12f, y + 0.12f, x + Side, y + Side, Street + 16), Tint.Of("#b4dc94"));
        for (int i = 0; i < 26; i++)
            scene.Fill(Motifs.Flower(iso.At(x + scene.Next(0.3f, Side - 0.2f), y + scene.Next(0.3f, Side - 0.2f), Street + 16), 9), scene.Any(Blossoms));
        // Truncation gives 0 to 3, and the counter passes each of these once, so exactly one tree
        // gets the spring tones.
        int pink = (int)scene.Next(0, 3.99f), tree = 0;
        foreach ((float dx, float dy) in ((float, float)[])[(0.7f, 0.6f), (1.9f, 0.8f), (0.8f, 1.8f), (1.9f, 1.9f)])
        {
            Vector2 at = iso.At(x + dx, y + dy, Street + 16);
            // Moving to the foot before scaling shrinks the tree towards its foot; without Restore
            // the next tree would inherit both.
            scene.Canvas.Save();
            scene.Canvas.Translate(at.X, at.Y);
            scene.Canvas.Scale(Size);
            TownTree.Draw(scene, tree++ == pink ? TownTree.Spring : TownTree.Summer);
            scene.Canvas.Restore();
        }
    }
}
