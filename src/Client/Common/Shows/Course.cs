namespace Velmo;

/// <summary>Courses over time. A show keeps no state: each of its pictures follows from a second alone.</summary>
public static class Course
{
    /// <summary>From 0 to 1, evenly.</summary>
    public static float Share(float time, float from, float to) => Math.Clamp((time - from) / (to - from), 0, 1);

    /// <summary>Slow at both ends.</summary>
    public static float Smooth(float time, float from, float to)
    {
        float x = Share(time, from, to);
        return x * x * (3 - 2 * x);
    }

    /// <summary>Quick at first.</summary>
    public static float Out(float time, float from, float to) => 1 - MathF.Pow(1 - Share(time, from, to), 3);

    /// <summary>Quick at last.</summary>
    public static float In(float time, float from, float to) => MathF.Pow(Share(time, from, to), 3);

    /// <summary>Goes too far and comes back.</summary>
    public static float Back(float time, float from, float to, float over = 1.7f)
    {
        float x = Share(time, from, to) - 1;
        return 1 + x * x * ((over + 1) * x + over);
    }

    /// <summary>Jumps to 1 at a moment and dies away.</summary>
    public static float Strike(float time, float at, float fall, float attack = 0.03f) =>
        time < at ? 0 : Math.Min(1, (time - at) / attack) * MathF.Exp(-MathF.Max(0, time - at - attack) / fall);

    /// <summary>From 0 up to 1: always the same for the same two numbers.</summary>
    /// <param name="index">Which of many.</param>
    /// <param name="of">Which of its traits.</param>
    public static float Chance(int index, int of)
    {
        uint x = unchecked((uint)(index * 374761393 + of * 668265263 + 1274126177));
        x = (x ^ (x >> 13)) * 1274126177;
        x = (x ^ (x >> 16)) * 2246822519;
        return ((x ^ (x >> 15)) & 0xFFFFFF) / (float)0x1000000;
    }
}
