using System.Globalization;

namespace Velmo.Engine;

/// <summary>A point of a curve and its slopes before and after it, in units per second. An infinite slope after a key holds its value.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);

/// <summary>A smooth line through keys. Before the first and after the last it stands still.</summary>
public sealed class Curve
{
    private readonly CurveKey[] keys;

    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        if (keys.Length == 0) throw new ArgumentException("A curve needs a key");
        this.keys = [.. keys.ToArray().OrderBy(static key => key.Time)]; // keys of one moment, which make a step, keep their order
    }

    public ReadOnlySpan<CurveKey> Keys => keys;

    public float Length => keys[^1].Time;

    /// <summary>
    /// Reads "0:0 0.3:1.1 0.5:1", time and value of each key. The slopes are chosen so that the line is smooth and never leaves the range
    /// between two neighbours. "0.3:1.1:4" gives a slope, "0.3:1.1:4:-2" one before and one after, "0.3:1.1:hold" stays until the next key.
    /// </summary>
    public static Curve Parse(string text)
    {
        string[] words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0) throw new FormatException("a curve needs a key");
        var keys = new CurveKey[words.Length];
        var isFree = new bool[words.Length];
        for (int i = 0; i < words.Length; i++)
        {
            string[] parts = words[i].Split(':');
            if (parts.Length is < 2 or > 4) throw new FormatException($"\"{words[i]}\" is no key: write time:value");
            float slopeOut = parts.Length == 2 ? 0 : parts[^1] == "hold" ? float.PositiveInfinity : Number(parts[^1]);
            float slopeIn = parts.Length < 3 || parts[2] == "hold" ? 0 : Number(parts[2]);
            keys[i] = new CurveKey(Number(parts[0]), Number(parts[1]), slopeIn, slopeOut);
            isFree[i] = parts.Length == 2;
        }

        var smooth = new CurveKey[keys.Length];
        for (int i = 0; i < keys.Length; i++) smooth[i] = isFree[i] && i > 0 && i < keys.Length - 1 ? Smooth(keys[i - 1], keys[i], keys[i + 1]) : keys[i];
        return new Curve(smooth);
    }

    /// <summary>Smooth through all of these places, without leaving the range between two neighbours.</summary>
    public static Curve Through(params ReadOnlySpan<(float Time, float Value)> places)
    {
        var keys = new CurveKey[places.Length];
        for (int i = 0; i < keys.Length; i++) keys[i] = new CurveKey(places[i].Time, places[i].Value);
        var smooth = new CurveKey[keys.Length];
        for (int i = 0; i < keys.Length; i++) smooth[i] = i > 0 && i < keys.Length - 1 ? Smooth(keys[i - 1], keys[i], keys[i + 1]) : keys[i];
        return new Curve(smooth);
    }

    public float At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;

        int next = FirstAfter(time);
        ref readonly CurveKey a = ref keys[next - 1];
        ref readonly CurveKey b = ref keys[next];
        if (float.IsInfinity(a.SlopeOut) || float.IsInfinity(b.SlopeIn)) return a.Value;

        float span = b.Time - a.Time;
        float t = (time - a.Time) / span;
        float back = 1 - t;
        return back * back * ((1 + 2 * t) * a.Value + t * span * a.SlopeOut) + t * t * ((1 + 2 * back) * b.Value - back * span * b.SlopeIn);
    }

    /// <summary>Dances have thousands of keys.</summary>
    private int FirstAfter(float time)
    {
        int low = 1, high = keys.Length - 1;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (keys[middle].Time <= time) low = middle + 1;
            else high = middle;
        }

        return low;
    }

    /// <summary>Flat on a peak; elsewhere the harmonic mean of both slopes, which cannot overshoot.</summary>
    private static CurveKey Smooth(CurveKey before, CurveKey at, CurveKey after)
    {
        float rise = (at.Value - before.Value) / (at.Time - before.Time);
        float next = (after.Value - at.Value) / (after.Time - at.Time);
        float slope = rise * next > 0 ? 2 / (1 / rise + 1 / next) : 0;
        return at with { SlopeIn = slope, SlopeOut = slope };
    }

    private static float Number(string text) =>
        float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture) is var number && float.IsFinite(number)
            ? number
            : throw new FormatException($"\"{text}\" is no place on a curve");
}
