namespace Velmo.Engine;

/// <summary>The times of a timeline, and how it gets from each to the next.</summary>
internal sealed class KeyFrames
{
    private const int CurveSteps = 16;

    /// <summary>Stays until the next frame.</summary>
    private static readonly float[] Stepped = [];

    private readonly float[] times;

    /// <summary>None is a straight line; else how far it has come at so many equal steps.</summary>
    private readonly float[]?[] curves;

    /// <exception cref="InvalidDataException">A frame lies before the one that it follows.</exception>
    public KeyFrames(IEnumerable<SkelFrame> frames) : this(frames.Select(static frame => frame.f_time)) =>
        curves = [.. frames.Select(static frame => frame.curve?.b_curveType switch
        {
            SkeletonBinary.CURVE_STEPPED => Stepped,
            SkeletonBinary.CURVE_BEZIER => Sample(frame.curve),
            _ => null,
        })];

    /// <summary>For values that change at once.</summary>
    public KeyFrames(IEnumerable<float> times)
    {
        (this.times, curves) = ([.. times], []);
        for (int i = 1; i < this.times.Length; i++)
            if (!(this.times[i] >= this.times[i - 1])) throw new InvalidDataException($"a frame at {this.times[i]} s follows one at {this.times[i - 1]} s");
    }

    public float End => times.Length > 0 ? times[^1] : 0;

    /// <summary>The last frame that has begun, or −1 before the first.</summary>
    public int FrameAt(float time)
    {
        int low = 0, high = times.Length;
        while (low < high)
        {
            int middle = (low + high) >> 1;
            if (times[middle] <= time) low = middle + 1;
            else high = middle;
        }

        return low - 1;
    }

    /// <summary>How far the values have come from this frame to the next.</summary>
    public float ShareAt(int frame, float time)
    {
        if (frame == times.Length - 1) return 0;
        float share = (time - times[frame]) / (times[frame + 1] - times[frame]);
        if (curves[frame] is not { } curve) return share;
        if (curve == Stepped) return 0;
        float place = share * CurveSteps;
        int step = Math.Min((int)place, CurveSteps - 1);
        return float.Lerp(curve[step], curve[step + 1], place - step);
    }

    /// <summary>Turns a Bezier curve, whose time runs unevenly, into equal steps of time.</summary>
    private static float[] Sample(SkelCurve curve)
    {
        float x1 = Math.Clamp(curve.f_c1, 0, 1), x2 = Math.Clamp(curve.f_c3, 0, 1);
        var values = new float[CurveSteps + 1];
        for (int i = 0; i <= CurveSteps; i++)
        {
            float low = 0, high = 1;
            for (int halving = 0; halving < 16; halving++)
            {
                float middle = (low + high) / 2;
                if (At(middle, x1, x2) < i / (float)CurveSteps) low = middle;
                else high = middle;
            }

            values[i] = At(high, curve.f_c2, curve.f_c4);
        }

        return values;

        static float At(float t, float first, float second)
        {
            float back = 1 - t;
            return 3 * back * back * t * first + 3 * back * t * t * second + t * t * t;
        }
    }
}
