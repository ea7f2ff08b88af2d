namespace Velmo.Engine;

/// <summary>Adds up shares of parameters, then reads the result off a line through points: x is the sum, y the value.</summary>
/// <param name="Line">From left to right. It stays level outside of its ends. Without points the sum itself is the value.</param>
public sealed record PuppetDial(PuppetShare[] Shares, params Vector2[] Line)
{
    /// <summary>Of one parameter alone.</summary>
    public PuppetDial(int parameter, params Vector2[] line) : this([new PuppetShare(parameter, 1)], line)
    {
    }

    internal float ValueAt(float sum)
    {
        if (Line.Length == 0) return sum;
        int next = 0;
        while (next < Line.Length && Line[next].X <= sum) next++;
        if (next == 0) return Line[0].Y;
        if (next == Line.Length) return Line[^1].Y;
        (Vector2 from, Vector2 to) = (Line[next - 1], Line[next]);
        return float.Lerp(from.Y, to.Y, (sum - from.X) / (to.X - from.X));
    }
}
