/*
 * Paints each layer on a bitmap of its own, trims it to its paint, spans a mesh over it, and later
 * packs them into one image. Paint comes first for all layers, then Bind, which sets their
 * OnSheet; texture places taken from a layer hold only after that. When the layers are too tall
 * for one picture, Bind returns null and LivingPerson starts again with a smaller size. Discard
 * frees the bitmaps, so it has to follow Bind.
 */
using System.Runtime.InteropServices;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Living;

/// <summary>Paints layers and lays them all on one picture.</summary>
/// <param name="size">Of all layers alike: 1 is what a screen of 1080 lines shows, and a little more.</param>
/// <param name="light">What falls on them; null is plain day.</param>
internal sealed class LayerSheet(float size, LayerLight? light = null)
{
    public const int Width = 2048, Tallest = 2048;

    /// <summary>Free pixels around each layer, so that a smooth view of one never shows the next.</summary>
    private const int Gap = 2;

    /// <summary>
    /// In order of painting. The sheet owns their bitmaps until Discard.
    /// </summary>
    private readonly List<PaintedLayer> layers = [];

    /// <param name="room">Where the layer may have paint.</param>
    /// <param name="density">Pixels a unit.</param>
    /// <param name="cell">How wide a cell of the mesh is.</param>
    /// <param name="isShadow"><inheritdoc cref="PaintedLayer.IsShadow" path="/summary"/></param>
    /// <returns>Null when nothing was painted.</returns>
    public PaintedLayer? Paint(string name, SKRect room, float density, float cell, Action<Pencil> draw, bool isShadow = false)
    {
        // One size shrinks all layers alike: 3 pixels a unit become 2.82 at a size of 0.94, while
        // the mesh keeps its measure in units.
        density *= size;
        // Four bytes a pixel and premultiplied alpha make a clear pixel exactly 0 as a uint, which
        // is what Visible and HasPaint test for.
        using var whole = new SKBitmap(new SKImageInfo(
            (int)(room.Width * density), (int)(room.Height * density), SKColorType.Rgba8888, SKAlphaType.Premul, SKColorSpace.CreateSrgb()));
        using (var canvas = new SKCanvas(whole))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(density);
            canvas.Translate(-room.Left, -room.Top);
            draw(new Pencil(canvas, light?.Side ?? 1));
        }

        SKRectI area = Visible(whole);
        if (area.IsEmpty) return null;
        var picture = new SKBitmap(whole.Info.WithSize(area.Width, area.Height));
        using (var canvas = new SKCanvas(picture)) canvas.DrawBitmap(whole, -area.Left, -area.Top, SKSamplingOptions.Default);
        // The painter's origin, first on the whole bitmap and then moved by the cut: a room that
        // starts at -6 with 6 pixels a unit puts it at 36, and an area that starts at 9 leaves 27.
        Vector2 corner = new Vector2(-room.Left, -room.Top) * density - new Vector2(area.Left, area.Top);
        (Vector2[] cut, ushort[] triangles) = Span(picture, (int)MathF.Ceiling(area.Width / density / cell), (int)MathF.Ceiling(area.Height / density / cell));
        var layer = new PaintedLayer(name, picture, [.. cut.Select(at => (at - corner) / density)], cut, triangles, corner, density) { IsShadow = isShadow };
        layers.Add(layer);
        return layer;
    }

    /// <returns>Null when they need more than one picture.</returns>
    public SKImage? Bind()
    {
        var skyline = new Skyline(Width, Gap);
        SKPointI[] places = skyline.Place([.. layers.Select(layer => layer.Picture.Info.Size)]);
        // Leaves before any layer is lit or placed; the caller has to paint all of them anew.
        if (skyline.Height > Tallest) return null;
        // Light comes before the drawing below, so that what it changes in the layers' bitmaps
        // reaches the sheet. OnSheet is not set yet at this point.
        light?.Fall(layers);
        for (int i = 0; i < places.Length; i++) layers[i].OnSheet = new Vector2(places[i].X, places[i].Y);
        return Picture.Draw(Width, skyline.Height, canvas =>
        {
            foreach (PaintedLayer layer in layers) canvas.DrawBitmap(layer.Picture, layer.OnSheet.X, layer.OnSheet.Y, SKSamplingOptions.Default);
        });
    }

    public void Discard()
    {
        // Meshes and Find need no pixels, so the layers stay of use to a LayerStack afterwards.
        foreach (PaintedLayer layer in layers) layer.Picture.Dispose();
    }

    private static SKRectI Visible(SKBitmap picture)
    {
        ReadOnlySpan<uint> pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        // Starts inside out, so that the first row with paint sets all edges; right stays -1 if
        // there is none.
        int left = picture.Width, top = picture.Height, right = -1, bottom = -1;
        for (int y = 0; y < picture.Height; y++)
        {
            ReadOnlySpan<uint> row = pixels.Slice(y * picture.Width, picture.Width);
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            (left, right, top, bottom) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept(0u)), Math.Min(top, y), y);
        }

        // Keeps a clear pixel around the paint where the bitmap has one. Right and bottom are
        // exclusive: paint in columns 10 to 20 gives 9 to 22.
        return right < 0
            ? SKRectI.Empty
            : new SKRectI(Math.Max(0, left - 1), Math.Max(0, top - 1), Math.Min(picture.Width, right + 2), Math.Min(picture.Height, bottom + 2));
    }

    /// <summary>A mesh over all cells that have paint.</summary>
    private static (Vector2[] Places, ushort[] Triangles) Span(SKBitmap picture, int columns, int rows)
    {
        // Cells that touch share their corners, so the mesh cannot tear between them: two side by
        // side give 6 places and 12 indices. An index is a ushort, which limits a mesh to 65536
        // places.
        var known = new Dictionary<(int, int), ushort>();
        var places = new List<Vector2>();
        var triangles = new List<ushort>();
        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                if (!HasPaint(picture, column, row, columns, rows)) continue;
                ushort a = Corner(column, row), b = Corner(column + 1, row), c = Corner(column, row + 1), d = Corner(column + 1, row + 1);
                triangles.AddRange([a, b, c, b, d, c]);
            }
        }

        return ([.. places], [.. triangles]);

        ushort Corner(int column, int row)
        {
            if (known.TryGetValue((column, row), out ushort corner)) return corner;
            places.Add(new Vector2((float)picture.Width * column / columns, (float)picture.Height * row / rows));
            return known[(column, row)] = (ushort)(places.Count - 1);
        }
    }

    private static bool HasPaint(SKBitmap picture, int column, int row, int columns, int rows)
    {
        ReadOnlySpan<uint> pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        // Looks a pixel past each edge, since the division rounds down: column 1 of 3 on 100
        // pixels spans 33.3 to 66.7 and is searched from 32 to 66.
        int left = Math.Max(0, picture.Width * column / columns - 1), right = Math.Min(picture.Width, picture.Width * (column + 1) / columns + 1);
        int top = Math.Max(0, picture.Height * row / rows - 1), bottom = Math.Min(picture.Height, picture.Height * (row + 1) / rows + 1);
        for (int y = top; y < bottom; y++)
            if (pixels.Slice(y * picture.Width + left, right - left).ContainsAnyExcept(0u)) return true;
        return false;
    }
}
