/*
 * Makes the round entrance in three forms: Build adds the solid parts to the set, the public Band
 * returns a mesh of its own, and Fountain describes the specks of water and notes. All of them
 * take their places from On, where angle 0 points to -z, the side of the bridge, and a quarter
 * turn points to +x. Build and Fountain add the position of the ring themselves. The mesh of Band
 * stays around the origin, and SquareRecipes positions it.
 */
using System.Xml.Linq;
using Velmo.Content.Drawing;
using Velmo.Content.Stages;
using Velmo.Engine;
using static Velmo.Content.Square.SquareColours;

namespace Velmo.Content.Square;

/// <summary>The way into the hall: a round floor in water, with a bridge, a line of light, jets that bow to the middle, and a band that turns about it while it is shut.</summary>
internal static class RingOfWater
{
    /// <summary>
    /// Each wedge covers 6 degrees, and everything in Build is made wedge by wedge.
    /// </summary>
    private const int Corners = 60;
    private const float Inner = 2.4f;

    public static void Build(SquareSet set, Vector3 ring)
    {
        Tint stone = Tint.Of("#f3e4f4");
        for (int i = 0; i < Corners; i++)
        {
            // The distance of the wedge's middle from the bridge, folded to between 0 and half a
            // turn. The last wedge lies at 357 degrees and counts as 3, so both sides of the
            // bridge are treated alike.
            float from = i * MathF.Tau / Corners, to = (i + 1) * MathF.Tau / Corners, middle = MathF.Abs(MathF.IEEERemainder((from + to) / 2, MathF.Tau));
            Carpenter plain = set.Plain, lit = set.By(SquareLight.Floor);
            // The kerb is left out where the bridge passes, and planks take its place.
            if (middle > SquareThing.BridgeAngle)
            {
                plain.With(stone);
                Band(plain, SquareThing.RingRadius, 0, SquareThing.RingRadius, 0.36f, 1);
                Band(plain, SquareThing.RingRadius, 0.36f, Inner, 0.36f, 0);
                Band(lit.With(stone, 0.5f), Inner, 0.36f, Inner, 0.1f, -1);
                // The whole-number division spreads the edge lights over the sixty wedges. As i
                // stays below Corners, the result stays below EdgeCount.
                Band(set.By(SquareLight.Edge + i * SquareLight.EdgeCount / Corners).With(Tint.White, 1), 2.765f, 0.24f, 2.765f, 0.3f, 1);
            }
            else
            {
                Band(lit.With(Wood.Light.Mix(Wood, 0.5f), 0.25f), 3.1f, SquareThing.FloorHeight, 1.7f, SquareThing.FloorHeight, 0);
            }

            Band(lit.With(Tint.Of("#62b4ea"), 0.7f), Inner, 0.2f, SquareThing.FloorRadius, 0.2f, 0);
            Band(plain.With(stone.Shade), SquareThing.FloorRadius, 0, SquareThing.FloorRadius, SquareThing.FloorHeight, 1);
            for (int line = 0; line < 5; line++)
            {
                // The floor is a target of light: five rings, as there are five strings.
                float outer = SquareThing.FloorRadius - line * 0.34f;
                // Each ring is 0.34 wide and starts where the one before ends. The lower limit
                // keeps the innermost radius from reaching zero or going below it.
                Band(lit.With(line % 2 == 0 ? stone : Tint.Of("#e9b6e0"), 1), outer, SquareThing.FloorHeight, MathF.Max(0.001f, outer - 0.34f), SquareThing.FloorHeight, 0);
            }

            // Spans one wedge between two pairs of radius and height. The way tells where the
            // surface faces: 0 up, 1 away from the middle, -1 towards it.
            void Band(Carpenter on, float radius, float height, float nextRadius, float nextHeight, int way)
            {
                Vector3 outside = way == 0 ? Vector3.UnitY : On((from + to) / 2, 1, 0) * way;
                on.Sheet(ring + On(from, radius, height), ring + On(from, nextRadius, nextHeight), ring + On(to, nextRadius, nextHeight), ring + On(to, radius, height), outside);
            }
        }
    }

    /// <summary>A picture goes once around it, and faces outwards.</summary>
    public static Mesh Band()
    {
        // There is one pair of corners more than columns. The last pair lies on the first but has
        // u = 1; sharing the first pair would squeeze the whole picture backwards into the last
        // column.
        const int Columns = 72;
        var (places, texels, triangles) = (new Vector3[(Columns + 1) * 2], new Vector2[(Columns + 1) * 2], new List<int>());
        for (int i = 0; i <= Columns; i++)
        {
            for (int row = 0; row < 2; row++)
            {
                places[i * 2 + row] = On((float)i / Columns * MathF.Tau, 2.15f, row * 0.72f);
                texels[i * 2 + row] = new Vector2((float)i / Columns, row);
            }

            // Column i joins its bottom and top corners, 2i and 2i + 1, to the next pair. The
            // order of the corners decides which side is the front, and the last pair has no
            // column after it.
            if (i < Columns) triangles.AddRange([i * 2, i * 2 + 1, i * 2 + 2, i * 2 + 1, i * 2 + 3, i * 2 + 2]);
        }

        var mesh = new Mesh { Name = "band" };
        mesh.SetPositions(places);
        mesh.SetUv(0, texels);
        mesh.SetTriangles([.. triangles]);
        return mesh;
    }

    /// <summary>Ten jets, and notes that rise from the middle.</summary>
    public static XElement Fountain(Vector3 ring)
    {
        var fountain = new XElement("Part", new XAttribute("name", "Fountain"));
        for (int i = 0; i < 10; i++)
        {
            // Half a step of offset puts the jets at 18, 54, 90 degrees and so on, which leaves
            // the line of the bridge at 0 free.
            Vector3 away = On((i + 0.5f) / 10 * MathF.Tau, 1, 0), at = ring + away * 2.05f + new Vector3(0, 0.3f, 0);
            // The sideways part is away turned round, so each jet leans to the middle while it
            // rises.
            string place = StageFiles.Numbers(at), way = StageFiles.Numbers(new Vector3(-away.X * 1.05f, 6.1f, -away.Z * 1.05f));
            fountain.Add(Specks.Part($"Jet{i}", Specks.Water, $"count 150; from {place}; to {place}; way {way}; spread 0.12 0.3 0.12; gravity 7.4; life 1.55; size 0.05; trail 0.045\ncolors #ffffff, #d8f6ff, #b8ecff, #ffe0f0"));
        }

        fountain.Add(Specks.Part("Notes", Specks.Note, $"count 26; from {StageFiles.Numbers(ring + new Vector3(-0.9f, 0.3f, -0.8f))}; to {StageFiles.Numbers(ring + new Vector3(0.9f, 0.4f, 0.8f))}; " + """
            way 0 0.75 0; spread 0.12 0.16 0.12; sway 0.22; life 5; size 0.17
            colors #ffffff, #ffd76a, #ff8ac0, #8af0e4, #b8a4ff
            """));
        return fountain;
    }

    /// <summary>Angles begin at the bridge.</summary>
    private static Vector3 On(float angle, float radius, float height)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        return new Vector3(sin * radius, height, -cos * radius);
    }
}
