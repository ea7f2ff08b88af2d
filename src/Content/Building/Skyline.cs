using SkiaSharp;

namespace Velmo.Content;

/// <summary>Lays pictures on a sheet of fixed width: the tallest first, each as high as those before it leave room.</summary>
/// <param name="gap">Between neighbours, so that none shines in where the sheet is drawn small.</param>
internal sealed class Skyline(int width, int gap)
{
    /// <summary>Of the sheet, once all are placed.</summary>
    public int Height { get; private set; }

    /// <summary>The upper left corner of each.</summary>
    public SKPointI[] Place(IReadOnlyList<SKSizeI> sizes)
    {
        int[] lowest = new int[width + gap];
        var places = new SKPointI[sizes.Count];
        foreach ((int i, SKSizeI size) in sizes.Index().OrderByDescending(each => each.Item.Height))
        {
            if (size.Width > width) throw new ArgumentException($"A picture of {size.Width} pixels does not fit into {width}.");
            (int top, int left) = (int.MaxValue, 0);
            for (int x = 0; x + size.Width <= width; x++)
            {
                int here = Highest(lowest.AsSpan(x, size.Width + gap), top);
                if (here < top) (top, left) = (here, x);
            }

            lowest.AsSpan(left, size.Width + gap).Fill(top + size.Height + gap);
            places[i] = new SKPointI(left, top);
            Height = Math.Max(Height, top + size.Height);
        }

        return places;
    }

    /// <param name="enough">What is not lower than this need not be known better.</param>
    private static int Highest(ReadOnlySpan<int> lowest, int enough)
    {
        int highest = 0;
        for (int i = 0; i < lowest.Length && highest < enough; i++) highest = Math.Max(highest, lowest[i]);
        return highest;
    }
}
