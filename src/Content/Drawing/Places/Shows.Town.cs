/*
 * Paints three scenes of Shows from back to front: a neon street, a paper theatre and the inside
 * of a radio song, plus the footlights, which DrawTheatre does not draw itself. The neon street
 * hangs signs on two facades and mirrors each with DrawReflection; the signal scene hands its
 * colour to DrawColumns and scatters notes with DrawNote. They share the palette Bright, which
 * needs at least six colours, and the scene's random numbers, whose order of use decides the
 * picture for a seed.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

internal static partial class Shows
{
    /// <summary>A street between signs of light, wet from the rain.</summary>
    private static void DrawNeon(Scenery scene)
    {
        // The point both facades run towards, also the centre of the first glow.
        var end = new Vector2(860, 590);
        Sky.Draw(scene, 640, 0.5f);
        scene.Glow(end, 620, Bright[0], 0.55f);
        Houses.DrawRow(scene, 600, 1130, 650, 150, 0.35f);
        Town.DrawCable(scene, 210, 60, 90, 7, (0.45f, 0.8f, Bright[4]));
        Tint floor = scene.Hour.Near.Shade;
        scene.Gradient(Shape.Box(0, 646, 1600, 340), 646, 986, floor.Mix(Bright[0], 0.42f), floor.Mix(Bright[5], 0.16f), floor);
        for (int i = 0; i < 70; i++)
        {
            float depth = scene.Next(0, 1);
            // Squaring the depth crowds the thin dashes near the far end: depth 0.5 gives y 741.5,
            // not the middle at 819.
            scene.Box(
                scene.Next(-60, 1600), 664 + 310 * depth * depth, 30 + 130 * depth, 2 + 5 * depth, Bright[i % 6].Fade(0.1f + 0.16f * depth),
                3);
        }
        // Distances where houses begin and end, in rising order; six values make five houses on
        // each side.
        float[] corners = [0.78f, 1.2f, 1.65f, 2.25f, 3.1f, 4.3f];
        foreach (int way in new[] { -1, 1 })
        {
            var side = new Facade(end, way, 720, 390);
            scene.Fill(side.Ledge(0.7f, 7, 0, 175), floor.Light.Mix(floor, 0.72f));
            scene.Fill(side.Pane(0.7f, 7, -16, 0, 175), floor.Shade);
            // From far to near, so that nearer houses and signs cover those behind.
            for (int i = corners.Length - 2; i >= 0; i--)
            {
                // The 7 keeps the index positive when way is -1. House 0 then takes colour 0 on
                // one side and 2 on the other, so houses facing each other differ.
                Tint colour = Bright[(i * 2 + way + 7) % 6], wall = scene.Hour.Layer(0.95f - i * 0.11f).Mix(colour, 0.13f);
                FacadePainter.DrawHouse(scene, side, corners[i], corners[i + 1], 3 + i % 2, wall, colour.Mix(wall, 0.3f));
                float away = float.Lerp(corners[i], corners[i + 1], 0.3f);
                // The wet point shares the sign's distance but has height 0, which puts the
                // reflection on the ground below it. Heights alternate between 700 and 550.
                Vector2 sign = side.At(away, 700 - i % 2 * 150, 90), wet = side.At(away, 0, 90);
                // The bracket is fixed 90 above the sign's middle and gets thinner with distance,
                // like the sign and its reflection.
                scene.Line(
                    scene.Hour.Near.Light, 9 / away, side.At(away, 790 - i % 2 * 150),
                    sign with { Y = side.At(away, 790 - i % 2 * 150, 90).Y });
                // The cast gives 0 to 29, and DrawSign takes it modulo 5, so the five shapes are
                // about equally likely.
                DrawSign(scene, sign, 92 / away, (int)scene.Next(0, 29.9f), colour);
                DrawReflection(scene, wet, 150 / away, colour);
            }
        }
    }

    /// <summary>Light that runs down the wet ground in rounded dashes.</summary>
    private static void DrawReflection(Scenery scene, Vector2 at, float size, Tint colour)
    {
        for (int i = 0; i < 9; i++)
        {
            // Dashes get shorter and fainter downwards: the ninth lies 1.36 sizes below the first
            // at 0.14 opacity.
            float length = size * scene.Next(0.5f, 1.5f) * (1 - i * 0.06f), y = at.Y + i * size * 0.17f;
            scene.Box(
                at.X - length / 2 + scene.Next(-0.15f, 0.15f) * size, y, length, size * 0.07f, colour.Fade(0.7f - i * 0.07f),
                size * 0.035f);
        }
    }

    private static void DrawSign(Scenery scene, Vector2 at, float size, int kind, Tint colour)
    {
        // Kind 13 gives 3, the jagged bolt. The last arm takes everything else, so a negative kind
        // would also become a drop.
        SKPath shape = (kind % 5) switch
        {
            0 => Motifs.Star(at, size * 0.6f),
            1 => Motifs.NoteHead(at, size * 0.5f),
            2 => Motifs.Heart(at, size * 0.5f),
            3 => Shape.Polygon(
                at + new Vector2(-0.1f, -0.7f) * size, at + new Vector2(0.4f, -0.7f) * size, at + new Vector2(0.1f, -0.1f) * size,
                at + new Vector2(0.45f, -0.1f) * size, at + new Vector2(-0.3f, 0.8f) * size, at + new Vector2(-0.05f, 0.1f) * size,
                at + new Vector2(-0.4f, 0.1f) * size),
            _ => Motifs.Drop(at, size * 0.6f),
        };
        scene.Glow(at, size * 2, colour, 0.75f);
        SKPath board = Shape.Box(at.X - size * 0.8f, at.Y - size, size * 1.6f, size * 2, size * 0.3f);
        // The board covers the middle of the glow, leaving it as a halo around the sign.
        scene.Fill(board, scene.Hour.Near.Shade);
        scene.Pencil.Stroke(board, colour, size * 0.07f);
        scene.Pencil.Stroke(shape, colour.Light, size * 0.11f);
    }

    /// <summary>A painted night: paper moon, paper stars and waves of wood between curtains.</summary>
    private static void DrawTheatre(Scenery scene)
    {
        scene.Gradient(Shape.Box(0, 0, 1600, 986), 0, 800, Tint.Of("#2a2560"), Tint.Of("#5a4396"), Tint.Of("#c27aa4"));
        var moon = new Vector2(1060, 330);
        // The thread ends slightly inside the crescent, which is painted later and hides its end.
        scene.Line(Tint.Of("#fff0c8").Fade(0.6f), 3, new(moon.X - 20, -10), moon - new Vector2(20, 180));
        scene.Glow(moon, 560, Tint.Of("#ffe09a"), 0.6f);
        // A smaller disc, shifted left and up, is cut out of the full one, which leaves the sickle
        // open to the left.
        SKPath crescent = Shape.Oval(moon.X, moon.Y, 185, 185).Op(Shape.Oval(moon.X - 92, moon.Y - 34, 158, 158), SKPathOp.Difference);
        scene.Pencil.Part(crescent, Tint.Of("#ffdf8a"), 16);
        for (int i = 0; i < 13; i++)
        {
            var at = new Vector2(150 + i * 112, scene.Next(110, 420));
            // Keeps stars off the moon, whose radius is 185. A skipped star has used one random
            // number and not the two for size and turn, so later stars depend on it.
            if (Vector2.Distance(at, moon) < 220) continue;
            scene.Line(Tint.White.Fade(0.35f), 2, new(at.X, -10), at);
            scene.Pencil.Part(Motifs.Star(at, scene.Next(20, 42), scene.Next(-18, 18)), Tint.Of(i % 3 == 0 ? "#fff6dc" : "#ffd27a"), 5);
        }
        string[] waves = ["#6a58b4", "#4f6ac0", "#3a4f9c"];
        for (int row = 0; row < waves.Length; row++)
        {
            float y = 690 + row * 52;
            // Ovals 140 apart and 176 wide overlap, and the union turns them and the box into one
            // outline per row. Each row is shifted by 60 so that crests do not line up.
            scene.Pencil.Part(
                Shape.Union(
                    Enumerable.Range(-1, 13).Select(
                        i => Shape.Oval(i * 140 + row * 60, y + 60, 88, 78)).Append(Shape.Box(-60, y + 50, 1740, 90))),
                Tint.Of(waves[row]), 12);
            // Painted between rows 1 and 2, so the boat sits in front of the middle wave and
            // behind the nearest.
            if (row == 1) Sea.DrawSailboat(scene, new Vector2(1330, 744), 1.5f, Tint.Of("#fff0d8"));
        }
        Ferry.DrawPlanks(scene, 842, Tint.Of("#b0785c"));
        foreach (int side in new[] { -1, 1 }) DrawCurtain(scene, side);
        // The valance comes last to cover the curtain tops. Its nine pieces are 220 wide at steps
        // of 200, so they overlap by 20.
        for (int i = 0; i < 9; i++) scene.Pencil.Part(
            Shape.Pieces(
                [new(i * 200 - 110, -20), new(i * 200 + 110, -20)],
                [new(i * 200 + 110, -20), new(i * 200 + 70, 72), new(i * 200, 96), new(i * 200 - 70, 72), new(i * 200 - 110, -20)]),
            Tint.Of("#d2486a"), 12);
    }

    /// <summary>Velvet that a golden cord holds back at the side.</summary>
    private static void DrawCurtain(Scenery scene, int side)
    {
        // Here x counts inwards from the curtain's own edge: P(330, y) is 330 on the left (side
        // -1) and 1270 on the right.
        Vector2 P(float x, float y) => new(800 + side * (800 - x), y);
        Tint velvet = Tint.Of("#c23a5c");
        SKPath cloth = Shape.Pieces(
            [P(-30, -20), P(330, -20)], [P(330, -20), P(306, 220), P(214, 430), P(96, 560)], [P(96, 560), P(150, 720), P(176, 900)],
            [P(176, 900), P(-30, 900)]);
        // The shadow falls towards the middle of the stage on both sides, hence the minus before
        // side.
        scene.Fill(cloth.Moved(-side * 26, 12), Tint.Of("#241f55").Fade(0.35f));
        scene.Pencil.Part(cloth, velvet, 10);
        scene.Pencil.Within(cloth, () =>
        {
            // Folds fall from the rail to the cord and open again below it.
            for (int i = 0; i < 8; i++)
            {
                Tint fold = i % 2 == 0 ? velvet.Shade.Shade : velvet.Light;
                // Folds are 42 apart at the rail, 12 at the cord and 22 at the foot. The last runs
                // through 302, 88 and 158, just inside the cloth.
                float top = 8 + i * 42, knot = 4 + i * 12, foot = 4 + i * 22, strength = i % 2 == 0 ? 0.55f : 0.22f;
                // This stroke ends where the next begins, at the knot.
                scene.Pencil.Brush(fold.Fade(strength), 30, Taper.None, P(top, -20), P(float.Lerp(top, knot, 0.3f), 260), P(knot, 560));
                scene.Pencil.Brush(fold.Fade(strength), 20, Taper.None, P(knot, 560), P(float.Lerp(knot, foot, 0.7f), 720), P(foot, 900));
            }
        });
        // Covers the joints of the fold strokes, so it must follow them.
        scene.Pencil.Part(new Ribbon([P(-30, 540), P(50, 574), P(108, 556)], 12, 12).Outline(), Tint.Of("#f0c060"), 5);
    }

    private static void DrawFootlights(Scenery scene)
    {
        for (int i = 0; i < 9; i++)
        {
            var at = new Vector2(i * 200, 984);
            // The beam rises 420 units from the lower edge; beam and glow come before the shell,
            // which then hides their source.
            scene.Beam(at, at + new Vector2(0, -420), 90, Tint.Of("#ffe0a0"), 0.26f);
            scene.Glow(at - new Vector2(0, 26), 150, Tint.Of("#ffe0a0"), 0.8f);
            // Shells hide the lamps from the hall.
            scene.Pencil.Part(
                Shape.Pieces(
                    [
                        at + new Vector2(-58, 10), at + new Vector2(-44, -34), at + new Vector2(0, -54), at + new Vector2(44, -34),
                        at + new Vector2(58, 10)]),
                Tint.Of("#d89a48"), 9);
            // Ribs spread from 6 apart below to 19 above, and the outer ones end lower to follow
            // the rounded rim: the middle at -40, the outermost at -28.
            for (int rib = -2; rib <= 2; rib++) scene.Line(
                Tint.Of("#8a5a3a").Fade(0.6f), 4, at + new Vector2(rib * 6, 10), at + new Vector2(rib * 19, -40 + MathF.Abs(rib) * 6));
        }
    }

    /// <summary>Inside a song on its way through the air: it begins far away, and its strings run past the viewer.</summary>
    private static void DrawSignal(Scenery scene)
    {
        const float Floor = 640;
        // Centre of rings, glow and strings. The song's colour is the first random number taken
        // here, so a draw put before it would change the colour for every seed.
        var source = new Vector2(1060, 400);
        // Every song has a colour of its own; warm ones would turn grey on the night.
        Tint song = Bright[new[] { 0, 2, 3, 5 }[(int)scene.Next(0, 3.99f)]], night = Tint.Of("#1c1850"), deep = night.Mix(song, 0.14f);
        // Reaches 2 units below the floor line, so no gap shows where the ground begins.
        scene.Gradient(Shape.Box(0, 0, 1600, Floor + 2), 0, Floor, deep, deep.Mix(song, 0.34f), song.Mix(deep, 0.24f));
        Sky.DrawStars(scene, 560, 90);
        // The faint discs lie on top of each other, so the middle, covered by all five, is
        // brightest.
        for (int i = 5; i > 0; i--) scene.Fill(Shape.Oval(source.X, source.Y, 60 + i * 72, 60 + i * 72), song.Light.Fade(0.075f));
        // Wider rings are fainter: 0.32 at radius 190, 0.08 at 720.
        foreach (float radius in new[] { 190f, 300, 470, 720 }) scene.Pencil.Stroke(
            Shape.Oval(source.X, source.Y, radius, radius), Tint.White.Fade(60 / radius), 5);
        scene.Glow(source, 620, song.Light, 0.85f);
        // Without a sun disc a radio tower stands at the source instead; the ground painted below
        // covers its foot.
        if (scene.HasSun) scene.Fill(Shape.Oval(source.X, source.Y, 104, 104), Tint.White.Mix(song, 0.12f));
        else Town.DrawRadioTower(scene, new Vector2(source.X, Floor + 4), 1.5f, deep);

        scene.Gradient(Shape.Box(0, Floor, 1600, 986 - Floor), Floor, 986, song.Mix(deep, 0.4f), deep, night);
        DrawColumns(scene, source.X, Floor, song);
        scene.Glow(source with { Y = Floor + 40 }, 430, song.Light, 0.6f);
        // Strings stand 26 apart at the horizon and 330 apart at y 990; the even ones are
        // brighter.
        for (int i = -4; i <= 4; i++) scene.Line(
            Tint.White.Fade(i % 2 == 0 ? 0.6f : 0.2f), 4, new(source.X + i * 26, Floor), new(source.X + i * 330, 990));
        for (int i = 0; i < 7; i++)
        {
            // Notes come towards the viewer on the strings of the floor.
            float near = 0.12f + i * 0.13f, x = (i * 3 % 5 - 2) * 2;
            // Uses the same end points as the strings, so a note lies on one. Because x is even,
            // it is a bright string: for i = 1, near is 0.25 and x is 2, which gives 1264 and
            // 727.5.
            var at = new Vector2(source.X + x * float.Lerp(26, 330, near), float.Lerp(Floor, 990, near));
            DrawNote(scene, at, 10 + 26 * near, Bright[i % 6]);
        }
        // A sine wave with a random shift of up to 30 keeps these notes from forming a straight
        // row.
        for (int i = 0; i < 9; i++) DrawNote(
            scene, new Vector2(90 + i * 180, 170 + 90 * MathF.Sin(i * 1.7f) + scene.Next(-30, 30)), scene.Next(9, 19), Bright[i % 6]);
    }

    private static void DrawNote(Scenery scene, Vector2 at, float size, Tint colour)
    {
        scene.Glow(at, size * 4, colour, 0.85f);
        scene.Fill(Motifs.NoteHead(at, size), colour);
        scene.Fill(Motifs.NoteHead(at + new Vector2(0.24f, -0.28f) * size, size * 0.32f), Tint.White.Fade(0.8f));
    }

    /// <summary>The song's loudness, low about its beginning and growing to both sides, and what the floor shows of it.</summary>
    private static void DrawColumns(Scenery scene, float middle, float floor, Tint song)
    {
        for (float x = 8; x < 1600; x += 40)
        {
            // Reaches its limit 900 units from the middle, so columns farther out grow no more.
            float away = MathF.Min(1, MathF.Abs(x - middle) / 900);
            // Near the middle a column is 51 to 84 high, at the limit 186 to 384; squaring keeps
            // the centre low for longer.
            float tall = 24 + (60 + 300 * away * away) * scene.Next(0.45f, 1);
            Tint colour = song.Light.Mix(Bright[0], away * 0.7f);
            for (float y = 0; y < tall; y += 20) scene.Box(
                x, floor - 18 - y, 30, 13, colour.Fade((0.3f + 0.55f * away) * (1 - y / tall * 0.55f)), 6);
            // The mirror image is half as tall and fades to nothing at its end, where y / tall
            // reaches 0.5.
            for (float y = 0; y < tall * 0.5f; y += 20) scene.Box(x, floor + 8 + y, 30, 13, colour.Fade(0.24f * (1 - y / tall * 2)), 6);
        }
    }
}
