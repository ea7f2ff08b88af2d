/*
 * Describes one stage through Plan, which holds the methods for floor, set, screen and specks, and
 * the wheel as a part of its own. Build makes what stands still, BuildWheel what turns, and
 * DrawScreen gives the picture for a moment. The tints stand above Plan because static fields are
 * set in the order of the text. Build reads Plan.Lamp, so it can run only once Plan is set.
 */
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>The upper station of the cable-car city at noon. The wheel turns, and letters fly out over the roofs.</summary>
internal static class CableStation
{
    private static readonly Tint Steel = Tint.Of("#9aa6cc"), Dark = Tint.Of("#2b2c54"), Orange = Tint.Of("#ff8a4a"), Yellow = Tint.Of("#ffc93a");
    private static readonly Tint[] Cars = [Tint.Of("#ff6699"), Tint.Of("#1fb8c8"), Tint.Of("#ffc93a"), Tint.Of("#3a78d8")];

    /// <summary>
    /// The wheel is built around its own origin and placed by this vector, so its hub is the point
    /// it turns about.
    /// </summary>
    public static readonly StagePlan Plan = new("cables", 5, "day", CableCity.Ropes.Behind, DrawFloor, Build, DrawScreen, Things)
    {
        Steps = Tint.Of("#8a88b4"), Wheels = [new("Wheel", new Vector3(0, 3.15f, -3.4f), 9, BuildWheel)],
    };

    /// <summary>Plates with rivets, and a line that nobody may cross while the wheel turns.</summary>
    private static void DrawFloor(Pencil pencil, Hour hour)
    {
        Tint steel = Floors.Dark(hour, Tint.Of("#56588c"));
        Floors.DrawPlates(pencil, steel, 200, 108);
        // Each stripe is 20 wide in a step of 40, so paint and bare steel take turns. The lower
        // edge is shifted 12 to the left, which gives the slant.
        for (int x = 0; x < 1800; x += 40) pencil.Fill(Shape.Polygon(new(x, 30), new(x + 20, 30), new(x + 8, 44), new(x - 12, 44)), Yellow.Mix(steel, 0.35f));
        pencil.Stroke(Shape.Oval(900, 200, 230, 130), Yellow.Mix(steel, 0.6f), 6);
    }

    private static void Build(Carpenter set)
    {
        Rig.BuildLamps(set, Dark, Plan.Lamp);
        Rig.BuildScreens(set, Dark);
        // Only the half with x from 0 upwards is written here. What stands in the middle, such as
        // the post of the wheel, comes after it so as not to be made twice.
        set.Twice(() =>
        {
            // Pylons carry the beam with the lamps, and the ropes run over them into the distance.
            for (int i = 0; i < 6; i++)
            {
                (float low, float high) = (i * 0.95f, (i + 1) * 0.95f);
                // Six pieces of 0.95 make a pylon 5.7 high. Its two legs lean together, from 0.9
                // apart at the foot to 0.18 at the top, just below the orange head at 5.75.
                set.With(Steel).Bar(new(4.75f - i * 0.06f, low, -1.6f), new(4.69f - i * 0.06f, high, -1.6f), 0.06f);
                set.Bar(new(3.85f + i * 0.06f, low, -1.6f), new(3.91f + i * 0.06f, high, -1.6f), 0.06f);
                set.With(Steel.Shade).Bar(new(4.75f - i * 0.06f, low, -1.6f), new(3.91f + i * 0.06f, high, -1.6f), 0.025f, 4);
                set.Bar(new(4.69f - i * 0.06f, high, -1.6f), new(3.91f + i * 0.06f, high, -1.6f), 0.03f, 4);
            }

            set.With(Steel).Box(new(2.2f, 4.52f, -1.6f), new(4.4f, 0.14f, 0.2f));
            set.With(Orange).Box(new(4.3f, 5.75f, -1.6f), new(1.2f, 0.16f, 0.4f));
            // The rope starts at x = 0 and 4.64 high, at the top of the wheel (3.15 + 1.5), so
            // both halves meet there. It then passes over the head of the pylon.
            set.With(Dark).Rope(0.028f, new(0, 4.64f, -3.4f), new(4.7f, 5.9f, -1.7f), new(8.5f, 4.9f, -4.5f), new(14, 5.3f, -12));
            set.Rope(0.028f, new(4, 5.9f, -1.5f), new(9, 5, -1.2f), new(15, 6.4f, -0.8f));
            // The height 5.3 is where the rope passes x = 7, between its points at 5.9 and 4.9. If
            // the rope is moved, this number has to follow.
            BuildCar(set, new(7, 3.5f, -3.2f), 5.3f, Cars[0]);
            BuildCar(set, new(11.6f, 3.4f, -9), 5.2f, Cars[1]);
            for (int i = 0; i < 7; i++) set.With(i % 2 == 0 ? Orange : Orange.Shade).Box(new(5.5f + i * 0.55f, 0.86f, -2.66f), new(0.55f, 0.07f, 0.05f));
            // One post more than there are rail pieces, so that both ends of the railing are held.
            for (int i = 0; i < 8; i++) set.With(Orange.Shade).Bar(new(5.25f + i * 0.55f, 0, -2.66f), new(5.25f + i * 0.55f, 0.86f, -2.66f), 0.02f, 4);
            // Parcels wait for the next car.
            set.With(Tint.Of("#d8a878")).Box(new(3.5f, 0.2f, -2.35f), new(0.5f, 0.4f, 0.4f));
            // The lower parcel ends at 0.4, and this one has its middle at 0.53 with a height of
            // 0.26, so it rests exactly on top.
            set.With(Tint.Of("#c08a70")).Box(new(3.42f, 0.53f, -2.35f), new(0.36f, 0.26f, 0.3f));
            // The ribbon is 0.01 larger than the parcel on two sides; at the same size their faces
            // would coincide and flicker.
            set.With(Cars[0]).Box(new(3.42f, 0.53f, -2.35f), new(0.37f, 0.05f, 0.31f));
        });
        set.With(Steel.Shade).Box(new(0, 1.5f, -3.6f), new(0.34f, 3.9f, 0.2f));
    }

    private static void BuildWheel(Carpenter set)
    {
        const float radius = 1.5f;
        set.With(Yellow);
        // The rim has 28 pieces, in seven groups of four bright and three shaded, which make the
        // turning visible. Corner 28 falls on corner 0 and closes it.
        for (int i = 0; i < 28; i++)
        {
            Vector3 a = At(i, radius), b = At(i + 1, radius);
            set.With(i % 7 < 4 ? Yellow : Yellow.Shade).Bar(a, b, 0.085f, 6);
        }

        // Every fourth corner carries a spoke, and the bulbs below take the same corners, moved
        // 0.1 to the front.
        for (int i = 0; i < 7; i++) set.With(Steel).Bar(default, At(i * 4, radius), 0.05f);
        set.With(Orange).Cut(new(0, 0, 0.04f), 0.16f, Rig.Round(0.3f, 14));
        for (int i = 0; i < 7; i++) set.With(Tint.Of("#fff0c0"), 1).Ball(At(i * 4, radius) + new Vector3(0, 0, 0.1f), 0.06f, 6);

        static Vector3 At(int i, float far)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 28);
            return new Vector3(sin, cos, 0) * far;
        }
    }

    /// <summary>
    /// The rope is a height in the set and not a length: the hanger runs from the roof straight up
    /// to it.
    /// </summary>
    private static void BuildCar(Carpenter set, Vector3 at, float rope, Tint paint)
    {
        set.With(Dark).Bar(at + new Vector3(0, 0.5f, 0), at with { Y = rope }, 0.03f, 4);
        set.With(paint).Box(at - new Vector3(0, 0.22f, 0), new(1.5f, 0.5f, 0.9f));
        set.With(paint.Light).Box(at + new Vector3(0, 0.45f, 0), new(1.6f, 0.1f, 1));
        set.With(Tint.Of("#fff0c0"), 0.75f).Box(at + new Vector3(0, 0.21f, 0), new(1.4f, 0.38f, 0.8f));
        set.With(paint);
        // The window posts have their middle at 0.41, while the glass ends at 0.4, so they stand
        // out in front of it.
        foreach (float x in (ReadOnlySpan<float>)[-0.71f, -0.24f, 0.24f, 0.71f]) set.Box(at + new Vector3(x, 0.21f, 0.41f), new(0.08f, 0.4f, 0.04f));
    }

    /// <summary>Seven lines run from station to station.</summary>
    private static void DrawScreen(Pencil pencil, float moment)
    {
        pencil.Canvas.Clear(Tint.Of("#1d2450"));
        for (int i = 0; i < 7; i++)
        {
            float y = 9 + i * 9;
            pencil.Fill(Shape.Box(0, y - 0.8f, 128, 1.6f), Steel.Fade(0.5f));
            for (int car = 0; car < 2; car++) pencil.Fill(Shape.Box(((moment + i * 0.37f + car * 0.5f) % 1 * 144) - 14, y - 3, 12, 6, 2), Cars[(i + car) % 4]);
        }
    }

    private static IEnumerable<XElement> Things() =>
        [Specks.Wonder(Specks.Letter, """
            count 70; from -6 0.2 -6; to 6 1.5 -3.2; way 0.35 0.7 0; spread 0.5 0.3 0.2; sway 0.35; spin 0.4; life 11; size 0.13
            colors #ffffff, #fff0d0, #ffd9e4, #d4f0ff
            """)];
}
