namespace Velmo.Engine;

/// <summary>How coarsely each wave is kept: fine ones, and those of colours, more coarsely than the eye would notice.</summary>
internal sealed class MovieSteps
{
    private const int CoarsestMean = 10;

    private readonly int[][] steps;

    /// <param name="coarseness">Of brightness, in steps of a byte.</param>
    public MovieSteps(int coarseness) => steps =
    [
        Make(coarseness * 10, 6, int.MaxValue), Make(coarseness * 10, 12, CoarsestMean),
        Make(coarseness * 12, 6, int.MaxValue), Make(coarseness * 12, 12, CoarsestMean),
    ];

    /// <summary>The steps of a square, in the order in which its waves are written.</summary>
    public ReadOnlySpan<int> Of(int square, bool isNew) => steps[(square < 4 ? 0 : 2) + (isNew ? 1 : 0)];

    /// <param name="tenths">Of the step of the longest waves.</param>
    /// <param name="rise">How much coarser each finer wave is, in hundredths.</param>
    private static int[] Make(int tenths, int rise, int coarsestMean)
    {
        var made = new int[64];
        for (int i = 0; i < 64; i++)
        {
            int wave = Cosines.Order[i];
            made[i] = Math.Max(1, tenths * (100 + rise * ((wave & 7) + (wave >> 3))) / 1000);
        }

        // Flat skies would break into squares.
        made[0] = Math.Min(made[0], coarsestMean);
        return made;
    }
}
