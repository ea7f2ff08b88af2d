/*
 * Paints skies and what belongs to them, and gives other scenes their backdrop. Draw fills the
 * whole picture, ground colour below the horizon included, so it has to come before hills, water
 * or houses. Inside it the order is sky, stars, sun or moon, then clouds, each over the last.
 * DrawCloudSea builds on Draw and lays six banks of cloud in front. The Hour's colours run from
 * the top of the sky to the horizon, so Sky[^1] is the one at the horizon.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws what stands above the horizon.</summary>
internal static class Sky
{
    public static readonly Place OverTheClouds = new(DrawCloudSea, new Vector2(1130, 330));

    private static void DrawCloudSea(Scenery scene)
    {
        Draw(scene, 760, 0.6f, new Vector2(1130, 330));
        for (int row = 0; row < 6; row++)
        {
            // Rows grow and move apart as they come nearer: y goes 560, 597, 664 and so on to
            // 1045, while size goes from 60 to 180.
            float near = row / 5f, y = 560 + row * row * 15 + row * 22, size = 60 + 120 * near;
            Tint colour = scene.Hour.Cloud.Mix(scene.Hour.Sky[^1], 0.5f * (1 - near)).Mix(scene.Hour.Sky[1], 0.12f + 0.5f * near);
            // The box closes the gaps under the ovals, so a bank is solid below its bumpy edge.
            var bumps = new List<SKPath> { Shape.Box(-60, y + size * 0.4f, 1720, 500) };
            for (float x = -80; x < 1700; x += size * 0.95f)
            {
                float radius = size * scene.Next(0.55f, 1.05f);
                bumps.Add(Shape.Oval(x + scene.Next(-20, 20), y + size * 0.4f, radius, radius * 0.84f));
            }
            // Joined into one outline, the bumps share a single gradient; filled one by one, they
            // would show their overlaps.
            SKPath cloud = Shape.Union(bumps);
            scene.Gradient(cloud, y - size * 0.5f, y + size * 1.5f, colour.Mix(scene.Hour.Cloud, 0.85f).Light, colour, colour.Shade);
            // Drawn between banks, so the nearer ones hide its foot: that is at y 814, just where
            // the solid part of the next bank begins.
            if (row == 2) Town.DrawRadioTower(scene, new Vector2(420, y + 150), 1.1f, scene.Hour.Layer(0.5f));
        }
        scene.Glow(new Vector2(1130, 560), 620, scene.Hour.Glow, 0.35f);
    }

    /// <param name="sun">Where it stands at noon. The lower sun of other hours sinks from there.</param>
    public static void Draw(Scenery scene, float horizon, float clouds = 1, Vector2? sun = null)
    {
        scene.Box(0, horizon, Scenery.Width, Scenery.Height - horizon, scene.Hour.Layer(0.55f));
        // The 2 extra units overlap the ground box, so no seam shows at the horizon.
        scene.Gradient(Shape.Box(0, 0, Scenery.Width, horizon + 2), 0, horizon, scene.Hour.Sky);
        if (scene.Hour.IsDark) DrawStars(scene, horizon * 0.8f, scene.Hour == Hour.Of("night") ? 150 : 70);
        if (sun is { } noon)
        {
            // With noon at 330, a horizon of 600 and Sunk 0.5 the sun stands at 465. The result
            // goes back into sun because the clouds need the real place, not the noon one. Without
            // a sun they get null.
            sun = noon with { Y = float.Lerp(noon.Y, horizon, scene.Hour.Sunk) };
            DrawSun(scene, sun.Value);
        }
        // The count is cut, not rounded: 1 gives 5 clouds, 0.9 gives 4 and 0.5 gives 2.
        Clouds.Draw(scene, horizon, (int)(5.4f * clouds), sun);
    }

    public static void DrawStars(Scenery scene, float low, int count)
    {
        for (int i = 0; i < count; i++)
        {
            // The power draws stars towards the top: a middle draw of 0.5 becomes about 0.38 of
            // the way down to low.
            var at = new Vector2(scene.Next(0, Scenery.Width), low * MathF.Pow(scene.Next(0, 1), 1.4f));
            float size = scene.Next(0.8f, 2.6f);
            scene.Pencil.Dot(at, size, Tint.White.Fade(scene.Next(0.35f, 0.95f)));
            if (size > 2.3f) scene.Fill(Motifs.Star(at, size * 3.4f, 0, 4, 0.14f), Tint.White.Fade(0.75f));
        }
    }

    /// <summary>The sun by day, the moon by night.</summary>
    public static void DrawSun(Scenery scene, Vector2 at)
    {
        // Rain and a scene without a sun get a soft glow but no disc, so the moon is left out
        // there too.
        if (scene.Hour == Hour.Of("rain") || !scene.HasSun)
        {
            scene.Glow(at, 420, scene.Hour == Hour.Of("rain") ? scene.Hour.Cloud : scene.Hour.Glow, scene.Hour.IsDark ? 0.25f : 0.5f);
            return;
        }
        if (scene.Hour == Hour.Of("night")) DrawMoon(scene, at, 58);
        else
        {
            // The disc grows from 74 to 98 as it sinks.
            float radius = 74 + 24 * scene.Hour.Sunk;
            scene.Glow(at, radius * 7, scene.Hour.Glow, 0.55f);
            scene.Glow(at, radius * 2.2f, scene.Hour.Glow.Light, 0.6f);
            scene.Gradient(
                Shape.Oval(at.X, at.Y, radius, radius), at.Y - radius, at.Y + radius, Tint.White, scene.Hour.Glow.Light,
                scene.Hour.Glow.Light.Mix(scene.Hour.Glow, 0.45f));
        }
    }

    private static void DrawMoon(Scenery scene, Vector2 at, float radius)
    {
        Tint pale = Tint.Of("#fff4cf");
        scene.Glow(at, radius * 6, pale, 0.45f);
        SKPath disc = Shape.Oval(at.X, at.Y, radius, radius);
        scene.Fill(disc, pale.Shade);
        scene.Pencil.Within(disc, () =>
        {
            // The pale disc is shifted right and up inside the shaded one, which leaves a dark rim
            // at the lower left. Craters are given in shares of the radius.
            scene.Fill(Shape.Oval(at.X + radius * 0.16f, at.Y - radius * 0.1f, radius, radius), pale);
            (float X, float Y, float Size)[] craters =
                [(-0.25f, -0.2f, 0.2f), (0.3f, 0.22f, 0.25f), (0.14f, -0.5f, 0.12f), (-0.1f, 0.5f, 0.14f)];
            foreach ((float x, float y, float size) in craters)
                scene.Fill(Shape.Oval(at.X + x * radius, at.Y + y * radius, size * radius, size * radius), Tint.Of("#eedfae").Fade(0.75f));
        });
    }

    /// <summary>Two ridges, the farther one pale with the air before it.</summary>
    public static void DrawHills(Scenery scene, float foot, float height, float near)
    {
        // Sky[2] means an Hour needs at least three sky colours.
        Tint air = scene.Hour.Sky[2], hill = scene.Hour.Layer(near);
        DrawRidge(scene, foot, height * 1.35f, 290, hill.Mix(air, 0.45f), hill.Mix(air, 0.7f));
        DrawRidge(scene, foot, height * 0.85f, 210, hill, hill.Mix(air, 0.3f));
    }

    private static void DrawRidge(Scenery scene, float foot, float height, float step, Tint top, Tint low)
    {
        var points = new List<Vector2>();
        // Starts and ends one step outside the picture. The shift of 40 is far less than half a
        // step, so the points keep their order from left to right.
        for (float x = -step; x <= Scenery.Width + step; x += step) points.Add(
            new Vector2(x + scene.Next(-40, 40), foot - height * scene.Next(0.25f, 1)));
        scene.Gradient(
            Shape.Pieces([.. points], [new Vector2(2000, foot + 4), new Vector2(-400, foot + 4)]), foot - height, foot, top, low);
    }

    public static void DrawGull(Scenery scene, Vector2 at, float size)
    {
        Tint colour = scene.Hour.Sky[0].L < 0.5f ? Tint.Of("#d8d4ee") : Tint.White;
        foreach (int side in new[] { -1, 1 })
            scene.Pencil.Brush(
                colour, size * 0.2f, Taper.End, at, at + new Vector2(side * size * 0.42f, -size * 0.34f),
                at + new Vector2(side * size, -size * 0.12f));
        scene.Fill(Shape.Oval(at.X, at.Y + size * 0.04f, size * 0.16f, size * 0.11f), colour);
    }
}
