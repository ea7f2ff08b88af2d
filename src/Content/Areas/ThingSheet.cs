/*
 * Packs the pictures of all things, and their light pictures where they have one, into one PNG and
 * writes an atlas file that says where each lies. Write collects the images, lets Skyline place
 * them, draws them and records their areas in the same pass.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Areas;

/// <summary>Things and their lights side by side in one picture, which templates call "things".</summary>
internal static class ThingSheet
{
    public const string Name = "things";
    private const int Width = 2048, Gap = 4, Halvings = 2;

    /// <param name="width">Of the picture, in pixels.</param>
    public static IEnumerable<(string File, byte[] Data)> Write(IEnumerable<KeyValuePair<string, AreaThing>> things, int width = Width)
    {
        List<(string Name, SKImage Image)> pictures = [];
        foreach ((string thing, AreaThing it) in things)
        {
            pictures.Add((thing, it.Picture));
            if (it.Light is { } light) pictures.Add((thing + "_lights", light));
        }

        // Without pictures there is nothing to pack, so no files are returned.
        if (pictures.Count == 0) return [];
        var skyline = new Skyline(width, Gap);
        SKPointI[] places = skyline.Place([.. pictures.Select(static it => it.Image.Info.Size)]);
        var areas = new List<(string, PixelArea, int)>();
        using SKImage sheet = Picture.Draw(width, skyline.Height, canvas =>
        {
            for (int i = 0; i < places.Length; i++)
            {
                using SKImage image = pictures[i].Image;
                canvas.DrawImage(image, places[i], SKSamplingOptions.Default);
                // Skia counts y from the top, the atlas from the bottom: in a sheet 1000 high, an
                // image 300 high at y = 100 is written as 600.
                areas.Add((pictures[i].Name, new PixelArea(places[i].X, skyline.Height - places[i].Y - image.Height, image.Width, image.Height), 0));
            }
        });
        return [($"{Name}.png", Picture.Png(sheet)), (Name + SpriteAtlasFile.Extension, SpriteAtlasFile.Write(1, areas, Halvings))];
    }
}
