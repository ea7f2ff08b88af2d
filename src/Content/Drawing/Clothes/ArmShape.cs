using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Outlines around the bones of an arm: a round shoulder, a pointed elbow, and an armpit that opens as the arm is lifted.</summary>
internal sealed class ArmShape
{
    private readonly Body body;
    private readonly int side;
    private readonly Joints arm;
    private readonly Vector2 upper;
    private readonly Vector2 upperInside;
    private readonly Vector2 lowerInside;

    /// <param name="side">−1 for the arm on the viewer's left.</param>
    public ArmShape(Body body, int side)
    {
        (this.body, this.side) = (body, side);
        arm = side < 0 ? body.LeftArm : body.RightArm;
        upper = Vector2.Normalize(arm.Bend - arm.Root);
        Vector2 lower = arm.EndWay;
        int turn = upper.X * lower.Y >= upper.Y * lower.X ? 1 : -1;
        (upperInside, lowerInside) = (Across(upper) * turn, Across(lower) * turn);
        IsLifted = upper.Y < 0.5f && upper.X * side > -0.5f;
    }

    /// <summary>The upper arm stands off the trunk and grows out of it with soft corners.</summary>
    public bool IsLifted { get; }

    /// <summary>Where both bones touch on the inside of the bend, for an arm of this half width.</summary>
    public Vector2 Crease(float width)
    {
        Vector2 corner = (upperInside + lowerInside) / (1 + Vector2.Dot(upperInside, lowerInside)) * width;
        return arm.Bend + corner * MathF.Min(1, 40 / corner.Length());
    }

    /// <summary>All that belongs to the upper arm or to the forearm: they part along the fold of the elbow.</summary>
    public SKPath Half(bool isForearm)
    {
        Vector2 way = Vector2.Normalize(upper + arm.EndWay), fold = Across(way) * 400;
        if (!isForearm) way = -way;
        return Shape.Polygon(arm.Bend - fold, arm.Bend + fold, arm.Bend + fold + way * 400, arm.Bend - fold + way * 400);
    }

    /// <param name="loose">How far the clothes of the trunk stand off.</param>
    /// <param name="from">Where it begins, as a share of the upper arm.</param>
    /// <param name="until">Where it ends: 1 is the elbow, 2 the wrist.</param>
    public SKPath Outline(float shoulder, float elbow, float wrist, float loose = 0, float from = 0, float until = 2)
    {
        Vector2 crease = Crease(elbow * 0.97f), stop = Vector2.Lerp(arm.Root, arm.Bend, MathF.Min(until, 0.95f));
        bool isShort = until <= 1;
        (Vector2[] inside, Vector2[] trunk, Vector2[] outside) = IsLifted && from == 0
            ? Joined(shoulder, loose, Vector2.Dot((isShort ? stop : crease) - arm.Root, upper) - 2, Vector2.Dot(stop - arm.Root, upper) - 8)
            : Round(Vector2.Lerp(arm.Root, arm.Bend, from), shoulder);
        if (isShort)
        {
            Vector2 edge = upperInside * float.Lerp(shoulder, elbow, until);
            return Shape.Pieces(inside, trunk, [.. outside, stop - edge], [stop - edge, stop + edge], [stop + edge, inside[0]]);
        }

        Vector2 end = arm.Below(until - 1), across = lowerInside * float.Lerp(elbow, wrist, until - 1);
        Vector2 point = -Vector2.Normalize(upperInside + lowerInside);
        // Between a round end and the corner of both edges.
        float bend = arm.Angle * MathF.PI / 180, sharp = MathF.Min(float.Lerp(1, 1 / MathF.Cos(bend / 2), 0.6f), 1 + 0.28f * MathF.Sin(bend));
        Vector2[] outer =
        [
            .. outside,
            Vector2.Lerp(arm.Root, arm.Bend, 0.86f) - upperInside * elbow * 0.99f,
            arm.Bend + point * elbow * sharp,
            arm.Below(0.17f) - lowerInside * elbow * 0.99f,
            Vector2.Lerp(arm.Below(0.17f), end, 0.45f) - lowerInside * float.Lerp(elbow, wrist, 0.4f),
            end - across,
        ];
        return Shape.Pieces(inside, trunk, outer, [end - across, end + across], [end + across, crease], [crease, inside[0]]);
    }

    private (Vector2[] Inside, Vector2[] Trunk, Vector2[] Outside) Round(Vector2 root, float width)
    {
        Vector2 across = upperInside * width, back = upper * width;
        return (
            [root + across], [root + across],
            [
                root + across, root + (across - back) * 0.707f, root - back, root - (across + back) * 0.707f, root - across,
                Vector2.Lerp(root, arm.Bend, 0.4f) - across * 0.96f,
            ]);
    }

    /// <summary>A lifted arm grows out of the trunk with soft corners: the armpit, and above it the way to the neck.</summary>
    private (Vector2[] Inside, Vector2[] Trunk, Vector2[] Outside) Joined(float width, float loose, float insideReach, float outsideReach)
    {
        Vector2 under = Across(upper) * side;
        bool isArmpitInside = Vector2.Dot(under, upperInside) > 0;
        (Vector2 low, Vector2 corner, Vector2 far) = Armpit(width, loose, isArmpitInside ? insideReach : outsideReach);
        float v = 17;
        while (v > 6 && Vector2.Dot(Edge(v, loose * 0.4f) - arm.Root, -under) < width) v -= 0.5f;
        Vector2 top = Edge(v, loose * 0.4f);
        float along = MathF.Min(MathF.Max(0, Vector2.Dot(top - arm.Root, upper)) + 14, isArmpitInside ? outsideReach : insideReach);
        Vector2[] below = Bow(low, corner, far), above = Bow(Edge(v - 2, loose * 0.3f), top, arm.Root + upper * along - under * width * 0.97f);
        (Vector2[] inside, Vector2[] outside) = isArmpitInside ? (below, above) : (above, below);
        Vector2 within = body.At(side * (body.Build.Shoulders - 15), 26);
        return ([.. inside.Reverse()], [inside[0], within, outside[0]], outside);
    }

    /// <summary>The part of the trunk's clothes that covers a sleeve of another colour.</summary>
    public SKPath Vest(float width, float loose)
    {
        float shoulders = body.Build.Shoulders;
        if (!IsLifted) return Shape.Pieces(
            [At(shoulders - 9, -8), At(shoulders - 12, 12), At(shoulders - 13, 26), At(shoulders - 19, 40), At(shoulders - 34, 52)],
            [At(0, 52), At(0, -8)]);
        // The armhole ends in the armpit; below it no sleeve hangs on the trunk.
        (Vector2 low, Vector2 corner, _) = Armpit(width, loose, 44);
        Vector2 seam = Vector2.Lerp(corner, low, 0.3f);
        return Shape.Pieces(
            [At(shoulders - 13, -8), At(shoulders - 14, 8), At(shoulders - 14.5f, 20), At(shoulders - 11, 31), seam], [seam, low + upper * 30, At(0, 90), At(0, -8)]);

        Vector2 At(float u, float v) => body.At(side * u, v);
    }

    /// <summary>The fold that runs from the armpit up into the shoulder.</summary>
    public Vector2[] ArmpitFold(float width, float loose)
    {
        (Vector2 low, Vector2 corner, Vector2 far) = Armpit(width, loose, 44);
        Vector2 start = (low + 2 * corner + far) / 4, inwards = Vector2.Normalize(arm.Root - start);
        return [start, start + inwards * 7 - upper * 3, start + inwards * 12 - upper * 9];
    }

    private (Vector2 Low, Vector2 Corner, Vector2 Far) Armpit(float width, float loose, float reach)
    {
        Vector2 under = Across(upper) * side;
        float v = 22;
        while (v < 40 && Vector2.Dot(Edge(v, loose) - arm.Root, under) < width) v++;
        float along = MathF.Max(0, Vector2.Dot(Edge(v, loose) - arm.Root, upper));
        return (Edge(v + 19, loose), Edge(v, loose), arm.Root + upper * MathF.Min(along + 20, reach) + under * width * 0.95f);
    }

    private Vector2 Edge(float v, float loose) => body.At(side * (body.Width(v) + loose), v);

    private static Vector2[] Bow(Vector2 from, Vector2 corner, Vector2 to) =>
        [.. Enumerable.Range(0, 10).Select(i => Vector2.Lerp(Vector2.Lerp(from, corner, i / 9f), Vector2.Lerp(corner, to, i / 9f), i / 9f))];

    private static Vector2 Across(Vector2 way) => new(-way.Y, way.X);
}
