using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>Inside the floating greenhouse, late in the afternoon. Petals fall, and both fountains play.</summary>
internal static class GlassHouse
{
    private static readonly Tint Iron = Tint.Of("#e4ecf6"), Leaf = Tint.Of("#4fa87a"), Clay = Tint.Of("#d9805a"), Dark = Tint.Of("#2f3a55");
    private static readonly Tint[] Blossoms = [Tint.Of("#ff9cbd"), Tint.Of("#ffd166"), Tint.Of("#fff0f4"), Tint.Of("#c9a4f0"), Tint.Of("#ff8a70")];

    public static readonly StagePlan Plan = new("greenhouse", 3, "golden", DrawPlace, DrawFloor, Build, DrawScreen, Things)
    {
        Lamp = static i => new Vector3(3.5f - i, Arch(3.5f - i) - 0.32f, -1.5f), Steps = Tint.Of("#b59a86"),
    };

    /// <summary>How high the glass is above a place.</summary>
    private static float Arch(float x) => 1.2f + 3.9f * MathF.Sqrt(MathF.Max(0, 1 - x * x / 33));

    private static void DrawPlace(Scenery scene)
    {
        const float horizon = 640;
        Tint green = Leaf.Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.5f : 0.14f).Mix(scene.Hour.Far, 0.3f);
        Sky.Draw(scene, horizon, 1, new Vector2(1080, 250));
        Sea.Draw(scene, horizon, Scenery.Height, 1080);
        Sky.DrawHills(scene, horizon, 70, 0.1f);
        for (int row = 0; row < 2; row++)
        {
            for (int i = 0; i < 15; i++) Plants.DrawBush(scene, new Vector2(i * 116 - 10 + row * 58, 730 + row * 70), scene.Next(130, 220), green.Mix(green.Shade, row * 0.5f));
            for (int i = 0; i < 24; i++) Plants.DrawBlossom(scene, new Vector2(scene.Next(0, 1600), scene.Next(600, 690) + row * 60), scene.Next(11, 20));
        }
    }

    /// <summary>Stone tiles, and a wreath of leaves in their middle.</summary>
    private static void DrawFloor(Pencil pencil, Hour hour)
    {
        Tint stone = Floors.Dark(hour, Tint.Of("#6f7a86"));
        Floors.DrawPlates(pencil, stone, 90, 90);
        for (int i = 0; i < 40; i++)
        {
            Vector2 way = Motifs.Way(i * 9);
            pencil.Fill(Motifs.Leaf(new Vector2(900, 190) + way * new Vector2(270, 150), 24, i * 9 + 62), Leaf.Mix(stone, 0.5f).Fade(0.55f));
        }
    }

    private static void Build(Carpenter set)
    {
        Rig.BuildLamps(set, Dark, Plan.Lamp);
        Rig.BuildScreens(set, Dark);
        foreach (float z in (ReadOnlySpan<float>)[-1.5f, -3.4f, -6])
        {
            set.With(Iron).Rope(z < -2 ? 0.05f : 0.065f, [.. Enumerable.Range(0, 25).Select(i => new Vector3(-5.74f + i * 0.4783f, Arch(-5.74f + i * 0.4783f), z))]);
            set.Twice(() => set.Bar(new(5.74f, -0.3f, z), new(5.74f, 1.3f, z), 0.065f));
        }

        foreach (float x in (ReadOnlySpan<float>)[-5.5f, -4.4f, -2.9f, -1.45f, 0, 1.45f, 2.9f, 4.4f, 5.5f]) set.With(Iron.Shade).Bar(new(x, Arch(x), -1.5f), new(x, Arch(x), -6), 0.025f, 4);
        for (int i = 0; i < 9; i++) BuildVine(set, new(-4 + i, Arch(-4 + i), -1.75f - i % 3 * 0.3f), 0.55f + i * 5 % 7 * 0.13f, i);
        set.Twice(() =>
        {
            foreach ((float x, float z, float size) in (ReadOnlySpan<(float, float, float)>)[(3.65f, -2.35f, 1), (4.55f, -2.2f, 1.25f), (6.6f, -2.3f, 1.5f), (7.7f, -1.8f, 1.3f), (8.5f, -1, 1.2f)]) BuildPot(set, new(x, 0, z), size, (int)(x * 7));
            // A fountain: its water is one of the things that songs let come and go.
            set.With(Tint.Of("#c8c0d8")).Turned(new(5.5f, 0, -1.35f), 12, (0.5f, 0), (0.56f, 0.34f), (0.5f, 0.36f), (0.45f, 0.3f), (0.01f, 0.29f));
            set.With(Tint.Of("#7ad8e0"), 0.4f).Turned(new(5.5f, 0.005f, -1.35f), 12, (0.46f, 0.31f), (0.01f, 0.312f));
            set.With(Tint.Of("#c8c0d8")).Turned(new(5.5f, 0, -1.35f), 8, (0.07f, 0.3f), (0.05f, 0.75f), (0.2f, 0.8f), (0.21f, 0.85f), (0.01f, 0.83f));
            set.With(Clay).Turned(new(4.7f, 2.05f, -1.5f), 9, (0.16f, 0), (0.26f, 0.26f), (0.28f, 0.3f), (0.01f, 0.28f));
            set.With(Iron.Shade).Bar(new(4.7f, 2.3f, -1.5f), new(4.7f, Arch(4.7f), -1.5f), 0.012f, 3);
            set.At(new(4.7f, 2.3f, -1.5f), () => BuildBush(set, 0.62f, 5));
        });
    }

    private static void BuildPot(Carpenter set, Vector3 foot, float size, int seed)
    {
        set.With(Clay.Mix(Tint.Of("#b0608a"), seed % 3 * 0.16f)).Turned(foot, 9, (0.16f * size, 0), (0.23f * size, 0.3f * size), (0.26f * size, 0.31f * size), (0.26f * size, 0.37f * size), (0.01f, 0.35f * size));
        set.At(foot + new Vector3(0, 0.34f * size, 0), () => BuildBush(set, 0.8f * size, seed));
    }

    /// <summary>Leaves that lean out to all sides, and flowers among them.</summary>
    private static void BuildBush(Carpenter set, float size, int seed)
    {
        for (int i = 0; i < 14; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f + seed);
            float far = size * (0.35f + i * 3 % 5 * 0.09f), high = size * (0.55f + (i * 7 + seed) % 6 * 0.09f);
            BuildLeaf(set, default, new(sin * far, high, cos * far * 0.8f), size * 0.13f, i % 3 == 0 ? Leaf.Light.Mix(Leaf, 0.6f) : i % 3 == 1 ? Leaf : Leaf.Shade);
        }

        for (int i = 0; i < 5; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.26f + seed * 0.7f);
            BuildBlossom(set, new(sin * size * 0.34f, size * (0.55f + i % 3 * 0.13f), MathF.Abs(cos) * size * 0.34f + 0.06f), size * 0.085f, Blossoms[(i + seed) % 5]);
        }
    }

    private static void BuildLeaf(Carpenter set, Vector3 from, Vector3 to, float wide, Tint green)
    {
        Vector3 side = Vector3.Normalize(Vector3.Cross(to - from, Vector3.UnitZ)) * wide, middle = Vector3.Lerp(from, to, 0.55f) + new Vector3(0, wide * 0.5f, wide * 0.6f);
        set.With(green).Flat(from, middle - side, middle, new(-0.3f, 0.4f, 0.8f));
        set.Flat(middle - side, to, middle, new(-0.3f, 0.4f, 0.8f));
        set.With(green.Shade).Flat(from, middle, middle + side, new(0.3f, 0.4f, 0.8f));
        set.Flat(middle, to, middle + side, new(0.3f, 0.4f, 0.8f));
    }

    private static void BuildBlossom(Carpenter set, Vector3 at, float size, Tint colour)
    {
        set.With(colour, 0.15f).Cut(at, 0.01f, [.. Enumerable.Range(0, 20).Select(i =>
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 20);
            return new Vector2(sin, cos) * size * (i % 4 == 0 ? 0.62f : i % 2 == 0 ? 1.05f : 0.92f);
        })]);
        set.With(Tint.Of("#ffe08a"), 0.2f).Cut(at + new Vector3(0, 0, 0.01f), 0.01f, Rig.Round(size * 0.3f, 6));
    }

    private static void BuildVine(Carpenter set, Vector3 top, float length, int seed)
    {
        set.With(Leaf.Shade).Bar(top, top - new Vector3(0, length, 0), 0.012f, 3);
        for (int i = 0; i < 12; i++)
        {
            Vector3 at = top - new Vector3(0, length * (i + 1) / 12, 0);
            BuildLeaf(set, at, at + new Vector3((i % 2 == 0 ? 0.17f : -0.17f) * (1.2f - i * 0.05f), -0.09f, 0.05f), 0.045f, (i + seed) % 3 == 0 ? Leaf.Shade : Leaf);
        }

        if (seed % 2 == 0) BuildBlossom(set, top - new Vector3(0, length + 0.04f, 0), 0.07f, Blossoms[seed % 5]);
    }

    /// <summary>A flower that opens.</summary>
    private static void DrawScreen(Pencil pencil, float moment)
    {
        pencil.Canvas.Clear(Tint.Of("#1c4a52"));
        float open = 0.5f - 0.5f * MathF.Cos(moment * MathF.Tau);
        for (int i = 0; i < 3; i++) pencil.Fill(Motifs.Flower(new(64, 36), 40 - i * 11 + open * 8, 5 + i), Blossoms[i].Mix(Tint.Of("#1c4a52"), 0.3f - i * 0.1f));
        pencil.Dot(new(64, 36), 6 + open * 2, Tint.Of("#ffe08a"));
    }

    private static IEnumerable<XElement> Things()
    {
        XElement petals = Specks.Wonder(Specks.Petal, ("count", "130"), ("from", "-6 4.4 -5"), ("to", "6 5.6 -0.9"), ("way", "0.1 -0.42 0"), ("spread", "0.15 0.1 0.05"), ("sway", "0.3"), ("spin", "0.35"), ("life", "13"), ("size", "0.05"), ("colors", "#ff9cbd, #fff0f4, #ffc0d4, #ffd9a0"));
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            petals.Add(Specks.Part("Fountain", Specks.Spark, ("count", "160"), ("from", FormattableString.Invariant($"{side * 5.5f - 0.02f} 0.86 -1.37")), ("to", FormattableString.Invariant($"{side * 5.5f + 0.02f} 0.88 -1.33")), ("way", "0 3.3 0"), ("spread", "0.62 0.25 0.62"), ("gravity", "6"), ("life", "1.25"), ("size", "0.055"), ("colors", "#c8f4ff, #8ad8f0, #ffffff")));
        return [petals];
    }
}
