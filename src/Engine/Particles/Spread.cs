using System.Globalization;

namespace Velmo.Engine;

/// <summary>
/// A number that differs from particle to particle or changes over time: constant, between two constants, a curve, or between two curves.
/// Written "2", "1..3", "0:0 1:5" or "0:0 1:5..0:1 1:9".
/// </summary>
public sealed class Spread
{
    private readonly float low;
    private readonly float high;
    private readonly Curve? lowCurve;
    private readonly Curve? highCurve;

    public Spread(float value) : this(value, value)
    {
    }

    public Spread(float low, float high) => (this.low, this.high) = (low, high);

    public Spread(Curve low, Curve? high = null) => (lowCurve, highCurve) = (low, high ?? low);

    public static implicit operator Spread(float value) => new(value);

    public static Spread Parse(string text)
    {
        string[] ends = text.Split("..");
        if (ends.Length > 2) throw new FormatException($"\"{text}\" has more than two ends");
        if (text.Contains(':')) return new Spread(Curve.Parse(ends[0]), Curve.Parse(ends[^1]));
        return new Spread(Number(ends[0]), Number(ends[^1]));
        static float Number(string word) => float.Parse(word, NumberStyles.Float, CultureInfo.InvariantCulture);
    }

    /// <param name="time">0 to 1 along the curves.</param>
    /// <param name="chance">0 to 1 from the lower to the higher end.</param>
    public float At(float time, float chance)
    {
        float from = lowCurve?.At(time) ?? low;
        float to = highCurve?.At(time) ?? high;
        return from + (to - from) * chance;
    }
}
