/*
 * Works out each petal afresh in every frame from its index and Age, so nothing is kept between
 * frames. One in four follows Sail, the others Rush; Draw then turns the petal, tints it and picks
 * a softness by its depth.
 */
namespace Velmo;

/// <summary>Petals that rush out of the light past the viewer; then a few sail down.</summary>
public sealed class Petals : PicturePainter
{
    /// <summary>The nearest are out of focus.</summary>
    private static readonly Material[] Soft = [.. new[] { 0, 0.14f, 0.4f }.Select(static soft =>
    {
        var material = new Material(Shader.Find("Velmo/Petal"));
        material.Values.Set("_Soft", soft);
        return material;
    })];

    public int Count { get; set; } = 120;

    protected override void Draw(DrawList list, Camera camera)
    {
        for (int i = 0; i < Count; i++)
        {
            // The product of two chances crowds the starts towards the beginning; the latest come
            // just before half a second.
            float age = Age - 0.5f * Course.Chance(i, 3) * Course.Chance(i, 13);
            if (age <= 0) continue;
            bool sails = i % 4 == 0;
            Vector3 place = sails ? Sail(i, age, WideFor(camera)) : Rush(i, age);
            if (place.Z < 0.6f) continue;

            float spin = age * (2.2f + 3 * Course.Chance(i, 9)) * (sails ? 0.5f : 1) + i, size = 0.13f + 0.13f * Course.Chance(i, 10);
            var along = Vector3.Normalize(new Vector3(0.5f * MathF.Sin(spin * 0.6f + i), MathF.Cos(spin * 0.4f + i), 0.4f));
            var across = new Vector3(MathF.Cos(spin), 0.3f * MathF.Sin(spin * 0.7f), MathF.Sin(spin));
            // Takes out the part that runs along the petal, so that the quad keeps right angles.
            across = Vector3.Normalize(across - along * Vector3.Dot(across, along));
            // Fades in over a seventh of a second, and out between depths 1.6 and 0.6, so that the
            // cut above is not seen.
            Color tone = Color.Lerp(Color, Color.White, 0.15f + 0.35f * Course.Chance(i, 11)) with { A = MathF.Min(1, age * 7) * Course.Smooth(place.Z, 0.6f, 1.6f) };
            Place(list.AddQuads(Texture.White, 1, Soft[place.Z < 2.4f ? 2 : place.Z < 4.5f ? 1 : 0]), place, across * size, along * size * 1.25f, tone);
        }
    }

    private static Vector3 Sail(int i, float age, float wide)
    {
        float side = Course.Chance(i, 5) < 0.5f ? -1 : 1, fall = age * (0.55f + 0.4f * Course.Chance(i, 4)) + High * 0.4f * Course.Chance(i, 6);
        // Height runs from 5.46 down to -5.46 and starts again, beyond the picture's edges at
        // 3.64.
        return new Vector3(side * (0.2f + 0.3f * Course.Chance(i, 12)) * wide + 0.4f * MathF.Sin(age * 1.3f + i), High * 0.75f - fall % (High * 1.5f), 8.5f - 4 * Course.Chance(i, 7));
    }

    /// <summary>Around the edge of the picture, and never before a face.</summary>
    private static Vector3 Rush(int i, float age)
    {
        float turn = Course.Chance(i, 1) * MathF.Tau, way = 1 - MathF.Exp(-age * 1.9f * (0.7f + 0.6f * Course.Chance(i, 2)));
        float reach = 1.7f + (1.6f + 2.2f * Course.Chance(i, 8)) * way;
        // Depth falls from 9.6 towards -0.9. At a middling pace a petal passes the limit of 0.6
        // after about 1.3 seconds.
        var place = new Vector3(MathF.Cos(turn) * reach * 1.35f, MathF.Sin(turn) * reach * 0.8f - 0.25f * age * age, 9.6f - 10.5f * MathF.Pow(way, 1.6f));
        // Pushes petals sideways out of the middle: at depth 9.6 an X near 0 becomes about 1.66,
        // on its own side.
        return place with { X = MathF.CopySign(MathF.Sqrt(place.X * place.X + 0.03f * place.Z * place.Z), place.X) };
    }
}
