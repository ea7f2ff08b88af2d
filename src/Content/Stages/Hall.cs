using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Shared;

namespace Velmo.Content.Stages;

/// <summary>
/// The hall for concerts is the town's old dry dock, and stands around the stage of every song: its steps are the galleries, its crane holds a screen like a note
/// head, and five strings of lanterns run over everybody from the stage to the last row.
/// </summary>
internal static class Hall
{
    private const float Foot = StageFrame.Front, Top = 10.4f;

    /// <summary>Of the round screen's middle.</summary>
    public const float ScreenHeight = 7.1f;

    /// <summary>What people throw lands before the singers, on the edge of the stage.</summary>
    public const string Settings = """
        {"spotLightPosition":{"X":0,"Y":6,"Z":0},"spotLightRadiusNear":999,"spotLightRadiusFar":1000,"itemSpawnOffset":-2,"itemSpawnAreaSize":{"X":5,"Y":1.5},"itemBaseScale":1,"itemBaseHeight":0}
        """;

    private static readonly Tint Stone = Tint.Of("#8d7fbc"), Dark = Tint.Of("#2c2550"), Steel = Tint.Of("#b9527f"), Brass = Tint.Of("#ffcf7a");

    public static void Build(Carpenter set)
    {
        BuildFloor(set);
        BuildCrane(set);
        for (int i = 0; i < 5; i++) BuildString(set, i);
        set.Twice(() => Rig.BuildSpeakers(set, new Vector3(8.2f, 9.6f, -0.4f), Dark, Tint.Of("#a79fd8")));
        // Frames of the screens at the sides; their pictures are parts of the template.
        set.Twice(() => set.At(new(9.3f, 4.2f, -2.3f), () => set.With(Dark).Box(new(0, 0, -0.08f), new(4.9f, 2.86f, 0.12f)), -20));
    }

    /// <summary>Everybody's place, those in front as likely to come first as those behind.</summary>
    public static AvatarMap Map()
    {
        var random = new SeededRandom(5);
        // The hall's own places are turned: there the stage looks back along z.
        Vector3[] places = [.. Seats().Select(static it => new Vector3(-it.X, it.Y, -it.Z))];
        for (int i = places.Length - 1; i > 0; i--)
        {
            int other = random.Next(0, i + 1);
            (places[i], places[other]) = (places[other], places[i]);
        }

        return new AvatarMap(default, places);
    }

    private static IEnumerable<Vector3> Seats()
    {
        var random = new SeededRandom(7);
        for (float z = HallPlan.Front; z < HallPlan.Back - 0.6f; z += 0.7f)
        {
            float wide = HallPlan.Side(z) - 0.6f;
            for (float x = -wide + random.NextFloat() * 0.64f; x < wide; x += 0.64f)
            {
                // Two aisles run towards the stage.
                if (MathF.Abs(MathF.Abs(x) - 3.6f - z * 0.11f) >= 0.62f) yield return new Vector3(x, HallPlan.Ground(z), z);
            }
        }

        for (float z = HallPlan.Front + 0.2f; z < HallPlan.Back - 1.4f; z += 0.7f)
        {
            for (int step = 0; step < HallPlan.Steps; step++)
            {
                float x = HallPlan.Side(z) + (step + 0.55f) * HallPlan.StepDepth, y = HallPlan.Ground(z) + (step + 1) * HallPlan.StepHeight;
                yield return new Vector3(x, y, z + step % 2 * 0.4f);
                yield return new Vector3(-x, y, z + step % 2 * 0.4f);
            }
        }
    }

    /// <summary>The sail that hides the stage while people come: a tune is on it, and the blue of the lamps at its foot.</summary>
    public static SKImage DrawSail() => Picture.Draw(1180, 990, static canvas =>
    {
        var pencil = new Pencil(canvas, 1);
        pencil.Fill(Shape.Box(0, 0, 1180, 990), SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, 990), [new SKColor(64, 74, 168), new SKColor(92, 116, 214), new SKColor(122, 170, 246), new SKColor(196, 228, 255)], [0, 0.45f, 0.8f, 1], SKShaderTileMode.Clamp));
        for (int i = 0; i < 7; i++)
        {
            // Each cloth falls in a fold of its own.
            float x = i * 1180 / 7f;
            pencil.Fill(Shape.Box(x, 0, 46, 990), SKShader.CreateLinearGradient(new SKPoint(x, 0), new SKPoint(x + 46, 0), [new SKColor(30, 28, 110, 84), new SKColor(30, 28, 110, 0)], SKShaderTileMode.Clamp));
            pencil.Fill(Shape.Box(x + 60, 0, 60, 990), new SKColor(210, 232, 255, 22));
            pencil.Stroke(Shape.Curve(new(x, 0), new(x + 3, 495), new(x, 990)), new SKColor(40, 40, 130, 120), 2.4f);
        }

        canvas.Translate(0, 300); // Below the clock at the door.
        SKColor ink = new(232, 240, 255);
        for (int i = 0; i < 5; i++) pencil.Stroke(Shape.Curve([.. Enumerable.Range(-1, 15).Select(n => new Vector2(n * 100, Staff(n * 100, i)))]), ink.WithAlpha(190), 4);
        ReadOnlySpan<(float X, float Line, bool HasFlag)> tune = [(110, 3, false), (225, 2, false), (330, 2.5f, true), (850, 1, false), (955, 2, true), (1070, 0.5f, false)];
        foreach ((float x, float line, bool hasFlag) in tune)
        {
            float y = Staff(x, line);
            pencil.Fill(Shape.Box(x + 21, y - 104, 6, 100), ink);
            pencil.Fill(Motifs.NoteHead(new(x, y), 27), ink);
            if (hasFlag) pencil.Fill(Shape.Pieces([new(x + 24, y - 104), new(x + 62, y - 84), new(x + 56, y - 44)], [new(x + 56, y - 44), new(x + 50, y - 68), new(x + 24, y - 76)], [new(x + 24, y - 76), new(x + 24, y - 104)]), ink);
        }

        // Somebody of the audience, as large as a house.
        pencil.Haze(new(590, 400), 260, 230, new SKColor(255, 214, 240, 120));
        pencil.Fill(Shape.Pieces([new(600, 262), new(606, 190), new(560, 130), new(468, 190)], [new(468, 190), new(545, 168), new(562, 220), new(560, 268)], [new(560, 268), new(600, 262)]), new SKColor(255, 150, 196));
        pencil.Fill(Motifs.NoteHead(new(590, 392), 172), new SKColor(255, 150, 196));
        pencil.Fill(Motifs.NoteHead(new(586, 384), 158), new SKColor(255, 180, 212));
        foreach (int side in (int[])[-1, 1])
        {
            pencil.Fill(Shape.Oval(590 + side * 62, 384, 17, 29), new SKColor(64, 44, 110));
            pencil.Fill(Shape.Oval(585 + side * 62, 371, 7, 10), SKColors.White);
            pencil.Fill(Shape.Oval(590 + side * 100, 428, 22, 13), new SKColor(255, 100, 140, 110));
        }

        pencil.Fill(Shape.Pieces([new(568, 420), new(578, 430), new(602, 430), new(612, 420)], [new(612, 420), new(610, 452), new(570, 452), new(568, 420)]), new SKColor(150, 50, 96));

        static float Staff(float x, float line) => 300 + line * 50 + 26 * MathF.Sin(x * 0.0062f + 0.6f);
    });

    /// <summary>A floor that rises, and on each side the steps of the dock, with a line of light on every edge.</summary>
    private static void BuildFloor(Carpenter set)
    {
        const int Steps = HallPlan.Steps;
        const float Deep = HallPlan.StepDepth, High = HallPlan.StepHeight, Back = HallPlan.Back;
        for (float z = Foot; z < Back; z += 1.6f)
        {
            float next = MathF.Min(z + 1.6f, Back), a = HallPlan.Ground(z), b = HallPlan.Ground(next), wide = HallPlan.Side(z), wider = HallPlan.Side(next);
            set.With(Stone.Mix(Dark, 0.62f));
            set.Sheet(new(wide, a, z), new(wider, b, next), new(-wider, b, next), new(-wide, a, z), Vector3.UnitY);
            set.Twice(() =>
            {
                for (int i = 0; i < Steps; i++)
                {
                    float x = wide + i * Deep, x2 = wider + i * Deep, y = a + i * High, y2 = b + i * High;
                    set.With(Stone.Mix(Dark, 0.35f));
                    set.Sheet(new(x, y, z), new(x, y + High, z), new(x2, y2 + High, next), new(x2, y2, next), -Vector3.UnitX);
                    set.With(Stone.Mix(Dark, 0.55f));
                    set.Sheet(new(x, y + High, z), new(x + Deep, y + High, z), new(x2 + Deep, y2 + High, next), new(x2, y2 + High, next), Vector3.UnitY);
                    set.With(Tint.Of("#6a7cff"), 0.42f);
                    set.Sheet(new(x - 0.01f, y + High - 0.07f, z), new(x - 0.01f, y + High - 0.02f, z), new(x2 - 0.01f, y2 + High - 0.02f, next), new(x2 - 0.01f, y2 + High - 0.07f, next), -Vector3.UnitX);
                }

                float top = wide + Steps * Deep, top2 = wider + Steps * Deep;
                set.With(Stone.Mix(Dark, 0.5f));
                set.Sheet(new(top, a + Steps * High, z), new(top, a + Steps * High + 2.2f, z), new(top2, b + Steps * High + 2.2f, next), new(top2, b + Steps * High, next), -Vector3.UnitX);
            });
        }

        // Five strings run along the stage's front, and lamps sit on them.
        for (int i = 0; i < 5; i++) set.With(Tint.Of("#8f7fe0"), 0.75f).Box(new(0, -0.25f - i * 0.17f, Foot + 0.03f), new(17.8f, 0.02f, 0.02f));
        for (int i = 0; i < 19; i++)
        {
            Vector3 at = new(-8.5f + i * 0.94f, -0.25f - (i * 7 % 5) * 0.17f, Foot + 0.06f);
            set.With(i % 3 == 0 ? Tint.Of("#ffcf7a") : i % 3 == 1 ? Tint.Of("#ff7ab8") : Tint.Of("#7af0e0"), 1).Cut(at, 0.02f, [.. Enumerable.Range(0, 14).Select(static n => NoteHead(n / 14f * MathF.Tau, 0.032f))]);
        }

        float end = HallPlan.Ground(Back), side = HallPlan.Side(Back) + Steps * Deep;
        set.With(Stone.Mix(Dark, 0.5f)).Sheet(new(side, end, Back), new(side, end + 1.9f, Back), new(-side, end + 1.9f, Back), new(-side, end, Back), -Vector3.UnitZ);
        // The dock's front ends beside the stage, in a quay with mooring posts.
        set.Twice(() =>
        {
            set.With(Stone.Mix(Dark, 0.45f)).Box(new(16.5f, -0.9f, 0.9f), new(15, 1.8f, 3.6f));
            for (int i = 0; i < 4; i++) set.With(Steel).Turned(new(10.4f + i * 2.6f, 0, 1.9f), 8, (0.26f, 0), (0.2f, 0.1f), (0.18f, 0.55f), (0.3f, 0.62f), (0.28f, 0.8f), (0.001f, 0.86f));
            Rig.BuildLantern(set, new(10.4f, 2.3f, 0.2f), 0.32f, Tint.Of("#ffab54"), Dark);
            set.With(Dark).Bar(new(10.4f, 0, 0.2f), new(10.4f, 1.94f, 0.2f), 0.045f);
        });
    }

    /// <summary>A gantry stands over the stage, and its hook holds the ring of the round screen.</summary>
    private static void BuildCrane(Carpenter set)
    {
        const float Side = 6.2f, Z = -2.3f;
        set.Twice(() =>
        {
            set.With(Steel);
            Girder(set, new(Side, 0, Z - 0.5f), new(Side, Top, Z), 0.3f);
            Girder(set, new(Side, 0, Z + 1.1f), new(Side, Top, Z + 0.4f), 0.24f);
            for (int i = 0; i < 5; i++) set.Bar(new(Side, 0.8f + i * 1.5f, Z - 0.4f), new(Side, 1.5f + i * 1.5f, Z + 0.9f), 0.05f);
            set.Bar(new(Side, Top * 0.7f, Z), new(Side - 1.9f, Top, Z), 0.1f);
            set.Bar(new(Side, Top * 0.7f, Z), new(Side + 2.4f, Top, Z), 0.1f);
            set.With(Brass, 0.85f).Ball(new(Side + 4.5f, Top + 0.45f, Z), 0.16f);
        });
        set.With(Steel);
        Girder(set, new(-Side - 4.8f, Top, Z), new(Side + 4.8f, Top, Z), 0.42f);
        Girder(set, new(-Side, Top, -0.6f), new(Side, Top, -0.6f), 0.2f);
        // The cabin, with somebody's light in it, runs along the beam and holds the ring.
        set.With(Tint.Of("#7a3f7a")).Box(new(0, Top + 0.62f, Z), new(2, 0.84f, 1.1f));
        set.With(Tint.Of("#5a2f66")).Box(new(0, Top + 1.09f, Z), new(2.3f, 0.12f, 1.3f));
        for (int i = -1; i < 2; i++) set.With(Brass, 0.95f).Box(new(i * 0.58f, Top + 0.7f, Z + 0.56f), new(0.42f, 0.36f, 0.03f));
        set.With(Dark).Bar(new(-0.5f, Top, Z), new(-0.9f, ScreenHeight + 1.9f, -2.9f), 0.03f);
        set.Bar(new(0.5f, Top, Z), new(0.7f, ScreenHeight + 2, -2.9f), 0.03f);
        // The ring: 5 by 4, its right end raised, as everything round in this town.
        Vector2[] ring = [.. Enumerable.Range(0, 48).Select(static i => NoteHead(i / 48f * MathF.Tau, 1))];
        for (int i = 0; i < ring.Length; i++)
        {
            Vector2 a = ring[i], b = ring[(i + 1) % ring.Length];
            set.With(i % 6 == 0 ? Tint.Of("#fff4d8") : Tint.Of("#ff6fae"), 1).Bar(new(a.X, a.Y + ScreenHeight, -2.88f), new(b.X, b.Y + ScreenHeight, -2.88f), 0.085f, 6);
        }

        set.With(Dark).Cut(new(0, ScreenHeight, -3.02f), 0.12f, [.. ring.Select(static at => at * 1.02f)]);
    }

    /// <summary>A beam of sheet metal with round holes in it, as cranes have.</summary>
    private static void Girder(Carpenter set, Vector3 from, Vector3 to, float wide)
    {
        set.Bar(from, to, wide * 0.72f, 4);
        Vector3 way = to - from;
        int holes = (int)(way.Length() / (wide * 3));
        for (int i = 0; i < holes; i++)
        {
            Vector3 at = from + way * ((i + 0.5f) / holes);
            set.With(Dark).Cut(at + new Vector3(0, 0, wide * 0.52f), 0.01f, Rig.Round(wide * 0.26f, 10));
        }

        set.With(Steel);
    }

    /// <summary>The outline of the round screen. The crowd sees x run to its left.</summary>
    public static Vector2 NoteHead(float angle, float size)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        (float s, float c) = MathF.SinCos(float.DegreesToRadians(-24));
        Vector2 at = new(cos * 2.75f * size, sin * 2.1f * size);
        return new(at.X * c - at.Y * s, at.X * s + at.Y * c);
    }

    private static void BuildString(Carpenter set, int i)
    {
        const int Lanterns = 15;
        Vector3 from = new((i - 2) * 2.6f, Top - 0.1f, -0.6f), to = new((i - 2) * 7.4f, 15.5f, HallPlan.Back);
        Vector3 last = from;
        for (int n = 1; n <= 60; n++)
        {
            Vector3 at = Rig.Sagging(from, to, 2.2f, n / 60f);
            set.With(Tint.Of("#c9b8ff"), 0.5f).Bar(last, at, 0.018f, 3);
            last = at;
        }

        Tint[] lights = [Tint.Of("#ffd27a"), Tint.Of("#ff9ab8"), Tint.Of("#9af0e4"), Tint.Of("#ffd27a"), Tint.Of("#b8a4ff")];
        for (int n = 0; n < Lanterns; n++)
        {
            // No two strings have their lanterns side by side: together they are a tune.
            float share = (n + 0.5f + 0.29f * ((i * 3 + n) % 3 - 1)) / Lanterns;
            Vector3 at = Rig.Sagging(from, to, 2.2f, share) - new Vector3(0, 0.3f, 0);
            set.At(at, () => set.With(lights[(i + n) % 5], 0.74f).Ball(default, 0.2f, 12, 0.78f));
        }
    }
}
