using SkiaSharp;
using Velmo.Engine;

namespace Velmo.Content.Interface;

/// <summary>Many small pictures side by side on a large one, and the text that names them.</summary>
internal static class AtlasPage
{
    private const int Width = 4096;

    /// <summary>How often the page is halved for what is drawn small, such as a face on a list.</summary>
    private const int Halvings = 2;

    /// <summary>Pixels around each picture, so that no neighbour shines in when it is drawn small.</summary>
    private const int Gap = 8;

    public static (byte[] Picture, byte[] Names) Write(IEnumerable<AtlasPicture> pictures)
    {
        List<(AtlasPicture Picture, int X, int Y)> placed = [];
        int x = Gap, y = Gap, rowHeight = 0;
        foreach (AtlasPicture picture in pictures.OrderByDescending(static it => it.PixelHeight).ThenBy(static it => it.Name, StringComparer.Ordinal))
        {
            if (x + picture.PixelWidth + Gap > Width) (x, y, rowHeight) = (Gap, y + rowHeight + Gap, 0);
            placed.Add((picture, x, y));
            x += picture.PixelWidth + Gap;
            rowHeight = Math.Max(rowHeight, picture.PixelHeight);
        }

        int height = y + rowHeight + Gap;
        using var page = new SKBitmap(Width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(page);
        foreach ((SKBitmap picture, int left, int top) in placed.AsParallel().Select(static it => (it.Picture.ToBitmap(), it.X, it.Y)))
            using (picture) canvas.DrawBitmap(picture, left, top, SKSamplingOptions.Default);
        canvas.Flush();
        using SKData file = page.Encode(SKEncodedImageFormat.Png, 100);
        return (file.ToArray(), SpriteAtlasFile.Write(AtlasPicture.Density, placed.Select(it =>
        {
            var area = new PixelArea(it.X, height - it.Y - it.Picture.PixelHeight, it.Picture.PixelWidth, it.Picture.PixelHeight);
            return (it.Picture.Name, area, it.Picture.Border * AtlasPicture.Density);
        }), Halvings));
    }
}
