/*
 * Draws the upper end of a town house, chosen by its plan, on top of walls that end at the line
 * top. DrawGable picks one method for the shape, and these share smaller ones for tiles, dormers
 * and the parasol. Heights are subtracted from top, since y grows downwards, and most shapes reach
 * a few units below it to cover the seam with the wall. Painting order matters throughout, as
 * later parts cover earlier ones.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <content>Roofs, gables, chimneys and dormers.</content>
internal sealed partial class TownHouse
{
    private void DrawGable()
    {
        switch (plan.Gable)
        {
            case Gable.Bell: DrawBell(); break;
            case Gable.Hip: DrawHip(); break;
            case Gable.Steps: DrawSteps(); break;
            case Gable.Terrace: DrawTerrace(); break;
            // The lantern stands on an ordinary hip roof, so the roof has to be drawn first.
            case Gable.Lantern: DrawHip(); DrawRoofLantern(); break;
            default: DrawPlainGable(); break;
        }
    }

    private void DrawBell()
    {
        Vector2[] line =
        [
            new(x, top + 4), new(x + 8, top - 40), new(x + width * 0.22f, top - 62), new(x + width * 0.3f, top - 120), new(middle, top - 158),
            new(x + width * 0.7f, top - 120), new(x + width * 0.78f, top - 62), new(x + width - 8, top - 40), new(x + width, top + 4),
        ];
        // The curve runs from left to right, and the second list leads back from its last point to
        // its first, which closes the shape. The rim below follows the same points.
        scene.Gradient(Shape.Pieces(line, [line[^1], line[0]]), top - 158, top, wall.Light.Mix(wall, 0.4f), wall);
        scene.Line(wall.Light.Mix(Tint.White, 0.4f), 11, line);
        DrawRoundWindow(top - 76, 25);
    }

    private void DrawHip()
    {
        SKPath slope = Shape.Polygon(new(x - 16, top + 4), new(x + width * 0.13f, top - 116), new(x + width * 0.87f, top - 116), new(x + width + 16, top + 4));
        // The rectangle is exactly the box around the slope: 16 over on each side and from top -
        // 116 to top + 4, 120 tall. DrawTiles fills it with arcs, and Within cuts them to the
        // slope.
        scene.Pencil.Within(slope, () => DrawTiles(slope, x - 16, top - 116, width + 32, 120));
        scene.Box(x + width * 0.12f, top - 122, width * 0.76f, 11, roof.Light.Mix(roof, 0.5f), 5);
        // Dormer roofs are 80 wide and their centres 0.4 of the width apart, so they stay clear of
        // each other from a width of 200.
        DrawDormer(x + width * 0.3f, top - 12);
        DrawDormer(x + width * 0.7f, top - 12);
    }

    private void DrawSteps()
    {
        const int Steps = 4;
        float step = width * 0.115f;
        for (int i = 0; i < Steps; i++)
        {
            // Each step is 42 tall but only 36 above the last, so they overlap by 6. At a width of
            // 232 a tread is 26.7 wide, and the top step is still 72.
            float inset = i * step, high = top - 36 * (i + 1);
            scene.Box(x + inset, high, width - 2 * inset, 42, wall.Light.Mix(wall, 0.6f - i * 0.08f));
            foreach (float side in (float[])[x + inset - 4, x + width - inset - step]) scene.Box(side, high - 6, step + 4, 9, wall.Light.Mix(Tint.White, 0.4f), 3);
        }

        // Covers the gap of 0.08 of the width that the two caps of the top step leave between
        // them.
        scene.Box(middle - width * 0.06f, top - 160, width * 0.12f, 20, wall.Light.Mix(wall, 0.4f), 5);
        DrawRoundWindow(top - 62, 23);
    }

    private void DrawTerrace()
    {
        const int Posts = 11, Pots = 4;
        // Dividing by Posts - 1 puts the first post 8 from the left and the last 14 from the
        // right, whatever the width.
        for (int i = 0; i < Posts; i++) scene.Box(x + 8 + i * (width - 22) / (Posts - 1), top - 44, 7, 42, wall.Light.Mix(wall, 0.3f), 3);
        scene.Box(x - 5, top - 52, width + 10, 10, wall.Light.Mix(Tint.White, 0.3f), 4);
        for (int i = 0; i < Pots; i++)
            Plants.DrawBush(scene, new Vector2(x + width * (0.12f + i * 0.1f), top - 44), 58, Tint.Of(i % 2 == 0 ? "#6fbf7e" : "#4fa383"));
        DrawParasol(x + width * 0.68f + 3);
    }

    private void DrawParasol(float pole)
    {
        // The pole goes first, so the canopy hides its upper end.
        scene.Box(pole - 3, top - 138, 6, 96, Tint.Of("#8a6f7e"));
        Vector2[] edge = [new(pole - 65, top - 112), new(pole - 33, top - 142), new(pole, top - 152), new(pole + 33, top - 142), new(pole + 65, top - 112)];
        scene.Fill(Shape.Pieces(edge, [edge[^1], edge[0]]), accent);
        scene.Fill(Shape.Polygon(new(pole, top - 152), new(pole - 23, top - 112), new(pole + 23, top - 112)), Tint.White);
    }

    /// <summary>A room of glass with a flame in it.</summary>
    private void DrawRoofLantern()
    {
        const float Half = 66, Tall = 150;
        // The foot lies 2 above the upper edge of the hip roof. The base is always 168 wide and
        // fits on that edge only from a house width of about 227.
        float low = top - 118, high = low - Tall;
        scene.Pencil.Tone(Shape.Box(middle - Half - 18, low - 8, 2 * Half + 36, 24, 5), Tint.White.Mix(wall, 0.3f), 5);
        SKPath glass = Shape.Polygon(new(middle - Half + 6, low - 6), new(middle - Half - 8, high), new(middle + Half + 8, high), new(middle + Half - 6, low - 6));
        scene.Gradient(glass, high, low, Tint.Of("#fff6dc"), Tint.Of("#ffe0a0"));
        lights.Add(glass, Tint.Of("#ffcf7a"), 0.1f, 60, 0.85f);
        SKPath flame = Motifs.Drop(new Vector2(middle, low - 62), 30);
        scene.Fill(flame, Tint.Of("#ffb04a"));
        lights.Add(flame, Tint.Of("#fff4d0"), 0.1f, 18, 1);
        for (int i = 0; i < 5; i++)
        {
            // Runs -1, -0.5, 0, 0.5, 1. The f matters: whole-number division would give 0 for the
            // first four bars.
            float share = i / 4f * 2 - 1;
            // Glass is 60 wide to each side below and 74 above. Scaling both by share lets the
            // bars fan out with it, and the outer two follow its edges.
            DrawBefore(Shape.Polygon(new(middle + share * (Half - 6) - 3, low - 6), new(middle + share * (Half + 8) - 3, high), new(middle + share * (Half + 8) + 3, high), new(middle + share * (Half - 6) + 3, low - 6)), Iron);
        }

        Vector2[] hood = [new(middle - Half - 26, high + 4), new(middle - 40, high - 34), new(middle, high - 62), new(middle + 40, high - 34), new(middle + Half + 26, high + 4)];
        scene.Gradient(Shape.Pieces(hood, [hood[^1], hood[0]]), high - 62, high, roof.Light, roof);
        scene.Line(Tint.Of("#ffd166"), 5, new(middle, high - 58), new(middle, high - 88));
        scene.Fill(Motifs.NoteHead(new Vector2(middle, high - 92), 11), Tint.Of("#ffd166"));
    }

    private void DrawPlainGable()
    {
        scene.Gradient(Shape.Polygon(new(x, top + 4), new(middle, top - 140), new(x + width, top + 4)), top - 140, top, wall.Light.Mix(wall, 0.4f), wall);
        scene.Line(roof, 24, new(x - 18, top + 12), new(middle, top - 144));
        // Painted after the left side, so the shaded slope covers the joint at the ridge.
        scene.Line(roof.Shade, 24, new(middle, top - 144), new(x + width + 18, top + 12));
        scene.Line(roof.Light, 5, new(x - 14, top + 2), new(middle, top - 154));
        DrawRoundWindow(top - 54, 24);
    }

    /// <summary>Rows of rounded tiles, their lower edges in the shade.</summary>
    private void DrawTiles(SKPath slope, float left, float high, float wide, float tall)
    {
        scene.Gradient(slope, high, high + tall, roof.Light.Mix(roof, 0.65f), roof, roof.Shade.Mix(roof, 0.4f));
        for (int row = 0; row < tall / 17; row++)
        {
            // Even rows begin at -11 and odd ones at 0, which shifts each row by half a tile. A
            // height of 120 gives eight rows, the last one partial.
            for (float tile = row % 2 * 11 - 11; tile < wide; tile += 22)
            {
                var at = new Vector2(left + tile + 11, high + row * 17);
                scene.Pencil.Stroke(Shape.Arc(at, 11.5f, 15, 150), roof.Shade.Fade(0.55f), 3);
                if (scene.Chance(0.12f)) scene.Fill(Shape.Oval(at.X, at.Y + 3, 9, 7), roof.Light.Fade(0.55f));
            }
        }
    }

    /// <summary>
    /// High is the top of the shaft, not of the whole: the cap rises 8 above it and the pots 26.
    /// </summary>
    private void DrawChimney(float left, float high)
    {
        scene.Box(left, high, 34, 110, Tint.Of("#e8b9a0"));
        scene.Box(left + 22, high, 12, 110, Tint.Of("#c98f86").Mix(roof, 0.2f));
        scene.Box(left - 5, high - 8, 44, 13, Tint.Of("#fff0e0"), 4);
        foreach (float pot in (float[])[4, 19]) scene.Box(left + pot, high - 26, 11, 20, Tint.Of("#d9785f"), 3);
    }

    private void DrawDormer(float at, float low)
    {
        scene.Box(at - 29, low - 72, 58, 72, wall.Light.Mix(wall, 0.5f), 3);
        scene.Fill(Shape.Polygon(new(at - 40, low - 68), new(at, low - 104), new(at + 40, low - 68)), roof.Shade);
        scene.Line(roof.Light, 5, new(at - 40, low - 68), new(at, low - 104));
        DrawGlass(Shape.Box(at - 17, low - 60, 34, 46, 6), at, low - 60, low - 14);
        // Comes after DrawGlass, so that the bar stands before the pane.
        DrawBefore(Shape.Box(at - 2, low - 60, 4, 46), Tint.White);
        scene.Box(at - 23, low - 14, 46, 7, Tint.White.Mix(accent, 0.1f), 3);
    }
}
