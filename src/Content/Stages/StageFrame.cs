using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Stages;

/// <summary>What all stages have in common: the floor, two steps behind it, the wall before it and the painted place far behind. In metres.</summary>
internal static class StageFrame
{
    public const float FloorWidth = 18, Back = -2.8f, Front = 2.6f, Ground = -1.2f;

    /// <summary>The wall with the place stands on a circle. A picture takes up so much of it, and its horizon is at eye level.</summary>
    private const float Radius = 17, PictureAngle = 2.165f, PictureHeight = 22.7f, Horizon = 0.351f, EyeLevel = 1.35f;

    /// <summary>Steps and the wall below the floor, where the crowd stands, and the dark below the floor that the floor lets through.</summary>
    public static void Build(Carpenter set, Tint wood, Tint dark)
    {
        set.With(wood.Shade).Box(new(0, 0.09f, -1.95f), new(6.6f, 0.18f, 0.7f));
        set.With(wood).Box(new(0, 0.2f, -2.45f), new(6, 0.4f, 0.7f));
        set.With(wood.Light.Mix(wood, 0.5f));
        set.Sheet(new(3.3f, 0.181f, -1.6f), new(3.3f, 0.181f, -2.1f), new(-3.3f, 0.181f, -2.1f), new(-3.3f, 0.181f, -1.6f), Vector3.UnitY);
        set.Sheet(new(3, 0.401f, -2.1f), new(3, 0.401f, -2.8f), new(-3, 0.401f, -2.8f), new(-3, 0.401f, -2.1f), Vector3.UnitY);

        float side = FloorWidth / 2;
        set.With(dark);
        set.Sheet(new(side, 0, Front), new(side, Ground, Front), new(-side, Ground, Front), new(-side, 0, Front), Vector3.UnitZ);
        set.Sheet(new(24, Ground, Front), new(24, Ground, 20), new(-24, Ground, 20), new(-24, Ground, Front), Vector3.UnitY);
        set.Sheet(new(side, 0, Front - 0.02f), new(side, -3, Front - 0.02f), new(-side, -3, Front - 0.02f), new(-side, 0, Front - 0.02f), -Vector3.UnitZ);
        // Seen through the floor alone.
        set.Sheet(new(side, 0, Back), new(side, -3, Back), new(-side, -3, Back), new(-side, 0, Back), Vector3.UnitZ);
        set.Sheet(new(side, -3, Back), new(side, -3, Front), new(-side, -3, Front), new(-side, -3, Back), Vector3.UnitY);
    }

    /// <summary>
    /// Behind the crowd stands a tower with lamps and the people who mix the sound. Whoever looks from the stage sees it, and not that the wall's
    /// pictures don't meet behind it.
    /// </summary>
    public static void BuildTower(Carpenter set, Tint steel, Tint dark)
    {
        const float z = 14.6f, top = 5.2f;
        set.With(dark).Box(new(0, 0.4f, z), new(3.9f, 3.2f, 1.6f));
        set.Box(new(0, top, z), new(4.3f, 0.2f, 2.2f));
        set.With(dark.Mix(steel, 0.4f)).Box(new(0, 3.4f, z + 0.9f), new(3.8f, 3.6f, 0.1f));
        set.With(steel);
        set.Twice(() => set.Truss(new(1.95f, Ground, z - 0.8f), new(1.95f, top, z - 0.8f), 0.26f));
        for (int i = 0; i < 5; i++)
        {
            set.With(Tint.Of("#fff0d8"), 1).Ball(new(-1.5f + i * 0.75f, top - 0.36f, z - 1), 0.2f);
            set.With(i % 2 == 0 ? Tint.Of("#7af0e0") : Tint.Of("#ff8ac0"), 0.9f).Box(new(-1.3f + i * 0.65f, 2.3f, z - 0.6f), new(0.4f, 0.5f, 0.06f));
        }
    }

    /// <summary>Lines of light: along both steps, and the edge towards the crowd.</summary>
    public static void BuildStrips(Carpenter strips)
    {
        strips.With(Tint.White);
        strips.Box(new(0, 0.155f, -1.594f), new(6.56f, 0.022f, 0.012f));
        strips.Box(new(0, 0.375f, -2.094f), new(5.96f, 0.022f, 0.012f));
        // The crowd's side is dim: notes come over it.
        strips.With(Tint.Of("#5a5a5a")).Box(new(0, -0.03f, Front + 0.006f), new(FloorWidth, 0.02f, 0.012f));
    }

    public static Mesh Floor()
    {
        float side = FloorWidth / 2;
        var mesh = new Mesh { Name = "floor" };
        mesh.SetPositions([new(side, 0, Front), new(side, 0, Back), new(-side, 0, Back), new(-side, 0, Front)]);
        mesh.SetNormals([Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, Vector3.UnitY]);
        mesh.SetUv(0, [Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX]);
        mesh.SetTriangles([0, 1, 2, 0, 2, 3]);
        return mesh;
    }

    /// <summary>A screen of one by one metre that faces the crowd.</summary>
    public static Mesh Panel()
    {
        var mesh = new Mesh { Name = "panel" };
        mesh.SetPositions([new(0.5f, -0.5f, 0), new(0.5f, 0.5f, 0), new(-0.5f, 0.5f, 0), new(-0.5f, -0.5f, 0)]);
        mesh.SetUv(0, [Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX]);
        mesh.SetTriangles([0, 1, 2, 0, 2, 3]);
        return mesh;
    }

    /// <summary>Beside the picture its mirrored copies go on, all around, so a camera may turn as far as it likes.</summary>
    public static Mesh Wall()
    {
        const int steps = 72;
        var (places, texels, triangles) = (new List<Vector3>(), new List<Vector2>(), new List<int>());
        for (int i = 0; i <= steps; i++)
        {
            float angle = ((float)i / steps - 0.5f) * MathF.Tau, across = 0.5f - angle / PictureAngle;
            (float sin, float cos) = MathF.SinCos(angle);
            // Above the picture its highest row goes on.
            foreach ((float v, float y) in (ReadOnlySpan<(float, float)>)[(0, -Horizon), (0.995f, 1 - Horizon), (0.995f, 2)])
            {
                places.Add(new(Radius * sin, EyeLevel + y * PictureHeight, 2 - Radius * cos));
                texels.Add(new(across < 0 ? -across : across > 1 ? 2 - across : across, v));
            }

            int at = i * 3;
            if (i < steps) triangles.AddRange([at, at + 1, at + 3, at + 1, at + 4, at + 3, at + 1, at + 2, at + 4, at + 2, at + 5, at + 4]);
        }

        var mesh = new Mesh { Name = "place" };
        mesh.SetPositions([.. places]);
        mesh.SetUv(0, [.. texels]);
        mesh.SetTriangles([.. triangles]);
        return mesh;
    }
}
