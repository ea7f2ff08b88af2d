/*
 * Builds the lights that hands hold, as meshes in centimetres with the fist as their zero. Add
 * joins a dark grip to a white form, which the delegate of the chosen light sweeps from the place
 * where the grip ends. Build makes one light with a single joint, for somebody's hand;
 * BuildForCrowd puts the first light into both hands of the common skeleton, so the pose that
 * moves the bodies moves it too. The value called side travels through unchanged to the shade of
 * the form's corners.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>A light that the audience holds: a dark grip, and something whose colour the hand chooses.</summary>
/// <param name="Asset">As the table of penlights calls it.</param>
/// <param name="From">Where its light begins above the fist, in centimetres, and how far it reaches.</param>
internal sealed record AudienceLight(string Asset, float From, float Reach, Action<Figure, Vector3, Hold, Patch, float> AddLight)
{
    /// <summary>
    /// From lifts the form and lengthens the grip; both numbers also go, divided by a hundred, to
    /// the glow. They repeat sizes that are fixed in the methods, such as 36 for the tube and 14
    /// for the glass of the lantern, so change them together. The crowd takes the first entry.
    /// </summary>
    public static readonly IReadOnlyList<AudienceLight> All = [new("penlight01", 4.5f, 36, AddTube), new("penlight02", 13, 14, AddLantern), new("penlight03", 22, 4, AddStar), new("penlight04", 20, 6, AddHeart), new("penlight05", 20, 6, AddRing), new("penlight06", 14, 20, AddNote)];

    public Figure Build()
    {
        var figure = new Figure("light", 64, 1);
        figure.Skeleton.Add("hand", null, default);
        // The joint just added is the only one, hence index 0.
        Add(figure, default, new Hold(0), 0);
        return figure;
    }

    /// <summary>Both hands of a crowd hold the first one. The shade of a corner tells them apart.</summary>
    public static Figure BuildForCrowd()
    {
        var figure = new Figure("lights", 64, 1);
        AudienceFigure.AddBones(figure);
        // Side 1 gets shade 0 and side -1 gets shade 1, for all corners of that tube.
        foreach (int side in (int[])[1, -1]) All[0].Add(figure, Body.Mirror(AudienceFigure.Wrist, side), new Hold(figure.Skeleton["hand" + BodyBones.End(side)]), side > 0 ? 0 : 1);
        return figure;
    }

    private void Add(Figure figure, Vector3 hand, Hold hold, float side)
    {
        // The grip runs half a centimetre into the light, so no gap opens between them: for the
        // first light from -8.5 to 5, while the tube begins at 4.5.
        figure.AddRod(hand - new Vector3(0, 8.5f, 0), hand + new Vector3(0, From + 0.5f, 0), 1.9f, figure.Atlas.Flat(Tint.Of("#3a3560")), hold, 6);
        AddLight(figure, hand + new Vector3(0, From, 0), hold, figure.Atlas.Flat(SKColors.White), side);
    }

    private static void AddTube(Figure figure, Vector3 at, Hold hold, Patch white, float side) => figure.Sweep(8, 8, (u, v) =>
    {
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        // Round at both ends, like a capsule.
        float cap = MathF.Min(1, MathF.Min(v, 1 - v) * 4), r = 2.1f * MathF.Sin(cap * MathF.PI / 2), low = 2.1f * (1 - MathF.Cos(cap * MathF.PI / 2));
        // The outer quarters of v are the caps, the middle half is the straight part. At v = 0.25
        // both formulas give 2.1 and at 0.75 both give 33.9, so the pieces meet; a new length must
        // change 36 and 33.9 alike.
        float along = v < 0.25f ? low : v > 0.75f ? 36 - low : float.Lerp(2.1f, 33.9f, (v - 0.25f) * 2);
        return at + new Vector3(sin * r, along, cos * r);
    }, white, (_, _, _) => hold, Stuff.Drawn, line: 0, dark: (_, _) => side);

    private static void AddLantern(Figure figure, Vector3 at, Hold hold, Patch white, float side)
    {
        Patch dark = figure.Atlas.Flat(Tint.Of("#4a4f86"));
        figure.AddLathe(at + new Vector3(0, -2, 0), Vector3.UnitY, [(0.1f, 0), (7, 0), (7, 1.6f), (0.1f, 1.6f)], dark, hold, 8);
        figure.AddLathe(at + new Vector3(0, 14, 0), Vector3.UnitY, [(0.1f, 0), (6.4f, 0), (0.6f, 5), (0.1f, 5)], dark, hold, 8);
        figure.Sweep(12, 6, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // The clamp keeps the sine above 0.06, so the glass ends in open rings instead of
            // points; the small exponent keeps its sides nearly straight.
            float r = float.Lerp(6.4f, 5, v) * Ease.Power(MathF.Sin(Math.Clamp(v, 0.02f, 0.98f) * MathF.PI), 0.2f);
            return at + new Vector3(sin * r, v * 14, cos * r);
        }, white, (_, _, _) => hold, Stuff.Drawn, line: 0, dark: (_, _) => side);
    }

    private static void AddStar(Figure figure, Vector3 at, Hold hold, Patch white, float side) => figure.Sweep(20, 6, (u, v) =>
    {
        // The value point is 1 at a tip and 0 in a notch, five times around: u = 0 gives size 11,
        // u = 0.1 gives 5.5. Tips and notches fall on corners because 20 columns are a multiple of
        // ten. The last factor closes the form at v = 0 and 1.
        float angle = u * MathF.Tau, point = MathF.Abs(u * 5 - MathF.Floor(u * 5) - 0.5f) * 2, size = 11 * (0.5f + 0.5f * point) * Ease.Power(MathF.Min(1, MathF.Min(v, 1 - v) * 2.9f), 0.8f);
        (float sin, float cos) = MathF.SinCos(angle);
        // The clamp makes two flat faces, 2.2 before and behind, with the rim between them around
        // v = 0.5.
        return at + new Vector3(sin * size, 2 + cos * size, Math.Clamp((0.5f - v) * 7, -1, 1) * 2.2f);
    }, white, (_, _, _) => hold, Stuff.Drawn, line: 0, dark: (_, _) => side);

    private static void AddHeart(Figure figure, Vector3 at, Hold hold, Patch white, float side) => figure.Sweep(28, 6, (u, v) =>
    {
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        float size = 0.72f * Ease.Power(MathF.Min(1, MathF.Min(v, 1 - v) * 2.9f), 0.8f);
        // The notch above has the value 5 and the tip below -17, so after scaling by 0.72 the
        // heart reaches from about -2.2 to 13.6 in its middle, and its tip meets the grip.
        float high = 13 * cos - 5 * MathF.Cos(2 * u * MathF.Tau) - 2 * MathF.Cos(3 * u * MathF.Tau) - MathF.Cos(4 * u * MathF.Tau);
        return at + new Vector3(16 * sin * sin * sin * size, 10 + high * size, Math.Clamp((0.5f - v) * 7, -1, 1) * 2.6f);
    }, white, (_, _, _) => hold, Stuff.Drawn, line: 0, dark: (_, _) => side);

    private static void AddRing(Figure figure, Vector3 at, Hold hold, Patch white, float side) => figure.Sweep(24, 8, (u, v) =>
    {
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        (float s, float c) = MathF.SinCos(v * MathF.Tau);
        float far = 10 + 2.3f * c;
        return at + new Vector3(sin * far, 11 + cos * far, s * 2.3f);
    }, white, (_, _, _) => hold, Stuff.Drawn, line: 0, inner: at + new Vector3(0, 11, 0), dark: (_, _) => side);

    /// <summary>What the audience is itself.</summary>
    private static void AddNote(Figure figure, Vector3 at, Hold hold, Patch white, float side)
    {
        figure.Sweep(16, 10, (u, v) =>
        {
            Vector3 way = Ease.Polar(u * MathF.Tau, (0.5f - v) * MathF.PI) * new Vector3(8, 5.6f, 4);
            // Turns the head by about 23 degrees, its right end up, where the stem begins inside
            // it at (6.6, 7).
            return at + new Vector3(way.X * 0.92f - way.Y * 0.4f, 5 + way.Y * 0.92f + way.X * 0.4f, way.Z);
        }, white, (_, _, _) => hold, Stuff.Drawn, line: 0, dark: (_, _) => side);
        AddBar(new(6.6f, 7, 0), new(6.6f, 31, 0), 1.3f);
        AddBar(new(6.6f, 30, 0), new(15, 21, 0), 1.9f);

        void AddBar(Vector3 from, Vector3 to, float wide) => figure.Sweep(8, 4, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // A bar may not run along Z: the cross product would be zero, and normalizing it gives
            // no number.
            Vector3 across = Vector3.Normalize(Vector3.Cross(to - from, Vector3.UnitZ));
            return at + Vector3.Lerp(from, to, v) + (across * cos + Vector3.UnitZ * sin) * wide;
        }, white, (_, _, _) => hold, Stuff.Drawn, line: 0, dark: (_, _) => side);
    }
}
