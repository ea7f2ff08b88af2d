namespace Kt;

/// <summary>Wraps, bounds and draws numbers.</summary>
public static class MathUtility
{
    /// <summary>Wrap(−1, 0, 5) is 4. Equal bounds leave the value as it is.</summary>
    public static int Wrap(int value, int inclusiveMin, int exclusiveMax)
    {
        if (inclusiveMin == exclusiveMax) return value;
        int rest = (value - inclusiveMin) % (exclusiveMax - inclusiveMin);
        return rest + (rest >= 0 ? inclusiveMin : exclusiveMax);
    }

    /// <inheritdoc cref="Wrap(int, int, int)"/>
    public static float Wrap(float value, float inclusiveMin, float exclusiveMax) => (float)Wrap((double)value, inclusiveMin, exclusiveMax);

    /// <inheritdoc cref="Wrap(int, int, int)"/>
    public static double Wrap(double value, double inclusiveMin, double exclusiveMax)
    {
        if (inclusiveMin == exclusiveMax) return value;
        double rest = (value - inclusiveMin) % (exclusiveMax - inclusiveMin);
        return rest + (rest >= 0 ? inclusiveMin : exclusiveMax);
    }

    public static float ClampMin(float value, float min) => value <= min ? min : value;

    public static int ClampMin(int value, int min) => Math.Max(value, min);

    public static float ClampMax(float value, float max) => value >= max ? max : value;

    public static int ClampMax(int value, int max) => Math.Min(value, max);

    /// <summary>Draws a place; one with twice the weight comes twice as often. −1 when there is no weight at all.</summary>
    public static int GetRandomIndex(int[] weights)
    {
        int sum = weights.Sum();
        if (sum == 0) return -1;
        int drawn = RandomNumbers.General.Range(1, sum + 1);
        for (int i = 0; i < weights.Length; i++)
        {
            if (weights[i] >= drawn) return i;
            drawn -= weights[i];
        }

        return -1;
    }
}
