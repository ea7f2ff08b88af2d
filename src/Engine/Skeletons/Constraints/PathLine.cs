/*
 * Turns a path of Bezier curves into points and their rising distances from the start, so that a
 * place can be found by binary search. Follow fills both arrays and must run before At. At also
 * needs a Length above 0, since a path without curves leaves a single point and no piece to stand
 * on.
 */
namespace Velmo.Engine;

/// <summary>A path cut into short straight pieces, on which a place is found by its distance from the start.</summary>
internal sealed class PathLine
{
    private const int PiecesPerCurve = 16;

    private Vector2[] corners = [];
    private Vector2[] points = [];
    private float[] distances = [];
    private bool isClosed;

    public float Length => distances.Length > 0 ? distances[^1] : 0;

    public void Follow(Skeleton skeleton, SkeletonSlot slot, PathAttachment path)
    {
        isClosed = path.IsClosed;
        // Each point has a handle on either side.
        int pointCount = path.Shape.CornerCount / 3, curveCount = isClosed ? pointCount : Math.Max(0, pointCount - 1);
        // The arrays are kept while their sizes fit, so following the same path again allocates
        // nothing here.
        if (corners.Length != path.Shape.CornerCount) corners = new Vector2[path.Shape.CornerCount];
        if (points.Length != curveCount * PiecesPerCurve + 1) (points, distances) = (new Vector2[curveCount * PiecesPerCurve + 1], new float[curveCount * PiecesPerCurve + 1]);
        if (curveCount == 0) return;
        path.Shape.Place(skeleton, slot, corners);

        points[0] = corners[1];
        for (int curve = 0; curve < curveCount; curve++)
        {
            // Corners come as handle, point, handle. On a closed path of 4 points the last curve
            // starts at corner 10, and 13 % 12 brings it back to corner 1, with corner 0 as its
            // last handle.
            int from = curve * 3 + 1, to = (from + 3) % (pointCount * 3);
            float start = curve > 0 ? path.Lengths[curve - 1] : 0;
            for (int piece = 1; piece <= PiecesPerCurve; piece++)
            {
                int i = curve * PiecesPerCurve + piece;
                float t = piece / (float)PiecesPerCurve;
                points[i] = Bezier(corners[from], corners[from + 1], corners[to - 1], corners[to], t);
                // Without constant speed the file's lengths count, as running totals: with 100 and
                // 250, the middle of the second curve lies at 175.
                distances[i] = path.HasConstantSpeed ? distances[i - 1] + Vector2.Distance(points[i - 1], points[i]) : float.Lerp(start, path.Lengths[curve], t);
            }
        }
    }

    /// <summary>A place and the direction of the path there. Before its start and after its end an open path goes straight on.</summary>
    public (Vector2 Place, float Direction) At(float distance)
    {
        // On a closed path 100 long, -30 becomes 70.
        if (isClosed) distance -= MathF.Floor(distance / Length) * Length;
        int piece = Array.BinarySearch(distances, distance);
        // A missed search gives the complement of the next larger entry. Clamping to the first or
        // last piece lets share fall below 0 or rise above 1, which carries an open path straight
        // on.
        piece = Math.Clamp(piece < 0 ? ~piece : piece, 1, points.Length - 1);
        Vector2 from = points[piece - 1], way = points[piece] - from;
        float length = distances[piece] - distances[piece - 1];
        float share = length > 0 ? (distance - distances[piece - 1]) / length : 0;
        return (from + way * share, MathF.Atan2(way.Y, way.X));
    }

    private static Vector2 Bezier(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t)
    {
        float back = 1 - t;
        return back * back * (back * a + 3 * t * b) + t * t * (3 * back * c + t * d);
    }
}
