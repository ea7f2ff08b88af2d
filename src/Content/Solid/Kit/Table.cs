namespace Velmo.Content.Solid;

/// <summary>Smooth curves through a table of numbers: the first column is the place, the others are the values there.</summary>
internal sealed class Table(params float[][] rows)
{
    public float[] At(float place)
    {
        int last = rows.Length - 1, i = 0;
        bool isRising = rows[0][0] < rows[last][0];
        while (i < last - 1 && (isRising ? place > rows[i + 1][0] : place < rows[i + 1][0])) i++;
        float[] a = rows[i], b = rows[i + 1], before = rows[Math.Max(0, i - 1)], after = rows[Math.Min(last, i + 2)];
        float width = b[0] - a[0], t = Math.Clamp((place - a[0]) / width, 0, 1), t2 = t * t, t3 = t2 * t;
        float[] result = new float[a.Length - 1];
        for (int n = 1; n < a.Length; n++)
        {
            float slope = (b[n] - a[n]) / width;
            float left = i == 0 ? slope : Calm((a[n] - before[n]) / (a[0] - before[0]), slope);
            float right = i + 1 == last ? slope : Calm(slope, (after[n] - b[n]) / (after[0] - b[0]));
            result[n - 1] = (2 * t3 - 3 * t2 + 1) * a[n] + (t3 - 2 * t2 + t) * width * left + (3 * t2 - 2 * t3) * b[n] + (t3 - t2) * width * right;
        }

        return result;
    }

    /// <summary>The first value alone.</summary>
    public float One(float place) => At(place)[0];

    /// <summary>A slope between two others with which the curve never runs beyond its rows.</summary>
    private static float Calm(float one, float other) => one * other <= 0 ? 0 : 2 * one * other / (one + other);
}
