/*
 * Draws a person into a small picture of opacity alone and keeps one flag for each pixel, so that
 * tests can measure the outline. The constructor does all the drawing; LooseShare and DifferenceTo
 * then only read the flags. All silhouettes have the same size, so equal indices mean the same
 * pixel.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Tests;

/// <summary>Which pixels of a small picture a figure covers.</summary>
internal sealed class Silhouette
{
    private const int Width = 200;
    private const int Height = 260;

    private readonly bool[] covered = new bool[Width * Height];

    public Silhouette(Traits person, string outfit, Pose pose, float scale = 0.5f)
    {
        using var picture = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Alpha8));
        using (var canvas = new SKCanvas(picture))
        {
            // The move comes before the scaling, so 48 is in pixels whatever the scale.
            canvas.Translate(Width / 2f, 48);
            canvas.Scale(scale);
            new FigurePainter(new Pencil(canvas, 1), person, person.Outfits[outfit], pose, Mood.Of("calm"), default).Draw();
        }
        ReadOnlySpan<byte> opacity = picture.GetPixelSpan();
        // A row may take more bytes than it has pixels, so the row is stepped by RowBytes: flag
        // 450 is row 2, column 50.
        for (int i = 0; i < covered.Length; i++) covered[i] = opacity[i / Width * picture.RowBytes + i % Width] > 128;
    }

    /// <summary>The share of the figure that is not joined to its largest piece.</summary>
    public float LooseShare()
    {
        var seen = new bool[covered.Length];
        int all = covered.Count(pixel => pixel), largest = 0;
        var open = new Stack<int>();
        for (int start = 0; start < covered.Length; start++)
        {
            if (!covered[start] || seen[start]) continue;
            int size = 0;
            open.Push(start);
            // Pixels are marked when pushed, not when popped, so one reached from two neighbours
            // is counted once.
            seen[start] = true;
            while (open.TryPop(out int at))
            {
                size++;
                // Only the four direct neighbours join, so pieces that touch at a corner are
                // separate.
                foreach (int next in (int[])[at - 1, at + 1, at - Width, at + Width])
                {
                    if (next < 0 || next >= covered.Length || !covered[next] || seen[next]) continue;
                    seen[next] = true;
                    open.Push(next);
                }
            }
            largest = Math.Max(largest, size);
        }
        // With 1000 covered pixels and a largest piece of 990 the share is 0.01. An empty picture
        // gives NaN, which fails the comparison in the test.
        return 1 - (float)largest / all;
    }

    /// <summary>0 for the same outline, 1 for two that share nothing.</summary>
    public float DifferenceTo(Silhouette other)
    {
        int both = 0, either = 0;
        for (int i = 0; i < covered.Length; i++)
        {
            if (covered[i] && other.covered[i]) both++;
            if (covered[i] || other.covered[i]) either++;
        }
        // With 60 pixels shared and 80 covered by either, the difference is 0.25.
        return 1 - (float)both / either;
    }
}
