namespace Velmo;

/// <summary>Where notes hang and strings run: first as a way to the moon, then as a staff across the sky.</summary>
public static class SeaStaff
{
    public const int Strings = 5;

    /// <summary>The town lies so far away.</summary>
    public const float Shore = 148;

    /// <summary>How high the moon stands, for each step towards it.</summary>
    private const float MoonSlope = 0.245f;

    /// <summary>The lone one first, then two wings of them.</summary>
    public static readonly Vector3[] Lanterns =
    [
        new(0, 1.75f, 5.2f), new(-1.95f, 1.05f, 5.2f), new(2.0f, 1.2f, 5.7f), new(-3.6f, 2.05f, 7.0f), new(3.5f, 2.25f, 7.4f), new(-2.1f, 3.0f, 7.8f),
        new(2.2f, 3.3f, 8.4f), new(-5.7f, 1.3f, 8.6f), new(5.7f, 1.45f, 9.0f), new(-4.9f, 3.7f, 10.4f),
    ];

    /// <summary>The tune of ten, as lines and gaps from the lowest line. It leaves out the fourth and the seventh, so that no chord can hurt it.</summary>
    private static readonly int[] Tune = [0, 2, 4, 2, 5, 4, 7, 5, 8, 9];

    private const int LoneStep = 5;

    /// <summary>0 is the lowest line, 1 the gap above it.</summary>
    public static int StepOf(int note, int count) => count == 1 ? LoneStep : Tune[note];

    /// <summary>How far along the staff a note stands, from 0 to 1.</summary>
    public static float ShareOf(int note, int count) => count == 1 ? 0.42f : 0.17f + 0.66f * note / (count - 1);

    public static Vector3 OnStaff(float step, float share)
    {
        float bend = MathF.Sin(share * 5.2f + 0.5f);
        return new Vector3(
            -23 + 46 * share,
            6.6f + 1.5f * bend + 1.6f * share + step * (0.78f + 0.12f * MathF.Cos(share * 4)),
            20 + 6 * MathF.Sin(share * 4.2f + 0.3f));
    }

    /// <summary>A point of a string that still leads to the moon.</summary>
    /// <param name="string_">From left to right.</param>
    public static Vector3 OnWay(int string_, float share)
    {
        float off = string_ - (Strings - 1) / 2f, far = share * share; // Few points lie far away, where nobody can tell them apart.
        float rise = 0.55f + 0.18f * MathF.Abs(off) * (1 - far) + MoonSlope * Shore * MathF.Pow(far, 2.2f);
        return new Vector3(off * (1.25f - far), rise, -5 + (Shore + 5) * far);
    }
}
