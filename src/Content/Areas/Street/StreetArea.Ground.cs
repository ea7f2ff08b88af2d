/*
 * Paints the floor of the street. PaintGround lays a gradient over all of it, then calls the
 * painters of cobbles, rails, pavement and chalk, and adds the shadow along Front last. The order
 * counts: rails and pavement lie over the cobbles, and the pavement hides their uneven upper edge.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Street;

/// <content>Cobbles with rails in them, and what the children have drawn there.</content>
internal static partial class StreetArea
{
    /// <summary>
    /// The rails have to stay below the pavement, which is painted after them: its lowest strip
    /// ends at 812, and the far rail's groove begins at 823.
    /// </summary>
    private const float PavementEnd = 806, RailFar = 826, RailNear = 852;

    private static readonly Tint Stone = Tint.Of("#e9cfca"), LowStone = Tint.Of("#c0a4c0"), Joint = Tint.Of("#8f78a4");

    private static void PaintGround(Scenery scene, LightBook lights)
    {
        scene.Gradient(Shape.Box(0, Front - 10, Width, Low - Front + 10), Front, 1320, Stone, LowStone, LowStone.Shade);
        PaintCobbles(scene);
        PaintRails(scene);
        PaintPavement(scene);
        PaintChalk(scene, new Vector2(1560, 1010));
        Tint shadow = Tint.Of("#5a4f8a");
        // Three stretches, so that no shadow falls across the lane and the terrace.
        foreach ((float from, float to) in ((float, float)[])[(0, LaneLeft), (LaneRight, TerraceLeft), (TerraceRight, Width)])
            scene.Melt(Shape.Box(from, Front, to - from, 42), Front, Front + 42, shadow.Fade(0.46f), shadow.Fade(0));
    }

    /// <summary>Rows of round stones that grow towards the viewer, laid in arcs.</summary>
    private static void PaintCobbles(Scenery scene)
    {
        int row = 0;
        for (float y = PavementEnd; y < Low; row++)
        {
            // At 806 near is about 1.02, and a stone is 15 high and 45 wide; at 1130 near is 2,
            // which gives 30 and 88. y must be greater than 470, or tall would not be positive and
            // the loop would not end.
            float near = (y - 470) / 330, tall = 15 * near, wide = 44 * near;
            // Odd rows start half a stone further left, so that the joints of neighbouring rows do
            // not meet.
            for (float x = -wide * (row % 2 * 0.5f); x < Width; x += wide)
            {
                // Lifts stones of the first row by up to 5 above 806, where the kerb, from 797 to
                // 806, covers them later.
                float bow = 5 * near * MathF.Abs(MathF.Sin(x * 0.0062f));
                float size = scene.Next(0.84f, 0.95f);
                scene.Fill(Shape.Box(x, y - bow, wide * size, tall * 0.84f, tall * 0.42f), AnyCobble(scene));
                scene.Box(x + wide * 0.16f, y - bow + tall * 0.1f, wide * 0.5f, tall * 0.14f, Tint.White.Fade(0.16f), tall * 0.07f);
            }

            y += tall;
        }
    }

    /// <summary>
    /// One draw picks the colour, and in all cases but the last a second one picks its strength.
    /// </summary>
    private static SKColor AnyCobble(Scenery scene) => scene.Next(0, 1) switch
    {
        < 0.34f => Stone.Light.Fade(scene.Next(0.16f, 0.42f)),
        < 0.56f => Tint.Of("#f0b49c").Fade(scene.Next(0.1f, 0.28f)),
        < 0.8f => Tint.Of("#9f90cc").Fade(scene.Next(0.08f, 0.24f)),
        _ => Joint.Fade(0.1f),
    };

    private static void PaintRails(Scenery scene)
    {
        foreach ((float y, float wide) in ((float, float)[])[(RailFar, 5), (RailNear, 6)])
        {
            scene.Box(0, y - 3, Width, wide + 6, Joint.Fade(0.5f));
            scene.Box(0, y, Width, wide, Tint.Of("#6a6296"));
            scene.Box(0, y, Width, wide * 0.4f, Tint.Of("#d9d4f0"));
        }
    }

    /// <summary>Large slabs before the doors, and a kerb.</summary>
    private static void PaintPavement(Scenery scene)
    {
        const float End = PavementEnd - 2;
        scene.Gradient(Shape.Box(0, Front - 10, Width, End - Front + 10), Front, End, Tint.Of("#f3dfd2"), Tint.Of("#e6c9c6"));
        // The joints fan out from 1900: one there would be upright, one at 0 ends 95 further left,
        // one at 3800 ends 95 further right.
        for (float x = scene.Next(-80, 0); x < Width; x += scene.Next(92, 140)) scene.Line(Joint.Fade(0.3f), 2.4f, new(x, Front), new(x + (x - 1900) * 0.05f, End));
        scene.Box(0, Front + 22, Width, 2, Joint.Fade(0.25f));
        scene.Box(0, End - 7, Width, 9, Tint.Of("#fff4ea"));
        scene.Box(0, End + 2, Width, 6, Joint.Fade(0.65f));
    }

    /// <summary>Boxes to hop through, with a tune in them.</summary>
    private static void PaintChalk(Scenery scene, Vector2 at)
    {
        string[] colours = ["#ffffff", "#ffd9e6", "#fff0b8", "#c9f4ec"];
        for (int i = 0; i < 7; i++)
        {
            // The third and sixth fields are pairs. Their middles are 54 apart and a box is 50
            // high, which leaves 4 between them.
            bool isPair = i is 2 or 5;
            foreach (float row in isPair ? (float[])[-27, 27] : [0])
            {
                float x = at.X + i * 104, y = at.Y + row;
                SKPath box = Shape.Polygon(new(x - 46, y - 25), new(x + 50, y - 25), new(x + 46, y + 25), new(x - 50, y + 25));
                scene.Pencil.Stroke(box, Tint.Of(colours[i % 4]).Fade(0.72f), 5);
                scene.Fill(Shape.Oval(x, y + 2, 15, 8).Turned(SKMatrix.CreateRotationDegrees(-12, x, y)), Tint.Of(colours[(i + 1) % 4]).Fade(0.6f));
            }
        }
    }
}
