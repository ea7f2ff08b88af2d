namespace Velmo.Content.Music;

/// <summary>
/// Sine, powers and logarithms from sums and products alone: the C library's differ in their last bits from machine to machine.
/// </summary>
internal static class Tone
{
    private const double Log2Of10 = 3.321928094887362;
    private const double Log2OfE = 1.4426950408889634;

    /// <summary>The sine of a part of a turn: 0.25 gives 1.</summary>
    public static double Sine(double turns)
    {
        double x = turns - Math.Floor(turns + 0.5);
        // Folded to a quarter turn either way, where the series is short.
        if (x > 0.25) x = 0.5 - x;
        else if (x < -0.25) x = -0.5 - x;
        x *= Math.Tau;
        double square = x * x;
        return x * (1 + square * (-1 / 6.0
            + square * (1 / 120.0 + square * (-1 / 5040.0 + square * (1 / 362880.0 - square / 39916800.0)))));
    }

    public static double Cosine(double turns) => Sine(turns + 0.25);

    public static double PowerOf2(double x)
    {
        if (x < -1000) return 0;
        double whole = Math.Floor(x + 0.5);
        double y = (x - whole) * 0.6931471805599453;
        double fraction = 1 + y * (1 + y * (1 / 2.0 + y * (1 / 6.0 + y * (1 / 24.0 + y * (1 / 120.0 + y * (1 / 720.0 + y / 5040.0))))));
        return fraction * BitConverter.Int64BitsToDouble(((long)whole + 1023) << 52);
    }

    public static double Log2(double x)
    {
        long bits = BitConverter.DoubleToInt64Bits(x);
        double exponent = ((bits >> 52) & 0x7FF) - 1023;
        double mantissa = BitConverter.Int64BitsToDouble((bits & 0xFFFFFFFFFFFFF) | 0x3FF0000000000000);
        if (mantissa > 1.4142135623730951)
        {
            mantissa /= 2;
            exponent++;
        }

        double z = (mantissa - 1) / (mantissa + 1);
        double square = z * z;
        double sum = 1 + square * (1 / 3.0
            + square * (1 / 5.0 + square * (1 / 7.0 + square * (1 / 9.0 + square * (1 / 11.0 + square / 13.0)))));
        return exponent + 2 * z * sum * Log2OfE;
    }

    public static double Exp(double x) => PowerOf2(x * Log2OfE);

    /// <summary>What is left after a time, when the rest falls to 1/e in <paramref name="fall"/>.</summary>
    public static double Decay(double time, double fall) => PowerOf2(-time / fall * Log2OfE);

    public static double Gain(double decibels) => PowerOf2(decibels / 20 * Log2Of10);

    public static double Decibels(double gain) => 20 / Log2Of10 * Log2(Math.Max(gain, 1e-9));

    /// <summary>Hertz of a pitch; 69 is the A of 440.</summary>
    public static double Frequency(double pitch) => 440 * PowerOf2((pitch - 69) / 12);

    /// <summary>Bends a sample softly towards ±1, close to the hyperbolic tangent.</summary>
    public static float Bend(float x)
    {
        x = Math.Clamp(x, -3, 3);
        float square = x * x;
        return x * (27 + square) / (27 + 9 * square);
    }
}
