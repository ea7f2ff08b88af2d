/*
 * Sets up the clock loft stage: Plan carries the wheels and the callbacks that draw the backdrop,
 * floor and screen, build the set and list the specks. The class keeps no changing state; output
 * goes into the Scenery, Pencil or Carpenter passed in. Build makes what stands still, while the
 * gears come from BuildGear through the Wheels entries, which give them their places. The
 * Carpenter remembers its last paint, so the order of With calls counts.
 */
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>The loft behind the face of the town's clock. Its wheels turn, and paper birds fly between them.</summary>
internal static class ClockLoft
{
    private static readonly Tint Brass = Tint.Of("#e6b45c"), Copper = Tint.Of("#d88a64"), Wood = Tint.Of("#8a6290"), Dark = Tint.Of("#33234e");

    /// <summary>
    /// Wheels that meet have opposite signs and the same third number per tooth: 24 / 18 and 14.667
    /// / 11 are both 1.333. Change a tooth count and that number must follow. Their middles are
    /// about 2.48 m apart and their radii add up to 2.43, so the teeth pass without cutting into
    /// each other.
    /// </summary>
    public static readonly StagePlan Plan = new("clock", 7, "dusk", DrawPlace, DrawFloor, Build, DrawScreen, Things)
    {
        Steps = Tint.Of("#8a6896"),
        Wheels =
        [
            new("Wheel", new Vector3(5.6f, 3.6f, -2.7f), 24, static set => BuildGear(set, 1.5f, 18, Brass)),
            new("Wheel_2", new Vector3(3.62f, 5.1f, -2.7f), -14.667f, static set => BuildGear(set, 0.93f, 11, Copper)),
            new("Wheel_3", new Vector3(-5.6f, 3.6f, -2.7f), -24, static set => BuildGear(set, 1.5f, 18, Copper)),
            new("Wheel_4", new Vector3(-3.62f, 5.1f, -2.7f), 14.667f, static set => BuildGear(set, 0.93f, 11, Brass)),
        ],
    };

    /// <summary>The face of the clock is in the middle, and larger than on cards.</summary>
    private static void DrawPlace(Scenery scene)
    {
        const float size = 1.12f, left = 800 - 1010 * size;
        // Beside it the loft goes on, as a mirror would show it.
        foreach (int way in (ReadOnlySpan<int>)[-1, 1])
        {
            scene.Canvas.Save();
            // The mirrored copy is drawn first and runs backwards from left + 2 * Width * size, so
            // both copies have their x = Width at the same seam, left + Width * size.
            scene.Canvas.Translate(way < 0 ? left + 2 * Scenery.Width * size : left, 0);
            scene.Canvas.Scale(way * size, size);
            // The rectangle is in the drawing's own units, since the scale is already set. It
            // keeps this copy from painting past the seam over the mirrored one.
            if (way > 0) scene.Canvas.ClipRect(new SKRect(0, 0, Scenery.Width, Scenery.Height));
            // The longer name is needed: plain ClockLoft would mean this class.
            Drawing.ClockLoft.BehindTheFace.Behind(scene);
            scene.Canvas.Restore();
        }

        // Posts stand where the picture meets its mirrored copies: wheels there would grow together.
        Tint post = Tint.Of("#5c4478").Mix(scene.Hour.Near, 0.3f);
        foreach (float x in (ReadOnlySpan<float>)[-60, Scenery.Width - 90]) scene.Pencil.Part(Shape.Box(x, -10, 150, Scenery.Height + 20), post, 16);
    }

    /// <summary>Boards, and the hours of a large clock.</summary>
    private static void DrawFloor(Pencil pencil, Hour hour)
    {
        Floors.DrawBoards(pencil, hour, Tint.Of("#74506a"), 38);
        Tint line = Brass.Mix(Floors.Dark(hour, Wood), 0.5f);
        pencil.Stroke(Shape.Oval(900, 200, 300, 168), line.Fade(0.6f), 7);
        for (int i = 0; i < 12; i++)
        {
            // Twelve steps of 30 degrees go once around. The marks lie between 0.84 and 0.94 of
            // the oval's radii on both axes, so they follow its flattened shape.
            Vector2 way = Motifs.Way(i * 30);
            pencil.Stroke(Shape.Curve(new Vector2(900, 200) + way * new Vector2(252, 141), new Vector2(900, 200) + way * new Vector2(282, 158)), line.Fade(0.6f), i % 3 == 0 ? 15 : 8);
        }
    }

    private static void Build(Carpenter set)
    {
        Rig.BuildLamps(set, Dark, Plan.Lamp);
        Rig.BuildScreens(set, Wood.Shade);
        set.With(Wood).Box(new(0, 4.6f, -1.6f), new(9.6f, 0.26f, 0.3f));
        set.With(Wood.Shade).Box(new(0, 4.44f, -1.6f), new(9.6f, 0.06f, 0.34f));
        // No clock of this house goes backwards, so they are no mirrored pair.
        BuildClock(set, new(7.7f, 0, -2.2f));
        BuildClock(set, new(-7.7f, 0, -2.2f));
        set.Twice(() =>
        {
            set.With(Wood).Box(new(4.55f, 2.2f, -1.6f), new(0.3f, 4.6f, 0.3f));
            set.With(Wood.Shade).Box(new(4.05f, 4.05f, -1.6f), new(0.16f, 1.25f, 0.16f), 45);
            set.With(Brass).Cut(new(4.55f, 4.6f, -1.42f), 0.06f, Rig.Round(0.16f, 10));
            // Books that nobody had time to put back.
            Tint[] covers = [Tint.Of("#c85a78"), Tint.Of("#4f8ab0"), Tint.Of("#e0b05a"), Tint.Of("#6a58a8")];
            // Books lie 0.095 apart and are 0.085 thick, which leaves 1 cm between them; the last
            // two take the first covers again.
            for (int i = 0; i < 6; i++) set.With(covers[i % 4]).Box(new(3.75f + i % 2 * 0.05f, 0.05f + i * 0.095f, -2.3f), new(0.52f - i * 0.03f, 0.085f, 0.36f));
            set.With(Dark).Bar(new(6.1f, 7, -1.9f), new(6.1f, 1.35f, -1.9f), 0.018f, 4);
            set.With(Brass).Cut(new(6.1f, 1.2f, -1.9f), 0.07f, Rig.Round(0.24f, 14));
            set.With(Brass.Shade).Cut(new(6.1f, 1.2f, -1.86f), 0.03f, Rig.Round(0.15f, 12));
        });
    }

    /// <summary>A wheel whose teeth fit those of its neighbours.</summary>
    private static void BuildGear(Carpenter set, float radius, int teeth, Tint metal)
    {
        var outline = new Vector2[teeth * 4];
        (float Turn, float Reach)[] tooth = [(-0.3f, 0.87f), (-0.17f, 1), (0.17f, 1), (0.3f, 0.87f)];
        // Four corners make a tooth, and their turns are counted in teeth. With 18 teeth, one
        // takes 20 degrees: i = 5 is corner 1 of tooth 1, at (1 - 0.17) * 20 = 16.6 degrees and
        // full radius. The angles must keep rising, because Cut fans out from the middle.
        for (int i = 0; i < outline.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos((i / 4 + tooth[i % 4].Turn) * MathF.Tau / teeth);
            outline[i] = new Vector2(sin, cos) * radius * tooth[i % 4].Reach;
        }

        set.With(metal).Cut(default, 0.16f, outline);
        // The fronts of the discs step forward, 0.08, 0.085, 0.145 and 0.16, so that no two share
        // a plane and flicker.
        set.With(metal.Shade).Cut(new(0, 0, 0.07f), 0.03f, Rig.Round(radius * 0.72f, 24));
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6);
            set.With(metal).Bar(new(0, 0, 0.09f), new(sin * radius * 0.74f, cos * radius * 0.74f, 0.09f), radius * 0.06f, 4);
        }

        set.With(metal.Light).Cut(new(0, 0, 0.12f), 0.05f, Rig.Round(radius * 0.2f, 14));
        set.With(Dark).Cut(new(0, 0, 0.15f), 0.02f, Rig.Round(radius * 0.07f, 8));
    }

    /// <summary>A tall clock with a face that shines.</summary>
    private static void BuildClock(Carpenter set, Vector3 foot)
    {
        set.With(Wood).Box(foot + new Vector3(0, 1.1f, 0), new(0.62f, 2.2f, 0.4f));
        set.With(Wood.Light).Box(foot + new Vector3(0, 2.5f, 0), new(0.9f, 0.85f, 0.5f));
        set.With(Wood.Shade).Box(foot + new Vector3(0, 2.98f, 0), new(1.04f, 0.1f, 0.6f));
        set.With(Dark).Box(foot + new Vector3(0, 1.15f, 0.2f), new(0.4f, 1.5f, 0.03f));
        set.With(Brass).Cut(foot + new Vector3(0, 0.75f, 0.24f), 0.03f, Rig.Round(0.13f, 12));
        set.With(Tint.Of("#fff0c8"), 0.8f).Cut(foot + new Vector3(0, 2.5f, 0.26f), 0.03f, Rig.Round(0.33f, 18));
        // With puts the shine back to 0 after the lit face. Both hands lie at z = 0.3, clear of
        // the face's front at 0.275.
        set.With(Dark).Bar(foot + new Vector3(0, 2.5f, 0.3f), foot + new Vector3(0.1f, 2.72f, 0.3f), 0.014f, 4);
        set.Bar(foot + new Vector3(0, 2.5f, 0.3f), foot + new Vector3(-0.15f, 2.55f, 0.3f), 0.018f, 4);
    }

    /// <summary>A wheel that turns by one tooth, so that its turning has no seam.</summary>
    private static void DrawScreen(Pencil pencil, float moment)
    {
        pencil.Canvas.Clear(Tint.Of("#2c1c44"));
        // Nine teeth repeat after 360 / 9 = 40 degrees, so moment 1 looks like moment 0; another
        // tooth count needs another angle. The copper wheels turn against the brass one between
        // them.
        foreach ((Vector2 at, float size, float way, Tint metal) in (ReadOnlySpan<(Vector2, float, float, Tint)>)[(new(64, 36), 30, 1, Brass), (new(16, 8), 22, -1, Copper), (new(112, 64), 22, -1, Copper)])
            pencil.Fill(Motifs.Gear(at, size, 9).Turned(SKMatrix.CreateRotationDegrees(way * moment * 40, at.X, at.Y)), metal);
    }

    private static IEnumerable<XElement> Things()
    {
        XElement birds = Specks.Wonder(Specks.Bird, """
            count 40; from -9 2.4 -6; to 4 5 -2.9; way 0.75 0.1 0; spread 0.3 0.15 0.1; sway 0.4; life 12; size 0.17
            colors #ffffff, #ffe8c8, #ffd0dc, #d8e4ff
            """);
        // The dust goes inside the birds' element, so a single element is returned. Both boxes end
        // at z = -2.9, behind the wheels at -2.7.
        birds.Add(Specks.Part("Dust", Specks.Spark, """
            count 150; from -6 0.3 -5; to 6 4 -2.9; way 0 0.18 0; spread 0.12 0.1 0.05; sway 0.25; life 11; size 0.05
            colors #ffe0a0, #ffc878
            """));
        return [birds];
    }
}
