/*
 * Cuts ears off an outline: Triangles keeps the numbers of the corners still left, asks FindEar
 * for one whose triangle with its two neighbours is empty, records that triangle and drops the
 * corner. The sign of Area lets the same tests serve outlines that run either way round.
 */
namespace Velmo.Engine;

/// <summary>Cuts a shape, whose outline may run in and out but never crosses itself, into triangles.</summary>
internal static class Outline
{
    public static int[] Triangles(ReadOnlySpan<Vector2> corners)
    {
        List<int> left = [.. Enumerable.Range(0, corners.Length)], triangles = [];
        float side = MathF.Sign(Area(corners));
        // Each turn drops one corner, so it ends for a damaged outline too. Five corners give
        // three triangles, thus nine numbers; fewer than three corners give none.
        while (left.Count >= 3)
        {
            int ear = FindEar(corners, left, side);
            int before = left[(ear + left.Count - 1) % left.Count], after = left[(ear + 1) % left.Count];
            triangles.AddRange([before, left[ear], after]);
            left.RemoveAt(ear);
        }

        return [.. triangles];
    }

    /// <summary>A corner that points outwards and has no other within its triangle. A damaged outline gives just any.</summary>
    private static int FindEar(ReadOnlySpan<Vector2> corners, List<int> left, float side)
    {
        for (int i = 0; i < left.Count; i++)
        {
            Vector2 a = corners[left[(i + left.Count - 1) % left.Count]], b = corners[left[i]], c = corners[left[(i + 1) % left.Count]];
            if (Cross(b - a, c - b) * side <= 0) continue;
            bool isFree = true;
            foreach (int other in left)
            {
                Vector2 at = corners[other];
                // Compared by place, not by number, so that another corner at the same spot does
                // not block the ear.
                if (at == a || at == b || at == c) continue;
                isFree &= Cross(b - a, at - a) * side < 0 || Cross(c - b, at - b) * side < 0 || Cross(a - c, at - c) * side < 0;
            }

            if (isFree) return i;
        }

        return 0;
    }

    private static float Area(ReadOnlySpan<Vector2> corners)
    {
        float area = 0;
        for (int i = 0; i < corners.Length; i++) area += Cross(corners[i], corners[(i + 1) % corners.Length]);
        return area;
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
