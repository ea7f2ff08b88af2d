namespace Velmo.Engine;

/// <summary>Finds room for small pictures on a large one: in rows, each as high as its first picture.</summary>
internal sealed class ShelfPacker(int width, int height)
{
    private readonly List<(int Y, int Height, int Used)> shelves = [];
    private int top;

    /// <summary>Where a picture of this size goes; false when nothing is left.</summary>
    public bool TryPlace(int itemWidth, int itemHeight, out PixelArea area)
    {
        area = default;
        int best = -1;
        for (int i = 0; i < shelves.Count; i++)
        {
            (int y, int shelfHeight, int used) = shelves[i];
            bool fits = itemHeight <= shelfHeight && itemHeight >= shelfHeight * 3 / 4 && used + itemWidth <= width;
            if (fits && (best < 0 || shelfHeight < shelves[best].Height)) best = i;
        }

        if (best < 0)
        {
            // Steps of 8 let glyphs of nearly one height share a shelf.
            int shelfHeight = Math.Min((itemHeight + 7) / 8 * 8, height - top);
            if (itemWidth > width || itemHeight > shelfHeight) return false;
            best = shelves.Count;
            shelves.Add((top, shelfHeight, 0));
            top += shelfHeight;
        }

        (int shelfY, int h, int x) = shelves[best];
        shelves[best] = (shelfY, h, x + itemWidth);
        area = new PixelArea(x, shelfY, itemWidth, itemHeight);
        return true;
    }
}
