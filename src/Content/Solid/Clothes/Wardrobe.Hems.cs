/*
 * Builds skirts, shoes and boots as swept surfaces. A skirt starts at SkirtTop, takes its outline
 * from the trunk down to the hip and from there only flares and folds. BuildShoes makes one
 * painted patch for both feet, then a shoe for each side, and for boots also a sole, a shaft and a
 * rim through LegTubes. BuildShoe and BuildSole place their rings with the same middle, size,
 * outward drift and bone blend, so a change to one of these belongs in both.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Skirts and shoes.</summary>
internal sealed partial class Wardrobe
{
    private float SkirtTop => body.Waist + 0.5f;

    /// <summary>Boots have thick soles. The floor is below the feet by that much.</summary>
    private float Sole => outfit.Find("shoes") is { } shoes && shoes.Has("boots") ? 2.2f : 0;

    /// <summary>
    /// The length grows with the body. At a height of 165, the default 50 gives 16 + 19.25 = 35.25
    /// units, and 100 gives 54.5.
    /// </summary>
    private float SkirtLength(PageLine skirt) => (16 + skirt.Number("length", 50) * 0.385f) * body.Height / 165;

    private void BuildSkirt(PageLine skirt)
    {
        float length = SkirtLength(skirt), flare = skirt.Number("flare", 20) * 0.21f + skirt.Number("length", 50) * 0.03f;
        // A pleat counts as two folds. Without pleats there are nine soft ones.
        int pleats = (int)skirt.Number("pleats", 0), folds = pleats == 0 ? 9 : pleats * 2;
        bool isSoft = pleats == 0 || skirt.Has("soft");
        // Columns must be a whole multiple of the folds, or each fold would be cut at other places
        // and look uneven. 48 is the aim for the upper limit: 9 soft folds give min(36, 45) = 36,
        // 24 sharp ones min(72, 48) = 48. Beyond 48 folds the integer division gives 0, and the
        // outer Max leaves one column for each fold.
        int columns = Math.Max(folds, Math.Min(folds * (isSoft ? 4 : 3), 48 / folds * folds));
        Patch cloth = figure.Atlas.Add(256, 128, ClothPainter.SkirtWidth, length, pencil => ClothPainter.PaintSkirt(pencil, skirt, length, folds, isSoft));
        figure.Sweep(columns, 9, (u, v) =>
        {
            float y = SkirtTop - length * v, wide = 1 + 2.2f * Ease.Smooth(0, 0.25f, v) + flare * Ease.Power(v, 0.7f);
            // Sharp pleats use a triangle wave from -1 at the edge of a fold to 1 at its middle,
            // soft ones a sine.
            float turn = u * folds, wave = isSoft ? MathF.Sin(turn * MathF.Tau) : 1 - 4 * MathF.Abs(turn - MathF.Floor(turn) - 0.5f);
            float size = 1 + (isSoft ? 0.09f : 0.06f) * wave * Ease.Smooth(0.05f, 0.8f, v);
            Vector3 at = body.Trunk(u * MathF.Tau, MathF.Max(y, body.Hip), wide);
            // The folds scale the ring around an axis at Z -0.6, not around 0, so 0.6 is added
            // before and taken off after.
            return new Vector3(at.X * size, y + 0.5f * wave * v, (at.Z + 0.6f) * size - 0.6f);
        }, cloth, (_, v, at) => bones.OfSkirt(at, Ease.Smooth(0, 0.32f, v)),
            bend: static (_, _, at, normal) => Vector3.Lerp(normal, Vector3.Normalize(new Vector3(at.X, 3, at.Z + 0.6f)), 0.6f));
    }

    private void BuildShoes(PageLine shoes)
    {
        Patch leather = figure.Atlas.Add(96, 64, 2, 1, pencil => ClothPainter.PaintShoe(pencil, shoes));
        foreach (int side in (int[])[1, -1])
        {
            BuildShoe(leather, side);
            // Sole is above 0 for boots only, so other shoes stand directly on the floor.
            if (Sole > 0) BuildSole(figure.Atlas.Flat(shoes.Colour("sole") ?? shoes.Main.Shade), side);
        }

        if (!shoes.Has("boots")) return;

        float size = body.Height / 161, high = shoes.Word("tall") is not null ? body.Knee * 0.9f : body.Ankle + 9;
        // The shaft is never thinner than 3.8 times the size, so that it still covers the shoe's
        // opening on thin legs. The rim in the next call is a little wider and stands one unit
        // higher.
        LegTubes(high, body.Ankle - 3, y => MathF.Max(body.LegRadius(y) + 0.9f, 3.8f * size), figure.Atlas.Flat(shoes.Main), 6);
        LegTubes(high + 1, high - 1.6f, y => MathF.Max(body.LegRadius(y) + 1.3f, 4.1f * size), figure.Atlas.Flat(shoes.Colour("trim") ?? shoes.Main.Shade), 2);
    }

    private void BuildShoe(Patch leather, int side)
    {
        int foot = bones["foot", side], toes = bones[BodyBones.Toe(side)];
        float size = body.Height / 161 * 0.98f, middle = body.LegRoot.X * 0.79f;
        // From the heel to the toes: half width and height.
        var shape = new Table(
            [-7.2f, 0.2f, 4], [-6.6f, 2.6f, 7], [-4, 3.5f, 8.6f], [0, 3.6f, 9.2f], [4, 3.8f, 7.2f], [8, 4.2f, 5.4f], [12, 4, 4.6f], [14.8f, 3, 3.5f], [16, 1.7f, 2.3f],
            [16.5f, 0.2f, 1]);
        figure.Sweep(12, 11, (u, v) =>
        {
            // The cosine crowds the rings at heel and toes, where the shape changes fastest. z
            // runs from -7.2 to 16.3 and stays inside the table.
            float z = -7.2f + 23.5f * (0.5f - 0.5f * MathF.Cos(v * MathF.PI));
            float[] ring = shape.At(z);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // Flat below, round above.
            float y = ring[1] * (cos > 0 ? 0.32f + 0.68f * Ease.Power(cos, 0.75f) : 0.32f * (1 - Ease.Power(-cos, 0.3f)));
            // Both ends close in a point: a ring left open shows the dark hull inside.
            y = float.Lerp(float.Lerp(y, 1.1f, Ease.Smooth(0.92f, 1, v)), 3, Ease.Smooth(0.08f, 0, v));
            // The width drifts outwards by up to 0.35 towards the toes, on both feet alike. Y is
            // kept from going below the floor of the foot.
            return new Vector3(side * middle + (ring[0] * Ease.Bulge(sin, 0.65f) + 0.35f * side * v) * size, MathF.Max(0, y) * size, (z - 0.4f) * size);
        }, leather, (_, _, at) => Hold.Between(foot, toes, Ease.Smooth(6.5f, 9.5f, at.Z)), line: 0.9f,
            texel: static (u, v) => new Vector2(v, MathF.Cos(u * MathF.Tau) is > -0.01f and var cos ? 0.7f * (1 - cos) : 0.9f),
            // Where a surface ends in a point, its normal must look along it, or the outline turns inside out.
            bend: static (_, v, _, normal) => Vector3.Lerp(Vector3.Lerp(normal, Vector3.UnitZ, Ease.Smooth(0.8f, 1, v)), -Vector3.UnitZ, Ease.Smooth(0.16f, 0, v)));
    }

    /// <summary>A heel, an arch, and a flat part under the toes.</summary>
    private void BuildSole(Patch patch, int side)
    {
        int foot = bones["foot", side], toes = bones[BodyBones.Toe(side)];
        float size = body.Height / 161 * 0.98f, middle = body.LegRoot.X * 0.79f;
        var shape = new Table([-7, 2], [-6, 3], [-3, 3.6f], [3, 3.5f], [8, 4.3f], [12, 4.1f], [15, 3], [16.3f, 1.2f]);
        figure.Sweep(8, 12, (u, v) =>
        {
            // end is 0 at both tips and 1 between, which draws the sole's width to nothing there
            // and closes it.
            float z = float.Lerp(-7, 16.3f, v), end = Ease.Smooth(0, 0.06f, v) * Ease.Smooth(1, 0.95f, v);
            // arch is 1 between z -0.4 and 3, and 0 before -1.6 and beyond 6. There the underside
            // rises to 0.3 of the sole: with 2.2, from -2.2 to -0.66.
            float arch = Ease.Smooth(-1.6f, -0.4f, z) * Ease.Smooth(6, 3, z), low = -Sole * (1 - 0.7f * arch);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // The upper side reaches 0.8, above the shoe's flat underside at 0, so no gap shows
            // between them.
            float y = float.Lerp(low, 0.8f, 0.5f + 0.5f * Ease.Bulge(cos, 0.25f) * end);
            return new Vector3(side * middle + (shape.One(z) * end * Ease.Bulge(sin, 0.3f) + 0.35f * side * v) * size, y, (z - 0.4f) * size);
        }, patch, (_, _, at) => Hold.Between(foot, toes, Ease.Smooth(6.5f, 9.5f, at.Z)), line: 0.7f);
    }
}
