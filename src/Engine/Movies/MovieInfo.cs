namespace Velmo.Engine;

/// <summary>What a movie's file says of it.</summary>
/// <param name="RateNumerator">Pictures in so many seconds as the denominator says.</param>
public sealed record MovieInfo(int Width, int Height, int RateNumerator, int RateDenominator, int TotalFrames)
{
    /// <summary>Seconds from a picture that stands for itself to the next: as long as a jump into the middle has to catch up.</summary>
    private const int SecondsToWhole = 3;

    private const int LongestSide = 4096;

    /// <summary>An hour at 60 pictures a second. A few bytes could ask for any amount of memory.</summary>
    private const int MostFrames = 60 * 60 * 60;

    public double FramesPerSecond => (double)RateNumerator / RateDenominator;

    /// <summary>Whether the numbers make a movie.</summary>
    internal bool IsSound =>
        Width is > 0 and <= LongestSide && Height is > 0 and <= LongestSide && TotalFrames is > 0 and <= MostFrames
        && RateNumerator > 0 && RateDenominator > 0 && FramesPerSecond is >= 1 and <= 240;

    /// <summary>The last picture up to this one that stands for itself.</summary>
    internal int FindWhole(int frame) => frame - frame % Math.Max(1, (int)(SecondsToWhole * FramesPerSecond));
}
